/*
 * Keeps the clubs and answers the calls that show, found, change and leave them. A club has a
 * number that stays and an id that changes hands: a managed club bears its manager's user id, so
 * finding a user's club and finding a club by id are the same query. Founding puts the user's id
 * on a vacant row, and leaving puts a new one there. Badge, kits and stadium lie together in the
 * look column; Describe joins them with the name from users and the line-up from SquadOf.
 */
#include "clubs/Clubs.h"

#include "ServerClubs.h"
#include "calls/News.h"
#include "clubs/Squads.h"
#include "market/Auctions.h"
#include "season/Leagues.h"

using ServerTypes::Club;

std::optional<int> FindClub(World& world, const QString& id) {
    return world.db.Value<int>("SELECT number FROM clubs WHERE id = ?", id);
}

int ClubNumber(World& world, const QString& id) {
    if (const auto number = FindClub(world, id)) return *number;
    throw Refusal(404, "there is no such club");
}

// The number must be that of an existing club: without a row, value() throws
// std::bad_optional_access and not a Refusal.
QString ClubId(World& world, int number) {
    return world.db.Value<QString>("SELECT id FROM clubs WHERE number = ?", number).value();
}

int OwnClub(Call& call) { return ClubNumber(call.world, call.user); }

int OwnClub(Call& call, const QString& id) {
    // Looked up before the comparison, so that an id no club has gets 404 and somebody else's club
    // gets 403.
    const int number = ClubNumber(call.world, id);
    if (id != call.user) throw Refusal(403, "this club isn't yours");
    return number;
}

// Reads the view managed, which leaves out the ids in managers: for those the answer is empty even
// where users has a row.
QString ManagerOf(World& world, int club) {
    return world.db.Value<QString>("SELECT id FROM managed WHERE number = ?", club).value_or(QString());
}

QString CheckedClubName(const QString& given) {
    const QString name = given.trimmed();
    if (name.isEmpty() || name.size() > 40) throw Refusal(400, "a club's name has 1 to 40 characters", "name");
    return name;
}

// An old one: the world is younger than its clubs.
int AddClub(World& world, const QString& id) {
    return world.db
        .Value<int>("INSERT INTO clubs (id, founded, look, squad) VALUES (?, ?, '{}', '') RETURNING number", id,
                    world.now - std::chrono::days(365 * world.random.Int(80, 140) + world.random.Int(0, 364)))
        .value();
}

namespace {
// What a manager decides when founding the club.
struct Founding {
    // Stored in look with the rest, but the name that Describe shows is club_name from users.
    QString name;
    GameServices::Badge badge;
    GameServices::Kit homeKit, awayKit;
    ServerTypes::Stadium stadium;
    template <class V> void Fields(V& v) {
        v("name", name), v("badge", badge), v("homeKit", homeKit), v("awayKit", awayKit), v("stadium", stadium);
    }
};
struct ClubIds {
    std::vector<QString> clubIds;
    template <class V> void Fields(V& v) { v("clubIds", clubIds); }
};
}  // namespace

// The game invents the names and colours of clubs that nobody manages from their ids.
static std::optional<Club> Describe(World& world, const QString& id) {
    // The LEFT JOIN keeps clubs whose id is no user's: their users.id is null, which makes them
    // bots, and their name becomes empty.
    const auto row = world.db.Row<int, Moment, Founding, QString, bool>(
        "SELECT number, founded, look, coalesce(club_name, ''), users.id IS NULL FROM clubs LEFT JOIN users USING (id) "
        "WHERE clubs.id = ?",
        id);
    if (!row) return std::nullopt;
    const auto& [number, founded, look, name, isBot] = *row;
    // Filled by position, so the order must follow the members of Club. The id goes into four of
    // them, the founding date into the last two.
    Club club{id,           id,           id,           id,           name,    isBot,  look.badge,
              look.homeKit, look.awayKit, look.stadium, std::nullopt, founded, founded};
    const auto squad = SquadOf(world, number);
    auto& inside = club.Squad.emplace();
    inside.ClubId = id;
    inside.Formation = squad.Formation;
    inside.Lineup = squad.Lineup;
    inside.AvgRating = {squad.DefenseRating, squad.MidRating, squad.AttackRating, squad.OverallRating};
    return club;
}

static ServerTypes::HydratedClub GetClub(Call& call) {
    auto club = Describe(call.world, call.id);
    if (!club) throw Refusal(404, "there is no such club");
    return {std::move(club)};
}

