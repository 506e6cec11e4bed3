/*
 * Builds the tour as plain data: four stages, numbered 0 to 3, each on a screen of its own kind of
 * task. The controller picks a stage by its number, and the modal goes through its steps in the
 * order given here. Names in a step are looked up among the items on screen, while a callback
 * prepares the page or supplies the items itself.
 */
#include "TutorialsScriptableObject.h"

#include "TutorialCallback.h"

using enum TutorialPosition;
using enum TutorialInteractionType;
using UIConstants::ScreenViewID;

std::vector<Tutorial> TutorialsScriptableObject::Tour() {
    // The steps hold bare pointers to these callbacks, so they are static and outlive every copy
    // of the tour.
    static const SquadTutorialCallback team{
        {.highlightGeneralTableOnBegin = true, .deHighlightGeneralTableOnEnd = true}};
    static const SquadTutorialCallback ratings{{.highlightColumnRatings = true, .deHighlightColumnRatings = true}};
    static const SquadTutorialCallback worst{
        {.highlightWorstPlayersOnBegin = true, .deHighlightWorstPlayersOnEnd = true}};
    // The steps on the pitch give no names, so what they light comes from these three alone.
    static const TacticsTutorialCallback pitch{{.highlightPitch = true}}, bench{{.highlightNewSigning = true}},
        swap{{.highlightSwap = true}};
    // The numbers must be unique and without gaps: finishing a stage raises the count by one, and
    // a count that no stage has opens nothing.
    return {
        {.Title = "tutorial-welcome",
         .TutorialSteps = {{"tutorial-welcome-hello"},
                           {"tutorial-welcome-match", MiddleRight, {"fixture"}},
                           {"tutorial-welcome-squad", MiddleCentre, {"tab-squad"}, ForcedPress}},
         .screenViewID = ScreenViewID::ClubOverviewScreen,
         .stage = 0},
        {.Title = "tutorial-squad",
         .TutorialSteps = {{"tutorial-squad-team", BottomRight, {"highlighted-table"}, NoInteraction, &team},
                           {"tutorial-squad-ratings", MiddleRight, {"highlighted-ratings"}, NoInteraction, &ratings},
                           {"tutorial-squad-worst", TopRight, {"highlighted-row"}, NoInteraction, &worst},
                           {"tutorial-squad-home", MiddleRight, {"home"}, ForcedPress}},
         .screenViewID = ScreenViewID::SquadScreen,
         .stage = 1},
        {.Title = "tutorial-board",
         .TutorialSteps = {{"tutorial-board-open", MiddleCentre, {"tab-tactics"}, ForcedPress}},
         .screenViewID = ScreenViewID::ClubOverviewScreen,
         .stage = 2},
        {.Title = "tutorial-eleven",
         .TutorialSteps = {{"tutorial-eleven-pitch", MiddleRight, {}, NoInteraction, &pitch},
                           {"tutorial-eleven-bench", MiddleRight, {}, NoInteraction, &bench},
                           {"tutorial-eleven-swap", MiddleRight, {}, ForcedDrag, &swap},
                           {"tutorial-eleven-done"}},
         .screenViewID = ScreenViewID::TacticsScreen,
         .stage = 3,
         .finalOnboardingTutorial = true},
    };
}
