/*
 * Exercises the inbox counters and the news feed. Messages enter through the add calls or
 * SetMessages, and the tests compare the counters per type and the total with what is in the list.
 * Counters and Read flags are separate: a reset can clear the counters with or without marking the
 * messages, so a removal must not count a message out twice. LogRecorder catches the text logged
 * for an id that is not there.
 */
#include "inbox/AssistantManagerState.h"
#include "inbox/NewsFeedState.h"
#include "testing.h"

using Type = AssistantManagerMessageType;

namespace {

const Moment now = FromUnixSeconds(1'700'000'000);

// Starts from a random message and then pins the fields the tests rely on: the id for lookups and
// CreatedAt for sorting. An hour of 12 puts the message twelve hours after the fixed moment.
std::shared_ptr<AssistantManagerMessage> Make(const char* id, Type type = Type::Squad, int hour = 0) {
    const auto message =
        AssistantManagerDataGenerator::CreateRandomMessage(type, AssistantManagerMessagePriority::Low, now);
    message->ID = QString(id);
    message->CreatedAt = now + std::chrono::hours(hour);
    return message;
}

}  // namespace

class InboxTest : public QObject {
    Q_OBJECT

private slots:
    void countsUnreadMessagesByType() {
        const LogRecorder log;
        AssistantManagerStateData inbox;
        inbox.AddMessage(Make("a"));
        inbox.AddMessage(Make("a"));  // there is one with this id
        inbox.AddMessageToTop(Make("b", Type::Transfers));
        inbox.AddMessage(Make("c", Type::Transfers));
        const auto read = Make("d");
        read->Read = true;
        inbox.AddMessage(read);
        // The second "a" is dropped, so a, b, c and d make four. As d arrives already read, three
        // count as unread.
        QCOMPARE(inbox.Messages.Count(), 4);
        QCOMPARE(inbox.Messages[0]->ID.Get(), "b");
        QCOMPARE(inbox.UnreadCountTotal.Get(), 3);

        // Given a type and a moment, the reset also marks that type's messages as read. b and c
        // go, so 3 becomes 1.
        inbox.ResetUnreadCount(Type::Transfers, now);
        QCOMPARE(inbox.UnreadCountTotal.Get(), 1);
        QVERIFY(inbox.GetMessageByID("c")->Read && !inbox.GetMessageByID("a")->Read);
        inbox.RemoveMessageByID("a");
        QCOMPARE(inbox.UnreadCountTotal.Get(), 0);
        QCOMPARE(inbox.UnreadCount[Type::Squad].Get(), 0);
        inbox.RemoveMessageByID("a");
        QVERIFY(log.Has("message not found"));
    }
    void messagesSeenTogetherNoLongerCount() {
        AssistantManagerStateData inbox;
        inbox.AddMessage(Make("old"));
        // Without arguments the counters are cleared but the message keeps Read at false.
        inbox.ResetUnreadCount();
        QVERIFY(!inbox.GetMessageByID("old")->Read);
        inbox.AddMessage(Make("new"));
        // "old" was already counted out by the reset, so removing it must not take one off for
        // "new", although its flag still says unread.
        inbox.RemoveMessageByID("old");
        QCOMPARE(inbox.UnreadCountTotal.Get(), 1);  // the badge of the new one stays
        inbox.DecrementUnreadCount(Type::Squad, 5);
        QCOMPARE(inbox.UnreadCountTotal.Get(), 0);
    }
    void anOpenTabMayEmptyItsCounterAtOnce() {
        AssistantManagerStateData inbox;
        // The handler resets the counter from inside its own notification, while AddMessage is
        // still running. The message has to be in the list by then, or the reset could not mark
        // it. The test for more than zero stops the handler from answering its own reset.
        const auto tab = inbox.UnreadCount.Find(Type::Squad)->Subscribe([&](int unread) {
            if (unread > 0) inbox.ResetUnreadCount(Type::Squad, now);
        });
        inbox.AddMessage(Make("a"));
        QCOMPARE(inbox.UnreadCountTotal.Get(), 0);
        QVERIFY(inbox.Messages[0]->Read);
    }
    void setsMessagesNewestFirstAndEmptiesThem() {
        AssistantManagerStateData inbox;
        inbox.initialised = true;
        inbox.SetMessages({Make("10", Type::Squad, 10), Make("12", Type::Match, 12), Make("11", Type::Squad, 11)});
        QCOMPARE(inbox.Messages[0]->ID.Get(), "12");
        QCOMPARE(inbox.Messages[2]->ID.Get(), "10");
        QCOMPARE(inbox.UnreadCount[Type::Squad].Get(), 2);
        inbox.Reset();
        QVERIFY(!inbox.initialised && inbox.Messages.IsEmpty());
        // Reset keeps the eight counter entries and brings them to zero, so a lookup by type still
        // finds one.
        QCOMPARE(inbox.UnreadCount.Count(), 8);
        QCOMPARE(inbox.UnreadCountTotal.Get(), 0);
    }
    void theFeedTakesAnItemTwice() {
        NewsFeedState state;
        state.GetData().initialised = true;
        const auto item = NewsFeedDataGenerator::CreateSampleMessage(now);
        // The feed does not compare ids, unlike AddMessage on the inbox: the same item twice gives
        // two entries and two unread.
        for (int i = 0; i < 2; ++i) state.GetData().AddMessageToTop(item);
        QCOMPARE(state.GetNews().size(), 2);
        QCOMPARE(state.GetData().UnreadCountTotal.Get(), 2);
        QCOMPARE(state.GetNewsByType(item->Type).size(), 2);
        QVERIFY(state.GetNewsByType(NewsFeedMessageType::Players).empty());
        state.ResetData();
        // ResetData leaves initialised at true here, whereas Reset on the inbox clears it.
        QVERIFY(state.GetData().initialised && state.GetNews().empty());
    }
    void readsAsText() {
        const auto message = Make("a");
        // With chained QString::arg calls, a later value would land in the %1 of the title.
        message->Title = QString("50 %1");  // a text may look like a place to fill in
        QVERIFY(message->ToString().startsWith(
            "ID: a\nType: Squad\nTitle: 50 %1\nDesc: This is a test message.\nPriority: Low\n"
            "Read: False\nReadAt: "));
    }
};
TEST_CLASS(InboxTest);
#include "InboxTest.moc"
