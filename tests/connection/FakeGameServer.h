// A game server that notes what it is asked, and refuses what a test wants refused.
#pragma once

#include "IAuthenticator.h"
#include "IGameServerSystem.h"
#include "testing.h"

// Makes a session out of token text, the way a stored one is read back, so its user and its end
// come from the claims. The lifetime counts from now, and a short one gives a session that is due
// for renewal.
inline Session MakeSession(const QString& user, std::chrono::seconds lifetime = std::chrono::hours(48)) {
    const auto token = [&](const char* kind) {
        const qint64 end = ToUnixSeconds(Clock().Now() + lifetime);
        const auto claims = ToJsonText(Wire::TokenClaims{user, user + "'s name", end});
        // The claims come first, in URL-safe base64 without padding, and the kind follows the dot,
        // which tells the session token from the refresh token.
        return QString::fromUtf8(claims.toBase64(QByteArray::Base64UrlEncoding | QByteArray::OmitTrailingEquals)) +
               "." + kind;
    };
    return Session::Restore(token("session"), token("refresh")).value();
}

// Every call is noted with its name and the user whose session it came with.
class FakeGameServer : public IGameServerClient, public IGameServerSystem, public TaskOwner {
public:
    // In order of arrival, refused calls included, each as its name and what came with it, such as
    // "LinkDevice platform".
    QStringList calls;
    // What happens to the next calls of a name, one each.
    void Fail(const QString& call, std::exception_ptr why) { failures.push_back({call, why}); }
    // The status and code travel in the ServerError, for callers that decide by them.
    void Refuse(const QString& call, const QString& message, int status = 400, int code = -1) {
        Fail(call, std::make_exception_ptr(ServerError(message, status, code)));
    }
    // Notes the call first and looks for a failure afterwards, so a refused call is on the list
    // too. Failures are matched by the bare name, without the user, and the oldest one goes first.
    // With LinkDevice, UnlinkDevice, LinkDevice waiting, the first LinkDevice takes the first
    // entry and the next LinkDevice the last.
    void Note(const QString& call, const QString& with = {}) {
        calls += with.isEmpty() ? call : call + " " + with;
        const auto failure = std::ranges::find_if(failures, [&](auto& f) { return f.first == call; });
        if (failure == failures.end()) return;
        // Copied out first, because erasing the entry ends the iterator's use.
        const auto why = failure->second;
        failures.erase(failure);
        std::rethrow_exception(why);
    }
    // The same account for every session that asks. Tests fill it in to say which devices and
    // which player are linked already; the linking calls below don't change it.
    Wire::Account account;

