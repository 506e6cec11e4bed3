/*
 * Registers the view model and the page of the news feed under its screen.
 */
#include "NewsFeature.h"

#include "NewsFeedScreenViewModel.h"
#include "UIRegistry.h"

void RegisterNews(UIRegistry& registry) {
    registry.RegisterDependency<NewsFeedScreenViewModel>(UIConstants::ScreenViewID::NewsFeedScreen,
                                                         "News/NewsFeedScreen");
}
