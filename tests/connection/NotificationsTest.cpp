/*
 * Follows notifications from their source to what the player sees: local ones planned by the game,
 * pushes that were tapped, pushes that arrive during play, and notices on a Linux desktop. Most
 * tests run on a Phone with replaced services, put a push, message or intent in, and compare the
 * names of the screens and modals that opened. The desktop tests start a D-Bus daemon of their
 * own, on which Desktop answers in place of the real notification and screen saver services. The
 * clock is moved by hand, so nothing waits for a due time.
 */
#include "Phone.h"
#include "Wire.h"
#include "device/AwakeScreen.h"
#include "fixtures/FixtureState.h"
#include "inbox/AssistantManagerState.h"
#include "notifications/DesktopNotifications.h"
#include "notifications/NotificationsService.h"
#include "push/PushAddress.h"
#include "push/ServerPush.h"

#include <QProcess>

using namespace std::chrono_literals;
using namespace UIConstants;

namespace {

// The player's club "me" plays fixture 5 away against "them".
struct Notified : Phone {
    Notified() {
        Get<UserState>().GetCurrentUser()->userId = "me";
        Get<ClubState>().GetClubByID("me", true);
        const auto fixture = std::make_shared<Fixture>();
        fixture->ID = 5;
        fixture->HomeID = "them";
        fixture->AwayID = "me";
        Get<FixtureState>().GetData().Fixtures.Set(5, fixture);
        // The game scene has to be the active one, since a tapped push opens nothing while the
        // match scene is on.
        Get<Scenes>().active = Get<GlobalSettingsScriptable>().gameScene;
    }
    // Holds the data both parsed and as the raw text. The text must be a valid object on the
    // outside; damage can only sit within a string, as in "metadata":"{".
    static PushNotification Push(const char* data) {
        return {FromJsonText<OrderedMap<QString, json::value>>(data), data};
    }
    auto Inbox() { return Get<AssistantManagerState>().GetData().Messages.list(); }
};

// The class info sets the interface name under which the slots are exported. Without it Qt makes
// up a name from the class, and calls to org.freedesktop.ScreenSaver would not find them.
class ScreenSaver : public QObject {
    Q_OBJECT
    Q_CLASSINFO("D-Bus Interface", "org.freedesktop.ScreenSaver")

public:
    // Holds that were taken and not given back: 1 after Inhibit, 0 after the matching UnInhibit.
    int kept = 0;  // away

public slots:
    // The comma counts the hold first and then returns the ticket, which is 7 each time.
    uint Inhibit(const QString&, const QString&) { return ++kept, 7; }
    // Only ticket 7 lowers the count, so a caller that hands back another number leaves the screen
    // held and the test fails.
    void UnInhibit(uint ticket) { kept -= ticket == 7; }
};

// The desktop's own services, on a bus of their own.
class Desktop : public QObject {
    Q_OBJECT
    Q_CLASSINFO("D-Bus Interface", "org.freedesktop.Notifications")

public:
    // Returns false if the daemon gives no address or if an object or a name can't be registered;
    // the tests then skip.
    bool Start() {
        // The daemon prints its address as its first line, which is read below. With --nofork it
        // stays this process's child, so kill reaches it.
        bus.start("dbus-daemon", {"--session", "--nofork", "--print-address"});
        if (!bus.waitForReadyRead()) return false;
        address = QString::fromUtf8(bus.readLine()).trimmed();
        // Qt keeps the connection under its name, so it outlives this variable until it is
        // disconnected by that name. The game gets a second connection, so its calls really cross
        // the bus.
        auto connection = QDBusConnection::connectToBus(address, "desktop");
        // Each object is registered before its service name, so whoever finds the name finds the
        // object too. The signals are exported as well, so that an emit in a test goes out on the
        // bus.
        return connection.registerObject("/org/freedesktop/Notifications", this,
                                         QDBusConnection::ExportAllSlots | QDBusConnection::ExportAllSignals) &&
               connection.registerService("org.freedesktop.Notifications") &&
               connection.registerObject("/org/freedesktop/ScreenSaver", &screenSaver,
                                         QDBusConnection::ExportAllSlots) &&
               connection.registerService("org.freedesktop.ScreenSaver");
    }
    // Both names must be given up here: connectToBus returns an existing connection of the same
    // name, and the next Desktop would get one to a dead bus. Waiting after the kill lets the
    // process end before its QProcess is destroyed.
    ~Desktop() override {
        QDBusConnection::disconnectFromBus("desktop");
        QDBusConnection::disconnectFromBus("game");
        bus.kill();
        bus.waitForFinished();
    }
    QDBusConnection Connect() { return QDBusConnection::connectToBus(address, "game"); }
    // What was shown or closed, in order, as "replaced title: text" or "close id".
    QStringList seen;
    ScreenSaver screenSaver;

public slots:
    // The parameter types make up the D-Bus signature, so the unused ones have to stay. A replaced
    // id of 0 means a new notice.
    uint Notify(const QString&, uint replaced, const QString&, const QString& title, const QString& text,
                const QStringList&, const QVariantMap&, int) {
        seen += QString("%1 %2: %3").arg(replaced).arg(title, text);
        // The line has been added already, so the first notice gets the id 41, which a test later
        // uses for its click.
        return 40 + static_cast<uint>(seen.size());
    }
    void CloseNotification(uint id) { seen += QString("close %1").arg(id); }

signals:
    void ActionInvoked(uint id, const QString& action);
    void NotificationClosed(uint id, uint reason);

private:
    QProcess bus;
    QString address;
};

}  // namespace

