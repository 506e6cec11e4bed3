// Sends what a player has to report to those who make the game.
#pragma once

#include "IGameServerSystem.h"
#include "main_loop.h"

class FeedbackService : public TaskOwner {
public:
    FeedbackService(IGameServerSystem& gameServer, MainLoop& loop) : gameServer(gameServer), loop(loop) {}

    // Adds what helps to find the fault: the game's version, the machine, and how long it has been played.
    Task<> Send(QString title, QString summary);

private:
    IGameServerSystem& gameServer;
    MainLoop& loop;
};
