// The end of a live match for the player: its result, and the way back to the game.
#pragma once

#include "LoadingSpinner.h"
#include "MatchBoard.h"
#include "Navigator.h"
#include "analytics.h"
#include "fixtures/FixtureState.h"
#include "match/IMatchRepository.h"
#include "match/MatchService.h"
#include "messages/ScreenMessages.h"
#include "parameters/ModalParams.h"
#include "progress/IEventLeaderboardsRepository.h"
#include "settings/GlobalSettings.h"
#include "sound/MatchDayAudioController.h"

class MatchFinish : public TaskOwner {
public:
    MatchFinish(MatchState& match, MatchBoard& board, const FixtureState& fixtures, const UserState& user,
                IMatchRepository& repository, IMatchService& service, IEventLeaderboardsRepository& leaderboards,
                Navigator& navigator, LoadingSpinnerViewModel& spinner, MatchDayAudioController& audio,
                IAnalyticsHandler& analytics, ILocalizer& texts, const Broker<RequestSceneChangeEvent>& sceneChange,
                const GlobalSettingsScriptable& settings, MainLoop& loop);

    // Shows that the server still has a word to say, as long as it may.
    Task<> AwaitResult();
    Task<> OnMatchDone();
    // The home button. Who leaves an event's match before its end is asked first.
    void Leave();
    bool IsForfeit() const { return IsEvent() && !match.IsOver(); }
    bool IsAsking() const { return asking; }  // so lately that a double click hasn't ended yet

private:
    using Status = MatchStateData::MatchStatus;
    using Result = EndOfMatchModalResult;
    bool IsEvent() const { return match.Mode == MatchStateData::MatchMode::EventMatch; }
    Task<> UntilResult();
    Task<> Ask();
    Task<> LeaveMatch();
    void OnLiveMatchEnded();
    void OnEventMatchEnded();
    void ShowEndOfMatchModal(Result result, bool isEvent);

    MatchStateData& match;
    MatchBoard& board;
    const FixtureState& fixtures;
    const UserState& user;
    IMatchRepository& repository;
    IMatchService& service;
    IEventLeaderboardsRepository& leaderboards;
    Navigator& navigator;
    LoadingSpinnerViewModel& spinner;
    MatchDayAudioController& audio;
    IAnalyticsHandler& analytics;
    ILocalizer& texts;
    const Broker<RequestSceneChangeEvent>& sceneChange;
    const GlobalSettingsScriptable& settings;
    MainLoop& loop;
    Reactive<bool> asking, leaving;
};
