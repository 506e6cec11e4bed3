/*
 * Leads through the steps of one stage. OnShown keeps the stage, and Show puts out a step and
 * starts Follow, which looks at the page every 50 ms until EndStep or a newer step takes the turn.
 * EndStep must come before step or stage changes, because Step() reads both to find the callback
 * that has to tidy up. The stage ends with Finish after its last step or with Leave when the modal
 * is closed earlier, and it is null from then on.
 */
#include "TutorialModalViewModel.h"

#include "ModalContainer.h"
#include "TutorialCallback.h"
#include "log.h"

#include <QQuickWindow>

using namespace std::chrono_literals;
using enum UIConstants::ModalViewID;
using enum TutorialInteractionType;

// All that are on screen, from the window down.
static void Collect(QQuickItem* item, const std::vector<QString>& names, QList<QQuickItem*>& found) {
    // What is hidden hides its children too, so the whole branch can be passed over. An item
    // without width isn't taken, but its children are still looked at.
    if (!item->isVisible()) return;
    if (std::ranges::count(names, item->objectName()) && item->width() > 0) found << item;
    for (auto* child : item->childItems()) Collect(child, names, found);
}

Task<> TutorialModalViewModel::OnShown(TutorialSetupParams params) {
    if (!params.Stage || params.Stage->TutorialSteps.empty()) {
        Log.Error("Tutorial Parameters are null");
        navigator.CloseModal(view);
        co_return;
    }
    stage = params.Stage;
    title.setBinding([this, key = stage->Title] { return texts.LocalizeAsync(key); });
    steps = static_cast<int>(stage->TutorialSteps.size());
    view.AddDisposable(forceNextStep.Subscribe([this](const auto&) {
        // A drag has no click to listen for, so this message moves the step on. During other steps
        // it is ignored.
        if (stage && Step().InteractionType == ForcedDrag) next();
    }));
    Show(0);
}

void TutorialModalViewModel::OnClose() {
    if (!stage) return;
    EndStep();
    stage = nullptr;
    controller.Leave();
}

void TutorialModalViewModel::Show(int index) {
    // Step() must still give the old step here, so that its own callback tidies up.
    EndStep();
    step = index;
    const auto& now = Step();
    std::vector stay{TutorialModal,       DailyRewardsModal, OnboardingTutorialModal, DataPackModal, DataPackInfoModal,
                     DataPackCreateModal, ErrorModal,        ReconnectionModal,       ToastModal};
    // All other modals are closed, so one that a step speaks of has to be among its
    // RequiredModalIDs.
    stay.insert(stay.end(), now.RequiredModalIDs.begin(), now.RequiredModalIDs.end());
    navigator.CloseAllButSpecificModals(stay);
    text.setBinding([this, key = now.Text] { return texts.LocalizeAsync(key); });
    position = static_cast<int>(now.Position);
    turn = now.InteractionType == ForcedPress ? "press" : now.InteractionType == ForcedDrag ? "drag" : "";
    canGoBack = index > 0 && !stage->preventStepRegression;
    lost = false;
    Follow(index).Detach(view.showingTasks);
}

void TutorialModalViewModel::EndStep() {
    // Takes the turn from the Follow that is running, which then stops after its delay.
    shown.Next();
    wasOnLit = false;
    Hear(nullptr);
    lit = QVariantList();
    carried = false;
    // OnEnd is called only if the step had begun, and begun is cleared at once, so that a second
    // EndStep doesn't call it again.
    if (std::exchange(begun, false) && Step().OnShowCallback) Step().OnShowCallback->OnEnd(navigator);
}

