// Who leads a competition in goals, assists and rating.
#pragma once

#include "Fetching.h"
#include "MostValuablePlayersTable.h"
#include "OwnCups.h"
#include "ViewModels.h"
#include "leagues/ILeagueRepository.h"

// Shows the leaders of a competition in a table that is filled on demand. Showing the tab and
// messages about changed statistics both lead to UpdateStats, which runs Fetch through the
// fetching part.
class GenericPlayerStatsViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(MostValuablePlayersTable, leaders)
    SHOWN_PART(Fetching, fetching)

public:
    GenericPlayerStatsViewModel(BaseTabView& tabView, const OwnCups& cups, ILeagueRepository& leagues,
                                MostValuablePlayersTable& leaders,
                                const Broker<CompetitionStatsChangedEvent>& statsChanged);

    Task<> OnShown(GWDConstants::CompetitionType shown);

private:
    Task<> Fetch();
    Task<> UpdateStats();

    const OwnCups& cups;
    ILeagueRepository& leagues;
    MostValuablePlayersTable& leaders;
    GWDConstants::CompetitionType competition = GWDConstants::CompetitionType::League;
    Fetching fetching{"The competition's leaders", [this] { return Fetch(); }};
    // Starts as true so that the first showing loads the leaders; later showings ask again only
    // after a change or a failure.
    bool isOutdated = true;
    Subscription changes;  // also while another tab is shown
};
