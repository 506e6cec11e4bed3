#include "AuctionTabs.h"

#include "parameters/ModalParams.h"

Task<> AuctionsTabViewModel::OnShown() {
    auctions.Enter();
    co_return;
}

void AuctionsTabViewModel::OnClose() { auctions.Exit(); }

// Nobody has to wait for the list: the tab shows waiting rows, and others can be opened meanwhile.
Task<> TransfersScreen_AuctionViewModel::OnCreated() {
    auctions.CreateAsync({.ShowBids = true}).Detach();
    co_return;
}
Task<> TransfersScreen_SellingViewModel::OnCreated() {
    auctions.CreateAsync({.ShowActive = false, .ShowCreated = true}).Detach();
    co_return;
}

Task<> TransfersScreen_AuctionViewModel::OnShown() {
    SetupOnboardingSplash();
    return AuctionsTabViewModel::OnShown();
}

void TransfersScreen_AuctionViewModel::OnClose() {
    AuctionsTabViewModel::OnClose();
    vibration.CanVibrate = settings.GetData().GlobalAuctionVibrationsEnabled;
}

// Once on each device, whether or not he reads it.
void TransfersScreen_AuctionViewModel::SetupOnboardingSplash() {
    const QString view = EnumName(tabView.ViewID()), key = "SplashTut_" + view;
    if (preferences.Has(key)) return;
    preferences.Set(key, "true");
    preferences.Save();
    navigator
        .ShowModal(UIConstants::ModalViewID::OnboardingTutorialModal,
                   OnboardingModalParams{view, OnboardingModalType::Tab, {}})
        .Detach();
}
