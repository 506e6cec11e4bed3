// Who leads a competition in goals, assists and rating: three lists of five.
#pragma once

#include "BaseComponentViewModel.h"
#include "Looks.h"
#include "Navigator.h"
#include "Rows.h"
#include "clubs/CompetitionStatistics.h"

// A place in a list, for a LeaderHero, LeaderRow or LeaderStrip. It is empty while nobody has it.
class MVPCell : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to a list of leaders")
    SHOWN(QString, rank)
    SHOWN(QString, name)
    SHOWN(QString, fullName)  // with his initial
    SHOWN(QString, amount)    // a rating in whole points
    SHOWN(QString, exactAmount)
    SHOWN(QVariantMap, club)
    SHOWN(QVariantMap, face)

public:
    MVPCell(Looks& looks, Navigator& navigator, std::function<CompetitionStatistics::Entry()> entry, bool isRating);
    Q_INVOKABLE void openStatistics();
    Q_INVOKABLE void openProfile();

private:
    std::shared_ptr<Player> Leader() const;

    Looks& looks;
    Navigator& navigator;
    const std::function<CompetitionStatistics::Entry()> entry;
};

class MostValuablePlayersTable : public BaseComponentViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(bool, hasLeaders)
    SHOWN_ROWS(MVPCell, goals)
    SHOWN_ROWS(MVPCell, assists)
    SHOWN_ROWS(MVPCell, ratings)

public:
    MostValuablePlayersTable(Looks& looks, Navigator& navigator, ILocalizer& texts);

    // Puts the best first.
    void SetStats(std::shared_ptr<CompetitionStatistics> next);

private:
    Looks& looks;
    Reactive<std::shared_ptr<CompetitionStatistics>> statistics;
};
