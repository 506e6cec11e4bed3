/*
 * Turns an achievement whose sub-achievements are steps into a season pass with ordered levels. A
 * pass and levels already known are found by their ids and updated in place, and the level reached
 * is counted at the end. A pass that is new is only returned, not added to the state here.
 */
#include "progress/SeasonPassDataMapper.h"

#include "core/lists.h"
#include "helpers/HelperNumbers.h"
#include "objectives/ObjectiveRewards.h"

static void PopulateLevel(SeasonPassLevel& level, int number, const MetaGame::SubAchievement& from) {
    level.ID = from.Id;
    level.Title = from.Name;
    level.Level = number;
    level.Description = from.Description;
    level.Category = from.Category;
    level.CurrentProgressCount = HelperInt::Narrow(from.Count);
    level.MaxProgressCount = HelperInt::Narrow(from.MaxCount);
    level.EndDate = FromUnixSeconds(from.ExpiryTimeSec);
    // A claim time of 0 means not claimed yet.
    level.Claimed = from.ClaimTimeSec > 0;
    level.Completed = from.MaxCount == from.Count;
    level.Reward = RewardsIn({&from.Rewards});
    // Without additional properties IsPremium keeps its earlier value; with them, a missing
    // "premium" entry means free.
    if (from.AdditionalProperties) {
        const auto* premium = from.AdditionalProperties->Find("premium");
        level.IsPremium = premium && premium->compare("true", Qt::CaseInsensitive) == 0;
    }
    level.IsFree = !level.IsPremium;
}

bool SeasonPassDataMapper::IsSeasonPass(const QString& category) {
    return category.contains("battle_pass", Qt::CaseInsensitive) || category.contains("bp_single", Qt::CaseInsensitive);
}

std::shared_ptr<SeasonPass> SeasonPassDataMapper::Populate(const MetaGame::Achievement& achievement) const {
    auto pass = state.GetSeasonPassById(achievement.Id);
    if (!pass) pass = std::make_shared<SeasonPass>();
    pass->Id = achievement.Id;
    pass->Title = achievement.Name;
    pass->Description = achievement.Description;
    pass->Category = achievement.Category;
    pass->CurrentProgressCount = HelperInt::Narrow(achievement.Count);
    pass->MaxProgressCount = HelperInt::Narrow(achievement.MaxCount);
    pass->EndDate = FromUnixSeconds(achievement.ExpiryTimeSec);

    std::vector<const MetaGame::SubAchievement*> steps;
    for (const auto& [id, step] : achievement.SubAchievements) steps.push_back(&step);
    // Levels are numbered by the sum they need, not by the order of the reply: sums of 300, 100
    // and 200 become levels 3, 1 and 2. Equal sums keep the reply's order.
    std::ranges::stable_sort(steps, {}, &MetaGame::SubAchievement::MaxCount);
    int number = 0;
    for (const auto* step : steps) {
        auto level = lists::FirstWith(pass->Levels, &SeasonPassLevel::ID, step->Id);
        const bool isNew = !level;
        if (isNew) level = std::make_shared<SeasonPassLevel>();
        PopulateLevel(*level, ++number, *step);
        // Added only once it is filled, so the list gets no blank level.
        if (isNew) pass->Levels.Add(level);
    }
    // A level whose sum has changed may have changed its place.
    const auto sum = [](const auto& level) { return level->MaxProgressCount.Get(); };
    // The collection is replaced only when it is out of order; otherwise it stays the same one.
    if (auto levels = pass->Levels.list(); !std::ranges::is_sorted(levels, {}, sum)) {
        std::ranges::stable_sort(levels, {}, sum);
        pass->Levels = ToReactiveSerialisableCollection(levels);
    }

    pass->Claimed = achievement.ClaimTimeSec > 0;
    pass->Completed = achievement.MaxCount == achievement.Count;
    // Has to follow the loop, which sets Completed: with 2 of 3 levels completed this gives 2.
    pass->CurrentLevel =
        static_cast<int>(std::ranges::count_if(pass->Levels, [](const auto& level) { return level->Completed.Get(); }));
    pass->ExpireTime = achievement.ExpiryTimeSec;
    return pass;
}
