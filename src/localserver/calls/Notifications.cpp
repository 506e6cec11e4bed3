/*
 * Wraps what the server has to say in envelopes and queues them in the world's pushes, each under
 * a channel; the gate sends them to the sockets that listen there. A player's channel is his user
 * id, which JoinUpdates signs him up for. Only Notify also writes a row, from which the inbox is
 * listed later.
 */
#include "calls/Notifications.h"

// The row and the push share id and content, so the game can tell that both are the same. The
// closing true marks what is kept; PushToPhone, which stores nothing, sends false.
void Notify(World& world, const QString& user, int code, const QString& subject, const json::value& content) {
    const Wire::Notification notification{NewId(), subject, JsonText(content), code, {}, ToIsoText(world.now), true};
    world.db.Run("INSERT INTO notifications (id, user, time, code, subject, content) VALUES (?, ?, ?, ?, ?, ?)",
                 notification.Id, user, world.now, code, subject, notification.Content);
    Wire::Envelope envelope;
    envelope.Notification = notification;
    world.pushes.push_back({user, ToJsonText(envelope)});
}

// If it waits and no socket listens, the gate puts it into world.unheard under the user, where a
// later one replaces it.
void PushToPhone(World& world, const QString& user, const Wire::Push& push, bool waits) {
    Wire::Envelope envelope;
    envelope.Notification = {NewId(), push.Title, JsonText(ToJson(push)), Wire::PushCode, {}, ToIsoText(world.now),
                             false};
    world.pushes.push_back({user, ToJsonText(envelope), waits});
}

void Stream(World& world, const QString& channel, int mode, const json::value& state) {
    Wire::Envelope envelope;
    envelope.StreamData = {{mode, channel, {}, {}}, JsonText(state)};
    world.pushes.push_back({channel, ToJsonText(envelope)});
}

// The newest first.
static Wire::Notifications ListNotifications(Call& call) {
    // A limit that is missing or unreadable reads as 0 and becomes 1; 500 becomes 100.
    const int limit = std::clamp(call.query.queryItemValue("limit").toInt(), 1, 100);
    Wire::Notifications list;
    for (const auto& [id, time, code, subject, content] : call.world.db.Rows<QString, Moment, int, QString, QString>(
             "SELECT id, time, code, subject, content FROM notifications WHERE user = ? ORDER BY time DESC, rowid DESC "
             "LIMIT ?",
             call.user, limit))
        list.List.push_back({id, subject, content, code, {}, ToIsoText(time), true});
    return list;
}

// Every web socket of a player hears what is meant for that player.
static void JoinUpdates(Call& call) {
    call.Listen(call.user);
    // Taken out, so it isn't told again at the next joining. Listen comes first, so that this
    // socket is among the listeners when the push goes out.
    if (const auto unheard = call.world.unheard.extract(call.user)) call.world.pushes.push_back(unheard.mapped());
}

void AddNotifications(Calls& calls) {
    calls.Table(
        "CREATE TABLE IF NOT EXISTS notifications (id TEXT NOT NULL, user TEXT NOT NULL REFERENCES users (id) "
        "ON DELETE CASCADE, time INTEGER NOT NULL, code INTEGER NOT NULL, subject TEXT NOT NULL, "
        "content TEXT NOT NULL)");
    calls.Table("CREATE INDEX IF NOT EXISTS notifications_of ON notifications (user, time)");
    calls.Add("GET /notifications", ListNotifications);
    calls.Add("POST /rpc/rpc_join_async_updator", JoinUpdates);
}
