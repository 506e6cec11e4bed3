/*
 * Takes a club through the domestic cup and the champions cup and checks what the ladder, groups,
 * calendar, leaders and rules show of it. Cups::Play has the server's tables filled with chosen
 * results and then moves both clocks past the kick-off, after which the open page has to catch up
 * by itself. Tests therefore act on the server and wait on view models. Where a view is opened
 * again, its view model is fetched again too.
 */
#include "../GameAtHand.h"
#include "../OwnLeague.h"
#include "CompetitionOverviewScreenViewModel.h"
#include "CupScreens.h"
#include "CupWorld.h"
#include "GameClock.h"
#include "GenericCupLadderViewModel.h"
#include "GenericFixturesTabViewModel.h"
#include "GenericPlayerStatsViewModel.h"
#include "GroupStages.h"
#include "gameworld/IGameWorldRepository.h"
#include "pictures.h"

using namespace std::chrono_literals;
using GWDConstants::CompetitionType;
using UIConstants::ModalViewID;
using UIConstants::ScreenViewID;
using UIConstants::TabViewID;

namespace {

constexpr int league = 1, domesticCup = 2, groups = 4, knockout = 5;  // as the server counts them

// A manager who plays both cups. What the server would play, the test decides: the club wins by two goals, or on
// penalties.
struct Cups : GameAtHand {
    // The user is known only after Open. With the fixture ticker at 50 ms, a wait that hangs on it
    // takes a fraction of a second.
    Cups() {
        Open();
        server.Change(PlayOwnLeagueAlone);
        user = Get<UserState>().GetUserId();
        Get<GlobalSettingsScriptable>().fixtureTickerIntervalMs = 50;
    }
    // Needs the club to be in the state: after a change of season it is gone until the game has
    // been entered again.
    const Competitions& Entries() { return Get<ClubState>().GetClubByID(user)->competitions; }

    // The game holds its own copy of the club's competitions, so after the change on the server it
    // has to load the club anew.
    void Qualify() {
        server.Change([&](World& world) { CupWorld::Qualify(world, user); });
        Await(loop, Get<IGameWorldRepository>().InitialiseClub(user));
    }
    // Rounds count from 1 here, as on the server, while the view models below count from 0.
    void Play(int contest, int round, bool onPenalties = false) {
        Moment kickoff{};
        server.Change([&](World& world) { kickoff = CupWorld::Play(world, user, contest, round, onPenalties); });
        // An hour after the round's last kick-off, so the game too sees its matches as past.
        TravelTo(kickoff + 1h);
    }
    // Both clocks have to move together, or the game would ask about a time that the server hasn't
    // reached. The server goes first for that reason.
    void TravelTo(Moment then) {
        server.SetClock(then);
        Get<GameClock>().Set(then);
    }
    Navigator& Now() { return Get<Navigator>(); }  // each start has its own
    using GameAtHand::Press;
    // For buttons that lead to a tab: presses and hands back the tab's view model. The using line
    // keeps the base's Press visible, which this overload would otherwise hide.
    template <class Tab> Tab& Press(const QString& name, TabViewID id) {
        Press(name);
        return Top<Tab>(id);
    }
    void Save(const QString& name) { Draw("cups/" + name); }

    // The club that Play lets win. aCupGoesOnWithoutTheClub puts the opponent here to make its own
    // club lose.
    QString user;
};

}  // namespace

