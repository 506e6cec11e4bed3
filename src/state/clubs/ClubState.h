// All clubs that the game has met, and what the player enters to found his own.
#pragma once

#include "clubs/BotIdentities.h"
#include "clubs/ClubData.h"
#include "core/BaseState.h"
#include "helpers/Helpers.h"

struct InventoryItem;
struct SponsorData;
class ClubDataGenerator;

struct ClubCreationData {
    Reactive<QString> clubName, managerName;
    Reactive<std::shared_ptr<InventoryItem>> homeKitItem, badgeItem, awayKitItem;
};

struct ClubStateData : BaseData {
    ReactiveSerialisableDictionary<QString, std::shared_ptr<ClubData>> Clubs;  // by ClubID
    ClubCreationData CreationData;                                             // not kept in files

    FIELDS(Saving, Clubs)
};

// A player's club has his user id as its ClubID, so both kinds of id find it. Changes to a club that the state doesn't
// hold, or to a squad that isn't loaded, do nothing but log.
class ClubState : public State<ClubStateData>, public BotIdentities {
public:
    explicit ClubState(const Clock& clock) : clock(clock) {}

    // What was entered to found a club stays.
    void ResetData() override { data.Clubs.Clear(); }

    std::shared_ptr<ClubData> GetClubByID(const QString& clubId, bool createIfNull = false);
    std::shared_ptr<ClubData> GetClubByUserID(const QString& userId) { return GetClubByID(userId); }
    QString GetName(const QString& clubId) const;  // none until it is known
    bool HasClub(const QString& clubId) const { return data.Clubs.ContainsKey(clubId); }
    bool UserHasClubs(const QString& userId) const { return HasClub(userId); }
    // A new record that the state doesn't hold yet.
    static std::shared_ptr<ClubData> CreateEmpty(const QString& clubId, bool isBot);
    // Replaces the one that the state holds.
    void AddClub(const std::shared_ptr<ClubData>& club) { UpdateClub(club); }
    void UpdateClub(const std::shared_ptr<ClubData>& club) { data.Clubs.Set(club->ClubID, club); }
    void RemoveClubsByID(const QString& clubId) { data.Clubs.Remove(clubId); }
    void RemoveClubsByUserID(const QString& userId) { RemoveClubsByID(userId); }
    void UpdateClubCosmetics(const QString& clubId, const QString& clubName, const QString& managerName,
                             const QString& badgeId, const QString& homeKitId, const QString& awayKitId);
    void UpdateAllClubsLeagueID(int leagueId);

    std::vector<int> GetFixturesByClubID(const QString& clubId) const;
    void AddFixtureID(const QString& clubId, int fixtureId, Moment kickOff);
    std::vector<Performance::Form> GetFormByClubID(const QString& clubId) const;

    std::shared_ptr<Squad> GetSquads(const QString& clubId) const;
    void SetSquad(const std::shared_ptr<Squad>& squad, const QString& clubId);
    // Copies the squad's average ratings to the club. A 0 says that there is none yet.
    void SetRating(const Squad& squad, const QString& clubId);
    // For a player who is sold. Fails with std::runtime_error for one who isn't a reserve of the club.
    bool RemovePlayerFromClub(const QString& clubId, int playerId);

    // Without an offer the slot stands empty.
    void SignSponsor(const QString& clubId, const std::shared_ptr<SponsorData>& offer, int slotId);
    void RemoveSponsor(const QString& clubId, int slotId);

    // By slot.
    std::vector<int> GetLineupPlayerIDs(const QString& clubId) const;
    std::vector<int> GetPlayerIDs(const QString& clubId) const;
    // The reserves alone, whatever the name says.
    std::vector<int> GetAllSquadPlayers(const QString& clubId) const;
    void SetPlayerLineUpPosition(const QString& clubId, int lineUpIndex, int playerId);
    void SwapPlayersInLineUp(const QString& clubId, int sourceIndex, int sourcePlayerId, int destinationIndex,
                             int destinationPlayerId);
    // -1, and a line in the log, for a slot that nobody has.
    int GetPlayerIdByLineUpIndex(const QString& clubId, int lineUpIndex) const;
    // -1 for a slot that nobody has, and for a player without one.
    int GetPlayerAtLineupIndex(const QString& clubId, int lineUpIndex) const;
    int GetPlayerLineupIndex(const QString& clubId, int playerId) const;
    // Fails with std::runtime_error for a player who isn't the club's.
    Helpers::TacticsUsage GetTacticsUsageForPlayer(const QString& clubId, int playerId) const;
    static bool PlayerNotOnPitch(Helpers::TacticsUsage usage);

    QString GetFormation(const QString& clubId) const;
    void SetFormation(const QString& clubId, const QString& formation);
    // -1 while nobody has the role.
    int GetRolePlayer(const QString& clubId, TacticsInstructionRole role) const;
    void SetRole(const QString& clubId, TacticsInstructionRole role, int playerId);
    QString GetInstruction(const QString& clubId, TacticsInstructionType type) const;
    void SetInstruction(const QString& clubId, TacticsInstructionType type, const QString& instruction);

    // Ten sample clubs instead of all that the state holds.
    void CreateRandomData10(ClubDataGenerator& generator);

private:
    std::shared_ptr<ClubData> Known(const QString& clubId) const;
    std::shared_ptr<Squad> KnownSquad(const QString& clubId) const;

    const Clock& clock;
};
