// Reactive values: hold one value and tell whoever watches when it changes.
#pragma once

#include "events.h"

#include <QProperty>
#include <optional>

// While one lives, the reactive values, lists and maps of its thread change without a word, also to bindings. For a
// record that is made ready for other use while somebody may still look at it: he hears of the next change.
class Silence {
public:
    Silence() { ++depth; }
    Silence(const Silence&) = delete;
    ~Silence() { --depth; }
    static bool Holds() { return depth > 0; }

private:
    constinit inline static thread_local int depth = 0;
};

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
        if (Silence::Holds()) {
            value.setValueBypassingBindings(std::move(next));
            return *this;
        }
        value = std::move(next);
        Tell();
        return *this;
    }
    operator T() const { return value.value(); }
    typename QProperty<T>::parameter_type Get() const { return value.value(); }
    // A record that the value points to: club->Squad->Formation.
    T operator->() const
        requires requires(const T& pointer) { pointer.get(); }
    {
        return value.value();
    }
    explicit operator bool() const
        requires requires(const T& pointer) { pointer.get(); }
    {
        return value.value() != nullptr;
    }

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

// What makes bindings follow a holder of several values: reading watches it, each change counts.
class Watched {
public:
    void Watch() const { static_cast<void>(changes.value()); }
    void Changed() {
        if (!Silence::Holds()) changes = changes.valueBypassingBindings() + 1;
    }

private:
    QProperty<unsigned> changes;
};

// A record that may come later. Bindings that look for it follow it; its own fields tell of the rest.
template <class T> class ReactiveOptional {
public:
    ReactiveOptional() = default;
    ReactiveOptional(const ReactiveOptional& other) : record(other.record) {}
    ReactiveOptional& operator=(const ReactiveOptional& other) {
        if (this == &other) return *this;
        record = other.record;
        watched.Changed();
        return *this;
    }
    T& emplace() {
        record.emplace();
        watched.Changed();
        return *record;
    }
    void reset() {
        record.reset();
        watched.Changed();
    }
    explicit operator bool() const {
        watched.Watch();
        return record.has_value();
    }
    T* operator->() { return &**this; }
    const T* operator->() const { return &**this; }
    T& operator*() {
        watched.Watch();
        return *record;
    }
    const T& operator*() const {
        watched.Watch();
        return *record;
    }

private:
    std::optional<T> record;
    Watched watched;
};
