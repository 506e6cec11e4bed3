// The news of the game world, the newest first.
#pragma once

#include "inbox/MessageBox.h"

// MessageBox makes one unread counter for each of these, so a new type needs no further setup
// there.
NAMED_ENUM(NewsFeedMessageType, int, General = 0, Transfers = 1, Competitions = 2, Players = 3, Facilities = 4);
// The unread counters go by Type alone and take no notice of this.
NAMED_ENUM(NewsFeedMessageSubType, int, None = 0, TransfersBought = 1, TransfersSold = 2);
NAMED_ENUM(NewsFeedMessagePriority, int, Low = 0, Medium = 1, High = 2);

struct NewsFeedMessage : BoxMessage<NewsFeedMessageType, NewsFeedMessagePriority> {
    // With false, Insert lets a second message with the same id in and counts it separately.
    static constexpr bool isUnique = false;

    Reactive<bool> Resolved;  // the names are filled in for $PLAYERNAME$ and $USERNAME$
    Reactive<NewsFeedMessageSubType> SubType;
    Reactive<int> PlayerID;
    Reactive<QString> ClubID, UserID;
    Reactive<qint64> TransferValue;

    QString ToString() const;  // for developers

    // Counted is not among them; the box works it out anew whenever it recounts.
    FIELDS(Resolved, ID, Title, Description, Type, SubType, Priority, Read, ReadAt, CreatedAt, PlayerID, ClubID, UserID,
           TransferValue)
};

using NewsFeedStateData = MessageBox<NewsFeedMessage>;

class NewsFeedState : public State<NewsFeedStateData> {
public:
    void ResetData() override { data.Reset(); }
    // This is the live list, not a copy: adding or removing messages while walking it breaks the
    // loop.
    const std::vector<std::shared_ptr<NewsFeedMessage>>& GetNews() const { return data.Messages.list(); }
    std::vector<std::shared_ptr<NewsFeedMessage>> GetNewsByType(NewsFeedMessageType type) const;
};

using NewsFeedDataGenerator = MessageGenerator<NewsFeedMessage>;
