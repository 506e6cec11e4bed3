/*
 * Turns the club's fixtures into rows sorted by kick-off and grouped by local day, and keeps the
 * club's standing and cup rounds beside them. OnShown finds the club, builds the rows, starts to
 * watch the next fixture, sets the bindings and last of all asks the server for the league
 * position. When the watched match is completed, FollowNextFixture moves on to the one after it
 * and the league table is fetched again. The rows share nextId with the screen, which tells them
 * which match may count as running.
 */
#include "FixturesScreenViewModel.h"

#include "helpers/HelperTexts.h"
#include "log.h"

using GWDConstants::FixtureStatus;

// The bindings hold references to the match, the services and next. The match is kept alive by
// subject, but the services and next must outlive the row.
SeasonFixture::SeasonFixture(std::shared_ptr<Fixture> shown, const FixtureServices& on, const Reactive<int>& next,
                             DateFormat hour)
    : subject(std::move(shown)) {
    const Fixture& match = *subject;
    const QString user = on.user.GetUserId();
    // Fixed when the row is made. It decides whose crest is shown, since the row names the
    // opponent, and which way the score is read.
    const bool atHome = match.HomeID.Get() == user;
    club.setBinding([&on, &match, atHome] {
        return atHome ? on.looks.Guest(match.AwayID, match.HomeID) : on.looks.Club(match.HomeID);
    });
    venue.setBinding([&on, atHome] { return on.texts.LocalizeAsync(atHome ? "venue-home" : "venue-away"); });
    competition.setBinding(
        [&on, &match] { return HelperStrings::CompetitionText(on.texts, match.FixtureCompetitionType); });
    // A match in progress counts as running only while it is the screen's next fixture; in all
    // other cases whatever is no longer scheduled is over.
    phase.setBinding([&match, &next]() -> QString {
        if (match.FixtureStatus == FixtureStatus::Scheduled) return "ahead";
        return match.FixtureStatus == FixtureStatus::InProgress && match.ID == next.value() ? "running" : "over";
    });
    text.setBinding([this, &on, &match, hour] {
        return phase.value() == "ahead" ? on.texts.LocalizeAsync("", on.clock.ToLocal(match.DateTime), hour)
                                        : HelperStrings::ScoreText(on.texts, match.HomeScore, match.AwayScore);
    });
    // The score is stored as home against away, so it is turned round for an away match: a 1-3
    // away gives -2 for the hosts and a lead of 2.
    lead.setBinding([&match, atHome] {
        const int hosts = match.HomeScore - match.AwayScore;
        return atHome ? hosts : -hosts;
    });
    // 0 is won, 1 drawn and 2 lost, and the tally uses these numbers as indices. Penalties don't
    // enter into it.
    result.setBinding([this] { return lead > 0 ? 0 : lead < 0 ? 2 : 1; });
    shootOut.setBinding([&on, &match] {
        return match.Penalties ? HelperStrings::ScoreText(on.texts, match.HomePenaltiesScore, match.AwayPenaltiesScore)
                               : QString();
    });
    // -1 says that there was no shoot-out.
    shootOutWinner.setBinding([&match] { return match.Penalties ? match.GetWinningSide() : -1; });
}

FixturesScreenViewModel::FixturesScreenViewModel(BaseScreenView& view, const FixtureServices& services,
                                                 ILeagueRepository& leagues, const LeagueState& leagueState,
                                                 ITournamentRepository& cups)
    : BaseScreenViewModel(view), on(services), leagues(leagues), leagueState(leagueState), cups(cups) {}

Task<> FixturesScreenViewModel::OnShown() {
    const QString id = on.user.GetUserId();
    club = on.clubs.GetClubByID(id);
    // Without a club nothing is bound or fetched, and the methods below may rely on club being
    // set.
    if (!club) co_return;
    ShowFixtures();
    // A round that has just been drawn may come before all others.
    view.AddDisposable(club->Fixtures.ObserveCountChanged([this](int) {
        ShowFixtures();
        FollowNextFixture();
    }));
    FollowNextFixture();

    const auto& competitions = club->competitions;
    // Looked up again at each evaluation, because the table may arrive or change after the screen
    // is shown. Until the club is found in it, position and points show their texts for not
    // applicable.
    const auto standing = [this, id, &competitions] {
        return leagueState.GetStanding(id, competitions.DomesticLeague.LeagueID);
    };
    position.setBinding([this, standing] {
        const auto own = standing();
        return own ? on.texts.LocalizeNumberAsync(own->Position, NumberFormat::Ordinal) : on.texts.LocalizeAsync("N/A");
    });
    points.setBinding([this, standing] {
        const auto own = standing();
        if (!own) return on.texts.LocalizeAsync("competitions-not-applicable");
        return HelperStrings::PointsText(on.texts, own->Points);
    });
    // Makes the binding for one cup. It takes a pointer to the reactive ID, not its value, so that
    // a club entering a cup later is noticed; club keeps the pointed-to field alive.
    const auto round = [this, id](const Reactive<int>* cup) {
        return [this, id, cup] {
            // An ID of 0 or less means no cup, and the repository isn't asked.
            const int cupId = *cup;
            return on.texts.LocalizeAsync(cupId > 0 ? cups.GetClubCurrentRoundLocalizationString(id, cupId)
                                                    : "competitions-not-applicable");
        };
    };
    domesticCup.setBinding(round(&competitions.DomesticCup.CupID));
    championsCup.setBinding(round(&competitions.ChampionsCup.ChampionsCupID));
    // Awaited last, so the page is filled from what is already known while the server answers.
    co_await leagues.GetClubsLeaguePosition(competitions.DomesticLeague.LeagueID, id);
}

