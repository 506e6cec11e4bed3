/*
 * Shows the club's income and spending for today and the season, its sponsors and the facilities
 * that earn. The constructor binds each row directly to the transactions in the shared finances
 * state, so a fetch only has to update that state for the page to follow. Showing the page sets
 * the time and runs fetching, which calls FetchSheet and FetchEarners together. The earners are a
 * plain list and are therefore shown anew by hand.
 */
#include "FinancesScreenViewModel.h"

#include "analytics.h"
#include "parameters/ModalParams.h"
#include "parameters/ShopParams.h"

using GWDConstants::FacilityType;
using GWDConstants::SubFacilityType;
using UIConstants::ScreenViewID;
using UIConstants::TabViewID;

FinancesScreenViewModel::FinancesScreenViewModel(BaseScreenView& view, FinancesState& finances,
                                                 IFinancesRepository& repository, FacilitiesState& facilities,
                                                 IFacilitiesRepository& facilitiesRepository, ClubState& clubs,
                                                 const UserState& user, const SponsorState& sponsorState,
                                                 IAnalyticsHandler& analytics, Navigator& navigator, ILocalizer& texts,
                                                 const MonetaryFormatter& money, const Clock& clock)
    : BaseScreenViewModel(view),
      state(finances.GetData()),
      repository(repository),
      facilities(facilities),
      facilitiesRepository(facilitiesRepository),
      analytics(analytics),
      navigator(navigator),
      texts(texts),
      money(money),
      clock(clock) {
    using enum TransactionsCategory;
    // Each line pairs the key of its label with a category. Transfers stands in both sheets: the
    // side chosen here picks the money that came in, the other sheet the money that went out.
    income.Show(Sheet(&Transactions::In,
                      {{"finances-players-sold", Transfers},
                       {"finances-tickets", TicketSales},
                       {"finances-merchandise", Merchandise},
                       {"finances-television", TVRevenue},
                       {"finances-prize-money", PrizeMoney},
                       {"finances-cash-injections", CashInjection},
                       {"finances-hospitality", Hospitality}},
                      "finances-all-income"));
    expenditure.Show(
        Sheet(&Transactions::Out,
              {{"finances-players-bought", Transfers}, {"finances-wages", Wages}, {"facilities", Facilities}},
              "finances-all-spending"));
    // These refer into the state and not to copies, so the bindings below stay valid after the
    // constructor has returned.
    const auto& daily = state.DailyTransactions.Total;
    const auto& season = state.SeasonalTransactions.Total;
    known.setBinding([this] { return state.SeasonalTransactions.IsKnown.Get(); });
    balanceToday.setBinding([this, &daily] { return Balance(daily); });
    balanceSeason.setBinding([this, &season] { return Balance(season); });
    incomeSeason.setBinding([this, &season] { return this->money.GetAmountText(season.In); });
    expenditureSeason.setBinding([this, &season] { return this->money.GetAmountText(season.Out); });
    // Both bars are measured against the larger side: with 300 in and 200 out they are 1 and about
    // 0.67. With nothing on either side both are 0, which also avoids dividing by zero.
    const auto share = [&season](Side side) {
        const int larger = std::max<int>(season.In, season.Out);
        return larger > 0 ? double(season.*side) / larger : 0;
    };
    incomeShare.setBinding([share] { return share(&Transactions::In); });
    expenditureShare.setBinding([share] { return share(&Transactions::Out); });
    ShowSponsors(clubs, user, sponsorState);
}

std::vector<std::shared_ptr<FinancesRow>> FinancesScreenViewModel::Sheet(Side side, std::initializer_list<Line> lines,
                                                                         const char* totalName) {
    auto& daily = state.DailyTransactions;
    auto& season = state.SeasonalTransactions;
    // The side is a pointer to a member, so the same code reads In or Out from any of the records.
    const auto& total = season.Total.*side;
    std::vector<std::shared_ptr<FinancesRow>> rows;
    for (const auto& [name, category] : lines)
        rows.push_back(Row(name, daily.Get(category).*side, season.Get(category).*side, total));
    // As the server adds them up.
    rows.push_back(Row(totalName, daily.Total.*side, total, total));
    // Marks the sum, which is the last row; its share is 1 as soon as the total is above zero.
    rows.back()->total = true;
    return rows;
}

