/*
 * One object answers for clubs, squads, line-ups, ratings and names, and its methods are spread
 * over several source files that share the same references. Requests go out through the service
 * and the other repositories, replies enter the state through the mappers, and the checks and
 * ratings read that state. Edits of the user's squad take another way: they go through Edit to
 * SquadEdits. The class has no list of clubs or players among its fields; those live in the state
 * objects.
 */
#pragma once

#include "IClubActions.h"
#include "clubs/ClubDataMappers.h"
#include "clubs/ClubService.h"
#include "clubs/IClubRepository.h"
#include "clubs/SquadEdits.h"
#include "economy/InventoryState.h"
#include "localizer.h"
#include "objectives/IObjectivesRepository.h"
#include "players/IPlayerRepository.h"
#include "players/PlayerState.h"
#include "user/IUserRepository.h"
#include "user/UserState.h"

class ClubRepository : public IClubRepository, public IClubActions, public TaskOwner {
public:
    // Everything passed in is kept by reference and must outlive this object, waiting tasks
    // included.
    ClubRepository(IClubService& service, IUserRepository& userRepository, IPlayerRepository& playerRepository,
                   IObjectivesRepository& objectives, SquadEdits& edits, ClubState& clubs, PlayerState& players,
                   UserState& users, const InventoryState& inventory, ILocalizer& texts, const Clock& clock);

    // ClubRepository.cpp: from the server into the state
    Club GetUsersClub() override { return clubs.GetClubByUserID(users.GetUserId()); }
    // Throws for an empty id and for a reply without a club, and passes on what the request
    // throws.
    Task<Club> Get(QString id) override;
    Task<std::optional<std::vector<Club>>> GetClubs(std::vector<QString> clubIds) override;
    Task<Club> RegisterUserAndClub(QString managerName, QString clubName, QString userId, GameServices::Badge badge,
                                   GameServices::Kit homeKit, GameServices::Kit awayKit,
                                   ServerTypes::Stadium stadium) override;
    Task<Club> InitialiseSquad(QString clubId) override;
    // Throws before any request when the club isn't in the state.
    Task<Club> GetSquad(QString clubId, bool hydrated) override;
    Task<std::optional<std::vector<int>>> GetClubsPlayers(QString clubId) override;
    Task<bool> SellPlayer(int playerID) override;
    Task<> ReloadUsersClub() override;

    // ClubTactics.cpp: the player's own squad
    Task<> SetFormation(QString formation) override;
    Task<> SetRole(TacticsInstructionRole role, int playerID) override;
    Task<> SetInstruction(TacticsInstructionType type, QString instruction) override;
    Task<> SwapWithSquadPlayer(int lineupIndex, int playerID) override;
    Task<> SwapPlayersInLineUp(int sourceLineUpIndex, int sourcePlayerID, int destinationLineUpIndex,
                               int destinationPlayerID) override;
    QString ConvertTacticsInstructionRoleToCamelCase(TacticsInstructionRole role) const override;

    // ClubLineupRules.cpp
    bool IsClubLineupValid(const QString& clubID, QString& reason) override;
    bool PositionsCanSwap(QString& failureReason, const QString& clubID, int playerAID, int playerBID,
                          Helpers::TacticsUsage playerATacticsArea, Helpers::TacticsUsage playerBTacticsArea,
                          bool playerASubbedOff, bool playerBSubbedOff, bool playerASentOff,
                          bool playerBSentOff) override;

    // ClubIdentity.cpp: names and looks
    Task<QString> GetName(QString clubId) override;
    Task<QString> LoadClubName(QString clubId) override;
    Task<QString> GetManagerName(QString clubId) override;
    Task<> GetBadge(QString userId, BadgeCallback callback) override;
    Task<> GetKits(QString userId, KitsCallback callback) override;
    QColor GetPrimaryColour(const QString& clubID, bool isHome) override;
    Task<> GetBulkClubs(std::vector<QString> clubIds, QString botTeamName) override;
    std::vector<QString> RemoveDuplicates(const std::vector<QString>& myList) const override;
    void CreateBotTeamFromUsersClub(const QString& clubId, const QString& botTeamName) override;

