/*
 * Sends the manager's tactical changes to the server, shows them before the answer comes and takes
 * them back when they are refused or stay unanswered. Each Apply method ends in Show, which
 * carries out the change, queues its undo step and starts a timer. An acceptance or refusal then
 * reaches Answered, which settles the front of the queue and lifts the block on further swaps once
 * no blocking change is left. PositionsCanSwap reads that block first, so no two players swap
 * while such a change is open.
 */
#include "FailureText.h"
#include "helpers/Helpers.h"
#include "match/MatchRepository.h"

using namespace ServerTypes;
using Helpers::TacticsUsage;

// Runs for each change on its own, from the moment it is shown.
static constexpr std::chrono::seconds answerLimit{10};

Task<> MatchRepository::RequestSubstitution(int lineupIndexOff, int lineupIndexOn) {
    return service.SendMatchStateMessage(data.MatchHandlerId, OpCode::TACTIC_LINEUP,
                                         SubMessage{{}, lineupIndexOff, lineupIndexOn});
}
Task<> MatchRepository::RequestRoleChange(int playerId, QString role) {
    return service.SendMatchStateMessage(data.MatchHandlerId, OpCode::TACTIC_ROLE, RoleMessage{{}, playerId, role});
}
Task<> MatchRepository::RequestInstructionChange(QString instruction, QString value) {
    return service.SendMatchStateMessage(data.MatchHandlerId, OpCode::TACTIC_INSTRUCTION,
                                         InstructionMessage{{}, instruction, value});
}
Task<> MatchRepository::RequestFormationChange(QString formation) {
    return service.SendMatchStateMessage(data.MatchHandlerId, OpCode::TACTIC_FORMATION,
                                         FormationMessage{{}, formation});
}
Task<> MatchRepository::RequestTacticsPause(QString clubId) {
    return service.SendMatchStateMessage(data.MatchHandlerId, OpCode::TACTICS_PAUSE_REQUEST,
                                         TacticsPauseRequestMessage{{}, clubId});
}

void MatchRepository::ApplyLineupChangeToState(PendingLineupChange change, LineupCallback onSuccess) {
    // Kept until the number of substitutions left changes, because only then is the substitution
    // known to have counted.
    substitutionCallback = std::move(onSuccess);
    data.PendingLineupChange = change;
    const auto swap = [this, change] {
        events.SwapPlaces(change.isHomeTeam, change.lineupIndexOff, change.lineupIndexOn);
    };
    // Swapping the same two places again restores them, so one function serves both ways. There is
    // no single value to name, so later swaps are not linked to this one.
    Show(nullptr, true, swap, swap);
}

template <class Holder> void MatchRepository::ChangeValue(Holder& holder, const auto& next, bool blocksOthers) {
    // The copy must be taken before Show writes the new value. The functions keep a reference to
    // holder, so it must be part of the lasting state and not a local variable.
    const Holder before = holder;
    Show(&holder, blocksOthers, [&holder, next] { holder = next; }, [&holder, before] { holder = before; });
}

void MatchRepository::ApplyRoleChangeToState(const PendingRoleChange& change) {
    // A role that Find doesn't know has nothing to show, but still gets an empty entry. Without it
    // the server's answer would settle the next change in the queue instead.
    if (const auto holder = ::Roles::Find(change.role))
        ChangeValue(TeamOf(change.isHomeTeam).squad.Roles.*holder, change.playerId, true);
    else
        Show(nullptr, true, [] {}, [] {});
}

void MatchRepository::ApplyInstructionChangeToState(const PendingInstructionChange& change) {
    auto& tactics = TeamOf(change.isHomeTeam).squad.Tactics;
    const QString& shown = InstructionOf(tactics.Get(), change.type);
    const auto set = [&tactics, type = change.type](const QString& value) { SetInstruction(tactics, type, value); };
    // The address of the shown instruction tells apart changes of different instructions, while
    // before is a copy of its text, made ahead of the change.
    Show(&shown, true, [set, next = change.newInstruction] { set(next); }, [set, before = shown] { set(before); });
}

void MatchRepository::ApplyFormationChangeToState(const PendingFormationChange& change) {
    // Doesn't block: players may still change places while a new formation waits for its answer.
    ChangeValue(TeamOf(change.isHomeTeam).squad.Formation, change.formation, false);
}

void MatchRepository::Show(const void* what, bool blocksOthers, std::function<void()> show,
                           std::function<void()> putBack) {
    // Has to run before the next line, which moves the function away into the queue.
    show();
    unanswered.push_back({++lastChange, what, blocksOthers, std::move(show), std::move(putBack)});
    if (blocksOthers) data.AwaitingTacticalChange = true;
    // Detached, so the caller doesn't wait for the answer or the time limit.
    GiveUpOn(lastChange).Detach();
}

// What never reached the server is never answered.
Task<> MatchRepository::GiveUpOn(int change) {
    co_await loop.Delay(answerLimit);
    // With changes 4 and 5 shown at 0 and 3 seconds and no answer, 4 is refused at 10 seconds and
    // 5, by then at the front, at 13. If 4 was answered in time, its number is no longer at the
    // front and its timer does nothing.
    if (!unanswered.empty() && unanswered.front().number == change)
        Refused(texts.LocalizeAsync("live-matches-change-unanswered"));
}

