// What common modals and screens are opened with.
#pragma once

#include "core/GWDConstants.h"
#include "parameters/ViewData.h"

#include <exception>
#include <functional>

struct ConfirmationModalParams {
    using Opens = Views<UIConstants::ModalViewID::ConfirmationModal>;
    QString titleText, confirmationMessage;
    std::function<void()> onConfirm, onCancel;
};

// Before what can't be undone. What stays empty says what every such modal says.
struct SecureActionModalParams {
    using Opens = Views<UIConstants::ModalViewID::SecureActionModal>;
    QString titleText, message, confirmButtonText, cancelButtonText;
    std::function<void()> onConfirm, onCancel;
    QString holdToConfirmTooltip = {};
};

struct CustomModalParams {
    using Opens = Views<UIConstants::ModalViewID::CustomModal>;
    QString Title, Message, ConfirmButtonText, CancelButtonText;
    std::function<void()> OnConfirm;
    QString Icon = "whistle";
    bool IsFinal = false;  // a warning: it can't be taken back
};

struct ErrorModalParam {
    using Opens = Views<UIConstants::ModalViewID::ErrorModal>;
    ErrorModalParam() = default;
    ErrorModalParam(const std::exception_ptr& failure, std::function<void()> callback);

    QString message;
    QString stackTrace;              // what kind of failure it was
    std::exception_ptr failure;      // itself, for the modal to put into the player's words
    std::function<void()> callback;  // when the modal closes
};

enum class OnboardingModalType { Screen, Modal, Tab };
struct OnboardingModalParams {
    using Opens = Views<UIConstants::ModalViewID::OnboardingTutorialModal>;
    QString viewId;
    OnboardingModalType type = OnboardingModalType::Screen;
    std::function<void()> onComplete;
};

struct DailyRewardsModalParameters {
    using Opens = Views<UIConstants::ModalViewID::DailyRewardsModal>;
    int CurrentDailyLoginCount = 0;
    std::function<void()> Callback;
};

enum class EndOfMatchModalResult { Draw, Win, Loss };
struct EndOfMatchModalParams {
    using Opens = Views<UIConstants::ModalViewID::EndOfMatchModal>;
    EndOfMatchModalResult Result = EndOfMatchModalResult::Draw;
    bool IsEvent = false;
    int PointsWon = 0, CashReward = 0;  // of an event
    QString LeaderboardId;
    bool PenaltyShootout = false;
    QString scoreText, homeID, awayID;
};

struct MatchDayScreenParams {
    using Opens = Views<UIConstants::ScreenViewID::MatchDayScreen>;
    QString CompetitionNameKey;
};

struct FacilitiesOverviewParams {
    using Opens = Views<UIConstants::ScreenViewID::FacilitiesOverviewScreen>;
    GWDConstants::FacilityType facilityType = GWDConstants::FacilityType::NotSet;
    GWDConstants::SubFacilityType subFacilityType = GWDConstants::SubFacilityType::NotSet;
    FIELDS(facilityType, subFacilityType)
};

struct TransfersScreenParams {
    using Opens = Views<UIConstants::ScreenViewID::TransfersScreen, UIConstants::ScreenViewID::SpotlightScreen>;
    UIConstants::TabViewID tabToSelect = UIConstants::TabViewID::None;
    FIELDS(tabToSelect)
};

class SheetContainer;
class TabbedScreenController;
// Whoever opens the screen names the tab; the screen adds the rest for its tabs.
struct ScoutingScreenParams {
    using Opens = Views<UIConstants::ScreenViewID::ScoutingScreen, UIConstants::TabViewID::ScoutingScreen_Search>;
    UIConstants::TabViewID tabToSelect = UIConstants::TabViewID::None;
    SheetContainer* tabContainer = nullptr;
    std::function<void()> appearanceCallback = {};
    TabbedScreenController* tabsController = nullptr;
};
