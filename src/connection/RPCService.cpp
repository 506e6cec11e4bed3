/*
 * Keeps a session and a socket ready for the calls to the game server. Send makes sure of the
 * connection, makes the call and, on a 401, signs in again and repeats it once; DeleteAccount goes
 * the same way by itself, since its failures are thrown. Open is the one place that makes a
 * socket, and Listen passes what it receives to the brokers. HTTP calls and socket run on the same
 * current session, so a new session always means closing the old socket before opening another.
 */
#include "RPCService.h"

using namespace std::chrono_literals;

RPCService::RPCService(IGameServerSystem& gameServerSystem, IAuthenticator& authenticator, SessionStore& store,
                       const Clock& clock, IErrorNotice& notice,
                       Broker<ApiResponseExceptionEvent>& apiResponseExceptionPub,
                       Broker<NotificationMessage>& notificationMessagePublisher,
                       Broker<StreamEvent>& streamEventPublisher, const Broker<WifiConnectionStatusChanged>& connection)
    : gameServerSystem(gameServerSystem),
      authenticator(authenticator),
      store(store),
      clock(clock),
      notice(notice),
      apiResponseExceptionPub(apiResponseExceptionPub),
      notificationMessagePublisher(notificationMessagePublisher),
      streamEventPublisher(streamEventPublisher),
      refreshing(gameServerSystem.Client().SessionUpdated.Subscribe([this](auto&) { HandleRefresh().Detach(); })),
      losing(gameServerSystem.Client().SessionLost.Subscribe([this] { AskForRestart(); })),
      returning(connection.Subscribe([this](const auto& now) {
          // Until a socket has opened once, a network event doesn't connect by itself. A change
          // from one kind of network to another comes here too, and Open leaves a socket alone
          // that is still open.
          if (wasOpen && now.connectionLevel != UIConstants::ConnectionType::NoConnection) OpenAgain().Detach();
      })) {}

// Once, since every call from now on is refused.
void RPCService::AskForRestart() {
    // The flag falls again when a socket opens, so a later loss of the session is told anew.
    if (!std::exchange(askedForRestart, true)) notice.Show("Re-Authentication Failed. Please Restart the app");
}

// A refused session is renewed once for each call. If the server refuses the new one as well, that is its answer.
template <class T> Task<RPCService::Outcome<T>> RPCService::Send(std::function<Task<T>()> call) {
    // A 401 in the first round returns nothing, runs on to ReAuthenticate and comes round with
    // renewed set. In the second round each path returns, so the call is made at most twice.
    for (bool renewed = false;; renewed = true) {
        try {
            co_await Connect();
        } catch (const std::exception&) {
            Log.Error("RPCService:: Failed To Connect");
            // Neither result nor failure: the callers turn this into an empty optional rather than
            // an exception.
            co_return Outcome<T>();
        }
        try {
            co_return Outcome<T>{co_await call(), nullptr};
        } catch (const ServerError& error) {
            if (renewed || !error.IsUnauthorized()) {
                HandleApiResponseException(error);
                co_return Outcome<T>{{}, std::current_exception()};
            }
        } catch (const std::exception& error) {
            const auto failure = std::current_exception();
            Log.Error(Describe(failure));
            // Callers thus meet a ServerError whatever went wrong. The status -1 says that it
            // wasn't the server's refusal, and the first exception stays within as Inner.
            co_return Outcome<T>{{}, std::make_exception_ptr(ServerError(error.what(), -1, -1, failure))};
        }
        // Stands behind the handlers because C++ allows no co_await inside a catch block.
        co_await ReAuthenticate();
    }
}

// Only the broadcast is left out for that message; the caller still gets the failure through the
// Outcome.
void RPCService::HandleApiResponseException(const ServerError& error) {
    // Whoever buys something deals with this one.
    if (error.Message() != "insufficient currency") apiResponseExceptionPub.Publish({error.Message()});
}

// Sorts out the three cases: a failure is thrown again, a result is paired with its id, and a
// missing connection gives nullopt. An empty reply is still a reply.
std::optional<RpcReply> RPCService::ReplyOf(const QString& id, const Outcome<QByteArray>& outcome) {
    if (outcome.failure) std::rethrow_exception(outcome.failure);
    return outcome.result ? std::optional(RpcReply{id, *outcome.result}) : std::nullopt;
}

// The payload by its size alone: what the player sends is nobody else's business.
static void LogCall(const char* prefix, const QString& id, const QByteArray& payload) {
    Log.Debug(QString("%1%2 (%3 bytes)").arg(prefix, id).arg(payload.size()));
}

