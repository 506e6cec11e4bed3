#include "finances/FinancesRepository.h"

#include "log.h"

Task<> FinancesRepository::GetFinances() {
    const auto finances = co_await service.GetFinances();
    if (!finances.Message.isEmpty()) co_return Log.Error(finances.Message);
    daily.Populate(finances.dailyBalanceSheet.value());
    seasonal.Populate(finances.seasonBalanceSheet.value());
}

Task<> FinancesRepository::GetMatchFinances(int fixtureId) {
    try {
        match.Populate(co_await service.GetMatchReportFinances(fixtureId), fixtureId);
    } catch (const std::exception& error) {
        Log.Error(error.what());
    }
}
