// Asks whether the player is sure. Whoever asks closes the modal once the work is done.
#pragma once

#include "Navigator.h"
#include "ViewModels.h"
#include "localizer.h"
#include "parameters/ModalParams.h"

class ConfirmationModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, title)
    SHOWN(QString, message)

public:
    ConfirmationModalViewModel(BaseModalView& view, Navigator& navigator, ILocalizer& texts)
        : BaseModalViewModel(view), navigator(navigator), texts(texts) {}

    Task<> OnShown(ConfirmationModalParams given);
    Q_INVOKABLE void confirm();
    Q_INVOKABLE void cancel();

private:
    Navigator& navigator;
    ILocalizer& texts;
    ConfirmationModalParams params;
};