class CupsTest : public QObject {
    Q_OBJECT

private slots:
    void theClubWinsItsCup() {
        Cups ada;
        ada.Visit(ScreenViewID::DomesticCupScreen);
        auto& tab = ada.Top<GenericCupLadderViewModel>(TabViewID::GenericCupLadder);
        const auto& rounds = tab.ladderPart()->rounds.shown.value();
        // Thirty-two clubs need five rounds, of 16, 8, 4, 2 and 1 ties.
        WAIT_UNTIL(ada.loop, rounds.size() == 5);
        // Nobody takes one of its clubs for another.
        std::set<QString> names;
        // Equal names fall together in the set, so 16 ties with two clubs each give 32 only if all
        // the names differ.
        for (const auto* tie : rounds[0]->ties.shown.value())
            for (const auto& club : {tie->home.value(), tie->away.value()})
                names.insert(club.toMap()["name"].toString());
        QCOMPARE(names.size(), 32u);
        const auto result = [&](int round) { return tab.way.value()[round].toMap()["result"].toString(); };
        for (int round = 0; round < 5; ++round) {
            QCOMPARE(tab.round, round);
            // The second round, index 1, is the one decided on penalties.
            ada.Play(domesticCup, round + 1, round == 1);
            // The result and the move to the next round are awaited together. After the final
            // there is no next round, so the index stays at 4.
            WAIT_UNTIL(ada.loop, result(round).contains("–") && tab.round == std::min(round + 1, 4));
            // The club's own goals come first, even where the server holds 0–2 for an away match.
            QCOMPARE(result(round), round == 1 ? "1–1 (5–4)" : "2–0");  // also away
            if (round == 4) break;
            // Whoever has won stands in the next round.
            const auto& next = rounds[round + 1]->ties.shown.value();
            // The other ties of the round were settled too, so no place in the next one may stay
            // empty.
            WAIT_UNTIL(ada.loop, std::ranges::all_of(next, [](const auto* tie) {
                           return tie->home.value().isValid() && tie->away.value().isValid();
                       }));
            if (round < 2) ada.Save(QString("ladder-%1").arg(round + 1));
        }
        QCOMPARE(tab.ladderPart()->winner.value(), ada.Get<ClubState>().GetClubByID(ada.user)->Name.Get());
        ada.Save("ladder-won");

        const auto& fixtures = ada.Press<GenericFixturesTabViewModel>("fixtures", TabViewID::GenericFixturesTab);
        WAIT_UNTIL(ada.loop, !fixtures.days.IsEmpty());
        // Own matches with result 0 are the wins, and there has to be one for each of the five
        // rounds, the one on penalties included.
        int won = 0;
        for (const auto& day : fixtures.days)
            for (const auto& match : day->matches) won += match->own && match->result == 0;
        QCOMPARE(won, 5);
        ada.Save("fixtures-over");
    }

    void fromTheGroupsToTheKnockout() {
        Cups ada;
        ada.Visit(ScreenViewID::ChampionsCupScreen);
        // Looked up on each call, since the visits below change which screen is on top.
        const auto screen = [&] { return qobject_cast<CupScreenViewModel*>(ada.navigator.GetTopScreen()->viewModel); };
        QVERIFY(!screen()->firstSeasonMessage.value().isEmpty());
        ada.Save("first-season");

        ada.Qualify();
        // Leaving for another screen and coming back makes the cup's page open anew, now with a
        // club that has qualified.
        ada.Visit(ScreenViewID::DomesticCupScreen);
        ada.Visit(ScreenViewID::ChampionsCupScreen);
        auto& tab = ada.Top<ChampionsCup_GroupStagesViewModel>(TabViewID::ChampionsCup_GroupStages);
        QVERIFY(screen()->firstSeasonMessage.value().isEmpty());
        // CupWorld::Qualify takes a place in the group with tier 3, which is index 2 here, and the
        // page has to open on the club's own group.
        WAIT_UNTIL(ada.loop, tab.chosen == 2 && tab.fixturePairings.shown.value().size() == 3);
        const auto points = [&] {
            const auto& rows = tab.standingsPart()->tablePart()->Collection();
            // Until the table has its five rows this gives an empty text, so a wait goes on
            // instead of reading a row that isn't there.
            return rows.size() == 5 ? rows[tab.standingsPart()->own]->cells[10].text : QString();
        };
        for (int round = 1; round <= 3; ++round) {
            // Three points for each win: 0 before the first round, then 3 and 6, and 9 after the
            // loop.
            WAIT_UNTIL(ada.loop, points() == QString::number(3 * round - 3));
            if (round == 3) ada.Save("groups");
            ada.Play(groups, round);
        }
        WAIT_UNTIL(ada.loop, points() == "9");
        ada.Press("group-0");
        // The club isn't in this group, and own is expected to be 0 there.
        WAIT_UNTIL(ada.loop, tab.chosen == 0 && tab.standingsPart()->own == 0);
        const auto& ladder = ada.Press<GenericCupLadderViewModel>("cup-knockout", TabViewID::GenericCupLadder);
        // Two clubs from each of eight groups make sixteen, hence four rounds on the way to the
        // cup.
        WAIT_UNTIL(ada.loop, ladder.drawn && ladder.way.value().size() == 4);
        ada.Save("knockout");
        // Who comes back now begins there.
        ada.Visit(ScreenViewID::DomesticCupScreen);
        // No button is pressed this time: with the groups over, the ladder itself has to be the
        // tab that comes up.
        ada.Visit(ScreenViewID::ChampionsCupScreen);
        auto& last = ada.Top<GenericCupLadderViewModel>(TabViewID::GenericCupLadder);
        for (int round = 1; round <= 4; ++round) {
            ada.Play(knockout, round);
            // The way counts from 0, so the server's round 1 is its first entry.
            WAIT_UNTIL(ada.loop, last.way.value()[round - 1].toMap()["result"].toString().contains("–"));
        }
        WAIT_UNTIL(ada.loop, screen()->note.value() == "Winner");
        QCOMPARE(last.ladderPart()->winner.value(), ada.Get<ClubState>().GetClubByID(ada.user)->Name.Get());
        ada.Save("champions");
    }

