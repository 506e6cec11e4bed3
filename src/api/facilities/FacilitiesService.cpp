/*
 * Reads the club's facilities and changes them through remote calls to the game server. Reads go
 * through EmptyIfRefused, while the three changes share Change(), whose refusals are logged. The
 * changes run under EvenIfLost, so each must bear being sent again; shortening an upgrade needs a
 * check of its own for that.
 */
#include "facilities/FacilitiesService.h"

#include "LostAnswer.h"
#include "Replies.h"

using ServerTypes::Facility;

namespace {

QByteArray Named(const QString& facilityId) { return Payload("facilityName", facilityId); }

// The server keys facilities by name, so the key is written into each one before the map is
// dropped.
Task<std::vector<Facility>> ReadByName(RpcCall call) {
    auto byName = co_await Read<OrderedMap<QString, Facility>>(std::move(call));
    std::vector<Facility> facilities;
    for (auto& [name, facility] : byName) {
        facility.name = name;
        facilities.push_back(std::move(facility));
    }
    co_return facilities;
}

// Turns a reply that holds no facility into an exception, as front() on an empty vector is
// undefined.
Task<Facility> First(Task<std::vector<Facility>> call) {
    const auto found = co_await std::move(call);
    if (found.empty()) throw std::runtime_error("the game server knows no such facility");
    co_return found.front();
}

}  // namespace

// The club's id plays no part in the request.
Task<Facility> FacilitiesService::GetFacility(QString, QString facilityId) {
    return EmptyIfRefused(First(ReadByName(rpc.RpcAsync("rpc_get_facility", Named(facilityId)))));
}

Task<std::vector<Facility>> FacilitiesService::GetFacilities() {
    return EmptyIfRefused(ReadByName(rpc.RpcAsync("rpc_get_facilities")));
}

Task<std::optional<ServerTypes::FacilityLevelData>> FacilitiesService::GetFacilitiesLevels() {
    return EmptyIfRefused(Read<std::optional<ServerTypes::FacilityLevelData>>(rpc.RpcAsync("rpc_get_facilities_data")));
}

Task<Facility> FacilitiesService::UpgradeFacility(QString facilityId) {
    // What is being built already costs nothing again.
    return EvenIfLost<Facility>([this, facilityId] { return Change("rpc_upgrade_facility", facilityId); });
}

Task<Facility> FacilitiesService::ReduceUpgradeTime(QString facilityId) {
    // Read before the first attempt, so that a later one can tell whether the time has already
    // changed.
    const auto before = co_await First(ReadByName(rpc.RpcAsync("rpc_get_facility", Named(facilityId))));
    co_return co_await EvenIfLost<Facility>([this, before, again = false]() mutable {
        // exchange() gives false on the first attempt, which sends the change at once, and true
        // from then on, which checks first. The lambda is mutable because this flag must last
        // between attempts.
        return std::exchange(again, true) ? ReduceUnlessDone(before)
                                          : Change("rpc_reduce_facility_upgrade_time", before.name);
    });
}

// Every call takes time off, so one whose answer was lost goes out again only if it never arrived.
Task<Facility> FacilitiesService::ReduceUnlessDone(Facility before) {
    auto now = co_await First(ReadByName(rpc.RpcAsync("rpc_get_facility", Named(before.name))));
    // If completion stood at 5000 and now reads 4400, the lost call did arrive and this reading is
    // the answer. If it still reads 5000, the call goes out again.
    if (now.upgradeCompleteTimestamp != before.upgradeCompleteTimestamp) co_return now;
    co_return co_await Change("rpc_reduce_facility_upgrade_time", before.name);
}

Task<Facility> FacilitiesService::CompleteUpgrade(QString facilityId) {
    // What is finished already costs nothing again.
    return EvenIfLost<Facility>(
        [this, facilityId] { return Change("rpc_complete_facility_upgrade_time", facilityId); });
}

Task<Facility> FacilitiesService::Change(QString rpcId, QString facilityId) {
    const auto text = co_await LogRefusal(Read<QByteArray>(rpc.RpcAsync(rpcId, Named(facilityId))));
    Facility facility;
    // Neither text holds a facility to parse. It goes into the message, and the other fields, the
    // name among them, keep their defaults.
    if (text.isEmpty() || text == "null") {
        facility.message = text;
    } else {
        facility = FromJsonText<Facility>(text);
        // The name comes from the request, whatever the reply says.
        facility.name = facilityId;
    }
    co_return facility;
}
