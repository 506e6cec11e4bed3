/*
 * Titles the page with the club's division and sets up its two tabs, the table and the leaders. A
 * tab is given the league as its competition when it is shown.
 */
#include "LeagueScreenViewModel.h"

using enum UIConstants::TabViewID;

LeagueScreenViewModel::LeagueScreenViewModel(BaseScreenView& view, Navigator& navigator, const OwnLeague& league)
    : BaseScreenViewModel(view),
      navigator(navigator),
      tabs(view, {{LeagueScreen_LeagueTable, "league-table", true}, {LeagueScreen_LeagueStats, "leaders", true}}) {
    // Division() is 0 while no club is known, and the title then stays empty.
    title.setBinding([&league] { return league.Division() > 0 ? league.DivisionText(league.Division()) : QString(); });
}

Task<> LeagueScreenViewModel::OnShown() {
    tabs.Initialize(
        [this](auto tab, auto appearance, const std::any&) {
            navigator.ShowTab(tabs.container, tab, std::any(GWDConstants::CompetitionType::League), appearance);
        },
        navigator);
    co_return;
}
