/*
 * Keeps the players' rows and turns them into the records that the game asks for. A row holds only
 * what can change; looks and name are derived again from data_id on each description. Fitness and
 * morale are stored as they were at the moment "tired" and worked out for now when read, so a
 * change to either goes through Rest first and SaveCondition afterwards. Rating, potential, age
 * and attributes are saved apart from these, by SaveGifts. Templates take the same path through
 * DescribeLooks and DescribeGifts, but have no row.
 */
#include "clubs/Players.h"

#include "clubs/Clubs.h"
#include "clubs/PlayerNames.h"

// What a player regains in a day of rest, about as much as two matches and a day's training take, and the morale of who
// has forgotten his last defeats.
static constexpr double recovery = 90, comfort = 12, usualMorale = 75;

// Moment() stands for never tired and counts as no time at all. Days are the world's own, whose
// length is world.day.
static double DaysSince(const World& world, Moment then) {
    return then == Moment() ? 0 : double((world.now - then).count()) / double(world.day.count());
}

// From 40, a third of a day brings him to 40 + 30 = 70; the clamp stops him at 100.
float Player::Fitness(const World& world) const {
    return float(std::clamp(fitness + DaysSince(world, tired) * recovery, 0.0, 100.0));
}
// Rest lifts morale by 12 a day up to 75 and no further: 51 becomes 63 after one day and 75 after
// two. The outer maximum keeps a morale of 90 from being pulled down to 75.
float Player::Morale(const World& world) const {
    return std::max(morale, float(std::min(morale + DaysSince(world, tired) * comfort, usualMorale)));
}
// Both values are computed from the old "tired", so that is moved last. Without this call before a
// change, the days already passed would be added again to the new value.
void Player::Rest(const World& world) {
    fitness = Fitness(world);
    morale = Morale(world);
    tired = world.now;
}

ServerTypes::PlayerAttributes Player::Attributes() const {
    if (attributes.isEmpty()) return AttributesOf(dataId, Line(), rating);
    ServerTypes::PlayerAttributes own;
    // The blob is the record's raw memory, so reordering or retyping its fields would garble the
    // attributes of everyone already trained. A shorter blob leaves the remaining fields at their
    // defaults, and a longer one is cut off.
    std::memcpy(&own, attributes.data(), std::min<std::size_t>(sizeof own, std::size_t(attributes.size())));
    return own;
}

// The types follow the columns by position: all of players in the order of CREATE TABLE, then the
// club's id. A new column needs its place here, in the table and in struct Player alike.
template <class... Values> static std::vector<Player> SelectPlayers(World& world, Sql sql, const Values&... values) {
    return world.db.Values<Player, int, int, int, int, int, float, float, QByteArray, float, Moment, float, int, Moment,
                           Moment, Moment, Moment, int, Moment, Moment, Moment, bool, QString>(sql, values...);
}

std::vector<Player> PlayersOf(World& world, int club) {
    return SelectPlayers(world,
                         "SELECT players.*, clubs.id FROM players JOIN clubs ON number = club WHERE club = ? "
                         "ORDER BY players.id",
                         club);
}

// The key in json_each is the index in the list, which keeps the order asked for; an id given
// twice comes back twice. The LEFT JOIN keeps players who have no club.
std::vector<Player> PlayersByIds(World& world, const std::vector<int>& ids) {
    return SelectPlayers(
        world,
        "SELECT players.*, clubs.id FROM json_each(?) AS wanted JOIN players ON players.id = wanted.value "
        "LEFT JOIN clubs ON number = club ORDER BY wanted.key",
        ids);
}

Player PlayerById(World& world, int id) {
    const auto found = PlayersByIds(world, {id});
    if (found.empty()) throw Refusal(404, "there is no such player");
    return found.front();
}

// A club's id is compared with the caller's user id, so the two have to be the same for a
// manager's own club.
Player OwnPlayer(Call& call, int id) {
    auto player = PlayerById(call.world, id);
    if (player.clubId != call.user) throw Refusal(403, "this player isn't yours");
    return player;
}

// Fitness and morale mean nothing without the moment they belong to, so "tired" is written in the
// same statement.
void SaveCondition(World& world, const Player& him) {
    world.db.Run(
        "UPDATE players SET fitness = ?, tired = ?, morale = ?, injury = ?, hurt = ?, healthy = ?, banned_at = ?, "
        "banned_until = ?, bookings = ? WHERE id = ?",
        him.fitness, him.tired, him.morale, him.injury, him.hurt, him.healthy, him.bannedAt, him.bannedUntil,
        him.bookings, him.id);
}

