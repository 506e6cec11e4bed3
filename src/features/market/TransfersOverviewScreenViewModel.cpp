/*
 * Runs the market's notice board: counts, countdowns, spotlight cards and recent transfers. The
 * constructor binds the texts and numbers to the states behind them, so a fetch has only to update
 * those states. OnCreated asks for the scouting results and the spotlight; OnShown starts the
 * clock and the loops that renew lists which have run out. The countdowns hang on now, which
 * FollowTheClock moves on each second. The open methods lead to the other screens.
 */
#include "TransfersOverviewScreenViewModel.h"

#include "Replies.h"
#include "helpers/HelperTexts.h"
#include "log.h"

using UIConstants::ScreenViewID;
using UIConstants::TabViewID;
using namespace std::chrono_literals;

static constexpr std::size_t transfersTold = 10;
static constexpr auto patience = 10s;  // before a list that should be new is asked for again

// now is set before the bindings are made, because TimeLeft counts from it and FollowTheClock
// doesn't run until the screen is shown.
TransfersOverviewScreenViewModel::TransfersOverviewScreenViewModel(BaseScreenView& view, const MarketSources& on,
                                                                   Scope& scope, Looks& looks, Navigator& navigator,
                                                                   ILocalizer& texts, MainLoop& loop,
                                                                   const Clock& clock)
    : BaseScreenViewModel(view),
      on(on),
      scope(scope),
      looks(looks),
      navigator(navigator),
      texts(texts),
      loop(loop),
      clock(clock),
      now(clock.Now()) {
    BindAuctions();
    BindOffers();
}

static QString PlayersText(ILocalizer& texts, int number) {
    return number == 1 ? texts.LocalizeAsync("one-player") : texts.LocalizeAsync("number-of-players", "number", number);
}

void TransfersOverviewScreenViewModel::BindAuctions() {
    auctioned.setBinding([this] { return on.auctions.GetData().ActiveCount.Get(); });
    auctionsTitle.setBinding([this] { return PlayersText(texts, auctioned); });
    faces.setBinding([this] {
        QVariantList all;
        // A player who can't be found is passed over, so there can be fewer faces than auctioned
        // says.
        for (const auto& listing : on.auctions.GetActiveAuctions())
            if (const auto he = looks.FindPlayer(listing->PlayerId())) all << looks.Face(*he);
        return all;
    });
    claims.setBinding([this] { return on.auctions.CountClaimable(); });
}

void TransfersOverviewScreenViewModel::BindOffers() {
    forSale.setBinding([this] {
        return static_cast<int>(std::ranges::count_if(on.buyNow.GetData().Listings, [](const auto& listing) {
            return listing->Status == BuyNowStatus::Unowned;
        }));
    });
    // Whatever isn't Unowned counts as gone: of 12 listings with 5 for sale, 7 are.
    gone.setBinding([this] { return on.buyNow.GetData().Listings.Count() - forSale; });
    buyNowTitle.setBinding([this] { return PlayersText(texts, forSale); });
    listEnds.setBinding([this] { return TimeLeft(on.buyNow.GetEndTime()); });
    starsEnd.setBinding([this] { return TimeLeft(on.spotlight.GetEndTime()); });
    scoutsBack.setBinding([this] {
        const Moment back = on.scouting.GetExpiryTime();
        // Asked for even if the text isn't used afterwards: TimeLeft reads now, which ties this
        // binding to the ticking clock.
        const QString left = TimeLeft(back);
        return back > clock.Now() ? left : QString();
    });
    scoutingTitle.setBinding([this] {
        return texts.LocalizeAsync(scoutsBack.value().isEmpty() ? "tut-transfers-scouting-title"
                                                                : "scouting-scout-again-in");
    });
    scoutingText.setBinding([this] {
        return texts.LocalizeAsync(scoutsBack.value().isEmpty() ? "scouts-available" : "no-scouts-available");
    });
    featured.setBinding([this] { return on.spotlight.GetData().Listings.list(); });
    latest.setBinding([this] {
        auto told = on.news.GetNewsByType(NewsFeedMessageType::Transfers);
        // Newest first; messages of the same moment keep their order.
        std::ranges::stable_sort(told, std::greater(), [](const auto& message) { return message->CreatedAt.Get(); });
        // Only ever shortens: 25 messages become 10, while 3 stay 3. Resizing to 10 outright would
        // add null pointers.
        told.resize(std::min(told.size(), transfersTold));
        return told;
    });
}

// Nothing before the end is known, and never less than no time.
QString TransfersOverviewScreenViewModel::TimeLeft(Moment end) const {
    if (end == noMoment) return "";
    // Rounded up, so 0.4 seconds still show as 00:00:01 and zero doesn't appear before the end. An
    // end that has passed gives 0 instead of a negative time.
    const auto left = std::max(0s, std::chrono::ceil<std::chrono::seconds>(end - now.value()));
    // Whole days, rounded down: 47 hours give 1. Exactly 24 hours aren't more than 24h and show as
    // 24:00:00.
    if (left > 24h) return HelperStrings::DaysText(texts, static_cast<int>(left / 24h));
    const std::chrono::hh_mm_ss parts(left);
    return QString("%1:%2:%3")
        .arg(parts.hours().count(), 2, 10, QChar('0'))
        .arg(parts.minutes().count(), 2, 10, QChar('0'))
        .arg(parts.seconds().count(), 2, 10, QChar('0'));
}

