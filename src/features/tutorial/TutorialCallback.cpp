/*
 * Gets the squad's table or the tactics board ready for a step of the tour, and undoes it when the
 * step ends. Each call asks the navigator afresh for the page on top and casts its view model, so
 * no pointer to a page is kept between calls. When the page isn't there, OnBegin answers false and
 * is asked again later, while OnEnd and Highlighted have nothing to do.
 */
#include "TutorialCallback.h"

#include "Navigator.h"
#include "SquadScreenViewModel.h"
#include "SquadTabs.h"
#include "TacticsScreenViewModel.h"

using UIConstants::TabViewID;

// Null stands both for a missing view and for a view model of another type, so callers need a
// single check.
template <class ViewModel> static ViewModel* Of(const View* view) {
    return view ? qobject_cast<ViewModel*>(view->viewModel) : nullptr;
}
static SquadScreen_SquadViewModel* SquadTabOf(const Navigator& navigator) {
    return Of<SquadScreen_SquadViewModel>(navigator.GetTopTab());
}
static TacticsScreenViewModel* BoardOf(const Navigator& navigator) {
    return Of<TacticsScreenViewModel>(navigator.GetTopScreen());
}

// The player may have left the squad on another tab.
void SquadTutorialCallback::OnCalled(Navigator& navigator) const {
    auto* screen = Of<SquadScreenViewModel>(navigator.GetTopScreen());
    if (screen && screen->tabsPart()->CurrentSelectedTab() != TabViewID::SquadScreen_Squad)
        screen->tabsPart()->SelectTab(TabViewID::SquadScreen_Squad);
}

bool SquadTutorialCallback::OnBegin(Navigator& navigator) const {
    auto* squad = SquadTabOf(navigator);
    // A table that still waits can't be highlighted. False leaves the step unbegun, and the modal
    // asks again in its next round.
    if (!squad || squad->squadPart()->tablePart()->IsWaiting()) return false;
    if (what.highlightGeneralTableOnBegin) squad->HighlightGeneralTable();
    if (what.highlightWorstPlayersOnBegin) squad->HighlightWorstPlayers();
    if (what.highlightColumnRatings) squad->HighlightRatings(true);
    return true;
}

void SquadTutorialCallback::OnEnd(Navigator& navigator) const {
    auto* squad = SquadTabOf(navigator);
    if (!squad) return;
    if (what.deHighlightGeneralTableOnEnd) squad->DeHighlightGeneralTable();
    if (what.deHighlightWorstPlayersOnEnd) squad->DeHighlightWorstPlayers();
    if (what.deHighlightColumnRatings) squad->HighlightRatings(false);
}

bool TacticsTutorialCallback::OnBegin(Navigator& navigator) const {
    auto* tactics = BoardOf(navigator);
    if (!tactics || tactics->tacticsPart()->places.value().isEmpty()) return false;
    if (what.highlightPitch) tactics->Tutorial_Pitch_Setup();
    if (what.highlightNewSigning) tactics->Tutorial_NewSigning_Setup();
    if (what.highlightSwap) tactics->Tutorial_SwapPlayers_Setup();
    return true;
}

void TacticsTutorialCallback::OnEnd(Navigator& navigator) const {
    auto* tactics = BoardOf(navigator);
    if (!tactics) return;
    if (what.highlightPitch) tactics->Tutorial_Pitch_CleanUp();
    if (what.highlightNewSigning) tactics->Tutorial_NewSigning_CleanUp();
    if (what.highlightSwap) tactics->Tutorial_SwapPlayers_CleanUp();
}

QList<QQuickItem*> TacticsTutorialCallback::Highlighted(const Navigator& navigator) const {
    QList<QQuickItem*> lit;
    const auto* tactics = BoardOf(navigator);
    if (!tactics) return lit;
    if (what.highlightPitch) lit << tactics->Tutorial_PitchHighlightObj();
    // The swap lights two items, first the one to take and then where he belongs. The modal gives
    // the keyboard to the first, so the order matters.
    if (what.highlightNewSigning || what.highlightSwap) lit << tactics->Tutorial_NewSigningObj();
    if (what.highlightSwap) lit << tactics->Tutorial_PlayerToSwapObj();
    // The modal calls methods on what it gets from here, so a missing object must not stay in the
    // list as null.
    lit.removeAll(nullptr);
    return lit;
}
