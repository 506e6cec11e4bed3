/*
 * Signs a player in through the real authenticator, with a fake platform and a fake game server
 * around it, and checks which account wins and which calls were made in which order. SignIn runs
 * the authenticator on the phone's loop and returns the user of the session it ends with. The fake
 * server names that user after the way the session was got, so "device", "platform" or "renewed"
 * tells which path was taken. Tests steer the path by refusing calls on the server or by changing
 * the platform's answers before they sign in.
 */
#include "FakeGameServer.h"
#include "GooglePlayGamesAuthenticator.h"

namespace {

struct Platform : IGamesPlatform, TaskOwner {
    SignInStatus automatic = SignInStatus::Success, manual = SignInStatus::Success;
    bool givesToken = true;
    // Nothing here ever completes this answer, so a token request that awaits it hangs for good.
    Answer<> never;
    Task<SignInStatus> SignInAutomatically() override { co_return automatic; }
    Task<SignInStatus> SignInManually() override { co_return manual; }
    QString PlayerId() const override { return "player"; }
    QString PlayerName() const override { return "Manager"; }
    Task<QString> RequestServerToken() override {
        if (!givesToken) co_await never;
        co_return "secret";
    }
};

// Members are built in the order they are declared, and each one uses those above it: the store
// needs preferences and device, and the authenticator needs nearly all the rest. Keep that order
// when adding one.
struct Phone {
    QTemporaryDir folder;
    Preferences preferences{DataFolder{folder.path()}};
    Device device{DataFolder{folder.path()}, preferences};
    SessionStore store{preferences, device};
    MainLoop loop;
    Clock clock;
    std::shared_ptr<FakeGameServer> server = MakeOwner<FakeGameServer>();
    std::shared_ptr<Platform> platform = MakeOwner<Platform>();
    std::shared_ptr<GooglePlayGamesAuthenticator> authenticator =
        MakeOwner<GooglePlayGamesAuthenticator>(loop, clock, device, store, *platform);
    LogRecorder log;

    // A session with 48 hours left is already stored, so signing in starts with "GetAccount
    // device" and needs neither a device sign-in nor a renewal.
    Phone() { store.Save(MakeSession("device")); }
    QString SignIn() { return Await(loop, authenticator->Authorizer(server.get()))->UserId(); }
};

}  // namespace

class AuthenticatorTest : public QObject {
    Q_OBJECT
private slots:
    void tieDeviceAndPlayerTogether_data() {
        QTest::addColumn<QStringList>("refused");
        QTest::addColumn<QStringList>("calls");
        QTest::addColumn<QString>("user");
        // The path when the platform's account wins: the device is looked up with its old session,
        // then linked with the new one.
        const QStringList toPlatform{"GetAccount device", "AuthenticatePlatform", "Refresh player",
                                     "GetAccount platform", "LinkDevice platform"};
        // The unlinking goes out with the old account's session and the second linking with the
        // platform's, since the device has to leave one account before it can join the other.
        const QStringList again{"UnlinkDevice device", "LinkDevice platform"};
        const QStringList toDevice{"GetAccount device", "AuthenticatePlatform", "LinkPlatform device"};
        const QStringList named{"UpdateAccount device Manager", "GetAccount device"};
        QTest::newRow("link the device") << QStringList() << toPlatform << "platform";
        // One refusal of LinkDevice is used up by the first try, so the second try, after the
        // unlinking, succeeds.
        QTest::newRow("take it from its old account") << QStringList{"LinkDevice"} << toPlatform + again << "platform";
        // The old account may hold a club: it is never deleted.
        QTest::newRow("leave it there") << QStringList{"LinkDevice", "UnlinkDevice", "LinkDevice"} << toPlatform + again
                                        << "platform";
        // With no platform account to sign in to, the player is linked to the device's account
        // instead, which then takes the platform's player name, "Manager".
        QTest::newRow("link the player") << QStringList{"AuthenticatePlatform"} << toDevice + named << "device";
        QTest::newRow("link him anew") << QStringList{"AuthenticatePlatform", "LinkPlatform"}
                                       << toDevice + QStringList{"UnlinkPlatform device", "LinkPlatform device"} + named
                                       << "device";
    }
    void tieDeviceAndPlayerTogether() {
        QFETCH(QStringList, refused);
        QFETCH(QStringList, calls);
        QFETCH(QString, user);
        Phone phone;
        // Each entry refuses one call of that name, so "LinkDevice" twice in the list refuses the
        // first and the second try. Refused calls are still noted, which is why the row that
        // leaves the device alone expects the same calls as the one above it.
        for (const auto& call : refused) phone.server->Refuse(call, "refused", 403, 7);
        QCOMPARE(phone.SignIn(), user);
        QCOMPARE(phone.server->calls, calls);
        // Neither the platform's token nor the device's id may get into the log.
        QVERIFY(!phone.log.Has("secret"));
        QVERIFY(!phone.log.Has(phone.device.uniqueId));
    }

