// What is heard of a match: the referee, and the crowd.
#pragma once

#include "IAudio.h"
#include "random.h"

enum class MatchAudioType {
    ShortWhistle,
    FullTimeWhistle,
    PositiveCrowdReaction,
    NegativeCrowdReaction,
    MissOrSaveReaction,
    GoalReaction
};

// One for each match, which it ends with.
class MatchDayAudioController {
public:
    explicit MatchDayAudioController(IAudio& audio);

    void PlaySound(MatchAudioType type);
    // As the player has it: with effects there is a crowd from now on, without them silence.
    void ApplyAudioSettings(bool enabled);

private:
    const std::unique_ptr<IAudioSource> effects, crowd;
    RandomSource random;
    bool enabled = true;
};
