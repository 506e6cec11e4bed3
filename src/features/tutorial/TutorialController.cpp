/*
 * Opens the tour's modal when the view that was entered belongs to the stage that is due. A
 * screen, modal or tab event leads through Check to CheckForTutorial, which refreshes the server's
 * record and looks its count up among the stages. The modal answers with Finish, which sends the
 * next count, or with Leave. While a count is being sent, updatingTutorial holds new checks back;
 * tour.left and tour.tutorialCompleted stop them altogether. At the start of the scene the due
 * view is opened first, and entering it sets off the same check.
 */
#include "TutorialController.h"

#include "MatchPreviewModalViewModel.h"
#include "cancellation.h"
#include "log.h"
#include "parameters/MatchParams.h"

using namespace UIConstants;
using namespace std::chrono_literals;

static constexpr char onboarding[] = "Onboarding";
// The game goes on without the tour when the server doesn't answer by then.
static constexpr std::chrono::duration<double> patience = 5s;

TutorialController::TutorialController(Navigator& navigator, const TutorialEvents& events,
                                       TutorialsScriptableObject& tour, ITutorialsSystem& tutorials,
                                       LoadingSpinnerViewModel& spinner, IAnalyticsHandler& analytics,
                                       INotificationsService& notifications, Preferences& preferences,
                                       FixtureState& fixtures, const UserState& user, MainLoop& loop)
    : navigator(navigator),
      tour(tour),
      tutorials(tutorials),
      spinner(spinner),
      analytics(analytics),
      notifications(notifications),
      preferences(preferences),
      fixtures(fixtures),
      user(user),
      loop(loop) {
    listening += events.enterScreen.Subscribe([this](const auto& event) {
        if (event.enterScreen) Check(event.enterScreen->ViewID());
    });
    listening += events.enterModal.Subscribe([this](const auto& event) {
        if (event.enterModal) Check(event.enterModal->ViewID());
    });
    listening += events.enterTab.Subscribe([this](const auto& event) {
        if (event.enterTab) Check(event.enterTab->ViewID());
    });
}

// Listening ends first, so that no view entered afterwards can start a check once the tasks are
// stopped.
void TutorialController::Dispose() {
    listening.Dispose();
    StopTasks();
}

// The variant remembers which kind of ID it holds, so a screen and a modal whose IDs have the same
// number still don't compare equal.
TutorialController::Entered TutorialController::ViewOf(const Tutorial& stage) {
    switch (stage.tutorialType) {
        case TutorialType::Modal:
            return stage.modalViewID;
        case TutorialType::Tab:
            return stage.tabViewID;
        default:
            return stage.screenViewID;
    }
}

void TutorialController::Check(Entered view) {
    // The tour's own modal raises an event as well; without this test it would set off another
    // check of its own.
    if (view == Entered(ModalViewID::TutorialModal) || tour.tutorialCompleted || tour.left) return;
    spinner.ShowSpinner(CheckForTutorial(view)).Detach();
}

Task<> TutorialController::CheckForTutorial(Entered view) {
    // After stage 0 the count 1 may still be on its way when the squad screen opens. A check that
    // read 0 would find the welcome, which belongs to another screen, and show nothing. Leaving
    // the tour ends the wait too, so a failed update doesn't hold checks up.
    co_await loop.Until([this] { return !updatingTutorial || tour.left; });
    if (tour.left) co_return;
    Log.Info("*TUTORIAL* PRE-Showing tutorial stage");
    if (tour.skipOnboardingTutorial) co_return Log.Info("*TUTORIAL* skipping due to SO");
    const auto* stage = co_await DueStage();
    if (!stage) co_return;
    // The player may have gone on while the server was asked.
    const bool isThere =
        stage->tutorialType != TutorialType::Screen || navigator.GetTopScreenID() == stage->screenViewID;
    // What was entered must still be what the due stage is about. Only screens are compared with
    // what is on top now; for modals and tabs the view that was entered decides.
    if (ViewOf(*stage) != view || !isThere || opening || navigator.GetTopModalID() == ModalViewID::TutorialModal)
        co_return Log.Info("*TUTORIAL* Tutorial not shown");
    // No co_await lies between the test of opening and this line, so a second check can't slip in.
    // It is turned away until ShowModal is through.
    const Raised flag(opening);
    Log.Info(QString("*TUTORIAL* Showing tutorial stage %1: %2").arg(stage->stage).arg(stage->Title));
    analytics.LogEvent("tutorialStepStarted", "stepName", stage->Title);
    co_await navigator.ShowModal(ModalViewID::TutorialModal, TutorialSetupParams{stage});
}

const MetaGame::Tutorial* TutorialController::Record() const { return tutorials.GetTutorials().Find(onboarding); }

// Looks for the stage's number, not its place in the list. The pointer leads into tour.tutorials,
// so that vector must not change while a stage is shown. A count without a stage, such as 4 after
// stages 0 to 3, gives null.
const Tutorial* TutorialController::StageAt(int step) const {
    const auto stage = std::ranges::find(tour.tutorials, step, &Tutorial::stage);
    return stage == tour.tutorials.end() ? nullptr : &*stage;
}

