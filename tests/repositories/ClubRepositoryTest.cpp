/*
 * Plays the work on a club against a test server: a test builds a Career, mostly founds a club in
 * it, drives ada.clubs and compares the local state with what the server took. An edit of the
 * squad shows locally at once, while its task tells later how the server answered; a refusal fails
 * that task and undoes the edit. Refusals and delays are armed on ada.server before the call they
 * are meant to hit. Restarting and loading again separates what was stored from what was merely
 * remembered.
 */
#include "Career.h"
#include "clubs/ClubDataMappers.h"
#include "finances/IFinancesRepository.h"
#include "helpers/Helpers.h"
#include "http/WebRequest.h"
#include "world/World.h"

using Helpers::TacticsUsage;
using Role = TacticsInstructionRole;

class ClubRepositoryTest : public QObject {
    Q_OBJECT

    static Squad& SquadOf(Career& ada) { return *ada.clubs.GetUsersClub()->Squad.Get(); }
    // Goes through the server mapper, so one comparison of texts covers whatever that mapper
    // writes of the squad.
    static QString Edited(Career& ada) { return ToJsonText(ServerSquadV2BaseDataMapper().Populate(SquadOf(ada))); }

private slots:
    void aSquadIsStillThereAfterARestart() {
        Career ada;
        QVERIFY(!ada.clubs.GetUsersClub());
        const auto founded = ada.Found("Hollin Ferry");
        QCOMPARE(founded, ada.clubs.GetUsersClub());
        QVERIFY(!ada.Get<ClubState>().GetData().Saving);
        // A copy: these IDs go on naming the players by their first places after the swaps below
        // have moved them.
        const auto before = SquadOf(ada).GetLineUpPlayerIDs();
        QCOMPARE(before.size(), 16u);

        // All of it shows at once, and travels in this order.
        ada.clubs.SetFormation("3-5-2").Detach();
        ada.clubs.SetInstruction(TacticsInstructionType::tempo, "fast").Detach();
        auto captain = ada.clubs.SetRole(Role::CAPTAIN, before[3]);
        // Places 3 and 12 change players. before[3] has just been made captain, so before[12] gets
        // both place 3 and the armband. The next swap touches places 4 and 5 and leaves that
        // alone.
        auto in = ada.clubs.SwapPlayersInLineUp(3, before[3], 12, before[12]);
        auto swap = ada.clubs.SwapPlayersInLineUp(4, before[4], 5, before[5]);
        QCOMPARE(SquadOf(ada).Formation.Get(), "3-5-2");
        QCOMPARE(SquadOf(ada).GetPlayerAt(3), before[12]);
        QCOMPARE(SquadOf(ada).Roles.Captain.Get(), before[12]);  // who comes takes over
        // The two detached edits have no task left to wait for. They were made first and edits
        // travel in order, so waiting for these three covers them too.
        ada.Wait(All(captain, in, swap));
        const QString edited = Edited(ada);

        ada.Restart();
        // Edited dereferences the user's club and then its squad, so both have to be loaded again,
        // in this order, before it is called.
        ada.Wait(ada.clubs.Get(ada.User()));
        ada.Wait(ada.clubs.GetSquad(ada.User(), true));
        QCOMPARE(Edited(ada), edited);
        WAIT_UNTIL(ada.loop, ada.clubs.GetUsersClub()->Name.Get() == "Hollin Ferry");
        QCOMPARE(ada.clubs.GetUsersClub()->StadiumName.Get(), "Hollin Ferry's Stadium");
        ada.Wait(ada.clubs.GetClubsPlayers(ada.User()));
        // 16 is the size of the line-up; a higher count shows that the reserves have come along as
        // well.
        QVERIFY(ada.clubs.GetUsersClub()->AllPlayers.Count() > 16);
    }

