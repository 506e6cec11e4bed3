/*
 * Puts the settings, the state manager, the states and the message brokers into the root scope
 * with a single call, so that start-up code needs to know none of the many headers above.
 */
#include "States.h"

#include "Messages.h"
#include "clubs/ClubState.h"
#include "core/StateManager.h"
#include "economy/EconomyState.h"
#include "economy/FinancesState.h"
#include "economy/InventoryState.h"
#include "facilities/FacilitiesState.h"
#include "fixtures/FixtureState.h"
#include "helpers/MonetaryFormatter.h"
#include "inbox/AssistantManagerState.h"
#include "inbox/NewsFeedState.h"
#include "leagues/LeagueState.h"
#include "leagues/TournamentState.h"
#include "market/AuctionState.h"
#include "market/BuyNowState.h"
#include "market/ScoutingState.h"
#include "market/SpotlightState.h"
#include "match/MatchState.h"
#include "objectives/ObjectivesState.h"
#include "players/PlayerState.h"
#include "progress/EventLeaderboardsState.h"
#include "progress/SeasonPassState.h"
#include "progress/SponsorState.h"
#include "progress/StreakState.h"
#include "settings/ApplicationSettingsState.h"
#include "settings/FeatureSettings.h"
#include "settings/GlobalSettings.h"
#include "settings/MetaState.h"
#include "training/TrainingDrillsState.h"
#include "training/TrainingState.h"
#include "user/UserState.h"

void RegisterState(Scope& root) {
    // The Canvas takes these settings from the root scope to make its modal container, so
    // RegisterState has to run before a Canvas is built.
    root.Single<GlobalSettingsScriptable>();
    root.Single<FeatureSettingsScriptable>();
    root.Single<FeatureUIConfigScriptable>();
    root.Single<MonetisationSettingsScriptable>();
    root.Single<StateManager>();
    root.Single<MonetaryFormatter>();
    // Being in this type list is what registers a state. Including its header isn't enough, so a
    // new state needs both.
    RegisterStates<ClubState, PlayerState, UserState, MetaState, FixtureState, LeagueState, BuyNowState, SpotlightState,
                   AuctionState, TournamentState, FinancesState, FacilitiesState, TrainingState, TrainingDrillsState,
                   AssistantManagerState, SponsorState, NewsFeedState, ObjectivesState, MatchState, EconomyState,
                   InventoryState, ScoutingState, SeasonPassState, ApplicationSettingsState, StreakState,
                   EventLeaderboardsState>(root);
    // Calling RegisterMessages separately on the same scope would register each of its brokers a
    // second time.
    RegisterMessages(root);
}
