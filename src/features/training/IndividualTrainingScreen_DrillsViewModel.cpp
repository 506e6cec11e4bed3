/*
 * Fills the places for individual training, previews what the drills bring, and starts the run.
 * OnShown starts Fetch, which loads facilities, drills and the day before it rebuilds the places
 * and picks a player who was asked for. Changes to the places work on a copy of the rows, which is
 * then shown as a whole. After a run the results travel in the tab's record to the report.
 */
#include "IndividualTrainingScreen_DrillsViewModel.h"

using UIConstants::TabViewID;

IndividualTrainingScreen_DrillsViewModel::IndividualTrainingScreen_DrillsViewModel(
    BaseTabView& view, IndividualTraining& training, TrainingGround& ground,
    Training_SelectPlayerPanel& selectPlayerPanel, ITrainingDrillsRepository& drills, IFacilitiesRepository& facilities,
    const TrainingState& state, AdsController& adverts, Navigator& navigator)
    : BaseTabViewModel(view),
      training(training),
      ground(ground),
      selectPlayerPanel(selectPlayerPanel),
      drills(drills),
      facilities(facilities),
      adverts(adverts),
      navigator(navigator) {
    // Without drills there are no places at all, however many the server grants, so HasRoom turns
    // everybody away until they are loaded.
    places.setBinding([&state, &training] {
        return training.HasDrills() ? state.GetData().TrainingData.TotalIndividualTrainingSlots.Get() : 0;
    });
    capacity.setBinding([&ground] { return ground.Capacity(); });
    isRunning.setBinding([&training] { return training.isRunning.Get(); });
    again.setBinding([&ground] { return ground.PlayersAgain(); });
}

Task<> IndividualTrainingScreen_DrillsViewModel::OnShown(IndividualTrainingTabParams params) {
    tabParams = std::move(params);
    SetViewModelData({});
    ground.FollowTheDay().Detach(tabView.showingTasks);
    fetching.Run().Detach();  // the page shows by itself that it waits
    co_return;
}

void IndividualTrainingScreen_DrillsViewModel::OnClose() { selectPlayerPanel.close(); }

Task<> IndividualTrainingScreen_DrillsViewModel::Fetch() {
    co_await facilities.GetFacilities();
    co_await drills.GetDrills();
    co_await ground.AskForTheDay();
    // Thrown so that the fetch fails as a whole, rather than showing places nobody has confirmed.
    if (!ground.KnowsTheDay()) throw std::runtime_error("nobody told how many players can train");
    RefreshSlots();
    // The wanted player is taken out of the shared record even when the tab is no longer seen, so
    // he is tried once. The places must be refreshed before this, as PlaceOf counts them.
    if (const int wanted = std::exchange(*tabParams.PlayerId, -1); wanted > 0 && IsSeen()) AutoSelectPlayer(wanted);
}

// Somebody may have left the club since, or a drill the catalogue.
void IndividualTrainingScreen_DrillsViewModel::RefreshSlots() {
    auto chosen = Chosen();
    for (const auto& slot : chosen) training.PopulateAttribTraining(slot, slot->Drill->DrillType).Detach();
    // MakeSlot only answers here whether the player still belongs to the club; the slot it makes
    // is dropped.
    std::erase_if(chosen, [this](const auto& slot) {
        return !slot->Drill || !training.MakeSlot(slot->Player->PlayerInstanceId);
    });
    trainingSelections.Show(std::move(chosen));
    ground.AskForPlayers().Detach(tabView.showingTasks);
}

// Counted from 1. Who has none yet gets the next one.
int IndividualTrainingScreen_DrillsViewModel::PlaceOf(int playerId) const {
    // With players 7 and 9 in place, 9 gets 2, while 5 is not found and gets 3. The id -1 matches
    // nobody and so asks for the next place.
    const auto his = [&](const auto& slot) { return slot->Player->PlayerInstanceId == playerId; };
    return int(std::ranges::distance(trainingSelections.begin(), std::ranges::find_if(trainingSelections, his))) + 1;
}

