/*
 * Ties the table of moves to the showing and closing of its tab, and leads from there to the place
 * for dealing. The league's tab also chooses its own columns, with both clubs and an arrow
 * between.
 */
#include "HistoryTabs.h"

using HistoryColumn = TransfersInOutTable::Column;
using UIConstants::ScreenViewID;

Task<> HistoryTabViewModel::OnShown() {
    moves.Enter();
    co_return;
}

void HistoryTabViewModel::OnClose() { moves.Exit(); }

void HistoryTabViewModel::deal() {
    if (kind == Out)
        navigator.ShowScreen(ScreenViewID::SquadScreen).Detach();
    else
        navigator.ShowScreen(ScreenViewID::TransfersOverviewScreen).Detach();
}

Task<> TransfersScreen_LeagueTransfersViewModel::OnCreated() {
    return moves.CreateAsync(
        {.Columns = {HistoryColumn::Nat, HistoryColumn::Name, HistoryColumn::Age, HistoryColumn::Pos,
                     HistoryColumn::Rat, HistoryColumn::ClubFrom, HistoryColumn::Arrow, HistoryColumn::ClubTo},
         .ShowSoldAtAuction = false});
}
