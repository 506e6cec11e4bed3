/*
 * Checks what managers may do with their players: line them up, train them, sell them, extend
 * their contracts or let them go. Each slot founds a club, acts through the game's calls and then
 * reads the squad or the player again to see what was stored. Ended contracts, bans, tiredness and
 * the seed of chance are set through Change, as the calls wouldn't bring them about when needed.
 * The steps of a slot work on one world, and many expected values come from earlier answers, so
 * they can't be moved about freely.
 */
#include "ServerSquads.h"
#include "ServerTraining.h"
#include "WorldFixture.h"
#include "world/World.h"

using namespace ServerTypes;

class SquadTest : public QObject {
    Q_OBJECT

    static Player Find(WorldFixture& game, int id) {
        // Asks the server anew each time, so a test compares what is stored and not a copy it took
        // earlier.
        return game.Read<Player>(QString("/api/v2/players/%1/hydrated").arg(id));
    }
    static QByteArray PlayerId(int id) { return "{\"playerId\":" + QByteArray::number(id) + "}"; }

private slots:
    void chooseOnlyYourOwn() {
        WorldFixture game;
        const QString path = "/api/v2/clubs/" + game.FoundClub() + "/squad";
        auto squad = game.Read<SquadV2Base>(path);
        const auto saved = squad.Lineup;
        // Sends the squad as it is at that moment, since the lambda holds it by reference. A test
        // changes the squad and then calls it.
        const auto refused = [&] { return game.Send("PUT", path, ToJsonText(squad)).status == 400; };
        squad.Lineup[3].PlayerInstanceId = 1;  // somebody of the highest division
        QVERIFY(refused());
        // The saved lineup is put back before each new fault, so that every refusal has one reason
        // only.
        squad.Lineup = saved;
        // The same man now stands in two places.
        squad.Lineup[3] = squad.Lineup[4];
        QVERIFY(refused());
        squad.Lineup = saved;
        squad.Lineup.pop_back();
        QVERIFY(refused());
        squad.Lineup = saved;
        // Adds up to twelve men in front of the keeper, where 5-3-2 has ten.
        squad.Formation = "4-4-4";
        QVERIFY(refused());
        squad.Formation = "5-3-2 B";
        // A swap leaves everybody in the lineup exactly once, so it is accepted. The man from
        // place 12 has to be found at place 3 afterwards.
        std::swap(squad.Lineup[3], squad.Lineup[12]);
        QCOMPARE(game.Send("PUT", path, ToJsonText(squad)).status, 200);
        QCOMPARE(game.Read<SquadV2Base>(path).Lineup[3].PlayerInstanceId, saved[12].PlayerInstanceId);

        QCOMPARE(game.Post("/api/v2/retirePlayer", PlayerId(1)).status, 403);
        // The path and the player still belong to the first club, so the new manager must be
        // refused with 403 for both, although the same squad was accepted a moment ago.
        game.SignIn("another-device");
        QCOMPARE(game.Send("PUT", path, ToJsonText(squad)).status, 403);
        QCOMPARE(game.Rpc("rpc_quick_sell_player", PlayerId(saved[0].PlayerInstanceId)).status, 403);
    }

