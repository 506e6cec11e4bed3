/*
 * Moves through the wizard by adding to the current screen id, so the questions' ids must follow
 * one another without gaps. Each screen shown is reported to Founding, which keeps it.
 */
#include "FoundingStep.h"

#include "log.h"

using UIConstants::ScreenViewID;

Task<> FoundingStep::OnShown() {
    founding.Ask(view.ViewID());
    co_return;
}

void FoundingStep::back() {
    EngineLog.Debug("<color=lime>back</color>");
    Go(-1);
}

void FoundingStep::next() {
    // Next has to raise busy itself if a second press is to be ignored while it waits.
    if (!busy) Next().Detach();
}

Task<> FoundingStep::Next() {
    Go(1);
    co_return;
}

void FoundingStep::Go(int steps) {
    navigator.ShowScreen(ScreenViewID(static_cast<int>(view.ViewID()) + steps)).Detach();
}

void ClubCreationSummaryScreenViewModel::change(int question) {
    // Go adds the current id again, so only the target remains: question 2 opens the third screen
    // from wherever this is called.
    Go(question + static_cast<int>(ScreenViewID::ClubCreationManagerNameScreen) - static_cast<int>(view.ViewID()));
}
