/*
 * Drives the tactics screen of a whole game by mouse and keys and checks that the board, the squad
 * held by the game and the test server end up agreeing. An edit shows at once and is sent
 * afterwards, so the tests look right after it and then wait for a toast or for the saves to see
 * whether it stood or was taken back. Each test has a game of its own, with the screen open and
 * the players at rest before it begins.
 */
#include "../GameAtHand.h"
#include "FormationData.h"
#include "QuickPlayerModalBoost.h"
#include "clubs/ClubState.h"
#include "clubs/IClubRepository.h"
#include "messages/ClubMessages.h"
#include "pictures.h"
#include "players/PlayerState.h"

using UIConstants::ScreenViewID;

class TacticsTest : public QObject {
    Q_OBJECT

    std::unique_ptr<GameAtHand> game;

    // The squad as the game holds it, which already contains edits that the server hasn't answered
    // yet. A check against it says nothing about what has been saved there.
    const Squad& Saved() { return *game->Get<IClubRepository>().GetUsersClub()->Squad.Get(); }
    // Places count on through the whole club: 0 to 10 start, 11 to 15 are the substitutes, and
    // from 16 on come those outside the line-up.
    static QString Place(int place) { return "place-" + QString::number(place); }
    QString Name(int place) { return game->player.Text(Place(place)); }
    void Press(const QString& name) { game->player.Press(name); }
    void Key(Qt::Key key) { QTest::keyClick(&game->game.window, key); }
    void Open() {
        Await(game->loop, game->navigator.ShowScreen(ScreenViewID::TacticsScreen));
        WAIT_UNTIL(game->loop, game->player.Find(Place(10)) && !game->navigator.IsLoadingScreenOrModal());
        QPoint stood;
        int still = 0;
        // Place 8 must be found at the same point six looks in a row, and any step in between sets
        // the count back to 0. A drag that began earlier would aim at a point the player has
        // already left.
        WAIT_UNTIL(game->loop, [&] {  // until nobody runs to his place any longer
            const QPoint stands = game->player.Centre(Place(8));
            still = stands == stood ? still + 1 : 0;
            stood = stands;
            return still > 5;
        }());
    }
    // As a finger does: there is always a point between.
    void Carry(const QString& from, const QString& to, bool letGo = true) {
        auto& window = game->game.window;
        const QPoint start = game->player.Centre(from), end = game->player.Centre(to);
        QTest::mousePress(&window, Qt::LeftButton, {}, start);
        // The moves go to a quarter, a half, three quarters and the whole way: from 0 to 100 that
        // is 25, 50, 75 and 100. The last one is over the target before the button is released
        // there.
        for (int i = 1; i <= 4; ++i) QTest::mouseMove(&window, start + (end - start) * i / 4);
        if (letGo) QTest::mouseRelease(&window, Qt::LeftButton, {}, end);
    }
    // A part of the text is enough. The toast counts as a modal itself, so this also waits until
    // it has gone and no longer lies over what is pressed next.
    void WaitForToast(const QString& text) {
        WAIT_UNTIL(game->loop, game->player.Text("toast").contains(text));
        WAIT_UNTIL(game->loop, game->navigator.GetModalCount() == 0 && !game->navigator.IsLoadingScreenOrModal());
    }
    // Edits are saved one after another: when this one is, all before it are.
    void WaitForSaves() {
        auto& clubs = game->Get<IClubRepository>();
        // Making the captain captain again changes nothing, but it is an edit like the others and
        // takes its turn behind them.
        Await(game->loop, clubs.SetRole(TacticsInstructionRole::CAPTAIN, Saved().Roles.Captain));
    }

private slots:
    void init() {
        game = std::make_unique<GameAtHand>();
        game->Open();
        Open();
    }
    void cleanup() { game.reset(); }

