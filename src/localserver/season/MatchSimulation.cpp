/*
 * Simulates a football match from a Script: two sides, a seed and the decisions taken so far. Each
 * call of Play moves it on by one minute or one kick of a shoot-out, until it returns false. A
 * minute weighs both teams, shares out the ball, lets each side foul, attack and change, and then
 * applies the decisions of that minute. Since the dice are seeded from the script, replaying it
 * gives the same match, so an added, dropped or moved draw changes the course of matches already
 * begun. Tell collects the events, and Overview sums up at any time.
 */
#include "season/MatchSimulation.h"

using enum ServerTypes::MatchEventCategory;
using ServerTypes::MatchEventCategory;

// For each minute, shot and shot on target of equal sides: about 2.7 goals in a match.
static constexpr double usualShots = 0.135, usualAim = 0.38, usualGoals = 0.295, homeAdvantage = 2;

MatchSimulation::MatchSimulation(Script given) : script(std::move(given)), dice(quint64(script.seed)) {
    for (int side : {0, 1}) {
        auto& team = teams[side];
        team.side = side ? script.away : script.home;
        for (int i = 0; i < lineupSize; ++i) {
            auto& man = team.men[i];
            man.place = i;
            // An id of 0 means that nobody fills this place; he counts as gone from the start.
            man.gone = !team.side.men[i].id;
            // A start of -1 marks a man who hasn't been on the pitch. SwapPlaces, Change, Do and
            // Overview all tell by it who has played.
            man.stats.timestart = i < starters ? 0 : -1;
            man.stats.performance = i < starters ? 6 : 0;
            man.stats.fitness = team.side.men[i].fitness;
        }
        Brief(team);
    }
    Tell(0, CAT_EVENT_START, 10, 9);
    // Decisions made before the first minute carry minute 0, which Play doesn't reach, so they are
    // applied here.
    Follow();
}

// They are applied in the order in which they were made. The answer of Do is dropped, as Decide
// stores just what was accepted.
void MatchSimulation::Follow() {
    for (const auto& decision : script.decisions)
        if (decision.minute == minute) Do(decision);
}

// The numbers are indexes in the team's men, not player ids. Without a second man the first one is
// told twice.
void MatchSimulation::Tell(int side, MatchEventCategory what, int man, int other) {
    events.push_back({side, minute, {man, other < 0 ? man : other}, what});
}

// A man keeps his index for the whole match while his place moves. Once men 9 and 13 have swapped,
// the one at place 9 is man 13. Places change by swapping alone, so each has exactly one man.
int MatchSimulation::At(const Team& team, int place) const {
    for (int i = 0; i < lineupSize; ++i)
        if (team.men[i].place == place) return i;
    return place;
}

// Gives -1 when the player isn't playing, so callers must check before they use it as an index.
int MatchSimulation::Holder(const Team& team, int player) const {
    for (int i = 0; i < lineupSize; ++i)
        if (team.side.men[i].id == player && team.men[i].Plays()) return i;
    return -1;
}

