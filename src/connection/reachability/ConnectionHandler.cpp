/*
 * Probes the connection again and again and turns each result into a level, a lost or found event
 * and the reconnection modal. A round fails when no network is reachable or the ping brings no
 * answer. One failed round already counts as a loss, while the average of the latest pings only
 * grades a connection that answers. The flag isInternetAvailable remembers what was announced, so
 * that lost and found go out once for each change.
 */
#include "ConnectionHandler.h"

#include "cancellation.h"
#include "log.h"

using namespace std::chrono_literals;
using UIConstants::ConnectionType;
using UIConstants::ModalViewID;

ConnectionHandler::ConnectionHandler(MainLoop& loop, INetwork& network, const ConnectionSettingsSO& settings,
                                     Navigator& navigator, IClubActions& club,
                                     Broker<WifiConnectionStatusChanged>& status, Broker<InternetConnectionLost>& lost,
                                     Broker<InternetConnectionFound>& found)
    : loop(loop),
      network(network),
      settings(settings),
      navigator(navigator),
      club(club),
      status(status),
      lost(lost),
      found(found) {}

bool ConnectionHandler::IsInternetReachable() const {
    const Reachability reachable = network.InternetReachability();
    return reachable == Reachability::LocalNetwork ||
           (allowCarrierDataNetwork && reachable == Reachability::CarrierData);
}

void ConnectionHandler::UpdatePing(std::optional<int> milliseconds) {
    static constexpr std::size_t pingsToAverageFrom = 3;
    // A failed probe takes a place among the three as well, so old good values move out even while
    // nothing answers.
    if (latestPingTimes.size() == pingsToAverageFrom) latestPingTimes.erase(latestPingTimes.begin());
    latestPingTimes.push_back(milliseconds);
}

int ConnectionHandler::GetAveragePing() const {
    int sum = 0, count = 0;
    for (const auto& ping : latestPingTimes)
        if (ping) sum += *ping, ++count;
    // Failures count neither in the sum nor in the divisor: 30, none and 50 give 80 / 2 = 40.
    // Without a single success the -1 also avoids a division by zero.
    return count ? sum / count : -1;
}

// The limits are inclusive and tried from the best level down, so they have to ascend. With the
// default settings 30 is good, 31 decent, 61 moderate and 91 bad.
ConnectionType ConnectionHandler::SetConnectionTypeUsingPing(int averagePing) const {
    if (averagePing == -1) return ConnectionType::NoConnection;
    if (averagePing <= settings.goodPingValue) return ConnectionType::GoodConnection;
    if (averagePing <= settings.decentPingValue) return ConnectionType::DecentConnection;
    if (averagePing <= settings.moderatePingValue) return ConnectionType::ModerateConnection;
    return ConnectionType::BadConnection;
}

Task<> ConnectionHandler::SyncPing() {
    if (!IsInternetReachable()) {
        UpdatePing({});
        status.Publish({ConnectionType::NoConnection});
        co_return;
    }
    std::optional<int> ping;
    try {
        ping = co_await WithMe(Within(&loop, 2.5s, network.Ping()));
    } catch (const TimedOut&) {
        // As good as no answer.
    }
    UpdatePing(ping);
    // The average still calls a connection good that has just been lost.
    status.Publish({ping ? SetConnectionTypeUsingPing(GetAveragePing()) : ConnectionType::NoConnection});
}

void ConnectionHandler::StartInternetStatusUpdate() {
    // Further calls change nothing; a second loop would double the probes.
    if (!std::exchange(watching, true)) Watch().Detach();
}

Task<> ConnectionHandler::Watch() {
    // The wait is the loop's step, so the first probe runs at once and a round that ends with
    // continue waits too.
    for (;; co_await loop.Delay(3s)) {
        if (!IsInternetReachable()) {
            InternetIsNotAvailable();
            continue;
        }
        co_await SyncPing();
        // SyncPing adds an entry on each path by which it returns, so the list isn't empty here.
        if (!latestPingTimes.back()) {
            InternetIsNotAvailable();
        } else {
            InternetAvailable();
            navigator.CloseSpecificModal(ModalViewID::ReconnectionModal);
        }
    }
}

void ConnectionHandler::InternetIsNotAvailable() {
    // The first failure announces the loss and may open the modal over another one. Later failures
    // only bring it back when no other modal or loading screen is in the way.
    if (std::exchange(isInternetAvailable, false)) {
        Log.Warn("No Internet Connection");
        status.Publish({ConnectionType::NoConnection});
        lost.Publish({});
    } else if (navigator.GetModalCount() || navigator.IsLoadingScreenOrModal()) {
        return;
    }
    // Again in the next scene: whoever comes home from a lost match has left the modal there.
    if (opensModal && navigator.GetTopModalID() != ModalViewID::ReconnectionModal)
        navigator.ShowModal(ModalViewID::ReconnectionModal).Detach();
}

void ConnectionHandler::InternetAvailable() {
    // The flag starts as true, so a good first probe announces nothing and doesn't reload the
    // club.
    if (std::exchange(isInternetAvailable, true)) return;
    Log.Warn("Internet is Available");
    found.Publish({});
    ReloadClub().Detach();
}

Task<> ConnectionHandler::ReloadClub() {
    try {
        co_await club.ReloadUsersClub();
    } catch (const std::exception& error) {
        Log.Error(error.what());
    }
}
