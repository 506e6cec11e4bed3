// What the server knows, and how it changes.
#pragma once

#include "files.h"
#include "json.h"
#include "random.h"
#include "steady_clock.h"
#include "world/Database.h"

#include <map>
#include <set>

// A message for each web socket that listens to the channel. A player's own sockets listen to the player's id.
struct Push {
    QString channel;
    QByteArray message;  // a Wire::Envelope
    bool waits = false;  // where nobody listens
};

class LiveMatch;

class World {
public:
    // A new world has days of that length; one that is there keeps its own, by which all that lies ahead was planned.
    explicit World(const DataFolder& folder, Span day = std::chrono::hours(24));
    static void SetAside(const DataFolder& folder);

    // Everything that happens in the world happens inside a change: all of it or, after a failure, nothing. When this
    // returns, it is on the disk. What time has brought about meanwhile happens first.
    void Change(const std::function<void()>& happen);

    Database db;
    QString address;  // under which the game reaches it
    SteadyClock clock;
    Moment now;  // of the current change
    Span day;    // in the world of football
    RandomSource random;
    // Long enough that the game, which renews a session in its last hour, seldom has to.
    Span sessionLifetime = std::chrono::hours(24), refreshLifetime = std::chrono::hours(24 * 60);
    std::vector<Push> pushes;  // what the current change tells those who are connected
    std::function<void(const Push&)> tell = [](const Push&) {};
    std::map<QString, Push> unheard;                     // the latest that waits for each channel
    std::map<QString, std::shared_ptr<LiveMatch>> live;  // matches that somebody has come to see
    std::vector<void (*)(World&)> inTime;                // each lets happen what is due by now
    std::set<void (*)(World&)> failed;                   // of these, at the last try: nobody heard what they told
    bool isBehind = false;  // more is due than one change has time for; the next ones go on with it

private:
    void Commit(const std::function<void()>& happen);
};
