// What the scouts find, and who of them signs.
#pragma once

#include "task.h"

#include <QString>
#include <memory>
#include <vector>

struct ScoutingResult;
namespace ServerTypes {
struct SendScoutsPayload;
}

class IScoutingRepository {
public:
    using Results = std::vector<std::shared_ptr<ScoutingResult>>;

    virtual ~IScoutingRepository() = default;
    // Both give the state's own list, which the next report fills anew, or null when the server refuses.
    virtual Task<const Results*> SendScouts(ServerTypes::SendScoutsPayload payload) = 0;
    virtual Task<const Results*> GetScoutingResults() = 0;
    // Whether he signed. Both prices are due. Who can't pay is offered more money first.
    virtual Task<bool> PurchaseScoutedPlayer(QString listingID, int cashCost, int creditsCost) = 0;
    virtual Task<> ResetScouting() = 0;  // the scouts may leave at once
};
