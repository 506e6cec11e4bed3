/*
 * Plays timed events from the card on the home page to the prize, with a server that each test can
 * slow down, make refuse or move in time. Entrant adds what the tests share: it tells whether a
 * view is open and done loading, finds the weekly event in the game's state and brings that event
 * to its end. Scores are written into the server's table, so that the place is certain and no
 * series of matches is needed.
 */
#include "../GameAtHand.h"
#include "../OwnLeague.h"
#include "EventLeaderboardScreenViewModel.h"
#include "EventsScreenViewModel.h"
#include "ToastModalViewModel.h"
#include "match/MatchState.h"
#include "pictures.h"

using namespace std::chrono_literals;
using GWDConstants::CurrencyType;
using UIConstants::ModalViewID;
using UIConstants::ScreenViewID;

namespace {

// A game of its own for each test, opened and with the server's league arranged before the test
// does anything.
struct Entrant : GameAtHand {
    Entrant() {
        Open();
        server.Change(PlayOwnLeagueAlone);
    }
    // Stricter than for modals: the spinner has to be gone too, as a screen can be on top while it
    // still waits for its data.
    bool IsOpen(ScreenViewID id) {
        return navigator.GetTopScreenID() == id && !navigator.IsLoadingScreenOrModal() &&
               !Get<LoadingSpinnerViewModel>().visible;
    }
    bool IsOpen(ModalViewID id) { return navigator.GetTopModalID() == id && !navigator.IsLoadingScreenOrModal(); }
    // The home page's cards may still be moving up: this one is tapped once it stands still.
    void TapEvent() {
        // Presses when two looks in a row find the card at the same height: seen at 300, 240 and
        // 240, it is tapped the third time. Without a card nothing is pressed and the last height
        // is kept.
        const auto* card = IsOpen(ScreenViewID::ClubOverviewScreen) ? player.Find("event") : nullptr;
        const double height = card ? card->mapToScene({0, 0}).y() : -1;
        if (card && height == std::exchange(stands, height)) player.Press("event");
    }
    // Only for when the leaderboard is the top screen: the cast gives null for another one, which
    // is dereferenced here.
    EventLeaderboardScreenViewModel& Screen() {
        return *qobject_cast<EventLeaderboardScreenViewModel*>(navigator.GetTopScreen()->viewModel);
    }
    std::shared_ptr<EventLeaderboard> Weekly() {
        return Get<EventLeaderboardsState>().GetLeaderboardById("leaderboard_2");
    }
    // The server's clock runs ahead to the end; the game's own is as far as soon as the event ends now.
    void EndEvent() {
        // The true end has to be read before the next line overwrites it. The other way round the
        // server would stand a second from now, long before its own end of the event.
        server.SetClock(TimedEvents::End(*Weekly()) + 1s);
        Weekly()->endTimeSec = ToUnixSeconds(Get<Clock>().Now());
    }
    void Save(const QString& name) { Draw("events/" + name); }

    double stands = -1;  // where the event's card was last
};

}  // namespace

