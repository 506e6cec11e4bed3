/*
 * Checks the four market states: auctions, buy-now listings, the spotlight and scouting. Each is
 * filled with hand-made or fake listings, then queried and bought from, and the subscriptions
 * count how often observers are told. Times come from a fixed moment, or from a clock that the
 * scouting test moves forward to end the cool-down. The buy-now and spotlight states take the same
 * fake players but differ in how they announce them.
 */
#include "market/AuctionState.h"
#include "market/BuyNowState.h"
#include "market/ScoutingState.h"
#include "market/SpotlightState.h"
#include "testing.h"

namespace {

const Moment now = FromUnixSeconds(1'700'000'000);

// Sets nothing but Value, from which the fake listings work out their prices.
std::vector<std::shared_ptr<Player>> Worth(std::initializer_list<int> values) {
    std::vector<std::shared_ptr<Player>> players;
    for (const int value : values) {
        players.push_back(std::make_shared<Player>());
        players.back()->Value = value;
    }
    return players;
}

}  // namespace

class MarketTest : public QObject {
    Q_OBJECT

private slots:
    void countsAuctionsByTheirList() {
        AuctionState state;
        auto& data = state.GetData();
        for (const auto& [id, list] :
             std::initializer_list<std::pair<QString, QString>>{{"a", "active"}, {"b", "active"}, {"c", "bid"}}) {
            const auto listing = std::make_shared<AuctionListing>();
            listing->AuctionListID = list;
            listing->ListingID = id;
            data.AllAuctions.Add(id, listing);
        }
        // The player id is held as a floating-point number; the lookup for 42 still has to find
        // 42.05.
        data.AllAuctions["c"]->RewardPlayerInstanceId = 42.05;
        int told = 0;
        const auto watching = data.ActiveCount.Subscribe([&](int) { ++told; });
        state.UpdateAuctionsCount();
        // The second update finds the same numbers and must stay silent.
        state.UpdateAuctionsCount();
        QCOMPARE(told, 2);  // at once, and for the one change
        QCOMPARE(data.ActiveCount.Get(), 2);
        QCOMPARE(data.CreatedCount.Get(), 0);
        QCOMPARE(state.GetBidAuctions().size(), 1);
        QCOMPARE(state.GetListingsByPlayerId(42), state.GetListingByID("c"));
        // Unknown ids give null, and listing ids are case-sensitive: "C" does not find "c".
        QVERIFY(!state.GetListingsByPlayerId(43) && !state.GetListingByID("C"));

        const auto listing = state.GetListingByID("c");
        // CurrentBid is not set yet, so both questions have to cope with a listing that has no
        // bid.
        QVERIFY(!listing->IsUserHighestBidder("me") && !listing->HasBids());
        const auto bid = std::make_shared<Bid>();
        bid->UserId = QString("me");
        listing->CurrentBid = bid;
        QVERIFY(listing->IsUserHighestBidder("me"));
        state.ResetData();
        QCOMPARE(data.ActiveCount.Get(), 0);
    }
    void buysAListedPlayerOnce() {
        const LogRecorder log;
        BuyNowState state;
        int told = 0;
        const auto watching = state.GetData().Listings.ObserveCountChanged([&](int) { ++told; });
        state.PopulateStateWithFakeData(Worth({2500, 500, 3500}), false, now);
        QCOMPARE(told, 0);  // filled silently
        const auto& listings = state.GetData().Listings;
        // The price is the value divided by 1000 and rounded: 2500 gives 2.5 and then 2, 500 gives
        // 0.5 and then 0, 3500 gives 3.5 and then 4.
        QCOMPARE(listings[0]->PremiumCurrencyPrice.Get(), 2);  // halves go to the even number
        QCOMPARE(listings[1]->PremiumCurrencyPrice.Get(), 0);
        QCOMPARE(listings[2]->PremiumCurrencyPrice.Get(), 4);
        QCOMPARE(state.GetEndTime(), now + std::chrono::hours(1));
        // The first purchase succeeds and the same id is refused the second time. An empty id and
        // one without a listing are refused too, each with its own log text.
        QVERIFY(state.BuyPlayer("1") && !state.BuyPlayer("1"));
        QVERIFY(!state.BuyPlayer("") && log.Has("Listing ID is invalid"));
        QVERIFY(!state.BuyPlayer("2") && log.Has("Listing is null"));
        state.ResetListingsData();
        QCOMPARE(told, 1);
        // After the reset the end time is noMoment, not the hour set by the fake data.
        QCOMPARE(state.GetEndTime(), noMoment);
    }
    void theSpotlightTellsOfEachPlayer() {
        SpotlightState state;
        int told = 0;
        const auto watching = state.GetData().Listings.ObserveAdd().Subscribe([&](int, const auto&) { ++told; });
        state.PopulateStateWithFakeData(Worth({1, 2, 3}), true, now);
        // The spotlight announces its three players one by one, unlike the silent filling of the
        // buy-now state.
        QCOMPARE(told, 3);
        QVERIFY(!state.BuyPlayer("1"));
        QVERIFY(state.GetListingByID("1")->Player.Get()->PlayerInstanceId != 0);
    }
    void aScoutingReportStandsUntilTheCoolDownEnds() {
        SetClock clock(now);
        ScoutingState state(clock);
        state.ResetData();
        QVERIFY(state.GetData().CanScout && !state.HasScoutedPlayers());
        ScoutingState::Results results;
        // Two results share player 7, while the listing ids run 1, 2, 3 because the size is read
        // after the push.
        for (const int player : {7, 7, 8}) {
            results.push_back(std::make_shared<ScoutingResult>());
            results.back()->ListingID = QString::number(results.size());
            results.back()->PlayerDataID = player;
        }
        state.SetPlayers(results);
        state.SetCoolDown(now + std::chrono::minutes(30));
        QVERIFY(!state.GetData().CanScout && state.HasScoutedPlayers() && state.GetData().HasScoutedPlayers);
        // Buying goes by player and not by listing, so both results for 7 are marked and the one
        // for 8 is not.
        state.BuyPlayer(7);
        QVERIFY(results[0]->Purchased && results[1]->Purchased && !results[2]->Purchased);
        QCOMPARE(state.GetExpiryTime(), now + std::chrono::minutes(30));
        // An hour is past the 30 minutes of the cool-down. The state then reports no scouted
        // players and gives the current moment as expiry, but the results can still be found by
        // listing id.
        clock.now += std::chrono::hours(1);
        QVERIFY(!state.HasScoutedPlayers());
        QCOMPARE(state.GetExpiryTime(), clock.now);
        QCOMPARE(state.GetScoutedPlayerFromListingID("3"), results[2]);
    }
};
TEST_CLASS(MarketTest);
#include "MarketTest.moc"
