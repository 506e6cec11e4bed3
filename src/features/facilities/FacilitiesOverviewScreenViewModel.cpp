/*
 * Runs the club's grounds: it shows the facilities, starts upgrades, and shortens or ends the
 * running one. OnShown starts a one-second clock loop and a fetch, whose rows feed the bindings
 * for building and growing. Actions find their row again by pointer and hold it as a shared
 * pointer while they wait. The hurrying flag keeps advert, gold and the automatic finish apart,
 * and each change of the end time also changes the scheduled notification.
 */
#include "FacilitiesOverviewScreenViewModel.h"

#include "FailureText.h"
#include "Replies.h"
#include "economy/MoneyReports.h"
#include "one_at_a_time.h"

using UIConstants::ScreenViewID;

// Used in texts only. The request in Shorten doesn't carry it, so it has to match what that call
// really takes off.
static constexpr int advertMinutes = 15;

FacilitiesOverviewScreenViewModel::FacilitiesOverviewScreenViewModel(
    BaseScreenView& view, Navigator& navigator, IFacilitiesRepository& repository, FacilitiesState& state,
    ILocalizer& texts, const MonetaryFormatter& money, MainLoop& loop, const Clock& clock,
    INotificationsService& notifications, IAnalyticsHandler& analytics, AdsController& adverts,
    LoadingSpinnerViewModel& spinner, const Broker<BackButtonOverrideEvent>& backButtonOverride)
    : BaseScreenViewModel(view),
      navigator(navigator),
      repository(repository),
      state(state),
      texts(texts),
      money(money),
      loop(loop),
      clock(clock),
      notifications(notifications),
      analytics(analytics),
      adverts(adverts),
      spinner(spinner),
      backButtonOverride(backButtonOverride) {
    // The first part under construction is enough, since Upgrade refuses to start a second one.
    // Null means that the builders are free.
    building.setBinding([this]() -> SubFacilityRow* {
        for (const auto* plot : facilities.shown.value())
            for (auto* part : plot->parts.shown.value())
                if (part->building) return part;
        return nullptr;
    });
    // With a facility open only its own parts count, else those of all facilities. One part below
    // its top level is enough.
    growing.setBinding([this] {
        if (building) return true;
        for (const auto* plot : facilities.shown.value())
            if (!open || plot == open)
                for (const auto* part : plot->parts.shown.value())
                    if (!part->complete) return true;
        return false;
    });
    saving.setBinding([this] { return this->texts.LocalizeAsync("builders-save-time", "number", advertMinutes); });
}

Task<> FacilitiesOverviewScreenViewModel::OnShown(FacilitiesOverviewParams params) {
    SetViewModelData({});  // who comes for nothing next time sees all of them
    view.CreateSubscription(backButtonOverride, [this](const auto&) { GoBack(); });
    FollowTheClock().Detach(view.showingTasks);
    cameForPart = params.facilityType != GWDConstants::FacilityType::NotSet;
    wanted = params;
    // Has to come before EnterWanted, which may open a facility again at once if rows are left
    // from an earlier visit. If there are none, the wish stays and Fetch fulfils it.
    open = nullptr;
    EnterWanted();
    // The repository has written the figures as the language before does.
    view.AddDisposable(texts.OnSelectedLocale([this](const QString&) { fetching.again(); }));
    return fetching.Run();
}

void FacilitiesOverviewScreenViewModel::EnterWanted() {
    for (const auto& plot : facilities) {
        if (plot->subject->FacilityType != wanted.facilityType) continue;
        // Entering chooses the first part, and the loop then replaces it with the wanted one. If
        // no part matches, the first stays chosen.
        enter(plot.get());
        for (const auto& part : plot->parts)
            if (part->subject->SubFacilityType == wanted.subFacilityType) chosen = part.get();
        // Cleared once used, lest a later fetch pull the player back to this part.
        wanted = {};
        return;
    }
}

Task<> FacilitiesOverviewScreenViewModel::Fetch() {
    co_await repository.GetFacilities();
    facilities.Show(state.GetData().Facilities, [this](const auto& facility) {
        return std::make_shared<FacilityPlot>(facility, texts, money, now);
    });
    seats.setBinding([this] { return state.GetStadiumCapacity(); });
    EnterWanted();
}

