/*
 * Turns each fresh press of Back or Escape into one Pressed event, and takes the release and the
 * auto-repeats without raising anything.
 */
#include "BackKey.h"

bool BackKey::eventFilter(QObject*, QEvent* event) {
    if (event->type() != QEvent::KeyPress && event->type() != QEvent::KeyRelease) return false;
    auto* key = static_cast<QKeyEvent*>(event);
    if (key->key() != Qt::Key_Back && key->key() != Qt::Key_Escape) return false;
    key->accept();  // or the phone leaves the game
    if (event->type() == QEvent::KeyPress && !key->isAutoRepeat()) Pressed.Raise();
    return true;
}
