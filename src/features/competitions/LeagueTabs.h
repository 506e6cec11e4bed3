// The tabs of the league: its table, with the club's place and the three best players, and all who lead it.
#pragma once

#include "GenericPlayerStatsViewModel.h"
#include "OwnLeague.h"
#include "Standings.h"
#include "main_loop.h"
#include "user/IUserRepository.h"

// Holds references only. The tab keeps the bundle itself by reference too, so whoever makes the
// tab must keep both the bundle and what it names alive as long as the tab.
struct LeagueTabServices {
    OwnLeague& league;
    ILeagueRepository& leagues;
    ILocalizer& texts;
    Navigator& navigator;
    MainLoop& loop;
    IUserRepository& users;
};

// Shows what OwnLeague tells and lets a loop refresh it: fetch, wait for the club's next league
// match to end, fetch again.
class LeagueScreen_LeagueTableViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, clubName)
    SHOWN(QString, place)  // "3rd"
    SHOWN(int, division)
    SHOWN(int, divisions)
    SHOWN_PART(Standings, standings)
    SHOWN_PART(MostValuablePlayersTable, leaders)
    SHOWN_PART(Fetching, fetching)

public:
    LeagueScreen_LeagueTableViewModel(BaseTabView& tabView, const LeagueTabServices& services, Standings& standings,
                                      MostValuablePlayersTable& leaders);

    // Starts the loop among the tab's showing tasks and returns without waiting for it. The
    // competition isn't looked at.
    Task<> OnShown(GWDConstants::CompetitionType competition);
    Q_INVOKABLE void openPyramid() {
        on.navigator.ShowModal(UIConstants::ModalViewID::LeagueTablePyramidModal).Detach();
    }

private:
    Task<> Fetch();
    Task<> FollowResults();

    const LeagueTabServices& on;
    Standings& standings;
    MostValuablePlayersTable& leaders;
    Fetching fetching{"The league's table", [this] { return Fetch(); }};
};

// Adds nothing to the generic list of leaders but a type of its own for the league's tab.
class LeagueScreen_LeagueStatsViewModel : public GenericPlayerStatsViewModel {
    Q_OBJECT
    QML_ANONYMOUS

public:
    using GenericPlayerStatsViewModel::GenericPlayerStatsViewModel;
};
