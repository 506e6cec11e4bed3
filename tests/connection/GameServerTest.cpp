/*
 * Runs the game's client side over real local connections and checks that calls survive an ended
 * session, a dropped socket, a silent server and a game closed in the middle. LocalServer plays a
 * whole game server, while BareServer sends back raw bytes or nothing at all. Each Game is one
 * start on the same phone folder, so a session saved in one test is there for the next. Answers
 * arrive in their own time, so the tests wait for a state with WAIT_UNTIL or Await and step the
 * loop by hand only to make time limits pass.
 */
#include "GameFixture.h"
#include "ServerLink.h"

#include <QTcpServer>
#include <QTcpSocket>

namespace {

// A server that says what a test wants, or nothing.
struct BareServer {
    QTcpServer tcp;
    // heard gathers the bytes of all connections together, so tests can count requests in it.
    // While answer is null, the server listens and keeps the connection open.
    QByteArray heard, answer;
    // Connections open right now, as the server sees them; tests use it to check that the client
    // has really hung up.
    int open = 0;

    BareServer() {
        tcp.listen(QHostAddress::LocalHost);
        QObject::connect(&tcp, &QTcpServer::newConnection, &tcp, [this] {
            auto* socket = tcp.nextPendingConnection();
            ++open;
            QObject::connect(socket, &QTcpSocket::disconnected, &tcp, [this] { --open; });
            QObject::connect(socket, &QTcpSocket::readyRead, &tcp, [this, socket] {
                heard += socket->readAll();
                // A request may arrive in pieces. The tests send "{}" as the body, so that ending
                // means the whole request is here.
                if (!heard.endsWith("{}") || answer.isNull()) return;
                socket->write(answer);
                // Qt sends what was written before it closes, so the answer still gets out whole.
                socket->disconnectFromHost();
            });
        });
    }
    ServerAddress Address() const {
        // No port was asked for, so the system chose a free one, and it has to be read back.
        const QString port = QString::number(tcp.serverPort());
        return {"http://127.0.0.1:" + port, "ws://127.0.0.1:" + port, "key"};
    }
};

}  // namespace

class GameServerTest : public QObject {
    Q_OBJECT

