#include "economy/Paying.h"

#include "LostAnswer.h"
#include "MetaGameSystems.h"
#include "Replies.h"
#include "http/HTTPExceptions.h"
#include "messages/MoneyMessages.h"
#include "user/UserState.h"

// Remote procedures and the REST API refuse in different ways, but with the same words.
bool IsShortOfMoney(const std::exception& failure) {
    static constexpr char words[] = "insufficient currency";
    if (const auto* refusal = dynamic_cast<const ServerError*>(&failure)) return refusal->Message() == words;
    const auto* refusal = dynamic_cast<const InvalidRequestException*>(&failure);
    return refusal && refusal->serverResponse.Message == words;
}

Task<bool> PackOffers::Cover(Price price) {
    // What he has spent a moment ago may still stand in the wallet that the game knows.
    co_await LogFailure(economy.RefreshWallet());
    const auto awaited = [&] {
        const auto wait = std::make_shared<const AwaitedPrice>();
        // The balance may have grown since the server looked.
        const int missing = std::max(0, price.amount - user.GetCurrencyAmount(price.currency));
        insufficientCurrency.Publish({{.InsufficientCurrencyType = price.currency,
                                       .InsufficientCurrencyAmount = missing,
                                       .OriginCost = price.amount,
                                       .Awaited = wait,
                                       .IsForPack = price.isForPack}});
        return wait->covered;
    }();
    const bool covered = co_await awaited;
    // The answer may come from the destructor of a modal: nothing more happens inside it.
    co_await loop.NextFrame();
    co_return covered;
}

void PackOffers::LookUpLost(const std::exception& failure) {
    if (IsLost(failure)) economy.RefreshWallet().Detach();
}

void PackOffers::TellRefused(const QString& key) { paymentRefused.Publish({texts.LocalizeAsync(key)}); }
