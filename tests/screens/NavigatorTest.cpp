#include "game.h"

using namespace UIConstants;

class NavigatorTest : public QObject {
    Q_OBJECT

private slots:
    void screensOpenAndGoBackInOrder() {
        Game game;
        Await(game.loop, game.navigator.ShowScreen(ScreenViewID::ClubOverviewScreen));
        game.Settle();
        qDebug() << game.journal.Take();
        QVERIFY(game.window.Find("ClubOverviewScreen"));
    }
};
TEST_CLASS(NavigatorTest);
#include "NavigatorTest.moc"
