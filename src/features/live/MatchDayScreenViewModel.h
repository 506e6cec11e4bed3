// The live match: its clock and its score, the tabs around the pitch, tactical pauses and the shoot-out. The server
// plays the match, the screen only follows it.
#pragma once

#include "HighlightsReplay.h"
#include "MatchFinish.h"
#include "MatchVoice.h"
#include "TabbedScreenController.h"
#include "ViewModels.h"
#include "objectives/IObjectivesRepository.h"
#include "settings/ApplicationSettingsState.h"

class MatchDayScreenViewModel : public BaseScreenViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(MatchBoard, board)
    SHOWN_PART(MatchVoice, voice)
    SHOWN_PART(TabbedScreenController, tabs)
    SHOWN(QString, competition)
    SHOWN(QString, status)  // "Second half"
    SHOWN(QString, timer)
    SHOWN(bool, late)   // added time
    SHOWN(bool, lost)   // the connection is gone
    SHOWN(int, pauses)  // tactical ones that the player has left
    SHOWN(bool, canShowPlayerCard)
    // What the match waits for, as long as that lasts.
    SHOWN(QString, breakText)
    SHOWN(QString, breakIcon)
    SHOWN(int, breakSide)
    SHOWN(int, breakSeconds)  // -1 when it goes on
    SHOWN(int, breakSpan)

public:
    // What it tells others of the match.
    struct Neighbours {
        IMatchRepository& repository;
        IObjectivesRepository& objectives;
        const FixtureState& fixtures;
        const UserState& user;
        ApplicationSettingsState& settings;
        Preferences& preferences;
        AssetLoaderService& pictures;
        const Broker<BackButtonOverrideEvent>& back;
        const Clock& clock;
    };
    MatchDayScreenViewModel(BaseScreenView& view, MatchState& match, MatchBoard& board, MatchVoice& voice,
                            MatchFinish& finish, HighlightsReplay& replay, MatchDayAudioController& audio,
                            Navigator& navigator, LoadingSpinnerViewModel& spinner, ILocalizer& texts, MainLoop& loop,
                            Neighbours& neighbours);

    Task<> OnShown(MatchDayScreenParams params);
    Q_INVOKABLE void openSettings();
    Q_INVOKABLE void leave() { finish.Leave(); }
    Q_INVOKABLE bool mayClose();  // the window

protected:
    void OnClose() override;

private:
    using Status = MatchStateData::MatchStatus;
    using PauseState = MatchStateData::TacticsPauseStateEnum;
    using TabViewID = UIConstants::TabViewID;

    bool IsReplay() const { return match.Mode == MatchStateData::MatchMode::WatchHighlights; }
    void Setup();
    void PreloadPhotos();
    Task<> AnnounceOwnMatch();
    void CountJoined();
    Task<> AwaitChange();
    void Tick();
    void ShowClock();

    void OnStatus(Status now);
    void OnInProgress();
    void OnHalfTime();
    void OnMatchFinish();
    void OnTacticsPause();
    void Say(const char* key);
    void Whistle() { audio.PlaySound(MatchAudioType::ShortWhistle); }
    void FollowCountdown(Reactive<int>& seconds, const char* text, const char* icon, int side = -1);
    void EndCountdown();

    void InitialiseTabController();
    void OnTabSelected(TabViewID id, const TabbedScreenController::Action& appearance);
    bool MayOpenTactics();
    Task<> AskForPause();
    void OnPauseState(PauseState state);
    void OnCountdown(bool tacticsPause);
    void OnCountdownOver();
    void DisableRunningMatchComponents();
    bool HasTactics() const;

    MatchStateData& match;
    MatchBoard& board;
    MatchVoice& voice;
    MatchFinish& finish;
    HighlightsReplay& replay;
    MatchDayAudioController& audio;
    Navigator& navigator;
    LoadingSpinnerViewModel& spinner;
    ILocalizer& texts;
    MainLoop& loop;
    Neighbours& neighbours;
    TabbedScreenController tabs;
    TabViewID shownTab = TabViewID::None;
    Subscriptions setup;  // of the match as it was last started
    Subscription countdown;
    bool matchStartWhistlePlayed = false, startHalftimeWhistlePlayed = false, endHalfTimeWhistlePlayed = false;
    bool isSecondHalf = false;
};
