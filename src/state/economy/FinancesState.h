// The club's balance sheet: money in and out, for the day and for the season.
#pragma once

#include "core/BaseState.h"
#include "fields.h"

NAMED_ENUM(TransactionsCategory, int, Transfers = 0, TicketSales = 1, Merchandise = 3, TVRevenue = 4, PrizeMoney = 5,
           CashInjection = 6, Wages = 7, Facilities = 8, Hospitality = 9);

struct Transactions {
    Reactive<int> In, Out;  // both positive

    FIELDS(In, Out)
};

struct TransactionsSheet {
    ReactiveSerialisableDictionary<TransactionsCategory, std::shared_ptr<Transactions>> TransactionCategories;
    Transactions Total;
    Reactive<bool> IsKnown;  // the server has sent it

    // The entry of a category, made when it is first needed.
    Transactions& Get(TransactionsCategory category);

    FIELDS(TransactionCategories, Total)
};

struct FinancesStateData : BaseData {
    TransactionsSheet DailyTransactions, SeasonalTransactions;

    FIELDS(Saving, DailyTransactions, SeasonalTransactions)
};

class FinancesState : public State<FinancesStateData> {
public:
    // Every amount becomes 0; whoever observes one goes on hearing of it.
    void ResetData() override;

    // Money in and out, booked for the day and for the season.
    void AddCurrency(TransactionsCategory category, int value) { Book(&Transactions::In, category, value); }
    void SpendCurrency(TransactionsCategory category, int value) { Book(&Transactions::Out, category, value); }

    Reactive<int>& GetDailyReactivePropForCategory(TransactionsCategory category, bool inValue);
    Reactive<int>& GetSeasonalReactivePropForCategory(TransactionsCategory category, bool inValue);
    Reactive<int>& GetDailyTotalInReactiveProperty() { return data.DailyTransactions.Total.In; }
    Reactive<int>& GetDailyTotalOutReactiveProperty() { return data.DailyTransactions.Total.Out; }
    Reactive<int>& GetSeasonalTotalInReactiveProperty() { return data.SeasonalTransactions.Total.In; }
    Reactive<int>& GetSeasonalTotalOutReactiveProperty() { return data.SeasonalTransactions.Total.Out; }

private:
    void Book(Reactive<int> Transactions::* direction, TransactionsCategory category, int value);
};
