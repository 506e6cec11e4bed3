/*
 * Opens the preview of one fixture. The fixture is looked up in the state and handed to the shared
 * fixture view model, and whether the user's club takes part decides which tabs are switched on.
 * Previous match data and then squads of both clubs are loaded under the spinner, and the tab
 * controller starts only after that. Tabs are opened through the navigator with the fixture's id
 * and a pointer to the controller, so that one tab can switch to another.
 */
#include "MatchPreviewModalViewModel.h"

#include "log.h"
#include "parameters/MatchParams.h"

using enum UIConstants::TabViewID;

MatchPreviewModalViewModel::MatchPreviewModalViewModel(BaseModalView& view, const FixtureServices& services,
                                                       FixturePreviewViewModel& fixture,
                                                       LoadingSpinnerViewModel& spinner,
                                                       const FeatureSettingsScriptable& features)
    : BaseModalViewModel(view),
      on(services),
      fixture(fixture),
      spinner(spinner),
      features(features),
      tabs(view, {{MatchPreview_Overview, "match-overview", true},
                  {MatchPreview_Report, "match-their-best", true},
                  {MatchPreview_ReportNonUser, "match-best-players", true},
                  {MatchPreview_LastFixture, "match-last-line-ups", true},
                  {MatchPreview_Preparation, "match-preparation", true},
                  {MatchPreview_Debug, "debug", true}}) {}

Task<> MatchPreviewModalViewModel::OnShown(int fixtureId) {
    const auto shown = on.fixtures.GetFixtureByID(fixtureId);
    missing = !shown;
    // Missing is set before both early returns, so the view learns of it either way, and the tabs
    // are never initialised.
    if (fixtureId < 1) co_return Log.Error("Fixture ID is null or empty");
    if (!shown) co_return Log.Error(QString("Fixture with ID %1 does not exist in state.").arg(fixtureId));
    fixture.Initialise({shown, {}, {}, {}, {}}, true);
    fixture.OnShow();
    const QString home = shown->HomeID, away = shown->AwayID, user = on.user.GetUserId();
    const bool ours = shown->HasClub(user);
    tabs.SetTabActive(MatchPreview_Report, ours);
    tabs.SetTabActive(MatchPreview_ReportNonUser, !ours);
    tabs.SetTabActive(MatchPreview_LastFixture, ours && on.fixtureRepository.GetClubsPreviousFixtureFromState(user));
    tabs.SetTabActive(MatchPreview_Preparation, ours);
    tabs.SetTabActive(MatchPreview_Debug, features.FeatureEnabled(GWDConstants::DebugTabsEnabled));

    // The tabs work with what is known when some of it can't be had.
    const auto both = [&](const auto& load) {
        // A side without a club id gets no load: with a home club and an empty away id, the
        // spinner waits for one task.
        std::vector<Task<>> loads;
        for (const QString& club : {home, away})
            if (!club.isEmpty()) loads.push_back(load(club));
        return spinner.ShowSpinner(std::move(loads));
    };
    // Results are dropped, as the tabs read what was loaded from the fixture itself. Squads are
    // asked for only after this round has ended.
    co_await both(
        [&](const QString& club) { return WithoutResult(on.fixtureRepository.GetPreviousMatchData(club, fixtureId)); });
    co_await both([&](const QString& club) { return WithoutResult(on.clubRepository.GetSquad(club, false)); });

    // The callback runs again for later tabs, long after this coroutine's locals are gone, so it
    // takes the id by value.
    tabs.Initialize(
        [this, fixtureId](UIConstants::TabViewID id, TabbedScreenController::Action appearance, std::any) {
            on.navigator.ShowTab(tabs.container, id, std::any(MatchPreviewTabParams{fixtureId, &tabs}),
                                 std::move(appearance));
        },
        on.navigator, allowNormalTabLoading);
}
