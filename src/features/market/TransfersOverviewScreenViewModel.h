// The notice board of the market: who is on offer, for how long, and who has just changed clubs.
#pragma once

#include "Fetching.h"
#include "PlayerCardViewModel.h"
#include "RecentTransferRow.h"
#include "Rows.h"
#include "ViewModels.h"
#include "market/AuctionState.h"
#include "market/BuyNowState.h"
#include "market/IAuctionsRepository.h"
#include "market/IBuyNowRepository.h"
#include "market/IScoutingRepository.h"
#include "market/ISpotlightRepository.h"
#include "market/ScoutingState.h"
#include "market/SpotlightState.h"
#include "parameters/ModalParams.h"
#include "settings/FeatureSettings.h"
#include "user/UserState.h"

// What is pinned to it.
struct MarketSources {
    // The struct holds references and owns nothing, so all of these have to outlive it.
    const UserState& user;
    const AuctionState& auctions;
    const BuyNowState& buyNow;
    const SpotlightState& spotlight;
    const ScoutingState& scouting;
    const NewsFeedState& news;
    // Read at every showing, so a change in the settings takes effect at the next one.
    const FeatureSettingsScriptable& features;
    IAuctionsRepository& auctionsRepository;
    IBuyNowRepository& buyNowRepository;
    ISpotlightRepository& spotlightRepository;
    IScoutingRepository& scoutingRepository;
};

class TransfersOverviewScreenViewModel : public BaseScreenViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(bool, auctionsOpen)
    SHOWN(int, auctioned)
    SHOWN(QString, auctionsTitle)
    SHOWN(QVariantList, faces)  // of those under the hammer
    SHOWN(int, claims)
    SHOWN(int, forSale)
    SHOWN(int, gone)
    SHOWN(QString, buyNowTitle)
    SHOWN(QString, listEnds)
    SHOWN(QString, scoutingTitle)
    SHOWN(QString, scoutingText)
    SHOWN(QString, scoutsBack)  // when; empty while they are ready
    SHOWN_ROWS(PlayerCardViewModel, stars)
    SHOWN(QString, starsEnd)
    SHOWN_ROWS(RecentTransferRow, transfers)
    SHOWN_PART(Fetching, auctionsFetching)
    SHOWN_PART(Fetching, buyNowFetching)
    SHOWN_PART(Fetching, starsFetching)

public:
    TransfersOverviewScreenViewModel(BaseScreenView& view, const MarketSources& on, Scope& scope, Looks& looks,
                                     Navigator& navigator, ILocalizer& texts, MainLoop& loop, const Clock& clock);

    // Starts its requests without waiting for them. The spotlight is fetched here and later just
    // when its end has passed, unlike the buy-now list, which each showing fetches.
    Task<> OnCreated();
    Task<> OnShown();

    Q_INVOKABLE void openAuctions();
    Q_INVOKABLE void openBuyNow();
    Q_INVOKABLE void openScouting();
    Q_INVOKABLE void openSpotlight();

private:
    void BindAuctions();
    void BindOffers();
    Task<> SetupSpotlightPlayers();
    void SetupRecentTransfers();
    // Counts from now, not from the clock, so that bindings which call it follow the ticking.
    QString TimeLeft(Moment end) const;
    Task<> FollowTheClock();
    // The task keeps the pointer and its own copy of isDue, so the Fetching has to live as long as
    // the task runs.
    Task<> KeepFresh(Fetching* list, std::function<bool()> isDue);
    // Throws when the repository answers false, as FetchStars does.
    Task<> FetchBuyNow();
    Task<> FetchStars();
    void OpenMarket(UIConstants::TabViewID tab);

    // Kept by reference; the sources must live as long as this view model.
    const MarketSources& on;
    Scope& scope;
    Looks& looks;
    Navigator& navigator;
    ILocalizer& texts;
    MainLoop& loop;
    const Clock& clock;
    // The moment that the countdowns are measured from, to the last tick of FollowTheClock.
    Reactive<Moment> now;
    using Stars = std::vector<std::shared_ptr<SpotlightListing>>;
    Reactive<Stars> featured;
    // The listings that the cards were last built from. They are compared by pointer, so new
    // objects for the same players build new cards.
    Stars onStage;
    Reactive<std::vector<std::shared_ptr<NewsFeedMessage>>> latest;
    // The loaders capture this and look up the repositories when they run, not when they are made.
    Fetching auctionsFetching{"The auctions", [this] { return on.auctionsRepository.ListAllAsync(); }};
    Fetching buyNowFetching{"The buy-now list", [this] { return FetchBuyNow(); }};
    Fetching starsFetching{"The spotlight", [this] { return FetchStars(); }};
};