    void trainOnceADay() {
        WorldFixture game;
        const QString club = game.FoundClub();
        // Training depends on chance; a fixed seed makes it give the same results in each run of
        // the test.
        game.server->Change([](World& world) { world.random = RandomSource(1); });
        const auto squad = game.Read<SquadV2>("/api/v2/clubs/" + club + "/squad/hydrated");
        const int id = squad.Lineup[9].PlayerInstanceId;
        const auto before = Find(game, id);
        // Used for the simulation and for the real training alike, as the results of the two are
        // compared.
        const QByteArray drill = ToJsonText(IndividualTrainingPayload{{{"shooting_technique", id}}, {}});
        const auto run = [&](const char* call, const QByteArray& payload) {
            return game.Rpc(call, payload).As<RunTrainingResponse>();
        };
        const auto promised = run("rpc_simulate_individual_training", drill).TrainingResults.at(0);
        QVERIFY(promised.AttributesPointsGained > 0);
        // The simulation only promises: the stored rating has to be the old one still.
        QCOMPARE(Find(game, id).Rating, before.Rating);
        // A striker learns less from what he has no use for.
        const QByteArray heading = ToJsonText(IndividualTrainingPayload{{{"heading", id}}, {}});
        QVERIFY(run("rpc_simulate_individual_training", heading).TrainingResults.at(0).NewRating < promised.NewRating);
        // Nor does he get any better by what he does as well as anybody can.
        auto best = before.Attributes;
        best.Pace = 100;
        game.server->Change([&](World& world) {
            // The column holds the record's bytes just as they lie in memory, so the whole record
            // is written although Pace alone differs.
            world.db.Run("UPDATE players SET attributes = ? WHERE id = ?",
                         QByteArray(reinterpret_cast<const char*>(&best), sizeof best), id);
        });
        const QByteArray sprint = ToJsonText(IndividualTrainingPayload{{{"sprint", id}}, {}});
        QCOMPARE(run("rpc_simulate_individual_training", sprint).TrainingResults.at(0).RatingIncrease, 0);
        // Where one of them can't train, nobody does.
        const int banned = squad.Lineup[8].PlayerInstanceId;
        game.server->Change([&](World& world) {
            world.db.Run("INSERT INTO facilities VALUES (?, 'Training_Capacity', 1, 0, 0)", club);
            // The ban ends one day of this world after its present time, so it holds while the
            // next call is made.
            world.db.Run("UPDATE players SET banned_until = ? WHERE id = ?", world.now + world.day, banned);
        });
        const IndividualTrainingPayload both{{{"shooting_technique", id}, {"heading", banned}}, {}};
        QVERIFY(run("rpc_run_individual_training", ToJsonText(both)).Message.endsWith("can't train now."));
        // The first player could have trained; his unchanged rating shows that the call was
        // refused as a whole.
        QCOMPARE(Find(game, id).Rating, before.Rating);
        // Who asks again since the answer was lost gets the same one, and trains once.
        for (int i = 0; i < 2; ++i)
            QCOMPARE(run("rpc_run_individual_training", drill).TrainingResults.at(0).NewRating, promised.NewRating);
        // A second training would have taken him past the rating promised for one.
        QCOMPARE(Find(game, id).Rating, float(promised.NewRating));
        QVERIFY(Find(game, id).Attributes.Finishing > before.Attributes.Finishing);

        const QByteArray team = ToJsonText(TeamTrainingPayload{0.4f, 0.3f, 0.3f, false});
        game.Rpc("rpc_reset_team_training");
        game.server->Change([&](World& world) {
            // The seed matters: with one that hurts nobody, the check of the injury's date below
            // would have nothing to look at.
            world.random = RandomSource(3);  // two of them hurt themselves
            world.db.Run("UPDATE players SET fitness = 10 WHERE id = ?", id);
        });
        const auto trained = run("rpc_run_team_training", team).TrainingResults;
        QCOMPARE(trained.size(), squad.players.size());
        // 86400 seconds make a day, so a remainder of 0 means midnight in UTC. The last check
        // works both ways: the player whose fitness was set to 10 must lose less than 29, and
        // everybody else at least 29.
        for (const auto& result : trained) {
            // The game drops the time of day.
            if (result.Injury) QCOMPARE(ToUnixSeconds(result.Injury->InjuryExpiry) % 86400, 0);
            // Who is too tired for all of it trains for as long as he can.
            QCOMPARE(result.FitnessReduction < 29, result.Id == id);
        }
        // Once the team has trained, even a reset brings no second session: the answer has a
        // message and no results. It takes the travel to the next reset time, at the end of this
        // test, to train again.
        game.Rpc("rpc_reset_team_training");
        const auto again = run("rpc_run_team_training", team);
        QVERIFY(!again.Message.isEmpty() && again.TrainingResults.empty());
        QVERIFY(Find(game, id).Fitness < 90);
        game.server->Change([&](World& world) { world.db.Run("UPDATE players SET fitness = 57 WHERE id = ?", id); });
        // Read back instead of taken as 57, as the sums below have to start from what the server
        // itself says.
        const auto tired = Find(game, id);

        // Two boosts give twenty points; what is missing after them has its price as well.
        const qint64 boosts = game.Balance("boost_minor");
        const auto use = [&](int count) {
            game.Rpc("rpc_use_fitness_boost",
                     QString("{\"playerInstanceId\":%1,\"boostAmount\":%2}").arg(id).arg(count).toUtf8());
        };
        use(2);
        QVERIFY(std::abs(Find(game, id).Fitness - tired.Fitness - 20) < 0.1f);
        QCOMPARE(game.Balance("boost_minor"), boosts - 2);
        // He is named twice but must be paid for once. From 57, two boosts lead to 77 and 23
        // points are missing; in the formula (80 - 57) / 10 is 2.3, rounded up to 3 boosts, which
        // makes 5 with the first two.
        game.Rpc("rpc_reset_players_fitness", QString("{\"playerIds\":[%1,%1]}").arg(id).toUtf8());
        QCOMPARE(Find(game, id).Fitness, 100.f);
        QCOMPARE(game.Balance("boost_minor"), boosts - 2 - std::ceil((80 - tired.Fitness) / 10));
        // He is fully fit by now, so four more boosts must cost nothing.
        use(4);  // that he needed when the game looked
        QCOMPARE(game.Balance("boost_minor"), boosts - 2 - std::ceil((80 - tired.Fitness) / 10));

        // The refused answer also says when training opens again, and the test takes the time from
        // there.
        game.TravelTo(FromUnixSeconds(again.TrainingFacilityData.NextResetTimestamp));
        QVERIFY(!run("rpc_run_team_training", team).TrainingResults.empty());
    }

