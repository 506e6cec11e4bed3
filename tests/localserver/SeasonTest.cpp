/*
 * Plays matches, seasons and whole years on a local server and checks what they leave behind in
 * tables, finances, squads and auctions. A test founds a club, moves the clock past a kickoff or a
 * season's end, and then reads the result over HTTP or from the database. Within Change a test
 * works on the world directly, to set up rare cases such as a sending-off or an empty wallet, or
 * to settle a single match without playing it. Matches are looked at seven minutes after kickoff,
 * when they are over.
 */
#include "ServerClubs.h"
#include "ServerCompetitions.h"
#include "ServerFinances.h"
#include "WorldFixture.h"
#include "clubs/Clubs.h"
#include "clubs/Finances.h"
#include "clubs/Players.h"
#include "season/Leagues.h"
#include "season/LiveMatch.h"
#include "season/Statistics.h"

#include <set>

using namespace ServerTypes;
using std::chrono::minutes;

// Fixture and Season exist both globally, as the world's own records, and in ServerTypes, as what
// is sent to the game. With that namespace in use, the plain names would be ambiguous, so they are
// written with their scope.
class SeasonTest : public QObject {
    Q_OBJECT
private slots:
    // Clubs without a user are told apart by the hash of their id, taken modulo 50. Within one
    // league no two may come to the same number.
    void clubsOfADivisionHaveNamesOfTheirOwn() {
        WorldFixture game;
        game.FoundClub();
        game.server->Change([](World& world) {
            std::map<int, std::set<int>> names;
            int clubs = 0;
            for (const auto& [id, league] : world.db.Rows<QString, int>(
                     "SELECT id, competition FROM clubs JOIN entries ON club = number WHERE id NOT IN (SELECT id FROM "
                     "users) AND competition IN (SELECT id FROM competitions WHERE contest = 1)")) {
                // Widened before abs, because the absolute value of the smallest int doesn't fit
                // into an int.
                names[league].insert(int(std::abs(qint64(GuidHash(id))) % 50));
                ++clubs;
            }
            // Takes the different numbers of each league from the count of clubs. A league of 16
            // clubs with 15 different numbers would leave 1.
            for (const auto& [league, different] : names) clubs -= int(different.size());
            QCOMPARE(clubs, 0);
            // Every division must have been found, or the zero above could come from an empty
            // result.
            QCOMPARE(names.size(), std::size_t(divisions));
        });
    }
    // Follows one round from before its kickoff through the report to all that depends on it:
    // bans, statistics, the table, money and training.
    void playARound() {
        WorldFixture game;
        const QString club = "/api/clubs/" + game.FoundClub();
        const auto league = game.Read<GameWorld>("/api/gameworld/clubs/" + game.user).LeagueId;
        const auto first = game.NextMatch();
        // Asks anew each time. The status is 1 before kickoff, 2 while the match runs and 3 once
        // it is over.
        const auto status = [&] {
            return game.Read<HydratedFixture>(QString("/api/fixtures/%1").arg(first.ID)).Fixture->Status;
        };
        const auto report = QString("/api/matches/%1").arg(first.ID);
        QCOMPARE(status(), 1);
        game.server->Change([&](World& world) {
            using enum MatchEventCategory;
            // Sets what will happen before the match is played: home player 5 is booked and then
            // sent off, and home player 6 is booked. The checks below find both by these places in
            // the line-up.
            StageMatch(
                world, first.ID,
                {{0, 30, {5}, CAT_EVENT_BOOKED}, {0, 60, {5}, CAT_EVENT_SENTOFF}, {0, 70, {6}, CAT_EVENT_BOOKED}});
            // Everybody is one booking short of the fifth, so the staged one is enough for a ban.
            world.db.Run("UPDATE players SET bookings = 4");
        });
        game.server->SetClock(first.DateTime);
        QCOMPARE(status(), 2);
        // There is no report as long as the match runs.
        QCOMPARE(game.Get(report).status, 404);
        game.Restart();  // the match comes due while nobody is here
        game.server->SetClock(first.DateTime + minutes(7));
        QCOMPARE(status(), 3);

        const auto match = game.Read<HydratedMatch>(report).Match.value();
        QCOMPARE(match.HomeTeam->ClubId, first.HomeTeam->clubId);
        QCOMPARE(match.HomeTeam->players.size(), std::size_t(16));
        QCOMPARE(match.MatchOverview->TeamStats.at(1).PlyStats.size(), std::size_t(16));
        QVERIFY(match.GetMomPlayer());
        const auto starter = match.HomeTeam->players[5];
        const auto tired = game.Read<ServerTypes::Player>(QString("/api/v2/players/%1/hydrated").arg(starter.Id));
        // The match has cost him fitness, and the sending-off has banned him.
        QVERIFY(tired.Fitness < 95 && tired.IsBanned);
        game.server->Change([&](World& world) {  // a fifth booking bans as well, and then they are counted anew
            // The four bookings from before and the one staged make five, so the count is back at
            // 0 and the ban reaches beyond now.
            QVERIFY(world.db
                        .Value<int>("SELECT bookings = 0 AND banned_until > ? FROM players WHERE id = ?", world.now,
                                    match.HomeTeam->players[6].Id)
                        .value());
        });
        // One record for each season, also for who has played for two clubs, or not at all.
        game.server->Change([id = starter.Id](World& world) {
            // Adds one appearance for club 2 in the present season and one two seasons earlier.
            // Season 0 in between gets nothing.
            for (const int season : {1, -1})
                Count(world, {id, 2, season, season, false, 1, 0, 0, 0, 0, 0, 0, 0, false, 7.0});
        });
        QList<int> appearances;
        int bookings = 0;
        for (const auto& season : game.Read<std::vector<PlayerInstanceClubSeasonStatsDTO>>(
                 QString("/api/v2/players/%1/statistics").arg(starter.Id))) {
            appearances << season.Appearances;
            bookings += season.YellowCards;
        }
        // From the latest season back: the match played and the added one make 2, season 0 is
        // listed with 0, and season -1 has 1.
        QCOMPARE(appearances, (QList{2, 0, 1}));
        // Both come from the staged match, the booking and the sending-off, as the added records
        // bring no cards.
        QCOMPARE(bookings, 2);
        // Who is sold within his league keeps his goals, and leads it once.
        game.server->Change([id = starter.Id, league](World& world) {
            // Nine goals for each of two other clubs in the same league and season.
            for (const int other : {2, 3})
                Count(world, {id, other, league, 1, false, 9, 0, 9, 0, 0, 0, 0, 0, false, 7.0});
        });
        const auto scorers =
            game.Read<CompetitionLeagueStats>(QString("/api/leagues/%1/statistics/summary").arg(league)).Goals;
        // The two records add up to 18 goals, and whatever he scored in the match itself comes on
        // top.
        QVERIFY(scorers.at(0).PlayerInstanceId == starter.Id && scorers[0].GoalsScored >= 18);
        QCOMPARE(std::ranges::count(scorers, starter.Id, &CompetitionPlayerLeagueStats::PlayerInstanceId), 1);

        int place = 0;
        // Above any real row, so the first one passes without a case of its own.
        std::tuple above(INT_MAX, 0, 0);
        for (const auto& row :
             game.Read<HydratedLeagueStandings>(QString("/api/leagues/%1/standings").arg(league)).Standings) {
            // Each club of the league has played, not only those of the match looked at.
            QCOMPARE(row.gamesPlayed, 1);
            QCOMPARE(row.position, ++place);
            const std::tuple now(row.points, row.goalsScored - row.goalsConceded, row.goalsScored);
            // Tuples compare by points, then goal difference, then goals scored. The exchange
            // gives the row above and keeps this one for the next, so no row may be better than
            // the one before it.
            QVERIFY(now <= std::exchange(above, now));
        }
        QCOMPARE(game.Read<ClubSummary>(club + "/performanceSummary").DomesticLeague->GamesPlayed, 1);
        // Five dashes are the form of a club that hasn't played yet.
        QVERIFY(game.Read<Competitions>(club + "/competitions").domesticLeague->Form != "-----");

        const auto income =
            game.Rpc("rpc_get_match_finance_report", "{\"fixtureId\":" + QByteArray::number(first.ID) + "}")
                .As<MatchReportFinances>();
        // Only a home match earns money, and the user's club has the user's id. Either side may be
        // the user's here, so both cases are covered.
        QCOMPARE(income.total > 0, first.HomeTeam->clubId == game.user);
        const auto books = game.Rpc("rpc_get_balance_sheet").As<ClubFinances>().seasonBalanceSheet.value();
        // Only one match has been played, so the balance sheet of the season must agree with its
        // report.
        QCOMPARE(books.income->ticketSales, income.ticketSales);
        QCOMPARE(books.income->total, income.total);  // nothing that no line tells of
        QVERIFY(books.outgoings->wages > 0);
        const auto manager = game.Rpc("rpc_get_manager_stats").As<ManagerStats>();
        QCOMPARE(manager.wins + manager.draws + manager.losses, 1);
        const auto lesson = game.Read<PlayerInstanceDevelopmentEventDTO>(
            QString("/api/v2/clubs/%1/matchDevelopment?matchId=%2").arg(game.user).arg(first.ID));
        // At least a full eleven has learned something from the match.
        QVERIFY(lesson.Deltas.size() >= 11);
    }

