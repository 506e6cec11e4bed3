/*
 * Declares the repository that joins and leaves a match, receives the server's messages about it
 * and lets the manager change tactics while it runs. A tactical change is shown in the state at
 * once and its undo step goes into a queue, where it waits for the server's verdict. Answers carry
 * no reference to a change here, so they are matched by order: each one settles the oldest entry.
 * The state, the queue and the single substitution callback are shared by these steps, so an entry
 * must be added for each change that the server will answer.
 */
#pragma once

#include "IClubActions.h"
#include "LoadingSpinner.h"
#include "Navigator.h"
#include "clubs/IClubRepository.h"
#include "fixtures/FixtureState.h"
#include "fixtures/IFixtureRepository.h"
#include "leagues/ILeagueRepository.h"
#include "leagues/ITournamentRepository.h"
#include "localizer.h"
#include "match/IMatchRepository.h"
#include "match/MatchDataMappers.h"
#include "match/MatchEventQueue.h"
#include "match/MatchService.h"
#include "messages/ScreenMessages.h"
#include "one_at_a_time.h"
#include "players/IPlayerRepository.h"
#include "players/PlayerState.h"
#include "settings/GlobalSettings.h"

// What belongs together stands together: the way into the match and out of it in MatchRepository.cpp, what the server
// tells in MatchMessages.cpp, and what the manager changes in MatchTactics.cpp.
class MatchRepository : public IMatchRepository, public IMatchActions, public TaskOwner {
public:
    // The repositories around it, which bring up to date what a match changes.
    struct Neighbours {
        // Plain references, so the five repositories must live at least as long as the struct that
        // names them.
        IClubRepository& clubs;
        IPlayerRepository& players;
        IFixtureRepository& fixtures;
        ILeagueRepository& leagues;
        ITournamentRepository& tournaments;
    };
    // Apart from clubs, each argument has a reference member of its own below, so what is passed
    // here must outlive the repository.
    MatchRepository(MatchState& state, MatchEventQueue& events, IMatchService& service, const Neighbours& neighbours,
                    const FixtureState& fixtures, const PlayerState& players, const ClubState& clubs,
                    Navigator& navigator, LoadingSpinnerViewModel& loadingSpinner, ILocalizer& texts,
                    const Broker<RequestSceneChangeEvent>& sceneChange, const GlobalSettingsScriptable& settings,
                    MainLoop& loop, const Clock& clock);

    void InitHandlers() override;
    Task<bool> GetAndJoinMatch(MatchMode matchMode, int fixtureId, bool anyMatch, int startMatchTime,
                               bool penaltiesForced) override;
    // Joins one named fixture with the plain settings: no other match will do, and penalties are
    // not forced. The task is handed on as it is, so its result and its failures are those of
    // GetAndJoinMatch.
    Task<bool> JoinMatch(int fixtureId) override {
        return GetAndJoinMatch(MatchMode::PlayMatch, fixtureId, false, 0, false);
    }
    Task<bool> JoinEventMatch(QString eventLeaderboardID, QString homeClubID, QString awayClubID, int startMatchTime,
                              bool fakeOpponent) override;
    Task<bool> ReconnectToMatch(MatchMode mode, int fixtureId) override;
    Task<> LeaveMatch() override;
    Task<> SetupHighlights() override;
    void AddMatchEvents(std::vector<ServerTypes::MatchEventWrapper> matchevents, bool historicEvents) override;

    // The four Apply methods change what is shown and queue the way back, but send nothing. The
    // Request methods below send and leave the state alone, so a change needs both.
    void ApplyLineupChangeToState(PendingLineupChange change, LineupCallback onSuccess) override;
    void ApplyRoleChangeToState(const PendingRoleChange& change) override;
    void ApplyInstructionChangeToState(const PendingInstructionChange& change) override;
    void ApplyFormationChangeToState(const PendingFormationChange& change) override;
    Task<> RequestSubstitution(int lineupIndexOff, int lineupIndexOn) override;
    Task<> RequestRoleChange(int playerId, QString role) override;
    Task<> RequestInstructionChange(QString instruction, QString value) override;
    Task<> RequestFormationChange(QString formation) override;
    Task<> RequestTacticsPause(QString clubId) override;
    // Read failureReason only after a false result, as it is filled before the checks begin and
    // keeps that text when the swap is allowed.
    bool PositionsCanSwap(QString& failureReason, const QString& clubID, int playerAID, int playerBID,
                          Helpers::TacticsUsage playerATacticsArea, Helpers::TacticsUsage playerBTacticsArea,
                          bool playerASubbedOff, bool playerBSubbedOff, bool playerASentOff,
                          bool playerBSentOff) override;
    bool IsLineupValid(const QString& clubID, QString& reason) override;

private:
    using MatchStatus = MatchStateData::MatchStatus;
    enum class ErrorHandling { OnlyLog, LeaveMatch };
    struct EventMatch {
        QString leaderboardId, homeClubId, awayClubId;
        int startMatchTime;
        bool fakeOpponent;
    };
    // A change that is shown already, in the order in which the server will answer.
    struct Change {
        // Taken from lastChange, so it rises along the queue. GiveUpOn compares it with the front
        // entry to see whether its own change is still the one waiting.
        int number;
        // Serves only as an identity: two entries with the same address changed the same value. It
        // is compared and not read through.
        const void* what;   // the value that it changed; nothing for a place in the line-up
        bool blocksOthers;  // no player may change places meanwhile
        // The way back may be replaced while the entry waits, when an earlier change of the same
        // value is refused.
        std::function<void()> show, putBack;
    };

