/*
 * Finds out who plays where for a club and answers the squad calls. SquadOf is the centre: it
 * takes the squad a manager has saved in the clubs table or, where there is none, lets Choose make
 * one that isn't stored, and then adds the club's id and the ratings. What a manager sends goes
 * through Save, which checks before it writes, while Replace mends a saved line-up when a player
 * leaves. The index in a line-up carries meaning throughout: 0 to 10 start, 11 to 15 are the
 * bench, and a player id of 0 means nobody.
 */
#include "clubs/Squads.h"

#include "FormationData.h"
#include "PositionHelpers.h"
#include "clubs/Clubs.h"

#include <set>

using ServerTypes::SquadV2;
using ServerTypes::SquadV2Base;

// CellOf falls back on a default for names it doesn't know, so a wrong name has to be caught by
// this test before it is stored.
static bool IsFormation(const QString& name) { return FormationData::GetFormationIdByName(name).has_value(); }

Cell CellOf(const QString& formation, int slot) {
    // The third is a forward: a new manager is shown how to bring him on for the last of the eleven.
    static constexpr Cell bench[] = {{3, 0}, {3, 2}, {3, 8}, {3, 5}, {3, 8}};
    // Slot 11 is the first of the bench and slot 15 the last; the table must have an entry for
    // each place up to lineupSize.
    if (slot >= starters) return bench[slot - starters];
    return FormationData::g_formations[FormationData::GetFormationIdOrDefault(formation)][slot].pos;
}

Line LineOf(const QString& formation, int slot) {
    // The second number of a cell is the row: 0 is the keeper, 1 and 2 defence, 3 to 6 midfield,
    // and 7 or more attack.
    const int row = CellOf(formation, slot)[1];
    return row == 0 ? Line::Keeper : row < 3 ? Line::Defence : row < 7 ? Line::Midfield : Line::Attack;
}

double Fit(int positions, const Cell& cell) {
    static constexpr int inGoal = 40;
    // The grade rises the further he is from home: 0 leaves him whole, 20 leaves 0.88 and 39
    // leaves 0.766. From 40 on it drops at once to 0.4.
    const int grade = FormationData::GetOutOfPositionGrade(positions, cell);
    return grade < inGoal ? 1 - 0.006 * grade : 0.4;
}

// How strongly he is wanted at a place: somebody else has to be much better than who is at home there.
static double Suitability(int positions, const Cell& cell) {
    const double fit = Fit(positions, cell);
    // The fourth power makes small misfits costly. With grade 20 it is 0.8 * 0.88^4, about 0.48,
    // so a player of 80 counts as 38 there and one of 40 who is at home wins. At a fit of 0.4 just
    // 0.02 is left.
    return fit < 1 ? 0.8 * std::pow(fit, 4) : 1;
}

void CompleteLineup(const World& world, std::vector<int>& lineup, const QString& formation,
                    const std::vector<Player>& players) {
    struct Choice {
        int id, positions;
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
        // Fitness 100 gives a shape of 1, and 50 gives 0.8. Who can't play counts a hundredth, so
        // a fit field player of 70 goes in goal (70 * 0.02 = 1.4) before an injured keeper of 80
        // (0.8).
        choices.push_back({player.id, PositionsOf(player.dataId), player.rating * shape});
    }
    // This also clears ids that aren't among the given players, such as those of people who have
    // left.
    for (int& id : lineup)
        if (!std::ranges::count(fit, id)) id = 0;

    // The best for a place among those who aren't in the first so many places.
    const auto best = [&](const Cell& cell, int taken) {
        int found = 0;
        // Starting below zero lets even the weakest be found; 0 comes back when everybody is
        // already placed. Of equals, the first in the list wins.
        double most = -1;
        for (const auto& [id, positions, strength] : choices) {
            if (std::find(lineup.begin(), lineup.begin() + taken, id) != lineup.begin() + taken) continue;
            const double worth = strength * Suitability(positions, cell);
            if (worth > most) found = id, most = worth;
        }
        return found;
    };
    for (int slot = 0; slot < lineupSize; ++slot) {
        if (lineup[slot]) continue;
        // For one of the eleven, the bench may be raided, so just the first 11 places count as
        // taken; a place on the bench goes to somebody who has none yet.
        const int id = best(CellOf(formation, slot), slot < starters ? starters : lineupSize);
        // Whoever moves up from the bench leaves a 0 behind, or he would be listed twice. The loop
        // reaches that place later and fills it, which is why the slots are taken in rising order.
        std::replace(lineup.begin() + starters, lineup.end(), id, 0);
        lineup[slot] = id;
    }
}

