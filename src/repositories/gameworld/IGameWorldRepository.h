// A club's place in the game world: its season, its competitions and everything that the game knows of them.
#pragma once

#include "task.h"

#include <QString>

namespace GameServices {
struct Badge;
struct Kit;
}  // namespace GameServices
namespace ServerTypes {
struct Stadium;
}
struct ClubData;
struct InventoryItem;

// Failures are passed on: the start and the founding of a club decide what the player sees.
class IGameWorldRepository {
public:
    using Club = std::shared_ptr<ClubData>;

    virtual ~IGameWorldRepository() = default;
    // Founds the player's club and takes it into the game world.
    virtual Task<> RegisterUserAndClub(QString managerName, QString clubName, QString userId, GameServices::Badge badge,
                                       GameServices::Kit homeKit, GameServices::Kit awayKit,
                                       std::shared_ptr<InventoryItem> homeKitItem,
                                       std::shared_ptr<InventoryItem> awayKitItem,
                                       std::shared_ptr<InventoryItem> badgeItem, ServerTypes::Stadium stadium) = 0;
    // Season, players, table, fixtures and cups of the player's club. What was known of other competitions goes.
    virtual Task<> InitialiseClub(QString clubId) = 0;
    // Which day of the season it is, by the fixtures that the game knows.
    virtual void CalculateMatchDay() = 0;
    // Each yields the club as the game knows it, and nothing for one that it doesn't.
    virtual Task<Club> JoinCoreGameWorld(QString clubId) = 0;
    virtual Task<Club> GetClubGameWorld(QString clubId) = 0;
    virtual Task<Club> GetClubCompetitions(QString clubId) = 0;
    virtual Task<Club> GetOrJoinGameWorld(QString clubId) = 0;
    // How far the season has come, for the record of a club that plays in it.
    virtual Task<> GetSeasonStatus(int seasonId, QString clubId) = 0;
    // The manager has read his season's yearbook, which needn't open by itself any more. This device remembers it.
    virtual void FinishSeason() = 0;
};
