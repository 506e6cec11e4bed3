/*
 * Offers the player a substitution with one tap while his match runs. Two things lead to an offer:
 * an injury in his own team, and a look at tired or weak players after certain minutes. Both fetch
 * the current players, choose who should leave and go through the same search for a replacement.
 * One offer stands at a time; it is withdrawn at half-time and full time, when its seconds run
 * out, or once it has been answered. Following has to be started first and can be stopped and
 * started again.
 */
#include "QuickSubs.h"

#include "FormationData.h"
#include "log.h"
#include "numbers.h"
#include "one_at_a_time.h"

using enum Helpers::PlayerPosition;
using enum ServerTypes::MatchEventCategory;
using Helpers::PlayerPosition;
using Positions = std::vector<PlayerPosition>;

static constexpr double offerLength = 5;  // seconds
// Fitness and match rating that call for a change. Both are compared strictly, so a fitness of
// exactly 40 isn't spent yet.
static constexpr float spentBelow = 40, playsBadlyBelow = 5;

// Who may fill a place, the best first.
static const std::map<PlayerPosition, Positions> positionPriorities{
    {GK, {GK}},
    {DL, {DL, DC, DML, DR, DMC, DMR, DM, ML, MC, MR, AML, AMC, AMR, AM, FL, FC, FR}},
    {DC, {DC, DL, DR, DMC, DML, DMR, DM, ML, MC, MR, AML, AMC, AMR, AM, FL, FC, FR}},
    {DR, {DR, DC, DMR, DL, DMC, DML, DM, ML, MC, MR, AML, AMC, AMR, AM, FL, FC, FR}},
    {DML, {DML, DMC, DL, DM, DC, DR, DMR, ML, MC, MR, AML, AMC, AMR, AM, FL, FC, FR}},
    {DMC, {DMC, DML, DMR, DC, DM, DL, DR, ML, MC, MR, AML, AMC, AMR, AM, FL, FC, FR}},
    {DMR, {DMR, DMC, DR, DM, DC, DL, DML, ML, MC, MR, AML, AMC, AMR, AM, FL, FC, FR}},
    {DM, {DM, DMC, DMR, DML, MC, ML, MR, AMC, AM, AML, AMR, DC, DL, DR, FC, FL, FR}},
    {ML, {ML, MC, AML, MR, AMC, AMR, AM, DML, DMC, DMR, DM, DL, DC, DR, FL, FC, FR}},
    {MC, {MC, ML, MR, AMC, AM, AML, AMR, DM, DMC, DMR, DML, DC, DL, DR, FC, FL, FR}},
    {MR, {MR, MC, AMR, ML, AMC, AM, AML, DMR, DMC, DML, DM, DR, DC, DL, FR, FC, FL}},
    {AML, {AML, AMC, ML, AM, MC, AMR, FR, FC, FL, DML, DMC, DMR, DM, DL, DC, DR}},
    {AMC, {AMC, AML, AMR, AM, MC, ML, MR, FC, FL, FR, DMC, DML, DMR, DM, DC, DL, DR}},
    {AMR, {AMR, AMC, MR, AM, MC, AML, FR, FC, FL, DMR, DMC, DML, DM, DR, DC, DL}},
    {AM, {AM, AMC, AML, AMR, MC, ML, MR, FC, FL, FR, DM, DMC, DMR, DML, DC, DL, DR}},
    {FL, {FL, FC, FR, AML, AMC, AMR, AM, ML, MC, MR, DL, DC, DR, DML, DMC, DMR, DM}},
    {FC, {FC, FL, FR, AM, AMC, AML, AMR, MC, ML, MR, DM, DMC, DMR, DML, DC, DL, DR}},
    {FR, {FR, FC, FL, AMR, AMC, AML, AM, MR, MC, ML, DM, DMR, DMC, DML, DR, DC, DL}}};

// Asked of those who might leave and those who might come on. Whoever has already been part of a
// change, in either direction, is out of the question.
static bool CanPlay(const TacticsHandlerPlayer& player) {
    return !player.IsInjured && !player.IsSentOff && !player.SubbedOff && !player.SubbedOn;
}
// The limit itself still belongs to the starters; whoever has a higher index sits on the bench.
static bool Starts(const TacticsHandlerPlayer& player) { return player.LineupIndex <= ClubData::STARTING_LINEUP_INDEX; }

