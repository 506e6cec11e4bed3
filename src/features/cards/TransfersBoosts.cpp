/*
 * Offers three cards for a player: extend his contract, list him at auction, sell him at once.
 * Initialize builds the cards and binds their texts to the player, then asks for a preview of a
 * renewed contract. Until that preview arrives the contract card can't be used; its arrival
 * updates the bindings that read it. The clicks end in PlayerDeals, whose busy state is mirrored
 * here.
 */
#include "TransfersBoosts.h"

#include "ServerPlayers.h"
#include "numbers.h"

namespace {

// Counts only full days: 13.9 gives 13.
int WholeDays(double days) { return static_cast<int>(std::floor(days)); }

}  // namespace

TransfersBoosts::TransfersBoosts(PlayerDeals& deals, IPlayerRepository& players, const SeasonPassState& seasonPasses,
                                 const MonetaryFormatter& money, ILocalizer& texts, const Clock& clock)
    : deals(deals), players(players), seasonPasses(seasonPasses), money(money), texts(texts), clock(clock) {
    busy.setBinding([&deals] { return deals.busy.value(); });
}

void TransfersBoosts::Initialize(std::shared_ptr<Player> player) {
    // Cleared first, so that the preview of an earlier player can't decide whether this one can
    // renew.
    newContractPreview = nullptr;
    // Starts as three null pointers, which the loop fills before the setup methods dereference
    // them. The order here is the order in which the cards are shown.
    std::vector<std::shared_ptr<TransfersBoostComponent>> cards(3);
    for (auto& card : cards) card = std::make_shared<TransfersBoostComponent>();
    SetupContract(*cards[0], player);
    SetupAuction(*cards[1], player);
    SetupQuickSell(*cards[2], player);
    ways.Show(std::move(cards));
    PreviewContract(player->PlayerInstanceId).Detach();
}

void TransfersBoosts::SetupQuickSell(TransfersBoostComponent& card, std::shared_ptr<Player> player) {
    card.icon = "cash";
    card.name.setBinding([this] { return texts.LocalizeAsync("quick-sell"); });
    card.unit.setBinding([this] { return texts.LocalizeAsync("quick-sell-at-once"); });
    card.action.setBinding([this] { return texts.LocalizeAsync("quick-sell-now"); });
    card.description.setBinding([this] {
        // A share of 0.75 shows as 75. The cast cuts off instead of rounding, so a share such as
        // 0.29, whose product lies just below 29, would show as 28.
        return texts.LocalizeAsync("sell-this-player-percentage", "Number", int(100 * PlayerDeals::quickSellShare));
    });
    card.cost.setBinding([this, player] { return money.GetAmountText(PlayerDeals::QuickSellPrice(*player)); });
    // Depends on his status, while the auction card looks at whether he has a listed auction.
    card.interactable.setBinding([player] { return player->Status != PlayerAvailability::TransferListed; });
    card.onClick = [this, player] { deals.QuickSell(player); };
}

void TransfersBoosts::SetupAuction(TransfersBoostComponent& card, std::shared_ptr<Player> player) {
    card.icon = "gavel";
    card.name.setBinding([this] { return texts.LocalizeAsync("sell-at-auction"); });
    card.unit.setBinding([this] { return texts.LocalizeAsync("auction-to-start"); });
    card.action.setBinding([this] { return texts.LocalizeAsync("player-profile-auction-list-player"); });
    card.description.setBinding([this] {
        return texts.LocalizeAsync("auction-this-player-percentage", "Number", int(100 * PlayerDeals::auctionShare));
    });
    card.cost.setBinding([this, player] { return money.GetAmountText(PlayerDeals::AuctionStartingValue(*player)); });
    card.interactable.setBinding([player] { return !player->ListedAuction; });
    card.onClick = [this, player] { deals.SellAtAuction(player); };
}

void TransfersBoosts::SetupContract(TransfersBoostComponent& card, std::shared_ptr<Player> player) {
    card.icon = "contract";
    card.name.setBinding([this] { return texts.LocalizeAsync("contract"); });
    card.unit.setBinding([this] { return texts.LocalizeAsync("contract-a-match"); });
    card.action.setBinding([this] { return texts.LocalizeAsync("contract-extend"); });
    // Stays empty for a player without a contract.
    card.cost.setBinding([this, player] {
        const auto& contract = player->Contract;
        return contract ? money.GetAmountText(contract->Wage) : QString();
    });
    card.interactable.setBinding([this, player] { return CanRenewContract(*player); });
    // The order of the questions matters. CanRenewContract is also false without a preview and for
    // a retiring player, so both cases are told apart before the text about the maximum is left as
    // the remaining answer.
    card.description.setBinding([this, player]() -> QString {
        if (!newContractPreview) return "";
        if (CanRenewContract(*player))
            return texts.LocalizeAsync("extend-this-players-contract", "Number", WholeDays(ExtensionDays(*player)));
        if (IsRetiringBySeasonEnd(*player)) return texts.LocalizeAsync("player-profile-contract-retiring");
        return texts.LocalizeAsync("player-profile-contract-max");
    });
    card.onClick = [this, player] { AskForRenewal(player); };
}

Task<> TransfersBoosts::PreviewContract(int playerId) {
    // If another preview is asked for while this one is awaited, the older answer is dropped;
    // otherwise a slow reply could put one player's contract on another's card.
    const auto turn = previews.Next();
    const auto preview = co_await players.PreviewContract(playerId);
    if (preview && turn.IsLatest()) newContractPreview = std::make_shared<const ServerTypes::ContractData>(*preview);
}

// How much later the contract would end than it does now. Dereferences both the preview and the
// contract, so CanRenewContract has to be asked first.
double TransfersBoosts::ExtensionDays(const Player& player) const {
    return clock.InDays(newContractPreview->ContractExpiresAt - player.Contract->ContractExpiresAt.Get());
}

bool TransfersBoosts::IsRetiringBySeasonEnd(const Player& player) const {
    return player.IsRetiring(seasonPasses.SeasonsEnd(clock));
}

bool TransfersBoosts::CanRenewContract(const Player& player) const {
    // Must come before ExtensionDays, which needs the preview and the contract that are checked
    // here.
    if (!newContractPreview || !player.Contract || IsRetiringBySeasonEnd(player)) return false;
    const double days = ExtensionDays(player);
    // At least one full day has to be gained, and the maximum itself is already too much: with a
    // maximum of 30, 29.9 passes and 30 doesn't.
    return days >= 1 && days < player.Contract->MaxRenewContractLengthInDays;
}

void TransfersBoosts::AskForRenewal(std::shared_ptr<Player> player) {
    // Asked again at the click, since the card may have been drawn earlier; it also guards the
    // dereference of the preview below.
    if (!CanRenewContract(*player)) return;
    const auto& preview = *newContractPreview.Get();
    const QStringList lines{
        texts.LocalizeAsync("extend-this-players-contract", "Number", WholeDays(ExtensionDays(*player))),
        texts.LocalizeAsync("contract-wage-per-game", "wage", money.GetAmountText(preview.Wages)),
        texts.LocalizeAsync("contract-new-expiry-date", "date",
                            Culture().toString(clock.ToLocal(preview.ContractExpiresAt).date(), QLocale::ShortFormat))};
    // The days gained, the new wage and the new expiry date make up the question, one to a line.
    deals.Renew(player, lines.join("\n"));
}
