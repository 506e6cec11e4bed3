/*
 * Asks the server for the news of the clubs in the player's league table and rebuilds the feed
 * from the answer. The table must be known before, since it supplies the club ids.
 */
#include "inbox/NewsFeedRepository.h"

#include "log.h"

#include <ranges>

Task<> NewsFeedRepository::Get() {
    const auto load = loads.Next();
    auto& feed = state.GetData();
    feed.initialised = false;
    feed.Reset();
    remembering = RememberSeen(feed, preferences, "NewsSeenUntil", user);
    const auto club = clubs.GetClubByID(user.GetUserId());
    // Without the club there is no league to ask about; the feed stays empty and not initialised.
    if (!club) co_return;
    std::vector<QString> ids;
    for (const auto& standing : leagues.GetData().Leagues[club->competitions.DomesticLeague.LeagueID]->LeagueStandings)
        ids.push_back(standing->ClubID);
    auto items = co_await Ask(ids);
    if (!load.IsLatest()) co_return;

    // The newest come first, so the cut drops the oldest.
    if (items.size() > GWDConstants::MaxMessagesCap) items.resize(GWDConstants::MaxMessagesCap);
    std::vector<std::shared_ptr<NewsFeedMessage>> messages;
    // The answer begins with the newest: of one second's news the latest stays on top, too.
    for (const auto& item : items | std::views::reverse)
        if (auto message = mapper.Populate(item)) messages.push_back(std::move(message));
    // Oldest first, because each message is put on top of the last. If the answer is C and B of
    // second 10 and A of second 9, reversing gives A, B, C and the stable sort keeps B before C,
    // so C ends on top. Without reversing, B would.
    std::ranges::stable_sort(messages, {}, [](const auto& message) { return message->CreatedAt.Get(); });
    feed.Reset();  // what came over the socket meanwhile is in the answer
    for (const auto& message : messages) feed.AddMessageToTop(message);
    feed.initialised = true;
}

Task<std::vector<ServerTypes::NewsItem>> NewsFeedRepository::Ask(std::vector<QString> clubIds) {
    try {
        co_return co_await service.GetNewsAndSubscribe(clubIds);
    } catch (const std::exception& failure) {
        Log.Error(QString("The news can't be loaded: %1").arg(failure.what()));
        throw;
    }
}
