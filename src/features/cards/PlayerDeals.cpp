/*
 * Carries out what can be done with a player from his profile: quick sale, auction and contract
 * renewal. Each deal has two steps. The first, an ordinary method, checks whether it may go ahead
 * and opens a question; confirming it starts the second, a coroutine that awaits the deal itself.
 * All share busy, which lets one of these coroutines run at a time and holds back new questions
 * meanwhile. WhyNotSold and WhyNotAuctioned return the text of the refusal, and an empty one where
 * nothing stands in the way.
 */
#include "PlayerDeals.h"

#include "clubs/ClubData.h"
#include "economy/Reward.h"
#include "log.h"
#include "one_at_a_time.h"
#include "parameters/ModalParams.h"

using UIConstants::ModalViewID;

namespace {

// A club keeps enough players for a match day.
constexpr int fewestPlayers = 17;
constexpr int soon = 10;  // days

EventParameters FromProfile(const Player& player, EventParameters more = {}) {
    EventParameters event{{"playerId", QString::number(player.PlayerInstanceId)},
                          {"source", "PlayerProfile-TransfersTab"}};
    for (const auto& [name, value] : more) event.Set(name, value);
    return event;
}

}  // namespace

// The cast drops the fraction: 1234.9 becomes 1234.
int PlayerDeals::QuickSellPrice(const Player& player) { return static_cast<int>(player.Value * quickSellShare); }
int PlayerDeals::AuctionStartingValue(const Player& player) { return static_cast<int>(player.Value * auctionShare); }

bool PlayerDeals::IsRetiringSoon(const Player& player) const { return player.IsRetiring(clock.In(soon)); }

QString PlayerDeals::WhyNotSold(const Player& player) const {
    const auto club = clubs.GetUsersClub();
    // Without a club the answer is the same as for one with 16 players or fewer.
    if (!club || club->AllPlayers.Count() < fewestPlayers)
        return texts.LocalizeAsync("player-profile-quick-sell-not-enough-players");
    if (club->Squad && club->Squad->IsInLineup(player.PlayerInstanceId))
        return texts.LocalizeAsync("player-profile-quick-sell-lineup-error");
    return "";
}

// It can't be undone, so it asks once.
void PlayerDeals::QuickSell(He player) {
    if (busy) return;
    if (const QString why = WhyNotSold(*player); !why.isEmpty()) return navigator.Toast(why);
    CustomModalParams question;
    question.Title = texts.LocalizeAsync("quick-sell");
    question.Message = texts.LocalizeAsync(
        "quick-sell-confirmation",
        {{"playerName", player->GetFullName()}, {"amount", money.GetAmountText(QuickSellPrice(*player))}});
    question.ConfirmButtonText = texts.LocalizeAsync("quick-sell-now");
    question.CancelButtonText = texts.LocalizeAsync("cancel");
    question.IsFinal = true;
    question.OnConfirm = [this, player] { Sell(player).Detach(); };
    navigator.ShowModal(ModalViewID::CustomModal, question).Detach();
}

Task<> PlayerDeals::Sell(He player) {
    // Checked again, because busy isn't raised while a question is open and another deal may have
    // started since.
    if (busy) co_return;
    // Stays raised across each co_await and falls when the coroutine ends, by whichever way.
    const Raised flag(busy);
    const int id = player->PlayerInstanceId;
    // Taken before the sale, so that a change of his value meanwhile doesn't alter the reward.
    const double price = player->Value * quickSellShare;
    const bool sold = co_await clubs.SellPlayer(id);
    analytics.LogEvent("quickSell", "",
                       FromProfile(*player, {{"goldValue", "0"}, {"cashValue", QString::number(int(price))}}));
    // Fetches him again and waits for it before anybody hears of the sale.
    co_await players.GetPlayer(id, "vanilla", false);
    if (sold) {
        brokers.playerSold.Publish({clubs.GetUsersClub()->ClubID, id});
        auto reward = std::make_shared<Reward>();
        // Twelve digits keep a large price plain: 1234567.5 stays so, where the default six would
        // give "1.23457e+06".
        reward->Currencies.Set("cash", QString::number(price, 'g', 12));
        brokers.rewardsClaimed.Publish({RewardsModalParams::ForReward(std::move(reward))});
    } else {
        navigator
            .ShowModal(ModalViewID::ErrorModal, texts.LocalizeAsync("player-profile-quick-sell-failed-error",
                                                                    "playerName", player->GetShortenedFullName()))
            .Detach();
    }
    // The profile closes whether or not he was sold.
    navigator.CloseSpecificModal(ModalViewID::PlayerProfileModal);
}

