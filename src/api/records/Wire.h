// The wire between the game and its game server: paths, headers and records that both sides share.
//
// HTTP, bodies in JSON. Every path asks for "Authorization: Bearer TOKEN" but the three that give a session, which ask
// for "Server-Key: KEY" instead. A refusal has a status of 400 or above and the body Error.
//
//   POST   /account/authenticate/device    AuthenticateDevice    -> Session
//   POST   /account/authenticate/platform  AuthenticatePlatform  -> Session
//   POST   /account/refresh                RefreshSession        -> Session; refused once the refresh token is over
//   GET    /account                                              -> Account
//   PUT    /account                        AccountUpdate         -> nothing
//   DELETE /account                                              -> nothing
//   POST   /account/link/device            DeviceLink            -> nothing; refused when another account has it
//   POST   /account/link/platform          PlatformLink          -> nothing; the same
//   POST   /account/unlink/device          DeviceLink            -> nothing
//   POST   /account/unlink/platform        PlatformLink          -> nothing
//   POST   /users                          UserQuery             -> Users
//   GET    /notifications?limit=15                               -> Notifications
//   GET    /matches?limit=10&min_size=2&max_size=10              -> Matches
//   POST   /rpc/ID                         the payload's text    -> the reply's text, both JSON or empty
//   POST   /meta/SYSTEM/OPERATION          see MetaGame.h
//   POST   /liveops/authenticate           Properties            -> nothing
//   POST   /liveops/properties             Properties            -> nothing
//   POST   /liveops/flags                  FlagQuery             -> Flags
//   POST   /feedback                       FeedbackReport        -> nothing
//
// The game's REST API lies beside them, under /api/.
//
// Web socket: opened with the same Authorization header at an address that ends in "?online=true&lang=en". Each text
// message is one Envelope. The server's first one is "ready" or "error" with the HTTP status that a call would get,
// such as 401, after which it closes. A request carries a "cid" that its reply repeats.
//
//   rpc          -> rpc or error
//   match_join   -> match or error
//   match_leave  -> an envelope with the cid alone, or error
//   match_data      no reply; the server sends it as well
//   notification, stream_data, stream_presence, match_presence, matchmaker: from the server only
#pragma once

#include "json.h"

