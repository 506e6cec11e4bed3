/*
 * Checks when a line-up is valid, which players may change places and how ratings are worked out,
 * on a club put together locally instead of being founded. Places count from 0: the keeper's is
 * first, and from 11 on come the substitutes. init builds everything anew, so a test may injure,
 * ban or rename players freely. Expected reasons are fetched from the same localiser that the game
 * uses, so the tests depend on keys and not on wording.
 */
#include "Career.h"
#include "helpers/PlayerPosition.h"

using Helpers::TacticsUsage;
using namespace std::chrono_literals;
constexpr auto LINEUP = TacticsUsage::LINEUP, SUB = TacticsUsage::SUB, SQUAD = TacticsUsage::SQUAD;

// A club with a keeper and 15 others in the line-up, 100 to 115, and two reserves: the keeper 1 and the forward 2.
class LineupRulesTest : public QObject {
    Q_OBJECT

    std::unique_ptr<Career> ada;
    std::shared_ptr<ClubData> club;
    QString me;

    Player& Find(int id) { return *ada->Get<PlayerState>().GetPlayerByID(id); }
    // The rating follows from the ID: 100 gets 50, 115 gets 65, the reserves 1 and 2 get 51 and
    // 52. Equal instance and data IDs make each player a different person until a test says
    // otherwise, and each gets a contract so that its end can be set later.
    void Add(int id, Helpers::PlayerPosition position) {
        const auto player = std::make_shared<Player>();
        player->PlayerInstanceId = player->PlayerDataId = id;
        player->Position = static_cast<int>(position);
        player->Surname = QString("No %1").arg(id);
        player->Rating = static_cast<float>(id % 100 + 50);
        player->Contract.emplace();
        ada->Get<PlayerState>().AddPlayer(player);
        club->AddPlayer(id);
    }
    QString Text(const char* key, const char* name = "", const QString& value = {}) {
        return ada->Get<ILocalizer>().LocalizeAsync(key, name, value);
    }
    void Injure(int id) {
        Find(id).Statuses.Status.Injury.Set(true, InjurySeverity::Low, InjuryTypes::MinorCut, Clock().Now() + 24h);
    }
    void Ban(int id) { Find(id).Statuses.Status.Suspension.Set(true, noMoment, Clock().Now() + 24h); }

private slots:
    void init() {
        ada = std::make_unique<Career>();
        me = ada->User();
        club = ada->Get<ClubState>().GetClubByID(me, true);
        const auto squad = std::make_shared<Squad>();
        std::vector<int> lineup;
        for (int id = 100; id <= 115; ++id) {
            Add(id, id == 100 ? Helpers::PlayerPosition::GK : Helpers::PlayerPosition::MC);
            lineup.push_back(id);
        }
        squad->SetLineup(lineup);
        club->Squad = squad;
        // Added after the line-up was set, so these two belong to the club without having a place
        // in it.
        Add(1, Helpers::PlayerPosition::GK);
        Add(2, Helpers::PlayerPosition::FC);
    }
    void cleanup() { ada.reset(); }

    void everyProblemIsListedAndTheFirstOneSaid() {
        QString reason = "?";
        QVERIFY(ada->clubs.IsClubLineupValid(me, reason) && reason.isEmpty());

        // 104 is banned before 101 is injured, yet the list and the reason start with 101: what
        // counts is the place in the line-up, not the order in which trouble came.
        Ban(104);
        Injure(101);
        Find(103).Contract->ContractExpiresAt = Clock().Now() - 1h;
        // Makes 114 the same person as 103. Both are listed as duplicates, and 103 appears among
        // the expired contracts as well.
        Find(114).PlayerDataId = 103;
        QVERIFY(!ada->clubs.IsClubLineupValid(me, reason));
        QCOMPARE(reason, Text("club-repo-player-error-6", "Name", "No 101"));
        const auto& found = club->Squad.Get()->Validation;
        QCOMPARE(found.inEligiblePlayerIDs, std::vector({101, 104}));
        QCOMPARE(found.outOfContractPlayerIDs, std::vector({103}));
        QCOMPARE(found.duplicatePlayerIDs, std::vector({103, 114}));
        QVERIFY(found.isGKValid);

        // 2 is a forward. A keeper's place without a keeper is said before the injury of 101,
        // which still stands.
        club->Squad.Get()->SetPlayerAt(0, 2);
        QVERIFY(!ada->clubs.IsClubLineupValid(me, reason));
        QCOMPARE(reason, Text("club-repo-player-error-3", "Name", "No 2"));
        club->Squad.Get()->SetPlayerAt(5, 77);  // outdoes every other reason
        QVERIFY(!ada->clubs.IsClubLineupValid(me, reason));
        QCOMPARE(reason, Text("club-repo-player-error-1"));
        QCOMPARE(club->Squad.Get()->Validation.invalidPlayers, std::vector({77}));

        QVERIFY(!ada->clubs.IsClubLineupValid("nobody", reason));
        QCOMPARE(reason, Text("club-repo-not-found", "clubId", "nobody"));
        // A club without a squad gives the general error text instead of failing.
        club->Squad = nullptr;
        QVERIFY(!ada->clubs.IsClubLineupValid(me, reason));
        QCOMPARE(reason, Text("error"));
    }

