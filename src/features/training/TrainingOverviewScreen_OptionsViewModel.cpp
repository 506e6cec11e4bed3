/*
 * Offers the two ways into training, and shows for each when it goes on. The texts come from the
 * shared training ground, whose clock runs while this screen is shown.
 */
#include "TrainingOverviewScreen_OptionsViewModel.h"

using UIConstants::ScreenViewID;

TrainingOverviewScreen_OptionsViewModel::TrainingOverviewScreen_OptionsViewModel(BaseScreenView& view,
                                                                                 TrainingGround& ground, Looks& looks,
                                                                                 const UserState& user,
                                                                                 Navigator& navigator)
    : BaseScreenViewModel(view), ground(ground), navigator(navigator) {
    club.setBinding([&] { return looks.Club(user.GetUserId()); });
    // Before the first answer the "again" texts are empty too, which would read as free to train;
    // this tells the two cases apart.
    known.setBinding([&] { return ground.KnowsTheDay(); });
    teamAgain.setBinding([&] { return ground.TeamAgain(); });
    playersAgain.setBinding([&] { return ground.PlayersAgain(); });
}

Task<> TrainingOverviewScreen_OptionsViewModel::OnShown() {
    // Detached into the showing's tasks, because the loop never finishes by itself.
    ground.FollowTheDay().Detach(view.showingTasks);
    co_return;
}

void TrainingOverviewScreen_OptionsViewModel::openTeam() {
    navigator.ShowScreen(ScreenViewID::TeamTrainingScreen, UIConstants::TabViewID::TeamTrainingScreen_Drills).Detach();
}

void TrainingOverviewScreen_OptionsViewModel::openPlayers() {
    navigator.ShowScreen(ScreenViewID::IndividualTrainingScreen).Detach();
}
