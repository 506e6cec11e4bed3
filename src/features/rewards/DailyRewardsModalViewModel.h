// The rewards for coming back day after day. Today's waits to be claimed.
#pragma once

#include "Navigator.h"
#include "ViewModels.h"
#include "helpers/MonetaryFormatter.h"
#include "parameters/ModalParams.h"
#include "progress/IStreaksRepository.h"
#include "progress/StreakState.h"

class DailyRewardsModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QVariantList, rewards)  // day, icon, amount, currency; state: "claimed", "claimable" or "standard"
    SHOWN(int, today)
    SHOWN(bool, canClaim)
    SHOWN(QString, tomorrow)  // what the next day brings
    SHOWN(bool, claiming)

public:
    DailyRewardsModalViewModel(BaseModalView& view, Navigator& navigator, IStreaksRepository& repository,
                               const StreakState& state, ILocalizer& texts, const MonetaryFormatter& money,
                               MainLoop& loop);

    Task<> OnShown(DailyRewardsModalParameters params);
    Q_INVOKABLE void claim();
    Q_INVOKABLE void close();

private:
    void ShowRewards();
    QVariantMap Describe(const StreakReward& reward, qint64 today) const;
    Task<> ClaimReward();

    Navigator& navigator;
    IStreaksRepository& repository;
    const StreakState& state;
    ILocalizer& texts;
    const MonetaryFormatter& money;
    MainLoop& loop;
    std::function<void()> callback;
};
