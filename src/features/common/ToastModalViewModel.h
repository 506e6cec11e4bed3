// A short message that goes by itself.
#pragma once

#include "Navigator.h"

class ToastModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, text)

public:
    ToastModalViewModel(BaseModalView& view, Navigator& navigator, MainLoop& loop)
        : BaseModalViewModel(view), navigator(navigator), loop(loop) {}

    Task<> OnCreated() override;
    // A text.
    Task<> OnShown(std::any data) override;

private:
    Task<> WaitAndClose();

    Navigator& navigator;
    MainLoop& loop;
};
