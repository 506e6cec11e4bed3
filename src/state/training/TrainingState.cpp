/*
 * Counts injuries in the team report, replaces the report, and works out costs from the
 * multipliers in the data.
 */
#include "training/TrainingState.h"

#include "players/PlayerStatus.h"

int TrainingState::GetTeamReportInjuryCount() const {
    return static_cast<int>(std::ranges::count_if(data.TeamTrainingReport, [](const auto& result) {
        return result->InjuryStatus && result->InjuryStatus->IsInjured;
    }));
}

void TrainingState::SetTeamReport(const Report& playerReports) {
    // AddRange appends, so the old results must go first.
    ResetTeamReport();
    data.TeamTrainingReport.AddRange(playerReports);
}

// A multiplier of 10 and a restValue of 3 give 30 - 2 = 28.
double TrainingState::GetTeamFitnessCost(int restValue) const {
    const double multiplier = data.TeamTrainingFitnessCostMultiplier;
    return multiplier * restValue - multiplier / 5;
}

double TrainingState::GetTeamInjuryChance(int restValue) const {
    return data.TeamTrainingInjuryChanceMultiplier * (1 - restValue);
}
