/*
 * Keeps what clubs play: formation, line-up, roles and instructions, stored as JSON with the club.
 * SquadOf takes the saved squad or, where there is none, has Choose make one from a plan through
 * CompleteLineup, and rates it by the players of the moment. The calls write through Save, where
 * Check may refuse before anything is stored; Replace mends a saved squad after a player has left.
 * Slots count from the keeper, 0, forward through the lines to 10, and the bench follows from 11
 * to 15.
 */
#include "Squads.h"

#include "Clubs.h"

#include <set>

using ServerTypes::SquadV2;
using ServerTypes::SquadV2Base;

// How many play in each line, from the defence on: "4-2-3-1" or, with a letter, "4-4-2 C". Empty for anything else.
static std::vector<int> LinesOf(const QString& formation) {
    std::vector<int> lines;
    int sum = 0;
    for (const auto& part : formation.section(' ', 0, 0).split('-')) {
        lines.push_back(part.toInt());
        // A part that isn't a single digit from 1 to 9 adds 99, so the sum can't be the 10 field
        // players any more. "4-4-2 C" gives 4 + 4 + 2 = 10; "4-x-2" gives 105.
        sum += part.size() == 1 && lines.back() > 0 ? lines.back() : 99;
    }
    return sum == starters - 1 && lines.size() > 1 && formation.size() <= 9 ? lines : std::vector<int>();
}

namespace {
// Formations whose attack isn't the last line of their name: its first and last slot.
struct Drawn {
    const char* formation;
    int first, last;
};
}  // namespace
static constexpr Drawn drawnOtherwise[] = {{"4-3-2-1", 8, 8},    {"3-4-2-1", 8, 10}, {"4-4-1-1", 9, 10},
                                           {"4-3-1-2 B", 8, 10}, {"4-2-4", 8, 9},    {"3-4-3", 8, 8}};

// In "4-3-3" slots 1 to 4 defend, the attack is 11 - 3 = 8 to 10, and 5 to 7 are the midfield. In
// "4-3-2-1" the table makes 8 the only attacker, so 9 and 10 count as midfield. In an unknown
// formation everyone but the keeper defends.
Line LineOf(const QString& formation, int slot) {
    if (slot == 0) return Line::Keeper;
    const auto lines = LinesOf(formation);
    if (lines.empty() || slot <= lines.front()) return Line::Defence;
    int first = starters - lines.back(), last = starters - 1;
    for (const auto& drawn : drawnOtherwise)
        if (formation == QLatin1String(drawn.formation)) first = drawn.first, last = drawn.last;
    return slot >= first && slot <= last ? Line::Attack : Line::Midfield;
}

namespace {
// What the computer's clubs play, and who is at home in each place: flags, as a player has them.
struct Plan {
    const char* formation;
    // By slot, in the same order as LineOf counts them. Flags joined by | mean that any one of
    // these places will do.
    int places[starters];
};
}  // namespace
// Each is a bit of its own, so a single & tells whether a player is at home somewhere.
static constexpr int keeper = 1, leftBack = 2, centreBack = 4, rightBack = 8, holding = 32, left = 128, centre = 256,
                     right = 512, behindStriker = 2048, striker = 16384;
static constexpr Plan plans[] = {
    {"4-4-2", {keeper, rightBack, centreBack, centreBack, leftBack, right, centre, centre, left, striker, striker}},
    {"4-3-3",
     {keeper, rightBack, centreBack, centreBack, leftBack, centre, centre, centre, striker, 4096 | 32768, 1024 | 8192}},
    {"4-4-1-1",
     {keeper, rightBack, centreBack, centreBack, leftBack, right, centre, centre, left, behindStriker, striker}},
    {"3-5-2",
     {keeper, centreBack, centreBack, centreBack, holding, centre, holding, rightBack | 64, leftBack | 16, striker,
      striker}},
    {"4-5-1",
     {keeper, rightBack, centreBack, centreBack, leftBack, right, holding, behindStriker, holding, left, striker}}};

// 0 where any of the line will do.
static int AtHome(const QString& formation, int slot) {
    // Only the formations of the plans are known here; for others, and for the bench, the line
    // alone decides.
    const auto* plan = std::ranges::find(plans, formation, [](const Plan& plan) { return QString(plan.formation); });
    return plan == std::end(plans) || slot >= starters ? 0 : plan->places[slot];
}

// Rests on the order of the lines, from keeper to attack. A defender rated 80 is worth 72 in
// midfield, 64 in attack and 32 in goal.
double Fit(Line his, Line here) {
    if (his == here) return 1;
    if (his == Line::Keeper || here == Line::Keeper) return 0.4;
    return std::abs(int(his) - int(here)) == 1 ? 0.9 : 0.8;
}

