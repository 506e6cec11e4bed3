// One objective as a row: what there is to do, how far it is, and what it pays.
#pragma once

#include "helpers/MonetaryFormatter.h"
#include "objectives/Objective.h"
#include "shown.h"

#include <QtQml>

class ObjectiveMessageRow : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to its screen")
    SHOWN(QString, title)
    SHOWN(QString, description)
    SHOWN(int, progress)
    SHOWN(int, maximum)
    SHOWN(QString, icon)  // of the reward
    SHOWN(QString, reward)
    SHOWN(bool, claimed)
    SHOWN(bool, claiming)

public:
    // A part of an objective, or a whole one that has none.
    ObjectiveMessageRow(const std::shared_ptr<Objective>& whole, const std::shared_ptr<SubObjective>& part,
                        ILocalizer& texts, const MonetaryFormatter& money);
    ObjectiveMessageRow(const std::shared_ptr<Objective>& whole, ILocalizer& texts, const MonetaryFormatter& money)
        : ObjectiveMessageRow(whole, nullptr, texts, money) {}

    const std::shared_ptr<Objective> objective;
    const std::shared_ptr<SubObjective> part;                // nothing for a whole objective
    const std::shared_ptr<const ObjectiveProgress> subject;  // whichever of the two it tells of
};
