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

// At the first showing the table is still being made for the same club.
Task<> ClubProfile_SquadTabViewModel::OnShown(QString clubId) {
    formation.Create(clubId);
    if (squad.UsersClub && squad.UsersClub->ClubID.Get() == clubId)
        squad.Enter();
    else if (firstShowingCompleted)
        squad.UpdateClubID(clubId);
    firstShowingCompleted = true;
    co_return;
}

void ClubProfile_SquadTabViewModel::OnClose() {
    BaseTabViewModel::OnClose();
    squad.Exit();
}
