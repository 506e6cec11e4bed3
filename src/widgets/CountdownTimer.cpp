#include "CountdownTimer.h"

QString CountdownText(double seconds) {
    const auto total = std::llround(std::max(0.0, seconds) * 1000);
    const auto days = total / 86400000;
    QString text;
    if (days >= 7) text += QString("%1w ").arg(days / 7);
    if (seconds > 86400) text += QString("%1d ").arg(days % 7);
    text += QString("%1h ").arg(total / 3600000 % 24);
    if (days < 7) text += QString("%1m ").arg(total / 60000 % 60);
    if (seconds < 86400) text += QString("%1s").arg(total / 1000 % 60);
    return text;
}

QString CountdownDigits(double seconds, const QString& separator) {
    const auto total = static_cast<qint64>(std::max(0.0, seconds));
    const auto two = [](qint64 number) { return QString("%1").arg(number, 2, 10, QChar('0')); };
    return QStringList{two(std::min<qint64>(99, total / 3600)), two(total / 60 % 60), two(total % 60)}.join(separator);
}

void CountdownTimer::StartCountdown(Moment next) {
    SetEndTime(next);
    Resume();
}

void CountdownTimer::StartCountdown(double seconds) {
    Pause();
    left = seconds;
    Resume();
}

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
    nextChange = now + (end - now) % std::chrono::seconds(1) + Span(1);
    const double seconds = CountdownRemainingSeconds();
    SetTimer(seconds);
    if (seconds <= 0) Pause();
}

void CountdownTimer::SetTimer(double seconds) {
    text = CountdownText(seconds);
    digits = CountdownDigits(seconds);
    isLastSeconds = seconds <= 10;
}
