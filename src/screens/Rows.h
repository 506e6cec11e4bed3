// The rows of a list on a page. Each row is an object that shows one thing of the game; long tables take a Table
// instead.
//
//   class InboxScreenViewModel : public BaseScreenViewModel {
//       SHOWN_ROWS(InboxRow, messages)
//   ...
//   messages.Show(state.Messages, [&](const auto& message) { return std::make_shared<InboxRow>(message, texts); });
//   if (const auto row = messages.Find(tapped)) Open(row).Detach();
#pragma once

#include "DepartedRows.h"
#include "shown.h"

#include <algorithm>

// Offers them to QML as a list of that name.
#define SHOWN_ROWS(Row, name)                                                       \
    Q_PROPERTY(QList<Row*> name READ name##Shown NOTIFY name##Changed)              \
public:                                                                             \
    Rows<Row> name{this, &std::remove_reference_t<decltype(*this)>::name##Changed}; \
    QList<Row*> name##Shown() const { return name.shown.value(); }                  \
    Q_SIGNAL void name##Changed();                                                  \
                                                                                    \
private:

template <class Row> class Rows {
public:
    template <class Owner> Rows(Owner* owner, void (Owner::*changed)()) : shown(owner, changed), gone(*owner) {}

    // One row for each thing, in this order. A row whose "subject" is among them stays, and so does what the player
    // sees of it.
    template <class Things, class Make> void Show(const Things& things, const Make& make) {
        std::vector<std::shared_ptr<Row>> next;
        for (const auto& thing : things) {
            std::shared_ptr<Row> row;
            if constexpr (requires(const Row& known) { known.subject == thing; }) {
                const auto known = std::ranges::find_if(rows, [&](const auto& r) { return r->subject == thing; });
                if (known != rows.end()) row = *known;
            }
            next.push_back(row ? row : make(thing));
        }
        Show(std::move(next));
    }
    void Show(std::vector<std::shared_ptr<Row>> next) {
        QList<Row*> pointers;
        for (const auto& row : next) pointers << row.get();
        if (shown.value() == pointers) return;
        shown = pointers;
        rows.swap(next);
        gone.Keep(next);
    }
    void Clear() { Show({}); }

    // The one that was tapped, as long as it is still in the list. Whoever waits holds it.
    std::shared_ptr<Row> Find(const Row* tapped) const {
        const auto row = std::ranges::find(rows, tapped, &std::shared_ptr<Row>::get);
        return row == rows.end() ? nullptr : *row;
    }

    auto begin() const { return rows.begin(); }
    auto end() const { return rows.end(); }
    bool IsEmpty() const { return rows.empty(); }

    // Read in a binding, it follows the list.
    ShownValue<QList<Row*>> shown;

private:
    std::vector<std::shared_ptr<Row>> rows;
    DepartedRows gone;
};
