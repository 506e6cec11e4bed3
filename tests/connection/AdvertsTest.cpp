/*
 * Shows rewarded adverts on a simulated phone and checks what the asker is told, how the volume
 * changes and whether the controller is free again. A test starts a detached request with Watch,
 * then moves the phone along with Run, and the answer ends up in told as "earned" or "nothing".
 * Since requests are detached, told is the one place where their results can be seen. SetupAds has
 * to come first: before it, a request earns nothing.
 */
#include "Phone.h"
#include "adverts/AdsController.h"
#include "pictures.h"
#include "sound/AudioManager.h"

namespace {

using RewardType = AdsController::RewardType;

// told is written after the co_await, so the answer needs a living Watcher. It is a TaskOwner held
// by shared_ptr so that a test can drop it while the request is still waiting.
struct Watcher : TaskOwner {
    QStringList told;
    Task<> Watch(AdsController* adverts, RewardType type) {
        told += co_await adverts->ShowRewardedVideo(type) ? "earned" : "nothing";
    }
};

struct Adverts : Phone {
    AdsController& controller = Get<AdsController>();
    std::shared_ptr<Watcher> watcher = MakeOwner<Watcher>();
    void Watch() { watcher->Watch(&controller, RewardType::FacilityUpgrade).Detach(); }
};

}  // namespace

class AdvertsTest : public QObject {
    Q_OBJECT
private slots:
    void aWatchedAdvertPaysOnce() {
        Adverts phone;
        phone.Watch();
        phone.Run(2);
        QCOMPARE(phone.watcher->told, QStringList("nothing"));  // the network hasn't started

        phone.controller.SetupAds();
        phone.controller.SetupAds();  // as after a reset
        phone.Get<AudioManager>().Initialize();
        phone.watcher->told.clear();
        phone.Watch();
        phone.Watch();
        // Long enough for the first advert to open, too short for its reward. The one "nothing" is
        // therefore the answer to the second request.
        phone.Run(1.2);
        phone.Settle();
        QCOMPARE(phone.watcher->told, QStringList("nothing"));  // one at a time
        QVERIFY(phone.controller.IsAdInProgress());
        QCOMPARE(phone.audio.volume, 0.0);
        SavePicture(phone.window, "advert");
        phone.window.Press("closeAdvert");  // too early
        QCOMPARE(phone.Get<Navigator>().GetModalCount(), 1);
        // The reward is told while the advert is still open; the second press only closes it and
        // adds no answer.
        phone.Run(9);
        QCOMPARE(phone.watcher->told, QStringList({"nothing", "earned"}));
        QCOMPARE(phone.analytics.events.count("ad_impression"), 1);
        phone.window.Press("closeAdvert");
        phone.Run(12);
        QCOMPARE(phone.watcher->told.size(), 2);
        QCOMPARE(phone.audio.volume, 1.0);
        QCOMPARE(phone.Get<Navigator>().GetModalCount(), 0);
        QVERIFY(!phone.controller.IsAdInProgress());
    }

    void anAdvertThatIsTakenAwayPaysNothing() {
        Adverts phone;
        phone.controller.SetupAds();
        phone.Watch();
        phone.Run(1.2);
        phone.Settle();
        // Takes the advert away before the reward is due, so the request ends with "nothing" and
        // the controller is free again.
        phone.Get<Navigator>().CloseAllModals();
        phone.Run(12);
        QCOMPARE(phone.watcher->told, QStringList("nothing"));
        QVERIFY(!phone.controller.IsAdInProgress());
    }

    void whoAskedMayBeGone() {
        Adverts phone;
        phone.controller.SetupAds();
        phone.Watch();
        phone.Run(1.2);
        phone.Settle();
        // Drops the asker in mid-advert. The controller must still finish and not stay in
        // progress.
        phone.watcher.reset();
        phone.Run(9);
        QVERIFY(!phone.controller.IsAdInProgress());
    }

    void placementsHaveTheirNames() {
        QCOMPARE(AdsController::GetAdPlacementId(RewardType::BuyNowRefresh), "RV_RefreshBuyNow");
        QVERIFY_THROWS_EXCEPTION(std::out_of_range, AdsController::GetAdPlacementId(static_cast<RewardType>(6)));
    }
    void anAdvertThatFailsLeavesTheMusicOn() {
        Adverts phone;
        phone.Get<AudioManager>().Initialize();
        phone.controller.SetupAds();
        phone.Watch();
        // The advert has silenced the sound by now but isn't fully open, which is the moment when
        // a failure could leave the volume at 0.
        WAIT_UNTIL(phone.loop, phone.audio.volume == 0);
        phone.Get<Navigator>().ResetNavigator(true);  // the scene changes while it opens
        phone.Run(1);
        QCOMPARE(phone.audio.volume, 1.0);
        QCOMPARE(phone.watcher->told, QStringList("nothing"));
        QVERIFY(!phone.controller.IsAdInProgress());
    }
};
TEST_CLASS(AdvertsTest);
#include "AdvertsTest.moc"
