#include "InsufficientCurrencyModalViewModel.h"

#include "log.h"
#include "one_at_a_time.h"

using GWDConstants::CurrencyType;
using UIConstants::ModalViewID;

namespace {

qint64 AmountOf(const Product& product) {
    const Rewards reward = product.reward;
    return reward.currencies.empty() ? 0 : reward.currencies.front().amount;
}

QString IconOf(CurrencyType currency) {
    switch (currency) {
        case CurrencyType::cash: return "cash";
        case CurrencyType::boost_minor: return "energy";
        case CurrencyType::boost_major: return "aid";
        default: return "credits";
    }
}

}  // namespace

Task<> InsufficientCurrencyModalViewModel::OnShown(std::any data) {
    modalParams = std::any_cast<InsufficientCurrencyModalParams>(data);
    const auto currency = modalParams.InsufficientCurrencyType;
    icon = IconOf(currency);
    title.setBinding([this] { return texts.LocalizeAsync("insufficient-currency"); });
    message.setBinding([this, currency] {
        const double missing = std::abs(static_cast<double>(modalParams.InsufficientCurrencyAmount));
        return texts.LocalizeAsync(
            "insufficient-currency-text",
            {{"currency", MonetaryFormatter::GetCurrencyText(currency)},
             {"amount", money.GetValueText(missing, {.showCurrencySymbol = false, .currencyType = currency})}});
    });
    try {
        co_await shop.Refresh();  // the wallet as well: the server may know of a payment that the game missed
    } catch (const std::exception& error) {
        Log.Error(QString("The shop could not be refreshed: %1").arg(error.what()));
    }
    Offer();
    ready = true;
}

Products InsufficientCurrencyModalViewModel::Suggest(Products candidates, qint64 balance, qint64 cost) {
    std::ranges::stable_sort(candidates, {}, [](const auto& product) { return AmountOf(*product); });
    Products suggested;
    for (const qint64 wanted : {cost, cost * 3}) {
        const auto enough = std::ranges::find_if(candidates, [&](auto& p) { return AmountOf(*p) + balance >= wanted; });
        if (enough != candidates.end() && !std::ranges::count(suggested, *enough)) suggested.push_back(*enough);
    }
    return suggested;
}

void InsufficientCurrencyModalViewModel::Offer() {
    const auto currency = modalParams.InsufficientCurrencyType;
    Products suggested;
    try {
        const auto candidates = economy.GetProductsByType(currency);
        suggested = Suggest(candidates, user.GetCurrencyAmount(currency), modalParams.OriginCost);
        // Several of the largest pack may still do.
        if (suggested.empty() && !candidates.empty())
            suggested.push_back(*std::ranges::max_element(candidates, {}, [](const auto& p) { return AmountOf(*p); }));
    } catch (const std::out_of_range&) {
        Log.Error("No pack holds the currency " + EnumName(currency));
    }
    QList<ModalProductItem*> shown;
    for (const auto& product : suggested) {
        if (AmountOf(*product) < 1) continue;
        auto item = std::make_unique<ModalProductItem>();
        const Cost cost = product->cost;
        item->icon = icon;
        item->amount = money.GetValueText(static_cast<double>(AmountOf(*product)), {.showCurrencySymbol = false});
        item->price = cost.currencies.empty() ? product->LocalizedProductPrice.Get()
                                              : money.GetValueText(static_cast<double>(cost.currencies.front().amount),
                                                                   {.showCurrencySymbol = false});
        item->product = product;
        shown << item.get();
        ownOffers.push_back(std::move(item));
    }
    offers = shown;
}

void InsufficientCurrencyModalViewModel::buy(ModalProductItem* offer) {
    if (offer) Buy(offer->product).Detach();
}

void InsufficientCurrencyModalViewModel::close() { navigator.CloseSpecificModal(ModalViewID::InsufficientCurrencyModal); }

Task<> InsufficientCurrencyModalViewModel::Buy(std::shared_ptr<Product> product) {
    if (buying) co_return;
    const Raised flag(buying);
    const Cost cost = product->cost;
    if (!cost.currencies.empty()) {
        const qint64 price = cost.currencies.front().amount;
        const qint64 credits = user.GetCurrencyAmount(CurrencyType::credits);
        if (cost.currencies.front().id != "credits" || credits < price) {
            // The way to the pack leads over credits.
            close();
            insufficientCurrency.Publish({{.InsufficientCurrencyType = CurrencyType::credits,
                                           .InsufficientCurrencyAmount = static_cast<int>(std::abs(price - credits)),
                                           .OriginCost = static_cast<int>(price),
                                           .OriginAction = modalParams.OriginAction}});
            co_return;
        }
    }
    try {
        co_await shop.BuyProduct(product->id, cost.sku);
    } catch (const std::exception&) {
        Log.Error(Describe(std::current_exception()));
        navigator.ShowModal(ModalViewID::ToastModal, texts.LocalizeAsync("shop-purchase-cancelled")).Detach();
        co_return;
    }
    if (modalParams.OriginAction) modalParams.OriginAction();
    close();
}
