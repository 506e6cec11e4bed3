// Two short tables of invented leaders, to try such lists without a league. No screen shows them.
#pragma once

#include "Table.h"
#include "shown.h"

class LeagueTableController : public QObject {
    Q_OBJECT
    QML_ELEMENT
    SHOWN_PART(Table, tableMostGoals)
    SHOWN_PART(Table, tableHighestRated)

public:
    LeagueTableController();

private:
    void Fill(Table& table, const QStringList& leaders);

    Table tableMostGoals, tableHighestRated;
    Subscriptions subscriptions;
};
