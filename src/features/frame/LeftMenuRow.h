// One line of the left menu: a screen, a heading that opens the lines below it, or one of those.
#pragma once

#include "localizer.h"
#include "settings/GlobalSettings.h"
#include "shown.h"

#include <QQmlEngine>

class LeftMenuRow : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by the menu")
    SHOWN(QString, name)  // of its screen, for tests and the log
    SHOWN(QString, text)
    SHOWN(QString, icon)
    SHOWN(bool, highlighted)  // it leads to the screen that is shown
    SHOWN(bool, isGroup)
    SHOWN(bool, isSubRow)
    SHOWN(bool, expanded)
    SHOWN(bool, shown)
    SHOWN(QString, notification)  // how things stand there
    SHOWN(int, level)             // the referee's card behind it
    SHOWN(int, count)             // what waits for the player there

public:
    LeftMenuRow(UIConstants::ScreenViewID screen, const QString& translationKey, ILocalizer& texts,
                LeftMenuRow* parentRow = nullptr);

    const UIConstants::ScreenViewID viewID;
    LeftMenuRow* const parentRow;
};
