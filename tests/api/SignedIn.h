// A new player, signed in on a local server of his own, with every service that the game has.
#pragma once

#include "Connection.h"
#include "GameServerSettings.h"
#include "IGameServerSystem.h"
#include "LocalServer.h"
#include "MetaGameSystems.h"
#include "RPCService.h"
#include "Services.h"
#include "States.h"
#include "registration.h"
#include "testing.h"

class SignedIn {
public:
    explicit SignedIn(Clock& clock = ownClock) {
        const auto& local = server.Address();
        address = {local.http, local.socket, local.key.toUtf8()};
        root->Instance(data);
        root->Instance(loop);
        root->Instance(address);
        root->Instance<Notice, IErrorNotice>(notice);
        root->Instance<Clock>(clock);
        root->Single<Preferences>();
        RegisterState(*root);
        RegisterScreens(*root);
        RegisterConnection(*root);
        RegisterServices(*root);
        SignIn();
    }

    // Also after the server's clock has moved on, which ends a session.
    void SignIn() {
        auto& system = Get<IGameServerSystem>();
        system.SetSession(Wait(system.Client().AuthenticateDevice("test-device", true, {})));
    }
    QString User() { return Get<IGameServerSystem>().CurrentSession().UserId(); }
    qint64 Balance(const char* currency) {
        Wait(Get<IEconomySystem>().RefreshWallet());
        return Get<IEconomySystem>().GetWallet().at(currency);
    }

    template <class Service> Service& Get() { return root->Get<Service>(); }
    template <class T> T Wait(Task<T> task) { return Await(loop, std::move(task)); }
    // Why the task failed, or nothing.
    template <class T> QString FailureOf(Task<T> task) {
        try {
            Wait(WithoutResult(std::move(task)));
            return {};
        } catch (const std::exception& error) {
            return error.what();
        }
    }

    QTemporaryDir folder;
    DataFolder data{folder.path()};
    LocalServer server{data};
    MainLoop loop;

private:
    static inline Clock ownClock;
    struct Notice : IErrorNotice {
        void Show(const QString& text) override { EngineLog.Error(text); }
    } notice;
    GameServerSettings address;
    std::shared_ptr<Scope> root = Scope::Root();  // goes first
};
