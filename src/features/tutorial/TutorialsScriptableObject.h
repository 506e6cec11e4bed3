// The tour through the game that the assistant manager leads newcomers on: its stages, each on a view of its own, and
// their steps.
#pragma once

#include "parameters/ViewData.h"

#include <vector>

class TutorialCallback;

enum class TutorialType { Screen, Modal, Tab };
enum class TutorialPosition {
    TopLeft,
    TopCentre,
    TopRight,
    MiddleLeft,
    MiddleCentre,
    MiddleRight,
    BottomLeft,
    BottomCentre,
    BottomRight
};
// What the player does himself, on the page.
enum class TutorialInteractionType { NoInteraction, ForcedPress, ForcedDrag };

struct TutorialStep {
    QString Text;  // its key
    TutorialPosition Position = TutorialPosition::MiddleCentre;
    std::vector<QString> HighlightPaths = {};  // names of what lies in the light
    TutorialInteractionType InteractionType = TutorialInteractionType::NoInteraction;
    const TutorialCallback* OnShowCallback = nullptr;
    bool AutoHighlightObjects = true;                             // else only its callback lights any
    std::vector<UIConstants::ModalViewID> RequiredModalIDs = {};  // stay open meanwhile
};

struct Tutorial {
    QString Title;  // its key, by which the analytics know the stage as well
    std::vector<TutorialStep> TutorialSteps;
    TutorialType tutorialType = TutorialType::Screen;
    UIConstants::ScreenViewID screenViewID = UIConstants::ScreenViewID::None;
    UIConstants::ModalViewID modalViewID = UIConstants::ModalViewID::None;
    UIConstants::TabViewID tabViewID = UIConstants::TabViewID::None;
    int stage = 0;  // the server's count when it is due
    bool preventStepRegression = false, finalOnboardingTutorial = false;
};

struct TutorialSetupParams {
    using Opens = Views<UIConstants::ModalViewID::TutorialModal>;
    const Tutorial* Stage = nullptr;  // of the settings, which outlive every view
};

struct TutorialsScriptableObject {
    std::vector<Tutorial> tutorials = Tour();
    bool wipeProgressOnStart = false, skipOnboardingTutorial = false;
    // Until the end of this run: the server says that all is done, or the player wants to be left in peace.
    bool tutorialCompleted = false, left = false;

    static std::vector<Tutorial> Tour();
};
