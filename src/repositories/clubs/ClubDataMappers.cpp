/*
 * Copies the server's records into the objects that ClubState holds, and a squad back into the
 * server's form. The first three mappers that write to the state look up what is there and fill it
 * in place, so whoever holds a club or squad sees the new values. Only the club mapper adds a club
 * to the state; the two summary mappers need it there already, so clubs are populated before their
 * summaries. The way back, for saving, changes nothing in the squad that it reads.
 */
#include "clubs/ClubDataMappers.h"

#include "log.h"
#include "random.h"

std::shared_ptr<ClubData> ClubDataMapper::Populate(const ServerTypes::Club& from) {
    // A known club is filled again rather than replaced, so pointers to it held elsewhere stay
    // current.
    auto club = clubs.GetClubByID(from.clubId);
    if (!club) club = std::make_shared<ClubData>();
    club->IsBot = from.isBot;
    club->UserID = from.userId;
    club->ClubID = from.clubId;
    if (from.isBot) {
        // The hash comes first: the badge below, and the capacity and nationality further down,
        // are made from it.
        club->Hash = GuidHash(from.clubId);
        const auto [home, away] = ClubState::GenerateBotKits(*club);
        club->Name = ClubState::GenerateBotName(*club);
        club->ManagerName = ClubState::GenerateBotManagerName(*club);
        club->HomeKitId = home;
        club->AwayKitId = away;
        club->BadgeId = ClubState::GenerateBotBadge(from.clubId, club->Hash);
    }
    // A missing stadium name and the marker for an unnamed one count alike. This has to follow the
    // block for bots, because SetName is given the name that was just made there.
    if (from.stadium.name.isEmpty() || from.stadium.name == ServerTypes::Stadium::unnamed)
        club->SetName(club->Name);
    else
        club->SetStadiumName(from.stadium.name);
    club->CreatedAt = from.CreatedAt;
    club->UpdatedAt = from.UpdatedAt;
    // Without ratings from the server the earlier ones stay.
    if (from.Squad && from.Squad->AvgRating) {
        const auto& ratings = *from.Squad->AvgRating;
        club->Statistics.TeamAverageRating = ratings.overall;
        club->Statistics.DefenseAverageRating = ratings.def;
        club->Statistics.MidfieldAverageRating = ratings.mid;
        club->Statistics.ForwardAverageRating = ratings.att;
    }
    // Capacity and nationality are made up for bots only. A manager's club gets 0 and an empty
    // text at each update, whatever it held before.
    club->StadiumCapacity = from.isBot ? ClubState::GenerateStadiumCapacity(from.clubId, club->Hash) : 0;
    club->Nationality = from.isBot ? ClubState::GenerateNationality(from.clubId, club->Hash) : QString("");
    club->lastLoaded = clock.Now();
    clubs.AddClub(club);
    return club;
}

// The eleven instructions have the same names on both sides.
template <class To, class From> static void CopyInstructions(To& to, const From& from) {
    to.Mentality = from.Mentality;
    to.Tempo = from.Tempo;
    to.PassingStyle = from.PassingStyle;
    to.FocusPassing = from.FocusPassing;
    to.CounterAttack = from.CounterAttack;
    to.Attacking = from.Attacking;
    to.Pressing = from.Pressing;
    to.PlayOffsideTrap = from.PlayOffsideTrap;
    to.Backline = from.Backline;
    to.Tackling = from.Tackling;
    to.Marking = from.Marking;
}
// Serves both directions: from the server's squad into the state, and from the state into the
// squad to be saved.
template <class To, class From> static void CopyRoles(To& to, const From& from) {
    to.Captain = from.Captain;
    to.PenaltyTaker = from.PenaltyTaker;
    to.FreeKicksLeft = from.FreeKicksLeft;
    to.FreeKicksRight = from.FreeKicksRight;
    to.CornersLeft = from.CornersLeft;
    to.CornersRight = from.CornersRight;
}

std::shared_ptr<Squad> ClubSquadDataMapper::Populate(const ServerTypes::SquadV2& from, const QString& clubId) {
    // The squad is looked up by the id that the caller gives, while its ClubId is taken from the
    // record.
    auto squad = clubs.GetSquads(clubId);
    if (!squad) squad = std::make_shared<Squad>();
    squad->ClubId = from.ClubId;
    squad->Formation = from.Formation;
    // Put together aside and assigned in one go, so that the squad's tactics change once and not
    // with each of the instructions.
    ServerTypes::Tactics tactics;
    CopyInstructions(tactics, from);
    squad->Tactics = std::move(tactics);
    std::vector<int> players;
    // The order of the slots is kept, since a player's place in the line-up decides whether he
    // starts.
    for (const auto& slot : from.Lineup) players.push_back(slot.PlayerInstanceId);
    squad->SetLineup(players);
    CopyRoles(squad->Roles, from.Roles);
    squad->AvgRating = ServerTypes::AvgRating{
        .def = from.DefenseRating, .mid = from.MidRating, .att = from.AttackRating, .overall = from.OverallRating};
    return squad;
}

