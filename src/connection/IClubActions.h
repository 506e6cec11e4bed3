// What the connection asks of the floors above it, when a notification or a returned connection calls for it.
#pragma once

#include "task.h"

#include <QString>

class IClubActions {
public:
    virtual ~IClubActions() = default;
    // The player's own club and its players, from the server.
    virtual Task<> ReloadUsersClub() = 0;
    // Empty when there is no such club.
    virtual Task<QString> LoadClubName(QString clubId) = 0;
};

class IMatchActions {
public:
    virtual ~IMatchActions() = default;
    // False when it failed, which the player then knows.
    virtual Task<bool> JoinMatch(int fixtureId) = 0;
};
