// Views: what the containers show. Each has a page, which is a QML file, and a view model in a scope of its own.
#pragma once

#include "ViewIds.h"
#include "reactive.h"
#include "scope.h"

#include <QQuickItem>
#include <map>

class QQmlComponent;
class ScreenContainers;
class ViewContainer;

// The steps of a view's life. A container waits for those that prepare something; "Did" reports what is done.
enum class ViewStep {
    Initialize,
    WillPushEnter,
    DidPushEnter,
    WillPushExit,
    DidPushExit,  // screens and modals
    WillPopEnter,
    DidPopEnter,
    WillPopExit,
    DidPopExit,
    WillEnter,
    DidEnter,
    WillExit,
    DidExit,  // tabs
    Cleanup
};

class View : public QObject, public TaskOwner {
    Q_OBJECT

public:
    View(ViewContainer& container, const QString& identifier, QQmlComponent& page);
    ~View() override;

    ScreenContainers& containers;
    const QString identifier;  // the name of its id, under which its page is registered

    // What the current showing listens to and waits for. It ends when the view is covered, left, shown again or
    // destroyed, and a destroyed view takes nothing more.
    Subscriptions Disposables;
    TaskBag showingTasks;
    void AddDisposable(Subscription subscription) { Disposables += std::move(subscription); }
    template <class Source, class Tell> void CreateSubscription(Source& source, Tell tell) {
        if (!IsDestroyed()) Disposables += source.Subscribe(std::move(tell));
    }
    // The view model's part in ending a showing.
    std::function<void()> onClose;
    void Close();

    // The view's own scope holds its view model and ends with the view.
    void SetLocalScope(std::shared_ptr<Scope> scope) { localScope = std::move(scope); }
    const std::shared_ptr<Scope>& LocalScope() const { return localScope; }

    // Whether it counts as shown, whatever lies above it. A new view does from the start.
    bool IsActive() const { return active.value(); }
    void SetActive(bool now) { active = now; }
    // Active, as is the view that it is a part of. What a covered view binds isn't computed.
    const Reactive<bool>& IsSeen() const { return seen; }

    // Kept by the registry: the view model's OnCreated, and the request for the next showing, which waits for it and
    // for the view to be active.
    std::optional<Task<>> created;
    TaskBag showRequest;
    bool isShown = false;
    bool isShownOnce = false;  // and not again when another tab gives way to it

    // Called at every step, the lowest priority first. A failure goes to the log and stops nothing.
    using LifecycleEvent = std::function<Task<>(ViewStep step)>;
    void AddLifecycleEvent(LifecycleEvent event, int priority = 0);
    Task<> Run(ViewStep step);

    // Makes the page, hidden at first, with this view model.
    void Build(QQuickItem& place);
    QObject* viewModel = nullptr;
    QQuickItem* Item() const { return item.get(); }

    // Often called by one of the view's own buttons or tasks: it vanishes now, and the main loop destroys it.
    virtual void Destroy();
    bool IsDestroyed() const { return Disposables.IsDisposed(); }

private:
    Reactive<bool> active{true}, seen{true};  // they outlive the view model, which follows them
    QQmlComponent& page;
    std::multimap<int, LifecycleEvent> lifecycleEvents;
    std::shared_ptr<Scope> localScope;
    std::unique_ptr<QQuickItem> item;  // goes before the scope, since it reads the view model to the last
};

class BaseScreenView : public View {
public:
    using View::View;
    UIConstants::ScreenViewID ViewID() const;
};

class BaseModalView : public View {
public:
    using View::View;
    UIConstants::ModalViewID ViewID() const;
    void Destroy() override;

    std::unique_ptr<QQuickItem> backdrop;  // keeps the player from what lies below
    std::vector<int> countedOrders;        // drawing orders that it took from the container's count
};

class BaseTabView : public View {
public:
    using View::View;
    UIConstants::TabViewID ViewID() const;
    void Destroy() override;

    // What single rows of the tab's table listen to. It outlasts the showings and ends with the tab.
    std::map<int, Subscriptions> RowDisposables;
    Subscriptions& GetRowDisposable(int row) { return RowDisposables[row]; }
    template <class Source, class Tell> void CreateCellSubscription(int row, Source& source, Tell tell) {
        if (!IsDestroyed()) GetRowDisposable(row) += source.Subscribe(std::move(tell));
    }
};
