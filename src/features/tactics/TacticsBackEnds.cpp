/*
 * Two back ends for the tactics editor: one reads and changes the club's saved squad through the
 * club repository, the other the line-up of a live match. Both turn players into
 * TacticsHandlerPlayer records that the editor can watch. In a match, a substitution, role or
 * instruction is applied to the state first, then requested, and once the answer is in, the state
 * is read again to see whether it held. The match side also keeps its player records and its own
 * substitutions, which together let it tell whom an event means after places have changed.
 */
#include "TacticsBackEnds.h"

#include "FailureText.h"
#include "FormationData.h"
#include "log.h"

using UIConstants::ModalViewID;

// Copies the player as he is now; a back end that wants the record to follow him has to bind or
// subscribe afterwards. Type and end of an injury are not filled in here, and bookings and
// substitutions keep their defaults.
TacticsHandlerPlayer::TacticsHandlerPlayer(const Player& player, int lineupIndex, Moment now)
    : Forename(player.Forename),
      Surname(player.Surname),
      Position(player.Position),
      MultiPosition(player.MultiPosition),
      PlayerId(player.PlayerInstanceId),
      LineupIndex(lineupIndex),
      Fitness(player.GetFitness()),
      Morale(player.GetMorale()),
      IsInjured(player.IsInjured()),
      IsSuspended(player.IsSuspended()),
      OutOfContract(player.IsOutOfContract(now)),
      ListedAuction(player.ListedAuction),
      Rating(player.Rating),
      InceptionType(player.InceptionType),
      CountryID(player.CountryID),
      Leadership(player.Attributes.Leadership),
      Composure(player.Attributes.Composure),
      FreeKicks(player.Attributes.Freekicks),
      LongShots(player.Attributes.Longshots),
      Corners(player.Attributes.Corners),
      Crossing(player.Attributes.Crossing),
      Penalties(player.Attributes.Penalties),
      Finishing(player.Attributes.Finishing) {}

void TacticsBackEnd::OnError(const QString& message) {
    Log.Error(message);
    navigator.Toast(message);
}

// Hands the verdict back unchanged, so that a caller can tell the player and return in one step.
bool TacticsBackEnd::TellIfInvalid(bool isValid, const QString& reason) {
    if (!isValid) navigator.Toast(texts.LocalizeAsync("tactics-invalid-lineup") + "! " + reason);
    return isValid;
}

// --- The club's saved tactics

const Squad& GameTacticsHandler::GetSquad() const {
    // Static, so that the reference returned stays good when there is no squad yet. Callers then
    // see an empty line-up instead of having to test for null.
    static const Squad none;
    const auto squad = clubs.GetSquads(user.GetUserId());
    return squad ? *squad : none;
}

std::vector<int> GameTacticsHandler::GetLineUp() const {
    std::vector<int> ids;
    for (const auto& entry : GetSquad().Lineup) {
        const auto slot = std::size_t(std::max(entry->Position.Get(), 0));
        // Entries may come in any order and leave gaps, which are filled with -1: places 0 and 2
        // alone give three entries with -1 in the middle.
        if (slot >= ids.size()) ids.resize(slot + 1, -1);
        ids[slot] = entry->PlayerInstanceId;
    }
    return ids;
}

