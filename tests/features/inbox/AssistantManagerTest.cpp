/*
 * Follows the assistant manager's messages from where they arise, in the squad's condition, in
 * notifications from the server or written straight into the state, to the inbox page and the
 * notes over other pages, and on to the screen or modal they open. Before each test the game is
 * opened with its notes switched on, and the test waits until inbox and squad are loaded. Messages
 * are appended to the state, so the newest is last there, but the page shows it in row 0. Several
 * tests leave and return to a page, since messages, counts and the place in the list have to
 * survive that.
 */
#include "../GameAtHand.h"
#include "application/ApplicationService.h"
#include "inbox/AssistantManagerState.h"
#include "inbox/IAssistantManagerRepository.h"
#include "market/AuctionState.h"
#include "market/BuyNowState.h"
#include "market/IAuctionsRepository.h"
#include "market/IBuyNowRepository.h"
#include "objectives/IObjectivesRepository.h"
#include "parameters/ModalParams.h"
#include "players/IPlayerRepository.h"
#include "players/PlayerState.h"

using UIConstants::ModalViewID;
using enum UIConstants::ScreenViewID;

// The assistant manager writes, and her messages lead to what they are about.
class AssistantManagerTest : public QObject {
    Q_OBJECT

    std::unique_ptr<GameAtHand> game;

    MainLoop& Loop() { return game->loop; }
    AssistantManagerStateData& Inbox() { return game->Get<AssistantManagerState>().GetData(); }
    // The helpers and tests address players by their place in this list, so a test that needs the
    // same men throughout keeps one copy of it.
    std::vector<std::shared_ptr<Player>> Squad() {
        return game->Get<PlayerState>().GetPlayersFromUser(game->Get<UserState>().GetUserId());
    }
    QString Text(int row) { return game->player.Text("message-" + QString::number(row)); }
    // What she says over the page; there may be other things as well.
    QQuickItem* Note(const char* title) {
        // Notes are numbered from 0 without a gap, so the first number without an item ends the
        // search, and null is returned.
        for (int place = 0;; ++place) {
            auto* note = game->player.Find("note-" + QString::number(place));
            if (!note || note->property("text") == title) return note;
        }
    }
    // Where it stands in the inbox; -1 when it isn't there. A squad can have worries of its own.
    int Row(const char* title) {
        // The first row without text counts as the end of the list.
        for (int row = 0; !Text(row).isEmpty(); ++row)
            if (Text(row) == title) return row;
        return -1;
    }
    QString Said(const char* id) {
        const auto message = Inbox().GetMessageByID(id);
        // Takes everything after the first line break: of "Some words\n(Smith)." it leaves
        // "(Smith).". It is empty as well when there is no such message, so it can be asked while
        // waiting.
        return message ? message->Description.Get().section('\n', 1) : QString();
    }
    // Puts a message straight into the state, past the server. The generator fills in the rest at
    // random, so tests should look only at title, type and time.
    void Write(const char* title, AssistantManagerMessageType type) {
        const auto message = AssistantManagerDataGenerator::CreateRandomMessage(
            type, AssistantManagerMessagePriority::High, game->Get<Clock>().Now());
        message->Title = QString(title);
        Inbox().AddMessage(message);
    }

private slots:
    void init() {
        game = std::make_unique<GameAtHand>();
        // Has to be set before the game is opened by the next line.
        game->showsNotes = true;
        game->Open();
        // The tests reach as far as the thirteenth player, so the squad must be complete before
        // they begin.
        WAIT_UNTIL(Loop(), Inbox().initialised && Squad().size() > 16);
    }
    void cleanup() { game.reset(); }

