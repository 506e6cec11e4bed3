// A map that keeps the order in which its entries were added, as many rules of the game depend on it.
#pragma once

#include <QHash>
#include <list>
#include <memory>
#include <stdexcept>
#include <unordered_map>
#include <utility>

// Removing an entry, or replacing its value, leaves the order of the others alone, and references to them hold. Small
// maps are searched from end to end; larger ones get an index at their first look-up.
template <class Key, class Value> class OrderedMap {
    using Entries = std::list<std::pair<const Key, Value>>;

public:
    using iterator = typename Entries::iterator;
    using const_iterator = typename Entries::const_iterator;
    using key_type = Key;
    using mapped_type = Value;

    OrderedMap() = default;
    // When a key comes twice, the later value wins but keeps the place of the first.
    OrderedMap(std::initializer_list<std::pair<const Key, Value>> initial) {
        for (const auto& [key, value] : initial) Set(key, value);
    }
    // The other map's index points into the other map's list, so it isn't copied. The copy builds
    // its own when it needs one.
    OrderedMap(const OrderedMap& other) : entries(other.entries) {}
    OrderedMap(OrderedMap&& other) noexcept { swap(other); }
    // Taking the map by value serves copying and moving alike; the old entries go with the
    // parameter.
    OrderedMap& operator=(OrderedMap other) noexcept {
        swap(other);
        return *this;
    }
    // Iterators of a list stay with their entries in a swap, so each index remains right as long
    // as it moves together with its list.
    void swap(OrderedMap& other) noexcept {
        entries.swap(other.entries);
        index.swap(other.index);
    }

    iterator begin() { return entries.begin(); }
    iterator end() { return entries.end(); }
    const_iterator begin() const { return entries.begin(); }
    const_iterator end() const { return entries.end(); }
    std::size_t size() const { return entries.size(); }
    bool empty() const { return entries.empty(); }
    void clear() {
        index.reset();
        entries.clear();
    }

    // Up to 12 entries are compared one by one. The first look-up among 13 or more builds the
    // index, which from then on has to hold every entry: Append and erase keep it up to date even
    // while the map is small again and doesn't use it.
    iterator find(const Key& key) {
        if (entries.size() <= few) {
            auto entry = entries.begin();
            while (entry != entries.end() && !(entry->first == key)) ++entry;
            return entry;
        }
        if (!index) {
            index = std::make_unique<Index>();
            for (auto entry = entries.begin(); entry != entries.end(); ++entry) index->emplace(entry->first, entry);
        }
        const auto found = index->find(key);
        return found == index->end() ? entries.end() : found->second;
    }
    // Even a look-up in a const map may build the index, so threads that share a map need a lock
    // for reading too.
    const_iterator find(const Key& key) const { return const_cast<OrderedMap*>(this)->find(key); }
    bool contains(const Key& key) const { return find(key) != end(); }
    // The value, or nothing.
    Value* Find(const Key& key) {
        const auto entry = find(key);
        return entry == end() ? nullptr : &entry->second;
    }
    const Value* Find(const Key& key) const { return const_cast<OrderedMap*>(this)->Find(key); }
    const Value& at(const Key& key) const {
        if (const auto* value = Find(key)) return *value;
        throw std::out_of_range("the map has no such key");
    }
    Value& at(const Key& key) { return const_cast<Value&>(std::as_const(*this).at(key)); }
    // A missing key is added at the end with a default value, so use Find or at to look without
    // changing the map.
    Value& operator[](const Key& key) {
        if (auto* value = Find(key)) return *value;
        return Append(key, Value());
    }
    // A replaced value stays at its old place; only a new key goes to the end.
    void Set(const Key& key, Value value) {
        if (auto* old = Find(key))
            *old = std::move(value);
        else
            Append(key, std::move(value));
    }
    bool erase(const Key& key) {
        const auto entry = find(key);
        if (entry == end()) return false;
        erase(entry);
        return true;
    }
    // The index goes first, since the key that it is asked for dies with the entry. Returns the
    // entry after the erased one, so that a loop can go on from there.
    iterator erase(iterator entry) {
        if (index) index->erase(entry->first);
        return entries.erase(entry);
    }
    // Order counts: the same entries added in another order make an unequal map.
    friend bool operator==(const OrderedMap& a, const OrderedMap& b) { return a.entries == b.entries; }

private:
    using Index = std::unordered_map<Key, iterator>;
    static constexpr std::size_t few = 12;

    // The key must not be in the map yet. The list wouldn't notice and would hold it twice, so
    // callers look with Find first.
    Value& Append(const Key& key, Value value) {
        entries.emplace_back(key, std::move(value));
        if (index) index->emplace(key, std::prev(entries.end()));
        return entries.back().second;
    }
    Entries entries;
    std::unique_ptr<Index> index;
};
