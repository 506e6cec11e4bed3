/*
 * Fills the records that the purchase and rewards modals are opened with. The product's record is
 * gathered in one pass from its cost, price and reward. A reward in any form ends up in the
 * overload that takes a shared pointer and keeps rewardType at Currency, while a player or an
 * inventory item sets its own type and leaves the reward null.
 */
#include "parameters/ShopParams.h"

#include "MetaGame.h"
#include "economy/Product.h"
#include "economy/Reward.h"
#include "numbers.h"

ShopPurchaseModalParams ShopPurchaseModalParams::ForProduct(const Product& product, const QString& name) {
    using enum GWDConstants::CurrencyType;
    const auto& [costs, sku] = product.cost.Get();
    ShopPurchaseModalParams params;
    params.productId = product.id;
    params.productName = name;
    params.sku = sku;
    params.productSprite = product.SpriteName;
    params.category = product.category;
    // Only the first cost is shown, and only without a sku. A product with neither sku nor costs
    // falls through to LocalizedProductPrice, so front() is never called on an empty list.
    params.price = sku.isEmpty() && !costs.empty() ? GroupedText(static_cast<double>(costs.front().amount))
                                                   : product.LocalizedProductPrice.Get();
    for (const auto type : {cash, credits, boost_minor, boost_major}) {
        for (const auto& reward : product.reward.Get().currencies) {
            if (reward.id != EnumName(type)) continue;
            // Made at the first match, so a product that gives none of these four currencies
            // leaves the optional empty.
            if (!params.currencyRewards) params.currencyRewards.emplace();
            params.currencyRewards->Set(type, static_cast<int>(reward.amount));
        }
    }
    return params;
}

RewardsModalParams RewardsModalParams::ForReward(std::shared_ptr<Reward> reward) {
    RewardsModalParams params;
    params.reward = std::move(reward);
    return params;
}

RewardsModalParams RewardsModalParams::ForReward(const MetaGame::Reward& granted) {
    // Reward here is the global struct, not MetaGame::Reward.
    return ForReward(std::make_shared<Reward>(Reward{granted.Items, granted.Currencies}));
}

RewardsModalParams RewardsModalParams::ForCurrency(int amount, GWDConstants::CurrencyType currencyType) {
    auto reward = std::make_shared<Reward>();
    reward->Currencies.Set(EnumName(currencyType), QString::number(amount));
    return ForReward(std::move(reward));
}

RewardsModalParams RewardsModalParams::ForPlayer(int playerId) {
    RewardsModalParams params;
    params.rewardType = RewardClaimedType::Player;
    params.playerId = playerId;
    return params;
}

RewardsModalParams RewardsModalParams::ForInventoryItem(const QString& sprite) {
    RewardsModalParams params;
    params.rewardType = RewardClaimedType::ShopPurchase;
    params.inventoryItemSprite = sprite;
    return params;
}
