/*
 * Picks a sponsor at random when it is built, counts eight seconds down once it is created, and
 * tells HouseAdverts at zero that the placement was watched. Until then close() does nothing.
 * Destruction reports that the advert was left, even if the count hasn't ended.
 */
#include "AdvertModalViewModel.h"

#include "random.h"

using namespace std::chrono_literals;

namespace {

struct Sponsor {
    const char *key, *stamp;
};
constexpr Sponsor sponsors[] = {{"advert-tea", "charge-sun"}, {"advert-boots", "ball"}, {"advert-bus", "charge-wheel"}};

}  // namespace

AdvertModalViewModel::AdvertModalViewModel(BaseModalView& view, Navigator& navigator, HouseAdverts& adverts,
                                           MainLoop& loop)
    : BaseModalViewModel(view), navigator(navigator), adverts(adverts), loop(loop) {
    const Sponsor& chosen = RandomSource().Pick(sponsors);
    sponsor = chosen.key;
    stamp = chosen.stamp;
    secondsLeft = seconds;
}

AdvertModalViewModel::~AdvertModalViewModel() { adverts.Left(); }

// Another modal may cover this one meanwhile: the time goes on, and the reward isn't lost.
Task<> AdvertModalViewModel::OnCreated(QString placement) {
    CountDown(placement).Detach();
    co_return;
}

Task<> AdvertModalViewModel::CountDown(QString placement) {
    // The 8 stands for a full second before it becomes 7, and the reward follows the step to 0.
    for (; secondsLeft > 0; secondsLeft = secondsLeft - 1) co_await loop.Delay(1s);
    adverts.Watched(placement);
}

void AdvertModalViewModel::close() {
    if (secondsLeft == 0) navigator.CloseSpecificModal(UIConstants::ModalViewID::AdvertModal);
}
