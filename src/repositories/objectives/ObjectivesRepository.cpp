/*
 * Brings the server's achievements into the objectives state, sends progress and claims to the
 * service, and announces what was completed or earned. A change in the achievement system leads to
 * Populate, which refills the state and its counts before it tells observers. A tick each minute
 * looks for objectives whose time has run out and starts Refresh. Updates compare an objective
 * before and after the service call, and TellIfDone decides from the two whether the completion is
 * news.
 */
#include "objectives/ObjectivesRepository.h"

#include "Replies.h"
#include "economy/MoneyReports.h"
#include "log.h"
#include "progress/SeasonPassDataMapper.h"

ObjectivesRepository::ObjectivesRepository(const Navigator& navigator, ObjectivesState& state,
                                           IAnalyticsHandler& analytics, ISeasonPassRepository& seasonPass,
                                           IObjectivesService& service, IAchievementsSystem& achievements,
                                           IEconomySystem& economy, const Broker<ObjectiveCompletedEvent>& completed,
                                           const Broker<RewardsClaimedEvent>& rewardsClaimed, ILocalizer& texts,
                                           const Clock& clock, const Broker<TickMinuteEvent>& minutes)
    : navigator(navigator),
      state(state),
      analytics(analytics),
      seasonPass(seasonPass),
      service(service),
      achievements(achievements),
      economy(economy),
      clock(clock),
      mapper(state, clock),
      completed(completed),
      rewardsClaimed(rewardsClaimed),
      texts(texts),
      changes(service.achievementSystemChanged.Subscribe([this](IAchievementsSystem&) { Populate(); })),
      days(minutes.Subscribe([this](const auto&) {
          // An objective whose time is over stays so until the state gets a new end for it, so a
          // refresh that brought nothing is tried again at the next tick.
          if (IsAnyOver()) Refresh().Detach();
      })) {}

// A default Moment counts as having no end and is passed over. The end itself is already over:
// with an end at 12:00, a tick at 12:00 finds it and one at 11:59 doesn't.
bool ObjectivesRepository::IsAnyOver() const {
    return std::ranges::any_of(state.GetData().Objectives, [now = clock.Now()](const auto& objective) {
        const Moment end = objective->EndDate.DateTime;
        return end > Moment() && end <= now;
    });
}

// What nobody has claimed in time, the server has paid by itself.
Task<> ObjectivesRepository::Refresh() {
    // Asked before the refresh, because the refresh can put new end dates into the state and the
    // answer would then be lost. The wallet is read again only when something had run out, and a
    // failure there is merely logged.
    const bool isPaid = IsAnyOver();
    co_await achievements.Refresh();
    if (isPaid) co_await LogFailure(economy.RefreshWallet());
}

// The call that changed the achievements goes on whatever happens here.
void ObjectivesRepository::Populate() {
    try {
        // The loop walks a map of its own, so that a change to the achievements during the filling
        // can't disturb it. Season pass entries go to their own repository and don't reach the
        // mapper.
        for (const auto& [id, achievement] : OrderedMap(achievements.GetAchievements())) {
            if (SeasonPassDataMapper::IsSeasonPass(achievement.Category))
                seasonPass.PopulateSeasonPass(achievement);
            else
                mapper.Populate(achievement);
        }
        // The counts come after all entries are mapped and before the event, so observers find
        // figures that fit the objectives. If an entry throws, what was mapped before it stays,
        // but neither counts nor event follow.
        state.GetData().RefreshIncompleteCount();
        for (const auto type : EnumValues<ObjectiveType>()) state.GetData().SetUnclaimedCount(type);
        OnObjectivesPopulated.Raise();
    } catch (const std::exception& failure) {
        Log.Error(QString("The objectives can't be read: %1").arg(failure.what()));
    }
}

// The end of the time for which it is done: what was done yesterday can be done again.
static std::optional<Moment> DoneUntil(const ObjectiveProgress& progress, const Objective& objective) {
    // A part has no end of its own here: callers pass the objective it belongs to, and pass an
    // objective as both arguments.
    return progress.Completed ? std::optional(objective.EndDate.DateTime.Get()) : std::nullopt;
}

