// A sponsor as his advertisement shows him: what he pays, for how long, and what he brings along.
#pragma once

#include "localizer.h"
#include "progress/SponsorState.h"
#include "shown.h"

#include <QQmlEngine>

class FilledSponsor : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its view")
    SHOWN(QString, name)
    SHOWN(QString, trade)
    SHOWN(QString, icon)
    SHOWN(QString, pay)  // each season
    SHOWN(QString, bonus)
    SHOWN(QString, days)        // that a deal lasts
    SHOWN(QVariantList, perks)  // as a PerkList takes them
    SHOWN(bool, passes)         // the filter

public:
    FilledSponsor(std::shared_ptr<SponsorData> shown, ILocalizer& texts);

    const std::shared_ptr<SponsorData> subject;
};