    // Settles one and the same match again and again with different facilities, so that any change
    // in the takings comes from the facility alone.
    void whatIsBuiltBringsWhatItPromises() {
        WorldFixture game;
        game.FoundClub();
        const int next = game.NextMatch().ID;
        game.server->Change([&](World& world) {
            ::Fixture match = FixturesByIds(world, {next}).at(0);
            // Only the home club earns, so the user's club is made the home side whatever the
            // fixture says.
            match.home = ClubNumber(world, game.user);
            // Gives the facility this level, settles the match and returns its financial report.
            // The level stays in place for the calls that follow.
            const auto takings = [&](const char* facility, int level) {
                world.db.Run("INSERT OR REPLACE INTO facilities VALUES (?, ?, ?, 0, 0)", game.user, QString(facility),
                             level);
                // Leaves the report of this settlement as the only one, so the query below can't
                // find an earlier one.
                world.db.Run("DELETE FROM takings");
                SettleMatch(world, game.user, match, match.home);
                const auto report = world.db.Value<QString>("SELECT report FROM takings").value();
                return FromJsonText<MatchReportFinances>(report.toUtf8());
            };
            // Each larger stadium pays in the lowest division, too.
            for (int level = 1, sold = 0; level <= 10; ++level) {
                const int tickets = takings("Stadium_Capacity", level).ticketSales;
                // Strictly more than the level before. The exchange hands out the former sales and
                // keeps the new ones for the next round.
                QVERIFY(tickets > std::exchange(sold, tickets));
            }
            // Stays at level 5 through the loop below, so television has to double its line with
            // the sponsors' share in it.
            takings("Sponsorship", 5);  // pays into the same line as television
            for (const auto& [facility, line] : {std::pair("Merchandise", &MatchReportFinances::merchandise),
                                                 {"Hospitality", &MatchReportFinances::hospitality},
                                                 {"TV_Revenue", &MatchReportFinances::tvRevenue}}) {
                const int usual = takings(facility, 0).*line;
                // Compared exactly, so rounding may not cost a single coin either.
                QCOMPARE(takings(facility, 10).*line, 2 * usual);  // +100%
            }
        });
    }