    // Who comes for nothing takes no place that was sold, also not that of a keeper whom the manager leaves out.
    void sellWhoIsNotNeeded() {
        WorldFixture game;
        const QString club = game.FoundClub(), path = "/api/v2/clubs/" + club + "/squad";
        auto squad = game.Read<SquadV2>(path + "/hydrated");
        // Looks for somebody who is no keeper, whose position is 1, and who isn't in the lineup
        // yet.
        const auto spare = std::ranges::find_if(squad.players, [&](const Player& him) {
            return him.Position != 1 &&
                   !std::ranges::count(squad.Lineup, him.PlayerInstanceId, &LineupPlayer::PlayerInstanceId);
        });
        // Place 11 is where the second keeper stands. With a field player there, that keeper is in
        // the squad but not in the lineup.
        squad.Lineup[11] = {spare->PlayerInstanceId};
        QCOMPARE(game.Send("PUT", path, ToJsonText(SquadV2Base(squad))).status, 200);
        // Tries to sell everybody and doesn't look at the single answers, as some sales have to be
        // refused; what counts is how many remain.
        for (const auto& him : squad.players) game.Rpc("rpc_quick_sell_player", PlayerId(him.PlayerInstanceId));
        // The first round shows that selling stops at 17 players, the second that
        // resolveRetiredPlayers has added nobody to them.
        for (int i = 0; i < 2; ++i) {
            QCOMPARE(game.Read<SquadV2>(path + "/hydrated").players.size(), std::size_t(17));
            QCOMPARE(game.Post("/api/v2/resolveRetiredPlayers", Ids({{"userId", club}})).status, 200);
        }
    }

