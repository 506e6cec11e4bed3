/*
 * Handles the messages that the match server sends over the socket. OnMatchStateRecieved receives
 * each one and Handle picks the parser and the handler by its code; the mappers or the handlers
 * here then write to the shared match data. New events go through the event queue, which shows
 * them in turn. Answers to the manager's own requests either confirm his changes or have them
 * refused. What can't be parsed is caught in one place, so a bad message doesn't stop the next.
 */
#include "FailureText.h"
#include "match/MatchRepository.h"

using namespace ServerTypes;
using PauseState = MatchStateData::TacticsPauseStateEnum;

void MatchRepository::OnMatchStateRecieved(const Wire::MatchData& message) {
    Log.Info("Received match state: " + message.Data);
    const auto code = OpCode(message.OpCode);
    // Until it answers, the server speaks of the places as they were before the manager's change.
    const bool isOlder = code == OpCode::UPDATE || code == OpCode::STATS_UPDATE || code == OpCode::ALL_UPDATES ||
                         code == OpCode::STATS_ALL;
    // The change is copied because handling the message may alter data.PendingLineupChange, and
    // the second swap must undo exactly the first.
    const auto swap = [this, change = isOlder ? data.PendingLineupChange : std::nullopt] {
        if (change) events.SwapPlaces(change->isHomeTeam, change->lineupIndexOff, change->lineupIndexOn);
    };
    // Swapping twice restores the order. With 9 going off for 12, the line-up is put back to the
    // server's view, the message is applied by its places, and the swap after it shows the
    // manager's change again. Events that the message left waiting have their places translated by
    // that second swap too.
    swap();
    try {
        Handle(code, message.Data.toUtf8());
    } catch (const std::exception&) {
        // An answer that can't be read shows nothing, and the change waits for its time limit.
        if (code == OpCode::TACTICS_PAUSE_RESPONSE || code == OpCode::TACTIC_CHANGE_COMPLETE)
            Log.Error(Describe(std::current_exception()));
        else
            HandleError(std::current_exception(), ErrorHandling::OnlyLog).Detach();
    }
    swap();
}

void MatchRepository::Handle(OpCode code, const QByteArray& json) {
    switch (code) {
        case OpCode::COUNTDOWN_TO_KICKOFF:
            Log.Info("Countdown to Kickoff");
            return HandleCountdown(CountdownMessage::Parse(json));
        case OpCode::START:
            Log.Info("Match Started");
            return HandleStart(StartMessage::Parse(json)).Detach();
        case OpCode::UPDATE:
            Log.Info("Match Event Updated");
            return HandleUpdate(UpdateMessage::Parse(json));
        case OpCode::ALL_UPDATES:
            Log.Info("All Match Events Updates");
            return HandleAllUpdates(UpdateMessage::Parse(json));
        case OpCode::DONE:
            Log.Info("Match Done");
            return HandleDone(json);
        case OpCode::HALF_TIME:
            Log.Info("Half Time");
            return halfTimeMapper.Populate(HalfTimeMessage::Parse(json));
        case OpCode::STATS_UPDATE:
        case OpCode::STATS_ALL:
            Log.Info(code == OpCode::STATS_ALL ? "Stats all" : "Stats updated");
            return statsMapper.Populate(StatsMessage::Parse(json));
        case OpCode::HIGHLIGHT:  // the events carry their highlights themselves
            Log.Info("Highlight");
            // The result isn't used, but a highlight that can't be parsed is still reported by the
            // caller.
            HighlightMessage::Parse(json);
            return;
        case OpCode::PENALTY_SHOOTOUT:
            // HandleUpdate leaves this status alone, so later events of the shoot-out don't turn
            // it back into InProgress.
            data.CurrentMatchStatus = MatchStatus::PenaltyShootout;
            data.Fixture->Penalties = true;
            return;
        case OpCode::TACTICS_PAUSE_TICK: {
            const auto message = TacticsPauseMessage::Parse(json);
            Log.Info("Tactics pause");
            Log.Info(message.finished ? QString("Tactics Pause Finished, resume matched.")
                                      : QString("Tactics Pause Tick: %1").arg(message.ticks));
            return tacticsPauseMapper.Populate(message);
        }
        case OpCode::TACTICS_PAUSE_RESPONSE:
            return HandlePauseResponse(TacticsPauseResponseMessage::Parse(json));
        case OpCode::TACTIC_CHANGE_COMPLETE:
            return HandleChangeResponse(TacticsResponseMessage::Parse(json));
        default:
            Log.Error(QString("Match OpCode not supported: %1").arg(static_cast<int>(code)));
    }
}

