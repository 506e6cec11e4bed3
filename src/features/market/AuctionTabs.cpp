#include "AuctionTabs.h"

#include "parameters/ModalParams.h"

Task<> AuctionsTabViewModel::OnShown() {
    auctions.Enter();
    co_return;
}

void AuctionsTabViewModel::OnClose() {
    BaseTabViewModel::OnClose();
    auctions.Exit();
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
