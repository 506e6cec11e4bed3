/*
 * Checks the order of work within a frame of MainLoop, and what pausing, deletion and cancelling
 * do to work that waits. Most tests drive the frames by hand with Step, passing the seconds where
 * time matters, so they do not depend on the real clock; the last lets a FrameSource drive them.
 */
#include "testing.h"

#include <QAbstractAnimation>

class MainLoopTest : public QObject {
    Q_OBJECT

private slots:
    void aFrameRunsInItsOrder() {
        MainLoop loop;
        QStringList order;
        const auto a = loop.Update.Subscribe([&] { order << "update"; });
        const auto b = loop.LateUpdate.Subscribe([&] { order << "late"; });
        // Static functions with pointer parameters, because a coroutine copies its parameters into
        // its frame, whereas a lambda's captures would die with the lambda.
        struct Waits {
            static Task<> Next(MainLoop* loop, QStringList* order) {
                co_await loop->NextFrame();
                *order << "next";
            }
            static Task<> End(MainLoop* loop, QStringList* order) {
                co_await loop->EndOfFrame();
                *order << "end";
            }
        };
        // End is started before Next, yet "next" comes first: the phase of the frame decides, not
        // the order of starting.
        Waits::End(&loop, &order).Detach();
        Waits::Next(&loop, &order).Detach();
        loop.Post([&] {
            order << "posted";
            // Work posted by posted work waits for the next frame, so "later" is entry 6, after
            // the six of the first frame.
            loop.Post([&] { order << "later"; });
            // The exception is logged and does not keep "posted 2" or the rest of the frame from
            // running.
            throw std::runtime_error("bad step");
        });
        loop.Post([&] { order << "posted 2"; });
        const LogRecorder log;
        loop.Step();
        QCOMPARE(order, (QStringList{"posted", "posted 2", "update", "next", "late", "end"}));
        QVERIFY(log.Has("bad step"));
        loop.Step();
        QCOMPARE(order[6], "later");
    }
    void aPausedLoopCatchesNothingUp() {
        MainLoop loop;
        struct Waits {
            static Task<> Second(MainLoop* loop) { co_await loop->Delay(std::chrono::seconds(1)); }
        };
        const auto second = Waits::Second(&loop);
        loop.Pause();
        // These five seconds must not count towards the delay of one second; the two halves after
        // Resume do.
        loop.Step(5);
        loop.Resume();
        loop.Step(0.5);
        QVERIFY(!second.IsDone());
        loop.Step(0.5);
        QVERIFY(second.IsDone());
    }
    void whatHasGoneHearsOfNothingMore() {
        MainLoop loop;
        const QPointer<QObject> gone = new QObject;
        bool isThere = true;
        // The deferred deletion is carried out before the next posted call, within the same step.
        loop.Post([&] { gone->deleteLater(); });
        loop.Post([&] { isThere = !gone.isNull(); });
        loop.Step();
        QVERIFY(!isThere);
    }
    void aConditionIsDroppedWithItsWaiter() {
        MainLoop loop;
        int tests = 0;
        struct Waits {
            static Task<> Hold(MainLoop* loop, int* tests) {
                // The condition would need six tests to hold. It is tested once in the first step,
                // then the bag's end drops it, so the second step leaves the count at 1.
                co_await loop->Until([tests] { return ++*tests > 5; });
            }
        };
        {
            TaskBag shown;
            Waits::Hold(&loop, &tests).Detach(shown);
            loop.Step();
        }
        loop.Step();
        QCOMPARE(tests, 1);
    }
    // As long as an animation runs, a graphics card draws the window again and again.
    void framesNeedNoAnimation() {
        QAnimationDriver driver;
        driver.install();
        MainLoop loop;
        const FrameSource frames(loop);
        QTRY_VERIFY(loop.FrameCount() > 2);
        QVERIFY(!driver.isRunning());
    }
};
TEST_CLASS(MainLoopTest);
#include "MainLoopTest.moc"
