/*
 * Filters the window's key presses and moves the focus itself, so that Tab stays within the parent
 * item. Follow keeps noting the last item outside that had the focus. When the fence enters a
 * window or is shown, that item is remembered; when the fence is hidden, disabled or taken out, it
 * can have the keyboard back.
 */
#include "TabFence.h"

// When nobody else has the keyboard.
static void Take(QQuickItem& item) {
    const auto* window = item.window();
    if (window && item.isVisible() && window->activeFocusItem() == window->contentItem()) item.forceActiveFocus();
}

void TabFence::itemChange(ItemChange change, const ItemChangeData& data) {
    if (change == ItemSceneChange) {
        if (watched) {
            watched->removeEventFilter(this);
            watched->disconnect(this);
            // A sheet that is gone for good has only then let go of the keyboard.
            if (outside) QMetaObject::invokeMethod(outside, [at = outside.data()] { Take(*at); }, Qt::QueuedConnection);
        }
        watched = data.window;
        if (watched) {
            watched->installEventFilter(this);
            connect(watched, &QQuickWindow::activeFocusItemChanged, this, &TabFence::Follow);
            // The signal tells only of later changes, so whoever has the focus already is noted
            // here, before outside is set from it.
            Follow();
            outside = last;
        }
    }
    if (change == ItemVisibleHasChanged || change == ItemEnabledHasChanged) {
        if (data.boolValue)
            outside = last;
        else
            GiveBack();
    }
    QQuickItem::itemChange(change, data);
}

bool TabFence::Holds(const QQuickItem* item) const {
    return item && parentItem() && (item == parentItem() || parentItem()->isAncestorOf(item));
}

void TabFence::Follow() {
    auto* const now = watched->activeFocusItem();
    // The content item has the focus when nobody else does, so it is no one to return to.
    if (now && now != watched->contentItem() && !Holds(now)) last = now;
}

void TabFence::GiveBack() {
    auto* const now = watched ? watched->activeFocusItem() : nullptr;
    if (Holds(now)) now->setFocus(false);  // what is hidden would still hear the keys
    // If the focus was in here, it is handed over outright. If it is elsewhere by now, Take leaves
    // it there.
    if (Holds(now) && outside && outside->isVisible())
        outside->forceActiveFocus();
    else if (outside)
        Take(*outside);
}

bool TabFence::eventFilter(QObject*, QEvent* event) {
    if (event->type() != QEvent::KeyPress || !isEnabled() || !isVisible()) return false;
    const int key = static_cast<QKeyEvent*>(event)->key();
    if (key != Qt::Key_Tab && key != Qt::Key_Backtab) return false;
    QQuickItem* const from = watched->activeFocusItem();
    if (!Holds(from)) return false;
    Step(*from, key == Qt::Key_Tab);
    return true;
}

// The chain of items leads around the whole window, and may have none in here.
void TabFence::Step(QQuickItem& from, bool forward) const {
    QQuickItem* const first = from.nextItemInFocusChain(forward);
    QQuickItem* next = first;
    while (next && next != &from && !parentItem()->isAncestorOf(next)) {
        // A start that isn't itself in the chain is never met again on the way round, so coming
        // back to the first item ends the search too.
        next = next->nextItemInFocusChain(forward);
        if (next == first) return;
    }
    if (next) next->forceActiveFocus(forward ? Qt::TabFocusReason : Qt::BacktabFocusReason);
}
