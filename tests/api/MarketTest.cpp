/*
 * Spends a manager's money on players from three markets, bids in an auction and trains the squad,
 * against a local game server. For each test, init founds a club, gives it a squad and fills the
 * wallet, and cleanup takes it all down. Purchases are checked twice, by their answer and by the
 * size of the squad asked from the server afterwards.
 */
#include "Manager.h"
#include "auctions/AuctionService.h"
#include "buynow/BuyNowService.h"
#include "finances/FinancesService.h"
#include "scouting/ScoutingService.h"
#include "spotlight/SpotlightService.h"
#include "statistics/ClubStatsService.h"
#include "training/TrainingDrillsService.h"
#include "training/TrainingService.h"
#include "world/World.h"

using namespace ServerTypes;

// A manager buys, sells and trains players in the football world of a real game server.
class MarketTest : public QObject {
    Q_OBJECT

    std::unique_ptr<Manager> ada;
    QString club;

    int SquadSize() { return static_cast<int>(ada->Wait(ada->players.GetClubsPlayers(club, true)).value().size()); }
    // Sets the amount rather than adding to it, so Give("cash", 0) empties the purse.
    void Give(const char* currency, qint64 amount) {
        ada->server.Change([&](World& world) {
            world.db.Run("UPDATE wallet SET amount = ? WHERE currency = ?", amount, QString(currency));
        });
    }

private slots:
    void init() {
        ada = std::make_unique<Manager>();
        club = ada->Found("Hollin Ferry").clubId;
        ada->Wait(ada->clubs.InitialiseSquad(club));
        Give("cash", 100'000'000);
        Give("credits", 10'000);
    }
    // Takes the old manager down before init builds the next. The assignment there would otherwise
    // create the new one while the old still lives.
    void cleanup() { ada.reset(); }

    void signPlayers() {
        const int before = SquadSize();
        auto& buyNow = ada->Get<IBuyNowService>();
        const auto offers = ada->Wait(buyNow.GetPlayers(club)).value();
        QVERIFY(!offers.listings.empty());
        QVERIFY(ada->Wait(buyNow.Buy(offers.listings.begin()->first))->Id > 0);

        auto& spotlight = ada->Get<ISpotlightService>();
        const auto stars = ada->Wait(spotlight.GetPlayers(club)).value();
        QVERIFY(ada->Wait(spotlight.Buy(stars.listings.begin()->first))->PlayerInstanceId > 0);

        auto& scouting = ada->Get<IScoutingService>();
        // No wish for nationality or position, and wide limits, ages 16 to 40 and ratings 1 to 99,
        // so that somebody is found.
        const auto report = ada->Wait(scouting.SendScouts({{}, {}, 16, 40, 1, 99}));
        QVERIFY(!report.Results.empty());
        QCOMPARE(ada->Wait(scouting.GetScoutingResults()).Results.size(), report.Results.size());
        QVERIFY(ada->Wait(scouting.PurchaseScoutedPlayer(report.Results.begin()->first))->Id > 0);
        // One from the listings, one from the spotlight and one from the scouts.
        QCOMPARE(SquadSize(), before + 3);

        // Both purses are emptied, so the purchase fails whichever currency the price is in.
        Give("cash", 0);
        Give("credits", 0);
        // Takes the second listing, as the first is already sold and might be refused for that
        // reason instead of the empty purse.
        const auto poor = FailureOf(ada->loop, buyNow.Buy(std::next(offers.listings.begin())->first));
        QVERIFY(poor.contains("insufficient currency"));
        const auto books = ada->Wait(ada->Get<IFinancesService>().GetFinances()).seasonBalanceSheet.value();
        QVERIFY(books.outgoings->transfersIn > 0);
        QCOMPARE(ada->Wait(ada->Get<IClubStatsService>().GetManagerStats(club))->wins, 0);
    }
    void bidInAnAuction() {
        auto& auctions = ada->Get<IAuctionService>();
        const auto open = ada->Wait(auctions.ListAsync("", {}, 20)).List;
        QVERIFY(!open.empty());
        const auto& wanted = open.front();
        const qint64 next = wanted.BidNext.Currencies.at("cash").toLongLong();
        // The amounts are the same as in the good bid below, so only the version can be the reason
        // for the refusal.
        QVERIFY(FailureOf(ada->loop, auctions.BidAsync(wanted.Id, "old", {{"cash", next}, {"credits", -1}}))
                    .contains("auction version mismatch"));
        ada->Wait(auctions.BidAsync(wanted.Id, wanted.Version, {{"cash", next}, {"credits", -1}}));
        // One bid and not two: the refused one must not be listed.
        QCOMPARE(ada->Wait(auctions.ListBidsAsync(10, "")).List.size(), std::size_t(1));
    }
    void train() {
        const auto drills = ada->Wait(ada->Get<ITrainingDrillsService>().GetDrills()).Drills;
        // Leaves out the drills for goalkeepers, since the player chosen below stands in slot 5 of
        // the line-up.
        const auto drill = std::ranges::find_if(drills, [](const auto& entry) { return !entry.second.Goalkeeper; });
        const int player = ada->Wait(ada->clubs.GetSquad(club, false)).Lineup[5].PlayerInstanceId;
        auto& training = ada->Get<ITrainingService>();
        const auto trained =
            ada->Wait(ada->Get<ITrainingDrillsService>().RunIndividualTraining({{{drill->first, player}}, {}}));
        QCOMPARE(trained.TrainingResults.size(), std::size_t(1));
        // The last to train, since it may injure somebody.
        QVERIFY(!ada->Wait(training.RunTeamTraining({0.4f, 0.3f, 0.3f, false})).TrainingResults.empty());
        // Read after both sessions, so each of them must have left its mark on the day.
        const auto today = ada->Wait(training.GetTrainingData());
        QVERIFY(today.HasTrainedTeam && today.HasTrainedIndividual);
    }
};
TEST_CLASS(MarketTest);
#include "MarketTest.moc"
