// The error panel of the start, where no modal can be opened yet.
#pragma once

#include "shown.h"

#include <QQmlEngine>
#include <functional>

class FrontEndErrorModal : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("held by the start")
    SHOWN(bool, visible)
    SHOWN(QString, errorMessage)

public:
    void ShowErrorMessage(const QString& text, std::function<void()> whenClosed = {});
    void Close() { visible = false; }
    Q_INVOKABLE void close();

private:
    std::function<void()> callback;
};
