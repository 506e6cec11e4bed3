// One thing that the club can build higher, as a row of the facilities' page.
#pragma once

#include "facilities/Facility.h"
#include "localizer.h"
#include "shown.h"

#include <QQmlEngine>

class SubFacilityRow : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its screen")
    SHOWN(QString, facility)  // the name of what it belongs to
    SHOWN(QString, name)
    SHOWN(QString, current)   // what it gives now
    SHOWN(QString, upgraded)  // and after the next upgrade
    SHOWN(int, level)
    SHOWN(double, progress)  // of all levels, or of the running upgrade
    SHOWN(QString, price)
    SHOWN(QString, time)  // that the next upgrade takes, or that is left
    SHOWN(bool, building)
    SHOWN(bool, complete)  // nothing higher can be built
    SHOWN(bool, busy)      // an answer is on its way

public:
    SubFacilityRow(const Facility& facility, std::shared_ptr<SubFacility> shown, ILocalizer& texts,
                   const QProperty<Moment>& now);

    const std::shared_ptr<SubFacility> subFacility;
};
