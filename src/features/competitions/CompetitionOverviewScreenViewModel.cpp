/*
 * Keeps the competition hub up to date. Bindings set in the constructor derive the league and cup
 * texts, and `coming` with the ids of the next matches. OnShown subscribes to `coming`, and
 * ShowMatches then gives the first match to the card and the others to the rows. For each row the
 * opponent's data is loaded, which the row's rating waits for.
 */
#include "CompetitionOverviewScreenViewModel.h"

#include "helpers/HelperTexts.h"
#include "numbers.h"

ComingFixture::ComingFixture(std::shared_ptr<Fixture> shown, const FixtureServices& on, const Reactive<int>& next)
    : SeasonFixture(std::move(shown), on, next, DateFormat::HoursMins12Hour) {  // as the card beside it
    // Read through `subject`, since `shown` has been moved into the base.
    const Fixture& match = *subject;
    date.setBinding([&on, &match] {
        return HelperStrings::DayText(on.texts, on.clock.ToLocal(match.DateTime), DateFormat::MediumOrdinal);
    });
    rating.setBinding([&on, &match] {
        const auto opponent = on.clubs.GetClubByID(match.GetClubOppositionID(on.user.GetUserId()));
        // Stays 0 until the opponent's club is known; LoadOpponent fetches it.
        return opponent ? static_cast<int>(RoundHalfAway(opponent->Statistics.TeamAverageRating, 0)) : 0;
    });
}

CompetitionOverviewScreenViewModel::CompetitionOverviewScreenViewModel(BaseScreenView& view,
                                                                       const FixtureServices& services,
                                                                       OwnLeague& ownLeague, const OwnCups& cups,
                                                                       FixturePreviewHomeNextViewModel& next)
    : BaseScreenViewModel(view), on(services), ownLeague(ownLeague), next(next) {
    club.setBinding([this] { return on.looks.Club(on.user.GetUserId()); });
    division.setBinding([this] { return this->ownLeague.Division(); });
    // Empty while the division is 0.
    league.setBinding([this] { return division > 0 ? this->ownLeague.DivisionText(division) : QString(); });
    played.setBinding([this] { return this->ownLeague.PlayedText(); });
    // Gives a text key, not the text itself, so the callers localize it. A cup id of 0 means that
    // the club isn't in that cup.
    const auto round = [this, &cups](int cupId) {
        return cupId > 0 ? cups.repository.GetClubCurrentRoundLocalizationString(on.user.GetUserId(), cupId)
                         : QString("competition-overview-not-qualified");
    };
    // True needs both: the club was entered, and it hasn't been knocked out.
    inDomesticCup.setBinding(
        [&cups] { return cups.Entries().DomesticCup.CupID > 0 && !cups.IsOut(OwnCups::Type::Cup); });
    inChampionsCup.setBinding(
        [&cups] { return cups.Entries().IsInChampionsCup() && !cups.IsOut(OwnCups::Type::Euro); });
    domesticCup.setBinding([this, round] {
        const auto own = this->ownLeague.Club();
        return own ? on.texts.LocalizeAsync(round(own->competitions.DomesticCup.CupID)) : QString();
    });
    // Who plays in it is decided by the season before.
    championsCup.setBinding([this, round] {
        const auto own = this->ownLeague.Club();
        if (!own) return QString();
        // In season 1 a club outside the cup is pointed to the next season. From season 2 on the
        // cup id decides: its current round, or not qualified where the id is 0.
        return on.texts.LocalizeAsync(!own->competitions.IsInChampionsCup() && own->SeasonNumber == 1
                                          ? "competition-overview-next-season"
                                          : round(own->competitions.ChampionsCup.ChampionsCupID));
    });
    coming.setBinding([this] { return NextMatches(); });
}

// The card shows the same match as the home page.
QList<int> CompetitionOverviewScreenViewModel::NextMatches() const {
    const QString user = on.user.GetUserId();
    QList<int> ids;
    // If the first match is 5 and the four that follow from the state are 7, 8, 9 and 10, the
    // result is 5, 7, 8, 9. If the first is 7 as well, it isn't added twice, and the result is 7,
    // 8, 9, 10.
    if (const auto first = on.fixtureRepository.GetClubsNextFixtureFromState(user)) ids << first->ID;
    for (const auto& fixture : on.fixtures.GetNextFixturesFromState(4, user))
        if (!ids.contains(fixture->ID)) ids << fixture->ID;
    return ids.mid(0, 4);
}

Task<> CompetitionOverviewScreenViewModel::OnShown() {
    divisions = ownLeague.Pyramid().Divisions.Count();
    // ShowMatches is called from nowhere else, so card and rows change together with `coming`.
    view.CreateSubscription(coming, [this](const QList<int>&) { ShowMatches(); });
    co_return;
}

void CompetitionOverviewScreenViewModel::OnClose() { next.Dispose(); }

void CompetitionOverviewScreenViewModel::ShowMatches() {
    // The card is reused, so it lets go of its former match before it is initialised with another.
    next.Dispose();
    FixtureState::Fixtures rest;
    for (const int id : coming.value()) rest.push_back(on.fixtures.GetFixtureByID(id));
    // Set before the rows are made, because they are given this reactive value; 0 means that no
    // match is coming.
    nextId = rest.empty() ? 0 : rest.front()->ID.Get();
    if (!rest.empty()) {
        next.Initialise(nextId);
        next.OnShow();
        // The card already shows this one: of 7, 8, 9 and 10, the rows get 8, 9 and 10.
        rest.erase(rest.begin());
    }
    later.Show(rest, [this](const auto& fixture) { return std::make_shared<ComingFixture>(fixture, on, nextId); });
    for (const auto& row : later) {
        row->last = row->subject == rest.back();
        const QString opponent = row->subject->GetClubOppositionID(on.user.GetUserId());
        // A fixture without a known opponent has nothing to load.
        if (!opponent.isEmpty()) LoadOpponent(opponent).Detach(view.showingTasks);
    }
}

// His rating comes with his squad.
Task<> CompetitionOverviewScreenViewModel::LoadOpponent(QString clubId) {
    // The club has to be there before its squad is asked for. `clubId` is taken by value because
    // the task outlives the loop that starts it.
    if (!on.clubs.HasClub(clubId)) co_await on.clubRepository.Get(clubId);
    co_await on.clubRepository.GetSquad(clubId, true);
}

void CompetitionOverviewScreenViewModel::openMatch(int fixtureId) {
    // An id that the state doesn't know opens nothing.
    if (const auto fixture = on.fixtures.GetFixtureByID(fixtureId)) on.road.OpenSheet(*fixture);
}
