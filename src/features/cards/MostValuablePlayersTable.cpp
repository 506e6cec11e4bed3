/*
 * Builds three lists of five cells once and lets bindings fill them: each cell holds a function
 * that looks up its place in the current statistics, and finds the player through Looks. SetStats
 * sorts a new set, asks for its players and then replaces the old one, after which names, amounts,
 * clubs and faces follow. A place beyond the end of a list stays empty but keeps its rank.
 */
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
    // The member is meant, hence this->: the parameter of the same name was moved from and doesn't
    // outlive the constructor.
    exactAmount.setBinding([this] { return Leader() ? PlainText(this->entry()->Amount) : QString(); });
    amount.setBinding([this, isRating] {
        // Only ratings are rounded: 7.4 becomes "7". Goals and assists take the text of
        // exactAmount.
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

// Null both for a place that nobody holds and for a player who isn't known yet, so the bindings
// check it before use.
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

MostValuablePlayersTable::MostValuablePlayersTable(Looks& looks, Navigator& navigator, ILocalizer& texts)
    : looks(looks) {
    const auto fill = [&](Rows<MVPCell>& rows, CompetitionStatistics::Leaders CompetitionStatistics::* list) {
        std::vector<std::shared_ptr<MVPCell>> cells;
        for (int place = 0; place < 5; ++place) {
            // Copies list and place, since the cell calls this long after the loop has ended. With
            // two leaders known, place 2 and above give null.
            const auto entry = [this, list, place]() -> CompetitionStatistics::Entry {
                const auto& known = statistics.value();
                if (!known || place >= ((*known).*list).Count()) return nullptr;
                return ((*known).*list)[place];
            };
            cells.push_back(
                std::make_shared<MVPCell>(looks, navigator, entry, list == &CompetitionStatistics::HighestRating));
            cells.back()->rank.setBinding(
                [&texts, place] { return texts.LocalizeNumberAsync(place + 1, NumberFormat::Ordinal); });
        }
        rows.Show(std::move(cells));
    };
    fill(goals, &CompetitionStatistics::MostGoals);
    fill(assists, &CompetitionStatistics::MostAssists);
    fill(ratings, &CompetitionStatistics::HighestRating);
    hasLeaders.setBinding([this] {
        const auto& known = statistics.value();
        return known &&
               (!known->MostGoals.IsEmpty() || !known->MostAssists.IsEmpty() || !known->HighestRating.IsEmpty());
    });
}

void MostValuablePlayersTable::SetStats(std::shared_ptr<CompetitionStatistics> next) {
    // Needs a set that isn't null, and sorts it in place before the bindings see it.
    next->SortStatsDescending();
    for (const auto* leaders : {&next->MostGoals, &next->MostAssists, &next->HighestRating})
        for (const auto& leader : *leaders) looks.AskFor(leader->PlayerId);
    statistics = std::move(next);
}
