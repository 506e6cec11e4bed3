/*
 * Animates the opacity and scale of items with Qt's property animations: fades that also switch
 * input on and off, tweens with a delay and an easing, and an endless pulse. A new fade or tween
 * first stops the one before it, so that two don't write the same property at once. Lengths come
 * in seconds and are turned into whole milliseconds.
 */
#include "helpers/Motion.h"

#include <QSequentialAnimationGroup>
#include <QTimer>
#include <numbers>

static int Milliseconds(double seconds) { return static_cast<int>(std::lround(seconds * 1000)); }

static void Fade(QQuickItem& item, double start, double end, double length, const std::function<void()>& over) {
    // Running fades are found by their object name, which must match the one set below. One
    // stopped before its end emits no finished signal, so its callback is not run.
    for (auto* running : item.findChildren<QPropertyAnimation*>("fade", Qt::FindDirectChildrenOnly)) running->stop();
    // Within 0.1 of the goal nothing is animated, and the callback runs before this function
    // returns.
    if (std::abs(item.opacity() - end) < 0.1) {
        item.setOpacity(end);
        return over();
    }
    // Takes no input while it fades; the callback of FadeIn enables it again.
    item.setEnabled(false);
    auto* fade = new QPropertyAnimation(&item, "opacity", &item);
    fade->setObjectName("fade");
    fade->setDuration(Milliseconds(length));
    fade->setStartValue(start);
    fade->setEndValue(end);
    QObject::connect(fade, &QAbstractAnimation::finished, &item, over);
    fade->start(QAbstractAnimation::DeleteWhenStopped);
}

void GWDExtensionMethods::FadeIn(QQuickItem& item, double length, bool startWithCurrentAlpha) {
    // Starting from the current opacity lets it take over from a fade-out halfway without a jump
    // to 0.
    Fade(item, startWithCurrentAlpha ? item.opacity() : 0, 1, length, [&item] { item.setEnabled(true); });
}

void GWDExtensionMethods::FadeOut(QQuickItem& item, double length, bool disableOnEnd,
                                  std::function<void()> onFadeOver) {
    Fade(item, 1, 0, length, [&item, disableOnEnd, onFadeOver = std::move(onFadeOver)] {
        item.setEnabled(false);
        if (disableOnEnd) item.setVisible(false);
        if (onFadeOver) onFadeOver();
    });
}

QEasingCurve TSTweener::Curve(Ease ease) {
    QEasingCurve smootherStep;
    switch (ease) {
        case Ease::SmootherStep:
            // Runs from 0 to 1 and is flat at both ends; halfway it gives 0.125 * 4 = 0.5.
            smootherStep.setCustomType([](qreal t) { return t * t * t * (t * (6 * t - 15) + 10); });
            return smootherStep;
        case Ease::EaseOutBack:
            return QEasingCurve::OutBack;
        case Ease::EaseOutElastic:
            return QEasingCurve::OutElastic;
        default:
            return QEasingCurve::Linear;
    }
}

void TSTweener::Start(Tween& tween, const char* property, double to, double duration, double delay, Ease ease) {
    if (tween) tween->stop();
    auto* change = new QPropertyAnimation(&item, property);
    change->setDuration(Milliseconds(duration));
    // Without a start value, the animation sets out from what the property holds once the delay is
    // over.
    change->setEndValue(to);
    change->setEasingCurve(Curve(ease));
    auto* delayed = new QSequentialAnimationGroup(this);
    delayed->addPause(Milliseconds(delay));
    // The group takes ownership, so deleting it when it stops deletes the animation too.
    delayed->addAnimation(change);
    tween = delayed;
    delayed->start(QAbstractAnimation::DeleteWhenStopped);
}

void TSTweener::Show(bool show, double duration, double delay, Ease ease) {
    // Drops an earlier call that still waits for the item to become visible, so the latest one
    // counts.
    disconnect(becomesVisible);
    if (item.isVisible()) return Start(alpha, "opacity", show ? 1 : 0, duration, delay, ease);
    becomesVisible =
        connect(&item, &QQuickItem::visibleChanged, this, [=, this] { Show(show, duration, delay, ease); });
    // Gives up after half a second. The copy of the connection keeps this timer from ending the
    // wait of a later call.
    QTimer::singleShot(500, this, [waiting = becomesVisible] { disconnect(waiting); });
}

void TSTweener::ScaleTo(double to, double duration, double delay, Ease ease) {
    Start(scale, "scale", to, duration, delay, ease);
}

void TSTweener::ScaleFromTo(double from, double to, double duration, double delay, Ease ease) {
    item.setScale(from);
    ScaleTo(to, duration, delay, ease);
}

UIPulsateTransform::UIPulsateTransform(QQuickItem& target, double pulsateSpeed, double maxScaleFactor,
                                       double minScaleFactor)
    : QObject(&target), target(target), originalScale(target.scale()), pulse(&target, "scale") {
    QEasingCurve wave;
    // Starts and ends at 0.5, so the loops join without a jump; the peak is at a quarter, the low
    // at three quarters.
    wave.setCustomType([](qreal t) { return 0.5 * std::sin(2 * std::numbers::pi * t) + 0.5; });
    pulse.setEasingCurve(wave);
    pulse.setStartValue(originalScale * minScaleFactor);
    pulse.setEndValue(originalScale * maxScaleFactor);
    // One full wave at pulsateSpeed radians per second: a speed of 2 takes 3142 ms.
    pulse.setDuration(Milliseconds(2 * std::numbers::pi / pulsateSpeed));
    pulse.setLoopCount(-1);
    pulse.start();
}

void UIPulsateTransform::StopPulsating() {
    // A second call must not overwrite a scale that was set after the first.
    if (pulse.state() == QAbstractAnimation::Stopped) return;
    pulse.stop();
    target.setScale(originalScale);
}
