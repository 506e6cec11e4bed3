/*
 * Ties the board and the opened player to the club's saved tactics. The constructor gives the
 * board its handler; OnShown then listens for what makes the board out of date and reads it. The
 * back button closes an opened player first and leaves the screen only when there is none.
 */
#include "TacticsScreenViewModel.h"

using UIConstants::ScreenViewID;

TacticsScreenViewModel::TacticsScreenViewModel(BaseScreenView& view, GameTacticsHandler& handler,
                                               TacticsComponent& tactics, TacticsQuickPlayerModal& quickPlayer,
                                               Navigator& navigator, LoadingSpinnerViewModel& spinner,
                                               const Broker<BackButtonOverrideEvent>& back, IClubRepository& clubs,
                                               const Broker<PlayerAuctionListedEvent>& listed,
                                               const Broker<PlayerBoostAppliedEvent>& boosted,
                                               const Broker<UsersClubMatchCompleted>& played)
    : BaseScreenViewModel(view),
      tactics(tactics),
      quickPlayer(quickPlayer),
      navigator(navigator),
      spinner(spinner),
      back(back),
      clubs(clubs),
      listed(listed),
      boosted(boosted),
      played(played) {
    // This has to come before the first read or press, as the board's handler is null until then.
    tactics.SetTacticsHandler(handler, false);
}

Task<> TacticsScreenViewModel::OnShown() {
    if (const auto club = clubs.GetUsersClub())
        view.AddDisposable(club->AllPlayers.ObserveCountChanged([this](int) { tactics.OnShown().Detach(); }));
    view.CreateSubscription(listed, [this](const auto&) { tactics.OnShown().Detach(); });
    view.CreateSubscription(played, [this](const auto&) { tactics.OnShown().Detach(); });
    // A boost also changes the injuries and the wallet, so it goes through the quick player modal,
    // which reads the board as well.
    view.CreateSubscription(boosted, [this](const auto&) { spinner.ShowSpinner(quickPlayer.UpdatePlayer()).Detach(); });
    view.CreateSubscription(back, [this](const auto&) { GoBack(); });
    // The first read comes after the subscriptions, so a change that arrives while it runs still
    // starts another one.
    co_await tactics.OnShown();
}

void TacticsScreenViewModel::GoBack() {
    if (quickPlayer.player)
        quickPlayer.Close();
    else
        navigator.GoToPrevious(true, ScreenViewID::ClubHomeScreen);
}

void TacticsScreenViewModel::OnClose() { quickPlayer.Close(); }

// The players on the board are no children of the page but of what repeats them, so it goes by what is seen in what.
static QQuickItem* FindIn(QQuickItem* item, const QString& name) {
    // A null item comes back as null, so a view without an item simply finds nothing.
    if (!item || item->objectName() == name) return item;
    for (auto* child : item->childItems())
        if (auto* found = FindIn(child, name)) return found;
    return nullptr;
}

QQuickItem* TacticsScreenViewModel::Find(const char* name) const { return FindIn(view.Item(), name); }

void TacticsScreenViewModel::Mark(int first, int last, bool used, bool interactive) {
    // An empty slot is null, and so is what value gives past the end of the list, so the range may
    // reach beyond the players there are.
    for (int slot = first; slot <= last; ++slot)
        if (auto* player = tactics.places.value().value(slot)) {
            player->used = used;
            // Only a marked player can be kept from answering: with used false, interactive ends
            // up true whatever was passed.
            player->interactive = interactive || !used;
        }
}

void TacticsScreenViewModel::Tutorial_SwapPlayers_Setup() {
    Mark(playerToSwap, playerToSwap, true, false);
    Mark(newSigning, newSigning, true, true);
}
void TacticsScreenViewModel::Tutorial_SwapPlayers_CleanUp() {
    // They have changed places, if all went well.
    Mark(playerToSwap, playerToSwap, false, false);
    // The marks move with the players, but both slots are cleared, so it makes no difference
    // whether the swap took place.
    Mark(newSigning, newSigning, false, false);
}
