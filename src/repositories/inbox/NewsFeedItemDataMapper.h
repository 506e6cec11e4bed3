// Words a piece of the server's news. The names of player, club and manager are filled in when it is first shown.
#pragma once

#include "ServerNews.h"
#include "clubs/IClubRepository.h"
#include "helpers/MonetaryFormatter.h"
#include "inbox/NewsFeedState.h"

class NewsFeedItemDataMapper : public TaskOwner {
public:
    NewsFeedItemDataMapper(IClubRepository& clubs, ILocalizer& texts, const MonetaryFormatter& money)
        : clubs(clubs), texts(texts), money(money) {}

    // None for news that the game doesn't show. A club with a new manager is loaded meanwhile.
    std::shared_ptr<NewsFeedMessage> Populate(const ServerTypes::NewsItem& item);

private:
    void DescribeTransfer(NewsFeedMessage& message, bool sold);
    Task<> LoadClub(QString clubId);

    IClubRepository& clubs;
    ILocalizer& texts;
    const MonetaryFormatter& money;
};
