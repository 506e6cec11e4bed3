/*
 * Logs what ~TaskCore passes on: a failure that no waiter has heard.
 */
#include "task.h"

#include "log.h"

std::function<void(std::exception_ptr)> onLostFailure = [](const std::exception_ptr& failure) {
    Log.Error("A task failed that nobody waited for. " + Describe(failure));
};
