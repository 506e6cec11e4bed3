/*
 * Fills an event's card from its leaderboard and keeps the countdown going. Refresh starts Load in
 * the showing bag; Load binds the texts, then loops and renews now, which the timer text reads.
 * The loop has no end of its own: Dispose, or a Refresh for another id, clears the bag and stops
 * it.
 */
#include "EventCarouselCell.h"

#include "Replies.h"

using namespace std::chrono;

void EventCarouselCell::Refresh(const QString& leaderboardId) {
    // With a load still in the bag the same id changes nothing; once the bag is empty, as after
    // Dispose, it loads anew.
    if (leaderboardId == id.value() && !showing.IsEmpty()) return;
    Dispose();
    // Who comes back sees what was told last, until it is fresh.
    if (leaderboardId != id.value())
        for (auto* text : {&title, &description, &status, &timer}) *text = QString();
    id = leaderboardId;
    Load(leaderboardId).Detach(showing);
}

void EventCarouselCell::Dispose() {
    BaseComponentViewModel::Dispose();
    showing.Clear();
}

Task<> EventCarouselCell::Load(QString leaderboardId) {
    const auto board = co_await leaderboards.GetLeaderboardByID(leaderboardId);
    if (!board) {
        status = timer = QString();
        title.setBinding([this] { return texts.LocalizeAsync("events-error"); });
        description.setBinding(
            [this, leaderboardId] { return texts.LocalizeAsync("events-failed-to-load", "id", leaderboardId); });
        co_return;
    }
    const auto text = [this, board](const char* property, const char* otherwise) {
        const QString* key = board->additionalProperties.Find(property);
        return texts.LocalizeAsync(key ? *key : otherwise);
    };
    title.setBinding([text] { return text("trans-name-key", "Name"); });
    description.setBinding([text] { return text("trans-desc-key", "Description"); });
    status.setBinding([this, board] { return Status(*board); });
    pays.setBinding([board] { return board->canClaim.value(); });
    // Set before the timer is bound, or its first text would count from an unset or old moment.
    now = clock.Now();
    timer.setBinding([this, board] {
        const auto left = FromUnixSeconds(board->endTimeSec) - now.value();
        return left < Span(0) ? texts.LocalizeAsync("ended")
                              : texts.LocalizeAsync("events-timer", "TimerCountdown",
                                                    FormatTime(floor<seconds>(left), texts).simplified());
    });
    while (true) {
        // One that comes back begins anew.
        const bool isOver = board->isActive && now.value() >= FromUnixSeconds(board->endTimeSec);
        if (isOver) co_await LogFailure(leaderboards.GetLeaderboardByID(leaderboardId));
        co_await loop.Delay(seconds(isOver ? 5 : 1));
        now = clock.Now();
    }
}

QString EventCarouselCell::Status(const EventLeaderboard& board) const {
    const QString me = user.GetUserId();
    const bool takesPart = std::ranges::any_of(board.scores, [&](const auto& score) { return score.id == me; });
    // The order counts: a club without a score is asked to join even if canClaim is set.
    if (!takesPart) return texts.LocalizeAsync("join-now");
    if (board.canClaim) return texts.LocalizeAsync("events-eventsscreen-claim-now");
    return board.isActive ? QString() : texts.LocalizeAsync("events-eventsscreen-re-enter");
}

QString EventCarouselCell::FormatTime(seconds left, ILocalizer& texts) {
    const hh_mm_ss time(left % days(1));
    const auto part = [&texts](qint64 count, const char* unit) {
        return count >= 1 ? texts.LocalizeAsync(unit, "number", count) : QString();
    };
    // 788645 seconds are 9 days and 3:04:05, thus 1 week and 2 days. A part that is 0 is left
    // empty, and the spaces around it are taken out by the caller's simplified().
    return QString("%1 %2 %3:%4:%5")
        .arg(part(left / weeks(1), "countdown-weeks"), part(left % weeks(1) / days(1), "countdown-days"))
        .arg(time.hours().count())
        .arg(time.minutes().count(), 2, 10, QChar('0'))
        .arg(time.seconds().count(), 2, 10, QChar('0'));
}
