// Asks the player to confirm something.
#pragma once

#include "Navigator.h"
#include "ViewModels.h"
#include "localizer.h"
#include "parameters/ModalParams.h"

// Confirming runs the opener's callback and then closes the modal; cancelling only closes it, and
// the opener isn't told.
class CustomModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, title)
    SHOWN(QString, message)
    SHOWN(QString, confirmText)
    SHOWN(QString, cancelText)  // empty: there is nothing to choose
    SHOWN(QString, icon)
    SHOWN(bool, isFinal)

public:
    CustomModalViewModel(BaseModalView& view, Navigator& navigator, ILocalizer& texts);

    Task<> OnShown(CustomModalParams params);
    Q_INVOKABLE void confirm() { Confirm().Detach(); }
    Q_INVOKABLE void cancel() { navigator.CloseModal(view); }

private:
    Task<> Confirm();

    Navigator& navigator;
    ILocalizer& texts;
    // Set by OnShown and emptied by the first confirmation, so it runs at most once for each
    // showing. It may be empty.
    std::function<void()> onConfirm;
};
