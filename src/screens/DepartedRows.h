// What a page has drawn of rows that left its list reads them until it has gone, each inner piece a moment later. So
// they stay for a second.
#pragma once

#include <QTimer>
#include <deque>
#include <memory>
#include <vector>

class DepartedRows {
public:
    explicit DepartedRows(QObject& owner) : owner(owner) {}
    template <class Row> void Keep(const std::vector<std::shared_ptr<Row>>& rows) {
        if (rows.empty()) return;
        gone.emplace_back(rows.begin(), rows.end());
        QTimer::singleShot(1000, &owner, [this] { gone.pop_front(); });
    }

private:
    QObject& owner;
    std::deque<std::vector<std::shared_ptr<QObject>>> gone;
};
