#include "TacticsQuickPlayerModal.h"

#include "clubs/ClubData.h"

void TacticsQuickPlayerModal::ShowPlayer(TacticsPlayer* chosen) {
    player = chosen;
    if (!chosen) return;
    const auto& his = chosen->Record();
    name = his.Forename + " " + his.Surname;
    lineupPos.setBinding([this, chosen] {
        const int slot = chosen->slot, starters = ClubData::STARTING_LINEUP_INDEX + 1;
        return slot < starters ? texts.LocalizeAsync("tactics-quick-modal-lineup", "playerIndex", slot + 1)
                               : texts.LocalizeAsync("tactics-quick-modal-sub", "playerIndex", slot - starters + 1);
    });
}

// From the last substitute to the goalkeeper and back, past places where nobody stands.
void TacticsQuickPlayerModal::Step(int direction) {
    if (!player) return;
    const int count = ClubData::SUBS_LINEUP_INDEX + 1;
    int slot = player->slot;
    do slot = (slot + count + direction) % count;
    while (!tactics.places.value()[slot]);
    ShowPlayer(tactics.places.value()[slot]);
}
