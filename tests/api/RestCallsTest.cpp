/*
 * Checks the REST and RPC services without any server. FakeRest and FakeGateway write down each
 * request as a line of text and answer with whatever the test has set. Most tests pass a call to
 * Sent, which runs it to its end and returns those lines for comparison. Others use FailureOf or
 * Await directly, to see which error or empty result reaches the caller and whether anything was
 * sent at all.
 */
#include "FakeGateway.h"
#include "FakeRest.h"
#include "clubs/ClubService.h"
#include "fixtures/FixtureService.h"
#include "leagues/GameWorldService.h"
#include "players/PlayerService.h"

// What the game's REST API is sent where a slip would go unnoticed, and what becomes of poor answers.
class RestCallsTest : public QObject {
    Q_OBJECT

    MainLoop loop;
    // The order of the members matters. They are initialised from top to bottom and destroyed in
    // reverse, and the services below take the fakes and the clock in their constructors, so those
    // have to come first.
    FakeRest rest;
    std::shared_ptr<FakeGateway> rpc = MakeOwner<FakeGateway>();
    std::shared_ptr<ClubService> clubs = MakeOwner<ClubService>(rest, *rpc);
    std::shared_ptr<PlayerService> players = MakeOwner<PlayerService>(rest, *rpc);
    // Stands still at 2026-12-23T04:26:40Z, from which the times in aKickOffNeedsTime are
    // reckoned.
    SetClock clock{FromUnixSeconds(1798000000)};
    std::shared_ptr<FixtureService> fixtures = MakeOwner<FixtureService>(rest, clock);
    std::shared_ptr<GameWorldService> world = MakeOwner<GameWorldService>(rest);

    // Takes the lines out of both fakes with std::exchange, so each call starts with empty lists.
    // REST lines come before RPC lines in the result, whichever was sent first. WithoutResult
    // drops the answer, as only the request matters here.
    template <class T> QString Sent(Task<T> task, const char* reply = R"({"data":{}})") {
        rest.reply = reply;
        Await(loop, WithoutResult(std::move(task)));
        return (std::exchange(rest.sent, {}) + std::exchange(rpc->sent, {})).join(", ");
    }

private slots:
    // Runs before each test. The reply isn't put back, because Sent sets it for each call and
    // poorAnswers sets its own.
    void init() {
        rest.sent.clear();
        rest.refuses = false;
        rpc->refusal = "";
    }

    void everyIdIsOnePieceOfThePath() {
        // A slash would otherwise begin a new piece of the path and a question mark the query. The
        // letter é becomes two escapes, one for each of its UTF-8 bytes.
        QCOMPARE(Sent(clubs->GetClubByID("a/b c?é")), "GET /clubs/a%2Fb%20c%3F%C3%A9");
        // An ID that already looks escaped is escaped once more: the percent sign itself turns
        // into %25, so "a%20" is sent as "a%2520".
        QCOMPARE(Sent(clubs->SaveStadium("a%20", {"Quay", "red"})),
                 R"(PATCH /clubs/a%2520 {"stadium":{"name":"Quay","seatColour":"red"}})");
        QCOMPARE(Sent(fixtures->GetClubFixtures("a/b", 1, 2)), "GET /clubs/a%2Fb/fixtures?gameworldId=1&seasonId=2");
        QCOMPARE(Sent(world->GetClubGameWorld("a/b")), "GET /gameworld/clubs/a%2Fb");
    }

    // The same club ID travels as "userId" in some bodies and as "clubUuid" in another, so neither
    // key may be renamed to match the argument.
    void someKeysMislead() {
        QCOMPARE(Sent(clubs->InitialiseSquad("club")), R"(POST /v2/squads {"userId":"club"})");
        QCOMPARE(Sent(players->AgeRoster("club")), R"(POST /v2/ageUserRoster {"userId":"club"})");
        QCOMPARE(Sent(clubs->GetClubsSeasonSummary("club", 3)), "GET /clubs/club/stats?seasonId=3");
        QCOMPARE(Sent(world->JoinCoreGameWorld("club")), R"(POST /gameworld/clubs {"clubUuid":"club"})");
        // Only the beginning is compared; the line goes on after the amount. This call goes by
        // RPC, so the line begins with the RPC's name instead of a method and a path.
        QVERIFY(Sent(players->ApplySuspensionBoost(7, 3))
                    .startsWith(R"(rpc_use_disciplinary_boost {"playerInstanceId":7,"boostAmount":3,)"));
        // An empty list is sent as an empty array. It is neither refused nor left out.
        QCOMPARE(Sent(players->ApplySuspensionBoostPlayers({})), R"(rpc_reset_players_suspensions {"playerIds":[]})");
    }

