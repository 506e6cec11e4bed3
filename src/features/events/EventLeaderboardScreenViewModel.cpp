/*
 * Drives the page of one event. The constructor binds texts and flags to the event in board, so
 * they follow when another takes its place. OnShown picks the event from the state, sets up the
 * countdown and fetches; the scores then pass through ReadPlaces, which sorts and words them, into
 * places, and a change there makes FillTable build the table anew. act claims, joins or plays,
 * depending on how the same event stands.
 */
#include "EventLeaderboardScreenViewModel.h"

#include "EventPrizes.h"
#include "Standings.h"
#include "helpers/HelperTexts.h"
#include "log.h"

using UIConstants::ScreenViewID;

// The last four places are tested first and win over the upper ones. Among 20 clubs, place 1 is
// Title, 2 to 4 are Up and 17 to 20 are Down. Among 6, place 2 is Up, but place 3 is Down already,
// as 3 > 6 - 4.
static Standings::Zone EventZone(int place, int clubs) {
    using enum Standings::Zone;
    return place > clubs - 4 ? Down : place == 1 ? Title : place <= 4 ? Up : None;
}

EventLeaderboardScreenViewModel::EventLeaderboardScreenViewModel(BaseScreenView& view, const EventServices& services,
                                                                 TimedEvents& events, ClubState& clubs, Looks& looks,
                                                                 const MonetaryFormatter& money,
                                                                 const Broker<BackButtonOverrideEvent>& back)
    : BaseScreenViewModel(view), on(services), events(events), clubs(clubs), looks(looks), money(money), back(back) {
    // Bindings that use this capture a copy of it, since the local is gone when the constructor
    // ends. A rank of 0 means that the club has no place.
    const auto rank = [this] { return this->events.Rank(Shown()); };
    title.setBinding([this] { return this->events.Name(Shown()); });
    note.setBinding([this] {
        const int count = static_cast<int>(places.value().size());
        return count ? on.texts.LocalizeAsync("events-clubs", "number", count) : QString();
    });
    place.setBinding(
        [=, this] { return rank() ? on.texts.LocalizeNumberAsync(rank(), NumberFormat::Ordinal) : QString(); });
    // Shows the club's own score if it is in the list. Otherwise the prizes beside it are the
    // winner's and the heading says so, unless there are none to show.
    points.setBinding([this] {
        for (const auto& score : Shown().scores)
            if (score.id == on.user.GetUserId()) return HelperStrings::PointsText(on.texts, score.score);
        return pays.value().isEmpty() ? QString() : on.texts.LocalizeAsync("events-winner-gets");
    });
    // Raises a rank of 0 to 1, which gives a club without a place the prizes of the first.
    pays.setBinding([=, this] { return PrizeAmounts(TimedEvents::Pays(Shown(), std::max(1, rank())), this->money); });
    kinds.setBinding([this] { return PrizeColumnCount(Shown()); });
    about.setBinding([this] {
        // An event may bring its own points for a result. Where the entry is absent or empty, 100
        // for a win and 50 for a draw are shown.
        const auto worth = [&](const char* result, const char* otherwise) {
            const QString* points = Shown().additionalProperties.Find(result);
            return points && !points->isEmpty() ? *points : QString(otherwise);
        };
        return on.texts.LocalizeAsync("events-deadline-desc", {{"win", worth("match_points_win", "100")},
                                                               {"draw", worth("match_points_draw", "50")}});
    });
    remaining.setBinding([this] {
        return Shown().isActive ? on.texts.LocalizeAsync("events-timer", "TimerCountdown", deadline.digits.value())
                                : on.texts.LocalizeAsync("ended");
    });
    DescribeAction();
    titles.setBinding([this] {
        return QStringList{"", "", "", on.texts.LocalizeAsync("events-points"), on.texts.LocalizeAsync("events-pays")};
    });
    places.setBinding([this] { return ReadPlaces(); });
    table.hasHeader = true;
    table.SetAnimationStyle(Table::None);
    subscriptions += table.OnCellPress.Subscribe([this](TableRowData& row, TableCellData&) {
        on.navigator.ShowScreen(ScreenViewID::ClubProfileScreen, row.id).Detach();
    });
    // Both are watched because the table holds both: titles make its first row, places the rest.
    subscriptions += titles.Subscribe([this](const QStringList&) { FillTable(); });
    subscriptions += places.Subscribe([this](const std::vector<Line>&) { FillTable(); });
}

void EventLeaderboardScreenViewModel::DescribeAction() {
    // Paid means that the event is over, nothing is left to claim and a claim time is on record.
    // The label tries its cases in order, so an open claim comes before playing and joining.
    const auto isPaid = [this] { return !Shown().isActive && !Shown().canClaim && Shown().claimTimeSec > 0; };
    action.setBinding([=, this] {
        return on.texts.LocalizeAsync(Shown().canClaim            ? "claim"
                                      : isPaid()                  ? "claimed"
                                      : events.TakesPart(Shown()) ? "events-play-match"
                                                                  : "join");
    });
    actionIcon.setBinding([=, this] { return Shown().canClaim ? "gift" : isPaid() ? "check" : "whistle"; });
    canAct.setBinding([=] { return !isPaid(); });
    busy.setBinding([this] { return !events.Doing(Shown()).isEmpty(); });
}

