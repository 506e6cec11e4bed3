/*
 * Hands out tokens in pairs, one for calls and one for refreshing, and finds the user who belongs
 * to a token. What counts is the row under the token's hash, with its kind and its end; the claims
 * inside the token are never read back here. Each call let in by a session token may also note the
 * visit, from which IsAway judges.
 */
#include "calls/Sessions.h"

#include <QCryptographicHash>
#include <QRandomGenerator>

// Neither half of a token can contain a dot in this alphabet, so the dot between them is
// unambiguous.
static constexpr auto forAddresses = QByteArray::Base64UrlEncoding | QByteArray::OmitTrailingEquals;

static QByteArray Hash(const QByteArray& token) { return QCryptographicHash::hash(token, QCryptographicHash::Sha256); }

// Claims, a dot and 32 random bytes, which make 43 characters. The random part keeps two tokens of
// the same user and second apart; the hash is the primary key, so equal ones would fail to be
// stored.
static QString NewToken(World& world, const QString& user, const QString& name, bool refresh) {
    const Moment end = world.now + (refresh ? world.refreshLifetime : world.sessionLifetime);
    quint32 secret[8];
    QRandomGenerator::system()->fillRange(secret);
    const QByteArray token = ToJsonText(Wire::TokenClaims{user, name, ToUnixSeconds(end)}).toBase64(forAddresses) +
                             '.' + QByteArray(reinterpret_cast<char*>(secret), sizeof secret).toBase64(forAddresses);
    world.db.Run("INSERT INTO sessions (hash, user, refresh, ends) VALUES (?, ?, ?, ?)", Hash(token), user, refresh,
                 end);
    return token;
}

// The kind must match: a refresh token opens no call, and a session token refreshes nothing. At
// the very moment of its end a token is already over.
static std::optional<QString> Holder(World& world, const QByteArray& token, bool refresh) {
    return world.db.Value<QString>("SELECT user FROM sessions WHERE hash = ? AND refresh = ? AND ends > ?", Hash(token),
                                   refresh, world.now);
}

Wire::Session StartSession(World& world, const QString& user) {
    world.db.Run("DELETE FROM sessions WHERE ends <= ?", world.now);
    const auto name = world.db.Value<QString>("SELECT username FROM users WHERE id = ?", user).value();
    return {NewToken(world, user, name, false), NewToken(world, user, name, true)};
}

// The visit is rewritten only when the noted one is older than an eighth of a day: with 24 hours,
// after more than 3. So the noted time can lag behind the last call by that much.
QString WhoseSession(World& world, const QByteArray& token) {
    const auto user = Holder(world, token, false);
    if (!user) throw Refusal(401, "the session is over");
    // Not at every call, since each time it has to reach the disk.
    world.db.Run(
        "INSERT INTO visits (user, seen) VALUES (?, ?) ON CONFLICT DO UPDATE SET seen = excluded.seen WHERE seen < ?",
        *user, world.now, world.now - world.day / 8);
    return *user;
}

bool IsAway(World& world, const QString& user) {
    // Who has no noted visit counts as away, too.
    return !world.db.Value<int>("SELECT 1 FROM visits WHERE user = ? AND seen > ?", user, world.now - 2 * world.day);
}

void EndSessions(World& world) { world.db.Run("DELETE FROM sessions WHERE refresh = 0"); }

static Wire::Session Refresh(Call& call, const Wire::RefreshSession& old) {
    const auto user = Holder(call.world, old.RefreshToken.toUtf8(), true);
    if (!user) throw Refusal(401, "the refresh token is over");
    return StartSession(call.world, *user);
}

// A new id at each opening tells two sockets of one user apart.
static Wire::Presence OpenSocket(Call& call) {
    return {call.user, NewId(),
            call.world.db.Value<QString>("SELECT username FROM users WHERE id = ?", call.user).value()};
}

void AddSessions(Calls& calls) {
    calls.Table(
        "CREATE TABLE IF NOT EXISTS sessions (hash BLOB PRIMARY KEY, user TEXT NOT NULL REFERENCES users (id) "
        "ON DELETE CASCADE, refresh INTEGER NOT NULL, ends INTEGER NOT NULL) WITHOUT ROWID");
    calls.Table(
        "CREATE TABLE IF NOT EXISTS visits (user TEXT PRIMARY KEY REFERENCES users (id) ON DELETE CASCADE, "
        "seen INTEGER NOT NULL) WITHOUT ROWID");
    // Behind the server key and not a session, since the session token may be over by now; the
    // refresh token comes in the body.
    calls.Add("POST /account/refresh", Refresh, Door::ServerKey);
    calls.Add("POST /socket/open", OpenSocket);
}
