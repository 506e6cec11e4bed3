// The market's tabs: auctions, fixed prices, what the manager sells, and who came and went.
#pragma once

#include "Navigator.h"
#include "TabbedScreenController.h"
#include "ViewModels.h"
#include "localizer.h"
#include "market/AuctionState.h"
#include "market/BuyNowState.h"
#include "market/IAuctionsRepository.h"
#include "messages/ScreenMessages.h"
#include "parameters/ModalParams.h"
#include "settings/FeatureSettings.h"

// Holds the market screen's state for QML: the tabs with their counts and one line of text about
// the selected tab. It changes no auction itself, and apart from asking the repository for a new
// listing it reads state that others keep.
class TransfersScreenViewModel : public BaseScreenViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(TabbedScreenController, tabs)
    SHOWN(QString, note)

public:
    TransfersScreenViewModel(BaseScreenView& view, Navigator& navigator, const AuctionState& auctions,
                             const BuyNowState& buyNow, IAuctionsRepository& repository,
                             const FeatureSettingsScriptable& features,
                             const Broker<BackButtonOverrideEvent>& backButton, ILocalizer& texts);

    Task<> OnShown(TransfersScreenParams params);

private:
    // A tab that is unknown or inactive is not selected.
    void InitialiseTabController(UIConstants::TabViewID wanted);
    // Serves as the binding of note.
    QString Note() const;

    // These references are not owned; the bindings read several of them, so they must outlive this
    // object.
    Navigator& navigator;
    const AuctionState& auctions;
    const BuyNowState& buyNow;
    IAuctionsRepository& repository;
    const FeatureSettingsScriptable& features;
    const Broker<BackButtonOverrideEvent>& backButton;
    ILocalizer& texts;
    TabbedScreenController tabs;
};