namespace {
// All factors are neutral at 1, and an instruction that isn't in the table changes nothing.
struct Effect {
    const char* value;
    // The value conceded multiplies the opponent's chance to shoot, so less is better. The value
    // effort scales the fitness lost in each minute, and fouls the chance of a card, not the
    // number of tackles.
    double shots, conceded, aim, ball, effort, fouls;
    int patience = 0;  // 1 keeps the ball, -1 brings it forward early
};
}  // namespace
static constexpr Effect effects[] = {{"Very Defensive", 0.7, 0.72, 1, 0.94, 0.95, 1},
                                     {"Defensive", 0.85, 0.86, 1, 0.97, 0.97, 1},
                                     {"Attacking", 1.13, 1.12, 1, 1.02, 1.03, 1},
                                     {"Very Attacking", 1.27, 1.26, 1, 1.04, 1.06, 1},
                                     {"Slow", 0.95, 0.95, 1, 1.03, 0.9, 1, 1},
                                     {"Fast", 1.05, 1.05, 1, 0.98, 1.12, 1, -1},
                                     {"Short", 0.97, 0.97, 1, 1.05, 1, 1, 1},
                                     {"Direct", 1.03, 1.03, 1, 0.97, 1, 1, -1},
                                     {"Long", 1.04, 1.04, 1, 0.92, 1, 1, -1},
                                     {"Byline Crosses", 1.04, 1, 0.96, 1, 1.02, 1, -1},
                                     {"Play early crosses", 1.08, 1, 0.92, 0.98, 1, 1, -1},
                                     {"Work Ball into Box", 0.9, 1, 1.11, 1.02, 1, 1, 1},
                                     {"All Over", 1.07, 1.01, 1, 1.05, 1.15, 1.15},
                                     {"Hard", 1, 0.96, 1, 1.01, 1.02, 1.5},
                                     {"Aggressive", 1, 0.91, 1, 1.02, 1.04, 2.2}};

// Each line has its use and takes men from the others: forwards shoot, defenders spoil, midfielders do a little of
// both.
void MatchSimulation::Brief(Team& team) {
    // Four defenders, four midfielders and two forwards give exactly 1 for shots and conceded.
    // With 4-3-3 both rise to about 1.06: the third forward adds shots, and the missing midfielder
    // costs at both ends.
    const auto& squad = team.side.squad;
    double men[4] = {};
    for (int place = 0; place < starters; ++place) {
        ++men[int(team.places[place] = LineOf(squad.Formation, place))];
        team.cells[place] = CellOf(squad.Formation, place);
    }
    // The floor of half a man keeps the negative power below finite when nobody plays in midfield.
    const double midfield = std::max(men[2], 0.5) / 4;
    team.shots = std::pow((men[3] + 2) / 4, 0.5) * std::pow(midfield, 0.2);
    team.conceded = std::pow(men[1] / 4, -0.3) * std::pow(midfield, -0.2);
    // Do calls this again after each instruction, so everything starts from neutral values, or the
    // factors would pile up.
    team.aim = team.ball = team.effort = team.fouls = 1;
    team.harmony = 0;
    // Five in midfield can keep the ball; with fewer it had better be forward soon.
    const int patience = men[2] >= 5 ? 1 : -1;
    for (const auto& told :
         {squad.Mentality, squad.Tempo, squad.PassingStyle, squad.Attacking, squad.Pressing, squad.Tackling})
        for (const auto& effect : effects)
            if (told == QLatin1String(effect.value)) {
                team.shots *= effect.shots, team.conceded *= effect.conceded, team.aim *= effect.aim;
                team.ball *= effect.ball, team.effort *= effect.effort, team.fouls *= effect.fouls;
                // With five in midfield "Short" adds 1 and "Long" takes 1 away; with four it is
                // the other way round. Weigh adds the sum to every player's rating.
                team.harmony += effect.patience * patience;
            }
}