// Ids that no club has are left out, so the answer can be shorter than the list. An id given twice
// is described twice.
static ServerTypes::BulkClubs GetClubs(Call& call, const ClubIds& wanted) {
    if (wanted.clubIds.size() > 200) throw Refusal(400, "at most 200 clubs at a time", "clubIds");
    ServerTypes::BulkClubs found;
    for (const auto& id : wanted.clubIds)
        if (auto club = Describe(call.world, id)) found.Clubs.push_back(std::move(*club));
    return found;
}

static ServerTypes::HydratedClubs GetUsersClubs(Call& call) {
    if (auto club = Describe(call.world, call.id)) return {{{std::move(club)}}};
    return {};
}

// A new manager takes over a club of the lowest division with all that it has: its players, its place and its points.
static ServerTypes::HydratedClub FoundClub(Call& call, const Founding& wanted) {
    if (call.id != call.user) throw Refusal(403, "everybody founds their own club");
    if (FindClub(call.world, call.user)) throw Refusal(409, "you have a club already");
    const QString name = CheckedClubName(wanted.name);
    const int club = VacantClub(call.world);
    // Read before the update below overwrites it. Ids are UNIQUE, so the old one can go to another
    // club only after this club has given it up.
    const QString before = ClubId(call.world, club);
    call.world.db.Run("UPDATE clubs SET id = ?, founded = ?, look = ?, squad = '' WHERE number = ?", call.user,
                      call.world.now, wanted, club);
    // Whoever managed it goes to the nearest club that has nobody.
    call.world.db.Run(
        "UPDATE clubs SET id = ?, look = '{}', squad = '' WHERE ? IN managers AND number = "
        "(SELECT max(number) FROM clubs WHERE id NOT IN (SELECT id FROM users))",
        before, before);
    // Has to come before Describe, which takes the name for the answer from here.
    call.world.db.Run("UPDATE users SET club_name = ? WHERE id = ?", name, call.user);
    PassOnBids(call.world, OwnClub(call));
    TellNews(call.world, call.user, NewsCategory::NewManager, {{"userId", call.user.toStdString()}});
    return {Describe(call.world, call.user)};
}

namespace {
struct Renovation {
    std::optional<ServerTypes::Stadium> stadium;
    template <class V> void Fields(V& v) { v("stadium", stadium); }
};
}  // namespace

static void Renovate(Call& call, const Renovation& wanted) {
    const int number = OwnClub(call, call.id);
    if (!wanted.stadium || wanted.stadium->name.size() > 60) throw Refusal(400, "a stadium needs a name", "stadium");
    // The whole look is read, changed in one part and written back, so that badge and kits stay as
    // they are.
    auto look = call.world.db.Value<Founding>("SELECT look FROM clubs WHERE number = ?", number).value();
    look.stadium = *wanted.stadium;
    call.world.db.Run("UPDATE clubs SET look = ? WHERE number = ?", look, number);
}

void LeaveClub(World& world, const QString& manager) {
    const auto club = FindClub(world, manager);
    if (!club) return;
    TakeBackBids(world, *club);
    world.db.Run("UPDATE clubs SET look = '{}', squad = '' WHERE number = ?", *club);
}

static void Leave(Call& call) {
    if (call.id != call.user) throw Refusal(403, "this club isn't yours");
    // Comes first because it finds the club by the manager's id, which the update below replaces.
    // After that FindClub has nothing for this user, and FoundClub no longer answers 409.
    LeaveClub(call.world, call.user);
    // He may found another one.
    call.world.db.Run("UPDATE clubs SET id = ? WHERE id = ?", NewId(), call.user);
}

void AddClubs(Calls& calls) {
    // A squad is empty until somebody has chosen it.
    calls.Table(
        "CREATE TABLE IF NOT EXISTS clubs (number INTEGER PRIMARY KEY, id TEXT NOT NULL UNIQUE, "
        "founded INTEGER NOT NULL, look TEXT NOT NULL, squad TEXT NOT NULL)");
    // SQLite looks up the tables of a view when it is queried, so users and managers may be
    // created later. A database that has the view already keeps its old definition when this text
    // changes.
    calls.Table(
        "CREATE VIEW IF NOT EXISTS managed AS SELECT number, id FROM clubs JOIN users USING (id) "
        "WHERE id NOT IN managers");
    calls.Add("GET /api/clubs/{id}", GetClub, Door::Rest);
    calls.Add("PATCH /api/clubs/{id}", Renovate, Door::Rest);
    calls.Add("DELETE /api/clubs/{id}", Leave, Door::Rest);
    calls.Add("POST /api/bulkClubs", GetClubs, Door::Rest);
    calls.Add("GET /api/users/{id}/clubs", GetUsersClubs, Door::Rest);
    calls.Add("POST /api/users/{id}/clubs", FoundClub, Door::Rest);
    calls.Add("DELETE /api/users/{id}/clubs", Leave, Door::Rest);
}
