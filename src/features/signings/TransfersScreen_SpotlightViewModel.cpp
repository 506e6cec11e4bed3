/*
 * Shows the spotlight's listings as cards that carry an offer, with the time that is left. Data
 * goes from the state through the featured binding, which drops listings without a player, and a
 * subscription to it rebuilds the cards. The countdown feeds the two bindings for the last day and
 * the remaining time. Fetching starts on creation, and each showing follows the end time anew.
 */
#include "TransfersScreen_SpotlightViewModel.h"

#include "SigningDeals.h"

SpotlightPlayerCard::SpotlightPlayerCard(std::shared_ptr<SpotlightListing> listing,
                                         std::shared_ptr<PlayerCardViewModel> card, SigningDeals& deals,
                                         const MonetaryFormatter& money)
    : subject(std::move(listing)), card(std::move(card)), offer(std::make_shared<FixedOffer>(subject, deals, money)) {
    // The parameter of the same name has been moved from and is empty by now, so the member has to
    // be named through this.
    this->card->Initialise(subject->Player, true);
}

TransfersScreen_SpotlightViewModel::TransfersScreen_SpotlightViewModel(
    BaseScreenView& view, Scope& scope, const SpotlightState& state, ISpotlightRepository& spotlight,
    SigningDeals& deals, const UserState& user, const Broker<BackButtonOverrideEvent>& backButton, Navigator& navigator,
    const MonetaryFormatter& money, ILocalizer& texts, MainLoop& loop, const Clock& clock)
    : BaseScreenViewModel(view),
      scope(scope),
      state(state),
      spotlight(spotlight),
      deals(deals),
      user(user),
      backButton(backButton),
      navigator(navigator),
      money(money),
      texts(texts),
      loop(loop),
      clock(clock) {
    // Both follow the digits.
    const auto daysLeft = [this] {
        // Empty digits count as 0 days, so isLastDay holds and the remaining text is empty too.
        // With 86400 seconds left it is the last day; 216000 seconds, two and a half days, are
        // shown as 2.
        return timer.digits.value().isEmpty() ? 0 : timer.CountdownRemainingSeconds() / 86400;
    };
    isLastDay.setBinding([daysLeft] { return daysLeft() <= 1; });
    remaining.setBinding([this, daysLeft] {
        if (isLastDay) return timer.digits.value();
        return this->texts.LocalizeAsync("objectives-alt-deadline", "number", int(daysLeft()));
    });
    featured.setBinding([this] {
        // A card is initialised with its listing's player, so listings without one are taken out.
        // This happens on a copy; the state keeps them.
        auto all = this->state.GetData().Listings.list();
        std::erase_if(all, [](const auto& listing) { return !listing->Player.Get(); });
        return all;
    });
}

// Nobody has to wait for it.
Task<> TransfersScreen_SpotlightViewModel::OnCreated() {
    fetching.again();
    co_return;
}

Task<> TransfersScreen_SpotlightViewModel::OnShown(TransfersScreenParams) {
    // The subscriptions are made through the view at each showing, not once in the constructor.
    view.CreateSubscription(backButton, [this](const auto&) {
        navigator.GoToPrevious(true, UIConstants::ScreenViewID::ClubOverviewScreen);
    });
    view.CreateSubscription(featured, [this](const auto&) { SetupSpotlightPlayers(); });
    FollowRenewal({loop, clock, timer, fetching, [this] { return state.GetEndTime(); }}).Detach(view.showingTasks);
    co_return;
}

Task<> TransfersScreen_SpotlightViewModel::Fetch() {
    const auto listed = co_await spotlight.GetPlayers(user.GetUserId());
    // Listings that are already there outweigh a failed fetch; it throws only when there are none.
    if (!listed && state.GetListingsCount() == 0) throw std::runtime_error("there is no offer");
}

void TransfersScreen_SpotlightViewModel::SetupSpotlightPlayers() {
    // Each card made here gets a player card of its own from the scope.
    stars.Show(featured.Get(), [this](const auto& listing) {
        return std::make_shared<SpotlightPlayerCard>(listing, scope.Make<PlayerCardViewModel>(), deals, money);
    });
}
