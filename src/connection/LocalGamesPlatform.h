// Stands in for the games platform where there is none: each device has one player, who is always signed in.
#pragma once

#include "IGamesPlatform.h"
#include "SessionStore.h"
#include "random.h"

#include <QCryptographicHash>

class LocalGamesPlatform : public IGamesPlatform, public TaskOwner {
public:
    explicit LocalGamesPlatform(const SessionStore& store) : store(store) {}
    Task<SignInStatus> SignInAutomatically() override { co_return SignInStatus::Success; }
    Task<SignInStatus> SignInManually() override { co_return SignInStatus::Success; }
    // Not the device's id itself, with which anyone could sign in.
    QString PlayerId() const override {
        return QCryptographicHash::hash(store.DeviceId().toUtf8(), QCryptographicHash::Sha256).toHex().left(16);
    }
    QString PlayerName() const override { return "Manager"; }
    // The local server takes what stands before the dot for the player.
    Task<QString> RequestServerToken() override { co_return PlayerId() + "." + NewId(); }

private:
    const SessionStore& store;
};
