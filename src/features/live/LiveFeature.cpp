/*
 * Ties the live match's screen, its tabs and its closing modal to their view models and to the
 * path of each page, and puts the objects that one match shares into that match's scope. The two
 * functions work on different scopes: the registry is fetched from the root, while the singles
 * belong to a match. The screen's view model takes objects from both registrations, so both have
 * to be done before it is made.
 */
#include "LiveFeature.h"

#include "EndOfMatchModalViewModel.h"
#include "MatchDayScreenViewModel.h"
#include "MatchDayTabs.h"
#include "UIRegistry.h"

using UIConstants::TabViewID;

void RegisterLive(Scope& root) {
    auto& registry = root.Get<UIRegistry>();
    registry.RegisterDependency<MatchDayScreenViewModel, Scoped<CommentaryBarComponent>, Scoped<MatchVoice>,
                                Scoped<MatchFinish>>(UIConstants::ScreenViewID::MatchDayScreen, "Live/MatchDayScreen");
    registry.RegisterTabDependencyWithData<MatchDayScreen_OverviewViewModel, Scoped<MatchDayTimeline>,
                                           Scoped<QuickSubs>, Scoped<MatchDayPitchUIComponent>>(
        TabViewID::MatchDayScreen_Overview, "Live/MatchDayScreen_Overview");
    registry.RegisterTabDependencyWithData<MatchDayScreen_MatchStatsViewModel>(TabViewID::MatchDayScreen_MatchStats,
                                                                               "Live/MatchDayScreen_MatchStats");
    registry.RegisterTabDependencyWithData<MatchDayScreen_RatingsViewModel, Scoped<MatchDayPitchUIComponent>>(
        TabViewID::MatchDayScreen_Ratings, "Live/MatchDayScreen_Ratings");
    registry.RegisterTabDependencyWithData<MatchDayScreen_TacticsViewModel, Scoped<TacticsComponent>>(
        TabViewID::MatchDayScreen_Tactics, "Live/MatchDayScreen_Tactics");
    registry.RegisterTabDependencyWithData<MatchDayScreen_TimelineViewModel, Scoped<MatchDayTimeline>>(
        TabViewID::MatchDayScreen_Timeline, "Live/MatchDayScreen_Timeline");
    registry.RegisterModalDependencyWithData<EndOfMatchModalViewModel>(UIConstants::ModalViewID::EndOfMatchModal,
                                                                       "Live/EndOfMatchModal");
}

// The constructor of MatchDayScreenViewModel asks for all three by reference. As singles they are
// one object for the whole match.
void RegisterLiveOfMatch(Scope& match) {
    match.Single<MatchBoard>();
    match.Single<HighlightsReplay>();
    match.Single<MatchDayScreenViewModel::Neighbours>();
}
