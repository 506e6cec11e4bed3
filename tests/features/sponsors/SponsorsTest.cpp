/*
 * Signs and ends deals for the club's advertising spaces, and checks that they outlast the game
 * that made them. Start closes the game, opens a new one on the same folder and goes to the page,
 * so whatever is seen afterwards was read from what had been saved. The folder belongs to the test
 * object and stays the same through its tests. One test uses a GameAtHand of its own instead,
 * because it has to move the server's clock.
 */
#include "../GameAtHand.h"
#include "GameClock.h"
#include "pictures.h"
#include "progress/SponsorState.h"

using namespace std::chrono_literals;
using enum UIConstants::ScreenViewID;

// The spaces that the club sells, in a game that is closed and opened again.
class SponsorsTest : public QObject {
    Q_OBJECT

    QTemporaryDir folder;
    // Declared before the player, who is given its window. Members are destroyed in reverse order,
    // so he goes first.
    std::unique_ptr<Game> game;
    std::unique_ptr<Person> player;

    void Start() {
        // The player goes before his window, and the old game before the new one is made, so that
        // two never share the folder.
        player.reset();
        game.reset();
        game = std::make_unique<Game>(GameOptions{.folder = DataFolder{folder.path()}});
        player = std::make_unique<Person>(game->window);
        QVERIFY(EnterGame(*game));
        Await(game->loop, game->root->Get<Navigator>().ShowScreen(ClubSponsorshipScreen));
    }
    // False when the wait runs out. The item is looked up in each round, as it may not be there
    // yet.
    bool See(const char* name) {
        return WaitUntil(game->loop, [&] {
            const auto* item = player->Find(name);
            return item && item->isEnabled() && !game->root->Get<Navigator>().IsLoadingScreenOrModal();
        });
    }
    void Save(const QString& name) { SavePictures(game->window, "sponsors/" + name); }

private slots:
    void cleanup() {
        player.reset();
        game.reset();
    }

    void aDealOutlivesARestartUntilItEnds() {
        Start();
        QVERIFY(See("space-1"));
        QVERIFY(!player->Find("space-2")->isEnabled());  // the stadium is too small
        player->Press("space-1");
        Save("new");
        player->Press("space-1");
        QVERIFY(See("sponsor-2-sign"));
        Save("offers");
        player->Press("sponsor-2-sign");
        QVERIFY(See("advert-1-end"));
        QCOMPARE(player->Text("shirt-name"), "Greenacre Turf");

        Start();
        QVERIFY(See("advert-1-end"));
        Save("signed");
        player->Press("advert-1-end");
        QVERIFY(See("cancel"));
        Save("ending");
        player->Press("cancel");
        QVERIFY(See("advert-1-end"));
        player->Press("advert-1-end");
        QVERIFY(See("confirm"));
        player->Press("confirm");
        QVERIFY(See("space-1"));

        // The second restart shows that the end of a deal is saved as well as its beginning.
        Start();
        QVERIFY(See("space-1"));
        QVERIFY(!player->Find("advert-1"));

        // One that runs out leaves its space open.
        auto& clubs = game->root->Get<ClubState>();
        const QString id = game->root->Get<UserState>().GetUserId();
        // Slot 0 is what the page calls space-1 and advert-1.
        clubs.SignSponsor(id, game->root->Get<SponsorState>().GetSponsorByID(1), 0);
        QVERIFY(See("advert-1"));
        // A start 21 days back puts the deal past its end at once, and the open page has to free
        // the space unasked.
        clubs.GetClubByID(id)->ClubSponsors[0]->CreatedAt = game->root->Get<Clock>().In(-21);
        QVERIFY(See("space-1"));
    }

    // Also for whoever waits on the page until the builders are done.
    void aLargerStadiumOpensTheNextSpace() {
        GameAtHand ada;
        ada.Open();
        ada.server.Change([user = ada.Get<UserState>().GetUserId()](World& world) {
            world.db.Run("REPLACE INTO facilities VALUES (?, 'Stadium_Capacity', 2, ?, ?)", user, world.now,
                         world.now + 1h);
        });
        ada.Visit(ClubSponsorshipScreen);
        const auto& facilities = ada.Get<FacilitiesState>();
        // The game has to know of the work before the clock moves, or the space wouldn't open
        // before the eyes of someone waiting.
        WAIT_UNTIL(ada.loop, facilities.CheckForUpgradeInProgress(GWDConstants::FacilityType::Stadium));
        QVERIFY(!ada.player.Find("space-2")->isEnabled());
        ada.server.SetClock(ada.Get<Clock>().Now() + 1h);
        // Only the server's clock has moved so far. The game's has to follow it for both to agree
        // that the hour is over.
        ada.Get<GameClock>().Follow(ada.server.Ahead());
        WAIT_UNTIL(ada.loop, ada.player.Find("space-2")->isEnabled());
    }

    void everySpaceIsSold() {
        Start();
        const QString id = game->root->Get<UserState>().GetUserId();
        const auto& state = game->root->Get<SponsorState>();
        // The slots 0 to 4 get the sponsors 10, 8, 6, 4 and 2, so none has two spaces. They are
        // signed in the club's state, since the page lets him press only spaces that are open.
        for (int slot = 0; slot < 5; ++slot)
            game->root->Get<ClubState>().SignSponsor(id, state.GetSponsorByID(10 - 2 * slot), slot);
        QVERIFY(See("advert-5"));
        Save("full");
    }
};
TEST_CLASS(SponsorsTest);
#include "SponsorsTest.moc"
