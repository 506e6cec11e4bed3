// What has just become the club's: money and boosts, a player, or something from the shop.
#pragma once

#include "Looks.h"
#include "Navigator.h"
#include "Rows.h"
#include "ViewModels.h"
#include "helpers/MonetaryFormatter.h"
#include "messages/MoneyMessages.h"
#include "user/IUserRepository.h"
#include "user/UserState.h"

// One currency of a reward.
class RewardBox : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its modal")
    SHOWN(QString, icon)
    SHOWN(QString, amount)
    SHOWN(QString, name)

public:
    explicit RewardBox(GWDConstants::CurrencyType currency) : currency(currency) {}
    const GWDConstants::CurrencyType currency;
};

class ClaimRewardsModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, title)
    SHOWN(QString, head)
    SHOWN(QString, prize)
    SHOWN_ROWS(RewardBox, rewardBoxes)
    SHOWN(bool, withCash)          // comes in notes, all else on tickets
    SHOWN(QVariantMap, player)     // as a PlayerPicture shows him
    SHOWN(QVariantMap, item)       // a badge, or a kit
    SHOWN(bool, changing)          // into that item
    SHOWN(QVariantMap, clubBadge)  // on the notes

public:
    ClaimRewardsModalViewModel(BaseModalView& view, Navigator& navigator, Looks& looks, const UserState& user,
                               IUserRepository& users, const InventoryState& inventory, ILocalizer& texts,
                               const MonetaryFormatter& money, const Broker<RewardedCurrencyEvent>& rewarded);

    Task<> OnShown(RewardsModalParams params);
    Q_INVOKABLE void wear() { Wear().Detach(); }
    Q_INVOKABLE void close();

private:
    void SetupCurrencyRewards(const Reward* reward);
    void SetupShopPurchase(const QString& sprite);
    void SetupPlayer(int playerId);
    Task<> Wear();

    Navigator& navigator;
    Looks& looks;
    const UserState& user;
    IUserRepository& users;
    const InventoryState& inventory;
    ILocalizer& texts;
    const MonetaryFormatter& money;
    const Broker<RewardedCurrencyEvent>& rewarded;
    std::shared_ptr<InventoryItem> bought;
    bool closed = false;
};
