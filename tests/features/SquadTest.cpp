/*
 * Walks through the squad screen as a manager would, pressing buttons in the window and comparing
 * what the table shows with the game's own state objects. A test begins with Open, which builds a
 * new game and waits until the screen is there; cleanup throws that game away. Pages, sheets and
 * server answers come over several turns of the main loop, so a step is usually followed by a wait
 * for something that only the finished step makes true. Where time or a match would have to pass,
 * the test changes the records and then publishes the message that makes the game look again.
 */
#include "GameAtHand.h"
#include "Table.h"
#include "clubs/ClubState.h"
#include "messages/TickMessages.h"
#include "parameters/SquadParams.h"
#include "pictures.h"
#include "players/PlayerState.h"
#include "season/Statistics.h"

using UIConstants::ModalViewID;
using UIConstants::ScreenViewID;

// The manager's table: who is there, who plays, and who is looked for.
class SquadTest : public QObject {
    Q_OBJECT

    std::unique_ptr<GameAtHand> game;

    // The game pointer is empty until this has run, so a test calls it before anything else.
    void Open() {
        game = std::make_unique<GameAtHand>();
        game->Open();
        game->navigator.ShowScreen(ScreenViewID::SquadScreen).Detach();
        // ShowScreen was let go with Detach, so nothing else tells that the screen has come. The
        // summary alone isn't enough, as the tab under it may still be loading.
        WAIT_UNTIL(game->loop, game->player.Find("summary") && !game->navigator.IsLoadingTab());
    }

