/*
 * Puts a service for single streaks on top of the streaks system, refreshing that system before a
 * lookup and after each change, and passing its change events on to the service's own listeners.
 */
#include "streaks/StreaksService.h"

#include "Replies.h"

StreaksService::StreaksService(IStreaksSystem& streaks)
    : streaks(streaks), changes(streaks.Changed.Subscribe([this] { streaksSystemChanged.Raise(this->streaks); })) {}

Task<std::optional<MetaGame::Streak>> StreaksService::GetStreak(QString id) {
    co_await streaks.Refresh();
    const auto* streak = streaks.GetStreaks().Find(id);
    // Copies the streak, so the caller holds no pointer into the system's collection.
    co_return streak ? std::optional(*streak) : std::nullopt;
}

Task<> StreaksService::ClaimStreak(QString id) {
    co_await streaks.ClaimStreaks({id});
    // A failed refresh is only logged, since an error here would make a successful claim look
    // failed.
    co_await LogFailure(streaks.Refresh());  // it is paid
}

Task<> StreaksService::ResetStreak(QString id) {
    co_await streaks.ResetStreaks({id});
    co_await streaks.Refresh();
}

Task<> StreaksService::UpdateStreak(QString id) {
    co_await streaks.UpdateStreaks({{id, 1}});
    co_await streaks.Refresh();
}
