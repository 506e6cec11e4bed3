// One line of the club's balance sheet, today and over the season.
#pragma once

#include "shown.h"

#include <QtQml>

class FinancesRow : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its screen")
    SHOWN(QString, name)
    SHOWN(QString, today)
    SHOWN(QString, season)
    SHOWN(double, share)  // of the season's total
    SHOWN(bool, total)
};