void MatchRepository::HandleCountdown(const CountdownMessage& message) {
    // After a new start of the server an event's match begins anew, and whoever looks on still sees the old score.
    if (!message.finished && data.CurrentMatchStatus == MatchStatus::NotStarted) data.MatchEvents.Clear();
    // From here the status is no longer NotStarted, so only the first tick after a start clears
    // the events.
    data.CurrentMatchStatus = message.finished ? MatchStatus::InProgress : MatchStatus::CountdownToKickOff;
    // The sign is dropped: -5 and 5 both show as 5.
    data.CountdownSeconds = std::abs(message.countdownTicks);
}

// Takes the message by value, as the coroutine may outlive the handler that parsed it. The token
// taken first tells after the download whether the player is still in this match; if not, nothing
// more is written.
Task<> MatchRepository::HandleStart(StartMessage message) {
    const auto match = thisMatch;
    try {
        // Has to be asked before Populate, which sets Initialized to false. Before the match is
        // under way, old changes are dropped; in a running match they are kept and shown again on
        // the rebuilt line-up.
        if (!data.Initialized) ForgetChanges();
        const auto club = neighbours.clubs.GetUsersClub();
        startMapper.Populate(message, club ? club->ClubID.Get() : QString());
        // Told anew in the middle of a match, which the server did before it heard of these.
        for (const auto& change : unanswered) change.show();
        co_await FetchMatchPlayers();
    } catch (const std::exception&) {
        // The match goes on with the players as the message describes them.
        if (match.IsLatest()) HandleError(std::current_exception(), ErrorHandling::OnlyLog).Detach();
    }
    // With a match time of 0 the screen goes on waiting, and HandleUpdate sets the flag when the
    // start event arrives.
    if (match.IsLatest() && message.matchTimeInMins > 0) data.Initialized = true;
}

// The message names everybody by the place that he has after it. Of the manager's own changes the game knows already.
void MatchRepository::HandleUpdate(const UpdateMessage& message) {
    // Set before the loop, so that a full-time event in the same message has the last word.
    if (data.CurrentMatchStatus != MatchStatus::PenaltyShootout) data.CurrentMatchStatus = MatchStatus::InProgress;
    const auto own = neighbours.clubs.GetUsersClub();
    for (const auto& [event, highlight] : message.matchEvents) {
        if (event.cat == MatchEventCategory::CAT_EVENT_START) data.Initialized = true;
        if (event.cat == MatchEventCategory::CAT_EVENT_FULLTIME) data.CurrentMatchStatus = MatchStatus::FullTime;
        const bool isHome = event.TeamId == 0;
        // A user without a club in this match gets the swaps of both sides, a manager only those
        // of his opponent. The codes are read only if there are at least two.
        if (event.cat == MatchEventCategory::CAT_EVENT_SUBMADE && event.Code.size() > 1 &&
            !(own && TeamOf(isHome).clubUid == own->ClubID.Get()))
            events.SwapPlaces(isHome, event.Code[0], event.Code[1]);
    }
    data.StateUpToDate = true;
    // Added after the swaps, because the new events already use the new places. Only the events
    // still waiting from earlier messages had to be translated.
    events.Add(message.matchEvents);
    UpdateMatchTime(message.currentMatchTime);
}