    // What stands for "all" differs: for the competition it is 0, but a match ID of 0 is a real
    // value and is sent, and -1 leaves it out.
    void whatIsLeftOutMeansAll() {
        QCOMPARE(Sent(fixtures->GetClubsNextFixture("club", 0)), "GET /clubs/club/fixtures/next");
        QCOMPARE(Sent(fixtures->GetClubsPreviousFixture("club", 2)), "GET /clubs/club/fixtures/prev?competitionType=2");
        QCOMPARE(Sent(players->GetDevelopmentEvents("club", -1)), "GET /v2/clubs/club/matchDevelopment");
        QCOMPARE(Sent(players->GetDevelopmentEvents("club", 0)), "GET /v2/clubs/club/matchDevelopment?matchId=0");
    }

    // Three calls share one address and each sends only its own part. The spelling differs between
    // them: "player_instance_id" in the line-up, "playerInstanceId" in the roles.
    void partsOfASquad() {
        const QString patch = "PATCH /v2/clubs/club/squad ";
        QCOMPARE(Sent(clubs->SaveLineUp("club", {{7}, {9}})),
                 patch + R"({"lineup":[{"player_instance_id":7},{"player_instance_id":9}]})");
        QCOMPARE(Sent(clubs->SaveRole("club", "captain", 7)),
                 patch + R"({"roles":[{"role":"captain","playerInstanceId":7}]})");
        QCOMPARE(Sent(clubs->SaveInstruction("club", {{"tempo", "Fast"}})), patch + R"({"tactics":{"tempo":"Fast"}})");
    }

    void aKickOffNeedsTime() {
        const auto now = clock.now;
        // 100.007 seconds after 04:26:40 is 04:28:20.007, so the odd 7 milliseconds show that the
        // fraction isn't lost. The 80 seconds below give 04:28:00.000 and fail before a request is
        // made.
        QCOMPARE(Sent(fixtures->ChangeTime(5, now + std::chrono::milliseconds(100007))),
                 R"(POST /fixtures/changetime {"fixtureId":5,"datetime":"2026-12-23T04:28:20.007Z"})");
        QCOMPARE(FailureOf(loop, fixtures->ChangeTime(5, now + std::chrono::seconds(80))),
                 "DateTime must be in the future, at least 2 minute from now. 2026-12-23T04:28:00.000Z");
        QVERIFY(rest.sent.isEmpty());
    }

    // An empty ID would still make a path, only a different one. The list of requests is checked
    // after all three calls, so none of them may have sent anything.
    void nothingIsAskedAboutNobody() {
        QCOMPARE(FailureOf(loop, clubs->GetClubByID("")), "clubId not provided.");
        QCOMPARE(FailureOf(loop, clubs->GetBulkClubs({})), "clubIds not provided.");
        QCOMPARE(FailureOf(loop, clubs->DeleteUsersClubs("")), "userId not provided.");
        QVERIFY(rest.sent.isEmpty());
    }

    void poorAnswers() {
        const LogRecorder log;
        rest.reply = R"({"data":{"ladder":[],"groups":[]}})";
        // Empty lists inside a good answer count as no ladder and no groups, so the caller gets no
        // value instead of an empty table.
        QVERIFY(!Await(loop, world->GetCupLadder(1)) && !Await(loop, world->GetChampionsCupGroups(1)));
        rest.reply = R"({"data":null,"code":200})";
        // Here "data" is null but the answer did arrive, so it is read as no injuries and no ban.
        // The empty body further down is a lost answer, and there the same question about injuries
        // fails.
        QVERIFY(Await(loop, players->GetPlayerInjuries(7)).empty() && Await(loop, players->GetPlayerBan(7)).empty());
        rest.reply = "";
        QVERIFY(Await(loop, fixtures->GetBulkFixtures({5, 9})).empty());
        // The last entry is enough, as Await, unlike Sent, leaves the earlier requests in the
        // list. Several IDs repeat the key and aren't joined by commas.
        QCOMPARE(rest.sent.last(), "GET /fixtures/bulk?fixtureIds=5&fixtureIds=9");
        QCOMPARE(FailureOf(loop, clubs->GetSquad("club", true)), "Failed to get squad.");
        // Nobody without an injury is taken for healthy because an answer was lost.
        QVERIFY(!FailureOf(loop, players->GetPlayerInjuries(7)).isEmpty());

        // From here on the requests are refused. Reading the players and selling one log the
        // reason and return nothing, while the fitness boost passes the refusal on to its caller.
        rest.refuses = true;
        QVERIFY(!Await(loop, players->GetClubsPlayers("club", true)));
        QVERIFY(log.Has("Error fetching club players: ForbiddenException: Request was forbidden"));
        rpc->refusal = "he stays";
        QVERIFY(!Await(loop, players->SellPlayer(7)));
        QVERIFY(log.Has("Selling player failed: ServerError: he stays"));
        rpc->refusal = "insufficient currency";
        QCOMPARE(FailureOf(loop, players->ApplyFitnessBoost(7, 1)), "insufficient currency");
        // The recorder has listened since the first line of the test, so the poor answers above
        // may not have logged an error either.
        QCOMPARE(log.Count(LogLevel::Error), 2);
    }
};
TEST_CLASS(RestCallsTest);
#include "RestCallsTest.moc"
