// Reactive lists: ordered elements that tell of each change.
#pragma once

#include "reactive.h"

#include <algorithm>
#include <stdexcept>
#include <vector>

enum class Insertion {
    RaisesReplace,  // an element put before others is told as a replacement of the one that stood there
    RaisesAdd
};

// Streams come into being when one is first asked for; a list that nobody observes pays nothing for them. Observers are
// told after the change, in the order that each operation names. Bindings that read the list follow it too. A copy
// has the elements, not the observers.
template <class T, Insertion insertion> class BasicReactiveList {
public:
    using value_type = T;

    BasicReactiveList() = default;
    explicit BasicReactiveList(std::vector<T> elements) : inner(std::move(elements)) {}
    BasicReactiveList(std::initializer_list<T> elements) : inner(elements) {}
    BasicReactiveList(const BasicReactiveList& other) : inner(other.inner) {}
    // Raises the events of a clear and additions, once all new elements are there: nobody sees half of them.
    BasicReactiveList& operator=(const BasicReactiveList& other) {
        if (this == &other) return *this;
        const auto elements = other.inner;
        const bool had = !std::exchange(inner, elements).empty();
        const auto told = Changed();
        if (!told) return *this;
        told->reset.Raise();
        if (had) told->count.Raise(0);
        int count = 0;
        for (const T& element : elements) {
            told->add.Raise(count, element);
            told->count.Raise(++count);
        }
        return *this;
    }

    const std::vector<T>& list() const {
        watched.Watch();
        return inner;
    }
    // Changes the plain elements: bindings follow, the streams tell nothing.
    template <class Change> void Edit(Change change) {
        change(inner);
        Changed();
    }
    auto begin() const { return list().begin(); }
    auto end() const { return list().end(); }
    int Count() const { return static_cast<int>(list().size()); }
    bool IsEmpty() const { return list().empty(); }
    const T& operator[](int index) const { return list()[Checked(index, Size())]; }
    T& operator[](int index) { return const_cast<T&>(std::as_const(*this)[index]); }

    // Raises replace, also when the new element equals the old.
    void Set(int index, T element) {
        const T old = std::exchange(inner[Checked(index, Size())], element);
        if (const auto told = Changed()) told->replace.Raise(index, old, element);
    }
    // Raises reset, then count if there were elements.
    void Clear() { *this = BasicReactiveList(); }
    // At the end: raises add, then count. By value, as the element may be one of this list.
    void Add(T element) { Add(std::move(element), Size()); }
    void Add(T element, int index) {
        Checked(index, Size() + 1);
        if (insertion == Insertion::RaisesReplace && index < Size()) {
            const T next = inner[index];
            inner.insert(inner.begin() + index, element);
            if (const auto told = Changed()) told->replace.Raise(index, next, element);
            return;
        }
        inner.insert(inner.begin() + index, element);
        const auto told = Changed();
        if (!told) return;
        const int count = Size();
        told->add.Raise(index, element);
        told->count.Raise(count);
    }
    template <class Sequence> void AddRange(const Sequence& elements) {
        for (const T& element : elements) Add(element);
    }
    int IndexOf(const T& element) const {
        const auto found = std::find(list().begin(), list().end(), element);
        return found == inner.end() ? -1 : static_cast<int>(found - inner.begin());
    }
    bool Contains(const T& element) const { return IndexOf(element) >= 0; }
    void Move(int from, int to) {
        Checked(from, Size());
        Checked(to, Size());
        const T element = inner[from];
        inner.erase(inner.begin() + from);
        inner.insert(inner.begin() + to, element);
        if (const auto told = Changed()) told->move.Raise(from, to, element);
    }
    // Raises remove, then count.
    void RemoveAt(int index) {
        const T element = inner[Checked(index, Size())];
        inner.erase(inner.begin() + index);
        const auto told = Changed();
        if (!told) return;
        const int count = Size();
        told->remove.Raise(index, element);
        told->count.Raise(count);
    }
    bool Remove(const T& element) {
        const int index = IndexOf(element);
        if (index >= 0) RemoveAt(index);
        return index >= 0;
    }

    Events<int, const T&> ObserveAdd() { return Observed().add; }
    Events<int, int, const T&> ObserveMove() { return Observed().move; }
    Events<int, const T&> ObserveRemove() { return Observed().remove; }
    Events<int, const T&, const T&> ObserveReplace() { return Observed().replace; }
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
        old->reset.Complete(), old->add.Complete(), old->move.Complete();
        old->remove.Complete(), old->replace.Complete(), old->count.Complete();
    }

private:
    struct Streams {
        Events<int> count;
        Events<> reset;
        Events<int, const T&> add, remove;
        Events<int, int, const T&> move;
        Events<int, const T&, const T&> replace;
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
    int Size() const { return static_cast<int>(inner.size()); }
    static int Checked(int index, int limit) {
        if (index < 0 || index >= limit) throw std::out_of_range("the list has no place " + std::to_string(index));
        return index;
    }

    std::vector<T> inner;
    std::shared_ptr<Streams> streams;
    Watched watched;
};

// The list of the game's records.
template <class T> using ReactiveSerialisableCollection = BasicReactiveList<T, Insertion::RaisesReplace>;
// The plain one: an insertion is an addition wherever it happens.
template <class T> using ReactiveCollection = BasicReactiveList<T, Insertion::RaisesAdd>;

template <class Sequence> auto ToReactiveSerialisableCollection(const Sequence& elements) {
    using T = std::remove_cvref_t<decltype(*std::begin(elements))>;
    return ReactiveSerialisableCollection<T>(std::vector<T>(std::begin(elements), std::end(elements)));
}

namespace ReactiveCollectionExtensions {

// The first element that matches, or T's default.
template <class T, Insertion i, class Predicate> T Find(const BasicReactiveList<T, i>& from, Predicate matches) {
    const auto found = std::find_if(from.begin(), from.end(), matches);
    return found == from.end() ? T() : *found;
}
// One page of a list, counted from 0; fewer elements on the last one, none past the end.
template <class T, Insertion i> BasicReactiveList<T, i> Paginate(const BasicReactiveList<T, i>& from, int page,
                                                                 int size) {
    const auto count = static_cast<qint64>(from.Count());
    const auto first = std::clamp<qint64>(qint64(page) * size, 0, count),
               last = std::clamp<qint64>(first + size, first, count);
    return BasicReactiveList<T, i>(std::vector<T>(from.begin() + first, from.begin() + last));
}

}  // namespace ReactiveCollectionExtensions

namespace ReactivePropertyExtensions {

template <class T> Reactive<std::vector<std::shared_ptr<Reactive<T>>>> ToReactivePropertyList(
    const std::vector<T>& from) {
    std::vector<std::shared_ptr<Reactive<T>>> holders;
    for (const T& value : from) holders.push_back(std::make_shared<Reactive<T>>(value));
    return holders;
}

}  // namespace ReactivePropertyExtensions
