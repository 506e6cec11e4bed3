// The shape of the club's formation, at a glance. It changes the formation when it is told to.
#pragma once

#include "Navigator.h"
#include "ViewModels.h"
#include "clubs/ClubState.h"
#include "clubs/IClubRepository.h"
#include "messages/ClubMessages.h"
#include "user/UserState.h"

class TacticsModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(int, formation)
    SHOWN(QString, name)  // of the formation

public:
    TacticsModalViewModel(BaseModalView& view, Navigator& navigator, IClubRepository& repository,
                          const ClubState& clubs, const UserState& user,
                          const Broker<TacticsFormationChangeEvent>& changeRequest);

    Task<> OnCreated();
    Q_INVOKABLE void close() { navigator.CloseModal(view); }
    // The middles of the eleven on a standing pitch of that size, from its upper left corner.
    Q_INVOKABLE QVariantList draw(int formationId, double width, double height) const;

private:
    void Change(int formationId);

    Navigator& navigator;
    IClubRepository& repository;
    const ClubState& clubs;
    const Broker<TacticsFormationChangeEvent>& changeRequest;
};