Task<std::optional<RpcReply>> RPCService::RpcAsync(QString id, QByteArray payload) {
    const auto outcome = co_await Send<QByteArray>([=, this] {
        LogCall("RPCService:: ", id, payload);
        // The session is read inside the lambda, so the repeated call runs on the one that
        // ReAuthenticate has set. Read outside, the refused session would be sent twice.
        return gameServerSystem.Client().Rpc(gameServerSystem.CurrentSession(), id, payload);
    });
    co_return ReplyOf(id, outcome);
}

Task<std::optional<RpcReply>> RPCService::SocketRpcAsync(QString id, QByteArray payload) {
    const auto outcome = co_await Send<QByteArray>([=, this] {
        LogCall("RPCService(SocketRPC):: ", id, payload);
        return SendOverSocket(id, payload);
    });
    co_return ReplyOf(id, outcome);
}

Task<QByteArray> RPCService::SendOverSocket(QString id, QByteArray payload) {
    const auto over = socket;  // stays until the reply, whatever becomes of the gateway's socket
    // A Disconnect may have cleared the socket since Send connected. This is no 401, so Send wraps
    // it with status -1 and doesn't sign in again.
    if (!over) throw std::runtime_error("The socket is closed.");
    const QString text = payload.isEmpty() ? "" : QString::fromUtf8(payload);  // the server wants a text in any case
    co_return (co_await over->RpcAsync(id, text)).Payload.toUtf8();
}

Task<std::optional<Wire::Users>> RPCService::GetUsersAsync(std::vector<QString> ids) {
    const auto outcome = co_await Send<Wire::Users>(
        [=, this] { return gameServerSystem.Client().GetUsers(gameServerSystem.CurrentSession(), ids); });
    // A failure and a missing connection both end as an empty optional here; Send has already told
    // of the failure.
    co_return outcome.result;
}

Task<QString> RPCService::Update(Wire::AccountUpdate update) {
    co_await gameServerSystem.Client().UpdateAccount(gameServerSystem.CurrentSession(), update);
    // Send needs a result to tell success from a missing connection.
    co_return "ok";
}

Task<std::optional<QString>> RPCService::UpdateUsersAsync(QString username, QString displayName, QString avatarUrl,
                                                          QString langTag, QString location, QString timezone) {
    const Wire::AccountUpdate update{username, displayName, avatarUrl, langTag, location, timezone};
    const auto outcome = co_await Send<QString>([=, this] { return Update(update); });
    // The caller gets "ok", the text of the failure, or nothing when there was no connection.
    co_return outcome.failure ? MessageOf(outcome.failure) : outcome.result;
}

Task<> RPCService::DeleteAccount() {
    try {
        co_await Connect();
    } catch (...) {
        Log.Error("Failed To Connect");
        throw;
    }
    Log.Error("Deleting the account.");
    try {
        co_await gameServerSystem.Client().DeleteAccount(gameServerSystem.CurrentSession());
        co_return;
    } catch (const ServerError& error) {
        // Only a 401 goes on to the new sign-in below. If the second attempt is refused too, that
        // goes to the caller.
        if (!error.IsUnauthorized()) throw;
    }
    co_await ReAuthenticate();
    Log.Error("Deleting the account took a new sign-in.");
    co_await gameServerSystem.Client().DeleteAccount(gameServerSystem.CurrentSession());
}

// Opens the socket unless it is open or opening. False when the server refuses the session; any other failure leaves
// the socket closed, and the next call tries again.
Task<bool> RPCService::Open() {
    // One that is still connecting counts as well, so calls that come meanwhile don't open a
    // second socket.
    if (socket && (socket->IsConnected() || socket->IsConnecting())) co_return true;
    Log.Info("Socket connecting.");
    const auto opening = gameServerSystem.Client().NewSocket(15s);
    // Set before the wait, so that overlapping calls find it. The local copy keeps this socket
    // alive until Connect is over, even if the member is replaced.
    socket = opening;
    // Before Connect, or the first events of the new socket would be missed.
    Listen(*opening);
    Log.Info("RPCService:: Attempting to connect to socket.");
    try {
        co_await opening->Connect(gameServerSystem.CurrentSession(), true, 30s);
    } catch (const ServerError& error) {
        // A 401 gives false, which makes Connect sign in again. A 503 gives true, since a new
        // session wouldn't help.
        co_return !error.IsUnauthorized();
    } catch (...) {
        Log.Error(Describe(std::current_exception()));
        co_return true;
    }
    askedForRestart = false;
    // The first opening only sets the flag. From the second on, listeners are told to move to the
    // new socket.
    if (std::exchange(wasOpen, true)) SocketReplaced.Raise();
    co_return true;
}