class NotificationsTest : public QObject {
    Q_OBJECT
private slots:
    void anIntentOpensItsViewsOnce() {
        Notified phone;
        auto& service = phone.Get<INotificationsService>();
        Await(phone.loop, service.InitializeNotifications());
        const NotificationIntent intent{
            ScreenViewID::FacilitiesOverviewScreen, ModalViewID::MatchReportModal, {}, "Done", "X"};
        service.ScheduleNotification(90, "Done", "The stand is built",
                                     LocalNotificationTypes::FACILITY_UPGRADE_COMPLETE, intent);
        const auto sent = phone.notifications.sent.at(0);
        // The id goes with the type: cancelling by type at the end of the test cancels this same
        // 20.
        QCOMPARE(sent.id, 20);
        QVERIFY(sent.time == phone.clock.now + 90s);
        QVERIFY(phone.log.Has("FacilitiesOverviewScreenMatchReportModal"));

        // During the start it only says what the game opens with.
        phone.notifications.opened = sent.intent;
        // Pause raised with false is the game coming back to the front, the moment at which it
        // looks for an intent that opened it.
        phone.Get<ApplicationSignals>().Pause.Raise(false);
        QVERIFY(phone.Get<Navigator>().InitialScreenToShow() == ScreenViewID::FacilitiesOverviewScreen);
        QCOMPARE(phone.Opened(), QStringList());

        Await(phone.loop, phone.Get<Navigator>().ShowScreen(ScreenViewID::ClubOverviewScreen));
        // Opened returns the names since the last call and starts afresh; here it only clears the
        // list.
        phone.Opened();
        // The intent was used up during the start, so coming back once more opens nothing.
        phone.Get<ApplicationSignals>().Pause.Raise(false);
        QCOMPARE(phone.Opened(), QStringList());
        phone.Get<Navigator>().ResetNavigator(true);  // a match is over, and the game's first screen is on its way
        phone.notifications.opened = sent.intent;
        // One tap is told in two ways, by Opened and by the return to the front, and must count
        // once. With no screen shown yet, the intent waits.
        phone.notifications.Opened.Raise();
        phone.Get<ApplicationSignals>().Pause.Raise(false);
        QCOMPARE(phone.Opened(), QStringList());
        phone.Get<Navigator>().ShowScreen(ScreenViewID::ClubOverviewScreen).Detach();
        // The waiting intent follows the first screen: its own screen next, and its modal last, on
        // top.
        QCOMPARE(phone.Opened(), QStringList({"ClubOverviewScreen", "FacilitiesOverviewScreen", "MatchReportModal"}));
        // Two intents give two events, although Pause was raised three times and Opened once.
        QCOMPARE(phone.analytics.events.count("notificationOpened"), 2);
        phone.notifications.opened = sent.intent;
        phone.notifications.Opened.Raise();
        phone.Settle();
        QCOMPARE(phone.Get<Navigator>().GetModalCount(), 1);  // nothing lies over what was opened
        phone.Opened();
        // An intent that can't be parsed is dropped without opening anything.
        phone.notifications.opened = "{half";
        phone.notifications.Opened.Raise();
        QCOMPARE(phone.Opened(), QStringList());
        service.CancelScheduledNotificationsByType(LocalNotificationTypes::FACILITY_UPGRADE_COMPLETE);
        QCOMPARE(phone.notifications.cancelled, std::vector<int>{20});
    }

