/*
 * Plays through the club profile in a whole running game, by pressing and typing as a player does,
 * and then reads what the window shows or what the game's state holds. Before every test a fresh
 * GameAtHand is opened, whose server can be told to refuse or delay a request or have its database
 * changed, so trouble is arranged first and the action follows. Answers take time, so WAIT_UNTIL
 * runs the loop until a condition holds. A check right after an action, without such a wait,
 * demands that the effect is immediate.
 */
#include "../GameAtHand.h"
#include "SheetContainer.h"
#include "TabbedScreenController.h"
#include "Table.h"
#include "ViewModels.h"
#include "leagues/LeagueState.h"
#include "objectives/ObjectivesState.h"

using enum UIConstants::ScreenViewID;
using UIConstants::TabViewID;

// The profile of the player's own club, which he changes, and of others, which he reads.
class ClubProfileTest : public QObject {
    Q_OBJECT

    std::unique_ptr<GameAtHand> game;

    MainLoop& Loop() { return game->loop; }
    // An item may exist while its screen still loads, so being found isn't enough: the loading
    // screen or modal has to be gone too.
    bool IsSeen(const char* name) { return game->player.Find(name) && !game->navigator.IsLoadingScreenOrModal(); }
    void Press(const char* name) { game->player.Press(name); }
    QString Value(const char* name) { return game->player.Find(name)->property("value").toString(); }
    QString Own() { return game->Get<UserState>().GetUserId(); }
    // Control and A select the old text, so the first letter typed replaces it; otherwise the new
    // name would be added to the old. Letters go through toLatin1, so the text has to stay within
    // Latin-1. Club and stadium share the same "entry" and "save".
    void Write(const QString& text) {
        Press("entry");
        QTest::keyClick(&game->game.window, Qt::Key_A, Qt::ControlModifier);
        for (const QChar letter : text) QTest::keyClick(&game->game.window, letter.toLatin1());
        Press("save");
    }

private slots:
    // Qt Test calls this before each test and cleanup after it, also when a check failed half-way,
    // so no test sees names or refusals left by another.
    void init() {
        game = std::make_unique<GameAtHand>();
        game->Open();
    }
    void cleanup() { game.reset(); }

    void theClubAndItsGroundGetOtherNames() {
        game->Visit(ClubProfileScreen);
        WAIT_UNTIL(Loop(), IsSeen("club-name"));
        Press("club-name-action");
        Write("Ox");
        QVERIFY(IsSeen("save"));  // too short
        game->server.RefuseNext(500, "busy", "set_user_cosmetics");
        Write("Oxmere");
        // What isn't saved comes back, with the reason.
        WAIT_UNTIL(Loop(), IsSeen("save") && game->log.Has("busy"));
        QVERIFY(Value("club-name") != "Oxmere");
        Write("Oxmere");
        WAIT_UNTIL(Loop(), Value("club-name") == "Oxmere");
        QVERIFY(!game->player.Find("save"));
        Press("rename-stadium");
        Write("The Pumphouse");
        WAIT_UNTIL(Loop(), game->Get<ClubState>().GetClubByID(Own())->StadiumName.Get() == "The Pumphouse");
    }

