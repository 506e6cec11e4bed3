// The groups of the champions cup, one at a time: its table, and its matches by date.
#pragma once

#include "Fetching.h"
#include "OwnCups.h"
#include "Standings.h"
#include "ViewModels.h"

// For a CupTie. Before the end it has no score.
class GroupStageFixtureUI : public TournamentFixtureElement {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to a date")

public:
    GroupStageFixtureUI(std::shared_ptr<Fixture> shown, const OwnCups& cups);
    const std::shared_ptr<Fixture> subject;

private:
    Reactive<TournamentFixtureData> data;
    Subscription following;
};

class GroupStageFixturePairing : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to a group")
    SHOWN(QString, date)
    SHOWN_ROWS(GroupStageFixtureUI, ties)
};

class ChampionsCup_GroupStagesViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QStringList, groups)
    SHOWN(int, chosen)
    SHOWN(QString, club)  // the player's
    SHOWN(int, ownGroup)  // -1 for a club that only looks on
    SHOWN_PART(Standings, standings)
    SHOWN_ROWS(GroupStageFixturePairing, fixturePairings)
    SHOWN_PART(Fetching, fetching)

public:
    ChampionsCup_GroupStagesViewModel(BaseTabView& tabView, const OwnCups& cups, const LeagueState& leagues,
                                      Standings& standings);

    Task<> OnShown();
    Q_INVOKABLE void choose(int group);
    Q_INVOKABLE void openMatch(int fixtureId) { cups.OpenMatch(fixtureId); }
    Q_INVOKABLE void openClub(const QString& id) { cups.OpenClub(id); }

private:
    int GroupAt(int index) const;  // its id, 0 for none
    Task<> Fetch();

    const OwnCups& cups;
    Standings& standings;
    Fetching fetching{"The groups of the champions cup", [this] { return Fetch(); }};
};
