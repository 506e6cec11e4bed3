// Asks the player to confirm something.
#pragma once

#include "Navigator.h"
#include "parameters/ModalParams.h"

class CustomModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, title)
    SHOWN(QString, message)
    SHOWN(QString, confirmText)
    SHOWN(QString, cancelText)  // without one there is nothing to cancel

public:
    CustomModalViewModel(BaseModalView& view, Navigator& navigator, ILocalizer& texts)
        : BaseModalViewModel(view), navigator(navigator), texts(texts) {}

    Task<> OnShown(std::any data) override;
    Q_INVOKABLE void confirm();
    Q_INVOKABLE void cancel() { navigator.CloseSpecificModal(view.ViewID()); }

private:
    Navigator& navigator;
    ILocalizer& texts;
    std::function<void()> onConfirm;
};
