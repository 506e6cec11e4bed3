/*
 * Runs the buying, scouting, selling and auctioning of players against a local server, through
 * requests and socket messages. A test founds a club in its own WorldFixture, keeps ids, prices or
 * balances from one answer, uses them in the next request and checks the money and the owners
 * afterwards. What would take luck or waiting is forced from outside: Change writes to the world's
 * database, SetSpeed(0) halts time and SetClock moves it. Steps within a test build on each other,
 * so their order counts.
 */
#include "ServerFinances.h"
#include "ServerMarket.h"
#include "ServerSquads.h"
#include "WorldFixture.h"
#include "world/World.h"

#include <ranges>

using namespace ServerTypes;
using std::chrono::seconds;

class MarketTest : public QObject {
    Q_OBJECT

    static QByteArray Listing(const QString& id) { return Ids({{"listingId", id}}); }
    static SquadV2 SquadOf(WorldFixture& game) {
        return game.Read<SquadV2>("/api/v2/clubs/" + game.user + "/squad/hydrated");
    }
    // A member of the club who neither plays nor sits on the bench, and can go.
    static Player Reserve(WorldFixture& game) {
        const auto squad = SquadOf(game);
        return *std::ranges::find_if(squad.players, [&](const Player& him) {
            // A count of zero by PlayerInstanceId means he isn't named in Lineup. The retirement
            // bound is 40 times 365, or 14600 days after the Unix epoch, which falls in December
            // 2009.
            return !std::ranges::count(squad.Lineup, him.PlayerInstanceId, &LineupPlayer::PlayerInstanceId) &&
                   him.RetiresAt > FromUnixSeconds(0) + std::chrono::days(40 * 365) && him.Age < 33;
        });
    }

private slots:
    void signPlayers() {
        WorldFixture game;
        game.FoundClub();
        const auto before = SquadOf(game);
        const auto list = game.Rpc("rpc_get_buy_now_collection").As<BuyNowCollection>();
        QCOMPARE(list.listings.size(), std::size_t(12));
        QVERIFY(list.nextResetTimestamp > 0);
        // Some are bargains, but nobody makes money by selling them on.
        const auto price = [](const auto& entry) {
            return double(entry.second.PurchasePriceCash) / double(entry.second.Value);
        };
        const auto [least, most] = std::ranges::minmax(list.listings | std::views::transform(price));
        // The lower bound is what a quick sale pays: someone worth 1000 must cost more than 750.
        // Least below 1 asks for at least one bargain, and most equal to 1 for at least one at
        // full price and none above it.
        QVERIFY(least > 0.75 && least < 1 && most == 1);
        const auto& [id, offer] = *list.listings.begin();
        const qint64 cash = game.Balance("cash"), credits = game.Balance("credits");
        const auto bought = game.Rpc("rpc_purchase_buy_now_listing", Listing(id)).As<PurchasedPlayer>();
        QCOMPARE(qint64(bought.PlayerDataId), offer.PlayerDataId);
        // Whoever asks again has missed the answer.
        QCOMPARE(game.Rpc("rpc_purchase_buy_now_listing", Listing(id)).As<PurchasedPlayer>().Id, bought.Id);
        // Read after both requests, so a repeated request that charged again would show up here or
        // in the credits.
        QCOMPARE(game.Balance("cash"), cash - offer.PurchasePriceCash);
        QCOMPARE(game.Balance("credits"), credits - offer.PurchasePriceCredits);
        QVERIFY(game.Rpc("rpc_get_buy_now_collection").As<BuyNowCollection>().listings.at(id).Purchased);
        // Whom another club has signed is no longer on offer.
        const auto lose = [&](qint64 dataId) {
            // Turns the player of club 1 with the highest id into the wanted footballer and puts
            // him in club 2, so no row is added. As he has then left club 1, the next call picks
            // another row.
            game.server->Change([&](World& world) {
                world.db.Run(
                    "UPDATE players SET data_id = ?, club = 2 WHERE id = (SELECT max(id) FROM players WHERE club = 1)",
                    dataId);
            });
        };
        // The second listing, since the first has just been bought.
        const auto& [lostId, lost] = *std::next(list.listings.begin());
        lose(lost.PlayerDataId);
        QVERIFY(!game.Rpc("rpc_get_buy_now_collection").As<BuyNowCollection>().listings.contains(lostId));

        // Going by the checks on the results, this asks for position 16384, ages from 18 to 26
        // inclusive and ratings from 60 to 60, that is exactly 60.
        const SendScoutsPayload search{{}, {16384}, 18, 26, 60, 60};
        auto report = game.Rpc("rpc_send_scouts", ToJsonText(search)).As<ScoutingReport>();
        QCOMPARE(report.Results.size(), std::size_t(2));
        for (const auto& [listing, result] : report.Results) {
            QCOMPARE(result.Position, 16384);
            QVERIFY(result.Age >= 18 && result.Age <= 26);
            QCOMPARE(result.Rating, 60);
        }
        // The same search is refused until lose has put both men found into club 2. Then it goes
        // through again, and the new report must hold somebody for the purchase that follows.
        QCOMPARE(game.Rpc("rpc_send_scouts", ToJsonText(search)).status, 400);
        for (const auto& [listing, result] : report.Results) lose(result.PlayerDataID);
        report = game.Rpc("rpc_send_scouts", ToJsonText(search)).As<ScoutingReport>();  // nobody is left
        game.Rpc("rpc_purchase_scouted_player", Listing(report.Results.begin()->first)).As<PurchasedPlayer>();

        const auto stars = game.Rpc("rpc_get_user_spotlight").As<SpotlightCollection>();
        game.server->SetFeature("DebugTabsEnabled", true);
        game.Rpc("debug_rpc_grant_credits");
        const auto star =
            game.Rpc("rpc_purchase_spotlight_player", Listing(stars.listings.begin()->first)).As<Player>();
        QCOMPARE(star.InceptionType, 3);
        // Three signings count: one from the buy-now list, one scouted, one from the spotlight.
        // The repeated request for the first must not have added a fourth.
        QCOMPARE(SquadOf(game).players.size(), before.players.size() + 3);

        // Who plays can't go; for the others the club gets three quarters of their value.
        QCOMPARE(
            game.Rpc("rpc_quick_sell_player", Ids({{"playerId", QString::number(before.Lineup[0].PlayerInstanceId)}}))
                .status,
            400);
        const auto sell = [&](int id) {
            return game.Rpc("rpc_quick_sell_player", "{\"playerId\":" + QByteArray::number(id) + "}");
        };
        QCOMPARE(sell(before.Lineup[0].PlayerInstanceId).Message(), QString("he is in the line-up"));
        const qint64 now = game.Balance("cash");
        QCOMPARE(sell(star.PlayerInstanceId).status, 200);
        // The cast drops the fraction: for a value of 1001 the club gets 750, not 750.75.
        QCOMPARE(game.Balance("cash"), now + int(star.Value * 0.75));
        const auto inbox = game.Get("/notifications?limit=15").As<Wire::Notifications>().List;
        QCOMPARE(inbox.at(0).Code, 303);
        QCOMPARE(inbox.at(1).Code, 301);
        // Content is JSON held as text inside the notification, so it is parsed separately. Its
        // Value is the star's whole value, not the three quarters paid out.
        QCOMPARE(FromJsonText<TransferNotification>(inbox.at(1).Content.toUtf8()).Value, qint64(star.Value));
    }

