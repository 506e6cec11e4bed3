/*
 * Binds counts, a warning level and short texts to lines of the left menu, so that they follow the
 * state by themselves. All work is done once, in the constructor, which looks the lines up and
 * gives each its binding. The bindings refer to the states and the localizer, which therefore have
 * to outlive them.
 */
#include "MenuFacts.h"

#include "players/Player.h"

using enum UIConstants::ScreenViewID;

namespace {

// Counts only players owned by the given club; those of other clubs in the state are passed over.
int Injured(const QString& clubId, const PlayerState& players) {
    return static_cast<int>(std::ranges::count_if(players.GetData().Players, [&](const auto& entry) {
        return entry.second->OwnerId.Get() == clubId && entry.second->IsInjured();
    }));
}

}  // namespace

MenuFacts::MenuFacts(const LeftMenuViewModel& menu, const UserState& user, const ClubState& clubs,
                     const PlayerState& players, const AuctionState& auctions, const ObjectivesState& objectives,
                     const AssistantManagerState& inbox, const NewsFeedState& news, ILocalizer& texts) {
    const auto count = [&](UIConstants::ScreenViewID screen, std::function<int()> what) {
        // A screen without a line in the menu is skipped.
        if (const auto row = menu.Find(screen)) row->count.setBinding(std::move(what));
    };
    if (const auto squad = menu.Find(SquadScreen)) {
        const auto injured = [&] { return Injured(user.GetUserId(), players); };
        // injured is a local, so the binding takes a copy; a reference to it would dangle once the
        // constructor returns. One injured player or more gives level 2, none gives 0.
        squad->level.setBinding([=] { return injured() ? 2 : 0; });
        squad->notification.setBinding(
            [=, &texts] { return injured() ? texts.LocalizeAsync("menu-injured", "number", injured()) : QString(); });
    }
    if (const auto tactics = menu.Find(TacticsScreen))
        tactics->notification.setBinding([&] { return clubs.GetFormation(user.GetUserId()); });
    count(TransfersScreen, [&] { return auctions.CountClaimable(); });
    count(ObjectivesScreen, [&] { return objectives.CountRewards(); });
    count(AssistantManagerScreen, [&] { return inbox.GetData().UnreadCountTotal.Get(); });
    count(NewsFeedScreen, [&] { return news.GetData().UnreadCountTotal.Get(); });
}
