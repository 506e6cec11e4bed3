/*
 * Turns seconds into localised text or digits, and runs a timer that shows both. While it ticks,
 * end is what counts; while it stands still, left is. Pause turns end into left, and Resume turns
 * left into a new end. As the time left is read from the clock and not summed up from updates,
 * missed updates cost nothing.
 */
#include "CountdownTimer.h"

namespace {
constexpr double hurry = 10;  // seconds
}

// Works in whole milliseconds. 183840 seconds give 2 days, 51 % 24 = 3 hours and 3064 % 60 = 4
// minutes. From a week on, minutes are left out.
QString CountdownText(double seconds, ILocalizer& texts) {
    const auto total = std::llround(std::max(0.0, seconds) * 1000);
    const auto days = total / 86400000;
    const auto part = [&](const char* unit, qint64 number) {
        return texts.LocalizeAsync(unit, "number", number) + ' ';
    };
    QString text;
    if (days >= 7) text += part("countdown-weeks", days / 7);
    if (seconds > 86400) text += part("countdown-days", days % 7);
    text += part("countdown-hours", total / 3600000 % 24);
    if (days < 7) text += part("countdown-minutes", total / 60000 % 60);
    if (seconds < 86400) text += part("countdown-seconds", total / 1000 % 60).trimmed();
    return text;
}

QString CountdownDigits(double seconds, ILocalizer& texts) {
    const auto total = std::llround(std::max(0.0, seconds) * 1000);
    const auto part = [&](qint64 unit, qint64 limit, int digits = 2) {
        return QString("%1").arg(total / unit % limit, digits, 10, QChar('0'));
    };
    if (seconds <= hurry) return part(1000, 60) + ':' + part(1, 1000, 3);
    const auto days = total / 86400000;
    QString text;
    if (days >= 7) text += texts.LocalizeAsync("countdown-weeks", "number", days / 7) + ' ';
    if (seconds > 86400)
        text += (days % 7 ? texts.LocalizeAsync("countdown-days", "number", days % 7) : QString()) + ' ';
    return text + part(3600000, 24) + ':' + part(60000, 60) + ':' + part(1000, 60);
}

QString CountdownMinutes(double seconds, ILocalizer& texts) {
    if (seconds <= hurry) return CountdownDigits(seconds, texts);
    // Cuts the fraction off: 5405.9 gives 90 and 5, so "90:05".
    const auto whole = static_cast<qint64>(seconds);
    return QString("%1:%2").arg(whole / 60, 2, 10, QChar('0')).arg(whole % 60, 2, 10, QChar('0'));
}

void CountdownTimer::StartCountdown(Moment next) {
    SetEndTime(next);
    Resume();
}

void CountdownTimer::StartCountdown(double seconds) {
    // Comes first because Pause overwrites left, and because Resume does nothing while the timer
    // ticks.
    Pause();
    left = seconds;
    Resume();
}

// Sets both values, so it works whether the timer ticks or stands still.
void CountdownTimer::SetEndTime(Moment next) {
    end = next;
    left = std::chrono::duration<double>(end - clock.Now()).count();
}

double CountdownTimer::CountdownRemainingSeconds() const {
    return ticking ? std::chrono::duration<double>(end - clock.Now()).count() : left;
}

void CountdownTimer::Pause() {
    left = CountdownRemainingSeconds();
    ticking = nullptr;
}

void CountdownTimer::Resume() {
    if (ticking) return;
    end = clock.Now() + std::chrono::duration_cast<Span>(std::chrono::duration<double>(left));
    nextChange = {};
    ticking = loop.Update.Subscribe([this] { Tick(); });
}

void CountdownTimer::Tick() {
    const Moment now = clock.Now();
    if (now < nextChange) return;
    const double seconds = CountdownRemainingSeconds();
    // In the last ten seconds each update is shown, for the thousandths. Before that, the next one
    // is due a clock step after the next whole second: with 12.3 seconds left, in 0.3 seconds and
    // a step.
    nextChange = seconds <= hurry ? now : now + (end - now) % std::chrono::seconds(1) + Span(1);
    SetTimer(seconds);
    if (seconds > 0) return;
    // Has to come before the event, or it would stop a countdown that a listener has just started.
    Pause();
    OnCountdownFinished.Raise();
}

void CountdownTimer::SetTimer(double seconds) {
    text = CountdownText(seconds, texts);
    digits = countsMinutes ? CountdownMinutes(seconds, texts) : CountdownDigits(seconds, texts);
    isLastSeconds = seconds <= hurry;
}
