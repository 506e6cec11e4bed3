/*
 * Drives the player and training repositories from the game's side and checks what they leave in
 * the shared PlayerState, the wallet and the event brokers. A test often changes a row in the
 * server's database through Set, has a repository fetch it, acts, and compares the state; without
 * the fetch the game would still hold the earlier values. Refused and delayed answers are arranged
 * before the call they are meant for. A fresh Coach per test keeps squads, wallets and clocks
 * apart.
 */
#include "Manager.h"
#include "Repositories.h"
#include "messages/ClubMessages.h"
#include "messages/MoneyMessages.h"
#include "messages/TickMessages.h"
#include "players/IPlayerRepository.h"
#include "players/PlayerState.h"
#include "training/ITrainingDrillsRepository.h"
#include "training/ITrainingRepository.h"
#include "training/TrainingDataMappers.h"
#include "user/UserState.h"
#include "world/World.h"

using std::chrono::days;

namespace {

// A manager whose club the game knows.
struct Coach : Manager {
    // The order matters: repositories are registered before anything is resolved, the club is
    // founded before its squad can be initialised, and the player ids are read last, when there
    // are players to list. The current user takes the club's id as its user id.
    Coach() {
        RegisterRepositories(scope);
        scope.Single<Localizer, ILocalizer>();
        canvas = std::make_unique<Canvas>(scope);
        me = Found("Hollin Ferry").clubId;
        Wait(clubs.InitialiseSquad(me));
        Get<UserState>().GetCurrentUser()->userId = me;
        squad = Wait(repository().GetClubsPlayersIds(me));
    }
    IPlayerRepository& repository() { return Get<IPlayerRepository>(); }
    std::shared_ptr<Player> His(int index) { return Get<PlayerState>().GetPlayerByID(squad[index]); }
    template <class... Values> void Set(Sql what, const Values&... values) {
        server.Change([&](World& world) { world.db.Run(what, values...); });
    }
    // Replaces the balance instead of adding to it, so an amount of 0 empties it. The condition
    // names just the currency, so any wallet row with that currency is changed.
    void Give(const char* boosts, int amount) {
        Set("UPDATE wallet SET amount = ? WHERE currency = ?", amount, QString(boosts));
    }
    // The server does what it is asked for, but the game waits for the answer in vain.
    void LoseAnswer(const char* call) { server.DelayNext(std::chrono::seconds(60), call); }

    std::unique_ptr<Canvas> canvas;
    QString me;
    std::vector<int> squad;
};

}  // namespace

// What a manager does for their players, on a real game server.
class PlayerRepositoryTest : public QObject {
    Q_OBJECT

    std::unique_ptr<Coach> ada;
    Moment now;

private slots:
    void init() {
        ada = std::make_unique<Coach>();
        now = ada->game.clock.Now();
    }
    void cleanup() { ada.reset(); }

    // With no boosts in the wallet the repository publishes InsufficientCurrencyEvent and waits
    // for the covered answer: false ends the attempt, true lets the same call go on without being
    // made again.
    void aBoostGoesOnAfterThePurchase() {
        const int id = ada->squad[3];
        ada->Set("UPDATE players SET fitness = 40, tired = ? WHERE id = ?", now, id);
        ada->Wait(ada->repository().GetPlayer(id, "vanilla", false));
        QCOMPARE(ada->His(3)->GetFitness(), 40.f);
        ada->Give("boost_minor", 0);
        int applied = 0;
        bool buys = false;
        const auto boosts = ada->Get<Broker<PlayerBoostAppliedEvent>>().Subscribe([&](auto&) { ++applied; });
        // Plays the purchase dialog. The wallet is filled before covered is given true, since the
        // waiting call continues from there and has to find the 3 boosts.
        const auto offers = ada->Get<Broker<InsufficientCurrencyEvent>>().Subscribe([&](const auto& event) {
            QCOMPARE(event.ModalParams.OriginCost, 3);
            if (buys) ada->Give("boost_minor", 3);
            event.ModalParams.Awaited->covered.Give(buys);
        });
        const LogRecorder log;
        QVERIFY(!ada->Wait(ada->repository().ApplyFitnessBoost(id, 3)));
        QCOMPARE(ada->His(3)->GetFitness(), 40.f);
        QCOMPARE(log.Count("exception caught"), 0);
        buys = true;
        // What is paid stays done, though the wallet can't be read for a moment.
        ada->server.RefuseNext(500, "no news", "economy/wallet");
        QVERIFY(ada->Wait(ada->repository().ApplyFitnessBoost(id, 3)));
        // Three boosts add 10 each, 40 + 3 * 10 = 70. The event counted once, so the declined
        // attempt published none.
        QCOMPARE(ada->His(3)->GetFitness(), 70.f);
        QCOMPARE(applied, 1);
        QVERIFY(!ada->Wait(ada->repository().ApplyMoraleBoost(-1, 1)));
    }

