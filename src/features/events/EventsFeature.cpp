/*
 * Registers EventServices and TimedEvents as singles in the root scope, so that both event screens
 * share one errand state, and ties each screen's view model to its view path.
 */
#include "EventsFeature.h"

#include "EventLeaderboardScreenViewModel.h"
#include "EventsScreenViewModel.h"
#include "UIRegistry.h"

using UIConstants::ScreenViewID;

void RegisterEvents(Scope& root) {
    root.Single<EventServices>();
    root.Single<TimedEvents>();
    auto& registry = root.Get<UIRegistry>();
    registry.RegisterDependency<EventsScreenViewModel>(ScreenViewID::EventsScreen, "Events/EventsScreen");
    registry.RegisterDependency<EventLeaderboardScreenViewModel>(ScreenViewID::EventLeaderboardScreen,
                                                                 "Events/EventLeaderboardScreen");
}