Task<ITacticsHandler::Players> GameTacticsHandler::PopulatePlayers() {
    const QString clubId = user.GetUserId();
    // Awaited for its effect: the lookups by id below need the club's players to be there.
    co_await repository.GetClubsPlayers(clubId);
    Players found;
    std::set<int> known;
    const auto add = [&](int id, int slot) {
        // The first mention wins. The line-up is added before the whole club, so a player in both
        // keeps his slot and isn't listed again with -1.
        if (!known.insert(id).second) return;
        const auto player = players.GetPlayerByID(id);
        if (!player) return;
        const auto& he = found.emplace_back(std::make_shared<TacticsHandlerPlayer>(*player, slot, clock.Now()));
        // These bindings replace the values copied by the constructor, so the record goes on
        // following the player while the editor is open.
        he->Fitness.setBinding([player] { return player->GetFitness(); });
        he->Morale.setBinding([player] { return player->GetMorale(); });
        he->IsInjured.setBinding([player] { return player->IsInjured(); });
        he->IsSuspended.setBinding([player] { return player->IsSuspended(); });
        he->OutOfContract.setBinding([&clock = clock, player] { return player->IsOutOfContract(clock.Now()); });
    };
    const auto lineup = GetLineUp();
    for (std::size_t slot = 0; slot < lineup.size(); ++slot)
        if (lineup[slot] > 0) add(lineup[slot], int(slot));
    if (const auto club = repository.GetUsersClub())
        for (const int id : club->AllPlayers.list()) add(id, -1);
    co_return found;
}

void GameTacticsHandler::CheckNotSaving() const {
    // Thrown into the task of the caller. Line-up and role changes pass it on to whoever waits;
    // instructions and formation catch it and show it themselves.
    if (clubs.GetData().Saving) throw std::runtime_error(texts.LocalizeAsync("tactics-still-saving").toStdString());
}

Task<> GameTacticsHandler::OnLineUpChange(int LineupOutIndex, int playerOutId, int lineupInIndex, int playerInId) {
    CheckNotSaving();
    // With -1 somebody comes in from outside the line-up. The first pair is then the slot and the
    // one who comes into it, so nothing more is needed.
    if (lineupInIndex == -1)
        co_await repository.SwapWithSquadPlayer(LineupOutIndex, playerOutId);
    else
        co_await repository.SwapPlayersInLineUp(LineupOutIndex, playerOutId, lineupInIndex, playerInId);
    // -1 fails the test, and so does the bench, so a swap among substitutes doesn't count as
    // changing the starting eleven. A swap that throws never gets this far.
    const auto starts = [](int slot) { return slot >= 0 && slot <= ClubData::STARTING_LINEUP_INDEX; };
    if (starts(LineupOutIndex) || starts(lineupInIndex))
        objectives.UpdateSubObjective("complete_starting_objectives", "change_starting_11").Detach();
}

Task<> GameTacticsHandler::OnRoleChange(TacticsInstructionRole role, int playerId) {
    CheckNotSaving();
    co_await repository.SetRole(role, playerId);
}

Task<> GameTacticsHandler::OnInstructionsChange(TacticsInstructionType type, QString instruction) {
    try {
        CheckNotSaving();
        Log.Info("SetInstruction() " + EnumName(type) + ": " + instruction);
        co_await repository.SetInstruction(type, instruction);
    } catch (const std::exception& failure) {
        // Caught here because nobody waits for this task; otherwise the player would not hear of
        // the refusal.
        OnError(FailureText(failure, texts));
    }
}

Task<> GameTacticsHandler::OnFormationChange(int formationID) {
    try {
        CheckNotSaving();
        // The repository takes the formation by name, so the editor's id is translated first.
        const auto saved = repository.SetFormation(FormationData::GetFormationName(formationID));
        objectives.UpdateSubObjective("complete_starting_objectives", "change_formation").Detach();
        co_await saved;
    } catch (const std::exception& failure) {
        OnError(FailureText(failure, texts));
    }
}

void GameTacticsHandler::OnPlayerCardPressed(int playerId) {
    navigator.ShowModal(ModalViewID::PlayerProfileModal, playerId).Detach();
}

bool GameTacticsHandler::ValidateLineup() {
    QString reason;
    const bool isValid = repository.IsClubLineupValid(user.GetUserId(), reason);
    return TellIfInvalid(isValid, reason);
}

// --- A live match