// How strong a side is right now: its players where they stand, and what they have been told. Tired legs weigh the more
// the longer a match lasts, and a team without its captain loses a little heart.
void MatchSimulation::Weigh(Team& team) {
    // Call it once a minute, since it also takes fitness from everybody who plays.
    double sums[4] = {}, counts[4] = {};
    // Rises from 0.05 to 0.3 in the course of the match. With a fitness of 50 a player has lost
    // 15% of his power in the last minute.
    const double weight = 0.05 + 0.25 * minute / length;
    const double spirit = team.harmony - (Holder(team, team.side.squad.Roles.Captain) < 0 ? 0.5 : 0);
    for (int i = 0; i < lineupSize; ++i) {
        auto& man = team.men[i];
        if (man.place >= starters) continue;
        const Line line = team.places[man.place];
        // Counted before the check for gone, because a man sent off keeps his place: three
        // defenders of 70 and a gap make a line of 52.5. A line that the formation leaves empty
        // gets 1 below, which avoids a division by zero.
        ++counts[int(line)];
        if (man.gone) continue;
        const auto& him = team.side.men[i];
        man.power = (him.rating + spirit) * Fit(him.positions, team.cells[man.place]) *
                    (1 - weight * (1 - man.stats.fitness / 100)) * (0.97 + 0.0004 * him.morale);
        if (man.stats.injury > 0) man.power *= 0.7;
        sums[int(line)] += man.power;
        // Lowered after the power is worked out, so it tells in the next minute. At an effort of
        // 1, forty minutes cost 10.
        man.stats.fitness = std::max(0.f, man.stats.fitness - float(0.25 * team.effort));
    }
    // A place that nobody fills weakens its line.
    for (int line = 0; line < 4; ++line) team.lines[line] = counts[line] ? sums[line] / counts[line] : 1;
}

// Draws a man with a chance in proportion to his power times the weight of his line, in the order
// keeper, defence, midfield, attack. With two candidates of 60 and 80, a draw of 100 passes the
// first and falls on the second.
int MatchSimulation::PickMan(const Team& team, std::array<double, 4> weights, int except) {
    double sum = 0, chances[lineupSize] = {};
    for (int i = 0; i < lineupSize; ++i)
        if (team.men[i].Plays() && i != except)
            sum += chances[i] = team.men[i].power * weights[int(team.places[team.men[i].place])];
    double left = dice.Real(0, sum);
    int last = 0;
    for (int i = 0; i < lineupSize; ++i) {
        // Who has no chance is skipped, so a draw of 0 can't fall on him. The last candidate is
        // remembered in case rounding leaves a rest after the loop; if there is none, the answer
        // is 0.
        if (chances[i] <= 0) continue;
        last = i;
        if ((left -= chances[i]) <= 0) break;
    }
    return last;
}

void MatchSimulation::Attack(int side) {
    auto &us = teams[side], &them = teams[1 - side];
    const double attack = 0.55 * us.lines[3] + 0.45 * us.lines[2];
    const double defence = 0.4 * them.lines[1] + 0.15 * them.lines[0] + 0.45 * them.lines[2];
    // Two points of rating for the home side, more on a better pitch: a pitch of 0.5 makes it 3.
    // The visitors have the same amount taken from their attack.
    const double home = homeAdvantage * (1 + teams[0].side.pitch);
    // Between very unequal sides the difference stops to matter.
    const double edge = std::exp(1.5 * std::tanh((attack - defence + (side ? -home : home)) * 0.08 / 1.5));
    // The edge lies between about 0.22 and 4.5. It is split between shooting and scoring with
    // powers that add up to 1: ten points ahead give 2.08, thus 1.55 times the shots and 1.34
    // times the goals for each shot on target.
    if (!dice.Chance(usualShots * std::pow(edge, 0.6) * us.shots * them.conceded)) return;

    // A forward is 12.5 times as likely to shoot as an equally strong defender. The keeper is
    // whoever stands at place 0 by now, who may be a substitute.
    const int shooter = PickMan(us, {0, 0.4, 1.6, 5}), keeper = At(them, 0);
    auto& man = us.men[shooter].stats;
    ++man.shotattempt, ++us.total.shots;
    if (!dice.Chance(usualAim * us.aim)) {
        man.performance -= 0.05f;
        us.total.corners += dice.Chance(0.2);
        return Tell(side, CAT_EVENT_MISSED1, shooter);  // the commentary is silent about the other kind
    }
    // Counted before it is known how the shot ends, so goals and own goals are among the shots on
    // target too.
    ++man.shotontarget, ++us.total.ontarget, ++them.men[keeper].stats.savesattempt;
    if (!dice.Chance(usualGoals * std::pow(edge, 0.4))) {
        man.performance += 0.1f;
        ++them.men[keeper].stats.saves;
        them.men[keeper].stats.performance += 0.25f;
        us.total.corners += dice.Chance(0.5);
        return Tell(side, CAT_EVENT_SAVED, shooter);
    }
    // Of the shots that go in, 3% become own goals. The shooter keeps his shot on target but gets
    // no goal.
    if (dice.Chance(0.03)) return ScoreOwnGoal(side, shooter, PickMan(them, {0.3, 3, 1, 0.2}));
    // Every fourth goal follows a corner or a free kick, if its taker is on the pitch.
    int helper = PickMan(us, {0.1, 1, 3, 2}, shooter);
    if (dice.Chance(0.25)) {
        const auto& roles = us.side.squad.Roles;
        const int taker = Holder(us, dice.Chance(0.5) ? roles.CornersRight : roles.FreeKicksRight);
        if (taker >= 0 && taker != shooter) helper = taker;
    }
    Score(side, shooter, helper);
}

