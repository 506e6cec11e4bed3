/*
 * Registers the season end with the root scope: the shared services, two modals and the five tabs
 * of the yearbook. Each entry joins a view model to its ID and to the path of its view.
 */
#include "SeasonEndFeature.h"

#include "CompetitionTabs.h"
#include "EndOfSeasonModalViewModel.h"
#include "EndOfSeasonReportModalViewModel.h"
#include "EndOfSeasonTabs.h"
#include "UIRegistry.h"

using UIConstants::ModalViewID;
using enum UIConstants::TabViewID;

void RegisterSeasonEnd(Scope& root) {
    // The view models registered below take these services by reference and keep that reference,
    // so the services have to outlive them.
    root.Single<SeasonEndServices>();
    auto& registry = root.Get<UIRegistry>();
    registry.RegisterModalDependencyWithData<EndOfSeasonModalViewModel>(ModalViewID::EndOfSeasonModal,
                                                                        "SeasonEnd/EndOfSeasonModal");
    registry.RegisterModalDependencyWithData<EndOfSeasonReportModalViewModel>(ModalViewID::EndOfSeasonReportModal,
                                                                              "SeasonEnd/EndOfSeasonReportModal");
    registry.RegisterTabDependencyWithData<EndOfSeason_SummaryViewModel>(EndOfSeason_Summary, "SeasonEnd/SummaryTab");
    // The tab's view model holds the card by reference only, so the card has to be named here to
    // be supplied from outside.
    registry.RegisterTabDependencyWithData<EndOfSeason_PlayersViewModel, Scoped<PlayerCardViewModel>>(
        EndOfSeason_Players, "SeasonEnd/PlayersTab");
    // The league and both cups share one view. They differ only in their view models, so a change
    // to that view shows in all three tabs.
    registry.RegisterTabDependencyWithData<EndOfSeason_LeagueViewModel>(EndOfSeason_League, "SeasonEnd/CompetitionTab");
    registry.RegisterTabDependencyWithData<EndOfSeason_ChampionsCupViewModel>(EndOfSeason_ChampionsCup,
                                                                              "SeasonEnd/CompetitionTab");
    registry.RegisterTabDependencyWithData<EndOfSeason_DomesticCupViewModel>(EndOfSeason_DomesticCup,
                                                                             "SeasonEnd/CompetitionTab");
}
