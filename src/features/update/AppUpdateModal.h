// The panel at which the start ends when the game is too old for its servers.
#pragma once

#include "settings/GlobalSettings.h"
#include "shown.h"

#include <QQmlEngine>

class AppUpdateModal : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("held by the start")
    SHOWN(bool, visible)

public:
    explicit AppUpdateModal(const GlobalSettingsScriptable& settings) : settings(settings) {}
    Q_INVOKABLE void onClick();  // leads to the store

private:
    const GlobalSettingsScriptable& settings;
};
