// A football match. The same teams, the same seed and the same decisions always give the same match.
//
//   MatchSimulation match(script);
//   while (match.Play()) {}
//   match.Overview();
#pragma once

#include "ServerMatches.h"
#include "clubs/Squads.h"
#include "random.h"

// A side as it comes on, in the order of its line-up.
struct Side {
    struct Man {
        int id = 0;  // 0 for an empty place
        int positions = 0;
        float rating = 0, fitness = 0, morale = 0;
        template <class V> void Fields(V& v) {
            v("id", id), v("positions", positions), v("rating", rating), v("fitness", fitness), v("morale", morale);
        }
    };
    std::vector<Man> men = std::vector<Man>(lineupSize);
    ServerTypes::SquadV2Base squad;  // formation, roles and instructions
    double prevention = 0;           // by how much its doctors lower the risk of injuries
    double pitch = 0;                // by how much more its own ground helps it at home
    template <class V> void Fields(V& v) {
        v("men", men), v("squad", squad), v("prevention", prevention), v("pitch", pitch);
    }
};

// What a manager does during the match.
struct Decision {
    int minute = 0;  // set when it is made
    int side = 0;
    int off = -1, on = -1;  // places in the line-up that change: a substitution, or two players swap
    // Or "formation", a role with a player's id, "manager" with "here" or "away", or "pause".
    QString instruction{}, value{};
    template <class V> void Fields(V& v) {
        v("minute", minute), v("side", side), v("off", off), v("on", on), v("instruction", instruction),
            v("value", value);
    }
};

// All that a match depends on, so that it can be played again from the start.
struct Script {
    Side home, away;
    int seed = 0;
    bool knockOut = false;
    std::vector<Decision> decisions;
    // For tests: with any of these, nothing is left to chance but the passes. Goals, own goals, cards and injuries come
    // in their minutes; kicks of a shoot-out in their order, those beyond them by chance.
    std::vector<ServerTypes::Matchevent> staged = {};
    template <class V> void Fields(V& v) {
        v("home", home), v("away", away), v("seed", seed), v("knock_out", knockOut), v("decisions", decisions),
            v("staged", staged);
    }
};

class MatchSimulation {
public:
    static constexpr int length = 90, substitutions = 5;

    explicit MatchSimulation(Script script);

    // The next minute with the decisions that fall into it, or the next kick of a shoot-out. False when it is over.
    bool Play();
    int Minute() const { return minute; }
    bool IsOver() const { return over; }
    bool IsShootOut() const;  // the next thing is a penalty

    // From now on part of the script, unless it can't be done: then it gives the reason. Places count as the manager
    // sees them: who changes places keeps the new one.
    QString Decide(Decision decision);
    const Script& GetScript() const { return script; }
    int SubstitutionsLeft(int side) const { return teams[side].substitutions; }

    int Goals(int side) const { return int(teams[side].total.goals); }
    int Penalties(int side) const { return teams[side].penalties; }
    const std::vector<ServerTypes::Matchevent>& Events() const { return events; }
    // Everything by the players' places at the start.
    ServerTypes::MatchOverview Overview() const;
    // Where a player of the first line-up stands now.
    int PlaceOf(int side, int man) const { return teams[side].men[man].place; }
    const Side& SideOf(int side) const { return teams[side].side; }

private:
    struct Man {
        int place;          // 0 to 10 on the pitch
        bool gone = false;  // sent off, or taken off
        int kicks = 0;      // in the shoot-out
        ServerTypes::PlyStat stats;
        double power = 0;  // of this minute
        bool Plays() const { return place < starters && !gone; }
    };
    struct Team {
        Side side;
        std::array<Man, lineupSize> men;
        ServerTypes::TeamStat total;
        std::vector<ServerTypes::Sub> changes;
        int substitutions = MatchSimulation::substitutions, penalties = 0, kicks = 0;
        bool managed = false;
        double lines[4] = {};                                                      // how strong each is in this minute
        std::array<Line, starters> places{};                                       // to which line each place belongs
        std::array<Cell, starters> cells{};                                        // and where it is
        double shots = 1, conceded = 1, aim = 1, ball = 1, effort = 1, fouls = 1;  // what formation and orders do
        double harmony = 0;  // by how many points of rating the team plays above itself, or below
    };

    QString Do(const Decision& decision);
    void Follow();  // the script, as far as it goes for this minute
    void Brief(Team& team);
    void Weigh(Team& team);
    void Attack(int side);
    void Score(int side, int shooter, int helper);
    void ScoreOwnGoal(int side, int shooter, int culprit);
    void Foul(int side);
    void Punish(int side, int man, bool sentOff);
    void Injure(int side, int man);
    void Stage(const ServerTypes::Matchevent& event);
    void Change(int side);
    void Kick();
    void SwapPlaces(Team& team, int off, int on);
    int At(const Team& team, int place) const;
    int Holder(const Team& team, int player) const;  // who plays with this id; -1 for nobody
    int PickMan(const Team& team, std::array<double, 4> weights, int except = -1);
    void Tell(int side, ServerTypes::MatchEventCategory what, int man, int other = -1);

    Script script;
    Team teams[2];
    RandomSource dice;
    int minute = 0;
    bool over = false;
    std::vector<ServerTypes::Matchevent> events;
};
