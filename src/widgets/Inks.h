// Which colours can stand side by side.
#pragma once

#include <QColor>
#include <QtQml>

class Inks : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON

public:
    Q_INVOKABLE static bool differ(const QColor& one, const QColor& other);
};
