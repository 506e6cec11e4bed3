/*
 * Looks up and changes the cups in the state's map, and builds sample cups with their knockout
 * ladders. The two generators at the end share one builder, which takes the number of rounds and
 * the ladder from the helpers at the top. They only return a cup; CreateDummyTournaments also puts
 * it into the state.
 */
#include "leagues/TournamentState.h"

#include "log.h"
#include "numbers.h"

// The natural logarithm plus one, rounded up: 32 teams give 3.47 + 1 and so 5 rounds, a single
// team gives 0 + 1 and so 1. Zero is turned away first, because its logarithm is minus infinity,
// which no int can hold.
static int RoundsFor(int teams) {
    if (teams < 1) throw std::invalid_argument("a ladder needs a team");
    return static_cast<int>(std::ceil(std::log(static_cast<float>(teams)) + 1));
}

static int HalfOf(int teams) { return static_cast<int>(RoundHalfEven(teams / 2.0)); }

ReactiveSerialisableCollection<std::shared_ptr<KnockoutRound>> Tournament::CreateDummyKnockoutRounds(int teams) {
    ReactiveSerialisableCollection<std::shared_ptr<KnockoutRound>> ladder;
    // Rounded up, so that an odd team still gets a tie in the first round. Fixture ids run on
    // through all rounds: 32 teams make 16, 8, 4, 2 and 1 ties with the ids 1 to 31.
    int ties = (teams + 1) / 2, nextFixture = 1;
    // Fixed before the loop, which halves teams as it goes.
    const int rounds = RoundsFor(teams);
    for (int number = 1; number <= rounds; ++number) {
        const auto round = std::make_shared<KnockoutRound>();
        round->RoundId = number;
        round->RoundName = QString("Round %1").arg(number);
        for (int i = 0; i < ties; ++i) {
            const auto tie = std::make_shared<FixtureRound>();
            tie->TournamentFixtureID = number;
            tie->ParentAFixtureID = tie->ParentBFixtureID = 1;
            tie->FixtureID = nextFixture++;
            round->Fixtures.Add(tie);
        }
        ladder.Add(round);
        teams = HalfOf(teams);
        ties = HalfOf(teams);
    }
    return ladder;
}

std::shared_ptr<Tournament> TournamentState::GetTournamentByID(int id) const {
    if (const auto* tournament = data.Tournaments.Find(id)) return *tournament;
    EngineLog.Warn(QString("No such Tournament ID: %1").arg(id));
    return nullptr;
}

// The cup must have been added before; for an unknown id the statistics are dropped and an error
// is logged.
void TournamentState::SetStatistics(int cupId, const CompetitionStatistics& competitionStatistics) {
    if (auto* tournament = data.Tournaments.Find(cupId))
        (*tournament)->Statistics = competitionStatistics;
    else
        EngineLog.Error(QString("Can't set statistics for cup id %1.").arg(cupId));
}

// Only the exact powers of two from 2 to 64 name a round; 24 teams, say, give NotSet.
TournamentState::Round TournamentState::SetRoundEnum(int teamCount) {
    switch (teamCount) {
        case 2:
            return Round::Final;
        case 4:
            return Round::SemiFinals;
        case 8:
            return Round::QuarterFinals;
        case 16:
            return Round::RoundOf16;
        case 32:
            return Round::RoundOf32;
        case 64:
            return Round::RoundOf64;
        default:
            return Round::NotSet;
    }
}

void TournamentState::CreateDummyTournaments() {
    ResetData();
    AddTournament(TournamentDataGenerator::CreateDummyTournament(1, 32));
}

namespace TournamentDataGenerator {

static std::shared_ptr<Tournament> Create(int id, int teamCount, const char* name, GWDConstants::CompetitionType type) {
    const auto cup = std::make_shared<Tournament>();
    cup->ID = id;
    cup->Name = QString(name);
    cup->Type = type;
    cup->Fixtures = {"123", "456"};
    cup->TeamCount = teamCount;
    cup->HasGroupStages = true;
    cup->KnockoutRounds = RoundsFor(teamCount);
    cup->CurentKnockoutRound = 1;
    cup->KnockoutRoundFixtures = Tournament::CreateDummyKnockoutRounds(32);
    cup->Statistics = CompetitionStatistics::CreateDummyStatistics(1);
    return cup;
}

std::shared_ptr<Tournament> CreateDummyTournament(int id, int teamCount) {
    return Create(id, teamCount, "Test Cup", GWDConstants::CompetitionType::Cup);
}

std::shared_ptr<Tournament> CreateDummyChampionsCup(int id, int teamCount) {
    const auto cup = Create(id, teamCount, "Champs Cup", GWDConstants::CompetitionType::Euro);
    // These are ids only; the eight group leagues are not created here.
    for (int league = 901; league <= 908; ++league) cup->GroupStageLeaguesIds.Add(league);
    return cup;
}

}  // namespace TournamentDataGenerator