QString PlayerDeals::WhyNotAuctioned(const Player& player) const {
    const auto club = clubs.GetUsersClub();
    // Unlike a quick sale, an auction doesn't need a club of a certain size, and a missing club is
    // no obstacle.
    if (club && club->Squad && club->Squad->IsInLineup(player.PlayerInstanceId))
        return texts.LocalizeAsync("player-profile-quick-sell-failed-error", "playerName",
                                   player.GetShortenedFullName());
    // The first reason that holds is shown: one who is both retiring and injured gets the retiring
    // text.
    const char* why = IsRetiringSoon(player) ? "player-profile-auction-retiring-error"
                      : player.IsInjured()   ? "player-profile-auction-injured-error"
                      : player.IsSuspended() ? "player-profile-auction-suspended-error"
                      : player.ListedAuction ? "player-profile-auction-duplicate-error"
                                             : nullptr;
    return why ? texts.LocalizeAsync(why) : QString();
}

void PlayerDeals::SellAtAuction(He player) {
    if (busy) return;
    if (const QString why = WhyNotAuctioned(*player); !why.isEmpty()) return navigator.Toast(why);
    // The profile goes before the question opens; QuickSell leaves it open until the sale is over.
    navigator.CloseSpecificModal(ModalViewID::PlayerProfileModal);
    ConfirmationModalParams question;
    question.titleText = texts.LocalizeAsync("player-profile-auction-list-player");
    question.confirmationMessage = texts.LocalizeAsync(
        "player-profile-auction-list-player-confirmation",
        {{"playerName", player->GetFullName()}, {"amount", money.GetAmountText(AuctionStartingValue(*player))}});
    question.onConfirm = [this, player] { AuctionListPlayer(player).Detach(); };
    navigator.ShowModal(ModalViewID::ConfirmationModal, question).Detach();
}

Task<> PlayerDeals::AuctionListPlayer(He player) {
    if (busy) co_return;
    const Raised flag(busy);
    const int id = player->PlayerInstanceId;
    try {
        co_await auctions.RpcCreate(id, AuctionStartingValue(*player), "short");
    } catch (const std::exception& error) {
        // The question stays open, to be answered again.
        Log.Error(QString("Player %1 was not listed: %2").arg(id).arg(error.what()));
        navigator.Toast(
            texts.LocalizeAsync("player-profile-auction-failed-error", "playerName", player->GetShortenedFullName()));
        // Leaving lowers busy, so the next answer isn't turned away.
        co_return;
    }
    analytics.LogEvent("auctionCreated", "", FromProfile(*player));
    inbox.ConstructMessage({.title = texts.LocalizeAsync("player-profile-auction-player-listed"),
                            .description = texts.LocalizeAsync("player-profile-auction-player-listed-name",
                                                               "playerName", player->Surname.Get()),
                            .creationTime = clock.Now()});
    // Set at once, as the fetch below isn't awaited: until it returns, WhyNotAuctioned already
    // refuses a second listing.
    player->ListedAuction = true;
    players.GetPlayer(id, "vanilla", false).Detach();
    brokers.playerListed.Publish({id});
    navigator.CloseSpecificModal(ModalViewID::ConfirmationModal);
}

void PlayerDeals::Renew(He player, const QString& question) {
    if (busy) return;
    CustomModalParams params;
    params.Title = texts.LocalizeAsync("contract");
    params.Message = question;
    params.ConfirmButtonText = texts.LocalizeAsync("contract-extend");
    params.CancelButtonText = texts.LocalizeAsync("cancel");
    params.OnConfirm = [this, player] { Extend(player).Detach(); };
    navigator.ShowModal(ModalViewID::CustomModal, params).Detach();
    // A warning, not a refusal: the question is open already and can still be confirmed.
    if (IsRetiringSoon(*player)) navigator.Toast(texts.LocalizeAsync("player-profile-contract-retiring"));
}

Task<> PlayerDeals::Extend(He player) {
    if (busy) co_return;
    // Holds off the other deals until the renewal has come back.
    const Raised flag(busy);
    co_await players.RenewContract(player->PlayerInstanceId);
}
