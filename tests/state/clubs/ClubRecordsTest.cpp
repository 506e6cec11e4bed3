/*
 * Checks club records and bot identities as plain data, with no game or main loop. Clubs,
 * summaries and statistics are filled by hand, then copied, summed or ranked. The looks of a bot
 * are compared with written-out values, so a changed formula shows up as a failure.
 */
#include "clubs/BotIdentities.h"
#include "clubs/ClubData.h"
#include "clubs/CompetitionStatistics.h"
#include "random.h"
#include "testing.h"

class ClubRecordsTest : public QObject {
    Q_OBJECT

private slots:
    void aFixtureKeepsItsFirstDate() {
        ClubData club;
        const Moment day = FromUnixSeconds(1798000000);
        club.AddFixture(1, day);
        // The fixture 1 is already there, so this later date is ignored. A fixture's key is its
        // date and its value the id, both in the order of adding.
        club.AddFixture(1, day + std::chrono::hours(1));
        club.AddFixture(2, day);
        QCOMPARE(club.Fixtures.Values(), std::vector({1, 2}));
        QCOMPARE(Moment(*club.Fixtures.Keys()[0]), day);
    }
    void aCopySharesNothing() {
        ClubData club;
        club.UserID = "me";
        club.ManagerName = "Ann";
        club.AddPlayer(1);
        club.AddFixture(1, noMoment);
        club.Squad = std::make_shared<Squad>();
        club.Squad.Get()->Formation = "4-4-2";
        club.ClubSummary.DomesticLeague = std::make_shared<CompetitionSummary>();
        club.ClubSponsors.Add(1, std::make_shared<ClubSponsorData>());
        // Copy() takes the user, the squad and the summary, the last two as new objects, but
        // leaves out the manager's name, the fixtures and the sponsors.
        const auto copy = club.Copy();
        copy->AddPlayer(2);
        copy->Squad.Get()->Formation = "3-5-2";
        copy->ClubSummary.DomesticLeague.Get()->GamesWon = 3;
        QVERIFY(!club.HasPlayer(2));
        QCOMPARE(club.Squad.Get()->Formation.Get(), "4-4-2");
        QCOMPARE(club.ClubSummary.OverallWins(), 0);
        QCOMPARE(copy->UserID.Get(), "me");
        QVERIFY(copy->ManagerName.Get().isEmpty() && copy->Fixtures.IsEmpty() && copy->ClubSponsors.IsEmpty());
        // A deep clone does keep the fixtures. Their dates are held by pointer, so the clone needs
        // its own, or the change below would reach it.
        const auto clone = DeepClone(club);
        club.Fixtures.Keys()[0]->DateTime = FromUnixSeconds(1);
        QCOMPARE(Moment(*clone.Fixtures.Keys()[0]), noMoment);
    }
    void aLineupIsValidUntilACheckFindsAFault() {
        ClubData club;
        QVERIFY(!club.IsLineupValid());
        club.Squad = std::make_shared<Squad>();
        club.Squad.Get()->Validation.duplicatePlayerIDs = {1};
        QVERIFY(!club.IsLineupValid());
        // Validity rests on the recorded faults alone: once they are cleared, even this squad
        // without players counts as valid.
        club.ClearValidationCache();
        QVERIFY(club.IsLineupValid());
    }
    void seasonAndCompetitions() {
        ClubData club;
        QVERIFY(!club.HasCompetitions() && !club.HasClubsSeasonEnded() && !club.HasUserEndOfSeasonModalFinished());
        club.competitions.DomesticLeague.LeagueID = 4;
        // An ID of 0 means not taking part. The domestic cup prints it as a number, the champions
        // cup as words.
        QCOMPARE(club.competitions.ToString(), "League: 4, DomesticCup: 0, ChampionsCup: No in competition.");
        club.competitions.ChampionsCup.ChampionsCupID = 9;
        QVERIFY(club.HasCompetitions() && club.competitions.ToString().endsWith("ChampionsCup: 9"));
    }
    void winsAreCountedOverAllCompetitions() {
        ClubSummary summary;
        // With no games played the percentage is 0 instead of a division by zero.
        QCOMPARE(summary.OverallWinPercentage(), 0.f);
        const auto league = std::make_shared<CompetitionSummary>(), cup = std::make_shared<CompetitionSummary>();
        league->GamesWon = 6;
        league->GamesPlayed = 8;
        cup->GamesWon = 1;
        cup->GamesPlayed = 2;
        summary.DomesticLeague = league;
        summary.DomesticCup = cup;
        QCOMPARE(summary.OverallWins(), 7);
        // Wins and games are summed before dividing: (6 + 1) / (8 + 2) is 70 %, while the mean of
        // 75 % and 50 % would be 62.5 %.
        QCOMPARE(summary.OverallWinPercentage(), 70.f);
    }
    void fiveLeadACompetition() {
        CompetitionStatistics statistics;
        const auto leaders = [&] {
            std::vector<std::pair<int, float>> found;
            for (const auto& entry : statistics.MostGoals) found.emplace_back(entry->PlayerId, entry->Amount);
            return found;
        };
        int id = 0;
        for (const float goals : {3, 1, 4, 1, 5})
            statistics.AddGoalScorerStat(CompetitionStatistic::CreateStatistic(++id, goals));
        QCOMPARE(leaders()[1], std::pair(2, 1.f));  // as they came
        // A sixth entry gets the list sorted and cut to five. The players 2 and 5 both have 1
        // goal; the one who came first stays.
        statistics.AddGoalScorerStat(CompetitionStatistic::CreateStatistic(6, 9));
        const std::vector<std::pair<int, float>> best{{6, 9}, {5, 5}, {3, 4}, {1, 3}, {2, 1}};
        QCOMPARE(leaders(), best);
        QCOMPARE(CompetitionStatistics::CreateDummyStatistics(1).HighestRating[4]->Amount.Get(), 1.f);
    }
    void aBotLooksTheSameEverywhere() {
        const struct {
            int hash;
            const char *badge, *home, *away, *nationality;
            int capacity;
        } cases[] = {
            {7, "badge_default_4", "kit_default_3", "kit_default_4", "GER", 87000},
            {-7, "badge_default_4", "kit_default_3", "kit_default_2", "GER", 87000},
            {std::numeric_limits<int>::max(), "badge_default_4", "kit_default_3", "kit_default_4", "GER", 87000},
            {std::numeric_limits<int>::min(), "badge_default_5", "kit_default_4", "kit_default_3", "FRA", 99500}};
        for (const auto& bot : cases) {
            QCOMPARE(BotIdentities::GenerateBotBadge("", bot.hash), bot.badge);
            QCOMPARE(BotIdentities::GenerateBotKits("", bot.hash), BotIdentities::Kits(bot.home, bot.away));
            QCOMPARE(BotIdentities::GenerateNationality("", bot.hash), bot.nationality);
            QCOMPARE(BotIdentities::GenerateStadiumCapacity("", bot.hash), bot.capacity);
        }
        // The generator's first two draws from the seed 0 are 0.726 and 0.817.
        QCOMPARE(BotIdentities::GenerateBotManagerName("", 0), "Wooden Pirate42");
        // Here only the shape of the name is checked: extreme and negative hashes must still give
        // two words.
        for (const int hash : {std::numeric_limits<int>::min(), std::numeric_limits<int>::max(), -1})
            QVERIFY(BotIdentities::GenerateBotManagerName("", hash).contains(' '));
    }
    void aBotsIdGivesItsHash() {
        const QString id = "00000001-0002-0003-0405-060708090A0b";
        // The hash equals the XOR of the GUID's four 32-bit parts in little-endian memory order:
        // 0x00000001 ^ 0x00030002 ^ 0x07060504 ^ 0x0b0a0908 = 0x0c0f0c0f. Braces, missing hyphens
        // and the case of the digits make no difference.
        QCOMPARE(GuidHash(id), 0x0c0f0c0f);
        QCOMPARE(GuidHash("{" + QString(id).remove('-') + "}"), 0x0c0f0c0f);
        QCOMPARE(BotIdentities::GenerateBotName(id), BotIdentities::GenerateBotName("", 0x0c0f0c0f));
        ClubData unknown;  // it came without a hash
        unknown.ClubID = id;
        QCOMPARE(BotIdentities::GenerateBotManagerName(unknown), BotIdentities::GenerateBotManagerName(id));
        // Nothing, a plain word, a GUID one digit short and one with a "g" in it: none of them
        // gets a hash, they throw.
        for (const char* text :
             {"", "me", "00000001-0002-0003-0405-060708090a0", "0000000g-0002-0003-0405-060708090a0b"})
            QVERIFY_THROWS_EXCEPTION(std::invalid_argument, GuidHash(text));
    }
};
TEST_CLASS(ClubRecordsTest);
#include "ClubRecordsTest.moc"
