/*
 * Opens the report of one match and keeps it up to date. OnShown finds the fixture, settles which
 * tabs apply and runs the fetch, which calls Load. Load gets the report, swaps in current data for
 * the players of both teams, and only then declares the report ready and starts the tabs. Closing
 * may lead on to the request for notifications.
 */
#include "MatchReportModalViewModel.h"

#include "log.h"
#include "parameters/MatchParams.h"

using UIConstants::ModalViewID;
using enum UIConstants::TabViewID;

MatchReportModalViewModel::MatchReportModalViewModel(BaseModalView& view, const FixtureServices& services,
                                                     FixtureReport& fixture, IPlayerRepository& players,
                                                     INotificationsService& notifications,
                                                     const FeatureSettingsScriptable& features)
    : BaseModalViewModel(view),
      on(services),
      fixture(fixture),
      players(players),
      notifications(notifications),
      features(features),
      tabs(view, {{MatchReport_Summary, "match-summary", true},
                  {MatchReport_Rewards, "match-rewards", true},
                  {MatchReport_Stats, "match-figures", true},
                  {MatchReport_Lineups, "match-line-ups", true},
                  {MatchReport_Info, "match-details", true},
                  {MatchReport_Debug, "debug", true}}) {}

Task<> MatchReportModalViewModel::OnShown(int fixtureId) {
    // Held as a member because Load works on it, also when the fetch is run again.
    shown = on.fixtures.GetFixtureByID(fixtureId);
    missing = !shown;
    if (!shown) co_return Log.Error(QString("Fixture with ID %1 does not exist in state.").arg(fixtureId));
    fixture.Initialise({shown, {}, {}, {}, {}});
    fixture.OnShow();
    tabs.SetTabActive(MatchReport_Rewards, shown->HasClub(on.user.GetUserId()));
    tabs.SetTabActive(MatchReport_Debug, features.FeatureEnabled(GWDConstants::DebugTabsEnabled));
    co_await fetching.Run();
}

Task<> MatchReportModalViewModel::Load() {
    const int id = shown->ID;
    co_await on.fixtureRepository.GetMatchReportData(id, false);
    // Ends the fetch as a failure, before ready is set or the teams are touched.
    if (!shown->HasMatchReports()) throw std::runtime_error("the match has no report yet");
    // Both teams are refreshed before the tabs start, so that these find the newer players in
    // place.
    co_await RefreshPlayers(shown->Match->HomeTeam);
    co_await RefreshPlayers(shown->Match->AwayTeam);
    ready = true;
    if (!tabs.IsDisposed()) co_return;  // whoever reads one stays there when the report is fetched again
    // Reached only while the controller counts as disposed, which must hold before the first load
    // too. The id is captured by value, since a later OnShown can replace the fixture.
    tabs.Initialize(
        [this, id](UIConstants::TabViewID tab, TabbedScreenController::Action appearance, std::any) {
            on.navigator.ShowTab(tabs.container, tab, std::any(MatchReportTabParams{id}), std::move(appearance));
        },
        on.navigator);
}

// The order of the team's players counts, and whoever can't be had stays as the report tells of him.
Task<> MatchReportModalViewModel::RefreshPlayers(std::shared_ptr<MatchTeam> team) {
    std::vector<int> ids;
    for (const auto& [id, player] : team->Players) ids.push_back(id);
    // One request serves the whole team. If ids 7, 9 and 12 are asked for and only 12 and 7 come
    // back, these two are replaced in their places and 9 stays as it was.
    for (const auto& player : co_await players.GetBulkPlayers(ids))
        if (auto* known = team->Players.Find(player->PlayerInstanceId)) *known = player;
}

void MatchReportModalViewModel::close() {
    on.navigator.CloseModal(view);
    // Asked only of someone who can still be asked and hasn't agreed yet.
    if (notifications.CanAskForPermission() && !notifications.HasPermission())
        on.navigator.ShowModal(ModalViewID::PushNotificationModal).Detach();
}
