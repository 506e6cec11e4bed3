/*
 * Lists the matches of one competition by local day and finds where the list should open. OnShown
 * first binds the club's next match, here and in any competition, then builds the days, looks up
 * the start among them and signals that the list can open. The rows hold references to these
 * shared values, so their phase and their mark as the next match follow without a rebuild. The
 * days are built again when a tournament is replaced, and during a match a loop keeps asking for
 * the results of the others.
 */
#include "GenericFixturesTabViewModel.h"

#include "Replies.h"
#include "helpers/HelperTexts.h"
#include "log.h"
#include "numbers.h"

using GWDConstants::CompetitionType;
using GWDConstants::FixtureStatus;

CompetitionMatch::CompetitionMatch(std::shared_ptr<Fixture> shown, const FixtureServices& on, const Next& next)
    : subject(std::move(shown)) {
    // The bindings below keep this reference, which holds because subject owns the match as long
    // as the row exists.
    const Fixture& match = *subject;
    const QString user = on.user.GetUserId();
    const auto side = [&on](const QString& id) { return id.isEmpty() ? QVariant() : QVariant(on.looks.Club(id)); };
    home.setBinding([side, &match] { return side(match.HomeID); });
    away.setBinding([side, &match] { return side(match.AwayID); });
    hour.setBinding([&on, &match] {
        return on.texts.LocalizeAsync("", on.clock.ToLocal(match.DateTime), DateFormat::HoursMins12Hour);
    });
    own.setBinding([&match, user] { return match.HasClub(user); });
    // How the others' matches stand is known at the end, and whoever is at his own sees it there.
    phase.setBinding([&match, next]() -> QString {
        if (match.HasFinished()) return "over";
        // Only the club's next match in any competition can be running. Another match in progress
        // stays "ahead", and so without a score, until it has finished.
        const bool isOn = match.FixtureStatus == FixtureStatus::InProgress && match.ID == next.anywhere.value();
        return isOn && next.canJoin ? "running" : "ahead";
    });
    isNext.setBinding([this, &match, next] { return match.ID == next.here.value() && phase.value() == "ahead"; });
    score.setBinding([this, &on, &match] {
        return phase.value() == "ahead" ? QString()
                                        : HelperStrings::ScoreText(on.texts, match.HomeScore, match.AwayScore);
    });
    shootOut.setBinding([&match] { return match.Penalties.Get(); });
    winner.setBinding([&match] { return match.GetWinningSide(); });
    result.setBinding([this, &match, user] {
        if (!own || !match.HasFinished()) return -1;
        // Here 0 means a draw and 1 a win, while the view expects 0 for a win and 1 for a draw, so
        // the two change places; anything else becomes 2, a loss.
        const int told = match.GetMatchResultForTeam(user);
        return told == 0 ? 1 : told == 1 ? 0 : 2;
    });
}

CompetitionDay::CompetitionDay(Subject shown, const FixtureServices& on, const CompetitionMatch::Next& next)
    : subject(std::move(shown)) {
    const auto part = [&on, day = subject.date](const char* pattern) {
        return [&on, day, pattern] {
            static_cast<void>(on.texts.SelectedLocale());  // which it follows
            return Culture().toString(day, pattern);
        };
    };
    // In English, 5 March 2024 gives "Tuesday", "5" and "March".
    weekday.setBinding(part("dddd"));
    date.setBinding(part("d"));
    month.setBinding(part("MMMM"));
    matches.Show(subject.matches,
                 [&](const auto& match) { return std::make_shared<CompetitionMatch>(match, on, next); });
}

GenericFixturesTabViewModel::GenericFixturesTabViewModel(BaseTabView& tabView, const OwnCups& cups,
                                                         TournamentState& tournaments, const Scenes& scenes,
                                                         const GlobalSettingsScriptable& settings, MainLoop& loop)
    : BaseTabViewModel(tabView),
      cups(cups),
      tournaments(tournaments),
      loop(loop),
      next{nextHere, nextAnywhere, canOpen} {
    // The rows read this too, through next: without it no match counts as running.
    canOpen.setBinding([&] { return scenes.active.Get() != settings.matchScene; });
}

