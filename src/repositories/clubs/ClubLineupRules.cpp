/*
 * Decides whether a club's line-up may play and whether two players may change places. Both
 * answers read the line-up through GetLineup, which resolves the squad's ids slot by slot against
 * the player state. The line-up check goes through every slot, collects the ids at fault and
 * stores them on the squad before the club gives its verdict; the swap check stops at the first
 * reason to refuse. The explanation comes back through a reference argument as localized text.
 */
#include "clubs/ClubRepository.h"

#include "helpers/PlayerPosition.h"
#include "log.h"

using Helpers::TacticsUsage;

static bool IsAvailable(const Player& player) { return !player.IsInjured() && !player.IsSuspended(); }
// Two cards of one footballer.
static bool AreTwins(const Player& one, const Player& other) {
    // The data id tells footballers apart and the instance id tells cards apart, so a card is
    // never its own twin: data 7 with instances 31 and 32 are twins, 31 and 31 are not.
    return one.PlayerDataId == other.PlayerDataId && one.PlayerInstanceId != other.PlayerInstanceId;
}

// The place must hold a known player, because he is dereferenced at once. Empty places elsewhere
// in the line-up are skipped.
static bool HasTwin(const std::vector<std::shared_ptr<Player>>& lineup, std::size_t place) {
    const Player& player = *lineup[place];
    bool has = false;
    for (std::size_t i = 0; i < lineup.size(); ++i) {
        if (i == place || !lineup[i] || lineup[i]->PlayerDataId != player.PlayerDataId) continue;
        EngineLog.Debug(QString("<color=red>Tactics Dupe</color> \n Surname:%1 \n Instance ID of current: %2 \n "
                                "Instance ID player to check: %3 ")
                            .arg(player.Surname.Get())
                            .arg(player.PlayerInstanceId.Get())
                            .arg(lineup[i]->PlayerInstanceId.Get()));
        has = has || AreTwins(player, *lineup[i]);
    }
    return has;
}

std::vector<ClubRepository::PlayerPtr> ClubRepository::GetLineup(const QString& clubId) const {
    // An unknown player stays in the list as a null pointer, which keeps index and slot in step;
    // leaving him out would shift everyone behind him. A club without a squad gives an empty list.
    std::vector<PlayerPtr> lineup;
    if (const auto squad = clubs.GetSquads(clubId))
        for (const int id : squad->GetLineUpPlayerIDs()) lineup.push_back(players.GetPlayerByID(id));
    return lineup;
}

bool ClubRepository::IsClubLineupValid(const QString& clubID, QString& reason) {
    reason = "";
    const auto club = clubs.GetClubByID(clubID);
    if (!club) {
        Log.Error("Can't find club with id: " + clubID + " in club state data");
        reason = texts.LocalizeAsync("club-repo-not-found", "clubId", clubID);
        return false;
    }
    const auto squad = club->Squad.Get();
    if (!squad) {
        Log.Error("club.Squad.Value is null");
        reason = texts.LocalizeAsync("error");
        return false;
    }
    Validation found;
    const auto lineup = GetLineup(clubID);
    for (std::size_t i = 0; i < lineup.size(); ++i) {
        const LineupPlayer& slot = *squad->Lineup[static_cast<int>(i)];
        const int id = slot.PlayerInstanceId;
        // The later checks need the player's record, so an unknown id is noted and the slot is
        // left at once.
        if (!lineup[i]) {
            found.invalidPlayers.push_back(id);
            Log.Warn(QString("Invalid Player in tactics with ID: %1").arg(id));
            reason = texts.LocalizeAsync("club-repo-player-error-1");
            continue;
        }
        const Player& player = *lineup[i];
        const QString name = player.Surname;
        // The player reads of the first problem; the list has them all.
        const auto say = [&](const char* key, const QString& line, auto write) {
            if (!reason.isEmpty()) return;
            (Log.*write)(line);
            reason = texts.LocalizeAsync(key, "Name", name);
        };
        if (player.IsOutOfContract(clock.Now())) {
            found.outOfContractPlayerIDs.push_back(id);
            say("club-repo-player-error-2", QString("Out of contract Player in tactics with ID: %1").arg(id),
                &Logger::Warn);
        }
        // Slot 0 is the goalkeeper's, and the position there must be exactly GK. The other slots
        // aren't tested for position.
        if (slot.Position == 0 && player.Position != int(Helpers::PlayerPosition::GK)) {
            found.isGKValid = false;
            say("club-repo-player-error-3", QString("GK is an imposter, player ID: %1").arg(id), &Logger::Warn);
        }
        if (!IsAvailable(player)) {
            found.inEligiblePlayerIDs.push_back(id);
            // Injury is asked first, so a player who is both injured and suspended is reported as
            // injured.
            const bool injured = player.IsInjured();
            say(injured ? "club-repo-player-error-6" : "club-repo-player-error-4",
                name + (injured ? " is Injured" : " is Suspended") + ". Must be swapped with a reserve player",
                &Logger::Warn);
        }
        // Both cards of a pair land in the list, as each finds the other when its own slot's turn
        // comes.
        if (HasTwin(lineup, i)) {
            found.duplicatePlayerIDs.push_back(id);
            say("club-repo-player-error-5",
                QString("Duplicate Player found with Data ID: %1").arg(player.PlayerDataId.Get()), &Logger::Info);
        }
    }
    squad->Validation = found;
    return club->IsLineupValid();
}