// Fills the gaps of a line-up and leaves those who can play where they are. It may start from an
// empty one, as Choose does. Places stay 0 only if the club has too few players.
void CompleteLineup(const World& world, std::vector<int>& lineup, const QString& formation,
                    const std::vector<Player>& players) {
    struct Choice {
        int id;
        Line line;
        int positions;
        double strength;
    };
    std::vector<Choice> choices;
    lineup.resize(lineupSize);
    std::vector<int> fit;
    for (const auto& player : players) {
        const bool canPlay = player.CanPlay(world.now);
        if (canPlay) fit.push_back(player.id);
        // Better someone who shouldn't play than nobody.
        const double shape = canPlay ? 0.6 + 0.004 * player.Fitness(world) : 0.01;
        // A rating of 80 counts fully at a fitness of 100, as 64 at 50, and as 0.8 for someone who
        // can't play, which puts him behind the others.
        choices.push_back({player.id, player.Line(), PositionsOf(player.dataId), player.rating * shape});
    }
    // This also empties the places of those who aren't among the given players.
    for (int& id : lineup)
        if (!std::ranges::count(fit, id)) id = 0;

    // The best for a place among those who aren't in the first so many places.
    const auto best = [&](Line line, int home, int taken) {
        const Choice* found = nullptr;
        const auto worth = [&](const Choice& choice) {
            // Being a stranger to the place costs a fifth, on top of what the wrong line costs.
            return choice.strength * Fit(choice.line, line) * (home && !(choice.positions & home) ? 0.8 : 1);
        };
        for (const auto& choice : choices) {
            if (std::find(lineup.begin(), lineup.begin() + taken, choice.id) != lineup.begin() + taken) continue;
            // Among equals the one who comes first in the list stays.
            if (!found || worth(choice) > worth(*found)) found = &choice;
        }
        return found ? found->id : 0;
    };
    for (int slot = 0; slot < lineupSize; ++slot) {
        if (lineup[slot]) continue;
        // Slots 11 to 15 look for a keeper, a defender, a midfielder and two attackers.
        const bool bench = slot >= starters;
        // The bench has a keeper, and somebody for each line.
        const Line line = bench ? Line(std::min(slot - starters, 3)) : LineOf(formation, slot);
        // For the first eleven only the starters count as taken, so somebody may be called up from
        // the bench. A place on the bench goes to those who are nowhere yet.
        const int id = best(line, AtHome(formation, slot), bench ? lineupSize : starters);
        // Who was called up leaves his old place, or he would stand there twice. The loop comes to
        // the bench later and fills it again.
        std::replace(lineup.begin() + starters, lineup.end(), id, 0);
        lineup[slot] = id;
    }
}

// Index 0 sums up the whole team, the others a line each. The keeper counts with the defence: he
// at 70 and four defenders at 75 make 370 / 5 = 74. Empty places are left out, not counted as 0.
static void Rate(SquadV2& squad, const std::vector<Player>& players) {
    float sums[4] = {};
    int counts[4] = {};
    for (int slot = 0; slot < starters; ++slot) {
        const auto player = std::ranges::find(players, squad.Lineup[slot].PlayerInstanceId, &Player::id);
        if (player == players.end()) continue;
        const int line = std::max(int(LineOf(squad.Formation, slot)), 1);
        for (const int i : {0, line}) sums[i] += player->rating, ++counts[i];
    }
    const auto mean = [&](int i) { return counts[i] ? sums[i] / float(counts[i]) : 0; };
    squad.OverallRating = mean(0);
    squad.DefenseRating = mean(int(Line::Defence));
    squad.MidRating = mean(int(Line::Midfield));
    squad.AttackRating = mean(int(Line::Attack));
}

static SquadV2 Choose(const World& world, int club, const std::vector<Player>& players) {
    SquadV2 squad;
    // The club's number decides, so it always plays the same: club 7 has 7 % 5 = 2, "4-4-1-1".
    squad.Formation = plans[club % std::size(plans)].formation;
    squad.Mentality = squad.Tempo = squad.Tackling = squad.Backline = "Normal";
    squad.PassingStyle = squad.Attacking = squad.FocusPassing = "Mixed";
    squad.Pressing = "Own Half";
    squad.CounterAttack = squad.PlayOffsideTrap = "No";
    squad.Marking = "Zonal";
    std::vector<int> lineup;
    CompleteLineup(world, lineup, squad.Formation, players);
    for (const int id : lineup) squad.Lineup.push_back({id});
    // These slots suit each of the plans: 2 is a centre back, 6 a midfielder and 10 an attacker. A
    // new plan has to keep to that.
    const int captain = lineup[2], playmaker = lineup[6], striker = lineup[10];
    squad.Roles = {captain, playmaker, playmaker, playmaker, playmaker, striker};
    return squad;
}

