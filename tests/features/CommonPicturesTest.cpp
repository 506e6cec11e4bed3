/*
 * Saves pictures of the common modals, each at three window sizes, for people to look at. Draw
 * opens one modal, and Save takes the pictures and closes it, so the next one starts with none
 * open. The code compares no pictures; it fails when a modal doesn't come or go in time. Colours
 * and language stay as they were last set, so the order in draws() decides how the later pictures
 * look.
 */
#include "GameAtHand.h"
#include "TextTable.h"
#include "economy/InventoryState.h"
#include "parameters/ModalParams.h"
#include "pictures.h"
#include "players/PlayerState.h"
#include "progress/EventLeaderboardsState.h"

#include <QQmlComponent>

using GWDConstants::CurrencyType;
using UIConstants::ModalViewID;

// Draws every common modal, at its best and at its worst. Whether it looks right is for people to say.
class CommonPicturesTest : public QObject {
    Q_OBJECT

    std::unique_ptr<GameAtHand> game;

    void Wear(const char* first, const char* second) {
        // Theme can be reached from QML, so a small object sets the colours as soon as it is
        // complete. It is deleted at once, and the colours stay until the next call.
        QQmlComponent club(&game->Get<PageEngine>());
        club.setData(QString("import QtQml\nimport Goalward.Widgets\nQtObject { Component.onCompleted: { "
                             "Theme.clubFirst = '%1'; Theme.clubSecond = '%2' } }")
                         .arg(first, second)
                         .toUtf8(),
                     {});
        delete club.create();
    }
    void Open(ModalViewID id, std::any data) {
        game->navigator.ShowModal(id, std::move(data)).Detach();
        // The count alone isn't enough: the modal may still be moving in or have the spinner over
        // it, and the picture would show that.
        QVERIFY(WaitUntil(game->loop, [&] {
            return game->navigator.GetModalCount() == 1 && !game->navigator.IsLoadingScreenOrModal() &&
                   !game->Get<LoadingSpinnerViewModel>().visible;
        }));
    }
    void Save(const QString& name) {
        for (const QSize size : {QSize(1280, 720), QSize(2400, 1080), QSize(900, 420)})
            SavePicture(game->game.window, "common/" + name, size);
        game->navigator.CloseAllModals();
        // Open takes a count of 1 as the sign that its own modal is there, so none may be left
        // over.
        QVERIFY(WaitUntil(game->loop, [&] { return game->navigator.GetModalCount() == 0; }));
    }
    void Draw(const QString& name, ModalViewID id, std::any data) {
        Open(id, std::move(data));
        Save(name);
    }
    void Draw(const QString& name, CurrencyType currency, int missing, int cost) {
        // The figures go straight to the modal and not through the balance, so they needn't fit
        // what the club owns.
        Draw(name, ModalViewID::InsufficientCurrencyModal, InsufficientCurrencyModalParams{currency, missing, cost});
    }

private slots:
    void draws() {
        game = std::make_unique<GameAtHand>();
        game->Open();
        // Stands before the first offer, so that it is drawn without the shop. It holds for one
        // request, and the next picture can have its packs.
        game->server.RefuseNext(500, "closed", "store");
        Draw("lack-failed", CurrencyType::cash, 39'000, 40'000);

        Draw("lack", CurrencyType::cash, 1'240'000, 6'240'000);
        // Figures with many digits, to see whether they find room. They still fit a 32-bit int.
        Draw("lack-one", CurrencyType::cash, 1'999'999'999, 2'000'000'000);
        Draw("lack-credits", CurrencyType::credits, -40, 290);
        Draw("lack-unsold", CurrencyType::gold, 7, 7);
        Draw("question", ModalViewID::CustomModal,
             CustomModalParams{"Retire player",
                               "Are you sure you want to retire this player?<br>Bartholomäus Oosterveen-Fenstermacher",
                               "Retire",
                               "Cancel",
                               {}});
        Draw("question-plain", ModalViewID::CustomModal, CustomModalParams());
        Draw("error", ModalViewID::ErrorModal, QString("The match was over before you arrived."));
        Draw("error-long", ModalViewID::ErrorModal,
             QString("The request could not be read: ") +
                 QString("unexpected character in the squad's list of players, ").repeated(16));
        Draw(
            "confirm", ModalViewID::ConfirmationModal,
            ConfirmationModalParams{"Sell Emeka Okonjwo?", "Until the auction is over he can't play for you.", {}, {}});
        Draw("secure", ModalViewID::SecureActionModal, SecureActionModalParams());
        Draw("push", ModalViewID::PushNotificationModal, {});
        Draw("splash", ModalViewID::OnboardingTutorialModal,
             OnboardingModalParams{"TacticsScreen", OnboardingModalType::Screen, {}});
        auto reward = std::make_shared<Reward>();
        reward->Currencies = {{"cash", "1500000"}, {"credits", "250"}, {"boost_minor", "5"}};
        Draw("reward", ModalViewID::ClaimRewardsModal, RewardsModalParams::ForReward(reward));
        // The same reward is filled anew, which is possible because Draw has already closed the
        // modal that showed it.
        reward->Currencies = {{"boost_minor", "10"}, {"boost_major", "3"}};
        Draw("reward-boosts", ModalViewID::ClaimRewardsModal, RewardsModalParams::ForReward(reward));
        Draw("reward-kit", ModalViewID::ClaimRewardsModal, RewardsModalParams::ForInventoryItem("hoops"));
        // Takes the last badge the inventory has, so there must be at least one.
        Draw("reward-badge", ModalViewID::ClaimRewardsModal,
             RewardsModalParams::ForInventoryItem(game->Get<InventoryState>().GetBadges().back()->spriteName));
        const auto& state = game->Get<PlayerState>();
        Draw("reward-player", ModalViewID::ClaimRewardsModal,
             RewardsModalParams::ForPlayer(state.GetData().Players.begin()->first));
        // These go by themselves, perhaps before a busy machine has drawn them.
        Await(game->loop, game->navigator.ShowModal(ModalViewID::ReconnectionModal));
        // Saved right after Await and not through Open, whose wait for exactly one modal could
        // miss one that has already gone.
        Save("reconnection");
        Await(game->loop,
              game->navigator.ShowModal(ModalViewID::ToastModal, QString("Thank you, your report is on its way")));
        Save("toast");

        Wear("#f2b705", "#1b1b1b");
        Draw("lack-yellow-black", CurrencyType::boost_major, 4, 9);
        Draw("question-yellow-black", ModalViewID::CustomModal,
             CustomModalParams{"Leave Tarnmoor Athletic for good",
                               "Your club, its players and its cups will be gone.",
                               "Leave",
                               "Stay",
                               {}});
        Draw("error-yellow-black", ModalViewID::ErrorModal, QString("The match was over before you arrived."));
        Wear("#7cc4ee", "#7a1f3d");
        // German from here to the end, so what is drawn in English has to come before it.
        game->Get<Localizer>().SelectLocale("de");
        Draw("lack-sky-claret", CurrencyType::cash, 1'240'000, 6'240'000);
        // Three seconds give Save time for all its sizes while the purchase is still under way.
        // The delay has to be set before the button is pressed.
        game->server.DelayNext(std::chrono::seconds(3), "purchase");
        Open(ModalViewID::InsufficientCurrencyModal,
             InsufficientCurrencyModalParams{CurrencyType::cash, 40'000, 5'040'000});
        game->player.Press("buy");
        Save("lack-buying");
    }
    void drawsTheGallery() {
        // The gallery needs no game and no server, just texts, an engine and a window. The engine
        // is given the texts, so they are declared before it and outlive it.
        MainLoop loop;
        TextTable texts;
        PageEngine engine(texts);
        TestWindow window;
        window.Show(engine, "import Goalward.GalleryModals\nModals {}");
        window.Press("lack");
        // The offer comes up some turns of the loop after the press, and the picture has to wait
        // for it.
        WAIT_UNTIL(loop, window.Find("buy"));
        SavePicture(window, "common/gallery");
    }
};
TEST_CLASS(CommonPicturesTest);
#include "CommonPicturesTest.moc"
