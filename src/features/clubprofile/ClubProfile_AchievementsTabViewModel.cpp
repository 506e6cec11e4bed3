/*
 * Lists the achievements and claims their rewards. A refresh shows the known state at once and
 * again after the server has answered. A claim ends with another fetch, so the rows follow the
 * repository and aren't corrected by hand.
 */
#include "ClubProfile_AchievementsTabViewModel.h"

#include "log.h"
#include "one_at_a_time.h"

namespace {

int DifficultyRank(const QString& difficulty) {
    // The position is the rank: "Easy" gives 2 and "Very Hard" 5. An unknown word gets 6 and so
    // comes last.
    static const QStringList ranks{"Debug", "", "Easy", "Medium", "Hard", "Very Hard"};
    const auto rank = ranks.indexOf(difficulty);
    return static_cast<int>(rank < 0 ? ranks.size() : rank);
}

auto Order(const Objective& objective) {
    // Compared from left to right, where false sorts before true. Progress is negated so that 0.9
    // comes before 0.2, and difficulty decides between equals.
    return std::tuple(!objective.IsUnclaimed(), objective.Claimed.Get(), -objective.GetProgressFloat(),
                      DifficultyRank(objective.Difficulty));
}

}  // namespace

Task<> ClubProfile_AchievementsTabViewModel::RefreshAchievements() {
    ShowAchievements();
    co_await repository.Refresh();
    ShowAchievements();
}

void ClubProfile_AchievementsTabViewModel::ShowAchievements() {
    std::vector<std::shared_ptr<Objective>> shown;
    for (const auto& objective : state.GetData().Objectives)
        if (objective->ObjectiveType == ObjectiveType::Achievement) shown.push_back(objective);
    // A stable sort keeps equals in the order of the state, so rows don't swap places between
    // refreshes without cause.
    std::ranges::stable_sort(shown, {}, [](const auto& objective) { return Order(*objective); });
    achievements.Show(shown, [this](const auto& objective) {
        return std::make_shared<ClubProfileAchievementBox>(objective, texts, money);
    });
}

Task<> ClubProfile_AchievementsTabViewModel::Claim(std::shared_ptr<ClubProfileAchievementBox> row) {
    if (row->claiming) co_return;
    // Lives until the coroutine ends, so it spans the claim and the fetch after it.
    const Raised flag(row->claiming);
    try {
        co_await repository.ClaimObjective(row->objective->ID);
    } catch (const std::exception& failure) {
        Log.Error(QString("An achievement was not claimed: ") + failure.what());
        navigator.Toast(texts.LocalizeAsync("you-have-unclaimed-rewards"));
    }
    // Also runs after a failed claim, since the list may be out of date.
    co_await fetching.Run();
}