    void whatTheServerRefusesIsPutBack() {
        Career ada;
        ada.Found("Hollin Ferry");
        auto& squad = SquadOf(ada);
        const auto before = squad.GetLineUpPlayerIDs();
        // Both roles are settled with the server first, as the state to which the refused swap
        // must return. The captain stands at 2 and the penalty taker at 12, the very places that
        // are swapped below.
        ada.Wait(ada.clubs.SetRole(Role::CAPTAIN, before[2]));
        ada.Wait(ada.clubs.SetRole(Role::PEN_TAKER, before[12]));

        // The first of three is refused, while the others are under way.
        ada.server.RefuseNext(500, "out for lunch", "/squad");
        auto refused = ada.clubs.SwapPlayersInLineUp(2, before[2], 12, before[12]);
        auto accepted = ada.clubs.SetRole(Role::FK_LEFT, before[7]);
        auto alsoAccepted = ada.clubs.SwapPlayersInLineUp(8, before[8], 9, before[9]);
        // Read before the loop has run again: the swap already shows, and with it before[12] as
        // captain.
        QCOMPARE(squad.Roles.Captain.Get(), before[12]);
        QVERIFY(!FailureOf(ada.loop, refused).isEmpty());
        ada.Wait(All(accepted, alsoAccepted));
        // Undoing the first edit must not take the later ones with it. So the expected line-up is
        // the first one with 8 and 9 exchanged, 2 and 12 are back in their places, the armband is
        // back with before[2], and before[7] keeps the free kicks he got in between.
        auto expected = before;
        std::swap(expected[8], expected[9]);
        QCOMPARE(squad.GetLineUpPlayerIDs(), expected);
        QCOMPARE(squad.Roles.Captain.Get(), before[2]);
        QCOMPARE(squad.Roles.PenaltyTaker.Get(), before[12]);
        QCOMPARE(squad.Roles.FreeKicksLeft.Get(), before[7]);

        // An edit that nobody waits for, twice in a row: the last accepted one comes back, not the one in between.
        const QString formation = squad.Formation;
        ada.server.RefuseNext(500, "still out", "/squad");
        ada.clubs.SetFormation("4-4-4").Detach();
        ada.clubs.SetFormation("9-9-9").Detach();
        QCOMPARE(squad.Formation.Get(), "9-9-9");
        // 9-9-9 was set on top of 4-4-4. If an undo merely restored what its own edit had
        // replaced, 4-4-4 could be left standing, though the server has not accepted it.
        WAIT_UNTIL(ada.loop, squad.Formation.Get() == formation);
        ada.Wait(ada.clubs.GetSquad(ada.User(), false));
        QCOMPARE(squad.GetLineUpPlayerIDs(), expected);

        // It has taken this one, though its answer gets lost.
        ada.Get<WebRequestHooks>().timeout = std::chrono::seconds(3);
        // The minute of delay outlasts the timeout of three seconds, so the client gives up before
        // an answer comes. The task must finish without failing and the formation must stay: a
        // lost answer is no refusal.
        ada.server.DelayNext(std::chrono::minutes(1), "/squad");
        ada.Wait(ada.clubs.SetFormation("3-5-2"));
        QCOMPARE(squad.Formation.Get(), "3-5-2");
    }

    // No club is founded here. SetFormation and SetRole end quietly and log the reason, which
    // makes the count of 2; SwapWithSquadPlayer and GetSquad hand the reason to their caller as a
    // failure. None of them may leave Saving switched on.
    void editsNeedAClub() {
        const LogRecorder log;
        Career ada;
        ada.clubs.SetFormation("4-4-2").Detach();
        ada.Wait(ada.clubs.SetRole(Role::CAPTAIN, 42));
        QCOMPARE(log.Count("Club not found."), 2);
        QCOMPARE(FailureOf(ada.loop, ada.clubs.SwapWithSquadPlayer(3, 99)), "Club not found.");
        QCOMPARE(FailureOf(ada.loop, ada.clubs.GetSquad("nobody", false)), "Club not found. nobody");
        QVERIFY(!ada.Get<ClubState>().GetData().Saving);
        QVERIFY(FailureOf(ada.loop, ada.clubs.Get("")).startsWith("id"));
    }

    // Even when the line-up here isn't the server's.
    void aSoldPlayerIsGoneEverywhere() {
        Career ada;
        ada.Found("Hollin Ferry");
        const QString me = ada.User();
        ada.Wait(ada.clubs.GetClubsPlayers(me));
        const auto club = ada.clubs.GetUsersClub();
        const int starter = SquadOf(ada).GetPlayerAt(6);
        const auto reserves = club->GetReservesPlayerIDs();
        QVERIFY(ada.Wait(ada.clubs.SellPlayer(reserves.at(0))));
        QVERIFY(!club->HasPlayer(reserves[0]));
        // Written straight into the local squad, not swapped through ada.clubs, so the server
        // still counts him as a reserve and lets him go. Afterwards place 6 has to hold the
        // starter again, not a sold player.
        SquadOf(ada).SetPlayerAt(6, reserves.at(1));
        QVERIFY(ada.Wait(ada.clubs.SellPlayer(reserves[1])));
        QVERIFY(!club->HasPlayer(reserves[1]));
        QCOMPARE(SquadOf(ada).GetPlayerAt(6), starter);
        // He is in the line-up. The sale yields false instead of failing, and the club keeps him.
        QVERIFY(!ada.Wait(ada.clubs.SellPlayer(starter)));
        QVERIFY(club->HasPlayer(starter));
    }

