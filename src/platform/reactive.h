// Reactive values: hold one value and tell whoever watches when it changes.
#pragma once

#include "bindings.h"
#include "events.h"

#include <QMetaType>
#include <concepts>
#include <optional>

// While one lives, the reactive values, lists and maps change without a word, also to bindings. For a record that is
// made ready for other use while somebody may still look at it: he hears of the next change.
class Silence {
public:
    Silence() { ++depth; }
    Silence(const Silence&) = delete;
    ~Silence() { --depth; }
    static bool Holds() { return depth > 0; }

private:
    inline static int depth = 0;
};

// Assigned, or bound to what it is made of:
//
//   Reactive<QString> title;
//   title.setBinding([this] { return texts.LocalizeAsync(isOwn ? "squad" : "opponent"); });
//
// Observers hear of a change inside the write that made it, in the order in which they subscribed, and only when the
// value differs. They may write, subscribe, unsubscribe and destroy the value meanwhile.
template <class T> class Reactive {
public:
    using value_type = T;
    using Passed = std::conditional_t<std::is_scalar_v<T>, T, const T&>;

    Reactive(T initial = {}) : last(std::move(initial)) {}
    // A copy has the value, neither the observers nor the binding.
    Reactive(const Reactive& other) : last(other.last) {}
    ~Reactive() {
        if (followed) followed->End();
    }
    Reactive& operator=(const Reactive& other) { return *this = other.last; }
    Reactive& operator=(T next) {
        if (followed) followed->Unbind();
        if (Take(std::move(next)) && followed && !Silence::Holds()) followed->Changed();
        return *this;
    }
    // Computed now, and again whenever something that it reads has changed. A failure leaves the last value.
    template <std::invocable Binding>
    void setBinding(Binding compute, std::source_location place = std::source_location::current()) {
        GetFollowed().Bind(
            [this, compute = std::move(compute)](const bool& holds) mutable {
                T next = compute();
                return holds && Take(std::move(next));
            },
            place);
    }

    Passed value() const {
        if (Followed::IsAwaited(followed)) GetFollowed().Read();
        return last;
    }
    Passed Get() const { return value(); }
    operator T() const { return value(); }
    // A record that the value points to: club->Squad->Formation.
    T operator->() const
        requires requires(const T& pointer) { *pointer; }
    {
        return value();
    }
    explicit operator bool() const
        requires requires(const T& pointer) { pointer.get(); }
    {
        return value() != nullptr;
    }

    // The observer gets the current value at once, then every change.
    [[nodiscard]] Subscription Subscribe(std::function<void(const T&)> tell) {
        // Not make_shared: the weak reference would keep the memory of an ended observer.
        std::shared_ptr<Observer> observer(new Observer{std::move(tell), {}});
        GetFollowed().Add(observer);
        auto subscription = Observer::Keep(observer);
        observer->tell(value());
        return subscription;
    }

protected:
    using Observer = Listener<const T&>;
    struct Observed : Followed {
        explicit Observed(const T& value) : value(value) {}
        void Add(const std::weak_ptr<Observer>& observer) {
            std::erase_if(observers, [](auto& o) { return o.expired(); });
            observers.push_back(observer);
            this->isHeard = true;
        }
        void Tell() override {
            if (observers.empty()) return;
            const auto change = ++changes;
            const T now = value;  // an observer may write or destroy the value
            for (auto& listener : std::vector(observers)) {
                if (const auto observer = listener.lock(); observer && observer->listening) observer->tell(now);
                if (isGone || changes != change) return;  // a newer value has reached everyone already
            }
        }
        const T& value;
        std::vector<std::weak_ptr<Observer>> observers;
        unsigned changes = 0;
    };
    Observed& GetFollowed() const {
        if (!followed) followed = new Observed(last);
        return static_cast<Observed&>(*followed);
    }
    // False when it is the same.
    bool Take(T&& next) {
        if constexpr (QTypeTraits::has_operator_equal_v<T>)
            if (last == next) return false;
        last = std::move(next);
        return true;
    }

    T last;
    mutable Followed::Pointer followed;
};

// What makes bindings follow a holder of several values: reading watches it, each change counts.
class Watched {
public:
    Watched() = default;
    Watched(const Watched&) = delete;
    void Watch() const {
        if (!Followed::IsAwaited(followed)) return;
        if (!followed) followed = new Followed;
        followed->Read();
    }
    void Changed() {
        if (followed && !Silence::Holds()) followed->Changed();
    }

private:
    mutable Followed::Pointer followed;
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
