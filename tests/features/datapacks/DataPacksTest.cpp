/*
 * Works the data pack dialog the way a person would, with presses and typed keys, while IsShown
 * and IsToasted wait until the view has settled. One test turns pages, searches and applies a
 * pack, then checks that player names and news are renewed. The other sends an offer with one
 * fault after another, reads the guide and at last finds the offered pack in the list.
 */
#include "../GameAtHand.h"
#include "inbox/NewsFeedState.h"
#include "market/ISpotlightRepository.h"
#include "market/SpotlightState.h"
#include "pictures.h"
#include "players/PlayerState.h"

#include <QClipboard>
#include <QGuiApplication>

using UIConstants::ModalViewID;

class DataPacksTest : public QObject {
    Q_OBJECT

    std::unique_ptr<GameAtHand> game;
    Person& Player() { return game->player; }
    // The press puts the cursor in the field, and selecting and deleting clear it, so the text
    // replaces what was there. Letters are typed as Latin-1, so text outside of it can't be
    // written this way.
    void Write(const char* field, const QString& text) {
        Player().Press(field);
        QTest::keySequence(&game->game.window, QKeySequence::SelectAll);
        QTest::keyClick(&game->game.window, Qt::Key_Delete);
        for (const QChar letter : text) QTest::keyClick(&game->game.window, letter.toLatin1());
    }
    // Waits and doesn't just look: false means that the item never came, or that loading never
    // ended.
    bool IsShown(const char* name) {
        return WaitUntil(game->loop, [&] { return Player().Find(name) && !game->navigator.IsLoadingScreenOrModal(); });
    }
    // A toast has come and gone.
    bool IsToasted() {
        // The toast has to be seen open first; otherwise the moment before it appears would
        // already pass for its end.
        const auto isOpen = [&] { return game->navigator.GetTopModalID() == ModalViewID::ToastModal; };
        return WaitUntil(game->loop, isOpen) &&
               WaitUntil(game->loop, [&] { return !isOpen() && !game->navigator.IsLoadingScreenOrModal(); });
    }

private slots:
    void init() {
        game = std::make_unique<GameAtHand>();
        game->Open();
    }
    void cleanup() { game.reset(); }

    void packsAreTurnedSearchedAndApplied() {
        // Written before the dialog opens, so its first request finds them. With the 37 new ones
        // there are 40 packs in all.
        game->server.Change([](World& world) {
            for (int i = 0; i < 37; ++i)
                world.db.Run("INSERT INTO data_packs (id, name, address, rating) VALUES (?, ?, '/none', 2)", 100 + i,
                             QString("Village Legends %1").arg(i));
        });
        game->navigator.ShowModal(ModalViewID::DataPackModal, true).Detach();
        QVERIFY(IsShown("pack-11"));
        SavePicture(game->game.window, "data-packs");
        QCOMPARE(Player().Text("page"), "1/2");  // 40 packs
        Player().Press("next-page");
        WAIT_UNTIL(game->loop, Player().Text("page") == "2/2" && IsShown("pack-11"));
        QVERIFY(!Player().Find("next-page")->isEnabled());

        Write("search-text", "vil");
        Player().Press("search");
        // Three letters bring a toast and no search, so the list stays on its second page.
        QVERIFY(IsToasted());
        QCOMPARE(Player().Text("page"), "2/2");
        // Typed in small letters, although the names have a capital: case makes no difference to
        // the search.
        Write("search-text", "legends 3");
        Player().Press("search");
        WAIT_UNTIL(game->loop, Player().Text("page") == "1/1");  // 3, and 30 to 36
        Player().Press("show-all");
        WAIT_UNTIL(game->loop, Player().Text("page") == "1/2" && IsShown("pack-2"));

        // Fetched beforehand, so that a player with an old name is there to compare with.
        Await(game->loop, game->Get<ISpotlightRepository>().GetPlayers(game->Get<UserState>().GetUserId()));
        // Goes through the state on each call, as the listings may be replaced when the pack is
        // applied.
        const auto star = [this] { return game->Get<SpotlightState>().GetData().Listings[0]->Player.Get(); };
        const QString before = star()->GetFullName();
        auto& news = game->Get<NewsFeedState>().GetData();
        const auto old = std::make_shared<NewsFeedMessage>();
        // A mark among the old news: once it is gone, the list has been fetched again. An emptied
        // list lacks it too, hence the look at initialised as well.
        news.AddMessageToTop(old);
        Player().Press("pack-2");
        WAIT_UNTIL(game->loop, !game->navigator.GetModalCount());
        WAIT_UNTIL(game->loop, news.initialised && !news.Messages.Contains(old));  // told with the new names
        QCOMPARE(game->Get<IDataPackRepository>().ChosenDataPack(), 2);
        WAIT_UNTIL(game->loop, star()->GetFullName() != before);
    }
    void aPackIsOffered() {
        game->navigator.ShowModal(ModalViewID::DataPackModal, true).Detach();
        Player().Press("offer");
        QVERIFY(IsShown("send"));
        // Each row has a fault in just one field, and an empty text stands for no error at the
        // other. This also shows that an earlier error is cleared once its field is right.
        const struct {
            const char *name, *address, *nameError, *addressError;
        } wrong[] = {{"abc", "https://a.example/p", "A name needs at least 4 letters", ""},
                     {"abcd", "a.example/p", "", "This isn't the address of a file"},
                     {"abcd", "ftp://a.example/p", "", "This isn't the address of a file"},
                     {"abcd", "http://a.example/p", "", "The address has to start with https"}};
        for (const auto& form : wrong) {
            Write("pack-name", form.name);
            Write("pack-address", form.address);
            Player().Press("send");
            QCOMPARE(Player().Find("pack-name")->property("error").toString(), form.nameError);
            QCOMPARE(Player().Find("pack-address")->property("error").toString(), form.addressError);
            // Waits until the toast has gone too, since it would lie over the fields of the next
            // round.
            QVERIFY(IsToasted());
        }
        SavePicture(game->game.window, "data-pack-offer");
        Player().Press("guide");
        QVERIFY(IsShown("copy"));
        Player().Press("copy");
        SavePicture(game->game.window, "data-pack-guide");
        QVERIFY(
            QGuiApplication::clipboard()->text().startsWith("{\r\n\t\"PlayerData\": [\r\n\t\t{\r\n\t\t\t\"ID\": 1,"));
        // The guide's example has to be JSON that can be read, not just text that begins like it.
        QVERIFY(!ParseJson(QGuiApplication::clipboard()->text().toUtf8()).as_object().empty());
        game->navigator.CloseTopModal();
        // The guide lay over the form, so the form's button is back and the guide's has to be
        // gone.
        QVERIFY(IsShown("send") && WaitUntil(game->loop, [&] { return !Player().Find("copy"); }));
        // The name is still "abcd" from the last row. The address ends in a space, which must not
        // stand in the way of the offer.
        Write("pack-address", "https://a.example/p ");
        Player().Press("send");
        QVERIFY(IsShown("pack-101"));
        QCOMPARE(Player().Text("pack-101"), "abcd");
    }
};
TEST_CLASS(DataPacksTest);
#include "DataPacksTest.moc"
