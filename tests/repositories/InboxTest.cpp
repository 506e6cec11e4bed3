/*
 * Buys a player on the market and checks that the signing turns up in the assistant's inbox and in
 * the news of the league. init carries out the whole transfer before each test, so the tests
 * merely load and read. Both start two loads and await the second one first, which would show
 * doubled messages if the two got in each other's way.
 */
#include "Career.h"
#include "inbox/AssistantManagerState.h"
#include "inbox/IAssistantManagerRepository.h"
#include "inbox/INewsFeedRepository.h"
#include "inbox/NewsFeedState.h"
#include "leagues/LeagueState.h"
#include "market/BuyNowState.h"
#include "market/IBuyNowRepository.h"
#include "world/World.h"

// What a transfer leaves behind in the inbox and in the news.
class InboxTest : public QObject {
    Q_OBJECT

    std::unique_ptr<Career> ada;
    std::shared_ptr<Player> player;

private slots:
    void init() {
        ada = std::make_unique<Career>();
        const auto club = ada->Found("Hollin Ferry");
        ada->Wait(ada->clubs.InitialiseSquad(ada->User()));
        // Enough for whatever the first offer costs. Without a WHERE the statement raises every
        // row of the wallet.
        ada->server.Change([](World& world) { world.db.Run("UPDATE wallet SET amount = 100000000"); });
        const auto offer = ada->Wait(ada->Get<IBuyNowRepository>().GetPlayers(ada->User())).value().front();
        player = ada->Wait(ada->Get<IBuyNowRepository>().BuyPlayer(offer->ListingID, 0, 0));
        QVERIFY(player);

        // Puts the club into league 7, whose table holds it alone. This is entered in the local
        // state by hand.
        club->competitions.DomesticLeague.LeagueID = 7;
        const auto standing = std::make_shared<LeagueStandingData>();
        standing->ClubID = ada->User();
        ada->Get<LeagueState>().AddLeague(7, {standing});
    }
    void cleanup() {
        // The player came from the career's repositories, so this share in him is dropped before
        // the career goes.
        player.reset();
        ada.reset();
    }

    // Only the latest of two loads fills the state.
    void theAssistantTellsOfASigning() {
        auto& inbox = ada->Get<IAssistantManagerRepository>();
        const auto& state = ada->Get<AssistantManagerState>().GetData();
        auto first = inbox.Get();
        ada->Wait(inbox.Get());
        ada->Wait(std::move(first));
        QVERIFY(state.initialised);
        // The messages may arrive after both tasks are done, so they are waited for.
        WAIT_UNTIL(ada->loop, state.Messages.Count() > 0);
        QCOMPARE(state.Messages.Count(), 1);
        const auto message = state.Messages[0];
        QCOMPARE(message->Title.Get(), "New signing");
        QVERIFY(message->Description.Get().contains(player->Surname.Get()));
        QCOMPARE(message->NavigatesToModalID.Get(), UIConstants::ModalViewID::PlayerProfileModal);
        // any_cast throws if screenData holds anything but an int, so the type is checked along
        // with the value.
        QCOMPARE(std::any_cast<int>(message->screenData), player->PlayerInstanceId.Get());
        QCOMPARE(state.UnreadCountTotal.Get(), 1);
    }
    void theLeagueHearsOfIt() {
        auto& news = ada->Get<INewsFeedRepository>();
        const auto& state = ada->Get<NewsFeedState>().GetData();
        auto first = news.Get();
        ada->Wait(news.Get());
        ada->Wait(std::move(first));
        QVERIFY(state.initialised);
        // The newest comes first: the signing is at 0, the takeover behind it.
        QCOMPARE(state.Messages.Count(), 2);  // before it, that she has taken over the club
        const auto message = state.Messages[0];
        QCOMPARE(message->SubType.Get(), NewsFeedMessageSubType::TransfersBought);
        // The placeholders stay in the stored texts; PlayerID says which player is meant.
        QCOMPARE(message->Title.Get(), "$PLAYERNAME$ changes clubs");
        QVERIFY(message->Description.Get().startsWith("$CLUBNAME$ have signed $PLAYERNAME$ for"));
        QCOMPARE(message->PlayerID.Get(), player->PlayerInstanceId.Get());
    }
};
TEST_CLASS(InboxTest);
#include "InboxTest.moc"