void FixturesScreenViewModel::ShowFixtures() {
    FixtureState::Fixtures season;
    // IDs that aren't positive and fixtures that aren't in the state yet get no row.
    for (const auto& [kickOff, id] : club->Fixtures)
        if (const auto fixture = id > 0 ? on.fixtures.GetFixtureByID(id) : nullptr) season.push_back(fixture);
    // The grouping below compares neighbours, so matches of one day must stand together. Equal
    // kick-offs keep the order they had in the club's list.
    std::ranges::stable_sort(season, {}, [](const auto& fixture) { return fixture->DateTime.Get(); });
    fixtures.Show(season, [this](const auto& fixture) { return std::make_shared<SeasonFixture>(fixture, on, nextId); });
    SeasonFixture* before = nullptr;
    for (const auto& row : fixtures) {
        // The day is the one on the player's clock, so two matches can share a day here and not on
        // the server.
        const auto dayOf = [this](const SeasonFixture& one) { return on.clock.ToLocal(one.subject->DateTime).date(); };
        const bool opens = !before || dayOf(*before) != dayOf(*row);
        // Whether a row is the last of its day is known only when the next one is looked at, so
        // each starts as last and is corrected a step later. With two matches on Saturday and one
        // on Sunday, the first loses the mark and the other two keep it.
        if (before) before->last = opens;
        row->last = true;
        // Rows that don't open a day get an empty text, which also replaces a binding set earlier.
        if (opens)
            row->day.setBinding([this, shown = row->subject] {
                return HelperStrings::DayText(on.texts, on.clock.ToLocal(shown->DateTime), DateFormat::LongOrdinal);
            });
        else
            row->day = QString();
        before = row.get();
    }
    // Results of 0, 0 and 2 give 2, 0, 1. Matches that haven't finished are left out, as their
    // level score would count as a draw.
    tally.setBinding([this] {
        QList<int> sums{0, 0, 0};
        for (const auto* row : fixtures.shown.value())
            if (row->subject->HasFinished()) ++sums[row->result];
        return sums;
    });
}

// The table changes with each match that ends, and another one is next.
void FixturesScreenViewModel::FollowNextFixture() {
    auto& repository = on.fixtureRepository;
    // After the season there is no next fixture, so the previous one is marked, and with neither
    // the ID is 0.
    const auto next = repository.GetClubsNextFixtureFromState(club->ClubID);
    const auto shown = next ? next : repository.GetClubsPreviousFixtureFromState(club->ClubID);
    nextId = shown ? shown->ID.Get() : 0;
    // Dropped even if nothing follows, so that an old match can't set off another refresh.
    following.reset();
    if (next)
        following = next->FixtureStatus.Subscribe([this](FixtureStatus status) {
            if (status != FixtureStatus::Scheduled)
                Log.Info("*League Table* next fixture rollover underway.. current stage: " + EnumName(status));
            if (status == FixtureStatus::Completed) RefreshStandings().Detach(view.showingTasks);
        });
}

Task<> FixturesScreenViewModel::RefreshStandings() {
    // Comes before the request, so the next match is marked at once and stays marked even if the
    // server fails.
    FollowNextFixture();
    co_await leagues.GetLeagueStandings(club->competitions.DomesticLeague.LeagueID);
    Log.Info("Fixture updated within fixture screen");
}

// A row that is no longer in the list is ignored, as it is in join.
void FixturesScreenViewModel::open(SeasonFixture* row) {
    if (const auto shown = fixtures.Find(row)) on.road.OpenSheet(*shown->subject);
}

void FixturesScreenViewModel::join(SeasonFixture* row) {
    if (const auto shown = fixtures.Find(row)) on.road.JoinMatch(*shown->subject);
}
