/*
 * Takes a manager through bidding, losing, buying and selling, with the server's database changed
 * directly so that rivals act when a test needs them. Bargain resets the auctions without bids and
 * hands over the game's own listing, Bid presses until the manager leads, and GoOn lets time pass
 * and waits until the listing has caught up with the server. A test that follows an auction to its
 * end repeats GoOn until it is settled, then fetches the lists again before judging the outcome.
 */
#include "../profile/ProfileAtHand.h"
#include "AuctionDeals.h"
#include "AuctionsTable.h"
#include "parameters/ModalParams.h"
#include "preferences.h"
#include "settings/FeatureSettings.h"

using UIConstants::ScreenViewID;
using enum UIConstants::TabViewID;

// A manager on the transfer market, where rivals want the same players.
class TransferMarketTest : public QObject {
    Q_OBJECT

    std::unique_ptr<ProfileAtHand> game;

    void Open(const char* tab, TabViewID id) {
        game->Visit(ScreenViewID::TransfersScreen);
        WAIT_UNTIL(game->loop, game->player.Find(tab) && !game->navigator.IsLoadingTab());
        game->player.Press(tab);
        QVERIFY(game->Shows(id));
    }
    // Somebody whom the rivals want as well, and who costs next to nothing so far.
    std::shared_ptr<AuctionListing> Bargain(int minutes = 15) {
        // Auctions that have bids are left alone. The end is cut to whole seconds: at 12:00:00.7
        // with 15 minutes it becomes 12:15:00.
        game->server.Change([minutes](World& world) {
            const Moment end = std::chrono::floor<std::chrono::seconds>(world.now) + std::chrono::minutes(minutes);
            world.db.Run("UPDATE auctions SET start = 1000, ends = ?, planned = ? WHERE NOT bids", end, end);
        });
        // The game's own listings hold the old price and end until they are fetched again.
        Await(game->loop, game->Get<IAuctionsRepository>().ListAsync("active", {}, 10));
        const auto active = game->Get<AuctionState>().GetActiveAuctions();
        // At least one active auction without bids must be left, as the result is dereferenced
        // straight away.
        return *std::ranges::find_if(active, [](const auto& listing) { return !listing->HasBids(); });
    }
    // The game hears what the rivals did meanwhile, and whether it is over. They think about the first bids without
    // delay, or now and then none of them would come in time.
    bool GoOn(const std::shared_ptr<AuctionListing>& listing, int seconds) {
        const QString id = listing->ListingID;
        game->server.Change([&](World& world) {
            world.db.Run("UPDATE auctions SET rival = ? WHERE id = ? AND bids < 2", world.now, id);
        });
        game->Pass(seconds);
        int bids = 0;
        bool over = false;
        game->server.Change([&](World& world) {
            std::tie(bids, over) =
                world.db.Row<int, bool>("SELECT bids, settled FROM auctions WHERE id = ?", id).value();
        });
        // Version is compared with the server's count as text, so after three bids it must read
        // "3". The wait comes before the check for the end, which brings the listing up to date
        // even when the auction is over. False means settled, or a wait that ran out.
        return WaitUntil(game->loop, [&] { return listing->Version.Get() == QString::number(bids); }) && !over;
    }
    // Meant for waits that call it again and again: a missing or disabled button is passed over
    // until a later turn.
    void PressIfThere(const QString& button) {
        if (const auto* item = game->player.Find(button); item && item->isEnabled()) game->player.Press(button);
    }
    void Bid(const std::shared_ptr<AuctionListing>& listing) {
        const QString button = (listing->HasBids() ? "bid-again-" : "bid-") + listing->ListingID;
        // Who has just been outbid sees the new price first.
        const auto leads = [&] { return listing->IsUserHighestBidder(game->Get<UserState>().GetUserId()); };
        const auto sends = [&] { return game->Get<AuctionDeals>().IsBusy(*listing); };
        // The comma makes a press count as "not yet", so pressing repeats until he leads or a bid
        // is on its way. Both are asked first, so no second press follows while one is being sent.
        WAIT_UNTIL(game->loop, leads() || sends() || (PressIfThere(button), false));
        WAIT_UNTIL(game->loop, leads() && !sends());
    }

private slots:
    void init() {
        game = std::make_unique<ProfileAtHand>();
        game->Open();
        // No match pays or costs anything meanwhile.
        game->server.Change([](World& world) { world.db.Run("UPDATE fixtures SET kickoff = kickoff + 864000000"); });
        game->SetBalance("cash", 900'000'000);
        // Has to be set before the first visit, or the tutorial's modal would come up over the
        // auctions.
        game->Get<Preferences>().Set("SplashTut_TransfersScreen_Auction", "true");
    }
    void cleanup() { game.reset(); }

