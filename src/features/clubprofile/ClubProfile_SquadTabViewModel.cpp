#include "ClubProfile_SquadTabViewModel.h"

#include "numbers.h"

Task<> ClubProfile_SquadTabViewModel::OnShown(QString clubId) {
    formation.Create(clubId);
    squad.Clear();
    co_await formation.fetchingPart()->Run();
    const auto club = clubs.GetClubByID(clubId);
    if (!club || !club->Squad) co_return;
    std::vector<std::shared_ptr<SquadListRow>> rows;
    AddGroup(rows, "squad-line-up", club->GetStartingPlayerIDs());
    AddGroup(rows, "squad-substitutes", club->GetSubsPlayerIDs());
    AddGroup(rows, "squad-reserves", club->GetReservesPlayerIDs());
    squad.Show(std::move(rows));
}

void ClubProfile_SquadTabViewModel::AddGroup(std::vector<std::shared_ptr<SquadListRow>>& rows, const char* heading,
                                             const std::vector<int>& ids) {
    if (ids.empty()) return;
    rows.push_back(std::make_shared<SquadListRow>());
    rows.back()->heading.setBinding([this, heading] { return texts.LocalizeAsync(heading); });
    for (const int id : ids) {
        const auto player = looks.FindPlayer(id);
        if (!player) continue;
        const auto row = std::make_shared<SquadListRow>();
        row->place.setBinding([this, player] { return looks.Place(player->Position); });
        row->name.setBinding([player] { return player->GetFullName(); });
        row->rating.setBinding([player] { return RoundHalfEven(player->Rating); });
        row->age.setBinding([player] { return player->Age.Get(); });
        row->value.setBinding(
            [this, player] { return money.GetValueText(player->Value, {.showCurrencySymbol = false}); });
        rows.push_back(row);
    }
}