    // When the answer is lost, the game asks again, and so does the player if that was in vain.
    void aBoostIsNotUsedTwice() {
        const int id = ada->squad[3];
        ada->Set("UPDATE players SET fitness = 40, tired = ? WHERE id = ?", now, id);
        ada->Wait(ada->repository().GetPlayer(id, "vanilla", false));
        ada->Give("boost_minor", 10);
        const auto left = [&] { return ada->Get<IEconomySystem>().GetWallet().at("boost_minor"); };
        // One answer is lost, so the repeat gets through. The server must see it as the same use:
        // 10 - 2 leaves 8, where a second use would leave 6.
        ada->LoseAnswer("rpc_use_fitness_boost");
        QVERIFY(ada->Wait(ada->repository().ApplyFitnessBoost(id, 2)));
        QCOMPARE(left(), 8);
        // Two lost answers cover the request and its repeat, so the call reports failure although
        // the server has taken the boosts.
        for (int i = 0; i < 2; ++i) ada->LoseAnswer("rpc_use_fitness_boost");
        QVERIFY(!ada->Wait(ada->repository().ApplyFitnessBoost(id, 2)));
        WAIT_UNTIL(ada->loop, left() == 6);  // used they are
        // The player's own retry counts as the use that was left unanswered: the wallet stays at
        // 6, and fitness is 40 + 2 * 20 = 80, not 100.
        QVERIFY(ada->Wait(ada->repository().ApplyFitnessBoost(id, 2)));
        QCOMPARE(left(), 6);
        QCOMPARE(ada->His(3)->GetFitness(), 80.f);
        QVERIFY(ada->Wait(ada->repository().ApplyFitnessBoost(id, 1)));
        QCOMPARE(left(), 5);
    }

    void injuriesAndBansEnd() {
        const int id = ada->squad[4];
        ada->Give("boost_major", 50);
        ada->Set("UPDATE players SET injury = 22, hurt = ?, healthy = ?, banned_at = ?, banned_until = ? WHERE id = ?",
                 now, now + days(3), now, now + days(3), id);
        // Refers into the player object held by PlayerState. It is read again after each boost, so
        // updates have to change that object in place, not put another in its place.
        const auto& status = ada->His(4)->Statuses.Status;
        const auto checkInjury = [&](Moment expiry) {
            QVERIFY(status.Injury.IsInjured);
            QCOMPARE(status.Injury.InjuryType.Get(), InjuryTypes::TornTendon);
            QCOMPARE(status.Injury.InjurySeverity.Get(), InjurySeverity::Medium);
            QCOMPARE(status.Injury.Expiry.Get(), expiry);
        };
        // Rounded down to whole seconds, so an expiry that lost its fraction on the way isn't
        // found too early.
        const Moment end = std::chrono::floor<std::chrono::seconds>(now) + days(3);
        QCOMPARE(ada->Wait(ada->repository().GetPlayersInjuries(ada->squad)).size(), std::size_t(1));
        checkInjury(status.Injury.Expiry);
        QVERIFY(status.Injury.Expiry.Get() >= end);
        const Moment healthy = status.Injury.Expiry;
        // A boost takes a day off. One leaves two of the three days, and the two after that bring
        // the end down to about now, which heals him.
        QVERIFY(ada->Wait(ada->repository().ApplyInjuryBoost(id, 1)));
        checkInjury(healthy - days(1));
        QVERIFY(ada->Wait(ada->repository().ApplyInjuryBoost(id, 2)));
        QVERIFY(!ada->His(4)->IsInjured());

        QCOMPARE(ada->Wait(ada->repository().GetPlayersBans(ada->squad)).size(), std::size_t(1));
        const Moment free = ada->His(4)->GetSuspensionExpiration();
        QVERIFY(ada->Wait(ada->repository().ApplySuspensionBoost(id, 1)));
        QVERIFY(ada->His(4)->IsSuspended());
        QCOMPARE(ada->His(4)->GetSuspensionExpiration(), free - days(1));
        ada->Wait(ada->repository().ResetPlayersSuspensions({id}));
        QVERIFY(!ada->His(4)->IsSuspended());
    }

