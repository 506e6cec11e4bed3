// The cups that the player's club follows, told the same way on every page. Bindings follow them.
#pragma once

#include "FixtureCardViewModel.h"
#include "TournamentBuilder.h"
#include "leagues/ITournamentRepository.h"

class OwnCups {
public:
    using Type = GWDConstants::CompetitionType;

    OwnCups(const FixtureServices& services, TournamentState& tournaments, ITournamentRepository& repository)
        : on(services), repository(repository), tournaments(tournaments.GetData().Tournaments) {}

    const Competitions& Entries() const;               // of the player's club
    int Id(Type type) const;                           // 0 where there is none
    std::shared_ptr<Tournament> Cup(Type type) const;  // nothing until it is loaded
    // Of all clubs, by their day. A tie of the champions cup belongs to it as soon as it is drawn.
    FixtureState::Fixtures Matches(Type type) const;
    TournamentRounds Ladder(Type type) const;
    TournamentFixtureData Describe(const Fixture& match) const;

    bool IsOut(Type type) const;  // it goes on without the club, or has ended without it
    // "Quarter-final on Saturday", or how it ended for the club.
    QString StandText(Type type) const;
    // In which the club is or went out, counted from 0.
    int RoundReached(Type type) const;
    QString DayText(const Fixture& match) const;
    void OpenClub(const QString& id) const;
    // The preview, also of a match that is on, or the report.
    void OpenMatch(int fixtureId) const;

    const FixtureServices& on;
    ITournamentRepository& repository;

private:
    ReactiveSerialisableDictionary<int, std::shared_ptr<Tournament>>& tournaments;
};
