/*
 * Fills a table with invented players and answers what is done to it. SetCount rebuilds the rows,
 * and MakePlayer makes each player from its number alone, so the same count brings the same squad
 * again. The handlers set up in the constructor report presses, drops and pulls through Tell,
 * which changes the news and signals it. Header, player rows and handlers share one order of
 * cells: the third holds the mark as its content and the name as its text.
 */
#include "SampleSquad.h"

#include <QRandomGenerator>
#include <array>

namespace {
constexpr std::array positions{"GK", "DL", "DC", "DR", "DMC", "MC", "AML", "AMC", "AMR", "FC"};
constexpr std::array forenames{"Ilmari", "Rhys", "Matteo", "Søren", "Tobi",  "Idrissa",
                               "Henk",   "Luca", "Jonas",  "Yusuf", "Emeka", "Bo"};
constexpr std::array surnames{"Vesterholt",
                              "Penhallow",
                              "Garravaglio",
                              "Lindqvarn",
                              "Adekunle-Brandt",
                              "Kouyaban",
                              "van der Wielstraat",
                              "Ferrandini",
                              "Eikeberg",
                              "Demirhan",
                              "Okonjwo",
                              "Li",
                              "Papadimitropoulos-Vandenberghe"};
const QVariantList flags{QStringList{"nordic", "#7d2447", "#ffffff", "#7d2447"},
                         QStringList{"vertical", "#1c6e7d", "#f2c230", "#1c6e7d"},
                         QStringList{"horizontal", "#2e4a8f", "#ffffff", "#3f7f3a"},
                         QStringList{"diagonal", "#232323", "#f2c230"},
                         QStringList{"disc", "#352a6e", "#e08a3c"},
                         QStringList{"quarters", "#d07a2a", "#16383a", "#f4f4f0"}};
constexpr std::array marks{"injury", "suspended", "gavel"};

// Keeps three significant digits, so 6075000 becomes 6.08M and 45600 becomes 45.6K.
QString Money(double value) {
    if (value >= 1e6) return QString::number(value / 1e6, 'g', 3) + "M";
    return QString::number(value / 1e3, 'g', 3) + "K";
}

// The generator is seeded from the id, so a player looks the same whenever the table is rebuilt.
// All draws come from this one sequence, and a draw added or removed changes those after it.
std::shared_ptr<TableRowData> MakePlayer(int id) {
    QRandomGenerator random(static_cast<quint32>(id) + 7);
    const auto pick = [&](const auto& list) { return QString(list[random.bounded(static_cast<int>(list.size()))]); };
    // Ratings run from 45 to 96. Potential is never below the rating and stops at 99: a rating of
    // 90 with a draw of 15 gives 99, not 105.
    const int rating = 45 + random.bounded(52), potential = std::min(99, rating + random.bounded(20));
    // Days run from -10 to 389, so some contracts are over. Every third player may be as low as 31
    // in condition, the others not below 81.
    const int days = random.bounded(400) - 10, condition = 100 - random.bounded(id % 3 == 0 ? 70 : 20);
    const double wage = 900.0 * (1 + rating) + random.bounded(9000), value = 3000.0 * rating * rating;
    const bool marked = random.bounded(9) == 0;

    auto row = std::make_shared<TableRowData>();
    row->id = QString::number(id);
    const int position = random.bounded(static_cast<int>(positions.size()));
    row->cells.emplace_back(positions[position], position);
    const QVariantMap club{{"first", "#0f5843"}, {"second", "#f6b2c3"}};
    row->cells.emplace_back(QVariantMap{{"skin", random.bounded(5)},
                                        {"hair", random.bounded(5)},
                                        {"cut", random.bounded(8)},
                                        {"beard", random.bounded(4)},
                                        {"club", club}},
                            "");
    row->cells.emplace_back(marked ? pick(marks) : QString(), pick(forenames) + " " + pick(surnames));
    // Nine draws fall on six flags: 6, 7 and 8 wrap round to 0, 1 and 2, so the first three flags
    // come up twice as often.
    row->cells.emplace_back(flags[random.bounded(9) % flags.size()], "");
    row->cells.emplace_back(rating, "", rating);
    row->cells.emplace_back(QVariantList{rating, potential}, "", potential);
    row->cells.emplace_back(QString::number(17 + random.bounded(20)));
    row->cells.emplace_back(condition, QString::number(condition));
    // About one player in five gets a morale of 0 or 1, the rest 2 to 4.
    const int morale = random.bounded(5) == 0 ? random.bounded(2) : 2 + random.bounded(3);
    row->cells.emplace_back(morale, "", morale);
    // Contracts with -3 and with 0 days left both read Expired and share the number 0.
    row->cells.emplace_back(days, days > 0 ? QString("%1 d").arg(days) : "Expired", std::max(0, days));
    row->cells.emplace_back(Money(wage), wage);
    row->cells.emplace_back(Money(value), value);
    return row;
}
}  // namespace

