// The cups: their knockout ladders, and the groups that come before them.
#pragma once

#include "clubs/CompetitionStatistics.h"
#include "core/BaseState.h"
#include "core/GWDConstants.h"
#include "fields.h"

// One tie of a ladder. The winners of its two parents meet in it.
struct FixtureRound {
    Reactive<int> TournamentFixtureID, RoundID, FixtureID, ParentAFixtureID, ParentBFixtureID;

    FIELDS(TournamentFixtureID, RoundID, FixtureID, ParentAFixtureID, ParentBFixtureID)
};

struct KnockoutRound {
    Reactive<int> RoundId;  // from 1
    Reactive<QString> RoundName;
    ReactiveSerialisableCollection<std::shared_ptr<FixtureRound>> Fixtures;

    FIELDS(RoundId, RoundName, Fixtures)
};

struct Tournament {
    Reactive<int> ID;
    Reactive<QString> Name;
    Reactive<GWDConstants::CompetitionType> Type;
    ReactiveCollection<QString> Fixtures;
    Reactive<GWDConstants::CompetitionStatus> CompetitionStatus;
    Reactive<bool> HasGroupStages;
    Reactive<int> TeamCount, KnockoutRounds, CurentKnockoutRound;
    // Each group is a league of the league state, by whose id its fixtures are listed.
    ReactiveCollection<int> GroupStageLeaguesIds;
    ReactiveSerialisableDictionary<int, std::vector<int>> GroupStageFixtureIds;
    ReactiveSerialisableCollection<std::shared_ptr<KnockoutRound>> KnockoutRoundFixtures;  // the first round first
    CompetitionStatistics Statistics;

    // Sample data. A ladder needs at least one team.
    static ReactiveCollection<int> CreateDummyGroupStages() { return {1, 2, 3}; }
    static ReactiveSerialisableCollection<std::shared_ptr<KnockoutRound>> CreateDummyKnockoutRounds(int teams);

    FIELDS(ID, Name, Type, Fixtures, CompetitionStatus, HasGroupStages, TeamCount, KnockoutRounds, CurentKnockoutRound,
           GroupStageLeaguesIds, GroupStageFixtureIds, KnockoutRoundFixtures, Statistics)
};

struct TournamentStateData : BaseData {
    ReactiveSerialisableDictionary<int, std::shared_ptr<Tournament>> Tournaments;  // by cup id

    FIELDS(Saving, Tournaments)
};

class TournamentState : public State<TournamentStateData> {
public:
    enum class Round {
        NotSet,
        GroupStage,
        RoundOf64,
        RoundOf32,
        RoundOf16,
        QuarterFinals,
        SemiFinals,
        Final,
        Winner,
        RunnerUp
    };

    void ResetData() override { data.Tournaments.Clear(); }

    // Replaces the cup with the same id.
    void AddTournament(const std::shared_ptr<Tournament>& tournament) {
        data.Tournaments.Set(tournament->ID, tournament);
    }
    void UpdateTournament(const std::shared_ptr<Tournament>& tournament) { AddTournament(tournament); }
    void DeleteTournament(const Tournament& tournament) { DeleteTournament(tournament.ID); }
    void DeleteTournament(int id) { data.Tournaments.Remove(id); }
    std::shared_ptr<Tournament> GetTournamentByID(int id) const;
    void SetStatistics(int cupId, const CompetitionStatistics& competitionStatistics);

    // The round in which so many teams are left.
    static Round SetRoundEnum(int teamCount);

    void CreateDummyTournaments();
};

// Matches of a cup or league are over: who leads it may have changed.
struct CompetitionStatsChangedEvent {
    QString competitionID;
};

// Sample cups.
namespace TournamentDataGenerator {

std::shared_ptr<Tournament> CreateDummyTournament(int id, int teamCount);
std::shared_ptr<Tournament> CreateDummyChampionsCup(int id, int teamCount);

}  // namespace TournamentDataGenerator
