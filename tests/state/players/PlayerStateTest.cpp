/*
 * Checks PlayerState: merging players sent again, naming them from data packs, reading and healing
 * their condition, and applying training results and careers. The tests add players through the
 * Pitch fixture and keep the pointers that the state holds, so a later change shows on the same
 * object. Subscriptions count notifications and look at the data in the middle of a merge. Time
 * comes from a clock set by the tests, and unknown ids are mixed in to see that they are skipped
 * or logged.
 */
#include "players/PlayerState.h"

#include "players/PlayerDataGenerator.h"
#include "testing.h"
#include "training/TrainingResults.h"

using namespace std::chrono_literals;

namespace {

// state is built from clock and loop, so it has to be declared after them: members are initialised
// in order of declaration and destroyed in reverse.
struct Pitch {
    SetClock clock{FromUnixSeconds(1798000000)};
    MainLoop loop;
    std::shared_ptr<PlayerState> state = MakeOwner<PlayerState>(clock, loop);

    // The data pack id is ten times the player id, so player 3 is looked up in the packs as 30.
    // The contract is created here because the tests write through it.
    static std::shared_ptr<Player> Make(int id, const QString& surname = "Stone") {
        auto player = std::make_shared<Player>();
        player->PlayerInstanceId = id;
        player->DataPackPlayerId = id * 10;
        player->Forename = "Kevin";
        player->Surname = surname;
        player->Contract.emplace();
        return player;
    }
    // Returns the player as the state holds it, not the one passed in, so that tests watch the
    // right object.
    std::shared_ptr<Player> Add(int id) {
        state->AddPlayer(Make(id));
        return state->GetPlayerByID(id);
    }
};

}  // namespace

