// The hub of the competitions: how far the club has come in each, and what it plays next.
#pragma once

#include "FixturePreviews.h"
#include "FixturesScreenViewModel.h"
#include "OwnCups.h"
#include "OwnLeague.h"

// A match after the next one.
class ComingFixture : public SeasonFixture {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to a screen")
    SHOWN(QString, date)
    SHOWN(int, rating)  // of the opponent

public:
    // The bindings of date and rating hold `services` by reference, so it must outlive the row.
    ComingFixture(std::shared_ptr<Fixture> shown, const FixtureServices& services, const Reactive<int>& next);
};

// Most values are bound once in the constructor and follow the state by themselves. `nextId`,
// `next` and `later` are different: ShowMatches sets them by hand and has to keep them in step
// with `coming`.
class CompetitionOverviewScreenViewModel : public BaseScreenViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QVariantMap, club)
    SHOWN(int, division)
    SHOWN(int, divisions)
    SHOWN(QString, league)
    SHOWN(QString, played)
    SHOWN(QString, domesticCup)  // how far the club has come
    SHOWN(QString, championsCup)
    SHOWN(bool, inDomesticCup)  // still
    SHOWN(bool, inChampionsCup)
    SHOWN(QList<int>, coming)  // the next matches, by their ids
    SHOWN(int, nextId)
    SHOWN_PART(FixturePreviewHomeNextViewModel, next)
    SHOWN_ROWS(ComingFixture, later)

public:
    CompetitionOverviewScreenViewModel(BaseScreenView& view, const FixtureServices& services, OwnLeague& ownLeague,
                                       const OwnCups& cups, FixturePreviewHomeNextViewModel& next);

    Task<> OnShown();
    // Releases the match that ShowMatches gave to the card.
    void OnClose() override;

    Q_INVOKABLE void openLeague() { Show(UIConstants::ScreenViewID::LeagueScreen); }
    Q_INVOKABLE void openDomesticCup() { Show(UIConstants::ScreenViewID::DomesticCupScreen); }
    Q_INVOKABLE void openChampionsCup() { Show(UIConstants::ScreenViewID::ChampionsCupScreen); }
    Q_INVOKABLE void openFixtures() { Show(UIConstants::ScreenViewID::FixtureResultsScreen); }
    Q_INVOKABLE void openPyramid() {
        on.navigator.ShowModal(UIConstants::ModalViewID::LeagueTablePyramidModal).Detach();
    }
    Q_INVOKABLE void openMatch(int fixtureId);

private:
    // Detached, so the invokables return to QML without waiting for the screen.
    void Show(UIConstants::ScreenViewID screen) { on.navigator.ShowScreen(screen).Detach(); }
    // At most four ids without duplicates, the card's match first.
    QList<int> NextMatches() const;
    void ShowMatches();
    // Fetches what a row's rating is computed from; the row updates through its binding, not
    // through a result.
    Task<> LoadOpponent(QString clubId);

    const FixtureServices& on;
    OwnLeague& ownLeague;
    // Comes from the scope and isn't owned here, hence the explicit Dispose calls.
    FixturePreviewHomeNextViewModel& next;
};
