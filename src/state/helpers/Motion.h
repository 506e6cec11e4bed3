// Movement that code gives to items: fades, tweens and a pulse. Times are in seconds. All of it ends with the item.
#pragma once

#include <QEasingCurve>
#include <QPointer>
#include <QPropertyAnimation>
#include <QQuickItem>
#include <functional>

// One fade at a time for each item. It can't be touched while it fades, nor when it has faded out.
namespace GWDExtensionMethods {

void FadeIn(QQuickItem& item, double length, bool startWithCurrentAlpha = false);
// Hides the item at the end if asked to. The callback comes also when there was nothing left to fade.
void FadeOut(QQuickItem& item, double length, bool disableOnEnd = false, std::function<void()> onFadeOver = {});

}  // namespace GWDExtensionMethods

// Eases an item's opacity and scale. A new tween takes the place of the one before. Made with new: the item owns it.
class TSTweener : public QObject {
public:
    enum class Ease { Linear, SmootherStep, EaseOutBack, EaseOutElastic };

    explicit TSTweener(QQuickItem& item) : QObject(&item), item(item) {}

    double Alpha() const { return item.opacity(); }
    void SetAlpha(double alpha) { item.setOpacity(alpha); }
    // Waits half a second at most for the item to be visible.
    void Show(bool show, double duration = 0, double delay = 0, Ease ease = Ease::SmootherStep);
    void ScaleTo(double scale, double duration = 0, double delay = 0, Ease ease = Ease::SmootherStep);
    void ScaleFromTo(double from, double to, double duration, double delay = 0, Ease ease = Ease::SmootherStep);

    static QEasingCurve Curve(Ease ease);
    static double EaseFunction(double t, Ease ease) { return Curve(ease).valueForProgress(t); }

private:
    using Tween = QPointer<QAbstractAnimation>;
    void Start(Tween& tween, const char* property, double to, double duration, double delay, Ease ease);

    QQuickItem& item;
    Tween alpha, scale;
    QMetaObject::Connection becomesVisible;
};

// Lets an item grow and shrink, to draw the eye. Starts at once. Made with new: the item owns it.
class UIPulsateTransform : public QObject {
public:
    explicit UIPulsateTransform(QQuickItem& target, double pulsateSpeed = 4, double maxScaleFactor = 1.1,
                                double minScaleFactor = 1);
    void StartPulsating() { pulse.start(); }
    void StopPulsating();  // back to its own size

private:
    QQuickItem& target;
    const double originalScale;
    QPropertyAnimation pulse;
};
