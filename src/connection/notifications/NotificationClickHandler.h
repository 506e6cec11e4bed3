// Turns notifications into actions: tapped ones open what they are about, and one that comes while the player is in the
// game becomes a message in the inbox.
#pragma once

#include "IClubActions.h"
#include "IPushService.h"
#include "LoadingSpinner.h"
#include "Navigator.h"
#include "Scenes.h"
#include "clubs/ClubState.h"
#include "fixtures/FixtureState.h"
#include "inbox/AssistantManagerState.h"
#include "localizer.h"
#include "messages/ScreenMessages.h"
#include "settings/GlobalSettings.h"
#include "user/UserState.h"

class NotificationClickHandler : public TaskOwner {
public:
    NotificationClickHandler(Navigator& navigator, LoadingSpinnerViewModel& loadingSpinner, IClubActions& club,
                             IMatchActions& match, FixtureState& fixtures, ClubState& clubs, const UserState& user,
                             AssistantManagerState& inbox, const Scenes& scenes,
                             const GlobalSettingsScriptable& settings, Broker<RequestSceneChangeEvent>& sceneChange,
                             ILocalizer& texts, const Clock& clock);

    void HandlePushNotificationClick(const PushNotification& pushed);
    void HandleForegroundNotification(const PushNotification& pushed) {
        HandleForegroundNotificationAsync(pushed).Detach();
    }
    Task<> HandleForegroundNotificationAsync(PushNotification pushed);
    // Of the inbox, and of the notes that look in from it.
    void HandleNotificationClick(const AssistantManagerMessage& message);
    // Whether that opens anything.
    static bool Leads(const AssistantManagerMessage& message);
    void JoinMatch() { Join().Detach(); }

private:
    void CreateAssistantManagerMessage(const QString& key, const QString& opponent, UIConstants::ModalViewID modal,
                                       int fixtureId);
    void OpenByType(AssistantManagerMessageType type);
    Task<> Join();

    Navigator& navigator;
    LoadingSpinnerViewModel& loadingSpinner;
    IClubActions& club;
    IMatchActions& match;
    FixtureState& fixtures;
    ClubState& clubs;
    const UserState& user;
    AssistantManagerState& inbox;
    const Scenes& scenes;
    const GlobalSettingsScriptable& settings;
    Broker<RequestSceneChangeEvent>& sceneChange;
    ILocalizer& texts;
    const Clock& clock;
    Reactive<bool> joining;
};