    void leaveAloneWhatIsLinked() {
        Phone phone;
        phone.server->account.Devices = {{"another"}, {phone.device.uniqueId}};
        QCOMPARE(phone.SignIn(), "platform");
        // This is the id the fake platform gives for its player, so the account counts as linked
        // and no LinkPlatform may follow the refusal below.
        phone.server->account.User.PlatformId = "player";
        phone.server->Refuse("AuthenticatePlatform", "not now");
        QCOMPARE(phone.SignIn(), "device");
        QVERIFY(phone.server->calls.filter("Link").isEmpty());
    }

    void playWithoutThePlatform() {
        Phone phone;
        // Both ways of signing in are canceled, so the server must never be asked about the
        // platform.
        phone.platform->automatic = phone.platform->manual = SignInStatus::Canceled;
        QCOMPARE(phone.SignIn(), "device");
        QCOMPARE(phone.server->calls, QStringList("GetAccount device"));
    }

    void giveUpOnAPlatformThatNeverAnswers() {
        Phone phone;
        phone.platform->givesToken = false;
        const auto signIn = phone.authenticator->Authorizer(phone.server.get());
        // The limit lies between 29 and 32 steps of 1: after 29 the sign-in is still waiting, and
        // after 3 more it has failed with a ServerError.
        for (int i = 0; i < 29; ++i) phone.loop.Step(1);
        QVERIFY(!signIn.IsDone());
        for (int i = 0; i < 3; ++i) phone.loop.Step(1);
        QVERIFY_THROWS_EXCEPTION(ServerError, Await(phone.loop, signIn));
    }

    void renewTheSessionBeforeItIsUsed() {
        Phone phone;
        phone.platform->automatic = phone.platform->manual = SignInStatus::Canceled;
        // With 59 minutes left the session is renewed before its first use, so the account is
        // asked for as "renewed" and no longer as "device".
        phone.store.Save(MakeSession("device", std::chrono::minutes(59)));
        QCOMPARE(phone.SignIn(), "renewed");
        QCOMPARE(phone.server->calls, QStringList({"RefreshSession device", "GetAccount renewed"}));
        // The fake server starts with the session of "player", so this shows that the renewed one
        // was handed over to it.
        QCOMPARE(phone.server->CurrentSession().UserId(), "renewed");
    }

    void forgetTheSessionOfAnotherEnvironment() {
        Phone phone;
        // The stored session now belongs to another environment than the one in use. Signing in
        // fails, the session is gone and the current environment is written down in its place.
        phone.preferences.Set(SessionStore::PrefsEnvironment, "staging");
        QVERIFY_THROWS_EXCEPTION(std::runtime_error, phone.SignIn());
        QVERIFY(!phone.store.Restore());
        QCOMPARE(phone.preferences.GetText(SessionStore::PrefsEnvironment), "production");
    }
};
TEST_CLASS(AuthenticatorTest);
#include "AuthenticatorTest.moc"
