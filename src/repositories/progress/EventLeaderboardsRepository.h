// Brings the leaderboards of the events into the state.
#pragma once

#include "leaderboards/EventLeaderboardService.h"
#include "progress/EventLeaderboardDataMapper.h"
#include "progress/IEventLeaderboardsRepository.h"

// Asks the service for leaderboards and passes on its answers. Looking up, claiming and rerolling
// go through the private Populate and so change the state. Submitting a score and the debug calls
// hand back the server's answer and leave the state as it was.
class EventLeaderboardsRepository : public IEventLeaderboardsRepository, public TaskOwner {
public:
    EventLeaderboardsRepository(IEventLeaderboardService& service, EventLeaderboardsState& state)
        : service(service), mapper(state) {}

    Task<Board> GetLeaderboardByID(QString id) override { return Populate(service.GetLeaderboardByID(id)); }
    // The lookup has already written the board into the state, so its result can be dropped.
    Task<> UpdateLeaderboard(QString id) override { return WithoutResult(GetLeaderboardByID(id)); }
    Task<Answer> SubmitLeaderboardScore(QString id, int score, int subScore) override {
        return service.SubmitLeaderboardScore(id, score, subScore);
    }
    Task<Board> ClaimLeaderboardReward(QString id) override { return Populate(service.ClaimLeaderboardReward(id)); }
    Task<Answer> Debug_FillLeaderboard(QString id) override { return service.Debug_FillLeaderboard(id); }
    Task<Answer> Debug_FillRandomLeaderboardScores(QString id) override {
        return service.Debug_FillRandomLeaderboardScores(id);
    }
    Task<Board> RerollLeaderboard(QString id) override { return Populate(service.RerollLeaderboard(id)); }

private:
    // Taking the task by value keeps it alive while this coroutine waits. Without an answer the
    // state is left alone and the result is null.
    Task<Board> Populate(Task<Answer> answer) {
        const auto board = co_await std::move(answer);
        co_return board ? mapper.Populate(*board) : nullptr;
    }

    IEventLeaderboardService& service;
    EventLeaderboardDataMapper mapper;
};
