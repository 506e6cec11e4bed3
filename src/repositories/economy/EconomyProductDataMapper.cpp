/*
 * Fills a shop product from a store item, whose extra data comes as text under string keys.
 * Missing or unreadable text falls back to a default instead of failing the item. The product
 * comes from the shop's state when its id is known there, and the icon from the inventory when the
 * item is known there. The price before the discount is worked out from the localized price text.
 */
#include "economy/EconomyProductDataMapper.h"

#include <QLocale>
#include <QRegularExpression>

// The whole text has to be a number: "12" gives 12, while "12.5" gives the fallback.
static qint64 WholeNumber(const QString& text, qint64 otherwise) {
    bool isNumber = false;
    const qint64 number = text.toLongLong(&isNumber);
    return isNumber ? number : otherwise;
}

std::shared_ptr<Product> EconomyProductDataMapper::Populate(const MetaGame::StoreItem& item) const {
    // An absent key reads as empty text, which the parsers below turn into their defaults.
    const auto property = [&](const char* key) {
        const auto* value = item.AdditionalProperties.Find(key);
        return value ? *value : QString("");
    };
    auto product = state.Find(item.Id);
    if (!product) product = std::make_shared<Product>();

    const QDateTime end = QLocale().toDateTime(property("endDateTime"), QLocale::ShortFormat);
    const auto isoEnd = ParseMoment(property("endDateTime"));
    bool hasFullPrice = false;
    const double fullPrice = property("costWithoutDiscount").toDouble(&hasFullPrice);
    const int discount = static_cast<int>(WholeNumber(property("discountPercentage"), 0));
    const QString price = item.Cost.LocalizedPrice;
    const auto known = inventory.GetItemFromFullInventoryById(item.Id);

    product->id = item.Id;
    product->name = item.Name;
    product->transNameKey = property("trans-name-key");
    product->transDescKey = property("trans-desc-key");
    product->description = item.Description;
    product->Consumable = false;
    product->Purchased = property("purchased").compare("true", Qt::CaseInsensitive) == 0;
    // The reading by ParseMoment wins, then the locale's short format. With neither, the offer
    // ends two hours from now.
    product->EndDateTime = isoEnd          ? *isoEnd
                           : end.isValid() ? Moment(std::chrono::milliseconds(end.toMSecsSinceEpoch()))
                                           : clock.Now() + std::chrono::hours(2);
    product->DiscountPercentage = discount;
    product->LocalizedProductPrice = price;
    product->category = item.Category;
    product->sortOrder = static_cast<int>(WholeNumber(property("sortOrder"), 0));
    product->SpriteName = known ? known->spriteName.Get() : property("icon");
    product->LocalizedProductPriceWithoutDiscount =
        discount < 1 ? price : CalculatePriceWithoutDiscount(price, discount);

    Cost cost{{}, item.Cost.Sku.isNull() ? "" : item.Cost.Sku};
    // An amount that is no whole number becomes -1, and so does an unknown full price. A known one
    // loses its fraction, 499.9 becoming 499, and is the same for each currency.
    for (const auto& [currency, amount] : item.Cost.Currencies)
        cost.currencies.push_back(
            {currency, WholeNumber(amount, -1), hasFullPrice ? static_cast<qint64>(fullPrice) : -1});
    product->cost = cost;
    Rewards reward;
    if (item.Rewards && item.Rewards->Guaranteed) {
        for (const auto& [currency, count] : item.Rewards->Guaranteed->Currencies)
            reward.currencies.push_back({currency, count.Min, -1});
        for (const auto& [id, count] : item.Rewards->Guaranteed->Items) reward.items.push_back({id});
    }
    product->reward = reward;
    return product;
}

// The separator that comes last is taken for the decimal one: "€ 1.234,56" loses its dot, then the
// comma becomes a dot, giving 1234.56.
float EconomyProductDataMapper::ExtractPrice(QString price) {
    price.remove(QRegularExpression("[^\\d.,]"));
    const auto dot = price.lastIndexOf('.'), comma = price.lastIndexOf(',');
    if (dot >= 0 && comma >= 0) price.remove(comma < dot ? ',' : '.');  // the one that groups thousands
    price.replace(',', '.');
    bool isNumber = false;
    const float value = price.toFloat(&isNumber);
    return isNumber ? value : -1;
}

// For "€ 4.99" at 20 percent, 4.99 / 0.8 = 6.2375, shown as "€ 6.24". A currency sign after the
// number stays after it.
QString EconomyProductDataMapper::CalculatePriceWithoutDiscount(const QString& price, int discountPercentage) {
    static const QRegularExpression form(R"(^\s*([^\d.,\s]+)?\s*([\d.,]+)\s*([^\d.,\s]+)?\s*$)");
    const float value = ExtractPrice(price);
    // From 100 percent on, the division below would be by zero or a negative number.
    if (value < 0 || discountPercentage >= 100) return "0.00";
    const QString full = QString::number(value / (1 - static_cast<float>(discountPercentage) / 100), 'f', 2);
    const auto parts = form.match(price);
    if (!parts.captured(1).isEmpty()) return parts.captured(1) + " " + full;
    return parts.captured(3).isEmpty() ? full : full + " " + parts.captured(3);
}
