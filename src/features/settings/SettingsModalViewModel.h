// The settings, in parts that each have a tab.
#pragma once

#include "Navigator.h"
#include "TabbedScreenController.h"
#include "ViewModels.h"

// Gives the modal's page the version text and the tab controller. The controller is built with the
// view model, but is initialized only in OnShown.
class SettingsModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, version)
    SHOWN_PART(TabbedScreenController, tabs)

public:
    SettingsModalViewModel(BaseModalView& view, Navigator& navigator);

    Task<> OnShown();
    Q_INVOKABLE void close() { navigator.CloseModal(view); }

private:
    Navigator& navigator;
    TabbedScreenController tabs;
};