namespace {
// Raises the attributes that are named.
struct Raise {
    const std::vector<QString>& names;
    float step, gained = 0;
    void operator()(const char* name, float& attribute) {
        if (!std::ranges::count(names, QLatin1String(name))) return;
        // Only what was really added counts: an attribute of 98 raised by 5 stops at 100 and adds
        // 2.
        const float before = std::exchange(attribute, std::clamp(attribute + step, 1.f, 100.f));
        gained += attribute - before;
    }
};
}  // namespace

// Takes one of three ways. Named attributes are raised and decide the rating's gain; without
// names, a trained player's needed attributes move along with his rating; an untrained one gets
// only the new rating. Nothing is saved here: SaveGifts does that.
void Develop(Player& player, float gain, const std::vector<QString>& attributes) {
    const bool followsRating = attributes.empty() && player.attributes.isEmpty();
    auto own = followsRating ? ServerTypes::PlayerAttributes() : player.Attributes();
    if (!attributes.empty()) {
        // The fewer are trained, the more each of them gains. What can't get any better makes him no better either.
        Raise raise{attributes, gain * 6 / float(attributes.size())};
        own.Fields(raise);
        // A gain of 0.5 on two attributes raises each by 0.5 * 6 / 2 = 1.5, and 3 / 6 gives the
        // 0.5 back. If one of them is already at 100, only 0.25 is left for the rating. Names that
        // match no attribute add nothing.
        gain = raise.gained / 6;
    }
    player.rating = std::clamp(player.rating + gain, 30.f, 99.f);
    // A rating that outgrows the potential takes it along, so potential never falls below rating.
    player.potential = std::max(player.potential, player.rating);
    // His blob stays empty, so Attributes goes on deriving them from the new rating.
    if (followsRating) return;
    if (attributes.empty())
        for (const auto need : NeedsOf(player.Line())) own.*need = std::clamp(own.*need + gain, 1.f, 100.f);
    player.attributes = QByteArray(reinterpret_cast<const char*>(&own), sizeof own);
}

void SaveGifts(World& world, const Player& him) {
    // An empty blob is written as NULL, which keeps an untrained player untrained when he is read
    // again.
    world.db.Run("UPDATE players SET age = ?, rating = ?, potential = ?, attributes = ? WHERE id = ?", him.age,
                 him.rating, him.potential, him.attributes.isEmpty() ? QVariant() : QVariant(him.attributes), him.id);
}

// The card changes only rating and potential in FootballerOf, so the same person looks alike on
// either card.
static ServerTypes::Player DescribeLooks(int dataId, int card) {
    const auto he = FootballerOf(dataId, card);
    const auto name = NameOf(dataId);
    ServerTypes::Player player;
    player.PlayerDataId = player.PlayerTemplateId = dataId;
    player.InceptionType = card;
    player.Forename = name.forename;
    player.Surname = name.surname;
    player.CountryId = name.country;
    player.Position = he.position;
    player.MultiPosition = player.AdvPosition = he.positions;
    player.Height = he.height;
    player.Weight = he.weight;
    player.Foot = he.foot;
    player.SkinColour = he.skinColour;
    player.HairColour = he.hairColour;
    player.HairStyle = he.hairStyle;
    player.FacialHair = he.facialHair;
    return player;
}

// Needs PlayerDataId for the birthday, so DescribeLooks has to come first.
static void DescribeGifts(ServerTypes::Player& player, float rating, float potential, int age, Moment now) {
    player.Rating = rating;
    player.PlayerPotential = potential;
    player.DevelopmentRate = int(std::lround(potential - rating));
    player.Age = age;
    player.Value = ValueOf(rating, potential, age);
    player.Wage = WageOf(player.Value);
    const QDate today =
        QDate(1970, 1, 1).addDays(std::chrono::floor<std::chrono::days>(now.time_since_epoch()).count());
    // Days stop at 28, which every month has. Id 100 gives month 1 + 4 and day 1 + 16, the 17th of
    // May.
    const QDate birthday(today.year(), 1 + player.PlayerDataId % 12, 1 + player.PlayerDataId % 28);
    // If this year's birthday is still to come, he was born one year earlier: a man of 20 then has
    // 21 subtracted, and his date of birth agrees with his age today.
    player.DateOfBirth = birthday.addYears(-age - (birthday > today)).toString(Qt::ISODate);
}

