// What a new manager agrees to. Below it the one thing that is up to him.
#pragma once

#include "Navigator.h"
#include "ViewModels.h"
#include "adverts/AdsController.h"
#include "messages/ClubMessages.h"
#include "user/UserState.h"

// Collects the player's consent and hands it on. Only accept changes anything outside the modal;
// closing it leaves the stored marketing choice as it was.
class TermsModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(bool, marketing)
    SHOWN(bool, isAccepted)

public:
    TermsModalViewModel(BaseModalView& view, Navigator& navigator, UserState& user, AdsController& adverts,
                        const Broker<RegisterOnTermsAcceptedEvent>& accepted)
        : BaseModalViewModel(view), navigator(navigator), user(user), adverts(adverts), accepted(accepted) {}

    Q_INVOKABLE void accept() {
        // A second press must not publish the event again.
        if (isAccepted) return;
        isAccepted = true;
        // Stored before the event goes out, so whoever handles it reads the new choice. The
        // signing step later sends the same value to the server.
        user.GetData().Marketing.accepted = marketing;
        accepted.Publish({});
        adverts.SetConsent(true);
        close();
    }
    Q_INVOKABLE void close() { navigator.CloseModal(view); }

private:
    Navigator& navigator;
    UserState& user;
    AdsController& adverts;
    const Broker<RegisterOnTermsAcceptedEvent>& accepted;
};
