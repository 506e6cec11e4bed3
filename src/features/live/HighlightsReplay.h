// Plays a finished match again in its moments, five seconds each. It takes the server's part: the screen follows the
// match's state as ever.
#pragma once

#include "fixtures/IFixtureRepository.h"
#include "helpers/cRand.h"
#include "main_loop.h"
#include "match/MatchState.h"
#include "shown.h"

#include <QQmlEngine>

class HighlightsReplay : public QObject, public TaskOwner {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(int, moments)  // how many there are

public:
    HighlightsReplay(MatchState& match, IFixtureRepository& fixtures, MainLoop& loop)
        : match(match.GetData()), fixtures(fixtures), loop(loop) {}

    Task<> SetupHighlights();
    void Stop() { playing.reset(); }

private:
    using Event = ServerTypes::Matchevent;
    std::vector<Event> Choose(const std::vector<Event>& report);
    void Step();
    void Play(const Event& event);
    void Wait();

    MatchStateData& match;
    IFixtureRepository& fixtures;
    MainLoop& loop;
    std::optional<cRand> randomHelper;  // seeded with the fixture, so that it is always played the same way
    std::vector<Event> matchEvents;
    std::size_t next = 0;
    double currentHighlightWaitTime = 0;
    Subscription playing;
};
