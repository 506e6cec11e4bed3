// Turns the server's players into the game's. Both fail for a player whose status the game doesn't know.
#pragma once

#include "ServerMatches.h"
#include "players/Player.h"

namespace PlayerConverter {

std::shared_ptr<Player> Convert(const ServerTypes::Player& hydratedPlayer);
// What a match tells of a player: his shape, but neither his name nor his attributes.
std::shared_ptr<Player> Convert(const ServerTypes::MatchPlayer& hydratedPlayer);
// As many places as there are players, of which the first ones are filled.
std::vector<std::shared_ptr<Player>> ConvertPlayers(const std::vector<ServerTypes::Player>& hydratedPlayers,
                                                    int maxCount);
PlayerAttributes Convert(ServerTypes::PlayerAttributes attributes);

}  // namespace PlayerConverter