// With three places, place 3 passes and place 4 brings the message that all are full. With none,
// the message is about the ground's capacity instead.
bool IndividualTrainingScreen_DrillsViewModel::HasRoom(int place) const {
    if (place <= places) return true;
    ground.SayKey(places > 0 ? "individualtraining-drills-full" : "individualtraining-drills-capacity-low");
    return false;
}

void IndividualTrainingScreen_DrillsViewModel::OpenPanel() {
    selectPlayerPanel.Setup([this](int playerId) { return PlaceOf(playerId); },
                            [this](IndividualTraining::Slot slot) { Assign(std::move(slot)); });
}

void IndividualTrainingScreen_DrillsViewModel::choosePlayer() {
    if (!isRunning && HasRoom(PlaceOf(-1))) OpenPanel();
}

void IndividualTrainingScreen_DrillsViewModel::AutoSelectPlayer(int playerId) {
    // His own place is checked, not the next one, so somebody who already trains can be given
    // another drill even when all places are taken.
    if (isRunning || !HasRoom(PlaceOf(playerId))) return;
    OpenPanel();
    selectPlayerPanel.SelectPlayer(playerId);
}

// Nobody trains twice: a new drill takes the place of his old one.
void IndividualTrainingScreen_DrillsViewModel::Assign(IndividualTraining::Slot slot) {
    auto chosen = Chosen();
    // Found by the player object, not by the slot, since the panel may hand over a different slot
    // for the same player. Replacing it there keeps his place in the row.
    const auto known = std::ranges::find(chosen, slot->Player, [](const auto& each) { return each->Player; });
    if (known != chosen.end())
        *known = slot;
    else
        chosen.push_back(slot);
    trainingSelections.Show(std::move(chosen));
    training.PopulateAttribTraining(slot, slot->Drill->DrillType).Detach();
}

void IndividualTrainingScreen_DrillsViewModel::remove(IndividualTrainingPlayerSlot* tapped) {
    if (isRunning) return;
    auto chosen = Chosen();
    std::erase_if(chosen, [tapped](const auto& slot) { return slot.get() == tapped; });
    trainingSelections.Show(std::move(chosen));
}

void IndividualTrainingScreen_DrillsViewModel::boost(IndividualTrainingPlayerSlot* tapped) {
    // Find gives back a shared slot, which keeps it alive while the boost waits, even if its row
    // is removed meanwhile.
    if (auto slot = trainingSelections.Find(tapped)) Boost(std::move(slot)).Detach();
}

// Only now can the server tell what an injured player would learn.
Task<> IndividualTrainingScreen_DrillsViewModel::Boost(IndividualTraining::Slot slot) {
    co_await training.Boost(slot);
    if (slot->Drill) co_await training.PopulateAttribTraining(slot, slot->Drill->DrillType);
}

void IndividualTrainingScreen_DrillsViewModel::buildMore() {
    ground.OpenFacilities();
    ground.SayKey("individualtraining-drills-upgrade-facility");
}

Task<> IndividualTrainingScreen_DrillsViewModel::WatchAndTrain() {
    // Checked before the advert, so that nobody watches one for a training that would be turned
    // down. It passes true because the advert loosens the rules.
    if (isRunning || !training.ValidateTrainingSelection(Chosen(), true)) co_return;
    if (co_await adverts.ShowRewardedVideo(AdsController::RewardType::BoostIndividualTraining))
        co_await RunTraining(true);
}

Task<> IndividualTrainingScreen_DrillsViewModel::RunTraining(bool adBoosted) {
    auto trained = co_await training.RunTraining(Chosen(), adBoosted, false);
    if (!trained) co_return;
    RefreshSlots();
    // The manager may have gone elsewhere during the run; then the report isn't forced on him.
    if (!tabParams.TabController || !tabParams.TabController->IsSeen()) co_return;
    auto& tabs = *tabParams.TabController;
    tabs.SetTabInteractable(TabViewID::IndividualTrainingScreen_Report, true);
    tabs.SelectTab(TabViewID::IndividualTrainingScreen_Report, false);
    tabParams.TrainingDrills = *std::move(trained);
    // Shown directly with this record, because the screen's own callback would build a new one
    // without the results.
    navigator.ShowTab(tabs.container, TabViewID::IndividualTrainingScreen_Report, std::any(tabParams), {}, false);
}
