// The step indicator of a wizard whose steps are screens of their own.
#pragma once

#include "shown.h"

#include <QtQml>

class ProgressIndicatorViewModel : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(bool, isShown)
    SHOWN(int, currentStepIndex)

public:
    void Show() { isShown = true; }
    void Hide() { isShown = false; }
    void SetStepIndex(int index) { currentStepIndex = index; }
    int CurrentStepIndex() const { return currentStepIndex; }
};