class EventsTest : public QObject {
    Q_OBJECT

private slots:
    void anEventIsPlayedWonAndClaimed() {
        Entrant ada;
        // The comma drops what TapEvent returns and yields false, so the wait taps as long as the
        // screen isn't open and ends only when it is.
        WAIT_UNTIL(ada.loop, ada.IsOpen(ScreenViewID::EventsScreen) || (ada.TapEvent(), false));
        WAIT_UNTIL(ada.loop, ada.player.Find("event-1-join"));
        // An event that hasn't been entered offers joining, not viewing.
        QVERIFY(!ada.player.Find("event-0-view"));
        ada.Save("events");
        ada.Press("event-0-join");
        WAIT_UNTIL(ada.loop, ada.IsOpen(ScreenViewID::EventLeaderboardScreen) && ada.player.Find("places"));
        QCOMPARE(ada.Screen().points.value(), "0 points");
        QCOMPARE(ada.Screen().tablePart()->rowCount(), 16);
        ada.Save("leaderboard");

        ada.navigator.SetInitialScreen(ScreenViewID::EventLeaderboardScreen, {});  // as an earlier match did
        ada.Press("act");
        WAIT_UNTIL(ada.loop, ada.IsOpen(ScreenViewID::MatchDayScreen));
        // Whoever has to give this one up comes home.
        QCOMPARE(ada.navigator.InitialScreenToShow(), ScreenViewID::ClubOverviewScreen);
        // Meanwhile the league goes on.
        ada.Get<FixtureState>().GetNextFixturesFromState(1, ada.Get<UserState>().GetUserId())[0]->DateTime =
            ada.Get<Clock>().Now();
        // The fixture was moved to now in the game's state alone. Its toast has to come through
        // even during a match of the event.
        WAIT_UNTIL(ada.loop, ada.player.Text("toast") == "League: Your match has begun");
        ada.navigator.CloseAllModals();
        ada.server.SetSpeed(60);
        WAIT_UNTIL(ada.loop, ada.IsOpen(ModalViewID::EndOfMatchModal));
        // Back to the usual pace, so that the event doesn't run out while the test reads its
        // pages.
        ada.server.SetSpeed(1);
        ada.Press("close");
        WAIT_UNTIL(ada.loop, ada.navigator.GetModalCount() == 0);
        ada.Press("leave");
        WAIT_UNTIL(ada.loop, ada.IsOpen(ScreenViewID::EventLeaderboardScreen) && ada.player.Find("act"));
        QCOMPARE(ada.Screen().title.value(), "Weekly cup");
        int plays = 0;
        // The number of matches is read before the score is overwritten. The match just played has
        // to be counted once, and 999 points then make first place certain.
        ada.server.Change([&](World& world) {
            plays = world.db.Value<int>("SELECT plays FROM event_entries").value();
            world.db.Run("UPDATE event_entries SET score = 999");  // many more of them, all won
        });
        QCOMPARE(plays, 1);

        const int gold = ada.Balance(CurrencyType::credits);
        ada.EndEvent();
        WAIT_UNTIL(ada.loop, ada.Screen().action.value() == "Claim");
        QCOMPARE(ada.Screen().place.value(), "1st");
        ada.Save("leaderboard-won");
        ada.Press("act");
        // Called directly, as the button may already be out of reach. The prize is still 200 and
        // not 400, which the balance below shows.
        ada.Screen().act();  // a second tap
        WAIT_UNTIL(ada.loop, ada.IsOpen(ModalViewID::ClaimRewardsModal));
        WAIT_UNTIL(ada.loop, ada.Balance(CurrencyType::credits) == gold + 200);
        ada.navigator.CloseAllModals();
        // The button stays where it is but can't be pressed any more.
        WAIT_UNTIL(ada.loop, ada.Screen().action.value() == "Claimed" && !ada.player.Find("act")->isEnabled());
        ada.Press("back");
        WAIT_UNTIL(ada.loop, ada.IsOpen(ScreenViewID::EventsScreen) && ada.player.Find("event-0-join"));
        // Once claimed, the card turns from the prize to a new entry.
        QVERIFY(!ada.player.Find("event-0-claim"));
        QCOMPARE(ada.player.Find("event-0-join")->property("text").toString(), "Enter again");
        ada.Press("back");
        WAIT_UNTIL(ada.loop, ada.IsOpen(ScreenViewID::ClubOverviewScreen));
    }

