/*
 * Fills a root scope with the server client, the session and sign-in services, the remote calls
 * and the systems for economy, inventory, streaks and the like. It also brings the brokers for
 * their events and a notice that shows errors in a modal.
 */
#include "GameServerRegistration.h"

#include "GameServerClient.h"
#include "GameServerSystem.h"
#include "GooglePlayGamesAuthenticator.h"
#include "LiveOpsClient.h"
#include "LocalGamesPlatform.h"
#include "MetaGameClient.h"
#include "Navigator.h"
#include "RPCService.h"

namespace {

// Lets code that knows only IErrorNotice open a modal. The navigator is held by reference and has
// to outlive it.
class ErrorModalNotice : public IErrorNotice {
public:
    explicit ErrorModalNotice(Navigator& navigator) : navigator(navigator) {}
    void Show(const QString& text) override {
        // Detached, so Show returns at once and doesn't wait until the player has closed the
        // modal.
        navigator.ShowModal(UIConstants::ModalViewID::ErrorModal, text).Detach();
    }

private:
    Navigator& navigator;
};

}  // namespace

// The scope has to offer a MainLoop and a Navigator as well: GameServerClient and ErrorModalNotice
// take them, and neither is registered here.
void RegisterGameServer(Scope& root) {
    root.Single<Device>();
    root.Single<SessionStore>();
    root.Single<GameServerClient, IGameServerClient>();
    root.Single<GameServerSystem, IGameServerSystem>();
    root.Single<LocalGamesPlatform, IGamesPlatform>();
    root.Single<GooglePlayGamesAuthenticator, IAuthenticator>();

    root.Single<Broker<ApiResponseExceptionEvent>>();
    root.Single<Broker<NotificationMessage>>();
    root.Single<Broker<StreamEvent>>();
    root.Single<ErrorModalNotice, IErrorNotice>();
    root.Single<RPCService, IRPCService>();

    root.Single<EconomySystem, IEconomySystem>();
    root.Single<AchievementsSystem, IAchievementsSystem>();
    root.Single<InventorySystem, IInventorySystem>();
    root.Single<EventLeaderboardsSystem, IEventLeaderboardsSystem>();
    root.Single<StreaksSystem, IStreaksSystem>();
    root.Single<AuctionsSystem, IAuctionsSystem>();
    root.Single<TutorialsSystem, ITutorialsSystem>();
    root.Single<MetaGameSystems>();
    root.Single<LiveOpsClient, ILiveOpsClient>();
}
