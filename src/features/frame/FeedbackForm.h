// What the player has to tell those who make the game.
#pragma once

#include "Navigator.h"
#include "feedback/FeedbackService.h"
#include "localizer.h"
#include "shown.h"

#include <QQmlEngine>

class FeedbackForm : public QObject, public TaskOwner {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by the navigation bar")
    SHOWN(bool, enabled)
    SHOWN(bool, open)
    SHOWN(QString, text)
    SHOWN(bool, sending)

public:
    FeedbackForm(FeedbackService& service, Navigator& navigator, ILocalizer& texts)
        : service(service), navigator(navigator), texts(texts) {}
    // Ends the tasks here, while the members that a running Send works on still exist; in a base
    // class's destructor they would already be gone.
    ~FeedbackForm() override { EndTasks(); }

    Q_INVOKABLE void toggle() { open = !open; }
    // Detached, so the caller doesn't learn the outcome; the toast tells it.
    Q_INVOKABLE void send() { Send().Detach(); }

private:
    Task<> Send();

    FeedbackService& service;
    Navigator& navigator;
    ILocalizer& texts;
};