Task<> ObjectivesRepository::UpdateObjective(QString id) {
    // An objective may still be unknown at this point and then counts as not done. It is looked up
    // again after the call, since the state can hold another record by then; if it is still
    // unknown, the update fails.
    const auto before = state.GetObjectiveByID(id);
    const auto doneBefore = before ? DoneUntil(*before, *before) : std::nullopt;
    co_await service.UpdateObjective(id, 1);
    const auto objective = state.GetObjectiveByID(id);
    if (!objective) throw std::runtime_error("the game doesn't know the objective " + id.toStdString());
    TellIfDone(objective->transNameKey, doneBefore, DoneUntil(*objective, *objective),
               objective->ObjectiveType == ObjectiveType::Achievement);
    state.GetData().Recount(objective->ObjectiveType);
}

Task<> ObjectivesRepository::UpdateSubObjective(QString objectiveId, QString subId) {
    const auto objective = state.GetObjectiveByID(objectiveId);
    const auto part = objective ? objective->GetSubObjectiveByID(subId) : nullptr;
    // An unknown objective or part ends the update quietly, before the service is asked.
    if (!part) co_return;
    const auto doneBefore = DoneUntil(*part, *objective);
    co_await service.UpdateSubObjective(objectiveId, subId, 1);
    TellIfDone(part->transNameKey, doneBefore, DoneUntil(*part, *objective));
    state.GetData().Recount(objective->ObjectiveType);
}

// Once, however many updates were under way when it was done.
void ObjectivesRepository::TellIfDone(const QString& nameKey, std::optional<Moment> before, std::optional<Moment> now,
                                      bool isAchievement) {
    // Nothing is told if it isn't done, was already done for the same period, or has been told for
    // it. Say two updates start while it is open and both end with it done until Monday 00:00: the
    // first stores that moment and publishes, the second gets the same moment back from the
    // exchange and stops. Done again until Tuesday 00:00, it is told again.
    if (!now || now == before || std::exchange(told[nameKey], now) == now) return;
    completed.Publish({texts.LocalizeAsync("objective-completed"), texts.LocalizeAsync(nameKey), isAchievement});
}

// Serves objectives and parts alike: claimedId is what the service pays for, while objectiveId
// finds the objective whose type has to be counted anew. Without a reward it fails before anything
// is logged or published.
Task<> ObjectivesRepository::Claim(QString objectiveId, QString claimedId, QString idParameter) {
    const auto reward = co_await service.ClaimObjective(claimedId);
    if (!reward) throw std::runtime_error("Reward is null");
    analytics.LogEvent("achievementClaimed", "value", QString::fromUtf8(ToJsonText(*reward)));
    analytics.LogEvent("achievementClaimed", idParameter, claimedId);
    rewardsClaimed.Publish({RewardsModalParams::ForReward(std::make_shared<Reward>(*reward))});
    // One entry for each currency in the reward, after the claim itself has been logged and
    // published.
    for (const auto& [currency, amount] : reward->Currencies)
        LogInGameReward(analytics, navigator, currency, amount, "Achievement Claimed");
    if (const auto objective = state.GetObjectiveByID(objectiveId))
        state.GetData().SetUnclaimedCount(objective->ObjectiveType);
}

void ObjectivesRepository::UpdateAchievementWithStat(const QString& stat, int) {
    // Both loops run over copies of the lists, because the updates they start can change the
    // originals. An objective and its parts are compared separately, so one stat can move several
    // of them, and no update is waited for.
    for (const auto& objective : std::vector(state.GetData().Objectives.list())) {
        if (objective->Stat == stat) UpdateObjective(objective->ID).Detach();
        for (const auto& part : std::vector(objective->SubObjectives.list()))
            if (part->Stat == stat) UpdateSubObjective(objective->ID, part->ID).Detach();
    }
}
