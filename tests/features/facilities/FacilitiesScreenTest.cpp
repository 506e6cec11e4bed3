#include "../GameAtHand.h"
#include "parameters/ModalParams.h"
#include "pictures.h"

using GWDConstants::CurrencyType;
using GWDConstants::FacilityType;
using GWDConstants::SubFacilityType;
using enum UIConstants::ScreenViewID;

class FacilitiesScreenTest : public QObject {
    Q_OBJECT

private slots:
    // He came for the training places, and goes back to where he came from.
    void whoeverComesForOnePartFindsItAndHurriesIt() {
        GameAtHand game;
        game.Open();
        game.SetBalance("cash", 5'000'000);
        game.SetBalance("credits", 1'000);
        game.Visit(FinancesScreen);
        game.Visit(FacilitiesOverviewScreen,
                   FacilitiesOverviewParams{FacilityType::TrainingGround, SubFacilityType::Training_Capacity});
        WAIT_UNTIL(game.loop, game.player.Find("build-Training_Capacity"));
        const auto save = [&](const QString& name) {
            for (const QSize size : {QSize(1280, 720), QSize(900, 420)})
                SavePicture(game.game.window, "facilities/" + name, size);
        };
        save("free");
        game.player.Press("build-Training_Capacity");
        WAIT_UNTIL(game.loop, game.player.Find("finish"));
        save("building");
        game.player.Press("finish");
        WAIT_UNTIL(game.loop, !game.IsBuilding());
        QVERIFY(game.Balance(CurrencyType::credits) < 1'000);
        QCOMPARE(game.Get<FacilitiesState>()
                     .GetSubFacilityByType(FacilityType::TrainingGround, SubFacilityType::Training_Capacity)
                     ->CurrentLevel.Get(),
                 1);
        game.player.Press("back");
        WAIT_UNTIL(game.loop, game.navigator.GetTopScreenID() == FinancesScreen);
    }
};
TEST_CLASS(FacilitiesScreenTest);
#include "FacilitiesScreenTest.moc"
