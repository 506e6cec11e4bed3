/*
 * Checks how clubs are looked up and changed through their state. A test makes its own ground,
 * whose club and squad are the very objects the state holds, so a change made on either side is
 * seen on the other. Some misuse is only logged and answered with -1 or something empty, while
 * selling a player and asking for a player's usage throw. The log recorder is made before the
 * ground where a test reads the log.
 */
#include "clubs/ClubState.h"

#include "clubs/ClubDataGenerator.h"
#include "progress/SponsorState.h"
#include "testing.h"

using Helpers::TacticsUsage;

namespace {

// The club "home" with a full line-up of the players 100 to 115, listed from the last slot to the first, and the
// reserves 1 and 2.
struct Ground {
    // The order of these members matters: the state is built on the clock, and the club comes out
    // of the state.
    SetClock clock{FromUnixSeconds(1798000000)};
    ClubState state{clock};
    // With true a missing club is created; without it the lookup of an unknown id gives null.
    std::shared_ptr<ClubData> club = state.GetClubByID("home", true);
    std::shared_ptr<Squad> squad = std::make_shared<Squad>();

    Ground() {
        for (int slot = 15; slot >= 0; --slot) {
            // Index 0 of the list holds slot 15 and index 15 holds slot 0, so code that took the
            // index for the slot would fail these tests.
            squad->Lineup.Add(std::make_shared<LineupPlayer>(LineupPlayer{100 + slot, slot}));
            club->AddPlayer(100 + slot);
        }
        club->AddPlayer(1);
        club->AddPlayer(2);
        state.SetSquad(squad, "home");
    }
    // Both ends are included: 100 to 110 gives eleven ids. If first is greater than last, the
    // result is empty.
    std::vector<int> Players(int first, int last) const {
        std::vector<int> ids;
        for (int id = first; id <= last; ++id) ids.push_back(id);
        return ids;
    }
    // An empty text means that the work succeeded. Only runtime errors are caught; another
    // exception goes on to the test.
    QString FailureOf(const std::function<void()>& work) const {
        try {
            work();
        } catch (const std::runtime_error& failure) {
            return failure.what();
        }
        return {};
    }
};

}  // namespace