    void aWorryStandsUntilItIsSettled() {
        const auto squad = Squad();
        std::vector<int> ids;
        // The IDs stay the same when a new answer from the server replaces the players.
        for (const auto& player : squad) ids.push_back(player->PlayerInstanceId);
        // On the server: the start may still bring the squad as it is there.
        const auto treat = [&](int injured, int fitness) {
            // Of the first eleven, as many as asked are injured for three more days; the others
            // become healthy as of now, so each call also undoes the one before. Only the
            // thirteenth player gets the fitness, which keeps the two worries apart.
            game->server.Change([&](World& world) {
                for (int i = 0; i < 11; ++i)
                    world.db.Run("UPDATE players SET injury = 22, healthy = ? WHERE id = ?",
                                 i < injured ? world.now + std::chrono::days(3) : world.now, ids[i]);
                world.db.Run("UPDATE players SET fitness = ?, tired = ? WHERE id = ?", fitness, world.now, ids[12]);
            });
            // The change was made on the server only; the game learns of it by fetching the squad.
            Await(Loop(), game->Get<IPlayerRepository>().GetClubsPlayers(game->Get<UserState>().GetUserId()));
        };
        treat(11, 30);
        WAIT_UNTIL(Loop(), Said("Injured").endsWith("...)."));
        // Nine commas part ten entries, so with eleven injured the list is cut short and ends in
        // dots.
        QCOMPARE(Said("Injured").count(','), 9);
        treat(1, 30);
        WAIT_UNTIL(Loop(), Said("Injured") == "(" + squad[0]->Surname.Get() + ").");
        QCOMPARE(Said("Fitness"), "(" + squad[12]->Surname.Get() + ").");
        // No news when a new scene fills the inbox anew.
        const Moment since = Inbox().GetMessageByID("Fitness")->CreatedAt;
        Await(Loop(), game->Get<IAssistantManagerRepository>().Get());
        WAIT_UNTIL(Loop(), Inbox().GetMessageByID("Fitness"));
        QCOMPARE(Inbox().GetMessageByID("Fitness")->CreatedAt.Get(), since);

        game->Visit(AssistantManagerScreen);
        // The page shows titles, while the state is asked by ID: these two are "Injured" and
        // "Fitness".
        WAIT_UNTIL(Loop(), Row("In the treatment room") >= 0 && Row("Heavy legs") >= 0);
        // The injured are well again while he looks at the page, and their row has to go without a
        // new visit.
        treat(0, 30);
        WAIT_UNTIL(Loop(), Row("In the treatment room") < 0);
        game->player.Press("message-" + QString::number(Row("Heavy legs")));
        WAIT_UNTIL(Loop(), game->navigator.GetTopScreenID() == SquadScreen);
        // This is the edge: with a fitness of 30 the worry stands, with 31 it is settled.
        treat(0, 31);
        WAIT_UNTIL(Loop(), !Inbox().GetMessageByID("Fitness"));

        // Nor is it news with the next start.
        treat(0, 30);
        WAIT_UNTIL(Loop(), Inbox().GetMessageByID("Fitness"));
        const Moment again = Inbox().GetMessageByID("Fitness")->CreatedAt;
        Await(Loop(), game->Get<IApplicationService>().ResetApp());
        // The reset goes on after its call has returned, and opening the game before it is through
        // would meet the old run.
        WAIT_UNTIL(Loop(), !game->game.HasStarted());
        game->Open();
        WAIT_UNTIL(Loop(), Inbox().GetMessageByID("Fitness"));
        // The worry is found again after the start, but must keep the time at which it first
        // arose.
        QCOMPARE(Inbox().GetMessageByID("Fitness")->CreatedAt.Get(), again);
    }