    void aLeagueTakesOneRequestOfEachKind() {
        Career ada;
        ada.Found("Hollin Ferry");
        std::vector<QString> league;
        ada.server.Change([&](World& world) {
            // A club whose ID is no user's belongs to the computer. With the made-up ID added
            // below, the league has up to 16 clubs.
            for (const auto& [id] :
                 world.db.Rows<QString>("SELECT id FROM clubs WHERE id NOT IN (SELECT id FROM users) LIMIT 15"))
                league.push_back(id);
        });
        league.push_back(NewId());  // nobody knows this one
        QStringList requests;
        // Counting starts after the founding, so the list holds the requests of the bulk load and
        // of the lookups that follow. The subscription has to be kept in a variable for as long as
        // it should listen.
        const auto listening =
            ada.Get<WebRequestHooks>().OnPreRequest.Subscribe([&](const auto& request) { requests += request.Url; });
        ada.Wait(ada.clubs.GetBulkClubs(league, "Bot Team"));
        auto& clubs = ada.Get<ClubState>();
        QSet<QString> names;
        for (const auto& id : league) {
            QVERIFY(clubs.GetClubByID(id)->IsBot);
            names += ada.Wait(ada.clubs.GetName(id));
            ada.Wait(ada.clubs.GetBadge(id, [](const QString& badge) { QVERIFY(!badge.isEmpty()); }));
        }
        // A set drops repeated names, so more than 10 left means that the clubs don't simply share
        // the "Bot Team" passed above.
        QVERIFY(names.size() > 10);
        // One request has to do for the whole league: names and badges are then answered from what
        // it brought.
        QVERIFY2(requests.size() == 1, qPrintable(requests.join('\n')));
        const QString name = clubs.GetClubByID(league[3])->Name;
        ada.Restart();
        // Loaded alone this time, not in bulk, the club must still come out with the same name.
        ada.Wait(ada.clubs.Get(league[3]));
        QCOMPARE(clubs.GetClubByID(league[3])->Name.Get(), name);
    }

    // A lost request says nothing about who manages a club.
    void onlyAClubWithoutAnAccountIsTheComputers() {
        Career ada;
        ada.Found("Hollin Ferry");
        const QString rival = ada.User();
        // From here the current user is somebody else, which turns the club just founded into one
        // that has an account but isn't the user's own. The ID is set once more after the restart,
        // so that the loads below run under it.
        ada.users.GetCurrentUser()->userId = "somebody else";
        ada.Restart();
        ada.users.GetCurrentUser()->userId = "somebody else";
        auto& clubs = ada.Get<ClubState>();

        // Without an answer about the clubs there is nothing to file, so the rival must stay
        // unknown rather than be entered as a bot.
        ada.server.RefuseNext(500, "out", "/bulkClubs");
        ada.Wait(ada.clubs.GetBulkClubs({rival}, "Bot Team"));
        QVERIFY(!clubs.HasClub(rival));
        // Now the club arrives but its account doesn't. It is filed under some other name and not
        // marked as a bot; GetName asks again and gets the true one.
        ada.server.RefuseNext(500, "out", "/users");
        ada.Wait(ada.clubs.GetBulkClubs({rival}, "Bot Team"));
        const auto club = clubs.GetClubByID(rival);
        WAIT_UNTIL(ada.loop, !club->Name.Get().isEmpty());
        QVERIFY(!club->IsBot && club->Name.Get() != "Hollin Ferry");
        QCOMPARE(ada.Wait(ada.clubs.GetName(rival)), "Hollin Ferry");
        QVERIFY(!club->IsBot);

        // The manager may have been met before the club.
        clubs.ResetData();
        QVERIFY(ada.Wait(ada.clubs.Get(rival)));
        QCOMPARE(ada.Wait(ada.clubs.GetName(rival)), "Hollin Ferry");

        // He may rename it and change its shirt. It wears no other one while the server can't tell which.
        ada.server.Change([](World& world) { world.db.Run("UPDATE users SET club_name = 'Town', home_kit = 'new'"); });
        const auto renamed = ada.Wait(ada.clubs.Get(rival));
        WAIT_UNTIL(ada.loop, renamed->Name.Get() == "Town");
        // One refusal for each of the two calls below. The shirt known from the load before,
        // "new", must survive both.
        for (int i = 0; i < 2; ++i) ada.server.RefuseNext(500, "out", "/users");
        ada.Wait(ada.clubs.Get(rival));
        ada.Wait(ada.clubs.GetKits(rival, nullptr));
        QCOMPARE(renamed->HomeKitId.Get(), "new");
    }

