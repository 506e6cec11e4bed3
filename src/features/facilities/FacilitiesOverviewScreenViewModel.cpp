#include "FacilitiesOverviewScreenViewModel.h"

#include "log.h"
#include "numbers.h"
#include "one_at_a_time.h"

using GWDConstants::CurrencyType;

FacilitiesOverviewScreenViewModel::FacilitiesOverviewScreenViewModel(
    BaseScreenView& view, IFacilitiesRepository& facilities, FacilitiesState& state, UserState& user, ILocalizer& texts,
    MainLoop& loop, const Clock& clock, INotificationsService& notifications, IAnalyticsHandler& analytics)
    : BaseScreenViewModel(view),
      facilities(facilities),
      state(state),
      texts(texts),
      loop(loop),
      clock(clock),
      notifications(notifications),
      analytics(analytics) {
    cash.setBinding([&] { return GroupedText(user.GetCurrencyAmount(CurrencyType::cash)); });
    credits.setBinding([&] { return GroupedText(user.GetCurrencyAmount(CurrencyType::credits)); });
}

Task<> FacilitiesOverviewScreenViewModel::OnShown() {
    FollowTheClock().Detach(view.showingTasks);
    co_await Load();
}

Task<> FacilitiesOverviewScreenViewModel::Load() {
    if (loading) co_return;
    const Raised flag(loading);
    failed = false;
    try {
        co_await facilities.GetFacilities();
    } catch (const std::exception& error) {
        Log.Error(QString("The facilities can't be fetched: %1").arg(error.what()));
        failed = true;
        co_return;
    }
    ShowRows();
}

void FacilitiesOverviewScreenViewModel::ShowRows() {
    std::vector<std::shared_ptr<SubFacilityRow>> shown;
    SubFacilityRow* first = nullptr;
    QList<SubFacilityRow*> others;
    for (const auto& facility : state.GetData().Facilities)
        for (const auto& subFacility : facility->SubFacilities) {
            const auto known = std::ranges::find(ownRows, subFacility, [](auto& row) { return row->subFacility; });
            shown.push_back(
                known != ownRows.end() ? *known : std::make_shared<SubFacilityRow>(*facility, subFacility, texts, now));
            if (facility->FacilityType == GWDConstants::FacilityType::Stadium)
                first = shown.back().get();
            else
                others << shown.back().get();
        }
    // The page lets go of the old rows before they go.
    stadium = first;
    if (rows.value() != others) rows = others;
    ownRows.swap(shown);
    building.setBinding([this] {
        return std::ranges::any_of(ownRows, [](const auto& row) { return row->subFacility->BuildingInProgress.Get(); });
    });
}

void FacilitiesOverviewScreenViewModel::upgrade(SubFacilityRow* tapped) {
    const auto row = std::ranges::find(ownRows, tapped, &std::shared_ptr<SubFacilityRow>::get);
    if (row != ownRows.end()) Upgrade(*row).Detach();
}

Task<> FacilitiesOverviewScreenViewModel::Upgrade(std::shared_ptr<SubFacilityRow> row) {
    const auto next = row->subFacility->NextLevel.Get();
    if (upgrading || !next) co_return;
    const Raised flag(upgrading), busy(row->busy);
    const QString done = co_await facilities.UpgradeFacility(row->subFacility->SubFacilityType, next->UpgradeCost);
    now = clock.Now();
    if (done.isEmpty()) co_return;
    analytics.LogEvent("facilityUpgrade", "facility", EnumName(row->subFacility->SubFacilityType));
    AnnounceEnd(*row->subFacility);
}

// The player hears of the finished upgrade also when the game is closed, and comes back to this page by a tap.
void FacilitiesOverviewScreenViewModel::AnnounceEnd(const SubFacility& subFacility) {
    const auto left = subFacility.UpgradeCompleteTime.Get() - clock.Now();
    NotificationIntent intent;
    intent.screenID = UIConstants::ScreenViewID::FacilitiesOverviewScreen;
    intent.notificationTitle = texts.LocalizeAsync("facility-notification-title");
    notifications.ScheduleNotification(
        static_cast<int>(std::chrono::ceil<std::chrono::seconds>(left).count()), intent.notificationTitle,
        texts.LocalizeAsync("facility-notification-text", "facility", texts.LocalizeAsync(subFacility.NameKey)),
        LocalNotificationTypes::FACILITY_UPGRADE_COMPLETE, intent);
}

// An upgrade that comes due while the player looks on is fetched from the server, which finished it.
Task<> FacilitiesOverviewScreenViewModel::FollowTheClock() {
    while (true) {
        now = clock.Now();
        if (IsAnythingDue()) co_await Load();
        co_await loop.Delay(std::chrono::seconds(1));
    }
}

bool FacilitiesOverviewScreenViewModel::IsAnythingDue() const {
    for (const auto& facility : state.GetData().Facilities)
        for (const auto& subFacility : facility->SubFacilities)
            if (subFacility->BuildingInProgress && subFacility->UpgradeCompleteTime.Get() <= now.value()) return true;
    return false;
}
