/*
 * Builds cups from the server's groups and ladders, stores them in the tournament state and reads
 * from there how far a club has come. A load fills a fresh Tournament, first with groups where the
 * cup has them and then with knockout rounds, and AddWithLadder puts it into the state as the last
 * step. The ties hold fixture ids, not results, so GetClubRound also needs the fixture state, and
 * it sends no request itself.
 */
#include "leagues/TournamentRepository.h"

#include "clubs/Competitions.h"
#include "leagues/CompetitionDataMappers.h"
#include "log.h"

using GWDConstants::CompetitionType;
using Round = TournamentState::Round;

static std::shared_ptr<Tournament> NewCup(int id, CompetitionType type, bool hasGroups) {
    const auto cup = std::make_shared<Tournament>();
    cup->ID = id;
    cup->Type = type;
    cup->HasGroupStages = hasGroups;
    return cup;
}

Task<> TournamentRepository::GetCupLadder(int cupID) {
    return AddWithLadder(NewCup(cupID, CompetitionType::Cup, false), cupID);
}

// The ladder has an id of its own: it is asked for by knockoutID, while the cup is stored under
// cupID. Groups come first because AddWithLadder stores the cup, which should have them by then.
Task<> TournamentRepository::GetChampionsCupLadder(int cupID, int knockoutID) {
    const auto cup = NewCup(cupID, CompetitionType::Euro, true);
    co_await LoadGroups(cup);
    co_await AddWithLadder(cup, knockoutID);
}

// What can't be loaded stays as it was known.
Task<> TournamentRepository::LoadGroups(std::shared_ptr<Tournament> cup) {
    const auto* before = tournaments.GetData().Tournaments.Find(cup->ID);
    // The shared pointer is copied before the first co_await, so the old record lives on here even
    // if the state replaces it meanwhile. For a cup not known before, an empty one takes its place
    // and keep finds nothing in it.
    const auto known = before ? *before : std::make_shared<Tournament>();
    const auto keep = [&known, &cup](int group) {
        const auto* ids = known->GroupStageFixtureIds.Find(group);
        cup->GroupStageFixtureIds.Set(group, ids ? *ids : std::vector<int>());
    };
    try {
        const auto stages = co_await service.GetChampionsCupGroups(cup->ID);
        if (!stages) {
            Log.Debug("GetChampionsCupGroups returned null.");
            co_return;
        }
        // All at once: each answer takes its time on a slow line.
        std::vector<Task<std::optional<std::vector<int>>>> fixtures;
        // fixtures is the local list of tasks here and hides the member of that name. One task is
        // pushed per group, in the order of the groups.
        for (const auto& group : stages->groups) {
            cup->GroupStageLeaguesIds.Add(group.groupId);
            leagues.AddLeague(group.groupId, LeagueStandingDataMapper::Populate(group.Standings));
            fixtures.push_back(leagueRepository.GetLeagueFixtures(group.groupId, false));
        }
        // Task i belongs to group i, as both follow one order: fixtures[2] brings the ids for
        // groups[2]. A group whose fixtures fail falls back by itself, without costing the others
        // theirs.
        for (std::size_t i = 0; i < fixtures.size(); ++i) {
            const int group = stages->groups[i].groupId;
            if (const auto ids = co_await fixtures[i])
                cup->GroupStageFixtureIds.Set(group, *ids);
            else
                keep(group);
        }
    } catch (const std::exception& error) {
        Log.Debug(QString("An error occurred while fetching group stages: ") + error.what());
        // Here the group ids come from the old record too, along with their fixtures.
        for (const int group : known->GroupStageLeaguesIds) {
            cup->GroupStageLeaguesIds.Add(group);
            keep(group);
        }
    }
}

