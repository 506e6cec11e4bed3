// What the server knows, and how it changes.
#pragma once

#include "Database.h"
#include "files.h"
#include "json.h"
#include "random.h"

#include <map>

// Tells the world's time: the machine's, as long as that doesn't run backwards. When the machine's clock is put back,
// the world goes on from where it stands, until the machine has caught up. It can be set, and run faster than life.
class WorldClock : public Clock {
public:
    struct Reading {
        Moment world, machine;
    };
    Moment Now() const override { return Read().world; }
    Reading Read() const;
    // From the last reading of an earlier run.
    void GoOn(const Reading& from) { last = from; }
    void Set(Moment now);
    void SetSpeed(double times);

private:
    Moment ByMachine() const;
    Moment worldStart = Clock::Now(), realStart = worldStart;
    mutable Reading last;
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
    static void SetAside(const DataFolder& folder);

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
