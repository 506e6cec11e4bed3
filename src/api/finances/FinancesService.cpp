/*
 * Fetches the club's balance sheet and one fixture's finance report by remote call, each passed
 * through EmptyIfRefused so that a refusal becomes an empty value.
 */
#include "finances/FinancesService.h"

#include "Replies.h"

using ServerTypes::ClubFinances;
using ServerTypes::MatchReportFinances;

Task<ClubFinances> FinancesService::GetFinances() {
    return EmptyIfRefused(Read<ClubFinances>(rpc.RpcAsync("rpc_get_balance_sheet")));
}

Task<MatchReportFinances> FinancesService::GetMatchReportFinances(int fixtureId) {
    return EmptyIfRefused(
        Read<MatchReportFinances>(rpc.RpcAsync("rpc_get_match_finance_report", Payload("fixtureId", fixtureId))));
}
