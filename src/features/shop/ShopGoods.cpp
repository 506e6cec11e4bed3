/*
 * Turns products into the texts and icons that the shop's pages draw. ShopBox and ShopEvent each
 * wrap one product and bind their fields to it, so a changed price, reward or purchase shows
 * without rebuilding the page. Both get their prices from PrintPrice, which keeps the rules for
 * free and paid goods in one place.
 */
#include "ShopGoods.h"

#include "icons/IconsResolver.h"
#include "numbers.h"

// Gives an empty list if there are no currency rewards at all, and skips amounts of zero or less:
// rewards of 500 and 0 make one entry.
QVariantList ContentsOf(const ShopPurchaseModalParams& params, const MonetaryFormatter::Style& style,
                        const MonetaryFormatter& money) {
    QVariantList contents;
    if (!params.currencyRewards) return contents;
    for (const auto& [currency, amount] : *params.currencyRewards)
        if (amount > 0)
            contents << QVariantMap{{"icon", IconsResolver::GetCurrencySprite(currency)},
                                    {"amount", money.GetValueText(amount, style)}};
    return contents;
}

// Knows three cases. Without a price from the till, the product's ready-made price text is used as
// it is. An amount of 0 reads as free, and anything else is a grouped number with the icon of its
// currency. Only this last case has an icon.
PriceTagText PrintPrice(const Product& product, ILocalizer& texts) {
    const auto price = ShopTill::PriceOf(product);
    if (!price) return {product.LocalizedProductPrice, {}};
    if (price->amount == 0) return {texts.LocalizeAsync("shop-free"), {}};
    return {GroupedText(price->amount), IconsResolver::GetCurrencySprite(price->currency)};
}

ShopBox::ShopBox(std::shared_ptr<Product> product, ILocalizer& texts, const MonetaryFormatter& money)
    : subject(std::move(product)) {
    // The bindings refer to the product itself, which subject keeps alive. The localizer and the
    // formatter are only borrowed and must outlive the box.
    const Product& its = *subject;
    // Counts the first currency of the reward only, and gives 0 when there is none.
    const auto held = [&its] {
        const auto& currencies = its.reward.Get().currencies;
        return currencies.empty() ? 0.0 : static_cast<double>(currencies.front().amount);
    };
    name.setBinding([&, held] {
        // Nothing held leaves the number in the name empty, while the amount below does format the
        // 0.
        const QString number = held() > 0 ? money.GetAmountText(held()) : QString();
        return texts.LocalizeAsync(its.transNameKey, "Number", number);
    });
    amount.setBinding([held] { return GroupedText(held()); });
    price.setBinding([&] { return PrintPrice(its, texts).text; });
    currency.setBinding([&] { return PrintPrice(its, texts).icon; });
    owned.setBinding([&its] { return its.Purchased.Get(); });
}

ShopEvent::ShopEvent(std::shared_ptr<Product> product, const ShopTill& till, ILocalizer& texts,
                     const MonetaryFormatter& money, MainLoop& loop, const Clock& clock)
    : subject(std::move(product)), countdownTimer(loop, clock, texts) {
    const Product& its = *subject;
    name.setBinding([&] { return texts.LocalizeAsync(its.transNameKey); });
    description.setBinding([&] { return texts.LocalizeAsync(its.transDescKey); });
    contents.setBinding(
        [&] { return ContentsOf(ShopPurchaseModalParams::ForProduct(its, {}), {.showCurrencySymbol = false}, money); });
    cost.setBinding([&] { return PrintPrice(its, texts).text; });
    currency.setBinding([&] { return PrintPrice(its, texts).icon; });
    // The old price is shown only if it differs. Without a till price the two ready-made texts are
    // compared. Otherwise the numbers are: 100 before and 80 now shows 100, while 80 and 80 shows
    // nothing.
    costWithoutDiscount.setBinding([&its]() -> QString {
        if (!ShopTill::PriceOf(its))
            return its.LocalizedProductPriceWithoutDiscount.Get() == its.LocalizedProductPrice
                       ? QString()
                       : its.LocalizedProductPriceWithoutDiscount.Get();
        // front() needs an entry, so a product for which the till finds a price must have at least
        // one currency in its cost.
        const auto& price = its.cost.Get().currencies.front();
        return price.amountWithoutDiscount > price.amount
                   ? GroupedText(static_cast<double>(price.amountWithoutDiscount))
                   : QString();
    });
    // A discount of 25 on an offer reads "−25%"; other products get an empty text.
    discounted.setBinding(
        [&its]() -> QString { return its.IsOffer() ? QString("−%1%").arg(its.DiscountPercentage.Get()) : QString(); });
    // Compares pointers, not contents: the event is busy only if the till is paying for this very
    // product object.
    busy.setBinding([this, &till] { return till.paying.value() == subject; });
    countdownTimer.StartCountdown(its.EndDateTime);
}
