/*
 * Keeps two counts of pending work, the named requests of each type and the tasks under way, and
 * shows the spinner while either is open. Both are read once at the end of each frame. Requests
 * are paired by hand through show and hide, while a task counts for as long as its wrapping
 * coroutine runs.
 */
#include "LoadingSpinner.h"

#include "log.h"

#include <boost/core/demangle.hpp>

namespace {

QString NameOf(std::type_index type) { return QString::fromStdString(boost::core::demangle(type.name())); }

}  // namespace

LoadingSpinnerViewModel::LoadingSpinnerViewModel(MainLoop& loop)
    : polling(loop.FrameEnd.Subscribe([this] { visible = pendingTasks > 0 || !currentlyLoading.empty(); })) {}

void LoadingSpinnerViewModel::ShowSpinner(std::type_index requester) {
    ++currentlyLoading[NameOf(requester)];
    LogCurrentDict();
}

void LoadingSpinnerViewModel::HideSpinner(std::type_index requester) {
    const QString name = NameOf(requester);
    int* count = currentlyLoading.Find(name);
    if (!count) return Log.Warn("Attempted to hide spinner from unregistered object of type: " + name);
    // The name has to go with its last request, since only an empty dictionary lets the spinner
    // vanish. Two shows and one hide leave a count of 1.
    if (--*count < 1) currentlyLoading.erase(name);
    LogCurrentDict();
}

Task<> LoadingSpinnerViewModel::ShowSpinner(Task<> task, bool throwException) {
    const Pending pending(*this);
    try {
        co_await std::move(task);
    } catch (...) {
        LogFailure(std::current_exception());
        // Unless asked to throw, the caller goes on as if the task had succeeded.
        if (throwException) throw;
    }
}

Task<> LoadingSpinnerViewModel::ShowSpinner(std::vector<Task<>> tasks) { return ShowSpinner(All(std::move(tasks))); }

void LoadingSpinnerViewModel::LogFailure(const std::exception_ptr& failure) {
    try {
        std::rethrow_exception(failure);
    } catch (const Cancelled&) {  // its view is gone
    } catch (...) {
        Log.Error("Loading Spinner Task: " + MessageOf(failure));
        Log.Error(KindOf(failure));
    }
}

void LoadingSpinnerViewModel::LogCurrentDict() const {
    QString text = "Loading Spinner Waiting on:";
    if (currentlyLoading.empty()) text += "\n Nothing...";
    for (const auto& [name, count] : currentlyLoading) text += QString("\n - (%1): Count = %2").arg(name).arg(count);
    Log.Info(text);
}
