// What the containers of pages, modals and tabs have in common.
#pragma once

#include "ScreenContainers.h"
#include "View.h"

#include <QSet>

// A container fills the item that it is placed in. Its operations spread over frames, so that no frame carries all of
// the work, and run one after another. Each ends with the container free and open to touch, whatever happens meanwhile.
class ViewContainer : public QQuickItem, public TaskOwner {
public:
    ~ViewContainer() override;

    // The scope of the current scene. Without one no view is made.
    std::weak_ptr<Scope> scope;

    bool IsInTransition() const { return holder; }
    bool Interactable() const { return interactable; }
    void SetInteractable(bool now);

    // Loads a page before its first showing, at once: one that has been asked for is there.
    Task<> Preload(QString resourceKey);
    bool IsPreloadRequested(const QString& resourceKey) const { return IsPreloaded(resourceKey); }
    bool IsPreloaded(const QString& resourceKey) const { return preloaded.contains(resourceKey); }
    void ReleasePreloaded(const QString& resourceKey);

    // Ends what runs, and destroys all views at once and without a step of their lives.
    virtual void WipeAll();

    // The view that it is a part of, if any.
    virtual const View* Around() const { return nullptr; }

    // The page of the topmost view, if it may have the keyboard.
    virtual QQuickItem* TopItem() const { return nullptr; }

    ScreenContainers& containers;

protected:
    ViewContainer(ScreenContainers& containers, const QString& kind);

    // Holds the container for one operation.
    class Transition {
    public:
        explicit Transition(ViewContainer& container);
        Transition(const Transition&) = delete;
        ~Transition();
        // The next operation may begin, while this one still takes the last steps of its views.
        void Free();

    private:
        ViewContainer& container;
    };

    // A view on its way in. It goes again unless it arrives.
    struct Leave {
        void operator()(View* view) const { view->Destroy(); }
    };
    template <class V> using Made = std::unique_ptr<V, Leave>;
    template <class V> Task<Made<V>> Make(QString resourceKey) {
        QQmlComponent* page = co_await Load(resourceKey);
        co_return Made<V>(new V(*this, resourceKey, *page));
    }
    // What a listener throws goes to the log and stops nothing.
    template <class... Values> static void Tell(const Events<Values...>& event,
                                                std::type_identity_t<Values>... values) {
        try {
            event.Raise(values...);
        } catch (...) {
            LogListener(std::current_exception());
        }
    }
    void itemChange(ItemChange change, const ItemChangeData& data) override;
    bool eventFilter(QObject* window, QEvent* event) override;

    const QString kind;  // of its views
    QQuickItem* const content;

private:
    Task<QQmlComponent*> Load(QString resourceKey);
    static void LogListener(const std::exception_ptr& failure);

    Shield* const shield;  // lies over the views while they can't be touched
    bool interactable = true;
    Transition* holder = nullptr;
    QSet<QString> preloaded;
};
