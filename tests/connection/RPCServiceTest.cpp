/*
 * Checks RPCService, which stands between the game's calls and the game server and deals with
 * sessions, refusals and the socket. Gateway joins it to a FakeGameServer that lists its calls and
 * fails as told, to an Authenticator that counts its runs, and to the brokers it publishes on. A
 * test first orders the failures, then awaits a call on the loop, and afterwards compares the
 * server's list, the published refusals and the stored session. The order of the server's calls is
 * part of what is checked.
 */
#include "FakeGameServer.h"
#include "RPCService.h"

namespace {

// Only Authorizer is counted in runs. An empty session stands for a sign-in that failed.
struct Authenticator : IAuthenticator, TaskOwner {
    std::optional<Session> session = MakeSession("signed-in");
    int runs = 0;
    Task<std::optional<Session>> Authorizer(IGameServerSystem*) override {
        ++runs;
        co_return session;
    }
    Task<std::optional<Session>> Authenticate(IGameServerSystem*) override { co_return session; }
    Task<> LoginWithProvider() override { co_return; }
};

struct Notice : IErrorNotice {
    QStringList shown;
    void Show(const QString& text) override { shown += text; }
};

// The service is given the members above it, so it is declared after them and destroyed before
// them. The subscription comes after the list it writes to, for the same reason.
struct Gateway {
    QTemporaryDir folder;
    Preferences preferences{DataFolder{folder.path()}};
    Device device{DataFolder{folder.path()}, preferences};
    SessionStore store{preferences, device};
    MainLoop loop;
    Clock clock;
    Notice notice;
    Broker<ApiResponseExceptionEvent> refusals;
    Broker<NotificationMessage> notifications;
    Broker<StreamEvent> streams;
    Broker<WifiConnectionStatusChanged> connection;
    std::shared_ptr<FakeGameServer> server = MakeOwner<FakeGameServer>();
    std::shared_ptr<Authenticator> authenticator = MakeOwner<Authenticator>();
    std::shared_ptr<RPCService> gateway = MakeOwner<RPCService>(*server, *authenticator, store, clock, notice, refusals,
                                                                notifications, streams, connection);
    QStringList published;
    // Keeps the message of each published refusal. A refusal that the service mends by itself must
    // not show up here.
    Subscription publishing = refusals.Subscribe([this](auto& refused) { published += refused.errorMessage; });
    LogRecorder log;
};

}  // namespace

class RPCServiceTest : public QObject {
    Q_OBJECT
private slots:
    void callAgainOnANewSession() {
        Gateway g;
        // One refusal with 401, which the service answers with a new sign-in and a repeat of the
        // call. The caller sees only the reply.
        g.server->Refuse("Rpc", "over", 401);
        const auto reply = Await(g.loop, g.gateway->RpcAsync("rpc_x", "{}"));
        QCOMPARE(reply->Payload, "reply to {}");
        // The call is refused under the session of player. The old socket is closed, a new one is
        // opened as signed-in, and only then is the call repeated.
        const QStringList expected{"Connect player",    "Rpc player",        "Close",
                                   "Connect signed-in", "Refresh signed-in", "Rpc signed-in"};
        QCOMPARE(g.server->calls, expected);
        QCOMPARE(g.authenticator->runs, 1);
        QVERIFY(g.published.isEmpty());
        // The new session is stored as well, so the next start doesn't begin with the refused one.
        QCOMPARE(g.store.Restore()->UserId(), "signed-in");
        // The token must not appear in the log.
        QVERIFY(!g.log.Has(g.store.Restore()->Token()));
    }

