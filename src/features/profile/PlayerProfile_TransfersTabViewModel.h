// Where a player changes hands. What it shows depends on how his profile was opened: an auction, a fixed price, another
// manager's player, or one's own.
#pragma once

#include "BaseProfileTabViewModel.h"
#include "BuyNowOffer.h"
#include "PlayerAuction.h"
#include "TransferOffer.h"
#include "TransfersBoosts.h"
#include "market/AuctionState.h"
#include "settings/ApplicationSettingsState.h"
#include "settings/FeatureSettings.h"

class PlayerProfile_TransfersTabViewModel : public BaseProfileTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")

public:
    enum Section { None, BuyNow, Auction, UserToUser, SellPlayer };  // as PlayerProfileParams::TransfersMode
    Q_ENUM(Section)

private:
    SHOWN(Section, section)
    SHOWN(QString, closed)  // why nothing can be done: soon, retired, expired or over
    SHOWN(bool, showsDebugTools)
    SHOWN_PART(TransfersBoosts, sale)
    SHOWN_PART(PlayerAuction, auction)
    SHOWN_PART(BuyNowOffer, buyNow)
    SHOWN_PART(TransferOffer, offer)

public:
    PlayerProfile_TransfersTabViewModel(BaseTabView& view, IPlayerRepository& players, TransfersBoosts& sale,
                                        PlayerAuction& auction, BuyNowOffer& buyNow, TransferOffer& offer,
                                        const AuctionState& auctions, IClubRepository& clubs, Navigator& navigator,
                                        const FeatureSettingsScriptable& features,
                                        const ApplicationSettingsState& settings, ILocalizer& texts,
                                        const Clock& clock);

    Task<> OnShown(PlayerProfileParams params);
    // For testers. What comes of it reaches the state, and with it this page.
    using Farewell = Task<> (IPlayerRepository::*)(int playerID);
    Q_INVOKABLE void retire() { Ask("retire", &IPlayerRepository::RetirePlayer); }
    Q_INVOKABLE void expire() { Ask("expire", &IPlayerRepository::ExpirePlayerContract); }

private:
    void Ask(const QString& key, Farewell farewell);

    TransfersBoosts& sale;
    PlayerAuction& auction;
    BuyNowOffer& buyNow;
    TransferOffer& offer;
    const AuctionState& auctions;
    IClubRepository& clubs;
    Navigator& navigator;
    const FeatureSettingsScriptable& features;
    const ApplicationSettingsState& settings;
    const Clock& clock;
    std::shared_ptr<Player> player;
};
