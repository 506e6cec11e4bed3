// What the page and the modal container have in common: a stack of views.
#pragma once

#include "ViewContainer.h"

template <class V> class StackContainer : public ViewContainer {
public:
    ~StackContainer() override { EndTasks(); }

    // Pops so many views, or all that lie above the one of that id.
    Task<> Pop(int count);
    Task<> Pop(QString destinationId);
    void WipeAll() override;

    // From the bottom to the top.
    const OrderedMap<QString, V*>& Views() const { return views; }
    V* Top() const { return views.empty() ? nullptr : std::prev(views.end())->second; }

    // Who enters and who leaves, where there is one.
    using Change = Events<V*, V*>;
    const Change BeforePush, AfterPush, BeforePop, AfterPop;

    // Called with a new view before its page is made: the moment to give it its view model.
    using OnLoad = std::function<void(const QString& id, V& view)>;

protected:
    using ViewContainer::ViewContainer;
    // From the top down.
    Task<> Remove(std::vector<V*> removed);
    void Erase(V* view) {
        views.erase(std::ranges::find(views, view, [](auto& entry) { return entry.second; }));
    }
    // Shows what is to be seen now.
    virtual void Arrange() = 0;
    virtual void Removed(V&) {}

    OrderedMap<QString, V*> views;

private:
    std::logic_error Failure(const QString& text) const;
};
