// The account and the game as a whole.
#pragma once

#include "IGameServerSystem.h"
#include "IGamesPlatform.h"
#include "Navigator.h"
#include "TSIngameDebugConsole.h"
#include "TutorialsScriptableObject.h"
#include "application/ApplicationService.h"
#include "clubs/ClubData.h"
#include "clubs/IClubRepository.h"
#include "core/IIDCPlugin.h"
#include "device.h"
#include "leagues/ILeagueRepository.h"
#include "messages/ClubMessages.h"
#include "user/IUserRepository.h"

class GameWorldPlugin : public IIDCPlugin, public TaskOwner {
public:
    static constexpr char key[] = "GameWorldPlugin";

    GameWorldPlugin(ILeagueRepository& leagues, IClubRepository& clubs, IUserRepository& users,
                    IGameServerSystem& gameServer, IGamesPlatform& platform, const Device& device,
                    Preferences& preferences, IApplicationService& application, LoadingSpinnerViewModel& spinner,
                    const GlobalSettingsScriptable& settings, TutorialsScriptableObject& tour, Navigator& navigator,
                    const Broker<SeasonEndedEvent>& seasonEnded, const Broker<RequestSceneChangeEvent>& sceneChange)
        : leagues(leagues),
          clubs(clubs),
          users(users),
          gameServer(gameServer),
          platform(platform),
          device(device),
          preferences(preferences),
          application(application),
          spinner(spinner),
          settings(settings),
          tour(tour),
          navigator(navigator),
          seasonEnded(seasonEnded),
          sceneChange(sceneChange) {}

    void Register(TSIngameDebugConsole& console) override;

private:
    ClubData& Club() const;
    void LogClubData() const;
    void ShowSeasonEndModal() const;
    void LoadScene(const QString& scene, const char* name) const;
    void HideTutorial() const;  // until the next start

    // Each begins the game anew, as another player. An empty id is the device's own.
    Task<> SetDebugDeviceID(QString id);
    Task<> ResetUserAndClub();
    Task<> UnlinkUserFromDevice();
    Task<> ResetGame(QString debugDeviceID);
    void Start(Task<> reset) const { spinner.ShowSpinner(std::move(reset)).Detach(); }

    ILeagueRepository& leagues;
    IClubRepository& clubs;
    IUserRepository& users;
    IGameServerSystem& gameServer;
    IGamesPlatform& platform;
    const Device& device;
    Preferences& preferences;
    IApplicationService& application;
    LoadingSpinnerViewModel& spinner;
    const GlobalSettingsScriptable& settings;
    TutorialsScriptableObject& tour;
    Navigator& navigator;
    const Broker<SeasonEndedEvent>& seasonEnded;
    const Broker<RequestSceneChangeEvent>& sceneChange;
};
