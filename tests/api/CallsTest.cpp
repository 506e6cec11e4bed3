/*
 * Runs the client's services against a fake gateway and a fake REST API, and compares the text
 * they send and what they make of an answer. Make builds a service on the gateway in rpc, the test
 * sets reply, refusal or connected there, and Sent takes the noted calls back out. A new gateway
 * comes in before each test function and data row, so such settings don't reach the next one.
 * Requests are compared as text, so the order of JSON keys and the form of numbers count. Builders
 * replaces the gateway where a call has to be lost on the way.
 */
#include "FakeGateway.h"
#include "FakeRest.h"
#include "ServerLink.h"
#include "buynow/BuyNowService.h"
#include "facilities/FacilitiesService.h"
#include "finances/FinancesService.h"
#include "news/NewsFeedService.h"
#include "scouting/ScoutingService.h"
#include "spotlight/SpotlightService.h"
#include "statistics/ClubStatsService.h"
#include "training/TrainingDrillsService.h"
#include "training/TrainingService.h"
#include "user/UserService.h"

namespace {

// Each advert saves the builders a quarter of an hour. The first time the call is lost, or its answer.
struct Builders : FakeGateway {
    explicit Builders(bool arrives) : arrives(arrives) {}
    // Takes the place of FakeGateway's own answer, so calls made here are not noted in sent, and
    // refusal and connected have no effect.
    Task<std::optional<RpcReply>> RpcAsync(QString id, QByteArray) override {
        // For other ids the && stops before the exchange, so only a shortening call can use up the
        // one loss.
        const bool shortens = id == "rpc_reduce_facility_upgrade_time", lost = shortens && std::exchange(loses, false);
        // With arrives set, the lost call still counts: 9000 - 900 = 8100. Without it the first
        // call changes nothing and the second brings 8100.
        if (shortens && (arrives || !lost)) ends -= 900;
        // Thrown after the subtraction, with the same words in both cases, so the caller can't
        // tell from the error whether the advert was counted.
        if (lost) throw ConnectionError("the line is dead");
        const QString facility = QString(R"({"upgradeCompleteTimestamp":%1})").arg(ends);
        // A shortening is answered with the bare facility, which has no name in it. Other calls
        // get an object that holds the facility under its key.
        co_return RpcReply{id, (shortens ? facility : R"({"Roof":)" + facility + "}").toUtf8()};
    }
    const bool arrives;
    bool loses = true;
    int ends = 9000;
};

}  // namespace

// What goes over the wire for each call, letter for letter, and what becomes of a refusal.
class CallsTest : public QObject {
    Q_OBJECT

    MainLoop loop;
    std::shared_ptr<FakeGateway> rpc;
    template <class Service> std::shared_ptr<Service> Make() { return MakeOwner<Service>(*rpc); }

    // Reads the list only once the task is done and leaves it empty, so the next comparison starts
    // afresh. Several calls of one task are joined in the order they were sent, and an empty text
    // means that nothing went out.
    template <class T> QString Sent(Task<T> task) {
        Await(loop, WithoutResult(std::move(task)));
        return std::exchange(rpc->sent, {}).join(", ");
    }

private slots:
    void init() { rpc = MakeOwner<FakeGateway>(); }

