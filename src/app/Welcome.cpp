/*
 * Greets the player with modals around the start of play and sees to the daily login reward.
 * ComeHome waits a moment and hands over to BeginDay, which goes on only with a new day, the club
 * overview on top and no modal open. CheckStreaks then loads the streak, may show its modal and
 * waits until none is open, and BeginDay claims what can still be claimed.
 */
#include "Welcome.h"

#include "log.h"
#include "parameters/ModalParams.h"

using namespace std::chrono_literals;
using UIConstants::ModalViewID;

static constexpr char loginStreak[] = "daily_login";

Task<> Welcome::ChooseDataPack() {
    if (!settings.showDatapackModalOnLaunch) co_return;
    const bool mayClose = false;
    co_await navigator.ShowModal(ModalViewID::DataPackModal, mayClose);
    co_await loop.Until([this] { return !settings.showDatapackModalOnLaunch && !navigator.GetModalCount(); });
}

bool Welcome::IsNewDay() const {
    const auto streak = streaks.GetStreakByType(StreakType::DailyLogin);
    const qint64 today = clock.DayNumber(clock.Now());
    // Without a streak in the state no day is new.
    return streak && clock.DayNumber(streak->LastUpdateTime) != today && asked != today;
}

Task<> Welcome::CheckStreaks() {
    // Noted before the first wait, so that a BeginDay in the meantime finds the day taken, even if
    // the calls below fail.
    asked = clock.DayNumber(clock.Now());
    // Compared once the repository has answered: whoever changed the screen meanwhile gets no
    // modal.
    const auto where = navigator.GetTopScreenID();
    co_await loop.EndOfFrame();
    try {
        co_await repository.PopulateStreak(loginStreak);
        co_await repository.CalculateProgress(loginStreak);
        const auto streak = streaks.GetStreakByType(StreakType::DailyLogin);
        if (!streak)
            Log.Error("Streak is null");
        else if (streak->CanClaim && navigator.GetTopScreenID() == where)
            co_await navigator.ShowModal(ModalViewID::DailyRewardsModal,
                                         DailyRewardsModalParameters{static_cast<int>(streak->CurrentCount.Get()), {}});
    } catch (const std::exception& why) {
        Log.Error(why.what());
    }
    co_await loop.Until([this] { return !navigator.GetModalCount(); });
}

Task<> Welcome::BeginDay() {
    if (!IsNewDay() || navigator.GetTopScreenID() != UIConstants::ScreenViewID::ClubOverviewScreen ||
        navigator.GetModalCount())
        co_return;
    co_await CheckStreaks();
    const auto streak = streaks.GetStreakByType(StreakType::DailyLogin);
    if (streak && streak->CanClaim) co_await repository.ClaimStreak(loginStreak);
}

Task<> Welcome::ComeHome() {
    if (!IsNewDay()) co_return;
    co_await loop.Delay(1s);  // the tour may go on there
    co_await BeginDay();
}
