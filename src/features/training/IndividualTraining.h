// The training of single players: what a drill would bring them, who may go, and the run itself.
#pragma once

#include "IndividualTrainingPlayerSlot.h"
#include "ServerTraining.h"
#include "analytics.h"
#include "training/ITrainingDrillsRepository.h"
#include "training/TrainingDrillsState.h"

// What one player took home from his drill.
struct TrainedPlayer {
    ServerTypes::RunTrainingPayload drill;
    QString gained;
    std::vector<TrainingGain> gains;
};

class IndividualTraining : public TaskOwner {
public:
    using Slot = std::shared_ptr<IndividualTrainingPlayerSlot>;
    using Slots = std::vector<Slot>;

    IndividualTraining(TrainingGround& ground, ITrainingDrillsRepository& repository, const TrainingDrillsState& drills,
                       const TrainingState& state, Looks& looks, IAnalyticsHandler& analytics, ILocalizer& texts,
                       MainLoop& loop)
        : ground(ground),
          repository(repository),
          drills(drills),
          state(state),
          looks(looks),
          analytics(analytics),
          texts(texts),
          loop(loop) {}

    // For one of the club's own players; nothing for anybody else.
    Slot MakeSlot(int playerId) const;
    bool HasDrills() const { return drills.GetTrainingDrills() != nullptr; }
    // Gives him the drill, and tells what it would bring. False when the server can't tell.
    Task<bool> PopulateAttribTraining(Slot slot, TrainingDrillType type, bool withRating = false);

    Task<> Boost(Slot slot);

    // Tells the manager why somebody can't go. An advert opens the way for who has reached his potential or is listed.
    bool ValidateTrainingSelection(const Slots& chosen, bool adBoosted) const;
    // Nothing unless they have trained.
    Task<std::optional<std::vector<TrainedPlayer>>> RunTraining(Slots chosen, bool adBoosted, bool rerun);
    Reactive<bool> isRunning;

private:
    struct Before;
    Task<bool> Send(ServerTypes::IndividualTrainingPayload payload);
    void TellOutcome(const std::vector<Before>& before, bool rerun) const;

    TrainingGround& ground;
    ITrainingDrillsRepository& repository;
    const TrainingDrillsState& drills;
    const TrainingState& state;
    Looks& looks;
    IAnalyticsHandler& analytics;
    ILocalizer& texts;
    MainLoop& loop;
};
