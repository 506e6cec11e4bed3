// The scene of a match: opens it once it is ready, and joins it again when the player comes back to a lost connection.
#pragma once

#include "LoadingSpinner.h"
#include "SceneLoader.h"
#include "application.h"
#include "leaderboards/EventLeaderboardService.h"
#include "match/IMatchRepository.h"
#include "match/MatchService.h"
#include "settings/GlobalSettings.h"

class MatchEntryPoint : public TaskOwner {
public:
    MatchEntryPoint(Scope& scope, const GlobalSettingsScriptable& settings, Navigator& navigator,
                    LoadingSpinnerViewModel& spinner, MatchState& match, IMatchRepository& repository,
                    IEventLeaderboardService& leaderboards, IMatchService& service, ApplicationSignals& application,
                    const Broker<RequestSceneChangeEvent>& sceneChange, MainLoop& loop);

    void Start();
    void Dispose();

private:
    using Mode = MatchStateData::MatchMode;
    Task<> Open();
    // Returns at once while an earlier call is still running.
    Task<> Reconnect();
    Task<QString> CompetitionNameKey();
    // The coroutine reads the pointer again in later frames, so the flag has to live until the
    // wait ends. Throws if the flag is still down at the time limit.
    Task<> WaitFor(const Reactive<bool>* flag);
    // Takes a pointer to the exception, since the error modal needs it long after the catch block
    // has ended.
    void Leave(std::exception_ptr why);

    Scope& scope;
    const GlobalSettingsScriptable& settings;
    Navigator& navigator;
    LoadingSpinnerViewModel& spinner;
    MatchStateData& match;
    IMatchRepository& repository;
    IEventLeaderboardService& leaderboards;
    IMatchService& service;
    ApplicationSignals& application;
    const Broker<RequestSceneChangeEvent>& sceneChange;
    MainLoop& loop;
    // Found by Open and used again by Reconnect.
    QString competitionNameKey;
    Reactive<bool> reconnecting;
    // Its callback uses this object, so Dispose has to drop it.
    Subscription focus;
};
