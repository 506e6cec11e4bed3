// Which page of a long list is shown, where the server sends it page by page.
#pragma once

#include "events.h"
#include "shown.h"

#include <QQmlEngine>

class PageHandler : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to a view model")
    SHOWN(int, currentPage)  // from 1
    SHOWN(int, maxPage)      // at least 1
    SHOWN(int, totalItems)

public:
    explicit PageHandler(int itemsPerPage) : itemsPerPage(itemsPerPage) {
        currentPage = 1;
        maxPage.setBinding([=, this] { return std::max(1, (totalItems + itemsPerPage - 1) / itemsPerPage); });
    }

    int CurrentItemIndex() const { return itemsPerPage * (currentPage - 1); }
    void SetTotalItems(int count) { totalItems = count; }
    // Also when it is shown already: the list may have changed.
    void ResetPages() { Go(1); }
    Q_INVOKABLE void nextPage() {
        if (currentPage < maxPage) Go(currentPage + 1);
    }
    Q_INVOKABLE void previousPage() {
        if (currentPage > 1) Go(currentPage - 1);
    }

    Events<> OnPageChanged;

private:
    void Go(int page) {
        currentPage = page;
        OnPageChanged.Raise();
    }
    const int itemsPerPage;
};
