// The easings of the widgets, in the shape that animations take: NumberAnimation { easing: Ease.smoother }
#pragma once

#include <QEasingCurve>
#include <QtQml>

class Ease : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    Q_PROPERTY(QEasingCurve linear MEMBER linear CONSTANT)
    Q_PROPERTY(QEasingCurve smoother MEMBER smoother CONSTANT)
    Q_PROPERTY(QEasingCurve outBack MEMBER outBack CONSTANT)
    Q_PROPERTY(QEasingCurve outElastic MEMBER outElastic CONSTANT)

public:
    Ease() {
        smoother.setCustomType([](qreal t) { return t * t * t * (t * (6 * t - 15) + 10); });
    }

    QEasingCurve linear;
    QEasingCurve smoother;
    QEasingCurve outBack{QEasingCurve::OutBack};
    QEasingCurve outElastic{QEasingCurve::OutElastic};
};
