/*
 * Plays one session on the transfer market and saves a picture at each stage. The order of the
 * steps carries the test: the empty tabs are drawn before anything is bought or sold, then bids,
 * purchases and a sale fill them one after another. Later stages build on what the earlier ones
 * left in the same game, so moving a step changes the pictures after it.
 */
#include "../profile/ProfileAtHand.h"
#include "HistoryTabs.h"
#include "parameters/ModalParams.h"
#include "pictures.h"
#include "preferences.h"

using enum UIConstants::TabViewID;
using UIConstants::ScreenViewID;

// Draws the transfer market for people to look at.
class MarketPicturesTest : public QObject {
    Q_OBJECT

    std::unique_ptr<ProfileAtHand> game;

    void Draw(const QString& name) { SavePictures(game->game.window, name); }
    void Tab(const QString& name, TabViewID tab) {
        game->player.Press(name);
        QVERIFY(game->Shows(tab));
    }

    // Works only while a tab with a HistoryTabViewModel is on top, as the cast is dereferenced at
    // once; call Tab first.
    TransfersInOutTable& Moves() {
        return *qobject_cast<HistoryTabViewModel*>(game->navigator.GetTopTab()->viewModel)->movesPart();
    }

private slots:
    void init() {
        game = std::make_unique<ProfileAtHand>();
        game->Open();
        // Without it the tutorial's modal would open on the first visit to the auctions.
        game->Get<Preferences>().Set("SplashTut_TransfersScreen_Auction", "true");
    }
    void cleanup() { game.reset(); }

    void draws() {
        game->Visit(ScreenViewID::TransfersOverviewScreen);
        Draw("TransfersHub");
        game->player.Press("auctions");
        QVERIFY(game->Shows(TransfersScreen_Auction));
        Tab("transfers-selling", TransfersScreen_Selling);
        Draw("Selling-empty");
        Tab("transfers-in", TransfersScreen_TransfersIn);
        Draw("TransfersIn-empty");

        game->SetBalance("cash", 900'000'000);
        auto& auctions = game->Get<IAuctionsRepository>();
        const auto active = game->Get<AuctionState>().GetActiveAuctions();
        // Index 5 needs at least six active auctions.
        for (const int i : {0, 3, 5}) Await(game->loop, auctions.BidAsync(active.at(i)->ListingID));
        Tab("auctions", TransfersScreen_Auction);
        game->Pass(120);
        Draw("Auctions");

        auto& buyNow = game->Get<IBuyNowRepository>();
        const auto offers = Await(game->loop, buyNow.GetPlayers(game->club->ClubID));
        for (const auto& listing : *offers) Await(game->loop, buyNow.BuyPlayer(listing->ListingID, 0, 0));
        // Purchases leave modals behind, so each turn closes what is open and counts afresh, until
        // none is left and nothing loads.
        QVERIFY(WaitUntil(game->loop, [&] {
            if (game->navigator.GetModalCount()) game->navigator.CloseAllModals();
            return !game->navigator.GetModalCount() && !game->navigator.IsLoadingScreenOrModal();
        }));
        Tab("transfers-in", TransfersScreen_TransfersIn);
        Draw("TransfersIn");
        auto& in = *Moves().tablePart();
        in.SortColumn(6, true);
        // Kept to compare the object itself: after the sale, another one in this place shows that
        // the rows were rebuilt, and an equal id that the sorting held.
        const auto dearest = in.Collection()[1];
        game->Pass(60);
        const auto sold = game->Reserve();
        QVERIFY(Await(game->loop, game->Get<IClubRepository>().SellPlayer(sold->PlayerInstanceId)));
        Tab("transfers-out", TransfersScreen_TransfersOut);
        Draw("TransfersOut");
        Tab("transfers-all", TransfersScreen_LeagueTransfers);
        WAIT_UNTIL(game->loop, Moves().player.value()["name"] == sold->GetFullName());  // the latest move
        Draw("TransfersAll");
        Tab("transfers-in", TransfersScreen_TransfersIn);
        WAIT_UNTIL(game->loop, in.Collection()[1] != dearest);  // told anew, in the same order
        QCOMPARE(in.Collection()[1]->id, dearest->id);
        game->Visit(ScreenViewID::TransfersOverviewScreen);
        Draw("TransfersHub-busy");
    }
};
TEST_CLASS(MarketPicturesTest);
#include "MarketPicturesTest.moc"
