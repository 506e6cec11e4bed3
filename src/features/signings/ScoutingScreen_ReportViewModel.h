// Whom the scouts have found.
#pragma once

#include "Navigator.h"
#include "OffersTable.h"
#include "ViewModels.h"
#include "market/IScoutingRepository.h"

class ScoutingScreen_ReportViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(OffersTable, offers)

public:
    ScoutingScreen_ReportViewModel(BaseTabView& view, OffersTable& offers, const ScoutingState& state,
                                   IScoutingRepository& scouting, Navigator& navigator);
    Task<> OnShown();

private:
    // Throws when the repository brings no results; returns at once when the state already has
    // players.
    Task<> Fetch();

    OffersTable& offers;
    const ScoutingState& state;
    IScoutingRepository& scouting;
    // Holds the subscription to OnOpen. Its handler refers to the navigator, which must therefore
    // outlive it.
    Subscriptions events;
};
