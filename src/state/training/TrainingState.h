// What the club has trained, and how much it may still train.
#pragma once

#include "core/BaseState.h"
#include "training/TrainingDrill.h"
#include "training/TrainingResults.h"

// The allowances until the next reset.
struct TrainingData {
    Reactive<int> NextResetTimestamp, TotalIndividualTrainingSlots;
    Reactive<bool> HasTrainedTeam, HasTrainedIndividual;

    FIELDS(NextResetTimestamp, TotalIndividualTrainingSlots, HasTrainedTeam, HasTrainedIndividual)
};

struct TrainingStateData : BaseData {
    ReactiveSerialisableCollection<std::shared_ptr<PlayerTeamTrainingResult>> TeamTrainingReport;
    Reactive<std::shared_ptr<::TrainingDrills>> TrainingDrills;
    ::TrainingData TrainingData;  // without a free place until the server has told
    double TeamTrainingFitnessCostMultiplier = 0, TeamTrainingInjuryChanceMultiplier = 0;

    FIELDS(Saving, TeamTrainingReport, TrainingDrills, TrainingData, TeamTrainingFitnessCostMultiplier,
           TeamTrainingInjuryChanceMultiplier)
};

class TrainingState : public State<TrainingStateData> {
public:
    using Report = std::vector<std::shared_ptr<PlayerTeamTrainingResult>>;

    Report GetTeamReport() const { return data.TeamTrainingReport.list(); }
    int GetTeamReportInjuryCount() const;
    void SetTeamReport(const Report& playerReports);
    void AddToTeamReport(std::shared_ptr<PlayerTeamTrainingResult> playerReport) {
        data.TeamTrainingReport.Add(std::move(playerReport));
    }
    void ResetTeamReport() { data.TeamTrainingReport.Clear(); }
    void SetTrainingData(const TrainingData& allowances) { data.TrainingData = allowances; }
    // The single players have trained, and go on at that time.
    void CloseDrills(int nextReset) {
        data.TrainingData.NextResetTimestamp = nextReset;
        data.TrainingData.HasTrainedIndividual = true;
    }

    double GetTeamFitnessCost(int restValue) const;
    double GetTeamInjuryChance(int restValue) const;

    void ResetData() override {
        ResetTeamReport();
        data.TrainingData = {};  // another club may train today
    }
};
