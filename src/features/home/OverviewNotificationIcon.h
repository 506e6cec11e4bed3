// One way from the club's front page to what waits for the manager: what it is about, and how many there are.
#pragma once

#include "ViewIds.h"
#include "shown.h"

#include <QtQml>

class OverviewNotificationIcon : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its screen")
    SHOWN(QString, icon)
    SHOWN(QString, text)    // the newest of them
    SHOWN(QString, source)  // who says so
    SHOWN(int, amount)

public:
    explicit OverviewNotificationIcon(UIConstants::ScreenViewID opens) : opens(opens) {}

    const UIConstants::ScreenViewID opens;
};
