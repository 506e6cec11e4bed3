/*
 * Each tab of the squad screen hands its SquadTable a set of columns once in OnCreated, enters it
 * at every OnShown and leaves it in OnClose. The base class holds what happens at showing and
 * closing, and the derived tabs add their columns, their filter or their figures. The team sheet
 * also works out a summary from the club's players, and can mark the last rows of the table for as
 * long as a subscription is held.
 */
#include "SquadTabs.h"

#include "helpers/HelperNumbers.h"

using Column = SquadTable::SquadColumn;

Task<> SquadTabViewModel::OnShown(SquadScreen_TabParams params) {
    squad.Enter();
    // Enter comes first, so that the jump meets a table that is already live. A negative id means
    // that nobody is to be looked for.
    if (params.playerID >= 0) squad.JumpTo(params.playerID);
    co_return;
}

void SquadTabViewModel::OnClose() { squad.Exit(); }

Task<> SquadScreen_FullSquadViewModel::OnShown(SquadScreen_TabParams params) {
    // Subscribed before the base method enters the table. Each event replaces the table's filter
    // as a whole.
    tabView.CreateSubscription(filters, [this](const auto& event) { squad.SetFilter(event.filterParams); });
    return SquadTabViewModel::OnShown(std::move(params));
}

Task<> SquadScreen_AttributesViewModel::OnCreated() {
    return squad.CreateAsync(
        {.Columns = {Column::Pos, Column::Sts, Column::Name, Column::Nat, Column::Rat, Column::Tck, Column::Mrk,
                     Column::Pas, Column::Cro, Column::Dri, Column::Fin, Column::Pac}});
}

Task<> SquadScreen_StatsViewModel::OnCreated() {
    return squad.CreateAsync(
        {.Columns = {Column::Pos, Column::Sts, Column::Name, Column::Nat, Column::Rat, Column::Age, Column::Apps,
                     Column::AvgP, Column::Gs, Column::Asst, Column::Mom, Column::Yc, Column::Rc},
         .SeparatorAfterStartupPlayers = true,
         .SeparatorAfterSubsPlayers = true});
}

Task<> SquadScreen_SquadViewModel::OnCreated() {
    summary.setBinding([this] { return Summary(); });
    return squad.CreateAsync(
        {.DragAndDrop = true, .SeparatorAfterStartupPlayers = true, .SeparatorAfterSubsPlayers = true});
}

// Empty while the squad loads or no club is known. Players without a record are left out of the
// count as well as the sums, so the averages cover those that were found.
QString SquadScreen_SquadViewModel::Summary() const {
    if (squad.fetchingPart()->loading || !squad.UsersClub) return "";
    int count = 0;
    double rating = 0, age = 0, value = 0, wages = 0;
    for (const int id : squad.UsersClub->AllPlayers) {
        const auto player = players.GetPlayerByID(id);
        if (!player) continue;
        ++count;
        rating += player->Rating;
        age += player->Age;
        value += player->Value;
        // Somebody without a contract adds no wage, yet still counts in the average wage.
        if (player->Contract) wages += player->Contract->Wage;
    }
    // Keeps the averages from dividing by zero: with nobody found they come to 0 / 1 = 0.
    const int some = std::max(1, count);
    const auto amount = [this](double sum) {
        return money.GetAmountText(HelperFloats::Round(static_cast<float>(sum)));
    };
    return texts.LocalizeAsync("squad-summary", {{"players", count},
                                                 {"rating", HelperFloats::RoundToInt(rating / some)},
                                                 {"age", HelperFloats::RoundToInt(age / some)},
                                                 {"value", amount(value)},
                                                 {"wage", amount(wages / some)},
                                                 {"wages", amount(wages)}});
}

void SquadScreen_SquadViewModel::HighlightWorstPlayers() {
    Table& table = *squad.tablePart();
    table.ScrollToBottom(0.2);
    const auto mark = [&table](TableRow& row) {
        // The last three entries: of 25, those with index 22, 23 and 24. A table of three or fewer
        // is marked whole.
        if (row.Data()->index >= static_cast<int>(table.Collection().size()) - 3) row.Highlight(true);
    };
    // Rows that are filled later, as while scrolling, are marked through the subscription; the
    // loop below sees to those that have a view already.
    worstPlayers = table.OnRowFilled.Subscribe(mark);
    for (const auto& row : table.Collection())
        if (auto* view = table.GetRowByIndex(row->index)) mark(*view);
}

void SquadScreen_SquadViewModel::DeHighlightWorstPlayers() {
    // Dropped before the marks are cleared, or the next row to be filled among the last three
    // would be marked again.
    worstPlayers.reset();
    Table& table = *squad.tablePart();
    for (const auto& row : table.Collection())
        if (auto* view = table.GetRowByIndex(row->index)) view->Highlight(false);
}