// The page may still be loading, be turned or change under the step, so it is looked at again and again.
Task<> TutorialModalViewModel::Follow(int index) {
    const auto latest = shown.Next();
    const auto& now = stage->TutorialSteps[static_cast<std::size_t>(index)];
    const double patience = loop.Time() + 3;
    if (now.OnShowCallback) now.OnShowCallback->OnCalled(navigator);
    QSizeF size = navigator.modalContainer.size();
    bool turned = false;
    // Tested straight after each delay, before Find calls Step(): by then the stage may be null.
    while (latest.IsLatest()) {
        // On a phone that was turned the screen has to be made ready again, once it lies still.
        const QSizeF before = std::exchange(size, navigator.modalContainer.size());
        // With the sizes A, B, B in three rounds, the second round notes the turn, and the third
        // finds the page still and clears begun. OnBegin then runs again in that same round.
        if (before != size)
            turned = true;
        else if (std::exchange(turned, false))
            begun = false;
        if (!begun) begun = !now.OnShowCallback || now.OnShowCallback->OnBegin(navigator);
        const auto found = Find();
        QVariantList items;
        for (auto* item : found) items << QVariant::fromValue(item);
        lit = items;
        // A step with two names needs two items. One without names needs at least one, which its
        // callback supplies.
        const bool isThere = !found.isEmpty() && found.size() >= static_cast<int>(now.HighlightPaths.size());
        if (now.InteractionType == ForcedPress) Hear(isThere ? found.front() : nullptr);
        // An item may take 3 seconds to appear. If it vanishes after that time, the player may go
        // on at once.
        if (now.InteractionType != NoInteraction && !isThere && !lost && loop.Time() >= patience) {
            Log.Error("*TUTORIAL* Original object null in tutorial: " + now.Text);
            lost = true;
        }
        const auto* screen = navigator.GetTopScreen();
        const auto* board =
            screen && screen->Item() ? screen->Item()->findChild<QQuickItem*>("tactics-editor") : nullptr;
        carried = board && board->property("carrying").toBool();
        // While somebody is carried the keyboard may be anywhere, and that must not count as
        // leaving the light.
        if (carried)
            wasOnLit = false;
        else if (now.InteractionType != NoInteraction && isThere)
            LeadKeyboard(found);
        co_await loop.Delay(50ms);
    }
}

// In the order of their names: what he takes, then where it belongs.
QList<QQuickItem*> TutorialModalViewModel::Find() const {
    QList<QQuickItem*> found;
    const auto& now = Step();
    const auto& names = now.HighlightPaths;
    const auto* window = navigator.modalContainer.window();
    if (window && now.AutoHighlightObjects && !names.empty()) Collect(window->contentItem(), names, found);
    // Items of the same name keep the order in which they were collected. Those of the callback
    // are added behind, in its own order.
    std::ranges::stable_sort(found, {}, [&](const auto* item) { return std::ranges::find(names, item->objectName()); });
    if (begun && now.OnShowCallback) found += now.OnShowCallback->Highlighted(navigator);
    return found;
}

void TutorialModalViewModel::Hear(QQuickItem* item) {
    // Follow calls this in each round. Without this test the same button would be connected again
    // and again, and one press would skip steps.
    if (item == heard) return;
    // The QPointer turns null when the button is destroyed, so only a living one is disconnected.
    if (heard) disconnect(heard, SIGNAL(clicked()), this, SLOT(pressed()));
    heard = item;
    if (!item) return;
    // Found by name at run time, since QQuickItem itself declares no clicked().
    connect(item, SIGNAL(clicked()), this, SLOT(pressed()));
}

// By keyboard he is on what is lit or on her slip, and Tab leads from one to the other. Who leaves the light goes on
// without it, like who taps elsewhere.
void TutorialModalViewModel::LeadKeyboard(const QList<QQuickItem*>& found) {
    QQuickItem& sheet = *view.Item();
    const auto* on = sheet.window()->activeFocusItem();
    if (!on || sheet.isAncestorOf(on)) return;
    const bool isOnLit = std::ranges::any_of(found, [&](auto* item) { return item == on || item->isAncestorOf(on); });
    // If he was on the lit item and is now elsewhere, he has left it: the step is given up and her
    // slip gets the keyboard. If he wasn't there before, he is led to the first lit item.
    if (std::exchange(wasOnLit, isOnLit) && !isOnLit) {
        lost = true;
        sheet.forceActiveFocus();
    } else if (!isOnLit) {
        found.front()->forceActiveFocus();
    }
}

void TutorialModalViewModel::pressed() { next(); }

void TutorialModalViewModel::next() {
    if (!stage) return;
    // With three steps, the step of index 2 is the last: 2 + 1 isn't less than 3, and the stage
    // ends.
    if (step.value() + 1 < steps.value()) return Show(step.value() + 1);
    EndStep();
    // The stage is cleared before the modal closes. Otherwise OnClose would still find it and
    // report that the player has left the tour.
    controller.Finish(*std::exchange(stage, nullptr));
    navigator.CloseModal(view);
}

void TutorialModalViewModel::previous() {
    // canGoBack is false on the first step, so the index can't fall below 0.
    if (stage && canGoBack) Show(step.value() - 1);
}
