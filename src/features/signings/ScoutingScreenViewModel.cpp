/*
 * Shows how the scouts stand and keeps the countdown, the tabs and the report in step with the
 * scouting state. The constructor binds what is shown; OnShown subscribes to the state, opens the
 * tabs, then refreshes the facilities and checks whether the scouts stay away too long. When the
 * countdown ends, Welcome asks the server and, if need be, writes the cooldown itself. Changes of
 * the cooldown and of the scouted players come back through ShowTime and AllowReport.
 */
#include "ScoutingScreenViewModel.h"

#include "Replies.h"
#include "numbers.h"

using GWDConstants::FacilityType;
using UIConstants::ScreenViewID;
using UIConstants::TabViewID;
using namespace std::chrono_literals;

// By how much clocks may differ.
static constexpr auto windowTolerance = 5min;

ScoutingScreenViewModel::ScoutingScreenViewModel(BaseScreenView& view, Navigator& navigator, ScoutingState& state,
                                                 const FacilitiesState& facilities, IScoutingRepository& scouting,
                                                 IFacilitiesRepository& facilitiesRepository,
                                                 const Broker<BackButtonOverrideEvent>& backButton, ILocalizer& texts,
                                                 MainLoop& loop, const Clock& clock)
    : BaseScreenViewModel(view),
      navigator(navigator),
      state(state),
      facilities(facilities),
      scouting(scouting),
      facilitiesRepository(facilitiesRepository),
      backButton(backButton),
      texts(texts),
      clock(clock),
      tabs(view, {{TabViewID::ScoutingScreen_Search, "scouting-search", true},
                  {TabViewID::ScoutingScreen_Report, "scouting-report", true}}),
      timer(loop, clock, texts) {
    ready.setBinding([&state] { return state.GetData().CanScout.Get(); });
    criteria.setBinding([this] { return Mark(PartType::Scouting_Criteria); });
    assignment.setBinding([this] { return Mark(PartType::Scouting_Assignment); });
}

// A failure goes to LogFailure, so the screen opens with what the state already holds.
Task<> ScoutingScreenViewModel::OnCreated() { return LogFailure(scouting.GetScoutingResults()); }

Task<> ScoutingScreenViewModel::OnShown(ScoutingScreenParams params) {
    view.CreateSubscription(backButton,
                            [this](const auto&) { navigator.GoToPrevious(true, ScreenViewID::ClubOverviewScreen); });
    view.CreateSubscription(timer.OnCountdownFinished, [this] { Welcome().Detach(view.showingTasks); });
    view.CreateSubscription(state.GetData().CoolDownTime, [this](Moment end) { ShowTime(end); });
    // The tabs have to be set up before the next subscription, whose handler locks and switches
    // them.
    ShowTabs(params.tabToSelect);
    view.CreateSubscription(state.GetData().HasScoutedPlayers, [this](bool exists) { AllowReport(exists); });
    // Awaited before the check below, which reads the assignment's hours from the facilities and
    // would otherwise judge by an old level.
    co_await LogFailure(facilitiesRepository.GetFacilities());  // the builders may have finished meanwhile
    co_await LogFailure(ResetIfTooLong());
}

// The server tells that the scouts are back. Without its answer the clock does.
Task<> ScoutingScreenViewModel::Welcome() {
    co_await LogFailure(scouting.GetScoutingResults());
    // Left alone when the answer has already let the scouts leave.
    if (!state.GetData().CanScout) state.SetCoolDown(state.GetCooldownTime());
}

// The old countdown is stopped first, whatever follows. A new one starts if the end lies ahead or
// the scouts can't leave yet; it runs to the state's expiry time, not to the end passed in.
void ScoutingScreenViewModel::ShowTime(Moment end) {
    timer.Pause();
    if (end > clock.Now() || !state.GetData().CanScout) timer.StartCountdown(state.GetExpiryTime());
}

void ScoutingScreenViewModel::ShowTabs(TabViewID wanted) {
    tabs.Initialize(
        [this](TabViewID id, TabbedScreenController::Action appearance, std::any) {
            // The report's tab gets no parameters, but once it appears its right to be open is
            // checked again. The search gets the container and the tabs, so it can work with them
            // itself.
            if (id == TabViewID::ScoutingScreen_Report)
                return navigator.ShowTab(tabs.container, id, std::any(), [this, appearance] {
                    appearance();
                    AllowReport(state.GetData().HasScoutedPlayers);  // it may have run out before he came back
                });
            navigator.ShowTab(tabs.container, id,
                              std::any(ScoutingScreenParams{id, &tabs.container, appearance, &tabs}), appearance);
        },
        navigator, wanted == TabViewID::None);
    // Selected after Initialize, which has been given the handler that shows a tab. Its last
    // argument is true just when no tab was asked for.
    if (wanted != TabViewID::None) tabs.SelectTab(wanted);
}

// Nobody is left with a report that is out of date.
void ScoutingScreenViewModel::AllowReport(bool exists) {
    // Locking the tab doesn't move anybody who is already on it, hence the switch to the search.
    tabs.SetTabInteractable(TabViewID::ScoutingScreen_Report, exists);
    if (!exists && tabs.CurrentSelectedTab() == TabViewID::ScoutingScreen_Report)
        tabs.SelectTab(TabViewID::ScoutingScreen_Search);
}

// Scouts don't stay away longer than their assignment says now. With them goes their report, unless the server has
// called them back earlier itself: without its answer nobody is sent for.
Task<> ScoutingScreenViewModel::ResetIfTooLong() {
    const auto isTooLong = [this] {
        const auto part = facilities.FindSubFacility(FacilityType::Scouting, PartType::Scouting_Assignment);
        bool isNumber = false;
        // Without the part, or with a text that is no number, isNumber stays false and nothing
        // counts as too long. If the world's day lasts 6 hours, an assignment of 12 hours allows
        // 12 / 24 * 6 = 3 hours, and the tolerance makes it 3 hours and 5 minutes.
        const double hours = part ? Culture().toDouble(part->ModifierCurrentValue, &isNumber) : 0;
        // Its hours are those of the world's own days.
        return isNumber && state.GetExpiryTime() - clock.Now() > hours / 24 * clock.day + windowTolerance;
    };
    // Asked twice on purpose: first of the state at hand, which spares the request when all is
    // well, then of what the server has just answered. A failed request stops before the reset.
    if (isTooLong() && co_await scouting.GetScoutingResults() && isTooLong()) co_await scouting.ResetScouting();
}

// An empty map stands for a part the facilities don't have.
QVariantMap ScoutingScreenViewModel::Mark(PartType type) const {
    const auto part = facilities.FindSubFacility(FacilityType::Scouting, type);
    if (!part) return {};
    const QString number = part->ModifierCurrentValue;
    const bool isCriteria = type == PartType::Scouting_Criteria;
    // The modifier is a text, so the singular is chosen by comparing with "1". A criteria value of
    // "3" takes the plural with 3 filled in; hours have one wording for all numbers.
    return {
        {"text", isCriteria && number == "1"
                     ? texts.LocalizeAsync("player-per-search")
                     : texts.LocalizeAsync(isCriteria ? "players-per-search" : "hours-per-search", "number", number)},
        {"about", texts.LocalizeAsync(part->NameKey)},
        {"level", part->CurrentLevel.Get()},
        {"most", part->MaxLevel.Get()}};
}

void ScoutingScreenViewModel::Open(PartType type) {
    navigator.ShowScreen(ScreenViewID::FacilitiesOverviewScreen, FacilitiesOverviewParams{FacilityType::Scouting, type})
        .Detach();
}
