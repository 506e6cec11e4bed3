/*
 * Derives the looks and names of a bot club from a single seed, so that the same club comes out
 * the same each time without anything being stored. The seed is the club's hash, or else a hash of
 * its id. Badge, kits, nationality, stadium and club name are table entries picked by the seed's
 * remainder, while the manager's name takes two draws from a generator started with the seed.
 * Table order, table length and the arithmetic are therefore all part of the result.
 */
#include "clubs/BotIdentities.h"

#include "clubs/ClubData.h"
#include "random.h"

// An entry that moves changes the looks and names of clubs that players know already.
static const char* const botBadges[] = {"badge_default_3", "badge_default_1", "badge_default_4", "badge_default_5",
                                        "badge_default_2"};
// Length counts as much as order. Seed 7 picks entry 7 % 5 = 2, kit_default_3; with a sixth kit
// added at the end it would pick 7 % 6 = 1, kit_default_2.
static const char* const botKits[] = {"kit_default_1", "kit_default_2", "kit_default_3", "kit_default_4",
                                      "kit_default_5"};
// As long as the tables of badges and kits, so the three go together: a club from GER has
// badge_default_4 and kit_default_3 as its first kit.
static const char* const nationalities[] = {"ENG", "ESP", "GER", "FRA", "NED"};
static constexpr int stadiumCapacities[] = {3000, 7500, 14500, 23500, 31500, 42000, 63000, 87000, 99500, 127500};
static const char* const botNames[50] = {
    "Ashmoor Rovers",       "Brackwater FC",          "Port Ellery United",   "Saltmere Town",
    "Hollowford Athletic",  "Dunmere Wanderers",      "A.F.C. Larkrise",      "Thornby 1904",
    "Coldwick Utd",         "Quillbrook F.C.",        "Emberly Vale FC",      "Westmarl Rovers",
    "Old Tannery Athletic", "Fenwater United",        "Graystoke Park",       "Mossgate Town",
    "Lantern Bay Rovers",   "Harrowdale 1887",        "F.C. Silverbeck",      "Otterwell Cross Utd",
    "Kestrel Heath FC",     "Ironspan Lane Athletic", "Pellworth Wanderers",  "South Candlewick Town",
    "Rookhaven United",     "Marrowfield F.C.",       "Stony Ferry Rovers",   "Windlass Quay",
    "Charoak 1911",         "A.F.C. Copperlea",       "Tidewell Athletic",    "Foxcombe Utd",
    "Upper Drayle FC",      "Nettlebridge Town",      "Glasshouse Wanderers", "Millrace 96",
    "Hawkshollow United",   "Seven Elms Rovers",      "Cinderhythe Mill FC",  "North Pebbleton Athletic",
    "Drumlow Utd",          "Amberquay F.C.",         "Wolds End Wanderers",  "Larchmoor Dale Town",
    "Ravelin 1923",         "Greyfriars Gate United", "Tolworthy FC",         "Sable Point Rovers",
    "Barleycross Athletic", "F.C. Wrenfield"};
// Captain and Lucky each stand here twice. Taking out a repeat would shorten the table and rename
// managers, since a draw is scaled by its length.
static const char* const firstPartUsernames[25] = {
    "Captain", "Silver", "Iron",   "Lucky", "Midnight", "Golden", "Swift",   "Sleepy", "Captain",
    "Velvet",  "Brave",  "Frost",  "Rusty", "Turbo",    "Quiet",  "Cosmic",  "Lucky",  "Stormy",
    "Wooden",  "Happy",  "Crafty", "Royal", "Northern", "Salty",  "Electric"};
static const char* const secondPartUsernames[25] = {
    "Badger",  "Falcon7", "Whistle",  "CometX", "Otter88", "Gaffer",  "Anchor",  "RocketZ",  "Lantern",
    "Boots11", "Heron",   "TitanX",   "Marble", "Fox99",   "Keeper1", "Thistle", "Volley10", "Harbour",
    "WolfZ",   "Clover",  "Pirate42", "Tempo",  "BisonX",  "Drummer", "Lynx23"};

// Asks whether there is a hash, not what it is: one that holds 0 is used as it stands.
static int Seed(const QString& clubId, BotIdentities::Hash hash) { return hash ? *hash : GuidHash(clubId); }
// The server's own bots have theirs; of a club whose manager can't be found it isn't known yet.
static BotIdentities::Hash HashOf(const ClubData& club) {
    // Without a hash the seed comes from the club's id, so a club may change its looks once its
    // hash is known.
    return club.Hash ? BotIdentities::Hash(club.Hash) : std::nullopt;
}

