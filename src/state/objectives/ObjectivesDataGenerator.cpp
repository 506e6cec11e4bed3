/*
 * Builds sample objectives from random numbers and the clock. Both public ways to an objective go
 * through Create, which fills in what they share. CreateNewObjective then adds the parts and
 * derives the objective's progress from them, while the one-time objectives have no parts and
 * start without progress.
 */
#include "objectives/ObjectivesDataGenerator.h"

static std::shared_ptr<ObjectiveReward> RewardOf(GWDConstants::CurrencyType currency, int amount) {
    auto reward = std::make_shared<ObjectiveReward>();
    reward->CurrencyType = currency;
    reward->CurrencyAmount = amount;
    return reward;
}

std::shared_ptr<SubObjective> ObjectivesDataGenerator::CreateSubObjective(ObjectiveType kind) {
    auto part = std::make_shared<SubObjective>();
    part->ID = NewId();
    part->Title = QString("Sub Objective");
    part->Description = QString("Sub Objective Description..");
    part->Category = EnumName(kind);
    part->CurrentProgressCount = random.Int(0, 6);
    // The progress is drawn first because it sets the lower bound here: after a 4 the range starts
    // at 4, after a 0 at 1. So the progress can't exceed the maximum, and the maximum is not 0.
    part->MaxProgressCount = random.Int(std::max(1, part->CurrentProgressCount.Get()), 6);
    part->Completed = part->CurrentProgressCount == part->MaxProgressCount;
    part->Reward.Add(RewardOf(GWDConstants::CurrencyType::cash, random.Int(100, 500)));
    return part;
}

std::shared_ptr<Objective> ObjectivesDataGenerator::Create(ObjectiveType kind, int maximum) {
    auto objective = std::make_shared<Objective>();
    objective->ID = NewId();
    objective->Title = QString("Objective Title");
    objective->Description = QString("Objective Description..");
    objective->Category = EnumName(kind);
    objective->ObjectiveType = kind;
    objective->MaxProgressCount = maximum;
    objective->Reward.Add(RewardOf(GWDConstants::CurrencyType::credits, random.Int(1, 5)));
    objective->EndDate.DateTime = GetDateTimeForObjectiveType(kind);
    return objective;
}

std::shared_ptr<Objective> ObjectivesDataGenerator::CreateNewObjective(ObjectiveType kind, int childCount) {
    auto objective = Create(kind, childCount);
    for (int i = 0; i < childCount; ++i) objective->SubObjectives.Add(CreateSubObjective(kind));
    // Progress counts finished parts, so it has to wait until all are added: with 2 of 3 parts
    // completed it is 2 of 3, and the objective stays open.
    objective->CurrentProgressCount = static_cast<int>(
        std::ranges::count_if(objective->SubObjectives, [](const auto& part) { return part->Completed.Get(); }));
    objective->Completed = objective->CurrentProgressCount == childCount;
    return objective;
}

std::vector<std::shared_ptr<Objective>> ObjectivesDataGenerator::CreateOneTimeObjectivesList(int count) {
    // The vector starts with null pointers; the loop replaces each one through its reference.
    std::vector<std::shared_ptr<Objective>> objectives(count);
    for (auto& objective : objectives) objective = Create(ObjectiveType::Once, random.Int(1, 6));
    return objectives;
}

Moment ObjectivesDataGenerator::GetDateTimeForObjectiveType(ObjectiveType kind) const {
    using std::chrono::days;
    const auto now = clock.Now();
    switch (kind) {
        case ObjectiveType::Daily:
            return now + days(1);
        case ObjectiveType::Weekly:
            return now + days(7);
        case ObjectiveType::Seasonal:
            return now + days(30);
        default:
            // Types without a term of their own end at the current moment.
            return now;
    }
}
