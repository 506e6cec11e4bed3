/*
 * Measures what the game's client adds to a remote call: a series through GameServerClient beside
 * as many plain posts to the same procedure of the same local server. Either side waits for an
 * answer before it sends the next request. The client has to sign in first, because the bare
 * requests carry its session's token.
 */
#include "GameServerClient.h"
#include "LocalServer.h"
#include "ratio.h"

#include <QEventLoop>
#include <QNetworkReply>
#include <QTemporaryDir>

namespace {

constexpr int calls = 100;

Task<> CallInARow(GameServerClient* client, Session session, QEventLoop* until) {
    // Awaited one by one, so the calls never overlap, just as in RequestInARow.
    for (int i = 0; i < calls; ++i) co_await client->Rpc(session, "rpc_get_facilities_data", {});
    until->quit();
}

void RequestInARow(QNetworkAccessManager& network, const QNetworkRequest& request) {
    QEventLoop until;
    for (int i = 0; i < calls; ++i) {
        // The reply belongs to the caller and is freed each round. Connecting after the post is
        // early enough, as the signal comes through the event loop that starts below.
        const std::unique_ptr<QNetworkReply> reply(network.post(request, QByteArray()));
        QObject::connect(reply.get(), &QNetworkReply::finished, &until, &QEventLoop::quit);
        until.exec();
        benchmark::DoNotOptimize(reply->readAll());
    }
}

// 100 of each over loopback, with the game's frames running beside them. At most 2.
void RemoteProceduresToBareRequests(benchmark::State& state) {
    const QTemporaryDir folder;
    const LocalServer server(DataFolder{folder.path()});
    const GameServerSettings settings{server.Address().http, server.Address().socket, server.Address().key.toUtf8()};
    MainLoop loop;
    const FrameSource frames(loop);
    GameServerClient client(loop, settings);

    std::optional<Session> session;
    QEventLoop signingIn;
    // Captures nothing and takes pointers instead: a coroutine keeps its parameters, but not the
    // lambda object that captures live in.
    const auto signIn = [](GameServerClient* client, std::optional<Session>* session, QEventLoop* until) -> Task<> {
        *session = co_await client->AuthenticateDevice("bench", true, {});
        until->quit();
    };
    signIn(&client, &session, &signingIn).Detach();
    // Returns once the session is set, which the header below reads without a check.
    signingIn.exec();

    QNetworkAccessManager network;
    QNetworkRequest request(settings.address.resolved(QUrl("/rpc/rpc_get_facilities_data")));
    request.setHeader(QNetworkRequest::ContentTypeHeader, "application/json");
    request.setRawHeader("Authorization", "Bearer " + session->Token().toUtf8());
    CompareTimes(
        state,
        [&] {
            QEventLoop until;
            CallInARow(&client, *session, &until).Detach();
            until.exec();
        },
        [&] { RequestInARow(network, request); });
    // Ended while the loop and the server that the client works with still exist.
    client.EndTasks();
}
BENCHMARK(RemoteProceduresToBareRequests)->Iterations(10)->Unit(benchmark::kMillisecond);

}  // namespace

int main(int count, char** arguments) {
    const QCoreApplication application(count, arguments);
    benchmark::Initialize(&count, arguments);
    benchmark::RunSpecifiedBenchmarks();
}