    void aBrokeClubPaysItsPlayersFromTheTakings() {
        WorldFixture game;
        game.FoundClub();
        const int next = game.NextMatch().ID;
        game.server->Change([&](World& world) {
            ::Fixture match = FixturesByIds(world, {next}).at(0);
            // Played at home, so that there are takings to pay from.
            match.home = ClubNumber(world, game.user);
            // With nothing in the wallet, the wages can only come out of this match.
            world.db.Run("UPDATE wallet SET amount = 0 WHERE user = ?", game.user);
            SettleMatch(world, game.user, match, match.home);
            qint64 due = 0;
            for (const auto& player : PlayersOf(world, match.home)) due += WageOf(player.Value());
            // The wages are booked in full, not cut down to what was in the wallet before.
            QCOMPARE(world.db.Value<qint64>("SELECT sum(amount) FROM cash_book WHERE line = 'wages'"), due);
        });
    }

    // An error while a match is played must not stop the clock of the world.
    void aMatchThatFailsKeepsNobodyInItsTime() {
        WorldFixture game;
        game.FoundClub();
        const Moment later = game.NextMatch().DateTime + minutes(60);
        // Without this table the report can't be written, so the match fails when it comes due.
        game.server->Change([](World& world) { world.db.Run("DROP TABLE reports"); });
        // Has to exist before the clock moves, or the error would be logged unheard.
        const LogRecorder log;
        game.server->SetClock(later);
        // The world has reached the new time although the match failed.
        game.server->Change([&](World& world) { QVERIFY(world.now >= later); });
        // The failure is still told, in the words of SQLite.
        QVERIFY(log.Has("no such table: reports"));
    }

