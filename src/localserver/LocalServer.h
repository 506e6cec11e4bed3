// The game server for one machine. It runs on a thread of its own, keeps its world in the data folder and is reached
// only over loopback, as a remote one would be.
#pragma once

#include "files.h"
#include "moment.h"

#include <functional>
#include <future>
#include <memory>

class World;
struct Machine;

// What sign-in asks for: also the games of others, who join the world, know it.
inline constexpr char LocalServerKey[] = "goalward-1";

struct ServerAddress {
    QString http;    // "http://127.0.0.1:PORT"; the REST API lies under "/api", the data packs under "/datapacks/"
    QString socket;  // "ws://127.0.0.1:PORT", at the same port
    QString key = LocalServerKey;
};

class LocalServer {
public:
    // A season has ten days. Whoever wants to see one in minutes begins a world with shorter ones; whatever takes its
    // time takes less of it there, and testers' calls are let through.
    explicit LocalServer(DataFolder folder, Span day = std::chrono::hours(24));
    ~LocalServer();

    // Whether the world is open, or turned out not to open.
    bool IsReady() const { return address.wait_for(std::chrono::seconds(0)) == std::future_status::ready; }
    // Waits until it is; fails if it can't be opened.
    const ServerAddress& Address() const { return address.get(); }
    // How far the world is ahead of the machine's clock, which may have been put back.
    Span Ahead();
    // Keeps a damaged world under another name, so that the next server begins a new one.
    static void SetAside(const DataFolder& folder);

    // For tests. Each is in force when it returns.
    void SetClock(Moment now);  // sessions age with it
    void SetSpeed(double times);
    // What happens to the next call whose path contains the text.
    void RefuseNext(int status, const QString& message, const QString& path = {});
    void DelayNext(Span delay, const QString& path = {});
    void DropSockets();
    void EndSessions();  // their refresh tokens live on
    void SetSessionLifetime(Span lifetime);
    void SetFlag(const QString& name, const QString& value);  // of live-ops
    void SetFeature(const QString& name, bool on);            // "DebugTabsEnabled" lets testers' calls through
    // Both reach the player's open web sockets; a notification is kept as well. Content and state are JSON.
    void SendNotification(const QString& user, int code, const QString& subject, const QByteArray& content);
    void SendStream(const QString& user, int mode, const QByteArray& state);
    // Anything else that may happen in a world.
    void Change(const std::function<void(World&)>& happen);

private:
    void Do(const std::function<void(Machine&)>& work);

    class Inside;
    std::unique_ptr<Inside> inside;
    std::shared_future<ServerAddress> address;
};
