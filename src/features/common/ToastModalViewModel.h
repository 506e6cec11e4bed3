// A short message that goes by itself and keeps nobody from anything.
#pragma once

#include "Navigator.h"

class ToastModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, message)

public:
    ToastModalViewModel(BaseModalView& view, Navigator& navigator, MainLoop& loop)
        : BaseModalViewModel(view), navigator(navigator), loop(loop) {}

    // With the text.
    Task<> OnShown(std::any data) override;

private:
    Task<> GoAway();

    Navigator& navigator;
    MainLoop& loop;
};
