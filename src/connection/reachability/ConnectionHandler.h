// Watches the connection: how good it is, when it is lost, and when it is back.
#pragma once

#include "IClubActions.h"
#include "INetwork.h"
#include "Navigator.h"
#include "main_loop.h"
#include "messages/ServerMessages.h"

struct ConnectionSettingsSO {
    int moderatePingValue = 90, decentPingValue = 60, goodPingValue = 30;  // milliseconds
};

class ConnectionHandler : public TaskOwner {
public:
    ConnectionHandler(MainLoop& loop, INetwork& network, const ConnectionSettingsSO& settings, Navigator& navigator,
                      IClubActions& club, Broker<WifiConnectionStatusChanged>& status,
                      Broker<InternetConnectionLost>& lost, Broker<InternetConnectionFound>& found);

    // Watches from now on. The game's start calls it as soon as it knows where the server is.
    void StartInternetStatusUpdate();
    // One probe; everybody hears of the connection's level.
    Task<> SyncPing();

    // What was announced last.
    bool isInternetAvailable = true;
    // Whether a modal tells of a loss. While the game starts, its page does.
    bool opensModal = true;

    UIConstants::ConnectionType SetConnectionTypeUsingPing(int averagePing) const;
    int GetAveragePing() const;  // of the last probes that succeeded; -1 when none did

private:
    bool IsInternetReachable() const;
    Task<> Watch();
    void UpdatePing(std::optional<int> milliseconds);
    void InternetIsNotAvailable();
    void InternetAvailable();
    Task<> ReloadClub();

    MainLoop& loop;
    INetwork& network;
    const ConnectionSettingsSO& settings;
    Navigator& navigator;
    IClubActions& club;
    Broker<WifiConnectionStatusChanged>& status;
    Broker<InternetConnectionLost>& lost;
    Broker<InternetConnectionFound>& found;

    static constexpr bool allowCarrierDataNetwork = true;
    std::vector<std::optional<int>> latestPingTimes;  // the oldest first
    bool watching = false;
};
