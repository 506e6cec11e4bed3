// Cancelling a piece of work from outside, such as a transfer that nobody needs any longer.
#pragma once

#include "events.h"
#include "task.h"

// Copies are the same cancellation.
class Cancellation {
public:
    void Cancel() const {
        if (std::exchange(state->cancelled, true)) return;
        state->asked.Raise();
    }
    // Called once, at once if it has happened already.
    [[nodiscard]] Subscription OnCancel(std::function<void()> end) const {
        if (state->cancelled) {
            end();
            return nullptr;
        }
        return state->asked.Subscribe(std::move(end));
    }

private:
    struct State {
        bool cancelled = false;
        Events<> asked;
    };
    std::shared_ptr<State> state = std::make_shared<State>();
};

// Waits for a task that nobody else needs, and ends it with the waiter: co_await WithMe(downloads.Get(address)).
template <class T> class WithMe {
public:
    explicit WithMe(Task<T> task) : task(std::move(task)) { this->task.Detach(bag); }
    TaskWaiter<T> Wait(TaskCore& waiter) const { return task.Wait(waiter); }

private:
    Task<T> task;
    TaskBag bag;
};