MatchTacticsHandler::MatchTacticsHandler(Navigator& navigator, ILocalizer& texts, const UserState& user,
                                         IMatchRepository& repository, MatchState& match, IPlayerRepository& players,
                                         const IClubRepository& clubs, IObjectivesRepository& objectives,
                                         MainLoop& loop, const Clock& clock)
    : TacticsOf(navigator, texts, user, repository),
      match(match.GetData()),
      players(players),
      clubs(clubs),
      objectives(objectives),
      loop(loop),
      clock(clock) {
    // The number is the event's place in the list. Mark compares it with the count stored in each
    // substitution to tell which came first.
    events += this->match.MatchEvents.ObserveAdd().Subscribe(
        [this](int number, const ServerTypes::Matchevent& event) { Mark(event, number); });
    // Told again as a whole, the events name the places of today. Of a change on another device this one had heard
    // before it knew who stands where.
    events += this->match.MatchEvents.ObserveReset().Subscribe([this] {
        // Cleared for everybody first, so that no mark from the earlier telling stays behind. The
        // loop below puts back the substitutions made here.
        for (const auto& player : handlerPlayers) player->SubbedOn = player->SubbedOff = false;
        for (auto& made : substitutionsCompleted) {
            // No event has a number below 0, so Mark no longer translates any slot for this
            // substitution.
            made.events = 0;
            if (made.IsFromBench()) TriggerSubstitutionInUI(made.playerOff, made.playerOn);
        }
    });
}

std::vector<int> MatchTacticsHandler::GetLineUp() const { return GetSquad().GetLineUpPlayerIDs(); }

const std::vector<MatchTacticsHandler::Substitution>& MatchTacticsHandler::GetSubstitutionsList() {
    // Stores the current match id and compares the one before it. When they differ, the
    // substitutions and records belong to another match and are dropped, which is why some callers
    // need this call even without using the list.
    if (std::exchange(thisMatch, match.MatchHandlerId) != match.MatchHandlerId) {
        substitutionsCompleted.clear();
        handlerPlayers.clear();
    }
    return substitutionsCompleted;
}

Task<ITacticsHandler::Players> MatchTacticsHandler::PopulatePlayers() {
    const QString clubId = user.GetUserId();
    if (match.HomeTeam.clubUid != clubId && match.AwayTeam.clubUid != clubId) {
        Log.Error("USERS CLUB NOT FOUND");
        handlerPlayers.clear();
        co_return handlerPlayers;
    }
    // Has to come before Describe, which looks among the known records and could otherwise find
    // one from an earlier match.
    const auto& own = GetSubstitutionsList();
    // A copy, so that slots and records still match by index if the line-up changes while the
    // players are being fetched.
    const auto lineup = GetSquad().Lineup.list();
    std::vector<Task<std::shared_ptr<TacticsHandlerPlayer>>> made;
    for (const auto& entry : lineup) made.push_back(Describe(entry));
    Players found;
    // Awaited in the order of the line-up, so found[slot] always belongs to lineup[slot].
    for (const auto& player : made) found.push_back(co_await player);

    // Set before the events are gone through, since Mark looks players up in this list.
    handlerPlayers = found;
    // Ends the subscriptions of an earlier call, which would otherwise pile up each time the
    // editor asks.
    conditions.Clear();
    for (std::size_t slot = 0; slot < lineup.size(); ++slot) {
        found[slot]->LineupIndex = int(slot);
        conditions +=
            lineup[slot]->Condition.Subscribe([player = found[slot]](float condition) { player->Fitness = condition; });
    }
    // Goes through everything told so far, so that bookings, injuries and substitutions also show
    // on records made only now.
    for (int number = 0; number < match.MatchEvents.Count(); ++number) Mark(match.MatchEvents[number], number);
    // Mark passes over the substitutions made here, so they are marked separately.
    for (const auto& change : own)
        if (change.IsFromBench()) TriggerSubstitutionInUI(change.playerOff, change.playerOn);
    co_return found;
}

