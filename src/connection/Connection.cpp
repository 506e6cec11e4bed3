/*
 * Fills the root scope with the services between the game and its server: the session, the client
 * and its systems, remote calls, sign-in, feedback and analytics. Where a registration names
 * several types, the first is the class that does the work and the others are the interfaces it is
 * asked for by.
 */
#include "Connection.h"

#include "GameServerClient.h"
#include "GameServerSystem.h"
#include "GooglePlayGamesAuthenticator.h"
#include "Initializer.h"
#include "LiveOpsClient.h"
#include "LocalGamesPlatform.h"
#include "MetaGameClient.h"
#include "RPCService.h"
#include "analytics/AnalyticsHandler.h"
#include "analytics/TrackingConsent.h"
#include "feedback/FeedbackService.h"
#include "scope.h"

void RegisterConnection(Scope& root) {
    root.Single<Device>();
    root.Single<ApplicationSignals>();
    RegisterBrokers<ApplicationFocusEvent, ApplicationPauseEvent, ApplicationQuitEvent>(root);
    root.EntryPoint<Initializer>();
    root.Single<SessionStore>();
    root.Single<GameServerClient, IGameServerClient>();
    root.Single<GameServerSystem, IGameServerSystem>();
    // The game's own systems on top of the client are registered elsewhere.
    RegisterMetaGame(root);
    root.Single<LiveOpsClient, ILiveOpsClient>();
    root.Single<RPCService, IRPCService>();
    root.Single<FeedbackService>();
    root.Single<GooglePlayGamesAuthenticator, IAuthenticator>();
    // The outside services of this machine. A phone has its own.
    root.Single<LocalGamesPlatform, IGamesPlatform>();
    // One class stands in for both interfaces here.
    root.Single<AnalyticsFile, IAnalyticsService, IAttributionService>();
    root.Single<AnalyticsHandler, IAnalyticsHandler>();
    root.Single<TrackingConsent>();
}
