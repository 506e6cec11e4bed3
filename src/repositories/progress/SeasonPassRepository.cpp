/*
 * Keeps the pass's experience from two sources in one shared state. The achievement sets the pass,
 * its level and its totals; the stream brings gains, which SetUserXp adds to the running total.
 * The stream is often ahead, so an achievement read again mustn't push the total back.
 */
#include "progress/SeasonPassRepository.h"

#include "XPStream.h"

SeasonPassRepository::SeasonPassRepository(SeasonPassState& state, const Broker<StreamEvent>& streams)
    : state(state), mapper(state), experience(streams.Subscribe([this](const StreamEvent& event) {
          if (!event.IsAsyncStream()) return;
          // Auctions share the stream; they bring no payload.
          if (const auto gained = FromJsonText<XPStream>(event.State.toUtf8()).payload)
              SetUserXp(this->state.GetData().currentXp + gained->quantity);
      })) {}

void SeasonPassRepository::PopulateSeasonPass(const MetaGame::Achievement& achievement) {
    const auto known = state.GetSeasonPassById(achievement.Id);
    // Runs before and after the mapper on the same record, so an equal pair means that the
    // achievement told nothing new. Say it told 300 and the stream has made that 350: a repeat of
    // 300 keeps the 350 and just marks the levels again.
    const auto told = [&] { return std::pair(known->ExpireTime.Get(), state.GetCurrentXp()); };
    const auto before = known ? std::optional(told()) : std::nullopt;
    if (SeasonPassDataMapper::IsSeasonPass(achievement.Category)) state.AddOrUpdate(mapper.Populate(achievement));
    // Any objective that moves brings the pass again as it was last read. The stream has told more since.
    if (before && before == told() && state.GetData().currentXp > before->second) return CompleteLevels();
    if (const auto& passes = state.GetData().seasonPasses; !passes.IsEmpty())
        state.GetData().level = passes[0]->CurrentLevel;
    state.SetSeasonPassXp(state.GetCurrentXp());
    state.SetSeasonPassPreviousLevelXp(state.GetPreviousLevelXp());
    state.SetSeasonPassNextLevelXp(state.GetNextLevelXp());
}

// What they pay can be claimed as soon as they are reached.
void SeasonPassRepository::CompleteLevels() {
    for (const auto& pass : state.GetData().seasonPasses)
        for (const auto& level : pass->Levels) level->Completed = state.GetData().currentXp >= level->MaxProgressCount;
}

// Takes the highest level whose sum is reached. With sums of 100, 250 and 450, an experience of
// 300 gives level 2 and a previous mark of 250; 50 gives level 0 and a mark of 0. Without sums
// nothing changes.
void SeasonPassRepository::SetUserXp(int newUserXp) {
    const auto sums = state.GetLevelXps();
    if (sums.empty()) return;
    int level = 0;
    for (std::size_t i = 0; i < sums.size(); ++i)
        if (newUserXp >= sums[i]) level = static_cast<int>(i) + 1;
    state.SetSeasonPassLevel(level);
    state.SetSeasonPassNextLevelXp(state.GetNextLevelXp());
    state.SetSeasonPassPreviousLevelXp(level ? sums[level - 1] : 0);
    state.SetSeasonPassXp(newUserXp);
    CompleteLevels();
}
