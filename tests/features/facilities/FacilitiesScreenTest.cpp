/*
 * Plays through building, hurrying and finishing one part of the facilities, on the game's own
 * screen and against a test server. BuildingSite brings the player to a part that can be built;
 * the tests press buttons by name, then wait on the loop until the screen, the part's state or the
 * stored notifications show the result. The phone's clock and the server's are set separately, and
 * the tests move them together or apart.
 */
#include "../GameAtHand.h"
#include "GameClock.h"
#include "adverts/IAdvertNetwork.h"
#include "notifications/NotificationsService.h"
#include "parameters/ModalParams.h"
#include "pictures.h"

using GWDConstants::CurrencyType;
using GWDConstants::FacilityType;
using GWDConstants::SubFacilityType;
using namespace std::chrono_literals;
using enum UIConstants::ScreenViewID;

namespace {

struct BuildingSite : GameAtHand {
    BuildingSite() {
        Open();
        SetBalance("cash", 5'000'000);
        SetBalance("credits", 1'000);
        // Goes below the facilities, so that back has somewhere to lead: the first test ends by
        // expecting this screen on top.
        Visit(FinancesScreen);
        Visit(FacilitiesOverviewScreen,
              FacilitiesOverviewParams{FacilityType::TrainingGround, SubFacilityType::Training_Capacity});
        // A failed QVERIFY would only leave the constructor and let the test run on without its
        // button; qFatal ends the program.
        if (!WaitUntil(loop, [this] { return player.Find("build-Training_Capacity"); })) qFatal("nothing to build");
    }
    std::shared_ptr<SubFacility> Part() {
        return Get<FacilitiesState>().GetSubFacilityByType(FacilityType::TrainingGround,
                                                           SubFacilityType::Training_Capacity);
    }
    // Whether the phone will tell of the end when it comes, and only then.
    bool IsAnnounced() {
        const auto pending = Get<Preferences>().GetText("PendingNotifications", "[]").toUtf8();
        for (const auto& notification : FromJsonText<std::vector<LocalNotification>>(pending))
            if (notification.id == int(LocalNotificationTypes::FACILITY_UPGRADE_COMPLETE)) {
                // Up to half a minute late is fine, early is not: for an end at 12:00:00, 12:00:29
                // passes, while 11:59:59 gives -1s and 12:00:30 gives 30s, and both fail.
                const Span late = notification.time - Part()->BuildingEndTime.Get();
                return late >= 0s && late < 30s;
            }
        return false;
    }
};

}  // namespace

class FacilitiesScreenTest : public QObject {
    Q_OBJECT

private slots:
    // He came for the training places, and goes back to where he came from.
    void whoeverComesForOnePartFindsItAndHurriesIt() {
        BuildingSite game;
        const auto save = [&](const QString& name) { SavePictures(game.game.window, "facilities/" + name); };
        save("free");
        game.player.Press("build-Training_Capacity");
        WAIT_UNTIL(game.loop, game.player.Find("finish"));
        save("building");
        WAIT_UNTIL(game.loop, game.IsAnnounced());
        game.player.Press("part-Attacking_Training_Ground");
        WAIT_UNTIL(game.loop, game.player.Text("toast") == "To be finished first: Training places");

        const Moment end = game.Part()->BuildingEndTime;
        game.player.Press("shorten");
        WAIT_UNTIL(game.loop, game.player.Find("advertCountdown"));
        game.Get<IAdvertNetwork>().Rewarded.Raise({}, {});
        game.navigator.CloseSpecificModal(UIConstants::ModalViewID::AdvertModal);
        // The notification has to move along with the end: left at the old time it would be 15
        // minutes late, far outside the half minute that IsAnnounced allows.
        WAIT_UNTIL(game.loop, game.Part()->BuildingEndTime.Get() == end - 15min && game.IsAnnounced());
        WAIT_UNTIL(game.loop, !game.navigator.GetModalCount() && game.player.Find("finish")->isEnabled());

        QCOMPARE(game.Part()->InstantUpgradeCost.Get(), 15);
        // Taken once and given to both clocks, so that they agree. Sixteen minutes on, the price
        // falls from 15 to 10, which leaves 1'000 - 10 = 990 credits.
        const Moment later = game.Get<Clock>().Now() + 16min;
        game.server.SetClock(later);
        game.Get<GameClock>().Set(later);
        WAIT_UNTIL(game.loop, game.Part()->InstantUpgradeCost == 10);  // also before his eyes
        game.player.Press("finish");
        WAIT_UNTIL(game.loop, !game.IsBuilding());
        QCOMPARE(game.Balance(CurrencyType::credits), 990);
        QCOMPARE(game.Part()->CurrentLevel.Get(), 1);
        WAIT_UNTIL(game.loop, game.Get<Preferences>().GetText("PendingNotifications") == "[]");
        game.player.Press("back");
        WAIT_UNTIL(game.loop, game.navigator.GetTopScreenID() == FinancesScreen);
    }

    void whoHasToLoadAgainStillFindsHisPart() {
        GameAtHand game;
        game.Open();
        // Has to be in place before the visit, whose request it makes fail.
        game.server.RefuseNext(500, "closed", "rpc_get_facilities_data");
        game.Visit(FacilitiesOverviewScreen,
                   FacilitiesOverviewParams{FacilityType::Scouting, SubFacilityType::Scouting_Criteria});
        game.player.Press("notice-action");
        WAIT_UNTIL(game.loop, game.player.Find("build-Scouting_Criteria"));
        game.player.Press("back");
        WAIT_UNTIL(game.loop, game.navigator.GetTopScreenID() == ClubOverviewScreen);
        game.Visit(FacilitiesOverviewScreen);
        WAIT_UNTIL(game.loop, game.player.Find("TrainingGround"));  // all of them
    }

    // By the phone the builders are done, by the server they aren't: nobody pays for the difference.
    void aPhoneThatRunsAheadSpendsNoGold() {
        BuildingSite game;
        game.player.Press("build-Training_Capacity");
        WAIT_UNTIL(game.loop, game.IsBuilding());
        // The zero is a marker: the wait for a price above it can end only when something has
        // written a new one.
        game.Part()->InstantUpgradeCost = 0;
        game.Get<GameClock>().Set(game.Get<Clock>().Now() + 2h);
        WAIT_UNTIL(game.loop, game.Part()->InstantUpgradeCost > 0);  // it has asked
        QVERIFY(game.IsBuilding());
        game.Get<GameClock>().Set(game.Get<Clock>().Now() + 1min);
        // Reads Clock after the phone has been moved on, so keep this line below the one above.
        game.server.SetClock(game.Get<Clock>().Now());
        WAIT_UNTIL(game.loop, !game.IsBuilding());
        QCOMPARE(game.Part()->CurrentLevel.Get(), 1);
        Await(game.loop, game.Get<IEconomySystem>().RefreshWallet());
        QCOMPARE(game.Balance(CurrencyType::credits), 1'000);
    }
};
TEST_CLASS(FacilitiesScreenTest);
#include "FacilitiesScreenTest.moc"