ServerTypes::SquadV2Base ServerSquadV2BaseDataMapper::Populate(const Squad& from) const {
    ServerTypes::SquadV2Base squad;
    squad.Formation = from.Formation;
    CopyInstructions(squad, from.Tactics.Get());
    // Only the ids travel back, in the order of the line-up, substitutes included.
    for (const int id : from.GetLineUpPlayerIDs()) squad.Lineup.push_back({id});
    CopyRoles(squad.Roles, from.Roles);

    auto starters = from.GetSlots();
    // The constant is the index of the last starter, hence the one added: if it were 10, slots 0
    // to 10 would stay, which are eleven. A shorter line-up is left as it is.
    if (starters.size() > ClubData::STARTING_LINEUP_INDEX) starters.resize(ClubData::STARTING_LINEUP_INDEX + 1);
    const auto& roles = squad.Roles;
    // An id of 0 or less means that nobody has the role. A substitute with two roles is logged
    // twice. This only reports: the squad is returned with the roles as they are.
    for (const int id : {roles.Captain, roles.PenaltyTaker, roles.FreeKicksLeft, roles.FreeKicksRight,
                         roles.CornersLeft, roles.CornersRight})
        if (id > 0 && std::ranges::none_of(starters, [&](auto& slot) { return slot->PlayerInstanceId == id; }))
            Log.Error(
                QString("Player with ID %1 is not in the starting eleven, but a role is assigned to them.").arg(id));
    return squad;
}

// What observers hold stays: the record is made once and filled in place.
template <class T> static T& Filled(Reactive<std::shared_ptr<T>>& holder) {
    if (!holder.Get()) holder = std::make_shared<T>();
    return *holder.Get();
}

// The server's totals replace the old ones; nothing is added up.
static void PopulateCompetitionSummary(CompetitionSummary& to, const ServerTypes::CompetitionSummary& from) {
    to.GamesPlayed = from.GamesPlayed;
    to.GamesDrawn = from.GamesDrawn;
    to.GamesLost = from.GamesLost;
    to.GamesWon = from.GamesWon;
    to.GoalsConceded = from.GoalsConceded;
    to.GoalsScored = from.GoalsScored;
    to.GoalDifference = from.GoalDifference;
    to.Points = from.Points;
    to.Position = from.Position;
    to.LeagueID = from.LeagueID;
    to.ClubID = from.ClubID;
    to.Division = from.Division;
    to.seasonID = from.seasonID;
    to.GameWorldID = from.GameWorldID;
    to.Form = from.Form;
    to.InCup = from.InCup;
    to.HighestStageReached = from.HighestStageReached;
    to.CupID = from.CupID;
    to.TotalAssists = from.TotalAssists;
    to.TotalInjuries = from.TotalInjuries;
    to.CleanSheet = from.CleanSheet;
    to.TotalYellowCards = from.TotalYellowCards;
    to.TotalRedCards = from.TotalRedCards;
    to.AverageRating = from.AverageRating;
}

std::shared_ptr<ClubData> ClubSummaryDataMapper::Populate(const ServerTypes::ClubSummary& from, const QString& clubId) {
    const auto club = clubs.GetClubByID(clubId);
    if (!club) {
        Log.Error("Failed To Populate Club Performance Summary");
        return nullptr;
    }
    // League and domestic cup are expected in every record, unlike the champions cup below, which
    // is tested first.
    PopulateCompetitionSummary(Filled(club->ClubSummary.DomesticLeague), from.DomesticLeague.value());
    PopulateCompetitionSummary(Filled(club->ClubSummary.DomesticCup), from.DomesticCup.value());
    // Few clubs play in it, and what they did there stays known.
    if (from.ChampionsCup) PopulateCompetitionSummary(Filled(club->ClubSummary.ChampionsCup), *from.ChampionsCup);
    return club;
}

std::shared_ptr<ClubSeasonSummary> ClubSeasonSummaryDataMapper::Populate(const ServerTypes::ClubSeasonSummary& from,
                                                                         const QString& clubId) {
    const auto club = clubs.GetClubByID(clubId);
    if (!club) {
        Log.Error("Failed To Populate Club Performance Summary");
        return nullptr;
    }
    auto& seasons = club->ClubSeasonSummary;
    // The record is made once for each season and then refilled: in season 3 the first call adds
    // entry 3, later calls write into the same one. When the club's SeasonNumber moves on, the old
    // entry stays as it was.
    if (!seasons.ContainsKey(club->SeasonNumber))
        seasons.Add(club->SeasonNumber, std::make_shared<ClubSeasonSummary>());
    const auto season = seasons[club->SeasonNumber];
    // Player and value are written together or not at all, so a missing statistic leaves the
    // earlier pair whole.
    const auto copy = [](auto& to, const auto& stat) {
        if (!stat) return;  // nobody has done it yet
        to.playerId = stat->playerID;
        to.statValue = stat->statValue;
    };
    const auto& stats = from.SeasonSummary.value();
    copy(season->mostAssists, stats.mostAssistsStat);
    copy(season->mostGoals, stats.mostGoalsStat);
    copy(season->bestPerformer, stats.bestPerformerStat);
    copy(season->worstPerformer, stats.worstPerformerStat);
    return season;
}