    void passARefusalOn_data() {
        QTest::addColumn<std::exception_ptr>("failure");
        QTest::addColumn<int>("times");
        QTest::addColumn<QStringList>("published");
        QTest::addColumn<int>("status");
        const auto refusal = [](const char* message, int status) {
            return std::make_exception_ptr(ServerError(message, status));
        };
        // Thrown to the caller like the others, but not published.
        QTest::newRow("expected") << refusal("insufficient currency", 400) << 1 << QStringList() << 400;
        QTest::newRow("other") << refusal("no such player", 404) << 1 << QStringList("no such player") << 404;
        // Five failures are more than the service has repeats for, so the 401 reaches the caller
        // in the end and is published once.
        QTest::newRow("again and again") << refusal("over", 401) << 5 << QStringList("over") << 401;
        // A failure without an answer from the server reaches the caller as a ServerError too,
        // with -1 for the status.
        QTest::newRow("no refusal") << std::make_exception_ptr(TimedOut()) << 1 << QStringList() << -1;
    }
    void passARefusalOn() {
        QFETCH(std::exception_ptr, failure);
        QFETCH(int, times);
        QFETCH(QStringList, published);
        QFETCH(int, status);
        Gateway g;
        // Both ways to call have to treat a failure alike.
        for (const char* call : {"Rpc", "SocketRpc"}) {
            for (int i = 0; i < times; ++i) g.server->Fail(call, failure);
            // The list still holds what the round before published.
            g.published.clear();
            try {
                Await(g.loop,
                      call == QString("Rpc") ? g.gateway->RpcAsync("x", {}) : g.gateway->SocketRpcAsync("x", {}));
                QFAIL("the failure was swallowed");
            } catch (const ServerError& error) {
                QCOMPARE(error.StatusCode, status);
                // The description may put something in front of the message, so only its end is
                // compared.
                QVERIFY(Describe(failure).endsWith(error.Message()));
            }
            QCOMPARE(g.published, published);
        }
        // One sign-in for each of the two ways to call when the refusal is a 401, and none for any
        // other failure.
        QCOMPARE(g.authenticator->runs, times > 1 ? 2 : 0);
        QCOMPARE(g.server->calls.last(), "SocketRpc");  // with an empty payload, not without one
    }

    void sayWhenThePlayerHasToRestart() {
        Gateway g;
        // From now on each sign-in ends without a session.
        g.authenticator->session.reset();
        for (int i = 0; i < 2; ++i) {
            g.server->Refuse("GetUsers", "over", 401);
            // The failed sign-in doesn't end the call. It is repeated, and the server answers
            // because its single refusal is used up.
            QCOMPARE(Await(g.loop, g.gateway->GetUsersAsync({"friend"}))->List.at(0).Id, "friend");
        }
        // Two calls ran into the failed sign-in, but the player is told once.
        QCOMPARE(g.notice.shown, QStringList("Re-Authentication Failed. Please Restart the app"));
        // The refused session is dropped from the store and isn't tried again at the next start.
        QVERIFY(!g.store.Restore());
    }

    void answerAccountCallsWithTheirOutcome() {
        Gateway g;
        const auto update = [&] { return Await(g.loop, g.gateway->UpdateUsersAsync("a", "b", {}, {}, {}, {})); };
        QCOMPARE(*update(), "ok");
        g.server->Refuse("UpdateAccount", "Username is already in use.", 409);
        // The refusal is the result here, not an exception, and can be shown as it is.
        QCOMPARE(*update(), "Username is already in use.");
        g.server->Refuse("GetUsers", "slow down", 429);
        // This call gives null when it is refused, so whoever calls it has to check before reading
        // the list.
        QVERIFY(!Await(g.loop, g.gateway->GetUsersAsync({"friend"})));
        QCOMPARE(g.published, QStringList({"Username is already in use.", "slow down"}));
    }

    // Whoever deletes the account wipes this device next.
    void reportAnAccountThatLivesOn() {
        Gateway g;
        g.server->Refuse("DeleteAccount", "not now", 503);
        QCOMPARE(FailureOf(g.loop, g.gateway->DeleteAccount()), "not now");
        // A failure that didn't come from the server has to get through as well, or the device
        // would be wiped while the account lives on.
        g.server->Fail("DeleteAccount", std::make_exception_ptr(std::runtime_error("unreachable")));
        QCOMPARE(FailureOf(g.loop, g.gateway->DeleteAccount()), "unreachable");
        g.server->Refuse("DeleteAccount", "over", 401);
        QCOMPARE(FailureOf(g.loop, g.gateway->DeleteAccount()), "");
        // The 401 was mended on the way: the deletion was repeated under the new session and went
        // through.
        QCOMPARE(g.server->calls.last(), "DeleteAccount signed-in");
    }

