/*
 * Drives the HTTP client against a test web server and checks both sides of each call: the request
 * line, headers and body that were sent, and the typed value or exception that came back. Each
 * test builds its own Api, in which HTTPService sits on WebRequest, and sets the reply, status or
 * fault on the server before it calls. Calls are tasks that come to their end while Await runs the
 * loop. Log lines and failures reach the tests through the hooks, so both can be compared after
 * the call.
 */
#include "FakeGameServer.h"
#include "WebServer.h"
#include "http/HTTPService.h"

namespace {

// The defaults are values that no reply here sends, so a count of 7 after a call means that the
// answer had no usable count.
struct Item {
    QString name = "unnamed";
    int count = 7;
    // The order of these calls is the order of the keys in a body: Item{"hat", 2} goes out as
    // {"name":"hat","count":2}, and the test compares that text.
    template <class V> void Fields(V& v) { v("name", name), v("count", count); }
};

// Members are built from top to bottom, so what another one takes must stand above it: web takes
// loop and hooks, settings the server's address, http takes web, settings and gameServer. The
// subscriptions stand last and go first, before the lists they write to.
struct Api {
    WebServer server;
    MainLoop loop;
    WebRequestHooks hooks;
    std::shared_ptr<WebRequest> web = MakeOwner<WebRequest>(loop, hooks, true);
    std::shared_ptr<FakeGameServer> gameServer = MakeOwner<FakeGameServer>();
    GameServerSettings settings{server.Address(), {}, {}};
    std::shared_ptr<HTTPService> http = MakeOwner<HTTPService>(*web, settings, *gameServer);
    QStringList trace, failures;
    Subscription tracing = hooks.OnLog.Subscribe([this](auto& line) { trace += line; });
    // Keeps the number of each result. The tests expect 3 for a refusal by status, 5 for a timeout
    // and 2 for a broken connection.
    Subscription failing = hooks.OnError.Subscribe(
        [this](auto&, auto&, HttpRequest::Result result) { failures += QString::number(static_cast<int>(result)); });

    // Runs the call to its end and returns what it threw, or null if it threw nothing. The pointer
    // keeps the exception alive, so its kind and its message can be read one after the other.
    std::exception_ptr FailureOf(Task<std::optional<ServerResponse<Item>>> call) {
        try {
            Await(loop, std::move(call));
        } catch (...) {
            return std::current_exception();
        }
        return nullptr;
    }
};

}  // namespace

class HttpTest : public QObject {
    Q_OBJECT
private slots:
    void sendWhatIsAskedFor() {
        Api a;
        IHTTPService& http = *a.http;
        a.server.reply = R"({"data":{"name":"cap"},"code":200})";
        const auto item = Await(a.loop, http.Get<Item>("/items", {{"field", "user"}, {"q", "a b&c/é"}}));
        QCOMPARE(item->Data->name, "cap");
        // The reply has no count, so the default stays.
        QCOMPARE(item->Data->count, 7);
        // The space becomes +, the & becomes %26, the / becomes %2F and é its two UTF-8 bytes
        // %C3%A9. Left as it is, the & would cut the value in two.
        QCOMPARE(a.server.Line(), "GET /api/items?field=user&q=a+b%26c%2F%C3%A9");
        QVERIFY(a.server.Heard("accept: application/json\r\n"));
        Await(a.loop, http.Post<Item>("/items", {{"id", ToJson(QString("7"))}, {"all", true}}));
        QCOMPARE(a.server.Body(), R"({"id":"7","all":true})");
        Await(a.loop, http.Put<Item>("/items/7", Item{"hat", 2}));
        QCOMPARE(a.server.Line(), "PUT /api/items/7");
        QCOMPARE(a.server.Body(), R"({"name":"hat","count":2})");
        Await(a.loop, http.Patch<Item>("/items/7", {}));
        QCOMPARE(a.server.Line(), "PATCH /api/items/7");
        // The server's reply is still the one set at the top, yet Delete gives an empty optional.
        // The line about a missing body may stand only once in the trace of all these calls.
        QVERIFY(!Await(a.loop, http.Delete<Item>("/items/7")));
        QVERIFY(a.trace.filter("No response body.").size() == 1);
    }

