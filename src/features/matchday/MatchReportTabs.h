// The tabs of a match's report that tell of the match itself.
#pragma once

#include "MatchLineupViewModel.h"
#include "MatchTabs.h"
#include "leagues/ILeagueRepository.h"
#include "leagues/LeagueState.h"
#include "parameters/MatchParams.h"

// The match told by its minutes, beside its best player.
class MatchReport_SummaryTabViewModel : public MatchTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QVariantList, events)  // each with minute, side, kind, who and other
    SHOWN(bool, hasBest)
    SHOWN(QString, bestMark)
    SHOWN(double, bestRating)  // from 0 to 100
    SHOWN_PART(KeyPlayer, best)
    SHOWN_PART(PitchUIComponent, formation)
    SHOWN(QVariantMap, formationClub)

public:
    MatchReport_SummaryTabViewModel(BaseTabView& view, const FixtureServices& services)
        : MatchTabViewModel(view, services) {}
    Task<> OnShown(MatchReportTabParams params);

private:
    QVariantList Events() const;

    KeyPlayer best{on};
    PitchUIComponent formation{on.looks};
};

// The match in figures: who had the ball, and what he did with it.
class MatchReport_StatsTabViewModel : public MatchTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QVariantMap, stats)  // the figures of hosts and guests by name

public:
    MatchReport_StatsTabViewModel(BaseTabView& view, const FixtureServices& services)
        : MatchTabViewModel(view, services) {}
    Task<> OnShown(MatchReportTabParams params);
};

class MatchReport_LineupsTabViewModel : public MatchTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(MatchLineupViewModel, lineups)

public:
    MatchReport_LineupsTabViewModel(BaseTabView& view, const FixtureServices& services, MatchLineupViewModel& lineups)
        : MatchTabViewModel(view, services), lineups(lineups) {}
    Task<> OnShown(MatchReportTabParams params);

private:
    MatchLineupViewModel& lineups;
};

// When, where and for what they played, how strong they are, and where it leaves both clubs.
class MatchReport_InfoTabViewModel : public MatchTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, date)
    SHOWN(QString, competition)
    SHOWN(QString, stadium)
    SHOWN(QString, attendance)
    SHOWN(QVariantMap, ratings)  // of hosts and guests in defence, midfield and attack
    SHOWN(QVariantList, table)   // of their league: place, club, played, points, marked

public:
    MatchReport_InfoTabViewModel(BaseTabView& view, const FixtureServices& services, ILeagueRepository& leagues,
                                 const LeagueState& state)
        : MatchTabViewModel(view, services), leagues(leagues), state(state) {}
    Task<> OnShown(MatchReportTabParams params);

private:
    QVariantList Table(int leagueId) const;

    ILeagueRepository& leagues;
    const LeagueState& state;
};
