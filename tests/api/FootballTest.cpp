/*
 * Leads a manager through founding a club, its line-up, the leagues and cups, the care of players
 * and the choice of data packs, with the real services talking to a local game server. Each test
 * builds its own Manager or SignedIn player, and ids found by one call feed the next. Where a
 * state would take days of play to reach, the test writes it straight into the world's database
 * through server.Change or switches a feature. Refusals are told apart by the type of their
 * exception, which IsRefused checks.
 */
#include "Manager.h"
#include "datapacks/DataPackService.h"
#include "world/World.h"

using namespace ServerTypes;

// A manager's road through the football world of a real game server.
class FootballTest : public QObject {
    Q_OBJECT

private slots:
    void foundAClub() {
        const LogRecorder log;
        Manager ada;
        const QString me = ada.User();
        // The user's id serves as the club's id too, which is why it can be asked for before the
        // club exists.
        QVERIFY(ada.IsRefused<NotFoundException>(ada.clubs.GetClubByID(me)));
        // Written out instead of using IsRefused, because the test has to look into the exception
        // for the field that was wrong.
        try {
            ada.Found("");
            QFAIL("a club without a name was founded");
        } catch (const InvalidRequestException& refusal) {
            QVERIFY(refusal.validationErrors.contains("name"));
        }
        QCOMPARE(ada.Found("Hollin Ferry").name, "Hollin Ferry");
        // Founding a club doesn't give it a squad yet. InitialiseSquad has to come first, and the
        // same question is answered after it.
        QVERIFY(ada.IsRefused<NotFoundException>(ada.clubs.GetSquad(me, false)));
        ada.Wait(ada.clubs.InitialiseSquad(me));
        QCOMPARE(ada.Wait(ada.clubs.GetSquad(me, false)).Lineup.size(), 16u);

        ada.Wait(ada.clubs.SaveName("Ferry Town"));
        ada.Wait(ada.clubs.SaveStadium(me, {"The Landing", "#ff0000"}));
        const auto club = ada.Wait(ada.clubs.GetUsersClubs(me)).at(0).Club.value();
        QCOMPARE(club.name, "Ferry Town");
        QCOMPARE(club.stadium.name, "The Landing");
        // Saving the name and the stadium must leave the badge from the founding alone.
        QCOMPARE(club.badge.Symbol, "badge_default_1");

        ada.Wait(ada.clubs.DeleteUsersClubs(me));
        QVERIFY(log.Has("All users clubs deleted via API, and locally."));
        QVERIFY(ada.Wait(ada.clubs.GetUsersClubs(me)).empty());
    }

    void saveALineUp() {
        Manager ada;
        const QString me = ada.Found("Hollin Ferry").clubId;
        SquadV2 squad = ada.Wait(ada.clubs.InitialiseSquad(me));
        // Changes a man of the first eleven for one from beyond it, so that the order of the
        // line-up is tested along with the formation.
        std::swap(squad.Lineup[1], squad.Lineup[12]);
        squad.Formation = "3-5-2";
        // Only the part that SquadV2Base holds is compared. What SquadV2 adds to it plays no role
        // here.
        QCOMPARE(ToJsonText(ada.Wait(ada.clubs.Save(me, squad))), ToJsonText<SquadV2Base>(squad));
        QCOMPARE(ada.Wait(ada.clubs.GetSquad(me, true)).Formation, "3-5-2");

        // Neither another club's players nor another club.
        const auto next = ada.Wait(ada.fixtures.GetClubsNextFixture(me, 1)).value();
        // The club may play at home or away, so the rival is whichever side has another id.
        const QString rival = next.HomeTeam->clubId == me ? next.AwayTeam->clubId : next.HomeTeam->clubId;
        const auto theirs = ada.Wait(ada.clubs.GetSquad(rival, false));
        QVERIFY(ada.IsRefused<ForbiddenException>(ada.clubs.Save(rival, theirs)));
        squad.Lineup[3] = theirs.Lineup[3];
        QVERIFY(ada.IsRefused<InvalidRequestException>(ada.clubs.Save(me, squad)));
        // A refused save must leave nothing behind, so the rival's player must not be in slot 3.
        QVERIFY(ada.Wait(ada.clubs.GetSquad(me, false)).Lineup[3].PlayerInstanceId !=
                theirs.Lineup[3].PlayerInstanceId);
    }