static QString Saved(World& world, int club) {
    return world.db.Value<QString>("SELECT squad FROM clubs WHERE number = ?", club).value();
}

// A chosen squad isn't stored, so it follows the players' fitness from one reading to the next.
// Ratings are worked out anew for saved squads too.
SquadV2 SquadOf(World& world, int club, const std::vector<Player>& players) {
    const auto saved = Saved(world, club);
    auto squad = saved.isEmpty() ? Choose(world, club, players) : FromJsonText<SquadV2>(saved.toUtf8());
    squad.ClubId = players.empty() ? QString() : players.front().clubId;
    Rate(squad, players);
    return squad;
}
SquadV2 SquadOf(World& world, int club) { return SquadOf(world, club, PlayersOf(world, club)); }

// The bench counts as well.
bool IsInLineup(World& world, const Player& player) {
    const auto squad = SquadOf(world, player.club);
    return std::ranges::count(squad.Lineup, player.id, &ServerTypes::LineupPlayer::PlayerInstanceId);
}

static SquadV2 Read(Call& call, bool withPlayers) {
    const int club = ClubNumber(call.world, call.ids.at(0));
    // Only the user's own club can lack a squad; for others one is chosen.
    if (call.ids.at(0) == call.user && Saved(call.world, club).isEmpty()) throw Refusal(404, "there is no squad yet");
    const auto players = PlayersOf(call.world, club);
    auto squad = SquadOf(call.world, club, players);
    if (withPlayers)
        for (const auto& player : players) squad.players.push_back(Describe(call.world, player));
    return squad;
}
static SquadV2 GetSquad(Call& call) { return Read(call, false); }
static SquadV2 GetHydratedSquad(Call& call) { return Read(call, true); }

// Changes one role or instruction by its name, by way of JSON, where fields can be found by name:
// "cornersLeft" becomes "corners_left". Returns false and leaves the squad as it was if there is
// no such field or the formation makes no sense.
bool Instruct(SquadV2Base& squad, const QString& what, const QString& value) {
    std::string key;
    for (const char letter : what.toStdString()) {
        if (letter >= 'A' && letter <= 'Z') key += '_';
        key += char(std::tolower(letter));
    }
    auto changed = ToJson(squad);
    auto& fields = changed.as_object();
    // Roles come first and hold a player's id; a text that is no number becomes 0, which means
    // nobody. Lists and objects can't be overwritten as a whole below.
    if (fields["roles"].as_object().contains(key))
        fields["roles"].as_object()[key] = value.toInt();
    else if (fields.contains(key) && !fields[key].is_structured())
        fields[key] = value.toStdString();
    else
        return false;
    auto instructed = FromJson<SquadV2Base>(changed);
    if (LinesOf(instructed.Formation).empty()) return false;
    squad = std::move(instructed);
    return true;
}

static void Check(World& world, int club, const SquadV2Base& squad) {
    if (LinesOf(squad.Formation).empty()) throw Refusal(400, "there is no such formation", "formation");
    if (squad.Lineup.size() != lineupSize) throw Refusal(400, "a line-up has 16 players", "lineup");
    std::set<int> own;
    for (const auto& player : PlayersOf(world, club)) own.insert(player.id);
    const auto& roles = squad.Roles;
    // Has to come before the line-up is checked, which empties the set. A role may be vacant, or
    // held by somebody outside the line-up.
    for (const int id : {roles.Captain, roles.CornersLeft, roles.CornersRight, roles.FreeKicksLeft,
                         roles.FreeKicksRight, roles.PenaltyTaker})
        if (id && !own.contains(id)) throw Refusal(400, "a role is held by a player of another club", "roles");
    // Each id is taken out of the set when it is met, so one test refuses strangers, the second
    // mention of a player and empty places, as 0 is nobody's id.
    for (const auto& [id] : squad.Lineup)
        if (!own.erase(id)) throw Refusal(400, "a line-up has each of the club's players at most once", "lineup");
    for (const auto& text :
         {squad.Attacking, squad.Backline, squad.CounterAttack, squad.FocusPassing, squad.Marking, squad.Mentality,
          squad.PassingStyle, squad.PlayOffsideTrap, squad.Pressing, squad.Tackling, squad.Tempo})
        if (text.size() > 40) throw Refusal(400, "there is no such instruction");
}

