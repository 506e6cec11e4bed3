#pragma once

#include "finances/FinancesDataMappers.h"
#include "finances/FinancesService.h"
#include "finances/IFinancesRepository.h"

class FinancesRepository : public IFinancesRepository, public TaskOwner {
public:
    FinancesRepository(IFinancesService& service, FinancesState& state, const FixtureState& fixtures)
        : service(service), daily(state), seasonal(state), match(fixtures) {}

    Task<> GetFinances() override;
    Task<> GetMatchFinances(int fixtureId) override;

private:
    IFinancesService& service;
    DailyTransactionsDataMapper daily;
    SeasonalTransactionsDataMapper seasonal;
    MatchFinancesDataMapper match;
};
