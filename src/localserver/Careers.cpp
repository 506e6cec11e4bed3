/*
 * Ages players, renews contracts and lets go those whose time is over. TurnTheYear does it club by
 * club for the whole world, while the calls do it for one player or for the caller's own club.
 * Whoever leaves goes through Move, which also mends the old club's saved squad, and SeeOff signs
 * newcomers when too few are left. At the turn of the year only clubs without a manager are
 * cleared; a managed club loses its players through the calls.
 */
#include "Careers.h"

#include "Clubs.h"
#include "Squads.h"
#include "Wallet.h"

using std::chrono::days;
using std::chrono::minutes;

// Two more than the 16 of a line-up.
static constexpr int smallestSquad = 18;

// The update doesn't touch the given player, so player.club is still the club he leaves, and it is
// that club's squad which Replace mends.
void Move(World& world, const Player& player, int club) {
    world.db.Run("UPDATE players SET club = ?, on_sale = 0, signed = ?, leaves = ? WHERE id = ?", club, world.now,
                 world.now + contractLength, player.id);
    if (player.club) Replace(world, player.club, player.id);
}

// Data ids run squad by squad, and a division is a block of groupsOfDivision squads. If squads had
// 20 players and divisions 4 groups, 87 would be place 7 in the block after 80, and 147, 127, 107
// and 87 would be tried in this order. If none is free, the id itself comes back.
int Successor(World& world, int dataId) {
    const int division = (dataId - 1) / (squadSize * groupsOfDivision) * squadSize * groupsOfDivision;
    for (int group = groupsOfDivision - 1; group >= 0; --group) {
        const int other = division + group * squadSize + (dataId - 1) % squadSize + 1;
        if (IsFree(world, other)) return other;
    }
    return dataId;
}

// Whose time is over leaves. So that there is always a team, youngsters take the places of the last ones.
static void SeeOff(World& world, int club) {
    // The list is read once, so newcomers aren't looked at. Of 19 players with three gone, the
    // first leaves 18 and nobody comes; after the second and the third there are 17, and one is
    // signed each time.
    auto players = PlayersOf(world, club);
    int left = int(players.size());
    for (const auto& player : players) {
        if (!player.IsGone(world.now)) continue;
        Move(world, player, 0);
        if (--left >= smallestSquad) continue;
        Sign(world, Successor(world, player.dataId), ordinaryCard, club);
        ++left;
    }
}

// The step hangs on the id and so is the same each year: id 13 has 3 * 0.3 = 0.9. At 22, rated 70
// with a potential of 70.5, he gains 0.5; from 27 to 30 nothing; at 33 he loses 0.9.
static float YearsGain(const Player& player) {
    const float step = float(player.id % 5) * 0.3f;
    return player.age < 27 ? std::min(step, player.potential - player.rating) : player.age > 30 ? -step : 0;
}

void TurnTheYear(World& world) {
    // Clubs that nobody manages renew contracts by themselves.
    world.db.Run("UPDATE players SET leaves = ? WHERE club NOT IN (SELECT number FROM managed)",
                 world.now + contractLength);
    for (const auto& [club] : world.db.Rows<int>("SELECT number FROM clubs")) {
        for (auto& player : PlayersOf(world, club)) {
            // The gain goes by the age before the birthday, so the year is added afterwards.
            Develop(player, YearsGain(player), {});
            ++player.age;
            SaveGifts(world, player);
        }
        if (ManagerOf(world, club).isEmpty()) SeeOff(world, club);
    }
}

// The last argument picks the date that must have come, retires or leaves. A player without a club
// is returned as he is, so a repeated call succeeds and changes nothing.
static Player Due(Call& call, const PlayerId& wanted, Moment Player::* end) {
    auto player = PlayerById(call.world, wanted.playerId);
    if (!player.club) return player;  // it has been done
    player = OwnPlayer(call, wanted.playerId);
    // The game's clock may be a little ahead.
    if (player.*end > call.world.now + minutes(1)) throw Refusal(400, "his time hasn't come yet", "playerId");
    return player;
}

static void Retire(Call& call, const PlayerId& wanted) {
    const auto player = Due(call, wanted, &Player::retires);
    if (player.club) Move(call.world, player, 0);
}
static void Expire(Call& call, const PlayerId& wanted) {
    const auto player = Due(call, wanted, &Player::leaves);
    if (player.club) Move(call.world, player, 0);
}

// The new term counts from now, not from the end of the old one.
static ServerTypes::ContractData Offer(const World& world, const Player& player) {
    return {player.id, WageOf(player.Value()), true, world.now + contractLength, world.now};
}

static ServerTypes::ContractData Preview(Call& call) {
    return Offer(call.world, PlayerById(call.world, call.ids.at(0).toInt()));
}

static ServerTypes::ContractData Extend(Call& call, const PlayerId& wanted) {
    const auto player = OwnPlayer(call, wanted.playerId);
    const auto contract = Offer(call.world, player);
    if (player.retires <= call.world.now) throw Refusal(400, "he has retired", "playerId");
    // Who extended at noon has a contract until noon plus contractLength, so he is refused until
    // noon of the next day.
    if (contract.ContractExpiresAt < player.leaves + days(1)) throw Refusal(400, "his contract is new", "playerId");
    Pay(call.world, call.user, "cash", contract.Wages, "wages");
    call.world.db.Run("UPDATE players SET leaves = ? WHERE id = ?", contract.ContractExpiresAt, player.id);
    return contract;
}

namespace {
struct Roster {
    QString userId;  // the club's
    template <class V> void Fields(V& v) { v("userId", userId); }
};
}  // namespace

static void Resolve(Call& call, const Roster& roster) {
    // The club's user comes in the body here, but OwnClubInPath looks for it among the ids of the
    // path.
    call.ids = {roster.userId};
    SeeOff(call.world, OwnClubInPath(call));
}

static ServerTypes::AgeRosterResponse Age(Call& call, const Roster& roster) {
    call.ids = {roster.userId};
    ServerTypes::AgeRosterResponse aged;
    for (auto& player : PlayersOf(call.world, OwnClubInPath(call))) {
        Develop(player, YearsGain(player), {});
        ++player.age;
        SaveGifts(call.world, player);
        aged.Changeset.push_back({player.id, player.age, player.rating, player.potential, player.Value()});
    }
    return aged;
}

void AddCareers(Calls& calls) {
    calls.Add("GET /api/v2/players/{id}/previewContract", Preview, Door::Rest);
    calls.Add("POST /api/v2/extendPlayerContract", Extend, Door::Rest);
    calls.Add("POST /api/v2/retirePlayer", Retire, Door::Rest);
    calls.Add("POST /api/v2/expirePlayerContract", Expire, Door::Rest);
    calls.Add("POST /api/v2/ageUserRoster", Age, Door::Rest);
    calls.Add("POST /api/v2/resolveRetiredPlayers", Resolve, Door::Rest);
}