// What an event has paid stands in the bar above.
Task<> EventLeaderboardScreenViewModel::OnCreated() {
    on.economy.RefreshWallet().Detach();
    co_return;
}

Task<> EventLeaderboardScreenViewModel::OnShown(QString leaderboardId) {
    // Going back leads to the list of events, and the history is cleared first, so that the
    // screens passed on the way here aren't gone through again.
    view.CreateSubscription(back, [this](const auto&) {
        on.navigator.ClearScreenDataHistory();
        on.navigator.ShowScreen(ScreenViewID::EventsScreen).Detach();
    });
    // Without an id this returns before board is touched. board starts out as an empty event,
    // never as null, so the bindings have something to read.
    missing = leaderboardId.isEmpty();
    if (missing) co_return Log.Error("Leaderboard ID is null or empty");
    board = on.state.GetLeaderboardById(leaderboardId);
    // The end is watched, not just read once, so that the countdown starts again if an answer from
    // the server moves it.
    view.CreateSubscription(board.value()->endTimeSec,
                            [this](qint64 end) { deadline.StartCountdown(FromUnixSeconds(end)); });
    events.Follow(board.value()).Detach(view.showingTasks);
    co_await fetching.Run();
    if (!places.value().empty()) on.analytics.LogEvent("eventLeaderboardUpdated", "eventName", Shown().name);
}

// What the game knows already is shown meanwhile. The player may turn to another event before the answer is there.
Task<> EventLeaderboardScreenViewModel::Fetch() {
    TimedEvents::Board asked;
    bool isThere = false;
    // asked starts as null and differs from the event in board, so there is at least one request.
    // If the player turns from event A to B during the wait, the loop runs again for B, and
    // isThere then speaks of B.
    while (asked != board.value()) {
        asked = board.value();
        isThere = co_await on.boards.GetLeaderboardByID(asked->id) != nullptr;
    }
    // A failed request counts as an error only if there are no scores from before to show instead.
    if (!isThere && asked->scores.IsEmpty()) throw std::runtime_error("there is no such event");
}

std::vector<EventLeaderboardScreenViewModel::Line> EventLeaderboardScreenViewModel::ReadPlaces() const {
    auto scores = Shown().scores.list();
    // Without an id there is no club to name, to draw or to open on a tap.
    std::erase_if(scores, [](const auto& score) { return score.id.isEmpty(); });
    // The sort is stable: clubs with the same rank keep the order in which the event lists them.
    std::ranges::stable_sort(scores, {}, &EventLeaderboardScore::rank);
    std::vector<Line> lines;
    for (const auto& score : scores) {
        const int rank = static_cast<int>(score.rank);
        lines.push_back({score.id, clubs.GetName(score.id), on.texts.LocalizeNumberAsync(rank, NumberFormat::Ordinal),
                         QString::number(score.score), PrizeColumns(TimedEvents::Pays(Shown(), rank), Shown(), money)});
    }
    return lines;
}

// The header is row 0, so the size of rows before each addition is the place of the next club: 1
// for the first, 2 for the second. The zone goes by this position, the text in the cell by the
// rank of the score. own stays 0, the header's row, if the player's club isn't listed.
void EventLeaderboardScreenViewModel::FillTable() {
    const auto& shown = places.value();
    TableRows rows{TableRowData::CreateRow(titles)};
    int ownRow = 0;
    for (const auto& line : shown) {
        const int place = static_cast<int>(rows.size());
        if (line.club == on.user.GetUserId()) ownRow = place;
        auto row = std::make_shared<TableRowData>();
        row->id = line.club;
        row->cells = {{int(EventZone(place, static_cast<int>(shown.size()))), line.place},
                      {looks.Viewer(line.club), ""},
                      {line.name},
                      {line.points},
                      {line.pays, ""}};
        rows.push_back(std::move(row));
    }
    own = ownRow;
    table.SetCollection(std::move(rows));
}

// An open claim is settled before anything else. The time left is checked only for a club that
// takes part already; if it is too short for a match, a toast says so and nothing starts.
void EventLeaderboardScreenViewModel::act() {
    const auto event = board.value();
    if (event->canClaim)
        events.Claim(event).Detach();
    else if (!events.TakesPart(*event))
        events.Join(event).Detach();
    else if (!TimedEvents::CanPlay(*event, on.clock.Now(), on.clock.day))
        on.navigator.Toast(on.texts.LocalizeAsync("event-ending-soon-message"));
    else
        events.Play(event).Detach();
}
