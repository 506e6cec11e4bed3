/*
 * Takes the player into a match and back into it after a lost connection. Start runs Open once and
 * listens for focus; focus gained without a connection runs Reconnect. Both show the match day
 * screen and wait, within a time limit, for flags in the shared match data. When one of these
 * steps throws, Leave asks for the game scene and has the reason shown there.
 */
#include "MatchEntryPoint.h"

#include "one_at_a_time.h"
#include "parameters/ModalParams.h"

using UIConstants::ModalViewID;
using UIConstants::ScreenViewID;

namespace {

// A match that isn't ready by then never will be.
constexpr std::chrono::seconds patience{30};

}  // namespace

// Binds to the data that MatchState hands out at this moment, so that data has to outlive this
// object.
MatchEntryPoint::MatchEntryPoint(Scope& scope, const GlobalSettingsScriptable& settings, Navigator& navigator,
                                 LoadingSpinnerViewModel& spinner, MatchState& match, IMatchRepository& repository,
                                 IEventLeaderboardService& leaderboards, IMatchService& service,
                                 ApplicationSignals& application, const Broker<RequestSceneChangeEvent>& sceneChange,
                                 MainLoop& loop)
    : scope(scope),
      settings(settings),
      navigator(navigator),
      spinner(spinner),
      match(match.GetData()),
      repository(repository),
      leaderboards(leaderboards),
      service(service),
      application(application),
      sceneChange(sceneChange),
      loop(loop) {}

void MatchEntryPoint::Start() {
    navigator.SetInitialScreen(ScreenViewID::ClubOverviewScreen, {});  // an earlier match may have led elsewhere
    // Reconnect has its own guard, so quick changes of focus can't run it twice at once.
    focus = application.Focus.Subscribe([this](bool gained) {
        if (gained && !spinner.departing && match.Mode != Mode::WatchHighlights && !service.IsConnected() &&
            !service.IsConnecting())
            Reconnect().Detach();
    });
    Open().Detach();
}

void MatchEntryPoint::Dispose() {
    // The subscription goes first, so that no focus signal can start another Reconnect once the
    // tasks are stopped.
    focus.reset();
    StopTasks();
}

Task<> MatchEntryPoint::Open() {
    try {
        // Whoever can't see them is led back to the game, and told why, by the repository.
        if (match.Mode == Mode::WatchHighlights) co_await spinner.ShowSpinner(repository.SetupHighlights());
        co_await spinner.ShowSpinner(WaitFor(&match.Initialized), true);
        competitionNameKey = co_await CompetitionNameKey();
        co_await navigator.ShowScreen(ScreenViewID::MatchDayScreen, MatchDayScreenParams{competitionNameKey});
    } catch (const std::exception&) {
        Leave(std::current_exception());
    }
}

Task<> MatchEntryPoint::Reconnect() {
    if (reconnecting) co_return;
    const Raised flag(reconnecting);
    navigator.ResetNavigator(false);
    navigator.SetCurrentLifetimeScope(scope.shared_from_this());
    // A match that is over can't be joined, so this leaves before the repository is asked.
    if (match.IsOver())
        co_return Leave(std::make_exception_ptr(std::runtime_error("Match Failed to reconnect on focus gained")));
    try {
        // Whoever can't join any more has been led back to the game by then.
        if (!co_await spinner.ShowSpinner(repository.ReconnectToMatch(match.Mode, match.Fixture->ID))) co_return;
        co_await spinner.ShowSpinner(WaitFor(&match.Initialized), true);
        co_await navigator.ShowScreen(ScreenViewID::MatchDayScreen, MatchDayScreenParams{competitionNameKey});
        co_await spinner.ShowSpinner(WaitFor(&match.StateUpToDate), true);
    } catch (const std::exception&) {
        Leave(std::current_exception());
    }
}

Task<QString> MatchEntryPoint::CompetitionNameKey() {
    using Type = GWDConstants::CompetitionType;
    switch (match.Fixture->FixtureCompetitionType.Get()) {
        case Type::League:
            co_return "league";
        case Type::Euro:
            co_return "champions-cup";
        case Type::Cup:
            co_return "domestic-cup";
        case Type::Event:
            break;
        default:
            co_return "-";
    }
    // Only events get here. Without a leaderboard, or without that property, the key is empty,
    // whereas an unknown competition type gives a dash.
    const auto leaderboard = co_await leaderboards.GetLeaderboardByID(match.EventLeaderboardID);
    const QString* name = leaderboard ? leaderboard->AdditionalProperties.Find("trans-name-key") : nullptr;
    co_return name ? *name : QString();
}

Task<> MatchEntryPoint::WaitFor(const Reactive<bool>* flag) {
    // In seconds of the loop's clock: a wait begun at 12.5 ends at 42.5.
    const double end = loop.Time() + patience.count();
    co_await loop.Until([flag, this, end] { return *flag || loop.Time() >= end; });
    // Asks the flag and not the clock, so a flag raised right at the deadline still counts.
    if (!*flag) throw std::runtime_error("the game server can't be reached in time for the match");
}

void MatchEntryPoint::Leave(std::exception_ptr why) {
    // The loader runs the callback after the old scene's scope has ended, so it captures the
    // navigator and not this object. Shown any earlier, the modal would be closed by the wipe that
    // this request asks for.
    sceneChange.Publish({settings.gameScene, EnqueueType::ChildOfBase, true, [&navigator = navigator, why] {
                             navigator.ShowModal(ModalViewID::ErrorModal, ErrorModalParam(why, {})).Detach();
                         }});
}
