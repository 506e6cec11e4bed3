/*
 * Sells boosts that restore fitness and morale or shorten injuries and bans. Each kind is a row of
 * a table with its three calls, its currency, and two functions: one counts the boosts a player
 * needs, the other applies them. The calls for one player, several players or a whole club share
 * these, always in the same order: count the need, let the player rest, apply, save. Payment,
 * where there is one, comes before the rest.
 */
#include "clubs/Boosts.h"

#include "calls/Answers.h"
#include "calls/LiveOps.h"
#include "clubs/Clubs.h"
#include "clubs/Players.h"
#include "managers/Wallet.h"
#include "numbers.h"

#include <set>

// What one boost adds to fitness or morale: a player at 70 needs 3 to reach 100.
static constexpr int points = 10;

namespace {
// What a boost of its kind does, and how many a player needs until there is nothing left to do.
struct Kind {
    // The calls this kind is registered under: one player with a chosen number of boosts, a list
    // of players with what each needs, and the whole club for testers.
    const char *single, *several, *everybody;
    const char* currency;
    // Gives 0 when there is nothing to do. The result is also the price, so it has to fit what
    // apply achieves.
    int (*need)(const World& world, const Player& player);
    void (*apply)(const World& world, Player& player, int boosts);  // after his rest
};

struct UseBoost {
    int playerInstanceId = 0, boostAmount = 0;
    QString requestId;
    template <class V> void Fields(V& v) {
        v("playerInstanceId", playerInstanceId), v("boostAmount", boostAmount), v("requestId", requestId);
    }
};
struct WholeClub {
    QString clubId;
    template <class V> void Fields(V& v) { v("clubId", clubId); }
};
}  // namespace

// Prices follow the whole numbers that the player reads.
static int PointsMissing(float value) { return int(std::ceil((100 - RoundHalfEven(value)) / points)); }
// A day that has begun counts in full: with 2.5 of the world's days left it gives 3, and 0 once
// the end has come.
static int DaysLeft(const World& world, Moment end) {
    const Span left = end - world.now;
    return left <= Span() ? 0 : int(std::ceil(std::chrono::duration<double>(left) / world.day));
}

static const Kind boostKinds[] = {
    {"POST /rpc/rpc_use_fitness_boost", "POST /rpc/rpc_reset_players_fitness", "POST /api/resetFitness", "boost_minor",
     [](const World& world, const Player& player) { return PointsMissing(player.Fitness(world)); },
     [](const World&, Player& player, int boosts) {
         // Capped, since the last boost may overshoot: 85 and two boosts give 100, not 105.
         player.fitness = std::min(player.fitness + float(points * boosts), 100.f);
     }},
    {"POST /rpc/rpc_use_morale_boost", "POST /rpc/rpc_reset_players_morale", "POST /api/resetMorale", "boost_minor",
     [](const World& world, const Player& player) { return PointsMissing(player.Morale(world)); },
     [](const World&, Player& player, int boosts) {
         // The game shows what comes of it as it is.
         player.morale = std::min(float(RoundHalfEven(player.morale)) + float(points * boosts), 100.f);
     }},
    {"POST /rpc/rpc_use_injury_boost", "POST /rpc/rpc_reset_players_injuries", "POST /api/resetInjuries", "boost_major",
     [](const World& world, const Player& player) { return DaysLeft(world, player.healthy); },
     [](const World& world, Player& player, int boosts) {
         // Moves the end back by whole days. With 2.5 days left, 3 boosts put it half a day into
         // the past, while 2 leave him out for another half day.
         player.healthy -= world.day * boosts;
         // The injury itself is kept as long as he is still out, because the answer and later
         // boosts go on telling of it.
         if (!player.IsInjured(world.now)) player.injury = 0;
     }},
    {"POST /rpc/rpc_use_disciplinary_boost", "POST /rpc/rpc_reset_players_suspensions", "POST /api/resetBans",
     "boost_major", [](const World& world, const Player& player) { return DaysLeft(world, player.bannedUntil); },
     [](const World& world, Player& player, int boosts) { player.bannedUntil -= world.day * boosts; }}};

