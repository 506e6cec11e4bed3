/*
 * Rolls one result for each player ID, in the given order, logs it and returns the list; storing
 * it is left to the caller.
 */
#include "training/TrainingGenerator.h"

#include "players/PlayerStatus.h"

TrainingState::Report TrainingGenerator::GenerateReport(const std::vector<int>& playerIDs, const Logger& logger) {
    TrainingState::Report report;
    for (const int id : playerIDs) {
        auto result = std::make_shared<PlayerTeamTrainingResult>();
        const float change = random.Float(-5, 5);
        result->PlayerID = id;
        // The rating already contains the change: a base of 70 and a change of -2.5 give 67.5,
        // with a RatingIncrease of -2.5.
        result->Rating = static_cast<float>(random.Int(60, 80)) + change;
        result->RatingIncrease = change;
        result->FitnessReduction = 5.f;
        if (random.Chance(0.1)) {
            result->InjuryStatus = std::make_shared<Injury>();
            result->InjuryStatus->Set(true, InjurySeverity::Low, InjuryTypes::MinorCut,
                                      clock.Now() + std::chrono::days(7));
        }
        logger.Info(result->ToString());
        report.push_back(std::move(result));
    }
    return report;
}