class PlayerStateTest : public QObject {
    Q_OBJECT

private slots:
    void whatTheServerSaysLaterIsMergedIntoTheSamePlayer() {
        const LogRecorder log;
        Pitch pitch;
        const auto known = pitch.Add(1);
        known->RetirementDate = known->Contract->ContractExpiresAt = pitch.clock.now;
        int added = 0, ratings = 0;
        QString injury;
        Subscriptions listening;
        listening += pitch.state->GetData().Players.ObserveAdd().Subscribe([&](auto&&...) { ++added; });
        listening += known->Rating.Subscribe([&](float) { ++ratings; });
        auto& held = known->Statuses.Status.Injury;
        // The handler reads the injury type while the flag is being announced, so the merge has to
        // write the type before IsInjured.
        listening += held.IsInjured.Subscribe([&](bool) { injury = held.GetInjuryTypeLocKey(); });

        const auto news = Pitch::Make(1, "Rock");
        news->Rating = 71.5f;
        news->Attributes.Pace = 60;
        news->Contract->Wage = 900;
        news->Contract->ContractExpiresAt = news->RetirementDate = pitch.clock.now + 24h;
        news->DataPackPlayerId = 99;
        news->Statuses.Status.Injury.Set(true, InjurySeverity::Low, InjuryTypes::MinorCut, pitch.clock.now + 1h);
        pitch.state->AddPlayer(news);

        // The known object stays and no add is announced; the new values are copied into it. The
        // rating is told twice, once on subscribing and once for 71.5.
        QCOMPARE(pitch.state->GetPlayerByID(1), known);
        QCOMPARE(added, 0);
        QCOMPARE(ratings, 2);
        QCOMPARE(injury, "injury-minor-cut");  // whole when its flag is told
        QCOMPARE(known->Attributes.Pace.Get(), 60.f);
        QCOMPARE(known->Contract->Wage.Get(), 900);
        QCOMPARE(known->GetInjuryExpiration(), pitch.clock.now + 1h);
        // The dates 24 hours ahead were not taken over. Retirement counts from the very moment,
        // and the contract is over one millisecond after its end.
        QVERIFY(known->IsRetired(pitch.clock.now) && known->IsOutOfContract(pitch.clock.now + 1ms));
        QCOMPARE(known->DataPackPlayerId.Get(), 10);
        // The surname "Rock" does not replace "Stone", but once the surname is empty the next
        // merge fills it in.
        QCOMPARE(known->GetFullName(), "Kevin Stone");

        // A list of players only tells that he is still out.
        known->Surname = "";
        known->Statuses.Status.Suspension.Set(true, {}, pitch.clock.now + 2h);
        // The flag is set without an end date. The merge must keep the later dates it already
        // knows and not overwrite them with nothing.
        news->Statuses.Status.Injury.Set(true, {}, {}, noMoment);
        news->Statuses.Status.Suspension.IsSuspended = true;
        pitch.state->AddPlayer(news);
        QCOMPARE(known->GetFullName(), "Kevin Rock");
        QCOMPARE(ratings, 2);
        QCOMPARE(known->GetInjuryExpiration(), pitch.clock.now + 1h);
        QCOMPARE(known->GetSuspensionExpiration(), pitch.clock.now + 2h);
        // Once the flag is false, the old end date has to go as well.
        news->Statuses.Status.Injury.IsInjured = false;
        pitch.state->AddPlayer(news);
        QVERIFY(!known->IsInjured() && known->GetInjuryExpiration() == noMoment);
    }
    void anObserverMayEmptyTheStateDuringAMerge() {
        const LogRecorder log;
        Pitch pitch;
        auto known = pitch.Add(1);
        const auto listening = known->Value.Subscribe([&](int value) {
            if (value > 0) pitch.state->ResetData();
        });
        // Drops the test's own pointer, so that ResetData inside the handler may release the last
        // one in the middle of the merge. AddPlayer has to hold the player until it is done.
        known.reset();
        const auto news = Pitch::Make(1);
        news->Value = 5;
        pitch.state->AddPlayer(news);
        QVERIFY(!pitch.state->GetPlayerByID(1));
        QVERIFY(log.Has("PlayerState DOES NOT contain player ID: 1"));
    }
    void dataPacksNameThePlayers() {
        const LogRecorder log;
        Pitch pitch;
        auto& state = *pitch.state;
        state.StaticPlayerDataPackData = {{10, {10, "Sam", "Old", "old.png"}}, {20, {20, "Tim", "Old", "old.png"}}};
        state.PlayerDataPackData = {{10, {10, "Sam", "New", "new.png"}}};
        // The current pack goes before the static one. Player 1 is in both and becomes "New",
        // player 2 is only in the static pack, and player 3 is in neither and keeps his name.
        const auto first = pitch.Add(1), second = pitch.Add(2), third = pitch.Add(3);
        QCOMPARE(first->GetFullName(), "Sam New");
        QCOMPARE(first->PhotoFileName.Get(), "new.png");
        QCOMPARE(second->GetFullName(), "Tim Old");
        QCOMPARE(third->GetFullName(), "Kevin Stone");
        QVERIFY(log.Has("player data id not found in pack  30  Stone"));

        state.PlayerDataPackData = {{20, {20, "Tim", "New", "new.png"}}};
        // Replacing a pack does not touch players already added; this call applies it. Player 1
        // now falls back to the static pack and player 2 moves to the current one.
        state.ApplyNewDataToCurrentPlayers();
        QCOMPARE(first->GetFullName(), "Sam Old");
        QCOMPARE(second->GetFullName(), "Tim New");
        QVERIFY(log.Has("player data id not found in current pack 10 player New"));
        QCOMPARE(log.Count("player data id not found in STATIC pack 30 player Stone"), 1);
    }
    void debugPhotosAreNumberedUpTo22() {
        const LogRecorder log;
        Pitch pitch;
        for (int id = 1; id <= 25; ++id) pitch.Add(id);
        // These two get an owner because the photos of that user's players are numbered
        // separately.
        for (const int id : {24, 25}) pitch.state->GetPlayerByID(id)->OwnerId = QString("me");
        // One entry belongs to player 1 and gets his photo name; the other has no player and must
        // not get in the way.
        pitch.state->PlayerDataPackData = {{10, {}}, {9999, {}}};
        Await(pitch.loop, pitch.state->ApplyDebugImagesToPlayers("me"));
        const auto photo = [&](int id) { return pitch.state->GetPlayerByID(id)->PhotoFileName.Get(); };
        const QStringList photos{photo(1), photo(21), photo(22), photo(23), photo(24), photo(25)};
        // The numbers start at 2, reach 22 for player 21 and go on with 1 for player 22. The
        // user's own players start again at 2.
        QCOMPARE(photos, QStringList({"GWD_2", "GWD_22", "GWD_1", "GWD_2", "GWD_2", "GWD_3"}));
        QCOMPARE(pitch.state->PlayerDataPackData[10].ImageURL, "GWD_2");
        pitch.state->WipePhotofileNames();
        QCOMPARE(photo(1), "");
    }
    void conditionsAreReadAndHealed() {
        const LogRecorder log;
        Pitch pitch;
        const auto first = pitch.Add(1), second = pitch.Add(2);
        // 7 is unknown. It is left out of the results, so three ids give two values, and no
        // missing player is logged.
        const std::vector ids{1, 7, 2};
        first->Statuses.Status.Fitness = 40;
        first->Statuses.Status.Injury.Set(true, {}, {}, pitch.clock.now + 130min);
        second->Statuses.Status.Injury.Set(true, {}, {}, pitch.clock.now - 5h);
        second->Statuses.Status.Suspension.Set(true, {}, pitch.clock.now - 30min);
        QCOMPARE(pitch.state->GetPlayersFitness(ids), std::vector({40.f, 0.f}));
        // Hours are rounded up and not below zero: 130 minutes are about 2.17 hours and give 3,
        // and an injury that ended five hours ago gives 0.
        QCOMPARE(pitch.state->GetPlayersInjuries(ids), std::vector({3.f, 0.f}));
        // Only the suspended player is listed, and here the time is neither rounded nor cut at
        // zero.
        QCOMPARE(pitch.state->GetPlayersSuspensionsInHours(ids), std::vector({-0.5f}));
        pitch.clock.day = 12h;  // half as long
        // With a day half as long, the same 130 minutes count double: about 4.33 hours, rounded up
        // to 5.
        QCOMPARE(pitch.state->GetPlayersInjuries(ids), std::vector({5.f, 0.f}));
        pitch.state->ResetPlayersFitness(ids);
        pitch.state->ResetPlayersMorale(ids);
        pitch.state->ResetPlayersInjuries(ids);
        pitch.state->ResetPlayersSuspensions(ids);
        QCOMPARE(pitch.state->GetPlayersMorales(ids), std::vector({100.f, 100.f}));
        QCOMPARE(pitch.state->GetPlayersFitness(ids), std::vector({100.f, 100.f}));
        QVERIFY(!first->IsInjured() && !second->IsSuspended());
        QCOMPARE(log.Count("PlayerState DOES NOT contain player ID: 7"), 0);
    }
    void playersBelongToTheirOwners() {
        const LogRecorder log;
        Pitch pitch;
        pitch.Add(1);
        const auto nobodys = pitch.Add(2), mine = pitch.Add(3);
        nobodys->OwnerId = QString("");
        mine->OwnerId = QString("me");
        QCOMPARE(pitch.state->GetPlayersFromUser("me"), std::vector{mine});
        // Player 1 has had no owner set. That differs from an empty owner id, so he must not be
        // found here.
        QCOMPARE(pitch.state->GetPlayersFromUser(""), std::vector{nobodys});
    }
    // Qt Test runs the test of the same name once for each row. 50 - 2.5 = 47.5 goes to the even
    // 48 and 46.5 to the even 46, while -70 and 105 are held at 0 and 100.
    void trainingTiresAndImproves_data() {
        QTest::addColumn<float>("before");
        QTest::addColumn<float>("reduction");
        QTest::addColumn<float>("after");
        QTest::newRow("half to even") << 50.f << 2.5f << 48.f;
        QTest::newRow("half to even, down") << 50.f << 3.5f << 46.f;
        QTest::newRow("never below 0") << 50.f << 120.f << 0.f;
        QTest::newRow("never above 100") << 95.f << -10.f << 100.f;
    }
    void trainingTiresAndImproves() {
        QFETCH(float, before);
        QFETCH(float, reduction);
        const LogRecorder log;
        Pitch pitch;
        const auto player = pitch.Add(1);
        player->Rating = 70;
        player->Attributes.Pace = 60;
        player->Statuses.Status.Fitness = before;

        const auto team = std::make_shared<PlayerTeamTrainingResult>(),
                   unknown = std::make_shared<PlayerTeamTrainingResult>();
        unknown->PlayerID = 9;
        team->PlayerID = 1;
        team->Rating = 71.5f;
        team->FitnessReduction = reduction;
        // The unknown player comes first to show that the results after him are still applied.
        pitch.state->ApplyTrainingResults({unknown, team});
        QVERIFY(log.Has("Can't apply training results to player with id: 9"));
        QCOMPARE(player->Rating.Get(), 71.5f);
        // The team result brings the new rating itself, and the gain is worked out and written
        // back into it: 71.5 - 70 = 1.5.
        QCOMPARE(team->RatingIncrease.Get(), 1.5f);
        QTEST(player->GetFitness(), "after");
        QCOMPARE(player->GetInjuryExpiration(), pitch.clock.now);

        const auto drill = std::make_shared<PlayerIndividualTrainingResult>();
        drill->PlayerID = 1;
        drill->InjuryStatus = std::make_shared<Injury>();
        drill->InjuryStatus->Set(true, InjurySeverity::High, InjuryTypes::AclTear, pitch.clock.now + 24h);
        drill->Attributes = std::make_shared<PlayerAttributes>();
        // In individual training the attributes are gains to be added, so 60 becomes 60.5.
        drill->Attributes->Pace = 0.5f;
        pitch.state->ApplyIndividualTrainingResults({drill});
        QCOMPARE(player->Attributes.Pace.Get(), 60.5f);
        QVERIFY(player->IsInjured());
        QCOMPARE(player->GetInjuryExpiration(), pitch.clock.now + 24h);
    }
    void aCareerGoesToThePlayerWhoHadIt() {
        const LogRecorder log;
        Pitch pitch;
        const auto player = pitch.Add(1);
        RandomSource random(1);
        auto career = PlayerHistory::RandomHistorySample(random);
        // The seasons name the player they belong to, so each has to carry the id under which the
        // state knows him.
        for (const auto& season : career.HistoryData) season->PlayerInstanceId = 1;
        pitch.state->UpdatePlayerHistory(career);
        // An empty career names no player, so it must change nothing and leave the eight seasons
        // in place.
        pitch.state->UpdatePlayerHistory({});
        QCOMPARE(player->History.HistoryData.Count(), 8);
        QCOMPARE(player->History.HistoryData[7]->Age.Get(), 25);
    }
    void aCopyOfAllPlayersStandsAlone() {
        const LogRecorder log;
        Pitch pitch;
        RandomSource random(1);
        const auto player = PlayerDataGenerator(random, pitch.clock).CreateRandomPlayer(1, "me");
        player->PlayerInstanceId = 1;
        pitch.state->AddPlayer(player);
        const auto copy = pitch.state->GetDataAsClone();
        // The copy is compared as text before and after the original changes. The wage lies in the
        // nested contract, which a shallow copy would share.
        const QByteArray text = ToJsonText(copy);
        player->Value = 1;
        player->Contract->Wage = 1;
        QCOMPARE(ToJsonText(copy), text);
    }
};
TEST_CLASS(PlayerStateTest);
#include "PlayerStateTest.moc"
