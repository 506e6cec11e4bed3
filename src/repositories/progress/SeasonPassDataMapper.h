// Turns the achievement behind a season pass into the pass and its levels.
#pragma once

#include "MetaGame.h"
#include "progress/SeasonPassState.h"

class SeasonPassDataMapper {
public:
    explicit SeasonPassDataMapper(const SeasonPassState& state) : state(state) {}

    static bool IsSeasonPass(const QString& category);
    // The known pass brought up to date, or a new one. It isn't filed yet.
    std::shared_ptr<SeasonPass> Populate(const MetaGame::Achievement& achievement) const;

private:
    const SeasonPassState& state;
};
