/*
 * Copies the server's sums into sheets and match records that the state holds. The daily and the
 * seasonal mapper differ only in the sheet they were bound to and share Fill(), while the match
 * mapper makes a new record and hangs it on its fixture.
 */
#include "finances/FinancesDataMappers.h"

// Sponsors have no category of their own: their money counts in the total alone, which the server sends.
static TransactionsSheet& Fill(TransactionsSheet& sheet, const ServerTypes::BalanceSheet& from) {
    // A report that lacks either half throws here, before the sheet is touched.
    const auto income = from.income.value();
    const auto outgoings = from.outgoings.value();
    // Both sides are written each time, so a zero replaces an older sum. Transfers cross over:
    // transfersOut of 500 and transfersIn of 300 give In 500 and Out 300.
    const auto set = [](Transactions& entry, int in, int out) {
        entry.In = in;
        entry.Out = out;
    };
    using enum TransactionsCategory;
    set(sheet.Total, income.total, outgoings.total);
    set(sheet.Get(Transfers), income.transfersOut, outgoings.transfersIn);
    set(sheet.Get(TicketSales), income.ticketSales, 0);
    set(sheet.Get(Merchandise), income.merchandise, 0);
    set(sheet.Get(TVRevenue), income.tvRevenue, 0);
    set(sheet.Get(PrizeMoney), income.prizeMoney, 0);
    set(sheet.Get(CashInjection), income.cashInjection, 0);
    set(sheet.Get(Wages), 0, outgoings.wages);
    set(sheet.Get(Facilities), 0, outgoings.facilities);
    set(sheet.Get(Hospitality), income.hospitality, 0);
    // FinancesRepository renews the sheets only once the daily one is marked so.
    sheet.IsKnown = true;
    return sheet;
}

TransactionsSheet& DailyTransactionsDataMapper::Populate(const ServerTypes::BalanceSheet& from) {
    return Fill(sheet, from);
}
TransactionsSheet& SeasonalTransactionsDataMapper::Populate(const ServerTypes::BalanceSheet& from) {
    return Fill(sheet, from);
}

std::shared_ptr<MatchFinances> MatchFinancesDataMapper::Populate(const ServerTypes::MatchReportFinances& from,
                                                                 int fixtureId) {
    const auto fixture = fixtures.GetFixtureByID(fixtureId);
    if (!fixture) throw std::runtime_error("there is no fixture " + std::to_string(fixtureId));
    const auto finances = std::make_shared<MatchFinances>();
    finances->TicketSales = from.ticketSales;
    finances->Merchandise = from.merchandise;
    finances->Hospitality = from.hospitality;
    finances->TVRevenue = from.tvRevenue;
    finances->Total = from.total;
    // The record is hung on the fixture only when it is complete, in place of any earlier one.
    return fixture->MatchFinances = finances;
}
