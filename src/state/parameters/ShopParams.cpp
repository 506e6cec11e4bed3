#include "parameters/ShopParams.h"

#include "MetaGame.h"
#include "progress/EventLeaderboardsState.h"

RewardsModalParams RewardsModalParams::ForReward(std::shared_ptr<Reward> reward) {
    RewardsModalParams params;
    params.reward = std::move(reward);
    return params;
}

RewardsModalParams RewardsModalParams::ForReward(const MetaGame::Reward& granted) {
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
