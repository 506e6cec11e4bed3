/*
 * Plays a match through two sources, so that single effects sound over the looping crowd. The
 * crowd waits for ApplyAudioSettings to start it, while effects are enabled from the beginning.
 */
#include "MatchDayAudioController.h"

#include <map>

// One of them is picked.
static const std::map<MatchAudioType, std::vector<const char*>> clips{
    {MatchAudioType::ShortWhistle, {"whistle-short"}},
    {MatchAudioType::FullTimeWhistle, {"whistle-full-time"}},
    {MatchAudioType::PositiveCrowdReaction, {"crowd-cheer"}},
    {MatchAudioType::NegativeCrowdReaction, {"crowd-groan"}},
    {MatchAudioType::MissOrSaveReaction, {"crowd-gasp", "crowd-groan"}},
    {MatchAudioType::GoalReaction, {"crowd-goal"}},
};

MatchDayAudioController::MatchDayAudioController(IAudio& audio) : effects(audio.NewSource()), crowd(audio.NewSource()) {
    crowd->SetClip("crowd");
    crowd->SetLoop(true);
}

void MatchDayAudioController::PlaySound(MatchAudioType type) {
    const auto found = clips.find(type);
    // A type without an entry in the table makes no sound.
    if (enabled && found != clips.end()) effects->PlayOnce(random.Pick(found->second));
}

void MatchDayAudioController::ApplyAudioSettings(bool now) {
    enabled = now;
    if (enabled) return crowd->Play();
    // Stopping both also cuts off effects that are still sounding.
    crowd->Stop();
    effects->Stop();
}
