// A short message that goes by itself.
#pragma once

#include "Navigator.h"
#include "ViewModels.h"
#include "main_loop.h"

class ToastModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, text)

public:
    ToastModalViewModel(BaseModalView& view, Navigator& navigator, MainLoop& loop)
        : BaseModalViewModel(view), navigator(navigator), loop(loop) {}

    Task<> OnCreated();
    Task<> OnShown(QString message);

private:
    Task<> WaitAndClose();

    Navigator& navigator;
    MainLoop& loop;
};
