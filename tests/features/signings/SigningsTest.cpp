/*
 * Follows a manager through the transfer market: the list to buy from, the stars in the spotlight
 * and the scouts' report. Each test makes an Evening of its own, a game with its server and plenty
 * of money. A purchase goes the same way in each: press, wait until the squad has grown, then
 * close the reward's modal with ReadAndClose before looking at the page again. Time passes by
 * GoTo, and a request fails when RefuseNext has named it beforehand.
 */
#include "../profile/ProfileAtHand.h"
#include "GameClock.h"
#include "ScoutingScreen_ReportViewModel.h"
#include "ServerMarket.h"
#include "TransfersScreen_BuyNowViewModel.h"
#include "TransfersScreen_SpotlightViewModel.h"
#include "parameters/ModalParams.h"
#include "pictures.h"

using namespace std::chrono_literals;
using GWDConstants::CurrencyType;
using UIConstants::ScreenViewID;

namespace {

struct Evening : ProfileAtHand {
    Evening() {
        server.SetSpeed(1);
        // Rich enough that no purchase here runs into a shortage, whose modal would stand in the
        // way.
        SetBalance("cash", 900'000'000);
        SetBalance("credits", 10'000);
    }
    // Whatever else comes meanwhile, such as the rewards of a new day.
    void ReadAndClose(ModalViewID awaited) {
        // Each round closes the top modal, awaited or not, and the awaited one ends the wait. Its
        // id is read before closing, since another modal or none is on top afterwards. While one
        // is still coming or going, nothing is touched.
        const bool came = WaitUntil(loop, [&] {
            if (navigator.IsLoadingScreenOrModal() || !navigator.GetModalCount()) return false;
            const bool isIt = navigator.GetTopModalID() == awaited;
            navigator.CloseTopModal();
            return isIt;
        });
        // Ends the whole run. A QVERIFY would only leave this method, and the test would go on
        // without the modal.
        if (!came) qFatal("the game doesn't say it");
        Close();
    }
    void Draw(const QString& name) { SavePictures(game.window, "signings/" + name); }
    // Both clocks, so that the game still agrees with its world.
    void GoTo(Moment then) {
        server.SetClock(then);
        Get<GameClock>().Set(then);
    }
    // The first listing is in row 1, not 0, as aListIsRenewedWhileItIsOpen checks against the
    // front of the market's list.
    QString RowId(OffersTable& offers, int row) { return offers.tablePart()->GetRowDataByIndex(row).id; }
    int Squad() { return club->AllPlayers.Count(); }
};

}  // namespace

class SigningsTest : public QObject {
    Q_OBJECT

private slots:
    // The list runs out before his eyes. Then he taps twice and has one player more, from the new list.
    void aListIsRenewedWhileItIsOpen() {
        Evening ada;
        ada.Visit(ScreenViewID::TransfersScreen, TransfersScreenParams{TabViewID::TransfersScreen_BuyNow});
        auto& tab = ada.Top<TransfersScreen_BuyNowViewModel>(TabViewID::TransfersScreen_BuyNow);
        auto& table = *tab.offersPart()->tablePart();
        WAIT_UNTIL(ada.loop, table.rowCount() > 0);
        ada.Draw("BuyNow");
        const QString old = ada.RowId(*tab.offersPart(), 1);
        const auto& list = ada.Get<BuyNowState>();
        QCOMPARE(old, list.GetData().Listings.list().front()->ListingID.Get());  // in the market's order
        // A copy, while list refers to the state itself. The wait below compares the two to see
        // that a new end has come.
        const Moment end = list.GetEndTime();
        // Two seconds early, so that the list is still valid on arrival and runs out with the page
        // open.
        ada.GoTo(end - 2s);
        // A later end isn't enough, as the table may be empty or hold old rows for a moment. The
        // rows are counted before RowId asks for one.
        WAIT_UNTIL(ada.loop, list.GetEndTime() > end && table.rowCount() > 0 && ada.RowId(*tab.offersPart(), 1) != old);
        QVERIFY(!ada.player.Find("buy-" + old));
        // The countdown has to run towards the new end, and not stay at the last seconds of the
        // old one.
        WAIT_UNTIL(ada.loop, tab.timerPart()->CountdownRemainingSeconds() > 3600);

        const QString id = ada.RowId(*tab.offersPart(), 1);
        const auto listing = list.GetListingByID(id);
        const int squad = ada.Squad(), gold = ada.Balance(CurrencyType::credits);
        bool profile = false;
        // A tap on the row would open the profile. The handler only ever sets the flag, so a
        // profile that came and went is noticed too.
        const auto watching = ada.Get<Broker<AfterModalPushEvent>>().Subscribe(
            [&](const auto& event) { profile |= event.enterModal->ViewID() == ModalViewID::PlayerProfileModal; });
        ada.Press("buy-" + id);
        ada.player.Press("buy-" + id);
        WAIT_UNTIL(ada.loop, listing->Status == BuyNowStatus::Owned && ada.Squad() > squad);
        ada.ReadAndClose(ModalViewID::ClaimRewardsModal);
        QVERIFY(!profile);  // the second tap isn't for the row
        QCOMPARE(ada.Squad(), squad + 1);
        WAIT_UNTIL(ada.loop, ada.Balance(CurrencyType::credits) == gold - int(listing->PremiumCurrencyPrice));
        WAIT_UNTIL(ada.loop, !ada.player.Find("buy-" + id));
        ada.Draw("BuyNow-bought");

        // A list before its time is paid for with an advert, which has to be closed before the new
        // one can be seen.
        ada.Press("renew-list");
        ada.Press("closeAdvert");
        WAIT_UNTIL(ada.loop, !tab.renewing && table.rowCount() > 0 && ada.RowId(*tab.offersPart(), 1) != id);
        ada.Get<BuyNowState>().ClearListings();  // whoever leaves is on the page for a moment longer
        WAIT_UNTIL(ada.loop, table.rowCount() == 0);
    }

