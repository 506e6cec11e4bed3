#include "../GameAtHand.h"
#include "clubs/ClubState.h"
#include "clubs/IClubRepository.h"
#include "pictures.h"

using UIConstants::ScreenViewID;

class TacticsTest : public QObject {
    Q_OBJECT

    std::unique_ptr<GameAtHand> game;

    const Squad& Saved() { return *game->Get<IClubRepository>().GetUsersClub()->Squad.Get(); }
    static QString Place(int place) { return "place-" + QString::number(place); }
    QString Name(int place) { return game->player.Text(Place(place)); }
    void Open() {
        Await(game->loop, game->navigator.ShowScreen(ScreenViewID::TacticsScreen));
        WAIT_UNTIL(game->loop, game->player.Find(Place(10)) && !game->navigator.IsLoadingScreenOrModal());
    }
    // As a finger does: there is always a point between.
    void Carry(int from, int to, bool letGo = true) {
        auto& window = game->game.window;
        const QPoint start = game->player.Centre(Place(from)), end = game->player.Centre(Place(to));
        QTest::mousePress(&window, Qt::LeftButton, {}, start);
        for (int i = 1; i <= 4; ++i) QTest::mouseMove(&window, start + (end - start) * i / 4);
        if (letGo) QTest::mouseRelease(&window, Qt::LeftButton, {}, end);
    }

private slots:
    void init() {
        game = std::make_unique<GameAtHand>();
        game->Open();
        Open();
    }
    void cleanup() { game.reset(); }

    void aPlayerIsPutInAnothersPlace() {
        const auto before = Saved().GetLineUpPlayerIDs();
        const QString starter = Name(8), substitute = Name(13);
        Carry(13, 8);
        QCOMPARE(Name(8), substitute);
        QCOMPARE(Name(13), starter);
        WAIT_UNTIL(game->loop, Saved().GetPlayerAt(8) == before[13] && Saved().GetPlayerAt(13) == before[8]);
    }
    void aStarterIsOpenedOverThePitch() {
        game->player.Press(Place(9));
        WAIT_UNTIL(game->loop, game->player.Find("strip-0"));
        SavePicture(game->game.window, "tactics-quick");
        SavePicture(game->game.window, "tactics-quick", {900, 420});
    }
    void pictures() {
        Carry(14, 9, false);
        SavePicture(game->game.window, "tactics-carry");
        QTest::mouseRelease(&game->game.window, Qt::LeftButton, {}, game->player.Centre(Place(9)));
        SavePicture(game->game.window, "tactics-dropped");
    }
};
TEST_CLASS(TacticsTest);
#include "TacticsTest.moc"