// As the game itself does: the bench counts too, and everybody where he is at home, defensive midfielders in defence.
static void Rate(SquadV2& squad, const std::vector<Player>& players) {
    float sums[4] = {};
    int counts[4] = {};
    for (const auto& [id] : squad.Lineup) {
        const auto player = std::ranges::find(players, id, &Player::id);
        if (player == players.end()) continue;
        // Index 0 gathers everybody, so a basic position of 0 is raised to 1 and counts with the
        // defence. Without that he would enter the overall sum twice.
        const int line = std::max(PositionHelpers::GetPlayerBasicPosition(PositionOf(player->dataId)), 1);
        for (const int i : {0, line}) sums[i] += player->rating, ++counts[i];
    }
    const auto mean = [&](int i) { return counts[i] ? sums[i] / float(counts[i]) : 0; };
    squad.OverallRating = mean(0);
    squad.DefenseRating = mean(int(Line::Defence));
    squad.MidRating = mean(int(Line::Midfield));
    squad.AttackRating = mean(int(Line::Attack));
}

static SquadV2 Choose(const World& world, int club, const std::vector<Player>& players) {
    // Every squad has somebody at home in each place of these.
    static constexpr const char* formations[] = {"4-4-2", "4-3-3", "4-4-1-1", "3-5-2", "4-5-1"};
    SquadV2 squad;
    // The number of the club settles the formation, so it stays the same from call to call: club 7
    // gets 7 % 5 = 2, "4-4-1-1".
    squad.Formation = formations[club % std::size(formations)];
    squad.Mentality = squad.Tempo = squad.Tackling = squad.Backline = "Normal";
    squad.PassingStyle = squad.Attacking = squad.FocusPassing = "Mixed";
    squad.Pressing = "Own Half";
    squad.CounterAttack = squad.PlayOffsideTrap = "No";
    squad.Marking = "Zonal";
    std::vector<int> lineup;
    CompleteLineup(world, lineup, squad.Formation, players);
    for (const int id : lineup) squad.Lineup.push_back({id});
    // These rely on the order of the slots in the formations above. A role can be 0 if the club
    // has too few players to fill its slot.
    const int captain = lineup[2], winger = lineup[5], playmaker = lineup[6], striker = lineup[10];
    squad.Roles = {captain, winger, winger, playmaker, playmaker, striker};
    return squad;
}

// As a manager has chosen it.
static std::optional<SquadV2> Saved(World& world, int club) {
    return world.db.Value<SquadV2>("SELECT squad FROM clubs WHERE number = ? AND squad <> ''", club);
}
// Writes without checking. Replace needs that, because Check turns away a line-up with a 0 in it.
static void Keep(World& world, int club, const SquadV2Base& squad) {
    world.db.Run("UPDATE clubs SET squad = ? WHERE number = ?", squad, club);
}

SquadV2 SquadOf(World& world, int club, const std::vector<Player>& players) {
    const auto saved = Saved(world, club);
    auto squad = saved ? *saved : Choose(world, club, players);
    squad.ClubId = players.empty() ? QString() : players.front().clubId;
    // Ratings are worked out at each call, as players change after a squad was saved.
    Rate(squad, players);
    return squad;
}
SquadV2 SquadOf(World& world, int club) { return SquadOf(world, club, PlayersOf(world, club)); }

bool IsInLineup(World& world, const Player& player) {
    // The bench counts as well, and for a club without a saved squad the answer follows from whom
    // the computer would choose now.
    const auto squad = SquadOf(world, player.club);
    return std::ranges::count(squad.Lineup, player.id, &ServerTypes::LineupPlayer::PlayerInstanceId);
}