std::shared_ptr<FinancesRow> FinancesScreenViewModel::Row(const char* name, const Reactive<int>& today,
                                                          const Reactive<int>& season, const Reactive<int>& total) {
    // The bindings keep references to the three numbers and the bare pointer to the name, so the
    // numbers must stay in place and the name must be a literal or live as long.
    auto row = std::make_shared<FinancesRow>();
    row->name.setBinding([this, name] { return texts.LocalizeAsync(name); });
    row->today.setBinding([this, &today] { return money.GetAmountText(today); });
    row->season.setBinding([this, &season] { return money.GetAmountText(season); });
    // A row of 50 in a total of 200 gives 0.25. The cap holds the bar at full length if a row is
    // ever ahead of its total.
    row->share.setBinding([&season, &total] { return total > 0 ? std::min(1.0, double(season) / total) : 0; });
    return row;
}

QString FinancesScreenViewModel::Balance(const Transactions& total) const {
    // Negative when more was spent than came in.
    return money.GetBalanceText(total.In - total.Out);
}

void FinancesScreenViewModel::ShowSponsors(ClubState& clubs, const UserState& user, const SponsorState& sponsorState) {
    // Both bindings take a copy of this function and run it after ShowSponsors has returned. It
    // refers to the club state and the user themselves, which must outlive the page.
    const auto signedOnes = [&] {
        std::vector<std::shared_ptr<ClubSponsorData>> contracts;
        if (const auto club = clubs.GetClubByID(user.GetUserId()))
            for (const auto& [slot, contract] : club->ClubSponsors)
                if (contract->HasSponsor()) contracts.push_back(contract);
        return contracts;
    };
    // A sponsor that isn't known yet is left out of the names, while its contract still counts for
    // the days below.
    sponsors.setBinding([signedOnes, &sponsorState] {
        QStringList names;
        for (const auto& contract : signedOnes())
            if (const auto sponsor = sponsorState.GetSponsorByID(contract->SponsorID)) names << sponsor->Name;
        return names.join(", ");
    });
    sponsorsLeft.setBinding([this, signedOnes] {
        // The contract that ends first decides: with 12 and 5 days left the text tells of 5.
        // Without a contract it is empty.
        std::optional<int> least;
        for (const auto& contract : signedOnes()) {
            const int left = DaysLeft(*contract, clock, now.value());
            least = std::min(least.value_or(left), left);
        }
        return least ? TimeLeftText(*least, texts) : QString();
    });
}

Task<> FinancesScreenViewModel::OnShown() {
    // Set before the fetch, because the days left to the sponsors are counted from it.
    now = clock.Now();
    co_await fetching.Run();
}

Task<> FinancesScreenViewModel::FetchSheet() {
    // Success is judged by the state and not by an answer, and the exception is what tells the
    // caller of a failure.
    co_await repository.GetFinances();
    // The page itself may be covered by now, and then knows nothing new.
    if (!state.SeasonalTransactions.IsKnown) throw std::runtime_error("the server has refused it");
}

Task<> FinancesScreenViewModel::FetchEarners() {
    // Shown once from what is already known, so that the list needn't wait for the server, and
    // again with what it sent.
    ShowEarners();
    co_await facilitiesRepository.GetFacilities();
    ShowEarners();
}

void FinancesScreenViewModel::ShowEarners() {
    std::vector<std::shared_ptr<SubFacility>> parts;
    // This order is the order on the page; a part that isn't known is skipped.
    for (const auto type : {SubFacilityType::TV_Revenue, SubFacilityType::Hospitality, SubFacilityType::Merchandise})
        if (const auto part = facilities.FindSubFacility(FacilityType::FinancialZone, type)) parts.push_back(part);
    earners.Show(parts, [this](const auto& part) { return std::make_shared<SubFacilityRow>(part, texts, money, now); });
}

void FinancesScreenViewModel::openFacility(SubFacilityRow* part) {
    const FacilitiesOverviewParams params{FacilityType::FinancialZone, part->subject->SubFacilityType};
    navigator.ShowScreen(ScreenViewID::FacilitiesOverviewScreen, params).Detach();
}

void FinancesScreenViewModel::openShop() {
    analytics.LogEvent("visitShopScreen", "trafficSource", "FinancesScreenBuyCurrencyButton");
    navigator.ShowScreen(ScreenViewID::ShopScreen, TabViewID::ShopScreen_Currencies).Detach();
}
