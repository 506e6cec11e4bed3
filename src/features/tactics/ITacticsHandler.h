// What the tactics editor reads and changes: the club's saved tactics, or those of a live match.
#pragma once

#include "clubs/Squad.h"
#include "players/PlayerStatus.h"
#include "task.h"

namespace Helpers {
enum class TacticsUsage;
}
struct Player;

// A player as the editor knows him. What a match changes is told to whoever looks.
struct TacticsHandlerPlayer {
    TacticsHandlerPlayer() = default;
    TacticsHandlerPlayer(const Player& player, int lineupIndex, Moment now);
    bool IsGK() const { return Position & 1; }

    QString Forename, Surname;
    int Position = 0, MultiPosition = 0;  // PlayerPosition flags
    int PlayerId = -1;
    Reactive<int> LineupIndex = -1;  // 0 to 10 plays, 11 to 15 sits on the bench, -1 neither
    Reactive<float> Fitness = 0, Morale = 0;
    Reactive<bool> IsInjured;
    InjuryTypes InjuryType{};
    Moment InjuryDuration = noMoment;  // when it ends
    Reactive<bool> IsBooked, IsSentOff, SubbedOff, SubbedOn, IsSuspended, OutOfContract;
    bool ListedAuction = false;
    int NumberOfGamesSuspended = 0;
    float Rating = 0;
    int InceptionType = 0;
    QString CountryID;
    float Leadership = 0, Composure = 0, FreeKicks = 0, LongShots = 0, Corners = 0, Crossing = 0, Penalties = 0,
          Finishing = 0;
};

class ITacticsHandler {
public:
    using Players = std::vector<std::shared_ptr<TacticsHandlerPlayer>>;
    using TacticsUsage = Helpers::TacticsUsage;

    virtual ~ITacticsHandler() = default;

    // Those of the line-up by slot, then the others.
    virtual Task<Players> PopulatePlayers() = 0;

    // How things stand now. A binding that reads them follows every change, also one that is taken back.
    virtual std::vector<int> GetLineUp() const = 0;  // player ids by slot
    virtual const Roles& GetRoles() const = 0;
    virtual QString GetFormation() const = 0;
    virtual ServerTypes::Tactics GetInstructions() const = 0;

    // Each change shows at once. A task that fails says why, and everything is as it was before.
    //
    // Two of the line-up: both with their slots. Somebody who comes into it: the slot, his id, -1, and who leaves it.
    virtual Task<> OnLineUpChange(int LineupOutIndex, int playerOutId, int lineupInIndex, int playerInId) = 0;
    virtual Task<> OnRoleChange(TacticsInstructionRole role, int playerId) = 0;
    // These two tell the player themselves of a refusal, since nobody waits for them.
    virtual Task<> OnInstructionsChange(TacticsInstructionType type, QString instruction) = 0;
    virtual Task<> OnFormationChange(int formationID) = 0;

    virtual void OnError(const QString& message) = 0;  // for the player to read
    virtual void ForceTutorial() {}                    // the line-up was changed
    virtual void OnPlayerCardPressed(int) {}
    virtual bool ValidateLineup() = 0;  // tells the player why not
    virtual bool CheckPositionsCanSwap(QString& failureReason, int playerAID, int playerBID,
                                       TacticsUsage playerATacticsArea, TacticsUsage playerBTacticsArea,
                                       bool playerASubbedOff, bool playerBSubbedOff, bool playerASentOff,
                                       bool playerBSentOff) = 0;
};