    void keepOneSocket() {
        Gateway g;
        int replaced = 0;
        const auto replacing = g.gateway->SocketReplaced.Subscribe([&] { ++replaced; });
        // Two calls at the same time share one attempt, so the server sees a single Connect.
        Await(g.loop, All(g.gateway->Connect(), g.gateway->Connect()));
        const auto first = g.gateway->GetSocket();
        QCOMPARE(g.server->calls.count("Connect player"), 1);

        // The client has renewed the session by itself.
        g.server->SetSession(MakeSession("renewed"));
        // The event tells the service of the new session, which moves the socket over to it while
        // the loop runs.
        g.server->SessionUpdated.Raise(MakeSession("renewed"));
        WAIT_UNTIL(g.loop, g.gateway->GetSocket() != first);
        QCOMPARE(g.server->calls.last(), "Connect renewed");
        // The very first connection doesn't count as a replacement.
        QCOMPARE(replaced, 1);

        // Lost while nobody calls.
        std::dynamic_pointer_cast<FakeGameServer::Socket>(g.gateway->GetSocket())->connected = false;
        // Without a network there is no point in trying, so the dead socket stays for now.
        g.connection.Publish({UIConstants::ConnectionType::NoConnection});
        QCOMPARE(replaced, 1);
        g.connection.Publish({UIConstants::ConnectionType::BadConnection});
        QCOMPARE(replaced, 2);

        Await(g.loop, g.gateway->Disconnect());
        QVERIFY(!g.gateway->GetSocket());
        // A second Disconnect finds no socket and only writes to the log.
        Await(g.loop, g.gateway->Disconnect());
        QVERIFY(g.log.Has("Socket already disconnected."));

        // A server that refuses every session is asked no more than twice a call.
        for (int i = 0; i < 9; ++i) g.server->Refuse("Connect", "over", 401);
        g.server->calls.clear();
        Await(g.loop, g.gateway->Connect());
        // Counted from the start of the test, so neither the renewed session nor the lost socket
        // above led to a sign-in.
        QCOMPARE(g.authenticator->runs, 1);
        QCOMPARE(g.server->calls.filter("Connect").size(), 3);
    }

    void tellWhatTheServerPushes() {
        Gateway g;
        Await(g.loop, g.gateway->Connect());
        QStringList heard;
        const auto notes = g.notifications.Subscribe([&](const NotificationMessage& m) {
            heard += QString("%1 %2 %3").arg(m.Code).arg(m.Content).arg(m.Persistent);
        });
        const auto streams = g.streams.Subscribe([&](const StreamEvent& e) {
            // One subscriber that throws must not stop the events after it: the failure is logged,
            // and the news raised next is still heard.
            if (e.State == "bad") throw std::runtime_error("no news");
            // State and id are filled in together, so a percent sign in the state can't be taken
            // for a place to fill.
            heard += QString("%1 %2 %3").arg(e.Mode).arg(e.State, e.Id);
        });
        const auto socket = g.gateway->GetSocket();
        socket->ReceivedNotification.Raise({"1", "Sold", "{}", 302, "", "now", true});
        socket->ReceivedStreamState.Raise({{50, "auctions", "", ""}, "bad"});
        socket->ReceivedStreamState.Raise({{40, "news", "", ""}, "{}"});
        QCOMPARE(heard, QStringList({"302 {} 1", "40 {} news"}));
        QVERIFY(g.log.Has("no news"));
    }
};
TEST_CLASS(RPCServiceTest);
#include "RPCServiceTest.moc"
