/*
 * Fills the rewards tab in two stages. OnShown finds the fixture, fixes whose club is shown and
 * whether it played at home, and stops there if the match has no report. After that the experience
 * stands at once, the players' development is fetched on its own, and the money waits for the
 * match's finances and the facilities. Most texts are bindings, so they follow the state they
 * read, while amounts and shares are worked out once. The two open methods leave the modals for
 * the shop or the facilities.
 */
#include "MatchRewards.h"

#include "log.h"
#include "numbers.h"
#include "players/PlayerDevelopmentDelta.h"

using GWDConstants::FacilityType;
using GWDConstants::SubFacilityType;
using UIConstants::ScreenViewID;

Task<> MatchReport_RewardsTabViewModel::OnShown(MatchReportTabParams params) {
    if (!Open(params.FixtureID)) co_return;
    const QString user = on.user.GetUserId();
    // Set before the report is checked and before SetupFinances, which lists the sources of income
    // only for the hosts.
    atHome = fixture->HomeID.Get() == user;
    club.setBinding([this, user] { return on.looks.Club(user); });
    if (!HasReport()) co_return;
    SetupXP();
    // Not awaited, so slow development data doesn't hold up the finances. It needs the fixture
    // that Open has set.
    development.again();
    if (!fixture->HasMatchFinances()) co_await finances.GetMatchFinances(fixture->ID);
    try {
        co_await facilities.GetFacilities();
    } catch (const std::exception& error) {
        Log.Error(error.what());  // the takings are known all the same
    }
    SetupFinances();
}

void MatchReport_RewardsTabViewModel::SetupXP() {
    struct Outcome {
        int experience;
        const char* key;
    };
    // By Fixture::GetMatchResultForTeam.
    static constexpr Outcome outcomes[] = {
        {50, "match-report-drawn"}, {200, "match-report-won"}, {10, "match-report-lost"}};
    // The result is the index into outcomes: 0 is a draw, 1 a win, 2 a defeat. With 1 the tab
    // shows 200 and "match-report-won". A negative result leaves experience and result as they
    // were.
    const int how = fixture->GetMatchResultForTeam(on.user.GetUserId());
    if (how >= 0) {
        experience = outcomes[how].experience;
        result.setBinding([this, key = outcomes[how].key] { return on.texts.LocalizeAsync(key); });
    }
    const auto& now = pass.GetData();
    passLevel.setBinding([&now] { return now.level.Get(); });
    passText.setBinding(
        [&now] { return GroupedText(now.currentXp) + "/" + GroupedText(std::max(now.currentXp, now.nextLevelXp)); });
    // The share of the way through the current level: 1500 between 1000 and 2000 gives 0.5. Where
    // the next level asks no more than the previous one, the bar is full, which also avoids
    // dividing by zero.
    passShare.setBinding([&now] {
        const int from = now.previousLevelXp, to = now.nextLevelXp;
        return to > from ? std::clamp(double(now.currentXp - from) / (to - from), 0.0, 1.0) : 1.0;
    });
}

void MatchReport_RewardsTabViewModel::SetupFinances() {
    // The request in OnShown may have brought nothing, and takings is dereferenced below.
    if (!fixture->HasMatchFinances()) return;
    const auto takings = fixture->MatchFinances.Get();
    total.setBinding([this, takings] { return money.GetAmountText(takings->Total); });
    struct Source {
        FacilityType facility;
        SubFacilityType part;
        // A pointer to a member lets one loop read a different figure of the same MatchFinances
        // for each source.
        Reactive<int> MatchFinances::* amount;
    };
    static constexpr Source sources[] = {
        {FacilityType::Stadium, SubFacilityType::Stadium_Capacity, &MatchFinances::TicketSales},
        {FacilityType::FinancialZone, SubFacilityType::Merchandise, &MatchFinances::Merchandise},
        {FacilityType::FinancialZone, SubFacilityType::Hospitality, &MatchFinances::Hospitality},
        {FacilityType::FinancialZone, SubFacilityType::TV_Revenue, &MatchFinances::TVRevenue}};
    std::vector<std::shared_ptr<FacilityFinancesRow>> rows;
    if (atHome)
        for (const auto& source : sources) {
            const auto part = grounds.GetSubFacilityByType(source.facility, source.part);
            // A source whose part of the grounds isn't known gets no row, so the shares shown may
            // add up to less than 1.
            if (!part) continue;
            const auto row = std::make_shared<FacilityFinancesRow>(source.facility, source.part);
            row->name.setBinding([this, part] { return on.texts.LocalizeAsync(part->NameKey); });
            row->level.setBinding(
                [this, part] { return on.texts.LocalizeAsync("finances-level", "Number", part->CurrentLevel.Get()); });
            const int amount = (*takings).*source.amount;
            row->amount = money.GetAmountText(amount);
            // 300 out of a total of 1200 gives 0.25. Without a positive total the share is 0
            // instead of a division by zero.
            row->share = takings->Total > 0 ? double(amount) / takings->Total : 0;
            rows.push_back(row);
        }
    income.Show(std::move(rows));
}

// Who gained most stands first.
Task<> MatchReport_RewardsTabViewModel::LoadDevelopment() {
    auto deltas = co_await players.GetMatchDevelopment(on.user.GetUserId(), fixture->ID);
    // Sorted by the gain, not by the rating: from 61 to 64 comes before 80 to 81. Equal gains keep
    // the order in which they arrived, and losses come last.
    std::ranges::stable_sort(deltas, std::greater(), [](const auto& d) { return d->Rating - d->InitialRating; });
    std::vector<std::shared_ptr<PlayerDevelopmentRow>> rows;
    for (const auto& delta : deltas) {
        const auto player = playerState.GetPlayerByID(delta->PlayerID);
        if (!player) continue;
        const auto row = std::make_shared<PlayerDevelopmentRow>();
        row->name.setBinding([player] { return player->GetFullName(); });
        row->place.setBinding([this, player] { return on.looks.Place(player->Position); });
        row->before = delta->InitialRating;
        row->after = delta->Rating;
        rows.push_back(row);
    }
    learned.Show(std::move(rows));
}

void MatchReport_RewardsTabViewModel::openSeasonPass() {
    on.navigator.LeaveModalsFor(ScreenViewID::ShopScreen, UIConstants::TabViewID::ShopScreen_SeasonPass).Detach();
}

void MatchReport_RewardsTabViewModel::openFacility(FacilityFinancesRow* row) {
    // The row comes from the page, so its fields are read only once income has recognised it.
    if (!income.Find(row)) return;
    on.navigator
        .LeaveModalsFor(ScreenViewID::FacilitiesOverviewScreen, FacilitiesOverviewParams{row->facility, row->part})
        .Detach();
}
