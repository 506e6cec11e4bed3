// The assistant manager's inbox: what the squad, the market and the facilities ask of the player.
#pragma once

#include "ViewIds.h"
#include "inbox/MessageBox.h"

#include <any>

NAMED_ENUM(AssistantManagerMessageType, int, Facilities = 0, Finances = 1, Squad = 2, Transfers = 3, Achievement = 4,
           Generic = 5, Match = 6, None = 7);
NAMED_ENUM(AssistantManagerMessagePriority, int, Low = 0, Medium = 1, High = 2, ForcedTop = 3);

struct AssistantManagerMessage : BoxMessage<AssistantManagerMessageType, AssistantManagerMessagePriority> {
    static constexpr bool isUnique = true;  // an id that the inbox has is not added again

    // What its action opens: a screen, a modal or nothing.
    Reactive<UIConstants::ScreenViewID> NavigatesToScreenID = UIConstants::ScreenViewID::None;
    Reactive<UIConstants::ModalViewID> NavigatesToModalID = UIConstants::ModalViewID::None;
    std::any screenData;  // handed to it
    Reactive<int> playerID;

    QString ToString() const;  // for developers

    FIELDS(ID, Title, Description, Type, NavigatesToScreenID, NavigatesToModalID, Priority, Read, ReadAt, CreatedAt,
           playerID)
};

struct AssistantManagerStateData : MessageBox<AssistantManagerMessage> {
    void Reset();
    bool ContainsMessageWithID(const QString& id) const { return GetMessageByID(id) != nullptr; }
    std::shared_ptr<AssistantManagerMessage> GetMessageByID(const QString& id) const;
    void RemoveMessageByID(const QString& id) { RemoveMessage(GetMessageByID(id)); }
};

class AssistantManagerState : public State<AssistantManagerStateData> {
public:
    void ResetData() override { data.Reset(); }
    // For developers.
    void GenerateMessage(Moment now);
    void GenerateSampleMessage(Moment now);
};

using AssistantManagerDataGenerator = MessageGenerator<AssistantManagerMessage>;
