/*
 * Shows the buy-now listings in an offers table, keeps them current and lets an advert bring a new
 * list early. The first fetch starts on creation; each showing enters the table and follows the
 * list's end time. Both the fetch and the reset go through the repository, while the rows are made
 * from the state.
 */
#include "TransfersScreen_BuyNowViewModel.h"

#include "FailureText.h"
#include "parameters/SquadParams.h"

using UIConstants::ModalViewID;

TransfersScreen_BuyNowViewModel::TransfersScreen_BuyNowViewModel(BaseTabView& view, OffersTable& offers,
                                                                 const BuyNowState& state, IBuyNowRepository& buyNow,
                                                                 const UserState& user, AdsController& adverts,
                                                                 Navigator& navigator, ILocalizer& texts,
                                                                 MainLoop& loop, const Clock& clock)
    : BaseTabViewModel(view),
      offers(offers),
      state(state),
      buyNow(buyNow),
      user(user),
      adverts(adverts),
      navigator(navigator),
      texts(texts),
      loop(loop),
      clock(clock) {
    offers.Setup([&state] { return OffersTable::From(state.GetData().Listings); }, [this] { return Fetch(); });
    events += offers.OnOpen.Subscribe([this](const FixedOffer& offer, const auto&) {
        const auto& terms = offer.terms;
        // A bare "navigator" would name the constructor's parameter, which this lambda doesn't
        // capture.
        this->navigator
            .ShowModal(ModalViewID::PlayerProfileModal,
                       PlayerProfileParams_BuyNow(terms.listingId, terms.playerDataId, terms.inceptionType))
            .Detach();
    });
}

// Nobody has to wait for it.
Task<> TransfersScreen_BuyNowViewModel::OnCreated() {
    offers.fetchingPart()->again();
    co_return;
}

Task<> TransfersScreen_BuyNowViewModel::OnShown() {
    offers.Enter(tabView);
    // The end time is passed as a function because each new list brings another one. The task is
    // handed to the view's showing tasks, so it belongs to this showing.
    FollowRenewal({loop, clock, timer, *offers.fetchingPart(), [this] { return state.GetEndTime(); }})
        .Detach(tabView.showingTasks);
    co_return;
}

Task<> TransfersScreen_BuyNowViewModel::Fetch() {
    const auto listed = co_await buyNow.GetPlayers(user.GetUserId());
    // A missing answer counts as a failure only when there are no listings to show; otherwise the
    // old ones stay.
    if (!listed && state.GetListingsCount() == 0) throw std::runtime_error("there is no list");
}

Task<> TransfersScreen_BuyNowViewModel::RefreshPlayersAd() {
    if (renewing) co_return;
    const Raised flag(renewing);
    // Without a true answer from the advert the list isn't reset. The flag raised above spans both
    // the video and the reset, so a second tap can't start another video.
    if (!co_await adverts.ShowRewardedVideo(AdsController::RewardType::BuyNowRefresh)) co_return;
    try {
        co_await buyNow.ResetBuyNow();
    } catch (const std::exception& error) {
        // Nothing awaits this task's result, so the failure is told here in a toast.
        navigator.Toast(FailureText(error, texts));
    }
}
