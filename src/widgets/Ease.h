// The easing that Qt doesn't have: the widgets' smoother step.
#pragma once

#include <QEasingCurve>
#include <QtQml>

// For pages: NumberAnimation { easing: Ease.smoother }
class Ease : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    Q_PROPERTY(QEasingCurve smoother READ Smoother CONSTANT)

public:
    static QEasingCurve Smoother();
};
