/*
 * Builds a feed message from a piece of the server's news, for transfers and new managers. The
 * texts are localised at once, but with placeholders where the names belong, so that no name has
 * to be loaded here. NewsFeedHandler searches for the same placeholders later. For a new manager
 * the club is loaded in the background while the message is already returned.
 */
#include "inbox/NewsFeedItemDataMapper.h"

#include "clubs/ClubData.h"
#include "random.h"

// The values run on from 101, so PlayerBought is 102 and NewManager 103. The range check in
// Populate relies on them being consecutive.
enum NewsCategory { PlayerSold = 101, PlayerBought, NewManager };
// These must match the strings in NewsFeedHandler letter for letter, or the placeholders would
// stay visible in the news.
static constexpr char playerName[] = "$PLAYERNAME$", clubName[] = "$CLUBNAME$", userName[] = "$USERNAME$";

std::shared_ptr<NewsFeedMessage> NewsFeedItemDataMapper::Populate(const ServerTypes::NewsItem& item) {
    // Categories such as 100 or 104 yield null, which callers have to skip.
    if (item.Category < PlayerSold || item.Category > NewManager) return nullptr;
    const auto about = item.Content.value().MetaData.value();
    auto message = std::make_shared<NewsFeedMessage>();
    message->ID = NewId();
    message->Priority = NewsFeedMessagePriority::Medium;
    message->CreatedAt = FromUnixSeconds(item.TimeStamp);
    message->ClubID = about.ClubID;
    message->TransferValue = about.TransferValue;
    if (item.Category == NewManager) {
        message->Type = NewsFeedMessageType::General;
        message->UserID = about.userId;
        message->Title = texts.LocalizeAsync("news-message-new-manager", "ClubName", clubName);
        message->Description =
            texts.LocalizeAsync("news-message-taken-over", {{"ClubName", clubName}, {"UserName", userName}});
        LoadClub(about.ClubID).Detach();
    } else {
        message->PlayerID = about.PlayerID;
        DescribeTransfer(*message, item.Category == PlayerSold);
    }
    return message;
}

// Reads the transfer value from the message, so Populate must have set it before.
void NewsFeedItemDataMapper::DescribeTransfer(NewsFeedMessage& message, bool sold) {
    message.Type = NewsFeedMessageType::Transfers;
    message.SubType = sold ? NewsFeedMessageSubType::TransfersSold : NewsFeedMessageSubType::TransfersBought;
    message.Title = texts.LocalizeAsync("news-message-player-bought", "PlayerName", playerName);
    message.Description =
        texts.LocalizeAsync(sold ? "news-message-club-have-sold" : "news-message-club-have-bought",
                            {{"ClubName", clubName},
                             {"PlayerName", playerName},
                             {"TransferValue", money.GetValueText(static_cast<double>(message.TransferValue))}});
}

Task<> NewsFeedItemDataMapper::LoadClub(QString clubId) {
    // The player's own club is left as it is.
    if (const auto own = clubs.GetUsersClub(); own && own->ClubID.Get() == clubId) co_return;
    // The club comes first; squad, name, badge and kits are then requested side by side, with
    // nobody waiting for them.
    co_await clubs.Get(clubId);
    clubs.GetSquad(clubId, false).Detach();
    clubs.GetName(clubId).Detach();
    clubs.GetBadge(clubId, {}).Detach();
    clubs.GetKits(clubId, {}).Detach();
}
