/*
 * Shows what the last individual training brought and lets the same players train again. Results
 * arrive either in the tab's record or from TrainAgain, and RefreshSlots turns both into rows. The
 * rows also serve as the list for the next run, so OnShown takes out players who have left.
 */
#include "IndividualTrainingScreen_ReportViewModel.h"

#include "training/TrainingDataMappers.h"

IndividualTrainingScreen_ReportViewModel::IndividualTrainingScreen_ReportViewModel(BaseTabView& view,
                                                                                   IndividualTraining& training,
                                                                                   TrainingGround& ground,
                                                                                   const TrainingState& state,
                                                                                   const TrainingDrillsState& drills)
    : BaseTabViewModel(view), training(training), ground(ground), drills(drills) {
    places.setBinding([&state] { return state.GetData().TrainingData.TotalIndividualTrainingSlots.Get(); });
    capacity.setBinding([&ground] { return ground.Capacity(); });
    isRunning.setBinding([&training] { return training.isRunning.Get(); });
    again.setBinding([&ground] { return ground.PlayersAgain(); });
}

Task<> IndividualTrainingScreen_ReportViewModel::OnShown(IndividualTrainingTabParams params) {
    // An empty record means that no new run came along, so the rows of the earlier report stay.
    if (!params.TrainingDrills.empty()) RefreshSlots(params.TrainingDrills);
    // Nobody trains again with one who has left the club since.
    IndividualTraining::Slots remaining{trained.begin(), trained.end()};
    // With players 4, 7 and 9 in the report and 7 sold since, 4 and 9 remain. If nobody remains,
    // the report isn't unlocked below.
    std::erase_if(remaining, [this](const auto& slot) { return !ground.Has(*slot->Player); });
    trained.Show(std::move(remaining));
    // Who comes back to it from another screen may go on looking.
    if (params.TabController && !trained.IsEmpty())
        params.TabController->SetTabInteractable(UIConstants::TabViewID::IndividualTrainingScreen_Report, true);
    ground.FollowTheDay().Detach(tabView.showingTasks);
    co_return;
}

void IndividualTrainingScreen_ReportViewModel::RefreshSlots(const std::vector<TrainedPlayer>& report) {
    IndividualTraining::Slots shown;
    for (const auto& [drill, gained, gains] : report) {
        // A new slot is made from the id, so the report doesn't touch the slots in the drills tab.
        // Nothing comes back for somebody who isn't the club's, and he gets no row.
        const auto slot = training.MakeSlot(drill.playerID);
        if (!slot) continue;
        // The drill goes in before the gains, because setting it empties them.
        slot->SetDrill(drills.GetDrillByType(TrainingDrillsDataMapper::ConvertNameToDrillType(drill.drillID)));
        slot->gained = gained;
        slot->ShowGains(gains);
        shown.push_back(slot);
    }
    trained.Show(std::move(shown));
    ground.AskForPlayers().Detach(tabView.showingTasks);
}

void IndividualTrainingScreen_ReportViewModel::boost(IndividualTrainingPlayerSlot* tapped) {
    if (const auto slot = trained.Find(tapped)) training.Boost(slot).Detach();
}

Task<> IndividualTrainingScreen_ReportViewModel::TrainAgain() {
    // Sent without an advert and marked as a rerun. The list is a copy that shares the slots, so
    // they stay alive through the wait even if the rows change.
    const auto report = co_await training.RunTraining({trained.begin(), trained.end()}, false, true);
    // Without a result the old report stays on the page.
    if (report) RefreshSlots(*report);
}
