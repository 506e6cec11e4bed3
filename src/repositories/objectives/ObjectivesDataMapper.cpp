/*
 * Copies the server's achievements into the objectives that the state holds, creating those it
 * doesn't have yet. Populate settles the category first, then fills the texts, the rewards and the
 * parts, and last works out the progress, which depends on the parts being up to date.
 * PopulateTexts serves objectives and their parts alike.
 */
#include "objectives/ObjectivesDataMapper.h"

#include "helpers/HelperNumbers.h"
#include "log.h"
#include "objectives/ObjectiveRewards.h"

// The comparison is exact, capitals included.
static std::optional<ObjectiveType> TypeOf(const QString& category) {
    static const std::pair<const char*, ObjectiveType> types[] = {{"once", ObjectiveType::Once},
                                                                  {"daily", ObjectiveType::Daily},
                                                                  {"weekly", ObjectiveType::Weekly},
                                                                  {"seasonal", ObjectiveType::Seasonal},
                                                                  {"achievement", ObjectiveType::Achievement},
                                                                  {"dailyLogin", ObjectiveType::DailyLogin}};
    for (const auto& [name, type] : types)
        if (category == name) return type;
    return std::nullopt;
}

// What both kinds tell in the same way.
static void PopulateTexts(const MetaGame::SubAchievement& from, ObjectiveProgress& to) {
    // A missing key, or no properties at all, gives an empty text, so an old value doesn't survive
    // an update.
    const auto property = [&](const char* key) {
        const auto* value = from.AdditionalProperties ? from.AdditionalProperties->Find(key) : nullptr;
        return value ? *value : QString("");
    };
    to.ID = from.Id;
    to.Title = from.Name;
    to.Description = from.Description;
    to.Category = from.Category;
    to.Claimed = from.ClaimTimeSec > 0;
    to.Difficulty = property("difficulty");
    to.transNameKey = property("trans-name-key");
    to.transDescriptionKey = property("trans-desc-key");
    to.transDifficultyKey = property("trans-diff-key");
    to.Stat = property("stat");
}

std::shared_ptr<Objective> ObjectivesDataMapper::Populate(const MetaGame::Achievement& achievement) {
    const auto type = TypeOf(achievement.Category);
    // Checked before the state is touched, so an unknown category changes neither an objective nor
    // the time of the last update.
    if (!type) {
        Log.Error("Objective with category " + achievement.Category + " not supported.");
        return nullptr;
    }
    // A known objective is updated in place, so whoever holds the pointer sees the new values.
    auto objective = state.GetObjectiveByID(achievement.Id);
    const bool isNew = !objective;
    if (isNew) objective = std::make_shared<Objective>();

    PopulateTexts(achievement, *objective);
    objective->ObjectiveType = *type;
    objective->Reward = RewardsIn({&achievement.Rewards, &achievement.TotalReward});
    objective->EndDate.DateTime = FromUnixSeconds(achievement.ExpiryTimeSec);
    for (const auto& [id, from] : achievement.SubAchievements) {
        // Found by the part's own ID, not by the key of the map. Parts that the message leaves out
        // stay in the objective and count towards its progress.
        auto part = objective->GetSubObjectiveByID(from.Id);
        const bool isNewPart = !part;
        if (isNewPart) part = std::make_shared<SubObjective>();
        PopulateSubAchievement(from, *part);
        if (isNewPart) objective->SubObjectives.Add(part);
    }
    const auto& parts = objective->SubObjectives;
    const auto done = std::ranges::count_if(parts, [](const auto& part) { return part->Completed.Get(); });
    // With parts, progress counts finished parts: two of three done gives 2 of 3, whatever count
    // the achievement itself reports. Without parts, the achievement's own numbers are used.
    objective->CurrentProgressCount = HelperInt::Narrow(parts.IsEmpty() ? achievement.Count : done);
    objective->MaxProgressCount = parts.IsEmpty() ? HelperInt::Narrow(achievement.MaxCount) : parts.Count();
    objective->Completed = objective->CurrentProgressCount == objective->MaxProgressCount;

    // Added only once it is filled, so the state doesn't receive a half-empty objective.
    if (isNew) state.GetData().AddObjective(objective);
    state.LastTimePopulated = clock.Now();
    return objective;
}

void ObjectivesDataMapper::PopulateSubAchievement(const MetaGame::SubAchievement& from, SubObjective& to) {
    PopulateTexts(from, to);
    to.CurrentProgressCount = HelperInt::Narrow(from.Count);
    to.MaxProgressCount = HelperInt::Narrow(from.MaxCount);
    to.Reward = RewardsIn({&from.Rewards});
    to.Completed = from.MaxCount == from.Count;
}
