// Every club and squad of the game: from the server, as the player edits them, and what the screens ask about them.
#pragma once

#include "task.h"

#include <QColor>
#include <QString>
#include <array>
#include <optional>

namespace GameServices {
struct Badge;
struct Kit;
}  // namespace GameServices
namespace ServerTypes {
struct Stadium;
}
namespace Helpers {
enum class TacticsUsage;
}
struct ClubData;
struct Player;
struct SponsorData;
enum class TacticsInstructionRole : int;
enum class TacticsInstructionType : int;

enum class PositionRatingArea { Defence, Midfield, Attack };

// A club's id is its manager's user id. Ids that no manager has are computers' clubs.
class IClubRepository {
public:
    using Club = std::shared_ptr<ClubData>;
    using BadgeCallback = std::function<void(const QString& badgeId)>;
    using KitsCallback = std::function<void(const std::array<QString, 2>& kits)>;  // home and away

    virtual ~IClubRepository() = default;

    virtual Club GetUsersClub() = 0;  // nothing until it is loaded
    // From the server, each time.
    virtual Task<Club> Get(QString id) = 0;
    // In one request. Nothing after a failure, which is logged.
    virtual Task<std::optional<std::vector<Club>>> GetClubs(std::vector<QString> clubIds) = 0;
    virtual Task<Club> RegisterUserAndClub(QString managerName, QString clubName, QString userId,
                                           GameServices::Badge badge, GameServices::Kit homeKit,
                                           GameServices::Kit awayKit, ServerTypes::Stadium stadium) = 0;
    // Both load the squad of a club that the game knows. The first lets the server choose one where there is none yet;
    // the second then fails with a NotFoundException.
    virtual Task<Club> InitialiseSquad(QString clubId) = 0;
    virtual Task<Club> GetSquad(QString clubId, bool hydrated) = 0;
    // The ids of all players of the club; nothing when the server has no list.
    virtual Task<std::optional<std::vector<int>>> GetClubsPlayers(QString clubId) = 0;
    virtual Task<bool> SellPlayer(int playerID) = 0;

    // Edits of the player's own squad. They show at once; what the server refuses is put back.
    virtual Task<> SetFormation(QString formation) = 0;
    virtual Task<> SetRole(TacticsInstructionRole role, int playerID) = 0;
    virtual Task<> SetInstruction(TacticsInstructionType type, QString instruction) = 0;
    virtual Task<> SwapWithSquadPlayer(int lineupIndex, int playerID) = 0;
    virtual Task<> SwapPlayersInLineUp(int sourceLineUpIndex, int sourcePlayerID, int destinationLineUpIndex,
                                       int destinationPlayerID) = 0;
    // The server's name of the role: "free_kicks_left".
    virtual QString ConvertTacticsInstructionRoleToCamelCase(TacticsInstructionRole role) const = 0;

    // The reason is for the player to read.
    virtual bool IsClubLineupValid(const QString& clubID, QString& reason) = 0;
    virtual bool PositionsCanSwap(QString& failureReason, const QString& clubID, int playerAID, int playerBID,
                                  Helpers::TacticsUsage playerATacticsArea, Helpers::TacticsUsage playerBTacticsArea,
                                  bool playerASubbedOff = false, bool playerBSubbedOff = false,
                                  bool playerASentOff = false, bool playerBSentOff = false) = 0;

    virtual Task<QString> GetName(QString clubId) = 0;
    virtual Task<QString> GetManagerName(QString clubId) = 0;
    virtual Task<> GetBadge(QString userId, BadgeCallback callback) = 0;
    virtual Task<> GetKits(QString userId, KitsCallback callback) = 0;
    virtual QColor GetPrimaryColour(const QString& clubID, bool isHome) = 0;
    // Loads those that the game doesn't know yet. An id that the server doesn't know either becomes a computer's club.
    virtual Task<> GetBulkClubs(std::vector<QString> clubIds, QString botTeamName) = 0;
    virtual std::vector<QString> RemoveDuplicates(const std::vector<QString>& myList) const = 0;
    virtual void CreateBotTeamFromUsersClub(const QString& clubId, const QString& botTeamName) = 0;

    virtual std::vector<int> GetKeyPlayers(const QString& clubID) = 0;  // the best three of the line-up
    // Not a number where nobody plays.
    virtual float GetOverallPositionRatingForLineup(PositionRatingArea area, const QString& clubID) = 0;
    virtual std::shared_ptr<Player> GetClubsBestPlayer(const QString& clubId) = 0;
    virtual int GetAverageRating(const QString& clubID) = 0;
    // Into the club's record. Failures are only logged.
    virtual Task<> GetPerformanceSummary(QString clubId) = 0;
    virtual Task<> GetClubsSeasonSummary(QString clubId) = 0;

    virtual Task<> SaveName(QString clubId, QString name) = 0;
    virtual Task<> SaveStadiumName(QString clubId, QString stadiumName) = 0;
    virtual void SignSponsor(const QString& clubID, const std::shared_ptr<SponsorData>& sponsorData, int slotID) = 0;
    virtual void RemoveSponsor(const QString& clubID, int slotID) = 0;
    virtual Task<> DeleteUsersAndClubs() = 0;
    // The whole line-up at once; false when the server refuses.
    virtual Task<bool> RestoreFitness(QString clubId) = 0;
    virtual Task<bool> RestoreMorale(QString clubId) = 0;
    virtual Task<bool> RecoverInjuries(QString clubId) = 0;
    virtual Task<bool> RecoverSuspensions(QString clubId) = 0;
};
