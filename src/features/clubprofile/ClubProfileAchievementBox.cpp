/*
 * Turns one objective into the texts and numbers of an achievement box. Every shown value is a
 * binding on the objective, so the box is filled once and not updated by hand. Shared ownership of
 * the objective keeps alive what the bindings read.
 */
#include "ClubProfileAchievementBox.h"

#include "icons/IconsResolver.h"

ClubProfileAchievementBox::ClubProfileAchievementBox(std::shared_ptr<Objective> shown, ILocalizer& texts,
                                                     const MonetaryFormatter& money)
    : subject(std::move(shown)) {
    const Objective& its = *subject;
    // The first reward stands for the whole list, and null for an empty one. Amount and icon both
    // ask this lambda, so they speak of the same reward or are both blank.
    const auto first = [&its] { return its.Reward.IsEmpty() ? nullptr : its.Reward[0]; };
    title.setBinding([&] { return texts.LocalizeAsync(its.transNameKey); });
    description.setBinding(
        [&] { return texts.LocalizeAsync(its.transDescriptionKey, "number", its.MaxProgressCount.Get()); });
    // The bindings refer to the localizer by reference, so it has to outlive the box.
    difficulty.setBinding([&] { return texts.LocalizeAsync(its.transDifficultyKey); });
    reward.setBinding([&money, first] {
        const auto paid = first();
        return paid ? money.GetAmountText(paid->CurrencyAmount) : QString();
    });
    currency.setBinding([first] {
        const auto paid = first();
        return paid ? IconsResolver::GetCurrencySprite(paid->CurrencyType) : QString();
    });
    progress.setBinding([&] { return its.CurrentProgressCount.Get(); });
    maximum.setBinding([&] { return its.MaxProgressCount.Get(); });
    claimed.setBinding([&] { return its.Claimed.Get(); });
}
