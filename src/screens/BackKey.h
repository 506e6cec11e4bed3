// The device's back key, and Escape where there is none.
#pragma once

#include "events.h"

#include <QQuickWindow>

// Hears the key when no page has taken it, whatever has the keyboard. The game's scene decides what it does:
//
//   backKey.Pressed.Subscribe([&] {
//       if (!navigator.GetModalCount()) navigator.GoToPrevious(false, ScreenViewID::ClubOverviewScreen);
//   });
class BackKey : public QObject {
public:
    explicit BackKey(QQuickWindow& window) { window.contentItem()->installEventFilter(this); }

    const Events<> Pressed;

private:
    bool eventFilter(QObject* root, QEvent* event) override;
};
