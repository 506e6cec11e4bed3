// Makes the assistant manager's messages: of the server's notifications about players, and of whatever else pages and
// repositories have to say.
#pragma once

#include "helpers/MonetaryFormatter.h"
#include "inbox/AssistantManagerMessageSO.h"
#include "inbox/AssistantManagerState.h"
#include "messages/ServerMessages.h"
#include "players/IPlayerRepository.h"
#include "random.h"

struct AssistantManagerNote {
    QString id = NewId();
    QString title, description;
    int playerID = 0;
    Moment creationTime = noMoment;
    AssistantManagerMessageType type = AssistantManagerMessageType::Transfers;
    AssistantManagerMessagePriority priority = AssistantManagerMessagePriority::High;
    // What it leads to, and what that is opened with.
    UIConstants::ScreenViewID screen = UIConstants::ScreenViewID::None;
    UIConstants::ModalViewID modal = UIConstants::ModalViewID::None;
    std::any screenData = {};
};

class AssistantManagerDataMapper : public TaskOwner {
public:
    AssistantManagerDataMapper(AssistantManagerState& state, const AssistantManagerMessageSO& wording,
                               const MonetaryFormatter& money, ILocalizer& texts, IPlayerRepository& players,
                               const Clock& clock)
        : state(state), wording(wording), money(money), texts(texts), players(players), clock(clock) {}

    // Adds the message once its player is known. Other notifications than those of players bought and sold make none.
    Task<> Populate(NotificationMessage notification);
    void ConstructMessage(const AssistantManagerNote& note);

private:
    AssistantManagerState& state;
    const AssistantManagerMessageSO& wording;
    const MonetaryFormatter& money;
    ILocalizer& texts;
    IPlayerRepository& players;
    const Clock& clock;
};
