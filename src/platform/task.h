// Tasks: work that waits and goes on later, on the main loop.
//
// A task starts at once and runs up to its first real wait. Its result may be awaited by anyone, any number of times,
// or by nobody. It outlives the call that started it, so it takes its parameters by value and is never a lambda with
// captures. A class with member tasks derives from TaskOwner, be it a view model or a service: its tasks end with the
// object, not with whoever started them.
#pragma once

#include <algorithm>
#include <coroutine>
#include <cstdio>
#include <cstdlib>
#include <exception>
#include <functional>
#include <memory>
#include <type_traits>
#include <utility>
#include <variant>
#include <vector>

// What a waiter gets when the task it waits for was ended from outside. Nobody misses it: it is never a lost failure.
// It is no std::exception either, so whoever deals with the failures of a task lets it through.
struct Cancelled {};

// Where the failure of a task goes that nobody awaited: to the log, unless a test listens.
extern std::function<void(std::exception_ptr)> onLostFailure;

// The part of a task that its owner and its waiters share.
class TaskCore : public std::enable_shared_from_this<TaskCore> {
public:
    TaskCore() = default;
    TaskCore(const TaskCore&) = delete;
    ~TaskCore() {
        if (failure && !heard) onLostFailure(failure);
    }
    bool IsDone() const { return done; }
    // Ends the task where it waits. One that is running just now ends at its next wait.
    void End() {
        ended = true;
        if (std::exchange(waits, false)) Cancel();
    }

protected:
    template <class> friend struct TaskPromise;
    template <class> friend class TaskWaiter;
    void Cancel() {
        failure = std::make_exception_ptr(Cancelled());
        heard = true;
        Leave();
    }
    // Waiters go on only when the frame and its locals are gone, since they may destroy what the frame belongs to.
    void Leave() {
        auto self = shared_from_this();
        done = true;
        frame.destroy();
        Wake(std::move(self));
    }
    // A waiter may destroy the others, and the last one takes the result: nothing here holds it while they run.
    static void Wake(std::shared_ptr<TaskCore> core) {
        for (const std::weak_ptr self = core; core && !core->waiting.empty(); core = self.lock()) {
            const auto next = core->waiting.front()->frame;
            core->waiting.erase(core->waiting.begin());
            core.reset();
            next.resume();
        }
    }
    std::coroutine_handle<> frame;
    std::vector<TaskCore*> waiting;
    std::exception_ptr failure;
    bool done = false, heard = false, waits = false, ended = false;
};

// Several tasks that end together. Emptying it leaves it usable.
class TaskBag {
public:
    TaskBag() = default;
    TaskBag(const TaskBag&) = delete;
    ~TaskBag() { Clear(); }
    void Add(const std::shared_ptr<TaskCore>& task) {
        std::erase_if(tasks, [](auto& t) { return t.expired(); });
        tasks.push_back(task);
    }
    // False when one of them is running just now, and so ends only at its next wait.
    bool Clear() {
        bool all = true;
        for (auto& entry : std::exchange(tasks, {})) {
            if (auto task = entry.lock()) {
                task->End();
                all = all && task->IsDone();
            }
        }
        return all;
    }

    bool IsEmpty() const {
        return std::ranges::all_of(tasks, [](auto& entry) {
            const auto task = entry.lock();
            return !task || task->IsDone();
        });
    }

private:
    std::vector<std::weak_ptr<TaskCore>> tasks;
};

// Base of every class with member tasks. A scope ends them before it destroys the object, while the members that their
// locals use still live; whoever destroys one without a scope calls EndTasks first. No object is destroyed from inside
// its own running task: a screen that closes itself is destroyed by the main loop (deleteLater).
class TaskOwner {
public:
    void EndTasks() {
        if (StopTasks()) return;
        std::fputs("an object is being destroyed by its own running task: use deleteLater\n", stderr);
        std::abort();
    }

protected:
    // Too late to end them here: the members that their locals use are gone.
    ~TaskOwner() {
        if (memberTasks.IsEmpty()) return;
        std::fputs("an object is being destroyed before its tasks: see TaskOwner\n", stderr);
        std::abort();
    }
    // For an object that lives on. False when it is called from one of its tasks, which then ends at its next wait.
    bool StopTasks() { return memberTasks.Clear(); }

private:
    template <class> friend struct TaskPromise;
    TaskBag memberTasks;
};

template <class T> struct TaskResult : TaskCore {
    std::conditional_t<std::is_void_v<T>, std::monostate, std::variant<std::monostate, T>> value;
    void Finish(std::exception_ptr why = nullptr) {
        failure = why;
        done = true;
        Wake(shared_from_this());
    }
};

