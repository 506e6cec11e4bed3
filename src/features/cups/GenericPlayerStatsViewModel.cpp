/*
 * Loads the leaders of one competition and keeps them current. A message about changed statistics
 * marks them as outdated; if the tab is seen they are fetched at once, otherwise the next OnShown
 * does it.
 */
#include "GenericPlayerStatsViewModel.h"

#include "log.h"

using GWDConstants::CompetitionType;

GenericPlayerStatsViewModel::GenericPlayerStatsViewModel(BaseTabView& tabView, const OwnCups& cups,
                                                         ILeagueRepository& leagues, MostValuablePlayersTable& leaders,
                                                         const Broker<CompetitionStatsChangedEvent>& statsChanged)
    : BaseTabViewModel(tabView), cups(cups), leagues(leagues), leaders(leaders) {
    changes = statsChanged.Subscribe([this](const auto&) {
        isOutdated = true;
        if (IsSeen()) UpdateStats().Detach(this->tabView.showingTasks);
    });
}

Task<> GenericPlayerStatsViewModel::OnShown(CompetitionType shown) {
    competition = shown;
    return UpdateStats();
}

// Matches may end while the leaders are on their way.
Task<> GenericPlayerStatsViewModel::UpdateStats() {
    // Fetch clears the mark before it waits for the reply, so a message that arrives meanwhile
    // sets it again and leads to another pass.
    while (isOutdated) {
        Log.Info("<color=lime>Update Stats</color>");
        co_await fetching.Run();
        if (!fetching.failed) continue;
        isOutdated = true;  // who comes back tries again
        co_return;
    }
}

Task<> GenericPlayerStatsViewModel::Fetch() {
    isOutdated = false;
    const int id = cups.Id(competition);
    std::shared_ptr<CompetitionStatistics> best;
    if (competition == CompetitionType::League)
        best = co_await leagues.GetLeagueStats(cups.Entries().DomesticLeague.LeagueID);
    else if (id > 0)
        best = co_await (competition == CompetitionType::Cup ? cups.repository.GetCupStats(id)
                                                             : cups.repository.GetChampionsCupStats(id));
    // A club without this cup has an id of 0: nothing is asked and the table stays as it is. For
    // the league a missing reply counts as a failure.
    if (best)
        leaders.SetStats(best);
    else if (competition == CompetitionType::League)
        throw std::runtime_error("the league doesn't tell them");
}
