// The table of a league or a group, as a StandingsTable shows it: one row for each club, in the server's order.
#pragma once

#include "Looks.h"
#include "Navigator.h"
#include "Table.h"
#include "leagues/LeagueState.h"
#include "user/UserState.h"

class Standings : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(Table, table)
    SHOWN(int, own)  // the row of the player's club, as the table counts them

public:
    enum class Zone { None, Title, Up, Down };  // where a place leads, see PlaceCell
    using Rows = std::vector<std::shared_ptr<LeagueStandingData>>;

    Standings(Looks& looks, ClubState& clubs, const UserState& user, Navigator& navigator, ILocalizer& texts);

    // From now on it shows what this reads, as that changes. Places count from 1.
    void Follow(std::function<Rows()> read, Zone (*zoneOf)(int place, int clubs));

private:
    struct Line {
        QString club, name, form;
        QStringList figures;  // place, played, won, drawn, lost, scored, conceded, lead, points
        bool operator==(const Line&) const = default;
    };
    std::vector<Line> Read(const Rows& rows) const;
    void Fill();

    Looks& looks;
    ClubState& clubs;
    const UserState& user;
    ILocalizer& texts;
    Table table;
    Zone (*zoneOf)(int place, int clubs) = nullptr;
    Reactive<QStringList> titles;
    Reactive<std::vector<Line>> lines;
    Subscriptions subscriptions;
};