// A cup that isn't drawn yet has no rounds, and is known all the same.
Task<> TournamentRepository::AddWithLadder(std::shared_ptr<Tournament> cup, int ladderId) {
    if (const auto ladder = co_await service.GetCupLadder(ladderId)) {
        cup->TeamCount = ladder->TeamCount;
        cup->KnockoutRounds = ladder->RoundCont;
        std::vector<int> ids;
        // Rounds count from 1, and the ladder is searched once for each, so its nodes may come in
        // mixed order: with nodes of rounds 2, 1, 1 the first round gets two ties and the second
        // gets one. A round without nodes is added empty.
        for (int number = 1; number <= ladder->RoundCont; ++number) {
            const auto round = std::make_shared<KnockoutRound>();
            round->RoundId = number;
            round->RoundName = QString("");
            for (const auto& node : ladder->Ladders) {
                if (node.Round != number) continue;
                const auto tie = std::make_shared<FixtureRound>();
                tie->TournamentFixtureID = node.Id;
                tie->RoundID = node.Round;
                tie->ParentAFixtureID = node.ParentAId;
                tie->ParentBFixtureID = node.ParentBId;
                // A tie without a fixture still enters the round, but adds no id to the request
                // below.
                if (node.Fixture) {
                    tie->FixtureID = node.Fixture->ID;
                    ids.push_back(node.Fixture->ID);
                }
                round->Fixtures.Add(tie);
            }
            cup->KnockoutRoundFixtures.Add(round);
        }
        // Awaited before the cup is stored, since GetClubRound looks up the ties' fixtures by id.
        // If this or the ladder request throws, the state keeps the cup it had.
        co_await fixtureRepository.GetBulkFixtures(ids);
    }
    tournaments.AddTournament(cup);
}

Task<std::shared_ptr<TopChampionsCup>> TournamentRepository::GetTopChampsCup() {
    const auto reply = co_await service.GetTopChampionsCup();
    if (!reply || !reply->topChampionsCup) co_return nullptr;
    const auto& from = *reply->topChampionsCup;
    const auto cup = std::make_shared<TopChampionsCup>();
    cup->ChampionsCupID = from.championsCupId;
    cup->CurrentStage = from.currentStage;
    cup->GroupIDs = ToReactiveSerialisableCollection(from.groupIds);
    cup->KnockoutID = from.knockoutId;
    co_return cup;
}

// Both kinds of cup end here, with the task of their own request. A missing answer throws, where
// LeagueRepository::GetLeagueStats returns null, so callers must be ready to catch.
Task<std::shared_ptr<CompetitionStatistics>> TournamentRepository::StoreStats(
    int cupID, Task<std::optional<ServerTypes::CompetitionCupStats>> loading) {
    const auto stats = co_await std::move(loading);
    if (!stats) throw std::runtime_error("the cup has no statistics");
    const auto leaders = CompetitionStatsDataMapper::Populate(*stats);
    tournaments.SetStatistics(cupID, *leaders);
    co_return leaders;
}
Task<std::shared_ptr<CompetitionStatistics>> TournamentRepository::GetCupStats(int cupID) {
    return StoreStats(cupID, service.GetCupStats(cupID));
}
Task<std::shared_ptr<CompetitionStatistics>> TournamentRepository::GetChampionsCupStats(int championsCupId) {
    return StoreStats(championsCupId, service.GetChampionsCupStats(championsCupId));
}

Round TournamentRepository::GetClubRound(const QString& clubID, int tournamentID) {
    const auto cup = tournaments.GetTournamentByID(tournamentID);
    if (!cup) return Round::NotSet;
    // This stands if no tie of the club is found, which also goes for a club that isn't in the
    // cup.
    Round reached = cup->HasGroupStages ? Round::GroupStage : Round::RoundOf64;
    for (const auto& round : cup->KnockoutRoundFixtures) {
        for (const auto& tie : round->Fixtures) {
            const auto fixture = fixtures.GetFixtureByID(tie->FixtureID);
            if (!fixture || !fixture->HasClub(clubID)) continue;
            // Two clubs to a tie, so a round of 8 ties passes 16. Later rounds overwrite earlier
            // ones, and the last in which the club has a known fixture remains.
            reached = TournamentState::SetRoundEnum(2 * round->Fixtures.Count());
            // A finished final tells winner from runner-up; until then the answer stays Final.
            if (reached == Round::Final && fixture->HasFinished())
                reached = fixture->GetWinnersClubID() == clubID ? Round::Winner : Round::RunnerUp;
        }
    }
    return reached;
}

QString TournamentRepository::GetClubCurrentRoundLocalizationString(const QString& clubID, int tournamentID) {
    switch (GetClubRound(clubID, tournamentID)) {
        case Round::GroupStage:
            return "competitions-round-group-stages";
        case Round::RoundOf64:
            return "competitions-round-64";
        case Round::RoundOf32:
            return "competitions-round-32";
        case Round::RoundOf16:
            return "competitions-round-16";
        case Round::QuarterFinals:
            return "competitions-round-quarter-final";
        case Round::SemiFinals:
            return "competitions-round-semi-final";
        case Round::Final:
            return "competitions-round-final";
        case Round::Winner:
            return "competitions-round-winner";
        case Round::RunnerUp:
            return "competitions-round-runner-up";
        // NotSet, the answer for a cup that the state doesn't know, ends up here.
        default:
            return "competitions-not-applicable";
    }
}
