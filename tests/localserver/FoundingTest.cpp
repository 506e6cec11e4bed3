/*
 * Founds clubs through the REST calls and checks the world they land in: squad, league table,
 * fixtures, cups and the events' leaderboards. The steps build on each other, since the squad and
 * the place in the league are asked for with the id of a club that must exist by then. Later tests
 * look at the time left before the first match and at how a new manager's club is chosen.
 */
#include "ServerClubs.h"
#include "ServerCompetitions.h"
#include "WorldFixture.h"
#include "season/Leagues.h"

using namespace ServerTypes;

class FoundingTest : public QObject {
    Q_OBJECT
private slots:
    void takeAPlaceInTheLeague() {
        WorldFixture game;
        game.server->SetClock(*ParseMoment("2027-01-02"));  // with most birthdays still to come
        game.SignIn();
        const QString path = "/api/clubs/" + game.user;
        // Before the founding both calls answer 404. Afterwards a manager can found neither for
        // somebody else (403) nor a second time (409).
        QCOMPARE(game.Get(path).status, 404);
        QCOMPARE(game.Get("/api/gameworld/clubs/" + game.user).status, 404);
        const auto club = WorldFixture::Founding();
        QCOMPARE(game.Post("/api/users/somebody-else/clubs", club).status, 403);
        const auto founded = game.Rest<HydratedClub>("POST", "/api/users/" + game.user + "/clubs", club).Club.value();
        QCOMPARE(founded.clubId, game.user);
        QCOMPARE(founded.name, QString("Hollin Ferry"));
        QVERIFY(!founded.isBot);
        QCOMPARE(game.Post("/api/users/" + game.user + "/clubs", club).status, 409);

        // Cutting off the four characters of "/api" turns the path into
        // "/api/v2/clubs/<user>/squad". A founded club has no squad until the next call makes one.
        QCOMPARE(game.Get("/api/v2" + path.mid(4) + "/squad").status, 404);
        const auto squad = game.Rest<SquadV2>("POST", "/api/v2/squads", Ids({{"userId", game.user}}));
        QCOMPARE(squad.Lineup.size(), std::size_t(16));
        QVERIFY(squad.players.size() >= 22 && squad.players.size() <= 26);
        for (const auto& him : squad.players) {
            // Adding the age to the date of birth must give the last birthday. Who was born on
            // 2000-06-01 is 26 on this day: 2026-06-01 has passed, 2027-06-01 hasn't. Subtracting
            // the years alone would make him 27 and fail.
            const QDate birthday = QDate::fromString(him.DateOfBirth, Qt::ISODate).addYears(him.Age);
            QVERIFY(birthday <= QDate(2027, 1, 2) && birthday.addYears(1) > QDate(2027, 1, 2));
        }

        const auto place = game.Rest<GameWorld>("POST", "/api/gameworld/clubs", Ids({{"clubUuid", game.user}}));
        const auto table =
            game.Rest<HydratedLeagueStandings>("GET", QString("/api/leagues/%1/standings").arg(place.LeagueId));
        QCOMPARE(table.Standings.size(), std::size_t(16));
        QCOMPARE(std::ranges::count(table.Standings, place.LeagueClubId, &LeagueStanding::LeagueClubId), 1);
        const auto fixtures =
            game.Rest<HydratedFixtures>("GET", QString("/api/leagues/%1/fixtures").arg(place.LeagueId)).Fixtures;
        // Sixteen clubs that meet once need 15 rounds of 8 matches, 120 in all.
        QCOMPARE(fixtures.size(), std::size_t(15 * 8));

        const auto competitions = game.Rest<Competitions>("GET", path + "/competitions");
        QCOMPARE(competitions.domesticLeague->Division, 10);
        QCOMPARE(competitions.overallForm, QString("-----"));
        QVERIFY(!competitions.championsCup);
        const auto cup = QString("/api/cups/%1/ladder").arg(competitions.domesticCup->CupId);
        const auto ladder = game.Rest<HydratedTournament>("GET", cup);
        // A knockout of 32 has 16 + 8 + 4 + 2 + 1 = 31 matches in five rounds.
        QCOMPARE(ladder.Ladders.size(), std::size_t(31));
        QCOMPARE(ladder.RoundCont, 5);
        const auto& final = ladder.Ladders.back();
        // The final stands last and the second semi-final just before it, at index 29. Nobody has
        // reached the final yet, so it has no home team.
        QCOMPARE(ladder.Ladders[29].Id, final.ParentBId);
        QVERIFY(!final.Fixture->HomeTeam);
        const auto champions = game.Rest<HydratedTopChampionsCup>("GET", "/api/championscups").topChampionsCup.value();
        const auto groups = game.Rest<HydratedChampionsCupGroupStages>(
            "GET", QString("/api/championscups/%1/groups").arg(champions.championsCupId));
        // The groups are there although the new club isn't in this cup.
        QCOMPARE(groups.groups.size(), std::size_t(8));

        // Whose manager deletes his account has the computer choose a team again. Those who meet it still find it.
        QCOMPARE(game.Send("DELETE", "/account").status, 200);
        game.server->Change([&](World& world) {
            // No club keeps a squad chosen by a manager, while the club's own row stays for the
            // calls that still refer to it.
            QVERIFY(!world.db.Value<int>("SELECT 1 FROM clubs WHERE squad <> ''"));
            QVERIFY(world.db.Value<int>("SELECT 1 FROM clubs WHERE id = ?", game.user));
        });
    }

