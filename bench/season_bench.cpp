// Plays seasons in the local server's world with four kinds of manager, who ask for everything as the game does, and
// prints what became of them and of the world. It is there to balance the game with:
//
//   season_bench 3 2    three seasons, in two worlds
#include "LocalServer.h"
#include "ServerPlayers.h"
#include "Wire.h"
#include "clubs/Clubs.h"
#include "clubs/Players.h"
#include "season/Leagues.h"
#include "season/MatchSimulation.h"
#include "world/World.h"

#include <QCoreApplication>
#include <QEventLoop>
#include <QNetworkAccessManager>
#include <QNetworkReply>
#include <QTemporaryDir>
#include <cstdio>
#include <set>

using ServerTypes::SquadV2Base;

namespace {

// Idle founds a club and does nothing more. Careful renews contracts, trains in a balanced way,
// builds and picks the team. Careless trains hard and lets contracts end, but neither builds nor
// picks. Rich does what Careful does and buys players as well. The names below are looked up by
// these numbers, so both need the same order.
enum class Kind { Idle, Careful, Careless, Rich };
constexpr const char* kindNames[] = {"idle", "careful", "careless", "rich"};

class Manager {
public:
    // The order matters: signing in gives the token that the other requests carry, the account
    // gives the id, and the squad is asked for once the club has been.
    Manager(const LocalServer& server, Kind kind) : kind(kind), address(server.Address()) {
        SignIn();
        id = FromJson<Wire::Account>(Ask("GET", "/account")).User.Id;
        Ask("POST", "/api/users/" + id + "/clubs", {{"name", kindNames[int(kind)]}});
        Ask("POST", "/api/v2/squads", {{"userId", id.toStdString()}});
    }

    // Once a day, some hours before the first match.
    void Manage() {
        if (kind == Kind::Idle) return;  // is never there
        // Each day of management gets a new token, which PickTeam then uses for the rest of that
        // day.
        SignIn();
        KeepPlayers();
        Train();
        if (kind == Kind::Careless) return;
        if (kind == Kind::Rich) Shop();
        for (const char* facility : {"Stadium_Capacity", "Attacking_Training_Ground", "Midfield_Training_Ground",
                                     "Defensive_Training_Ground"}) {
            // One level at most of each facility per visit, in this order, so the stadium has the
            // first claim on the money. An answer without a level counts as no step.
            const auto built = Ask("POST", "/rpc/rpc_upgrade_facility", {{"facilityName", facility}});
            steps += built.is_object() && built.as_object().contains("level");
        }
    }
    // Before each match.
    void PickTeam() {
        if (kind == Kind::Idle || kind == Kind::Careless) return;
        const auto players = Players();
        auto squad = Squad();
        squad.Formation = "4-4-2";
        squad.PassingStyle = "Direct", squad.Attacking = "Byline Crosses";
        // The places are filled in turn, each with the best man still free for it. That is quick
        // but not the best possible side: an early place can take someone whom a later one needs
        // more.
        std::set<int> taken;
        for (int slot = 0; slot < lineupSize; ++slot) {
            const Cell cell = CellOf(squad.Formation, slot);
            const ServerTypes::Player* best = nullptr;
            const auto worth = [&](const ServerTypes::Player& him) {
                // A poor fit weighs heavily and tiredness lightly: rating 60 with a fit of 0.9 and
                // full fitness is worth 60 x 0.656 = 39.4, and a fitness of 60 would multiply that
                // by 0.86. The injured and banned keep a tenth, so they play only when hardly
                // anyone else is left.
                return him.Rating * std::pow(Fit(him.MultiPosition, cell), 4) * (0.65 + 0.0035 * him.Fitness) *
                       (him.IsInjured || him.IsBanned ? 0.1 : 1);
            };
            for (const auto& him : players)
                if (!taken.contains(him.PlayerInstanceId) && (!best || worth(him) > worth(*best))) best = &him;
            // With too few players nothing is sent, and the squad on the server stays as it was.
            if (!best) return;
            taken.insert(best->PlayerInstanceId);
            squad.Lineup[slot] = {best->PlayerInstanceId};
        }
        // Sends back the whole squad as it was read, so whatever isn't changed above keeps its
        // value.
        Ask("PUT", "/api/v2/clubs/" + id + "/squad", ToJson(squad));
    }

