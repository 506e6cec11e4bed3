#include "match/MatchState.h"

std::vector<int> MatchSquad::GetLineUpPlayerIDs() const {
    std::vector<int> ids;
    for (const auto& player : Lineup) ids.push_back(player->PlayerInstanceId);
    return ids;
}

void MatchTeamData::Reset() {
    userUid = clubUid = QString("");
    connected = false;
    squad = MatchSquad();
    subsRemaining = 0;
    FillStatsDict();
    lastPossession = 50;
    goals = 0;
    penaltyShootoutScore = 0;
}

void MatchTeamData::FillStatsDict() {
    for (int i = 0; i <= static_cast<int>(MatchStats::Saves); ++i) {
        const auto key = static_cast<MatchStats>(i);
        if (auto* counter = matchStats.Find(key))
            *counter = 0;
        else
            matchStats.Add(key, 0);
    }
}

void MatchState::ResetData() {
    const Silence silence;  // a screen that still shows the last match must not take this for news of it
    data.Fixture = std::make_shared<Fixture>();
    data.MatchHandlerId = QString("");
    data.MatchTimeInMins = data.CurrentMatchTimeInMins = 0;
    data.Initialized = false;
    data.StateUpToDate = false;
    data.IsPaused = false;
    data.HomeTeam.Reset();
    data.AwayTeam.Reset();
    // An answer to the last match's change must not touch the next one.
    data.PendingLineupChange.reset();
    data.PendingRoleChange.reset();
    data.PendingInstructionChange.reset();
    data.AwaitingTacticalChange = false;
    data.HalfTimeCountdown = 0;
    data.ConnectionStatus = MatchStateData::Connection::NotConnected;
    data.CurrentMatchStatus = MatchStateData::MatchStatus::NotStarted;
    data.MatchEvents.Clear();
}
