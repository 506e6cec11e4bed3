// One achievement: what it asks for, how near it is, and what it pays.
#pragma once

#include "helpers/MonetaryFormatter.h"
#include "objectives/Objective.h"
#include "shown.h"

#include <QtQml>

class ClubProfileAchievementBox : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its tab")
    SHOWN(QString, title)
    SHOWN(QString, description)
    SHOWN(QString, difficulty)
    SHOWN(QString, reward)
    SHOWN(QString, currency)  // its icon
    SHOWN(int, progress)
    SHOWN(int, maximum)
    SHOWN(bool, claimed)
    SHOWN(bool, claiming)

public:
    ClubProfileAchievementBox(std::shared_ptr<Objective> shown, ILocalizer& texts, const MonetaryFormatter& money);

    const std::shared_ptr<Objective> subject;
};
