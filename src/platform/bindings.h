// How bindings follow what they read: reactive values, lists and maps, and values that are bound themselves.
//
// A change first marks all that depends on it. Then each marked binding is computed once, after what it reads, and at
// last the observers of what differs hear. All this happens inside the write. Whatever is called meanwhile may read,
// write, bind and destroy as it likes. Main thread only.
#pragma once

#include <QtGlobal>
#include <boost/smart_ptr/intrusive_ptr.hpp>
#include <boost/smart_ptr/intrusive_ref_counter.hpp>
#include <functional>
#include <source_location>

// What a value needs to be followed. It is made for the first who follows, so that the many values that nobody follows
// stay small, and outlives a value that is destroyed while it is in use.
class Followed : public boost::intrusive_ref_counter<Followed, boost::thread_unsafe_counter> {
public:
    using Pointer = boost::intrusive_ptr<Followed>;
    struct Binding;
    struct Link;
    // Whether it matters to anybody that the value is read just now. Mostly it doesn't.
    static bool IsAwaited(const Pointer& value) {
        Q_ASSERT(IsMainThread());
        return settling > 0 && (value || running);
    }

    Followed();
    virtual ~Followed();
    // Brings the value up to date. The binding that runs just now follows it from here on.
    void Read();
    // For a value that has changed.
    void Changed();
    // Computes and sets the value, and says whether it differs. It may set it as long as the binding holds: until the
    // value is assigned, bound anew or destroyed, if need be by the binding itself.
    using Compute = std::function<bool(const bool& holds)>;
    void Bind(Compute compute, std::source_location place);
    void Unbind();
    // The value is destroyed.
    void End();

protected:
    // Tells the observers, if anybody wants to hear.
    virtual void Tell() {}
    // While it isn't, the binding keeps the last value and follows nothing but what is read here.
    virtual bool IsSeen() const { return true; }
    bool isHeard = false, isGone = false;

private:
    static bool IsMainThread();
    static void Settle(std::size_t firstMarked);
    void Mark();

    inline static int settling = 0;            // changes, each inside the one before
    inline static Binding* running = nullptr;  // the innermost one
    Link* readers = nullptr;
    boost::intrusive_ptr<Binding> binding;
    quint64 readIn = 0;  // the latest run of a binding that did
    bool isUntold = false;
};
