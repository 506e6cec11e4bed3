// Fixtures and results: the club's whole season, day by day, and where it stands in its competitions.
#pragma once

#include "FixtureCardViewModel.h"
#include "Rows.h"
#include "ViewModels.h"
#include "leagues/ILeagueRepository.h"
#include "leagues/ITournamentRepository.h"
#include "leagues/LeagueState.h"

// One match of the player's club.
class SeasonFixture : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to a screen")
    Q_PROPERTY(int fixtureId READ FixtureId CONSTANT)
    SHOWN(QString, day)       // stands over the first match of its day
    SHOWN(bool, last)         // of its day
    SHOWN(QVariantMap, club)  // the opponent
    SHOWN(QString, venue)
    SHOWN(QString, competition)
    SHOWN(QString, phase)  // as for a ScoreCell, like the next four
    SHOWN(QString, text)
    SHOWN(int, result)
    SHOWN(QString, shootOut)
    SHOWN(int, shootOutWinner)
    SHOWN(int, lead)  // goals more than the opponent

public:
    SeasonFixture(std::shared_ptr<Fixture> shown, const FixtureServices& services, const Reactive<int>& next,
                  DateFormat hour = DateFormat::HoursMins24Hour);
    int FixtureId() const { return subject->ID; }
    const std::shared_ptr<Fixture> subject;
};

class FixturesScreenViewModel : public BaseScreenViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_ROWS(SeasonFixture, fixtures)
    SHOWN(int, nextId)        // of the next match, or of the last one after the season
    SHOWN(QList<int>, tally)  // won, drawn, lost
    SHOWN(QString, position)  // "2nd"
    SHOWN(QString, points)
    SHOWN(QString, domesticCup)  // how far the club has come
    SHOWN(QString, championsCup)

public:
    FixturesScreenViewModel(BaseScreenView& view, const FixtureServices& services, ILeagueRepository& leagues,
                            const LeagueState& leagueState, ITournamentRepository& cups);

    Task<> OnShown();
    Q_INVOKABLE void open(SeasonFixture* fixture);
    Q_INVOKABLE void join(SeasonFixture* fixture);
    Q_INVOKABLE void openLeague() { Show(UIConstants::ScreenViewID::LeagueScreen); }
    Q_INVOKABLE void openDomesticCup() { Show(UIConstants::ScreenViewID::DomesticCupScreen); }
    Q_INVOKABLE void openChampionsCup() { Show(UIConstants::ScreenViewID::ChampionsCupScreen); }

private:
    void Show(UIConstants::ScreenViewID screen) { on.navigator.ShowScreen(screen).Detach(); }
    void ShowFixtures();
    void FollowNextFixture();
    Task<> RefreshStandings();

    const FixtureServices& on;
    ILeagueRepository& leagues;
    const LeagueState& leagueState;
    ITournamentRepository& cups;
    std::shared_ptr<ClubData> club;
    Subscription following;
};
