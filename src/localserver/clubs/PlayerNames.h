// Who the players are called. A player's id in data packs gives the same invented person for ever.
#pragma once

#include <QString>

struct PlayerName {
    QString forename, surname;
    const char* country;  // three letters
};
PlayerName NameOf(int dataId);