    // Founding derives the stadium's name from the club's, as in "Hollin Ferry's Stadium". After
    // both have been saved separately, neither loading the club nor asking for its name may derive
    // it again.
    void aStadiumKeepsItsOwnName() {
        Career ada;
        const QString me = ada.User();
        const auto club = ada.Found("Hollin Ferry");
        ada.Wait(ada.clubs.SaveName(me, "Ferry Town"));
        ada.Wait(ada.clubs.SaveStadiumName(me, "The Landing"));
        ada.Wait(ada.clubs.Get(me));
        ada.Wait(ada.clubs.GetName(me));
        QCOMPARE(club->Name.Get(), "Ferry Town");
        QCOMPARE(club->StadiumName.Get(), "The Landing");
        // Whatever else is told of his club, the manager's own wears what he has chosen.
        ada.users.GetCurrentUser()->homeKitId = "kit_default_5";
        // Marked as a bot's on purpose: the kit must still come from the current user's homeKitId.
        club->IsBot = true;
        ada.Wait(ada.clubs.GetKits(me, nullptr));
        QCOMPARE(club->HomeKitId.Get(), "kit_default_5");
        club->IsBot = false;
        // The refused name has to make way for the last accepted one, and Saving has to end
        // although the save failed.
        ada.server.RefuseNext(500, "no paint left", "rpc_set_user_cosmetics");
        QVERIFY(!FailureOf(ada.loop, ada.clubs.SaveName(me, "Town Ferry")).isEmpty());
        QCOMPARE(club->Name.Get(), "Ferry Town");
        QVERIFY(!ada.Get<ClubState>().GetData().Saving);
    }

    void anAccountGoesOnlyWhenTheServerAgrees() {
        Career ada;
        ada.Found("Hollin Ferry");
        ada.server.RefuseNext(500, "not today", "/account");
        QVERIFY(!FailureOf(ada.loop, ada.clubs.DeleteUsersAndClubs()).isEmpty());
        QVERIFY(ada.clubs.GetUsersClub());
        ada.users.GetCurrentUser()->name = QString("Ada");
        // Gives the game finances and a wallet that it might want to fetch again while the account
        // goes. The log starts after these two calls, so that their own requests don't count in
        // the check below.
        ada.Wait(ada.Get<IFinancesRepository>().GetFinances());
        ada.Wait(ada.Get<IEconomySystem>().RefreshWallet());
        const LogRecorder log;
        ada.Wait(ada.clubs.DeleteUsersAndClubs());
        QVERIFY(!ada.clubs.GetUsersClub());
        QVERIFY(!log.Has("rpc_get_balance_sheet"));  // nobody can sign in for it any more
        QVERIFY(ada.users.HasUserId());
    }

    void summariesComeFromTheServer() {
        const LogRecorder log;
        Career ada;
        const auto club = ada.Found("Hollin Ferry");
        ada.Wait(ada.clubs.GetPerformanceSummary(ada.User()));
        ada.Wait(ada.clubs.GetClubsSeasonSummary(ada.User()));
        QVERIFY(club->ClubSummary.DomesticLeague.Get());
        QCOMPARE(club->ClubSeasonSummary.Count(), 1);
        // An unknown club is no failure here: the task finishes and leaves a line in the log.
        ada.Wait(ada.clubs.GetClubsSeasonSummary("nobody"));
        QVERIFY(log.Has("Club is null when fetching season summary"));
    }
};
TEST_CLASS(ClubRepositoryTest);
#include "ClubRepositoryTest.moc"
