// An event on the club's own page: what it is, how long it lasts, what there is to do. For an EventCard.
#pragma once

#include "BaseComponentViewModel.h"
#include "localizer.h"
#include "main_loop.h"
#include "moment.h"
#include "progress/EventLeaderboardsState.h"
#include "progress/IEventLeaderboardsRepository.h"
#include "user/UserState.h"

class EventCarouselCell : public BaseComponentViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, id)  // of its leaderboard, which also chooses the picture
    SHOWN(QString, title)
    SHOWN(QString, description)
    SHOWN(QString, status)  // what to do; empty while the club is taking part
    SHOWN(QString, timer)
    SHOWN(bool, pays)  // a reward waits to be claimed

public:
    EventCarouselCell(IEventLeaderboardsRepository& leaderboards, const UserState& user, ILocalizer& texts,
                      MainLoop& loop, const Clock& clock)
        : leaderboards(leaderboards), user(user), texts(texts), loop(loop), clock(clock) {}

    void Refresh(const QString& leaderboardId);
    void Dispose() override;

    // 1w 2d 3:04:05
    static QString FormatTime(std::chrono::seconds left, ILocalizer& texts);

private:
    Task<> Load(QString leaderboardId);
    QString Status(const EventLeaderboard& board) const;

    IEventLeaderboardsRepository& leaderboards;
    const UserState& user;
    ILocalizer& texts;
    MainLoop& loop;
    const Clock& clock;
    Reactive<Moment> now;
    TaskBag showing;  // last: its tasks end first
};
