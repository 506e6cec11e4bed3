// Keeps the season pass in step with its achievement, and with the experience that the server tells of in between.
#pragma once

#include "messages/ServerMessages.h"
#include "progress/ISeasonPassRepository.h"
#include "progress/SeasonPassDataMapper.h"

class SeasonPassRepository : public ISeasonPassRepository {
public:
    SeasonPassRepository(SeasonPassState& state, const Broker<StreamEvent>& streams);

    void PopulateSeasonPass(const MetaGame::Achievement& achievement) override;
    void SetUserXp(int newUserXp) override;
    void Debug_AddXpToUser(int xp) override { SetUserXp(state.GetData().currentXp + xp); }

private:
    void CompleteLevels();

    SeasonPassState& state;
    SeasonPassDataMapper mapper;
    Subscription experience;
};