    // Finds the table anew on each call, so that the answer fits the tab that is open now. There
    // is no check for a missing table: wait for the tab before calling this.
    Table& Squad() { return *game->player.Find("squad-table")->property("table").value<Table*>(); }
    int Shown() { return Squad().rowCount(); }

private slots:
    // Without this the next Open would build its game while the old one still lives, because the
    // pointer lets go of the old one only after the new one is made.
    void cleanup() { game.reset(); }
    void showsNarrowsAndCounts() {
        Open();
        SavePictures(game->game.window, "squad");
        for (const char* tab : {"squad-everyone", "attributes", "squad-season-figures"}) {
            game->player.Press(tab);
            WAIT_UNTIL(game->loop, !game->navigator.IsLoadingTab());
            // The condition counts how often it is asked and holds after more than sixty times,
            // which gives the tab some turns of the loop to settle before its picture is taken.
            int frames = 0;
            WAIT_UNTIL(game->loop, ++frames > 60);
            SavePicture(game->game.window, QString("squad-%1").arg(tab));
        }
        game->player.Press("squad-everyone");
        WAIT_UNTIL(game->loop, !game->navigator.IsLoadingTab());
        game->player.Press("filter");
        WAIT_UNTIL(game->loop, game->player.Find("found") && !game->navigator.IsLoadingScreenOrModal());
        // Read before a filter is chosen, so this is the size of the whole list, against which the
        // later counts are measured.
        const int all = game->player.Text("found").toInt();
        game->player.Press("keepers");
        // The sheet counts at once, before the filter is applied to the list behind it.
        WAIT_UNTIL(game->loop, game->player.Text("found").toInt() < all);
        SavePicture(game->game.window, "squad-filters");
        const int kept = game->player.Text("found").toInt();
        game->player.Press("apply");
        WAIT_UNTIL(game->loop, game->navigator.GetModalCount() == 0);

        // Each list has its own filter, and the button tells of it.
        const auto narrowed = [&] { return game->player.Find("filter")->property("count").toInt(); };
        WAIT_UNTIL(game->loop, narrowed() == 1 && Shown() == kept);
        game->player.Press("squad-team-sheet");
        // The filter of the other list mustn't reach this one: its button counts none, and it has
        // its full length, which is two rows more than the players found.
        WAIT_UNTIL(game->loop, !game->navigator.IsLoadingTab() && narrowed() == 0 && Shown() == all + 2);
        game->player.Press("filter");
        WAIT_UNTIL(game->loop, game->player.Find("found") && !game->navigator.IsLoadingScreenOrModal());
        // Applying a sheet in which nothing was chosen mustn't count as a filter.
        game->player.Press("apply");
        WAIT_UNTIL(game->loop, game->navigator.GetModalCount() == 0);
        QCOMPARE(narrowed(), 0);
        // Also after a look at another screen.
        game->Visit(ScreenViewID::ClubHomeScreen);
        game->Visit(ScreenViewID::SquadScreen);
        WAIT_UNTIL(game->loop, game->player.Find("summary") && !game->navigator.IsLoadingTab());
        game->player.Press("squad-everyone");
        WAIT_UNTIL(game->loop, !game->navigator.IsLoadingTab() && narrowed() == 1 && Shown() == kept);

        // An attribute reads as in his profile.
        const auto lineup = game->Get<ClubState>().GetLineupPlayerIDs(game->Get<UserState>().GetUserId());
        // Pace stands in the last cell and loses its fraction instead of being rounded: 74.6 reads
        // 74.
        const auto isCutShort = [&](int id) {
            const float pace = game->Get<PlayerState>().GetPlayerByID(id)->Attributes.Pace;
            return Squad().GetRowDataByID(id)->cells.back().text == QString::number(int(pace));
        };
        game->player.Press("attributes");
        // The loading check comes first, so the cells are compared only once the new tab is there.
        WAIT_UNTIL(game->loop, !game->navigator.IsLoadingTab() && std::ranges::all_of(lineup, isCutShort));
    }
    void opensAtAPlayer() {
        Open();
        // Forwards stand last.
        auto& players = game->Get<PlayerState>();
        const auto club = game->Get<ClubState>().GetClubByID(game->Get<UserState>().GetUserId());
        // The highest position number belongs to a player far down the list, so the table has to
        // scroll to show him.
        const int last = std::ranges::max(club->AllPlayers.list(), {},
                                          [&](int id) { return players.GetPlayerByID(id)->Position.Get(); });
        game->Visit(ScreenViewID::ClubHomeScreen);
        game->Visit(ScreenViewID::SquadScreen, SquadScreenParams{UIConstants::TabViewID::SquadScreen_FullSquad, last});
        // The lambda is called on the spot, so the wait looks for the table again each time; it
        // may not be there yet. An offset above 100 shows that the list has moved.
        WAIT_UNTIL(game->loop, [&] {
            const auto* table = game->player.Find("squad-table");
            return table && table->property("list").value<QQuickItem*>()->property("contentY").toDouble() > 100;
        }());
        // Without parameters the screen opens on its usual tab: the player asked for before isn't
        // remembered.
        game->Visit(ScreenViewID::ClubHomeScreen);
        game->Visit(ScreenViewID::SquadScreen);
        WAIT_UNTIL(game->loop, game->navigator.GetTopTabID() == UIConstants::TabViewID::SquadScreen_Squad);
    }
    // A substitute takes a starter's place; a refusal says why, and a failure leaves the sheet as it was.
    void aDraggedPlayerChangesTheLineUp() {
        Open();
        auto& clubs = game->Get<ClubState>();
        const QString club = game->Get<UserState>().GetUserId();
        const auto lineup = [&] { return clubs.GetLineupPlayerIDs(club); };
        auto& players = game->Get<PlayerState>();
        const auto before = lineup();
        const auto isKeeper = [&](int id) { return players.GetPlayerByID(id)->IsGK(); };
        // A reference, so that reading it at the end gives the captain of that moment, while the
        // starter below is a copy of who it was at first.
        const auto& captain = clubs.GetSquads(club)->Roles.Captain;
        const int starter = captain;
        // The first eleven of the line-up start, so the search for a substitute begins after them.
        // A keeper would not do for an outfield place.
        const int substitute = *std::find_if_not(before.begin() + 11, before.end(), isKeeper);
        auto* table = &Squad();
        // Raises the table's own drop event with both rows, the carried one first, so no mouse has
        // to be moved.
        const auto drop = [&](int carried, int target) {
            table->OnCellDrop.Raise(*table->GetRowDataByID(carried), *table->GetRowDataByID(target));
        };
        const auto reserves = clubs.GetClubByID(club)->GetReservesPlayerIDs();
        const auto place = [&](int id) { return table->GetRowDataByID(id)->index; };
        const int reserve = place(reserves.front());
        // Reserves only change their order in the list; the line-up must stay the same.
        drop(reserves.back(), reserves.front());
        QCOMPARE(place(reserves.back()), reserve);
        QCOMPARE(lineup(), before);

        // An outfield player can't take the first place, which is the keeper's.
        drop(substitute, before[0]);
        WAIT_UNTIL(game->loop, !game->player.Text("toast").isEmpty());
        QCOMPARE(lineup(), before);

        game->server.RefuseNext(500, "closed", "squad");
        const int first = place(starter), last = place(before[10]);
        drop(before[10], starter);
        // Delivers what is already posted without turning the main loop, so the exchange is seen
        // before the server's refusal can undo it.
        QCoreApplication::sendPostedEvents();  // the list looks at the new line-up
        QVERIFY(place(before[10]) == first && place(starter) == last);
        WAIT_UNTIL(game->loop, game->player.Text("toast").contains("not saved"));
        QVERIFY(lineup() == before && place(before[10]) == last);
        drop(substitute, starter);
        // The line-up changes before the server has answered, so the wait also lasts until saving
        // is over.
        WAIT_UNTIL(game->loop, lineup() != before && !clubs.GetData().Saving);
        QVERIFY(clubs.GetTacticsUsageForPlayer(club, substitute) == Helpers::TacticsUsage::LINEUP);
        QCOMPARE(captain.Get(), substitute);  // no team plays without one
    }
    // Whoever isn't on screen has his place in a sorted list too, as he stands now.
    void sortsWhoIsOutOfSightAsWell() {
        Open();
        const auto club = game->Get<ClubState>().GetClubByID(game->Get<UserState>().GetUserId());
        const auto reserves = club->GetReservesPlayerIDs();
        // The reserves alone, in the order in which the table has them now.
        const auto order = [&] {
            std::vector<int> ids;
            for (const auto& row : Squad().Collection())
                if (std::ranges::count(reserves, row->id.toInt())) ids.push_back(row->id.toInt());
            return ids;
        };
        auto& players = game->Get<PlayerState>();
        float fitness = 20;
        // The values rise along the list, 21, 22 and so on, so sorting by the highest first must
        // turn the reserves round.
        for (const int id : reserves) players.GetPlayerByID(id)->Statuses.Status.Fitness = ++fitness;
        Squad().pressTitle(7, {});
        const std::vector<int> best(reserves.rbegin(), reserves.rend());
        QCOMPARE(order(), best);

        const auto play = [&](const std::vector<int>& scorers) {
            game->server.Change([&, id = club->ClubID.Get()](World& world) {
                const int number = world.db.Value<int>("SELECT number FROM clubs WHERE id = ?", id).value();
                Appearance match{};
                match.club = number, match.competition = match.season = 1;
                // The goals go on counting from one scorer to the next: the first gets one, the
                // second two, the third three.
                for (const int id : scorers) match.player = id, ++match.goals, Count(world, match);
            });
        };
        play(reserves);
        game->player.Press("squad-season-figures");
        // The number of titles tells the new tab's table from the one before, which has the same
        // name.
        WAIT_UNTIL(game->loop, game->player.Find("squad-table") && Squad().Titles().size() == 13);
        Squad().pressTitle(8, {});
        WAIT_UNTIL(game->loop, order() == best);
        // Also while a match ends.
        play(best);
        // Once would only make them level. With three reserves the first round gave 1, 2 and 3
        // goals; two rounds the other way add 6, 4 and 2, which makes 7, 6 and 5, the order of the
        // reserves.
        play(best);
        game->Get<Broker<UsersClubMatchCompleted>>().Publish({});
        WAIT_UNTIL(game->loop, order() == reserves);
    }
    // He leaves the club, and the server lets another one start.
    void whoeverStartsForARetiredPlayerStandsInHisPlace() {
        Open();
        const auto club = game->Get<ClubState>().GetClubByID(game->Get<UserState>().GetUserId());
        const int retired = club->GetStartingPlayerIDs()[5];
        // Server and game must both hold that his time is up: the server gets it here, the game's
        // own record gets its date below.
        game->server.Change(
            [&](World& world) { world.db.Run("UPDATE players SET retires = 0 WHERE id = ?", retired); });
        game->Get<PlayerState>().GetPlayerByID(retired)->RetirementDate = game->Get<Clock>().Now();
        // Stands for the minute that would have to pass before the game looks at who retires.
        game->Get<Broker<TickMinuteEvent>>().Publish({});
        WAIT_UNTIL(game->loop, !club->HasPlayer(retired));
        // His successor may have no row yet while the list is renewed, so a missing row means
        // waiting on.
        WAIT_UNTIL(game->loop, std::ranges::all_of(club->GetStartingPlayerIDs(), [&](int id) {
                       const auto* row = Squad().GetRowDataByID(id);
                       return row && row->index <= 11;
                   }));
    }
};
TEST_CLASS(SquadTest);
#include "SquadTest.moc"
