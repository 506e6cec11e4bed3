/*
 * Takes one or many views off the stack as a single change. Both forms of Pop wait until no other
 * change runs, gather the views from the top down and hand them to Remove. That plays the steps of
 * the top view and of the one it uncovers; those between are removed without any.
 */
#include "StackContainer.h"

template <class V> void StackContainer<V>::WipeAll() {
    views.clear();
    ViewContainer::WipeAll();
}

template <class V> std::logic_error StackContainer<V>::Failure(const QString& text) const {
    return std::logic_error(text.arg(kind.toLower()).toStdString());
}

template <class V> Task<> StackContainer<V>::Pop(int count) {
    if (count > static_cast<int>(views.size()))
        throw Failure("Cannot transition because the %1 count is less than the pop count.");
    while (IsInTransition()) co_await containers.loop.NextFrame();
    // An earlier pop may have left fewer.
    std::vector<V*> removed;
    // With A, B, C from the bottom up and a count of 2 this gives C, B. A count of 0 gives an
    // empty list, and Remove returns at once.
    for (auto view = views.end(); count > 0 && view != views.begin(); --count) removed.push_back((--view)->second);
    co_await Remove(std::move(removed));
}

template <class V> Task<> StackContainer<V>::Pop(QString destinationId) {
    while (IsInTransition()) co_await containers.loop.NextFrame();
    const auto destination = views.find(destinationId);
    if (destination == views.end()) throw Failure("The %1 with id '" + destinationId + "' is not found.");
    std::vector<V*> removed;
    for (auto view = std::prev(views.end()); view != destination; --view) removed.push_back(view->second);
    co_await Remove(std::move(removed));
}

template <class V> Task<> StackContainer<V>::Remove(std::vector<V*> removed) {
    if (removed.empty()) co_return;
    Transition transition(*this);
    V* const leaving = removed.front();
    QPointer<V> entering;  // the next operations may destroy it, while this one still takes its last steps
    // The last match wins, which is the topmost view that stays. If all are removed, entering
    // stays null.
    for (const auto& [id, view] : views)
        if (!std::ranges::count(removed, view)) entering = view;
    Tell(BeforePop, entering, leaving);

    leaving->SetActive(false);
    const auto exit = leaving->Run(ViewStep::WillPopExit);
    if (entering) {
        entering->SetActive(true);
        co_await entering->Run(ViewStep::WillPopEnter);
    }
    co_await exit;
    // Erased before the transition is freed, so that the next operation counts only the views that
    // stay. The objects themselves live until Destroy below, after Cleanup has ended.
    for (V* view : removed) Erase(view);
    transition.Free();

    leaving->Run(ViewStep::DidPopExit).Detach();
    co_await containers.loop.NextFrame();
    if (entering) entering->Run(ViewStep::DidPopEnter).Detach();
    Arrange();
    Tell(AfterPop, entering, leaving);
    co_await leaving->Run(ViewStep::Cleanup);
    for (V* view : removed) {
        Removed(*view);
        view->Destroy();
    }
}

template class StackContainer<BaseScreenView>;
template class StackContainer<BaseModalView>;
