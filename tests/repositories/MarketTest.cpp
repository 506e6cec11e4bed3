/*
 * Plays a club manager against a game server whose world the tests can edit by SQL, and checks
 * buying, bidding, scouting and selling through the repositories. Before each test a club is
 * founded, its players loaded and its wallet filled, and two subscriptions start to record
 * signings and offers to buy missing currency. A test then calls a repository, waits for it on the
 * game's loop, and compares the game's state, the wallet and the recorded events. Listings are
 * shared objects that the game updates in place, so a pointer taken early shows later changes.
 * Time on the server is moved by Pass, which the auction tests need before anything can end.
 */
#include "Career.h"
#include "ServerMarket.h"
#include "economy/IEconomyRepository.h"
#include "inbox/AssistantManagerState.h"
#include "market/AuctionsDataMapper.h"
#include "market/BuyNowState.h"
#include "market/IAuctionsRepository.h"
#include "market/IBuyNowRepository.h"
#include "market/IScoutingRepository.h"
#include "market/ISpotlightRepository.h"
#include "market/ScoutingState.h"
#include "market/SpotlightState.h"
#include "messages/ClubMessages.h"
#include "messages/MoneyMessages.h"
#include "settings/ApplicationSettingsState.h"
#include "user/IUserRepository.h"
#include "world/World.h"

using GWDConstants::CurrencyType;

// A manager on the transfer market of a real game server, where rivals bid.
class MarketTest : public QObject {
    Q_OBJECT

    std::unique_ptr<Career> ada;
    // Shared with the game's state, so HasPlayer shows signings and departures without loading the
    // club again.
    std::shared_ptr<ClubData> club;
    std::vector<int> signedUp;  // as the game told
    // An open offer waits here for the test to play the user. Giving true to its Awaited->covered
    // lets the purchase go on, and clearing the vector counts as a refusal.
    std::vector<InsufficientCurrencyModalParams> offers;
    Subscriptions listening;