    // Nobody is much better than his players, and yet he isn't alone on the market.
    void offerPlayersToTheBestSquad() {
        WorldFixture game;
        game.FoundClub();
        // With the auctions deleted here, the lots found at the end must have been made later.
        // Only players of managed clubs are raised to 98.
        game.server->Change([](World& world) {
            world.db.Run("UPDATE players SET rating = 98 WHERE club IN (SELECT number FROM managed)");
            world.db.Run("DELETE FROM auctions");
        });
        QCOMPARE(game.Rpc("rpc_get_buy_now_collection").As<BuyNowCollection>().listings.size(), std::size_t(12));
        QCOMPARE(game.Rpc("rpc_get_user_spotlight").As<SpotlightCollection>().listings.size(), std::size_t(4));
        const auto auctions = game.Post("/meta/auctions/list", R"({"query":"active","limit":10})");
        QVERIFY(!auctions.As<MetaGame::Auctions>().List.empty());
    }

    void keepTheMoneyThatIsNotEnough() {
        WorldFixture game;
        game.FoundClub();
        const auto list = game.Rpc("rpc_get_buy_now_collection").As<BuyNowCollection>();
        const auto& [id, offer] = *list.listings.begin();
        // Leaves the club one credit short: at a price of 5 it holds 4. The cash is compared as
        // well, because a purchase that took the cash part before noticing the missing credit
        // would otherwise pass.
        game.server->Change([&](World& world) {
            world.db.Run("UPDATE wallet SET amount = ? WHERE currency = 'credits'", offer.PurchasePriceCredits - 1);
        });
        const qint64 cash = game.Balance("cash");
        QCOMPARE(game.Rpc("rpc_purchase_buy_now_listing", Listing(id)).Message(), QString("insufficient currency"));
        QCOMPARE(game.Balance("cash"), cash);
    }

