#include "FacilitiesOverviewScreenViewModel.h"

#include "one_at_a_time.h"

using UIConstants::ModalViewID;
using UIConstants::ScreenViewID;

FacilitiesOverviewScreenViewModel::FacilitiesOverviewScreenViewModel(
    BaseScreenView& view, Navigator& navigator, IFacilitiesRepository& repository, FacilitiesState& state,
    ILocalizer& texts, const MonetaryFormatter& money, MainLoop& loop, const Clock& clock,
    INotificationsService& notifications, IAnalyticsHandler& analytics,
    const Broker<BackButtonOverrideEvent>& backButtonOverride)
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
      backButtonOverride(backButtonOverride) {
    building.setBinding([this]() -> SubFacilityRow* {
        for (const auto* plot : facilities.shown.value())
            for (auto* part : plot->parts.shown.value())
                if (part->building) return part;
        return nullptr;
    });
}

Task<> FacilitiesOverviewScreenViewModel::OnShown(FacilitiesOverviewParams params) {
    view.CreateSubscription(backButtonOverride, [this](const auto&) { GoBack(); });
    FollowTheClock().Detach(view.showingTasks);
    co_await fetching.Run();
    SetViewModelData({});  // whoever comes back finds the page as he left it
    for (const auto& plot : facilities)
        if (plot->subject->FacilityType == params.facilityType) open = plot.get();
}

Task<> FacilitiesOverviewScreenViewModel::Fetch() {
    co_await repository.GetFacilities();
    facilities.Show(state.GetData().Facilities, [this](const auto& facility) {
        return std::make_shared<FacilityPlot>(facility, texts, money, now);
    });
    seats.setBinding([this] { return state.GetStadiumCapacity(); });
}

void FacilitiesOverviewScreenViewModel::GoBack() {
    if (open) {
        open = nullptr;
        return;
    }
    navigator.GoToPrevious(true, ScreenViewID::ClubOverviewScreen);
}

void FacilitiesOverviewScreenViewModel::upgrade(SubFacilityRow* tapped) {
    for (const auto& plot : facilities)
        if (const auto part = plot->parts.Find(tapped)) Upgrade(part).Detach();
}

Task<> FacilitiesOverviewScreenViewModel::Upgrade(std::shared_ptr<SubFacilityRow> part) {
    const auto next = part->subject->NextLevel.Get();
    if (part->busy || !next) co_return;
    if (building) {
        const QString text =
            texts.LocalizeAsync("facilities-already-being-upgraded", "SubFacilityName", building->name.value());
        navigator.ShowModal(ModalViewID::ToastModal, text).Detach();
        co_return;
    }
    const Raised busy(part->busy);
    const QString done = co_await repository.UpgradeFacility(part->subject->SubFacilityType, next->UpgradeCost);
    now = clock.Now();
    if (done.isEmpty()) co_return;
    analytics.LogEvent("facilityUpgrade", "facility", part->kind);
    AnnounceEnd(*part);
}

// The player hears of the finished upgrade also when the game is closed, and comes back to this page by a tap.
void FacilitiesOverviewScreenViewModel::AnnounceEnd(const SubFacilityRow& part) {
    const auto left = part.subject->BuildingEndTime.Get() - clock.Now();
    NotificationIntent intent;
    intent.screenID = ScreenViewID::FacilitiesOverviewScreen;
    intent.notificationTitle = texts.LocalizeAsync("notifications-upgrade-complete");
    intent.notificationId = EnumName(LocalNotificationTypes::FACILITY_UPGRADE_COMPLETE);
    notifications.ScheduleNotification(
        static_cast<int>(std::chrono::ceil<std::chrono::seconds>(left).count()), intent.notificationTitle,
        texts.LocalizeAsync("notifications-upgrade-complete-message", "facility", part.name.value()),
        LocalNotificationTypes::FACILITY_UPGRADE_COMPLETE, intent);
}

// An upgrade that comes due while the player looks on is fetched from the server, which finished it.
Task<> FacilitiesOverviewScreenViewModel::FollowTheClock() {
    while (true) {
        now = clock.Now();
        if (building && building->subject->BuildingEndTime.Get() <= now.value()) co_await fetching.Run();
        co_await loop.Delay(std::chrono::seconds(1));
    }
}