    void whoMayChangePlaces() {
        Injure(2);
        Ban(112);
        Add(3, Helpers::PlayerPosition::FC);
        // The same person as 105, so he can't join the line-up beside him but may replace him.
        Find(3).PlayerDataId = 105;
        Add(4, Helpers::PlayerPosition::FC);
        Find(4).ListedAuction = true;
        // failure is the key of the expected reason, or null where the swap is allowed; named is
        // the ID of the player whom that text mentions. The two flags say that player a has been
        // taken off or sent off.
        struct Case {
            int a, b;
            TacticsUsage areaA, areaB;
            const char* failure;
            int named = 0;
            bool aOff = false, aSentOff = false;
        };
        // The rows come in pairs that show where a rule ends. Somebody sent off can't make way for
        // a substitute but may change places within the eleven; the injured 2 may sit on the bench
        // but not start. Being banned or listed for auction keeps a player out of the eleven.
        const Case cases[] = {
            {101, 102, LINEUP, LINEUP, nullptr},
            {100, 111, LINEUP, SUB, "player-swap-failure-1"},
            {1, 111, SQUAD, SUB, nullptr},  // outside the eleven a keeper may change with anybody
            {101, 111, LINEUP, SUB, "player-swap-failure-2", 0, true},
            {101, 111, LINEUP, SUB, "player-swap-failure-2", 0, false, true},
            {101, 102, LINEUP, LINEUP, nullptr, 0, false, true},
            {112, 101, SUB, LINEUP, "player-swap-failure-3", 112},
            {101, 2, LINEUP, SQUAD, "player-swap-failure-4", 2},
            {2, 111, SQUAD, SUB, nullptr},
            {3, 111, SQUAD, SUB, "player-swap-failure-6", 3},
            {3, 105, SQUAD, LINEUP, nullptr},  // one of them for the other
            {101, 4, LINEUP, SQUAD, "player-swap-failure-9", 4},
        };
        for (const auto& [a, b, areaA, areaB, failure, named, aOff, aSentOff] : cases) {
            QString reason;
            const bool can = ada->clubs.PositionsCanSwap(reason, me, a, b, areaA, areaB, aOff, false, aSentOff, false);
            QVERIFY2(can == !failure, qPrintable(QString("%1 and %2: %3").arg(a).arg(b).arg(reason)));
            if (failure) QCOMPARE(reason, Text(failure, "playerName", QString("No %1").arg(named)));
        }
    }

    void ratingsAreOfTheLineUp() {
        Find(115).Position = static_cast<int>(Helpers::PlayerPosition::DMC);  // counts for the defence
        QCOMPARE(ada->clubs.GetKeyPlayers(me), std::vector({115, 114, 113}));
        // The keeper with 50 and 115 with 65 make 57.5. 115 sits on the bench, so substitutes
        // count too.
        QCOMPARE(ada->clubs.GetOverallPositionRatingForLineup(PositionRatingArea::Defence, me), (50 + 65) / 2.f);
        // There is no forward in the line-up, and 2 is a mere reserve. An area without players
        // gives NaN, not 0, so a caller has to test for it before reckoning on.
        QVERIFY(std::isnan(ada->clubs.GetOverallPositionRatingForLineup(PositionRatingArea::Attack, me)));
        // The ratings run from 50 to 65 and average 57.5, which is rounded up. The club's
        // statistics keep the rounded 58 as well, and an unknown club gives 0.
        QCOMPARE(ada->clubs.GetAverageRating(me), 58);  // 57.5
        QCOMPARE(club->Statistics.TeamAverageRating.Get(), 58.f);
        QCOMPARE(ada->clubs.GetClubsBestPlayer(me)->PlayerInstanceId.Get(), 115);
        QCOMPARE(ada->clubs.GetAverageRating("nobody"), 0);
    }
};
TEST_CLASS(LineupRulesTest);
#include "LineupRulesTest.moc"