    // A push of type 1 comes shortly before a match and one of type 2 after it, also for a match
    // that ended before the phone connected.
    void phonesHearOfTheirMatches() {
        WorldFixture game;
        game.FoundClub();
        const auto missed = game.NextMatch();
        // Moves past the whole match before there is any socket, so its news has to wait for the
        // phone.
        game.TravelTo(missed.DateTime + minutes(7));
        const auto next = game.NextMatch();
        SocketFixture phone(game, game.token);
        // Among all that the socket brings.
        const auto hears = [&](int type, const ServerTypes::Fixture& match) {
            return WaitUntil(game.loop, [&] {
                return std::ranges::any_of(phone.heard, [&](const Wire::Envelope& message) {
                    // Other messages and other kinds of notification have no such content, so they
                    // are passed over before it is read.
                    if (!message.Notification || message.Notification->Code != Wire::PushCode) return false;
                    const auto push = FromJsonText<Wire::Push>(message.Notification->Content.toUtf8());
                    // The type alone wouldn't do, since two matches bring a push of type 2. The
                    // fixture's id tells them apart.
                    return push.Data.at("type") == type && push.Data.at("metadata").at("FixtureId") == match.ID;
                });
            });
        };
        // Taken before the first request, because the greeting would otherwise pass for its
        // answer.
        QVERIFY(phone.Next().Ready);
        QVERIFY(phone.Rpc("rpc_join_async_updator").Rpc);
        QVERIFY(hears(2, missed));  // the game was closed then
        game.server->SetClock(next.DateTime - minutes(1));
        QVERIFY(hears(1, next));
        game.server->SetClock(next.DateTime + minutes(7));
        QVERIFY(hears(2, next));
    }

    // Who comes back after most of a season isn't kept waiting until all of it is played.
    void catchUpInSteps() {
        WorldFixture game;
        game.FoundClub();
        // Puts the clock behind the last kickoff, so every match of the season is due at once.
        game.server->Change([](World& world) {
            world.clock.Set(world.db.Value<Moment>("SELECT max(kickoff) FROM fixtures").value() + minutes(7));
        });
        game.SignIn();
        const auto left = [&] {
            int matches = 0;
            game.server->Change([&](World& world) {
                matches = world.db.Value<int>("SELECT count(*) FROM fixtures WHERE NOT played").value();
            });
            return matches;
        };
        // Right after signing in some matches must still be open, which shows that the sign-in
        // didn't wait for them all.
        QVERIFY(left() > 0);
        // The rest is played bit by bit while the loop runs.
        WAIT_UNTIL(game.loop, left() == 0);
    }

    // Wins the league and checks the end of the season, the break, and the start of the next
    // season one division higher.
    void goUp() {
        WorldFixture game;
        const QString club = "/api/clubs/" + game.FoundClub();
        Moment last;
        game.server->Change([&](World& world) {
            // The club wins whatever it plays. Only the last match of the season is still to come.
            const int number = ClubNumber(world, game.user);
            // A comparison in SQL is 1 or 0, so the club wins each of its matches 2:0, home or
            // away, and all others end 0:0.
            world.db.Run(
                "UPDATE fixtures SET played = 1, home_goals = 2 * (home = ?), away_goals = 2 * (away = ?) "
                "WHERE id < (SELECT max(id) FROM fixtures)",
                number, number);
            // The one match still open gets two fixed clubs and is left for the server to play.
            world.db.Run("UPDATE fixtures SET home = 1, away = 2 WHERE NOT played");
            last = world.db.Value<Moment>("SELECT max(kickoff) FROM fixtures").value();
        });
        game.TravelTo(last + minutes(7));
        QCOMPARE(game.Read<HydratedSeason>("/api/seasons/1").Season->Status, SeasonStatus::Completed);
        // All league matches won must give the first place.
        QCOMPARE(game.Read<Competitions>(club + "/competitions").domesticLeague->Position, 1);

        // The next season starts two midnights later.
        const Moment next = std::chrono::floor<std::chrono::days>(last) + std::chrono::days(2);
        // A last kickoff at any hour of the 10th puts the new season at the midnight that begins
        // the 12th. One minute earlier there is still only one season.
        game.TravelTo(next - minutes(1));
        QCOMPARE(game.Read<std::vector<ServerTypes::Season>>("/api/gameworld/1/seasons").size(), std::size_t(1));
        // Read during the break, so the difference holds only what the change of season pays.
        const qint64 credits = game.Balance("credits");
        // Whoever is for sale is due to retire, so the change of season meets players who are
        // still up for auction.
        game.server->Change(
            [](World& world) { world.db.Run("UPDATE players SET retires = ? WHERE on_sale", world.now); });
        game.TravelTo(next);
        QCOMPARE(game.Balance("credits"), credits + 15 * 15);
        game.server->Change([](World& world) {  // whoever wins an auction gets somebody, also now
            // Looks for an open auction whose player belongs to a club other than the seller. No
            // row may be found.
            QVERIFY(
                !world.db.Value<int>("SELECT 1 FROM auctions JOIN players ON players.id = player "
                                     "WHERE NOT settled AND club <> seller"));
        });
        const auto manager = game.Rpc("rpc_get_manager_stats").As<ManagerStats>();
        QCOMPARE(manager.numLeagueTitles, 1);
        // A fraction, not a number up to 100: 1 means that every match was won.
        QCOMPARE(manager.winPercentage, 1.f);
        QCOMPARE(game.Read<GameWorld>("/api/gameworld/clubs/" + game.user).Season.SeasonNumber, 2);
        const auto competitions = game.Read<Competitions>(club + "/competitions");
        // The club has moved up, and its form starts empty in the new season.
        QCOMPARE(competitions.domesticLeague->Division, 9);
        QCOMPARE(competitions.overallForm, QString("-----"));
        QVERIFY(competitions.championsCup);
    }