    // Whoever loses sees at a glance that the cup goes on without him.
    void aCupGoesOnWithoutTheClub() {
        Cups ada;
        ada.Visit(ScreenViewID::CompetitionOverview);
        auto& hub = *qobject_cast<CompetitionOverviewScreenViewModel*>(ada.navigator.GetTopScreen()->viewModel);
        QVERIFY(hub.inDomesticCup);
        // Looks for the club's own tie and hands the win to its opponent. The loop has to end
        // there, as the user it compares with has just changed.
        for (const auto& match : ada.Get<OwnCups>().Matches(CompetitionType::Cup))
            if (match->HasClub(ada.user)) {
                ada.user = match->GetClubOppositionID(ada.user);  // wins
                break;
            }
        ada.Play(domesticCup, 1);
        WAIT_UNTIL(ada.loop, !hub.inDomesticCup);
        // The hub names the round in which the club went out.
        QCOMPARE(hub.domesticCup.value(), "Round of 32");
    }

    // A league won in the first season leads into the champions cup of the second.
    void championsAreAmongThemselvesNextSeason() {
        Cups ada;
        // Play settles all that kicks off before the final as well, so the club wins its league
        // matches on the way and with them its place in next season's cup.
        ada.Play(knockout, 4);  // the last match
        Moment next{};
        // The beginning of the next season is read from the server, so the test holds for any
        // length of season.
        ada.server.Change([&](World& world) { next = world.db.Value<Moment>("SELECT next FROM seasons").value(); });
        // The game has slept through the end of the season and the beginning of the next.
        ada.TravelTo(next + 1h);
        // The old season's clubs are dropped from the state, and only then is the game entered
        // again.
        WAIT_UNTIL(ada.loop, !ada.Get<ClubState>().GetClubByID(ada.user));
        QVERIFY(EnterGame(ada.game));
        QCOMPARE(ada.Entries().DomesticLeague.Division, 9);
        // After the new start the navigator has to come from Now(); the one the game was first
        // opened with belongs to the earlier start.
        Await(ada.loop, ada.Now().ShowScreen(ScreenViewID::ChampionsCupScreen));
        const auto& tab = ada.Top<ChampionsCup_GroupStagesViewModel>(TabViewID::ChampionsCup_GroupStages);
        // Which group it is doesn't matter, only that the club has one and the page opens on it.
        QVERIFY(tab.ownGroup >= 0 && tab.chosen == tab.ownGroup);
        WAIT_UNTIL(ada.loop, tab.fixturePairings.shown.value().size() == 3);
        ada.Save("second-season");
    }

    // What the cup asks and pays lies over the ladder, which rests meanwhile.
    void theRulesAreRead() {
        Cups ada;
        ada.Visit(ScreenViewID::DomesticCupScreen);
        const auto& ladder = *ada.Top<GenericCupLadderViewModel>(TabViewID::GenericCupLadder).ladderPart();
        ada.Press("rules");
        WAIT_UNTIL(ada.loop, ada.player.Find("part-1"));
        // With the rules on top, a swipe must not move the ladder beneath.
        QVERIFY(!ladder.swipingAllowed);
        ada.Save("rules");
        ada.Press("part-1");
        WAIT_UNTIL(ada.loop, ada.player.Find("prize-5"));
        // The last of five prizes, for winning the final.
        QCOMPARE(ada.player.Text("prize-5"), "200K");
        ada.Save("prizes");
        QTest::keyClick(&ada.game.window, Qt::Key_Escape);
        WAIT_UNTIL(ada.loop, !ada.player.Find("part-1"));
        QVERIFY(ladder.swipingAllowed);
        // Opened once more and left open on purpose, to see further down what becomes of the rules
        // when the cup is left.
        ada.Press("rules");
        // No final is worth less than another.
        ada.Visit(ScreenViewID::ChampionsCupScreen);
        ada.Press("rules");
        ada.Press("part-1");
        // The champions cup has four knock-out rounds, so its final is prize-4, with the same sum
        // as prize-5 in the domestic cup.
        WAIT_UNTIL(ada.loop, ada.player.Find("prize-4"));
        QCOMPARE(ada.player.Text("prize-4"), "200K");
        // Whoever was led on from the rules comes back to the cup.
        ada.Visit(ScreenViewID::DomesticCupScreen);
        QVERIFY(!ada.player.Find("part-1"));
        // Asked of the ladder from the beginning of the test: leaving with the rules open must not
        // keep it from being swiped for good.
        QVERIFY(ladder.swipingAllowed);
    }

