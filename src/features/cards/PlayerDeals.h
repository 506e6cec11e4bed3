// What a manager settles about his own player: sells him now, lets others bid, keeps him longer. A deal goes on when
// the page that asked for it is gone.
#pragma once

#include "Navigator.h"
#include "analytics.h"
#include "clubs/IClubRepository.h"
#include "helpers/MonetaryFormatter.h"
#include "inbox/AssistantManagerDataMapper.h"
#include "market/IAuctionsRepository.h"
#include "messages/ClubMessages.h"
#include "messages/MoneyMessages.h"
#include "players/IPlayerRepository.h"
#include "players/Player.h"

struct PlayerDealBrokers {
    const Broker<PlayerSoldEvent>& playerSold;
    const Broker<PlayerAuctionListedEvent>& playerListed;
    const Broker<RewardsClaimedEvent>& rewardsClaimed;
};

class PlayerDeals : public TaskOwner {
    using He = std::shared_ptr<Player>;

public:
    PlayerDeals(IClubRepository& clubs, IPlayerRepository& players, IAuctionsRepository& auctions,
                AssistantManagerDataMapper& inbox, const PlayerDealBrokers& brokers, Navigator& navigator,
                IAnalyticsHandler& analytics, ILocalizer& texts, const MonetaryFormatter& money, const Clock& clock)
        : clubs(clubs),
          players(players),
          auctions(auctions),
          inbox(inbox),
          brokers(brokers),
          navigator(navigator),
          analytics(analytics),
          texts(texts),
          money(money),
          clock(clock) {}

    // In parts of his value.
    static constexpr double quickSellShare = 0.75, auctionShare = 0.9;
    static int QuickSellPrice(const Player& player);
    static int AuctionStartingValue(const Player& player);

    // Each checks and asks first, and does nothing while another deal is on its way.
    void QuickSell(He player);
    void SellAtAuction(He player);
    void Renew(He player, const QString& question);

    Reactive<bool> busy;

private:
    bool IsRetiringSoon(const Player& player) const;
    QString WhyNotSold(const Player& player) const;
    QString WhyNotAuctioned(const Player& player) const;
    Task<> Sell(He player);
    Task<> AuctionListPlayer(He player);
    Task<> Extend(He player);

    IClubRepository& clubs;
    IPlayerRepository& players;
    IAuctionsRepository& auctions;
    AssistantManagerDataMapper& inbox;
    const PlayerDealBrokers& brokers;
    Navigator& navigator;
    IAnalyticsHandler& analytics;
    ILocalizer& texts;
    const MonetaryFormatter& money;
    const Clock& clock;
};
