/*
 * Builds a table of text keys for four kinds of news, then picks one of three wordings with a
 * generator seeded from the news itself.
 */
#include "inbox/AssistantManagerMessageSO.h"

#include "helpers/cRand.h"

#include <algorithm>
#include <stdexcept>

AssistantManagerMessageSO::AssistantManagerMessageSO() {
    const std::pair<AMMessageCategory, const char*> kinds[] = {
        {AMMessageCategory::PlayerBought, "player-bought"},
        {AMMessageCategory::PlayerSoldAuction, "player-sold-auction"},
        {AMMessageCategory::PlayerSoldQuickSell, "player-sold-quick-sell"},
        {AMMessageCategory::PlayerNotSoldAuction, "player-not-sold-auction"}};
    for (const auto& [category, name] : kinds) {
        const QString key = QString("assistant-manager-") + name;
        // Code 301 gets "assistant-manager-player-bought-title" and three texts that end in -1, -2
        // and -3.
        categoryMessages.push_back({category, key + "-title", {key + "-1", key + "-2", key + "-3"}});
    }
}

const AMMessagesForCategory& AssistantManagerMessageSO::Of(int messageCode) const {
    const auto found = std::ranges::find(categoryMessages, static_cast<AMMessageCategory>(messageCode),
                                         &AMMessagesForCategory::messageCategory);
    // Codes 306 to 308 are in the enum but have no entry, so they end here too.
    if (found == categoryMessages.end())
        throw std::out_of_range("the assistant manager has no words for " + std::to_string(messageCode));
    return *found;
}

QString AssistantManagerMessageSO::GetMessage(int messageCode, int playerId, qint64 unixTime) const {
    const auto& messages = Of(messageCode).messages;
    // Unsigned addition wraps where a signed one could overflow. Player 7 at time 1000 gives seed
    // 1007, whose first draw is 16924649; modulo 3 that is 2, the third text.
    const auto seed = static_cast<quint32>(playerId) + static_cast<quint32>(unixTime);
    return messages.empty() ? "Error" : cRand(static_cast<int>(seed)).list(messages);
}
