// How the assistant manager words the news of players: several texts for each kind, so that the inbox doesn't repeat
// itself. The same news always reads the same.
#pragma once

#include "enum_names.h"

#include <vector>

// By the codes of the server's notifications.
NAMED_ENUM(AMMessageCategory, int, PlayerBought = 301, PlayerSoldAuction = 302, PlayerSoldQuickSell = 303,
           PlayerNotSoldAuction = 304, PlayerRetiring = 306, PlayerContractExpiring = 307, PlayerInjured = 308);

struct AMMessagesForCategory {
    AMMessageCategory messageCategory = AMMessageCategory::PlayerBought;
    QString title;
    std::vector<QString> messages;
};

struct AssistantManagerMessageSO {
    std::vector<AMMessagesForCategory> categoryMessages;  // keys of texts

    AssistantManagerMessageSO();
    // Both fail for a code that has no texts.
    QString GetTitle(int messageCode) const { return Of(messageCode).title; }
    QString GetMessage(int messageCode, int playerId, qint64 unixTime) const;

private:
    const AMMessagesForCategory& Of(int messageCode) const;
};