    // ClubRatings.cpp
    std::vector<int> GetKeyPlayers(const QString& clubID) override;
    // Two cases without a rating differ: an unknown club gives 0, a line-up with nobody in the
    // area gives NaN.
    float GetOverallPositionRatingForLineup(PositionRatingArea area, const QString& clubID) override;
    std::shared_ptr<Player> GetClubsBestPlayer(const QString& clubId) override;
    // Not just a query: the rounded average is also written to the club's statistics.
    int GetAverageRating(const QString& clubID) override;
    Task<> GetPerformanceSummary(QString clubId) override;
    Task<> GetClubsSeasonSummary(QString clubId) override;

    // ClubMaintenance.cpp
    Task<> SaveName(QString clubId, QString name) override;
    Task<> SaveStadiumName(QString clubId, QString stadiumName) override;
    // Both sponsor methods go straight to the club state, with no request from here.
    void SignSponsor(const QString& clubID, const std::shared_ptr<SponsorData>& sponsorData, int slotID) override {
        clubs.SignSponsor(clubID, sponsorData, slotID);
    }
    void RemoveSponsor(const QString& clubID, int slotID) override { clubs.RemoveSponsor(clubID, slotID); }
    Task<> DeleteUsersAndClubs() override;
    Task<bool> RestoreFitness(QString clubId) override;
    Task<bool> RestoreMorale(QString clubId) override;
    Task<bool> RecoverInjuries(QString clubId) override;
    Task<bool> RecoverSuspensions(QString clubId) override;

private:
    using PlayerPtr = std::shared_ptr<Player>;
    // Declared only, because its definition is needed in ClubMaintenance.cpp alone; a parameter by
    // value may have an incomplete type in a declaration.
    struct Condition;

    Club Store(const ServerTypes::Club& from);
    void StoreSquad(const ServerTypes::SquadV2& from, const QString& clubId);
    Task<> ReloadAfterSale(QString clubId);

    // Throws when the user's club isn't loaded. The edits of formation, role and instruction test
    // for that themselves and only log it; the two swaps leave it to this exception.
    Task<> Edit(SquadEdits::Change change);

    // Who stands in the line-up, by slot; nothing where the game doesn't know him.
    std::vector<PlayerPtr> GetLineup(const QString& clubId) const;
    // True is the refusal here, the opposite of PositionsCanSwap, where true allows the swap.
    bool AreYouSwappingIneligiblePlayerIntoLineup(QString& inEligibleReason, const QString& clubID,
                                                  const Player& playerA, const Player& playerB,
                                                  Helpers::TacticsUsage playerATacticsArea,
                                                  Helpers::TacticsUsage playerBTacticsArea);

    // An empty user alone doesn't tell whether the account is missing; isNobody does.
    struct Owner {
        std::shared_ptr<User> user;
        bool isNobody = false;  // the server knows no such account
    };
    Task<Owner> FindOwner(QString clubId);
    Task<Club> Find(QString clubId);
    // A null club is nobody's. Otherwise the ids are compared directly, because a club carries its
    // manager's user id.
    bool IsUsersClub(const Club& club) const { return club && club->ClubID == users.GetUserId(); }

    Task<bool> Restore(QString clubId, Condition condition);

    IClubService& service;
    IUserRepository& userRepository;
    IPlayerRepository& playerRepository;
    IObjectivesRepository& objectives;
    // Also counts saved edits, which lets GetSquad notice a reply that an edit has overtaken.
    SquadEdits& edits;
    ClubState& clubs;
    PlayerState& players;
    UserState& users;
    const InventoryState& inventory;
    ILocalizer& texts;
    const Clock& clock;
    // All four mappers are built on the same ClubState that the methods above read.
    ClubDataMapper clubDataMapper;
    ClubSquadDataMapper clubSquadDataMapper;
    ClubSummaryDataMapper clubSummaryDataMapper;
    ClubSeasonSummaryDataMapper clubSeasonSummaryDataMapper;
};