    void aRefusedKitComesOffAgain() {
        game->Visit(ClubProfileScreen);
        WAIT_UNTIL(Loop(), IsSeen("change-home-kit"));
        // Held by reference so that later reads see the kit as it is then, while worn is a copy
        // that keeps the kit from before.
        const auto& user = *game->Get<UserState>().GetCurrentUser();
        const QString worn = user.homeKitId;
        for (const bool refused : {true, false}) {
            Press("change-home-kit");
            WAIT_UNTIL(Loop(), IsSeen("confirm"));
            const auto& kits = game->Get<InventoryState>().GetUsersKits();
            // Option i stands for kits[i]. With three kits, where kits[0] is worn at home and
            // kits[1] away, option-1 is disabled, option-0 is left alone and option-2 is pressed.
            // Were the worn kit pressed as well, the accepted pass might change nothing.
            for (std::size_t i = 0; i < kits.size(); ++i) {
                const QString option = QString("option-%1").arg(i), id = kits[i]->id;
                QCOMPARE(game->player.Find(option)->isEnabled(), id != user.awayKitId.Get());
                if (id != user.awayKitId.Get() && id != worn) game->player.Press(option);
            }
            if (refused) game->server.RefuseNext(500, "busy", "set_user_cosmetics");
            Press("confirm");
            if (refused) WAIT_UNTIL(Loop(), Text("toast") == "The change was not saved");
            // One condition for both passes: after a refusal the kit equals worn (true == true),
            // after a success it differs (false == false).
            WAIT_UNTIL(Loop(), (user.homeKitId.Get() == worn) == refused);
            QVERIFY(user.homeKitId.Get() != user.awayKitId.Get());
            WAIT_UNTIL(Loop(), game->navigator.GetModalCount() == 0 && !game->navigator.IsLoadingScreenOrModal());
        }
        // Nor can it be both while the server still has to hear of it.
        game->server.DelayNext(std::chrono::seconds(3), "set_user_cosmetics");
        // The server's answer is three seconds away, and meanwhile the home kit is changed to
        // option-2 and the away dialog opened. There the same option must be disabled already, by
        // the choice made here and not by the server's word.
        for (const char* change : {"change-home-kit", "change-away-kit"}) {
            Press(change);
            WAIT_UNTIL(Loop(), IsSeen("confirm"));
            // Comparing with a QString compares the text, where two plain char pointers would
            // compare addresses. The break leaves the away dialog open for the check after the
            // loop.
            if (change == QString("change-away-kit")) break;
            game->player.Press("option-2");
            Press("confirm");
            WAIT_UNTIL(Loop(), game->navigator.GetModalCount() == 0 && !game->navigator.IsLoadingScreenOrModal());
        }
        QVERIFY(!game->player.Find("option-2")->isEnabled());
    }

    void anotherClubIsOnlyToLookAt() {
        QString other;
        for (const auto& [id, club] : game->Get<ClubState>().GetData().Clubs)
            if (id != Own() && !club->IsBot) other = id;
        game->Visit(ClubProfileScreen, other);
        WAIT_UNTIL(Loop(), IsSeen("club-name"));
        // These are missing altogether on another's page, while the badge is still there and
        // merely disabled.
        for (const char* own : {"achievements", "history", "club-name-action", "rename-stadium"})
            QVERIFY2(!game->player.Find(own), own);
        QVERIFY(!game->player.Find("change-badge")->isEnabled());
        Press("squad");
        WAIT_UNTIL(Loop(), game->navigator.GetTopTabID() == TabViewID::ClubProfile_Squad);
        QVERIFY(!game->log.Has("manager_stats"));
        WAIT_UNTIL(Loop(), game->Get<ClubState>().GetClubByID(other)->AllPlayers.Count() > 16);
        // Its manager may give his ground another name meanwhile.
        game->Visit(ClubHomeScreen);
        // Written straight into the server's database, so the new name can appear only if the
        // second visit asks again instead of relying on the ClubState filled by the first.
        game->server.Change([&](World& world) {
            world.db.Run("UPDATE clubs SET look = '{\"stadium\":{\"name\":\"Silk Road\"}}' WHERE id = ?", other);
        });
        game->Visit(ClubProfileScreen, other);
        WAIT_UNTIL(Loop(), game->Get<ClubState>().GetClubByID(other)->StadiumName.Get() == "Silk Road");
        // Who names no club then sees his own.
        game->Visit(ClubHomeScreen);
        game->Visit(ClubProfileScreen);
        WAIT_UNTIL(Loop(), IsSeen("achievements"));
        // Whoever was led on while he gave it a name isn't asked for one there.
        Press("club-name-action");
        WAIT_UNTIL(Loop(), IsSeen("save"));
        game->Visit(ClubHomeScreen);
        game->Visit(ClubProfileScreen, other);
        WAIT_UNTIL(Loop(), IsSeen("club-name"));
        QVERIFY(!game->player.Find("save"));
        // Nor when it is refused only then.
        game->server.Change([](World& world) {
            // From here on the database itself aborts an update of users, so saving fails without
            // RefuseNext. DelayNext then holds the answer back for two seconds, until the other
            // club's profile is open: the toast must come, but not the entry.
            world.db.Run("CREATE TRIGGER full BEFORE UPDATE ON users BEGIN SELECT RAISE(ABORT, 'full'); END");
        });
        game->Visit(ClubHomeScreen);
        game->Visit(ClubProfileScreen);
        Press("club-name-action");
        game->server.DelayNext(std::chrono::seconds(2), "set_user_cosmetics");
        Press("save");
        game->Visit(ClubHomeScreen);
        game->Visit(ClubProfileScreen, other);
        WAIT_UNTIL(Loop(), Text("toast") == "The name was not saved. Try again.");
        QVERIFY(!game->player.Find("save"));
    }

