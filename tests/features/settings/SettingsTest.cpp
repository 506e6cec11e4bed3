/*
 * Drives the settings modal of a whole game by pressing its items by name, then checks the state,
 * the files, the log and the clipboard behind it. Each test gets a fresh game from init and gives
 * it back in cleanup, so no setting carries over. The tests mostly go through Open, which shows
 * the modal if none is up, changes to a numbered part and waits for a named line of it. Meanwhile
 * https and mailto addresses end up in a field instead of leaving the program.
 */
#include "../GameAtHand.h"
#include "GameSettingsTab.h"
#include "analytics/AnalyticsServices.h"
#include "clubs/ClubState.h"
#include "pictures.h"
#include "preferences.h"
#include "settings/ApplicationSettingsState.h"

#include <QClipboard>
#include <QDesktopServices>

using UIConstants::ModalViewID;

class SettingsTest : public QObject {
    Q_OBJECT

    std::unique_ptr<GameAtHand> game;
    // Holds the last address only and isn't cleared between tests, while Qt runs them all on the
    // same object. A test that reads it must first press something that sets it.
    QUrl opened;

    // Qt calls it by name through the meta-object, hence Q_INVOKABLE. Whoever renames it has to
    // change the string in init too.
    Q_INVOKABLE void open(const QUrl& address) { opened = address; }

    // May be called several times in a row, as showsWhatIsKnownOfThePlayer does with the parts 1,
    // 2 and 3. The line must belong to the wanted part, for finding it is the sign that the part
    // has arrived.
    void Open(int part, const char* line) {
        if (game->navigator.GetModalCount() == 0) game->navigator.ShowModal(ModalViewID::SettingsModal).Detach();
        WAIT_UNTIL(game->loop,
                   game->navigator.GetTopTabID() != UIConstants::TabViewID::None && !game->navigator.IsLoadingTab());
        // A toast lets nobody press while it comes and goes.
        WAIT_UNTIL(game->loop, game->navigator.GetModalCount() == 1 && !game->navigator.IsLoadingScreenOrModal());
        game->player.Press(QString("part-%1").arg(part));
        // Finding the line isn't enough, since the tab or the modal that holds it may still be on
        // its way.
        WAIT_UNTIL(game->loop, game->player.Find(line) && !game->navigator.IsLoadingTab() &&
                                   !game->navigator.IsLoadingScreenOrModal());
    }
    void Save(const char* name) { SavePictures(game->game.window, QString("settings/") + name); }

private slots:
    void init() {
        game = std::make_unique<GameAtHand>();
        game->Open();
        for (const char* scheme : {"https", "mailto"}) QDesktopServices::setUrlHandler(scheme, this, "open");
    }
    void cleanup() {
        // QDesktopServices keeps its handlers for the whole process, so they are taken back and
        // don't point to this object once it is gone.
        for (const char* scheme : {"https", "mailto"}) QDesktopServices::unsetUrlHandler(scheme);
        game.reset();
    }

