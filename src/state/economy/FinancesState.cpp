/*
 * Keeps two parallel sheets, for the day and the season, each with amounts by category and a
 * running total. Book writes to both, and the getters hand out references into them that observers
 * may hold.
 */
#include "economy/FinancesState.h"

static Reactive<int>& Amount(Transactions& transactions, bool inValue) {
    return inValue ? transactions.In : transactions.Out;
}

Transactions& TransactionsSheet::Get(TransactionsCategory category) {
    if (!TransactionCategories.ContainsKey(category))
        TransactionCategories.Add(category, std::make_shared<Transactions>());
    return *TransactionCategories[category];
}

void FinancesState::ResetData() {
    for (auto* sheet : {&data.DailyTransactions, &data.SeasonalTransactions}) {
        sheet->IsKnown = false;
        sheet->Total = Transactions();
        // The entries are overwritten rather than removed, because references from the getters
        // point into them.
        for (const auto& [category, transactions] : sheet->TransactionCategories) *transactions = Transactions();
    }
}

Reactive<int>& FinancesState::GetDailyReactivePropForCategory(TransactionsCategory category, bool inValue) {
    return Amount(data.DailyTransactions.Get(category), inValue);
}

Reactive<int>& FinancesState::GetSeasonalReactivePropForCategory(TransactionsCategory category, bool inValue) {
    return Amount(data.SeasonalTransactions.Get(category), inValue);
}

// One booking changes four amounts: with In and 100, the category and the total each rise by 100
// on both sheets. Out stays as it was.
void FinancesState::Book(Reactive<int> Transactions::* direction, TransactionsCategory category, int value) {
    for (auto* sheet : {&data.DailyTransactions, &data.SeasonalTransactions}) {
        for (Transactions* booked : {&sheet->Get(category), &sheet->Total}) {
            auto& amount = booked->*direction;
            amount = amount + value;
        }
    }
}