    const Kind kind;
    QString id;
    int steps = 0, bought = 0;  // facilities built, players signed

private:
    // The kind's name serves as the device, which keeps the four managers of a world apart and
    // leads each back to the same account. The first time, the request goes out with an empty
    // token.
    void SignIn() {
        const Wire::AuthenticateDevice device{kindNames[int(kind)], true, {}};
        token = FromJson<Wire::Session>(Ask("POST", "/account/authenticate/device", ToJson(device))).Token;
    }
    std::vector<ServerTypes::Player> Players() {
        return FromJson<std::vector<ServerTypes::Player>>(
            Ask("GET", "/api/v2/clubs/" + id + "/players/hydrated").at("data"));
    }
    // Sends one request and waits for the answer in an event loop of its own. The status isn't
    // looked at: an empty answer becomes null, and a refusal comes back like any other JSON, so
    // callers who care look for a field that only a success has.
    json::value Ask(const char* method, const QString& path, const json::value& body = nullptr) {
        QNetworkRequest request(QUrl(address.http + path));
        request.setHeader(QNetworkRequest::ContentTypeHeader, "application/json");
        request.setRawHeader("Authorization", "Bearer " + token.toUtf8());
        request.setRawHeader(Wire::ServerKeyHeader, address.key.toUtf8());
        const std::unique_ptr<QNetworkReply> reply(
            network.sendCustomRequest(request, method, body.is_null() ? QByteArray() : JsonText(body)));
        QEventLoop until;
        QObject::connect(reply.get(), &QNetworkReply::finished, &until, &QEventLoop::quit);
        until.exec();
        const auto text = reply->readAll();
        return text.isEmpty() ? json::value() : ParseJson(text);
    }
    SquadV2Base Squad() { return FromJson<SquadV2Base>(Ask("GET", "/api/v2/clubs/" + id + "/squad").at("data")); }

    // What the game does at its start, and the renewals of who cares.
    void KeepPlayers() {
        // Not the present, but a day after the next training reset, so that contracts are dealt
        // with before they run out. If the reset is at the start of day 10, this is day 11: those
        // who care renew what ends before day 14, and the careless manager gives up what ends
        // before day 11.
        const auto now =
            std::chrono::days(1) +
            FromUnixSeconds(Ask("POST", "/rpc/rpc_get_training_data").at("nextResetTimestamp").to_number<qint64>());
        for (const auto& him : Players()) {
            const json::value player{{"playerId", him.PlayerInstanceId}};
            if (kind != Kind::Careless && him.ContractExpiresAt < now + std::chrono::days(3))
                Ask("POST", "/api/v2/extendPlayerContract", player);
            else if (him.ContractExpiresAt < now)
                Ask("POST", "/api/v2/expirePlayerContract", player);
            Ask("POST", "/api/v2/retirePlayer", player);  // refused until it is time
        }
        // Comes after the loop, when every player has been asked about retiring.
        Ask("POST", "/api/v2/resolveRetiredPlayers", {{"userId", id.toStdString()}});
    }

    void Train() {
        // The careless manager puts everything into attack, the others spread it. Either way the
        // shares add up to 1.
        const bool hard = kind == Kind::Careless;
        Ask("POST", "/rpc/rpc_run_team_training",
            {{"attack", hard ? 1.0 : 0.3}, {"midfield", hard ? 0.0 : 0.4}, {"defense", hard ? 0.0 : 0.3}});
        const auto lineup = Squad().Lineup;
        // The careless manager drills the man in place 10 every time. The others go through the
        // places 5 to 10 in turn, and the seventh training is back at 5. The lineup needs at least
        // 11 entries.
        const int him = lineup[hard ? 10 : 5 + day++ % 6].PlayerInstanceId;
        Ask("POST", "/rpc/rpc_run_individual_training",
            {{"trainingDrills",
              json::array{{{"drillID", hard ? "sprint" : "piggy_in_the_middle"}, {"playerID", him}}}}});
    }

    // The best of the day's list, as long as the money lasts.
    void Shop() {
        // The packs come first, so that their money is there for the signing below. Whether each
        // was granted isn't checked.
        for (const char* pack : {"pack_credits_100", "pack_cash_5000000", "pack_cash_1000000"})
            Ask("POST", "/meta/economy/purchase", {{"id", pack}});
        const auto list = Ask("POST", "/rpc/rpc_get_buy_now_collection");
        std::string best;
        double rating = 0;
        // Offers that were already taken are skipped, and of the rest the highest rating wins,
        // whatever it costs. So there is one attempt at a signing per visit.
        for (const auto& [listing, offer] : list.at("listings").as_object())
            if (!offer.at("purchased").as_bool() && offer.at("rating").to_number<double>() > rating)
                rating = offer.at("rating").to_number<double>(), best = listing;
        const auto signed_ = Ask("POST", "/rpc/rpc_purchase_buy_now_listing", {{"listingId", best}});
        // Counted only if the answer has an id.
        bought += signed_.is_object() && signed_.as_object().contains("id");
    }