    void winAnAuction() {
        WorldFixture game;
        game.FoundClub();
        // No match pays or costs anything meanwhile.
        game.server->Change([](World& world) { world.db.Run("UPDATE fixtures SET kickoff = kickoff + 864000000"); });
        // From here time moves only when SetClock says so.
        game.server->SetSpeed(0);
        const qint64 cash = game.Balance("cash");
        // Sorted by end time, so the front lot, which the test bids for, is the first to finish.
        const auto market = game.Post("/meta/auctions/list", R"({"query":"active","sort":["end_time"],"limit":10})")
                                .As<MetaGame::Auctions>();
        QCOMPARE(market.List.size(), std::size_t(10));
        // Nobody makes money by winning them at once and selling them on.
        for (const auto& lot : market.List) {
            const int player = int(lot.Reward.Items.at(0).NumericProperties.at("playerInstanceId"));
            const auto he = game.Read<Player>(QString("/api/v2/players/%1/hydrated").arg(player));
            QVERIFY(lot.BidNext.Currencies.at("cash").toLongLong() >= he.Value * 0.75);
        }
        auto auction = market.List.front();
        SocketFixture socket(game, game.token);
        QVERIFY(socket.Next().Ready);
        // Followed before the first bid, so that the socket hears of that bid too; the Ready
        // message has to be taken off first.
        QVERIFY(socket.Rpc("auctions/follow", ToJsonText(MetaGame::ByIds{{auction.Id}})).Rpc);

        const auto bid = [&](const QString& version) {
            const qint64 next = auction.BidNext.Currencies.at("cash").toLongLong();
            return game.Post("/meta/auctions/bid",
                             ToJsonText(MetaGame::AuctionBid{auction.Id, version, {{"cash", next}, {"credits", -1}}}));
        };
        // A bid names the version of the auction it is based on, and one that doesn't match is
        // turned down. That is why each bid below takes the version from the newest state.
        QCOMPARE(bid("x").Message(), QString("auction version mismatch"));
        const auto reload = [&] {
            const auto bids = game.Post("/meta/auctions/bids", R"({"limit":50})").As<MetaGame::Auctions>().List;
            if (!bids.empty()) auction = bids.front();
        };
        while (!auction.HasEnded) {
            if (auction.CanBid) {
                auction = bid(auction.Version).As<MetaGame::Auction>();
                // Only the latest amount is held back, not the sum: after bids of 1000 and 1200
                // the balance is cash less 1200.
                QCOMPARE(game.Balance("cash"), cash - auction.Bid->Amount.Currencies.at("cash").toLongLong());
                Wire::Envelope heard;
                do heard = socket.Next();
                while (heard.Notification);  // of a rival who had bid more
                const auto told = FromJsonText<StreamType::StreamAuctionData>(heard.StreamData->Data.toUtf8());
                QCOMPARE(told.Id, auction.Id);
            }
            game.server->SetClock(FromUnixSeconds(auction.CurrentTimeSec + 20));
            reload();
        }
        QVERIFY(auction.CanClaim);
        const int id = int(auction.Reward.Items.at(0).NumericProperties.at("playerInstanceId"));
        const QString path = QString("/api/v2/players/%1/hydrated").arg(id);
        // Winning isn't owning yet: the player changes hands with the claim, and a second claim is
        // refused.
        QVERIFY(game.Read<Player>(path).OwnerId != game.user);
        const QByteArray claim = Ids({{"id", auction.Id}});
        QCOMPARE(game.Post("/meta/auctions/claim_bid", claim).status, 200);
        QCOMPARE(game.Read<Player>(path).OwnerId, game.user);
        QCOMPARE(game.Post("/meta/auctions/claim_bid", claim).status, 400);
    }

