/*
 * Finds the player whom a profile tab shows, follows his seasons and writes the figures of one
 * season as texts. A tab overrides ShowSeasons, which FetchSeasons calls with the known history
 * or, while that is empty, with the fetched one.
 */
#include "BaseProfileTabViewModel.h"

#include "log.h"
#include "numbers.h"

Task<std::shared_ptr<Player>> BaseProfileTabViewModel::Find(PlayerProfileParams params) {
    auto player = params.player;
    // A player who was passed along comes first, and an id of 0 or less isn't looked up.
    if (!player && params.playerID > 0) player = co_await players.FindPlayer(params.playerID);
    if (!player) Log.Error(tabView.identifier + ": there is no player to show");
    co_return player;
}

Task<> BaseProfileTabViewModel::FetchSeasons(std::shared_ptr<Player> player) {
    seasonsKnown.setBinding([player] { return player->History.HistoryData.list(); });
    tabView.CreateSubscription(seasonsKnown, [this, player](const Seasons& known) {
        if (!known.empty()) ShowSeasons(*player, known);
    });
    const auto fetched = co_await players.GetHistory(player->PlayerInstanceId);
    // If the known list is still empty, the subscription has shown nothing, so the answer is shown
    // from here, even when it has no seasons either.
    if (seasonsKnown.value().empty()) ShowSeasons(*player, fetched.HistoryData.list());
}

std::shared_ptr<PlayerHistoryData> BaseProfileTabViewModel::Latest(const Seasons& seasons) {
    // The highest age marks the newest season; of two at the same age the first in the list
    // counts.
    const auto latest = std::ranges::max_element(seasons, {}, [](const auto& season) { return season->Age.Get(); });
    return latest == seasons.end() ? std::make_shared<PlayerHistoryData>() : *latest;
}

QVariantList BaseProfileTabViewModel::Figures(const PlayerHistoryData& season) const {
    // The rating is divided by 10: 70 becomes 7, with one decimal.
    const std::pair<const char*, QString> all[] = {{"apps", QString::number(season.Appearances)},
                                                   {"appearances-sub-abbrev", QString::number(season.SubAppearances)},
                                                   {"goals-scored-abbrev", QString::number(season.GoalsScored)},
                                                   {"assists-abbrev", QString::number(season.Assists)},
                                                   {"average-rating-abbrev", FixedText(season.AverageRating / 10, 1)}};
    QVariantList shown;
    for (const auto& [key, value] : all) shown << QVariant(QVariantList{texts.LocalizeAsync(key), value});
    return shown;
}