void MatchRepository::ApplyRemainingSubs(int remaining) {
    if (!data.PendingLineupChange) return;
    const auto change = *data.PendingLineupChange;
    auto& left = TeamOf(change.isHomeTeam).subsRemaining;
    Log.Info(QString("%1 Change: State Remaining Subs %2 | Updated %3")
                 .arg(change.isHomeTeam ? "Home" : "Away")
                 .arg(left.Get())
                 .arg(remaining));
    // The starting index itself still counts as on the pitch; the bench begins one above it.
    const auto isOnBench = [](int place) { return place > ClubData::STARTING_LINEUP_INDEX; };
    // An unchanged count leaves the callback waiting. A changed one uses it up, but it is called
    // only if exactly one of the two places is on the bench, so a swap within the eleven or within
    // the bench tells nobody. The call comes before the new count is stored.
    if (left != remaining) {
        const auto tell = std::exchange(substitutionCallback, nullptr);
        if (tell && isOnBench(change.lineupIndexOff) != isOnBench(change.lineupIndexOn)) tell(change);
    }
    left = remaining;
}

void MatchRepository::Refused(const QString& why) {
    Log.Error("Tactics change unsuccessful: " + why);
    navigator.Toast(FailureText(why, texts));
    // Takes the front entry, whichever change the caller had in mind, so refusals must come in the
    // order of the changes.
    Answered(false);
}

void MatchRepository::Answered(bool accepted) {
    if (!unanswered.empty()) {
        const auto change = unanswered.front();
        unanswered.pop_front();
        // A later change of the same value stays. Should it be refused too, it leads back to what stood before both.
        const auto later = std::ranges::find_if(
            unanswered, [&](const auto& other) { return change.what && other.what == change.what; });
        // Say a role goes from player 7 to 9 and then to 4, and the first change is refused. The
        // role keeps showing 4, and the second entry now leads back to 7 instead of the refused 9.
        if (!accepted && later != unanswered.end())
            later->putBack = change.putBack;
        else if (!accepted)
            change.putBack();
    }
    // While a blocking change still waits, the pending details and the block must stay as they
    // are.
    if (std::ranges::any_of(unanswered, &Change::blocksOthers)) return;
    // ForgetChanges empties the queue too, so the entries that don't block are set aside and
    // returned; their answers are still to come.
    auto others = std::exchange(unanswered, {});
    ForgetChanges();
    unanswered = std::move(others);
}

void MatchRepository::ForgetChanges() {
    unanswered.clear();
    substitutionCallback = nullptr;
    data.PendingLineupChange.reset();
    data.PendingInstructionChange.reset();
    data.PendingRoleChange.reset();
    data.AwaitingTacticalChange = false;
}

static bool CanAbsentPlayerSwap(bool aIsAbsent, TacticsUsage a, bool bIsAbsent, TacticsUsage b) {
    using enum TacticsUsage;
    // Two absent players may not swap. Two present ones never get here, as the caller has let them
    // through already.
    if (aIsAbsent == bIsAbsent) return false;
    // An absent starter can make way for a substitute: LINEUP with SUB gives true. An absent
    // substitute can't come on: SUB with LINEUP fails, because b would have to be in SQUAD.
    if (aIsAbsent) return a == LINEUP ? b != LINEUP : a != ROLES && b == SQUAD;
    return a == SQUAD ? b == SUB || b == SQUAD : a != LINEUP && b == LINEUP;
}

bool MatchRepository::PositionsCanSwap(QString& failureReason, const QString& clubID, int playerAID, int playerBID,
                                       TacticsUsage playerATacticsArea, TacticsUsage playerBTacticsArea,
                                       bool playerASubbedOff, bool playerBSubbedOff, bool playerASentOff,
                                       bool playerBSentOff) {
    failureReason = "<color=red>" + texts.LocalizeAsync("live-swap-invalid") + "</color>";
    const auto refuse = [&](const char* why) {
        failureReason += " " + texts.LocalizeAsync(why);
        return false;
    };
    if (data.AwaitingTacticalChange) return refuse("live-swap-awaiting");
    // An ID other than the home club's is taken for the away team.
    if (TeamOf(clubID == data.HomeTeam.clubUid).subsRemaining < 1) return refuse("live-swap-none-left");
    const bool aPlays = playerATacticsArea == TacticsUsage::LINEUP, bPlays = playerBTacticsArea == TacticsUsage::LINEUP;
    if (!aPlays && !bPlays) {
        // Neither player is on the pitch, so the swap is turned down without a text to show.
        failureReason = QString();
        return false;
    }
    const auto a = players.GetPlayerByID(playerAID), b = players.GetPlayerByID(playerBID);
    if (!a || !b) return false;
    if (a->IsGK() != b->IsGK()) return refuse("live-swap-goalkeeper");
    // A player who was sent off may only trade places with another in the line-up, so nobody can
    // come on for him.
    if ((playerASentOff || playerBSentOff) && !(aPlays && bPlays)) return false;
    if (playerASubbedOff || playerBSubbedOff) return false;
    const bool aIsAbsent = a->IsAbsent(clock.Now()), bIsAbsent = b->IsAbsent(clock.Now());
    return (!aIsAbsent && !bIsAbsent) ||
           CanAbsentPlayerSwap(aIsAbsent, playerATacticsArea, bIsAbsent, playerBTacticsArea);
}

bool MatchRepository::IsLineupValid(const QString&, QString& reason) {
    reason = "";
    return true;
}
