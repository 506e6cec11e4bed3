/*
 * Checks who may end whom among coroutine tasks, their owners and their waiters, and where a
 * failure goes. Panel plays both service and screen: Fetch waits a frame and answers, and Show
 * waits for such an answer and stores it. The tests destroy panels, clear bags or let time run out
 * in between, then step the loop to see which work still finishes.
 */
#include "cancellation.h"
#include "one_at_a_time.h"
#include "reactive.h"
#include "scope.h"
#include "testing.h"

namespace {

const QString longText = "a text that lives on the heap, so that a sanitizer sees who touches it too late";

struct Panel : TaskOwner {
    MainLoop& loop;
    QString text = longText;
    std::function<void()> then;
    TaskBag shown;

    explicit Panel(MainLoop& loop) : loop(loop) {}
    Task<QString> Fetch(QString id) {
        co_await loop.NextFrame();
        // The empty piece of text adds nothing to the answer, but makes the coroutine touch its
        // panel after the wait.
        co_return id + text.left(0);
    }
    Task<> Show(Task<QString> fetched) {
        text = co_await fetched;
        if (then) then();
    }
    Task<> Refuse() {
        co_await loop.NextFrame();
        throw std::runtime_error("insufficient currency");
    }
};

}  // namespace

class TaskTest : public QObject {
    Q_OBJECT

    MainLoop loop;

private slots:
    void aWaiterMayDestroyTheNextWaiter() {
        auto source = MakeOwner<Panel>(loop), first = MakeOwner<Panel>(loop), second = MakeOwner<Panel>(loop);
        const auto fetched = source->Fetch(longText);
        first->Show(fetched).Detach();
        second->Show(fetched).Detach();
        // Both panels wait for the same task. The first to resume destroys the second, which must
        // then be skipped and not resumed.
        first->then = [&] { second.reset(); };
        loop.Step();
        QCOMPARE(first->text, longText);
        QVERIFY(!second);
    }
    void tasksEndWithTheirOwnerAndNotWithTheirWaiter() {
        auto service = MakeOwner<Panel>(loop), screen = MakeOwner<Panel>(loop);
        const auto fetched = service->Fetch(longText);
        screen->Show(fetched).Detach();
        // Ends the waiting Show, but the fetch belongs to the service and finishes all the same.
        screen.reset();
        loop.Step();
        QVERIFY(fetched.IsDone());
        const auto lost = service->Fetch("x");
        // Here the owner of the work itself goes, so whoever awaits it gets Cancelled.
        service.reset();
        QVERIFY_THROWS_EXCEPTION(Cancelled, Await(loop, lost));
    }
    void aFailureKeepsItsWordsAndIsReportedOnlyWhenNobodyHearsIt() {
        int lost = 0;
        // The handler is global, so the earlier one is kept and put back at the end.
        const auto before = std::exchange(onLostFailure, [&](std::exception_ptr) { ++lost; });
        auto panel = MakeOwner<Panel>(loop);
        try {
            // Await hears this failure and throws it on, so it is not reported as lost. The
            // detached Refuse below has no listener and is.
            Await(loop, All(panel->Refuse(), panel->Fetch("x")));
            QFAIL("the failure was swallowed");
        } catch (const std::runtime_error& error) {
            QCOMPARE(error.what(), "insufficient currency");
        }
        QCOMPARE(lost, 0);
        panel->Refuse().Detach();
        loop.Step();
        QCOMPARE(lost, 1);
        struct Work {
            static Task<> For(Answer<> late) { co_await late; }
        };
        const Answer<> late;
        // The time-out is a failure like any other: detached, it counts as the second lost one.
        Within(&loop, std::chrono::seconds(1), Work::For(late)).Detach();
        loop.Step(2);
        QCOMPARE(lost, 2);
        late.Give();
        onLostFailure = before;
    }
    void aBagEndsItsTasksAndGoesOn() {
        auto panel = MakeOwner<Panel>(loop);
        int shown = 0;
        panel->then = [&] { ++shown; };
        panel->Show(panel->Fetch("a")).Detach(panel->shown);
        // Clear ends the first Show but leaves the bag usable, so "b" alone is shown.
        panel->shown.Clear();
        panel->Show(panel->Fetch("b")).Detach(panel->shown);
        loop.Step();
        QCOMPARE(shown, 1);
        QCOMPARE(panel->text, "b");
    }
    void aTimeOutEndsTheWaitAndNotTheWork() {
        const Answer<int> late;
        struct Work {
            static Task<int> For(Answer<int> late) { co_return co_await late; }
        };
        const auto work = Work::For(late);
        QVERIFY_THROWS_EXCEPTION(TimedOut, Await(loop, Within(&loop, std::chrono::seconds(1), work)));
        // The same task went on waiting after the time-out, so a second wait for it gets the 7.
        late.Give(7);
        QCOMPARE(Await(loop, Within(&loop, std::chrono::seconds(1), work)), 7);
    }
    void turnsAndCancellations() {
        Turns turns;
        const auto first = turns.Next(), second = turns.Next();
        QVERIFY(!first.IsLatest() && second.IsLatest());
        // A turn that is not the latest may still be taken as long as no later one has been. Once
        // second is taken, first is refused.
        QVERIFY(first.Take() && second.Take() && !first.Take());
        const Cancellation one;
        int ended = 0;
        const auto listening = one.OnCancel([&] { ++ended; });
        one.Cancel();
        // A second Cancel calls nobody again. A callback added after the cancelling runs at once,
        // which makes 2.
        one.Cancel();
        static_cast<void>(one.OnCancel([&] { ++ended; }));
        QCOMPARE(ended, 2);
    }
};
TEST_CLASS(TaskTest);
#include "TaskTest.moc"
