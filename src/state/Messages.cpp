/*
 * Registers a broker in the root scope for each message type that it lists, one type to a call.
 */
#include "Messages.h"

#include "leagues/TournamentState.h"
#include "market/AuctionMessages.h"
#include "messages/ClubMessages.h"
#include "messages/MoneyMessages.h"
#include "messages/ScreenMessages.h"
#include "messages/ServerMessages.h"
#include "scope.h"

// RegisterState calls this, so whoever calls that one has no need to call it too. The list is
// alphabetical; a new message needs its line here and the header that declares it above.
// Navigation events such as AfterScreenPushEvent are registered by RegisterScreens instead, and a
// type belongs in one of the two lists, not in both.
void RegisterMessages(Scope& root) {
    RegisterBrokers<AMGenericMessage>(root);
    RegisterBrokers<ApiResponseExceptionEvent>(root);
    RegisterBrokers<BidReceivedEvent>(root);
    RegisterBrokers<CompetitionStatsChangedEvent>(root);
    RegisterBrokers<ForceTutorialNextStep>(root);
    RegisterBrokers<InsufficientCurrencyEvent>(root);
    RegisterBrokers<NotificationMessage>(root);
    RegisterBrokers<ObjectiveCompletedEvent>(root);
    RegisterBrokers<OpenPurchaseCurrencyEvent>(root);
    RegisterBrokers<PaymentRefusedEvent>(root);
    RegisterBrokers<PlayerAuctionListedEvent>(root);
    RegisterBrokers<PlayerBoostAppliedEvent>(root);
    RegisterBrokers<PlayerBoughtEvent>(root);
    RegisterBrokers<PlayerSoldEvent>(root);
    RegisterBrokers<PurchaseCurrencyEvent>(root);
    RegisterBrokers<PurchaseItemEvent>(root);
    RegisterBrokers<RequestSceneChangeEvent>(root);
    RegisterBrokers<RewardedCurrencyEvent>(root);
    RegisterBrokers<RewardsClaimedEvent>(root);
    RegisterBrokers<SeasonEndedEvent>(root);
    RegisterBrokers<StreamEvent>(root);
    RegisterBrokers<TacticsFormationChangeEvent>(root);
    RegisterBrokers<ToggleRulesModalEvent>(root);
    RegisterBrokers<UpdateSquadEvent>(root);
    RegisterBrokers<UsersClubMatchCompleted>(root);
    RegisterBrokers<UsersClubMatchStarting>(root);
}