Task<> GenericFixturesTabViewModel::OnShown(CompetitionType shown) {
    type = shown;
    // A missing cup is only logged. Its matches then come back as an empty list, and the tab goes
    // on without days.
    if ((type == CompetitionType::Cup || type == CompetitionType::Euro) && !cups.Cup(type))
        Log.Error(type == CompetitionType::Cup ? "Domestic Cup is null... oops" : "Champs Cup is null... oops");
    const auto& on = cups.on;
    competition.setBinding([this, &on] { return HelperStrings::CompetitionText(on.texts, type); });
    // Turns a search for a match into a binding of its id, with 0 when there is none.
    const auto follow = [&on](auto find) {
        return [&on, find] {
            const auto match = find(on.user.GetUserId());
            return match ? match->ID.Get() : 0;
        };
    };
    auto& repository = on.fixtureRepository;
    nextHere.setBinding(follow(
        [this, &repository](const QString& own) { return repository.GetClubsNextFixtureInCompFromState(own, type); }));
    nextAnywhere.setBinding(
        follow([&repository](const QString& own) { return repository.GetClubsNextFixtureFromState(own); }));
    ShowDays();
    // After each round the ladder is loaded anew, with whoever is drawn next.
    tabView.AddDisposable(tournaments.GetData().Tournaments.ObserveReplace().Subscribe(
        [this](int, const auto&, const auto&) { ShowDays(); }));
    // Needs the days from ShowDays, and has to be done before opened tells the view to use the
    // start.
    FindStart();
    emit opened();
    // Asked once for each showing: the loop starts only if the tab is shown during a match.
    if (!canOpen) FollowOthers().Detach(tabView.showingTasks);
    co_return;
}

// During a match nobody else asks how the others end.
Task<> GenericFixturesTabViewModel::FollowOthers() {
    const auto& on = cups.on;
    while (true) {
        // Gathered anew on each pass, so that a match which has ended drops out and one which has
        // begun since joins. The club's own match is left out.
        std::vector<int> running;
        for (const auto& match : cups.Matches(type))
            if (match->DateTime.Get() <= on.clock.Now() && !match->HasFinished() &&
                !match->HasClub(on.user.GetUserId()))
                running.push_back(match->ID);
        co_await LogFailure(on.fixtureRepository.GetBulkFixtures(running));
        co_await loop.Delay(std::chrono::seconds(10));
    }
}

void GenericFixturesTabViewModel::ShowDays() {
    std::vector<CompetitionDay::Subject> season;
    for (const auto& match : cups.Matches(type)) {
        const QDate date = cups.on.clock.ToLocal(match->DateTime).date();
        // Compares with the last day only, so the matches have to come in order of time; a date
        // that came back later would get a second entry. Two matches on Saturday and one on Sunday
        // make two days.
        if (season.empty() || season.back().date != date) season.push_back({date, {}});
        season.back().matches.push_back(match);
    }
    days.Show(season, [this](const auto& day) { return std::make_shared<CompetitionDay>(day, cups.on, next); });
}

void GenericFixturesTabViewModel::FindStart() {
    const auto last = cups.on.fixtureRepository.GetClubsPreviousFixtureInCompFromState(cups.on.user.GetUserId(), type);
    // The club's next match here comes first, then its previous one. With neither, or if the match
    // isn't listed, both indices stay 0 and the list opens at the top. The second match of the
    // third day gives 2 and 1.
    const int id = nextHere > 0 ? nextHere.value() : last ? last->ID.Get() : 0;
    startDay = startMatch = 0;
    int day = 0;
    for (const auto& row : days) {
        const auto& matches = row->subject.matches;
        const auto found = std::ranges::find(matches, id, [](const auto& match) { return match->ID.Get(); });
        if (found != matches.end()) {
            startDay = day;
            startMatch = static_cast<int>(found - matches.begin());
        }
        ++day;
    }
}

void GenericFixturesTabViewModel::open(CompetitionMatch* match) {
    if (canOpen) cups.OpenMatch(match->subject->ID);
}

void GenericFixturesTabViewModel::join(CompetitionMatch* match) {
    if (canOpen) cups.on.road.JoinMatch(*match->subject);
}