static SquadV2Base Save(World& world, int club, const SquadV2Base& squad) {
    Check(world, club, squad);
    world.db.Run("UPDATE clubs SET squad = ? WHERE number = ?", QString(ToJsonText(squad)), club);
    return squad;
}

// Move calls this when the player has already left the club. Without a saved squad there is
// nothing to mend, as the next one is chosen from those who are there.
void Replace(World& world, int club, int player) {
    const auto saved = Saved(world, club);
    if (saved.isEmpty()) return;
    auto squad = FromJsonText<SquadV2Base>(saved.toUtf8());
    const auto place = std::ranges::find(squad.Lineup, player, &ServerTypes::LineupPlayer::PlayerInstanceId);
    const Player* best = nullptr;
    const auto players = PlayersOf(world, club);
    // If he wasn't in the line-up, this slot lies past its end. That does no harm, for the player
    // found is then not used.
    const Line line = LineOf(squad.Formation, int(place - squad.Lineup.begin()));
    const auto worth = [&](const Player& him) { return him.rating * Fit(him.Line(), line); };
    for (const auto& him : players)
        if (!std::ranges::count(squad.Lineup, him.id, &ServerTypes::LineupPlayer::PlayerInstanceId) &&
            (!best || worth(him) > worth(*best)))
            best = &him;
    // The place stays empty if nobody is left outside the line-up.
    if (place != squad.Lineup.end()) place->PlayerInstanceId = best ? best->id : 0;
    auto& roles = squad.Roles;
    for (int* role : {&roles.Captain, &roles.CornersLeft, &roles.CornersRight, &roles.FreeKicksLeft,
                      &roles.FreeKicksRight, &roles.PenaltyTaker})
        if (*role == player) *role = squad.Lineup[5].PlayerInstanceId;
    // Stored without Check, which would refuse a place that stayed empty.
    world.db.Run("UPDATE clubs SET squad = ? WHERE number = ?", QString(ToJsonText(squad)), club);
}

namespace {
struct NewSquad {
    QString userId;  // the club's
    template <class V> void Fields(V& v) { v("userId", userId); }
};
// What isn't sent stays as it is: a line-up is replaced as a whole, roles and tactics one by one.
struct SquadPatch {
    std::optional<std::vector<ServerTypes::LineupPlayer>> lineup;
    QString formation;
    std::vector<ServerTypes::RolePatch> roles;
    OrderedMap<QString, QString> tactics;
    template <class V> void Fields(V& v) {
        v("lineup", lineup), v("formation", formation), v("roles", roles), v("tactics", tactics);
    }
};
}  // namespace

static SquadV2 CreateSquad(Call& call, const NewSquad& wanted) {
    call.ids = {wanted.userId};
    const int club = OwnClubInPath(call);
    // A second call keeps the squad that is saved. Otherwise the chosen one is stored and no
    // longer follows the players' fitness.
    if (Saved(call.world, club).isEmpty()) Save(call.world, club, SquadOf(call.world, club));
    return Read(call, true);
}

static SquadV2Base SaveSquad(Call& call, const SquadV2Base& squad) {
    return Save(call.world, OwnClubInPath(call), squad);
}

static SquadV2Base ChangeSquad(Call& call, const SquadPatch& patch) {
    const int club = OwnClubInPath(call);
    SquadV2Base squad = SquadOf(call.world, club);
    if (patch.lineup) squad.Lineup = *patch.lineup;
    bool known = patch.formation.isNull() || Instruct(squad, "formation", patch.formation);
    // With &= each change is tried even after one has failed. They are made on a copy, so a
    // refusal leaves the saved squad untouched.
    for (const auto& [role, player] : patch.roles) known &= Instruct(squad, role, QString::number(player));
    for (const auto& [name, value] : patch.tactics) known &= Instruct(squad, name, value);
    if (!known) throw Refusal(400, "there is no such instruction");
    return Save(call.world, club, squad);
}

void AddSquads(Calls& calls) {
    calls.Add("POST /api/v2/squads", CreateSquad, Door::Rest);
    calls.Add("GET /api/v2/clubs/{id}/squad", GetSquad, Door::Rest);
    calls.Add("GET /api/v2/clubs/{id}/squad/hydrated", GetHydratedSquad, Door::Rest);
    calls.Add("PUT /api/v2/clubs/{id}/squad", SaveSquad, Door::Rest);
    calls.Add("PATCH /api/v2/clubs/{id}/squad", ChangeSquad, Door::Rest);
}