    // Also when the answers about the club before come late.
    void theNextClubShowsItsOwn() {
        QStringList others;
        for (const auto& [id, club] : game->Get<ClubState>().GetData().Clubs)
            if (id != Own()) others << id;
        for (const int which : {0, 1}) {
            const QString shown = others[which];
            game->Visit(ClubHomeScreen);
            // The first club's answers are held back for eight seconds, two of them for its
            // players, so that they come when the second club is on view. The second club's own
            // requests aren't delayed.
            if (which == 0)
                for (const char* late : {"/performanceSummary", "/players", "/players"})
                    game->server.DelayNext(std::chrono::seconds(8), shown + late);
            game->Visit(ClubProfileScreen, shown);
            WAIT_UNTIL(Loop(), IsSeen("squad") && !game->navigator.IsLoadingTab());
            Press("squad");
            WAIT_UNTIL(Loop(), game->navigator.GetTopTabID() == TabViewID::ClubProfile_Squad);
        }
        const auto next = game->Get<ClubState>().GetClubByID(others[1]);
        WAIT_UNTIL(Loop(), next->AllPlayers.Count() && IsSeen("squad-table"));
        const auto* table = game->player.Find("squad-table")->property("table").value<Table*>();
        // The row is looked up by a player of the second club, so a table filled with the first
        // club's players doesn't pass.
        WAIT_UNTIL(Loop(), table->GetRowDataByID(next->AllPlayers[0]));
        WAIT_UNTIL(Loop(), next->ClubSummary.DomesticLeague.Get());
        // At the next look the list knows who starts by now, as the pitch beside it does.
        const int benched = next->GetStartingPlayerIDs()[6];
        // Index 6 is the seventh starter. With rating 1 he should lose his place, and his row then
        // has to stand at index 12 or later.
        game->server.Change([&](World& world) { world.db.Run("UPDATE players SET rating = 1 WHERE id = ?", benched); });
        game->Visit(ClubHomeScreen);
        game->Visit(ClubProfileScreen, others[1]);
        WAIT_UNTIL(Loop(), IsSeen("squad") && !game->navigator.IsLoadingTab());
        Press("squad");
        WAIT_UNTIL(Loop(), IsSeen("squad-table"));
        table = game->player.Find("squad-table")->property("table").value<Table*>();
        // The first call guards the second: until his row exists there is nothing to read an index
        // from.
        WAIT_UNTIL(Loop(), table->GetRowDataByID(benched) && table->GetRowDataByID(benched)->index > 11);
    }

    void whatCanBeClaimedComesFirst() {
        auto& objectives = game->Get<ObjectivesState>().GetData().Objectives;
        std::shared_ptr<Objective> done;
        for (const auto& objective : objectives)
            if (objective->ObjectiveType == ObjectiveType::Achievement) done = objective;
        QVERIFY(done);
        // All this is set in the game's state alone, and the server hears nothing of it, so the
        // claim at the end fails. An empty reward and an unknown difficulty must not keep the
        // achievement from being shown.
        done->Reward.Clear();
        done->Difficulty = QString("Unheard of");
        done->CurrentProgressCount = done->MaxProgressCount.Get();
        done->Completed = true;
        game->server.RefuseNext(500, "busy", "achievement");
        game->Visit(ClubProfileScreen);
        WAIT_UNTIL(Loop(), IsSeen("club-name"));
        Press("achievements");
        WAIT_UNTIL(Loop(), IsSeen("achievement"));
        QCOMPARE(game->player.Find("achievement")->property("title").toString(),
                 game->Get<ILocalizer>().LocalizeAsync(done->transNameKey));
        // The server knows better.
        Press("claim-achievement");
        WAIT_UNTIL(Loop(), Text("toast") == "The reward was not claimed. It waits for you.");
    }

    // The profile opens at what pays, where nobody has read how many seats there are.
    void theHistoryCountsTheSeats() {
        auto& objectives = game->Get<ObjectivesState>().GetData();
        for (const auto& objective : objectives.Objectives)
            if (objective->ObjectiveType == ObjectiveType::Achievement) objective->Completed = true;
        // Follows the loop, since the count has to fit the flags just set. With something to
        // claim, the achievements come up without their tab being pressed.
        objectives.SetUnclaimedCount(ObjectiveType::Achievement);
        game->Visit(ClubProfileScreen);
        WAIT_UNTIL(Loop(), IsSeen("achievement"));
        Press("history");
        // toInt gives 0 for a number with a thousands separator: "950" passes by the first test,
        // "12,500" by the second. A lone "0" passes neither and keeps the wait going.
        WAIT_UNTIL(Loop(), Text("attendance-average").toInt() > 0 || Text("attendance-average").contains(','));
    }

