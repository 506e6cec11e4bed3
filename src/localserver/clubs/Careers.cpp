#include "clubs/Careers.h"

#include "calls/Answers.h"
#include "calls/LiveOps.h"
#include "calls/Sessions.h"
#include "clubs/Clubs.h"
#include "clubs/Squads.h"
#include "managers/Wallet.h"
#include "season/Leagues.h"

using std::chrono::minutes;

void Move(World& world, const Player& player, int club) {
    world.db.Run("UPDATE players SET club = ?, on_sale = 0, signed = ?, leaves = ? WHERE id = ?", club, world.now,
                 world.now + ContractLength(world), player.id);
    if (player.club) Replace(world, player.club, player.id);
}

static bool HasLeftLately(World& world, int dataId) {
    return world.db
        .Value<int>("SELECT 1 FROM players WHERE data_id = ? AND signed > ?", dataId, world.now - SeasonLength(world))
        .has_value();
}

// Who plays for nobody, at the same place on the pitch as one of these, and comes nearest to his gifts. A division's
// own footballers don't suffice for ever: after some years more clubs look among them. Whoever has just left a club
// comes back as a boy only where nobody else is near.
static int Successor(World& world, std::vector<int> predecessors) {
    world.random.Shuffle(predecessors);
    int known = 0;
    for (int away = 0; away < footballers && !(known && away > groupsOfDivision * squadSize); away += squadSize)
        for (const int dataId : predecessors)
            for (const int other : {dataId + away, dataId - away}) {
                if (other <= 0 || other > footballers || !IsFree(world, other)) continue;
                if (!HasLeftLately(world, other)) return other;
                if (!known) known = other;
            }
    return known ? known : predecessors.front();
}

// The group of footballers that a squad's youngsters come from. They are as good as most of the others, whoever came
// last. Where most have gone, it is the division's last: that is free, while the free ones nearest to its first belong
// to the division above.
static int GroupOf(World& world, int club, std::vector<Player> squad, int size) {
    if (2 * int(squad.size()) < size) return LeagueOf(world, club).tier * groupsOfDivision - 1;
    std::ranges::sort(squad, {}, &Player::dataId);
    return (squad[squad.size() / 2].dataId - 1) / squadSize;
}

// Whose time is over by then leaves. Youngsters fill the squad up to the size, in the lines that need them most.
static void SeeOff(World& world, int club, Moment then, int size) {
    static constexpr int wanted[] = {3, 8, 8, 5};  // keepers, defenders, midfielders, forwards
    const bool isManaged = !ManagerOf(world, club).isEmpty();
    const auto squad = PlayersOf(world, club);
    const int group = GroupOf(world, club, squad, size);
    int players = 0, lines[4] = {}, places[squadSize] = {};
    for (const auto& player : squad) {
        // Whom the computer has put up for auction somebody may be about to win.
        if (player.IsGone(then) && (isManaged || !player.onSale))
            Move(world, player, 0);
        else
            ++players, ++lines[int(player.Line())], ++places[player.dataId % squadSize];
    }
    for (; players < size || lines[0] < 2; ++players) {
        int need = 0;
        for (int line = 1; line < 4 && lines[0] > 1; ++line)
            if (lines[line] * wanted[need] < lines[need] * wanted[line]) need = line;
        std::vector<int> missing;
        for (int place = 1; place <= squadSize; ++place)
            if (LineOf(PositionOf(place)) == Line(need) && !places[place % squadSize])
                missing.push_back(group * squadSize + place);
        const int successor = Successor(world, missing);
        ++places[successor % squadSize];
        SignYoungster(world, successor, club);
        ++lines[need];
    }
    Replace(world, club, 0);  // so many may have left that the line-up has places to fill
}

static void GrowOlder(World& world, Player& player) {
    const float step = float(player.id % 5) * 0.25f;
    const float room = player.potential - player.rating;
    Develop(player, player.age < 27 ? std::min(step, room) : player.age > 30 ? -step : 0, {});
    ++player.age;
    SaveGifts(world, player);
}

