#include "ProgressPlugins.h"

void CurrencyPlugin::Register(TSIngameDebugConsole& console) {
    using Grant = Task<> (IUserRepository::*)();
    static constexpr std::pair<const char*, Grant> grants[] = {
        {"Add Cash", &IUserRepository::Debug_AddCash},
        {"Add Credits", &IUserRepository::Debug_AddCredits},
        {"Add Fitness Boost", &IUserRepository::Debug_AddFitnessBoost},
        {"Add Morale Boost", &IUserRepository::Debug_AddMoraleBoost},
        {"Add Injury Boost", &IUserRepository::Debug_AddInjuryBoost},
        {"Add Suspension Boost", &IUserRepository::Debug_AddSuspensionBoost}};
    for (const auto& [name, grant] : grants)
        console.AddButton(name, [this, grant = grant] { (users.*grant)().Detach(); }, "Currency");
}

void DailyLoginPlugin::Register(TSIngameDebugConsole& console) {
    static constexpr char category[] = "Daily Login", streak[] = "daily_login";
    console.AddButton("Reset Daily Login Progress", [this] { streaks.ResetStreak(streak).Detach(); }, category);
    // As if the next day had come.
    console.AddButton(
        "Progress Daily Login", [this] { streaks.CalculateProgress(streak, clock.In(1)).Detach(); }, category);
}

void EventLeaderboardPlugin::Register(TSIngameDebugConsole& console) {
    static constexpr char category[] = "Event Leaderboards", board[] = "leaderboard_debug_new";
    console.AddButton("Fill Leaderboard", [this] { leaderboards.Debug_FillLeaderboard(board).Detach(); }, category);
    console.AddButton(
        "Fill Random Leaderboard Score", [this] { leaderboards.Debug_FillRandomLeaderboardScores(board).Detach(); },
        category);
    console.AddButton(
        "Re-Roll Leaderboard",
        [this] {
            for (const char* id : {board, "leaderboard_1", "leaderboard_2"})
                leaderboards.RerollLeaderboard(id).Detach();
        },
        category);
    console.AddButton(
        "Show Leaderboard",
        [this] { navigator.ShowScreen(UIConstants::ScreenViewID::EventLeaderboardScreen, QString(board)).Detach(); },
        category);
}

void InventoryPlugin::Register(TSIngameDebugConsole& console) {
    static constexpr char category[] = "Inventory";
    console.AddButton("Refresh", [this] { inventory.Refresh().Detach(); }, category);
    console.AddButton("Log User Inventory (from State)", [this] { LogUserInventory(); }, category);
    console.AddButton("Log User Inventory (from Server)", [this] { LogUserInventoryFromGameServer(); }, category);
}

static void LogItem(const char* from, const QString& instanceId, const QString& name, const QString& id) {
    EngineLog.Debug(QString("<color=lime>[%1] Item in user inventory: instanceId=%2 name=%3, id=%4.</color>")
                        .arg(from, instanceId, name, id));
}

void InventoryPlugin::LogUserInventory() const {
    for (const auto* items : {&state.GetUsersKits(), &state.GetUsersBadges()})
        for (const auto& item : *items) LogItem("Inventory", item->instanceId, item->name, item->id);
}

void InventoryPlugin::LogUserInventoryFromGameServer() const {
    for (const auto& item : system.GetItems()) LogItem("Server", item.InstanceId, item.Name, item.Id);
}

void MonetisationPlugin::Register(TSIngameDebugConsole& console) {
    console.AddButton("Refresh Values", [this] { RefreshValues().Detach(); }, "Monetisation");
    console.AddButton(
        "Enabled Debug Tabs", [this] { features.SetFeatureEnabled(GWDConstants::DebugTabsEnabled, true); },
        "Monetisation");
}

Task<> MonetisationPlugin::RefreshValues() {
    Log.Debug("MonetisationPlugin: Refreshing Monetisation Values");
    co_await monetisation.InitialiseValues();
    Log.Debug("MonetisationPlugin: Monetisation Values Refreshed");
}

void SeasonPassPlugin::Register(TSIngameDebugConsole& console) {
    for (const int xp : {100, 1000, -100, -1000})
        console.AddButton(
            QString("%1 %2xp").arg(xp > 0 ? "Add" : "Remove").arg(std::abs(xp)),
            [this, xp] { pass.Debug_AddXpToUser(xp); }, "Season");
    console.AddButton("Reset XP", [this] { pass.SetUserXp(0); }, "Season");
}

void MatchPlugin::Register(TSIngameDebugConsole& console) {
    console.AddButton("Request Pause", [this] { matches.RequestTacticsPause(user.GetUserId()).Detach(); }, "Match");
}
