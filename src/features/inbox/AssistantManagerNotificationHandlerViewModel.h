// Fresh messages of the assistant manager look in over whatever page is open, each for a few seconds.
#pragma once

#include "LiveRows.h"
#include "Navigator.h"
#include "inbox/AssistantManagerState.h"
#include "localizer.h"
#include "main_loop.h"
#include "moment.h"
#include "notifications/NotificationClickHandler.h"
#include "shown.h"

// One pop-up on show. It holds its message as a shared pointer, so the click handler still has
// something to work on if the inbox has replaced that message in the meantime.
class AssistantManagerNotificationUI : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to the pop-ups")
    SHOWN(QString, title)
    SHOWN(QString, text)
    SHOWN(QString, age)
    SHOWN(bool, leaving)

public:
    explicit AssistantManagerNotificationUI(std::shared_ptr<AssistantManagerMessage> subject)
        : subject(std::move(subject)) {}

    const std::shared_ptr<AssistantManagerMessage> subject;
    // Set by the first click, after which further clicks on the same pop-up do nothing.
    bool opened = false;
};

// Nothing is heard between construction and Start. Apart from the pop-ups and subscriptions, it
// works on references, so the inbox state, navigator and the rest must outlive it.
class AssistantManagerNotificationHandlerViewModel : public QObject, public TaskOwner {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scene")
    SHOWN_PART(LiveRowModel, popups)  // the newest last

public:
    AssistantManagerNotificationHandlerViewModel(AssistantManagerState& inbox, Navigator& navigator,
                                                 NotificationClickHandler& clicks, ILocalizer& texts, MainLoop& loop,
                                                 const Clock& clock)
        : inbox(inbox.GetData()), navigator(navigator), clicks(clicks), texts(texts), loop(loop), clock(clock) {}

    void Start();
    void Dispose();

    Q_INVOKABLE void open(AssistantManagerNotificationUI* popup);
    // Removes the pop-up at once, without the fade. Its Close task isn't told and later asks to
    // remove the same pop-up again.
    Q_INVOKABLE void dismiss(AssistantManagerNotificationUI* popup) { popups.Remove(popup); }

private:
    using Message = std::shared_ptr<AssistantManagerMessage>;
    void ProcessNewMessage(const Message& message);
    bool IsOnTour() const;
    // Takes the pointer by value: the coroutine's copy keeps the pop-up alive while it waits, even
    // if it was dismissed.
    Task<> Close(std::shared_ptr<AssistantManagerNotificationUI> popup);

    AssistantManagerStateData& inbox;
    Navigator& navigator;
    NotificationClickHandler& clicks;
    ILocalizer& texts;
    MainLoop& loop;
    const Clock& clock;
    LiveRows<AssistantManagerNotificationUI> popups;
    Subscriptions listening;
};