    void theTokenIsTheSessions() {
        Api a;
        a.gameServer->SessionChanged.Raise(MakeSession("first"));
        const auto renewed = MakeSession("second");
        // The second session replaces the first, and the request below must carry the second one's
        // token, which must not show up in the log.
        a.gameServer->SessionChanged.Raise(renewed);
        Await(a.loop, a.web->Get(a.server.Address()));
        QVERIFY(a.server.Heard("authorization: bearer " + renewed.Token().toUtf8() + "\r\n"));
        QVERIFY(!a.trace.join("\n").contains(renewed.Token()));
        // Other people's servers don't see it.
        Await(a.loop, a.web->Send({.Method = "POST", .Url = a.server.Address(), .SendsToken = false}));
        QVERIFY(!a.server.Heard("authorization"));
    }

    // A row holds the status, the body, the expected exception and its message, where * stands for
    // any text.
    void aRefusalKeepsItsKindAndWords_data() {
        QTest::addColumn<int>("status");
        QTest::addColumn<QByteArray>("reply");
        QTest::addColumn<QString>("kind");
        QTest::addColumn<QString>("message");
        const auto row = [](int status, const char* reply, const char* kind, const char* message) {
            QTest::addRow("%d %s", status, reply) << status << QByteArray(reply) << QString(kind) << QString(message);
        };
        // Messages for the same field are joined with a comma. For a missing property the path
        // names only the parent, so the name comes from missingProperty.
        row(400, R"({"data":[{"instancePath":"/body/name","message":"m1"},{"instancePath":"/body/name","message":"m2"},
                 {"instancePath":"/body","message":"m3","params":{"missingProperty":"stadium"}}]})",
            "InvalidRequestException", "name : m1,m2\nstadium : m3\n");
        row(400, R"({"data":null,"message":"no"})", "InvalidRequestException", "Invalid request : no\n");
        row(400, "<html>", "InvalidRequestException", "Invalid request : *server replied: Said\n");
        row(401, "", "UnauthorisedException", "Request was not authorised - */api/x");
        row(403, "", "ForbiddenException", "Request was forbidden - */api/x");
        // The text in data.error goes before message, and message before the network's own words,
        // as the next two rows show.
        row(404, R"({"data":{"error":"no club"},"message":"m"})", "NotFoundException", "no club");
        row(404, R"({"data":null,"message":"m"})", "NotFoundException", "m");
        row(404, "", "NotFoundException", "*server replied: Said");
        row(429, "", "RateLimitException", "Too many requests sent to server, try again shortly - */api/x");
        row(500, "", "InternalServerException", "Internal server error - */api/x");
        row(502, "", "BadGatewayException", "Server can not be reached - */api/x");
        // A status without a kind of its own gives the general exception, with the body added to
        // its message.
        row(503, "busy", "WebRequestFailedException", "*server replied: Said\nbusy");
    }
    void aRefusalKeepsItsKindAndWords() {
        QFETCH(int, status);
        QFETCH(QByteArray, reply);
        QFETCH(QString, kind);
        QFETCH(QString, message);
        const LogRecorder log;
        Api a;
        a.server.status = status;
        a.server.reply = reply;
        const auto failure = a.FailureOf(a.http->Get<Item>("/x"));
        QCOMPARE(KindOf(failure), kind);
        // Escaping makes the whole message literal, and then only the escaped star is opened
        // again: "*server" turns into "\*server" and then into ".*server".
        const auto pattern = QRegularExpression::escape(message).replace("\\*", ".*");
        QVERIFY2(QRegularExpression("^" + pattern + "$").match(MessageOf(failure)).hasMatch(),
                 qPrintable(MessageOf(failure)));
        // A refusal is not tried again, whatever its status: one request, one failure.
        QCOMPARE(a.server.requests.size(), 1);
        QCOMPARE(a.failures, QStringList("3"));
    }

    void aReplyThatDoesNotFitIsReadAsFarAsItGoes() {
        const LogRecorder log;
        Api a;
        a.server.reply = R"({"data":{"name":"cap","count":"many"}})";
        const auto item = Await(a.loop, a.http->Get<Item>("/x"));
        QCOMPARE(item->Data->name, "cap");
        // "many" is no number, so count keeps its 7 while the name is still taken, and one error
        // is logged. The reply cut short below gives no value at all and a second error, but no
        // exception.
        QCOMPARE(item->Data->count, 7);
        QCOMPARE(log.Count(LogLevel::Error), 1);
        a.server.reply = "{\"data\":";
        QVERIFY(!Await(a.loop, a.http->Get<Item>("/x")));
        QCOMPARE(log.Count(LogLevel::Error), 2);
    }

    void aReplyThatBreaksOffIsNone() {
        const LogRecorder log;
        Api a;
        a.server.tellsLength = false;
        a.server.reply = R"({"data":{"name":"cap"}})";
        QCOMPARE(Await(a.loop, a.http->Get<Item>("/x"))->Data->name, "cap");
        // Takes off the two closing braces. Without a length only the JSON itself can show that
        // the end is missing, and the call must fail instead of passing on half an answer.
        a.server.reply.chop(2);
        QCOMPARE(KindOf(a.FailureOf(a.http->Get<Item>("/x"))), "WebRequestFailedException");
    }

    void aSilentServerIsGivenUpAfterHalfAMinuteOfFrames() {
        Api a;
        a.server.answers = false;
        const auto call = a.http->Get<Item>("/x");
        // The request has to be on its way before the loop is paused. Step(60) on the paused loop
        // must not count towards the limit; the 31 after Resume do.
        WAIT_UNTIL(a.loop, !a.server.requests.empty());
        a.loop.Pause();
        a.loop.Step(60);
        QVERIFY(!call.IsDone());
        a.loop.Resume();
        a.loop.Step(31);
        a.loop.Step();
        QVERIFY(call.IsDone());
        QVERIFY_THROWS_EXCEPTION(TimedOut, Await(a.loop, call));
        QCOMPARE(a.failures, QStringList("5"));
    }

    void aBrokenConnectionSendsNothingTwice() {
        Api a;
        Await(a.loop, a.http->Post<Item>("/x", {}));
        // The connection breaks after the server has heard the request, so sending it again could
        // do the same thing twice. Two posts must stay two requests.
        a.server.dropsNext = true;
        QCOMPARE(KindOf(a.FailureOf(a.http->Post<Item>("/x", {}))), "WebRequestFailedException");
        QCOMPARE(a.server.requests.size(), 2);
        QCOMPARE(a.failures, QStringList("2"));
    }

    void onlyKnownSerialisersServe() {
        Api a;
        QVERIFY_THROWS_EXCEPTION(std::runtime_error, a.web->GetSerialiser(SerisaliseMode::BSON));
        // The mode is only a key: with the JSON serialiser registered under Protobuf, broken text
        // throws a JsonError and "null" gives an empty value.
        a.web->RegisterSerialiser(SerisaliseMode::Protobuf, std::make_shared<BuiltInJsonSerialiser>());
        a.web->SwitchSerialiserMode(SerisaliseMode::Protobuf);
        QVERIFY_THROWS_EXCEPTION(JsonError, a.web->DeserialiseResponse<Item>("{"));
        QVERIFY(!a.web->DeserialiseResponse<Item>("null"));
    }
};
TEST_CLASS(HttpTest);
#include "HttpTest.moc"
