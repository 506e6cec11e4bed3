/*
 * Turns each scouting request into one remote call and reads the reply into a record. Sending
 * scouts and signing a player go through Describing, which logs a server error and passes it on.
 * The other two calls go out without it.
 */
#include "scouting/ScoutingService.h"

#include "Replies.h"

using ServerTypes::PurchasedPlayer;
using ServerTypes::ScoutingReport;

// With its kind: what keeps a scout at home is worth knowing in full.
template <class T> static Task<T> Describing(Task<T> call) {
    try {
        // The call must be awaited inside the try: a task handed back unawaited would fail outside
        // it, unlogged.
        co_return co_await std::move(call);
    } catch (const ServerError&) {
        Log.Error(Describe(std::current_exception()));
        throw;
    }
}

Task<ScoutingReport> ScoutingService::SendScouts(ServerTypes::SendScoutsPayload payload) {
    Log.Info("RpcAsync(\"rpc_send_scouts\"");
    return Describing(Read<ScoutingReport>(rpc.RpcAsync("rpc_send_scouts", ToJsonText(payload))));
}

Task<ScoutingReport> ScoutingService::GetScoutingResults() {
    return Read<ScoutingReport>(rpc.RpcAsync("rpc_get_scouting"));
}

Task<std::optional<PurchasedPlayer>> ScoutingService::PurchaseScoutedPlayer(QString listingID) {
    return Describing(
        ReadIfAny<PurchasedPlayer>(rpc.RpcAsync("rpc_purchase_scouted_player", Payload("listingId", listingID))));
}

Task<> ScoutingService::ResetScouting() { return WithoutResult(rpc.RpcAsync("debug_reset_scouting")); }
