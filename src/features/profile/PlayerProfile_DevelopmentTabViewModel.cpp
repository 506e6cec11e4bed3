/*
 * Draws a player's progress as two lists of equal length, his ratings and his ages. OnShown keeps
 * his id for train and fetches the seasons, which ShowSeasons puts in order.
 */
#include "PlayerProfile_DevelopmentTabViewModel.h"

using UIConstants::ScreenViewID;

PlayerProfile_DevelopmentTabViewModel::PlayerProfile_DevelopmentTabViewModel(BaseTabView& view,
                                                                             IPlayerRepository& players,
                                                                             Navigator& navigator, ILocalizer& texts)
    : BaseProfileTabViewModel(view, players, texts), navigator(navigator) {}

Task<> PlayerProfile_DevelopmentTabViewModel::OnShown(PlayerProfileParams params) {
    const auto player = co_await Find(params);
    if (!player) co_return;
    playerId = player->PlayerInstanceId;
    co_await FetchSeasons(player);
}

void PlayerProfile_DevelopmentTabViewModel::ShowSeasons(const Player& player, const Seasons& history) {
    Seasons seasons = history;
    // A copy is sorted, as the history is const. The highest age, his newest season, comes first,
    // and seasons of equal age keep their order.
    std::ranges::stable_sort(seasons, std::greater(), [](const auto& season) { return season->Age.Get(); });
    QVariantList values;
    QStringList years;
    int ago = 0;
    for (const auto& season : seasons) {
        // The age counts back by position, and skipped seasons count too. At 25, with three
        // seasons of which the middle one has no rating, the ages shown are 23 and 25.
        const int age = player.Age - ago++;
        if (season->AverageRating == 0) continue;  // he didn't play
        values.prepend(season->AverageRating / 10);
        years.prepend(texts.LocalizeAsync("age-amount", "AgeNumber", age));
    }
    ages = years;
    ratings = values;
    ready = true;
}

void PlayerProfile_DevelopmentTabViewModel::train() {
    navigator.LeaveModalsFor(ScreenViewID::IndividualTrainingScreen, playerId).Detach();
}
