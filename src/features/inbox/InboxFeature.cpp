/*
 * Registers the inbox page with the interface, and the pop-ups and the message writer with the
 * game's scope.
 */
#include "InboxFeature.h"

#include "AMMessageHandler.h"
#include "AssistantManagerNotificationHandlerViewModel.h"
#include "AssistantManagerScreenViewModel.h"
#include "UIRegistry.h"

void RegisterInbox(UIRegistry& registry) {
    registry.RegisterDependency<AssistantManagerScreenViewModel>(UIConstants::ScreenViewID::AssistantManagerScreen,
                                                                 "Inbox/AssistantManagerScreen");
}

void RegisterInboxOfGame(Scope& game) {
    // AMMessageHandler keeps a reference to these sources, so they are held as a single object in
    // the same scope.
    game.Single<AMMessageSources>();
    game.EntryPoint<AssistantManagerNotificationHandlerViewModel>();
    game.EntryPoint<AMMessageHandler>();
}
