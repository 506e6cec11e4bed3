/*
 * Fills a tab about one competition from the summary of the user's club. OnShown subscribes to
 * that summary, and each one that arrives goes to Show, which binds the figures, the place and,
 * for a cup, the last match. The Competition given by the subclass decides which summary is read
 * and which fixtures and cup are asked for.
 */
#include "CompetitionTabs.h"

#include "helpers/HelperTexts.h"

using GWDConstants::CompetitionType;

void EndofSeasonTournamentFixture::RefreshUI(std::shared_ptr<Fixture> fixture) {
    shown = fixture;
    if (!fixture) {
        // An empty score is the sign for no match; the other values are left alone.
        score = QString();
        return;
    }
    home.setBinding([this, fixture] { return on.looks.Club(fixture->HomeID); });
    away.setBinding([this, fixture] { return on.looks.Club(fixture->AwayID); });
    score.setBinding(
        [this, fixture] { return HelperStrings::ScoreText(on.texts, fixture->HomeScore, fixture->AwayScore); });
    winner.setBinding([fixture] { return fixture->GetWinningSide(); });
    shootOut.setBinding([fixture] { return fixture->Penalties.Get(); });
}

Task<> EndOfSeasonCompetitionViewModel::OnShown() {
    const auto club = on.clubRepository.GetUsersClub();
    // Set before subscribing, so it also holds when there is no club. The check further down
    // counts on the subscription reporting the present summary at once.
    missing = true;
    if (club)
        tabView.CreateSubscription(club->ClubSummary.*competition.summary,
                                   [this, club](const std::shared_ptr<CompetitionSummary>& summary) {
                                       missing = !summary;
                                       if (summary) Show(club, summary);
                                   });
    if (missing) on.Toast(competition.missing);
    co_return;
}

void EndOfSeasonCompetitionViewModel::Show(std::shared_ptr<ClubData> club,
                                           std::shared_ptr<CompetitionSummary> summary) {
    stats.SetupStats(summary);
    place.setBinding([this, club, summary] { return Place(*club, *summary); });
    // The match is chosen anew with each summary, while its score, winner and penalties follow the
    // chosen fixture by their bindings.
    if (competition.type != CompetitionType::League) lastMatch.RefreshUI(LastMatch(club->ClubID));
}

void EndOfSeasonCompetitionViewModel::fetchAgain() {
    if (const auto club = on.clubRepository.GetUsersClub()) on.FetchSummary(club->ClubID);
}

// Cups have no table: there it counts how far the club has come.
QString EndOfSeasonCompetitionViewModel::Place(const ClubData& club, const CompetitionSummary& summary) const {
    // A position of 3 gives "3rd"; 0 falls through to the name of the round.
    if (summary.Position > 0) return on.texts.LocalizeNumberAsync(summary.Position, NumberFormat::Ordinal);
    const int cup = competition.type == CompetitionType::Cup ? club.competitions.DomesticCup.CupID
                                                             : club.competitions.ChampionsCup.ChampionsCupID;
    return on.texts.LocalizeAsync(on.cups.GetClubCurrentRoundLocalizationString(club.ClubID, cup));
}

// Goes by the order of the list and compares no dates: if the club's first two matches are
// finished and the third is not, the second is returned. Null when none is finished, which
// RefreshUI accepts.
std::shared_ptr<Fixture> EndOfSeasonCompetitionViewModel::LastMatch(const QString& clubId) const {
    std::shared_ptr<Fixture> last;
    for (const auto& fixture : on.fixtures.GetFixturesFromComp(competition.type))
        if (fixture->HasClub(clubId) && fixture->HasFinished()) last = fixture;
    return last;
}
