// The yearbook's tabs about one competition each: the league and both cups.
#pragma once

#include "EndOfSeasonCupStats.h"
#include "SeasonEndServices.h"
#include "ViewModels.h"

// A match of the season, as both clubs remember it.
class EndofSeasonTournamentFixture : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to a tab")
    SHOWN(QVariantMap, home)
    SHOWN(QVariantMap, away)
    SHOWN(QString, score)  // empty without a match
    SHOWN(int, winner)     // 0 home, 1 away, -1 nobody
    SHOWN(bool, shootOut)  // decided it

public:
    explicit EndofSeasonTournamentFixture(const SeasonEndServices& services) : on(services) {}
    void RefreshUI(std::shared_ptr<Fixture> fixture);
    // Only for use while there is a match: shown is dereferenced, and it is null until RefreshUI
    // has been given one.
    Q_INVOKABLE void open() { on.road.OpenSheet(*shown); }

private:
    const SeasonEndServices& on;
    std::shared_ptr<Fixture> shown;
};

// Does the work for all three competition tabs. A subclass adds no behaviour, only the Competition
// it passes to the protected constructor, so a change here reaches the league and both cups alike.
class EndOfSeasonCompetitionViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(bool, missing)   // nobody has written down how it went
    SHOWN(QString, place)  // "3rd", or the round that the club has reached
    SHOWN_PART(EndOfSeasonCupStatsViewModel, stats)
    SHOWN_PART(EndofSeasonTournamentFixture, lastMatch)  // of a cup

public:
    Task<> OnShown();
    // Asks for the summary once more and handles no answer itself; a new summary reaches the tab
    // through the subscription made in OnShown.
    Q_INVOKABLE void fetchAgain();

protected:
    struct Competition {
        GWDConstants::CompetitionType type;
        // A pointer to the member and not to a summary: OnShown applies it to the club it finds,
        // so it can be set before any club is known.
        Reactive<std::shared_ptr<CompetitionSummary>> ClubSummary::* summary;
        // The text is not copied, so it has to outlive the tab, as the literals of the subclasses
        // do.
        const char* missing;  // the key of what the player is told then
    };
    EndOfSeasonCompetitionViewModel(BaseTabView& tabView, const SeasonEndServices& services, Competition competition)
        : BaseTabViewModel(tabView), on(services), competition(competition) {}

private:
    void Show(std::shared_ptr<ClubData> club, std::shared_ptr<CompetitionSummary> summary);
    // Gives an ordinal when the summary has a position, otherwise the localized round of the cup.
    QString Place(const ClubData& club, const CompetitionSummary& summary) const;
    std::shared_ptr<Fixture> LastMatch(const QString& clubId) const;

    const SeasonEndServices& on;
    // Kept by value, since the subclasses pass a temporary.
    const Competition competition;
    EndOfSeasonCupStatsViewModel stats;
    // Built from the reference above, which must stay declared before it: members are initialized
    // in the order of their declaration.
    EndofSeasonTournamentFixture lastMatch{on};
};

// The type League also keeps Show from looking for a last match.
class EndOfSeason_LeagueViewModel : public EndOfSeasonCompetitionViewModel {
    Q_OBJECT
    QML_ANONYMOUS

public:
    EndOfSeason_LeagueViewModel(BaseTabView& tabView, const SeasonEndServices& services)
        : EndOfSeasonCompetitionViewModel(
              tabView, services,
              {GWDConstants::CompetitionType::League, &ClubSummary::DomesticLeague, "league-summary-null"}) {}
};

// Its type is called Euro. Place takes the Champions Cup's ID for it, because only the type Cup
// leads to the domestic one.
class EndOfSeason_ChampionsCupViewModel : public EndOfSeasonCompetitionViewModel {
    Q_OBJECT
    QML_ANONYMOUS

public:
    EndOfSeason_ChampionsCupViewModel(BaseTabView& tabView, const SeasonEndServices& services)
        : EndOfSeasonCompetitionViewModel(
              tabView, services,
              {GWDConstants::CompetitionType::Euro, &ClubSummary::ChampionsCup, "champions-cup-summary-null"}) {}
};

// The type Cup makes Place ask for the round by the domestic cup's ID, and LastMatch search that
// competition's fixtures.
class EndOfSeason_DomesticCupViewModel : public EndOfSeasonCompetitionViewModel {
    Q_OBJECT
    QML_ANONYMOUS

public:
    EndOfSeason_DomesticCupViewModel(BaseTabView& tabView, const SeasonEndServices& services)
        : EndOfSeasonCompetitionViewModel(
              tabView, services,
              {GWDConstants::CompetitionType::Cup, &ClubSummary::DomesticCup, "domestic-cup-summary-null"}) {}
};
