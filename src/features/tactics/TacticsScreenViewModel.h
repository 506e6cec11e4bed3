// The club's saved tactics, and a player of its line-up opened over the pitch.
#pragma once

#include "LoadingSpinner.h"
#include "Navigator.h"
#include "TacticsBackEnds.h"
#include "TacticsComponent.h"
#include "TacticsQuickPlayerModal.h"
#include "ViewModels.h"

// Holds references to the board, the quick player modal and the services around them, and owns
// none of these, so they have to outlive it. The tutorial calls work by slot: a set-up marks
// players and its clean-up clears the marks, while the calls that return items search the page by
// object name and give null when nothing bears it.
class TacticsScreenViewModel : public BaseScreenViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(TacticsComponent, tactics)
    SHOWN_PART(TacticsQuickPlayerModal, quickPlayer)

public:
    TacticsScreenViewModel(BaseScreenView& view, GameTacticsHandler& handler, TacticsComponent& tactics,
                           TacticsQuickPlayerModal& quickPlayer, Navigator& navigator, LoadingSpinnerViewModel& spinner,
                           const Broker<BackButtonOverrideEvent>& back, IClubRepository& clubs,
                           const Broker<PlayerAuctionListedEvent>& listed,
                           const Broker<PlayerBoostAppliedEvent>& boosted,
                           const Broker<UsersClubMatchCompleted>& played);

    Task<> OnShown();

    // For the tutorial: what it points at, and the players who answer a finger meanwhile.
    QQuickItem* Tutorial_PitchHighlightObj() const { return Find("pitch"); }
    // The number in the name is the slot, so it has to change together with newSigning, and the 10
    // below with playerToSwap.
    QQuickItem* Tutorial_NewSigningObj() const { return Find("place-13"); }
    QQuickItem* Tutorial_PlayerToSwapObj() const { return Find("place-10"); }
    void Tutorial_Pitch_Setup() { Mark(0, 10, true, false); }
    // Reaches further than the set-up, up to slot 15. For a player who wasn't marked this only
    // makes sure that he answers.
    void Tutorial_Pitch_CleanUp() { Mark(0, 15, false, false); }
    void Tutorial_NewSigning_Setup() { Mark(newSigning, newSigning, true, false); }
    void Tutorial_NewSigning_CleanUp() { Mark(newSigning, newSigning, false, false); }
    void Tutorial_SwapPlayers_Setup();
    void Tutorial_SwapPlayers_CleanUp();

protected:
    // Closing the opened player also lets go of his boosts.
    void OnClose() override;

private:
    // Slots counted from 0, so 10 is the eleventh place.
    static constexpr int newSigning = 13, playerToSwap = 10;
    QQuickItem* Find(const char* name) const;
    void Mark(int first, int last, bool used, bool interactive);
    void GoBack();

    TacticsComponent& tactics;
    TacticsQuickPlayerModal& quickPlayer;
    Navigator& navigator;
    LoadingSpinnerViewModel& spinner;
    const Broker<BackButtonOverrideEvent>& back;
    IClubRepository& clubs;
    const Broker<PlayerAuctionListedEvent>& listed;
    const Broker<PlayerBoostAppliedEvent>& boosted;
    const Broker<UsersClubMatchCompleted>& played;
};
