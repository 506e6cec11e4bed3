/*
 * Checks how the local server keeps accounts: what may be linked to them, how they appear to
 * others and what is left after deletion. Every test starts a server fixture of its own. Requests
 * speak for whoever's token the fixture holds, and signing in changes that, so the order of the
 * sign-ins decides whose account a call touches.
 */
#include "ServerFixture.h"
#include "ServerUsers.h"

static QByteArray Device(const char* id) { return ToJsonText(Wire::DeviceLink{id}); }
static QByteArray Player(const char* token) { return ToJsonText(Wire::PlatformLink{token}); }

class AccountsTest : public QObject {
    Q_OBJECT
private slots:
    void linkAndUnlink() {
        ServerFixture game;
        const QString first = game.SignIn("first-device");
        QCOMPARE(game.Post("/account/link/platform", Player("mira.token-1")).status, 200);
        // The player's id is the part of the token before the dot.
        QCOMPARE(game.Get("/account").As<Wire::Account>().User.PlatformId, QString("mira"));

        game.SignIn("second-device");
        // Another token of the same player doesn't help: mira and the first device already belong
        // to the first account, so both links are a conflict.
        QCOMPARE(game.Post("/account/link/platform", Player("mira.token-2")).status, 409);
        QCOMPARE(game.Post("/account/link/device", Device("first-device")).status, 409);
        // Without its only device nobody could use this account again.
        const auto refused = game.Post("/account/unlink/device", Device("second-device")).body;
        QCOMPARE(FromJson<Wire::Error>(refused).Code, qint32(Wire::Code::PermissionDenied));

        const auto signIn = ToJsonText(Wire::AuthenticatePlatform{"mira.token-3", "mira"});
        // From here on the calls speak for the first account again, reached through the platform.
        // As that link remains, its only device may now be removed, which the second account was
        // refused.
        game.token = game.Post("/account/authenticate/platform", signIn).As<Wire::Session>().Token;
        QCOMPARE(game.Get("/account").As<Wire::Account>().User.Id, first);
        QCOMPARE(game.Post("/account/unlink/device", Device("first-device")).status, 200);
        QCOMPARE(game.Get("/account").As<Wire::Account>().Devices.size(), std::size_t(0));

        const auto stranger = ToJsonText(Wire::AuthenticatePlatform{"nobody.token", "nobody"});
        QCOMPARE(game.Post("/account/authenticate/platform", stranger).status, 404);
    }

    void tellWhoIsWho() {
        ServerFixture game;
        const QString other = game.SignIn("other-device");
        const auto name = ToJsonText(Wire::AccountUpdate{"Juno", "Juno F.", {}, {}, {}, {}});
        QCOMPARE(game.Send("PUT", "/account", name).status, 200);
        QCOMPARE(game.Rpc("rpc_set_user_cosmetics", R"({"clubName":"Hollin Ferry"})").status, 200);
        // Sent apart from the club name to show that one change leaves the other in place.
        QCOMPARE(game.Rpc("rpc_set_user_cosmetics", R"({"badgeId":"badge_default_3"})").status, 200);

        game.SignIn();
        // Differs from Juno only in case and a trailing space, and still counts as the same name.
        const auto same = ToJsonText(Wire::AccountUpdate{"juno ", {}, {}, {}, {}, {}});
        QCOMPARE(game.Send("PUT", "/account", same).Message(), QString("Username is already in use."));
        QCOMPARE(game.Rpc("rpc_set_user_cosmetics", R"({"badgeId":"badge_shop_1"})").status, 403);
        // An unknown id is left out of the answer and doesn't make the query fail.
        const auto users = game.Post("/users", ToJsonText(Wire::UserQuery{{"no-such-user", other}})).As<Wire::Users>();
        QCOMPARE(users.List.size(), std::size_t(1));
        QCOMPARE(users.List[0].Username, QString("Juno"));
        const auto metadata = FromJsonText<ServerTypes::UserMetaData>(users.List[0].Metadata.toUtf8());
        QCOMPARE(metadata.clubName, QString("Hollin Ferry"));
        QCOMPARE(metadata.badgeId, QString("badge_default_3"));
        // The kit was never set, so this is what a new account starts with.
        QCOMPARE(metadata.homeKitId, QString("kit_default_1"));
    }

    void forgetWhoLeaves() {
        ServerFixture game;
        const QString user = game.SignIn();
        // Opened before the account is deleted, to show that a connection already standing loses
        // its rights as well as the token. Signing in the same way afterwards makes a new user.
        SocketFixture socket(game, game.token);
        QVERIFY(socket.Next().Ready);
        QCOMPARE(game.Send("DELETE", "/account").status, 200);
        QCOMPARE(game.Get("/account").status, 401);
        QVERIFY(socket.Rpc("rpc_get_facilities").Error);
        QVERIFY(game.SignIn() != user);
    }
};
TEST_CLASS(AccountsTest);
#include "AccountsTest.moc"
