/*
 * Keeps the daily and seasonal sheets up to date: GetFinances() fills them first, and from then on
 * a change of the cash or the end of the day fetches them again through Renew().
 */
#pragma once

#include "finances/FinancesDataMappers.h"
#include "finances/FinancesService.h"
#include "finances/IFinancesRepository.h"
#include "messages/TickMessages.h"
#include "user/UserState.h"

class FinancesRepository : public IFinancesRepository, public TaskOwner {
public:
    FinancesRepository(IFinancesService& service, FinancesState& state, const FixtureState& fixtures,
                       const UserState& user, const Broker<TickMinuteEvent>& minutes, const Clock& clock);

    Task<> GetFinances() override;
    Task<> GetMatchFinances(int fixtureId) override;

private:
    void Renew();

    IFinancesService& service;
    const FinancesStateData& known;
    DailyTransactionsDataMapper daily;
    SeasonalTransactionsDataMapper seasonal;
    MatchFinancesDataMapper match;
    /* Set by each successful GetFinances(). */
    Moment dayEnds = noMoment;
    Reactive<int> cash;
    Subscriptions changes;
};
