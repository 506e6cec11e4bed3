/*
 * Runs the whole server on a thread of its own and lets other threads reach it. Inside is that
 * thread: it builds a Machine, which joins world, calls, desk and gate, reports the address
 * through a promise and then serves its event loop. The public methods wait for the address, then
 * have their work done on the server's thread between two calls, so the world needs no locks.
 * Failures travel back to the caller, from the start as well as from later work.
 */
#include "LocalServer.h"

#include "calls/Answers.h"
#include "calls/Gate.h"
#include "calls/LiveOps.h"
#include "calls/News.h"
#include "calls/Notifications.h"
#include "calls/Sessions.h"
#include "clubs/Boosts.h"
#include "clubs/Careers.h"
#include "clubs/Clubs.h"
#include "clubs/DataPacks.h"
#include "clubs/Facilities.h"
#include "clubs/Finances.h"
#include "clubs/Players.h"
#include "clubs/Squads.h"
#include "clubs/Training.h"
#include "log.h"
#include "managers/Accounts.h"
#include "managers/Feedback.h"
#include "managers/Inventory.h"
#include "managers/Managers.h"
#include "managers/Store.h"
#include "managers/Tutorials.h"
#include "managers/Wallet.h"
#include "market/Auctions.h"
#include "market/Market.h"
#include "prizes/Achievements.h"
#include "prizes/Leaderboards.h"
#include "prizes/Streaks.h"
#include "season/GameWorld.h"
#include "season/Leagues.h"
#include "season/LiveMatch.h"
#include "season/MatchDay.h"
#include "season/Statistics.h"

#include <QThread>
#include <QTimer>

// All that lives on the server's own thread.
struct Machine : QObject {
    // The Add functions only register; Open comes after all of them, so that it knows every table
    // and every step of the opening. The address is set before it, and the pulse starts last, when
    // the world has been opened.
    Machine(const DataFolder& folder, Span day)
        : world(folder, day), desk(world, calls, LocalServerKey), gate(world, desk) {
        AddAccounts(calls);
        AddSessions(calls);
        AddAnswers(calls);
        AddWallet(calls);
        AddInventory(calls);
        AddStore(calls);
        AddFacilities(calls);
        AddAchievements(calls);
        AddStreaks(calls);
        AddTutorials(calls);
        AddLeaderboards(calls);
        AddNotifications(calls);
        AddNews(calls);
        AddLiveOps(calls);
        AddManagers(calls);
        AddDataPacks(calls);
        AddClubs(calls);
        AddPlayers(calls);
        AddSquads(calls);
        AddLeagues(calls);
        AddGameWorld(calls);
        AddStatistics(calls);
        AddMatchDay(calls);
        AddLiveMatches(calls);
        AddBoosts(calls);
        AddCareers(calls);
        AddTraining(calls);
        AddFeedback(calls);
        AddMarket(calls);
        AddAuctions(calls);
        AddFinances(calls);
        world.address = Address().http;
        calls.Open(world);
        CatchUp(std::chrono::seconds(5));  // what is due after a night is done before anybody sees the world
        Log.Info("Others on this machine join this world with --server " + world.address);
        // Time passes even when nobody asks.
        connect(&pulse, &QTimer::timeout, this, [this] {
            // An empty change is enough to let the world do what is due.
            world.Change([] {});
            // At 0 the timer fires whenever the loop has nothing else to do, so a world that is
            // behind catches up in small steps and still answers calls.
            pulse.setInterval(world.isBehind ? 0 : beat);
        });
        SetSpeed(1);
    }
    void SetSpeed(double times) {
        world.clock.SetSpeed(times);
        // At normal speed or slower the pulse beats once in 1000 ms, at 20 times in 50 ms, and
        // from 100 times on in 10 ms, never faster.
        beat = int(1000 / std::clamp(times, 1.0, 100.0));
        pulse.start(beat);
    }
    // Lets happen what is due, or as much of it as there is time for.
    void CatchUp(Span patience) {
        const QDeadlineTimer end(patience);
        // Runs at least once, even without patience. The end is looked at between changes, so a
        // single long one may overrun it.
        do world.Change([] {});
        while (world.isBehind && !end.hasExpired() && !QThread::currentThread()->isInterruptionRequested());
    }
    ServerAddress Address() const {
        const QString place = QString("://127.0.0.1:%1").arg(gate.Port());
        return {"http" + place, "ws" + place};
    }

    // The order matters: the desk refers to the world and the calls, the gate to the world and the
    // desk. Members are built in this order and destroyed in the reverse one.
    World world;
    Calls calls;
    Desk desk;
    Gate gate;
    QTimer pulse;
    int beat = 0;  // milliseconds
};

