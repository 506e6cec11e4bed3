// A new player's way into the game, for tests that begin there.
#pragma once

#include "Founding.h"
#include "Game.h"
#include "Navigator.h"
#include "ServerClubs.h"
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

// Until the game's own first screen is there: founds a club where there is none, and closes what greets the player.
inline bool EnterGame(Game& game) {
    using enum UIConstants::ScreenViewID;
    const auto wizard = [&] { return game.root->Get<Navigator>().GetTopScreenID() == ClubCreationManagerNameScreen; };
    const auto arrived = [&] {
        auto& navigator = game.root->Get<Navigator>();
        if (navigator.IsLoadingScreenOrModal()) return false;
        if (navigator.GetModalCount()) navigator.CloseAllModals();
        return !navigator.GetModalCount() && navigator.GetTopScreenID() != None;
    };
    if (!WaitUntil(game.loop, arrived)) return false;
    if (!wizard()) return true;
    Await(game.loop, FoundClub(game.root.get()));
    return WaitUntil(game.loop, [&] { return arrived() && !wizard(); });
}