static ServerTypes::PlayerStatusUpdate Use(Call& call, const Kind& kind, const UseBoost& use) {
    auto player = OwnPlayer(call, use.playerInstanceId);
    if (use.boostAmount < 1 || use.boostAmount > 100) throw Refusal(400, "use 1 to 100 boosts at a time");
    // He may have rested since the game looked, and then needs fewer.
    const int boosts = std::min(use.boostAmount, kind.need(call.world, player));
    // Only the boosts he needs are paid: 5 offered to a player who needs 2 cost 2. Paying comes
    // before any change, so a refusal there leaves the player as he was.
    Pay(call.world, call.user, kind.currency, boosts);
    // Has to come before apply, which adds to the bare fields, while the need was counted from
    // Fitness(world) and Morale(world).
    player.Rest(call.world);
    kind.apply(call.world, player, boosts);
    SaveCondition(call.world, player);
    // Asked after the boosts, so that the answer shows what they have brought about.
    const bool injured = player.IsInjured(call.world.now), banned = player.IsBanned(call.world.now);
    // The end of the injury is told only while he is injured, otherwise the text is empty. A ban
    // is told as a flag and as 0 or 1, however many days are left.
    return {ServerTypes::PlayerStatusUpdateState{player.id,
                                                 1,
                                                 player.id,
                                                 ToIsoText(call.world.now),
                                                 player.Fitness(call.world),
                                                 player.morale,
                                                 banned,
                                                 injured,
                                                 int(banned),
                                                 injured ? ToIsoText(player.healthy) : QString(),
                                                 player.injury,
                                                 player.injury / 10,
                                                 {}}};
}

// The key joins call and player, as in "POST /rpc/rpc_use_fitness_boost/17", so a request id
// counts for that pair alone. Paying and applying both happen inside the function handed over,
// never outside it.
static ServerTypes::PlayerStatusUpdate UseOnce(Call& call, const Kind& kind) {
    const auto use = call.Read<UseBoost>();
    return AnswerOnce(call, QString("%1/%2").arg(kind.single).arg(use.playerInstanceId), use.requestId,
                      [&] { return Use(call, kind, use); });
}

// Asks for no payment: UseOnSeveral settles it beforehand, and the testers' call has none. The
// need is counted before the rest, as it was for the price.
static void Restore(World& world, const Kind& kind, std::vector<Player> players) {
    for (auto& player : players) {
        const int boosts = kind.need(world, player);
        player.Rest(world);
        kind.apply(world, player, boosts);
        SaveCondition(world, player);
    }
}

static void UseOnSeveral(Call& call, const Kind& kind) {
    std::vector<Player> players;
    int price = 0;
    const auto wanted = call.Read<PlayerIds>().playerIds;
    // The set drops repeated ids, so a player named twice is paid for and restored once.
    for (const int id : std::set(wanted.begin(), wanted.end())) {
        players.push_back(OwnPlayer(call, id));
        price += kind.need(call.world, players.back());
    }
    // One payment for all, after each player has been looked up: needs of 3 and 2 make a price of
    // 5. If a lookup or the payment throws, nobody has been restored yet.
    Pay(call.world, call.user, kind.currency, price);
    Restore(call.world, kind, players);
}

void AddBoosts(Calls& calls) {
    // The functions below keep references to the rows, which works because the table is static and
    // outlives them.
    for (const auto& kind : boostKinds) {
        calls.Add(kind.single, Door::Session, [&kind](Call& call) { return ToJsonText(UseOnce(call, kind)); });
        calls.Add(kind.several, Door::Session, [&kind](Call& call) {
            UseOnSeveral(call, kind);
            return QByteArray();
        });
        // Without a price.
        calls.Add(kind.everybody, Door::Rest, [&kind](Call& call) {
            // Comes first, so that others are refused before the body is read or a player touched.
            ForTesters(call);
            Restore(call.world, kind, PlayersOf(call.world, OwnClub(call, call.Read<WholeClub>().clubId)));
            return QByteArray("true");
        });
    }
}