    // Whoever enters the next event hears first what the last one has paid, even if the server's answer was lost.
    void enteringAgainPaysTheLastPrize() {
        Entrant ada;
        ada.Visit(ScreenViewID::EventsScreen);
        // Entering fails once: a toast says so, the player stays on the list of events, and the
        // same button works the next time.
        ada.server.RefuseNext(500, "busy", "leaderboards/roll");
        ada.Press("event-0-join");
        WAIT_UNTIL(ada.loop, ada.IsOpen(ModalViewID::ToastModal));
        QCOMPARE(ada.navigator.GetTopScreenID(), ScreenViewID::EventsScreen);
        ada.navigator.CloseAllModals();
        ada.Press("event-0-join");
        WAIT_UNTIL(ada.loop, ada.IsOpen(ScreenViewID::EventLeaderboardScreen));
        ada.Press("back");
        WAIT_UNTIL(ada.loop, ada.player.Find("event-0-view"));
        // Noted before the event ends, so the prize is the only thing that can make the difference
        // of 200.
        const int gold = ada.Balance(CurrencyType::credits);
        ada.server.Change([](World& world) { world.db.Run("UPDATE event_entries SET score = 999"); });
        ada.EndEvent();
        WAIT_UNTIL(ada.loop, ada.player.Find("event-0-claim"));
        QCOMPARE(ada.player.Text("event-0-remaining"), "Ended, 1st");
        ada.Save("events-ended");
        // The claim's answer is held back for a minute, and still the reward has to be shown
        // before the new leaderboard.
        ada.server.DelayNext(1min, "leaderboards/claim");
        ada.Press("event-0-join");
        WAIT_UNTIL(ada.loop, ada.IsOpen(ModalViewID::ClaimRewardsModal));
        WAIT_UNTIL(ada.loop, ada.navigator.GetTopScreenID() == ScreenViewID::EventLeaderboardScreen);
        WAIT_UNTIL(ada.loop, ada.Balance(CurrencyType::credits) == gold + 200);
        // The claim must not leave the ended event in place: the one entered now is running.
        QVERIFY(ada.Weekly()->isActive);
    }

    // A server that names none may only have refused to tell.
    void aRefusalCanBeAskedAgain() {
        Entrant ada;
        // Four in a row, so that a request repeated by itself doesn't hide the refusal from the
        // page.
        for (int i = 0; i < 4; ++i) ada.server.RefuseNext(503, "busy", "leaderboards/get");
        ada.Visit(ScreenViewID::EventsScreen);
        WAIT_UNTIL(ada.loop, ada.player.Find("notice-action"));
        // Presses the notice's button whenever it is there, as some of the refusals may still be
        // waiting to be used up.
        WAIT_UNTIL(ada.loop, ada.player.Find("event-0-join") ||
                                 (ada.player.Find("notice-action") && (ada.player.Press("notice-action"), false)));
    }

    void theLastMinutesAreTooLateForAMatch() {
        Entrant ada;
        // Enters the event without going through its card, and is awaited so that the page finds
        // it entered.
        Await(ada.loop, ada.Get<IEventLeaderboardsRepository>().RerollLeaderboard("leaderboard_2"));
        ada.Visit(ScreenViewID::EventLeaderboardScreen, QString("leaderboard_2"));
        WAIT_UNTIL(ada.loop, ada.player.Find("act") && !ada.Screen().fetchingPart()->loading);
        // Who looks on sees how it goes.
        ada.server.Change([](World& world) { world.db.Run("UPDATE event_entries SET score = 999"); });
        // One step of a full minute brings the page to look at the standings again, without a
        // press.
        ada.loop.Step(60);
        WAIT_UNTIL(ada.loop, ada.Screen().place.value() == "1st");

        const Moment now = ada.Get<Clock>().Now();
        // Four minutes are left, too few for a match at the usual length, though enough when
        // CanPlay is given 10min as below.
        ada.Weekly()->endTimeSec = ToUnixSeconds(now + 4min);
        QVERIFY(TimedEvents::CanPlay(*ada.Weekly(), now, 10min));  // where days are shorter, so are matches
        ada.Screen().act();  // at once, before the page looks at the standings again
        WAIT_UNTIL(ada.loop, ada.IsOpen(ModalViewID::ToastModal));
        ada.navigator.CloseAllModals();
        // Nobody is left to play against.
        ada.Weekly()->endTimeSec = ToUnixSeconds(now + 6min);
        // Leaves the player's own score alone in the table, so that now the lack of an opponent is
        // what stops the match.
        ada.Weekly()->scores.Edit([&](auto& scores) {
            std::erase_if(scores, [&](const auto& score) { return score.id != ada.Get<UserState>().GetUserId(); });
        });
        ada.Screen().act();
        WAIT_UNTIL(ada.loop, ada.IsOpen(ModalViewID::ToastModal));
        // Neither attempt may have led away from the leaderboard.
        QCOMPARE(ada.navigator.GetTopScreenID(), ScreenViewID::EventLeaderboardScreen);
    }

