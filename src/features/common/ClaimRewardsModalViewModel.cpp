/*
 * Fills one modal in three ways, chosen by the reward's type: boxes of currencies, an item from
 * the shop, or a player. Texts and pictures are mostly bindings, so they can still change after
 * OnShown has returned. The shop path also remembers the item in bought, which Wear needs to put
 * it on. Wear ends in close when the change has arrived, and close announces the currencies shown
 * before the modal goes.
 */
#include "ClaimRewardsModalViewModel.h"

#include "Replies.h"
#include "core/lists.h"
#include "economy/Reward.h"
#include "icons/IconsResolver.h"
#include "log.h"
#include "one_at_a_time.h"
#include "players/Player.h"

using GWDConstants::CurrencyType;

ClaimRewardsModalViewModel::ClaimRewardsModalViewModel(BaseModalView& view, Navigator& navigator, Looks& looks,
                                                       const UserState& user, IUserRepository& users,
                                                       const InventoryState& inventory, ILocalizer& texts,
                                                       const MonetaryFormatter& money,
                                                       const Broker<RewardedCurrencyEvent>& rewarded)
    : BaseModalViewModel(view),
      navigator(navigator),
      looks(looks),
      user(user),
      users(users),
      inventory(inventory),
      texts(texts),
      money(money),
      rewarded(rewarded) {
    clubBadge.setBinding([&] { return looks.Badge(user.GetCurrentUser()->badgeId); });
}

Task<> ClaimRewardsModalViewModel::OnShown(RewardsModalParams params) {
    const json::object told{{"reward", ToJson(params.reward)},
                            {"playerId", params.playerId},
                            {"rewardType", ToJson(params.rewardType)},
                            {"inventoryItemSprite", ToJson(params.inventoryItemSprite)}};
    Log.Debug("rewardsParams: " + JsonText(told));
    switch (params.rewardType) {
        case RewardClaimedType::Currency:
            SetupCurrencyRewards(params.reward.get());
            break;
        case RewardClaimedType::ShopPurchase:
            SetupShopPurchase(params.inventoryItemSprite);
            break;
        case RewardClaimedType::Player:
            SetupPlayer(params.playerId);
            break;
    }
    co_return;
}

void ClaimRewardsModalViewModel::SetupCurrencyRewards(const Reward* reward) {
    title.setBinding([this] { return texts.LocalizeAsync("reward-title"); });
    // Without currencies only the title is set; there are no boxes, and close then has nothing to
    // publish.
    if (!reward || reward->Currencies.empty()) return Log.Error("No currencies in currency reward.");
    std::vector<std::shared_ptr<RewardBox>> boxes;
    for (const auto& [id, amount] : reward->Currencies) {
        const auto currency = ParseEnum<CurrencyType>(id);
        // One unknown currency costs only its own box: of three currencies with one unknown, two
        // are shown.
        if (!currency) {
            Log.Error("A reward in a currency that the game doesn't know: " + id);
            continue;
        }
        auto& box = *boxes.emplace_back(std::make_shared<RewardBox>(*currency));
        box.icon = IconsResolver::GetCurrencySprite(*currency);
        // The amount is copied into the binding, since the binding can run after OnShown has ended
        // and its params are gone.
        box.amount.setBinding([this, value = amount.toDouble()] { return money.GetAmountText(value); });
        box.name.setBinding(
            [this, type = *currency] { return texts.LocalizeAsync(MonetaryFormatter::GetCurrencyNameKey(type)); });
    }
    // Has to come before Show, which is handed the vector by move and leaves nothing here to
    // search.
    withCash = std::ranges::any_of(boxes, [](const auto& box) { return box->currency == CurrencyType::cash; });
    rewardBoxes.Show(std::move(boxes));
    // Every currency may have been skipped above, and then there is no first box to read.
    if (rewardBoxes.IsEmpty()) return;
    // The heading and the prize repeat the first box. They are bound to its values and not copied
    // from them, as its name and amount are bindings too.
    const auto first = *rewardBoxes.begin();
    head.setBinding([first] { return first->name.value(); });
    prize.setBinding([first] { return first->amount.value(); });
}

void ClaimRewardsModalViewModel::SetupShopPurchase(const QString& sprite) {
    title.setBinding([this] { return texts.LocalizeAsync("new-purchase"); });
    // A match by id wins over a match by sprite name; the second search runs only when the first
    // finds nothing.
    const auto find = [&](const InventoryItems& items) {
        if (const auto named = lists::FirstWith(items, &InventoryItem::id, sprite)) return named;
        return lists::FirstWith(items, &InventoryItem::spriteName, sprite);
    };
    const auto kit = find(inventory.GetKits()), badge = find(inventory.GetBadges());
    // A kit goes before a badge if both match. If neither does, bought stays null, only the title
    // is shown, and Wear does nothing.
    bought = kit ? kit : badge;
    if (bought) {
        item = kit ? looks.Kit(kit->id) : looks.Badge(badge->id);
        // An id such as shop_kit_3 gives the text key shop-kit-3. This path returns without
        // setting a heading; the other items get a general heading and their stored name.
        if (bought->id.Get().contains("shop")) {  // there it has a name in every language
            prize.setBinding([this, key = QString(bought->id).replace('_', '-')] { return texts.LocalizeAsync(key); });
            return;
        }
        head.setBinding([this, isKit = kit != nullptr] { return texts.LocalizeAsync(isKit ? "a-shirt" : "a-badge"); });
        prize = bought->name;
    }
}

// Picture, forename and surname are bound apart, and each looks the player up itself and is empty
// as long as he isn't found.
void ClaimRewardsModalViewModel::SetupPlayer(int playerId) {
    title.setBinding([this] { return texts.LocalizeAsync("new-player"); });
    // He may be on his way from the server.
    player.setBinding([this, playerId] {
        const auto signedUp = looks.FindPlayer(playerId);
        return signedUp ? looks.Picture(*signedUp) : QVariantMap();
    });
    head.setBinding([this, playerId] {
        const auto signedUp = looks.FindPlayer(playerId);
        return signedUp ? signedUp->Forename.Get() : QString();
    });
    prize.setBinding([this, playerId] {
        const auto signedUp = looks.FindPlayer(playerId);
        return signedUp ? signedUp->Surname.Get() : QString();
    });
}

// At home, as a new kit is meant to be seen.
Task<> ClaimRewardsModalViewModel::Wear() {
    if (changing || !bought) co_return;
    // Lives until the coroutine ends, so it spans the wait for the server, and another tap
    // meanwhile turns back at the check above.
    const Raised flag(changing);
    const bool isKit = bought->category == "cosmetics_kits";
    const QString id = bought->id;
    // A kit's id goes in the first place and a badge's in the last; the places that aren't meant
    // get an empty string.
    co_await LogFailure(users.SetUserCosmetics(user.GetUserId(), isKit ? id : "", "", isKit ? "" : id));
    const auto& worn = *user.GetCurrentUser();
    // The call's own result isn't looked at. What the user's state says afterwards decides: if the
    // item isn't worn there, the modal stays open and the player can try again.
    if ((isKit ? worn.homeKitId : worn.badgeId) != id)
        navigator.Toast(texts.LocalizeAsync("change-not-saved"));
    else
        close();
}

void ClaimRewardsModalViewModel::close() {
    // A second tap while the modal goes tells nothing anew.
    if (std::exchange(closed, true)) return;
    // The currencies are announced on closing, not on showing. After a purchase or a new player
    // there are no boxes, so nothing is published.
    for (const auto& box : rewardBoxes) rewarded.Publish({box->currency});
    navigator.CloseModal(view);
}
