/*
 * Builds a cup ladder of 64 places from the clubs in the game's state, repeating them when there
 * are too few. The ladder is built once, in the constructor, and a click on a match is just
 * logged.
 */
#include "TestScreen2ViewModel.h"

#include "log.h"

// The clubs that the game knows, over and over.
static TournamentRounds FirstRound(const std::vector<std::shared_ptr<ClubData>>& clubs, Looks& looks) {
    TournamentRoundData round;
    // 32 ties with two clubs each fill the 64 places. Without clubs the round stays empty, which
    // also avoids a remainder by zero below.
    for (int i = 0; i < 32 && !clubs.empty(); ++i) {
        TournamentFixtureData tie;
        tie.fixtureID = i;
        // With 20 clubs, tie 10 starts over: 20 % 20 = 0 at home against 21 % 20 = 1.
        const auto& home = clubs[2 * i % clubs.size()];
        const auto& away = clubs[(2 * i + 1) % clubs.size()];
        tie.team1ID = home->ClubID;
        tie.team1Name = home->Name;
        tie.team2ID = away->ClubID;
        tie.team2Name = away->Name;
        // Holds looks by reference, so looks must outlive the ladder.
        tie.OnSetBadgeCallback = [&looks](const QString& id) { return looks.Club(id); };
        round.fixtureData.push_back(std::move(tie));
    }
    return {{1, round}};
}

TestScreen2ViewModel::TestScreen2ViewModel(BaseScreenView& view, DebugSpawnBar& bar, ILocalizer& texts,
                                           const Clock& clock, ClubState& clubs, Looks& looks)
    : TestBenchViewModel(view, bar), tournamentBuilder(texts, clock) {
    tournamentBuilder.onMatchClick = [](int) { Log.Info("Match Clicked"); };
    tournamentBuilder.Build(TournamentSize::_64, FirstRound(clubs.GetData().Clubs.Values(), looks));
}
