/*
 * Answers what the cup screens ask about the user's club: which cups it has entered, their matches
 * and ladders, how far it has come and whether it is out. Nearly everything starts at Entries,
 * which leads to an id and from there to the tournament. Nothing found is stored here, so each
 * call reflects the current state, and a missing cup gives an empty, zero or false answer.
 */
#include "OwnCups.h"

#include "helpers/HelperTexts.h"

using Round = TournamentState::Round;

const Competitions& OwnCups::Entries() const {
    // Static, because a reference to it is returned and has to outlast the call.
    static const Competitions none;
    const auto club = on.clubs.GetClubByID(on.user.GetUserId());
    return club ? club->competitions : none;
}

int OwnCups::Id(Type type) const {
    const auto& entries = Entries();
    if (type == Type::Cup) return entries.DomesticCup.CupID;
    // Types other than the two cups have the id 0 here.
    return type == Type::Euro ? entries.GetShownChampionsCup().cup : 0;
}

std::shared_ptr<Tournament> OwnCups::Cup(Type type) const {
    const auto* cup = tournaments.Find(Id(type));
    return cup ? *cup : nullptr;
}

FixtureState::Fixtures OwnCups::Matches(Type type) const {
    // The league has no tournament to walk through, so its matches are asked for by type.
    if (type == Type::League) return on.fixtures.GetFixturesFromComp(type);
    const auto cup = Cup(type);
    FixtureState::Fixtures matches;
    if (!cup) return matches;
    const auto add = [&](int id, bool drawn) {
        const auto match = on.fixtures.GetFixtureByID(id);
        // Group matches and those of the domestic cup are listed even while a side is open.
        // Knockout matches of the champions cup wait until both clubs are known.
        if (match && (!drawn || (!match->HomeID.Get().isEmpty() && !match->AwayID.Get().isEmpty())))
            matches.push_back(match);
    };
    for (const auto& [group, ids] : cup->GroupStageFixtureIds)
        for (const int id : ids) add(id, false);
    for (const auto& round : cup->KnockoutRoundFixtures)
        for (const auto& tie : round->Fixtures) add(tie->FixtureID, type == Type::Euro);
    // Stable, so that matches at the same time keep the order of their groups and rounds. The list
    // by days relies on this sorting.
    std::ranges::stable_sort(matches, {}, [](const auto& match) { return match->DateTime.Get(); });
    return matches;
}

TournamentFixtureData OwnCups::Describe(const Fixture& match) const {
    TournamentFixtureData tie;
    tie.fixtureID = match.ID;
    tie.team1ID = match.HomeID;
    tie.team2ID = match.AwayID;
    tie.team1Name = on.clubs.GetName(tie.team1ID);
    tie.team2Name = on.clubs.GetName(tie.team2ID);
    tie.score = {match.HomeScore, match.AwayScore};
    tie.penalties = match.Penalties;
    tie.penaltiesScore = {match.HomePenaltiesScore, match.AwayPenaltiesScore};
    // How it stands is known at the end.
    tie.status = match.HasFinished() ? TournamentMatchStatus::Finished : TournamentMatchStatus::ToPlay;
    tie.fixtureDateTime = match.DateTime;
    tie.OnSetBadgeCallback = [&looks = on.looks](const QString& id) { return looks.Club(id); };
    tie.usersClubID = on.user.GetUserId();
    return tie;
}

TournamentRounds OwnCups::Ladder(Type type) const {
    TournamentRounds rounds;
    const auto cup = Cup(type);
    if (!cup) return rounds;
    for (const auto& round : cup->KnockoutRoundFixtures) {
        TournamentRoundData shown{round->RoundId, round->RoundName, {}};
        for (const auto& slot : round->Fixtures) {
            const auto match = on.fixtures.GetFixtureByID(slot->FixtureID);
            // A slot without a known match still gets an empty tie, so that the round keeps its
            // number of ties, from which its name and the ladder's size are worked out. The club
            // and the links to the parent ties are therefore set for both kinds.
            auto tie = match ? Describe(*match) : TournamentFixtureData();
            tie.usersClubID = on.user.GetUserId();
            tie.tournamentFixtureID = slot->TournamentFixtureID;
            tie.roundID = round->RoundId;
            tie.parentAId = slot->ParentAFixtureID;
            tie.parentBId = slot->ParentBFixtureID;
            shown.fixtureData.push_back(std::move(tie));
        }
        rounds[round->RoundId] = std::move(shown);
    }
    return rounds;
}

int OwnCups::RoundReached(Type type) const {
    const auto cup = Cup(type);
    if (!cup) return 0;
    auto reached = repository.GetClubRound(on.user.GetUserId(), cup->ID);
    // Both finalists have the final as their last round, and the ladder has no round after it.
    if (reached == Round::Winner || reached == Round::RunnerUp) reached = Round::Final;
    int index = 0;
    for (const auto& round : cup->KnockoutRoundFixtures) {
        // A round is recognised by its number of teams: 4 ties stand for 8. The result is its
        // position in the list, and 0 also when none fits.
        if (TournamentState::SetRoundEnum(2 * round->Fixtures.Count()) == reached) return index;
        ++index;
    }
    return 0;
}

// Who has won waits for the next round to be drawn, and whoever is through for the groups to end.
bool OwnCups::IsOut(Type type) const {
    // A club with another match in this cup is never out. One that came no further than the groups
    // is out once there are knockout rounds; later it is out if its last match has another winner.
    const auto cup = Cup(type);
    const QString own = on.user.GetUserId();
    if (!cup || on.fixtureRepository.GetClubsNextFixtureInCompFromState(own, type)) return false;
    const auto reached = repository.GetClubRound(own, cup->ID);
    if (reached == Round::GroupStage) return !cup->KnockoutRoundFixtures.IsEmpty();
    const auto last = on.fixtureRepository.GetClubsPreviousFixtureInCompFromState(own, type);
    return reached < Round::Winner && last && last->GetWinnersClubID() != own;
}

QString OwnCups::StandText(Type type) const {
    const auto cup = Cup(type);
    if (!cup) return {};
    const QString own = on.user.GetUserId();
    const QString round = on.texts.LocalizeAsync(repository.GetClubCurrentRoundLocalizationString(own, cup->ID));
    // With a match ahead the text names the round and the day. Without one it says that the cup is
    // over for the club, or gives just the round while the club waits.
    if (const auto next = on.fixtureRepository.GetClubsNextFixtureInCompFromState(own, type))
        return on.texts.LocalizeAsync("cup-next-round", {{"round", round}, {"day", DayText(*next)}});
    return IsOut(type) ? on.texts.LocalizeAsync("cup-over", "round", round) : round;
}

QString OwnCups::DayText(const Fixture& match) const {
    // Both times are made local first, so that the distance in days is that of the player's own
    // calendar.
    return HelperStrings::NearDayText(on.texts, on.clock.ToLocal(match.DateTime), on.clock.ToLocal(on.clock.Now()));
}

void OwnCups::OpenClub(const QString& id) const {
    if (!id.isEmpty()) on.navigator.ShowScreen(UIConstants::ScreenViewID::ClubProfileScreen, id).Detach();
}

void OwnCups::OpenMatch(int fixtureId) const {
    const auto match = on.fixtures.GetFixtureByID(fixtureId);
    // A match with an open side has no sheet to show yet, so the click does nothing, as for an
    // unknown id.
    if (match && !match->HomeID.Get().isEmpty() && !match->AwayID.Get().isEmpty()) on.road.OpenSheet(*match);
}
