// One event: the club's place and what it pays, all who take part, and the next match.
#pragma once

#include "CountdownTimer.h"
#include "Fetching.h"
#include "Looks.h"
#include "Table.h"
#include "TimedEvents.h"
#include "ViewModels.h"
#include "helpers/MonetaryFormatter.h"

class EventLeaderboardScreenViewModel : public BaseScreenViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, title)
    SHOWN(QString, note)
    SHOWN(QString, place)   // "4th"; empty for who doesn't take part, and sees what the winner gets
    SHOWN(QString, points)  // the heading over both
    SHOWN(QVariantList, pays)
    SHOWN(QString, about)
    SHOWN(QString, remaining)
    SHOWN(QString, action)
    SHOWN(QString, actionIcon)
    SHOWN(bool, canAct)
    SHOWN(bool, busy)
    SHOWN(bool, missing)  // there is no such event
    SHOWN(int, own)       // the club's row, as the table counts them
    SHOWN(int, kinds)     // of prizes, each with a column
    SHOWN_PART(CountdownTimer, deadline)
    SHOWN_PART(Table, table)
    SHOWN_PART(Fetching, fetching)

public:
    EventLeaderboardScreenViewModel(BaseScreenView& view, const EventServices& services, TimedEvents& events,
                                    ClubState& clubs, Looks& looks, const MonetaryFormatter& money,
                                    const Broker<BackButtonOverrideEvent>& back);

    Task<> OnCreated();
    Task<> OnShown(QString leaderboardId);
    Q_INVOKABLE void act();

private:
    struct Line {
        QString club, name, place, points;
        QVariantList pays;
        bool operator==(const Line&) const = default;
    };
    const EventLeaderboard& Shown() const { return *board.value(); }
    void DescribeAction();
    std::vector<Line> ReadPlaces() const;
    void FillTable();
    Task<> Fetch();

    const EventServices& on;
    TimedEvents& events;
    ClubState& clubs;
    Looks& looks;
    const MonetaryFormatter& money;
    const Broker<BackButtonOverrideEvent>& back;
    Reactive<TimedEvents::Board> board = std::make_shared<EventLeaderboard>();
    Reactive<QStringList> titles;
    Reactive<std::vector<Line>> places;
    Table table;
    CountdownTimer deadline{on.loop, on.clock, on.texts};
    Fetching fetching{"The event", [this] { return Fetch(); }};
    Subscriptions subscriptions;
};