    // Which the list of players doesn't say.
    void howLongSomebodyIsOutIsAskedFor() {
        ada->Set("UPDATE players SET injury = 22, healthy = ? WHERE id = ?", now + days(3), ada->squad[4]);
        ada->Set("UPDATE players SET banned_until = ? WHERE id = ?", now + days(3), ada->squad[5]);
        ada->Wait(ada->repository().GetClubsPlayers(ada->me));
        // The fetch above can return before the dates are there: they come with requests that it
        // sets off itself, so the test waits for both instead of comparing at once.
        WAIT_UNTIL(ada->loop, ada->His(4)->GetInjuryExpiration() > now && ada->His(5)->GetSuspensionExpiration() > now);
    }

    // Nobody has to ask for it.
    void restMakesFitAgain() {
        ada->Set("UPDATE players SET fitness = 40, tired = ?", now);
        ada->Wait(ada->repository().GetClubsPlayers(ada->me));
        ada->Set("UPDATE players SET fitness = 60");
        ada->game.clock.day = std::chrono::milliseconds(48);
        // Stands in for the minute's tick, which would otherwise have to be waited for. The test
        // calls no repository after it, so the rise to 60 has to come from the game itself.
        ada->Get<Broker<TickMinuteEvent>>().Publish({});
        WAIT_UNTIL(ada->loop, ada->His(4)->GetFitness() >= 60);
    }

    // The squad as it was before is told only after he is healed.
    void anOldAnswerUndoesNoBoost() {
        const int id = ada->squad[4];
        ada->Give("boost_major", 5);
        ada->Set("UPDATE players SET injury = 22, hurt = ?, healthy = ? WHERE id = ?", now, now + days(3), id);
        ada->Wait(ada->repository().GetPlayerInjuries(id));
        QVERIFY(ada->His(4)->IsInjured());
        // The delay has to be set before the request starts. The request is then left open while
        // the reset runs, and its answer, which still has the injury, arrives last and must not
        // overwrite the newer state.
        ada->server.DelayNext(std::chrono::seconds(1), "players/hydrated");
        const auto squad = ada->repository().GetClubsPlayersIds(ada->me);
        ada->Wait(ada->repository().ResetPlayersInjuries({id}));
        ada->Wait(squad);
        QVERIFY(!ada->His(4)->IsInjured());
    }

    void whoseTimeIsOverLeavesOnce() {
        int reloads = 0;
        const auto squad = ada->Get<Broker<UpdateSquadEvent>>().Subscribe([&](auto&) { ++reloads; });
        const Moment past = now - days(1);
        for (const int i : {4, 5, 6, 7}) ada->Set("UPDATE players SET leaves = ? WHERE id = ?", past, ada->squad[i]);
        ada->Set("UPDATE players SET retires = ? WHERE id = ?", past, ada->squad[8]);
        ada->Get<PlayerState>().ResetData();
        ada->Wait(ada->repository().GetClubsPlayers(ada->me));
        QCOMPARE(ada->repository().GetRetiredPlayers().size(), std::size_t(1));
        // What runs out while a machine sleeps for days, the server renews.
        ada->Set("UPDATE players SET leaves = ? WHERE id = ?", now + days(20), ada->squad[4]);
        // The first of the four now has 20 days left, so this fetch must take him off the list
        // again: 4 - 1 = 3.
        ada->Wait(ada->repository().GetClubsPlayers(ada->me));
        QCOMPARE(ada->repository().GetExpiredContractPlayers().size(), std::size_t(3));

        const LogRecorder log;
        ada->server.RefuseNext(500, "busy", "expirePlayerContract");  // which doesn't stop the others
        ada->Wait(ada->repository().ExpirePlayers());
        QCOMPARE(log.Count("Couldn't expire contract for player with ID"), 1);
        QCOMPARE(ada->repository().GetExpiredContractPlayers().size(), std::size_t(1));
        QVERIFY(!ada->His(6)->isOwned());
        ada->Wait(ada->repository().RetirePlayers());
        QVERIFY(ada->repository().GetRetiredPlayers().empty());
        // Two contracts ended and one player retired, yet the squad was announced twice, not three
        // times: reloads don't follow the number of players.
        QCOMPARE(reloads, 2);
    }

