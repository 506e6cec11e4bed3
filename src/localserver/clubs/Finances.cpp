/*
 * Books what a match and a final table bring a club and cost it, and reads those books back for
 * the game. SettleMatch handles one club in one match: a cup prize for the winner first, then the
 * takings if the club is at home, then the wages, so that fresh income can pay the players. Cash
 * is booked under a line name such as "ticketSales", and the balance sheet finds its fields among
 * the lines of cash_book by name, so a renamed line must change on both sides. A home match's
 * takings are also stored whole, for its match report.
 */
#include "clubs/Finances.h"

#include "CupPrizes.h"
#include "ServerFinances.h"
#include "clubs/Clubs.h"
#include "clubs/Facilities.h"
#include "clubs/Players.h"
#include "managers/Wallet.h"
#include "world/Periods.h"

using ServerTypes::MatchReportFinances;

// The wallet must already have a cash row for this manager, because its amount is taken without a
// fallback.
static void PayWages(World& world, const QString& manager, int club) {
    qint64 wages = 0;
    for (const auto& player : PlayersOf(world, club)) wages += WageOf(player.Value());
    // The players wait no longer than for the next match if the club is broke.
    const auto cash = world.db.Value<qint64>("SELECT amount FROM wallet WHERE user = ? AND currency = 'cash'", manager);
    // With 5000 due and 3000 in hand, 3000 are paid and the other 2000 are not carried over.
    Pay(world, manager, "cash", std::min(wages, cash.value()), "wages");
}

