// What the shop's screen and the modals around buying are opened with. Pictures go by their names.
#pragma once

#include "core/GWDConstants.h"
#include "ordered_map.h"
#include "parameters/ViewData.h"
#include "task.h"

#include <functional>
#include <memory>
#include <optional>
#include <vector>

struct ShopScreenParams {
    using Opens = Views<UIConstants::ScreenViewID::ShopScreen, UIConstants::TabViewID::ShopScreen_Currencies>;
    UIConstants::TabViewID goToTabID = UIConstants::TabViewID::None;
    std::optional<GWDConstants::CurrencyType> viewCurrencyType = {};
    FIELDS(goToTabID, viewCurrencyType)
};

// What somebody waits for until they can pay it. They hear "true" from whoever covers it, and "false" once nobody holds
// the record any longer, on whatever way the player turned the offer down.
struct AwaitedPrice {
    AwaitedPrice() = default;
    AwaitedPrice(const AwaitedPrice&) = delete;
    ~AwaitedPrice() { covered.Give(false); }
    const Answer<bool> covered;
};

struct InsufficientCurrencyModalParams {
    using Opens = Views<UIConstants::ModalViewID::InsufficientCurrencyModal>;
    GWDConstants::CurrencyType InsufficientCurrencyType = GWDConstants::CurrencyType::cash;
    int InsufficientCurrencyAmount = 0;  // how much is missing
    int OriginCost = 0;
    std::function<void()> OriginAction = {};  // what to try again, for those who don't wait
    std::shared_ptr<const AwaitedPrice> Awaited = {};
    std::vector<QString> SuggestedProducts = {};  // by their ids; left empty, the modal chooses
    bool IsForPack = false;                       // for which the player is asked once more
};

enum class ShopPurchaseModalID { None, Purchase, ErrorInsufficientCurrency };
struct Product;
struct ShopPurchaseModalParams {
    using Opens = Views<UIConstants::ModalViewID::ShopPurchaseModal>;
    // What the product gives and costs. Its name is ready to be shown.
    static ShopPurchaseModalParams ForProduct(const Product& product, const QString& name);

    ShopPurchaseModalID id = ShopPurchaseModalID::Purchase;
    QString productId, productName;
    QString sku;  // at the phone's store; empty for what the game's own currencies buy
    QString productSprite;
    std::optional<OrderedMap<GWDConstants::CurrencyType, int>> currencyRewards;
    QString price;  // empty for what an advert pays
    QString category;
    GWDConstants::CurrencyType insufficientCurrencyType = GWDConstants::CurrencyType::credits;
    int insufficientCurrencyAmount = 0;
    std::vector<ShopPurchaseModalParams> suggestedProducts;  // for a shortage; left empty, it finds its packs itself
    std::function<void()> originAction;                      // and what to try again once it is over
};

struct Reward;
namespace MetaGame {
struct Reward;
}
enum class RewardClaimedType { Currency, ShopPurchase, Player };
struct RewardsModalParams {
    using Opens = Views<UIConstants::ModalViewID::ClaimRewardsModal>;
    static RewardsModalParams ForReward(std::shared_ptr<Reward> reward);
    static RewardsModalParams ForReward(const MetaGame::Reward& granted);
    static RewardsModalParams ForCurrency(int amount, GWDConstants::CurrencyType currencyType);
    static RewardsModalParams ForPlayer(int playerId);
    // By its id, or by the name of its picture, which others may share.
    static RewardsModalParams ForInventoryItem(const QString& sprite);

    std::shared_ptr<Reward> reward;
    int playerId = -1;
    RewardClaimedType rewardType = RewardClaimedType::Currency;
    QString inventoryItemSprite;
};
