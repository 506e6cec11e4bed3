// Event streams: tell whoever listens that something happened.
#pragma once

#include <algorithm>
#include <functional>
#include <memory>
#include <utility>
#include <vector>

// Keeps a listener listening for as long as it lives; reset() ends it.
using Subscription = std::shared_ptr<const void>;

// One who listens. It hears nothing more from the moment in which its subscription ends, even when that happens inside
// its own call, which holds it.
template <class... Values> struct Listener {
    std::function<void(Values...)> tell;
    std::function<void()> completed;
    bool listening = true;

    static Subscription Keep(std::shared_ptr<Listener> listener) {
        const void* address = listener.get();
        return {address, [listener = std::move(listener)](const void*) { listener->listening = false; }};
    }
};

// Listeners hear of an event inside the call that raises it, in the order in which they subscribed. They may subscribe,
// unsubscribe and destroy the stream meanwhile; who subscribes during an event hears the next one. A listener's failure
// reaches whoever raised the event. Copies are the same stream.
template <class... Values> class Events {
public:
    [[nodiscard]] Subscription Subscribe(std::function<void(Values...)> tell,
                                         std::function<void()> completed = {}) const {
        std::shared_ptr<One> listener(new One{std::move(tell), std::move(completed)});
        std::erase_if(*listeners, [](auto& l) { return l.expired(); });
        listeners->push_back(listener);
        return One::Keep(std::move(listener));
    }
    void Raise(Values... values) const {
        const auto all = listeners;
        for (const auto& entry : std::vector(*all))
            if (const auto listener = entry.lock(); listener && listener->listening) listener->tell(values...);
    }
    // A stream to those who listen now, and to nobody who comes later.
    Events ToPresent() const {
        Events present;
        *present.listeners = *listeners;
        return present;
    }
    // Says that nothing more will come.
    void Complete() const {
        for (const auto& entry : std::exchange(*listeners, {}))
            if (const auto listener = entry.lock(); listener && listener->listening && listener->completed)
                listener->completed();
    }

private:
    using One = Listener<Values...>;
    std::shared_ptr<std::vector<std::weak_ptr<One>>> listeners = std::make_shared<std::vector<std::weak_ptr<One>>>();
};

// Subscriptions that end together, such as those of one showing of a screen. Clear leaves the bag usable; after Dispose
// everything added ends at once, so a closed screen can't go on listening.
class Subscriptions {
public:
    Subscriptions& operator+=(Subscription subscription) {
        if (!disposed) all.push_back(std::move(subscription));
        return *this;
    }
    // Often called from inside one of the listeners that it ends.
    void Clear() { std::exchange(all, {}); }
    void Dispose() {
        disposed = true;
        Clear();
    }
    bool IsDisposed() const { return disposed; }
    std::size_t Count() const { return all.size(); }

private:
    std::vector<Subscription> all;
    bool disposed = false;
};

// One channel for each type of message. The scope holds one broker a type: whoever publishes and whoever listens need
// not know each other.
template <class Message> class Broker {
public:
    Broker() = default;
    Broker(const Broker&) = delete;
    [[nodiscard]] Subscription Subscribe(std::function<void(const Message&)> tell) const {
        return events.Subscribe(std::move(tell));
    }
    void Publish(const Message& message) const { events.Raise(message); }

private:
    Events<const Message&> events;
};
