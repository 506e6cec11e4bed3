/*
 * Fetches the manager's figures by remote call, or gives nothing at once for an empty id.
 */
#include "statistics/ClubStatsService.h"

#include "Replies.h"

Task<std::optional<ServerTypes::ManagerStats>> ClubStatsService::GetManagerStats(QString id) {
    if (id.isEmpty()) co_return std::nullopt;
    co_return co_await NoneIfRefused(Read<ServerTypes::ManagerStats>(rpc.RpcAsync("rpc_get_manager_stats")));
}
