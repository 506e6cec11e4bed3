// Shows or hides the ground that lies behind all screens.
#pragma once

#include "shown.h"

#include <QtQml>

class BackgroundCanvasHelper : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(bool, isShown)

public:
    BackgroundCanvasHelper() { isShown = true; }
    void ShowCanvas(bool show) { isShown = show; }
};