    // Both knockout contests must pay the same prize for winning their last match.
    void noFinalIsWorthLessThanAnother() {
        WorldFixture game;
        game.FoundClub();
        game.server->Change([&](World& world) {
            const int club = ClubNumber(world, game.user);
            for (const auto contest : {Contest::Cup, Contest::Knockout}) {
                // The last fixture of the competition is its final.
                auto last = FixturesOfCompetition(world, CompetitionsOf(world, 1, contest).at(0).id).back();
                // Makes the user's club the winner on the away side, so the prize can't depend on
                // playing at home.
                last.away = club, last.awayGoals = 1;
                // Clears the book, so the query finds the prize of this contest and not that of
                // the one before.
                world.db.Run("DELETE FROM cash_book");
                SettleMatch(world, game.user, last, club);
                QCOMPARE(world.db.Value<int>("SELECT amount FROM cash_book WHERE line = 'prizeMoney'"), 200'000);
            }
        });
    }

    // A long absence must leave squads that can play, contracts that still run and auctions to bid
    // in. Later a whole squad is taken away to see that it is filled again.
    void comeBackAfterAYear() {
        WorldFixture game;
        game.FoundClub();
        ::Season season{};
        game.server->Change([&](World& world) {
            // Counts the present season as played, so the journey starts from its end.
            world.db.Run("UPDATE fixtures SET played = 1, home_goals = 1");
            season = CurrentSeason(world).value();
        });
        const auto year = std::chrono::days(10) * 37;  // in whole seasons
        // 37 times ten days, so 370 days after the next season would have begun.
        game.TravelTo(season.next + year);
        const auto squad =
            game.Read<std::vector<ServerTypes::Player>>("/api/v2/clubs/" + game.user + "/players/hydrated");
        QVERIFY(squad.size() >= 21);
        for (const auto& him : squad)
            QVERIFY(him.ContractExpiresAt > season.next + year && him.RetiresAt > season.next + year);
        // The market must be filled for the present day, too, not only the squads.
        QVERIFY(game.Post("/meta/auctions/list", R"({"limit":50})").As<MetaGame::Auctions>().List.size() >= 6);
        game.server->Change([](World& world) {
            // The sum counts for each club the players of these kinds who haven't retired. A club
            // with a sum of 0 would be returned, so no row means that none lacks them. Players
            // without a club have club 0 and are left out.
            QVERIFY(
                !world.db.Value<int>("SELECT club FROM players WHERE club GROUP BY club "
                                     "HAVING sum(data_id % 25 IN (1, 12, 24) AND retires > ?) = 0",
                                     world.now));
            // Another club signs the whole lowest division, and the own squad with it.
            world.db.Run("UPDATE players SET club = 1 WHERE club = (SELECT number FROM managed)");
            // Goes down from the highest id over as many players as the lowest division needs, and
            // gives those who are still free to club 1. Nobody from there is left for the user's
            // club.
            for (int id = footballers; id > footballers - groupsOfDivision * squadSize; --id)
                if (IsFree(world, id)) Sign(world, id, ordinaryCard, 1);
        });
        // Has to find players elsewhere, since the usual ones are all taken.
        QCOMPARE(game.Post("/api/v2/resolveRetiredPlayers", Ids({{"userId", game.user}})).status, 200);
        game.server->Change([](World& world) {
            // The user's club has players again.
            QVERIFY(world.db.Value<int>("SELECT 1 FROM players JOIN managed ON number = club"));
            // Nobody may be under contract twice, which could happen when a squad is filled in a
            // hurry.
            QVERIFY(!world.db.Value<int>("SELECT 1 FROM players WHERE club GROUP BY data_id HAVING count(*) > 1"));
        });
    }
};
TEST_CLASS(SeasonTest);
#include "SeasonTest.moc"