    void Reset();
    Task<> Join(MatchMode matchMode, int fixtureId, bool anyMatch, int startMatchTime, bool penaltiesForced);
    Task<> JoinEvent();
    bool IsOnTheWay() const;
    Task<bool> Enter(Task<> joining);
    Task<bool> Rejoin(MatchMode mode, int fixtureId);
    void OnError(const std::exception_ptr& failure);
    Task<> HandleError(std::exception_ptr failure, ErrorHandling handling);
    Task<> GoHome(std::function<void()> then);
    Task<bool> HasEnded(int fixtureId);
    Task<> RefreshAfterMatch(int fixtureId, GWDConstants::CompetitionType competition);
    Task<> DownloadPlayers();
    Task<> FetchMatchPlayers();
    Task<> PrepareHighlights();

    void OnMatchStateRecieved(const Wire::MatchData& message);
    void Handle(ServerTypes::OpCode code, const QByteArray& json);
    void HandleCountdown(const ServerTypes::CountdownMessage& message);
    Task<> HandleStart(ServerTypes::StartMessage message);
    void HandleUpdate(const ServerTypes::UpdateMessage& message);
    void HandleAllUpdates(ServerTypes::UpdateMessage message);
    void HandleDone(const QByteArray& json);
    void HandlePauseResponse(const ServerTypes::TacticsPauseResponseMessage& message);
    void HandleChangeResponse(const ServerTypes::TacticsResponseMessage& message);
    void UpdateMatchTime(float currentMinutes);

    // Gives the live team in the state, not a copy, so writing to the result changes what is
    // shown.
    MatchTeamData& TeamOf(bool isHome) { return isHome ? data.HomeTeam : data.AwayTeam; }
    // The body stands in MatchTactics.cpp, so a call from another source file would need it moved
    // here.
    template <class Holder> void ChangeValue(Holder& holder, const auto& next, bool blocksOthers);
    void Show(const void* what, bool blocksOthers, std::function<void()> show, std::function<void()> putBack);
    Task<> GiveUpOn(int change);
    // Relies on the pending line-up change, which ForgetChanges resets, so it has to run before
    // the answer is settled with Answered.
    void ApplyRemainingSubs(int remaining);
    void Answered(bool accepted);
    void Refused(const QString& why);
    // Drops the entries without putting anything back; what is shown at that moment stays.
    void ForgetChanges();

    MatchState& state;
    MatchStateData& data;
    MatchEventQueue& events;
    IMatchService& service;
    // Refers to the caller's struct and doesn't copy it, so the struct itself has to live on, not
    // just the repositories in it.
    const Neighbours& neighbours;
    const FixtureState& fixtures;
    const PlayerState& players;
    Navigator& navigator;
    LoadingSpinnerViewModel& loadingSpinner;
    ILocalizer& texts;
    const Broker<RequestSceneChangeEvent>& sceneChange;
    const GlobalSettingsScriptable& settings;
    MainLoop& loop;
    const Clock& clock;
    MatchStartDataMapper startMapper;
    MatchStatsDataMapper statsMapper;
    MatchHalfTimeDataMapper halfTimeMapper;
    MatchTacticsPauseDataMapper tacticsPauseMapper;

    Subscriptions listening;
    Turns matches;
    // Its initialiser calls matches.Next(), so it must stay declared after matches.
    Turns::Turn thisMatch = matches.Next();  // what still runs for an older one may write nothing
    std::optional<EventMatch> eventMatch;
    std::optional<Task<bool>> rejoining;
    Reactive<bool> givingUp;
    bool isFetchingPlayers = false;
    // Oldest first: Show adds at the back, Answered takes from the front.
    std::deque<Change> unanswered;
    // ForgetChanges doesn't set it back, so a timer still running for a forgotten change can't
    // take a newer one for its own.
    int lastChange = 0;
    // There is one slot, so a new line-up change replaces the callback of the one before.
    LineupCallback substitutionCallback;
};
