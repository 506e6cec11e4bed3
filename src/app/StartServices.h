// All that the start wakes up.
#pragma once

#include "ConsoleFeature.h"
#include "Founding.h"
#include "GameClock.h"
#include "IAuthenticator.h"
#include "IGameServerSystem.h"
#include "ILiveOpsClient.h"
#include "IServerHost.h"
#include "MetaGameClient.h"
#include "RemoteAssets.h"
#include "SceneLoader.h"
#include "SessionStore.h"
#include "Welcome.h"
#include "adverts/AdsController.h"
#include "analytics/TrackingConsent.h"
#include "clubs/ClubState.h"
#include "clubs/IClubRepository.h"
#include "core/StateManager.h"
#include "datapacks/IDataPackRepository.h"
#include "device/DeviceData.h"
#include "economy/IInventoryRepository.h"
#include "gameworld/IGameWorldRepository.h"
#include "monetisation/MonetisationService.h"
#include "notifications/NotificationsService.h"
#include "players/PlayerState.h"
#include "reachability/ConnectionHandler.h"
#include "settings/FeatureSettings.h"
#include "updates/AppUpdateService.h"
#include "user/IUserRepository.h"
#include "user/UserState.h"

// Holds only references, so it owns nothing, can't be made without all of them, and must not be
// used after any of them is gone. The same goes for the other bundles here.
struct StartPhone {
    ConnectionHandler& connection;
    DeviceData& device;
    IDeviceFacts& facts;
    AudioManager& audio;
    IRemoteAssets& assets;
    AdsController& adverts;
    INotificationsService& notifications;
    IAnalyticsHandler& analytics;
    TrackingConsent& tracking;
    // Const is no hindrance here: Broker lets others subscribe through a const reference, as
    // SceneLoader does.
    const Broker<InternetConnectionLost>& connectionLost;
    const Broker<InternetConnectionFound>& connectionFound;
};
// A new member needs a type that the loading scene's scope, or one above it, can supply.
struct StartServers {
    IServerHost& host;
    Device& device;
    IGameServerSystem& gameServer;
    SessionStore& store;
    MetaGameSystems& systems;
    IEconomySystem& economy;
    IAuthenticator& authenticator;
    ILiveOpsClient& liveOps;
    IAppUpdateService& updates;
    IMonetisationService& monetisation;
};
struct StartClub {
    IUserRepository& users;
    IClubRepository& clubs;
    IGameWorldRepository& world;
    IInventoryRepository& inventory;
    IDataPackRepository& dataPacks;
    StateManager& states;
    UserState& user;
    ClubState& clubState;
    PlayerState& players;
    Founding& founding;
};
// Gathers the other bundles and what the start needs besides. It refers to them instead of copying
// them, so they have to live at least as long.
struct StartServices {
    const StartPhone& phone;
    const StartServers& servers;
    const StartClub& club;
    Navigator& navigator;
    SceneLoader& scenes;
    LoadingSpinnerViewModel& spinner;
    // The concrete type, where SignedSponsors takes a plain Clock. RegisterGame registers the one
    // class for both.
    GameClock& clock;
    ILocalizer& texts;
    // Not const, unlike the reference in MatchEntryPoint, so code that is given this bundle can
    // change the settings.
    GlobalSettingsScriptable& settings;
    FeatureSettingsScriptable& features;
    FeatureUIConfigScriptable& overview;
    Welcome& welcome;
    ConsoleStart& console;
};
