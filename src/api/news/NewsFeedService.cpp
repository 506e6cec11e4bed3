/*
 * Asks for the news of some users over the socket, and again for the same users when the socket is
 * replaced.
 */
#include "news/NewsFeedService.h"

#include "Replies.h"

using ServerTypes::NewsItem;

NewsFeedService::NewsFeedService(IRPCService& rpc)
    : rpc(rpc), rejoining(rpc.SocketReplaced.Subscribe([this] {
          if (!joined.empty()) GetNewsAndSubscribe(joined).Detach();
      })) {}

Task<std::vector<NewsItem>> NewsFeedService::GetNewsAndSubscribe(std::vector<QString> userIds) {
    auto feeds = co_await Read<OrderedMap<QString, std::vector<NewsItem>>>(
        rpc.SocketRpcAsync("rpc_join_news_feeds", Payload("users", userIds)));
    // Set only after a good reply; it replaces the earlier list.
    joined = userIds;
    co_return std::move(feeds.at("messages"));
}