class LocalServer::Inside : public QThread {
public:
    Inside(DataFolder folder, Span day) : folder(std::move(folder)), day(day) {}

    // Runs the work between two calls and waits for its end.
    void Do(const std::function<void(Machine&)>& work) {
        // An exception must not pass through Qt's event loop, so it is caught on the server's
        // thread and thrown again on the caller's.
        std::exception_ptr failure;
        const auto safe = [&] {
            try {
                work(*machine);
            } catch (...) {
                failure = std::current_exception();
            }
        };
        // The caller blocks until the work is done. Called from the server's own thread, this
        // would wait for itself for ever.
        QMetaObject::invokeMethod(machine, safe, Qt::BlockingQueuedConnection);
        if (failure) std::rethrow_exception(failure);
    }

    std::promise<ServerAddress> address;

private:
    void run() override {
        try {
            // Built here and not in the constructor, so that its sockets and timers belong to this
            // thread. It ends with run().
            Machine here(folder, day);
            // Set before the promise: whoever has seen the address may use the pointer.
            machine = &here;
            address.set_value(here.Address());
            exec();
        } catch (...) {
            // A world that can't be opened makes Address() throw this in every caller.
            address.set_exception(std::current_exception());
        }
    }
    const DataFolder folder;
    const Span day;
    Machine* machine = nullptr;
};

LocalServer::LocalServer(DataFolder folder, Span day)
    : inside(std::make_unique<Inside>(std::move(folder), day)), address(inside->address.get_future()) {
    // Started only after the future was taken from the promise.
    inside->start();
}

LocalServer::~LocalServer() {
    // Interrupts CatchUp, which could otherwise hold up the end for minutes after SetClock.
    inside->requestInterruption();  // the next start goes on catching up
    inside->quit();
    inside->wait();
}

void LocalServer::Do(const std::function<void(Machine&)>& work) {
    // Waits for the start and throws if it failed, so the machine exists below.
    Address();
    inside->Do(work);
}

Span LocalServer::Ahead() {
    Span ahead{};
    Do([&](Machine& machine) { ahead = machine.world.clock.Now() - Clock().Now(); });
    // A world at 12:05 is 5 minutes ahead of a machine at 12:00; one that is behind counts as 0.
    return std::max(Span(0), ahead);
}

void LocalServer::SetAside(const DataFolder& folder) { World::SetAside(folder); }

void LocalServer::Change(const std::function<void(World&)>& happen) {
    Do([&](Machine& machine) { machine.world.Change([&] { happen(machine.world); }); });
}
void LocalServer::SetClock(Moment now) {
    Do([=](Machine& machine) {
        machine.world.clock.Set(now);
        // The caller waits meanwhile, so what was due by the new time has happened on return,
        // unless five minutes weren't enough.
        machine.CatchUp(std::chrono::minutes(5));
    });
}
void LocalServer::SetSpeed(double times) {
    Do([=](Machine& machine) { machine.SetSpeed(times); });
}
void LocalServer::RefuseNext(int status, const QString& message, const QString& path) {
    // Tricks are added on the server's thread, where the desk lives.
    Do([&](Machine& machine) { machine.desk.tricks.push_back({path, status, message}); });
}
void LocalServer::DelayNext(Span delay, const QString& path) {
    Do([&](Machine& machine) { machine.desk.tricks.push_back({path, 0, {}, delay}); });
}
void LocalServer::DropSockets() {
    Do([](Machine& machine) { machine.gate.DropSockets(); });
}
void LocalServer::EndSessions() { Change(::EndSessions); }
void LocalServer::SetSessionLifetime(Span lifetime) {
    Do([=](Machine& machine) { machine.world.sessionLifetime = lifetime; });
}
void LocalServer::SetFlag(const QString& name, const QString& value) {
    // The colons choose the free function; without them the method would be meant.
    Change([&](World& world) { ::SetFlag(world, name, value); });
}
void LocalServer::SetFeature(const QString& name, bool on) {
    Change([&](World& world) { ::SetFeature(world, name, on); });
}
void LocalServer::SendNotification(const QString& user, int code, const QString& subject, const QByteArray& content) {
    // The text is parsed within the work, so a JsonError reaches the caller through Do.
    Change([&](World& world) { Notify(world, user, code, subject, ParseJson(content)); });
}
void LocalServer::SendStream(const QString& user, int mode, const QByteArray& state) {
    Change([&](World& world) { Stream(world, user, mode, ParseJson(state)); });
}
