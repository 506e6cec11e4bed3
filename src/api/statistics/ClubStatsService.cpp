#include "statistics/ClubStatsService.h"

#include "Replies.h"

Task<std::optional<ServerTypes::ManagerStats>> ClubStatsService::GetManagerStats(QString id) {
    if (id.isEmpty()) co_return std::nullopt;
    try {
        co_return co_await Read<ServerTypes::ManagerStats>(rpc.RpcAsync("rpc_get_manager_stats"));
    } catch (const ServerError& error) {
        Log.Error(error.Message());
    }
    co_return std::nullopt;
}
