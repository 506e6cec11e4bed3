/*
 * Checks how the server tells its players apart and which requests it turns away: sessions and
 * their renewal, broken or oversized calls, requests as a web page would send them, and talk
 * through the socket. It also tries the levers that tests have for refusing, delaying and cutting
 * off answers. HTTP calls carry the fixture's token, so a slot that gets a new session by hand has
 * to put its token there before it asks on. Each slot has a server of its own, and its steps
 * depend on their order.
 */
#include "ServerFixture.h"

class SessionsTest : public QObject {
    Q_OBJECT
private slots:
    void stayTheSamePlayer() {
        ServerFixture game;
        const QString user = game.SignIn();
        // Puts two things to the test: the token given before the restart must still be accepted,
        // and the device must lead to the same user, so both have to be kept in the world's
        // folder.
        game.Restart();
        QCOMPARE(game.Get("/account").status, 200);  // the session is still good
        QCOMPARE(game.SignIn(), user);
        QVERIFY(game.SignIn("another-device") != user);
    }

    // Whoever reads the world's file knows every device, and with a device's id anybody signs in.
    void keepTheWorldToItsOwner() {
        ServerFixture game;
        game.SignIn();
        const auto files = QDir(game.folder.path()).entryInfoList(QDir::Files);
        // In an empty folder the loop below would pass without having looked at anything.
        QVERIFY(!files.empty());
        // The two bits are joined, so either of them is enough to fail: a file of mode 0600
        // passes, one of 0640 doesn't.
        for (const auto& file : files) QVERIFY(!(file.permissions() & (QFile::ReadGroup | QFile::ReadOther)));
    }

    void renewASession() {
        ServerFixture game;
        game.SignIn();
        // Has to be open before the sessions end: an open socket goes on being served, while the
        // same token no longer helps with an HTTP call.
        SocketFixture socket(game, game.token);
        QVERIFY(socket.Next().Ready);
        game.server->EndSessions();
        QCOMPARE(game.Get("/account").status, 401);
        QVERIFY(socket.Rpc("rpc_get_facilities").Rpc);  // who plays a match goes on
        const auto refresh = ToJsonText(Wire::RefreshSession{game.session.RefreshToken});
        const auto renewed = game.Post("/account/refresh", refresh);
        QCOMPARE(renewed.status, 200);
        // From here on the fixture sends the new token; with the old one the next call would give
        // 401 as before.
        game.token = renewed.As<Wire::Session>().Token;
        QCOMPARE(game.Get("/account").status, 200);

        // A session token buys nothing, and in the end the refresh token doesn't either.
        QCOMPARE(game.Post("/account/refresh", ToJsonText(Wire::RefreshSession{game.token})).status, 401);
        // The same refresh text that was accepted above is refused 61 days later, and so is the
        // session that it renewed.
        game.server->SetClock(Clock().Now() + std::chrono::hours(24 * 61));
        QCOMPARE(game.Post("/account/refresh", refresh).status, 401);
        QCOMPARE(game.Get("/account").status, 401);
    }

