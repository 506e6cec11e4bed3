// The tabs of the league: its table, with the club's place and the three best players, and all who lead it.
#pragma once

#include "Fetching.h"
#include "MostValuablePlayersTable.h"
#include "OwnLeague.h"
#include "Standings.h"
#include "ViewModels.h"
#include "leagues/ILeagueRepository.h"
#include "main_loop.h"

struct LeagueTabServices {
    OwnLeague& league;
    ILeagueRepository& leagues;
    ILocalizer& texts;
    Navigator& navigator;
    MainLoop& loop;
};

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

class LeagueScreen_LeagueStatsViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(MostValuablePlayersTable, leaders)
    SHOWN_PART(Fetching, fetching)

public:
    LeagueScreen_LeagueStatsViewModel(BaseTabView& tabView, const LeagueTabServices& services,
                                      MostValuablePlayersTable& leaders)
        : BaseTabViewModel(tabView), on(services), leaders(leaders) {}

    Task<> OnShown(GWDConstants::CompetitionType competition);

private:
    Task<> Fetch();
    Task<> FollowResults();

    const LeagueTabServices& on;
    MostValuablePlayersTable& leaders;
    Fetching fetching{"The league's leaders", [this] { return Fetch(); }};
};
