/*
 * Takes a question from HTTP or a socket and turns whatever comes of it into a reply. Ask applies
 * a waiting trick, then has Answered find the route, check the caller and run the call inside one
 * change of the world. Refusals and failures come back as exceptions, which Refused shapes for the
 * REST API or for the other calls.
 */
#include "calls/Desk.h"

#include "Wire.h"
#include "calls/Sessions.h"
#include "log.h"

static const Logger ServerLog{"Server"};

static Reply Refused(const Refusal& refusal, bool rest) {
    if (!rest) {
        static const std::unordered_map<int, Wire::Code> codes{{401, Wire::Code::Unauthenticated},
                                                               {403, Wire::Code::PermissionDenied},
                                                               {404, Wire::Code::NotFound},
                                                               {409, Wire::Code::AlreadyExists}};
        // A status that isn't in the table keeps its number in the reply, but its record carries
        // Code::None.
        const auto code = codes.find(refusal.status);
        return {refusal.status, ToJsonText(Wire::Error{qint32(code == codes.end() ? Wire::Code::None : code->second),
                                                       refusal.message})};
    }
    const auto message = refusal.message.toStdString();
    json::value data;
    if (refusal.status == 404) data = {{"error", message}};
    // Replaces the object that a 404 has put there. Without fields, data stays null for any other
    // status.
    if (!refusal.fields.empty()) data.emplace_array();
    for (const auto& [field, wrong] : refusal.fields)
        data.as_array().push_back(
            {{"instancePath", ("/body/" + field).toStdString()}, {"message", wrong.toStdString()}});
    const char* type = refusal.status == 404 ? "ERR_NOT_FOUND" : "ERR_BAD_REQUEST";
    return {refusal.status, JsonText({{"data", data}, {"code", refusal.status}, {"type", type}, {"message", message}})};
}

Desk::Desk(World& world, const Calls& calls, QByteArray serverKey)
    : world(world), calls(calls), serverKey(std::move(serverKey)) {}

Reply Desk::Ask(const Question& question) {
    Trick trick;
    // The first trick that fits is used once and then removed. One without a path fits any
    // question except those under /socket/.
    const auto next = std::ranges::find_if(tricks, [&](const Trick& t) {
        return t.path.isEmpty() ? !question.path.startsWith("/socket/") : question.path.contains(t.path);
    });
    if (next != tricks.end()) {
        trick = *next;
        tricks.erase(next);
    }
    const bool rest = question.path.startsWith("/api/");
    Reply answer;
    try {
        // Thrown before Answered is reached, so a refusal by trick changes nothing in the world.
        if (trick.status) throw Refusal(trick.status, trick.message);
        answer = Answered(question);
    } catch (const Refusal& refusal) {
        answer = Refused(refusal, rest);
    } catch (const JsonError& error) {
        answer = Refused({400, QString("the request can't be read: %1").arg(error.what())}, rest);
    } catch (const StorageError& error) {
        ServerLog.Error(question.path + ": " + error.what());
        answer = Refused({507, error.what()}, rest);
    } catch (...) {
        ServerLog.Error(question.path + ": " + Describe(std::current_exception()));
        answer = Refused({500, "the server failed"}, rest);
    }
    // Holds for refusals and failures too; without a trick it is the default of a new Trick.
    answer.delay = trick.delay;
    return answer;
}

Reply Desk::Answered(const Question& question) {
    if (question.body.size() > largestRequest) throw Refusal(413, "the request is too large");
    QString id;
    const auto* route = calls.Find(question.method, question.path, id);
    if (!route) throw Refusal(404, "there is no such call");
    QByteArray text;
    // The caller is looked up inside the change, after due events have happened. A refusal thrown
    // in here undoes what the call has written, and the reply is built only once the change is
    // committed.
    world.Change([&] {
        Call call{world, Caller(question, route->door), question.body, id, question.query, question.visitor};
        text = route->answer(call);
    });
    // A call that returns nothing leaves the text empty, which would break the JSON, so null takes
    // its place.
    if (route->door == Door::Rest) text = R"({"data":)" + (text.isEmpty() ? "null" : text) + R"(,"code":200})";
    return {200, text};
}

// Gives the user's id, or an empty one for doors that need no session. Door::Session and
// Door::Rest are checked alike.
QString Desk::Caller(const Question& question, Door door) {
    if (door == Door::Open) return {};
    if (door == Door::ServerKey) {
        if (question.serverKey != serverKey) throw Refusal(401, "the server key is wrong");
        return {};
    }
    // He has shown his session when he opened the socket. Should it end before, he may be in the middle of a match.
    // Whoever has deleted his account has nothing more to say: his club is the computer's.
    if (question.visitor && world.db.Value<int>("SELECT 1 FROM users WHERE id = ?", question.visitor->presence.UserId))
        return question.visitor->presence.UserId;
    // Reached by HTTP, and by a socket whose user is no longer in the table.
    return WhoseSession(world, question.token);
}
