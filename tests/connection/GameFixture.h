// The game's own link to a game server, from one start of the game to the next.
#pragma once

#include "Connection.h"
#include "GameServerSettings.h"
#include "GameServerSystem.h"
#include "LocalServer.h"
#include "MetaGameSystems.h"
#include "RPCService.h"
#include "scope.h"
#include "testing.h"

// One object is one start of the game. What lasts between starts lies in the folder, so a second
// Game on the same path finds the session the first one saved.
struct Game {
    struct Notice : IErrorNotice {
        void Show(const QString&) override {}
    };
    MainLoop loop;
    Clock clock;
    DataFolder folder;
    Preferences preferences{folder};
    GameServerSettings settings;
    Notice notice;
    // Declared last, so it goes first, while the loop, clock and settings its services were given
    // still exist.
    std::shared_ptr<Scope> scope = Scope::Root();

    Game(const QString& path, const ServerAddress& server)
        : folder{path}, settings{server.http, server.socket, server.key.toUtf8()} {
        RegisterConnection(*scope);
        scope->Single<Broker<ApiResponseExceptionEvent>>();
        scope->Single<Broker<NotificationMessage>>();
        scope->Single<Broker<StreamEvent>>();
        scope->Single<Broker<WifiConnectionStatusChanged>>();
        scope->Instance(loop);
        scope->Instance(clock);
        scope->Instance(folder);
        scope->Instance(preferences);
        scope->Instance(settings);
        scope->Instance<Notice, IErrorNotice>(notice);
    }
    IGameServerSystem& System() { return scope->Get<IGameServerSystem>(); }
    IRPCService& Gateway() { return scope->Get<IRPCService>(); }

    // The session goes to two places: the system uses it for calls from now on, and the store
    // keeps it for the next start.
    void SignIn() {
        auto& store = scope->Get<SessionStore>();
        const auto session = Await(loop, System().Client().AuthenticateDevice(store.DeviceId(), true, {}));
        System().SetSession(session);
        store.Save(session);
    }
    qint64 Cash() {
        // Asks the server first, since the wallet held here may date from before the last grant.
        Await(loop, scope->Get<IEconomySystem>().RefreshWallet());
        return scope->Get<IEconomySystem>().GetWallet().at("cash");
    }
};
