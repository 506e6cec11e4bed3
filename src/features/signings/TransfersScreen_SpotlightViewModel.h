// The stars of the market, on offer for gold until the lights go out.
#pragma once

#include "FixedOffer.h"
#include "Navigator.h"
#include "PlayerCardViewModel.h"
#include "Renewal.h"
#include "Rows.h"
#include "ViewModels.h"
#include "market/ISpotlightRepository.h"
#include "messages/ScreenMessages.h"
#include "parameters/ModalParams.h"
#include "user/UserState.h"

// One star of the spotlight: the listing, the card that shows its player and the offer to buy him.
// The members are const and set once, which is why the properties can be CONSTANT.
class SpotlightPlayerCard : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to the spotlight")
    Q_PROPERTY(PlayerCardViewModel* card READ Card CONSTANT)
    Q_PROPERTY(FixedOffer* offer READ Offer CONSTANT)

public:
    SpotlightPlayerCard(std::shared_ptr<SpotlightListing> listing, std::shared_ptr<PlayerCardViewModel> card,
                        SigningDeals& deals, const MonetaryFormatter& money);
    // The pointer is only lent; the card stays owned by this object's shared pointer.
    PlayerCardViewModel* Card() const { return card.get(); }
    FixedOffer* Offer() const { return offer.get(); }

    // Must stay declared before the offer, which is built from it.
    const std::shared_ptr<SpotlightListing> subject;

private:
    const std::shared_ptr<PlayerCardViewModel> card;
    // Shared because SigningDeals::Buy takes a shared pointer: a purchase under way keeps the
    // offer alive even when this card is gone.
    const std::shared_ptr<FixedOffer> offer;
};

// Derives its rows and texts from the state and the countdown, so a fetch needs only to renew the
// state.
class TransfersScreen_SpotlightViewModel : public BaseScreenViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_ROWS(SpotlightPlayerCard, stars)
    SHOWN(bool, isLastDay)
    SHOWN(QString, remaining)  // of that day the time, else how many days
    SHOWN_PART(CountdownTimer, timer)
    SHOWN_PART(Fetching, fetching)

public:
    TransfersScreen_SpotlightViewModel(BaseScreenView& view, Scope& scope, const SpotlightState& state,
                                       ISpotlightRepository& spotlight, SigningDeals& deals, const UserState& user,
                                       const Broker<BackButtonOverrideEvent>& backButton, Navigator& navigator,
                                       const MonetaryFormatter& money, ILocalizer& texts, MainLoop& loop,
                                       const Clock& clock);
    Task<> OnCreated();
    // The parameters aren't used.
    Task<> OnShown(TransfersScreenParams params);

private:
    // Throws when no answer comes and no listing is left to show.
    Task<> Fetch();
    void SetupSpotlightPlayers();

    Scope& scope;
    const SpotlightState& state;
    ISpotlightRepository& spotlight;
    SigningDeals& deals;
    const UserState& user;
    const Broker<BackButtonOverrideEvent>& backButton;
    Navigator& navigator;
    const MonetaryFormatter& money;
    ILocalizer& texts;
    MainLoop& loop;
    const Clock& clock;
    // Built from loop, clock and texts, so it must be declared after them.
    CountdownTimer timer{loop, clock, texts};
    // The listings that have a player, bound in the constructor. OnShown subscribes to it to
    // rebuild the stars.
    Reactive<std::vector<std::shared_ptr<SpotlightListing>>> featured;
    // The function captures this and runs only when a fetch is asked for, first in OnCreated, when
    // the object is complete.
    Fetching fetching{"The spotlight", [this] { return Fetch(); }};
};
