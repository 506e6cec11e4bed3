// Keeps the screen from going dark while the game is in front: a match is watched without touching anything.
#pragma once

#include "application.h"

#include <QDBusConnection>

// Where a desktop has no such service, its screen does as it likes.
class AwakeScreen : public QObject {
public:
    explicit AwakeScreen(ApplicationSignals& application, const QDBusConnection& bus = QDBusConnection::sessionBus())
        : application(application), bus(bus) {}
    ~AwakeScreen() override { Release(); }

    void Start();

private:
    void Hold();
    void Release();

    ApplicationSignals& application;
    QDBusConnection bus;
    Subscription focus;
    QList<uint> held;  // what the service gave for each time it was asked
};