    void aSlowAnswerAboutOneEventKeepsNobodyFromAnother() {
        Entrant ada;
        // The answer about the weekly event is still on its way when its page is left and the
        // daily one is opened.
        ada.server.DelayNext(1s, "leaderboards/get");
        ada.Visit(ScreenViewID::EventLeaderboardScreen, QString("leaderboard_2"));
        ada.Visit(ScreenViewID::FinancesScreen);
        // Without scores the page has to ask for them, so it can't get by on what the game already
        // knows.
        ada.Get<EventLeaderboardsState>().GetLeaderboardById("leaderboard_1")->scores.Clear();
        ada.Visit(ScreenViewID::EventLeaderboardScreen, QString("leaderboard_1"));
        WAIT_UNTIL(ada.loop, ada.player.Find("places"));
        // The late answer belongs to the other event and must not put its title or standings here.
        QCOMPARE(ada.Screen().title.value(), "Daily cup");
        QCOMPARE(ada.Screen().points.value(), "The winner gets");
        QVERIFY(ada.player.Find("act")->property("text") == "Join");
    }

    void withoutEventsThereIsAWord() {
        Entrant ada;
        // A 404 says that there is no such event, unlike the 503 above: no notice comes, and the
        // one card that is left is shown.
        ada.server.RefuseNext(404, "none", "leaderboards/get");
        ada.Visit(ScreenViewID::EventsScreen);
        WAIT_UNTIL(ada.loop, ada.player.Find("event-0") && !ada.player.Find("event-1"));
        QCOMPARE(ada.player.Find("event-0")->property("title").toString(), "Daily cup");
        // The game is closed on the way into a match.
        ada.Get<IMatchRepository>().JoinEventMatch("", "", "", 0, false).Detach();
    }

    // Whether it looks right is for people to say.
    void draws() {
        Entrant ada;
        // Two refusals, so that both events are missing from the first picture.
        for (int i = 0; i < 2; ++i) ada.server.RefuseNext(404, "none", "leaderboards/get");
        ada.Visit(ScreenViewID::EventsScreen);
        ada.Save("none");
        ada.Visit(ScreenViewID::FinancesScreen);
        // Changed while another screen is open, so the events page is built in the new language.
        ada.Get<Localizer>().SelectLocale("de");
        ada.Visit(ScreenViewID::EventsScreen);
        ada.Press("event-0-join");
        WAIT_UNTIL(ada.loop, ada.IsOpen(ScreenViewID::EventLeaderboardScreen) && ada.player.Find("places"));
        // Every third place gets a long name, so that long and short ones stand side by side in
        // the picture. A score whose club isn't known is passed over.
        for (const auto& score : ada.Weekly()->scores)
            if (const auto club = ada.Get<ClubState>().GetClubByID(score.id); club && score.rank % 3 == 0)
                club->Name = "Spielvereinigung Unterlangenbruck 1911";
        ada.Save("leaderboard-german");
        ada.Press("back");
        WAIT_UNTIL(ada.loop, ada.player.Find("event-0-view"));
        ada.Save("events-german");
        ada.EndEvent();
        WAIT_UNTIL(ada.loop, ada.player.Find("event-0-claim"));
        ada.Save("ended-german");
    }
};
TEST_CLASS(EventsTest);
#include "EventsTest.moc"
