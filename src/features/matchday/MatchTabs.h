// What the tabs of a match have in common, before it and after it, and the men and formations that they show.
#pragma once

#include "FixtureCardViewModel.h"
#include "PitchUIComponent.h"
#include "ViewModels.h"
#include "fixtures/Match.h"

// Somebody to watch, or whom everybody has watched. It follows whoever that is.
class KeyPlayer : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to a tab")
    SHOWN(QString, name)
    SHOWN(QString, about)
    SHOWN(QVariantMap, picture)

public:
    explicit KeyPlayer(const FixtureServices& services) : on(services) {}
    void Show(std::function<std::shared_ptr<Player>()> who);
    Q_INVOKABLE void open();

private:
    const FixtureServices& on;
    std::function<std::shared_ptr<Player>()> who;
};

// Ids by the place in the line-up, the goalkeeper first and the substitutes last.
std::vector<int> LineupOf(const MatchTeam& team);
// The formation alone, with one man marked; nobody for -1.
void ShowFormation(PitchUIComponent& pitch, const MatchTeam& team, int markedPlayer);

class MatchTabViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QVariantMap, home)  // both clubs, as for MatchInks
    SHOWN(QVariantMap, away)

protected:
    MatchTabViewModel(BaseTabView& view, const FixtureServices& services) : BaseTabViewModel(view), on(services) {}

    // False, and a line in the log, for a fixture that the game doesn't know.
    bool Open(int fixtureId);
    bool IsOurs() const { return fixture->HasClub(on.user.GetUserId()); }
    // With its report; otherwise that too is a line in the log.
    bool HasReport() const;

    const FixtureServices& on;
    std::shared_ptr<Fixture> fixture;
};
