/*
 * Starts the squad table on creation without waiting for it; each showing gives the formation and
 * the table their club, and closing exits the table.
 */
#include "ClubProfile_SquadTabViewModel.h"

Task<> ClubProfile_SquadTabViewModel::OnCreated(QString clubId) {
    using enum SquadTable::SquadColumn;
    squad
        .CreateAsync({.Columns = {Pos, Name, Rat, Age, Value},
                      .SeparatorAfterStartupPlayers = true,
                      .SeparatorAfterSubsPlayers = true,
                      .ClubIDOverride = clubId})
        .Detach();
    co_return;
}

Task<> ClubProfile_SquadTabViewModel::OnShown(QString clubId) {
    formation.Create(clubId);
    squad.UpdateClubID(clubId);
    co_return;
}

void ClubProfile_SquadTabViewModel::OnClose() { squad.Exit(); }