    // Type 1 opens the preview; type 2, a missing type and one that is no number open the report.
    // Both the type and the metadata may come as text or as plain JSON. Without a readable fixture
    // nothing opens, whatever the type.
    void aTappedPushOpensItsMatch_data() {
        QTest::addColumn<QByteArray>("data");
        QTest::addColumn<QString>("opened");
        QTest::newRow("before") << QByteArray("{\"type\":\"1\",\"metadata\":\"{\\\"FixtureId\\\":123}\"}")
                                << "MatchPreviewModal 123";
        QTest::newRow("after") << QByteArray(R"({"type":2,"metadata":{"FixtureId":123}})") << "MatchReportModal 123";
        QTest::newRow("no type") << QByteArray(R"({"metadata":{"FixtureId":123}})") << "MatchReportModal 123";
        QTest::newRow("no number") << QByteArray(R"({"type":"soon","metadata":{"FixtureId":123}})")
                                   << "MatchReportModal 123";
        QTest::newRow("no fixture") << QByteArray("{\"type\":1,\"metadata\":\"{\"}") << "";
        QTest::newRow("nothing") << QByteArray("{}") << "";
    }
    void aTappedPushOpensItsMatch() {
        QFETCH(QByteArray, data);
        QFETCH(QString, opened);
        Notified phone;
        phone.Get<NotificationClickHandler>().HandlePushNotificationClick(Notified::Push(data));
        QCOMPARE(phone.Opened().join(' '), opened);
        // An empty push opens nothing, so nothing of the push before it has been kept.
        phone.Get<NotificationClickHandler>().HandlePushNotificationClick({});
        QCOMPARE(phone.Opened(), QStringList());
        // Its sheet would lead away from a match that is on.
        phone.Get<Scenes>().active = phone.Get<GlobalSettingsScriptable>().matchScene;
        phone.Get<NotificationClickHandler>().HandlePushNotificationClick(Notified::Push(data));
        QCOMPARE(phone.Opened(), QStringList());
    }
    void aReminderOutlivesItsMatch() {
        Notified phone;
        // Type 1 alone would lead to the preview. Fixture 5 is known and completed, and that goes
        // before the type; the 123 of the rows above is not among the fixtures set up here.
        phone.Get<FixtureState>().GetFixtureByID(5)->FixtureStatus = GWDConstants::FixtureStatus::Completed;
        phone.Get<NotificationClickHandler>().HandlePushNotificationClick(
            Notified::Push(R"({"type":1,"metadata":{"FixtureId":5}})"));
        QCOMPARE(phone.Opened().join(' '), "MatchReportModal 5");
    }

    void aPushDuringTheGameIsAMessage() {
        Notified phone;
        auto& clicks = phone.Get<NotificationClickHandler>();
        const auto hear = [&](const char* data) {
            Await(phone.loop, clicks.HandleForegroundNotificationAsync(Notified::Push(data)));
        };
        // None of these four makes a message: no metadata, a fixture that isn't known, no type, an
        // unknown type. A tap is more lenient and takes a missing type for a report.
        hear(R"({"type":1})");
        hear(R"({"type":1,"metadata":{"FixtureId":6}})");
        hear(R"({"metadata":{"FixtureId":5}})");
        hear(R"({"type":7,"metadata":{"FixtureId":5}})");
        QVERIFY(phone.Inbox().empty());
        hear(R"({"type":1,"metadata":{"FixtureId":5}})");
        // The name is cleared between the two pushes. The first message keeps Otterhithe, as its
        // text was written when it came in; the second has to do without a name.
        phone.club.name.clear();
        hear(R"({"type":2,"metadata":{"FixtureId":5}})");
        const auto inbox = phone.Inbox();
        QCOMPARE(inbox.size(), 2u);
        QCOMPARE(inbox[0]->Description.Get(), "Fixture against Otterhithe starting soon.");
        QCOMPARE(inbox[1]->Description.Get(), "Fixture against Unknown Club complete.");
        // A message in the inbox leads to the same place as a tap on its push would.
        clicks.HandleNotificationClick(*inbox[0]);
        QCOMPARE(phone.Opened(), QStringList("MatchPreviewModal 5"));
    }

