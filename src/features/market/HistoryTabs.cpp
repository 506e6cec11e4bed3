#include "HistoryTabs.h"

#include "parameters/ModalParams.h"

using Column = TransfersInOutTable::Column;
using UIConstants::ScreenViewID;

Task<> HistoryTabViewModel::OnShown() {
    moves.Enter();
    co_return;
}

void HistoryTabViewModel::OnClose() {
    BaseTabViewModel::OnClose();
    moves.Exit();
}

void HistoryTabViewModel::deal() {
    if (kind == Out)
        navigator.ShowScreen(ScreenViewID::SquadScreen).Detach();
    else
        navigator.ShowScreen(ScreenViewID::TransfersOverviewScreen).Detach();
}

Task<> TransfersScreen_LeagueTransfersViewModel::OnCreated() {
    return moves.CreateAsync({.Columns = {Column::Nat, Column::Name, Column::Age, Column::Pos, Column::Rat,
                                          Column::ClubFrom, Column::Arrow, Column::ClubTo},
                              .ShowSoldAtAuction = false});
}