ServerTypes::Player Describe(const World& world, const Player& him) {
    auto player = DescribeLooks(him.dataId, him.card);
    // The rating and age come from the row, not from FootballerOf, since both may have changed
    // after he signed.
    DescribeGifts(player, him.rating, him.potential, him.age, world.now);
    player.PlayerInstanceId = him.id;
    player.CreatedAt = player.UpdatedAt = him.signedAt;
    player.Status = him.retires <= world.now ? "Retired" : him.onSale ? "Listed" : "Active";
    player.Attributes = him.Attributes();
    player.OwnerId = player.Owner.ClubUuid = him.clubId;
    player.Fitness = him.Fitness(world);
    player.Morale = him.Morale(world);
    player.FitnessRecoveryStartedAt = him.tired;
    // Counted from when he was tired, with the fitness of that moment: from 55 it takes 45 / 90,
    // half a day.
    player.FitnessFullRecoveryAt =
        him.tired + std::chrono::duration_cast<Span>(world.day * double(100 - him.fitness) / recovery);
    player.RetiresAt = him.retires;
    player.ContractExpiresAt = him.leaves;
    player.WagesPaid = true;
    player.IsInjured = him.IsInjured(world.now);
    player.IsBanned = him.IsBanned(world.now);
    player.ListedAuction = him.onSale;
    return player;
}

// A player as offers show him, who belongs to nobody yet.
static ServerTypes::Player DescribeTemplate(const World& world, int dataId, int card) {
    // Checked before FootballerOf, which indexes its table of places by the id less 1 and so can't
    // take 0.
    const bool exists = dataId >= 1 && dataId <= footballers && (card == ordinaryCard || card == specialCard);
    if (!exists) throw Refusal(404, "there is no such player");
    const auto he = FootballerOf(dataId, card);
    auto player = DescribeLooks(dataId, card);
    DescribeGifts(player, he.rating, he.potential, he.age, world.now);
    // Card 3 with id 7 gives 1030000007. Ids end at 5000, far below the step of ten million
    // between cards, so two templates never share a number.
    player.PlayerInstanceId = 1'000'000'000 + card * 10'000'000 + dataId;  // beyond those of players in clubs
    player.CreatedAt = player.UpdatedAt = world.now;
    player.Attributes = AttributesOf(dataId, LineOf(he.position), he.rating);
    return player;
}

// Goes by the person and not the card: his ordinary card in a club also blocks the special one. A
// row with neither a club nor a sale leaves him free.
bool IsFree(World& world, int dataId) {
    return !world.db.Value<int>("SELECT 1 FROM players WHERE data_id = ? AND (club OR on_sale)", dataId);
}

// He stops at an age from 31 to 37, set by his id. Id 10, signed at 25, has 31 + 3 - 25 = 9
// seasons of ten days, so 90 days. The maximum gives at least one season to a man already past
// that age.
static int Sign(World& world, int dataId, int card, int club, const Footballer& he) {
    // His career ends with the season in which he is old enough for it, or soon after he is hired at that age.
    const auto career = SeasonLength(world) * std::max(31 + dataId % 7 - he.age, 1) + world.day * (dataId % 10);
    // From 28 days down to 17, so that a squad signed at one moment doesn't lose all its contracts
    // on the same day.
    const auto contract = ContractLength(world) - world.day * (dataId % 12);
    return world.db
        .Value<int>(
            "INSERT INTO players (data_id, card, club, age, rating, potential, signed, leaves, retires, morale) "
            "VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?, 100) RETURNING id",  // glad to be there
            dataId, card, club, he.age, he.rating, he.potential, world.now, world.now + contract, world.now + career)
        .value();
}

int Sign(World& world, int dataId, int card, int club) {
    return Sign(world, dataId, card, club, FootballerOf(dataId, card));
}

// Age and growth are rolled from the world's random source, so unlike in FootballerOf the same id
// can turn out differently each time.
int SignYoungster(World& world, int dataId, int club) {
    auto he = FootballerOf(dataId);
    // Takes back the 3 points that FootballerOf deducts under 21, since youth is charged for again
    // below.
    const float grown = he.rating + (he.age < 21 ? 3.f : 0.f);
    he.age = world.random.Int(17, 22);
    // At 17 he starts 3 to 6 points below his grown self, at 22 only 1.5 to 3.
    he.rating = grown - float(27 - he.age) * world.random.Float(0.3f, 0.6f);
    he.potential = std::max(grown + float(world.random.Real(-2, 5)), he.rating);
    return Sign(world, dataId, ordinaryCard, club, he);
}

static ServerTypes::Player GetPlayer(Call& call) {
    return Describe(call.world, PlayerById(call.world, call.id.toInt()));
}

static std::vector<ServerTypes::Player> DescribeAll(const World& world, const std::vector<Player>& players) {
    std::vector<ServerTypes::Player> all;
    for (const auto& player : players) all.push_back(Describe(world, player));
    return all;
}

