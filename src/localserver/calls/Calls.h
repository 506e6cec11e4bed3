// The calls that the server answers.
//
// Each part of the world has one function that adds its tables and its calls, a line for each. A call is answered by a
// function that gets who asks and, if it wants it, the record that came with it:
//
//   static MetaGame::PurchaseAck Purchase(Call& call, const MetaGame::Purchase& item) { ... }
//
//   void AddStore(Calls& calls) {
//       calls.Table("CREATE TABLE IF NOT EXISTS ...");
//       calls.Add("POST /meta/economy/purchase", Purchase);
//   }
#pragma once

#include "Wire.h"
#include "world/World.h"

#include <QSet>
#include <QUrlQuery>

inline constexpr int largestRequest = 1 << 20;

// What the caller gets instead of an answer. The game compares some of the messages letter for letter.
struct Refusal : std::runtime_error {
    using Fields = std::vector<std::pair<QString, QString>>;  // of the request, each with what is wrong with it
    Refusal(int status, const QString& message, Fields fields = {})
        : std::runtime_error(message.toStdString()), status(status), message(message), fields(std::move(fields)) {}
    Refusal(int status, const QString& message, const QString& field) : Refusal(status, message, {{field, message}}) {}
    int status;  // as in HTTP
    QString message;
    Fields fields;
};

// A web socket that is open.
struct Visitor {
    Wire::Presence presence;
    QSet<QString> channels;
};

struct Call {
    World& world;
    QString user;  // who asks; empty where no session is needed
    QByteArray body;
    QString id;  // what stood in the place of the path's braces
    QUrlQuery query;
    Visitor* visitor;  // none when the call came by HTTP

    Visitor& OnSocket() const;  // refuses who asks by HTTP
    // From now on the caller hears what is pushed into the channel.
    void Listen(const QString& channel) const { OnSocket().channels.insert(channel); }
    template <class Record> Record Read() const { return body.isEmpty() ? Record() : FromJsonText<Record>(body); }
};

// Who may call. The game's REST API asks for a session as well, and wraps its answers in a ServerResponse.
enum class Door { Session, ServerKey, Open, Rest };

struct Route {
    QStringList parts;  // the method, then the path
    Door door;
    std::function<QByteArray(Call&)> answer;
};

class Calls {
public:
    void Table(Sql statement) { tables.push_back(statement); }
    // Happens whenever a world opens, once its tables are there.
    void AtOpening(void (*happen)(World&)) { openings.push_back(happen); }
    // Asked before every call and from time to time: lets happen whatever is due by the world's clock.
    void InTime(void (*happen)(World&)) { inTime.push_back(happen); }

    // One part of the path may stand for any text: "GET /api/clubs/{id}".
    template <class Reply> void Add(const char* path, Reply (*answer)(Call&), Door door = Door::Session) {
        Add(path, door, [answer](Call& call) { return ToAnswer([&] { return answer(call); }); });
    }
    template <class Reply, class Request>
    void Add(const char* path, Reply (*answer)(Call&, const Request&), Door door = Door::Session) {
        Add(path, door, [answer](Call& call) { return ToAnswer([&] { return answer(call, call.Read<Request>()); }); });
    }
    void Add(const char* path, Door door, std::function<QByteArray(Call&)> answer);

    // The route and what stands for its braces; where several fit, the one without them.
    const Route* Find(const QString& method, const QString& path, QString& id) const;

    void Open(World& world) const;

private:
    // A record becomes JSON; bytes are a file and stay as they are.
    template <class Answer> static QByteArray ToAnswer(Answer answer) {
        if constexpr (std::is_void_v<decltype(answer())>)
            return answer(), QByteArray();
        else if constexpr (std::is_same_v<decltype(answer()), QByteArray>)
            return answer();
        else
            return ToJsonText(answer());
    }
    std::vector<Sql> tables;
    std::vector<void (*)(World&)> openings, inTime;
    std::vector<Route> routes;
};