    QTemporaryDir world, phone;
    // Shared by all the tests here, so accounts and sessions carry over from one to the next.
    LocalServer server{DataFolder{world.path()}};

private slots:
    void goOnWhenTheSessionIsOver() {
        server.SetFeature("DebugTabsEnabled", true);
        QString player;
        {
            Game game(phone.path(), server.Address());
            game.SignIn();
            // This first start only leaves a session behind. The next one has to find the same
            // player through Initialize, without signing in.
            player = Await(game.loop, game.scope->Get<IAuthenticator>().Authorizer(&game.System()))->UserId();
        }
        Game game(phone.path(), server.Address());
        Await(game.loop, game.System().Initialize());
        QCOMPARE(game.System().Account().User.Id, player);
        QCOMPARE(game.System().Account().User.DisplayName, "Manager");

        QStringList heard;
        const auto hearing = game.scope->Get<Broker<NotificationMessage>>().Subscribe(
            [&](const NotificationMessage& message) { heard += message.Subject; });
        const qint64 cash = game.Cash();
        const auto first = Await(game.loop, game.Gateway().RpcAsync("debug_rpc_grant_cash"));
        // What one grant is worth, measured once, so that the sum further down shows how often the
        // grants were really made.
        const qint64 grant = game.Cash() - cash;
        QVERIFY(first && grant > 0);

        // Whatever the first call afterwards is: it's done once, and the socket comes back with the new session.
        const auto oldSocket = game.Gateway().GetSocket();
        server.EndSessions();
        // Both calls find the session over at the same time, and each has to be done exactly once
        // after the renewal.
        Await(game.loop,
              All(game.Gateway().RpcAsync("debug_rpc_grant_cash"), game.Gateway().RpcAsync("debug_rpc_grant_cash")));
        WAIT_UNTIL(game.loop, game.Gateway().GetSocket() != oldSocket && game.Gateway().GetSocket()->IsConnected());
        server.EndSessions();
        Await(game.loop, game.Gateway().SocketRpcAsync("debug_rpc_grant_cash"));
        server.DropSockets();
        WAIT_UNTIL(game.loop, !game.Gateway().GetSocket()->IsConnected());
        Await(game.loop, game.Gateway().SocketRpcAsync("debug_rpc_grant_cash"));
        // Five grants: the first, the pair sent together, one over the socket after the session
        // ended and one after the socket dropped. A lost call would give less, a repeated one
        // more.
        QCOMPARE(game.Cash(), cash + 5 * grant);
        // Nobody calls, and the connection is back.
        const auto isOpen = [&] { return game.Gateway().GetSocket() && game.Gateway().GetSocket()->IsConnected(); };
        server.EndSessions();
        server.DropSockets();
        // Wait for the loss to be noticed; otherwise the old socket would still count as open and
        // the wait below would end at once.
        WAIT_UNTIL(game.loop, !isOpen());
        game.scope->Get<Broker<WifiConnectionStatusChanged>>().Publish({UIConstants::ConnectionType::GoodConnection});
        WAIT_UNTIL(game.loop, isOpen());
        // The session is renewed while a call waits for the socket to open.
        server.DropSockets();
        WAIT_UNTIL(game.loop, !isOpen());
        // Nothing steps the loop between these lines, so the call is made and the session raised
        // anew before the socket can finish opening. The waiting call must still get its answer.
        game.Gateway().Connect().Detach();
        const auto waiting = game.Gateway().SocketRpcAsync("debug_rpc_grant_cash");
        game.System().Client().SessionUpdated.Raise(Session(game.System().CurrentSession()));
        QVERIFY(Await(game.loop, waiting));
        WAIT_UNTIL(game.loop, isOpen());

        server.SendNotification(player, 205, "Listed", "{}");
        // Heard once through the socket, and nothing else was heard in the whole test. The same
        // notification then has to be in the server's list too.
        WAIT_UNTIL(game.loop, heard == QStringList("Listed"));
        QCOMPARE(Await(game.loop, game.System().Client().ListNotifications(game.System().CurrentSession(), 15))
                     .List.back()
                     .Subject,
                 "Listed");
    }

    // Two calls find the session over, one a moment after the other.
    void signInTwiceAtOnce() {
        Game game(phone.path(), server.Address());
        game.SignIn();
        auto& authenticator = game.scope->Get<IAuthenticator>();
        server.EndSessions();
        const auto first = authenticator.Authorizer(&game.System());
        // One frame gets the first sign-in under way, so the second starts in the middle of it.
        game.loop.Step();
        const auto second = authenticator.Authorizer(&game.System());
        QTest::qWait(300);  // the answers to the first come before the next frame
        for (const auto& signIn : {first, second}) {
            const auto session = Await(game.loop, signIn).value();
            const auto socket = game.System().Client().NewSocket(std::chrono::seconds(15));
            // Opening a socket proves that the server accepts each of the two sessions, not just
            // the one made last.
            Await(game.loop, socket->Connect(session, true, std::chrono::seconds(30)));
        }
    }

    // Ten rounds, with 0, 3, 6 and so on up to 27 frames before the Game goes away, so the two
    // detached calls are cut off at a different stage each time.
    void closeTheGameInMidCall() {
        for (int frames = 0; frames < 30; frames += 3) {
            Game game(phone.path(), server.Address());
            game.SignIn();
            game.Gateway().SocketRpcAsync("debug_rpc_grant_cash").Detach();
            game.Gateway().RpcAsync("debug_rpc_grant_cash").Detach();
            // In the odd rounds, 3, 9, 15, 21 and 27, the session is over as well, so the renewal
            // may be cut off too.
            if (frames % 2) server.EndSessions();
            // end is worked out once, when the lambda is made, so this waits for that many more
            // frames.
            WaitUntil(game.loop, [&, end = game.loop.FrameCount() + frames] { return game.loop.FrameCount() >= end; });
        }
    }