static std::vector<ServerTypes::Player> GetClubsPlayers(Call& call) {
    return DescribeAll(call.world, PlayersOf(call.world, ClubNumber(call.world, call.id)));
}

namespace {
struct TemplateQuery {
    struct Item {
        int playerDataId = 0, inceptionType = ordinaryCard;
        template <class V> void Fields(V& v) { v("playerDataId", playerDataId), v("inceptionType", inceptionType); }
    };
    std::vector<Item> query;
    template <class V> void Fields(V& v) { v("query", query); }
};
}  // namespace

// Unknown ids are dropped, so the reply can be shorter than the list, and places in the two need
// not match.
static std::vector<ServerTypes::Player> GetPlayers(Call& call, const PlayerIds& wanted) {
    if (wanted.playerIds.size() > 500) throw Refusal(400, "at most 500 players at a time", "playerIds");
    return DescribeAll(call.world, PlayersByIds(call.world, wanted.playerIds));
}

// The squad's screens and the spotlight read the same reply, each with keys of its own for the dates.
static std::vector<json::value> QueryTemplates(Call& call, const TemplateQuery& wanted) {
    if (wanted.query.size() > 100) throw Refusal(400, "at most 100 players at a time", "query");
    std::vector<json::value> found;
    // One unknown template refuses the whole query, because DescribeTemplate throws.
    for (const auto& item : wanted.query) {
        auto player = ToJson(DescribeTemplate(call.world, item.playerDataId, item.inceptionType));
        auto& fields = player.as_object();
        fields["created_at"] = fields["createdAt"];
        fields["updated_at"] = fields["updatedAt"];
        fields["disabled"] = false;
        found.push_back(std::move(player));
    }
    return found;
}

static std::vector<ServerTypes::InjuriesMetaData> GetInjuries(Call& call) {
    const auto player = PlayerById(call.world, call.id.toInt());
    if (!player.injury) return {};
    // An injury of 23 is passed on as 2, its kind, and then as the whole 23.
    return {{player.id, player.id, player.hurt, player.healthy, player.injury / 10, player.injury}};
}

static std::vector<ServerTypes::BanMetaData> GetBans(Call& call) {
    const auto player = PlayerById(call.world, call.id.toInt());
    // A ban that has run out gives an empty list, though its dates stay in the row.
    if (!player.IsBanned(call.world.now)) return {};
    return {{player.id, player.id, player.bannedAt, player.bannedUntil}};
}

void AddPlayers(Calls& calls) {
    // SelectPlayers reads these columns by position, so their order matters. Sign leaves out those
    // with defaults: a new player is fully fit, unhurt and not for sale, and has no attributes of
    // his own.
    calls.Table(
        "CREATE TABLE IF NOT EXISTS players (id INTEGER PRIMARY KEY, data_id INTEGER NOT NULL, card INTEGER NOT NULL, "
        "club INTEGER NOT NULL, age INTEGER NOT NULL, rating REAL NOT NULL, potential REAL NOT NULL, "
        "attributes BLOB, fitness REAL NOT NULL DEFAULT 100, tired INTEGER NOT NULL DEFAULT 0, "
        "morale REAL NOT NULL DEFAULT 75, injury INTEGER NOT NULL DEFAULT 0, hurt INTEGER NOT NULL DEFAULT 0, "
        "healthy INTEGER NOT NULL DEFAULT 0, banned_at INTEGER NOT NULL DEFAULT 0, "
        "banned_until INTEGER NOT NULL DEFAULT 0, bookings INTEGER NOT NULL DEFAULT 0, signed INTEGER NOT NULL, "
        "leaves INTEGER NOT NULL, retires INTEGER NOT NULL, on_sale INTEGER NOT NULL DEFAULT 0)");
    // These two serve the lookups of a squad by its club and of a person by data_id, as in
    // PlayersOf and IsFree.
    calls.Table("CREATE INDEX IF NOT EXISTS players_of ON players (club)");
    calls.Table("CREATE INDEX IF NOT EXISTS players_known_as ON players (data_id)");
    calls.Add("GET /api/v2/players/{id}/hydrated", GetPlayer, Door::Rest);
    calls.Add("GET /api/v2/clubs/{id}/players/hydrated", GetClubsPlayers, Door::Rest);
    calls.Add("POST /api/v2/players/bulk/hydrated", GetPlayers, Door::Rest);
    calls.Add("POST /api/v2/templates/query", QueryTemplates, Door::Rest);
    calls.Add("GET /api/v2/players/{id}/injuries", GetInjuries, Door::Rest);
    calls.Add("GET /api/v2/players/{id}/bans", GetBans, Door::Rest);
}
