/*
 * Offers the sponsors in the state for one space and signs the one who is tapped. OnShown has to
 * come before sign, since it brings the slot that is signed for.
 */
#include "SponsorshipModalViewModel.h"

SponsorshipModalViewModel::SponsorshipModalViewModel(BaseModalView& view, Navigator& navigator,
                                                     const SponsorState& state, IClubRepository& clubs,
                                                     const UserState& user, ILocalizer& texts)
    : BaseModalViewModel(view), navigator(navigator), clubs(clubs), user(user) {
    sponsors.Show(state.GetData().Sponsors,
                  [&](const auto& sponsor) { return std::make_shared<FilledSponsor>(sponsor, texts); });
}

Task<> SponsorshipModalViewModel::OnShown(int slot) {
    slotID = slot;
    space = slot + 1;
    co_return;
}

void SponsorshipModalViewModel::sign(FilledSponsor* tapped) {
    // A pointer that isn't among the listed sponsors finds nothing, and the modal stays open.
    const auto sponsor = sponsors.Find(tapped);
    if (!sponsor) return;
    clubs.SignSponsor(user.GetUserId(), sponsor->subject, slotID);
    close();
}

void SponsorshipModalViewModel::HandleOnDropdownValueChanged(int index, const QString& /*name*/, bool isOn) {
    const auto& shown = sponsors.shown.value();
    // Just the flag changes; the sponsor keeps his place, so the filter's indexes stay right.
    if (index >= 0 && index < shown.size()) shown[index]->passes = isOn;
}