    const ServerAddress address;
    QNetworkAccessManager network;
    QString token;
    // Counts the trainings of those who take turns, not the days of the calendar.
    int day = 0;
};

// In millions; what was earned or spent so far.
struct Account {
    // Cash is what the wallet holds at the moment, while the other three are sums over the whole
    // cash book. What a single season brought is therefore the difference between two accounts.
    double cash, matches, wages, prizes;
    double rating = 0;
};
Account AccountOf(World& world, const QString& user) {
    // A line without entries would give NULL, which coalesce turns into 0. An amount of 5,150,000
    // comes out as 5.15.
    const auto sum = [&](const char* line) {
        return world.db
            .Value<double>("SELECT coalesce(sum(amount), 0) / 1e6 FROM cash_book WHERE user = ? AND line = ?", user,
                           QString(line))
            .value();
    };
    double matches = 0;
    for (const char* line : {"ticketSales", "merchandise", "hospitality", "tvRevenue"}) matches += sum(line);
    // Filled in by position, so this has to follow the order of the fields. The rating is the
    // average of the club's 16 best players.
    return {
        world.db.Value<double>("SELECT amount / 1e6 FROM wallet WHERE user = ? AND currency = 'cash'", user).value(),
        matches, sum("wages"), sum("prizeMoney"),
        world.db
            .Value<double>("SELECT avg(rating) FROM (SELECT rating FROM players WHERE club = ? ORDER BY rating DESC "
                           "LIMIT 16)",
                           ClubNumber(world, user))
            .value()};
}

// Has to run while the given season's tables are still there, with the account that the same
// manager had at its start.
void PrintManager(World& world, const Manager& manager, int season, const Account& before) {
    const int club = ClubNumber(world, manager.id);
    const auto league = CompetitionOf(world, season, Contest::League, club).value();
    const auto table = TableOf(world, league.id);
    // The club is in the table of its own league, so the iterator is used without a check. Its
    // distance from the start, plus one, is the place.
    const auto place = std::ranges::find(table, club, &Standing::club);
    double morale = 0;
    const auto players = PlayersOf(world, club);
    for (const auto& him : players) morale += him.Morale(world);
    const double count = double(players.size());
    const auto now = AccountOf(world, manager.id);
    std::printf(
        "   %-8s division %2d, place %2d, %2d points; %2.0f players, the best of rating %.1f then %.1f, morale "
        "%.0f; millions: %.2f by matches, %.2f prizes, %.2f wages, %.2f in the end; %d steps built, %d signed\n",
        kindNames[int(manager.kind)], league.tier, int(place - table.begin()) + 1, place->Points(), count,
        before.rating, now.rating, morale / count, now.matches - before.matches, now.prizes - before.prizes,
        now.wages - before.wages, now.cash, manager.steps, manager.bought);
}

// How old and good the players of the clubs are.
void PrintWorld(World& world, int season) {
    // A comparison is 0 or 1 in SQLite, so its average is a share: 30 players of 120 in the range
    // give 25 percent. Players without a club are left out.
    const auto count = [&](int low, int high) {
        return 100.0 *
               world.db.Value<double>("SELECT avg(age BETWEEN ? AND ?) FROM players WHERE club", low, high).value();
    };
    // Season is bound twice, once for each division's rating. For the keepers, the sum counts
    // those of a club whose data_id leaves 1, 12 or 24 when divided by 25, as 37 does with 12, and
    // min picks the club that has the fewest.
    const auto [players, age, top, bottom, keepers] =
        world.db
            .Row<int, double, double, double, int>(
                "SELECT count(*), avg(age), "
                "(SELECT avg(rating) FROM players JOIN entries USING (club) JOIN competitions ON competitions.id = "
                "competition "
                "WHERE contest = 1 AND tier = 1 AND season = ?), "
                "(SELECT avg(rating) FROM players JOIN entries USING (club) JOIN competitions ON competitions.id = "
                "competition "
                "WHERE contest = 1 AND tier = 10 AND season = ?), "
                "(SELECT min(n) FROM (SELECT sum(data_id % 25 IN (1, 12, 24)) AS n FROM players WHERE club GROUP BY "
                "club)) FROM players WHERE club",
                season, season)
            .value();
    // Counts as stayed who was signed before the season before this one came to its end. The
    // division is one of integers, so the factor of 100 has to come first: 20 of 24 give 2000 / 24
    // = 83, whereas 20 / 24 would be 0. The smallest share of all clubs is kept.
    const auto [smallest, largest, old] =
        world.db
            .Row<int, int, int>(
                "SELECT min(n), max(n), min(same) FROM (SELECT count(*) AS n, sum(signed < (SELECT next FROM seasons "
                "WHERE number = ? - 1)) * 100 / count(*) AS same FROM players WHERE club GROUP BY club)",
                season)
            .value();
    std::printf(
        "   %5d players, squads of %d to %d, at least %d keepers, %d%% stayed at least; age %.1f: under 22 "
        "%.0f%%, to 30 %.0f%%, older %.0f%%; rating %.1f in division 1, %.1f in division 10\n",
        players, smallest, largest, keepers, old, age, count(0, 21), count(22, 30), count(31, 99), top, bottom);
}

// Plays one world from its founding. In each season it notes the kickoffs and the accounts, leads
// the clock from one kickoff to the next with the managers acting in between, and prints the
// result just before the season turns.
void PlaySeasons(int seasons, int world) {
    const QTemporaryDir folder;
    LocalServer server(DataFolder{folder.path()});
    server.SetSpeed(0);
    // World 1 founds in the order careful, careless, rich, idle, and world 2 begins with careless,
    // so over four worlds each kind is first once.
    std::vector<std::unique_ptr<Manager>> managers;
    // Who comes first gets the best club that is free.
    for (int i = 0; i < 4; ++i) managers.push_back(std::make_unique<Manager>(server, Kind((world + i) % 4)));
    for (int number = 1; number <= seasons; ++number) {
        // A set, because the kickoffs have to be in order and without repeats: the clock is only
        // moved forward through them.
        std::set<Moment> rounds;
        Season season{};
        server.Change([&](World& world) {
            season = CurrentSeason(world).value();
            for (const auto& [kickoff] :
                 world.db.Rows<Moment>("SELECT DISTINCT kickoff FROM fixtures WHERE NOT played"))
                rounds.insert(kickoff);
            std::printf("season %d\n", number);
            PrintWorld(world, season.number);
        });
        // In the order of the managers, as the printing below pairs the two by index.
        std::vector<Account> before;
        server.Change([&](World& world) {
            for (auto& manager : managers) before.push_back(AccountOf(world, manager->id));
        });
        // Starts at the epoch, so that the first round counts as a new day.
        Moment day{};
        for (const Moment kickoff : rounds) {
            // Only the first kickoff of a day gets here. With matches at 12:00 and 18:00 the
            // managers work at 8:00 and pick their teams at 11:50 and again at 17:50.
            if (day < std::chrono::floor<std::chrono::days>(kickoff)) {
                server.SetClock(kickoff - std::chrono::hours(4));
                for (auto& manager : managers) manager->Manage();
            }
            server.SetClock(kickoff - std::chrono::minutes(10));
            for (auto& manager : managers) manager->PickTeam();
            day = std::chrono::floor<std::chrono::days>(kickoff);
        }
        // The last minute of the season: its matches are over, and its tables and entries are
        // still the current ones.
        server.SetClock(season.next - std::chrono::minutes(1));
        server.Change([&](World& world) {
            for (std::size_t i = 0; i < managers.size(); ++i)
                PrintManager(world, *managers[i], season.number, before[i]);
        });
        // A season takes a while, so its lines should appear at once even when the output goes to
        // a file.
        std::fflush(stdout);
        // Moves on to the next season, which the next round, or the last line of this function,
        // then reads as the current one.
        server.SetClock(season.next);
    }
    server.Change([&](World& world) { PrintWorld(world, CurrentSeason(world)->number); });
}

// A side whose players are all at home in their places.
Side Team(const char* formation, float rating, float fitness = 92) {
    static constexpr int keeper = 1;
    Side side;
    // Place 0, and the first one after the starters if there is a bench, gets the keeper's bit.
    // The others get all bits but that one, so they are at home anywhere except in goal, and a
    // formation isn't judged by misplaced men.
    side.squad.Formation = formation;
    for (int slot = 0; slot < lineupSize; ++slot)
        side.men[slot] = {slot + 1, slot % starters ? ~keeper : keeper, rating, fitness, 75};
    return side;
}

// First sums, then, once Meet has divided them, averages for a match. Draws thus end up as a share
// from 0 to 1.
struct Record {
    double points = 0, draws = 0, scored = 0, conceded = 0;
};
// Home and away in turn; for each match.
Record Meet(const Side& us, const Side& them, int matches) {
    Record record;
    for (int i = 0; i < matches; ++i) {
        // The side that we play on: 0 at home, 1 away. An even number of matches gives both
        // equally often.
        const int side = i % 2;
        // The number i + 1 differs from match to match, but the series is the same for each
        // comparison, so the lines are produced under equal conditions.
        MatchSimulation match({side ? them : us, side ? us : them, i + 1, false, {}});
        while (match.Play()) {
        }
        const int scored = match.Goals(side), conceded = match.Goals(1 - side);
        // A win gives 3, and a draw gives 1 because the comparison is true, which converts to 1.
        record.points += scored > conceded ? 3 : scored == conceded;
        record.draws += scored == conceded;
        record.scored += scored, record.conceded += conceded;
    }
    // Turns the sums into averages, so matches must be above zero.
    for (double* sum : {&record.points, &record.draws, &record.scored, &record.conceded}) *sum /= matches;
    return record;
}
void Print(const char* what, const Record& record) {
    std::printf("   %-34s %.2f points, %2.0f%% draws, %.2f:%.2f goals\n", what, record.points, 100 * record.draws,
                record.scored, record.conceded);
}

// Each line changes the side in one respect and plays the same opponent, so what differs between
// two lines comes from that change. The plain 4-4-2 against itself is the measure: between equals
// the points tend to (3 - draws) / 2, which is 1.375 with a quarter of draws.
void CompareTactics(int matches) {
    const auto usual = Team("4-4-2", 60);
    std::printf("against an equal 4-4-2\n");
    for (const char* formation : {"4-4-2", "4-3-3", "4-5-1", "4-2-3-1", "4-3-2-1", "4-2-4", "3-5-2", "3-4-3", "3-4-2-1",
                                  "5-3-2 B", "5-4-1", "5-2-3"})
        Print(formation, Meet(Team(formation, 60), usual, matches));
    Print("three rating points more", Meet(Team("4-4-2", 63), usual, matches));
    auto told = usual;
    told.squad.PassingStyle = "Direct", told.squad.Attacking = "Byline Crosses", told.squad.Tempo = "Fast";
    Print("orders that fit", Meet(told, usual, matches));
    // Sets the same three orders as before, so nothing of the fitting ones remains in this side.
    told.squad.PassingStyle = "Short", told.squad.Attacking = "Work Ball into Box", told.squad.Tempo = "Slow";
    Print("orders that don't", Meet(told, usual, matches));
    Print("tired legs (70 for 92)", Meet(Team("4-4-2", 60, 70), usual, matches));
    std::printf("against a 4-4-2 that is better by eight points\n");
    // 68 against 60: here the question is what a mentality saves or costs the weaker side.
    const auto better = Team("4-4-2", 68);
    for (const char* mentality : {"Very Attacking", "Normal", "Very Defensive"}) {
        auto weak = Team("4-4-2", 60);
        weak.squad.Mentality = mentality;
        Print(mentality, Meet(weak, better, matches));
    }
    // Combines the deepest mentality with five defenders, to compare with the same mentality in a
    // 4-4-2 just above.
    auto deep = Team("5-4-1", 60);
    deep.squad.Mentality = "Very Defensive";
    Print("Very Defensive in a 5-4-1", Meet(deep, better, matches));
}

}  // namespace

int main(int count, char** arguments) {
    const QCoreApplication application(count, arguments);
    // A missing argument takes the usual value, a negative one becomes 0, and so does text that
    // isn't a number.
    const auto number = [&](int i, int usual) { return count > i ? std::max(std::atoi(arguments[i]), 0) : usual; };
    CompareTactics(2000);
    // Without arguments this is two seasons in one world. The worlds are counted down, and their
    // number decides which manager founds first, so a run with 2 begins with world 2.
    for (int world = number(2, 1); world > 0; --world) PlaySeasons(number(1, 2), world);
}