// The plot must not be null, as its parts are read at once.
void FacilitiesOverviewScreenViewModel::enter(FacilityPlot* plot) {
    chosen = plot->parts.IsEmpty() ? nullptr : plot->parts.begin()->get();
    open = plot;
}

void FacilitiesOverviewScreenViewModel::GoBack() {
    // An open facility closes to the whole grounds first. Who came for a certain part skips that
    // step and returns to the page he came from.
    if (open && !cameForPart) {
        open = nullptr;
        return;
    }
    navigator.GoToPrevious(true, ScreenViewID::ClubOverviewScreen);
}

// Turns a raw pointer from the view into shared ownership, so the row survives a coroutine's waits
// even if the list changes. Null where the row isn't listed, and callers then do nothing.
std::shared_ptr<SubFacilityRow> FacilitiesOverviewScreenViewModel::Find(const SubFacilityRow* wanted) const {
    for (const auto& plot : facilities)
        if (auto part = plot->parts.Find(wanted)) return part;
    return nullptr;
}

void FacilitiesOverviewScreenViewModel::upgrade(SubFacilityRow* tapped) {
    if (const auto part = Find(tapped)) Upgrade(part).Detach();
}

// Does nothing while this part's request is on its way or when no next level exists. If the
// builders are busy, a toast names the part they are at.
Task<> FacilitiesOverviewScreenViewModel::Upgrade(std::shared_ptr<SubFacilityRow> part) {
    const auto next = part->subject->NextLevel.Get();
    if (part->busy || !next) co_return;
    if (building)
        co_return navigator.Toast(
            texts.LocalizeAsync("facilities-already-being-upgraded", "SubFacilityName", building->name.value()));
    const Raised busy(part->busy);
    const int cost = next->UpgradeCost;
    auto start = Names(*part);
    start.Set("startLevel", QString::number(part->subject->CurrentLevel));
    start.Set("upgradeCost", QString::number(cost));
    analytics.LogEvent("facilityUpgrade", "start", start);
    const QString done = co_await repository.UpgradeFacility(part->subject->SubFacilityType, cost);
    // The clock loop sets this only once a second; setting it here lets the countdown start from
    // the present moment.
    now = clock.Now();
    LogInGamePurchase(analytics, "Upgrade Facility", cost, 0, "FacilitiesOverviewScreen");
    if (done.isEmpty()) co_return;
    NotificationIntent intent;
    intent.notificationTitle = texts.LocalizeAsync("notifications-upgrade-complete");
    intent.notificationId = EnumName(LocalNotificationTypes::FACILITY_UPGRADE_COMPLETE);
    AnnounceEnd(*part, intent);
}

Task<> FacilitiesOverviewScreenViewModel::ShortenByAdvert() {
    const auto part = Find(building);
    if (!part || hurrying) co_return;
    // Raised through the advert as well as the request, so that neither a second tap nor gold can
    // get in between.
    const Raised busy(hurrying);
    if (!co_await adverts.ShowRewardedVideo(AdsController::RewardType::FacilityUpgrade)) co_return;
    if (!co_await spinner.ShowSpinner(Shorten(part))) co_return;
    now = clock.Now();
    navigator.Toast(texts.LocalizeAsync("facilities-reduced-time-ad", "Number", advertMinutes));
    // Cancelling goes by type, so it has to come before AnnounceEnd, or it would remove the newly
    // scheduled notification too.
    notifications.CancelScheduledNotificationsByType(LocalNotificationTypes::FACILITY_UPGRADE_COMPLETE);
    AnnounceEnd(*part, {});
}

// Turns an exception into a toast and false, so the caller has one result to check. A null answer
// gives false without a toast.
Task<bool> FacilitiesOverviewScreenViewModel::Shorten(std::shared_ptr<SubFacilityRow> part) {
    try {
        co_return co_await repository.ReduceUpgradeTime(part->subject->SubFacilityType) != nullptr;
    } catch (const std::exception& error) {
        navigator.Toast(FailureText(error, texts));
    }
    co_return false;
}

