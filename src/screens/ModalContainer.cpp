/*
 * Opens modals one at a time, each with its own backdrop, and closes them from any place in the
 * pile. A push waits for the running transition, builds and places the modal, enters it into the
 * pile, and runs the steps of the entering and the leaving view around the change. What lies above
 * what is decided by z: most modals draw theirs from a counter that gets them back on closing, and
 * a few have fixed ones.
 */
#include "ModalContainer.h"

#include "random.h"

#include <ranges>

namespace {

const QString toast = "ToastModal", tour = "TutorialModal";

// What lies above or below the others whatever was opened last. 0 is the next place.
struct FixedOrder {
    int backdrop, modal;
};
const QHash<QString, FixedOrder> fixedOrders{{tour, {899, 900}},
                                             {"OnboardingTutorialModal", {899, 900}},
                                             {"DailyRewardsModal", {0, 2000}},
                                             {"DataPackModal", {0, 2500}},
                                             {"DataPackCreateModal", {0, 2501}},
                                             {"DataPackInfoModal", {0, 2502}},
                                             {toast, {0, 3000}}};

class ModalBackdrop : public Shield {
public:
    ModalBackdrop(QQmlComponent& look, std::function<void()> tapped)
        : look(qobject_cast<QQuickItem*>(look.create())), tapped(std::move(tapped)) {
        // The cast gives null if the page couldn't be created or is no item.
        if (!this->look) return;
        FillParent(*this->look, *this);
        this->look->setEnabled(false);  // taps are for the backdrop
    }

protected:
    void mouseReleaseEvent(QMouseEvent* event) override {
        // A finger that slides off the backdrop before it lifts closes nothing.
        if (contains(event->position())) tapped();
    }

private:
    std::unique_ptr<QQuickItem> look;
    std::function<void()> tapped;
};

}  // namespace

ModalContainer::ModalContainer(ScreenContainers& containers, const GlobalSettingsScriptable& settings)
    : StackContainer(containers, "Modal"), settings(settings) {}

Task<> ModalContainer::Push(QString resourceKey, QString modalId, OnLoad onLoad) {
    while (IsInTransition()) co_await containers.loop.NextFrame();
    // Nothing is awaited between the check above and this line, so two pushes that waited can't
    // both begin.
    Transition transition(*this);
    auto modal = co_await Make<BaseModalView>(resourceKey);
    containers.assetLoader.AddObject(backdropTemplate, backdropTemplate);
    QQmlComponent* look = co_await containers.assetLoader.LoadAsync(backdropTemplate);
    co_await containers.loop.NextFrame();
    modal->SetActive(false);
    if (modalId.isEmpty()) modalId = NewId();
    if (onLoad) onLoad(modalId, *modal);
    modal->Build(*content);
    modal->backdrop = std::make_unique<ModalBackdrop>(*look, [this] { OnBackdropTapped(); });
    Place(*modal);
    co_await modal->Run(ViewStep::Initialize);

    // The top is read before the new modal joins the pile, or the modal would be taken for its own
    // predecessor.
    const QPointer entering = modal.release(), leaving = Top();
    Tell(BeforePush, entering, leaving);
    // It is shown once it lies in the pile, since it may find nothing to show and close itself.
    views.Set(modalId, entering);
    entering->SetActive(true);
    co_await containers.loop.NextFrame();
    std::optional<Task<>> exit;
    if (leaving) exit = leaving->Run(ViewStep::WillPushExit);
    co_await entering->Run(ViewStep::WillPushEnter);
    if (exit) co_await *exit;
    // From here the container is free again, so the steps and messages below may open or close a
    // modal themselves.
    transition.Free();

    if (leaving) leaving->Run(ViewStep::DidPushExit).Detach();
    entering->Run(ViewStep::DidPushEnter).Detach();
    Arrange();
    Tell(AfterPush, entering, leaving);
}

Task<> ModalContainer::PopSpecificModals(std::vector<QString> ids) {
    while (IsInTransition()) co_await containers.loop.NextFrame();
    std::vector<BaseModalView*> removed;
    // From the top of the pile down; ids that aren't in it are passed over.
    for (const auto& [id, modal] : views | std::views::reverse)
        if (std::ranges::count(ids, id)) removed.push_back(modal);
    co_await Remove(std::move(removed));
}

// Above all that are in use: a modal that closed further down has lowered the count.
int ModalContainer::NextOrder(BaseModalView& modal) {
    // Two modals take 401 to 404. When the lower one closes, the counter falls to 402. The next
    // call raises it to 403, but 404 is still in use, so the result is 405.
    ++currentSortingValue;
    // A modal being placed isn't in the pile yet, so its own last number has to be looked at
    // separately.
    int highest = modal.countedOrders.empty() ? 0 : modal.countedOrders.back();
    for (const auto& [id, other] : views)
        if (!other->countedOrders.empty()) highest = std::max(highest, other->countedOrders.back());
    return modal.countedOrders.emplace_back(std::max(currentSortingValue, highest + 1));
}

void ModalContainer::Place(BaseModalView& modal) {
    const auto order = fixedOrders.value(modal.identifier);
    // The backdrop draws first and so lies below its modal. For DailyRewardsModal in an empty pile
    // the backdrop gets 401 and the modal its fixed 2000.
    modal.backdrop->setZ(order.backdrop ? order.backdrop : NextOrder(modal));
    modal.Item()->setZ(order.modal ? order.modal : NextOrder(modal));
    // A passing message neither darkens the game nor keeps a tap from it. The tour lays its own veil, with holes in it.
    modal.backdrop->setVisible(modal.identifier != toast && modal.identifier != tour);
    FillParent(*modal.backdrop, *content);
}

void ModalContainer::Removed(BaseModalView& modal) {
    // Gives back what the modal drew: two numbers as a rule, one if only its own place is fixed,
    // none for the tour.
    currentSortingValue -= static_cast<int>(modal.countedOrders.size());
}

void ModalContainer::Arrange() {
    for (const auto& [id, modal] : views) modal->Item()->setVisible(true);
}

BaseModalView* ModalContainer::TopLasting() const {
    for (const auto& [id, modal] : views | std::views::reverse)
        if (modal->identifier != toast) return modal;
    return nullptr;
}

QQuickItem* ModalContainer::TopItem() const {
    BaseModalView* top = nullptr;
    // The highest needn't be the last one opened, because of the fixed places. At equal height the
    // later one wins.
    for (const auto& [id, modal] : views)
        if (modal->identifier != toast && (!top || modal->Item()->z() >= top->Item()->z())) top = modal;
    return top ? top->Item() : nullptr;
}

void ModalContainer::OnBackdropTapped() {
    if (!closeModalWhenClicked || IsInTransition()) return;
    // One such modal anywhere in the pile is enough to keep all of them open.
    const auto forced = settings.GetForcedModalsKeys();
    if (std::ranges::any_of(views, [&](auto& view) { return std::ranges::count(forced, view.second->identifier); }))
        return;
    // It is the last lasting modal that closes, whichever backdrop was tapped.
    if (auto* top = TopLasting()) Remove({top}).Detach();
}
