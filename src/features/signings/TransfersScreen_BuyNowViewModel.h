// Players at a fixed price until the next list, which an advert brings at once.
#pragma once

#include "Navigator.h"
#include "OffersTable.h"
#include "Renewal.h"
#include "ViewModels.h"
#include "adverts/AdsController.h"
#include "market/IBuyNowRepository.h"
#include "user/UserState.h"

// The table comes from outside and is only referred to, while the countdown belongs to this
// object. Both are exposed to QML as parts.
class TransfersScreen_BuyNowViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(OffersTable, offers)
    SHOWN_PART(CountdownTimer, timer)
    SHOWN(bool, renewing)

public:
    TransfersScreen_BuyNowViewModel(BaseTabView& view, OffersTable& offers, const BuyNowState& state,
                                    IBuyNowRepository& buyNow, const UserState& user, AdsController& adverts,
                                    Navigator& navigator, ILocalizer& texts, MainLoop& loop, const Clock& clock);
    Task<> OnCreated();
    Task<> OnShown();

    // QML can't await a task, so it is detached. Taps that come while one is running return at
    // once.
    Q_INVOKABLE void renew() { RefreshPlayersAd().Detach(); }

private:
    Task<> Fetch();
    Task<> RefreshPlayersAd();

    OffersTable& offers;
    const BuyNowState& state;
    IBuyNowRepository& buyNow;
    const UserState& user;
    AdsController& adverts;
    Navigator& navigator;
    ILocalizer& texts;
    MainLoop& loop;
    const Clock& clock;
    // Its initialiser uses loop, clock and texts. Members are initialised in the order of their
    // declaration, so it has to stay below them.
    CountdownTimer timer{loop, clock, texts};
    // Declared last and so destroyed first, before the members that its handler reaches through
    // this.
    Subscriptions events;
};
