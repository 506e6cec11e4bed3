// How a club signs a player who is on offer: he is paid for once, and is the club's from then on, whatever else fails.
#pragma once

#include "clubs/ClubState.h"
#include "economy/EconomyState.h"
#include "economy/IEconomyRepository.h"
#include "economy/Paying.h"
#include "messages/ClubMessages.h"
#include "messages/MoneyMessages.h"
#include "one_at_a_time.h"
#include "players/IPlayerRepository.h"
#include "user/UserState.h"

class Signings : public Payer {
public:
    Signings(PackOffers& offers, IEconomyRepository& economy, const EconomyState& shop, const UserState& user,
             ClubState& clubs, IPlayerRepository& players, const Broker<PlayerBoughtEvent>& playerBought,
             const Broker<RewardsClaimedEvent>& rewardsClaimed)
        : Payer(offers),
          economy(economy),
          shop(shop),
          user(user),
          clubs(clubs),
          players(players),
          playerBought(playerBought),
          rewardsClaimed(rewardsClaimed) {}

    struct Costs {
        int credits = 0, cash = 0;  // both are due
    };
    // Gives the player's instance id, or nothing when the money is missing and the player wants no pack, and for a
    // second tap on the same offer. "Paid" is told as soon as there is no way back.
    Task<std::optional<int>> Sign(QString listingId, Costs costs, std::function<Task<int>()> send,
                                  std::function<void()> paid);

    // What to offer to who can't pay: a pack of cash costs credits itself.
    Price Lacking(Costs costs) const;

private:
    Task<Price> LackingNow(Costs costs);
    std::shared_ptr<Product> GetMinimumNeededProduct(GWDConstants::CurrencyType currencyType, int neededCurrency) const;

    IEconomyRepository& economy;
    const EconomyState& shop;
    const UserState& user;
    ClubState& clubs;
    IPlayerRepository& players;
    const Broker<PlayerBoughtEvent>& playerBought;
    const Broker<RewardsClaimedEvent>& rewardsClaimed;
    std::set<QString> underWay;
};
