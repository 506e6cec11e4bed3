// A list that is shown a page at a time.
#pragma once

#include <QAbstractListModel>
#include <QtQml>

// A view model holds one and fills it; its page shows it with a ListPaginatorView, whose entries get one "item" each.
// When an item goes, those behind it move up.
class ListPaginator : public QAbstractListModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int maxEntriesPerPage READ MaxEntriesPerPage WRITE SetMaxEntriesPerPage NOTIFY changed)
    Q_PROPERTY(int page READ Page NOTIFY changed)
    Q_PROPERTY(int totalPages READ TotalPages NOTIFY changed)
    Q_PROPERTY(bool hasNext READ HasNext NOTIFY changed)
    Q_PROPERTY(bool hasPrevious READ HasPrevious NOTIFY changed)

public:
    void Initialise(QVariantList items);
    void Add(const QVariant& item);
    void Remove(const QVariant& item);

    int MaxEntriesPerPage() const { return maxEntriesPerPage; }
    void SetMaxEntriesPerPage(int count);
    int Page() const { return page; }
    int TotalPages() const { return (static_cast<int>(items.size()) + maxEntriesPerPage - 1) / maxEntriesPerPage; }
    bool HasNext() const { return page < TotalPages() - 1; }
    bool HasPrevious() const { return page > 0; }
    Q_INVOKABLE void next();
    Q_INVOKABLE void previous();

    int rowCount(const QModelIndex& parent = {}) const override;
    QVariant data(const QModelIndex& index, int role) const override;
    QHash<int, QByteArray> roleNames() const override { return {{Qt::UserRole, "item"}}; }

signals:
    void changed();

private:
    void Show(int page);

    QVariantList items;
    int page = 0, maxEntriesPerPage = 10;
    int shown = 0;  // entries on this page
};
