/*
 * Chooses the one way in which the player can change hands here and prepares the part that handles
 * it. OnShown settles the mode, finds the listing and binds closed, the reason why nothing can be
 * done. Only then does it start the auction, the offer or the sale, and it sets section and ready
 * last. Ask and LetGo serve the tools for testers.
 */
#include "PlayerProfile_TransfersTabViewModel.h"

#include "clubs/ClubData.h"
#include "parameters/ModalParams.h"

PlayerProfile_TransfersTabViewModel::PlayerProfile_TransfersTabViewModel(
    BaseTabView& view, IPlayerRepository& players, TransfersBoosts& sale, PlayerAuction& auction, BuyNowOffer& buyNow,
    TransferOffer& offer, const AuctionState& auctions, IClubRepository& clubs, Navigator& navigator,
    const FeatureSettingsScriptable& features, const ApplicationSettingsState& settings, ILocalizer& texts,
    const Clock& clock)
    : BaseProfileTabViewModel(view, players, texts),
      sale(sale),
      auction(auction),
      buyNow(buyNow),
      offer(offer),
      auctions(auctions),
      clubs(clubs),
      navigator(navigator),
      features(features),
      settings(settings),
      clock(clock) {}

Task<> PlayerProfile_TransfersTabViewModel::OnShown(PlayerProfileParams params) {
    const bool isOpen = features.FeatureEnabled(GWDConstants::FeatureAuctions);
    // Set before the wait for the player, so the reason is there at once; the binding below takes
    // over later.
    if (!isOpen) closed = "soon";
    player = co_await Find(params);
    if (!player) co_return;
    // The cast only works while both enums list their values in the same order.
    auto mode = Section(params.transfersMode);
    if (mode == None) {
        const auto club = clubs.GetUsersClub();
        mode = club && club->HasPlayer(player->PlayerInstanceId) ? SellPlayer : UserToUser;
    }
    auto listing = params.auctionsListing;
    // This may still find nothing, and an auction without a listing is shown as over.
    if (mode == Auction && !listing) listing = auctions.GetListingsByPlayerId(player->PlayerInstanceId);
    // Comes before the binding of closed, which reads buyNow.known.
    if (mode == BuyNow) buyNow.Initialise(params.buyNowListingID, player);
    closed.setBinding([this, mode, isOpen, listed = listing != nullptr] {
        if (!isOpen) return "soon";
        // Whoever has won or sold him can claim what is his, whatever became of the player.
        if (mode == Auction || mode == BuyNow) return (mode == Auction ? listed : buyNow.known.value()) ? "" : "over";
        // Retirement goes before an expired contract, so a player to whom both apply counts as
        // retired. Expiry only matters for one's own player.
        if (player->IsRetired(clock.Now())) return "retired";
        return mode == SellPlayer && player->IsOutOfContract(clock.Now()) ? "expired" : "";
    });
    showsDebugTools.setBinding([this, mode] {
        return mode == SellPlayer && closed.value().isEmpty() && settings.GetData().ShowPlayerExpireRetireDebugButtons;
    });
    if (mode == Auction && listing) {
        auction.Initialise(listing, player);
        listing->IsWatched = true;
        // The mark must not outlast the tab, so it is taken back when the view disposes of what it
        // holds. The callback keeps the listing alive until then.
        tabView.AddDisposable(Subscription(listing.get(), [listing](const void*) { listing->IsWatched = false; }));
    }
    if (mode == UserToUser) offer.Initialise(player);
    // Closed is read once here, through the binding made above: a player who can't be sold now
    // gets no sale.
    if (mode == SellPlayer && closed.value().isEmpty()) sale.Initialize(player);
    section = mode;
    ready = true;
}

// As when his time has come: the squad closes up without him.
static Task<> LetGo(IPlayerRepository* players, PlayerProfile_TransfersTabViewModel::Farewell farewell, int id,
                    QString club) {
    co_await (players->*farewell)(id);
    // Only after the farewell has gone through, as the squad is to be closed up around a player
    // who has already left.
    co_await players->ResolveRetiredPlayers(club, true);
}

// The key picks all the texts: "retire" leads to "player-profile-retire-title", its message and
// its button. It needs the player that OnShown found and a club of the manager's own.
void PlayerProfile_TransfersTabViewModel::Ask(const QString& key, Farewell farewell) {
    CustomModalParams question;
    question.Title = texts.LocalizeAsync("player-profile-" + key + "-title");
    question.Message = texts.LocalizeAsync("player-profile-" + key + "-message", "playerName", player->GetFullName());
    question.ConfirmButtonText = texts.LocalizeAsync("player-profile-" + key);
    question.CancelButtonText = texts.LocalizeAsync("cancel");
    // Id and club are taken now, and the repository by reference in place of this object, so the
    // answer doesn't depend on the tab still being there.
    question.OnConfirm = [&players = players, farewell, id = player->PlayerInstanceId.Get(),
                          club = clubs.GetUsersClub()->ClubID.Get()] { LetGo(&players, farewell, id, club).Detach(); };
    navigator.ShowModal(UIConstants::ModalViewID::CustomModal, question).Detach();
}