void MatchRepository::HandleAllUpdates(UpdateMessage message) {
    // The sort is stable, so events of the same minute keep the order in which the server sent
    // them.
    std::ranges::stable_sort(message.matchEvents, {}, [](const auto& entry) { return entry.matchEvent.Time; });
    events.Drop();
    data.MatchEvents.Clear();
    events.AddHistory(message.matchEvents);
    UpdateMatchTime(message.currentMatchTime);
    data.StateUpToDate = true;
    // A shoot-out is kept only from minute 90 on: at 120 the status stays, at 70 it becomes
    // InProgress.
    if (data.CurrentMatchStatus != MatchStatus::PenaltyShootout || message.currentMatchTime < 90)
        data.CurrentMatchStatus = MatchStatus::InProgress;
}

void MatchRepository::HandleDone(const QByteArray& json) {
    try {
        const auto message = DoneMessage::Parse(json);
        const auto status = ReportSaveStatus(message.reportSaveStatus);
        if (status != ReportSaveStatus::SAVED) navigator.Toast(FailureText(message.saveMessage, texts));
        // A report that failed to save leaves the status as it is. Any other outcome ends in Done,
        // even a message that can't be read, so the match still closes.
        if (status == ReportSaveStatus::FAILED) return;
        if (!message.LeaderboardId.isEmpty()) {
            data.LeaderboardId = message.LeaderboardId;
            data.LeaderboardHomePoints = message.LeaderboardHomePoints;
            data.LeaderboardAwayPoints = message.LeaderboardAwayPoints;
            Log.Info("doneMessage.LeaderboardId: " + message.LeaderboardId);
            Log.Info(QString("doneMessage.LeaderboardHomePoints: %1").arg(message.LeaderboardHomePoints));
            Log.Info(QString("doneMessage.LeaderboardAwayPoints: %1").arg(message.LeaderboardAwayPoints));
        }
    } catch (const std::exception&) {
        HandleError(std::current_exception(), ErrorHandling::OnlyLog).Detach();
    }
    data.CurrentMatchStatus = MatchStatus::Done;
}

void MatchRepository::HandlePauseResponse(const TacticsPauseResponseMessage& message) {
    // An answer without a count leaves the known number of pauses.
    if (message.pausesRemaining) {
        Log.Info(QString("Pauses Remaining: %1").arg(*message.pausesRemaining));
        data.UsersRemainingPauses = *message.pausesRemaining;
    }
    if (message.success)
        Log.Info("Tactics change successfull");
    else
        Log.Error("Tactics change unsuccessful: " + message.message);
    navigator.Toast(message.success ? texts.LocalizeAsync("tactics-pause-scheduled")
                                    : FailureText(message.message, texts));
    loadingSpinner.HideSpinner(typeid(IMatchRepository));
    // Refused because the other side's pause has just begun: that one goes on. At half-time the tactics stay open.
    if (data.TacticsPauseState != PauseState::Paused && data.CurrentMatchStatus != MatchStatus::HalfTime)
        data.TacticsPauseState = message.success ? PauseState::Scheduled : PauseState::NotPaused;
    if (message.success) data.TacticsPauseCountdown = 15;
}

void MatchRepository::HandleChangeResponse(const TacticsResponseMessage& message) {
    // Comes before the check for success, so a refusal also corrects the number of substitutions
    // left.
    if (message.subsRemaining) ApplyRemainingSubs(*message.subsRemaining);
    if (!message.sucess) return Refused(message.message);
    Log.Info("Tactics change successfull");
    Answered(true);
}

void MatchRepository::UpdateMatchTime(float currentMinutes) {
    Log.Info(QString("UpdateMatchTime (Before): %1").arg(data.CurrentMatchTimeInMins));
    data.CurrentMatchTimeInMins = currentMinutes;
    Log.Info(QString("UpdateMatchTime (After): %1").arg(data.CurrentMatchTimeInMins));
}
