/*
 * Passes progress and claims on to the achievements system and turns the answer to a claim into a
 * reward. A claim runs in a fixed order: claim, refresh wallet and achievements, count the claim
 * itself as progress, then read the reward from the first answer.
 */
#include "objectives/ObjectivesService.h"

#include "Replies.h"

using MetaGame::Achievements;

ObjectivesService::ObjectivesService(IAchievementsSystem& achievements, IEconomySystem& economy)
    : achievements(achievements),
      economy(economy),
      changes(achievements.Changed.Subscribe([this] { achievementSystemChanged.Raise(this->achievements); })) {}

Task<> ObjectivesService::UpdateObjective(QString id, int amount) {
    return WithoutResult(achievements.UpdateAchievements({id}, amount));
}

Task<> ObjectivesService::UpdateSubObjective(QString objectiveId, QString subObjectiveId, int amount) {
    return WithoutResult(achievements.UpdateAchievements({objectiveId, subObjectiveId}, amount));
}

// Takes the lower end of each range, as text: 100 to 200 becomes "100".
static OrderedMap<QString, QString> LeastOf(const OrderedMap<QString, MetaGame::CountRange>& counts) {
    OrderedMap<QString, QString> least;
    for (const auto& [id, count] : counts) least.Set(id, QString::number(count.Min));
    return least;
}

// An objective pays for all of its parts together what it promised; a part tells what it has paid.
static std::optional<Reward> RewardFor(const QString& id, const Achievements& claimed) {
    // The id may be an objective's or a part's, so both levels are searched. A match without its
    // reward data throws from value().
    for (const auto& [objectiveId, objective] : claimed.ById) {
        if (objectiveId == id) {
            const auto& promised = objective.TotalReward.value().Guaranteed.value();
            return Reward{LeastOf(promised.Items), LeastOf(promised.Currencies)};
        }
        if (const auto* part = objective.SubAchievements.Find(id)) {
            const auto& paid = part->Reward.value();
            return Reward{paid.Items, paid.Currencies};
        }
    }
    return std::nullopt;
}

Task<std::optional<Reward>> ObjectivesService::ClaimObjective(QString id) {
    const auto claimed = co_await Claim(id);
    co_await LogFailure(economy.Refresh());
    co_await LogFailure(achievements.Refresh());
    // Empty after a refusal or when nothing changed; neither counts towards the starting
    // objectives.
    if (!claimed.ById.empty())
        co_await LogFailure(achievements.UpdateAchievements({"complete_starting_objectives"}, 1));
    co_return RewardFor(id, claimed);
}

// Nothing after a refusal.
Task<Achievements> ObjectivesService::Claim(QString id) {
    // Only a ServerError becomes an empty result; other exceptions go on to the caller of
    // ClaimObjective.
    try {
        co_return co_await achievements.ClaimAchievements({id});
    } catch (const ServerError& error) {
        Log.Error("Failed to Claim : " + id + " | " + error.Message());
    }
    co_return Achievements();
}