    void switchesWorkAtOnceAndLast() {
        Open(0, "music");
        auto& state = game->Get<ApplicationSettingsState>();
        QVERIFY(state.GetData().MusicEnabled);
        game->player.Press("music");
        QVERIFY(!state.GetData().MusicEnabled);
        // A second state, read from the same data folder, finds the switch off as well. So it was
        // written with the press, and not left for the end of the game.
        QVERIFY(!ApplicationSettingsState(game->Get<DataFolder>()).GetData().MusicEnabled);
        Save("game");
        // The ending Enabled falls away and each further capital starts a new word after a hyphen,
        // just as MusicEnabled is pressed as music above.
        QCOMPARE(Settings_GameSettingsViewModel::ToKebabCase("GlobalAuctionVibrationsEnabled"),
                 "global-auction-vibrations");
    }
    void switchesWorkOnAFullDisk() {
        // A folder in the place of each file makes writing fail like a full disk. The file has to
        // go first, because mkdir fails where its name is taken.
        QVERIFY(QFile::remove(game->folder.filePath("preferences.json")));
        for (const char* file : {"GameSettings", "preferences.json"}) QVERIFY(QDir(game->folder.path()).mkdir(file));
        Open(0, "music");
        game->player.Press("music");
        QVERIFY(!game->Get<ApplicationSettingsState>().GetData().MusicEnabled);
        Open(1, "targeted-ads");
        game->player.Press("targeted-ads");
        // One message for the music and one for the adverts. A press that reported its failure
        // twice would break the count.
        QCOMPARE(game->log.Count("were not saved"), 2);
    }
    void speaksAnotherLanguage() {
        game->Get<LanguageChange>().Choose("de");
        // Nothing here opens the settings: choosing a language has to bring them to the top by
        // itself.
        WAIT_UNTIL(game->loop,
                   game->navigator.GetTopModalID() == ModalViewID::SettingsModal && game->player.Find("language"));
        QCOMPARE(game->player.Text("language"), "Sprache");
    }
    void showsWhatIsKnownOfThePlayer() {
        Open(1, "data-request");
        game->player.Press("data-request");
        QVERIFY(opened.toEncoded().contains("subject=Goalward%20-%20Data%20Request&body=I%20request"));
        const auto& preferences = game->Get<Preferences>();
        // Were it 3 already, the check after the press would prove nothing.
        QVERIFY(preferences.GetInt("OptedInTracking") != 3);
        game->player.Press("targeted-ads");
        QCOMPARE(preferences.GetInt("OptedInTracking"), 3);
        Save("data");
        Open(2, "account-id");
        Save("account");
        game->player.Press("account-id");
        QCOMPARE(QGuiApplication::clipboard()->text(), game->Get<UserState>().GetUserId());
        // The toast has to be there before Open runs, which waits until a single modal is left.
        // One that came after that wait would swallow the press on the next part.
        WAIT_UNTIL(game->loop, game->player.Find("toast"));
        Open(3, "game-credits");
        game->player.Press("game-credits");
        QVERIFY(QFile::exists(game->folder.filePath("pages/credits.html")));
        Save("other");
        game->player.Press("toggle-logger");
        QVERIFY(game->player.Find("open-console"));
        game->player.Press("toggle-logger");
        QVERIFY(!game->player.Find("open-console"));
    }
    void linksTheAccountOnlyWhenTheServerSaysSo() {
        game->server.Change([](World& world) { world.db.Run("UPDATE users SET platform_id = NULL"); });
        // The first answer about the account is refused, so the page shows a notice whose action
        // asks again.
        game->server.RefuseNext(500, "the archive is closed", "/account");
        Open(2, "notice-action");
        Save("account-failed");
        game->player.Press("notice-action");
        // Looks the row up anew on each call, and counts one that isn't there as one that can't be
        // pressed.
        const auto canLink = [&] {
            const auto* row = game->player.Find("link-provider");
            return row && row->property("row").value<SettingsRow*>()->interactable;
        };
        WAIT_UNTIL(game->loop, canLink());
        // By the platform's sign-in, by linking, and by linking anew.
        for (int way = 0; way < 3; ++way) game->server.RefuseNext(500, "the archive is closed", "platform");
        // One press may try all three ways in turn. With fewer refusals a later way would succeed,
        // and the row would no longer be interactable.
        game->player.Press("link-provider");
        WAIT_UNTIL(game->loop, game->player.Find("toast"));
        QVERIFY(canLink());
        WAIT_UNTIL(game->loop, !game->player.Find("toast") && !game->navigator.IsLoadingScreenOrModal());
        game->player.Press("link-provider");
        WAIT_UNTIL(game->loop, !canLink());
    }
    void deletesTheAccountAndStartsAnew() {
        // A copy, for the user state holds another id by the end.
        const QString before = game->Get<UserState>().GetUserId();
        Open(1, "delete-account");
        game->player.Press("delete-account");
        WAIT_UNTIL(game->loop, game->player.Find("hold") && !game->navigator.IsLoadingScreenOrModal());
        Save("delete");
        // Keeps the finger down until held has passed 0.4, then lifts it, or with toTheEnd waits
        // until held is back at 0. The order matters: a wait for 0 alone could end before the hold
        // had begun.
        const auto hold = [&](bool toTheEnd) {
            QTest::mousePress(&game->game.window, Qt::LeftButton, {}, game->player.Centre("hold"));
            WaitUntil(game->loop, [&] { return game->player.Find("hold")->property("held").toDouble() > 0.4; });
            if (toTheEnd) WaitUntil(game->loop, [&] { return game->player.Find("hold")->property("held") == 0; });
            QTest::mouseRelease(&game->game.window, Qt::LeftButton, {}, game->player.Centre("hold"));
        };
        // Neither without the tick, nor for a finger that is lifted too early.
        game->player.Press("hold");
        game->player.Press("tick");
        hold(false);
        QCOMPARE(game->player.Find("hold")->property("held").toDouble(), 0.0);
        // What the server refuses is said, and changes nothing.
        game->server.RefuseNext(500, "the archive is closed", "account");
        hold(true);
        WAIT_UNTIL(game->loop, game->player.Text("toast").startsWith("Your account could not be deleted"));
        QVERIFY(game->Get<ClubState>().HasClub(before));
        WAIT_UNTIL(game->loop, !game->player.Find("toast") && !game->navigator.IsLoadingScreenOrModal());
        // Nor does it matter that its answer to the next attempt is lost.
        game->server.DelayNext(std::chrono::minutes(1), "/account");
        hold(true);
        // Both waits are needed. The game may still count as started right after the hold, so the
        // second alone could pass before anything was deleted.
        WAIT_UNTIL(game->loop, !game->game.HasStarted());
        WAIT_UNTIL(game->loop, game->game.HasStarted());
        QVERIFY(game->Get<UserState>().GetUserId() != before);
    }
};
TEST_CLASS(SettingsTest);
#include "SettingsTest.moc"