static SquadV2 Hydrated(World& world, int club) {
    const auto players = PlayersOf(world, club);
    auto squad = SquadOf(world, club, players);
    for (const auto& player : players) squad.players.push_back(Describe(world, player));
    return squad;
}

// The club in the path. Its own manager has to choose a squad first.
static int ClubWithSquad(Call& call) {
    const int club = ClubNumber(call.world, call.id);
    // For somebody else's club there is no refusal: the computer's choice is shown instead.
    if (call.id == call.user && !Saved(call.world, club)) throw Refusal(404, "there is no squad yet");
    return club;
}
static SquadV2 GetSquad(Call& call) { return SquadOf(call.world, ClubWithSquad(call)); }
static SquadV2 GetHydratedSquad(Call& call) { return Hydrated(call.world, ClubWithSquad(call)); }

bool Instruct(SquadV2Base& squad, const QString& what, const QString& value) {
    std::string key;
    // Puts an underscore before each capital and makes it small: "focusPassing" becomes
    // "focus_passing", and a name already written that way passes unchanged.
    for (const char letter : what.toStdString()) {
        if (letter >= 'A' && letter <= 'Z') key += '_';
        key += char(std::tolower(letter));
    }
    // Fields are found by name in the JSON form, so a new instruction needs no code here. Roles
    // are looked up first and take a number; text that isn't one becomes 0, nobody. Lists and
    // records, such as the line-up, can't be overwritten this way.
    auto changed = ToJson(squad);
    auto& fields = changed.as_object();
    if (fields["roles"].as_object().contains(key))
        fields["roles"].as_object()[key] = value.toInt();
    else if (fields.contains(key) && !fields[key].is_structured())
        fields[key] = value.toStdString();
    else
        return false;
    // The caller's squad is replaced at the very end, so a false leaves it as it was. The
    // formation is tested whatever was changed.
    auto instructed = FromJson<SquadV2Base>(changed);
    if (!IsFormation(instructed.Formation)) return false;
    squad = std::move(instructed);
    return true;
}

static void Check(World& world, int club, SquadV2Base squad) {
    if (!IsFormation(squad.Formation)) throw Refusal(400, "there is no such formation", "formation");
    if (squad.Lineup.size() != lineupSize) throw Refusal(400, "a line-up has 16 players", "lineup");
    std::set<int> own;
    for (const auto& player : PlayersOf(world, club)) own.insert(player.id);
    const auto checkRole = [&](const char*, int id) {
        if (id && !own.contains(id)) throw Refusal(400, "a role is held by a player of another club", "roles");
    };
    // Roles come before the line-up, because the loop below empties the set they are compared
    // with. A role may be 0.
    squad.Roles.Fields(checkRole);
    // Each id is struck off as it is met, so one check catches a stranger, an empty place and a
    // repeat: the second time, erase finds nothing and returns 0.
    for (const auto& [id] : squad.Lineup)
        if (!own.erase(id)) throw Refusal(400, "a line-up has each of the club's players at most once", "lineup");
    const auto checkInstruction = [](const char*, const QString& text) {
        if (text.size() > 40) throw Refusal(400, "there is no such instruction");
    };
    squad.Instructions::Fields(checkInstruction);
}

static SquadV2Base Save(World& world, int club, const SquadV2Base& squad) {
    Check(world, club, squad);
    Keep(world, club, squad);
    return squad;
}

