/*
 * Drives the knockout ladder of whichever cup the tab is shown for. OnShown picks the cup and
 * starts a loop that draws the rounds, waits until a number worked out from the matches changes,
 * and draws again. Each drawing takes fresh rounds from OwnCups and gives them both to the
 * TournamentBuilder and to the list of the club's own steps. All of this reads the stored
 * competition, so that has to be set before the loop starts.
 */
#include "GenericCupLadderViewModel.h"

#include "helpers/HelperTexts.h"
#include "log.h"

#include <bit>

using GWDConstants::CompetitionType;

GenericCupLadderViewModel::GenericCupLadderViewModel(BaseTabView& tabView, const OwnCups& cups,
                                                     TournamentBuilder& ladder, MainLoop& loop,
                                                     const Broker<ToggleRulesModalEvent>& toggleRules)
    : BaseTabViewModel(tabView), cups(cups), ladder(ladder), loop(loop) {
    // The ladder can't be swiped while the rules are open.
    followRules = toggleRules.Subscribe([&ladder](const auto& event) { ladder.SetSwipingAllowed(!event.ModalActive); });
    ladder.onMatchClick = [&cups](int id) { cups.OpenMatch(id); };
    ladder.onTeamClick = [&cups](const QString& id) { cups.OpenClub(id); };
    club.setBinding([&cups] { return cups.on.looks.Club(cups.on.user.GetUserId()); });
}

Task<> GenericCupLadderViewModel::OnShown(CompetitionType shown) {
    competition = shown;
    if (!cups.Cup(competition)) {
        Log.Error("Cup is null... oops");
        co_return;
    }
    ladder.SetTrophyImageSprite(competition == CompetitionType::Cup ? "trophy" : "star");
    FollowMatches().Detach(tabView.showingTasks);
    ladder.SnapToSpecificIndex(cups.RoundReached(competition), true);
}

// Results and whoever they send to the next round show as soon as the game knows them.
Task<> GenericCupLadderViewModel::FollowMatches() {
    while (true) {
        // Taken before drawing, so that whatever changes afterwards differs from it and ends the
        // wait.
        const int before = Progress();
        Show(cups.Ladder(competition));
        co_await loop.Until([this, before] { return Progress() != before; });
    }
}

// Grows with whatever happens in the cup.
int GenericCupLadderViewModel::Progress() const {
    // Each known match counts 1, plus its status, its goals and 1 for each side whose club is
    // known. A goal that turns 1:0 into 1:1 adds 1, and so does a winner who fills an empty side
    // of the next round.
    int sum = 0;
    const auto cup = cups.Cup(competition);
    if (!cup) return sum;
    for (const auto& round : cup->KnockoutRoundFixtures)
        for (const auto& tie : round->Fixtures)
            if (const auto match = cups.on.fixtures.GetFixtureByID(tie->FixtureID))
                sum += 1 + static_cast<int>(match->FixtureStatus.Get()) + match->HomeScore + match->AwayScore +
                       !match->HomeID.Get().isEmpty() + !match->AwayID.Get().isEmpty();
    return sum;
}

void GenericCupLadderViewModel::Show(const TournamentRounds& rounds) {
    drawn = !rounds.empty();
    // Without rounds the ladder, the round and the way keep what they last held.
    if (!drawn) return;
    const int now = 2 * static_cast<int>(rounds.begin()->second.fixtureData.size());
    // A refresh will do while the number of teams stays the same. Otherwise the size is that
    // number, at least 4 and raised to a power of two, as an exponent less 2: 4 teams give 0, 6 or
    // 8 give 1, 16 give 2.
    if (ladder.IsBuildingComplete() && now == teams)
        ladder.RefreshDataAndDisplay(rounds);
    else
        ladder.Build(static_cast<TournamentSize>(std::countr_zero(std::bit_ceil(unsigned(std::max(4, now)))) - 2),
                     rounds);
    teams = now;
    round = cups.RoundReached(competition);
    // The binding keeps its own copy of the rounds, as it may run again after this call has ended.
    way.setBinding([this, rounds] { return Way(rounds); });
}

QVariantList GenericCupLadderViewModel::Way(const TournamentRounds& rounds) const {
    QVariantList steps;
    bool takesPart = false;
    for (const auto& [key, round] : rounds) {
        const QString name = CupRoundText(cups.on.texts, 2 * static_cast<int>(round.fixtureData.size()));
        QVariantMap step{{"round", name}, {"result", ""}, {"rival", ""}};
        const auto own = std::ranges::find_if(round.fixtureData, &TournamentFixtureData::HasUsersClub);
        if (own != round.fixtureData.end()) {
            takesPart = true;
            const bool atHome = own->team1ID == own->usersClubID;
            step["rival"] = cups.on.looks.Club(atHome ? own->team2ID : own->team1ID)["name"];
            // Beside the rival's name alone, nobody knows who was at home.
            const auto score = [this, atHome](const std::array<int, 2>& goals) {
                // The club's own goals come first: for a 0:2 won away, 2 is passed before 0.
                return HelperStrings::ScoreText(cups.on.texts, goals[!atHome], goals[atHome]);
            };
            const auto match = cups.on.fixtures.GetFixtureByID(own->fixtureID);
            step["result"] = own->status == TournamentMatchStatus::ToPlay ? cups.DayText(*match)
                             : own->penalties ? score(own->score) + " (" + score(own->penaltiesScore) + ")"
                                              : score(own->score);
        }
        steps << step;
    }
    // A club without a tie in any round gets no steps at all, rather than a list of rounds with
    // nothing beside them.
    return takesPart ? steps : QVariantList();
}
