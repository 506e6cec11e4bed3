// The players of the world: where they play, what they can do by now, and how they are.
#pragma once

#include "calls/Calls.h"
#include "clubs/Footballers.h"

void AddPlayers(Calls& calls);

// The game extends no contract by thirty days or more.
inline Span ContractLength(const World& world) { return world.day * 28; }
// In the leagues, by which players get older.
inline Span SeasonLength(const World& world) { return world.day * 10; }

// The game has a type of this name too. One program may hold both, but no file: the game's tests ask the database.
inline namespace LocalWorld {
// A row of the table, and the id of his club.
struct Player {
    int id, dataId, card;
    int club;  // 0 without one
    int age;
    float rating, potential;
    QByteArray attributes;  // once he has been trained; until then they follow from his rating
    float fitness;          // when he was last tired
    Moment tired;
    float morale;  // then
    int injury;    // its severity from 1 to 3, and its kind as the second digit
    Moment hurt, healthy;
    Moment bannedAt, bannedUntil;
    int bookings;  // yellow cards since the last ban
    Moment signedAt, leaves, retires;
    bool onSale;
    QString clubId;

    ::Line Line() const { return LineOf(PositionOf(dataId)); }
    int Value() const { return ValueOf(rating, potential, age); }
    bool IsInjured(Moment now) const { return healthy > now; }
    bool IsBanned(Moment now) const { return bannedUntil > now; }
    bool IsGone(Moment now) const { return leaves <= now || retires <= now; }
    bool CanPlay(Moment now) const { return !IsInjured(now) && !IsBanned(now) && !IsGone(now); }
    // Both come back with rest.
    float Fitness(const World& world) const;
    float Morale(const World& world) const;
    void Rest(const World& world);  // until now: from here on both can be changed
    ServerTypes::PlayerAttributes Attributes() const;
};
}  // namespace LocalWorld

std::vector<Player> PlayersOf(World& world, int club);
// In the order of the ids; unknown ones are left out.
std::vector<Player> PlayersByIds(World& world, const std::vector<int>& ids);
Player PlayerById(World& world, int id);  // refuses with 404
// His player, or a refusal: nobody decides over another club's.
Player OwnPlayer(Call& call, int id);

// How he is: fitness, morale, injury, ban and bookings.
void SaveCondition(World& world, const Player& player);

// Adds so much to his rating, through the attributes named or, without any, through all that his place needs.
void Develop(Player& player, float gain, const std::vector<QString>& attributes);
void SaveGifts(World& world, const Player& player);  // age, rating, potential and attributes

struct PlayerId {
    int playerId = 0;
    template <class V> void Fields(V& v) { v("playerId", playerId); }
};
// Comes again under the same id when its answer was lost.
struct PlayerDeal {
    int playerId = 0;
    QString requestId;
    template <class V> void Fields(V& v) { v("playerId", playerId), v("requestId", requestId); }
};
struct PlayerIds {
    std::vector<int> playerIds;
    template <class V> void Fields(V& v) { v("playerIds", playerIds); }
};

ServerTypes::Player Describe(const World& world, const Player& player);

// Plays for nobody, and isn't on his way to a new club.
bool IsFree(World& world, int dataId);
// Signs a new player for the club; 0 leaves him without one. Gives his id.
int Sign(World& world, int dataId, int card, int club);
// Signs him as the youngster that he once was.
int SignYoungster(World& world, int dataId, int club);
