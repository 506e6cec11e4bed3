// What common modals and screens are opened with.
#pragma once

#include "ViewIds.h"
#include "core/GWDConstants.h"

#include <exception>
#include <functional>

struct ConfirmationModalParams {
    QString titleText, confirmationMessage;
    std::function<void()> onConfirm, onCancel;
};

struct CustomModalParams {
    QString Title, Message, ConfirmButtonText, CancelButtonText;
    std::function<void()> OnConfirm;
};

struct ErrorModalParam {
    ErrorModalParam() = default;
    ErrorModalParam(const std::exception_ptr& failure, std::function<void()> callback);

    QString message;
    QString stackTrace;              // what kind of failure it was
    std::function<void()> callback;  // when the modal closes
};

enum class OnboardingModalType { Screen, Modal, Tab };
struct OnboardingModalParams {
    QString viewId;
    OnboardingModalType type = OnboardingModalType::Screen;
    std::function<void()> onComplete;
};

struct DailyRewardsModalParameters {
    int CurrentDailyLoginCount = 0;
    std::function<void()> Callback;
};

enum class EndOfMatchModalResult { Draw, Win, Loss };
struct EndOfMatchModalParams {
    EndOfMatchModalResult Result = EndOfMatchModalResult::Draw;
    bool IsEvent = false;
    int PointsWon = 0, CashReward = 0;  // of an event
    QString LeaderboardId;
    bool PenaltyShootout = false;
    QString scoreText, homeID, awayID;
};

struct MatchDayScreenParams {
    QString CompetitionNameKey;
};

struct FacilitiesOverviewParams {
    GWDConstants::FacilityType facilityType = GWDConstants::FacilityType::Stadium;
    GWDConstants::SubFacilityType subFacilityType = GWDConstants::SubFacilityType::Attacking_Training_Ground;
};

struct TransfersScreenParams {
    UIConstants::TabViewID tabToSelect = UIConstants::TabViewID::None;
};

class SheetContainer;
class TabbedScreenController;
// Whoever opens the screen names the tab; the screen adds the rest for its tabs.
struct ScoutingScreenParams {
    UIConstants::TabViewID tabToSelect = UIConstants::TabViewID::None;
    SheetContainer* tabContainer = nullptr;
    std::function<void()> appearanceCallback = {};
    TabbedScreenController* tabsController = nullptr;
};
