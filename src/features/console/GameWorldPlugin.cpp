#include "GameWorldPlugin.h"

#include "helpers/IPManager.h"
#include "random.h"

void GameWorldPlugin::Register(TSIngameDebugConsole& console) {
    const auto league = [this] { return Club().competitions.DomesticLeague.LeagueID.Get(); };
    console.AddButton("Update League", [this, league] { leagues.GetLeagueStandings(league()).Detach(); }, "League");
    console.AddButton(
        "Update Fixtures", [this, league] { leagues.GetLeagueFixtures(league(), true).Detach(); }, "League");
    console.AddButton(
        "Get IP", [] { Log.Info("IP Address: " + IPManager().GetIP(IPManager::ADDRESSFAM::IPv4)); }, "Network");
    console.AddButton("Delete Users & Club", [this] { Start(ResetUserAndClub()); }, "Services");
    console.AddButton("Unlink Device from User", [this] { Start(UnlinkUserFromDevice()); }, "Services");
    console.AddButton("Log Club Data", [this] { LogClubData(); }, "Services");
    console.AddButton("Show Season End", [this] { ShowSeasonEndModal(); }, "Season");
    console.AddButton("Match Scene", [this] { LoadScene(settings.matchScene, "Match"); }, "Scenes");
    console.AddButton("Game Scene", [this] { LoadScene(settings.gameScene, "Game"); }, "Scenes");
    console.AddCommandButton("Change DeviceID", "ChangeDeviceID", " Use to sign in as another users device", "Commands",
                             [this](const QString& id) {
                                 // The server refuses a longer one, and there is no way back here without signing in.
                                 if (id.size() > 128) throw std::invalid_argument("an id has 1 to 128 characters");
                                 Start(SetDebugDeviceID(id));
                             });
    console.AddButton("Reinstate DeviceID", [this] { Start(SetDebugDeviceID({})); }, "Commands");
    console.AddButton("Reset App", [this] { application.ResetApp().Detach(); }, "Commands");
    console.AddButton("Hide Tutorial", [this] { HideTutorial(); }, "Tutorial");
}

ClubData& GameWorldPlugin::Club() const {
    const auto club = clubs.GetUsersClub();
    if (!club) throw std::runtime_error("There is no club yet.");
    return *club;
}

void GameWorldPlugin::LogClubData() const {
    const ClubData& club = Club();
    QString text;
    const auto add = [&](const char* name, const QVariant& value) { text += name + value.toString() + '\n'; };
    add("ClubID: ", club.ClubID.Get());
    add("Name: ", club.Name.Get());
    add("LeagueID: ", club.competitions.DomesticLeague.LeagueID.Get());
    add("LeagueClubId: ", club.LeagueClubId.Get());
    add("GameworldId: ", club.GameworldId.Get());
    add("SeasonId: ", club.SeasonId.Get());
    add("UserID: ", club.UserID.Get());
    Log.Info(text);
}

void GameWorldPlugin::ShowSeasonEndModal() const {
    bool isTold = false;  // the club's own page does so where it is open
    const auto listening = seasonEnded.Subscribe([&isTold](const auto&) { isTold = true; });
    Club().SeasonStatus = ServerTypes::SeasonStatus::Completed;
    if (!isTold) seasonEnded.Publish({});
}

void GameWorldPlugin::LoadScene(const QString& scene, const char* name) const {
    EngineLog.Debug(QString("<color=lime>>>>>>>>>>>>>> Load %1 Scene! <<<<<<<<<<<<<<</color>").arg(name));
    sceneChange.Publish({scene, EnqueueType::ChildOfBase, true});
}

void GameWorldPlugin::HideTutorial() const {
    tour.left = true;
    for (const auto& stage : tour.tutorials) preferences.Set("TutorialShownForScreen" + stage.Title, 1);
    navigator.CloseSpecificModal(UIConstants::ModalViewID::TutorialModal);
    Log.Info("Tutorial Hidden");
}

Task<> GameWorldPlugin::SetDebugDeviceID(QString id) {
    co_await users.WipeCurrentUser();
    co_await ResetGame(id);
}

Task<> GameWorldPlugin::ResetUserAndClub() {
    co_await clubs.DeleteUsersAndClubs();
    co_await ResetGame({});
}

// The account lives on under an id that nobody has, and the next start makes a new one for this device. The games
// platform would lead back to the old one.
Task<> GameWorldPlugin::UnlinkUserFromDevice() {
    Log.Info("Unlinking device from user");
    auto& client = gameServer.Client();
    const Session session = gameServer.CurrentSession();
    co_await client.LinkDevice(session, NewId());
    const auto account = co_await client.GetAccount(session);
    if (!account.User.PlatformId.isEmpty())
        co_await client.UnlinkPlatform(session, co_await platform.RequestServerToken());
    co_await client.UnlinkDevice(session, device.uniqueId);
    co_await ResetGame({});
}

Task<> GameWorldPlugin::ResetGame(QString debugDeviceID) {
    preferences.DeleteAll();
    preferences.Set("DEBUG_DEVICE_ID", debugDeviceID);
    preferences.Save();
    co_await application.ResetApp();
}