    void aContractIsRenewedAndAPlayerSold() {
        const auto lineup = ada->Wait(ada->clubs.GetSquad(ada->me, false)).Lineup;
        // Picks the first player outside the lineup. The result is dereferenced without a check
        // for the end, so the squad has to be larger than the lineup.
        const int id = *std::ranges::find_if(ada->squad, [&](int player) {
            return !std::ranges::count(lineup, player, &ServerTypes::LineupPlayer::PlayerInstanceId);
        });
        const auto he = ada->Get<PlayerState>().GetPlayerByID(id);
        ada->Set("UPDATE players SET leaves = ? WHERE id = ?", now + days(2), id);
        const auto offer = ada->Wait(ada->repository().PreviewContract(id)).value();
        // Short of cash, the player is offered a pack; what he then pays he pays once, though the answer gets lost.
        bool buys = false;
        QStringList told;
        const auto complaints =
            ada->Get<Broker<PaymentRefusedEvent>>().Subscribe([&](const auto& event) { told += event.message; });
        const auto packs = ada->Get<Broker<InsufficientCurrencyEvent>>().Subscribe([&](const auto& event) {
            QCOMPARE(event.ModalParams.OriginCost, offer.Wages);
            // The comma keeps both calls under the if. Wages + 7 leaves exactly 7 after one
            // payment, and the answer is set to be lost here so that it hits the renewal that
            // follows.
            if (buys) ada->Give("cash", offer.Wages + 7), ada->LoseAnswer("extendPlayerContract");
            event.ModalParams.Awaited->covered.Give(buys);
        });
        ada->Give("cash", offer.Wages - 1);
        QVERIFY(!ada->Wait(ada->repository().RenewContract(id)));
        QVERIFY(told.isEmpty());
        buys = true;
        QVERIFY(ada->Wait(ada->repository().RenewContract(id)));
        QCOMPARE(ada->Get<IEconomySystem>().GetWallet().at("cash"), 7);
        QCOMPARE(he->Contract->Wage.Get(), offer.Wages);
        QVERIFY(he->Contract->ContractExpiresAt.Get() >= offer.ContractExpiresAt);
        QVERIFY(!ada->Wait(ada->repository().RenewContract(id)));  // it is new

        // The sale stands although both its answer and the wallet's next reading fail. Selling him
        // again returns false once he is no longer owned.
        ada->server.RefuseNext(500, "no news", "economy/wallet");
        ada->LoseAnswer("rpc_quick_sell_player");
        QVERIFY(ada->Wait(ada->repository().SellPlayer(id)));
        QVERIFY(!he->isOwned());
        QVERIFY(!ada->Wait(ada->repository().SellPlayer(id)));
    }

    void datesComeWithTheFirstReplyThatHasThem() {
        ServerTypes::Player from;
        from.PlayerInstanceId = 1'000'000;
        from.Fitness = 72.5f;
        // No dates are filled in yet, which must not count as dates long past: the player is
        // neither out of contract nor retired.
        ada->repository().ConvertPlayersToDict({from});
        const auto known = ada->Get<PlayerState>().GetPlayerByID(from.PlayerInstanceId);
        // GetFitness drops the fraction, 72.5 becoming 72.
        QCOMPARE(known->GetFitness(), 72.f);
        QVERIFY(!known->IsOutOfContract(now) && !known->IsRetired(now) && !known->isOwned());
        from.ContractExpiresAt = from.RetiresAt = now - days(1);
        auto odd = from;
        odd.Status = "asleep";
        const LogRecorder log;
        // The unknown status makes the first conversion fail. It is logged and left out, and the
        // loop goes on to the second, which fills the dates in on the same player object that
        // known points to.
        QCOMPARE(ada->repository().ConvertPlayersToDict({odd, from}).size(), std::size_t(1));
        QCOMPARE(log.Count("Error converting player: "), 1);
        QVERIFY(known->IsOutOfContract(now) && known->IsRetired(now));
    }

