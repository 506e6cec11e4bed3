/*
 * Hands single vibrations to the IVibrator and repeats them in a coroutine on the main loop. The
 * two flags tell apart whether an interval is wanted and whether the loop of an earlier one has
 * ended.
 */
#include "VibrationService.h"

#include "log.h"

#include <QGuiApplication>
#include <QWindow>

void WindowAlert::Vibrate() {
    for (QWindow* window : QGuiApplication::topLevelWindows()) window->alert(500);
}

void VibrationService::Vibrate() {
    if (!CanVibrate) return;
    EngineLog.Debug("<color=lime>***VIBRATE***</color>");
    vibrator.Vibrate();
}

void VibrationService::StopInterval() {
    // Only the flag changes here. The loop in Repeat reads it after its current wait, so with an
    // interval of 1000 ms it may run on for that long.
    if (!std::exchange(isIntervalActive, false)) return;
    EngineLog.Debug("<color=lime>***STOP VIBRATE INTERVAL***</color>");
}

Task<> VibrationService::Repeat(std::chrono::milliseconds interval) {
    if (isIntervalActive) co_return;
    isIntervalActive = true;
    const auto turn = starts.Next();
    // A stopped interval first ends its last wait.
    co_await loop.Until([this] { return isFinished; });
    if (!isIntervalActive || !turn.IsLatest()) co_return;
    EngineLog.Debug("<color=lime>***START VIBRATE INTERVAL***</color>");
    isFinished = false;
    while (isIntervalActive) {
        Vibrate();
        co_await loop.Delay(interval);
    }
    isFinished = true;
}