namespace Wire {

inline constexpr char ServerKeyHeader[] = "Server-Key";
// The largest message that the game accepts on its web socket, in bytes.
inline constexpr int LargestMessage = 262144;

// Status codes in the body of a refusal, as far as the game looks at them.
enum class Code : qint32 { None = -1, NotFound = 5, AlreadyExists = 6, PermissionDenied = 7, Unauthenticated = 16 };

struct Error {
    qint32 Code = -1;
    QString Message;
    template <class V> void Fields(V& v) { v("code", Code), v("message", Message); }
};

// A token is two parts joined by a dot: TokenClaims as JSON in Base64 for addresses, without padding, and a signature
// that only the server reads. Both tokens have the same form. Refreshing leaves the old tokens alive until they expire,
// so that a reply that got lost does no harm.
struct TokenClaims {
    QString UserId, Username;
    qint64 Expires = 0;  // Unix seconds
    template <class V> void Fields(V& v) { v("uid", UserId), v("usn", Username), v("exp", Expires); }
};
struct Session {
    QString Token, RefreshToken;
    template <class V> void Fields(V& v) { v("token", Token), v("refresh_token", RefreshToken); }
};

struct AuthenticateDevice {
    QString Id;
    bool Create = true;
    OrderedMap<QString, QString> Vars;  // DeviceOS, DeviceModel, GameVersion
    template <class V> void Fields(V& v) { v("id", Id), v("create", Create), v("vars", Vars); }
};
// Refused when no account exists and none is to be made. The local server takes what stands before the token's first
// dot for the platform's player.
struct AuthenticatePlatform {
    QString Token, Username;
    bool Create = false;
    template <class V> void Fields(V& v) { v("token", Token), v("username", Username), v("create", Create); }
};
struct RefreshSession {
    QString RefreshToken;
    template <class V> void Fields(V& v) { v("refresh_token", RefreshToken); }
};

struct User {
    QString Id, Username, DisplayName, LangTag;
    QString CreateTime;  // ISO 8601
    QString Metadata;    // JSON: homeKitId, awayKitId, badgeId, clubName, premiumBattlePass
    QString PlatformId;  // the games platform's id of its player, only in one's own account
    template <class V> void Fields(V& v) {
        v("id", Id), v("username", Username), v("display_name", DisplayName), v("lang_tag", LangTag);
        v("create_time", CreateTime), v("metadata", Metadata), v("platform_id", PlatformId, OmitNull);
    }
};
struct Device {
    QString Id;
    template <class V> void Fields(V& v) { v("id", Id); }
};
struct Account {
    Wire::User User;
    std::vector<Device> Devices;
    template <class V> void Fields(V& v) { v("user", User), v("devices", Devices); }
};
// What is null stays as it is.
struct AccountUpdate {
    QString Username, DisplayName, AvatarUrl, LangTag, Location, Timezone;
    template <class V> void Fields(V& v) {
        v("username", Username, OmitNull), v("display_name", DisplayName, OmitNull);
        v("avatar_url", AvatarUrl, OmitNull), v("lang_tag", LangTag, OmitNull);
        v("location", Location, OmitNull), v("timezone", Timezone, OmitNull);
    }
};
struct DeviceLink {
    QString Id;
    template <class V> void Fields(V& v) { v("id", Id); }
};
struct PlatformLink {
    QString Token;
    template <class V> void Fields(V& v) { v("token", Token); }
};
struct UserQuery {
    std::vector<QString> Ids;
    template <class V> void Fields(V& v) { v("ids", Ids); }
};
struct Users {
    std::vector<User> List;
    template <class V> void Fields(V& v) { v("users", List); }
};

struct Notification {
    QString Id, Subject;
    QString Content;  // JSON
    qint32 Code = 0;
    QString SenderId;
    QString CreateTime;  // ISO 8601
    bool Persistent = false;
    template <class V> void Fields(V& v) {
        v("id", Id), v("subject", Subject), v("content", Content), v("code", Code), v("sender_id", SenderId);
        v("create_time", CreateTime), v("persistent", Persistent);
    }
};
// A notification of this code is a push: where there is no push service, the socket brings it.
inline constexpr qint32 PushCode = 900;
struct Push {
    QString Title, Body;                    // keys of texts, which Data fills in
    OrderedMap<QString, json::value> Data;  // "type": 1 before a match, 2 after it; "metadata": {"FixtureId": 7}
    template <class V> void Fields(V& v) { v("title", Title), v("body", Body), v("data", Data); }
};

struct Notifications {
    std::vector<Notification> List;
    QString Cursor;
    template <class V> void Fields(V& v) { v("notifications", List), v("cursor", Cursor); }
};

// What went wrong for a player, told to those who make the game.
struct FeedbackReport {
    QString Title, Summary;
    OrderedMap<QString, OrderedMap<QString, QString>> Sections;  // facts of the game and its machine
    template <class V> void Fields(V& v) { v("title", Title), v("summary", Summary), v("sections", Sections); }
};

// Live-ops. Setting properties asks for no reply; "recompute" makes the flags follow them at once.
struct Properties {
    OrderedMap<QString, QString> Default, Custom;
    bool Recompute = false;
    template <class V> void Fields(V& v) { v("default", Default), v("custom", Custom), v("recompute", Recompute); }
};
struct FlagQuery {
    std::vector<QString> Names;
    template <class V> void Fields(V& v) { v("names", Names); }
};
// A value is always a text, and null when the flag has none. Unknown flags are left out of the reply.
struct Flag {
    QString Name, Value;
    template <class V> void Fields(V& v) { v("name", Name), v("value", Value); }
};
struct Flags {
    std::vector<Flag> List;
    template <class V> void Fields(V& v) { v("flags", List); }
};

// The web socket's messages.
struct Nothing {
    template <class V> void Fields(V&) {}
};
struct SocketError {
    qint64 Status = -1;  // as in HTTP
    qint32 Code = -1;
    QString Message;
    template <class V> void Fields(V& v) { v("status", Status), v("code", Code), v("message", Message); }
};
struct Rpc {
    QString Id;
    QString Payload;  // JSON text or empty
    template <class V> void Fields(V& v) { v("id", Id), v("payload", Payload); }
};
struct Presence {
    QString UserId, SessionId, Username;
    template <class V> void Fields(V& v) { v("user_id", UserId), v("session_id", SessionId), v("username", Username); }
};
struct Stream {
    qint32 Mode = 0;  // 40 news, 50 auctions and experience
    QString Subject, Descriptor, Label;
    template <class V> void Fields(V& v) {
        v("mode", Mode), v("subject", Subject), v("descriptor", Descriptor), v("label", Label);
    }
};
struct StreamData {
    Wire::Stream Stream;
    QString Data;
    template <class V> void Fields(V& v) { v("stream", Stream), v("data", Data); }
};
struct StreamPresence {
    Wire::Stream Stream;
    std::vector<Presence> Joins, Leaves;
    template <class V> void Fields(V& v) { v("stream", Stream), v("joins", Joins), v("leaves", Leaves); }
};
struct MatchId {
    QString Id;
    template <class V> void Fields(V& v) { v("match_id", Id); }
};
struct Match {
    QString Id, Label;
    qint32 Size = 0;
    std::vector<Presence> Presences;
    Presence Self;
    template <class V> void Fields(V& v) {
        v("match_id", Id), v("label", Label), v("size", Size), v("presences", Presences), v("self", Self);
    }
};
struct Matches {
    std::vector<Match> List;
    template <class V> void Fields(V& v) { v("matches", List); }
};
struct MatchData {
    QString MatchId;
    qint64 OpCode = 0;
    QString Data;                    // JSON
    std::optional<Presence> Sender;  // none when it is the match itself
    template <class V> void Fields(V& v) {
        v("match_id", MatchId), v("op_code", OpCode), v("data", Data), v("sender", Sender, OmitNull);
    }
};
struct MatchPresence {
    QString MatchId;
    std::vector<Presence> Joins, Leaves;
    template <class V> void Fields(V& v) { v("match_id", MatchId), v("joins", Joins), v("leaves", Leaves); }
};
struct MatchmakerMatched {
    QString Ticket, MatchId;
    template <class V> void Fields(V& v) { v("ticket", Ticket), v("match_id", MatchId); }
};

// Besides the cid exactly one field is set, or none.
struct Envelope {
    QString Cid;
    std::optional<Nothing> Ready;
    std::optional<SocketError> Error;
    std::optional<Wire::Rpc> Rpc;
    std::optional<Wire::Notification> Notification;
    std::optional<Wire::StreamData> StreamData;
    std::optional<Wire::StreamPresence> StreamPresence;
    std::optional<MatchId> MatchJoin, MatchLeave;
    std::optional<Wire::Match> Match;
    std::optional<Wire::MatchData> MatchData;
    std::optional<Wire::MatchPresence> MatchPresence;
    std::optional<MatchmakerMatched> Matchmaker;
    template <class V> void Fields(V& v) {
        v("cid", Cid, OmitNull), v("ready", Ready, OmitNull), v("error", Error, OmitNull), v("rpc", Rpc, OmitNull);
        v("notification", Notification, OmitNull), v("stream_data", StreamData, OmitNull);
        v("stream_presence", StreamPresence, OmitNull), v("match_join", MatchJoin, OmitNull);
        v("match_leave", MatchLeave, OmitNull), v("match", Match, OmitNull), v("match_data", MatchData, OmitNull);
        v("match_presence", MatchPresence, OmitNull), v("matchmaker", Matchmaker, OmitNull);
    }
};

}  // namespace Wire
