/*
 * Turns a Prize into what the game is shown beforehand, what it is told afterwards, and the
 * payment itself. Only Give changes anything; Offer and Granted just describe.
 */
#include "managers/Rewards.h"

#include "managers/Inventory.h"
#include "managers/Wallet.h"

MetaGame::AvailableRewards Offer(const Prize& prize) {
    MetaGame::RewardContents contents;
    for (const auto& [currency, amount] : prize.currencies) contents.Currencies.Set(currency, {amount, amount});
    for (const auto& item : prize.items) contents.Items.Set(item, {1, 1});
    return {contents};
}

MetaGame::Reward Granted(const Prize& prize) {
    MetaGame::Reward granted;
    for (const auto& [currency, amount] : prize.currencies) granted.Currencies.Set(currency, QString::number(amount));
    for (const auto& item : prize.items) granted.Items.Set(item, "1");
    return granted;
}

MetaGame::Reward Give(World& world, const QString& user, const Prize& prize) {
    for (const auto& [currency, amount] : prize.currencies) Earn(world, user, currency, amount);
    // An item that the user already has stays as it was, yet the answer still names it.
    for (const auto& item : prize.items) GrantItem(world, user, item);
    return Granted(prize);
}
