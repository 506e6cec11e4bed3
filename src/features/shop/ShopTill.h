// Where the shop's goods are paid, one at a time. It belongs to no view: one that is closed meanwhile stops neither the
// purchase nor what follows it.
#pragma once

#include "Navigator.h"
#include "adverts/AdsController.h"
#include "economy/EconomyState.h"
#include "economy/IEconomyRepository.h"
#include "economy/Paying.h"
#include "messages/MoneyMessages.h"
#include "user/UserState.h"

#include <set>

class ShopTill : public Payer {
public:
    ShopTill(PackOffers& offers, IEconomyRepository& economy, AdsController& adverts, const UserState& user,
             Navigator& navigator, IAnalyticsHandler& analytics, const Broker<RewardsClaimedEvent>& rewardsClaimed,
             MainLoop& loop);

    Reactive<std::shared_ptr<Product>> paying;
    Events<const Product&> Sold;

    // A last look before buying. Who can't afford it is offered a pack first, and then has it.
    void Offer(std::shared_ptr<Product> product, const QString& name);
    // True once it is the club's. A failure has been told by then. The analytics hear where it was bought.
    Task<bool> Buy(std::shared_ptr<Product> product, const char* place);

    // In the game's own money; nothing for what an advert or the phone's store pays.
    static std::optional<Price> PriceOf(const Product& product);
    // Without those that nobody could pay.
    static Products WithPrice(Products products);

private:
    Task<> Cover(std::shared_ptr<Product> product, Price price);
    Task<bool> Pay(std::shared_ptr<Product> product, const char* place);
    Task<bool> WatchAdvertFor(QString freePack);
    void Announce(const Product& product, const char* place) const;

    PackOffers& offers;
    IEconomyRepository& economy;
    AdsController& adverts;
    const UserState& user;
    Navigator& navigator;
    IAnalyticsHandler& analytics;
    const Broker<RewardsClaimedEvent>& rewardsClaimed;
    MainLoop& loop;
    std::set<QString> earned;  // packs whose advert has been watched, until they are the club's
};
