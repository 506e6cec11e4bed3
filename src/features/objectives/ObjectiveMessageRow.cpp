/*
 * Turns an objective, or one part of it, into a row of texts and numbers bound to the data. The
 * bindings read through subject, which is the part if there is one and the whole otherwise, so
 * both kinds of row work the same way.
 */
#include "ObjectiveMessageRow.h"

#include "icons/IconsResolver.h"

ObjectiveMessageRow::ObjectiveMessageRow(const std::shared_ptr<Objective>& whole,
                                         const std::shared_ptr<SubObjective>& part, ILocalizer& texts,
                                         const MonetaryFormatter& money)
    : objective(whole), part(part), subject(part ? std::shared_ptr<const ObjectiveProgress>(part) : whole) {
    const auto& its = *subject;
    // Only the first reward is shown. Without a reward, icon and reward become empty texts instead
    // of reading past an empty list.
    const auto first = [&its] { return its.Reward.IsEmpty() ? nullptr : its.Reward[0]; };
    title.setBinding([&] { return texts.LocalizeAsync(its.transNameKey); });
    description.setBinding(
        [&] { return texts.LocalizeAsync(its.transDescriptionKey, "number", its.MaxProgressCount.Get()); });
    progress.setBinding([&] { return its.CurrentProgressCount.Get(); });
    maximum.setBinding([&] { return its.MaxProgressCount.Get(); });
    icon.setBinding([first] {
        const auto paid = first();
        return paid ? IconsResolver::GetCurrencySprite(paid->CurrencyType) : QString();
    });
    reward.setBinding([first, &money] {
        const auto paid = first();
        return paid ? money.GetAmountText(paid->CurrencyAmount) : QString();
    });
    claimed.setBinding([&] { return its.Claimed.Get(); });
}