    // The server may have done what it was asked before the connection broke.
    void sendNothingTwice_data() {
        QTest::addColumn<QByteArray>("answer");
        QTest::addColumn<QString>("failure");
        QTest::newRow("no answer") << QByteArray("") << "";
        // Promises 9 bytes and closes after 1.
        QTest::newRow("half an answer") << QByteArray("HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\n{") << "";
        // A complete answer, but its body holds no message of the game server's, so the error
        // names the status instead.
        QTest::newRow("no refusal of ours") << QByteArray("HTTP/1.1 502 Bad\r\nContent-Length: 4\r\n\r\n<br>")
                                            << "The game server answered with status 502.";
        // The 18 bytes are a proper refusal, and its message becomes the text of the error.
        QTest::newRow("a refusal") << QByteArray("HTTP/1.1 400 Bad\r\nContent-Length: 18\r\n\r\n{\"message\":\"poor\"}")
                                   << "poor";
    }
    void sendNothingTwice() {
        QFETCH(QByteArray, answer);
        QFETCH(QString, failure);
        BareServer bare;
        bare.answer = answer;
        Game game(phone.path(), bare.Address());
        auto link = MakeOwner<ServerLink>(game.loop, game.settings);
        try {
            Await(game.loop, link->Send("POST", "/rpc/buy", {"Server-Key", "key"}, "{}"));
            QFAIL("the failure was swallowed");
        } catch (const std::runtime_error& error) {
            QVERIFY(QString(error.what()).contains(failure));
        }
        // A second try would have left a second request line in heard. A purchase may have gone
        // through before the connection broke, so it must not be sent again.
        QCOMPARE(bare.heard.count("POST /rpc/buy"), 1);
    }

    void giveUpOnASilentServer() {
        BareServer silent;
        Game game(phone.path(), silent.Address());
        auto link = MakeOwner<ServerLink>(game.loop, game.settings);
        const auto call = link->Send("POST", "/rpc/buy", {"Server-Key", "key"}, "{}");
        const auto socket = game.System().Client().NewSocket(std::chrono::seconds(15));
        // Nobody signs in here: the session was saved on this phone by the tests before.
        const auto session = game.scope->Get<SessionStore>().Restore().value();
        const auto opening = socket->Connect(session, true, std::chrono::seconds(30));
        const auto queued = socket->RpcAsync("rpc_x", "");
        // Two ends of headers: the POST and the socket's opening request have both arrived, and
        // neither gets an answer.
        WAIT_UNTIL(game.loop, silent.heard.count("\r\n\r\n") == 2);
        QVERIFY(!call.IsDone() && socket->IsConnecting());
        // 32 steps of 1 go past the 30 seconds given to Connect. The call queued behind the
        // opening has to fail along with it and not wait on.
        for (int i = 0; i < 32; ++i) game.loop.Step(1);
        QVERIFY_THROWS_EXCEPTION(TimedOut, Await(game.loop, call));
        QVERIFY_THROWS_EXCEPTION(TimedOut, Await(game.loop, opening));
        QVERIFY_THROWS_EXCEPTION(TimedOut, Await(game.loop, queued));
        WAIT_UNTIL(game.loop, silent.open == 0);
    }

    void endATransferWithItsOwner() {
        BareServer silent;
        Game game(phone.path(), silent.Address());
        auto link = MakeOwner<ServerLink>(game.loop, game.settings);
        link->Send("POST", "/rpc/buy", {"Server-Key", "key"}, "{}").Detach();
        // The request has to arrive first. Before that no connection may be open yet, and the wait
        // for 0 below would prove nothing.
        WAIT_UNTIL(game.loop, silent.heard.endsWith("{}"));
        // The detached call doesn't keep its link alive; with the owner gone, the connection
        // closes, as the server can see.
        link.reset();
        WAIT_UNTIL(game.loop, silent.open == 0);
    }
};
TEST_CLASS(GameServerTest);
#include "GameServerTest.moc"
