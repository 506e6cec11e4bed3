// The cups: ladders, groups, leaders, and how far a club has come.
#pragma once

#include "leagues/TournamentState.h"
#include "task.h"

struct TopChampionsCup;

class ITournamentRepository {
public:
    virtual ~ITournamentRepository() = default;

    // A cup that isn't drawn yet has no rounds.
    virtual Task<> GetCupLadder(int cupID) = 0;
    virtual Task<> GetChampionsCupLadder(int cupID, int knockoutID) = 0;
    // The one that clubs outside follow; nothing when there is none.
    virtual Task<std::shared_ptr<TopChampionsCup>> GetTopChampsCup() = 0;
    virtual Task<std::shared_ptr<CompetitionStatistics>> GetCupStats(int cupID) = 0;
    virtual Task<std::shared_ptr<CompetitionStatistics>> GetChampionsCupStats(int championsCupId) = 0;

    // From what the game knows. A club that is out keeps the round in which it went out.
    virtual TournamentState::Round GetClubRound(const QString& clubID, int tournamentID) = 0;
    virtual QString GetClubCurrentRoundLocalizationString(const QString& clubID, int tournamentID) = 0;  // the key
};