void Replace(World& world, int club, int player) {
    const auto saved = Saved(world, club);
    // A squad that was not saved needs no mending, since Choose picks it afresh from the present
    // players.
    if (!saved) return;
    SquadV2Base squad = *saved;
    const auto players = PlayersOf(world, club);
    // Gives 16, the size of the line-up, for somebody who isn't in it; the comparisons below count
    // on that.
    const auto placeOf = [&](int id) {
        return int(std::ranges::find(squad.Lineup, id, &ServerTypes::LineupPlayer::PlayerInstanceId) -
                   squad.Lineup.begin());
    };
    // If a substitute fills a place among the eleven, the leaving player's id is put on the bench
    // in his stead. As that place comes later, this same loop meets it and looks for a successor
    // there too.
    for (int place = 0; place < lineupSize; ++place) {
        if (squad.Lineup[place].PlayerInstanceId != player) continue;
        const Player* best = nullptr;
        const Cell cell = CellOf(squad.Formation, place);
        // Nobody from the field stands in goal: where no keeper is left, one is on his way.
        const auto worth = [&](const Player& him) {
            // The bound of 0.1 parts the two kinds of misfit: a fit of 0.4 comes to 0.02 and is
            // worth nothing, while the worst other one, 0.766, still comes to 0.275. Fitness plays
            // no part, unlike in CompleteLineup.
            const double suits = Suitability(PositionsOf(him.dataId), cell);
            return suits > 0.1 ? him.rating * suits : 0;
        };
        for (const auto& him : players)
            if (placeOf(him.id) >= (place < starters ? starters : lineupSize) && worth(him) > (best ? worth(*best) : 0))
                best = &him;
        // A substitute who comes in leaves his own place to somebody else.
        if (const int left = best ? placeOf(best->id) : lineupSize; left < lineupSize)
            squad.Lineup[left].PlayerInstanceId = player;
        squad.Lineup[place].PlayerInstanceId = best ? best->id : 0;
    }
    // Roles follow after the places are filled, so that slot 5 already has its new man, even if it
    // was the leaving player's own.
    const auto passOn = [&](const char*, int& role) {
        if (role == player) role = squad.Lineup[5].PlayerInstanceId;
    };
    squad.Roles.Fields(passOn);
    Keep(world, club, squad);
}

namespace {
struct NewSquad {
    QString userId;  // the club's
    template <class V> void Fields(V& v) { v("userId", userId); }
};
// Each part may be missing: no line-up, a null formation and empty lists leave the squad as it is.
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
    const int club = OwnClub(call, wanted.userId);
    if (!Saved(call.world, club)) {
        // The assistant asks a new manager to swap these two: it has to be good advice.
        auto squad = SquadOf(call.world, club);
        // Slot 10 and slot 13, the bench's forward, change places. CompleteLineup filled slot 10
        // first, so its man suits it at least as well as the other, and swapping back can't weaken
        // it. When a squad exists already, nothing is swapped.
        std::swap(squad.Lineup[starters - 1], squad.Lineup[starters + 2]);
        squad.Roles.PenaltyTaker = squad.Lineup[starters - 1].PlayerInstanceId;
        Save(call.world, club, squad);
    }
    return Hydrated(call.world, club);
}

static SquadV2Base SaveSquad(Call& call, const SquadV2Base& squad) {
    return Save(call.world, OwnClub(call, call.id), squad);
}

static SquadV2Base ChangeSquad(Call& call, const SquadPatch& patch) {
    const int club = OwnClub(call, call.id);
    // Without a saved squad the patch is laid over the computer's choice, and the result becomes
    // the manager's own.
    SquadV2Base squad = SquadOf(call.world, club);
    if (patch.lineup) squad.Lineup = *patch.lineup;
    bool known = patch.formation.isNull() || Instruct(squad, "formation", patch.formation);
    // Instruct takes text, so the player's number is written out and read back there. One unknown
    // name refuses the whole patch, and nothing is stored.
    for (const auto& [role, player] : patch.roles) known &= Instruct(squad, role, QString::number(player));
    for (const auto& [name, value] : patch.tactics) known &= Instruct(squad, name, value);
    if (!known) throw Refusal(400, "there is no such instruction");
    return Save(call.world, club, squad);
}

// A manager has to POST before either GET answers for his own club. PUT and PATCH save a squad
// even without that.
void AddSquads(Calls& calls) {
    calls.Add("POST /api/v2/squads", CreateSquad, Door::Rest);
    calls.Add("GET /api/v2/clubs/{id}/squad", GetSquad, Door::Rest);
    calls.Add("GET /api/v2/clubs/{id}/squad/hydrated", GetHydratedSquad, Door::Rest);
    calls.Add("PUT /api/v2/clubs/{id}/squad", SaveSquad, Door::Rest);
    calls.Add("PATCH /api/v2/clubs/{id}/squad", ChangeSquad, Door::Rest);
}