    void aNewClubsElevenIsAtHome() {
        for (int place = 0; place < 11; ++place)
            QVERIFY2(!game->player.Find(Place(place))->property("misfit").toInt(), qPrintable(Name(place)));
    }
    void nobodyHidesAnother() {
        auto* board = game->player.Find("tactics-editor");
        for (const int id : FormationData::GetValidFormationIds()) {
            const QString formation = FormationData::GetFormationName(id);
            // Only the game's own squad is changed, so that the board can go through every
            // formation without saving any.
            game->Get<IClubRepository>().GetUsersClub()->Squad->Formation = formation;
            QList<QPointF> stands;
            for (int place = 0; place < 11; ++place) {
                QVariant there;
                // The editor is asked where a place is, instead of looking for the player, who may
                // still be running there.
                QMetaObject::invokeMethod(board, "centre", Q_RETURN_ARG(QVariant, there), Q_ARG(QVariant, place));
                for (const QPointF& other : stands) {
                    const QPointF apart = there.toPointF() - other;
                    // Two players are clear of each other if they are far enough apart in one
                    // direction: 100 sideways and 0 down will do, 90 sideways and 110 down won't.
                    QVERIFY2(std::abs(apart.x()) > 95 || std::abs(apart.y()) > 120, qPrintable(formation));
                }
                stands << there.toPointF();
            }
        }
    }
    void aBoostShowsOnTheBoard() {
        // This happens on the server alone. The page is then left and opened again, so that the
        // board gets to show the 40.
        game->server.Change([id = Saved().GetPlayerAt(8)](World& world) {
            world.db.Run("UPDATE players SET fitness = 40 WHERE id = ?", id);
        });
        game->Visit(ScreenViewID::FinancesScreen);
        Open();
        const auto condition = [this] { return game->player.Find(Place(8))->property("condition").toInt(); };
        WAIT_UNTIL(game->loop, condition() == 40);
        Press(Place(8));
        WAIT_UNTIL(game->loop, game->player.Find("strip-0"));
        // Invoked by name on the strip, without going through a press.
        QMetaObject::invokeMethod(game->player.Find("strip-0"), "boosted");
        WAIT_UNTIL(game->loop, game->player.Find("one-boost") && !game->navigator.IsLoadingScreenOrModal());
        Press("all-boosts");
        WAIT_UNTIL(game->loop, condition() == 100);
        QVERIFY(game->player.Find("strip-0"));
        // A match that is played meanwhile tires him.
        game->server.Change([](World& world) { world.db.Run("UPDATE players SET fitness = 60"); });
        // The event carries nothing. Hearing it has to be enough for the board to get the 60 from
        // the server.
        game->Get<Broker<UsersClubMatchCompleted>>().Publish({});
        WAIT_UNTIL(game->loop, condition() == 60);
        // Rest makes him fit again, which the game hears of twice an hour.
        game->Get<PlayerState>().GetPlayerByID(Saved().GetPlayerAt(8))->Statuses.Status.Fitness = 80;
        WAIT_UNTIL(game->loop, condition() == 80);
    }
    void playersChangePlaces() {
        const auto before = Saved().GetLineUpPlayerIDs();
        const QString starter = Name(8), substitute = Name(13), reserve = Name(16);
        Carry(Place(13), Place(8), false);
        // He already shows how he would do there.
        const auto fits = game->player.Find("tactics-editor")->property("fits").value<QList<int>>();
        QCOMPARE(game->player.Find("carried")->childItems()[0]->property("misfit").toInt(), fits[8]);
        QTest::mouseRelease(&game->game.window, Qt::LeftButton, {}, game->player.Centre(Place(8)));
        // Nothing is waited for: the two have changed places on the board and in the squad as soon
        // as the button is up.
        QCOMPARE(Name(8), substitute);
        QCOMPARE(Name(13), starter);
        QCOMPARE(Saved().GetPlayerAt(8), before[13]);
        // From outside the line-up, and whoever makes room takes his place there.
        Carry(Place(16), Place(13));
        QCOMPARE(Name(13), reserve);
        QCOMPARE(Name(16), starter);
        // A keeper stays where keepers stand.
        Carry(Place(0), Place(8));
        QCOMPARE(Saved().GetPlayerAt(0), before[0]);
        WaitForToast("goalkeeper");
        // Let go beside all places, he goes back to his own.
        Carry(Place(5), "tactics-roles");
        QCOMPARE(Saved().GetPlayerAt(5), before[5]);
    }
    void whatIsRefusedGoesBack() {
        const QString starter = Name(8), substitute = Name(13);
        // Only the next request is refused. The swap therefore shows first and is taken back when
        // the answer comes.
        game->server.RefuseNext(500, "closed", "/squad");
        Carry(Place(13), Place(8));
        QCOMPARE(Name(8), substitute);
        WaitForToast("The players stay where they were. ");
        QCOMPARE(Name(8), starter);
        QCOMPARE(Name(13), substitute);
        // The next one sends the right places again.
        Carry(Place(13), Place(8));
        QCOMPARE(Name(8), substitute);

        Press("tactics-formation");
        // The swap above has to be through before the next refusal is set up, or it would be
        // refused in place of the formation.
        WaitForSaves();
        const QString formation = Saved().Formation;
        game->server.RefuseNext(500, "closed", "/squad");
        // Id 27 is 3-1-3-3. Both the squad and the checked button take it at once, and both have
        // to return to the old one.
        Press("formation-27");
        QCOMPARE(Saved().Formation.Get(), "3-1-3-3");
        QVERIFY(game->player.Find("formation-27")->property("checked").toBool());
        WaitForToast("The game server gives no answer");
        QCOMPARE(Saved().Formation.Get(), formation);
        QVERIFY(!game->player.Find("formation-27")->property("checked").toBool());
    }
    void whatComesBetween() {
        // What is refused at once was never there.
        Press("tactics-orders");
        const QString tempo = game->player.Text("tactics-order-tempo-value");
        // Set by hand for just this one press, as though another edit were still on its way.
        game->Get<ClubState>().GetData().Saving = true;
        Press("tactics-order-tempo-right");
        game->Get<ClubState>().GetData().Saving = false;
        QCOMPARE(game->player.Text("tactics-order-tempo-value"), tempo);
        WaitForToast("being saved");
        // An older answer doesn't undo a newer change.
        const auto before = Saved().GetLineUpPlayerIDs();
        // The reading is asked for before the swap and held back for a second, so its answer comes
        // in when the board has already moved on.
        game->server.DelayNext(std::chrono::seconds(1), "/squad");
        auto reading = game->Get<IClubRepository>().GetSquad(game->Get<UserState>().GetUserId(), false);
        Carry(Place(13), Place(8));
        Await(game->loop, std::move(reading));
        QCOMPARE(Saved().GetPlayerAt(8), before[13]);
        // Who was taken up by key is put down when the page is left.
        game->player.Find(Place(12))->forceActiveFocus();
        Key(Qt::Key_Space);
        game->Visit(ScreenViewID::FinancesScreen);
        Open();
        Carry(Place(14), Place(9));
        QCOMPARE(Saved().GetPlayerAt(9), before[14]);
    }
    // Whoever leaves waits on the board no longer, also when nobody sold him.
    void aContractRunsOut() {
        game->server.SetFeature("DebugTabsEnabled", true);  // he goes when the test likes
        const auto squad = game->Get<IClubRepository>().GetUsersClub()->AllPlayers.list();
        // With one player fewer the places end one earlier: of 20 players at 0 to 19, place 19
        // must disappear.
        const QString last = Place(int(squad.size()) - 1);
        QVERIFY(game->player.Find(last));
        auto& players = game->Get<IPlayerRepository>();
        Await(game->loop, players.ExpirePlayerContract(squad.back()));
        Await(game->loop, players.ResolveRetiredPlayers(game->Get<UserState>().GetUserId(), true));
        WAIT_UNTIL(game->loop, !game->player.Find(last));
    }
    void rolesAndOrders() {
        Press("tactics-orders");
        Press("tactics-order-tempo-right");
        QCOMPARE(game->player.Text("tactics-order-tempo-value"), "Fast");
        QCOMPARE(Saved().Tactics.Get().Tempo, "Fast");
        // To the right of Fast comes Slow, so the arrow goes round instead of stopping at the end.
        Press("tactics-order-tempo-right");
        QCOMPARE(Saved().Tactics.Get().Tempo, "Slow");

        Press("tactics-roles");
        const int captain = Saved().Roles.Captain;
        Press("tactics-roles-teamcaptain-right");
        QVERIFY(Saved().Roles.Captain != captain);
        // The first change of captain must be saved before the refusal is set up, so that only the
        // second one is hit and the first new captain is who comes back.
        WaitForSaves();
        game->server.RefuseNext(500, "closed", "/squad");
        const QString holder = game->player.Text("tactics-roles-teamcaptain-value");
        Press("tactics-roles-teamcaptain-right");
        QVERIFY(game->player.Text("tactics-roles-teamcaptain-value") != holder);
        WaitForToast("The game server gives no answer");
        QCOMPARE(game->player.Text("tactics-roles-teamcaptain-value"), holder);
    }
    void byKeysAlone() {
        const auto before = Saved().GetLineUpPlayerIDs();
        // Space takes up the player at 12, the arrow leads to 13, and Space again puts him down
        // there.
        game->player.Find(Place(12))->forceActiveFocus();
        Key(Qt::Key_Space);
        Key(Qt::Key_Right);
        Key(Qt::Key_Space);
        QCOMPARE(Saved().GetPlayerAt(13), before[12]);
        // The same once more, but Escape instead of the second Space gives the move up and leaves
        // him at 13.
        Key(Qt::Key_Space);
        Key(Qt::Key_Left);
        Key(Qt::Key_Escape);
        QCOMPARE(Saved().GetPlayerAt(13), before[12]);
        // Return opens the player instead of taking him up, and Escape now closes him.
        Key(Qt::Key_Return);
        WAIT_UNTIL(game->loop, game->player.Find("strip-0"));
        Key(Qt::Key_Escape);
        QVERIFY(!game->player.Find("strip-0"));
    }
    void aStarterIsOpenedOverThePitch() {
        Press(Place(0));
        WAIT_UNTIL(game->loop, game->player.Find("strip-0"));
        QCOMPARE(game->player.Text("quick-place"), "Starts, 1 of 11");
        const auto his = game->Get<PlayerState>().GetPlayerByID(Saved().GetPlayerAt(0));
        // Read anew from the strip at each call, so that it shows whether the text follows the
        // contract.
        const auto contract = [this] { return game->player.Find("way-2")->property("modelData").toList()[2]; };
        // 27 days and 20 hours are told as 27 days: the hours that are left over are dropped.
        his->Contract->ContractExpiresAt = game->Get<Clock>().Now() + std::chrono::hours(27 * 24 + 20);
        QCOMPARE(contract(), "27 days");  // as in the squad's table
        // 200 minutes are 3 hours and 20 minutes and are told as 4 h. Hours are rounded up, unlike
        // the days above.
        his->Contract->ContractExpiresAt = game->Get<Clock>().Now() + std::chrono::minutes(200);
        QCOMPARE(contract(), "4 h");
        // The mark of one that has run out goes when he signs again.
        const auto mark = [this] { return game->player.Find(Place(0))->property("mark").toString(); };
        his->Contract->ContractExpiresAt = game->Get<Clock>().Now() - std::chrono::minutes(1);
        QCOMPARE(mark(), "contract");
        his->Contract->ContractExpiresAt = game->Get<Clock>().Now() + std::chrono::hours(24);
        QCOMPARE(mark(), "");
        Press("previous-player");
        // Before the first starter comes the last substitute, at place 15. Going backwards passes
        // round within the line-up and leaves out the reserves.
        QCOMPARE(game->player.Text("quick-place"), "Substitute 5 of 5");
        // The way back leads to the board first, and then out.
        auto& back = game->Get<Broker<BackButtonOverrideEvent>>();
        back.Publish({});
        QVERIFY(!game->player.Find("strip-0"));
        QCOMPARE(game->navigator.GetTopScreenID(), ScreenViewID::TacticsScreen);
        back.Publish({});
        WAIT_UNTIL(game->loop, game->navigator.GetTopScreenID() != ScreenViewID::TacticsScreen);
    }
    void theFormationAtAGlance() {
        game->navigator.ShowModal(UIConstants::ModalViewID::TacticsModal).Detach();
        WAIT_UNTIL(game->loop, game->player.Find("portrait") && !game->navigator.IsLoadingScreenOrModal());
        SavePicture(game->game.window, "tactics/modal");
        // Published by hand, without a press in the modal. Id 1 is 4-3-3.
        game->Get<Broker<TacticsFormationChangeEvent>>().Publish({1});
        QCOMPARE(Saved().Formation.Get(), "4-3-3");
        Press("close");
        WAIT_UNTIL(game->loop, game->navigator.GetModalCount() == 0);
    }
    void whatIsLeftOfAnInjury() {
        const auto left = QuickPlayerModalBoost::RemainingTime;
        // 74 hours are 3 days and 2 hours, of which only the days are told. 29 hours are more than
        // a day and still told in hours, and 80 minutes are cut down to one hour.
        QCOMPARE(left(std::chrono::hours(74)), "3 Days Remaining");
        QCOMPARE(left(std::chrono::hours(29)), "29 hours remaining");
        QCOMPARE(left(std::chrono::minutes(80)), "1 hour remaining");
    }
    void closesInEveryWait() {
        // Each round leaves the page one step later than the last, from 0 to 23 steps after the
        // drag, so that it closes at a different moment of the saving. In odd rounds the request
        // is refused, and in every third, from 0 on, the player is still in the air; round 3 has
        // both. Nothing is compared: the page has to open again each time.
        for (int frames = 0; frames < 24; ++frames) {
            game->server.DelayNext(std::chrono::milliseconds(10), "/squad");
            if (frames % 2) game->server.RefuseNext(500, "too late", "/squad");
            Carry(Place(13), Place(8), frames % 3 > 0);
            for (int i = 0; i < frames; ++i) game->loop.Step();
            game->navigator.ResetNavigator(true);
            Open();
        }
    }
};
TEST_CLASS(TacticsTest);
#include "TacticsTest.moc"
