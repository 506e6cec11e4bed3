// The club's league: its table and who leads it, and the way to all divisions.
#pragma once

#include "Navigator.h"
#include "OwnLeague.h"
#include "TabbedScreenController.h"
#include "ViewModels.h"

class LeagueScreenViewModel : public BaseScreenViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, title)
    SHOWN_PART(TabbedScreenController, tabs)

public:
    LeagueScreenViewModel(BaseScreenView& view, Navigator& navigator, const OwnLeague& league);

    Task<> OnShown();
    Q_INVOKABLE void openPyramid() { navigator.ShowModal(UIConstants::ModalViewID::LeagueTablePyramidModal).Detach(); }

private:
    Navigator& navigator;
    TabbedScreenController tabs;
};