void QuickSubs::Follow() {
    // A second start mustn't leave two sets of subscriptions behind.
    Stop();
    // Without a side of his own the user has nobody to change.
    if (board.own < 0) return;
    following += match.MatchEvents.ObserveAdd().Subscribe([this](int, const ServerTypes::Matchevent& event) {
        if (!board.IsNews()) return;
        // The breaks withdraw an open offer.
        if (event.cat == CAT_EVENT_HALFTIME || event.cat == CAT_EVENT_FULLTIME) offered = false;
        if (event.cat == CAT_EVENT_INJURED && MatchBoard::SideOf(event) == board.own)
            AttemptInjuryQuickSub(event).Detach(attempts);
    });
    following += loop.Update.Subscribe([this] {
        CountDown();
        // The countdown runs with each frame, while the search for tired players runs at most once
        // a second.
        if (loop.Time() < nextLook) return;
        nextLook = loop.Time() + 1;
        AttemptOtherQuickSub().Detach(attempts);
    });
}

void QuickSubs::Stop() {
    following.Clear();
    // Attempts still waiting for their players go too, or one could open an offer after the stop.
    // The time stamps already used stay used.
    attempts.Clear();
    offered = false;
}

// Takes the event by value, since it is read again after the wait for the players.
Task<> QuickSubs::AttemptInjuryQuickSub(ServerTypes::Matchevent event) {
    Log.Info("Quick sub being attempted for injury");
    const auto players = co_await handler.PopulatePlayers();
    if (players.empty()) {
        Log.Info("Quick sub skipped due to already being spectator");
        co_return;
    }
    // The first code of an injury is the place in the line-up. Without codes nobody matches and
    // the attempt ends.
    const auto injured = std::ranges::find_if(players, [&](const Player& player) {
        return !event.Code.empty() && player->LineupIndex == event.Code.front();
    });
    if (injured == players.end()) co_return;
    const auto& player = **injured;
    // CanPlay is no help here, as an injured man would always fail it.
    if (player.SubbedOn || player.SubbedOff) {
        Log.Info(QString("Quick sub skipped due to already being involved in subs | SubbedOn: %1 | SubbedOff: %2")
                     .arg(player.SubbedOn.Get())
                     .arg(player.SubbedOff.Get()));
        co_return;
    }
    FindAndDisplayQuickSub(players, *injured, "match-is-injured");
}

// Each stamp is used once, on the first look past it.
bool QuickSubs::TakeTimeStamp() {
    // Strictly past the stamp: 60.0 isn't enough. Somebody who joins in minute 75 uses up 60 on
    // the first look and 70 on the next, and 80 remains.
    for (int minute : {60, 70, 80}) {
        if (match.CurrentMatchTimeInMins <= float(minute) ||
            std::ranges::find(checkedTimeStamps, minute) != checkedTimeStamps.end())
            continue;
        checkedTimeStamps.push_back(minute);
        return true;
    }
    return false;
}

Task<> QuickSubs::AttemptOtherQuickSub() {
    // The status is checked first, so that a look outside play doesn't use up a stamp. Once taken,
    // a stamp is gone even if no offer comes of it.
    if (match.CurrentMatchStatus != MatchStateData::MatchStatus::InProgress || !TakeTimeStamp()) co_return;
    Log.Info("Quick sub being attempted for fitness/rating");
    const auto players = co_await handler.PopulatePlayers();
    Players candidates;
    for (const auto& player : players)
        if (Starts(*player) && CanPlay(*player)) candidates.push_back(player);
    if (candidates.empty()) {
        Log.Info("Quick sub skipped due to users players being null");
        co_return;
    }
    const auto spent =
        *std::ranges::min_element(candidates, {}, [](const Player& player) { return player->Fitness.Get(); });
    // Tiredness goes before form: with one man at fitness 35 and another rated 4, the tired one is
    // offered. Ratings are looked at only when nobody is spent.
    if (spent->Fitness < spentBelow) co_return FindAndDisplayQuickSub(players, spent, "match-is-spent");
    const auto worst =
        *std::ranges::min_element(candidates, {}, [this](const Player& player) { return MatchRating(player); });
    if (MatchRating(worst) < playsBadlyBelow) FindAndDisplayQuickSub(players, worst, "match-plays-badly");
}

// How he plays today, up to 10. Whoever hasn't got a mark yet isn't blamed.
float QuickSubs::MatchRating(const Player& player) const {
    // The mark comes from the line-up on the board, not from the handler's player, whose Rating is
    // his general one. A mark of 0 becomes 10, so he is never the worst because of it.
    const float rating = board.Team(board.own).squad.Lineup[player->LineupIndex]->Rating;
    return rating > 0 ? rating : 10;
}

