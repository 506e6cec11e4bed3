/*
 * Copies parsed messages of the match server into the shared MatchStateData, with a mapper for
 * each kind of message. The start mapper rebuilds both teams and gives each place of the line-up
 * an entry. The stats mapper then finds those entries by index, so the line-ups must be filled
 * before it runs. The half-time and tactics-pause mappers move the match status into the break
 * and, once the message says finished, back to InProgress.
 */
#include "match/MatchDataMappers.h"

#include "log.h"
#include "numbers.h"
#include "players/PlayerConverter.h"

using namespace ServerTypes;
using MatchStatus = MatchStateData::MatchStatus;
using Stats = MatchTeamData::MatchStats;

void MatchStartDataMapper::Populate(const StartMessage& from, const QString& usersClubId) {
    match.Initialized = false;  // first: the screen heeds no status until all has come
    match.MatchMinutesPerSecond = from.matchMinutesPerSecond;
    match.MatchTimeInMins = from.matchTimeInMins;
    match.MatchDuration = from.matchDuration;
    match.TickRate = from.tickRate;
    match.CurrentMatchStatus = MatchStatus::NotStarted;
    match.CountdownSeconds = 0;  // until the server counts, perhaps not at all
    PopulateTeam(match.HomeTeam, from.homeTeamUID, from.matchData.home, from.homeSubsRemaining);
    PopulateTeam(match.AwayTeam, from.awayTeamUID, from.matchData.away, from.awaySubsRemaining);
    match.StateUpToDate = false;
    match.IsPaused = false;
    match.Seed = from.seed;
    // A user whose club plays on neither side gets 0 pauses.
    match.UsersRemainingPauses = from.awayTeamUID == usersClubId   ? from.awayTacticsPausesRemaining
                                 : from.homeTeamUID == usersClubId ? from.homeTacticsPausesRemaining
                                                                   : 0;
    match.TacticsPauseState = MatchStateData::TacticsPauseStateEnum::NotPaused;
}

void MatchStartDataMapper::PopulateTeam(MatchTeamData& to, const QString& clubId, const SquadV2& squad,
                                        int subsRemaining) {
    // The entries are added one by one below, so the team starts from a reset; a start message can
    // come again in the middle of a match.
    to.Reset();
    to.clubUid = clubId;
    to.subsRemaining = subsRemaining;
    // Only the club, formation, tactics and roles are taken from the converted squad. The line-up
    // is built separately, since a match needs entries with condition, rating and cards.
    const auto from = squads.Populate(squad, "");
    to.squad.ClubId = from->ClubId;
    to.squad.Formation = from->Formation;
    to.squad.Tactics = from->Tactics;
    to.squad.Roles = from->Roles;
    for (int slot = 0; const auto& [id] : squad.Lineup) {
        const auto entry = std::make_shared<MatchLineupPlayer>();
        entry->PlayerInstanceId = id;
        entry->Position = slot++;
        // Whom the message lacks, the download of the players brings.
        const auto player = std::ranges::find(squad.players, id, &ServerTypes::Player::PlayerInstanceId);
        if (player != squad.players.end()) {
            try {
                entry->Player = PlayerConverter::Convert(*player);
                players.ApplyDataPackData(*entry->Player);
                entry->Condition = entry->Player->GetFitness();
            } catch (const std::exception& error) {
                Log.Error(QString("A player of the match can't be read: ") + error.what());
            }
        }
        // The entry is added even without a readable player. Leaving it out would move everyone
        // behind it to another place, and stats and events name people by place.
        to.squad.Lineup.Add(entry);
    }
}

// A man sent off by a second yellow has card 2, so he is missing from the count of card 1 and adds
// his two yellows through twoyellows. Three men with card 1 and one such man give 3 + 2 * 1 = 5
// yellow cards and 1 red.
static void PopulateStats(MatchTeamData& to, const TeamStat& from) {
    const auto total = [&](auto value) {
        double sum = 0;
        for (const auto& player : from.PlyStats) sum += player.*value;
        return static_cast<int>(RoundHalfEven(sum));
    };
    const auto set = [&](Stats key, double value) { to.matchStats.Set(key, static_cast<int>(RoundHalfEven(value))); };
    set(Stats::Passes, from.passes);
    set(Stats::Corners, from.corners_live);
    set(Stats::Goals, from.goals);
    set(Stats::Shots, from.shots);
    set(Stats::ShotsOnTarget, from.ontarget);
    set(Stats::Possession, from.pos_live);
    to.lastPossession = 50;
    // 1 is a yellow card, 2 the end of his match, by a red one or by a second yellow one.
    const auto with = [&](int card) { return std::ranges::count(from.PlyStats, card, &PlyStat::card); };
    set(Stats::YellowCards, double(with(1)) + 2 * total(&PlyStat::twoyellows));
    set(Stats::RedCards, double(with(2)));
    // Fouls are the attempts that didn't succeed: 20 attempts with 14 successes show as 14 tackles
    // and 6 fouls.
    const int tackles = total(&PlyStat::tacklesuccess);
    set(Stats::Tackles, tackles);
    set(Stats::Saves, total(&PlyStat::saves));
    set(Stats::Fouls, total(&PlyStat::tackleattempt) - tackles);

    for (int slot = 0; const auto& player : from.PlyStats) {
        // Counted before the skip below, so the sixth entry of the stats still belongs to place 5
        // when earlier ones are passed over.
        const int place = slot++;
        if (player.timestart == -1) continue;
        auto& entry = *to.squad.Lineup[place];
        // A rating of 0 or less leaves the old one, while a fitness of 0 is a real value and only
        // a negative one is ignored. Cards and injuries are only ever set here, so a later message
        // without them doesn't take them back.
        if (player.performance > 0) entry.Rating = player.performance;
        if (player.fitness >= 0) entry.Condition = player.fitness;
        if (player.card == 1) entry.YellowCards = 1;
        if (player.twoyellows > 0) entry.YellowCards = 2;
        if (player.card == 2) entry.RedCards = 1;
        if (player.injury > 0) entry.Injured = true;
    }
}

void MatchStatsDataMapper::Populate(const StatsMessage& from) {
    // Both sides are checked before either is written, so a message that lacks one team changes
    // nothing.
    if (from.stats.size() < 2) return Log.Error("Stats message does not contain two team");
    if (from.stats[0].empty()) return Log.Error("Home stats are null");
    if (from.stats[1].empty()) return Log.Error("Away stats are null");
    for (const auto& stats : from.stats[0]) PopulateStats(match.HomeTeam, stats);
    for (const auto& stats : from.stats[1]) PopulateStats(match.AwayTeam, stats);
}

void MatchHalfTimeDataMapper::Populate(const HalfTimeMessage& from) {
    if (!from.finished) {
        match.CurrentMatchStatus = MatchStatus::HalfTime;
        match.HalfTimeCountdown = from.halfTimeTicks;
        return;
    }
    match.CurrentMatchTimeInMins = 45;  // first: the screen shows it as the half begins
    match.CurrentMatchStatus = MatchStatus::InProgress;
    match.HalfTimeCountdown = 30;
}

void MatchTacticsPauseDataMapper::Populate(const TacticsPauseMessage& from) {
    // The club and the countdown of the pause keep their last values when it ends; only the status
    // changes.
    if (from.finished) {
        match.CurrentMatchStatus = MatchStatus::InProgress;
        return;
    }
    match.TacticsPauseClubID = from.clubId;
    match.TacticsPauseCountdown = from.ticks;
    match.CurrentMatchStatus = MatchStatus::TacticsPause;
}
