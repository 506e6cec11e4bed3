// Keeps the objectives in step with the server's achievements, moves them on and claims what they pay.
#pragma once

#include "Navigator.h"
#include "analytics.h"
#include "localizer.h"
#include "messages/ClubMessages.h"
#include "messages/MoneyMessages.h"
#include "messages/TickMessages.h"
#include "objectives/IObjectivesRepository.h"
#include "objectives/ObjectivesDataMapper.h"
#include "objectives/ObjectivesService.h"
#include "progress/ISeasonPassRepository.h"

// The references belong to others and must outlive this object. Its own are the mapper, the memory
// of what was told and the two subscriptions.
class ObjectivesRepository : public IObjectivesRepository, public TaskOwner {
public:
    ObjectivesRepository(const Navigator& navigator, ObjectivesState& state, IAnalyticsHandler& analytics,
                         ISeasonPassRepository& seasonPass, IObjectivesService& service,
                         IAchievementsSystem& achievements, IEconomySystem& economy,
                         const Broker<ObjectiveCompletedEvent>& completed,
                         const Broker<RewardsClaimedEvent>& rewardsClaimed, ILocalizer& texts, const Clock& clock,
                         const Broker<TickMinuteEvent>& minutes);

    Task<> UpdateObjective(QString id) override;
    Task<> UpdateSubObjective(QString objectiveId, QString subId) override;
    // An objective is claimed under its own id, so it stands for both the record to recount and
    // the thing to pay. For a part the two differ. The last argument is the parameter name under
    // which analytics gets the claimed id.
    Task<> ClaimObjective(QString id) override { return Claim(id, id, "achievementName"); }
    Task<> ClaimSubObjective(QString id, QString subId) override { return Claim(id, subId, "subAchievementName"); }
    void UpdateAchievementWithStat(const QString& stat, int increment) override;
    Task<> Refresh() override;

private:
    bool IsAnyOver() const;
    // Runs at each notice from the service that the achievements have changed. It keeps exceptions
    // derived from std::exception to itself.
    void Populate();
    void TellIfDone(const QString& nameKey, std::optional<Moment> before, std::optional<Moment> now,
                    bool isAchievement = false);
    Task<> Claim(QString objectiveId, QString claimedId, QString idParameter);

    const Navigator& navigator;
    ObjectivesState& state;
    IAnalyticsHandler& analytics;
    ISeasonPassRepository& seasonPass;
    IObjectivesService& service;
    IAchievementsSystem& achievements;
    IEconomySystem& economy;
    const Clock& clock;
    ObjectivesDataMapper mapper;
    const Broker<ObjectiveCompletedEvent>& completed;
    const Broker<RewardsClaimedEvent>& rewardsClaimed;
    ILocalizer& texts;
    // By name key, the end of the period for which completion was last announced. A key not seen
    // before starts empty, which differs from any real end and so lets the first announcement
    // through.
    std::map<QString, std::optional<Moment>> told;
    // The subscriptions stand last because their callbacks use the members above: these exist
    // before the first notice can come, and the subscriptions are destroyed before them.
    Subscription changes;
    Subscription days;  // that begin while the game stays open
};