    // Writes both amounts into the server's database and then refreshes, so that game and server
    // agree. A test that wants them to disagree writes the SQL itself and leaves out the refresh.
    void SetWallet(qint64 cash, qint64 credits) {
        ada->server.Change([&](World& world) {
            world.db.Run("UPDATE wallet SET amount = ? WHERE currency = 'cash'", cash);
            world.db.Run("UPDATE wallet SET amount = ? WHERE currency = 'credits'", credits);
        });
        ada->Wait(ada->Get<IEconomyRepository>().RefreshWallet());
    }
    // Asks the server first, so this is the amount the server holds and not just what the game
    // believes.
    int Cash() {
        ada->Wait(ada->Get<IEconomyRepository>().RefreshWallet());
        return ada->Get<UserState>().GetCurrencyAmount(CurrencyType::cash);
    }
    // Reads the game's copy without a refresh. Call Cash() before it when the server's figure
    // matters, as the loop over the lost answers does.
    int Credits() { return ada->Get<UserState>().GetCurrencyAmount(CurrencyType::credits); }
    // Lets the rivals think for a while.
    void Pass(int seconds) {
        // The server's present time is copied out of its world first, because the clock is set to
        // an absolute moment and not moved by a difference.
        Moment now{};
        ada->server.Change([&](World& world) { now = world.now; });
        ada->server.SetClock(now + std::chrono::seconds(seconds));
    }
    // The two ends of the price scale: at the first a rival will buy, at the second none will. The
    // second still fits an int, which ends at 2,147,483,647.
    static constexpr int cheap = 1000, tooMuch = 2'000'000'000;  // for anybody
    // Puts a reserve up for auction.
    std::shared_ptr<Player> PutUp() {
        // Tries the reserves in turn until the server accepts one, since FailureOf gives an empty
        // text on success. The created auctions are then listed, so that the state holds the new
        // one for EndSale and the checks. Without reserves the result is null, and callers use it
        // unchecked.
        auto& auctions = ada->Get<IAuctionsRepository>();
        std::shared_ptr<Player> player;
        for (const int id : club->GetReservesPlayerIDs()) {
            player = ada->Get<PlayerState>().GetPlayerByID(id);
            if (FailureOf(ada->loop, auctions.RpcCreate(id, cheap, "short")).isEmpty()) break;
        }
        ada->Wait(auctions.ListCreatedAsync(50));
        return player;
    }
    // His auction is over, at this price.
    QString EndSale(int price) {
        // Changes the starting price of the manager's own auctions only, then lets three hours
        // pass, enough for a "short" one to end. Listing them again brings the outcome into the
        // state. There must be a created auction by then, because the id is taken from the front
        // of the list.
        ada->server.Change([&](World& world) {
            world.db.Run("UPDATE auctions SET start = ? WHERE seller IN (SELECT number FROM managed)", price);
        });
        Pass(3 * 3600);
        ada->Wait(ada->Get<IAuctionsRepository>().ListCreatedAsync(50));
        return ada->Get<AuctionState>().GetCreatedAuctions().front()->ListingID;
    }

private slots:
    void init() {
        ada = std::make_unique<Career>();
        ada->Get<IUserRepository>();  // copies the wallet
        // From here on the tests move the clock themselves, so a slow machine doesn't end an
        // auction early.
        ada->server.SetSpeed(0);
        club = ada->Found("Hollin Ferry");
        // PutUp later takes ids from the club's reserves and looks them up in PlayerState, so both
        // the squad and its players have to be loaded.
        ada->Wait(ada->clubs.InitialiseSquad(ada->User()));
        ada->Wait(ada->clubs.GetClubsPlayers(ada->User()));
        SetWallet(100'000'000, 10'000);
        // Qt Test runs all the test functions on one object, so what the last one recorded has to
        // go.
        signedUp.clear();
        offers.clear();
        // Both callbacks write to members of this object, and they last as long as the
        // subscriptions kept in listening.
        listening += ada->Get<Broker<PlayerBoughtEvent>>().Subscribe(
            [this](const auto& event) { signedUp.push_back(event.PlayerID); });
        listening += ada->Get<Broker<InsufficientCurrencyEvent>>().Subscribe(
            [this](const auto& event) { offers.push_back(event.ModalParams); });
    }
    void cleanup() {
        // The order matters: subscriptions, offers and club all come from the Career, so they are
        // let go before it is destroyed.
        listening.Clear();
        offers.clear();
        club.reset();
        ada.reset();
    }

    // Two taps on the same listing must cost the price once and sign one player.
    void buyAtAFixedPrice() {
        auto& market = ada->Get<IBuyNowRepository>();
        const auto listings = ada->Wait(market.GetPlayers(ada->User())).value();
        QCOMPARE(listings.size(), std::size_t(12));
        const auto& wanted = listings.front();
        const int cash = Cash(), credits = int(wanted->PremiumCurrencyPrice), price = int(wanted->FreeCurrencyPrice);
        // The first purchase is kept unfinished here while the second is waited for, which makes
        // the two overlap.
        auto tap = market.BuyPlayer(wanted->ListingID, credits, price);
        QVERIFY(!ada->Wait(market.BuyPlayer(wanted->ListingID, credits, price)));  // a second one finds it under way
        const auto player = ada->Wait(std::move(tap));
        QVERIFY(player);
        QCOMPARE(Cash(), cash - price);
        // Comparing the whole vector also proves that the event came once.
        QCOMPARE(signedUp, std::vector{player->PlayerInstanceId.Get()});
        QVERIFY(club->HasPlayer(player->PlayerInstanceId) && wanted->Status == BuyNowStatus::Owned);
    }

    // The same purchase is tried three times: the cash offer is turned down, then the offer for
    // the pack's gold is turned down, and at last the missing money arrives.
    void buyWithAPackInBetween() {
        auto& market = ada->Get<IBuyNowRepository>();
        const auto wanted = ada->Wait(market.GetPlayers(ada->User())).value().front();
        const int price = int(wanted->FreeCurrencyPrice);
        // He has spent the rest a moment ago, and the game doesn't know yet.
        ada->server.Change(
            [&](World& world) { world.db.Run("UPDATE wallet SET amount = ? WHERE currency = 'cash'", price - 1); });
        // Both prices are passed along as the user saw them, and the same listing is used for all
        // three tries.
        const auto buy = [&] { return market.BuyPlayer(wanted->ListingID, int(wanted->PremiumCurrencyPrice), price); };
        auto purchase = buy();
        // The purchase stays pending while the offer is open, so the test waits for the offer and
        // not for the purchase.
        WAIT_UNTIL(ada->loop, offers.size() == 1);
        QCOMPARE(offers[0].InsufficientCurrencyType, CurrencyType::cash);
        // The server holds price - 1, so exactly 1 is missing. The game believed it had enough, so
        // the figure shows that the server's wallet was taken into account.
        QCOMPARE(offers[0].InsufficientCurrencyAmount, 1);
        QCOMPARE(offers[0].OriginCost, price);
        QVERIFY(!offers[0].IsForPack);
        offers.clear();  // they turn it down
        QVERIFY(!ada->Wait(std::move(purchase)));
        QVERIFY(signedUp.empty());

        // A pack of cash costs gold, which may be short as well.
        SetWallet(price - 1, 0);
        purchase = buy();
        WAIT_UNTIL(ada->loop, offers.size() == 1);
        // With no credits the cash pack can't be paid either, so the offer is for credits and says
        // that they are meant for a pack.
        QVERIFY(offers[0].InsufficientCurrencyType == CurrencyType::credits && offers[0].IsForPack);
        offers.clear();
        QVERIFY(!ada->Wait(std::move(purchase)));

        purchase = buy();
        WAIT_UNTIL(ada->loop, offers.size() == 1);
        // The wallet is filled while the offer is still open, and only then is the purchase told
        // that it is covered. It holds exactly the price, so 0 must remain.
        SetWallet(price, 10'000);
        offers[0].Awaited->covered.Give(true);
        QVERIFY(ada->Wait(std::move(purchase)));
        QCOMPARE(Cash(), 0);
        // One signing after three tries: the two that were turned down have signed nobody.
        QCOMPARE(signedUp.size(), std::size_t(1));
    }

    // The server has done what it was asked for, but the game waits for the answer in vain.
    void losesNothingWithAnAnswer() {
        ada->server.Change([](World& world) {  // no match pays the club meanwhile
            world.db.Run("UPDATE fixtures SET kickoff = kickoff + 864000000");
        });
        auto& auctions = ada->Get<IAuctionsRepository>();
        auto& buyNow = ada->Get<IBuyNowRepository>();
        auto& spotlight = ada->Get<ISpotlightRepository>();
        auto& scouting = ada->Get<IScoutingRepository>();
        auto& state = ada->Get<AuctionState>();
        // The reserve goes on sale before the table runs, because its cancel case needs an auction
        // to cancel.
        const auto reserve = PutUp();
        const int id = reserve->PlayerInstanceId;
        ada->Wait(auctions.ListAsync("active", {}, 10));
        // The active list is sorted by its end, so the last entry has the most time left. It has
        // to outlive the cases in between until it is claimed in the last one.
        const auto wanted = state.GetActiveAuctions().back();
        const auto offer = ada->Wait(buyNow.GetPlayers(ada->User())).value().front();
        const auto star = ada->Wait(spotlight.GetPlayers(ada->User())).value().front();
        // A reference, since the list is empty now and is filled by the scouting case.
        const auto& found = ada->Get<ScoutingState>().GetScoutedPlayers();
        // Asks the state anew at each call, because cancelling, creating and claiming change the
        // list.
        const auto own = [&] { return state.GetCreatedAuctions(); };
        // The count is copied into the inner function, as the parameter is gone by the time that
        // runs. Counts add up over the table: 1, 2 and 3 signings.
        const auto signs = [&](std::size_t count) { return [&, count] { return signedUp.size() == count; }; };

        // What a call takes from the wallet. A negative amount is a gain, so the cash pack has
        // -250,000 cash and 25 credits.
        struct Costs {
            qint64 cash = 0, credits = 0;
        };
        // One row for each call whose answer is held back. The rows build on each other: the
        // scouted player must be found before he is bought, the reserve cancelled before he is
        // listed again, and the bid made before it is claimed. Moving a row means checking those
        // after it.
        const struct {
            const char* call;
            std::function<void()> ask;
            std::function<bool()> isDone;
            // Run after the call and not before, because the scouted player's price and the amount
            // of the bid aren't known until then. Rows without it expect the wallet unchanged.
            std::function<Costs()> costs = [] { return Costs(); };
        } cases[] = {
            {"economy/purchase", [&] { ada->Wait(ada->Get<IEconomyRepository>().BuyProduct("pack_cash_250000", "")); },
             [] { return true; }, [] { return Costs{-250'000, 25}; }},
            {"rpc_purchase_buy_now_listing",
             [&] {
                 ada->Wait(buyNow.BuyPlayer(offer->ListingID, int(offer->PremiumCurrencyPrice),
                                            int(offer->FreeCurrencyPrice)));
             },
             signs(1), [&] { return Costs{offer->FreeCurrencyPrice, offer->PremiumCurrencyPrice}; }},
            {"rpc_purchase_spotlight_player",
             [&] { ada->Wait(spotlight.BuyPlayer(star->ListingID, int(star->PremiumCurrencyPrice))); }, signs(2),
             [&] { return Costs{0, star->PremiumCurrencyPrice}; }},
            {"rpc_send_scouts", [&] { ada->Wait(scouting.SendScouts({{}, {}, 16, 40, 1, 99})); },
             [&] { return !found.empty(); }},
            {"rpc_purchase_scouted_player",
             [&] {
                 ada->Wait(scouting.PurchaseScoutedPlayer(found[0]->ListingID, found[0]->Value,
                                                          int(found[0]->PurchasePriceCredits)));
             },
             signs(3), [&] { return Costs{found[0]->Value, found[0]->PurchasePriceCredits}; }},
            {"auctions/bid",
             [&] {
                 ada->Wait(auctions.BidAsync(wanted->ListingID));
                 // Rivals are put off until the auctions end, so that this bid still leads when
                 // the last row claims it.
                 ada->server.Change([](World& world) { world.db.Run("UPDATE auctions SET rival = ends"); });
             },
             [&] { return wanted->IsUserHighestBidder(ada->User()); },
             [&] { return Costs{wanted->CurrentBid->BidAmountCash}; }},
            {"auctions/cancel", [&] { ada->Wait(auctions.CancelAsync(own().front()->ListingID)); },
             [&] { return own().empty() && !reserve->ListedAuction; }},
            {"list_player_for_auction", [&] { ada->Wait(auctions.RpcCreate(id, 1000, "short")); },
             [&] { return own().size() == 1; }},
            {"auctions/claim_created", [&] { ada->Wait(auctions.RelistAsync(EndSale(tooMuch))); },
             [&] { return reserve->ListedAuction && !own().front()->HasEnded; }},
            {"auctions/claim_created", [&] { ada->Wait(auctions.ClaimCreatedAsync(EndSale(tooMuch))); },
             [&] { return own().empty() && !reserve->ListedAuction; }},
            {"auctions/claim_bid",
             [&] {
                 // A day is enough for the auction to end. The bids are listed before the claim,
                 // so that the game knows the result.
                 Pass(24 * 3600);
                 ada->Wait(auctions.ListBidsAsync(50));
                 ada->Wait(auctions.ClaimBidAsync(wanted->ListingID));
             },
             [&] { return club->HasPlayer(wanted->PlayerId()); }},
        };
        for (const auto& [call, ask, isDone, costs] : cases) {
            // Cash() refreshes the wallet, and Credits() then reads the same fresh copy.
            // Declarators run from left to right, so this order is kept.
            const int cash = Cash(), credits = Credits();
            // The delay is tied to the name of the call, so other calls made inside the same step,
            // such as the listing in EndSale, don't use it up.
            ada->server.DelayNext(std::chrono::seconds(60), call);
            ask();
            QVERIFY2(isDone(), call);
            // Being charged twice or not at all would show here. For the pack, 100,000,000 cash
            // would have to become 100,250,000, with 25 credits fewer.
            QCOMPARE(Cash(), cash - int(costs().cash));
            QCOMPARE(Credits(), credits - int(costs().credits));
        }
    }

    // A star costs credits alone. The test also checks that his name comes from the data pack and
    // that he can't be had for one credit too few.
    void signAStar() {
        auto& spotlight = ada->Get<ISpotlightRepository>();
        // Fetches the offers anew each time, which the changed surname below relies on.
        const auto first = [&] { return ada->Wait(spotlight.GetPlayers(ada->User())).value().front(); };
        const int dataId = first()->Player.Get()->PlayerDataId;
        // The name is changed in the local pack after the first fetch. The second fetch has to
        // show it, while the attributes are still filled in.
        ada->Get<PlayerState>().PlayerDataPackData[dataId].Surname = "Slippers";
        const auto star = first();
        QVERIFY(star->Player.Get()->Attributes.Pace > 0);
        QCOMPARE(star->Player.Get()->Surname.Get(), "Slippers");
        const int price = int(star->PremiumCurrencyPrice);
        // One credit short, so the offer must name 1 as the missing amount.
        SetWallet(0, price - 1);
        auto tooDear = spotlight.BuyPlayer(star->ListingID, price);
        WAIT_UNTIL(ada->loop, offers.size() == 1);
        QCOMPARE(offers[0].InsufficientCurrencyAmount, 1);
        offers.clear();
        QVERIFY(!ada->Wait(std::move(tooDear)));
        SetWallet(0, price);
        QVERIFY(club->HasPlayer(ada->Wait(spotlight.BuyPlayer(star->ListingID, price))->PlayerInstanceId));
        // Credits() doesn't ask the server, so the loop has to run until the new balance has
        // reached the game.
        WAIT_UNTIL(ada->loop, Credits() == 0);
        QCOMPARE(star->Status.Get(), SpotlightStatus::Owned);
    }

    void signWhomTheScoutsFound() {
        auto& scouting = ada->Get<IScoutingRepository>();
        // A reference to the live data, so the checks after the purchase and the reset see the
        // changed values.
        const auto& state = ada->Get<ScoutingState>().GetData();
        // The result is a pointer that is null when no scouts could be sent, so it is tested
        // before the list is read.
        const auto* found = ada->Wait(scouting.SendScouts({{}, {}, 16, 40, 1, 99}));
        QVERIFY(found && !found->empty() && state.HasScoutedPlayers && !state.CanScout);
        // Kept apart from the list, so that the checks below still have him whatever becomes of
        // it.
        const auto he = found->front();
        QVERIFY(ada->Wait(
            scouting.PurchaseScoutedPlayer(he->ListingID, int(he->PurchasePriceCash), int(he->PurchasePriceCredits))));
        QVERIFY(he->Purchased && club->HasPlayer(signedUp.at(0)));
        QVERIFY(!ada->Wait(scouting.SendScouts({{}, {}, 16, 40, 1, 99})));  // they aren't back yet
        // The reset empties the list of finds and lets the scouts go out again, which the refused
        // call above couldn't do.
        ada->Wait(scouting.ResetScouting());
        QVERIFY(state.CanScout && state.ScoutingDictionary.IsEmpty());
    }

    void shakeWhoIsOutbidAndWantsIt() {
        // Fetched for its effect alone: the repository has to exist to hear the notification.
        ada->Get<IAuctionsRepository>();
        auto& wanted = ada->Get<ApplicationSettingsState>().GetData().GlobalAuctionVibrationsEnabled;
        const LogRecorder log;
        // The same message comes three times while the setting goes off, on and off. One vibration
        // in the log means that the setting is read at each message and not once at the start.
        for (const bool now : {false, true, false}) {
            wanted = now;
            ada->Get<Broker<NotificationMessage>>().Publish({202, {}, {}, {}, false, {}, {}});
        }
        QCOMPARE(log.Count("***VIBRATE***"), 1);
    }

    // Bids against rivals until the auction is over, through a broken connection, and checks after
    // each round that the game's history matches the server's.
    void outbidARival() {
        auto& auctions = ada->Get<IAuctionsRepository>();
        auto& state = ada->Get<AuctionState>();
        ada->Wait(auctions.ListAsync("active", {}, 10));
        QCOMPARE(state.GetData().ActiveCount.Get(), 10);
        // The last to end, which leaves time for several rounds of bidding.
        const auto listing = state.GetActiveAuctions().back();
        const QString id = listing->ListingID;
        ada->server.Change([](World& world) {  // nobody else pays the club meanwhile
            world.db.Run("UPDATE fixtures SET kickoff = kickoff + 864000000");
        });
        const int cash = Cash();
        ada->Wait(auctions.FollowAsync({id}));
        ada->server.DropSockets();
        // The result is ignored here, since the refresh may fail while the connection is down. The
        // next one has to succeed.
        FailureOf(ada->loop, auctions.RefreshAsync());  // in the tunnel
        ada->Wait(auctions.RefreshAsync());
        while (!listing->HasEnded) {
            if (listing->CanBid) {
                // Price and number of bids are noted before the bid, because the listing changes
                // in place once it is made.
                const qint64 price = listing->NextBidAmountCash;
                const int bids = listing->BidHistory.Count();
                ada->Wait(auctions.BidAsync(id));
                QVERIFY(listing->IsUserHighestBidder(ada->User()) && !listing->CanBid);
                QCOMPARE(listing->AuctionListID.Get(), "bid");
                QCOMPARE(listing->BidHistory.Count(), bids + 1);
                // Compared with the cash at the very beginning: a bid that was beaten is paid
                // back, and only the latest is held. After bids of 2,000 and 3,000 from
                // 100,000,000 there must be 99,997,000 left, not 99,995,000.
                QCOMPARE(Cash(), cash - int(price));
            }
            Pass(20);
            // What rivals bid meanwhile comes over the stream, each bid once.
            int bids = 0;
            bool over = false;
            // The number of bids is read from the server's own table, as the measure for what the
            // stream must have delivered.
            ada->server.Change([&](World& world) {
                std::tie(bids, over) =
                    world.db.Row<int, bool>("SELECT bids, settled FROM auctions WHERE id = ?", id).value();
            });
            // A listing's version is its number of bids written as text, so this waits until the
            // stream has caught up. A bid counted twice would make the history longer than the
            // version says.
            WAIT_UNTIL(ada->loop, listing->Version.Get() == QString::number(bids));
            QCOMPARE(listing->BidHistory.Count(), bids);
            // Once the server has settled the auction, the bids are listed again so that the game
            // learns of it and the loop can end.
            if (over) ada->Wait(auctions.ListBidsAsync(50));
        }
        QVERIFY(listing->CanClaim);
        ada->Wait(auctions.ClaimBidAsync(id));
        // The claim takes the listing out of the state. The pointer held here keeps it alive for
        // the check that follows.
        QVERIFY(!state.GetListingByID(id));
        QVERIFY(club->HasPlayer(listing->PlayerId()));
    }

    // His contract ends before the hammer falls.
    void seesTheMoneyAgainThatBoughtNobody() {
        auto& auctions = ada->Get<IAuctionsRepository>();
        ada->server.Change([](World& world) {
            world.db.Run("UPDATE fixtures SET kickoff = kickoff + 864000000");
            // With rivals put off until after the end, nothing but the missing player can keep the
            // manager from winning.
            world.db.Run("UPDATE auctions SET rival = ends + 86400000");
        });
        ada->Wait(auctions.ListAsync("active", {}, 10));
        const auto listing = ada->Get<AuctionState>().GetActiveAuctions().front();
        const int cash = Cash(), player = listing->PlayerId();
        ada->Wait(auctions.BidAsync(listing->ListingID));
        ada->server.Change([&](World& world) {
            // Rivals are put off once more after the bid, and then the player loses his club, so
            // the auction can't hand him over.
            world.db.Run("UPDATE auctions SET rival = ends + 86400000");
            world.db.Run("UPDATE players SET club = 0 WHERE id = ?", player);
        });
        // The money is taken with the bid already, so there is something to give back.
        QVERIFY(Cash() < cash);
        Pass(24 * 3600);
        ada->Wait(auctions.ListBidsAsync(50));
        QVERIFY(!listing->IsUserHighestBidder(ada->User()) && !listing->CanClaim);
        // Reads the game's copy and not Cash(), because the refund has to show without the test
        // asking for a refresh.
        WAIT_UNTIL(ada->loop, ada->Get<UserState>().GetCurrencyAmount(CurrencyType::cash) == cash);
    }

    // He was away when others bid more, or for so long that the server knows nothing of it any more.
    void claimsNobodyWhomOthersBought() {
        // A claim that can't succeed has to report a failure and still remove the listing, or it
        // would stay on the screen for good.
        auto& auctions = ada->Get<IAuctionsRepository>();
        auto& state = ada->Get<AuctionState>();
        ada->Wait(auctions.ListAsync("active", {}, 10));
        // A copy of the list, since the claims below remove entries from the state. The last two
        // of the ten end latest, so both still take a bid.
        const auto running = state.GetActiveAuctions();
        for (const auto& [listing, sql] :
             {std::pair(running[8],
                        Sql("UPDATE auctions SET settled = 1, winner_done = 1, bidder = seller WHERE id = ?")),
              std::pair(running[9], Sql("DELETE FROM auctions WHERE id = ?"))}) {
            const QString id = listing->ListingID;
            ada->Wait(auctions.BidAsync(id));
            // Changed behind the game's back, after the bid: one auction is settled with the
            // seller as bidder, the other is deleted.
            ada->server.Change([&](World& world) { world.db.Run(sql, id); });
            // Only the game's copy is made to look long over. The server's clock stands where it
            // was.
            listing->EndTimeSec = 1;
            // Another server may tell its followers only of what still runs.
            ada->Wait(auctions.FollowAsync({id}));
            // Following hasn't dropped the listing, so the claim below still finds it.
            QVERIFY(state.GetListingByID(id));
            QVERIFY(!FailureOf(ada->loop, auctions.ClaimBidAsync(id)).isEmpty());
            QVERIFY(!state.GetListingByID(id));
        }
    }

    // Agreeing to buy currency is agreeing to the price shown then. If the price has risen
    // meanwhile, the bid must not be made.
    void bidsNoMoreThanHeAgreedTo() {
        auto& auctions = ada->Get<IAuctionsRepository>();
        ada->Wait(auctions.ListAsync("active", {}, 10));
        const auto listing = ada->Get<AuctionState>().GetActiveAuctions().back();
        const QString id = listing->ListingID;
        // One short of the next bid, so that the bid stops and waits with an open offer.
        SetWallet(listing->NextBidAmountCash - 1, 0);
        auto bid = auctions.BidAsync(id);
        WAIT_UNTIL(ada->loop, offers.size() == 1);
        QCOMPARE(offers[0].InsufficientCurrencyAmount, 1);
        // A rival bids while he buys the largest pack.
        SetWallet(100'000'000, 0);
        // While the offer is open, a club other than the seller and the manager's own is made
        // highest bidder at 40,000,000. The other auctions are moved back, which brings this one
        // to the front of the list.
        ada->server.Change([&](World& world) {
            world.db.Run(
                "UPDATE auctions SET bids = bids + 1, price = 40000000, rival = ends, bidder = (SELECT number FROM "
                "clubs WHERE number <> seller AND number NOT IN (SELECT number FROM managed) LIMIT 1) WHERE id = ?",
                id);
            world.db.Run("UPDATE auctions SET ends = ends + 86400000 WHERE id <> ?", id);
        });
        ada->Wait(auctions.ListAsync("active", {}, 10));
        // The same object as before, now with the new price, so the waiting bid looks at the new
        // amount as well.
        QCOMPARE(ada->Get<AuctionState>().GetActiveAuctions().front(), listing);  // it ends next by now
        QVERIFY(listing->NextBidAmountCash > 40'000'000);
        offers[0].Awaited->covered.Give(true);
        ada->Wait(std::move(bid));
        // The bid ends without a failure, but not a coin has left the wallet.
        QCOMPARE(Cash(), 100'000'000);
    }

    // Answers can overtake each other, so an older copy of an auction must not replace a newer
    // one. No server is needed: the mapper works on a state of its own.
    void aListMayComeLate() {
        AuctionState state;
        AuctionsDataMapper mapper(state, ada->users);
        MetaGame::Auction auction;
        auction.Id = "a";
        auction.Reward.Items.emplace_back().NumericProperties = {{"playerInstanceId", 7}};
        // Copied before version and bids are set, so it stands for the list that was sent earlier
        // and arrives later.
        const auto before = auction;
        auction.Version = "1";
        auction.BidHistory = {{"bob", {{{"cash", "100"}}}, 50}};
        mapper.Populate(auction, AuctionState::ACTIVE);
        QCOMPARE(mapper.Populate(before, AuctionState::ACTIVE)->Version.Get(), "1");
    }

    // Follows reserves through the ways a sale can go: relisted, cancelled, unsold with the
    // contract run out, and sold.
    void sellAReserve() {
        auto& auctions = ada->Get<IAuctionsRepository>();
        auto& state = ada->Get<AuctionState>();
        // A reference, so that the message about the relisting is seen when it comes.
        const auto& inbox = ada->Get<AssistantManagerState>().GetData().Messages;
        const auto player = PutUp();
        ada->Wait(auctions.ListAsync("active", {}, 100));
        QCOMPARE(state.GetData().CreatedCount.Get(), 1);  // the market's list doesn't take him over
        ada->Wait(auctions.RelistAsync(EndSale(tooMuch)));
        QVERIFY(player->ListedAuction && player->Status == PlayerAvailability::TransferListed);
        QCOMPARE(inbox[0]->Title.Get(), "Player relisted");
        const auto again = state.GetCreatedAuctions().front();
        // The new auction opens at nine tenths of his value, worked out in float and cut to a
        // whole number: a value of 1,000 gives 900.
        QCOMPARE(int(again->NextBidAmountCash), int(float(player->Value) * 0.9f));
        ada->Wait(auctions.CancelAsync(again->ListingID));
        QVERIFY(state.GetCreatedAuctions().empty() && !player->ListedAuction);
        QCOMPARE(player->Status.Get(), PlayerAvailability::Active);  // he can be sold at once again

        const int leaver = PutUp()->PlayerInstanceId;
        const QString unsold = EndSale(tooMuch);
        ada->server.Change([&](World& world) {  // his contract has run out
            world.db.Run("UPDATE players SET club = 0 WHERE id = ?", leaver);
        });
        ada->Wait(auctions.ListCreatedAsync(50));
        QVERIFY(!state.GetListingByID(unsold));  // nobody can be called back

        PutUp();
        // At this price the rivals bid while the three hours pass. The listing is held by pointer,
        // since the claim below removes it from the state.
        const auto sold = state.GetListingByID(EndSale(cheap));
        // He is gone before the money is taken.
        ada->Get<Broker<NotificationMessage>>().Publish({302, {}, {}, {}, true, {}, {}});
        // The notification alone must take him out of the club, as nothing has been claimed yet.
        WAIT_UNTIL(ada->loop, !club->HasPlayer(sold->PlayerId()));
        const auto he = ada->Get<PlayerState>().GetPlayerByID(sold->PlayerId());
        WAIT_UNTIL(ada->loop, he->OwnerId.Get() != ada->User());  // his profile names the club he plays for now
        const int cash = Cash(), price = int(sold->CurrentBid.Get()->BidAmountCash);
        // Two claims overlap here as two taps would. The price must be added once, and neither
        // claim may fail.
        auto tap = auctions.ClaimCreatedAsync(sold->ListingID);
        ada->Wait(auctions.ClaimCreatedAsync(sold->ListingID));
        ada->Wait(std::move(tap));
        QCOMPARE(Cash(), cash + price);
        QVERIFY(!state.GetListingByID(sold->ListingID));
    }
};
// The class with Q_OBJECT stands in a .cpp, so the code that moc makes for it has to be included
// below it.
TEST_CLASS(MarketTest);
#include "MarketTest.moc"