SampleSquad::SampleSquad() {
    table.hasHeader = table.isSortable = table.DragAndDrop = true;
    subscriptions += table.OnCellPress.Subscribe([this](auto& row, auto& cell) {
        Tell(QString("%1, column %2").arg(row.cells[2].text).arg(cell.index));
        // Leaves just the pressed row selected. A row that has no view at the moment is passed
        // over.
        for (const auto& other : table.Collection())
            if (auto* view = table.GetRowByIndex(other->index)) view->Select(other.get() == &row);
    });
    // Sub headers have a single cell, so the size is checked before the mark is read.
    subscriptions += table.OnRowFilled.Subscribe([](TableRow& row) {
        if (row.Data()->cells.size() > 2 && row.Data()->cells[2].content == "gavel") row.Disable(true);
    });
    // Nothing can change places with a sub header. The swap is made in a copy of the collection,
    // which is then handed back whole.
    subscriptions += table.OnCellDrop.Subscribe([this](auto& carried, auto& target) {
        if (target.isSubHeader) return;
        auto rows = table.Collection();
        std::swap(rows[carried.index], rows[target.index]);
        Tell(carried.cells[2].text + " changes places with " + target.cells[2].text);
        table.SetCollection(std::move(rows));
    });
    subscriptions += table.OnPull.Subscribe([this](Table::Direction direction) {
        Tell(direction == Table::Top ? "Pulled at the top" : "Pulled at the bottom");
    });
}

// The count starts at -1, so even a first 0 gets through and sets up a table without rows or
// header.
void SampleSquad::SetCount(int next) {
    if (next == count) return;
    count = next;
    TableRows rows;
    if (count > 0) {
        rows.push_back(TableRowData::CreateRow({"Pos.", "", "Name", "Nat.", "Rating", "Potential", "Age", "Condition",
                                                "Morale", "Contract", "Wage", "Value"}));
        for (int id = 0; id < count; ++id) {
            // The first eleven players stand without a heading, then come five substitutes, then
            // the reserves. A count of 20 gives 23 rows: the header, 20 players and two sub
            // headers.
            if (id == 11 || id == 16) {
                rows.push_back(TableRowData::CreateRow({id == 11 ? "Substitutes" : "Reserves"}));
                rows.back()->isSubHeader = true;
            }
            rows.push_back(MakePlayer(id));
        }
    }
    table.Init(std::move(rows));
}

// The header is row 0, so this needs at least eight players, with the rows used here in view.
void SampleSquad::mark() {
    table.GetRowByIndex(2)->Select(true);
    table.GetRowByIndex(4)->Highlight(true);
    table.GetRowByIndex(6)->HighlightRed(true);
    table.GetRowByIndex(8)->GreyOut(true);
}

void SampleSquad::Tell(const QString& text) {
    news = text;
    emit newsChanged();
}