void TurnTheYear(World& world) {
    for (const int club : world.db.Values<int>("SELECT number FROM clubs")) {
        auto squad = PlayersOf(world, club);
        for (auto& player : squad) GrowOlder(world, player);
        // Clubs whose managers are away, or that have none, look after themselves.
        const QString manager = ManagerOf(world, club);
        if (!manager.isEmpty() && !IsAway(world, manager)) continue;
        // The computer's clubs part with a veteran now and then, which keeps them young.
        if (manager.isEmpty())
            for (const auto& player : squad)
                if (player.age > 29 && !player.onSale && world.random.Chance(0.25)) Move(world, player, 0);
        world.db.Run("UPDATE players SET leaves = ? WHERE club = ?", world.now + ContractLength(world), club);
        // Nobody stops in the middle of a season.
        SeeOff(world, club, world.now + SeasonLength(world), 21 + club % 4);
    }
}

void RenewContracts(World& world) {
    for (const auto& [club, manager] : world.db.Rows<int, QString>("SELECT number, id FROM managed"))
        if (IsAway(world, manager))
            world.db.Run("UPDATE players SET leaves = ? WHERE club = ? AND leaves <= ?",
                         world.now + ContractLength(world), club, world.now);
}

static void SayGoodbye(Call& call, int id, Moment Player::* end) {
    if (!PlayerById(call.world, id).club) return;  // it has been done
    const auto player = OwnPlayer(call, id);
    // The game's clock may be a little ahead. Testers end a career when they like.
    if (player.*end > call.world.now + minutes(1) && !IsOpenToTesters(call.world))
        throw Refusal(400, "his time hasn't come yet", "playerId");
    Move(call.world, player, 0);
}
static void Retire(Call& call, const PlayerId& wanted) { SayGoodbye(call, wanted.playerId, &Player::retires); }
static void Expire(Call& call, const PlayerId& wanted) { SayGoodbye(call, wanted.playerId, &Player::leaves); }

static ServerTypes::ContractData NewContract(const World& world, const Player& player) {
    return {player.id, WageOf(player.Value()), true, world.now + ContractLength(world), world.now};
}

static ServerTypes::ContractData Preview(Call& call) {
    return NewContract(call.world, PlayerById(call.world, call.id.toInt()));
}

static ServerTypes::ContractData Extend(Call& call, const PlayerDeal& wanted) {
    const auto player = OwnPlayer(call, wanted.playerId);
    const auto contract = NewContract(call.world, player);
    if (player.retires <= call.world.now) throw Refusal(400, "he has retired", "playerId");
    // The game offers no extension by less than a day.
    if (contract.ContractExpiresAt < player.leaves + call.world.day)
        throw Refusal(400, "his contract is new", "playerId");
    Pay(call.world, call.user, "cash", contract.Wages, "wages");
    call.world.db.Run("UPDATE players SET leaves = ? WHERE id = ?", contract.ContractExpiresAt, player.id);
    return contract;
}
static ServerTypes::ContractData ExtendOnce(Call& call, const PlayerDeal& wanted) {
    return AnswerOnce(call, QString("contract/%1").arg(wanted.playerId), wanted.requestId,
                      [&] { return Extend(call, wanted); });
}

namespace {
struct Roster {
    QString userId;  // the club's
    template <class V> void Fields(V& v) { v("userId", userId); }
};
}  // namespace

static void Resolve(Call& call, const Roster& roster) {
    SeeOff(call.world, OwnClub(call, roster.userId), call.world.now, lineupSize);
}

static ServerTypes::AgeRosterResponse Age(Call& call, const Roster& roster) {
    ForTesters(call);
    ServerTypes::AgeRosterResponse aged;
    for (auto& player : PlayersOf(call.world, OwnClub(call, roster.userId))) {
        GrowOlder(call.world, player);
        aged.Changeset.push_back({player.id, player.age, player.rating, player.potential, player.Value()});
    }
    return aged;
}

void AddCareers(Calls& calls) {
    calls.Add("GET /api/v2/players/{id}/previewContract", Preview, Door::Rest);
    calls.Add("POST /api/v2/extendPlayerContract", ExtendOnce, Door::Rest);
    calls.Add("POST /api/v2/retirePlayer", Retire, Door::Rest);
    calls.Add("POST /api/v2/expirePlayerContract", Expire, Door::Rest);
    calls.Add("POST /api/v2/ageUserRoster", Age, Door::Rest);
    calls.Add("POST /api/v2/resolveRetiredPlayers", Resolve, Door::Rest);
}