    void sendWhatTheServerReads() {
        const auto buyNow = Make<BuyNowService>();
        // Without a club id there is nothing to ask for, so no call may go out. Buy and
        // GetManagerStats treat an empty id the same way, while PurchaseScoutedPlayer does send
        // it.
        QCOMPARE(Sent(buyNow->GetPlayers("")), "");
        QCOMPARE(Sent(buyNow->GetPlayers("club")), "rpc_get_buy_now_collection");
        QCOMPARE(Sent(buyNow->Buy("")), "");
        QCOMPARE(Sent(buyNow->Buy("L1")), R"(rpc_purchase_buy_now_listing {"listingId":"L1"})");

        FakeRest rest;
        rest.reply = R"({"data":[{"photo_file_name":"ada.png"}]})";
        const auto spotlight = MakeOwner<SpotlightService>(rest, *rpc);
        // Both players travel in one request, in the order given. The fake answers with a single
        // row whatever was asked.
        QCOMPARE(Await(loop, spotlight->GetSpotlightPlayers({{7, 1}, {9, 2}})).at(0).PhotoFileName, "ada.png");
        QCOMPARE(rest.sent.join(""),
                 "POST /v2/templates/query "
                 R"({"query":[{"playerDataId":7,"inceptionType":1},)"
                 R"({"playerDataId":9,"inceptionType":2}]})");

        const auto scouting = Make<ScoutingService>();
        QCOMPARE(Sent(scouting->SendScouts({{"ES"}, {4, 8}, 18, 25, 60, 80})),
                 R"(rpc_send_scouts {"nationality":["ES"],"position":[4,8],"minAge":18,"maxAge":25,"minRating":60,)"
                 R"("maxRating":80})");
        QCOMPARE(Sent(scouting->PurchaseScoutedPlayer("")), R"(rpc_purchase_scouted_player {"listingId":""})");

        const auto training = Make<TrainingService>();
        // The reset has to go out before the run. Floats are written with an exponent, 0.35 as
        // 3.5E-1.
        QCOMPARE(Sent(training->RunTeamTraining({0.4f, 0.35f, 0.25f, false})),
                 "rpc_reset_team_training, rpc_run_team_training "
                 R"({"attack":4E-1,"midfield":3.5E-1,"defense":2.5E-1,"adboost":false})");
        const auto drills = Make<TrainingDrillsService>();
        // A missing second argument leaves its key out altogether. The two drill calls also order
        // their keys differently, drillID first here and playerID first in the simulation.
        QCOMPARE(Sent(drills->RunIndividualTraining({{{"sprint", 7}}, std::nullopt})),
                 "rpc_reset_individual_training, rpc_run_individual_training "
                 R"({"trainingDrills":[{"drillID":"sprint","playerID":7}]})");
        QCOMPARE(Sent(drills->SimulateTrainingDrill(7, "sprint", true)),
                 "rpc_reset_individual_training, rpc_simulate_individual_training "
                 R"({"trainingDrills":[{"playerID":7,"drillID":"sprint"}],"adBoost":true})");

        const auto user = Make<UserService>();
        // Empty texts are left out of the request, so only the badge is sent.
        QCOMPARE(Sent(user->SetUserCosmetics("", "", "badge_default_1")),
                 R"(rpc_set_user_cosmetics {"badgeId":"badge_default_1"})");
        // Only the end of the request is compared. Unlike the empty cosmetics above, a missing
        // advertisingId is written out as null.
        const QString terms = Sent(user->SaveTermsAndConditions(true, {}, false));
        QVERIFY2(terms.contains(R"("acceptedTerms":true,"advertisingId":null})"), qPrintable(terms));

        QCOMPARE(Sent(Make<FinancesService>()->GetMatchReportFinances(42)),
                 R"(rpc_get_match_finance_report {"fixtureId":42})");
        QCOMPARE(Sent(Make<ClubStatsService>()->GetManagerStats("")), "");
        // The feed is joined over the socket, and the answer holds a message whose ts is null.
        rpc->reply = R"({"messages":[{"ts":null}]})";
        QCOMPARE(Sent(Make<NewsFeedService>()->GetNewsAndSubscribe({"a", "b"})),
                 R"(socket rpc_join_news_feeds {"users":["a","b"]})");
    }

    // A screen compares the words of a refusal, so whoever buys gets them unchanged.
    void passOnWhyNothingWasBought() {
        const LogRecorder log;
        // Sets the refusal for every call that follows and keeps a copy to compare with.
        const QString poor = rpc->refusal = "insufficient currency";
        QCOMPARE(FailureOf(loop, Make<BuyNowService>()->Buy("L1")), poor);
        QCOMPARE(FailureOf(loop, Make<ScoutingService>()->PurchaseScoutedPlayer("L1")), poor);
        QCOMPARE(FailureOf(loop, Make<FacilitiesService>()->UpgradeFacility("Roof")), poor);
        // Three purchases are refused, but these words may count only once in the log.
        QCOMPARE(log.Texts().count("Error: " + poor), 1);
        QVERIFY(log.Has("ServerError: " + poor));
    }

