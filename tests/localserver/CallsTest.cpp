/*
 * Checks the JSON envelope that a Desk puts around the answers of calls added with Door::Rest.
 * Three small handlers are added beside the account and session calls, the table is opened on a
 * world in a temporary folder, and requests go straight to Desk::Ask with the token of a session
 * started in the database. Answers are compared as whole strings, so the order of the fields
 * counts too.
 */
#include "calls/Desk.h"
#include "calls/Sessions.h"
#include "managers/Accounts.h"
#include "testing.h"

namespace {
struct Named {
    QString name;
    template <class V> void Fields(V& v) { v("name", name); }
};
}  // namespace

// Joins the path's id to a query value, so one answer proves both were decoded: "Mira%20L" and
// "mark=!" give "Mira L!".
static Named Greet(Call& call) { return {call.id + call.query.queryItemValue("mark")}; }
static Named Welcome(Call&) { return {"welcome"}; }
static void Rename(Call&, const Named& wanted) {
    // The third argument names the field, which the client gets back as "/body/name".
    if (wanted.name.isEmpty()) throw Refusal(400, "must not be empty", "name");
    throw Refusal(404, "nobody here");
}

class CallsTest : public QObject {
    Q_OBJECT
private slots:
    // What the game's REST client relies on, whatever the call.
    void wrapRestAnswers() {
        const QTemporaryDir folder;
        World world({folder.path()});
        Calls calls;
        AddAccounts(calls);
        AddSessions(calls);
        calls.Add("GET /api/people/{id}", Greet, Door::Rest);
        // The pattern above matches this path as well; the fixed word must win although it is
        // added later.
        calls.Add("GET /api/people/all", Welcome, Door::Rest);
        calls.Add("PATCH /api/people/{id}", Rename, Door::Rest);
        calls.Open(world);
        QByteArray token;
        world.Change([&] {
            world.db.Run("INSERT INTO users (id, username, created) VALUES ('u1', 'Mira', 0)");
            token = StartSession(world, "u1").Token.toUtf8();
        });

        Desk desk(world, calls, "key");
        const auto ask = [&](const char* method, const char* path, const char* query = "", const char* body = "") {
            return QString(desk.Ask({method, path, QUrlQuery(query), body, token}).text);
        };
        QCOMPARE(ask("GET", "/api/people/Mira%20L", "mark=!"), QString(R"({"data":{"name":"Mira L!"},"code":200})"));
        QCOMPARE(ask("GET", "/api/people/all/"), QString(R"({"data":{"name":"welcome"},"code":200})"));
        QCOMPARE(ask("PATCH", "/api/people/7", "", R"({"name":""})"),
                 QString(R"({"data":[{"instancePath":"/body/name","message":"must not be empty"}],"code":400,)"
                         R"("type":"ERR_BAD_REQUEST","message":"must not be empty"})"));
        QCOMPARE(
            ask("PATCH", "/api/people/7", "", R"({"name":"Juno"})"),
            QString(R"({"data":{"error":"nobody here"},"code":404,"type":"ERR_NOT_FOUND","message":"nobody here"})"));
        QCOMPARE(desk.Ask({"GET", "/api/people/all", {}, {}}).status, 401);
    }
};
TEST_CLASS(CallsTest);
#include "CallsTest.moc"