void MatchSimulation::Score(int side, int shooter, int helper) {
    auto &us = teams[side], &them = teams[1 - side];
    ++us.men[shooter].stats.goals, ++us.total.goals, ++us.men[helper].stats.assists;
    us.men[shooter].stats.performance += 1.1f;
    us.men[helper].stats.performance += 0.7f;
    // Lines up to Defence include the keeper, so he pays for the goal as well.
    for (auto& defender : them.men)
        if (defender.Plays() && them.places[defender.place] <= Line::Defence) defender.stats.performance -= 0.2f;
    Tell(side, CAT_EVENT_GOAL, shooter, helper);
}

// Here side is the one that gains the goal, while culprit is an index in the other team. The event
// names the culprit first.
void MatchSimulation::ScoreOwnGoal(int side, int shooter, int culprit) {
    ++teams[side].total.goals;
    auto& his = teams[1 - side].men[culprit].stats;
    ++his.owngoals;
    his.performance -= 1;
    Tell(side, CAT_EVENT_OWNGOAL, culprit, shooter);
}

// He plays on with 0.7 of his power until somebody replaces him. How bad it is gets decided after
// the match.
void MatchSimulation::Injure(int side, int man) {
    teams[side].men[man].stats.injury = 1;
    Tell(side, CAT_EVENT_INJURED, man);
}

void MatchSimulation::Foul(int side) {
    auto& team = teams[side];
    auto& tackler = team.men[PickMan(team, {0, 4, 2, 1})];  // no keeper: nobody could take his place after a red card
    ++tackler.stats.tackleattempt;
    if (dice.Chance(0.62)) {
        ++tackler.stats.tacklesuccess;
        tackler.stats.performance += 0.3f;
        return;
    }
    const int man = int(&tackler - team.men.data());
    // "Hard" makes the usual 18% for a first card 27%, and the 8% for a man already booked 12%.
    // The chance of a straight red card is drawn when there was no yellow one.
    if (dice.Chance((tackler.stats.card ? 0.08 : 0.18) * team.fouls))
        Punish(side, man, false);
    else if (dice.Chance(0.003 * team.fouls))
        Punish(side, man, true);
}

// The second yellow card sends off as well, and whoever has one is sent off by no other: his figures tell only of two
// yellow cards or of a red one.
void MatchSimulation::Punish(int side, int man, bool sentOff) {
    auto& him = teams[side].men[man];
    sentOff &= !him.stats.card;
    if (!sentOff) {
        him.stats.performance -= 0.3f;
        // The first card ends here. The second raises the count to 2 and goes on to the dismissal,
        // so it costs 1.5 in performance altogether.
        if (++him.stats.card < 2) return Tell(side, CAT_EVENT_BOOKED, man);
        him.stats.twoyellows = 1;
    }
    him.stats.card = 2;
    him.stats.performance -= 1.2f;
    him.stats.timefinnish = float(minute);
    // His place stays his, so Weigh goes on counting the gap in his line.
    him.gone = true;
    Tell(side, sentOff ? CAT_EVENT_SENTOFF : CAT_EVENT_2NDBOOKING, man);
}

