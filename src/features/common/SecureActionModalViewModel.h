// Before what can't be undone: the player ticks that he knows it, and holds a button until it is full. Whoever asks
// closes the modal once the work is done.
#pragma once

#include "Navigator.h"
#include "ViewModels.h"
#include "localizer.h"
#include "parameters/ModalParams.h"

class SecureActionModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, title)
    SHOWN(QString, message)
    SHOWN(QString, confirmText)
    SHOWN(QString, cancelText)
    SHOWN(QString, tooltip)

public:
    SecureActionModalViewModel(BaseModalView& view, Navigator& navigator, ILocalizer& texts)
        : BaseModalViewModel(view), navigator(navigator), texts(texts) {}

    Task<> OnShown(SecureActionModalParams given);
    Q_INVOKABLE void confirm();
    Q_INVOKABLE void cancel();

private:
    Navigator& navigator;
    ILocalizer& texts;
    SecureActionModalParams params;
};
