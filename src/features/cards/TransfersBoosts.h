// What a manager can do with his own player, as cards beside each other: a new contract, an auction, a quick sale.
#pragma once

#include "BaseComponentViewModel.h"
#include "PlayerDeals.h"
#include "Rows.h"
#include "one_at_a_time.h"
#include "progress/SeasonPassState.h"

namespace ServerTypes {
struct ContractData;
}

// One way, with the properties of a DealCard.
class TransfersBoostComponent : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to TransfersBoosts")
    SHOWN(QString, icon)
    SHOWN(QString, name)
    SHOWN(QString, cost)
    SHOWN(QString, unit)  // of the cost
    SHOWN(QString, description)
    SHOWN(QString, action)
    SHOWN(bool, interactable)

public:
    Q_INVOKABLE void click() {
        if (onClick) onClick();
    }
    std::function<void()> onClick;
};

class TransfersBoosts : public BaseComponentViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_ROWS(TransfersBoostComponent, ways)
    SHOWN(bool, busy)

public:
    TransfersBoosts(PlayerDeals& deals, IPlayerRepository& players, const SeasonPassState& seasonPasses,
                    const MonetaryFormatter& money, ILocalizer& texts, const Clock& clock);

    // Not for somebody who has retired or has no contract any more.
    void Initialize(std::shared_ptr<Player> player);

private:
    void SetupContract(TransfersBoostComponent& card, std::shared_ptr<Player> player);
    void SetupAuction(TransfersBoostComponent& card, std::shared_ptr<Player> player);
    void SetupQuickSell(TransfersBoostComponent& card, std::shared_ptr<Player> player);
    Task<> PreviewContract(int playerId);
    double ExtensionDays(const Player& player) const;
    bool IsRetiringBySeasonEnd(const Player& player) const;
    bool CanRenewContract(const Player& player) const;
    void AskForRenewal(std::shared_ptr<Player> player);

    PlayerDeals& deals;
    IPlayerRepository& players;
    const SeasonPassState& seasonPasses;
    const MonetaryFormatter& money;
    ILocalizer& texts;
    const Clock& clock;
    Turns previews;
    // What a renewed contract would be. Nothing until the server has told it.
    Reactive<std::shared_ptr<const ServerTypes::ContractData>> newContractPreview;
};
