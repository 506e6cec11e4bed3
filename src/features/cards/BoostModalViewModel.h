// Spends boosts on a player: minor ones on his condition or morale, major ones on an injury or a ban.
#pragma once

#include "Looks.h"
#include "Navigator.h"
#include "ViewModels.h"
#include "analytics.h"
#include "helpers/MonetaryFormatter.h"
#include "monetisation/MonetisationService.h"
#include "parameters/BoostParams.h"
#include "players/IPlayerRepository.h"
#include "user/UserState.h"

class BoostModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, title)
    SHOWN(QString, info)
    SHOWN(QString, status)
    SHOWN(double, share)       // of the ring around him
    SHOWN(double, afterOne)    // of the ring after one boost
    SHOWN(int, care)           // as in Theme
    SHOWN(QString, icon)       // of the kind of boost
    SHOWN(QString, oneBoost)   // what one does
    SHOWN(QString, allBoosts)  // what as many as it takes do
    SHOWN(int, fullBoostCost)  // how many it takes
    SHOWN(QString, owned)      // how many the club has
    SHOWN(QVariantMap, face)
    SHOWN(bool, isPerformingBoost)

public:
    BoostModalViewModel(BaseModalView& view, Navigator& navigator, IPlayerRepository& repository,
                        const PlayerState& players, const UserState& user, const IMonetisationService& monetisation,
                        IAnalyticsHandler& analytics, Looks& looks, ILocalizer& texts, MainLoop& loop,
                        const Clock& clock);

    Task<> OnShown(BoostModalParams params);
    Q_INVOKABLE void close() { navigator.CloseModal(view); }
    Q_INVOKABLE void useBoost() { PerformBoost(1, ProfileBoostUse::Single).Detach(); }
    Q_INVOKABLE void useAllBoosts() { PerformBoost(fullBoostCost, ProfileBoostUse::Full).Detach(); }

private:
    void ShowShape(bool isMorale);
    void ShowAbsence(bool isBan);
    QString RemainingTime(Moment until) const;
    Task<> PerformBoost(int amount, ProfileBoostUse use);
    Task<bool> Apply(int amount);

    Navigator& navigator;
    IPlayerRepository& repository;
    const PlayerState& players;
    const UserState& user;
    const IMonetisationService& monetisation;
    IAnalyticsHandler& analytics;
    Looks& looks;
    ILocalizer& texts;
    MainLoop& loop;
    const Clock& clock;
    ProfileBoostType type = ProfileBoostType::Condition;
    std::shared_ptr<Player> player;
};
