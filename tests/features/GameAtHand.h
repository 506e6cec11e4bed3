// The whole game in its window, and the game server behind it in the test's hands.
#pragma once

#include "Game.h"
#include "World.h"
#include "test_window.h"
#include "testing.h"

class GameAtHand {
public:
    GameAtHand() {
        const ServerAddress& address = server.Address();
        game = std::make_unique<Game>(GameOptions{
            .folder = DataFolder{folder.path() + "/game"}, .server = address.http, .serverKey = address.key});
        player = std::make_unique<Person>(game->window);
        if (!WaitUntil(game->loop, [this] { return player->Find("upgrade") && !navigator().IsLoadingScreen(); }))
            qFatal("the game doesn't open");
        // The local server has a port of its own for them.
        Get<GameServerSettings>().socketAddress = address.socket;
    }

    template <class T> T& Get() { return game->root->Get<T>(); }
    Navigator& navigator() { return Get<Navigator>(); }
    template <class Message> void Publish(Message message) { Get<Broker<Message>>().Publish(message); }

    // On the server, and in the game as soon as it looks.
    void SetBalance(const char* currency, qint64 amount) {
        server.Change([&](World& world) {
            world.db.Run("UPDATE wallet SET amount = ? WHERE currency = ?", amount, QString(currency));
        });
        Await(game->loop, Get<IEconomySystem>().RefreshWallet());
    }
    int Balance(GWDConstants::CurrencyType currency) { return Get<UserState>().GetCurrencyAmount(currency); }

    LogRecorder log;
    QTemporaryDir folder;
    LocalServer server{DataFolder{folder.path() + "/server"}};
    std::unique_ptr<Game> game;
    std::unique_ptr<Person> player;
};