    void trainTheTeamOnceADay() {
        auto& training = ada->Get<ITrainingRepository>();
        auto& state = ada->Get<TrainingState>();
        ada->Wait(training.RunTeamTraining({0.4f, 0.3f, 0.3f, false}));
        const auto report = state.GetTeamReport();
        QVERIFY(report.size() >= 16);
        const auto first = ada->Get<PlayerState>().GetPlayerByID(report[0]->PlayerID);
        QCOMPARE(first->Rating.Get(), report[0]->Rating.Get());
        QVERIFY(report[0]->RatingIncrease >= 0 && first->GetFitness() < 100);
        const LogRecorder log;
        QCOMPARE(FailureOf(ada->loop, training.RunTeamTraining({0.4f, 0.3f, 0.3f, false})),
                 "The team has trained today.");
        QCOMPARE(state.GetTeamReport(), report);
        ada->Wait(training.GetTrainingData());
        QVERIFY(state.GetData().TrainingData.HasTrainedTeam);
    }

    void sendAPlayerToADrill() {
        auto& drills = ada->Get<ITrainingDrillsRepository>();
        ada->Wait(drills.GetDrills());
        const auto sprint = ada->Get<TrainingDrillsState>().GetDrillByType(TrainingDrillType::Sprint);
        QCOMPARE(sprint->Intensity.Get().Type, TrainingIntensityType::High);
        QCOMPARE(sprint->AffectedAttributes.list(), std::vector{GWDConstants::PlayerAttributeType::Pace});

        const auto he = ada->His(12);
        const float pace = he->Attributes.Pace, strength = he->Attributes.Strength;
        const auto preview = ada->Wait(drills.SimulateIndividualTraining(he->PlayerInstanceId, "sprint", false));
        QVERIFY(preview->Attributes->Pace > 0);
        QCOMPARE(he->Attributes.Pace.Get(), pace);
        const ServerTypes::IndividualTrainingPayload plan{{{"sprint", he->PlayerInstanceId}}, {}};
        ada->Wait(drills.RunIndividualTraining(plan));
        QVERIFY(he->Attributes.Pace > pace);
        QCOMPARE(he->Attributes.Strength.Get(), strength);
        // Emptied in the game alone, not on the server. The missing fitness is logged but doesn't
        // stop the request, as the failure is still the one about the day's trainings.
        he->Statuses.Status.Fitness = 0;
        const LogRecorder log;
        QCOMPARE(FailureOf(ada->loop, drills.RunIndividualTraining(plan)), "These trainings are over for today.");
        QVERIFY(log.Has("Player " + he->GetFullName() + " has no fitness."));
    }
    void everyDrillHasItsName() {
        for (const auto type : EnumValues<TrainingDrillType>()) {
            const QString id = TrainingDrillsDataMapper::ConvertDrillTypeToName(type);
            if (id != "Not Defined") QCOMPARE(TrainingDrillsDataMapper::ConvertNameToDrillType(id), type);
            const QString key = TrainingDrillsDataMapper::GetDrillNameKey(type);
            QVERIFY(key.isEmpty() || ada->Get<ILocalizer>().LocalizeAsync(key) != key);
        }
        QCOMPARE(TrainingDrillsDataMapper::ConvertNameToDrillType("Cross Country"), TrainingDrillType::CrossCountry);
    }

    void closeTheGameMeanwhile_data() {
        QTest::addColumn<int>("frames");
        // The frame count decides how far the calls get before cleanup destroys the game: at 0 the
        // wait ends on its first look, at 3 on its fourth.
        for (const int frames : {0, 3, 12}) QTest::addRow("after %d frames", frames) << frames;
    }
    void closeTheGameMeanwhile() {
        QFETCH(int, frames);
        const LogRecorder log;
        ada->repository().ApplySuspensionBoost(ada->squad[0], 1).Detach();
        ada->repository().GetPlayersInjuries(ada->squad).Detach();
        ada->repository().ExpirePlayers().Detach();
        ada->Get<ITrainingRepository>().RunTeamTraining({0.4f, 0.3f, 0.3f, false}).Detach();
        QVERIFY(WaitUntil(ada->loop, [&] { return frames-- == 0; }));
    }
};
TEST_CLASS(PlayerRepositoryTest);
#include "PlayerRepositoryTest.moc"