    void lookAround() {
        Manager ada;
        const QString me = ada.Found("Hollin Ferry").clubId;
        // The place in the world brings the ids of league, season and world that the calls below
        // are built on.
        const auto place = ada.Wait(ada.world.JoinCoreGameWorld(me)).value();
        QCOMPARE(ada.Wait(ada.world.GetClubGameWorld(me)).value().LeagueId, place.LeagueId);
        QCOMPARE(ada.Wait(ada.world.GetSeason(place.SeasonId)).value().SeasonNumber, place.Season.SeasonNumber);
        QCOMPARE(ada.Wait(ada.world.GetGameWorldSeasons(QString::number(place.GameworldId))).size(), 1u);

        const auto table = ada.Wait(ada.leagues.GetLeagueStandings(place.LeagueId));
        QCOMPARE(table.size(), 16u);
        std::vector<QString> ids;
        for (const auto& row : table) ids.push_back(row.Club.ClubId);
        QVERIFY(std::ranges::count(ids, me) == 1);
        const auto clubs = ada.Wait(ada.clubs.GetBulkClubs(ids));
        // Compares the ids one by one as well as the length, so the clubs must come back complete
        // and in the order asked for.
        QVERIFY(std::ranges::equal(clubs, ids, {}, &Club::clubUuid));

        const auto own = ada.Wait(ada.fixtures.GetClubFixtures(me, place.GameworldId, place.SeasonId));
        // With 16 clubs in the league there are 15 others to meet, and further matches may come on
        // top.
        QVERIFY(own.size() >= 15);
        // Sixteen clubs make 8 matches a round, and 15 rounds make 120, which is each pair once:
        // 16 * 15 / 2.
        QCOMPARE(ada.Wait(ada.leagues.GetLeagueFixtures(place.LeagueId)).size(), 15 * 8u);
        // Asked for out of order on purpose: a sorted answer would put own[1] first.
        const auto some = ada.Wait(ada.fixtures.GetBulkFixtures({own[3].ID, own[1].ID}));
        QCOMPARE(some.at(0).ID, own[3].ID);
        const auto near = ada.Wait(ada.fixtures.GetClubsNextAndPreviousFixtures(me)).value();
        // Nothing has been played yet, so the first fixture is the next one and there is none
        // before it.
        QCOMPARE(near.Next.value().ID, own[0].ID);
        QVERIFY(!near.Previous && !ada.Wait(ada.fixtures.GetClubsPreviousFixture(me, 0)));

        const auto played = ada.Wait(ada.world.GetClubCompetitions(me)).value();
        const auto ladder = ada.Wait(ada.world.GetCupLadder(played.domesticCup.value().CupId)).value();
        QCOMPARE(ladder.TeamCount, 32);
        const auto top = ada.Wait(ada.world.GetTopChampionsCup()).value().topChampionsCup.value();
        QCOMPARE(ada.Wait(ada.world.GetChampionsCupGroups(top.championsCupId)).value().groups.size(), 8u);
        QVERIFY(!ada.Wait(ada.world.GetCupLadder(top.knockoutId)));  // undrawn
        QVERIFY(ada.Wait(ada.world.GetCupStats(played.domesticCup->CupId)).value().Goals.empty());

        const auto squad = ada.Wait(ada.players.GetClubsPlayers(me, true)).value();
        QVERIFY(squad.size() >= 22 && squad.size() <= 26);
        const auto& keeper = squad[0];
        QCOMPARE(ada.Wait(ada.players.GetPlayer(keeper.PlayerInstanceId, "vanilla", false)).value().Surname,
                 keeper.Surname);
        // The keeper is asked for second and has to come second, although he leads the squad.
        const auto bulk = ada.Wait(ada.players.GetBulkPlayers({squad[2].PlayerInstanceId, keeper.PlayerInstanceId}));
        QCOMPARE(bulk.at(1).Forename, keeper.Forename);
        QCOMPARE(ada.Wait(ada.players.GetPlayerTemplate({{keeper.PlayerDataId, keeper.InceptionType}})).at(0).Surname,
                 keeper.Surname);
        QVERIFY(ada.Wait(ada.players.GetPlayerInjuries(keeper.PlayerInstanceId)).empty());
        QVERIFY(ada.IsRefused<NotFoundException>(ada.players.GetPlayer(-1, "vanilla", false)));
    }

