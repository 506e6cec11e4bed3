#include "TabFence.h"

void TabFence::itemChange(ItemChange change, const ItemChangeData& data) {
    if (change == ItemSceneChange) {
        if (watched) watched->removeEventFilter(this);
        watched = data.window;
        if (watched) watched->installEventFilter(this);
    }
    QQuickItem::itemChange(change, data);
}

bool TabFence::eventFilter(QObject*, QEvent* event) {
    if (event->type() != QEvent::KeyPress || !isEnabled() || !isVisible()) return false;
    const int key = static_cast<QKeyEvent*>(event)->key();
    if (key != Qt::Key_Tab && key != Qt::Key_Backtab) return false;
    QQuickItem* const from = watched->activeFocusItem();
    if (!from || (from != parentItem() && !parentItem()->isAncestorOf(from))) return false;
    Step(*from, key == Qt::Key_Tab);
    return true;
}

// The chain of items leads around the whole window, and may have none in here.
void TabFence::Step(QQuickItem& from, bool forward) const {
    QQuickItem* const first = from.nextItemInFocusChain(forward);
    QQuickItem* next = first;
    while (next && next != &from && !parentItem()->isAncestorOf(next)) {
        next = next->nextItemInFocusChain(forward);
        if (next == first) return;
    }
    if (next) next->forceActiveFocus(forward ? Qt::TabFocusReason : Qt::BacktabFocusReason);
}
