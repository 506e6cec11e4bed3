#include "finances/FinancesRepository.h"

#include "Replies.h"
#include "log.h"

// Pages show the sheets for as long as they are open: each match and each purchase changes them, and so does midnight.
FinancesRepository::FinancesRepository(IFinancesService& service, FinancesState& state, const FixtureState& fixtures,
                                       const UserState& user, const Broker<TickMinuteEvent>& minutes,
                                       const Clock& clock)
    : service(service), known(state.GetData()), daily(state), seasonal(state), match(fixtures) {
    cash.setBinding([&user] { return user.GetCurrencyAmount(GWDConstants::CurrencyType::cash); });
    // An account that is deleted loses its name, then all its cash, and nobody can ask for its books any more.
    changes += cash.Subscribe([this, &user](int left) {
        if (left || !user.GetCurrentUser()->name.Get().isEmpty()) Renew();
    });
    changes += minutes.Subscribe([this, &clock](const auto&) {
        if (dayEnds <= clock.Now()) Renew();
    });
}

// Nobody has looked at what was never fetched.
void FinancesRepository::Renew() {
    if (known.DailyTransactions.IsKnown) LogFailure(GetFinances()).Detach();
}

Task<> FinancesRepository::GetFinances() {
    const auto finances = co_await service.GetFinances();
    if (!finances.Message.isEmpty()) co_return Log.Error(finances.Message);
    dayEnds = FromUnixSeconds(finances.dailyResetTimeStamp);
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