Task<> FacilitiesOverviewScreenViewModel::FinishForGold() {
    const auto part = Find(building);
    if (part && !hurrying) co_await Complete(part, part->subject->InstantUpgradeCost);
}

// Raises hurrying without looking at it first, so callers must check that it is down.
// FinishForGold passes the price, TakeOver passes 0.
Task<bool> FacilitiesOverviewScreenViewModel::Complete(std::shared_ptr<SubFacilityRow> part, int credits) {
    const Raised busy(hurrying);
    const QString done = co_await repository.CompleteUpgrade(part->subject->SubFacilityType, credits);
    now = clock.Now();
    LogInGamePurchase(analytics, "Complete Upgrade Facility", 0, credits, "FacilitiesOverviewScreen", "purchaseName");
    auto rush = Names(*part);
    rush.Set("newLevel", QString::number(part->subject->CurrentLevel));
    rush.Set("instantUpgradeCost", QString::number(credits));
    analytics.LogEvent("facilityUpgrade", "rush", rush);
    if (done.isEmpty()) co_return false;
    notifications.CancelScheduledNotificationsByType(LocalNotificationTypes::FACILITY_UPGRADE_COMPLETE);
    co_return true;
}

// A row doesn't know its facility, so the plots are searched for the one that holds it.
EventParameters FacilitiesOverviewScreenViewModel::Names(const SubFacilityRow& part) const {
    EventParameters names;
    for (const auto& plot : facilities)
        if (plot->parts.Find(&part)) names.Set("facilityType", plot->kind.value());
    names.Set("subFacilityType", part.kind.value());
    return names;
}

// The player hears of the finished upgrade also when the game is closed, and comes back to this page by a tap.
void FacilitiesOverviewScreenViewModel::AnnounceEnd(const SubFacilityRow& part, NotificationIntent intent) {
    if (!part.building) return;
    const auto left = part.subject->BuildingEndTime.Get() - clock.Now();
    intent.screenID = ScreenViewID::FacilitiesOverviewScreen;
    // Rounded up so that the notification doesn't come before the end: 89.2 s left become 90.
    notifications.ScheduleNotification(
        static_cast<int>(std::chrono::ceil<std::chrono::seconds>(left).count()),
        texts.LocalizeAsync("notifications-upgrade-complete"),
        texts.LocalizeAsync("notifications-upgrade-complete-message", "facility", part.name.value()),
        LocalNotificationTypes::FACILITY_UPGRADE_COMPLETE, intent);
}

// An upgrade that comes due while the player looks on is fetched from the server, which finished it. Where the phone's
// clock runs ahead it goes on, and gold is never spent on it unasked.
Task<> FacilitiesOverviewScreenViewModel::TakeOver() {
    // The fetch may already show the upgrade as finished; then building is null and nothing is
    // left to do.
    co_await fetching.Run();
    const auto part = Find(building);
    // A price above 0 means that the upgrade still has to be paid for to end now, so it is left
    // running. After a failed fetch the price could be out of date and isn't relied on.
    if (part && !hurrying && !fetching.failed && part->subject->InstantUpgradeCost == 0) co_await Complete(part, 0);
}

Task<> FacilitiesOverviewScreenViewModel::FollowTheClock() {
    Moment next = noMoment, priced = clock.Now();
    while (true) {
        now = clock.Now();
        // After each try the next has to wait ten seconds, counted from when TakeOver returned:
        // back at 12:00:03, it tries again from 12:00:13. Otherwise a phone clock that runs ahead
        // would cause a fetch nearly every second.
        if (building && building->subject->BuildingEndTime.Get() <= now.value() && now.value() >= next) {
            co_await TakeOver();
            next = clock.Now() + std::chrono::seconds(10);  // if it isn't over yet
        } else if (building && now.value() >= priced + std::chrono::minutes(1)) {
            // Noted whether or not the request succeeds, so a failed one is repeated after a
            // minute and not at the next tick.
            priced = now;
            co_await LogFailure(repository.GetFacilities());  // the less is left to build, the less gold it takes
        }
        co_await loop.Delay(std::chrono::seconds(1));
    }
}
