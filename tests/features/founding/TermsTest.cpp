/*
 * Shows the terms twice in one game and checks that each acceptance is announced exactly once and
 * stores the marketing choice of that round.
 */
#include "../GameAtHand.h"
#include "pictures.h"

class TermsTest : public QObject {
    Q_OBJECT

private slots:
    void areAcceptedOnceAndAskForNothingMore() {
        GameAtHand game;
        game.Open();
        int accepted = 0;
        const auto hearing = game.Get<Broker<RegisterOnTermsAcceptedEvent>>().Subscribe([&](auto&) { ++accepted; });
        // Yes comes first on purpose: the second round leaves the box alone, and must still turn
        // the stored yes into a no.
        for (const bool writeToMe : {true, false}) {
            accepted = 0;
            game.navigator.ShowModal(UIConstants::ModalViewID::TermsModal).Detach();
            WAIT_UNTIL(game.loop, game.player.Find("accept") && !game.navigator.IsLoadingScreenOrModal());
            SavePicture(game.game.window, "terms");
            if (writeToMe) game.player.Press("marketing");
            game.player.Press("accept");
            WAIT_UNTIL(game.loop, !game.navigator.GetModalCount());
            QCOMPARE(accepted, 1);
            QCOMPARE(game.Get<UserState>().GetData().Marketing.accepted, writeToMe);
        }
    }
};
TEST_CLASS(TermsTest);
#include "TermsTest.moc"
