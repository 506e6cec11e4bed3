// One part of a facility: what it gives, and what its next level brings and takes.
#pragma once

#include "facilities/Facility.h"
#include "helpers/MonetaryFormatter.h"
#include "shown.h"

#include <QQmlEngine>

class SubFacilityRow : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its screen")
    SHOWN(QString, kind)
    SHOWN(QString, name)
    SHOWN(QString, effect)    // the name of what it gives
    SHOWN(QString, current)   // how much of it now
    SHOWN(QString, upgraded)  // and after the next upgrade
    SHOWN(double, level)      // with the share of the next one that already stands
    SHOWN(QString, price)
    SHOWN(QString, time)  // that the next upgrade takes
    SHOWN(QString, left)  // of the running one
    SHOWN(QString, gold)  // that ends it at once; empty while nothing is to be ended
    SHOWN(bool, building)
    SHOWN(bool, complete)  // nothing higher can be built
    SHOWN(bool, busy)      // an answer is on its way

public:
    SubFacilityRow(std::shared_ptr<SubFacility> shown, ILocalizer& texts, const MonetaryFormatter& money,
                   const Reactive<Moment>& now);

    const std::shared_ptr<SubFacility> subject;
};