    void messagesOpenWhatTheyAreAbout() {
        Notified phone;
        auto& clicks = phone.Get<NotificationClickHandler>();
        using Type = AssistantManagerMessageType;
        // A screen named in the message goes before the one that belongs to its type: Transfers
        // with SquadScreen opens the squad. Generic has no screen of its own and opens nothing.
        const auto tap = [&](Type type, ScreenViewID screen = ScreenViewID::None) {
            AssistantManagerMessage message;
            message.Type = type;
            message.NavigatesToScreenID = screen;
            clicks.HandleNotificationClick(message);
            return phone.Opened().join(' ');
        };
        QCOMPARE(tap(Type::Facilities), "FacilitiesOverviewScreen");
        QCOMPARE(tap(Type::Transfers), "TransfersOverviewScreen");
        QCOMPARE(tap(Type::Transfers, ScreenViewID::SquadScreen), "SquadScreen");
        QCOMPARE(tap(Type::Generic), "");

        QStringList scenes;
        const auto changes = phone.Get<Broker<RequestSceneChangeEvent>>().Subscribe(
            [&](auto& change) { scenes += change.newSceneName; });
        // With no fixtures left, the tap finds no next match and only writes that to the log.
        phone.Get<FixtureState>().ResetData();
        tap(Type::Match);
        QVERIFY(phone.log.Has("Failed To Find Next Fixture"));
        // Fixture 4 is hosted by others and fixture 5 by the player's club, both at the same time.
        // Joining 5 below shows that the choice goes by club and not by the lowest id.
        for (const auto& [id, club] : {std::pair(4, "others"), {5, "me"}}) {
            const auto fixture = FixtureDataGenerator::GenerateRandomFixture(id, GWDConstants::FixtureStatus::Scheduled,
                                                                             phone.clock.now);
            fixture->HomeID = QString(club);
            phone.Get<FixtureState>().AddFixture(fixture);
        }
        // The server refuses to let the player in, so the scene must not change.
        phone.club.joins = false;
        tap(Type::Match);
        QCOMPARE(scenes, QStringList());
        phone.club.joins = true;
        tap(Type::Match);
        QCOMPARE(scenes, QStringList("MatchScene"));
        QCOMPARE(phone.club.calls.back(), "join 5");
        // The spinner has to be gone once the join is over, or it would lie over the match.
        QVERIFY(!phone.Get<LoadingSpinnerViewModel>().visible);

        // Its match is over, and the next one is far away.
        phone.Get<FixtureState>().GetFixtureByID(5)->DateTime = phone.clock.In(3);
        // A match that is still far off is not joined: the tap shows its preview, and the number
        // of scene changes stays at one.
        QVERIFY(tap(Type::Match).endsWith("MatchPreviewModal 5"));
        QCOMPARE(scenes.size(), 1);
    }

    void aPushComesFromTheGameServer() {
        Notified phone;
        auto& service = phone.Get<INotificationsService>();
        // The result is not used; asking for it makes sure that a PushAddress exists before the
        // first push.
        phone.Get<PushAddress>();
        // The first two values are keys and not texts. The log below shows what they turn into,
        // with scored and conceded filled in: "Full time" and "Your match ended 2–1".
        const Wire::Push push{"full-time",
                              "push-result",
                              {{"type", 2}, {"metadata", {{"FixtureId", 5}}}, {"scored", 2}, {"conceded", 1}}};
        // Takes the way of a real push: the JSON text is published as a message with PushCode, and
        // the short run gives the handlers time to finish.
        const auto send = [&] {
            NotificationMessage message;
            message.Code = Wire::PushCode;
            message.Content = QString::fromUtf8(ToJsonText(push));
            phone.Get<Broker<NotificationMessage>>().Publish(message);
            phone.Run(0.1);
        };
        Await(phone.loop, service.InitializeNotifications());
        send();
        // Without permission a push leaves no message behind.
        QVERIFY(phone.Inbox().empty());
        QVERIFY(service.CanAskForPermission() && !service.HasPermission());
        QVERIFY(Await(phone.loop, service.RequestAuthorization()));
        // Asking again once permission is given also returns true. It must not send the address a
        // second time, as the list of exactly two properties shows.
        QVERIFY(Await(phone.loop, service.RequestAuthorization()));
        QVERIFY(!service.CanAskForPermission() && service.HasPermission());
        send();
        QVERIFY(phone.log.Has("Title: Full time\nBody: Your match ended 2–1"));
        QCOMPARE(phone.liveOps.properties, QStringList({"pushSubscriberId", "pushTokenAndroid"}));
        QVERIFY(!phone.log.Has(phone.Get<Device>().uniqueId));

        // A reset runs the start again on what is there.
        Await(phone.loop, service.InitializeNotifications());
        const auto before = phone.Inbox().size();
        phone.Get<ServerPush>().ForegroundWillDisplay.Raise(Notified::Push(ToJsonText(push.Data)));
        phone.Run(0.1);
        // Had the second start subscribed again, this one push would give two messages.
        QCOMPARE(phone.Inbox().size(), before + 1);
    }

