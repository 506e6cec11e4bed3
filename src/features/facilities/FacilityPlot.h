// One facility on the club's grounds, with its parts.
#pragma once

#include "Rows.h"
#include "SubFacilityRow.h"

class FacilityPlot : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its screen")
    SHOWN(QString, kind)
    SHOWN(QString, name)
    SHOWN(QString, level)
    SHOWN_ROWS(SubFacilityRow, parts)

public:
    // Bindings here and in the rows keep references to texts, money and now, so these must outlive
    // the plot.
    FacilityPlot(std::shared_ptr<Facility> shown, ILocalizer& texts, const MonetaryFormatter& money,
                 const Reactive<Moment>& now);

    // Shared so that the facility lives as long as the bindings reading it.
    const std::shared_ptr<Facility> subject;
};
