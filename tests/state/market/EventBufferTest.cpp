/*
 * Runs queued and timed actions of EventBuffer on a hand-stepped main loop with a clock that the
 * tests set. Queued actions follow one another in order, while timed ones are kept by id until the
 * clock reaches their moment. An action that throws must not stop those after it.
 */
#include "market/EventBuffer.h"
#include "testing.h"

class EventBufferTest : public QObject {
    Q_OBJECT

    MainLoop loop;
    SetClock clock{FromUnixSeconds(1000)};

private slots:
    void actionsRunOneAtATimeAlsoAfterAFailure() {
        const LogRecorder log;
        const auto buffer = MakeOwner<EventBuffer>(loop, clock);
        std::vector<int> ran;
        buffer->AddEvent([&] { ran.push_back(1); });
        buffer->AddEvent([] { throw std::runtime_error("no luck"); });
        buffer->AddEvent([&] {
            ran.push_back(3);
            buffer->AddEvent([&] { ran.push_back(4); });
        });
        // The first action runs inside AddEvent, before the loop has made a step; the others wait
        // for the loop.
        QCOMPARE(ran, std::vector{1});
        WAIT_UNTIL(loop, ran.size() == 3);
        QCOMPARE(ran, (std::vector{1, 3, 4}));
        QVERIFY(log.Has("[EventBuffer] std::runtime_error: no luck"));
    }
    void timedActionsRunOnceWhenTheyAreDue() {
        const auto buffer = MakeOwner<EventBuffer>(loop, clock);
        QStringList ran;
        const auto later = clock.now + std::chrono::seconds(1);
        buffer->AddTimeEvent("fails", clock.now, [] { throw std::runtime_error("no luck"); });
        buffer->AddTimeEvent("a", later, [&] { ran << "replaced"; });
        buffer->AddTimeEvent("a", later, [&] {
            ran << "a";
            // The id is used again while its own action runs, so clearing up afterwards must not
            // remove the new entry.
            buffer->AddTimeEvent("a", later, [&] { ran << "a again"; });
        });
        buffer->AddTimeEvent("b", later, [&] { ran << "b"; });
        buffer->RemoveTimeEventWithID("b");
        buffer->RemoveTimeEventWithID("unknown");
        for (int i = 0; i < 5; ++i) loop.Step();
        QVERIFY(ran.isEmpty());
        clock.now = later;
        // The dictionary also empties of "fails", so a throwing action is dropped and not tried
        // again for ever.
        WAIT_UNTIL(loop, buffer->TimeEventsDict().empty());
        QCOMPARE(ran, (QStringList{"a", "a again"}));
    }
};
TEST_CLASS(EventBufferTest);
#include "EventBufferTest.moc"
