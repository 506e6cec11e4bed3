#include "economy/Paying.h"

#include "messages/MoneyMessages.h"
#include "user/UserState.h"

Task<bool> PackOffers::Cover(Price price) {
    const auto awaited = [&] {
        const auto wait = std::make_shared<const AwaitedPrice>();
        // The balance may have grown since the server looked.
        const int missing = std::max(0, price.amount - user.GetCurrencyAmount(price.currency));
        insufficientCurrency.Publish({{.InsufficientCurrencyType = price.currency,
                                       .InsufficientCurrencyAmount = missing,
                                       .OriginCost = price.amount,
                                       .Awaited = wait}});
        return wait->covered;
    }();
    const bool covered = co_await awaited;
    // The answer may come from the destructor of a modal: nothing more happens inside it.
    co_await loop.NextFrame();
    co_return covered;
}

void PackOffers::TellRefused(const QString& key) { paymentRefused.Publish({texts.LocalizeAsync(key)}); }
