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

// What the server tells of a squad's players and of those on offer alike.
template <class From> void CopyCard(const From& from, Player& to) {
    to.PlayerDataId = to.DataPackPlayerId = from.PlayerDataId;
    to.InceptionType = from.InceptionType;
    to.Position = from.Position;
    to.MultiPosition = from.MultiPosition;
    to.AdvPosition = from.AdvPosition;
    to.Rating = from.Rating;
    to.Value = from.Value;
    to.Age = from.Age;
    to.Forename = from.Forename;
    to.Surname = from.Surname;
    to.PhotoFileName = from.PhotoFileName;
    to.CountryID = from.CountryId;
    to.Height = from.Height;
    to.Weight = from.Weight;
    to.Foot = from.Foot;
    to.SkinColour = from.SkinColour;
    to.HairColour = from.HairColour;
    to.HairStyle = from.HairStyle;
    to.FacialHair = from.FacialHair;
}

}  // namespace PlayerConverter
