/*
 * Builds the game's states in one scope, copies the data of each and empties them through the
 * StateManager, so a state that cannot be constructed, cloned or reset shows up here. A second
 * test sends dummy fixtures through JSON text and reads back a score and a player nested deep in a
 * match. Nothing is compared state by state; apart from the sponsors, passing means getting
 * through without a failure.
 */
#include "core/StateManager.h"
#include "economy/EconomyState.h"
#include "economy/FinancesState.h"
#include "economy/InventoryState.h"
#include "facilities/FacilitiesState.h"
#include "fixtures/FixtureState.h"
#include "inbox/AssistantManagerState.h"
#include "inbox/NewsFeedState.h"
#include "leagues/LeagueState.h"
#include "leagues/TournamentState.h"
#include "market/AuctionState.h"
#include "market/BuyNowState.h"
#include "market/ScoutingState.h"
#include "market/SpotlightState.h"
#include "match/MatchState.h"
#include "players/PlayerDevelopmentDelta.h"
#include "progress/EventLeaderboardsState.h"
#include "progress/SeasonPassState.h"
#include "progress/SponsorState.h"
#include "progress/StreakState.h"
#include "testing.h"
#include "user/UserState.h"

class EveryStateTest : public QObject {
    Q_OBJECT

    template <class... States>
    static void CopyAndEmpty(Scope& scope) {
        // Registration comes before the first Get. The comma fold then visits the states in the
        // order of the template arguments, and the cast drops each clone.
        RegisterStates<States...>(scope);
        (static_cast<void>(scope.Get<States>().GetDataAsClone()), ...);
        // The second reset meets data that is already emptied, which has to work as well.
        scope.Get<StateManager>().ResetAllStateData();
        scope.Get<StateManager>().ResetAllStateData();
    }

private slots:
    void aScopeBuildsThemAndALaunchEmptiesThem() {
        const LogRecorder log;
        const auto scope = Scope::Root();
        scope->Single<Clock>();
        scope->Single<StateManager>();
        CopyAndEmpty<EconomyState, FinancesState, InventoryState, FacilitiesState, FixtureState, AssistantManagerState,
                     NewsFeedState, LeagueState, TournamentState, AuctionState, BuyNowState, ScoutingState,
                     SpotlightState, MatchState, EventLeaderboardsState, SeasonPassState, SponsorState, StreakState,
                     UserState>(*scope);
        // Sponsors are there even after two resets, so an emptied SponsorState is not one without
        // sponsors.
        QVERIFY(!scope->Get<SponsorState>().GetData().Sponsors.IsEmpty());
    }
    void fixturesGoToFilesWithTheirReports() {
        const Clock clock;
        FixtureState state(clock);
        state.CreateDummyFixtures("us");
        const auto match = std::make_shared<Match>();
        match->HomeTeam = std::make_shared<MatchTeam>();
        // Key 7 stands alone, so reading it back shows that the key itself travels and not the
        // player's place in the list.
        match->HomeTeam->Players.Set(7, std::make_shared<Player>());
        state.GetFixtureByID(2)->Match = match;
        const auto read = FromJsonText<FixtureStateData>(ToJsonText(state.GetData()));
        QCOMPARE(read.Fixtures[2]->AwayScore.Get(), 3);
        QVERIFY(read.Fixtures[2]->Match->HomeTeam->Players.contains(7));
    }
};
TEST_CLASS(EveryStateTest);
#include "EveryStateTest.moc"
