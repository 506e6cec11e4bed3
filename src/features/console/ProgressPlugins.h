// What takes days to earn: money, streaks, ranks, experience; and what the player owns.
#pragma once

#include "MetaGameSystems.h"
#include "Navigator.h"
#include "TSIngameDebugConsole.h"
#include "core/IIDCPlugin.h"
#include "economy/IInventoryRepository.h"
#include "economy/InventoryState.h"
#include "match/IMatchRepository.h"
#include "monetisation/MonetisationService.h"
#include "progress/IEventLeaderboardsRepository.h"
#include "progress/ISeasonPassRepository.h"
#include "progress/IStreaksRepository.h"
#include "settings/FeatureSettings.h"
#include "user/IUserRepository.h"
#include "user/UserState.h"

class CurrencyPlugin : public IIDCPlugin {
public:
    static constexpr char key[] = "CurrencyPlugin";
    explicit CurrencyPlugin(IUserRepository& users) : users(users) {}
    void Register(TSIngameDebugConsole& console) override;

private:
    IUserRepository& users;
};

class DailyLoginPlugin : public IIDCPlugin {
public:
    static constexpr char key[] = "ModalsPlugin";
    DailyLoginPlugin(IStreaksRepository& streaks, const Clock& clock) : streaks(streaks), clock(clock) {}
    void Register(TSIngameDebugConsole& console) override;

private:
    IStreaksRepository& streaks;
    const Clock& clock;
};

class EventLeaderboardPlugin : public IIDCPlugin {
public:
    static constexpr char key[] = "EventLeaderboardPlugin";
    EventLeaderboardPlugin(IEventLeaderboardsRepository& leaderboards, Navigator& navigator)
        : leaderboards(leaderboards), navigator(navigator) {}
    void Register(TSIngameDebugConsole& console) override;

private:
    IEventLeaderboardsRepository& leaderboards;
    Navigator& navigator;
};

class InventoryPlugin : public IIDCPlugin {
public:
    static constexpr char key[] = "InventoryPlugin";
    InventoryPlugin(IInventoryRepository& inventory, const IInventorySystem& system, const InventoryState& state)
        : inventory(inventory), system(system), state(state) {}
    void Register(TSIngameDebugConsole& console) override;

private:
    void LogUserInventory() const;
    void LogUserInventoryFromGameServer() const;

    IInventoryRepository& inventory;
    const IInventorySystem& system;
    const InventoryState& state;
};

class MonetisationPlugin : public IIDCPlugin, public TaskOwner {
public:
    static constexpr char key[] = "MonetisationPlugin";
    MonetisationPlugin(FeatureSettingsScriptable& features, IMonetisationService& monetisation)
        : features(features), monetisation(monetisation) {}
    void Register(TSIngameDebugConsole& console) override;

private:
    Task<> RefreshValues();

    FeatureSettingsScriptable& features;
    IMonetisationService& monetisation;
};

class SeasonPassPlugin : public IIDCPlugin {
public:
    static constexpr char key[] = "SeasonPassPlugin";
    explicit SeasonPassPlugin(ISeasonPassRepository& pass) : pass(pass) {}
    void Register(TSIngameDebugConsole& console) override;

private:
    ISeasonPassRepository& pass;
};

class MatchPlugin : public IIDCPlugin {
public:
    static constexpr char key[] = "MatchPlugin";
    MatchPlugin(IMatchRepository& matches, const UserState& user) : matches(matches), user(user) {}
    void Register(TSIngameDebugConsole& console) override;

private:
    IMatchRepository& matches;
    const UserState& user;
};