    void aListIsAskedForAgain() {
        Evening ada;
        // No new one is due, which would come by itself.
        ada.Get<BuyNowState>().SetListings(ada.Get<Clock>().Now() + 1h, {});
        // Refused once only: the page meets it on opening, and the press on the notice's action
        // gets the list.
        ada.server.RefuseNext(500, "the press is broken", "rpc_get_buy_now_collection");
        ada.Visit(ScreenViewID::TransfersScreen, TransfersScreenParams{TabViewID::TransfersScreen_BuyNow});
        auto& tab = ada.Top<TransfersScreen_BuyNowViewModel>(TabViewID::TransfersScreen_BuyNow);
        WAIT_UNTIL(ada.loop, ada.player.Find("notice-action"));
        ada.Draw("BuyNow-failed");
        ada.Press("notice-action");
        WAIT_UNTIL(ada.loop, tab.offersPart()->tablePart()->rowCount() > 0 && !ada.player.Find("notice-action"));
        QVERIFY(!tab.offersPart()->offer->saving.value().isEmpty());  // a bargain stands on the cover
    }

    void aStarLeavesTheStage() {
        Evening ada;
        ada.Visit(ScreenViewID::SpotlightScreen);
        WAIT_UNTIL(ada.loop, ada.player.Find("buy-star-0"));
        ada.Draw("Spotlight");
        // A reference into the state, so that the end can be moved under the open page. The true
        // one is kept to be put back before the purchase.
        auto& end = ada.Get<SpotlightState>().GetData().EndTime;
        const Moment tonight = end;
        end = ada.Get<Clock>().Now() + 50h;
        // 50 hours are 2 days and 2 hours, of which the page shows the days alone.
        WAIT_UNTIL(ada.loop, ada.player.Find("lights-out")->property("remaining") == "2 d left");
        end = tonight;
        const int squad = ada.Squad();
        ada.Press("buy-star-0");
        WAIT_UNTIL(ada.loop, ada.Squad() > squad);
        ada.ReadAndClose(ModalViewID::ClaimRewardsModal);
        WAIT_UNTIL(ada.loop, !ada.player.Find("buy-star-0"));
        // The numbers stay with the stars: nobody moves up to 0 when the first one is sold.
        QVERIFY(ada.player.Find("buy-star-1"));
        ada.Draw("Spotlight-bought");
    }

