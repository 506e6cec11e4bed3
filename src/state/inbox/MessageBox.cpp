/*
 * Keeps a list of messages and the counters of the unread ones in step. Adding a message and
 * recounting the list both end in Count, which decides whether a message counts and marks it as
 * Counted. Removal looks at that mark, so a message is taken off the counters only if it was put
 * on them. SeenUntil survives Reset and ClearMessages, which is why old messages that are loaded
 * again stay uncounted.
 */
#include "core/lists.h"
#include "inbox/AssistantManagerState.h"
#include "inbox/NewsFeedState.h"
#include "log.h"

template <class Message>
MessageBox<Message>::MessageBox() {
    // Every type needs its entry from the start, because SetUnreadCount uses the result of Find
    // without a check.
    for (const auto type : EnumValues<MessageType>()) UnreadCount.Add(type, 0);
}

template <class Message>
void MessageBox<Message>::Reset() {
    // Comes before the clearing, since the Counted marks are taken off by walking the list.
    ResetUnreadCount();
    Messages.Clear();
}

template <class Message>
void MessageBox<Message>::AddMessages(const std::vector<Pointer>& messages) {
    for (const auto& message : messages) AddMessage(message);
}

template <class Message>
void MessageBox<Message>::SetMessages(const std::vector<Pointer>& messages) {
    Messages.Edit([&](auto& list) { list = messages; });
    SortByDate();
    // Starts from zero, so a message that still carries a Counted mark from before is not counted
    // twice.
    RefreshReadCount();
}

template <class Message>
void MessageBox<Message>::SortByDate() {
    Messages.Edit([](auto& list) {
        // Messages of the same moment keep their order, because the sort is stable.
        std::ranges::stable_sort(list, std::greater(), [](const auto& message) { return message->CreatedAt.Get(); });
    });
}

template <class Message>
void MessageBox<Message>::RemoveMessage(const Pointer& message) {
    const auto removed = message;  // the argument may be the list's own
    if (!Messages.Remove(removed)) return EngineLog.Info("message not found");
    // After SeeAll a message can be unread and yet not Counted; removing it must leave the
    // counters alone.
    if (!removed->Read && removed->Counted) DecrementUnreadCount(removed->Type, 1);
    removed->Counted = false;
}

template <class Message>
void MessageBox<Message>::ClearMessages() {
    Messages.Clear();
    ResetUnreadCount();
}

template <class Message>
void MessageBox<Message>::RefreshReadCount() {
    ResetUnreadCount();
    // Walks a copy, since writing a counter can wake observers that change the list.
    for (const auto& message : std::vector(Messages.list())) Count(*message);
}

template <class Message>
void MessageBox<Message>::IncrementUnreadCount(MessageType type, int amount) {
    SetUnreadCount(type, UnreadCount[type] + amount);
}

template <class Message>
void MessageBox<Message>::DecrementUnreadCount(MessageType type, int amount) {
    SetUnreadCount(type, std::max(0, UnreadCount[type] - amount));
}

template <class Message>
void MessageBox<Message>::SetUnreadCount(MessageType type, int count) {
    *UnreadCount.Find(type) = count;
    // Whoever observes the counter may have emptied it, so the total is summed up rather than changed by the
    // difference.
    int total = 0;
    for (const auto& [other, unread] : UnreadCount.list()) total += unread;
    UnreadCountTotal = total;
}

template <class Message>
void MessageBox<Message>::ResetUnreadCount() {
    for (const auto& message : Messages.list()) message->Counted = false;
    for (const auto type : EnumValues<MessageType>()) SetUnreadCount(type, 0);
}

template <class Message>
void MessageBox<Message>::SeeAll() {
    // Starting from the old value means the mark never moves back, and an empty list leaves it as
    // it was.
    Moment newest = SeenUntil;
    for (const auto& message : Messages.list()) newest = std::max(newest, message->CreatedAt.Get());
    SeenUntil = newest;
    ResetUnreadCount();
}

template <class Message>
void MessageBox<Message>::ResetUnreadCount(MessageType type, Moment now) {
    SetUnreadCount(type, 0);
    for (const auto& message : std::vector(Messages.list())) {
        if (message->Type != type) continue;
        message->Counted = false;
        message->Read = true;
        message->ReadAt = now;
    }
}

template <class Message>
void MessageBox<Message>::Insert(const Pointer& message, int index) {
    // A duplicate is dropped silently: the message already held and the counters stay as they are.
    if (Message::isUnique && lists::FirstWith(Messages, &Message::ID, message->ID.Get())) return;
    Messages.Add(message, index);
    Count(*message);
}

template <class Message>
void MessageBox<Message>::Count(Message& message) {
    const Moment seen = SeenUntil;
    // With noMoment nothing has been seen yet, so every unread message counts. Otherwise one
    // created exactly at SeenUntil is taken as seen.
    if (message.Read || (seen != noMoment && message.CreatedAt.Get() <= seen)) return;
    message.Counted = true;
    IncrementUnreadCount(message.Type, 1);
}

// The member bodies are in this .cpp, so a further message type needs its own line here or it
// won't link.
template struct MessageBox<AssistantManagerMessage>;
template struct MessageBox<NewsFeedMessage>;