    void winsAgainstRivals() {
        const auto listing = Bargain();
        Open("auctions", TransfersScreen_Auction);
        int bids = 0;
        do {
            // In a do loop, continue jumps to the condition, so GoOn still runs and the rivals get
            // their turn.
            if (!listing->CanBid) continue;
            Bid(listing);
            ++bids;
        } while (GoOn(listing, 30));
        QVERIFY(bids > 1);
        Await(game->loop, game->Get<IAuctionsRepository>().ListBidsAsync(50));
        QVERIFY(listing->CanClaim);
        const QString claim = "claim-" + listing->ListingID;
        // A claim may be finished between two turns of the wait, when the deal is no longer busy,
        // so having the player counts too.
        const auto isClaimed = [&] {
            return game->Get<AuctionDeals>().IsBusy(*listing) || game->club->HasPlayer(listing->PlayerId());
        };
        WAIT_UNTIL(game->loop, isClaimed() || (PressIfThere(claim), false));  // also when a press is lost
        WAIT_UNTIL(game->loop, game->club->HasPlayer(listing->PlayerId()));
        WAIT_UNTIL(game->loop, !game->player.Find(claim));
    }

    void findsTheAuctionsUnlessHeWantsAnotherTab() {
        game->Visit(ScreenViewID::TransfersScreen, TransfersScreenParams{TransfersScreen_BuyNow});
        QVERIFY(game->Shows(TransfersScreen_BuyNow));
        // Leaving the screen makes the next visit a new one, which has to start at the auctions
        // and not at the tab shown last.
        game->Visit(ScreenViewID::FinancesScreen);
        game->Visit(ScreenViewID::TransfersScreen);
        QVERIFY(game->Shows(TransfersScreen_Auction));
    }

    void paysNoPriceThatHasJustRisen() {
        const auto listing = Bargain();
        auto& deals = game->Get<AuctionDeals>();
        // Published by hand, so the price counts as risen without a rival's bid. The bid right
        // after it must not be sent; the wait then tries again until one is, since the hold has to
        // pass.
        game->Get<Broker<BidReceivedEvent>>().Publish({listing->ListingID});
        deals.Bid(listing);
        QVERIFY(!deals.IsBusy(*listing));
        WAIT_UNTIL(game->loop, (deals.Bid(listing), deals.IsBusy(*listing)));
    }

    // He bids once and leaves the rest to the rivals. The first loop demands that GoOn stays true,
    // because he must be outbid before the auction ends; the second runs until it is over, in
    // steps of 1800 seconds, twice the 15 minutes that Bargain gives.
    void hasHisMoneyBackWhenHeLoses() {
        const auto listing = Bargain();
        Open("auctions", TransfersScreen_Auction);
        Bid(listing);
        WAIT_UNTIL(game->loop, game->Balance(GWDConstants::CurrencyType::cash) < 900'000'000);
        while (!listing->CanBid) QVERIFY(GoOn(listing, 30));
        const QString again = "bid-again-" + listing->ListingID;
        WAIT_UNTIL(game->loop, game->player.Find(again));
        WAIT_UNTIL(game->loop, game->Balance(GWDConstants::CurrencyType::cash) == 900'000'000);
        while (GoOn(listing, 1800)) continue;
        Await(game->loop, game->Get<IAuctionsRepository>().ListBidsAsync(50));
        WAIT_UNTIL(game->loop, !game->player.Find(again));
        QVERIFY(!game->club->HasPlayer(listing->PlayerId()));
    }

    void sellsAPlayer() {
        const auto player = game->Reserve();
        auto& auctions = game->Get<IAuctionsRepository>();
        Await(game->loop, auctions.RpcCreate(player->PlayerInstanceId, 1000, "short"));
        Open("transfers-selling", TransfersScreen_Selling);
        const auto listing = game->Get<AuctionState>().GetListingsByPlayerId(player->PlayerInstanceId);
        QVERIFY(listing);
        WAIT_UNTIL(game->loop, game->player.Find("withdraw-" + listing->ListingID));
        while (GoOn(listing, 600)) continue;
        Await(game->loop, auctions.ListCreatedAsync(50));
        const QString claim = "claim-" + listing->ListingID;
        WAIT_UNTIL(game->loop, game->player.Find(claim));
        // Read right before the claim, so the winning bid is the whole difference: 899,000,000 in
        // hand and a bid of 1,500 must give 899,001,500.
        const int cash = game->Balance(GWDConstants::CurrencyType::cash);
        game->player.Press(claim);
        WAIT_UNTIL(game->loop,
                   game->Balance(GWDConstants::CurrencyType::cash) == cash + listing->CurrentBid->BidAmountCash);
        WAIT_UNTIL(game->loop, !game->club->HasPlayer(player->PlayerInstanceId));
    }

