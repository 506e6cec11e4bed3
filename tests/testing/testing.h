// What tests need to play the game by hand: time, frames, waiting and the log.
#pragma once

#include "log.h"
#include "main_loop.h"

#include <QTemporaryDir>
#include <QtTest>

// Registers a test class; the program runs the one whose name it is given, or all.
//
//   class TaskTest : public QObject { Q_OBJECT private slots: ... };
//   TEST_CLASS(TaskTest)
//   #include "TaskTest.moc"
struct TestClass {
    const char* name;
    std::function<std::unique_ptr<QObject>()> make;
};
std::vector<TestClass>& TestClasses();
#define TEST_CLASS(Class)                                                                                      \
    static const bool registered##Class = [] {                                                                 \
        TestClasses().push_back({#Class, [] { return std::unique_ptr<QObject>(std::make_unique<Class>()); }}); \
        return true;                                                                                           \
    }()

// Handles events and steps frames until the condition holds. No test sleeps or waits in another way. False after a
// minute without it. Frames follow each other as fast as they can, or as in life, where what moves is watched.
enum class Pace { Fast, AsInLife };
bool WaitUntil(MainLoop& loop, const std::function<bool()>& holds, Pace pace = Pace::Fast);
#define WAIT_UNTIL(loop, condition) \
    QVERIFY2(WaitUntil(loop, [&] { return bool(condition); }), "waited in vain for " #condition)

// The result of a task that needs frames or the network to end; its failure is thrown.
template <class T> T Await(MainLoop& loop, Task<T> task) {
    if (!WaitUntil(loop, [&] { return task.IsDone(); })) throw std::runtime_error("the task did not end");
    struct Taker {
        static Task<> Take(Task<T> task, std::optional<std::conditional_t<std::is_void_v<T>, bool, T>>* result,
                           std::exception_ptr* failure) {
            try {
                if constexpr (std::is_void_v<T>)
                    co_await std::move(task), *result = true;
                else
                    *result = co_await std::move(task);
            } catch (...) {
                *failure = std::current_exception();
            }
        }
    };
    std::optional<std::conditional_t<std::is_void_v<T>, bool, T>> result;
    std::exception_ptr failure;
    Taker::Take(std::move(task), &result, &failure).Detach();
    if (failure) std::rethrow_exception(failure);
    if constexpr (!std::is_void_v<T>) return std::move(*result);
}

// Why the task failed; nothing when it did not.
template <class T> QString FailureOf(MainLoop& loop, Task<T> task) {
    try {
        Await(loop, WithoutResult(std::move(task)));
        return {};
    } catch (const std::exception& failure) {
        return failure.what();
    }
}

// Keeps what is logged while it lives, and keeps it off the screen. Of a test that has failed it tells the errors.
class LogRecorder {
public:
    LogRecorder();
    ~LogRecorder();
    bool Has(const QString& text) const;
    int Count(const QString& text) const;
    int Count(LogLevel level) const;
    QStringList Texts() const;

private:
    mutable std::mutex guard;
    std::vector<Logger::Line> lines;
    Subscription output;
};

// An object with member tasks outside any scope: they end before it does.
template <class T, class... Arguments> std::shared_ptr<T> MakeOwner(Arguments&&... arguments) {
    return std::shared_ptr<T>(new T(std::forward<Arguments>(arguments)...), [](T* object) {
        if constexpr (requires { object->EndTasks(); }) object->EndTasks();
        delete object;
    });
}
