// The tabs of the transfer market that live on auctions: those of other clubs, and what the manager sells.
#pragma once

#include "AuctionsTable.h"
#include "ViewModels.h"
#include "device/VibrationService.h"
#include "preferences.h"
#include "settings/ApplicationSettingsState.h"

// What the two tabs share: the table is entered when the tab is shown and left when it closes.
// Which auctions it lists is up to the OnCreated of each derived class.
class AuctionsTabViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(AuctionsTable, auctions)
    Q_PROPERTY(bool selling MEMBER selling CONSTANT)

public:
    // A derived class with its own OnShown has to call this one as well, or the table isn't
    // entered again after a close.
    Task<> OnShown();
    Q_INVOKABLE void openSquad() { navigator.ShowScreen(UIConstants::ScreenViewID::SquadScreen).Detach(); }

protected:
    AuctionsTabViewModel(BaseTabView& view, AuctionsTable& auctions, Navigator& navigator, bool selling)
        : BaseTabViewModel(view), auctions(auctions), navigator(navigator), selling(selling) {}
    void OnClose() override;

    // Held by reference, so the table has to outlive the tab.
    AuctionsTable& auctions;
    Navigator& navigator;
    const bool selling;
};

class TransfersScreen_AuctionViewModel : public AuctionsTabViewModel {
    Q_OBJECT
    QML_ANONYMOUS

public:
    TransfersScreen_AuctionViewModel(BaseTabView& view, AuctionsTable& auctions, Navigator& navigator,
                                     VibrationService& vibration, const ApplicationSettingsState& settings,
                                     Preferences& preferences)
        : AuctionsTabViewModel(view, auctions, navigator, false),
          vibration(vibration),
          settings(settings),
          preferences(preferences) {}
    // Asks for the manager's bids on top of the active auctions, which the table shows by default.
    Task<> OnCreated();
    Task<> OnShown();

private:
    // Leaves the table first, then sets from the settings whether the device may vibrate.
    void OnClose() override;
    void SetupOnboardingSplash();

    VibrationService& vibration;
    const ApplicationSettingsState& settings;
    Preferences& preferences;
};

class TransfersScreen_SellingViewModel : public AuctionsTabViewModel {
    Q_OBJECT
    QML_ANONYMOUS

public:
    TransfersScreen_SellingViewModel(BaseTabView& view, AuctionsTable& auctions, Navigator& navigator)
        : AuctionsTabViewModel(view, auctions, navigator, true) {}
    // Turns the active auctions off and the created ones on, so the other two sections stay empty.
    Task<> OnCreated();
};
