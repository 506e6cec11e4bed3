// A new player's way into the game, for tests that begin there.
#pragma once

#include "AssistantManagerNotificationHandlerViewModel.h"
#include "Founding.h"
#include "Game.h"
#include "Navigator.h"
#include "ServerClubs.h"
#include "TutorialsScriptableObject.h"
#include "datapacks/IDataPackRepository.h"
#include "gameworld/IGameWorldRepository.h"
#include "messages/ClubMessages.h"
#include "testing.h"

inline Task<> FoundClub(Scope* game) {
    const auto& inventory = game->Get<InventoryState>();
    const auto kit = inventory.GetUsersKits().at(0), away = inventory.GetUsersKits().at(1);
    const auto badge = inventory.GetUsersBadges().at(0);
    co_await game->Get<IGameWorldRepository>().RegisterUserAndClub("Ida Brandt", "Tarnmoor",
                                                                   game->Get<UserState>().GetUserId(), {}, {}, {}, kit,
                                                                   away, badge, {"Fellside", "#0f5943"});
    game->Get<IDataPackRepository>().ChooseDefaultDataPack();
    game->Get<GlobalSettingsScriptable>().showDatapackModalOnLaunch = false;
    game->Get<Founding>().Finish();
    game->Get<Broker<ClubCreatedEvent>>().Publish({});
}

// The assistant manager's notes would lie over what the test presses.
inline void DismissNotes(Scope& game) {
    auto& notes = game.Get<AssistantManagerNotificationHandlerViewModel>();
    const auto& shown = *notes.popupsPart();
    while (shown.Count())
        notes.dismiss(shown.data(shown.index(0), Qt::UserRole).value<AssistantManagerNotificationUI*>());
}

// Until the game's own first screen is there: founds a club where there is none, and closes what greets the player.
inline bool EnterGame(Game& game) {
    using enum UIConstants::ScreenViewID;
    const auto wizard = [&] { return game.root->Get<Navigator>().GetTopScreenID() == ClubCreationManagerNameScreen; };
    const auto arrived = [&] {
        game.root->Get<TutorialsScriptableObject>().skipOnboardingTutorial = true;  // a test asks for the tour itself
        auto& navigator = game.root->Get<Navigator>();
        if (navigator.IsLoadingScreenOrModal()) return false;
        if (navigator.GetModalCount()) navigator.CloseAllModals();
        return !navigator.GetModalCount() && navigator.GetTopScreenID() != None;
    };
    if (!WaitUntil(game.loop, arrived)) return false;
    if (wizard()) {
        Await(game.loop, FoundClub(game.root.get()));
        if (!WaitUntil(game.loop, [&] { return arrived() && !wizard(); })) return false;
    }
    DismissNotes(*game.root->Get<Navigator>().CurrentLifetimeScope());
    return true;
}
