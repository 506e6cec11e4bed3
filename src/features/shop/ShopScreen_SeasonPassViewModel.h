// The season pass: a ladder of levels, each with a reward to claim.
#pragma once

#include "Fetching.h"
#include "Navigator.h"
#include "Rows.h"
#include "ViewModels.h"
#include "helpers/MonetaryFormatter.h"
#include "messages/TickMessages.h"
#include "objectives/IObjectivesRepository.h"
#include "progress/SeasonPassState.h"

class IAnalyticsHandler;

// One level and what it pays.
class SeasonPassReward : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to its pass")
    SHOWN(int, level)
    SHOWN(bool, isReached)
    SHOWN(QString, icon)
    SHOWN(QString, amount)
    SHOWN(bool, isPremium)
    SHOWN(bool, isCompleted)
    SHOWN(bool, isClaimed)
    SHOWN(bool, isClaiming)

public:
    SeasonPassReward(std::shared_ptr<SeasonPassLevel> level, const SeasonPassStateData& pass,
                     const MonetaryFormatter& money);

    const std::shared_ptr<SeasonPassLevel> subject;
};

class ShopScreen_SeasonPassViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_ROWS(SeasonPassReward, rewards)
    SHOWN(int, level)       // completed
    SHOWN(QString, xp)      // earned in the current level, and needed for it
    SHOWN(double, share)    // of that level
    SHOWN(double, climbed)  // of the whole track
    SHOWN(int, waiting)     // the first level to claim, from 0
    SHOWN_PART(Fetching, fetching)

public:
    ShopScreen_SeasonPassViewModel(BaseTabView& view, Navigator& navigator, IObjectivesRepository& repository,
                                   const SeasonPassState& state, ILocalizer& texts, const MonetaryFormatter& money,
                                   IAnalyticsHandler& analytics, const Clock& clock,
                                   const Broker<TickSecondEvent>& second);

    Task<> OnCreated();
    Task<> OnShown();
    Q_INVOKABLE void claim(SeasonPassReward* reward);

    // How far the track's bar is filled, by the sums of experience that reach the levels.
    static double Climbed(int xp, const std::vector<int>& sums);

private:
    Task<> Fetch();
    void SetupRewards();
    Task<> Claim(std::shared_ptr<SeasonPassReward> reward);

    Navigator& navigator;
    IObjectivesRepository& repository;
    const SeasonPassState& state;
    ILocalizer& texts;
    const MonetaryFormatter& money;
    IAnalyticsHandler& analytics;
    const Clock& clock;
    const Broker<TickSecondEvent>& second;
    Fetching fetching{"The season pass", [this] { return Fetch(); }};
};
