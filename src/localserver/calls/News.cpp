/*
 * Keeps the news of the clubs in a table and streams each item to the listeners as it happens. Who
 * joins the feeds is first signed up for the asked clubs and then gets the stored items, built by
 * the same function as the streamed ones, so the game reads both alike.
 */
#include "calls/News.h"

#include "calls/Notifications.h"

static constexpr int mostNews = 40;  // the game shows no more
// Of these are the caller's own, however long ago: from them the game tells whom the club has bought and sold.
static constexpr int ownNews = 20;

static json::value Item(const QString& club, Moment time, NewsCategory category, json::value metadata) {
    return {{"userID", club.toStdString()},
            {"ts", ToUnixSeconds(time)},
            {"cat", int(category)},
            {"content", {{"message", ""}, {"metadata", std::move(metadata)}}}};
}

// By the club's number, since its id changes with its manager and who follows it goes on listening.
static QString FeedOf(World& world, const QString& club) {
    // Where no club has this id, the id itself names the feed, so there is a channel in that case
    // too.
    return "news/" +
           world.db.Value<QString>("SELECT coalesce((SELECT number FROM clubs WHERE id = ?), ?)", club, club).value();
}

void TellNews(World& world, const QString& club, NewsCategory category, json::object about) {
    // Added before the metadata is stored and streamed, so both carry the club; a clubId from the
    // caller is overwritten.
    about["clubId"] = club.toStdString();
    const json::value metadata = std::move(about);
    world.db.Run("INSERT INTO news (club, time, category, metadata) VALUES (?, ?, ?, ?)", club, world.now, category,
                 metadata);
    Stream(world, FeedOf(world, club), 40, {{"message", Item(club, world.now, category, metadata)}});
}

namespace {
struct Clubs {
    std::vector<QString> users;
    template <class V> void Fields(V& v) { v("users", users); }
};
}  // namespace

static json::value JoinFeeds(Call& call, const Clubs& clubs) {
    for (const auto& club : clubs.users) call.Listen(FeedOf(call.world, club));
    json::array messages;
    // The inner query marks the caller's 20 newest items; these come first when the list is cut at
    // 40, and the outer one sorts what is left by time again. With 5 old items of his own and 100
    // newer ones of others, he gets his 5 and the newest 35. His own count only if his club is
    // among those asked for. Items of the same moment follow the order of their insertion, the
    // latest first.
    for (const auto& [club, time, category, metadata] : call.world.db.Rows<QString, Moment, NewsCategory, json::value>(
             "SELECT club, time, category, metadata FROM (SELECT *, rowid AS nth, rowid IN (SELECT rowid FROM news "
             "WHERE club = ? ORDER BY time DESC LIMIT ?) AS own FROM news WHERE club IN (SELECT value FROM "
             "json_each(?)) ORDER BY own DESC, time DESC LIMIT ?) ORDER BY time DESC, nth DESC",
             call.user, ownNews, clubs.users, mostNews))
        messages.push_back(Item(club, time, category, metadata));
    return {{"messages", messages}};
}

void AddNews(Calls& calls) {
    calls.Table(
        "CREATE TABLE IF NOT EXISTS news (club TEXT NOT NULL, time INTEGER NOT NULL, category INTEGER NOT NULL, "
        "metadata TEXT NOT NULL)");
    calls.Table("CREATE INDEX IF NOT EXISTS news_of ON news (club, time)");
    calls.Add("POST /rpc/rpc_join_news_feeds", JoinFeeds);
}
