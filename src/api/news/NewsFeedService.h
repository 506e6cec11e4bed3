// News of other clubs, as it happens.
#pragma once

#include "IRPCService.h"
#include "ServerNews.h"

class INewsFeedService {
public:
    virtual ~INewsFeedService() = default;
    // What there is of these clubs. From now on their news comes over the socket as well.
    virtual Task<std::vector<ServerTypes::NewsItem>> GetNewsAndSubscribe(std::vector<QString> userIds) = 0;
};

class NewsFeedService : public INewsFeedService, public TaskOwner {
public:
    explicit NewsFeedService(IRPCService& rpc);
    Task<std::vector<ServerTypes::NewsItem>> GetNewsAndSubscribe(std::vector<QString> userIds) override;

private:
    IRPCService& rpc;
    std::vector<QString> joined;
    Subscription rejoining;
};
