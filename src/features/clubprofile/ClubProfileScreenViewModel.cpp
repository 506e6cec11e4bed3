/*
 * Shows the profile of one club and decides which of its tabs are open to view. OnShown settles
 * the club id first, since the title, the active tabs and the data handed to them depend on it.
 * Then it sets up the tabs and picks the achievements if some wait to be claimed.
 */
#include "ClubProfileScreenViewModel.h"

using enum UIConstants::TabViewID;

ClubProfileScreenViewModel::ClubProfileScreenViewModel(BaseScreenView& view, Navigator& navigator,
                                                       const UserState& user, ClubState& clubs,
                                                       const ObjectivesState& objectives)
    : BaseScreenViewModel(view),
      navigator(navigator),
      user(user),
      tabs(view, {{ClubProfile_Information, "club", true},
                  {ClubProfile_Squad, "squad", true},
                  {ClubProfile_Achievements, "achievements", true},
                  {ClubProfile_History, "history", true}}) {
    title.setBinding([this, &clubs] { return clubs.GetName(clubId); });
    tabs.Find(ClubProfile_Achievements)->count.setBinding([&objectives] {
        return objectives.GetData().UnclaimedCount[ObjectiveType::Achievement]->Get();
    });
}

Task<> ClubProfileScreenViewModel::OnShown(QString id) {
    SetViewModelData({});  // who names no club next time sees his own
    clubId = id.isEmpty() ? user.GetUserId() : id;
    // Both tabs tell of the signed-in manager alone, so they are switched off for any other club.
    for (const auto tab : {ClubProfile_Achievements, ClubProfile_History})
        tabs.SetTabActive(tab, clubId == user.GetUserId());
    // Asking for his own club by its id doesn't count: the detour to the achievements is for a
    // call without one.
    const bool isCalled = id.isEmpty() && tabs.Find(ClubProfile_Achievements)->count > 0;  // to one that pays
    tabs.Initialize(
        [this](auto tab, auto appearance, const std::any&) {
            // The id goes to tabs opened with a string, and others get an empty value. It is read
            // when the tab is shown, not when this lambda is made.
            const bool tellsOfClub = OpenedWith<QString>::Have(tab);
            navigator.ShowTab(tabs.container, tab, tellsOfClub ? std::any(clubId.value()) : std::any(), appearance);
        },
        navigator, !isCalled);
    if (isCalled) tabs.SelectTab(ClubProfile_Achievements);
    navigator.CloseAllModals();
    co_return;
}
