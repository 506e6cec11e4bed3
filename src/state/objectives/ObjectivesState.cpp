/*
 * Keeps the list of objectives and two counters for each type, one for open tasks and one for
 * waiting rewards. Progress reported by id changes the objective in place, and the counters are
 * then worked out again from the whole list instead of being stepped up or down. So the change has
 * to come before the count. Totals for the player read the counters and don't walk through the
 * parts again.
 */
#include "objectives/ObjectivesState.h"

#include "core/lists.h"
#include "log.h"

ObjectivesStateData::ObjectivesStateData() {
    // Every type gets its counters here, because the later code dereferences them without a check.
    for (const auto type : EnumValues<ObjectiveType>()) {
        IncompleteCount.Add(type, std::make_shared<Reactive<int>>());
        UnclaimedCount.Add(type, std::make_shared<Reactive<int>>());
    }
}

void ObjectivesStateData::AddObjectives(const std::vector<std::shared_ptr<Objective>>& objectives) {
    Objectives.AddRange(objectives);
    RefreshIncompleteCount();
    // Several objectives of one type only repeat the same count, since SetUnclaimedCount assigns a
    // full sum and adds nothing to the old one.
    for (const auto& objective : objectives) SetUnclaimedCount(objective->ObjectiveType);
}

void ObjectivesStateData::RefreshIncompleteCount() {
    OrderedMap<ObjectiveType, int> counts;
    for (const auto& objective : Objectives) counts[objective->ObjectiveType] += objective->CountIncomplete();
    // The season pass and the logins have screens of their own.
    for (const auto type : {ObjectiveType::SeasonPassFree, ObjectiveType::SeasonPassPremium, ObjectiveType::DailyLogin})
        counts[type] = 0;
    // The loop runs over the counters and not over the types found, so a type without objectives
    // falls back to 0.
    for (const auto& [type, count] : IncompleteCount) *count = counts[type];
}

void ObjectivesStateData::SetUnclaimedCount(ObjectiveType type) {
    int count = 0;
    for (const auto& objective : Objectives)
        if (objective->ObjectiveType == type) count += objective->CountUnclaimed();
    *UnclaimedCount[type] = count;
}

void ObjectivesStateData::Recount(ObjectiveType type) {
    RefreshIncompleteCount();
    SetUnclaimedCount(type);
}

void ObjectivesStateData::Reset() {
    Objectives.Clear();
    // The counters are set to 0 in place and not replaced, so whoever holds one still holds the
    // current one.
    for (auto* counts : {&IncompleteCount, &UnclaimedCount})
        for (const auto& [type, count] : *counts) *count = 0;
}

// Achievements, the season pass and the daily logins stay out of every total built on this.
template <class Count> static int Total(const Count& count) {
    int total = 0;
    for (const auto type : {ObjectiveType::Daily, ObjectiveType::Weekly, ObjectiveType::Seasonal, ObjectiveType::Once})
        total += count(type);
    return total;
}
int ObjectivesState::GetTotalIncompleteCount() const {
    return Total([this](auto type) { return data.IncompleteCount[type]->Get(); });
}
int ObjectivesState::GetTotalUnclaimedCount() const {
    return Total([this](auto type) { return data.UnclaimedCount[type]->Get(); });
}

int ObjectivesState::CountRewards(ObjectiveType type) const {
    // The counter holds the rewards of parts, or of objectives that have none; this adds the
    // objectives that have parts. If all 3 parts are completed, 1 is claimed, and the completed
    // objective itself is unclaimed, the result is 2 + 1 = 3.
    const auto whole = std::ranges::count_if(data.Objectives, [type](const auto& objective) {
        return objective->ObjectiveType == type && !objective->SubObjectives.IsEmpty() && objective->IsUnclaimed();
    });
    return data.UnclaimedCount[type]->Get() + static_cast<int>(whole);
}
int ObjectivesState::CountRewards() const {
    return Total([this](auto type) { return CountRewards(type); });
}

std::shared_ptr<Objective> ObjectivesState::GetObjectiveByID(const QString& id) const {
    return lists::FirstWith(data.Objectives, &Objective::ID, id);
}

// Returns null for an unknown id after logging it, so callers check the result but don't log
// again.
std::shared_ptr<Objective> ObjectivesState::Find(const QString& id, const char* complaint) const {
    auto objective = GetObjectiveByID(id);
    if (!objective) EngineLog.Error(complaint + id);
    return objective;
}

void ObjectivesState::UpdateObjective(const QString& id) {
    const auto objective = Find(id, "Objective not found ID: ");
    if (!objective) return data.RefreshIncompleteCount();
    objective->Advance();
    data.Recount(objective->ObjectiveType);
}

void ObjectivesState::UpdateSubObjective(const QString& id, const QString& subID) {
    const auto objective = Find(id, "Objective not found ID: ");
    if (!objective) return;
    if (const auto part = objective->GetSubObjectiveByID(subID)) {
        part->Advance();
        // The objective counts finished parts, not steps: when a part goes from 4 to 5 of 5, an
        // objective at 1 of 3 moves to 2 of 3. A part that goes from 3 to 4 of 5 leaves it at 1.
        if (part->Completed) objective->Advance();
    } else {
        EngineLog.Error("Sub Objective not found, Objective ID: " + id + " SubID: " + subID);
    }
    data.Recount(objective->ObjectiveType);
}

void ObjectivesState::Completed(const QString& id) {
    const auto objective = Find(id, "No Objective with ID: ");
    if (!objective) return;
    objective->Completed = true;
    data.RefreshIncompleteCount();
}

void ObjectivesState::ClaimObjective(const QString& id) {
    if (const auto objective = Find(id, "No Objective with ID: ")) objective->Claimed = true;
}

// If either id is unknown, that is logged and nothing changes.
void ObjectivesState::ClaimSubObjective(const QString& id, const QString& subId) {
    const auto objective = Find(id, "No Objective with ID: ");
    if (!objective) return;
    const auto part = objective->GetSubObjectiveByID(subId);
    if (!part) return EngineLog.Error("No Sub Objective with ID: " + subId);
    part->Claimed = true;
}
