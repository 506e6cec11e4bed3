// A player in his place for individual training, with what he works on and what it brings him.
#pragma once

#include "TrainingGround.h"
#include "one_at_a_time.h"
#include "training/TrainingDrill.h"

// What a training makes of one of his values.
struct TrainingGain {
    QString key;  // of its name
    float now, then, most;
};

class IndividualTrainingPlayerSlot : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to the training")
    SHOWN(QVariantMap, picture)
    SHOWN(QString, work)        // his drill, or the position that he learns
    SHOWN(QVariantList, gains)  // of each value: name, now, after the training, after one with an advert
    SHOWN(bool, counting)       // the gains are on their way
    SHOWN(QString, gained)      // by his rating, once he has trained: "+0.6"
    SHOWN(bool, injured)
    SHOWN(int, boosts)         // that heal or restore him
    SHOWN(QString, hindrance)  // why that wouldn't help him
    SHOWN(bool, busy)

public:
    IndividualTrainingPlayerSlot(std::shared_ptr<::Player> player, const TrainingGround& ground, Looks& looks,
                                 ILocalizer& texts);
    void SetDrill(std::shared_ptr<TrainingDrill> drill);
    void ShowGains(std::vector<TrainingGain> values);
    // Instead of a drill. The training ground offers none of these yet.
    void PopulatePositionTraining(const QString& position);

    const std::shared_ptr<::Player> Player;
    std::shared_ptr<TrainingDrill> Drill;  // without one he doesn't take part
    Turns previews;

private:
    ILocalizer& texts;
};
