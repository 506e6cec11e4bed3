/*
 * Writes training results as one line of text, as TrainingGenerator does for its log.
 */
#include "training/TrainingResults.h"

#include "numbers.h"
#include "players/PlayerStatus.h"

// A missing injury gives "No Injury"; an existing one gives the name of its type, whether or not
// IsInjured is set.
static QString InjuryText(const std::shared_ptr<Injury>& injury) {
    return "Injured:" + (injury ? EnumName(injury->InjuryType.Get()) : "No Injury");
}

QString PlayerTeamTrainingResult::ToString() const {
    return QString("PlayerID:%1-Rating:%2-RatingIncrease:%3-")
               .arg(QString::number(PlayerID), PlainText(Rating), PlainText(RatingIncrease)) +
           InjuryText(InjuryStatus);
}

QString PlayerIndividualTrainingResult::ToString() const {
    return QString("PlayerID:%1-FitnessReduction:%2").arg(QString::number(PlayerID), PlainText(FitnessReduction)) +
           InjuryText(InjuryStatus);
}