    void aSigningAndABidLeadOn() {
        // Whatever the first offer costs, the purchase must not fail for want of money.
        game->SetBalance("cash", 100'000'000);
        auto& market = game->Get<IBuyNowRepository>();
        const QString user = game->Get<UserState>().GetUserId();
        const auto offer = Await(Loop(), market.GetPlayers(user)).value().front();
        // Not awaited yet, since the note may come before the purchase is answered. The result is
        // collected further down.
        auto signing = market.BuyPlayer(offer->ListingID, 0, 0);
        // It looks in over the page that is open, maybe before all is told of the deal, and leads to him.
        WAIT_UNTIL(Loop(), Note("New signing"));
        // Without a hand that has to find it: it stays for four seconds, in which a busy machine draws little.
        QMetaObject::invokeMethod(Note("New signing"), "clicked");
        WAIT_UNTIL(Loop(), game->navigator.GetTopModalID() == ModalViewID::PlayerProfileModal);
        QVERIFY(Await(Loop(), std::move(signing)));  // his card may come to lie over the profile
        game->navigator.CloseAllModals();
        // The next checks go by place, so the first place must be free before other notes arrive.
        WAIT_UNTIL(Loop(), !game->player.Find("note-0"));

        game->server.SendNotification(user, 202, "Outbid", "{\"listingId\":\"gone\",\"bid\":{\"bidValue\":1200000}}");
        // An empty list instead of a listing: there is no player this could lead to.
        game->server.SendNotification(user, 204, "Won", "[]");
        WAIT_UNTIL(Loop(), game->player.Text("note-0") == "Outbid");
        game->player.Press("dismiss-0");
        WAIT_UNTIL(Loop(), !game->player.Find("note-0"));
        game->Visit(AssistantManagerScreen);
        // The newer message stands above the older one, so the bid has the smaller row.
        WAIT_UNTIL(Loop(), Row("Outbid") >= 0 && Row("New signing") > Row("Outbid"));
        // The last message in the state is still the bid, so the notification without a listing
        // has added none after it.
        QVERIFY(Inbox().Messages[Inbox().Messages.Count() - 1]->Description.Get().startsWith("Current Bid: "));

        // The state must know a running auction, so that the next notification names a listing
        // that can be found.
        Await(Loop(), game->Get<IAuctionsRepository>().ListAsync("active", {}, 10));
        const auto lot = game->Get<AuctionState>().GetActiveAuctions().front();
        game->server.SendNotification(user, 204, "Won", "{\"listingId\":\"" + lot->ListingID.Get().toUtf8() + "\"}");
        WAIT_UNTIL(Loop(), Row("Won") == 0);
        // A modal that lies over the page would take the press.
        game->navigator.CloseAllModals();
        game->player.Press("message-0");
        WAIT_UNTIL(Loop(), game->navigator.GetTopModalID() == ModalViewID::PlayerProfileModal);
    }

    void anAchievementLeadsToWhatItPays() {
        auto& objectives = game->Get<IObjectivesRepository>();
        // Each call is awaited before the next, so the ten steps are counted one by one.
        for (int match = 0; match < 10; ++match) Await(Loop(), objectives.UpdateObjective("ever_present"));
        WAIT_UNTIL(Loop(), Note("Objective completed"));
        QMetaObject::invokeMethod(Note("Objective completed"), "clicked");
        WAIT_UNTIL(Loop(), game->navigator.GetTopTabID() == UIConstants::TabViewID::ClubProfile_Achievements);
    }

    void aBidLeadsToTheAuctionsFromTheNextTabToo() {
        using enum UIConstants::TabViewID;
        // Starts on the neighbouring tab of the same screen: the note has to change the tab,
        // though the screen is already open.
        game->Visit(TransfersScreen, TransfersScreenParams{TransfersScreen_BuyNow});
        WAIT_UNTIL(Loop(), game->navigator.GetTopTabID() == TransfersScreen_BuyNow);
        game->server.SendNotification(game->Get<UserState>().GetUserId(), 202, "Outbid",
                                      "{\"listingId\":\"gone\",\"bid\":{\"bidValue\":1200000}}");
        WAIT_UNTIL(Loop(), Note("Outbid"));
        QMetaObject::invokeMethod(Note("Outbid"), "clicked");
        WAIT_UNTIL(Loop(), game->navigator.GetTopTabID() == TransfersScreen_Auction);
        WAIT_UNTIL(Loop(), !game->navigator.IsLoadingScreenOrModal());
        game->navigator.GoToPrevious(false, SquadScreen);
        // Going back leaves the screen altogether. The change of tab has not become a step of its
        // own, and the squad screen named in the call is not where he lands.
        WAIT_UNTIL(Loop(), game->navigator.GetTopScreenID() == ClubOverviewScreen);
    }

    // What she has written stays, and is not told again; what the server had to tell meanwhile comes.
    void aBreakLosesNoMessage() {
        Write("Old", AssistantManagerMessageType::Squad);
        // A copy, as the list itself goes on growing.
        const auto before = Inbox().Messages.list();
        // The line is cut before the notification is sent, so the message can only come with what
        // is fetched afterwards.
        game->server.DropSockets();
        game->server.SendNotification(game->Get<UserState>().GetUserId(), 302, "",
                                      QString("{\"playerID\":%1}").arg(Squad()[0]->PlayerInstanceId).toUtf8());
        WAIT_UNTIL(Loop(), Inbox().Messages.list().size() > before.size());
        const auto& now = Inbox().Messages.list();
        // The old list must be the beginning of the new one. Its entries are pointers, so the
        // messages have to be the very same objects in the same order, not new ones with equal
        // text.
        QVERIFY(std::ranges::mismatch(before, now).in1 == before.end());
        // The notification had an empty title; the game chose this one itself.
        QCOMPARE(now.back()->Title.Get(), "Sold at auction");
    }

