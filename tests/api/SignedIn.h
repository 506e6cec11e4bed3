// A new player, signed in on a local server of his own, with every service that the game has.
#pragma once

#include "GameFixture.h"
#include "Services.h"
#include "States.h"
#include "http/IHTTPService.h"
#include "phone.h"
#include "registration.h"

class SignedIn {
public:
    // What lies above the services, a test registers itself.
    explicit SignedIn(const std::function<void(Scope&)>& registerMore = [](Scope&) {}) {
        RegisterState(scope);
        RegisterScreens(scope);
        RegisterPhone(scope);
        RegisterServices(scope);
        registerMore(scope);
        Get<IHTTPService>();  // is there before anybody signs in
        game.SignIn();
    }

    QString User() { return Get<IGameServerSystem>().CurrentSession().UserId(); }
    template <class Service> Service& Get() { return scope.Get<Service>(); }
    template <class T> T Wait(Task<T> task) { return Await(loop, std::move(task)); }

    QTemporaryDir folder;
    LocalServer server{DataFolder{folder.path()}};
    Game game{folder.path(), server.Address()};
    Scope& scope = *game.scope;
    MainLoop& loop = game.loop;
};
