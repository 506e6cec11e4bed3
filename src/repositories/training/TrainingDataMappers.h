// Turn what the server says of training into the game's records.
#pragma once

#include "ServerTraining.h"
#include "players/PlayerStatus.h"
#include "training/TrainingDrillsState.h"
#include "training/TrainingState.h"

// One result for each player who trained, in the server's order.
struct TeamTrainingResultDataMapper {
    const Clock& clock;
    TrainingState::Report Populate(const ServerTypes::RunTrainingResponse& response) const;
};
struct IndividualTrainingResultDataMapper {
    const Clock& clock;
    std::vector<std::shared_ptr<PlayerIndividualTrainingResult>> Populate(
        const ServerTypes::RunTrainingResponse& response) const;
};

class TrainingDrillsDataMapper {
public:
    explicit TrainingDrillsDataMapper(const TrainingDrillsState& state) : state(state) {}

    // The set that the state holds, filled anew, or its first one. Fails for a reply without intensities.
    std::shared_ptr<TrainingDrills> Populate(const ServerTypes::TrainingGetDrillsResponse& response) const;

    static TrainingDrillType ConvertNameToDrillType(const QString& name);  // by the server's id: "cross_country"
    static QString ConvertDrillTypeToName(TrainingDrillType type);         // the id, or "Not Defined"
    static QString GetDrillNameKey(TrainingDrillType type);                // of the name that the player reads
    static GWDConstants::PlayerAttributeType ConvertAttributeNameToType(const QString& name);

private:
    const TrainingDrillsState& state;
};