void QuickSubs::FindAndDisplayQuickSub(const Players& players, const Player& leaving, const char* why) {
    const auto& team = board.Team(board.own);
    // Checked here and not before the players were fetched, because a change or another offer may
    // have come up during that wait.
    if (match.PendingLineupChange) return Log.Info("Quick sub skipped due to pending lineup change");
    if (team.subsRemaining < 1) return Log.Info("Quick sub skipped due to no subs remaining");
    if (offered) return Log.Info("Quick sub skipped due to already being open");
    Positions wanted;
    if (const auto formation = FormationData::GetFormationIdByName(team.squad.Formation)) {
        const auto& places = FormationData::formationPositions[*formation];
        // The place he fills in the formation decides, not his own position. Without a formation
        // or an entry the list stays empty, and the rating alone chooses.
        const auto found = positionPriorities.find(places.at(leaving->LineupIndex));
        if (found != positionPriorities.end()) wanted = found->second;
    } else {
        Log.Error("Formation ID " + team.squad.Formation.Get() + " not found in position data.");
    }

    Players substitutes;
    for (const auto& player : players)
        if (!Starts(*player) && CanPlay(*player)) substitutes.push_back(player);
    if (substitutes.empty()) return Log.Info("Quick sub skipped due to eligible players being empty (pre-gk check)");
    // A keeper is replaced by a keeper, and an outfield player never by one.
    std::erase_if(substitutes, [&](const Player& player) { return player->IsGK() != leaving->IsGK(); });
    if (substitutes.empty()) return Log.Info("Quick sub skipped due to eligible players being empty (post-gk check)");
    // The smallest pair wins: first the rank of the position in the list, then the higher rating
    // through its minus sign. For a place at DL, a DL rated 65 gives (0, -65) and beats a DC rated
    // 80 with (1, -80). A position that isn't listed ranks behind those that are.
    const auto best = std::ranges::min_element(substitutes, {}, [&](const Player& player) {
        return std::pair(std::ranges::find(wanted, PlayerPosition(player->Position)) - wanted.begin(), -player->Rating);
    });
    Offer(leaving, *best, why);
}

void QuickSubs::Offer(const Player& leaving, const Player& coming, const char* why) {
    playerOff = leaving;
    playerOn = coming;
    reason = texts.LocalizeAsync(why, "player", leaving->Surname);
    off = Man(leaving);
    on = Man(coming);
    remaining = offerLength;
    // Raised after both players, the reason and the time are set, so that whoever reacts to it
    // finds a complete offer.
    offered = true;
    Log.Info("Quick sub shown | PlayerOff " + leaving->Surname + " | PlayerOn " + coming->Surname);
}

QVariantMap QuickSubs::Man(const Player& player) const {
    QVariantMap man;
    // The line-up may have no record for his place. He then goes without face and name, but place,
    // condition and rating are still shown.
    if (const auto record = board.Team(board.own).squad.Lineup[player->LineupIndex]->Player) {
        man = looks.Face(*record);
        man["name"] = record->GetShortName();
    }
    man.insert({{"place", looks.Place(player->Position)},
                {"condition", RoundHalfEven(player->Fitness)},
                {"rating", player->Rating}});
    return man;
}

void QuickSubs::CountDown() {
    if (!offered || match.IsPaused) return;  // a highlight covers it
    // Held at 0, so a long frame can't make the time left negative.
    remaining = std::max(0.0, remaining - loop.FrameTime());
    if (remaining > 0) return;
    Log.Info("Quick sub timed out");
    offered = false;
}

Task<> QuickSubs::Apply() {
    if (busy || !offered) co_return;
    // Copies, because the countdown goes on during the wait and another offer could replace the
    // members.
    const auto leaving = playerOff, coming = playerOn;
    const Raised flag(busy);
    try {
        co_await handler.OnLineUpChange(leaving->LineupIndex, leaving->PlayerId, coming->LineupIndex, coming->PlayerId);
        if (leaving->SubbedOff) Log.Info("Quick sub applied");  // a refusal is told already
        // A refused change closes the offer as well. After an exception it stays open, so he can
        // try again until the time is up.
        offered = false;
    } catch (const std::exception& error) {
        Log.Error(QString("The change can't be made: ") + error.what());
    }
}