// One wait of one task for a result.
template <class T> class TaskWaiter {
public:
    TaskWaiter(std::shared_ptr<TaskResult<T>> result, TaskCore& task) : result(std::move(result)), task(task) {}
    TaskWaiter(const TaskWaiter&) = delete;
    ~TaskWaiter() { std::erase(result->waiting, &task); }
    bool await_ready() const { return result->done && !task.ended; }
    void await_suspend(std::coroutine_handle<>) {
        if (task.ended) return task.Cancel();
        task.waits = true;
        result->waiting.push_back(&task);
    }
    T await_resume() {
        task.waits = false;
        if (result->failure) {
            result->heard = true;
            std::rethrow_exception(result->failure);
        }
        if constexpr (!std::is_void_v<T>) {
            // The only one who still holds the result takes it, the others get copies.
            if constexpr (std::is_copy_constructible_v<T>) {
                if (result.use_count() > 1) return std::get<1>(result->value);
            }
            return std::get<1>(std::move(result->value));
        }
    }

private:
    std::shared_ptr<TaskResult<T>> result;
    TaskCore& task;
};

template <class T> struct TaskReturn {
    std::shared_ptr<TaskResult<T>> result = std::make_shared<TaskResult<T>>();
    template <class V> void return_value(V&& v) { result->value.template emplace<1>(std::forward<V>(v)); }
};
template <> struct TaskReturn<void> {
    std::shared_ptr<TaskResult<void>> result = std::make_shared<TaskResult<void>>();
    void return_void() {}
};

template <class T = void> class [[nodiscard]] Task;

template <class T> struct TaskPromise : TaskReturn<T> {
    TaskPromise() { this->result->frame = std::coroutine_handle<TaskPromise>::from_promise(*this); }
    template <class Self, class... Arguments>
        requires std::is_convertible_v<std::remove_cvref_t<Self>*, TaskOwner*>  // a lambda has no complete type yet
    explicit TaskPromise(Self&& self, Arguments&&...) : TaskPromise() {
        const_cast<std::remove_cvref_t<Self>&>(self).memberTasks.Add(this->result);
    }
    Task<T> get_return_object() { return Task<T>(this->result); }
    std::suspend_never initial_suspend() noexcept { return {}; }
    void unhandled_exception() {
        this->result->failure = std::current_exception();
        try {
            throw;
        } catch (const Cancelled&) {
            this->result->heard = true;
        } catch (...) {
        }
    }
    template <class Awaitable> auto await_transform(Awaitable&& awaitable) {
        return std::forward<Awaitable>(awaitable).Wait(*this->result);
    }

    struct Last {
        bool await_ready() noexcept { return false; }
        void await_suspend(std::coroutine_handle<TaskPromise> self) noexcept { self.promise().result->Leave(); }
        void await_resume() noexcept {}
    };
    Last final_suspend() noexcept { return {}; }
};

template <class T> class Task {
public:
    using promise_type = TaskPromise<T>;
    explicit Task(std::shared_ptr<TaskResult<T>> result) : result(std::move(result)) {}
    bool IsDone() const { return result->IsDone(); }
    // Start without waiting: the task goes on by itself, or until the bag is emptied.
    void Detach() {}
    void Detach(TaskBag& bag) { bag.Add(result); }
    TaskWaiter<T> Wait(TaskCore& task) const& { return {result, task}; }
    TaskWaiter<T> Wait(TaskCore& task) && { return {std::move(result), task}; }

private:
    std::shared_ptr<TaskResult<T>> result;
};

// A result that comes from outside the tasks: a callback, a signal, a timer. Copies are the same answer, and the first
// result counts. It may come when its waiter is long gone.
template <class T = void> class Answer {
public:
    template <class... V> void Give(V&&... value) const {
        if (result->IsDone()) return;
        if constexpr (!std::is_void_v<T>) result->value.template emplace<1>(std::forward<V>(value)...);
        result->Finish();
    }
    void Fail(std::exception_ptr why) const {
        if (!result->IsDone()) result->Finish(why);
    }
    TaskWaiter<T> Wait(TaskCore& task) const { return {result, task}; }
    // For who would answer but needs to know whether anyone still waits.
    std::weak_ptr<TaskResult<T>> Waiter() const { return result; }
    explicit Answer(std::shared_ptr<TaskResult<T>> waiter) : result(std::move(waiter)) {}
    Answer() = default;

private:
    std::shared_ptr<TaskResult<T>> result = std::make_shared<TaskResult<T>>();
};

// Waits for all of them, also when one fails; then passes the first failure on.
template <class T> Task<> All(std::vector<Task<T>> tasks) {
    std::exception_ptr first;
    for (const auto& task : tasks) {
        try {
            static_cast<void>(co_await task);
        } catch (...) {
            if (!first) first = std::current_exception();
        }
    }
    if (first) std::rethrow_exception(first);
}
template <class T> Task<> WithoutResult(Task<T> task) { static_cast<void>(co_await task); }
template <class... T> Task<> All(Task<T>... tasks) {
    return All(std::vector<Task<>>{WithoutResult(std::move(tasks))...});
}
