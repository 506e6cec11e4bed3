/*
 * Keeps three lists of achievements in step with the achievements system. Its Changed event and
 * each showing of the screen rebuild all of them, and claiming or counting on refreshes the wallet
 * afterwards.
 */
#include "AchievementsScreenViewModel.h"

#include "log.h"
#include "one_at_a_time.h"

Task<> AchievementsScreenViewModel::OnCreated() {
    // Subscribed before the refreshes, so that a change during them isn't missed.
    changes = achievements.Changed.Subscribe([this] { OnAchievementsSystemUpdated(); });
    co_await All(objectives.Refresh(), economy.Refresh());
}

Task<> AchievementsScreenViewModel::OnShown() {
    OnAchievementsSystemUpdated();
    co_return;
}

void AchievementsScreenViewModel::OnAchievementsSystemUpdated() {
    Log.Info("AchievementsSystem updated.");
    once = QuestGrid("once", false);
    daily = QuestGrid("daily", true);
    weekly = QuestGrid("weekly", true);
}

QVariantList AchievementsScreenViewModel::QuestGrid(const QString& category, bool repeating) const {
    QVariantList grid;
    for (const auto& achievement : achievements.GetAvailableAchievements(category, repeating))
        grid << QVariantMap{
            {"id", achievement.Id},         {"text", achievement.Description},         {"done", achievement.Count},
            {"goal", achievement.MaxCount}, {"claimed", achievement.ClaimTimeSec > 0}, {"repeating", repeating}};
    return grid;
}

Task<> AchievementsScreenViewModel::Claim(QString id) {
    // Claim and Trigger share changing, so a second call for the same id returns while the first
    // is under way. Other ids aren't held up.
    const Entered claim(changing, id);
    if (!claim.IsFirst()) co_return;
    co_await achievements.ClaimAchievements({id});
    co_await wallet.Refresh();
}

Task<> AchievementsScreenViewModel::Trigger(QString id) {
    const Entered trigger(changing, id);
    if (!trigger.IsFirst()) co_return;
    // Counts on by one step, not to the goal.
    co_await achievements.UpdateAchievements({id}, 1);
    co_await wallet.Refresh();
}
