/*
 * Binds a message about a transfer to the name, face and clubs of a row, and opens the player's
 * profile from it.
 */
#include "RecentTransferRow.h"

RecentTransferRow::RecentTransferRow(std::shared_ptr<NewsFeedMessage> message, Looks& looks, Navigator& navigator)
    : subject(std::move(message)), navigator(navigator) {
    // Each binding looks him up anew. Until he is found, name and face stay empty.
    const auto he = [this, &looks] { return looks.FindPlayer(subject->PlayerID); };
    name.setBinding([he] {
        const auto player = he();
        return player ? player->GetShortName() : QString();
    });
    face.setBinding([he, &looks] {
        const auto player = he();
        return player ? looks.Face(*player) : QVariantMap();
    });
    // A sale fills from and leaves to empty; a purchase does the reverse.
    const auto clubIf = [this, &looks](NewsFeedMessageSubType kind) {
        return [this, &looks, kind] { return subject->SubType == kind ? looks.Club(subject->ClubID) : QVariantMap(); };
    };
    from.setBinding(clubIf(NewsFeedMessageSubType::TransfersSold));
    to.setBinding(clubIf(NewsFeedMessageSubType::TransfersBought));
}

void RecentTransferRow::open() {
    navigator.ShowModal(UIConstants::ModalViewID::PlayerProfileModal, subject->PlayerID.Get()).Detach();
}
