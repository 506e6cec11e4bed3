#include "MostValuablePlayersTable.h"

#include "numbers.h"
#include "parameters/SquadParams.h"

using UIConstants::ModalViewID;

MVPCell::MVPCell(Looks& looks, Navigator& navigator, std::function<CompetitionStatistics::Entry()> entry, bool isRating)
    : looks(looks), navigator(navigator), entry(std::move(entry)) {
    name.setBinding([this] {
        const auto player = Leader();
        return player ? player->Surname.Get() : QString();
    });
    fullName.setBinding([this] {
        const auto player = Leader();
        return player ? player->GetShortName() : QString();
    });
    exactAmount.setBinding([this] { return Leader() ? PlainText(this->entry()->Amount) : QString(); });
    amount.setBinding([this, isRating] {
        return isRating && Leader() ? FixedText(RoundHalfEven(this->entry()->Amount), 0) : exactAmount.value();
    });
    club.setBinding([this] {
        const auto player = Leader();
        return player ? this->looks.Club(player->OwnerId.Get().value_or("")) : QVariantMap();
    });
    face.setBinding([this] {
        const auto player = Leader();
        return player ? this->looks.Face(*player) : QVariantMap();
    });
}

std::shared_ptr<Player> MVPCell::Leader() const {
    const auto his = entry();
    return his ? looks.FindPlayer(his->PlayerId) : nullptr;
}

void MVPCell::openStatistics() {
    if (const auto player = Leader())
        navigator
            .ShowModal(ModalViewID::PlayerProfileModal,
                       PlayerProfileParams(player->PlayerInstanceId, UIConstants::TabViewID::PlayerProfile_Stats))
            .Detach();
}

void MVPCell::openProfile() {
    if (const auto player = Leader())
        navigator.ShowModal(ModalViewID::PlayerProfileModal, player->PlayerInstanceId.Get()).Detach();
}

void MostValuablePlayersTable::SetStats(std::shared_ptr<CompetitionStatistics> statistics) {
    statistics->SortStatsDescending();
    const auto show = [&](Rows<MVPCell>& rows, CompetitionStatistics::Leaders CompetitionStatistics::* list) {
        std::vector<std::shared_ptr<MVPCell>> cells;
        for (int place = 0; place < 5; ++place) {
            const auto entry = [statistics, list, place] {
                const auto& leaders = (*statistics).*list;
                return place < leaders.Count() ? leaders[place] : nullptr;
            };
            cells.push_back(
                std::make_shared<MVPCell>(looks, navigator, entry, list == &CompetitionStatistics::HighestRating));
            cells.back()->rank.setBinding(
                [this, place] { return texts.LocalizeNumberAsync(place + 1, NumberFormat::Ordinal); });
        }
        rows.Show(std::move(cells));
    };
    show(goals, &CompetitionStatistics::MostGoals);
    show(assists, &CompetitionStatistics::MostAssists);
    show(ratings, &CompetitionStatistics::HighestRating);
    hasLeaders.setBinding([statistics] {
        return !statistics->MostGoals.IsEmpty() || !statistics->MostAssists.IsEmpty() ||
               !statistics->HighestRating.IsEmpty();
    });
}