// Staged events run through the same methods as drawn ones, so figures and events agree. The codes
// stand as Tell writes them: for an own goal the culprit comes first, for a change the man who
// comes on, hence the swapped arguments.
void MatchSimulation::Stage(const ServerTypes::Matchevent& event) {
    const int side = event.TeamId, man = event.Code.at(0), other = event.Code.size() > 1 ? event.Code[1] : man;
    if (event.cat == CAT_EVENT_GOAL)
        Score(side, man, other);
    else if (event.cat == CAT_EVENT_OWNGOAL)
        ScoreOwnGoal(side, other, man);
    else if (event.cat == CAT_EVENT_BOOKED || event.cat == CAT_EVENT_SENTOFF)
        Punish(side, man, event.cat == CAT_EVENT_SENTOFF);
    else if (event.cat == CAT_EVENT_INJURED)
        Injure(side, man);
    else if (event.cat == CAT_EVENT_SUBMADE)
        SwapPlaces(teams[side], other, man);
    else
        Tell(side, event.cat, man, other);
}

// The team must be an element of teams, since its side is worked out from its address. The order
// of off and on matters: whether it is a substitution is judged by the second man alone.
void MatchSimulation::SwapPlaces(Team& team, int off, int on) {
    auto &leaving = team.men[off], &coming = team.men[on];
    std::swap(leaving.place, coming.place);
    if (coming.stats.timestart >= 0) return;  // two who were playing have swapped
    // Being gone also bars him from coming back, as Change and Do both refuse such men.
    leaving.gone = true;
    leaving.stats.timefinnish = float(minute);
    coming.stats.timestart = float(minute);
    coming.stats.performance = 6;
    --team.substitutions;
    team.changes.push_back({int(teams[0].total.goals - teams[1].total.goals), on, 1, off, minute});
    Tell(int(&team - teams), CAT_EVENT_SUBMADE, on, off);
}

// The assistant takes off who is hurt, and later on who is so tired by then that a fresh man does better.
void MatchSimulation::Change(int side) {
    auto& team = teams[side];
    if (team.managed || !team.substitutions) return;
    const bool isTime = minute > 55 && dice.Chance(0.12);
    int off = -1, on = -1;
    double most = 0;
    for (int i = 0; i < lineupSize; ++i) {
        const auto& man = team.men[i];
        // Only those who began the match are taken off for being tired, and no keeper is.
        const bool hurt = man.stats.injury > 0, tired = isTime && man.place && !man.stats.timestart;
        if (!man.Plays() || !(hurt || tired)) continue;
        for (int other = 0; other < lineupSize; ++other) {
            const auto& him = team.side.men[other];
            if (team.men[other].gone || team.men[other].stats.timestart >= 0) continue;
            if ((LineOf(him.positions) == Line::Keeper) != (man.place == 0)) continue;
            // A hurt man's own power isn't subtracted, so he comes first: a substitute of 70 in
            // his best position gains 70 for him, but just 8 for a tired man of 62. At most one
            // change is made in each call.
            const double gain =
                (him.rating + team.harmony) * Fit(him.positions, team.cells[man.place]) - (hurt ? 0 : man.power);
            if (gain > most) off = i, on = other, most = gain;
        }
    }
    if (off >= 0) SwapPlaces(team, off, on);
}