// Nobody has to wait for it: the board shows what comes.
Task<> TransfersOverviewScreenViewModel::OnCreated() {
    LogFailure(on.scoutingRepository.GetScoutingResults()).Detach();
    starsFetching.again();
    co_return;
}

// The tasks of FollowTheClock and KeepFresh have no end of their own, so they are handed to the
// view's showingTasks. Whatever concerns auctions comes last, since the method returns before it
// when they are switched off.
Task<> TransfersOverviewScreenViewModel::OnShown() {
    auctionsOpen = on.features.FeatureEnabled(GWDConstants::FeatureAuctions);
    view.CreateSubscription(featured, [this](const auto&) { SetupSpotlightPlayers().Detach(view.showingTasks); });
    view.CreateSubscription(latest, [this](const auto&) { SetupRecentTransfers(); });
    FollowTheClock().Detach(view.showingTasks);
    buyNowFetching.again();
    KeepFresh(&buyNowFetching, [this] { return on.buyNow.GetEndTime() <= clock.Now(); }).Detach(view.showingTasks);
    KeepFresh(&starsFetching, [this] { return on.spotlight.GetEndTime() <= clock.Now(); }).Detach(view.showingTasks);
    if (!auctionsOpen) co_return;
    auctionsFetching.again();
    KeepFresh(&auctionsFetching, [this] {
        // A failed fetch counts as due too, so it is tried again.
        return auctionsFetching.failed || std::ranges::any_of(on.auctions.GetActiveAuctions(), &AuctionListing::IsDone);
    }).Detach(view.showingTasks);
}

// They come one by one, and stand there together.
Task<> TransfersOverviewScreenViewModel::SetupSpotlightPlayers() {
    co_await loop.NextFrame();
    // Several changes within a frame start several of these tasks. The first to wake stores the
    // new list in onStage and builds the cards; the others find the same list there and return.
    if (std::exchange(onStage, featured.value()) == featured.value()) co_return;  // the card that he looked at stays
    std::vector<std::shared_ptr<PlayerCardViewModel>> cards;
    for (const auto& listing : featured.value()) {
        if (!listing->Player) continue;
        cards.push_back(scope.Make<PlayerCardViewModel>());
        cards.back()->Initialise(listing->Player, true);
        EngineLog.Debug("<color=lime>" + listing->Player->GetFullName() + "</color>");
    }
    stars.Show(std::move(cards));
}

void TransfersOverviewScreenViewModel::SetupRecentTransfers() {
    transfers.Show(latest.value(), [this](const auto& message) {
        return std::make_shared<RecentTransferRow>(message, looks, navigator);
    });
}

// An answer of false is turned into an exception, so that it reaches Fetching as a failure.
Task<> TransfersOverviewScreenViewModel::FetchBuyNow() {
    if (!co_await on.buyNowRepository.GetPlayers(on.user.GetUserId())) throw std::runtime_error("there is no list");
}
Task<> TransfersOverviewScreenViewModel::FetchStars() {
    if (!co_await on.spotlightRepository.GetPlayers(on.user.GetUserId())) throw std::runtime_error("nobody is there");
}

Task<> TransfersOverviewScreenViewModel::FollowTheClock() {
    while (true) {
        // Set before the first wait, so a screen shown again doesn't begin with the time of its
        // last showing.
        now = clock.Now();
        co_await loop.Delay(1s);
    }
}

// isDue is asked before the fetch and its answer kept, because the fetch may change it. If the
// list has run out, it is fetched and then left alone for 10 seconds, even if the new one is no
// fresher; otherwise the next look comes after 1 second.
Task<> TransfersOverviewScreenViewModel::KeepFresh(Fetching* list, std::function<bool()> isDue) {
    while (true) {
        const bool due = isDue();
        if (due) co_await list->Run();
        co_await loop.Delay(due ? patience : 1s);
    }
}

void TransfersOverviewScreenViewModel::OpenMarket(TabViewID tab) {
    navigator.ShowScreen(ScreenViewID::TransfersScreen, TransfersScreenParams{tab}).Detach();
}
void TransfersOverviewScreenViewModel::openAuctions() { OpenMarket(TabViewID::TransfersScreen_Auction); }
void TransfersOverviewScreenViewModel::openBuyNow() { OpenMarket(TabViewID::TransfersScreen_BuyNow); }
void TransfersOverviewScreenViewModel::openScouting() {
    navigator.ShowScreen(ScreenViewID::ScoutingScreen, ScoutingScreenParams{TabViewID::ScoutingScreen_Search}).Detach();
}
void TransfersOverviewScreenViewModel::openSpotlight() { navigator.ShowScreen(ScreenViewID::SpotlightScreen).Detach(); }
