/*
 * Tests what a manager sees of the club's money and career, from rows in the local server's
 * database to the state that the game shows. Each slot founds a club, changes the World behind the
 * server's back, lets a repository fetch and then reads the state objects. Refused and unknown
 * requests are part of each slot: some are only logged, others reach the caller, and figures that
 * are already shown stay.
 */
#include "Career.h"
#include "economy/FinancesState.h"
#include "finances/IFinancesRepository.h"
#include "fixtures/FixtureState.h"
#include "managers/Wallet.h"
#include "statistics/ClubStatsRepository.h"
#include "world/World.h"

using enum TransactionsCategory;

// The money and the honours of a club.
class ClubBooksTest : public QObject {
    Q_OBJECT

private slots:
    void moneyStandsWhereItBelongs() {
        const LogRecorder log;
        Career ada;
        ada.Found("Hollin Ferry");
        auto& finances = ada.Get<IFinancesRepository>();
        auto& state = ada.Get<FinancesState>();
        // Each line of the cash book with its category and amount. The amounts all differ, so a
        // line under the wrong category is noticed. transfersOut counts as income and transfersIn,
        // further down, as a cost.
        const std::map<QString, std::pair<TransactionsCategory, int>> income{
            {"transfersOut", {Transfers, 1}}, {"ticketSales", {TicketSales, 2}}, {"merchandise", {Merchandise, 4}},
            {"tvRevenue", {TVRevenue, 8}},    {"prizeMoney", {PrizeMoney, 16}},  {"hospitality", {Hospitality, 30}}};
        ada.server.Change([&](World& world) {
            std::map<QString, int> book{{"sponsorship", 500}, {"transfersIn", 70}, {"wages", 8}};
            for (const auto& [line, entry] : income) book[line] = entry.second;
            for (const auto& [line, amount] : book)
                world.db.Run("INSERT INTO cash_book (user, time, line, amount) VALUES (?, ?, ?, ?)", ada.User(),
                             world.now, line, amount);
        });
        // No amount in the book is -1, so 30 can only have come through the subscription.
        int shown = -1;
        const auto view =
            state.GetDailyReactivePropForCategory(Hospitality, true).Subscribe([&](int in) { shown = in; });
        ada.Wait(finances.GetFinances());
        QCOMPARE(shown, 30);
        // A reference, not a copy: the last check of this slot reads newer figures through it.
        auto& today = state.GetData().DailyTransactions;
        for (const auto& [line, entry] : income) QCOMPARE(today.Get(entry.first).In.Get(), entry.second);
        QCOMPARE(today.Get(Transfers).Out.Get(), 70);
        QCOMPARE(today.Get(Wages).Out.Get(), 8);
        // 1 + 2 + 4 + 8 + 16 + 30 = 61, and 500 from the sponsor.
        QCOMPARE(today.Total.In.Get(), 561);  // the sponsor's money, too
        QCOMPARE(state.GetData().SeasonalTransactions.Total.Out.Get(), 78);

        // The refusal does not reach the caller here. The wait ends normally, the reason goes to
        // the log and the old figures stay.
        ada.server.RefuseNext(500, "the books are closed", "rpc_get_balance_sheet");
        ada.Wait(finances.GetFinances());
        QVERIFY(log.Has("the books are closed"));
        QCOMPARE(shown, 30);

        // The books follow also when the last cash goes.
        ada.users.GetCurrentUser()->name = QString("Ada");
        auto& economy = ada.Get<IEconomySystem>();
        ada.Wait(economy.RefreshWallet());
        // The payment joins the 8 already booked as wages, which makes 5000008. Only the wallet is
        // refreshed afterwards, so the books are fetched on their own and the test has to wait for
        // them.
        ada.server.Change([&](World& world) { Pay(world, ada.User(), "cash", 5'000'000, "wages"); });
        ada.Wait(economy.RefreshWallet());
        WAIT_UNTIL(ada.loop, today.Get(Wages).Out == 5'000'008);
    }

    void aMatchTellsWhatItEarned() {
        const LogRecorder log;
        Career ada;
        ada.Found("Hollin Ferry");
        auto& fixtures = ada.Get<FixtureState>();
        // The test keeps its own pointer to the fixture that the state holds, and sees the
        // finances arrive in it.
        const auto fixture = std::make_shared<Fixture>();
        fixture->ID = 7;
        fixtures.AddFixture(fixture);
        ada.server.Change([&](World& world) {
            world.db.Run(
                "INSERT INTO takings (fixture, club, visitors, report) SELECT 7, number, 900, "
                "'{\"ticketSales\":40,\"total\":40}' FROM clubs WHERE id = ?",
                ada.User());
        });
        ada.Wait(ada.Get<IFinancesRepository>().GetMatchFinances(7));
        QCOMPARE(fixture->MatchFinances->TicketSales.Get(), 40);
        // An unknown fixture is logged and does not fail the wait.
        ada.Wait(ada.Get<IFinancesRepository>().GetMatchFinances(8));
        QVERIFY(log.Has("there is no fixture 8"));
    }

    void aCareerInFigures() {
        const LogRecorder log;
        Career ada;
        const auto club = ada.Found("Hollin Ferry");
        auto& repository = ada.Get<IClubStatsRepository>();
        // Before the manager came, somebody else had filled the stadium.
        ada.server.Change([&](World& world) {
            world.db.Run("UPDATE fixtures SET kickoff = 0 WHERE id = 1");
            // (kickoff = 0) counts as 1 or 0, so fixture 1 gets 900 visitors and fixture 2 gets
            // 800. The expected 800 shows that the larger crowd was left out.
            world.db.Run(
                "INSERT INTO takings (fixture, club, visitors, report) SELECT fixtures.id, number, 800 + 100 * "
                "(kickoff = 0), "
                "'{}' FROM fixtures, managed WHERE fixtures.id < 3");
        });
        ada.Wait(repository.GetManagerStats(ada.User()));
        const auto shown = club->ClubSummary.ManagerStats.Get();
        QCOMPARE(shown->Wins.Get(), 0);
        QCOMPARE(shown->HighestAttendance.Get(), 800);
        ClubStatsDataMapper mapper(ada.Get<ClubState>());
        // Exact halves go to the even neighbour: 62.5 becomes 62 and 87.5 becomes 88. Rounding
        // halves up would give 63.
        for (const auto& [share, percent] : {std::pair(0.625f, 62.f), {0.875f, 88.f}, {0.5f, 50.f}}) {
            mapper.Populate(ServerTypes::ManagerStats{.wins = 5, .winPercentage = share}, ada.User());
            QCOMPARE(shown->WinPercentage.Get(), percent);
        }
        QCOMPARE(shown->Wins.Get(), 5);
        ada.Wait(repository.GetManagerStats(""));
        QVERIFY(log.Has("Failed to get club with id: "));
        ada.server.RefuseNext(500, "lost the books", "rpc_get_manager_stats");
        // Unlike the empty id before, a refused call fails for the caller. The 5 wins set by the
        // mapper must survive it.
        QVERIFY(!FailureOf(ada.loop, repository.GetManagerStats(ada.User())).isEmpty());
        QCOMPARE(shown->Wins.Get(), 5);
    }
};
TEST_CLASS(ClubBooksTest);
#include "ClubBooksTest.moc"
