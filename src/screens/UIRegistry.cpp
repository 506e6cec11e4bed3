/*
 * Answers the navigator's events by giving views their view models. Bind serves a new view: it
 * finds the row by name, builds the model in a scope of the view's own, sets its data and starts
 * OnCreated. Show serves a view that already has its model. Both end in ShowNext, which starts
 * OnShown once the view is active. The scene's scope must be set before the first Bind.
 */
#include "UIRegistry.h"

#include "log.h"

using namespace UIConstants;

UIRegistry::UIRegistry(MainLoop& loop, const ResolveBrokers& brokers, LoadingSpinnerViewModel& loadingSpinner,
                       PreloadedAssetLoader& pages)
    : loop(loop), loadingSpinner(loadingSpinner), pages(pages) {
    subscriptions += brokers.screenDependencies.Subscribe(
        [this](auto& event) { Bind(*event.BaseScreen, "screen", EnumName(event.ViewID), event.Data); });
    subscriptions +=
        brokers.screenInitialization.Subscribe([this](auto& event) { Show(*event.ScreenView, event.Data); });
    subscriptions += brokers.modalDependencies.Subscribe(
        [this](auto& event) { Bind(*event.BaseModal, "modal", EnumName(event.ViewID), event.Data); });
    subscriptions += brokers.tabDependencies.Subscribe(
        [this](auto& event) { Bind(*event.BaseTab, "tab", EnumName(event.ViewID), event.Data); });
    subscriptions += brokers.tabInitialization.Subscribe([this](auto& event) {
        const auto row = rows.constFind(EnumName(event.ViewID));
        if (row == rows.constEnd()) return;
        // A tab registered with Shown::Once whose isShown is set ignores the event along with its
        // data.
        if (row->shown == Shown::Again || !event.TabView->isShown) Show(*event.TabView, event.Data);
    });
}

void UIRegistry::Register(const QString& name, const QString& page, Row row) {
    // The first registration of a name counts; a second changes neither its row nor its page.
    if (rows.contains(name)) return Log.Error("Dependencies already registered for " + name);
    rows.insert(name, row);
    pages.AddObject(name, page);
}

void UIRegistry::Bind(View& view, const QString& kind, const QString& name, const std::any& data) {
    if (name == "None") return;
    const auto row = rows.constFind(name);
    if (row == rows.constEnd()) return Log.Error("Can't resolve " + kind + " with id: " + name);
    // Only a weak reference is kept, so without a living scene this throws, while an unknown name
    // is merely logged.
    const auto scene = currentScope.lock();
    if (!scene) throw std::logic_error("A view needs the scope of a scene");
    view.SetLocalScope(scene->Child());
    auto& viewModel = row->build(*view.LocalScope(), view);
    view.viewModel = &viewModel;
    view.isShownOnce = row->shown == Shown::Once;
    // Comes before create, which is handed the model's data in the next step.
    SetData(viewModel, *row, name, data);
    // Must be set before ShowNext, because ShowWhenActive awaits it first: OnShown never starts
    // before OnCreated has ended.
    view.created = loadingSpinner.ShowSpinner(row->create(viewModel, viewModel.GetViewModelData()));
    ShowNext(view, *row);
}

void UIRegistry::Show(View& view, const std::any& data) {
    const auto row = rows.constFind(view.identifier);
    auto* viewModel = qobject_cast<BaseViewModel*>(view.viewModel);
    if (!viewModel || row == rows.constEnd()) return;
    SetData(*viewModel, *row, view.identifier, data);
    ShowNext(view, *row);
}

// Whoever opens the view, what doesn't fit it is found here.
void UIRegistry::SetData(BaseViewModel& viewModel, const Row& row, const QString& name, const std::any& data) {
    // Opening a view again without data leaves the model with what it had.
    if (!data.has_value()) return;
    try {
        // Data that doesn't fit makes read throw. That is logged, and the showing still goes
        // ahead.
        viewModel.SetViewModelData(row.read(data));
    } catch (const std::runtime_error& misfit) {
        Log.Error(QString("%1 can't show its data: %2").arg(name, misfit.what()));
    }
}

// A newer request takes the place of one that still waits.
void UIRegistry::ShowNext(View& view, const Row& row) {
    view.showRequest.Clear();
    ShowWhenActive(&view, static_cast<BaseViewModel*>(view.viewModel), row.show).Detach(view.showRequest);
}

Task<> UIRegistry::ShowWhenActive(View* view, BaseViewModel* viewModel, Step show) {
    co_await *view->created;
    // A modal is drawn a frame after it became active, others in that very frame: nobody may see them empty.
    if (dynamic_cast<BaseModalView*>(view))
        co_await loop.Until([view] { return view->IsActive(); });
    else
        do co_await loop.EndOfFrame();
        while (!view->IsActive());
    if (view->isShown) view->Close();
    view->isShown = true;
    // The data is read after the waits, so OnShown gets what was set last.
    auto shown = show(*viewModel, viewModel->GetViewModelData());
    // Kept apart from showRequest, which ShowNext clears, so that clearing a waiting request
    // doesn't itself touch an OnShown that has begun.
    shown.Detach(view->showingTasks);
    loadingSpinner.ShowSpinner(std::move(shown)).Detach();
}