// The seed is widened before qAbs, because the lowest int has no positive counterpart in 32 bits.
// Seeds 7 and -7 pick the same entry.
template <class Table> static auto Pick(const Table& table, int seed) {
    return table[qAbs(static_cast<qint64>(seed)) % std::ssize(table)];
}

namespace {

// Knuth's subtractive generator. Its draws name managers, so they have to be the same for ever.
class SubtractiveRandom {
public:
    explicit SubtractiveRandom(int seed) {
        // The lowest int is replaced by the highest, as its absolute value wouldn't fit.
        int value = Minus(161803398, seed == std::numeric_limits<int>::min() ? most : qAbs(seed));
        table[0] = value;
        for (int i = 1, next = 1; i < size; ++i) {
            // 21 and 55 share no factor, so the steps 21, 42, 8 and so on reach each place but 0
            // exactly once, and no entry stays unset.
            const int place = 21 * i % size;
            table[place] = next;
            next = InRange(Minus(value, next));
            value = table[place];
        }
        for (int round = 0; round < 4; ++round)
            for (int i = 1; i <= size; ++i) {
                int& entry = table[i % size];
                // Subtracts the entry 31 places further round the ring. Place 0 is i = 55 and so
                // changes last in a round; starting the loop at 0 would alter the draws.
                entry = InRange(Minus(entry, table[(1 + (i + 30) % size) % size]));
            }
    }
    // From 0 up to, but not including, the limit.
    int Below(int limit) {
        first = (first + 1) % size;
        second = (second + 1) % size;
        int drawn = Minus(table[first], table[second]);
        // Keeps the quotient below 1. Otherwise Below could return the limit itself, one past the
        // end of a name table.
        if (drawn == most) --drawn;
        table[first] = drawn = InRange(drawn);
        // Half of the range with a limit of 25 gives 12.49, cut to 12. Keep the order of the
        // factors, since another may round differently and change a name.
        return static_cast<int>(drawn * (1.0 / most) * limit);
    }

private:
    static constexpr int size = 55, most = std::numeric_limits<int>::max();

    // Subtracts unsigned so that an overflow wraps round. It can happen: table[0] starts below
    // zero for seeds above 161803398.
    static int Minus(int a, int b) { return static_cast<int>(static_cast<quint32>(a) - static_cast<quint32>(b)); }
    static int InRange(int value) { return value < 0 ? value + most : value; }

    int table[size];
    int first = 0, second = 21;
};

}  // namespace

QString BotIdentities::GenerateBotBadge(const QString& clubId, Hash hash) {
    return Pick(botBadges, Seed(clubId, hash));
}
BotIdentities::Kits BotIdentities::GenerateBotKits(const QString& clubId, Hash hash) {
    const int seed = Seed(clubId, hash);
    // The second kit is the next in the table and wraps at its end: seed 4 gives kit_default_5 and
    // kit_default_1. The sum is unsigned so that the highest seed may overflow. The two kits
    // always differ, as their absolute seeds are one apart.
    return {Pick(botKits, seed), Pick(botKits, static_cast<int>(static_cast<quint32>(seed) + 1))};
}
BotIdentities::Kits BotIdentities::GenerateBotKits(const ClubData& club) {
    return GenerateBotKits(club.ClubID, HashOf(club));
}
QString BotIdentities::GenerateNationality(const QString& clubId, Hash hash) {
    return Pick(nationalities, Seed(clubId, hash));
}
int BotIdentities::GenerateStadiumCapacity(const QString& clubId, Hash hash) {
    return Pick(stadiumCapacities, Seed(clubId, hash));
}
QString BotIdentities::GenerateBotName(const QString& clubId, Hash hash) { return Pick(botNames, Seed(clubId, hash)); }
QString BotIdentities::GenerateBotName(const ClubData& club) { return GenerateBotName(club.ClubID, HashOf(club)); }

QString BotIdentities::GenerateBotManagerName(const QString& clubId, Hash hash) {
    SubtractiveRandom random(Seed(clubId, hash));
    // Drawn in a statement of its own, because the order of two draws within one expression isn't
    // fixed, and swapping them would change the name.
    const QString first = firstPartUsernames[random.Below(std::size(firstPartUsernames))];
    return first + ' ' + secondPartUsernames[random.Below(std::size(secondPartUsernames))];
}
QString BotIdentities::GenerateBotManagerName(const ClubData& club) {
    return GenerateBotManagerName(club.ClubID, HashOf(club));
}
