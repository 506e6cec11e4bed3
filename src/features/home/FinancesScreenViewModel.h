// The club's balance sheet: where its money came from and what it was spent on, and what earns or costs it most.
#pragma once

#include "Fetching.h"
#include "FinancesRow.h"
#include "Navigator.h"
#include "Rows.h"
#include "SubFacilityRow.h"
#include "ViewModels.h"
#include "clubs/ClubState.h"
#include "economy/FinancesState.h"
#include "facilities/FacilitiesRepository.h"
#include "finances/IFinancesRepository.h"
#include "progress/SponsorState.h"
#include "user/UserState.h"

class IAnalyticsHandler;

// The reactive members are outputs for the page. They are computed from state, which belongs to
// FinancesState and is filled by the repository; the page keeps no copy of the numbers.
class FinancesScreenViewModel : public BaseScreenViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(bool, known)
    SHOWN(QString, balanceToday)
    SHOWN(QString, balanceSeason)
    SHOWN(QString, incomeSeason)
    SHOWN(QString, expenditureSeason)
    SHOWN(double, incomeShare)  // of the larger of the two
    SHOWN(double, expenditureShare)
    SHOWN_ROWS(FinancesRow, income)
    SHOWN_ROWS(FinancesRow, expenditure)
    SHOWN_ROWS(SubFacilityRow, earners)
    SHOWN(QString, sponsors)  // who has a contract with the club
    SHOWN(QString, sponsorsLeft)
    SHOWN_PART(Fetching, fetching)

public:
    FinancesScreenViewModel(BaseScreenView& view, FinancesState& state, IFinancesRepository& repository,
                            FacilitiesState& facilities, IFacilitiesRepository& facilitiesRepository, ClubState& clubs,
                            const UserState& user, const SponsorState& sponsorState, IAnalyticsHandler& analytics,
                            Navigator& navigator, ILocalizer& texts, const MonetaryFormatter& money,
                            const Clock& clock);

    Task<> OnShown();
    Q_INVOKABLE void openFacility(SubFacilityRow* part);
    Q_INVOKABLE void openSponsors() { navigator.ShowScreen(UIConstants::ScreenViewID::ClubSponsorshipScreen).Detach(); }
    Q_INVOKABLE void openShop();

private:
    // One row before it is built: the key of its label and the category whose numbers it shows.
    struct Line {
        const char* name;
        TransactionsCategory category;
    };
    using Side = Reactive<int> Transactions::*;
    // Gives a row for each line in the order given, then the sum under the name total. Side
    // chooses between income and spending.
    std::vector<std::shared_ptr<FinancesRow>> Sheet(Side side, std::initializer_list<Line> lines, const char* total);
    // Keeps the references it is given, so they must be to lasting values and not to temporaries.
    std::shared_ptr<FinancesRow> Row(const char* name, const Reactive<int>& today, const Reactive<int>& season,
                                     const Reactive<int>& total);
    QString Balance(const Transactions& total) const;
    void ShowSponsors(ClubState& clubs, const UserState& user, const SponsorState& sponsorState);
    // Starts both halves together, so the facilities don't wait for the finances.
    Task<> Fetch() { return All(FetchSheet(), FetchEarners()); }
    Task<> FetchSheet();
    Task<> FetchEarners();
    // Can be called repeatedly; it shows the list from whatever the facilities state knows at the
    // time.
    void ShowEarners();

    FinancesStateData& state;
    IFinancesRepository& repository;
    FacilitiesState& facilities;
    IFacilitiesRepository& facilitiesRepository;
    IAnalyticsHandler& analytics;
    Navigator& navigator;
    ILocalizer& texts;
    const MonetaryFormatter& money;
    const Clock& clock;
    // The time of the last showing; it doesn't run on while the page is open.
    Reactive<Moment> now;
    // Calls Fetch only when it is run, by which time the members above exist.
    Fetching fetching{"The balance sheet", [this] { return Fetch(); }};
};
