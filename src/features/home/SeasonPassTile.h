// How far the player has come on the season pass, and how many of its rewards wait.
#pragma once

#include "Navigator.h"
#include "localizer.h"
#include "progress/SeasonPassState.h"
#include "shown.h"

#include <QtQml>

class IAnalyticsHandler;

class SeasonPassTile : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(int, level)
    SHOWN(QString, xpText)
    SHOWN(double, progress)  // from the last level to the next one
    SHOWN(int, rewards)

public:
    SeasonPassTile(const SeasonPassState& state, ILocalizer& texts, Navigator& navigator, IAnalyticsHandler& analytics);
    Q_INVOKABLE void open();

private:
    Navigator& navigator;
    IAnalyticsHandler& analytics;
};