    void meetTheTeamFirst() {
        WorldFixture game;
        game.server->Change([](World& world) { world.day = std::chrono::minutes(3); });
        game.FoundClub();
        // With days of three minutes the first match could be almost due at the founding, so more
        // than two minutes must be left.
        QVERIFY(game.NextMatch().DateTime > std::chrono::system_clock::now() + std::chrono::minutes(2));
    }

    // An event that one of them plays in goes on.
    void friendsPlayInOneLeague() {
        WorldFixture game;
        const auto found = [&](const QString& device) {
            game.SignIn(device);
            game.Rest<json::value>("POST", "/api/users/" + game.user + "/clubs", WorldFixture::Founding());
            // SignIn changes game.user, so the club and the division belong to the device that was
            // just named.
            return game.Read<Competitions>("/api/clubs/" + game.user + "/competitions").domesticLeague->Division;
        };
        const auto rivals = [&](const char* call) {
            const auto board = game.Post(call, R"({"id":"leaderboard_2"})").As<MetaGame::EventLeaderboard>();
            // Scores by club id, so that two boards can be compared whatever their order.
            std::map<QString, qint64> scores;
            for (const auto& rival : *board.Scores) scores[rival.Id] = rival.Score;
            return scores;
        };
        game.server->SetClock(*ParseMoment("2027-01-09"));  // late in the week
        QCOMPARE(found("first"), 10);
        const auto before = rivals("/meta/leaderboards/roll");
        for (int i = 2; i <= 8; ++i) QCOMPARE(found(QString("friend %1").arg(i)), 10);
        game.SignIn("first");
        // Some of its rivals have other clubs now.
        const auto stays = [&](const auto& rival) {
            // A rival has stayed only if both his id and his score are the same as before.
            return before.contains(rival.first) && before.at(rival.first) == rival.second;
        };
        QVERIFY(std::ranges::count_if(rivals("/meta/leaderboards/get"), stays) > 8);
        // Nobody loses a player whom he has never offered.
        game.server->Change([](World& world) {
            // The club that would be given away next becomes the seller in every open auction, and
            // then another one has to be chosen.
            const int next = VacantClub(world);
            world.db.Run("UPDATE auctions SET seller = ? WHERE NOT settled", next);
            QVERIFY(VacantClub(world) != next);
        });
    }
};
TEST_CLASS(FoundingTest);
#include "FoundingTest.moc"