// The server also has news for a player who touches nothing, if need be for days. A new session opens the socket.
Task<> RPCService::OpenAgain() {
    // Once the player has been asked to restart, no renewal is tried.
    if (!co_await Open() && !askedForRestart)
        co_await gameServerSystem.Client().Renewed(gameServerSystem.CurrentSession());
}

void RPCService::Listen(IGameServerSocket& to) {
    // Ends the subscriptions to the socket before, so that its late events aren't published beside
    // those of the new one.
    listening.Clear();
    listening += to.Connected.Subscribe([] { Log.Info("Socket connected."); });
    listening += to.Closed.Subscribe([] { Log.Info("Socket closed."); });
    listening += to.ReceivedError.Subscribe([](const std::exception_ptr& error) { Log.Info(Describe(error)); });
    listening += to.ReceivedNotification.Subscribe([this](const Wire::Notification& received) {
        Log.Info("Received: " + received.Subject + " - " + received.Content + "- TIME: " + received.CreateTime);
        notificationMessagePublisher.Publish({received.Code, received.Content, received.CreateTime, received.Id,
                                              received.Persistent, received.SenderId, received.Subject});
    });
    listening += to.ReceivedStreamState.Subscribe([this](const Wire::StreamData& received) {
        const auto& stream = received.Stream;
        // A subscriber that throws must not break off the socket's own work, so the failure ends
        // here in the log.
        try {
            Log.Info(QString("Stream| Subject:%1 | Mode:%2 | Descriptor:%3 | Label:%4 ")
                         .arg(stream.Subject, QString::number(stream.Mode), stream.Descriptor, stream.Label));
            streamEventPublisher.Publish({stream.Mode, received.Data, stream.Subject});
        } catch (...) {
            Log.Error(Describe(std::current_exception()));
            Log.Error(QString("while a stream state of mode %1 was published").arg(stream.Mode));
        }
    });
    listening += to.ReceivedStreamPresence.Subscribe([](auto&) { Log.Info("Stream Presence"); });
}

// Coming back doesn't mean that the socket is open: Open gives true for failures other than a 401,
// and calls over HTTP go ahead without it.
Task<> RPCService::Connect() {
    if (co_await Open()) co_return;
    co_await ReAuthenticate();
    // If the sign-in has opened the socket already, this returns at once.
    co_await Open();
}

Task<> RPCService::Disconnect() {
    const auto closing = socket;
    if (!closing || !(closing->IsConnected() || closing->IsConnecting())) {
        Log.Info("Socket already disconnected.");
        socket = nullptr;
        co_return;
    }
    co_await closing->Close();
    Log.Info("Socket disconnected.");
    if (socket == closing) socket = nullptr;  // or a call has opened a new one meanwhile
}

Task<> RPCService::HandleRefresh() {
    if (!gameServerSystem.IsInitialized()) {
        socket = nullptr;
        co_return;
    }
    // Calls may wait for one that is just opening. If the server refuses its session, they sign in again.
    if (socket && socket->IsConnecting()) co_return;
    // The open socket still runs on the old session. Without closing it first, Open would find it
    // connected and leave it.
    co_await Disconnect();
    co_await Connect();
}

Task<> RPCService::ReAuthenticate() {
    Log.Info("RPCService:: Re-authenticating session.");
    auto session = co_await authenticator.Authorizer(&gameServerSystem);
    // Returns as usual, so Send still repeats the call on the old session and passes on that
    // answer.
    if (!session) co_return AskForRestart();
    // What the authenticator gives may be near its end already, so it is exchanged before anything
    // runs on it.
    if (session->IsDueForRenewal(clock.Now())) {
        Log.Info("RPCService:: Refreshing session as its expired.");
        session = co_await gameServerSystem.Client().RefreshSession(*session);
    }
    // Before the socket and the repeated call, which run on the current session.
    gameServerSystem.SetSession(*session);
    co_await Disconnect();
    co_await Open();
    co_await gameServerSystem.Refresh();
    // Comes last, so a session is saved only after the game server's Refresh has gone through
    // without throwing.
    store.Save(*session);
    Log.Info("RPCService:: Re-Authenticating completed.");
}
