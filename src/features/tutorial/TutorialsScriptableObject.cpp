#include "TutorialsScriptableObject.h"

#include "TutorialCallback.h"

using enum TutorialPosition;
using enum TutorialInteractionType;
using UIConstants::ScreenViewID;

std::vector<Tutorial> TutorialsScriptableObject::Tour() {
    static const SquadTutorialCallback worstPlayers;
    static const TacticsTutorialCallback swap;
    return {
        {.Title = "tutorial-welcome",
         .TutorialSteps = {{"tutorial-welcome-hello"},
                           {"tutorial-welcome-match", MiddleRight, {"fixture"}},
                           {"tutorial-welcome-squad", MiddleCentre, {"tab-squad"}, ForcedPress}},
         .screenViewID = ScreenViewID::ClubOverviewScreen,
         .stage = 0},
        {.Title = "tutorial-squad",
         .TutorialSteps = {{"tutorial-squad-ratings", MiddleRight, {"ratings"}},
                           {"tutorial-squad-worst", TopRight, {"highlighted-row"}, NoInteraction, &worstPlayers},
                           {"tutorial-squad-home", MiddleRight, {"home"}, ForcedPress}},
         .screenViewID = ScreenViewID::SquadScreen,
         .stage = 1},
        {.Title = "tutorial-board",
         .TutorialSteps = {{"tutorial-board-open", MiddleCentre, {"tab-tactics"}, ForcedPress}},
         .screenViewID = ScreenViewID::ClubOverviewScreen,
         .stage = 2},
        {.Title = "tutorial-eleven",
         .TutorialSteps = {{"tutorial-eleven-pitch", MiddleRight, {"pitch"}},
                           {"tutorial-eleven-swap", MiddleRight, {"place-13", "place-10"}, ForcedDrag, &swap},
                           {"tutorial-eleven-done"}},
         .screenViewID = ScreenViewID::TacticsScreen,
         .stage = 3,
         .finalOnboardingTutorial = true},
    };
}
