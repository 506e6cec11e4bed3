/*
 * Keeps the season passes and reckons levels, sums and unclaimed rewards from them. The XP methods
 * use data.level as an index into the levels of a pass, and give -1 when there is no pass.
 */
#include "progress/SeasonPassState.h"

#include "core/lists.h"
#include "log.h"

// The sum that reaches a level, counted from 0; beyond the end that of the last one.
static int LevelXp(const SeasonPass& pass, int index) {
    // Without levels, last is -1 and the sum 0. With three levels, index 5 is cut to 2; the index
    // itself must not be negative.
    const int last = pass.Levels.Count() - 1;
    return last < 0 ? 0 : pass.Levels[std::min(index, last)]->MaxProgressCount.Get();
}

void SeasonPassState::Add(const std::shared_ptr<SeasonPass>& pass) {
    if (!data.seasonPasses.Contains(pass)) data.seasonPasses.Add(pass);
}

void SeasonPassState::AddOrUpdate(const std::shared_ptr<SeasonPass>& pass) {
    // A known pass is replaced in its place, because First goes by position.
    const int index = data.seasonPasses.IndexOf(pass);
    if (index < 0)
        data.seasonPasses.Add(pass);
    else
        data.seasonPasses.Set(index, pass);
}

std::shared_ptr<SeasonPass> SeasonPassState::GetSeasonPassById(const QString& id) const {
    return lists::FirstWith(data.seasonPasses, &SeasonPass::Id, id);
}

Moment SeasonPassState::SeasonsEnd(const Clock& clock) const {
    const auto pass = First();
    return pass && pass->EndDate.Get() != noMoment ? pass->EndDate.Get() : clock.In(10);
}

std::shared_ptr<SeasonPass> SeasonPassState::First() const {
    return data.seasonPasses.IsEmpty() ? nullptr : data.seasonPasses[0];
}

std::shared_ptr<SeasonPass> SeasonPassState::FirstOrLog() const {
    const auto pass = First();
    if (!pass) EngineLog.Error("<color=lime>Season Pass is null!</color>");
    return pass;
}

int SeasonPassState::CountUnclaimed(bool premium) const {
    const auto pass = GetSingleSeasonPass();
    if (!pass) return 0;
    return static_cast<int>(std::ranges::count_if(pass->Levels, [&](const auto& level) {
        // A level without a reward has nothing to claim, and the free and premium ones are counted
        // apart.
        return level->Completed && !level->Claimed && !level->Reward.IsEmpty() && level->IsPremium == premium;
    }));
}

std::vector<int> SeasonPassState::GetLevelXps() const {
    std::vector<int> sums;
    if (const auto pass = First())
        for (const auto& level : pass->Levels) sums.push_back(level->MaxProgressCount);
    return sums;
}

int SeasonPassState::GetCurrentXp() const {
    const auto pass = FirstOrLog();
    if (!pass) return -1;
    // The progress is read from the last level, whatever level has been reached.
    return pass->Levels.IsEmpty() ? 0 : pass->Levels.list().back()->CurrentProgressCount.Get();
}

int SeasonPassState::GetNextLevelXp() const {
    const auto pass = FirstOrLog();
    // Indexes count from 0, so at level 2 this reads Levels[2], the third sum.
    return pass ? LevelXp(*pass, data.level) : -1;
}

int SeasonPassState::GetPreviousLevelXp() const {
    auto pass = GetSingleSeasonPass();
    if (!pass) pass = First();
    if (!pass) return -1;
    // At level 2 this reads Levels[1], the sum below the one GetNextLevelXp gives; at level 0
    // nothing lies below, hence 0.
    return data.level < 1 ? 0 : LevelXp(*pass, data.level - 1);
}
