// A short message that goes by itself, or when another one comes.
#pragma once

#include "Navigator.h"
#include "ViewModels.h"
#include "main_loop.h"

// Remembers the toast now on screen, so that the next one can close it. It has to be one object
// shared by the toasts; the QPointer becomes null when its view is destroyed.
struct ToastOnScreen {
    QPointer<BaseModalView> view;
};

class ToastModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, text)

public:
    ToastModalViewModel(BaseModalView& view, ToastOnScreen& onScreen, Navigator& navigator, MainLoop& loop)
        : BaseModalViewModel(view), onScreen(onScreen), navigator(navigator), loop(loop) {}

    Task<> OnCreated();
    Task<> OnShown(QString message);

private:
    // Started once, from OnCreated.
    Task<> WaitAndClose();

    ToastOnScreen& onScreen;
    Navigator& navigator;
    MainLoop& loop;
};
