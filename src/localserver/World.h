// What the server knows, and how it changes.
#pragma once

#include "Database.h"
#include "files.h"
#include "json.h"
#include "random.h"

#include <map>

// Tells the world's time. It can be set, and run faster than life, but never runs backwards by itself: when the
// machine's clock is put back, the world waits until it has caught up.
class WorldClock : public Clock {
public:
    Moment Now() const override { return latest = std::max(latest, ByMachine()); }
    void Set(Moment now);
    void SetSpeed(double times);
    void WaitUntil(Moment then) { latest = then; }

private:
    Moment ByMachine() const;
    Moment worldStart = Clock::Now(), realStart = worldStart;
    mutable Moment latest{};
    double speed = 1;
};

// A message for each web socket that listens to the channel. A player's own sockets listen to the player's id.
struct Push {
    QString channel;
    QByteArray message;  // a Wire::Envelope
};

class LiveMatch;

class World {
public:
    explicit World(const DataFolder& folder);

    // Everything that happens in the world happens inside a change: all of it or, after a failure, nothing. When this
    // returns, it is on the disk. What time has brought about meanwhile happens first.
    void Change(const std::function<void()>& happen);

    Database db;
    QString address;  // under which the game reaches it
    WorldClock clock;
    Moment now;                         // of the current change
    Span day = std::chrono::hours(24);  // in the world of football
    RandomSource random;
    // Long enough that the game, which renews a session in its last hour, seldom has to.
    Span sessionLifetime = std::chrono::hours(24), refreshLifetime = std::chrono::hours(24 * 60);
    std::vector<Push> pushes;  // what the current change tells those who are connected
    std::function<void(const Push&)> tell = [](const Push&) {};
    std::map<QString, std::shared_ptr<LiveMatch>> live;  // matches that somebody has come to see
    std::vector<void (*)(World&)> inTime;                // each lets happen what is due by now

private:
    void Commit(const std::function<void()>& happen);
};
