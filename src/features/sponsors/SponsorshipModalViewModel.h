// Who would like to have an open space in the club's programme.
#pragma once

#include "FilledSponsor.h"
#include "Navigator.h"
#include "Rows.h"
#include "ViewModels.h"
#include "clubs/IClubRepository.h"
#include "user/UserState.h"

class SponsorshipModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(int, space)  // as people count
    SHOWN_ROWS(FilledSponsor, sponsors)

public:
    SponsorshipModalViewModel(BaseModalView& view, Navigator& navigator, const SponsorState& state,
                              IClubRepository& clubs, const UserState& user, ILocalizer& texts);

    Task<> OnShown(int slot);
    Q_INVOKABLE void sign(FilledSponsor* tapped);
    Q_INVOKABLE void close() { navigator.CloseModal(view); }
    // One choice of a filter, by its place in the list.
    Q_INVOKABLE void HandleOnDropdownValueChanged(int index, const QString& name, bool isOn);

private:
    Navigator& navigator;
    IClubRepository& clubs;
    const UserState& user;
    int slotID = 0;
};
