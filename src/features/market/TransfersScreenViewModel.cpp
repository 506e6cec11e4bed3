/*
 * Builds the tabs of the transfer market, the counts on two of them and a note for the tab that is
 * open. The constructor sets up bindings that read the auction and fixed-price state, so counts
 * and note follow that state without further calls. OnShown then runs whenever the screen is
 * shown: it clears the stored parameters, hooks up the back button, switches the tabs on or off
 * and starts a listing of the auctions in the background.
 */
#include "TransfersScreenViewModel.h"

#include "Replies.h"

using UIConstants::ScreenViewID;
using enum UIConstants::TabViewID;

TransfersScreenViewModel::TransfersScreenViewModel(BaseScreenView& view, Navigator& navigator,
                                                   const AuctionState& auctions, const BuyNowState& buyNow,
                                                   IAuctionsRepository& repository,
                                                   const FeatureSettingsScriptable& features,
                                                   const Broker<BackButtonOverrideEvent>& backButton, ILocalizer& texts)
    : BaseScreenViewModel(view),
      navigator(navigator),
      auctions(auctions),
      buyNow(buyNow),
      repository(repository),
      features(features),
      backButton(backButton),
      texts(texts),
      tabs(view, {{TransfersScreen_Auction, "auctions"},
                  {TransfersScreen_BuyNow, "buy-now"},
                  {TransfersScreen_Selling, "transfers-selling"},
                  {TransfersScreen_TransfersIn, "transfers-in"},
                  {TransfersScreen_TransfersOut, "transfers-out"},
                  {TransfersScreen_LeagueTransfers, "transfers-all"}}) {
    // Counts the listings that have something to claim. It captures nothing, so the bindings below
    // can hold their own copy of it.
    const auto claimable = [](const AuctionState::Listings& listings) {
        return static_cast<int>(
            std::ranges::count_if(listings, [](const auto& listing) { return listing->CanClaim.Get(); }));
    };
    // The helper is a local and has to be copied, or the binding would call it after the
    // constructor has ended. The auction state is captured by reference, so the live state is read
    // and not a snapshot.
    tabs.Find(TransfersScreen_Auction)->count.setBinding([=, &auctions] {
        return claimable(auctions.GetBidAuctions());
    });
    tabs.Find(TransfersScreen_Selling)->count.setBinding([=, &auctions] {
        return claimable(auctions.GetCreatedAuctions());
    });
    note.setBinding([this] { return Note(); });
}

Task<> TransfersScreenViewModel::OnShown(TransfersScreenParams params) {
    SetViewModelData({});  // who names no tab next time sees the auctions
    view.CreateSubscription(backButton,
                            [this](const auto&) { navigator.GoToPrevious(true, ScreenViewID::ClubOverviewScreen); });
    // params was passed by value, so clearing the stored data above leaves the wanted tab intact.
    InitialiseTabController(params.tabToSelect);
    // Each tab fetches what it shows; this is for what is told of the others.
    if (features.FeatureEnabled(GWDConstants::FeatureAuctions))
        LogFailure(repository.ListAllAsync()).Detach(view.showingTasks);
    // Nothing is awaited here: the listing runs detached, so the screen is up before the server
    // answers, and a failure is logged instead of thrown to the caller.
    co_return;
}

// What is switched off has no tab.
void TransfersScreenViewModel::InitialiseTabController(UIConstants::TabViewID wanted) {
    const bool hasAuctions = features.FeatureEnabled(GWDConstants::FeatureAuctions);
    for (const auto id : {TransfersScreen_Auction, TransfersScreen_Selling}) tabs.SetTabActive(id, hasAuctions);
    // This has to come after the loop above, since active is read next. With auctions switched
    // off, a wish for the selling tab finds it inactive and is dropped.
    const auto* tab = tabs.Find(wanted);
    const bool isOffered = tab && tab->active;
    tabs.Initialize({}, navigator, !isOffered);
    if (isOffered) tabs.SelectTab(wanted);
}

// Counts what is still open on the selected tab. Three running active auctions and two running
// ones with a bid give 5 on the auction tab. The tabs for past transfers set no count, and a count
// of 0 gives an empty note.
QString TransfersScreenViewModel::Note() const {
    const bool auctioned = tabs.Find(TransfersScreen_Auction)->selected;
    const auto running = [](const AuctionState::Listings& listings) {
        return int(std::ranges::count_if(listings, [](const auto& listing) { return !listing->HasEnded; }));
    };
    int count = 0;
    if (auctioned) count = running(auctions.GetActiveAuctions()) + running(auctions.GetBidAuctions());
    if (tabs.Find(TransfersScreen_Selling)->selected) count = running(auctions.GetCreatedAuctions());
    if (tabs.Find(TransfersScreen_BuyNow)->selected)
        count = int(std::ranges::count(buyNow.GetData().Listings, BuyNowStatus::Unowned,
                                       [](const auto& listing) { return listing->Status.Get(); }));
    return count ? texts.LocalizeAsync(auctioned ? "transfers-under-the-hammer" : "transfers-you-sell", "number", count)
                 : "";
}