    void refuseWhatIsNoCall() {
        // Stands before the fixture so that it hears the server from its start.
        const LogRecorder log;
        ServerFixture game;
        QCOMPARE(game.Get("/account").status, 401);
        game.SignIn();
        QCOMPARE(game.Get("/nowhere").status, 404);
        // Three payloads that can't be a call: JSON that breaks off, an array where an object is
        // needed, and a hundred thousand open brackets, which a parser without a limit of depth
        // would follow until its stack ends.
        QCOMPARE(game.Rpc("rpc_get_facility", "{\"facilityName\":").status, 400);
        QCOMPARE(game.Rpc("rpc_get_facility", "[1]").status, 400);
        QCOMPARE(game.Rpc("rpc_get_facility", QByteArray(100'000, '[')).status, 400);
        // Two sizes, two ways to refuse: 2 MiB are answered with 413, while at 32 MiB no answer
        // comes at all and the status is 0.
        QCOMPARE(game.Rpc("rpc_get_facility", QByteArray(2 << 20, ' ')).status, 413);
        QCOMPARE(game.Rpc("rpc_get_facility", QByteArray(32 << 20, ' ')).status, 0);  // nobody hears it out
        // The server must still work after all that, and the faults of a caller mustn't be logged
        // as its own errors.
        QCOMPARE(game.Get("/account").status, 200);
        QCOMPARE(log.Count(LogLevel::Error), 0);
    }

    void obeyTheTest() {
        ServerFixture game;
        game.SignIn();
        // The last argument picks the calls that are meant: /account passes and doesn't use the
        // refusal up, the first call for facilities gets it, and the one after that is answered
        // again.
        game.server->RefuseNext(429, "slow down", "facilities");
        QCOMPARE(game.Get("/account").status, 200);
        const auto refused = game.Rpc("rpc_get_facilities");
        QCOMPARE(refused.status, 429);
        QCOMPARE(refused.Message(), QString("slow down"));
        QCOMPARE(game.Rpc("rpc_get_facilities").status, 200);

        // The delayed answer comes last, and nobody has to wait for it.
        game.server->DelayNext(std::chrono::milliseconds(100), "wallet");
        // Start doesn't wait, so /account is asked while the wallet's answer is held back. A
        // server that slept through the 100 ms would let both wait.
        const auto late = game.Start("POST", "/meta/economy/wallet");
        QCOMPARE(game.Get("/account").status, 200);
        QVERIFY(!late->isFinished());
        WAIT_UNTIL(game.loop, late->isFinished());
        QCOMPARE(late->error(), QNetworkReply::NoError);
        game.server->DelayNext(std::chrono::milliseconds(1), "wallet");
        // The caller is gone when the delayed answer falls due; the server has to get over that
        // and answer the next call.
        game.Start("POST", "/meta/economy/wallet")->abort();
        QCOMPARE(game.Get("/account").status, 200);

        // With no lifetime at all, the token given next has run out by the time it is used.
        game.server->SetSessionLifetime(Span());
        const QByteArray device = R"({"id":"test-device"})";
        game.token = game.Post("/account/authenticate/device", device).As<Wire::Session>().Token;
        QCOMPARE(game.Get("/account").status, 401);
    }

    void sayWhyItCantStart() {
        const QTemporaryDir folder;
        // Ten thousand times the same letter is no SQLite database. The constructor doesn't throw
        // on it; the failure reaches whoever asks for the address.
        ReplaceFile(folder.filePath("world.sqlite"), QByteArray(10'000, 'x'));
        const LocalServer server(DataFolder{folder.path()});
        QVERIFY_THROWS_EXCEPTION(std::exception, server.Address());
    }

    void answerNoWebPage() {
        ServerFixture game;
        // Sends a single header of the caller's choice, so that each refusal below has one cause.
        const auto ask = [&](const char* header, const char* value) {
            QNetworkRequest request(QUrl(game.server->Address().http + "/echo"));
            request.setRawHeader(header, value);
            const std::unique_ptr<QNetworkReply> reply(game.network.get(request));
            WaitUntil(game.loop, [&] { return reply->isFinished(); });
            return reply->attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt();
        };
        QCOMPARE(ask("Host", "localhost:4000"), 200);
        QCOMPARE(ask("Host", "page.example"), 403);  // a name may lead to this machine
        // Browsers add these two headers on their own, and a page's script can't take them away.
        // The origin is refused although it is an address of this machine.
        QCOMPARE(ask("Sec-Fetch-Site", "cross-site"), 403);
        QCOMPARE(ask("Origin", "http://127.0.0.1:8000"), 403);
    }

    void talkThroughTheSocket() {
        ServerFixture game;
        game.SignIn();
        // The connection itself is made even with a wrong token; the refusal comes as the first
        // message.
        SocketFixture stranger(game, "nobody");
        QCOMPARE(stranger.Next().Error.value().Status, 401);

        SocketFixture socket(game, game.token);
        QVERIFY(socket.Next().Ready);
        const auto reply = socket.Rpc("rpc_get_facilities");
        QCOMPARE(reply.Cid, QString("1"));
        QVERIFY(ParseJson(reply.Rpc.value().Payload.toUtf8()).as_object().contains("Roof"));
        // An unknown call and a text that breaks off are both answered with an error, and the
        // socket stays open: the notification below still comes through it.
        QCOMPARE(socket.Rpc("rpc_of_nothing").Error.value().Status, 404);
        QCOMPARE(socket.Ask("{").Error.value().Status, 400);

        game.server->SendNotification(game.user, 205, "Listed", R"({"listingId":"7"})");
        const auto notification = socket.Next().Notification.value();
        QCOMPARE(notification.Code, 205);
        QCOMPARE(notification.Content, QString(R"({"listingId":"7"})"));
        game.server->SendStream(game.user, 50, R"({"opCode":1,"payload":{"quantity":25}})");
        QCOMPARE(socket.Next().StreamData.value().Stream.Mode, 50);
        // A notification is sent and also kept: the list has the one that was heard, under the
        // same id.
        const auto kept = game.Get("/notifications?limit=15").As<Wire::Notifications>();
        QCOMPARE(kept.List.at(0).Id, notification.Id);

        game.server->DropSockets();
        WAIT_UNTIL(game.loop, socket.socket.state() == QAbstractSocket::UnconnectedState);
    }
};
TEST_CLASS(SessionsTest);
#include "SessionsTest.moc"