    // Each way to a session gives its own user name, so later calls on the list show where their
    // session came from. A failure is thrown inside the coroutine and so reaches whoever awaits
    // the task.
    Task<Session> AuthenticateDevice(QString id, bool, OrderedMap<QString, QString>) override {
        Note("AuthenticateDevice", id);
        co_return MakeSession("device");
    }
    Task<Session> AuthenticatePlatform(QString, QString, bool) override {
        Note("AuthenticatePlatform");
        co_return MakeSession("platform");
    }
    // Only returns the new session; the server's current one stays until someone sets it.
    Task<Session> RefreshSession(Session session) override {
        Note("RefreshSession", session.UserId());
        co_return MakeSession("renewed");
    }
    // Listeners hear of the new session before it becomes the current one, so they have to take it
    // from the event and not from CurrentSession. If the refresh is refused, neither step happens
    // and the old session stays.
    Task<Session> Renewed(Session refused) override {
        const Session renewed = co_await RefreshSession(refused);
        SessionUpdated.Raise(renewed);
        SetSession(renewed);
        co_return renewed;
    }
    Task<Wire::Account> GetAccount(Session session) override {
        Note("GetAccount", session.UserId());
        co_return account;
    }
    Task<> UpdateAccount(Session session, Wire::AccountUpdate update) override {
        // The name is noted as well, as in "UpdateAccount device Manager".
        Note("UpdateAccount", session.UserId() + " " + update.DisplayName);
        co_return;
    }
    Task<> DeleteAccount(Session session) override { return Do("DeleteAccount", session); }
    Task<> LinkDevice(Session session, QString) override { return Do("LinkDevice", session); }
    Task<> UnlinkDevice(Session session, QString) override { return Do("UnlinkDevice", session); }
    Task<> LinkPlatform(Session session, QString) override { return Do("LinkPlatform", session); }
    Task<> UnlinkPlatform(Session session, QString) override { return Do("UnlinkPlatform", session); }
    Task<Wire::Users> GetUsers(Session session, std::vector<QString> ids) override {
        Note("GetUsers", session.UserId());
        Wire::Users users;
        // Answers for the first id alone, however many were asked for, and throws if there is
        // none.
        users.List.emplace_back().Id = ids.at(0);
        co_return users;
    }
    Task<QByteArray> Rpc(Session session, QString, QByteArray payload) override {
        Note("Rpc", session.UserId());
        // Sends the payload back, so a caller can check that it arrived. The method's name is not
        // noted.
        co_return "reply to " + payload;
    }
    Task<QByteArray> Post(Session, QString path, QByteArray) override {
        Note("Post", path);
        co_return "{}";
    }
    Task<Wire::Notifications> ListNotifications(Session, int) override { co_return Wire::Notifications(); }
    Task<Wire::Matches> ListMatches(Session, int, int, int) override { co_return Wire::Matches(); }

    // Writes to the server's own list, so a test can check the order of socket calls and other
    // calls together. It keeps a plain reference, so the server has to outlive it.
    class Socket : public IGameServerSocket, public TaskOwner {
    public:
        explicit Socket(FakeGameServer& server) : server(server) {}
        bool IsConnected() const override { return connected; }
        bool IsConnecting() const override { return false; }
        Task<> Connect(Session session, bool, std::chrono::seconds) override {
            server.Note("Connect", session.UserId());
            // Set after the note, so a refused Connect leaves the socket closed. Close works the
            // same way, and a refused one leaves it connected.
            connected = true;
            co_return;
        }
        Task<> Close() override {
            server.Note("Close");
            connected = false;
            co_return;
        }
        Task<Wire::Rpc> RpcAsync(QString id, QString payload) override {
            // A null payload is noted as "SocketRpc nothing". The call is answered whether or not
            // the socket is connected.
            server.Note("SocketRpc", payload.isNull() ? "nothing" : payload);
            co_return Wire::Rpc{id, "reply"};
        }
        Task<Wire::Match> JoinMatch(QString) override { co_return Wire::Match(); }
        Task<> LeaveMatch(QString) override { co_return; }
        Task<> SendMatchState(QString, qint64, QString) override { co_return; }

        // Public, so that a test can break the connection without a call to Close.
        bool connected = false;

    private:
        FakeGameServer& server;
    };
    // A new socket each time; the server keeps no hold on it.
    std::shared_ptr<IGameServerSocket> NewSocket(std::chrono::seconds) override { return MakeOwner<Socket>(*this); }

    IGameServerClient& Client() override { return *this; }
    const Session& CurrentSession() const override { return session; }
    void SetSession(const Session& next) override { session = next; }
    bool IsInitialized() const override { return true; }
    Task<> Initialize() override { co_return; }
    // Noted with the current session's user, which is "player" until SetSession is called.
    Task<> Refresh() override { return Do("Refresh", session); }
    const Wire::Account& Account() const override { return account; }

private:
    // The session is taken by value, so the coroutine has its own copy. The name is a bare pointer
    // and has to be a literal, as it is in all the calls above.
    Task<> Do(const char* call, Session with) {
        Note(call, with.UserId());
        co_return;
    }
    Session session = MakeSession("player");
    std::vector<std::pair<QString, std::exception_ptr>> failures;
};
