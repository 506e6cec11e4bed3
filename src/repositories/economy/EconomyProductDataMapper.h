// Turns an item of the server's store into a product of the shop.
#pragma once

#include "MetaGame.h"
#include "economy/EconomyState.h"
#include "economy/InventoryState.h"

class EconomyProductDataMapper {
public:
    EconomyProductDataMapper(const EconomyState& state, const InventoryState& inventory, const Clock& clock)
        : state(state), inventory(inventory), clock(clock) {}

    // The known product brought up to date, or a new one. It isn't filed yet.
    std::shared_ptr<Product> Populate(const MetaGame::StoreItem& item) const;

    // What a price was before its discount, in the same form: "€ 6.24".
    static QString CalculatePriceWithoutDiscount(const QString& price, int discountPercentage);
    // The number in a price of any culture; -1 when there is none.
    static float ExtractPrice(QString price);

private:
    const EconomyState& state;
    const InventoryState& inventory;
    const Clock& clock;
};
