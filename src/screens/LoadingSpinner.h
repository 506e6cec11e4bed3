// The one loading spinner of the game: seen while anything is pending that the player has to wait for.
#pragma once

#include "main_loop.h"
#include "ordered_map.h"
#include "shown.h"

#include <QQmlEngine>
#include <typeindex>

class LoadingSpinnerViewModel : public QObject, public TaskOwner {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(bool, visible)    // as it stands at the end of a frame: what is over within one is never seen
    SHOWN(bool, departing)  // a Departure is under way

public:
    explicit LoadingSpinnerViewModel(MainLoop& loop);

    // Around a piece of work, with the type of whoever does it: ShowSpinner(typeid(*this)). Each call needs its Hide.
    void ShowSpinner(std::type_index requester);
    void HideSpinner(std::type_index requester);

    // While the tasks run. Their failures go to the log, and to the caller only where it asks for them.
    Task<> ShowSpinner(Task<> task, bool throwException = false);
    Task<> ShowSpinner(std::vector<Task<>> tasks);
    // Gives the result, or a default one after a failure.
    template <class T> Task<T> ShowSpinner(Task<T> task) {
        const Pending pending(*this);
        try {
            co_return co_await std::move(task);
        } catch (...) {
            LogFailure(std::current_exception());
        }
        co_return T();
    }

private:
    struct Pending {
        explicit Pending(LoadingSpinnerViewModel& spinner) : spinner(spinner) { ++spinner.pendingTasks; }
        Pending(const Pending&) = delete;
        ~Pending() { --spinner.pendingTasks; }
        LoadingSpinnerViewModel& spinner;
    };
    static void LogFailure(const std::exception_ptr& failure);
    void LogCurrentDict() const;

    friend class Departure;
    OrderedMap<QString, int> currentlyLoading;  // open requests of each type
    int pendingTasks = 0, departures = 0;
    Subscription polling;
};

// The way from one scene to the next: from the tap that asks for it until the new scene is there, nobody can touch the
// page that goes. The spinner lies above all else and sees to that.
class Departure {
public:
    explicit Departure(LoadingSpinnerViewModel& spinner) : spinner(spinner) { Count(1); }
    Departure(const Departure&) = delete;
    ~Departure() { Count(-1); }

private:
    void Count(int more) { spinner.departing = (spinner.departures += more) > 0; }
    LoadingSpinnerViewModel& spinner;
};
