/*
 * Turns the standings of a league or group into the rows of a table. Follow binds the column
 * titles and the lines; a change in either one runs Fill, which builds the whole table again. Read
 * copies the live data into plain lines first, so Fill needs only those, the zone function and the
 * user's ID. Pressing a row leads to the profile of the club whose ID Fill stored in it.
 */
#include "Standings.h"

#include "log.h"
#include "match/FormText.h"

// A lead of 3 becomes +3. A negative one is negated first, because the text brings its own
// typographic minus sign.
static QString LeadText(int goals) {
    return goals > 0 ? QString("+%1").arg(goals) : goals < 0 ? QString("−%1").arg(-goals) : QString("0");
}

Standings::Standings(Looks& looks, ClubState& clubs, const UserState& user, Navigator& navigator, ILocalizer& texts)
    : looks(looks), clubs(clubs), user(user), texts(texts) {
    table.hasHeader = true;
    table.SetAnimationStyle(Table::None);
    subscriptions += table.OnCellPress.Subscribe([&navigator](TableRowData& row, TableCellData&) {
        Log.Info("<color=lime>Press on League Table Row " + row.cells.front().text + "</color>");
        Log.Info(row.id);
        navigator.LeaveModalsFor(UIConstants::ScreenViewID::ClubProfileScreen, row.id).Detach();
    });
}

void Standings::Follow(std::function<Rows()> read, Zone (*zone)(int place, int clubs)) {
    // Has to be set before the subscriptions below, since Fill calls it for each club and it is
    // null until now.
    zoneOf = zone;
    titles.setBinding([this] {
        // Twelve titles for the twelve cells that Fill puts in a row: "team" stands over the badge
        // and the blank one over the name.
        QStringList all{"#", texts.LocalizeAsync("team"), ""};
        for (const char* key : {"p-abbrev", "events-form-won-abbrev", "events-form-drawn-abbrev",
                                "events-form-lost-abbrev", "gf-abbrev", "ga-abbrev", "gd-abbrev", "pts-abbrev", "form"})
            all << texts.LocalizeAsync(key);
        return all;
    });
    lines.setBinding([this, read = std::move(read)] { return Read(read()); });
    subscriptions += titles.Subscribe([this](const QStringList&) { Fill(); });
    subscriptions += lines.Subscribe([this](const std::vector<Line>&) { Fill(); });
}

std::vector<Standings::Line> Standings::Read(const Rows& rows) const {
    std::vector<Line> read;
    for (const auto& row : rows) {
        QStringList figures;
        // Position must stay first: Fill takes the first figure for the place cell and appends the
        // rest in this order.
        for (const auto* figure :
             {&row->Position, &row->Played, &row->Won, &row->Drawn, &row->Lost, &row->GoalsFor, &row->GoalsAgainst})
            figures << QString::number(figure->Get());
        figures << LeadText(row->GoalDifference()) << QString::number(row->Points);
        read.push_back({row->ClubID, clubs.GetName(row->ClubID), FormText(row->Form), figures});
    }
    return read;
}

void Standings::Fill() {
    const auto& shown = lines.value();
    const int count = static_cast<int>(shown.size());
    TableRows rows{TableRowData::CreateRow(titles)};
    // Stays 0, the header's index, when the user's club isn't among the lines.
    int ownRow = 0;
    for (const auto& line : shown) {
        // The header is already in rows, so the first club gets 1, and the place is also the row's
        // index in the table.
        const int place = static_cast<int>(rows.size());
        if (line.club == user.GetUserId()) ownRow = place;
        auto row = std::make_shared<TableRowData>();
        row->id = line.club;
        row->cells = {
            {static_cast<int>(zoneOf(place, count)), line.figures.first()}, {looks.Viewer(line.club), ""}, {line.name}};
        for (const QString& figure : line.figures.mid(1)) row->cells.emplace_back(figure);
        row->cells.emplace_back(line.form);
        rows.push_back(std::move(row));
    }
    own = ownRow;
    table.SetCollection(std::move(rows));
}
