#include "facilities/FacilitiesService.h"

#include "ServerError.h"

using ServerTypes::Facility;

namespace {

QByteArray Named(const QString& facilityId) { return ToJsonText(OrderedMap<QString, QString>{{"facilityName", facilityId}}); }

QByteArray PayloadOf(const std::optional<RpcReply>& reply) {
    if (!reply) throw std::runtime_error("the game server can't be reached");
    return reply->Payload;
}

std::vector<Facility> ReadByName(const QByteArray& text) {
    std::vector<Facility> facilities;
    for (auto& [name, facility] : FromJsonText<OrderedMap<QString, Facility>>(text)) {
        facility.name = name;
        facilities.push_back(std::move(facility));
    }
    return facilities;
}

}  // namespace

Task<Facility> FacilitiesService::GetFacility(QString, QString facilityId) {
    try {
        const auto found = ReadByName(PayloadOf(co_await rpc.RpcAsync("rpc_get_facility", Named(facilityId))));
        if (found.empty()) throw std::runtime_error("the game server knows no such facility");
        co_return found.front();
    } catch (const ServerError& error) {
        Log.Error("Error: " + error.Message());
    }
    co_return Facility();
}

Task<std::vector<Facility>> FacilitiesService::GetFacilities() {
    try {
        co_return ReadByName(PayloadOf(co_await rpc.RpcAsync("rpc_get_facilities")));
    } catch (const ServerError& error) {
        Log.Error("Error: " + error.Message());
    }
    co_return std::vector<Facility>();
}

Task<std::optional<ServerTypes::FacilityLevelData>> FacilitiesService::GetFacilitiesLevels() {
    try {
        co_return FromJsonText<ServerTypes::FacilityLevelData>(PayloadOf(co_await rpc.RpcAsync("rpc_get_facilities_data")));
    } catch (const ServerError& error) {
        Log.Error("Error: " + error.Message());
    }
    co_return std::nullopt;
}

Task<Facility> FacilitiesService::UpgradeFacility(QString facilityId) { return Change("rpc_upgrade_facility", facilityId); }

Task<Facility> FacilitiesService::ReduceUpgradeTime(QString facilityId) {
    return Change("rpc_reduce_facility_upgrade_time", facilityId);
}

Task<Facility> FacilitiesService::CompleteUpgrade(QString facilityId) {
    return Change("rpc_complete_facility_upgrade_time", facilityId);
}

Task<Facility> FacilitiesService::Change(QString rpcId, QString facilityId) {
    QByteArray text;
    try {
        text = PayloadOf(co_await rpc.RpcAsync(rpcId, Named(facilityId)));
    } catch (const ServerError& error) {
        Log.Error("Error: " + error.Message());
        throw;
    }
    Facility facility;
    if (text.isEmpty() || text == "null") {
        facility.message = text;
    } else {
        facility = FromJsonText<Facility>(text);
        facility.name = facilityId;
    }
    co_return facility;
}
