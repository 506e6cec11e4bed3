// Bring the money that the server reports into the balance sheets and the fixtures.
#pragma once

#include "ServerFinances.h"
#include "economy/FinancesState.h"
#include "fixtures/FixtureState.h"

class DailyTransactionsDataMapper {
public:
    explicit DailyTransactionsDataMapper(FinancesState& state) : sheet(state.GetData().DailyTransactions) {}
    TransactionsSheet& Populate(const ServerTypes::BalanceSheet& from);

private:
    TransactionsSheet& sheet;
};

class SeasonalTransactionsDataMapper {
public:
    explicit SeasonalTransactionsDataMapper(FinancesState& state) : sheet(state.GetData().SeasonalTransactions) {}
    TransactionsSheet& Populate(const ServerTypes::BalanceSheet& from);

private:
    TransactionsSheet& sheet;
};

class MatchFinancesDataMapper {
public:
    explicit MatchFinancesDataMapper(const FixtureState& fixtures) : fixtures(fixtures) {}
    // Fails for a fixture that the game doesn't know.
    std::shared_ptr<MatchFinances> Populate(const ServerTypes::MatchReportFinances& from, int fixtureId);

private:
    const FixtureState& fixtures;
};
