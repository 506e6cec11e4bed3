/*
 * Ties the ids of the club screens, tabs and modals to the view models that run them and to the
 * names of their pages. The rest of the program opens these by id through the navigator, as the
 * profile screen does with its tabs. Two view models may share one page, and one view model may
 * serve several ids.
 */
#include "ClubProfileFeature.h"

#include "ClubCreationScreenViewModel.h"
#include "ClubPickerModals.h"
#include "ClubProfileScreenViewModel.h"
#include "ClubProfile_AchievementsTabViewModel.h"
#include "ClubProfile_HistoryTabViewModel.h"
#include "ClubProfile_InformationTabViewModel.h"
#include "ClubProfile_SquadTabViewModel.h"
#include "UIRegistry.h"
#include "analytics.h"

using UIConstants::ModalViewID;
using UIConstants::ScreenViewID;
using UIConstants::TabViewID;

namespace {

// A room of the profile in which nothing is on show yet.
class EmptyTabViewModel : public BaseTabViewModel {
public:
    // Does nothing beyond its base, which is enough for a tab without data.
    explicit EmptyTabViewModel(BaseTabView& view) : BaseTabViewModel(view) {}
};

}  // namespace

// Has to run before one of these ids is opened, since it is here that an id gets its view model
// and page.
void RegisterClubProfile(UIRegistry& registry) {
    registry.RegisterDependency<ClubProfileScreenViewModel>(ScreenViewID::ClubProfileScreen,
                                                            "ClubProfile/ClubProfileScreen");
    registry.RegisterDependency<ClubCreationScreenViewModel>(ScreenViewID::ClubCreationScreen,
                                                             "ClubProfile/ClubCreationScreen");
    // The two extra types are those that the constructor of this view model takes by reference,
    // the sources of its facts and the cosmetics.
    registry.RegisterTabDependencyWithData<ClubProfile_InformationTabViewModel, Scoped<ClubInformationSources>,
                                           Scoped<ClubCosmetics>>(TabViewID::ClubProfile_Information,
                                                                  "ClubProfile/InformationTab");
    registry.RegisterTabDependencyWithData<ClubProfile_SquadTabViewModel, Scoped<Formation>, Scoped<SquadTable>>(
        TabViewID::ClubProfile_Squad, "ClubProfile/ClubSquadTab");
    // Registered in the same way as the tabs that are given a club id, though its OnShown takes
    // none.
    registry.RegisterTabDependencyWithData<ClubProfile_AchievementsTabViewModel>(TabViewID::ClubProfile_Achievements,
                                                                                 "ClubProfile/AchievementsTab");
    registry.RegisterTabDependencyWithData<ClubProfile_HistoryTabViewModel>(TabViewID::ClubProfile_History,
                                                                            "ClubProfile/HistoryTab");
    // These four share one view model and one page. They aren't in the list of tabs that the
    // profile screen builds, so registering them alone doesn't put them on it.
    for (const auto tab : {TabViewID::ClubProfile_Inventory, TabViewID::ClubProfile_TrophyCabinet,
                           TabViewID::ClubProfile_Records, TabViewID::ClubProfile_Clan})
        registry.RegisterTabDependencyWithData<EmptyTabViewModel>(tab, "ClubProfile/EmptyTab");
    // The kit picker and the badge picker below use the same page. The page tells them apart by
    // the kits flag, which the kit picker sets in its constructor.
    registry.RegisterModalDependencyWithData<ClubKitPickerModalViewModel>(ModalViewID::ClubKitPickerModal,
                                                                          "ClubProfile/ClubPickerModal");
    registry.RegisterModalDependencyWithData<ClubLogoPickerModalViewModel>(ModalViewID::ClubLogoPickerModal,
                                                                           "ClubProfile/ClubPickerModal");
}