// Whoever asks again gets the same record, so that all hear of what the match does to him. Somebody who can't be
// fetched keeps his place, without a name.
Task<std::shared_ptr<TacticsHandlerPlayer>> MatchTacticsHandler::Describe(std::shared_ptr<MatchLineupPlayer> entry) {
    const int id = entry->PlayerInstanceId;
    // A record without a surname came from a failed fetch, so it is not reused and the fetch is
    // tried again.
    if (const auto known = Find(id); known && !known->Surname.isEmpty()) co_return known;
    auto player = co_await players.GetPlayer(id, "vanilla", false);
    if (!player) player = entry->Player;
    auto described = std::make_shared<TacticsHandlerPlayer>();
    if (player) {
        // The slot is -1 for now; PopulatePlayers sets the real one once all records are there.
        described = std::make_shared<TacticsHandlerPlayer>(*player, -1, clock.Now());
        const auto& injury = player->Statuses.Status.Injury;
        described->InjuryDuration = injury.Expiry;
        described->InjuryType = injury.IsInjured ? injury.InjuryType.Get() : InjuryTypes::None;
    }
    // Set even when nobody was found, so that Find can still match the place to its player.
    described->PlayerId = id;
    co_return described;
}

std::shared_ptr<TacticsHandlerPlayer> MatchTacticsHandler::Find(int playerId) const {
    const auto found = std::ranges::find(handlerPlayers, playerId, [](auto& player) { return player->PlayerId; });
    return found == handlerPlayers.end() ? nullptr : *found;
}

// An event names places as they were when it was told.
void MatchTacticsHandler::Mark(const ServerTypes::Matchevent& event, int number) {
    using enum ServerTypes::MatchEventCategory;
    // Team 0 is the home side and 1 the away side. Events of the opponent are ignored.
    if (event.TeamId != (IsHome() ? 0 : 1)) return;
    const auto& own = GetSubstitutionsList();
    const auto lineup = GetLineUp();
    const auto named = [&](std::size_t which) -> std::shared_ptr<TacticsHandlerPlayer> {
        if (which >= event.Code.size()) return nullptr;
        int slot = event.Code[which];
        for (const auto& made : own)
            if (made.events > number)
                slot = slot == made.lineupIndexOff  ? made.lineupIndexOn
                       : slot == made.lineupIndexOn ? made.lineupIndexOff
                                                    : slot;
        return slot >= 0 && slot < int(lineup.size()) ? Find(lineup[slot]) : nullptr;
    };
    const auto player = named(0);
    if (!player) return;
    if (event.cat == CAT_EVENT_INJURED) player->IsInjured = true;
    if (event.cat == CAT_EVENT_BOOKED) player->IsBooked = true;
    if (event.cat == CAT_EVENT_2NDBOOKING || event.cat == CAT_EVENT_SENTOFF) player->IsSentOff = true;
    if (event.cat != CAT_EVENT_SUBMADE) return;
    // A substitution names two places: first who comes on, then who goes off.
    const auto other = named(1);
    // Of those made here it is known who went, whichever places the event names.
    const auto isOwn = [&](const auto& made) {
        // Compares the two as a pair in either order, because the slots may have been read before
        // or after the exchange.
        return other && (made.playerOff == player->PlayerId || made.playerOff == other->PlayerId) &&
               (made.playerOn == player->PlayerId || made.playerOn == other->PlayerId);
    };
    if (std::ranges::any_of(own, isOwn)) return;
    player->SubbedOn = true;
    if (other) other->SubbedOff = true;
}

void MatchTacticsHandler::TriggerSubstitutionInUI(int playerOff, int playerOn) {
    // Somebody without a record is passed over, and the other is still marked.
    if (const auto player = Find(playerOff)) player->SubbedOff = true;
    if (const auto player = Find(playerOn)) player->SubbedOn = true;
}

