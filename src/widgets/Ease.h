// The easings of the widgets, in the shape that animations take: NumberAnimation { easing: Ease.smoother }
#pragma once

#include "helpers/Motion.h"

#include <QtQml>

// The curves are made together with the singleton. CONSTANT gives QML no signal to wait for, so a
// curve that was altered later would leave bindings with the old one.
class Ease : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    Q_PROPERTY(QEasingCurve linear MEMBER linear CONSTANT)
    Q_PROPERTY(QEasingCurve smoother MEMBER smoother CONSTANT)
    Q_PROPERTY(QEasingCurve outBack MEMBER outBack CONSTANT)
    Q_PROPERTY(QEasingCurve outElastic MEMBER outElastic CONSTANT)

private:
    QEasingCurve linear = TSTweener::Curve(TSTweener::Ease::Linear);
    QEasingCurve smoother = TSTweener::Curve(TSTweener::Ease::SmootherStep);
    QEasingCurve outBack = TSTweener::Curve(TSTweener::Ease::EaseOutBack);
    QEasingCurve outElastic = TSTweener::Curve(TSTweener::Ease::EaseOutElastic);
};
