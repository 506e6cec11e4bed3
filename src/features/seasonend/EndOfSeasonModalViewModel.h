// The yearbook of the club's season, which opens by itself until the manager has finished it.
#pragma once

#include "SeasonEndServices.h"
#include "TabbedScreenController.h"
#include "ViewModels.h"

class EndOfSeasonModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, season)
    SHOWN(bool, ready)  // what the tabs tell has been fetched
    SHOWN_PART(TabbedScreenController, tabs)

public:
    EndOfSeasonModalViewModel(BaseModalView& view, const SeasonEndServices& services);

    Task<> OnShown();
    Q_INVOKABLE void close() { on.navigator.CloseModal(view); }
    Q_INVOKABLE void finishSeason();

private:
    const SeasonEndServices& on;
    TabbedScreenController tabs;
    int number = 0;  // of the season that it is about
};