Task<> MatchTacticsHandler::OnLineUpChange(int LineupOutIndex, int playerOutId, int lineupInIndex, int playerInId) {
    // Whichever was dragged: who sat on the bench comes on.
    Substitution change{LineupOutIndex, lineupInIndex, playerOutId, playerInId};
    // The lower slot is the one who goes off. Bench slot 12 dragged onto slot 5 arrives as 12 and
    // 5, and is turned round to 5 off and 12 on, with the ids turned round too.
    if (LineupOutIndex > lineupInIndex) change = {lineupInIndex, LineupOutIndex, playerInId, playerOutId};
    // Applied before the request, so the editor shows it at once.
    repository.ApplyLineupChangeToState(
        {IsHome(), change.lineupIndexOff, change.lineupIndexOn},
        [this, change](const auto&) { TriggerSubstitutionInUI(change.playerOff, change.playerOn); });
    co_await repository.RequestSubstitution(change.lineupIndexOff, change.lineupIndexOn);
    co_await Answered();
    const auto lineup = GetLineUp();
    // If the change held, the one who went off now has the other's former slot. Otherwise nothing
    // is recorded or counted.
    if (change.lineupIndexOn >= int(lineup.size()) || lineup[change.lineupIndexOn] != change.playerOff) co_return;
    // The match may have changed during the wait; this clears the old list before the new entry
    // goes in.
    GetSubstitutionsList();
    // Events numbered below this count name the places from before the exchange; later ones
    // already name the new places.
    change.events = match.MatchEvents.Count();
    substitutionsCompleted.push_back(change);
    objectives.UpdateAchievementWithStat("liveMatchSubMade", 1);
    EngineLog.Error(QString("Lineup Change: In = %1 | Out = %2").arg(change.lineupIndexOn).arg(change.lineupIndexOff));
}

Answer<> MatchTacticsHandler::Answered() {
    // Watches one flag of the match, whichever kind of change was requested.
    return loop.Until([this] { return !match.AwaitingTacticalChange; });
}

Task<> MatchTacticsHandler::OnRoleChange(TacticsInstructionRole role, int playerId) {
    // The present holder is read before the new one is applied, so that the pending change knows
    // both.
    const PendingRoleChange change{IsHome(), GetRoles().Of(role), playerId, role};
    match.PendingRoleChange = change;
    repository.ApplyRoleChangeToState(change);
    co_await repository.RequestRoleChange(playerId, clubs.ConvertTacticsInstructionRoleToCamelCase(role));
    co_await Answered();
    // Counts only if the role is still his once the answer is in.
    if (GetRoles().Of(role) == playerId) objectives.UpdateAchievementWithStat("liveMatchChangeMade", 1);
}

Task<> MatchTacticsHandler::OnInstructionsChange(TacticsInstructionType type, QString instruction) {
    // As with roles, the old instruction is taken down before the state gets the new one.
    const PendingInstructionChange change{IsHome(), InstructionOf(GetInstructions(), type), instruction, type};
    match.PendingInstructionChange = change;
    repository.ApplyInstructionChangeToState(change);
    co_await repository.RequestInstructionChange(EnumName(type), instruction);
    co_await Answered();
    // Read from the state again after the answer, so an instruction that was taken back earns
    // nothing.
    if (InstructionOf(GetInstructions(), type) == instruction)
        objectives.UpdateAchievementWithStat("liveMatchChangeMade", 1);
}

Task<> MatchTacticsHandler::OnFormationChange(int formationID) {
    const QString formation = FormationData::GetFormationName(formationID);
    repository.ApplyFormationChangeToState({IsHome(), formation});
    co_await repository.RequestFormationChange(formation);
    objectives.UpdateAchievementWithStat("liveMatchChangeMade", 1);
}

bool MatchTacticsHandler::ValidateLineup() {
    QString reason;
    // Asks the match repository, so the line-up of the match is judged and not the club's saved
    // one. The reason is filled in by the call.
    const bool isValid = repository.IsLineupValid(user.GetUserId(), reason);
    return TellIfInvalid(isValid, reason);
}
