#include "CardsAtHand.h"
#include "EventCarouselCell.h"
#include "Formation.h"
#include "MatchDayPitchUIComponent.h"
#include "MostValuablePlayersTable.h"
#include "PlayerCardViewModel.h"
#include "ProfileBoosts.h"
#include "TransfersBoosts.h"
#include "parameters/BoostParams.h"
#include "pictures.h"

using UIConstants::ModalViewID;

// Draws the cards and boosts with a real club. Whether it looks right is for people to say.
class CardsPicturesTest : public QObject {
    Q_OBJECT

    std::unique_ptr<CardsAtHand> game;

    void Save(const QString& name) {
        for (const QSize size : {QSize(1280, 720), QSize(900, 420)}) SavePicture(game->cards, "cards/" + name, size);
    }

private slots:
    void init() { game = std::make_unique<CardsAtHand>(); }

    void draws() {
        const auto player = game->At(10);
        player->Statuses.Status.Fitness = 73;
        QVariantMap card;
        const auto first = game->Make<PlayerCardViewModel>(), second = game->Make<PlayerCardViewModel>();
        first->Initialise(player);
        second->Initialise(game->At(0));
        game->Show(R"(Page {
            required property PlayerCardViewModel first
            required property PlayerCardViewModel second
            Row { x: 32; y: 32; spacing: 20
                PlayerCardView { viewModel: first }
                PlayerCardView { viewModel: second }
                PlayerCardView { viewModel: first; size: "small" }
                PlayerCardView { viewModel: second; size: "mini" }
            }
        })",
                   {{"first", QVariant::fromValue(first.get())}, {"second", QVariant::fromValue(second.get())}});
        WaitUntil(game->loop, [&] { return first->picture.value()["face"].toMap()["club"].toMap().contains("badge"); });
        Save("card");
    }
};
TEST_CLASS(CardsPicturesTest);
#include "CardsPicturesTest.moc"
