// A club's season in one competition, in figures.
#pragma once

#include "BaseComponentViewModel.h"
#include "clubs/ClubSummary.h"

// Holds plain texts, ready to show, which get their content from SetupStats.
class EndOfSeasonCupStatsViewModel : public BaseComponentViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, wins)
    SHOWN(QString, losses)
    SHOWN(QString, draws)
    SHOWN(QString, winPercentage)
    SHOWN(QString, yellowCards)
    SHOWN(QString, redCards)
    SHOWN(QString, goals)
    SHOWN(QString, cleanSheets)

public:
    // May be called again: the texts are then bound to the new summary.
    void SetupStats(std::shared_ptr<const CompetitionSummary> summary);
};
