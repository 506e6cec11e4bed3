// Reactive maps: entries in the order of their addition that tell of each change.
#pragma once

#include "ordered_map.h"
#include "reactive.h"

// Streams come into being when one is first asked for. Observers are told after the change. Bindings that read the
// map follow it too. A copy has the entries, not the observers.
template <class Key, class Value> class ReactiveSerialisableDictionary {
    using Map = OrderedMap<Key, Value>;

public:
    using key_type = Key;
    using mapped_type = Value;

    ReactiveSerialisableDictionary() : inner(std::make_shared<Map>()) {}
    explicit ReactiveSerialisableDictionary(Map entries) : inner(std::make_shared<Map>(std::move(entries))) {}
    // Around a given map: what either changes, both see, but only changes through this one are told.
    explicit ReactiveSerialisableDictionary(std::shared_ptr<Map> shared) : inner(std::move(shared)) {}
    ReactiveSerialisableDictionary(const ReactiveSerialisableDictionary& other)
        : inner(std::make_shared<Map>(*other.inner)) {}
    // Raises the events of a clear and additions, once all new entries are there: nobody sees half of them.
    ReactiveSerialisableDictionary& operator=(const ReactiveSerialisableDictionary& other) {
        if (this == &other) return *this;
        const Map entries = *other.inner;
        const bool had = !std::exchange(*inner, entries).empty();
        const auto told = Changed();
        if (!told) return *this;
        told->reset.Raise();
        if (had) told->count.Raise(0);
        int count = 0;
        for (const auto& [key, value] : entries) {
            told->add.Raise(key, value);
            told->count.Raise(++count);
        }
        return *this;
    }

    const Map& list() const {
        watched.Watch();
        return *inner;
    }
    // Changes the plain map: bindings follow, the streams tell nothing.
    template <class Change> void Edit(Change change) {
        change(*inner);
        Changed();
    }
    auto begin() const { return list().begin(); }
    auto end() const { return list().end(); }
    int Count() const { return static_cast<int>(list().size()); }
    bool IsEmpty() const { return list().empty(); }
    bool ContainsKey(const Key& key) const { return list().contains(key); }
    const Value& operator[](const Key& key) const { return list().at(key); }
    // The value, or nothing.
    const Value* Find(const Key& key) const { return list().Find(key); }
    Value* Find(const Key& key) { return const_cast<Value*>(std::as_const(*this).Find(key)); }
    bool TryGetValue(const Key& key, Value& value) const {
        const Value* found = Find(key);
        value = found ? *found : Value();
        return found;
    }
    std::vector<Key> Keys() const {
        std::vector<Key> keys;
        for (const auto& [key, value] : list()) keys.push_back(key);
        return keys;
    }
    std::vector<Value> Values() const {
        std::vector<Value> values;
        for (const auto& [key, value] : list()) values.push_back(value);
        return values;
    }

    // A present key: raises replace, also when the values are equal. A new one: add, then count. By value, as the value
    // may be one of this map.
    void Set(const Key& key, Value value) {
        Value* held = inner->Find(key);
        if (!held) return Add(key, value);
        const Value old = std::exchange(*held, value);
        if (const auto told = Changed()) told->replace.Raise(key, old, value);
    }
    void Add(const Key& key, const Value& value) {
        if (inner->contains(key)) throw std::invalid_argument("the map has this key already");
        inner->Set(key, value);
        const auto told = Changed();
        if (!told) return;
        const int count = Size();
        told->add.Raise(key, value);
        told->count.Raise(count);
    }
    // Raises reset, then count if there were entries.
    void Clear() { *this = ReactiveSerialisableDictionary(); }
    // Raises remove, then count.
    bool Remove(const Key& given) {
        const auto entry = inner->find(given);
        if (entry == inner->end()) return false;
        const Key key = entry->first;
        const Value value = entry->second;
        inner->erase(entry);
        const auto told = Changed();
        if (!told) return true;
        const int count = Size();
        told->remove.Raise(key, value);
        told->count.Raise(count);
        return true;
    }
    // Judges the entries that are there now; one that a subscriber removes meanwhile is passed over.
    template <class Match> void RemoveAll(Match matches) {
        for (const Key& key : Keys())
            if (const Value* value = inner->Find(key); value && matches(key, *value)) Remove(key);
    }

    Events<const Key&, const Value&> ObserveAdd() { return Observed().add; }
    Events<const Key&, const Value&> ObserveRemove() { return Observed().remove; }
    Events<const Key&, const Value&, const Value&> ObserveReplace() { return Observed().replace; }
    Events<> ObserveReset() { return Observed().reset; }
    // With the current count first, if wanted.
    [[nodiscard]] Subscription ObserveCountChanged(std::function<void(int)> tell, bool notifyCurrentCount = false) {
        if (notifyCurrentCount) tell(Size());
        return Observed().count.Subscribe(std::move(tell));
    }
    // Ends all streams. Who observes afterwards gets new ones.
    void Dispose() {
        const auto old = std::exchange(streams, nullptr);
        if (!old) return;
        old->count.Complete(), old->reset.Complete(), old->add.Complete();
        old->remove.Complete(), old->replace.Complete();
    }

private:
    struct Streams {
        Events<int> count;
        Events<> reset;
        Events<const Key&, const Value&> add, remove;
        Events<const Key&, const Value&, const Value&> replace;
    };
    Streams& Observed() {
        if (!streams) streams = std::make_shared<Streams>();
        return *streams;
    }
    // Gives the streams that have to tell of the change, if any.
    std::shared_ptr<Streams> Changed() {
        watched.Changed();
        return Silence::Holds() ? nullptr : streams;
    }
    int Size() const { return static_cast<int>(inner->size()); }

    std::shared_ptr<Map> inner;
    std::shared_ptr<Streams> streams;
    Watched watched;
};

template <class Key, class Value> using ReactiveDictionary = ReactiveSerialisableDictionary<Key, Value>;

// Around the given map, without a copy.
template <class Key, class Value> auto ToReactiveDictionary(std::shared_ptr<OrderedMap<Key, Value>> map) {
    return ReactiveSerialisableDictionary<Key, Value>(std::move(map));
}

namespace DictionaryExtensions {

template <class Key, class Value, class Match> void RemoveAll(OrderedMap<Key, Value>& map, Match matches) {
    for (auto entry = map.begin(); entry != map.end();)
        entry = matches(entry->first, entry->second) ? map.erase(entry) : std::next(entry);
}

}  // namespace DictionaryExtensions