class ClubStateTest : public QObject {
    Q_OBJECT

private slots:
    void clubsAreFiledByTheirIds() {
        Ground ground;
        auto& state = ground.state;
        QCOMPARE(state.GetClubByID("home", true), ground.club);
        QVERIFY(!state.GetClubByID("away") && !state.UserHasClubs("away"));
        const auto other = ClubState::CreateEmpty("home", true);
        // The id "home" is taken already, so this club replaces the one of the ground.
        state.AddClub(other);
        QCOMPARE(state.GetClubByUserID("home"), other);
        state.UpdateClubCosmetics("home", "Larks", "Ann", "badge", "kit1", "kit2");
        QCOMPARE(other->StadiumName.Get(), "Larks's Stadium");
        QVERIFY(!other->IsBot);
        state.RemoveClubsByUserID("home");
        QVERIFY(!state.HasClub("home"));
    }
    void theLineupIsReadBySlots() {
        Ground ground;
        const auto& state = ground.state;
        // Slots 0 to 10 are the starting players and 11 to 15 the substitutes, both sorted by
        // slot. GetPlayerIDs() keeps the order of adding instead, so 115 comes first.
        QCOMPARE(ground.club->GetStartingPlayerIDs(), ground.Players(100, 110));
        QCOMPARE(ground.club->GetSubsPlayerIDs(), ground.Players(111, 115));
        QCOMPARE(state.GetLineupPlayerIDs("home"), ground.Players(100, 115));
        QCOMPARE(state.GetPlayerIDs("home").front(), 115);
        // The player 2 is now listed twice. The reserves name him once, while GetAllSquadPlayers()
        // keeps both entries.
        ground.club->AddPlayer(2);
        QCOMPARE(ground.club->GetReservesPlayerIDs(), std::vector({1, 2}));
        QCOMPARE(state.GetAllSquadPlayers("home"), std::vector({1, 2, 2}));
        QCOMPARE(state.GetTacticsUsageForPlayer("home", 100), TacticsUsage::LINEUP);
        QCOMPARE(state.GetTacticsUsageForPlayer("home", 111), TacticsUsage::SUB);
        QCOMPARE(state.GetTacticsUsageForPlayer("home", 1), TacticsUsage::SQUAD);
        QCOMPARE(ground.FailureOf([&] { state.GetTacticsUsageForPlayer("home", 7); }),
                 "Club home does not have player 7");
        QCOMPARE(ground.FailureOf([&] { state.GetTacticsUsageForPlayer("away", 7); }), "Club away does not exist");
    }
    void aShortLineupGivesWhatItHas() {
        Ground ground;
        // Removing from the front takes the slots 15 to 12 away, which leaves the eleven starting
        // players and one substitute.
        auto& lineup = ground.squad->Lineup;
        while (lineup.Count() > 12) lineup.RemoveAt(0);
        QCOMPARE(ground.club->GetStartingPlayerIDs().size(), 11u);
        QCOMPARE(ground.club->GetSubsPlayerIDs(), std::vector({111}));
        lineup.Clear();
        QVERIFY(ground.club->GetStartingPlayerIDs().empty() && ground.club->GetSubsPlayerIDs().empty());
    }
    void playersChangeTheirSlots() {
        const LogRecorder log;
        Ground ground;
        auto& state = ground.state;
        // The arguments are two pairs of a slot and the player now in it; afterwards 111 is in
        // slot 0 and 100 in slot 11.
        state.SwapPlayersInLineUp("home", 0, 100, 11, 111);
        QCOMPARE(state.GetPlayerAtLineupIndex("home", 0), 111);
        QCOMPARE(state.GetPlayerLineupIndex("home", 100), 11);
        QCOMPARE(log.Count(LogLevel::Error), 0);
        // Half of a swap with a slot that doesn't exist still happens.
        state.SwapPlayersInLineUp("home", 0, 111, 16, 1);
        QVERIFY(log.Has("Lineup index '16' not supported."));
        QCOMPARE(state.GetPlayerIdByLineUpIndex("home", 0), 1);
        // The entry at index 0 was in slot 15. Moving it to slot 3 leaves nobody in 15, so the
        // lookup logs and gives -1.
        ground.squad->Lineup[0]->Position = 3;
        QCOMPARE(state.GetPlayerIdByLineUpIndex("home", 15), -1);
        QVERIFY(log.Has("Can't find player for position 15"));
        QCOMPARE(state.GetPlayerLineupIndex("home", -1), -1);
        QVERIFY(log.Has("PlayerID is null or empty"));
    }
    void rolesAndInstructionsAreKept() {
        const LogRecorder log;
        Ground ground;
        auto& state = ground.state;
        QCOMPARE(state.GetRolePlayer("home", TacticsInstructionRole::CORNER_RIGHT), -1);
        // A different player for each role would reveal two roles sharing a field: the captain,
        // for one, is 100 + 1 = 101.
        for (const auto role : EnumValues<TacticsInstructionRole>()) state.SetRole("home", role, 100 + int(role));
        for (const auto role : EnumValues<TacticsInstructionRole>())
            QCOMPARE(state.GetRolePlayer("home", role), role == TacticsInstructionRole::NONE ? -1 : 100 + int(role));
        // NONE is logged once on setting and once on reading.
        QCOMPARE(log.Count("Role not found. NONE"), 2);
        QVERIFY(ground.squad->IsCaptain(101));

        // The name of the type serves as its value, so a value stored under the wrong type would
        // show.
        for (const auto type : EnumValues<TacticsInstructionType>()) state.SetInstruction("home", type, EnumName(type));
        for (const auto type : EnumValues<TacticsInstructionType>())
            QCOMPARE(state.GetInstruction("home", type), EnumName(type));
        QCOMPARE(ground.squad->Tactics.Get().PassingStyle, "passingStyle");
        // A type outside the known ones isn't stored; the message gives the value that was lost.
        state.SetInstruction("home", TacticsInstructionType(6), "high");
        QVERIFY(log.Has("Instruction not found. high"));
    }
    void onlyReservesAreSold() {
        const LogRecorder log;
        Ground ground;
        const auto sell = [&](const QString& club, int player) {
            return ground.FailureOf([&] { ground.state.RemovePlayerFromClub(club, player); });
        };
        QCOMPARE(sell("home", 111), "Attempting to sell a lineup player");
        QCOMPARE(sell("home", 7), "Attempting to sell a player that is not in AllPlayers");
        QCOMPARE(sell("away", 1), "Squad, lineup or all players are null, selling can't continue");
        // Removing a line-up player straight from the club does nothing either: there are still 16
        // + 2 = 18 players.
        ground.club->RemovePlayer(111);
        QCOMPARE(ground.club->AllPlayers.Count(), 18);
        QCOMPARE(sell("home", 1), "");
        QVERIFY(!ground.club->HasPlayer(1));
        QVERIFY(log.Has("Sold Player: 1 from Club: home"));
    }
    void whatNobodyKnowsIsLogged() {
        const LogRecorder log;
        Ground ground;
        auto& state = ground.state;
        state.GetClubByID("new", true);
        // Two ways to have no squad: "away" is no club at all, while "new" is a club that hasn't
        // got one yet.
        for (const char* club : {"away", "new"}) {
            state.SetFormation(club, "4-4-2");
            state.SetPlayerLineUpPosition(club, 0, 1);
            state.SetRole(club, TacticsInstructionRole::CAPTAIN, 1);
            QCOMPARE(state.GetFormation(club), "");
            QCOMPARE(state.GetPlayerIdByLineUpIndex(club, 0), -1);
            QVERIFY(state.GetLineupPlayerIDs(club).empty() && !state.GetSquads(club));
        }
        state.SetSquad(ground.squad, "away");
        state.SignSponsor("away", nullptr, 1);
        state.AddFixtureID("away", 1, ground.clock.now);
        // There were 17 calls, seven for each club and three after them, so at least five log no
        // error. The count covers errors only.
        QCOMPARE(log.Count(LogLevel::Error), 12);
        // Setting a squad, a sponsor or a fixture doesn't create the club.
        QVERIFY(!state.HasClub("away"));
    }
    void ratingsOfZeroAreNoRatings() {
        Ground ground;
        ground.club->Statistics.ForwardAverageRating = 55;
        // The third number belongs to the forwards. Being 0 it is skipped, and their earlier 55
        // stays.
        ground.squad->AvgRating = {60, 61, 0, 62};
        ground.state.SetRating(*ground.squad, "home");
        QCOMPARE(ground.club->Statistics.ForwardAverageRating.Get(), 55.f);
        QCOMPARE(ground.club->Statistics.DefenseAverageRating.Get(), 60.f);
        QCOMPARE(ground.club->Statistics.TeamAverageRating.Get(), 62.f);
    }
    void sponsorsComeAndGo() {
        const LogRecorder log;
        Ground ground;
        const auto offer = std::make_shared<SponsorData>();
        offer->ID = 4;
        offer->SeasonDuration = 30;
        // Removing from a place that was never filled adds no entry.
        ground.state.RemoveSponsor("home", 2);
        QVERIFY(ground.club->ClubSponsors.IsEmpty());
        ground.state.SignSponsor("home", offer, 2);
        QCOMPARE(ground.club->ClubSponsors[2]->SponsorDuration.Get(), 30);
        QCOMPARE(ground.club->ClubSponsors[2]->CreatedAt.Get(), ground.clock.now);
        // After a signing, the entry stays when the sponsor goes, and its SponsorID becomes -1.
        // Code that counts sponsors has to look at the ID too.
        ground.state.RemoveSponsor("home", 2);
        QCOMPARE(ground.club->ClubSponsors.Count(), 1);
        QCOMPARE(ground.club->ClubSponsors[2]->SponsorID.Get(), -1);
    }
    void sampleClubsAreWhole() {
        const LogRecorder log;
        Ground ground;
        RandomSource random(1);
        ClubDataGenerator generator(random, ground.clock);
        ground.state.CreateRandomData10(generator);
        QCOMPARE(ground.state.GetData().Clubs.Count(), 10);
        const auto club = ground.state.GetClubByID("9");
        QCOMPARE(club->AllPlayers.Count(), 30);
        QCOMPARE(club->GetSubsPlayerIDs().size(), 5u);
        QVERIFY(club->HasCompetitions() && club->competitions.IsInChampionsCup());
        const auto copy = ground.state.GetDataAsClone();
        // The clone is compared as text from before and after a change to the live club, so a
        // shared line-up entry would show.
        const QByteArray before = ToJsonText(copy);
        club->Squad.Get()->Lineup[0]->PlayerInstanceId = 1;
        QCOMPARE(ToJsonText(copy), before);
        // Ten ids can't fill 16 slots. They take the first ten entries in order, so index 9 has
        // player 10, and the line-up is still made up to 16.
        const auto lineup = generator.CreateRandomLineup(ground.Players(1, 10));
        QVERIFY(log.Has("playerIds passed in, but not enough players to lineup generation, need 16."));
        QCOMPARE(lineup[9]->PlayerInstanceId.Get(), 10);
        QCOMPARE(lineup.Count(), 16);
    }
};
TEST_CLASS(ClubStateTest);
#include "ClubStateTest.moc"