    // Whoever has paid for a bid gets the money back, and the next manager of the club has paid for none.
    void leaveWithABid() {
        WorldFixture game;
        game.FoundClub();
        game.server->Change([](World& world) { world.db.Run("UPDATE fixtures SET kickoff = kickoff + 864000000"); });
        game.server->SetSpeed(0);
        const auto bids = [&] {
            return game.Post("/meta/auctions/bids", R"({"limit":9})").As<MetaGame::Auctions>().List;
        };
        const auto market = game.Post("/meta/auctions/list", R"({"limit":9})").As<MetaGame::Auctions>().List;
        QVERIFY(!market.empty());
        const auto& lot = market.back();
        const qint64 cash = game.Balance("cash"), next = lot.BidNext.Currencies.at("cash").toLongLong();
        const MetaGame::AuctionBid bid{lot.Id, lot.Version, {{"cash", next}}};
        QCOMPARE(game.Post("/meta/auctions/bid", ToJsonText(bid)).status, 200);
        QCOMPARE(game.Balance("cash"), cash - next);
        // Nobody wanted one of his players, whom he hasn't called back.
        const int unsold = Reserve(game).PlayerInstanceId;
        QCOMPARE(game.Rpc("list_player_for_auction", ToJsonText(ListPlayerPayload{"short", unsold, 1000})).status, 200);
        game.server->Change([&](World& world) {
            // Both marks are set by hand, which makes the listing a finished one without waiting
            // for its end. His on_sale is checked after the club is left.
            world.db.Run("UPDATE auctions SET settled = 1, winner_done = 1 WHERE player = ?", unsold);
            // In standard SQL both right-hand sides use the old value of ends, so the two columns
            // become equal. The lot now ends beyond the day travelled below, and the bid is still
            // open when the club is given up.
            world.db.Run("UPDATE auctions SET ends = ends + 172800000, rival = ends + 172800000 WHERE id = ?", lot.Id);
        });
        game.TravelTo(FromUnixSeconds(lot.CurrentTimeSec + 86400));
        game.Rest<json::value>("DELETE", "/api/clubs/" + game.user);
        QCOMPARE(game.Balance("cash"), cash);
        // Nor do another day's books show less than nothing.
        const auto books = game.Rpc("rpc_get_balance_sheet").As<ClubFinances>();
        // The bid was paid a day before it is refunded. Taking the refund off the new day's
        // spending would give a negative figure, so zero is expected.
        QCOMPARE(books.dailyBalanceSheet->outgoings->transfersIn, 0);
        QCOMPARE(books.seasonBalanceSheet->outgoings->transfersIn, 0);
        game.server->Change([&](World& world) {
            QVERIFY(!world.db.Value<int>("SELECT on_sale FROM players WHERE id = ?", unsold).value());
        });
        game.FoundClub();
        // The same user founds again, and the old bid must not follow him.
        QVERIFY(bids().empty());
        QCOMPARE(game.Balance("cash"), cash);
    }

    void sellAtAnAuction() {
        WorldFixture game;
        game.FoundClub();
        // A fixed seed makes the world's random choices start alike in each run.
        game.server->Change([](World& world) { world.random = RandomSource(1); });
        const auto player = Reserve(game);
        const ListPlayerPayload wanted{"short", player.PlayerInstanceId, 1000};
        QCOMPARE(game.Rpc("list_player_for_auction", ToJsonText(wanted)).status, 200);
        QCOMPARE(game.Rpc("list_player_for_auction", ToJsonText(wanted)).status, 400);
        // Asks the server anew at each call, so it shows the listing at the present clock, and
        // looking at it is itself part of the test.
        const auto created = [&] {
            return game.Post("/meta/auctions/created", R"({"limit":50})").As<MetaGame::Auctions>().List.at(0);
        };
        QVERIFY(created().CanCancel);
        game.server->SetSpeed(0);
        game.server->SetClock(FromUnixSeconds(created().EndTimeSec - 600));
        const QString version = created().Version;
        QCOMPARE(created().Version, version);  // nobody bids more because the seller looks
        game.server->SetClock(FromUnixSeconds(created().EndTimeSec + 700));
        const auto sold = created();
        QVERIFY(sold.HasEnded && sold.CanClaim);
        // Taken after the auction has ended, so the last check shows that the money comes with the
        // claim, and comes once though it is claimed twice.
        const qint64 cash = game.Balance("cash");
        QCOMPARE(game.Post("/meta/auctions/claim_created", Ids({{"id", sold.Id}})).status, 200);
        QCOMPARE(game.Post("/meta/auctions/claim_created", Ids({{"id", sold.Id}})).status, 400);
        QCOMPARE(game.Balance("cash"), cash + sold.Bid->Amount.Currencies.at("cash").toLongLong());
    }
};
TEST_CLASS(MarketTest);
#include "MarketTest.moc"