    void aHistoryThatDidNotComeIsNotAnEmptyOne() {
        // Two refusals with different reasons let the log tell which request was turned away: the
        // one on opening the profile or the one on pressing history.
        game->server.RefuseNext(500, "the club's first", "manager_stats");
        game->Visit(ClubProfileScreen);
        WAIT_UNTIL(Loop(), IsSeen("club-name") && game->log.Has("the club's first"));
        game->server.RefuseNext(500, "its second", "manager_stats");
        Press("history");
        WAIT_UNTIL(Loop(), IsSeen("notice-action"));
        QVERIFY(!game->player.Find("league-titles"));
        Press("notice-action");
        WAIT_UNTIL(Loop(), Text("league-titles") == "0");
        // A cup that was won stays there, also in a season without that competition.
        game->Get<ClubState>().GetClubByID(Own())->ClubSummary.ManagerStats->NumChampionsCups = 2;
        QCOMPARE(Text("champions-cups"), "2");
    }

    void aClubIsFoundedOnASinglePage() {
        // init has already opened a game with a club. It is destroyed first, as assigning alone
        // would build the second game while the first still lives. Without Open the new one starts
        // at the founding of a club.
        game.reset();
        game = std::make_unique<GameAtHand>();
        WAIT_UNTIL(Loop(), game->navigator.GetTopScreenID() == ClubCreationManagerNameScreen);
        game->Get<GlobalSettingsScriptable>().showDatapackModalOnLaunch = false;
        game->Visit(ClubCreationScreen);
        WAIT_UNTIL(Loop(), IsSeen("create"));
        Press("create");
        QVERIFY(!game->player.Find("club-name")->property("error").toString().isEmpty());
        QCOMPARE(game->navigator.GetModalCount(), 0);
        for (const auto& [field, name] : {std::pair("manager-name", "Ida"), std::pair("club-name", "Oxmere")}) {
            Press(field);
            for (const char* letter = name; *letter; ++letter) QTest::keyClick(&game->game.window, *letter);
        }
        Press("create");
        // The first pass uses the create pressed above; the second presses it again after the
        // error was closed. What was typed has to survive the refusal, as nothing is typed a
        // second time and the stadium's name must still start with "Oxmere ".
        for (const bool refused : {true, false}) {
            if (!refused) Press("create");
            WAIT_UNTIL(Loop(), IsSeen("accept"));
            QVERIFY(Value("stadium-name").startsWith("Oxmere "));
            if (refused) game->server.RefuseNext(500, "no room", "clubs");
            Press("accept");
            if (!refused) continue;
            WAIT_UNTIL(Loop(), game->navigator.GetTopModalID() == UIConstants::ModalViewID::ErrorModal);
            QVERIFY(game->log.Has("no room"));
            game->navigator.CloseAllModals();
            WAIT_UNTIL(Loop(), game->navigator.GetModalCount() == 0 && IsSeen("create"));
        }
        // What greets a new manager is closed as it comes.
        WAIT_UNTIL(Loop(), (game->navigator.CloseAllModals(), game->navigator.GetTopScreenID() == ClubOverviewScreen));
        QCOMPARE(game->Get<ClubState>().GetClubByID(Own())->Name.Get(), "Oxmere");
        QCOMPARE(game->Get<UserState>().GetCurrentUser()->name.Get(), "Ida");
        QVERIFY(game->log.Has("Set Consent"));
    }

    void emptyRoomsOpenToo() {
        game->Visit(ClubProfileScreen);
        SheetContainer container(*game->navigator.GetTopScreen());
        for (const auto tab : {TabViewID::ClubProfile_Inventory, TabViewID::ClubProfile_TrophyCabinet,
                               TabViewID::ClubProfile_Records, TabViewID::ClubProfile_Clan}) {
            game->navigator.ShowTab(container, tab);
            WAIT_UNTIL(Loop(), game->navigator.IsTabActive(tab, container));
        }
    }

private:
    QString Text(const char* name) { return game->player.Text(name); }
};
TEST_CLASS(ClubProfileTest);
#include "ClubProfileTest.moc"
