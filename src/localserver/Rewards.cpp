/*
 * Offer describes a prize as the game shows it, and Give pays it out and reports what was given,
 * both from the same Prize.
 */
#include "Rewards.h"

#include "Inventory.h"
#include "Wallet.h"

MetaGame::AvailableRewards Offer(const Prize& prize) {
    MetaGame::RewardContents contents;
    // Least and most are the same: a prize of 50 is offered as 50 to 50.
    for (const auto& [currency, amount] : prize.currencies) contents.Currencies.Set(currency, {amount, amount});
    for (const auto& item : prize.items) contents.Items.Set(item, {1, 1});
    return {contents};
}

MetaGame::Reward Give(World& world, const QString& user, const Prize& prize) {
    MetaGame::Reward given;
    for (const auto& [currency, amount] : prize.currencies) {
        Earn(world, user, currency, amount);
        given.Currencies.Set(currency, QString::number(amount));
    }
    for (const auto& item : prize.items) {
        GrantItem(world, user, item);
        given.Items.Set(item, "1");
    }
    return given;
}
