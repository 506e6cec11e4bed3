/*
 * Fills two tables with five fixed leaders each. The rows are handed over blank, and their content
 * follows when the table reports a row as filled.
 */
#include "LeagueTableController.h"

LeagueTableController::LeagueTableController() {
    // Place, player, club, figure.
    Fill(tableMostGoals, {"1st,Odell Marsh,Port Sallow,21", "2nd,Ruben Castellnou,Hollin Ferry,19",
                          "3rd,Jonas Eikeberg,Elmrick Vale,16", "4th,Tomasz Woznicki,Brackwater Town,14",
                          "5th,Emeka Okonjwo,Marwick Rovers,11"});
    Fill(tableHighestRated, {"1st,Idrissa Kouyaban,Inglestead,8.4", "2nd,Luca Ferrandini,Cornmouth Albion,8.1",
                             "3rd,Henrik Aumoller,Dunwick,7.9", "4th,Pascal Morvaneau,Port Sallow,7.8",
                             "5th,Samuel Ashgrove,Hollin Ferry,7.6"});
}

void LeagueTableController::Fill(Table& table, const QStringList& leaders) {
    // Subscribed before Init, so that no row is filled unheard. The list is copied into the
    // lambda, which outlives this call.
    subscriptions += table.OnRowFilled.Subscribe([leaders](TableRow& row) {
        // A row beyond the list gives an empty text, which splits into one part and is skipped.
        const auto parts = leaders.value(row.Index()).split(',');
        if (parts.size() == 4)
            row.GetCell(0).SetContent(QVariantMap{{"name", parts[1]}, {"club", parts[2]}, {"amount", parts[3]}});
    });
    TableRows rows;
    for (qsizetype i = 0; i < leaders.size(); ++i) rows.push_back(TableRowData::CreateRow({""}));
    table.Init(std::move(rows));
}