    void keepOrLosePlayers() {
        WorldFixture game;
        const QString club = game.FoundClub();
        const auto squad = game.Read<SquadV2>("/api/v2/clubs/" + club + "/squad/hydrated");
        const int stays = squad.Lineup[1].PlayerInstanceId, leaves = squad.Lineup[2].PlayerInstanceId;
        // His contract still runs, so he can't be let go yet; below, the same call succeeds once
        // his time has come.
        QCOMPARE(game.Post("/api/v2/expirePlayerContract", PlayerId(leaves)).status, 400);
        game.server->Change([&](World& world) {
            // Both contracts end now. One is extended, which works a single time, and the other is
            // left to expire.
            world.db.Run("UPDATE players SET leaves = ? WHERE id IN (?, ?)", world.now, stays, leaves);
        });
        const auto contract = game.Rest<ContractData>("POST", "/api/v2/extendPlayerContract", PlayerId(stays));
        QCOMPARE(Find(game, stays).ContractExpiresAt, contract.ContractExpiresAt);
        QCOMPARE(game.Post("/api/v2/extendPlayerContract", PlayerId(stays)).status, 400);
        QCOMPARE(game.Post("/api/v2/expirePlayerContract", PlayerId(leaves)).status, 200);
        QVERIFY(Find(game, leaves).OwnerId.isEmpty());
        const auto lineup = game.Read<SquadV2Base>("/api/v2/clubs/" + club + "/squad").Lineup;
        // The place mustn't stay empty when its man has gone: somebody else has to stand there.
        QVERIFY(lineup[2].PlayerInstanceId && lineup[2].PlayerInstanceId != leaves);
        // The second keeper comes in for the first, and a new one for him: nobody from the field.
        const int keepers[] = {lineup[0].PlayerInstanceId, lineup[11].PlayerInstanceId};
        const QString path = "/api/v2/clubs/" + club + "/squad";
        // Both ids were noted before either left. In the first round the first keeper stands at
        // place 0 and goes; in the second the former reserve must have moved up there, and he goes
        // as well.
        for (const int keeper : keepers) {
            QCOMPARE(game.Read<SquadV2Base>(path).Lineup[0].PlayerInstanceId, keeper);
            game.server->Change(
                [&](World& world) { world.db.Run("UPDATE players SET leaves = ? WHERE id = ?", world.now, keeper); });
            QCOMPARE(game.Post("/api/v2/expirePlayerContract", PlayerId(keeper)).status, 200);
        }
        QCOMPARE(game.Post("/api/v2/resolveRetiredPlayers", Ids({{"userId", club}})).status, 200);
        QCOMPARE(Find(game, game.Read<SquadV2Base>(path).Lineup[0].PlayerInstanceId).Position, 1);

        // When all have left, those who come in their places are no better, they play, and the manager can go on from
        // there.
        game.server->Change([](World& world) { world.db.Run("UPDATE players SET leaves = ?", world.now); });
        // The list dates from the start of the test, so some of these players have left already
        // and their calls may fail. That is why no status is checked here.
        for (const auto& him : squad.players) game.Post("/api/v2/expirePlayerContract", PlayerId(him.PlayerInstanceId));
        QCOMPARE(game.Post("/api/v2/resolveRetiredPlayers", Ids({{"userId", club}})).status, 200);
        const auto successors = game.Read<SquadV2>(path + "/hydrated");
        // A lineup that the server put together has to pass the same rules as one that a manager
        // sends.
        QCOMPARE(game.Send("PUT", path, ToJsonText(SquadV2Base(successors))).status, 200);
        QVERIFY(successors.OverallRating < squad.OverallRating);
        for (const auto& him : successors.players)  // nor the same men as boys
            QVERIFY(!std::ranges::count(squad.players, him.PlayerDataId, &ServerTypes::Player::PlayerDataId));
        // Nor are they when half of the squad leaves after one of the best footballers has come.
        game.server->Change([](World& world) {
            // The newest player gets another footballer's data. The eight taken from the club next
            // are those with its lowest ids, so he isn't one of them.
            world.db.Run("UPDATE players SET data_id = 1 WHERE id = (SELECT max(id) FROM players)");
            world.db.Run(
                "UPDATE players SET club = 0 WHERE id IN "
                "(SELECT players.id FROM players JOIN managed ON number = club ORDER BY players.id LIMIT 8)");
        });
        QCOMPARE(game.Post("/api/v2/resolveRetiredPlayers", Ids({{"userId", club}})).status, 200);
        // Nobody may come near the level of the star: with an overall rating of 50 at the start,
        // each player has to stay below 60.
        for (const auto& him : game.Read<SquadV2>(path + "/hydrated").players)
            QVERIFY(him.Rating < squad.OverallRating + 10);
    }
};
TEST_CLASS(SquadTest);
#include "SquadTest.moc"