static void EarnTakings(World& world, const QString& manager, const Fixture& fixture, int fame) {
    const auto stat = [&](const char* facility) { return FacilityStat(world, manager, facility); };
    // A small club's supporters don't fill a large stadium, but each new stand brings some more of them.
    const double built = stat("Stadium_Capacity"), usual = 2'000 + 3'000 * std::pow(1.5, fame - 1);
    // At fame 1 the usual crowd is 5000, so a stadium of 23500 offers 0.8 * 5000 + 0.2 * 23500 =
    // 8700 seats. The minimum takes over once the stadium is smaller than the usual crowd.
    const double seats = std::min(built, 0.8 * usual + 0.2 * built);
    // Between 0.55 and 0.75, fixed by the fixture's id, before floodlights and roof add their
    // share.
    const double crowd = 0.55 + 0.02 * (fixture.id % 11);
    const int visitors = int(seats * std::min(crowd + stat("Floodlights") + stat("Roof"), 1.0));
    // Television pays for the adverts round the pitch as well: the game's books have no line for them.
    MatchReportFinances report{visitors * (38 + 4 * fame), int(visitors * 8 * (1 + stat("Merchandise"))),
                               int(visitors * 5 * (1 + stat("Hospitality"))),
                               int(15'000 * fame * (2 + stat("Sponsorship")) * (1 + stat("TV_Revenue")))};
    report.total = report.ticketSales + report.merchandise + report.hospitality + report.tvRevenue;
    // The fixture is the table's primary key, so a home match can be settled only once.
    world.db.Run("INSERT INTO takings (fixture, club, visitors, report) VALUES (?, ?, ?, ?)", fixture.id, fixture.home,
                 visitors, report);
    Earn(world, manager, "cash", report.ticketSales, "ticketSales");
    Earn(world, manager, "cash", report.merchandise, "merchandise");
    Earn(world, manager, "cash", report.hospitality, "hospitality");
    Earn(world, manager, "cash", report.tvRevenue, "tvRevenue");
}

void SettleMatch(World& world, const QString& manager, const Fixture& fixture, int club) {
    const int division = LeagueOf(world, club).tier;
    const bool domestic = fixture.contest == Contest::Cup;
    // Worked out for league matches too, but used only for the two cups.
    const int roundsToGo = (domestic ? cupRounds : knockoutRounds) - fixture.round;
    if ((domestic || fixture.contest == Contest::Knockout) && fixture.Winner() == club)
        Earn(world, manager, "cash", CupPrize(roundsToGo, division), "prizeMoney");
    // Turns the tier round: division 1 gives fame 10, division 10 gives fame 1.
    if (fixture.home == club) EarnTakings(world, manager, fixture, 1 + divisions - division);
    PayWages(world, manager, club);  // from these takings if need be
}

// As much as the game's list of prizes promises.
void AwardPrizes(World& world, const std::vector<int>& table) {
    // The table runs from best to worst. Of 16 clubs the first has 15 behind it and gets 22500
    // cash, 225 credits and 15 boosts; the last gets nothing. Clubs without a manager are skipped
    // but still count as beaten.
    for (int place = 0; place < int(table.size()); ++place) {
        const QString manager = ManagerOf(world, table[place]);
        const int behind = int(table.size()) - 1 - place;  // clubs that did worse
        if (manager.isEmpty()) continue;
        Earn(world, manager, "cash", 100 * behind * behind, "prizeMoney");
        Earn(world, manager, "credits", behind * behind);
        Earn(world, manager, "boost_minor", behind);
    }
}

namespace {
struct FixtureId {
    int fixtureId = 0;
    template <class V> void Fields(V& v) { v("fixtureId", fixtureId); }
};
}  // namespace

// Takings are stored for the home club alone, so the visitors' manager gets an empty report.
static MatchReportFinances GetMatchReport(Call& call, const FixtureId& wanted) {
    return call.world.db
        .Value<MatchReportFinances>("SELECT report FROM takings WHERE fixture = ? AND club = ?", wanted.fixtureId,
                                    OwnClub(call))
        .value_or(MatchReportFinances());
}

namespace {
// Takes each line of a balance sheet from the books.
struct Lines {
    const std::map<QString, qint64>& sums;
    qint64 total = 0;
    void operator()(const char* line, int& amount) {
        const auto sum = sums.find(line);
        const qint64 whole = sum != sums.end() ? sum->second : line == std::string_view("total") ? total : 0;
        amount = int(std::clamp<qint64>(whole, INT_MIN, INT_MAX));  // the game knows no larger ones
        // The total is whatever has been visited so far, so Fields must reach "total" after the
        // lines that it sums up.
        total += whole;
    }
};
}  // namespace

static ServerTypes::BalanceSheet SheetSince(Call& call, Moment start) {
    std::map<QString, qint64> sums;
    for (const auto& [line, sum] : call.world.db.Rows<QString, qint64>(
             "SELECT line, sum(amount) FROM cash_book WHERE user = ? AND time >= ? GROUP BY line", call.user, start))
        sums[line] = sum;
    ServerTypes::BalanceSheet sheet{ServerTypes::Incomings(), ServerTypes::Outgoings()};
    Lines in{sums}, out{sums};
    sheet.income->Fields(in);
    sheet.outgoings->Fields(out);
    return sheet;
}

static ServerTypes::ClubFinances GetBalanceSheet(Call& call) {
    const auto today = PeriodOf(call.world, Every::Day);
    // Before any season has ended there is no such row, and the sheet then counts from the epoch,
    // which takes in the whole book.
    const auto season = call.world.db.Value<Moment>(
        "SELECT next FROM seasons WHERE next <= ? ORDER BY next DESC LIMIT 1", call.world.now);
    return {SheetSince(call, today.start), SheetSince(call, season.value_or(Moment())), ToUnixSeconds(today.end), {}};
}

void AddFinances(Calls& calls) {
    calls.Table(
        "CREATE TABLE IF NOT EXISTS takings (fixture INTEGER PRIMARY KEY, club INTEGER NOT NULL, "
        "visitors INTEGER NOT NULL, report TEXT NOT NULL)");
    calls.Add("POST /rpc/rpc_get_balance_sheet", GetBalanceSheet);
    calls.Add("POST /rpc/rpc_get_match_finance_report", GetMatchReport);
}