bool ClubRepository::PositionsCanSwap(QString& failureReason, const QString& clubID, int playerAID, int playerBID,
                                      TacticsUsage playerATacticsArea, TacticsUsage playerBTacticsArea,
                                      bool playerASubbedOff, bool playerBSubbedOff, bool playerASentOff,
                                      bool playerBSentOff) {
    const auto a = players.GetPlayerByID(playerAID), b = players.GetPlayerByID(playerBID);
    if (!a || !b) {
        failureReason = texts.LocalizeAsync("club-repo-player-error-1");
        return false;
    }
    if (AreYouSwappingIneligiblePlayerIntoLineup(failureReason, clubID, *a, *b, playerATacticsArea, playerBTacticsArea))
        return false;
    const bool aStarts = playerATacticsArea == TacticsUsage::LINEUP,
               bStarts = playerBTacticsArea == TacticsUsage::LINEUP;
    // A goalkeeper and an outfield player may change places only where neither of them is in the
    // line-up.
    if (a->IsGK() != b->IsGK() && (aStarts || bStarts)) {
        failureReason = texts.LocalizeAsync("player-swap-failure-1");
        return false;
    }
    // The return value is the answer. The text is filled in before the last checks, so it isn't
    // empty after a permitted swap either.
    failureReason = texts.LocalizeAsync("player-swap-failure-2");
    if (playerASubbedOff || playerBSubbedOff) return false;
    // A player who was sent off can only change places within the line-up: with A sent off, LINEUP
    // against LINEUP is allowed and LINEUP against SQUAD is refused.
    return (!playerASentOff && !playerBSentOff) || (aStarts && bStarts);
}

// The tests run in a fixed order, and the first hit supplies the reason: fitness, then an auction
// listing of a squad player who changes areas, then twins. Each player goes to where the other one
// stands, so it is the other's area that decides whether he must be fit.
bool ClubRepository::AreYouSwappingIneligiblePlayerIntoLineup(QString& inEligibleReason, const QString& clubID,
                                                              const Player& playerA, const Player& playerB,
                                                              TacticsUsage playerATacticsArea,
                                                              TacticsUsage playerBTacticsArea) {
    const auto refuse = [&](const char* key, const Player& player) {
        inEligibleReason = texts.LocalizeAsync(key, "playerName", player.Surname.Get());
        return true;
    };
    inEligibleReason = "";
    const bool aStarts = playerATacticsArea == TacticsUsage::LINEUP,
               bStarts = playerBTacticsArea == TacticsUsage::LINEUP;
    // Whoever comes into the starting eleven has to be fit for it, and so has everyone who changes places there.
    if (bStarts && !IsAvailable(playerA))
        return refuse(aStarts ? "player-swap-failure-4" : "player-swap-failure-3", playerA);
    if (aStarts && !IsAvailable(playerB)) return refuse("player-swap-failure-4", playerB);
    // He may be gone at any moment.
    if (playerATacticsArea != playerBTacticsArea)
        for (const auto& [player, area] : {std::pair(&playerA, playerATacticsArea), {&playerB, playerBTacticsArea}})
            if (area == TacticsUsage::SQUAD && player->ListedAuction) return refuse("player-swap-failure-9", *player);
    for (const auto& other : GetLineup(clubID)) {
        // The two who change places are left out, so a card can be exchanged for its own twin; a
        // further card of the same footballer in the line-up refuses the swap.
        if (!other || other->PlayerInstanceId == playerA.PlayerInstanceId ||
            other->PlayerInstanceId == playerB.PlayerInstanceId)
            continue;
        for (const Player* player : {&playerA, &playerB})
            if (AreTwins(*player, *other)) return refuse("player-swap-failure-6", *player);
    }
    return false;
}
