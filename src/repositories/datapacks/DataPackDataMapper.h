// Reads a data pack and gives the players their names and photos from it.
#pragma once

#include "players/PlayerState.h"

class DataPackDataMapper {
public:
    using Players = std::vector<ServerTypes::HydratedDataPackPlayerdata>;

    explicit DataPackDataMapper(PlayerState& players) : players(players) {}
    // Nothing, and a line in the log, for a document that is no pack. The current pack then stays.
    std::optional<Players> Populate(const QByteArray& document);

private:
    PlayerState& players;
};