    void makeTheBestOfARefusal() {
        const LogRecorder log;
        rpc->refusal = "not today";
        // From here on a refusal must not come out as an exception: it ends up in Message, in the
        // returned text, or as an empty result.
        QCOMPARE(Await(loop, Make<FinancesService>()->GetFinances()).Message, "not today");
        QCOMPARE(Await(loop, Make<TrainingService>()->GetTrainingData()).Message, "not today");
        QVERIFY(!Await(loop, Make<TrainingDrillsService>()->GetDrills()).Intensities);
        QVERIFY(Await(loop, Make<FacilitiesService>()->GetFacilities()).empty());
        QVERIFY(!Await(loop, Make<ClubStatsService>()->GetManagerStats("club")));
        QVERIFY(!Await(loop, Make<UserService>()->GetUserCosmetics("someone")));
        QCOMPARE(Await(loop, Make<UserService>()->SetUserCosmetics("kit", "", "")), "not today");
        Await(loop, Make<UserService>()->SaveTermsAndConditions(true, {}, true));
        // A team that can't be reset still trains, a single player doesn't.
        rpc->sent.clear();
        QCOMPARE(FailureOf(loop, Make<TrainingService>()->RunTeamTraining({})), "not today");
        QCOMPARE(FailureOf(loop, Make<TrainingDrillsService>()->SimulateTrainingDrill(7, "sprint", false)),
                 "not today");
        // The gateway notes a call before it refuses it. The team's reset and run make two, the
        // player's reset makes one and ends the matter there: 2 + 1 = 3.
        QCOMPARE(rpc->sent.size(), 3);
    }

    void tellThatNothingWasSent() {
        // The gateway now gives no reply at all instead of throwing, so the services have to
        // notice the empty optional themselves.
        rpc->connected = false;
        QVERIFY(Await(loop, Make<UserService>()->SetUserCosmetics("kit", "", "")) != "success");
        QVERIFY(!Await(loop, Make<BuyNowService>()->Buy("L1")));
        QVERIFY(!FailureOf(loop, Make<BuyNowService>()->GetPlayers("club")).isEmpty());
    }

    void countAnAdvertOnce_data() {
        QTest::addColumn<bool>("arrives");
        QTest::newRow("the call is lost") << false;
        QTest::newRow("its answer is lost") << true;
    }
    void countAnAdvertOnce() {
        QFETCH(bool, arrives);
        const LogRecorder log;
        const auto builders = MakeOwner<Builders>(arrives);
        const auto roof = Await(loop, MakeOwner<FacilitiesService>(*builders)->ReduceUpgradeTime("Roof"));
        // Both rows must end at 9000 - 900. If only the answer was lost, a second shortening would
        // be counted too and give 7200.
        QCOMPARE(roof.upgradeCompleteTimestamp, 8100.0);
        // The answer to a shortening has no name, so it has to come from elsewhere.
        QCOMPARE(roof.name, "Roof");
    }

    void nameFacilitiesByTheirKeys() {
        const auto facilities = Make<FacilitiesService>();
        // The key wins over the name inside, so "Hut" must not show up. The order is that of the
        // answer, not of the alphabet.
        rpc->reply = R"({"Roof":{"name":"Hut","level":2},"Floodlights":{"level":1}})";
        const auto all = Await(loop, facilities->GetFacilities());
        QCOMPARE(all.size(), std::size_t(2));
        QCOMPARE(all[0].name, "Roof");
        QCOMPARE(all[1].name, "Floodlights");
        // An empty object is a failure when one facility is asked for, whereas an upgrade answered
        // with null ends normally and hands on the text as its message.
        rpc->reply = "{}";
        QVERIFY(!FailureOf(loop, facilities->GetFacility("", "Roof")).isEmpty());
        rpc->reply = "null";
        QCOMPARE(Await(loop, facilities->UpgradeFacility("Roof")).message, "null");
    }
};
TEST_CLASS(CallsTest);
#include "CallsTest.moc"