    void aScoutedPlayerSigns() {
        Evening ada;
        ada.Visit(ScreenViewID::ScoutingScreen, ScoutingScreenParams{TabViewID::ScoutingScreen_Search});
        ada.Press("send-scouts");
        ada.ReadAndClose(ModalViewID::ToastModal);  // he hasn't said for which position
        for (const char* place : {"DC", "MC", "FC"}) ada.Press(QString("position-") + place);
        ada.Press("nation-28");
        ada.Draw("ScoutingSearch");
        ada.Press("nation--1");
        // The first try ends in a toast, and the second succeeds with the same choices, which
        // therefore have to survive the failure.
        ada.server.RefuseNext(500, "their car is broken", "rpc_send_scouts");
        ada.Press("send-scouts");
        ada.ReadAndClose(ModalViewID::ToastModal);
        ada.Press("send-scouts");
        ada.Draw("ScoutingSearch-searching");

        // Nobody presses for the report. It has to come to the top by itself once the scouts have
        // something.
        auto& tab = ada.Top<ScoutingScreen_ReportViewModel>(TabViewID::ScoutingScreen_Report);
        WAIT_UNTIL(ada.loop, tab.offersPart()->tablePart()->rowCount() > 0);
        ada.Draw("ScoutingReport");
        const auto& found = ada.Get<ScoutingState>().GetScoutedPlayers();
        const auto best = ada.Get<ScoutingState>().GetScoutedPlayerFromListingID(ada.RowId(*tab.offersPart(), 1));
        // The first listing in the table is rated at least as high as each of the others found.
        for (const auto& he : found) QVERIFY(best->Rating >= he->Rating);
        const int squad = ada.Squad();
        // A tap that may have been meant for who stood there before isn't heard, and he taps again.
        WAIT_UNTIL(ada.loop, (ada.player.Press("buy-cover"), tab.offersPart()->offer->busy.value()));
        WAIT_UNTIL(ada.loop, best->Purchased && ada.Squad() > squad);
        ada.ReadAndClose(ModalViewID::ClaimRewardsModal);
        QCOMPARE(ada.Squad(), squad + 1);
        ada.Draw("ScoutingReport-signed");
        tab.offersPart()->tablePart()->pressCell(0, 0);
        QVERIFY(ada.Shows(TabViewID::PlayerProfile_Profile) && ada.player.Find("contract"));  // as one of the squad
        ada.Close();

        // They are back: the report is out of date, also for who can't hear of it.
        ada.server.RefuseNext(500, "the line is dead", "rpc_get_scouting");
        // One second early, so that the time runs out with the report open.
        ada.GoTo(ada.Get<ScoutingState>().GetCooldownTime() - 1s);
        QVERIFY(ada.Shows(TabViewID::ScoutingScreen_Search));
        // The server's answer was refused, so the game has to know from its own clock that the
        // scouts are free.
        QVERIFY(ada.Get<ScoutingState>().GetData().CanScout);

        // Or while he is elsewhere.
        auto& scouting = ada.Get<IScoutingRepository>();
        // Sent through the repository instead of the page. The result has to be true, or there
        // would be no report to go out of date.
        QVERIFY(Await(ada.loop, scouting.SendScouts({{}, {}, 16, 40, 60, 99})));
        ada.Press("scouting-report");
        QVERIFY(ada.Shows(TabViewID::ScoutingScreen_Report));
        ada.Visit(ScreenViewID::SpotlightScreen);
        // Now the time runs out behind another screen. Going back must not lead to the report that
        // was open when he left.
        ada.GoTo(ada.Get<ScoutingState>().GetCooldownTime() + 1s);
        Await(ada.loop, scouting.GetScoutingResults());
        ada.GoBack();
        QVERIFY(ada.Shows(TabViewID::ScoutingScreen_Search));

        // The builders finish while he is elsewhere. His scouts are back earlier, and their report stays.
        QVERIFY(Await(ada.loop, scouting.SendScouts({{}, {}, 16, 40, 60, 99})));
        // Kept from before the building work, which shortens the search. The last wait measures
        // the new time against it.
        const Moment back = ada.Get<ScoutingState>().GetCooldownTime();
        ada.Visit(ScreenViewID::SpotlightScreen);
        // Written straight into the server's database, so the game learns of the facilities only
        // when it asks.
        ada.server.Change([](World& world) {
            for (const char* part : {"Scouting_Criteria", "Scouting_Assignment"})
                world.db.Run("INSERT INTO facilities SELECT id, ?, 1, 0, 0 FROM managed", QString(part));
        });
        ada.server.RefuseNext(500, "the line is dead", "rpc_get_scouting");
        ada.GoBack();
        WAIT_UNTIL(ada.loop, ada.player.Text("scouting-criteria") == "3 players a search");
        // The second such message: the first came when the earlier search ran out with the line
        // dead.
        WAIT_UNTIL(ada.loop, ada.log.Count("The scouts report nothing: the line is dead") == 2);
        ada.Visit(ScreenViewID::SpotlightScreen);
        ada.GoBack();
        // This return asks again and isn't refused, and the scouts are due more than an hour
        // earlier.
        WAIT_UNTIL(ada.loop, ada.Get<ScoutingState>().GetCooldownTime() < back - 1h);
        QVERIFY(ada.Get<ScoutingState>().HasScoutedPlayers());
    }
};
TEST_CLASS(SigningsTest);
#include "SigningsTest.moc"
