/*
 * Shows the badge and kits of a club and lets the user change those of his own. A change runs from
 * Choose, which opens a picker, through SetSelected, which checks the answer, to Save, which sends
 * it. While a save is on its way the piece's chosen ID overrides what the user data says, both in
 * the bindings of Show and in WornIndex.
 */
#include "ClubCosmetics.h"

#include "analytics.h"
#include "log.h"

using UIConstants::ModalViewID;

ClubCosmetics::ClubCosmetics(Looks& looks, const UserState& user, IUserRepository& users,
                             const InventoryState& inventory, Navigator& navigator, IAnalyticsHandler& analytics,
                             ILocalizer& texts)
    : looks(looks),
      user(user),
      users(users),
      inventory(inventory),
      navigator(navigator),
      analytics(analytics),
      texts(texts) {}

void ClubCosmetics::Show(const QString& clubId) {
    // Empty for another club, and for the user's own when no change is pending. The looks then
    // come from the club itself.
    const auto choice = [this, clubId](const Piece& piece) {
        return clubId == user.GetUserId() ? piece.chosen.Get() : QString();
    };
    // Copies the local lambda, because the binding outlives this call.
    badge.setBinding([=, this] {
        const QString chosen = choice(badgePiece);
        return chosen.isEmpty() ? looks.Club(clubId)["badge"].toMap() : looks.Badge(chosen);
    });
    const auto kit = [=, this](const Piece& piece, bool atHome) {
        const QString chosen = choice(piece);
        return chosen.isEmpty() ? looks.Club(clubId, atHome) : looks.Kit(chosen);
    };
    homeKit.setBinding([this, kit] { return kit(homeKitPiece, true); });
    awayKit.setBinding([this, kit] { return kit(awayKitPiece, false); });
}

const InventoryItems& ClubCosmetics::Owned(const Piece& piece) const {
    // Home and away kits are picked from the same list.
    return piece.mode == SelectorMode::BadgeSelection ? inventory.GetUsersBadges() : inventory.GetUsersKits();
}

int ClubCosmetics::WornIndex(const Piece& piece) const {
    // A pending choice counts as worn already. Without one the current user is dereferenced, so he
    // must be loaded. Gives -1 when the piece isn't among the items owned.
    const QString chosen = piece.chosen,
                  worn = chosen.isEmpty() ? ((*user.GetCurrentUser()).*piece.worn).Get() : chosen;
    const auto& items = Owned(piece);
    const auto found = std::ranges::find(items, worn, [](const auto& item) { return item->id.Get(); });
    return found == items.end() ? -1 : static_cast<int>(found - items.begin());
}

// The other kit isn't on offer: the club would play in the same one everywhere.
void ClubCosmetics::Choose(Piece& piece, const Piece* other) {
    SelectorModalSetup<std::shared_ptr<InventoryItem>> setup{
        .selectorMode = piece.mode, .options = Owned(piece), .currentChoice = WornIndex(piece)};
    if (other) setup.disabledChoices = {WornIndex(*other)};
    // The picker may answer after this object is gone; the QPointer is null then, and piece, a
    // member of it, isn't touched. The options are copied so that the index still fits the list
    // that was offered, even if the inventory has changed.
    setup.choiceIndexCallback = [self = QPointer(this), &piece, options = setup.options](int index) {
        if (self) self->SetSelected(piece, options, index);
    };
    if (piece.mode == SelectorMode::BadgeSelection)
        navigator.ShowModal(ModalViewID::ClubLogoPickerModal, setup).Detach();
    else
        navigator.ShowModal(ModalViewID::ClubKitPickerModal, setup).Detach();
}

void ClubCosmetics::SetSelected(Piece& piece, const InventoryItems& options, int index) {
    if (index < 0 || index >= static_cast<int>(options.size())) return Log.Error(piece.complaint);
    const QString id = options[index]->id;
    analytics.LogEvent("clubUpdated", piece.parameter, id);
    Save(&piece, id).Detach();
}

// Shows the choice at once; what the server refuses comes off again.
Task<> ClubCosmetics::Save(Piece* piece, QString itemId) {
    const auto turn = piece->saves.Next();
    piece->chosen = itemId;
    // Gives the new ID to the one argument that matches the piece and an empty string to the other
    // two.
    const auto only = [&](SelectorMode mode) { return piece->mode == mode ? itemId : QString(""); };
    try {
        co_await users.SetUserCosmetics(user.GetUserId(), only(SelectorMode::HomeKitSelection),
                                        only(SelectorMode::AwayKitSelection), only(SelectorMode::BadgeSelection));
    } catch (const std::exception& failure) {
        Log.Error(failure.what());
    }
    // Judged by what the user data holds after the call, not by whether it threw, so a refusal
    // without an exception is noticed as well.
    const bool isSaved = ((*user.GetCurrentUser()).*piece->worn).Get() == itemId;
    // Only the latest save clears the choice. If A is picked and then B, the end of A's save
    // leaves B on show.
    if (turn.IsLatest()) piece->chosen = QString();
    if (!isSaved) navigator.Toast(texts.LocalizeAsync("change-not-saved"));
}