bool MatchSimulation::Play() {
    if (over) return false;
    if (IsShootOut()) {
        Kick();
        return true;
    }
    if (minute == length) {
        over = true;
        Tell(0, CAT_EVENT_FULLTIME, 10);
        return false;
    }
    ++minute;
    // Both teams are weighed before either acts, so the side that comes first has no advantage
    // from it.
    for (auto& team : teams) Weigh(team);
    const double ours = teams[0].ball * std::pow(teams[0].lines[2], 3),
                 theirs = teams[1].ball * std::pow(teams[1].lines[2], 3);
    // The third power widens small differences: midfields of 70 and 60 share the ball 61 to 39
    // before chance moves it by up to 15 points.
    const double share = std::clamp(ours / (ours + theirs) + dice.Real(-0.15, 0.15), 0.1, 0.9);
    for (int side : {0, 1}) {
        auto& team = teams[side];
        const double ball = side ? 1 - share : share;
        team.total.posscore_live += float(ball);
        // The random fraction rounds up or down so that the mean is right: a share of 0.55 gives 5
        // or 6 passes.
        for (int passes = int(10 * ball + dice.Real()); passes > 0; --passes) {
            auto& passer = team.men[PickMan(team, {0.6, 1, 1.5, 0.7})].stats;
            ++passer.passattempt, ++team.total.passes;
            passer.passsuccess += dice.Chance(0.82);
        }
        // In a staged match just possession, passes and tiredness go on by themselves.
        if (!script.staged.empty()) continue;
        if (dice.Chance(0.25)) Foul(side);
        Attack(side);
        if (dice.Chance(0.0035 * (1 - team.side.prevention))) {  // tired legs get hurt
            const int man = PickMan(team, {0.5, 1, 1, 1});
            // With full fitness one in five of these cases becomes an injury, with a fitness of 50
            // three in five.
            if (dice.Chance(1 - 0.008 * team.men[man].stats.fitness)) Injure(side, man);
        }
        Change(side);
    }
    for (const auto& event : script.staged)
        if (event.Time == minute && event.cat < CAT_EVENT_PENALTY_GOAL) Stage(event);
    if (minute == length / 2) Tell(0, CAT_EVENT_HALFTIME, 10);
    // Comes after the minute's play, because Decide is called between two calls of Play and notes
    // the minute just played. Earlier in the minute a replay would take another course.
    Follow();
    return true;
}

// Both sides take turns. It is decided once one can't catch up any more, after five kicks each by the next difference.
bool MatchSimulation::IsShootOut() const {
    if (over || minute < length || !script.knockOut || Goals(0) != Goals(1)) return false;
    const int kicks[] = {teams[0].kicks, teams[1].kicks};
    // After five kicks each, a side that has kicked once more must wait for the answer before
    // anything is decided.
    if (kicks[0] != kicks[1] && kicks[0] > 5) return true;
    const auto wins = [&](int side) {
        // A lead counts when it exceeds the other side's remaining kicks: 3 to 0 after three each
        // is decided, as only two are left.
        return Penalties(side) > Penalties(1 - side) + std::max(5 - kicks[1 - side], 0);
    };
    return !wins(0) && !wins(1);
}

void MatchSimulation::Kick() {
    const int side = teams[0].kicks > teams[1].kicks;
    auto& team = teams[side];
    // The one who is chosen for it begins, the keeper comes last, and nobody has a second kick before all had one.
    const int chosen = Holder(team, team.side.squad.Roles.PenaltyTaker);
    // Tuples compare from left to right: he must be playing, have kicked least, be the chosen one,
    // be no keeper, and then be the strongest.
    const auto turn = [&](int man) {
        const auto& him = team.men[man];
        return std::tuple(him.Plays(), -him.kicks, man == chosen, him.place > 0, him.power);
    };
    int taker = 0;
    for (int man = 1; man < lineupSize; ++man)
        if (turn(man) > turn(taker)) taker = man;
    ++team.men[taker].kicks;
    const double luck = dice.Real();
    auto kick = luck < 0.75 ? CAT_EVENT_PENALTY_GOAL : luck < 0.9 ? CAT_EVENT_PENALTY_SAVED : CAT_EVENT_PENALTY_MISSED1;
    int earlier = team.kicks++;
    // Counts down to the staged kick of this side that is due: with two kicks behind it, the third
    // such event replaces the drawn result. The dice were used all the same.
    for (const auto& event : script.staged)
        if (event.TeamId == side && event.cat >= CAT_EVENT_PENALTY_GOAL && earlier-- == 0) kick = event.cat;
    team.penalties += kick == CAT_EVENT_PENALTY_GOAL;
    Tell(side, kick, taker);
}

