/*
 * Keeps the league's table up to date while its tab is shown. Name, place, division and standings
 * are bound to the club's own league and follow what the game has stored. Fetch brings new data
 * into that store, and FollowResults runs it once at the start and again after each league match
 * of the club that ends.
 */
#include "LeagueTabs.h"

#include "log.h"

using GWDConstants::CompetitionType;

// The first is champion; the next three are printed as well. The last six have to take care.
static Standings::Zone LeagueZone(int place, int clubs) {
    // Tested first, so in a small league the lower zone wins. Of 16 clubs, places 11 to 16 are
    // Down; of 6, even the first is.
    if (place > clubs - 6) return Standings::Zone::Down;
    return place == 1 ? Standings::Zone::Title : place <= 4 ? Standings::Zone::Up : Standings::Zone::None;
}

LeagueScreen_LeagueTableViewModel::LeagueScreen_LeagueTableViewModel(BaseTabView& tabView,
                                                                     const LeagueTabServices& services,
                                                                     Standings& standings,
                                                                     MostValuablePlayersTable& leaders)
    : BaseTabViewModel(tabView), on(services), standings(standings), leaders(leaders) {
    clubName.setBinding([this] {
        const auto club = on.league.Club();
        return club ? club->Name.Get() : QString();
    });
    place.setBinding([this] {
        const auto own = on.league.Standing();
        return own ? on.texts.LocalizeNumberAsync(own->Position, NumberFormat::Ordinal) : QString();
    });
    division.setBinding([this] { return on.league.Division(); });
    // Read once, not followed. Pyramid() draws the divisions up if there are none yet.
    divisions = on.league.Pyramid().Divisions.Count();
    standings.Follow([this] { return on.league.Table(); }, LeagueZone);
}

Task<> LeagueScreen_LeagueTableViewModel::OnShown(CompetitionType) {
    FollowResults().Detach(tabView.showingTasks);
    co_return;
}

// What the game knows already is shown meanwhile.
Task<> LeagueScreen_LeagueTableViewModel::Fetch() {
    // Kept for the whole fetch, so that both requests and the message concern the same league.
    const int id = on.league.Id();
    if (const auto best = co_await on.leagues.GetLeagueStats(id)) leaders.SetStats(best);
    const auto table = co_await on.leagues.GetLeagueStandings(id);
    // Other managers rename their clubs and change badges. One request asks for all.
    for (const auto& row : on.league.Table()) on.users.GetUserFromGameServer(row->ClubID).Detach();
    // A failed request is an error only if there is no older table to go on showing.
    if (table || !on.league.Table().empty()) co_return;
    throw std::runtime_error(QString("League with ID %1 not found.").arg(id).toStdString());
}

Task<> LeagueScreen_LeagueTableViewModel::FollowResults() {
    while (true) {
        // Taken before the fetch, because it settles now which match to wait for. If that match
        // ends during the fetch, the table is still fetched once more.
        const auto result = on.league.NextResult();
        co_await fetching.Run();
        co_await on.loop.Until(result);
        Log.Info("*League Table* next fixture rollover underway.. current stage: Completed");
    }
}