    void goesWithoutAuctionsWhereTheyAreOff() {
        game->Get<FeatureSettingsScriptable>().SetFeatureEnabled("Auctions", false);
        game->Visit(ScreenViewID::TransfersOverviewScreen);
        QVERIFY(game->player.Find("buy-now") && !game->player.Find("auctions"));
        game->Visit(ScreenViewID::TransfersScreen, TransfersScreenParams{TransfersScreen_Auction});
        // A tab that stays is awaited first; before the tabs are there, missing ones would prove
        // nothing.
        WAIT_UNTIL(game->loop, game->player.Find("transfers-in") && !game->navigator.IsLoadingTab());
        QVERIFY(!game->player.Find("auctions") && !game->player.Find("transfers-selling"));
        QVERIFY(game->navigator.GetTopTabID() != TransfersScreen_Auction);
        game->Get<FeatureSettingsScriptable>().SetFeatureEnabled("Auctions", true);
        game->Visit(ScreenViewID::TransfersOverviewScreen);
        WAIT_UNTIL(game->loop, game->player.Find("auctions"));
    }

    void saysWhatItCantTell() {
        game->server.RefuseNext(500, "closed", "rpc_get_buy_now_collection");
        game->server.RefuseNext(500, "closed", "rpc_get_user_spotlight");
        game->Visit(ScreenViewID::TransfersOverviewScreen);
        WAIT_UNTIL(game->loop, game->player.Text("buy-now-line") == "The list can't be fetched");
        WAIT_UNTIL(game->loop, game->player.Text("no-stars") == "The stars can't be fetched");
        // The test does nothing between the waits, so the screen itself has to ask again for both
        // lines to recover.
        WAIT_UNTIL(game->loop,
                   game->player.Text("buy-now-line") == "for sale, new list in" && !game->player.Find("no-stars"));

        // A tap on the cards leads to them once.
        game->player.Press("spotlight");
        WAIT_UNTIL(game->loop, game->navigator.GetTopScreenID() == ScreenViewID::SpotlightScreen);
        // One step back has to reach the overview; had the tap opened the screen twice,
        // SpotlightScreen would still be on top.
        game->GoBack();
        WAIT_UNTIL(game->loop, game->navigator.GetTopScreenID() == ScreenViewID::TransfersOverviewScreen);
    }

    void tellsWhoHasMoved() {
        Open("transfers-in", TransfersScreen_TransfersIn);
        WAIT_UNTIL(game->loop, game->player.Find("no-transfers"));
        auto& buyNow = game->Get<IBuyNowRepository>();
        const auto offers = Await(game->loop, buyNow.GetPlayers(game->club->ClubID));
        const auto signedPlayer = Await(game->loop, buyNow.BuyPlayer(offers->front()->ListingID, 0, 0));
        // The purchase opens a modal, which must have finished loading before it is closed.
        WAIT_UNTIL(game->loop, game->navigator.GetModalCount() && !game->navigator.IsLoadingScreenOrModal());
        game->Close();
        WAIT_UNTIL(game->loop, !game->player.Find("no-transfers"));
        game->Visit(ScreenViewID::TransfersOverviewScreen);
        WAIT_UNTIL(game->loop, game->player.Text("transfer-0") == signedPlayer->GetShortName());
        const auto* row = game->player.Find("transfer-0");
        // A player from the buy-now list comes from no club, so "from" is null while "to" holds
        // the manager's.
        QVERIFY(row->property("from").isNull());
        QCOMPARE(row->property("to").toMap()["id"].toString(), game->club->ClubID.Get());
        game->player.Press("transfer-0");
        WAIT_UNTIL(game->loop, game->navigator.GetTopModalID() == ModalViewID::PlayerProfileModal);
    }

    void introducesTheAuctionsOnce() {
        // Takes back what init has set, so this visit counts as the first; the mark must return
        // while the modal is still open.
        game->Get<Preferences>().Delete("SplashTut_TransfersScreen_Auction");
        game->Visit(ScreenViewID::TransfersScreen);
        WAIT_UNTIL(game->loop, game->navigator.GetTopModalID() == ModalViewID::OnboardingTutorialModal);
        WAIT_UNTIL(game->loop, game->player.Text("title") == "Auctions");
        QCOMPARE(game->Get<Preferences>().GetText("SplashTut_TransfersScreen_Auction"), "true");
    }

    // No tab shows it, but the table has it.
    void countsBids() {
        const auto listing = Bargain(900);
        auto& table = game->Make<AuctionsTable>();
        Await(game->loop, table.CreateAsync({.Columns = {AuctionsTable::Column::Name, AuctionsTable::Column::Bids}}));
        // Bids is the second column, hence cell 1. A listing without a row gives an empty string,
        // which can't pass for "0".
        const auto shown = [&] {
            for (const auto& row : table.tablePart()->Collection())
                if (row->id == listing->ListingID) return row->cells.at(1).text;
            return QString();
        };
        QCOMPARE(shown(), "0");
        while (listing->BidHistory.Count() < 10) {
            // GoOn hurries the rivals only below two bids, so here they are made due in each
            // round. The 900 minutes leave room for 90 rounds of 600 seconds to collect ten bids.
            game->server.Change([](World& world) { world.db.Run("UPDATE auctions SET rival = ?", world.now); });
            QVERIFY(GoOn(listing, 600));
        }
        WAIT_UNTIL(game->loop, shown() == "10+");
    }
};
TEST_CLASS(TransferMarketTest);
#include "TransferMarketTest.moc"
