/*
 * Prepares one row of a modal: the constructor picks the button's text from the kind of price, and
 * SetItem adds the content.
 */
#include "ModalProductItem.h"

#include "icons/IconsResolver.h"

using GWDConstants::CurrencyType;

ModalProductItem::ModalProductItem(std::shared_ptr<Product> product, ILocalizer& texts,
                                   const MonetaryFormatter& monetaryFormatter)
    : product(std::move(product)), monetaryFormatter(monetaryFormatter) {
    // Needs `this->`, since the parameter of the same name has been moved from.
    const Cost cost = this->product->cost;
    // No currencies means a price in money, whose localized text comes from the product itself.
    if (cost.currencies.empty()) {
        buttonText.setBinding([this, &texts] {
            return texts.LocalizeAsync("buy-for", "price", this->product->LocalizedProductPrice.Get());
        });
        return;
    }
    const auto price = static_cast<double>(cost.currencies.front().amount);
    // A price of 0 is claimed, not bought, and gets no price icon.
    if (price == 0) {
        buttonText.setBinding([&texts] { return texts.LocalizeAsync("claim"); });
        return;
    }
    priceIcon = IconsResolver::GetCurrencySprite(CurrencyType::credits);
    buttonText.setBinding([&texts, &monetaryFormatter, price] {
        return texts.LocalizeAsync("buy-for", "price", monetaryFormatter.GetAmountText(price));
    });
}

void ModalProductItem::SetItem(const QString& sprite, qint64 amount) {
    // An amount of 0 or an empty sprite hides the row.
    visible = amount >= 1 && !sprite.isEmpty();
    icon = sprite;
    text.setBinding([this, amount = double(amount)] { return monetaryFormatter.GetAmountText(amount); });
}
