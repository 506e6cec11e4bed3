// The week's and the day's event, each to be joined, looked at and claimed.
#pragma once

#include "Fetching.h"
#include "Rows.h"
#include "TimedEvents.h"
#include "ViewModels.h"

// For an EventTicket.
class FeaturedEventBox : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to the events")
    SHOWN(QString, title)
    SHOWN(QString, icon)
    SHOWN(QVariantList, rewards)
    SHOWN(QString, remaining)
    SHOWN(QString, place)  // in which the club has ended
    SHOWN(bool, joined)
    SHOWN(QString, join)  // what there is to do; empty where there isn't
    SHOWN(QString, look)
    SHOWN(QString, claim)
    SHOWN(QString, busy)

public:
    FeaturedEventBox(TimedEvents::Board shown, const TimedEvents& events, ILocalizer& texts,
                     const Reactive<Moment>& now);
    const TimedEvents::Board subject;
};

class EventsScreenViewModel : public BaseScreenViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_ROWS(FeaturedEventBox, boxes)
    SHOWN_PART(Fetching, fetching)

public:
    EventsScreenViewModel(BaseScreenView& view, const EventServices& services, TimedEvents& events,
                          const Broker<BackButtonOverrideEvent>& back)
        : BaseScreenViewModel(view), on(services), events(events), back(back) {}

    Task<> OnShown();

    Q_INVOKABLE void join(const FeaturedEventBox* box) { events.Join(box->subject).Detach(); }
    Q_INVOKABLE void claim(const FeaturedEventBox* box) { events.Claim(box->subject).Detach(); }
    Q_INVOKABLE void look(const FeaturedEventBox* box) {
        on.navigator.ShowScreen(UIConstants::ScreenViewID::EventLeaderboardScreen, box->subject->id.Get()).Detach();
    }

private:
    Task<> Fetch();

    const EventServices& on;
    TimedEvents& events;
    const Broker<BackButtonOverrideEvent>& back;
    Reactive<Moment> now;  // in whole seconds
    Fetching fetching{"The events", [this] { return Fetch(); }};
};
