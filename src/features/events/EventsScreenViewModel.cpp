/*
 * Shows the weekly and the daily event as boxes whose texts are bindings on the board, the errands
 * of TimedEvents and a shared clock value. OnShown starts the clock and the polling, then fetches;
 * Fetch makes the boxes. A box does nothing itself: taps go through the screen to TimedEvents, and
 * the outcome comes back through the bindings.
 */
#include "EventsScreenViewModel.h"

#include "EventCarouselCell.h"
#include "EventPrizes.h"

using UIConstants::ScreenViewID;
using namespace std::chrono;

static constexpr const char *weekly = "leaderboard_2", *daily = "leaderboard_1";

FeaturedEventBox::FeaturedEventBox(TimedEvents::Board shown, const TimedEvents& events, ILocalizer& texts,
                                   const Reactive<Moment>& now)
    : subject(std::move(shown)) {
    const EventLeaderboard& board = *subject;
    // A local object, so the bindings below copy it; a reference to it would dangle once the
    // constructor returns. The board stays valid because subject owns it.
    const auto text = [&texts](const char* key, bool holds) { return holds ? texts.LocalizeAsync(key) : QString(); };
    icon = board.id.Get() == weekly ? "trophy" : "ball";
    title.setBinding([&] { return events.Name(board); });
    rewards.setBinding([&] { return PrizeKinds(board, texts); });
    remaining.setBinding([&] {
        const auto left = floor<seconds>(TimedEvents::End(board) - now.value());
        // At the very end left is 0 s, so "ended" shows even while isActive still waits for the
        // server's answer.
        return board.isActive && left > 0s
                   ? texts.LocalizeAsync("events-timer", "TimerCountdown",
                                         EventCarouselCell::FormatTime(left, texts).simplified())
                   : texts.LocalizeAsync("ended");
    });
    place.setBinding([&] {
        // Rank 0 also means not taking part, so both cases leave the place empty.
        const int rank = board.isActive ? 0 : events.Rank(board);
        return rank ? texts.LocalizeNumberAsync(rank, NumberFormat::Ordinal) : QString();
    });
    joined.setBinding([&] { return board.isActive && events.TakesPart(board); });
    join.setBinding(
        [&, text] { return text(events.TakesPart(board) ? "events-eventsscreen-re-enter" : "join", !joined); });
    look.setBinding([this, text] { return text("events-see-standings", joined); });
    claim.setBinding([&, text] { return text("claim", board.canClaim); });
    busy.setBinding([&] { return events.Doing(board); });
}

Task<> EventsScreenViewModel::OnShown() {
    // Set before the first update so that the boxes start with a real time. Rounding down makes
    // the value change once a second and not at each update.
    now = floor<seconds>(on.clock.Now());
    view.CreateSubscription(on.loop.Update, [this] { now = floor<seconds>(on.clock.Now()); });
    view.CreateSubscription(back, [this](const auto&) {
        on.navigator.ClearScreenDataHistory();
        on.navigator.ShowScreen(ScreenViewID::ClubOverviewScreen).Detach();
    });
    for (const char* id : {weekly, daily}) events.Follow(on.state.GetLeaderboardById(id)).Detach(view.showingTasks);
    co_await fetching.Run();
}

// One that the server doesn't have is left out.
Task<> EventsScreenViewModel::Fetch() {
    std::vector<TimedEvents::Board> running;
    for (const char* id : {weekly, daily})
        if (const auto board = co_await on.boards.GetLeaderboardByID(id)) running.push_back(board);
    boxes.Show(running,
               [this](const auto& board) { return std::make_shared<FeaturedEventBox>(board, events, on.texts, now); });
}
