// Every match of a competition by its day. The list opens at the club's next one.
#pragma once

#include "OwnCups.h"
#include "Scenes.h"
#include "ViewModels.h"

class CompetitionMatch : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to a day")
    Q_PROPERTY(int fixtureId READ FixtureId CONSTANT)
    SHOWN(QVariant, home)  // none until it is known, as the guests
    SHOWN(QVariant, away)
    SHOWN(QString, hour)
    SHOWN(QString, phase)  // ahead, running for the club's own match, or over
    SHOWN(QString, score)  // none before the match
    SHOWN(int, result)     // 0 the club has won, 1 drawn, 2 lost, -1 a match of others
    SHOWN(int, winner)     // 0 home, 1 away, -1 nobody
    SHOWN(bool, shootOut)
    SHOWN(bool, own)
    SHOWN(bool, isNext)  // of the club's matches in this competition

public:
    struct Next {
        const Reactive<int>&here, &anywhere;  // the club's next match
        const Reactive<bool>& canJoin;
    };
    CompetitionMatch(std::shared_ptr<Fixture> shown, const FixtureServices& on, const Next& next);
    int FixtureId() const { return subject->ID; }

    const std::shared_ptr<Fixture> subject;
};

class CompetitionDay : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to a tab")
    SHOWN(QString, weekday)
    SHOWN(QString, date)
    SHOWN(QString, month)
    SHOWN_ROWS(CompetitionMatch, matches)

public:
    struct Subject {
        QDate date;
        FixtureState::Fixtures matches;
        bool operator==(const Subject&) const = default;
    };
    CompetitionDay(Subject shown, const FixtureServices& on, const CompetitionMatch::Next& next);

    const Subject subject;
};

class GenericFixturesTabViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, competition)
    SHOWN_ROWS(CompetitionDay, days)
    SHOWN(int, startDay)  // where the list opens
    SHOWN(int, startMatch)
    SHOWN(bool, canOpen)  // nothing during a match

public:
    GenericFixturesTabViewModel(BaseTabView& tabView, const OwnCups& cups, TournamentState& tournaments,
                                const Scenes& scenes, const GlobalSettingsScriptable& settings, MainLoop& loop);

    Task<> OnShown(GWDConstants::CompetitionType shown);
    Q_INVOKABLE void open(CompetitionMatch* match);
    Q_INVOKABLE void join(CompetitionMatch* match);

signals:
    void opened();

private:
    void ShowDays();
    void FindStart();
    Task<> FollowOthers();

    const OwnCups& cups;
    TournamentState& tournaments;
    MainLoop& loop;
    Reactive<int> nextHere, nextAnywhere;
    const CompetitionMatch::Next next;
    GWDConstants::CompetitionType type = GWDConstants::CompetitionType::League;
};
