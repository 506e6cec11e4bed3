// Reactive values: hold one value and tell whoever watches when it changes.
#pragma once

#include "events.h"

#include <QProperty>

// Observers hear of a change inside the write that made it, in the order in which they subscribed, and only when the
// value differs. They may write, subscribe, unsubscribe and destroy the value meanwhile. Qt bindings that read the
// value follow it too.
template <class T> class Reactive {
public:
    Reactive(T initial = {}) : value(std::move(initial)) {}
    // A copy has the value, not the observers.
    Reactive(const Reactive& other) : value(other.value.valueBypassingBindings()) {}
    Reactive& operator=(const Reactive& other) { return *this = other.value.valueBypassingBindings(); }
    Reactive& operator=(T next) {
        if (value.valueBypassingBindings() == next) return *this;
        value = std::move(next);
        Tell();
        return *this;
    }
    operator T() const { return value.value(); }
    typename QProperty<T>::parameter_type Get() const { return value.value(); }

    // The observer gets the current value at once, then every change.
    [[nodiscard]] Subscription Subscribe(std::function<void(const T&)> tell) {
        // Not make_shared: the weak reference below would keep the memory of an ended observer.
        std::shared_ptr<Observer> observer(new Observer{std::move(tell), {}});
        if (!observers) observers = std::make_unique<Observers>();
        std::erase_if(observers->list, [](auto& o) { return o.expired(); });
        observers->list.push_back(observer);
        auto subscription = Observer::Keep(observer);
        observer->tell(value.valueBypassingBindings());
        return subscription;
    }

private:
    using Observer = Listener<const T&>;
    struct Observers {
        std::vector<std::weak_ptr<Observer>> list;
        std::shared_ptr<unsigned> changes = std::make_shared<unsigned>();
        ~Observers() { ++*changes; }
    };
    void Tell() {
        if (!observers) return;
        const auto changes = observers->changes;
        const auto change = ++*changes;
        const T now = value.valueBypassingBindings();  // an observer may write or destroy the value
        for (auto& listener : std::vector(observers->list)) {
            if (const auto observer = listener.lock(); observer && observer->listening) observer->tell(now);
            if (*changes != change) return;  // a newer value has reached everyone already, or this one is gone
        }
    }
    QProperty<T> value;
    std::unique_ptr<Observers> observers;
};
