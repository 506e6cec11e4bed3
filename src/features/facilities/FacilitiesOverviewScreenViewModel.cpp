#include "FacilitiesOverviewScreenViewModel.h"

#include "log.h"
#include "numbers.h"
#include "one_at_a_time.h"

using GWDConstants::CurrencyType;

FacilitiesOverviewScreenViewModel::FacilitiesOverviewScreenViewModel(BaseScreenView& view, IFacilitiesRepository& facilities,
                                                                     FacilitiesState& state, UserState& user,
                                                                     ILocalizer& texts, MainLoop& loop, const Clock& clock)
    : BaseScreenViewModel(view), facilities(facilities), state(state), texts(texts), loop(loop), clock(clock) {
    cash.setBinding([&] { return GroupedText(user.GetCurrencyAmount(CurrencyType::cash)); });
    credits.setBinding([&] { return GroupedText(user.GetCurrencyAmount(CurrencyType::credits)); });
}

Task<> FacilitiesOverviewScreenViewModel::OnShown(std::any) {
    FollowTheClock().Detach(view.showingTasks);
    co_await Load();
}

void FacilitiesOverviewScreenViewModel::select(int facility) {
    if (selected == facility) return;
    selected = facility;
    ShowRows();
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
    QStringList names;
    for (const auto& facility : state.GetData().Facilities)
        names << texts.LocalizeAsync("facility-type-" + facility->Name.Get().toLower());
    facilityNames = names;
    ShowRows();
}

void FacilitiesOverviewScreenViewModel::ShowRows() {
    std::vector<std::shared_ptr<SubFacilityRow>> shown;
    QList<SubFacilityRow*> pointers;
    const auto& all = state.GetData().Facilities;
    if (selected < all.Count())
        for (const auto& subFacility : all[selected]->SubFacilities) {
            const bool same = shown.size() < ownRows.size() && ownRows[shown.size()]->subFacility == subFacility;
            shown.push_back(same ? ownRows[shown.size()] : std::make_shared<SubFacilityRow>(subFacility, texts, now));
            pointers << shown.back().get();
        }
    // The page lets go of the old rows before they go.
    rows = pointers;
    ownRows.swap(shown);
}

void FacilitiesOverviewScreenViewModel::upgrade(SubFacilityRow* tapped) {
    const auto row = std::ranges::find(ownRows, tapped, &std::shared_ptr<SubFacilityRow>::get);
    if (row != ownRows.end()) Upgrade(*row).Detach();
}

Task<> FacilitiesOverviewScreenViewModel::Upgrade(std::shared_ptr<SubFacilityRow> row) {
    const auto next = row->subFacility->NextLevel.Get();
    if (upgrading || !next) co_return;
    const Raised flag(upgrading), busy(row->busy);
    co_await facilities.UpgradeFacility(row->subFacility->SubFacilityType, next->UpgradeCost);
    now = clock.Now();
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