    // From its day in the calendar to the pitch, where the calendar is only for reading.
    void theCalendarLeadsIntoTheMatch() {
        Cups ada;
        ada.Play(league, 3);  // the cup's first round comes next
        // Asks the state each time, so the answer moves on with the clock.
        const auto next = [&] { return ada.Get<IFixtureRepository>().GetClubsNextFixtureFromState(ada.user); };
        WAIT_UNTIL(ada.loop, next()->FixtureCompetitionType == CompetitionType::Cup);
        ada.Visit(ScreenViewID::DomesticCupScreen);
        ada.Top<GenericCupLadderViewModel>(TabViewID::GenericCupLadder);
        const auto& calendar = ada.Press<GenericFixturesTabViewModel>("fixtures", TabViewID::GenericFixturesTab);
        // Kept as text, because next() may name a later fixture once this one has begun, and the
        // same entry is pressed again during the match.
        const QString match = QString("match-%1").arg(next()->ID.Get());
        ada.Press(match);
        WAIT_UNTIL(ada.loop, ada.Now().GetTopModalID() == ModalViewID::MatchPreviewModal);
        ada.Now().CloseAllModals();
        ada.Save("fixtures");

        // Two seconds after the kick-off the match is running but far from over, which is when it
        // can be joined.
        ada.TravelTo(next()->DateTimeUTC.Get() + 2s);
        WAIT_UNTIL(ada.loop, ada.player.Find("join"));
        ada.Save("fixtures-running");
        // The match in the inner loop is an entry of the calendar and hides the text of the same
        // name outside.
        for (const auto& day : calendar.days)
            for (const auto& match : day->matches) QVERIFY(match->phase != "over");  // nor has it a score
        QVERIFY(calendar.canOpen);
        ada.Press("join");
        WAIT_UNTIL(ada.loop, ada.Now().GetTopScreenID() == ScreenViewID::MatchDayScreen);
        // Opened from the match screen, the same tab gives no way into any match.
        const auto& within = ada.Press<GenericFixturesTabViewModel>("fixtures", TabViewID::GenericFixturesTab);
        QVERIFY(!within.canOpen && !ada.player.Find("join"));
        ada.Press(match);
        // The press that brought up the preview before must do nothing here.
        QCOMPARE(ada.Now().GetModalCount(), 0);
        ada.Save("fixtures-in-match");
        // Runs the match at sixty times its pace, so the wait for its reward stays short.
        ada.server.SetSpeed(60);
        WAIT_UNTIL(ada.loop, ada.player.Text("match-reward") == "Domestic cup: Round of 32");
    }

    void theLeadersFollowTheMatches() {
        Cups ada;
        ada.Visit(ScreenViewID::DomesticCupScreen);
        ada.Top<GenericCupLadderViewModel>(TabViewID::GenericCupLadder);
        auto& tab = ada.Press<GenericPlayerStatsViewModel>("leaders", TabViewID::GenericPlayerStats);
        // Before an answer has come there are no leaders either, so the end of loading is asked
        // for as well.
        WAIT_UNTIL(ada.loop, !tab.fetchingPart()->loading && !tab.leadersPart()->hasLeaders);
        ada.Save("leaders-none");
        const auto next =
            ada.Get<IFixtureRepository>().GetClubsNextFixtureInCompFromState(ada.user, CompetitionType::Cup);
        // CupWorld isn't used here: the leaders come from matches that the server plays itself,
        // and two hours leave it time to finish them.
        ada.TravelTo(next->DateTimeUTC.Get() + 2h);  // the server plays
        WAIT_UNTIL(ada.loop, tab.leadersPart()->hasLeaders);
        ada.Save("leaders");
    }
    void theGroupsOutliveALostAnswer() {
        Cups ada;
        ada.Qualify();
        ada.Visit(ScreenViewID::ChampionsCupScreen);
        const auto groups = [&] {
            return ada.Top<ChampionsCup_GroupStagesViewModel>(TabViewID::ChampionsCup_GroupStages).groups.value();
        };
        const auto& cup = ada.Entries().ChampionsCup;
        // The groups are refused while the ladder is being fetched. The eight known from before
        // have to stay.
        ada.server.RefuseNext(500, "busy", "groups");
        Await(ada.loop, ada.Get<ITournamentRepository>().GetChampionsCupLadder(cup.ChampionsCupID, cup.KnockoutID));
        QCOMPARE(groups().size(), 8);
        // A game that has started without them asks again.
        ada.Visit(ScreenViewID::DomesticCupScreen);
        // With the state emptied there is nothing to fall back on, so the second refusal leads to
        // a notice whose button asks again.
        ada.Get<TournamentState>().ResetData();
        ada.server.RefuseNext(500, "busy", "groups");
        ada.Visit(ScreenViewID::ChampionsCupScreen);
        ada.Press("notice-action");
        WAIT_UNTIL(ada.loop, groups().size() == 8 && ada.player.Find("group-2"));
    }
};
TEST_CLASS(CupsTest);
#include "CupsTest.moc"