    void lookAfterPlayers() {
        Manager ada;
        const QString me = ada.Found("Hollin Ferry").clubId;
        const auto squad = ada.Wait(ada.players.GetClubsPlayers(me, true)).value();
        const int hero = squad[0].PlayerInstanceId, veteran = squad[1].PlayerInstanceId;
        // Sets the stage for all that follows: a morale with a fraction, a wallet with just 2
        // boosts, a contract with two days left and a player due to retire now.
        ada.server.Change([&](World& world) {
            world.db.Run("UPDATE players SET morale = 49.6 WHERE id = ?", hero);
            world.db.Run("UPDATE wallet SET amount = 2 WHERE currency = 'boost_minor'");
            world.db.Run("UPDATE players SET leaves = ? WHERE id = ?", world.now + std::chrono::days(2), hero);
            world.db.Run("UPDATE players SET retires = ? WHERE id = ?", world.now, veteran);
        });
        QCOMPARE(ada.Wait(ada.players.ApplyMoraleBoost(hero, 2)).State.value().Morale, 70);
        // The wallet was set to 2, so 100 can't be paid whatever the first boost has cost.
        QCOMPARE(FailureOf(ada.loop, ada.players.ApplyMoraleBoost(hero, 100)), "insufficient currency");
        // With this feature on, morale can be reset and boosted although the wallet could hardly
        // pay for it.
        ada.server.SetFeature("DebugTabsEnabled", true);
        ada.Wait(ada.clubs.ResetAllMorale(me));
        ada.Wait(ada.players.ApplyMoraleBoostPlayers({hero, veteran}));  // costs nothing any more
        QCOMPARE(ada.Wait(ada.players.GetPlayer(hero, "vanilla", true)).value().Morale, 100);

        // Off again, because AgeRoster must be refused further down while the feature is off.
        ada.server.SetFeature("DebugTabsEnabled", false);

        const auto offer = ada.Wait(ada.players.PreviewContract(hero));
        // The renewal must keep to the wages of the preview. After it the contract can't be made
        // to expire any more.
        QCOMPARE(ada.Wait(ada.players.RenewContract(hero)).Wages, offer.Wages);
        QVERIFY(ada.IsRefused<InvalidRequestException>(ada.players.ExpirePlayerContract(hero)));
        ada.Wait(ada.players.RetirePlayer(veteran));
        ada.Wait(ada.players.ResolveRetiredPlayers(me));
        const auto lineup = ada.Wait(ada.clubs.InitialiseSquad(me)).Lineup;
        // Skips the hero and the veteran and takes the first player outside the line-up. A new
        // club has at least 22 players, so 20 are left to look at, and 16 places in the line-up
        // can't use them all up: the search finds somebody.
        const auto spare = std::find_if(squad.begin() + 2, squad.end(), [&](const auto& player) {
            return !std::ranges::count(lineup, player.PlayerInstanceId, &LineupPlayer::PlayerInstanceId);
        });
        QVERIFY(ada.Wait(ada.players.SellPlayer(spare->PlayerInstanceId)));
        QVERIFY(ada.IsRefused<ForbiddenException>(ada.players.AgeRoster(me)));
        ada.server.SetFeature("DebugTabsEnabled", true);
        ada.Wait(ada.players.AgeRoster(me));
        const auto later = ada.Wait(ada.players.GetClubsPlayers(me, true)).value();
        // The hero still leads the list, which he does only because his contract was renewed.
        QCOMPARE(later.at(0).Age, squad[0].Age + 1);
        // Two are gone: the veteran retired and the spare player was sold.
        QCOMPARE(later.size(), squad.size() - 2);
    }

    void closeTheGameDuringACall_data() {
        QTest::addColumn<int>("frames");
        for (const int frames : {0, 2, 20}) QTest::addRow("after %d frames", frames) << frames;
    }
    void closeTheGameDuringACall() {
        QFETCH(int, frames);
        // Stands outside the inner block, so it still records what is logged while the Manager is
        // torn down.
        const LogRecorder log;
        {
            Manager ada;
            const QString me = ada.User();
            // Found would wait for the answer. These calls are detached instead, so they may still
            // be under way when the block ends.
            ada.clubs.Register(me, "Hollin Ferry", {}, {}, {}, {}).Detach();
            ada.clubs.InitialiseSquad(me).Detach();
            ada.fixtures.GetMatchByID(1).Detach();
            ada.Get<IDataPackService>().GetDataPack(0).Detach();
            ada.players.GetClubsPlayers(me, true).Detach();
            ada.players.SellPlayer(1).Detach();
            // Counts down once per check: 0 passes at the first, 2 at the third. Then the block
            // ends and takes the services with it.
            QVERIFY(WaitUntil(ada.loop, [&] { return frames-- == 0; }));
        }
        // What was closed has not failed.
        QVERIFY(!log.Has("Cancelled"));
    }

    void chooseADataPack() {
        SignedIn player;
        auto& packs = player.Get<IDataPackService>();
        const auto all = player.Wait(packs.GetDataPack(0)).value();
        QCOMPARE(all.total, 3);
        // The number is an offset and not a page: starting at 1, the first pack is the second of
        // the whole list.
        QCOMPARE(player.Wait(packs.GetDataPack(1)).value().datapacks.at(0).PackID, all.datapacks.at(1).PackID);
        QCOMPARE(player.Wait(packs.SearchForDataPack("nicknames", 0)).value().total, 1);
        QVERIFY(player.Wait(packs.UploadDataPack("https://packs.example/mine.json", "Mine")));
        // A text that is no web address gives false and not an exception.
        QVERIFY(!player.Wait(packs.UploadDataPack("mine", "Mine")));
        // Only the next request for data packs is turned away, and the service must make an empty
        // result of it.
        player.server.RefuseNext(503, "closed", "datapacks");
        QVERIFY(!player.Wait(packs.GetDataPack(0)));
    }
};
TEST_CLASS(FootballTest);
#include "FootballTest.moc"