    void theDesktopShowsWhatIsDue() {
        Desktop desktop;
        if (!desktop.Start()) QSKIP("there is no D-Bus");
        Phone phone;
        auto& application = phone.Get<ApplicationSignals>();
        application.Follow(Qt::ApplicationInactive);
        SystemNotices notices(desktop.Connect());
        // A new object on the same preferences stands for the next start of the game, since what
        // is pending is kept there.
        const auto start = [&] {
            return MakeOwner<DesktopNotifications>(phone.loop, phone.clock, application, phone.Get<Preferences>(),
                                                   notices);
        };
        auto notifications = start();
        const Moment now = phone.clock.now;
        notifications->Send({.id = 20, .title = "Old", .text = "", .time = now + 60s, .picture = {}, .intent = "a"});
        // The same id takes the place of the earlier notice, so "Old" must never show.
        notifications->Send(
            {.id = 20, .title = "Built", .text = "A & B", .time = now + 90s, .picture = {}, .intent = "b"});
        notifications->Send({.id = 1, .title = "Gone", .text = "", .time = now + 70s, .picture = {}, .intent = {}});
        notifications->Cancel(1);
        // The new object is built before the old one is destroyed, so for a moment both work on
        // the same preferences.
        notifications = start();  // they outlive the game
        // At 80 seconds "Old" (60) and "Gone" (70) would be due if they still counted, while
        // "Built" (90) is not. Nothing may have been shown.
        phone.clock.now += 80s;
        phone.Run(0.2);
        QVERIFY(desktop.seen.isEmpty());
        phone.clock.now += 20s;
        WAIT_UNTIL(phone.loop, !desktop.seen.isEmpty());
        // The text is escaped, since a desktop may read markup in it. The 0 says that no earlier
        // notice is replaced.
        QCOMPARE(desktop.seen, QStringList("0 Built: A &amp; B"));
        phone.Run(0.2);

        int opened = 0;
        const auto opening = notifications->Opened.Subscribe([&] { ++opened; });
        // 41 is the id that Notify returned for "Built". TakeOpened then hands out its intent once
        // and is empty after that.
        emit desktop.ActionInvoked(41, "default");
        WAIT_UNTIL(phone.loop, opened == 1);
        QCOMPARE(notifications->TakeOpened().value(), "b");
        QVERIFY(!notifications->TakeOpened());

        // What falls due while the game is closed is told once, with the next start.
        notifications->Send({.id = 1, .title = "Missed", .text = "", .time = now + 200s, .picture = {}, .intent = {}});
        notifications.reset();
        phone.clock.now += 200s;
        // The first start tells of "Missed" and must also strike it from the saved list, or the
        // second start would tell it again.
        notifications = start();
        notifications = start();
        // Already due, so it is shown after whatever the two starts had to tell. Once it is seen,
        // a repeated "Missed" would be in the list as well.
        notifications->Send({.id = 2, .title = "Now", .text = "", .time = now, .picture = {}, .intent = {}});
        WAIT_UNTIL(phone.loop, desktop.seen.contains("0 Now: "));
        QCOMPARE(desktop.seen.mid(1), QStringList({"0 Missed: ", "0 Now: "}));
    }
    void theScreenStaysOnWhileTheGameIsInFront() {
        Desktop desktop;
        if (!desktop.Start()) QSKIP("there is no D-Bus");
        Phone phone;
        auto& application = phone.Get<ApplicationSignals>();
        // The game starts out of the front, so the hold has to come from the change to active and
        // not from Start.
        application.Follow(Qt::ApplicationInactive);
        AwakeScreen screen(application, desktop.Connect());
        screen.Start();
        application.Follow(Qt::ApplicationActive);
        // The call crosses the bus and is answered while the loop runs, so the count has to be
        // waited for.
        WAIT_UNTIL(phone.loop, desktop.screenSaver.kept == 1);
        application.Follow(Qt::ApplicationInactive);
        WAIT_UNTIL(phone.loop, desktop.screenSaver.kept == 0);
    }
    void damagedNotificationsDoNotStopTheGame() {
        Phone phone;
        // A saved list that breaks off in the middle, as after a write that was cut short.
        // Building the object must survive it, or the game could not start again.
        phone.Get<Preferences>().Set("PendingNotifications", "[{\"id\":");
        SystemNotices notices;
        QVERIFY_THROWS_NO_EXCEPTION(MakeOwner<DesktopNotifications>(
            phone.loop, phone.clock, phone.Get<ApplicationSignals>(), phone.Get<Preferences>(), notices));
    }
};
TEST_CLASS(NotificationsTest);
#include "NotificationsTest.moc"
