// What a manager does in the timed events: he joins one, plays in it and collects what his place has earned.
#pragma once

#include "LoadingSpinner.h"
#include "Navigator.h"
#include "analytics.h"
#include "clubs/IClubRepository.h"
#include "economy/IEconomyRepository.h"
#include "localizer.h"
#include "match/IMatchRepository.h"
#include "messages/MoneyMessages.h"
#include "messages/ScreenMessages.h"
#include "progress/EventLeaderboardsState.h"
#include "progress/IEventLeaderboardsRepository.h"
#include "random.h"
#include "settings/GlobalSettings.h"
#include "user/IUserRepository.h"
#include "user/UserState.h"

struct EventServices {
    IEventLeaderboardsRepository& boards;
    EventLeaderboardsState& state;
    const UserState& user;
    IUserRepository& users;
    IClubRepository& clubs;
    IMatchRepository& matches;
    IEconomyRepository& economy;
    LoadingSpinnerViewModel& spinner;
    Navigator& navigator;
    const GlobalSettingsScriptable& settings;
    const Broker<RequestSceneChangeEvent>& sceneChange;
    const Broker<RewardsClaimedEvent>& rewardsClaimed;
    IAnalyticsHandler& analytics;
    ILocalizer& texts;
    MainLoop& loop;
    const Clock& clock;
};

// It outlives the screens: who leaves one while an answer is on its way still gets his prize.
class TimedEvents : public TaskOwner {
public:
    using Board = std::shared_ptr<EventLeaderboard>;

    explicit TimedEvents(const EventServices& services) : on(services) {}

    // One thing at a time: further taps do nothing until the answer is there.
    Task<> Join(Board board);  // also the next time round; then its table opens
    Task<> Claim(Board board);
    Task<> Play(Board board);                            // against one of the others
    QString Doing(const EventLeaderboard& board) const;  // "join", "claim", "play" or nothing

    // Asks how the event stands, once a minute and as soon as it has ended. For as long as a screen shows it.
    Task<> Follow(Board board);

    QString Name(const EventLeaderboard& board) const;
    int Rank(const EventLeaderboard& board) const;  // of the club; 0 where it doesn't take part
    bool TakesPart(const EventLeaderboard& board) const { return Rank(board) > 0; }
    static Moment End(const EventLeaderboard& board) { return FromUnixSeconds(board.endTimeSec); }
    // Until five minutes before its end. Where days are shorter, so are matches.
    static bool CanPlay(const EventLeaderboard& board, Moment now, Span day = std::chrono::hours(24));
    // What a place pays. Those behind the last one that is listed get as much as that.
    static AvailableRewards Pays(const EventLeaderboard& board, int rank);

private:
    struct Errand {
        QString board, what;
        bool operator==(const Errand&) const = default;
    };
    class Running;
    Task<bool> Collect(Board board);
    Task<QString> FindOpponent(std::vector<EventLeaderboardScore> players);
    void Toast(const char* key) { on.navigator.Toast(on.texts.LocalizeAsync(key)); }

    const EventServices& on;
    Reactive<Errand> errand;
    RandomSource dice;
};
