#include "../GameAtHand.h"
#include "UIRegistry.h"
#include "ViewModels.h"
#include "clubs/ClubState.h"
#include "pictures.h"

using enum UIConstants::ScreenViewID;

namespace {

// Stands for screens that are not what is tried here.
class Blank : public BaseScreenViewModel {
public:
    explicit Blank(BaseScreenView& view) : BaseScreenViewModel(view) {}
};

}  // namespace

class FrameTest : public QObject {
    Q_OBJECT

    std::unique_ptr<GameAtHand> game;

private slots:
    void init() {
        game = std::make_unique<GameAtHand>();
        auto& registry = game->Get<UIRegistry>();
        for (const auto id : {ClubOverviewScreen, SquadScreen, TacticsScreen, LeagueScreen, TransfersOverviewScreen,
                              TransfersScreen, ScoutingScreen, CompetitionOverview, ShopScreen, NewsFeedScreen})
            if (!game->Get<PreloadedAssetLoader>().Has(EnumName(id)))
                registry.RegisterDependency<Blank>(id, "Widgets/frame/Page");
    }
    void cleanup() {
        for (const auto& t : game->log.Texts()) qInfo("%s", qPrintable(t));
        game.reset();
    }

    void draws() {
        WAIT_UNTIL(game->loop, game->player.Find("menu") && game->navigator.GetTopScreenID() != None);
        qWarning() << game->Balance(GWDConstants::CurrencyType::cash) << game->Get<UserState>().GetUserId()
                   << game->player.Find("cash")->property("amount");
        const auto club = game->Get<ClubState>().GetClubByUserID(game->Get<UserState>().GetUserId());
        qWarning() << bool(club) << (club ? club->Name.Get() : "none");
        SavePicture(game->game.window, "frame/home");
        SavePicture(game->game.window, "frame/home", {900, 420});
        game->player.Press("menu");
        SavePicture(game->game.window, "frame/menu");
        SavePicture(game->game.window, "frame/menu", {900, 420});
        game->player.Press("menu");
        game->navigator.ShowScreen(FacilitiesOverviewScreen).Detach();
        WAIT_UNTIL(game->loop, game->player.Find("seats"));
        SavePicture(game->game.window, "frame/facilities");
        SavePicture(game->game.window, "frame/facilities", {900, 420});
    }
};
TEST_CLASS(FrameTest);
#include "FrameTest.moc"
