/*
 * Gathers the guaranteed currencies of several rewards into one list, in the order given. Nothing
 * is added up: a currency in two rewards gives two entries.
 */
#include "objectives/ObjectiveRewards.h"

#include "helpers/HelperNumbers.h"
#include "helpers/MonetaryFormatter.h"

ObjectiveRewards RewardsIn(std::initializer_list<const std::optional<MetaGame::AvailableRewards>*> promised) {
    std::vector<std::shared_ptr<ObjectiveReward>> rewards;
    for (const auto* reward : promised) {
        // The pointers must not be null; an empty reward, or one without a guaranteed part, adds
        // nothing.
        if (!*reward || !(*reward)->Guaranteed) continue;
        for (const auto& [currency, count] : (*reward)->Guaranteed->Currencies) {
            rewards.push_back(std::make_shared<ObjectiveReward>());
            rewards.back()->CurrencyType = MonetaryFormatter::GetCurrencyType(currency);
            rewards.back()->CurrencyAmount = HelperInt::Narrow(count.Min);
        }
    }
    return ObjectiveRewards(std::move(rewards));
}