    void theCountsAreTrue() {
        using enum AssistantManagerMessageType;
        Write("Old", Squad);
        QVERIFY(Inbox().UnreadCountTotal > 0);
        game->Visit(AssistantManagerScreen);
        WAIT_UNTIL(Loop(), Inbox().UnreadCountTotal == 0);
        game->player.Press("part-2");  // transfers
        Write("For sale", Transfers);
        Write("The gym has a roof", Facilities);
        // The page shows the transfers, so a message of that kind is read as it arrives. The one
        // about the gym is not in sight and remains the single unread one.
        QCOMPARE(Inbox().UnreadCount[Transfers].Get(), 0);
        QCOMPARE(Inbox().UnreadCountTotal.Get(), 1);
        WAIT_UNTIL(Loop(), Text(0) == "For sale" && !game->player.Find("message-1"));
        game->player.Press("message-0");  // he comes back to where he was
        WAIT_UNTIL(Loop(), game->navigator.GetTopScreenID() == TransfersOverviewScreen);
        game->Press("back");
        // Coming back has to restore the chosen part as well: with all messages shown there would
        // be a second row.
        WAIT_UNTIL(Loop(), Text(0) == "For sale" && !game->player.Find("message-1"));
        game->player.Press("part-0");
        QCOMPARE(Inbox().UnreadCountTotal.Get(), 0);
        WAIT_UNTIL(Loop(), Text(0) == "The gym has a roof");
        Write("Seen as it comes", Generic);
        game->Visit(FinancesScreen);
        QCOMPARE(Inbox().UnreadCountTotal.Get(), 0);
        // QML logs a TypeError when a binding reads from something that is gone, which would not
        // fail a test by itself.
        QVERIFY(!game->log.Has("TypeError"));
    }

    // Also for whoever has read on. Who comes back is where he was.
    void theNewestIsInSight() {
        // Enough messages to make the list longer than the page, or there would be nothing to
        // scroll.
        for (int i = 0; i < 30; ++i) Write("Old", AssistantManagerMessageType::Squad);
        game->Visit(AssistantManagerScreen);
        WAIT_UNTIL(Loop(), Text(0) == "Old");
        // A row's parent is the list's content item, and the parent of that is the list itself,
        // which has the contentY.
        auto* list = game->player.Find("message-0")->parentItem()->parentItem();
        const auto readOn = [&] { list->setProperty("contentY", list->property("contentY").toDouble() + 1000); };
        // When he has read on, the newest row is either gone or lies above the upper edge, with a
        // negative y. Both count as not at the top.
        const auto isAtTheTop = [&] {
            const auto* newest = game->player.Find("message-0");
            return newest && newest->mapToItem(list, QPointF()).y() >= 0;
        };
        readOn();
        QVERIFY(!isAtTheTop());
        game->Visit(FinancesScreen);
        Write("New", AssistantManagerMessageType::Squad);
        // Visiting the page anew starts at the top, while "back" further down returns to the place
        // he had reached.
        game->Visit(AssistantManagerScreen);
        WAIT_UNTIL(Loop(), Text(0) == "New" && isAtTheTop());
        readOn();
        game->player.Press("part-1");
        WAIT_UNTIL(Loop(), isAtTheTop());
        readOn();
        game->Visit(FinancesScreen);
        game->Press("back");
        WAIT_UNTIL(Loop(), game->player.Find("message-9"));
        QVERIFY(!isAtTheTop());
    }

    void whatCannotBeLoadedIsNotCalledWell() {
        game->server.RefuseNext(500, "closed", "/notifications");
        QVERIFY(!FailureOf(Loop(), game->Get<IAssistantManagerRepository>().Get()).isEmpty());
        // The first refusal was used up by the direct call; this one is for the page's own.
        game->server.RefuseNext(500, "closed", "/notifications");
        game->Visit(AssistantManagerScreen);
        WAIT_UNTIL(Loop(), game->player.Find("notice-action"));
        game->player.Press("notice-action");
        WAIT_UNTIL(Loop(), Inbox().initialised && !game->player.Find("notice-action"));
    }
};
TEST_CLASS(AssistantManagerTest);
#include "AssistantManagerTest.moc"
