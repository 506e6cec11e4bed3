#include "../GameAtHand.h"
#include "pictures.h"

using enum UIConstants::ScreenViewID;

// Draws the club's own pages as its manager sees them. Whether they look right is for people to say.
class HomePicturesTest : public QObject {
    Q_OBJECT

private slots:
    void draws() {
        GameAtHand game;
        game.Open();
        const QString own = game.Get<UserState>().GetUserId();
        const auto save = [&](const char* name) {
            int frames = 0;
            WaitUntil(game.loop, [&] { return ++frames > 90; });
            for (const QSize size : {QSize(1280, 720), QSize(900, 420)})
                SavePicture(game.game.window, QString("home/") + name, size);
        };
        save("overview");
        game.Visit(ClubHomeScreen);
        save("club");
        game.Visit(FinancesScreen);
        save("finances");
        game.Visit(ClubProfileScreen);
        save("profile");
        for (const char* tab : {"squad", "achievements", "history"}) {
            game.player.Press(tab);
            save(tab);
        }
    }
};
TEST_CLASS(HomePicturesTest);
#include "HomePicturesTest.moc"
