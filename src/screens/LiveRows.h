// Rows of a list that changes while somebody looks at it. The page gets an item model, so that a row comes or goes
// without moving what he reads. Each delegate takes its row as the required property "item".
//
//   SHOWN_PART(LiveRowModel, messages)      in the view model, with
//   LiveRows<InboxRow> messages;
//   messages.Show(newest, [&](const auto& message) { return std::make_shared<InboxRow>(message, texts); });
#pragma once

#include "DepartedRows.h"

#include <QAbstractListModel>
#include <QQmlEngine>
#include <algorithm>

class LiveRowModel : public QAbstractListModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to a view model")
    Q_PROPERTY(int count READ Count NOTIFY countChanged)

public:
    int Count() const { return static_cast<int>(rows.size()); }
    int rowCount(const QModelIndex& parent = {}) const override { return parent.isValid() ? 0 : Count(); }
    QVariant data(const QModelIndex& index, int role) const override;
    QHash<int, QByteArray> roleNames() const override { return {{Qt::UserRole, "item"}}; }

signals:
    void countChanged();

protected:
    using Row = std::shared_ptr<QObject>;
    // Takes out who has gone, moves who has moved, puts in who is new.
    void Change(const std::vector<Row>& next);

    std::vector<Row> rows;

private:
    DepartedRows gone{*this};
};

template <class T> class LiveRows : public LiveRowModel {
public:
    // One row for each thing, in this order. The row whose "subject" it is stays.
    template <class Things, class Make> void Show(const Things& things, const Make& make) {
        std::vector<Row> next;
        for (const auto& thing : things) {
            const auto known = std::ranges::find_if(rows, [&](const Row& row) { return As(row)->subject == thing; });
            next.push_back(known == rows.end() ? make(thing) : *known);
        }
        Change(next);
    }
    void Add(std::shared_ptr<T> row) {
        auto next = rows;
        next.push_back(std::move(row));
        Change(next);
    }
    void Remove(const T* row) {
        auto next = rows;
        std::erase_if(next, [row](const Row& each) { return each.get() == row; });
        Change(next);
    }
    // The one that was tapped, as long as it is still in the list. Whoever waits holds it.
    std::shared_ptr<T> Find(const T* tapped) const {
        const auto row = std::ranges::find(rows, tapped, &Row::get);
        return row == rows.end() ? nullptr : As(*row);
    }

private:
    static std::shared_ptr<T> As(const Row& row) { return std::static_pointer_cast<T>(row); }
};