QString MatchSimulation::Decide(Decision decision) {
    // Whatever minute the caller gave is overwritten, so that Follow finds the decision at the
    // right time in a replay. A refused one isn't stored.
    decision.minute = minute;
    const QString refused = Do(decision);
    if (refused.isEmpty()) script.decisions.push_back(decision);
    return refused;
}

QString MatchSimulation::Do(const Decision& decision) {
    auto& team = teams[decision.side];
    if (decision.instruction == "pause") return {};
    // A negative off marks an instruction instead of a change of players. With "manager", any
    // value but "here" gives the changes back to the assistant.
    if (decision.off < 0) {
        if (decision.instruction == "manager")
            team.managed = decision.value == "here";
        else if (!Instruct(team.side.squad, decision.instruction, decision.value))
            return "There is no such instruction.";
        Brief(team);
        return {};
    }
    // Both numbers are places, not indexes, and may come in either order; the lower one has to be
    // on the pitch. Two men on the pitch may swap freely without using a substitution, even if one
    // was sent off, which moves the gap.
    const auto [off, on] = std::minmax(decision.off, decision.on);
    if (off == on || on >= lineupSize || off >= starters) return "One of them has to be on the pitch.";
    const int leaving = At(team, off), coming = At(team, on);
    if (on >= starters) {
        if (!team.substitutions) return "There are no substitutions left.";
        if (team.men[leaving].gone) return "Nobody comes on for a player who was sent off.";
        if (team.men[coming].gone || team.men[coming].stats.timestart >= 0) return "He can't come on again.";
    }
    SwapPlaces(team, leaving, coming);
    return {};
}

ServerTypes::MatchOverview MatchSimulation::Overview() const {
    ServerTypes::MatchOverview overview;
    overview.MatchReport = {events, int(events.size())};
    overview.Seed = script.seed;
    ServerTypes::PlyStat* best = nullptr;
    for (const auto& team : teams) {
        auto total = team.total;
        // The field has summed up the share of each minute until now; here it becomes a mean in
        // percent, on a copy, so that asking in mid-match doesn't disturb the sum.
        total.pos = total.pos_live = minute ? std::round(100 * total.posscore_live / float(minute)) : 50;
        total.posscore_live = total.pos;
        total.passes_live = total.passes, total.corners_live = total.corners, total.shots_live = total.shots;
        total.ontarget_live = total.ontarget, total.goals_live = total.goals;
        for (const auto& man : team.men) {
            auto stats = man.stats;
            stats.performance = std::clamp(stats.performance, stats.timestart < 0 ? 0.f : 3.f, 10.f);
            stats.totalperformance = stats.performance;
            // Who is still playing gets the present minute as his end; the others keep the one at
            // which they left.
            if (stats.timestart >= 0 && !man.gone) stats.timefinnish = float(minute);
            total.PlyStats.push_back(stats);
        }
        overview.TeamStats.push_back(std::move(total));
        overview.Subs.push_back(team.changes);
    }
    for (int side : {0, 1})
        for (int i = 0; i < lineupSize; ++i) {
            auto& stats = overview.TeamStats[side].PlyStats[i];
            // On equal performance the earlier one stays, so the home side goes first. The search
            // waits until both teams are in the overview, since adding one could move the figures
            // that best points to.
            if (best && stats.performance <= best->performance) continue;
            best = &stats;
            overview.ManOfTheMatchId = teams[side].side.men[i].id;
        }
    best->ismom = 1;
    return overview;
}