Task<const Tutorial*> TutorialController::DueStage() {
    co_await WithMe(Within(&loop, patience, tutorials.Refresh()));
    // Read only after the refresh, so that the count is the server's latest.
    const auto* record = Record();
    if (!record) {
        Log.Info("*TUTORIAL* Tutorial is null");
        co_return nullptr;
    }
    // Remembered for the rest of the run, so that later views return from Check without asking the
    // server.
    if (record->IsCompleted()) tour.tutorialCompleted = true;
    // The player may have closed the tour while the server was asked.
    co_return record->IsCompleted() || tour.left ? nullptr : StageAt(record->Current);
}

Task<bool> TutorialController::CheckForPartiallyCompletedTutorial() {
    if (tour.left || tour.tutorialCompleted) co_return false;
    const auto* stage = co_await DueStage();
    if (!stage) co_return false;
    co_await RestartFromPartiallyCompletedStage(stage);
    co_return true;
}

Task<> TutorialController::RestartFromPartiallyCompletedStage(const Tutorial* stage) {
    if (stage->tutorialType == TutorialType::Screen) {
        // Entering a screen sets off the check by itself. On one that is already on top no such
        // event will come, so the check is started by hand.
        if (navigator.GetTopScreenID() == stage->screenViewID)
            Check(stage->screenViewID);
        else
            co_await navigator.ShowScreen(stage->screenViewID);
        co_return;
    }
    // Stages on modals and tabs get the club overview beneath them. Here too only the view is
    // opened; the tour's modal follows from its event.
    co_await navigator.ShowScreen(ScreenViewID::ClubOverviewScreen);
    if (stage->tutorialType == TutorialType::Modal)
        co_await ShowModalWithDeps(stage->modalViewID);
    else
        co_await GetTabContainer(stage->tabViewID);
}

int TutorialController::NextMatch() const {
    const auto next = fixtures.GetNextFixturesFromState(1, user.GetUserId());
    if (next.empty()) Log.Error("*TUTORIAL* There is no next match");
    return next.empty() ? 0 : next.front()->ID.Get();
}

Task<> TutorialController::ShowModalWithDeps(ModalViewID modal) {
    // The match preview needs a match. NextMatch gives 0 when there is none, which counts as false
    // here, and then no modal opens.
    if (modal != ModalViewID::MatchPreviewModal)
        co_await navigator.ShowModal(modal);
    else if (const int match = NextMatch())
        co_await navigator.ShowModal(ModalViewID::MatchPreviewModal, match);
}

// Of all tabs in modals, a stage can only be about how the next match is prepared.
Task<> TutorialController::GetTabContainer(TabViewID tab) {
    if (tab != TabViewID::MatchPreview_Preparation) co_return;
    co_await ShowModalWithDeps(ModalViewID::MatchPreviewModal);
    auto* modal = navigator.GetTopModal();
    // Without a next match no preview was opened, and the top modal may be none or a different
    // one. The cast then gives null, and the tab is let be.
    auto* preview = modal ? qobject_cast<MatchPreviewModalViewModel*>(modal->viewModel) : nullptr;
    if (!preview) co_return;
    preview->allowNormalTabLoading = false;
    auto& tabs = *preview->tabsPart();
    navigator.ShowTab(tabs.container, TabViewID::MatchPreview_Preparation, MatchPreviewTabParams{NextMatch(), &tabs});
    tabs.SelectTab(tab, false);
}

Task<> TutorialController::ClearTutorialHistory() {
    co_await tutorials.ResetTutorials({onboarding});
    co_await tutorials.Refresh();
    Log.Info("*TUTORIAL* Tutorial History Cleared");
}

Task<> TutorialController::CompleteCurrentTutorial() {
    const auto* record = Record();
    if (!record) co_return Log.Error("*TUTORIAL* Tutorial is null");
    // The stage comes from the server's count, not from the one the modal has shown, and may be
    // null. The count goes up all the same.
    const auto* stage = StageAt(record->Current);
    if (stage) analytics.LogEvent("tutorialStepCompleted", "stepName", stage->Title);
    Log.Info("*TUTORIAL* Completing tutorial stage : " + (stage ? stage->Title : QString()));
    // Raised until the refresh is done as well, so that a waiting check finds the new count.
    const Raised flag(updatingTutorial);
    // From 0 the count goes to 1, for which StageAt finds the squad's stage next.
    co_await tutorials.UpdateTutorial(onboarding, record->Current + 1);
    co_await tutorials.Refresh();
    // The record is looked up again, because the pointer from before the refresh may be out of
    // date.
    if (const auto* now = Record(); now && now->IsCompleted()) tour.tutorialCompleted = true;
}

Task<> TutorialController::Complete(const Tutorial* stage) {
    try {
        co_await WithMe(Within(&loop, patience, CompleteCurrentTutorial()));
    } catch (const std::exception& failure) {
        // This also releases the checks that wait for updatingTutorial.
        tour.left = true;  // it comes back with the next start of the game
        co_return Log.Error(QString("*TUTORIAL* A stage can't be completed: %1").arg(failure.what()));
    }
    // The other stages end here. What follows happens once the last one has been sent to the
    // server.
    if (!stage->finalOnboardingTutorial) co_return;
    preferences.Set("OnboardingCompleted", QString("true"));
    analytics.LogEvent("TutorialCompleted", "Onboarding", QString("true"));
    // Saved before the next modal is awaited, so that the mark doesn't depend on what the player
    // does there.
    preferences.Save();
    if (notifications.CanAskForPermission() && !notifications.HasPermission())
        co_await navigator.ShowModal(ModalViewID::PushNotificationModal);
}
