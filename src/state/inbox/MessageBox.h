// What the assistant manager's inbox and the news feed have in common: messages, and how many of each type are unread.
#pragma once

#include "core/BaseState.h"
#include "fields.h"

// Part of every message.
template <class MessageType, class MessagePriority>
struct BoxMessage {
    Reactive<QString> ID, Title, Description;
    Reactive<MessageType> Type;
    Reactive<MessagePriority> Priority;
    Reactive<bool> Read;
    Reactive<Moment> ReadAt = noMoment, CreatedAt = noMoment;
    // Whether the unread counters hold it. They forget the messages that the player has seen listed, read or not.
    bool Counted = false;
};

template <class Message>
struct MessageBox : BaseData {
    using MessageType = std::remove_cvref_t<decltype(std::declval<Message>().Type.Get())>;
    using Pointer = std::shared_ptr<Message>;

    Reactive<bool> initialised;  // the repository has finished loading
    Reactive<int> UnreadCountTotal;
    ReactiveSerialisableDictionary<MessageType, Reactive<int>> UnreadCount;  // for each type
    ReactiveSerialisableCollection<Pointer> Messages;

    MessageBox();
    void Reset();

    void AddMessage(const Pointer& message) { Insert(message, Messages.Count()); }
    void AddMessageToTop(const Pointer& message) { Insert(message, 0); }
    void AddMessages(const std::vector<Pointer>& messages);
    // In place of all others, the newest first, without a word on the list's streams.
    void SetMessages(const std::vector<Pointer>& messages);
    void SortByDate();
    void RemoveMessage(const Pointer& message);
    void ClearMessages();

    // Counts the unread messages anew.
    void RefreshReadCount();
    void IncrementUnreadCount(MessageType type, int amount);
    void DecrementUnreadCount(MessageType type, int amount);  // never below 0
    // None of them counts any longer, and they keep their read flags.
    void ResetUnreadCount();
    // The player has seen the list of all messages. They don't count again when the box is filled anew.
    void SeeAll();
    Reactive<Moment> SeenUntil = noMoment;
    // The player has seen the messages of this type: they are read now.
    void ResetUnreadCount(MessageType type, Moment now);

    FIELDS(Saving, initialised, UnreadCountTotal, UnreadCount, Messages)

private:
    void Insert(const Pointer& message, int index);
    void Count(Message& message);
    void SetUnreadCount(MessageType type, int count);
};

// Made-up messages for developers, unread and of this moment.
template <class Message>
struct MessageGenerator {
    using Type = decltype(Message().Type.Get());
    using Priority = decltype(Message().Priority.Get());

    static Type GetRandomMessageType();
    static std::shared_ptr<Message> CreateRandomMessage(Priority priority, Moment now) {
        return CreateRandomMessage(GetRandomMessageType(), priority, now);
    }
    static std::shared_ptr<Message> CreateRandomMessage(Type type, Priority priority, Moment now);
    // One that the game could send.
    static std::shared_ptr<Message> CreateSampleMessage(Moment now);
};
