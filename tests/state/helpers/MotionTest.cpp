/*
 * Runs fades, tweens, pulses and delayed actions on plain QQuickItems, with a MainLoop that the
 * tests drive themselves. A newer motion on the same property takes over from the older one, and a
 * finished fade calls back even if there was nothing left to fade. Durations of 5 seconds stand
 * for motions that must not be waited for: if one were not replaced, the checks after it would
 * fail.
 */
#include "helpers/Motion.h"

#include "helpers/CoroutineExecuter.h"
#include "testing.h"

using GWDExtensionMethods::FadeIn;
using GWDExtensionMethods::FadeOut;

class MotionTest : public QObject {
    Q_OBJECT
    MainLoop loop;

private slots:
    void fadesTakeTurnsAndAlwaysCallBack() {
        QQuickItem panel;
        int over = 0;
        FadeOut(panel, 0.05, true, [&] { ++over; });
        // The item is disabled as soon as the fade begins, so it takes no input while it is still
        // partly visible.
        QVERIFY(!panel.isEnabled());
        WAIT_UNTIL(loop, over == 1);
        QVERIFY(!panel.isVisible() && panel.opacity() == 0);
        FadeOut(panel, 5, false, [&] { ++over; });  // faded already
        // The callback came within the call itself, since the loop has not run in between.
        QCOMPARE(over, 2);

        panel.setVisible(true);
        FadeIn(panel, 5);
        // A fade of no length ends at once and overrides the five-second one just started.
        FadeIn(panel, 0);
        QCOMPARE(panel.opacity(), 1.);
        QVERIFY(panel.isEnabled());
        // From within the end of another fade, and while the item goes.
        auto gone = std::make_unique<QQuickItem>();
        FadeOut(*gone, 0.01, false, [&] {
            FadeIn(*gone, 5);
            ++over;
        });
        WAIT_UNTIL(loop, over == 3);
        gone.reset();
    }
    void tweensReplaceEachOther() {
        QQuickItem page, card(&page);
        auto& tweener = *new TSTweener(card);
        tweener.ScaleFromTo(0, 1, 5);
        QVERIFY(card.scale() < 0.5);
        tweener.ScaleTo(2, 0.02, 0.01, TSTweener::Ease::EaseOutElastic);
        // Opacity and scale are separate tracks, so this runs beside the scaling instead of
        // replacing it.
        tweener.Show(false, 0.02);
        WAIT_UNTIL(loop, card.scale() == 2 && card.opacity() == 0);
        card.setVisible(false);
        // On an invisible item the fade waits: opacity stays 0 until the item is visible again.
        tweener.Show(true);
        QCOMPARE(card.opacity(), 0.);
        card.setVisible(true);
        WAIT_UNTIL(loop, card.opacity() == 1);
        // The back and elastic curves are already past 1 at half time, so a value above the target
        // is expected there.
        const std::pair<TSTweener::Ease, double> halfway[] = {{TSTweener::Ease::Linear, 0.5},
                                                              {TSTweener::Ease::SmootherStep, 0.5},
                                                              {TSTweener::Ease::EaseOutBack, 1.0877},
                                                              {TSTweener::Ease::EaseOutElastic, 1.0156}};
        for (const auto& [ease, value] : halfway)
            QVERIFY(std::abs(TSTweener::EaseFunction(0.5, ease) - value) < 0.0001);
    }
    void aPulseLeavesTheItemAsItWas() {
        QQuickItem button;
        button.setScale(0.5);
        auto& pulse = *new UIPulsateTransform(button);
        WAIT_UNTIL(loop, button.scale() > 0.53);
        pulse.StopPulsating();
        // The scale from before the pulse returns at once, 0.5 here and not a fixed 1.
        QCOMPARE(button.scale(), 0.5);
    }
    void actionsRunLaterAndAgain() {
        int delayed = 0, rounds = 0;
        bool open = false;
        TaskBag bag;
        const auto executer = MakeOwner<CoroutineExecuter>(loop);
        // Even a delay of 0 waits for the next step of the loop.
        executer->Delay(0, [&] { ++delayed; }).Detach();
        executer->Interval([] { return 1.; }, [&] { ++rounds; }, [&] { return open; }).Detach(bag);
        QCOMPARE(delayed, 0);
        // Two seconds exceed the interval of one, so it is the closed condition that keeps rounds
        // at 0.
        loop.Step(2);
        QCOMPARE(delayed, 1);
        QCOMPARE(rounds, 0);
        open = true;
        for (int i = 0; i < 8; ++i) loop.Step(0.5);
        QVERIFY(rounds >= 2);
        // Clearing the bag ends the interval that was detached into it, so five more seconds add
        // no round.
        bag.Clear();
        const int before = rounds;
        loop.Step(5);
        QCOMPARE(rounds, before);
    }
};
TEST_CLASS(MotionTest);
#include "MotionTest.moc"
