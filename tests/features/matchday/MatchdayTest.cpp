/*
 * Plays a matchday through a running game: the sheets before and after a match, the rewards, and
 * the page of fixtures. Each test builds its own Season, which opens the game and picks out the
 * club's next fixture and lineup. The test then changes those shared objects or the server's
 * world, or makes the server refuse a request, and turns the loop until view models and items have
 * followed. The last test asserts little and draws pictures instead.
 */
#include "../GameAtHand.h"
#include "FixturesScreenViewModel.h"
#include "MatchPreparationService.h"
#include "MatchPreviewModalViewModel.h"
#include "MatchPreviewTabs.h"
#include "MatchReportModalViewModel.h"
#include "MatchReportTabs.h"
#include "MatchRewards.h"
#include "fixtures/FixtureDataMappers.h"
#include "fixtures/IFixtureRepository.h"
#include "pictures.h"

using namespace std::chrono_literals;
using GWDConstants::CurrencyType;
using GWDConstants::FixtureStatus;
using UIConstants::ModalViewID;
using UIConstants::ScreenViewID;
using UIConstants::TabViewID;

namespace {

// The fixture and the players are the very objects the game works with, not copies. A test that
// lowers a player's morale here therefore sees the checklist react at once.
struct Season : GameAtHand {
    Season() {
        // What follows is read from the game's state, so the game has to be open first.
        Open();
        user = Get<UserState>().GetUserId();
        fixture = Get<IFixtureRepository>().GetClubsNextFixtureFromState(user);
        for (const int id : Get<ClubState>().GetLineupPlayerIDs(user)) {
            lineup.push_back(Get<PlayerState>().GetPlayerByID(id));
            // Everybody starts at 100, so only the players whom a test lowers can fall short.
            lineup.back()->Statuses.Status.Fitness = 100;
            lineup.back()->Statuses.Status.Morale = 100;
        }
    }
    // The server plays the club's next match.
    void Play() {
        // Three hours after the start the match is over for the server. The fetch must then update
        // the same Fixture object, because the pointer isn't replaced and HasFinished() is asked
        // of it. Without a finished match the later steps mean nothing, so the whole run stops.
        server.SetClock(fixture->DateTimeUTC.Get() + 3h);
        Await(loop, Get<IFixtureRepository>().GetFixtureByID(fixture->ID));
        if (!fixture->HasFinished()) qFatal("the match isn't over");
    }
    void Save(const QString& name) { Draw("matchday/" + name); }

    QString user;
    std::shared_ptr<Fixture> fixture;
    std::vector<std::shared_ptr<Player>> lineup;
};

}  // namespace

class MatchdayTest : public QObject {
    Q_OBJECT

private slots:
    // Follows the four checks from a failed fetch to a repair that can't be paid. The level is the
    // share of checks passed: 2 of 4 gives 0.5, and once morale is repaired 3 of 4 gives 0.75.
    void aTeamIsMadeReady() {
        Season ada;
        ada.SetBalance("boost_minor", 100);
        // Only the server's table gets 75, while the players in the game still have 100. The squad
        // that is fetched later thus differs from what the game knew.
        ada.server.Change([](World& world) { world.db.Run("UPDATE players SET morale = 75"); });
        Await(ada.loop, ada.navigator.ShowModal(ModalViewID::MatchPreviewModal, ada.fixture->ID.Get()));
        ada.Top<MatchPreview_OverviewTabViewModel>(TabViewID::MatchPreview_Overview);
        // Must be set before the tab is opened, because opening it sends the request that is to
        // fail. The notice's button then asks again.
        ada.server.RefuseNext(500, "closed", "players/hydrated");
        ada.Press("prepare");
        auto& tab = ada.Top<MatchPreview_PreparationViewModel>(TabViewID::MatchPreview_Preparation);
        ada.Press("notice-action");
        WAIT_UNTIL(ada.loop, ada.player.Find("squad-table"));
        // Taken from the scope that is current while the sheet is open, so that this is the
        // service the tab itself uses and its event can be heard here.
        auto& service = ada.navigator.CurrentLifetimeScope()->Get<MatchPreparationService>();
        auto& checklist = *tab.checklistPart();
        // A reference to the live list, so each later look at it sees the present rows.
        const auto& checks = checklist.checks.shown.value();
        // The tab fetches the squad.
        WAIT_UNTIL(ada.loop, checks.size() == 4 && !tab.squadPart()->fetchingPart()->loading);
        // Set after the fetch has ended, or its answer could still replace the values. From here
        // on all four checks depend only on the three changes below.
        for (const auto& player : ada.lineup) player->Statuses.Status.Fitness = player->Statuses.Status.Morale = 100;
        float told = 0;
        // The lambda writes to told, which is declared before the subscription and so is destroyed
        // after it.
        const auto listening =
            service.OnPreparationLevelChanged.Subscribe([&](float level, const QString&) { told = level; });
        // Two players fall short in morale, even the one with 95, and one in fitness. That makes
        // two failed checks of four, while the morale row counts its 2 players in its text and
        // asks 3 for both together.
        ada.lineup[3]->Statuses.Status.Morale = 95;
        ada.lineup[12]->Statuses.Status.Morale = 81;
        ada.lineup[5]->Statuses.Status.Fitness = 40;
        QCOMPARE(checklist.level, 0.5);
        QCOMPARE(told, 0.5f);
        // Refers to the row itself. The checks after each repair rely on the row being updated in
        // place and not replaced by a new one.
        const auto& morale = *checks[2];
        QVERIFY(!morale.passed);
        QCOMPARE(morale.cost, 3);
        QVERIFY(morale.text.value().startsWith("2 "));

        // The server refuses once: the row stays as it was, and the player hears of it.
        ada.server.RefuseNext(500, "busy", "rpc_reset_players_morale");
        // The refusal is meant for this one call; the attempt further down gets through.
        checklist.repair(checks[2]);
        WAIT_UNTIL(ada.loop, ada.navigator.GetTopModalID() == ModalViewID::ToastModal);
        QVERIFY(!morale.busy && !morale.passed);
        ada.navigator.CloseSpecificModal(ModalViewID::ToastModal);
        // Read after the refused attempt, so that the comparison below concerns the successful
        // repair alone.
        const int balance = ada.Balance(CurrencyType::boost_minor);
        checklist.repair(checks[2]);
        // Called again without a turn of the loop in between, so the second call comes while the
        // first is still under way. The row must nevertheless end up passed and no longer busy.
        checklist.repair(checks[2]);
        WAIT_UNTIL(ada.loop, morale.passed && !morale.busy && told == 0.75f);
        QVERIFY(ada.Balance(CurrencyType::boost_minor) < balance);

        // One who can't pay is offered a pack, and nothing else happens.
        ada.SetBalance("boost_minor", 2);
        // The only check still failing is fitness, for the player with 40. Its price is more than
        // the 2 that are left.
        checklist.repair(checks[3]);
        WAIT_UNTIL(ada.loop, ada.navigator.GetTopModalID() == ModalViewID::InsufficientCurrencyModal);
        QVERIFY(!checks[3]->passed);
    }

    // No sheet lies over the page to which one leads, and the page shows what he went for.
    void aSheetLeadsOnToAPage() {
        Season ada;
        const int id = ada.fixture->ID;
        Await(ada.loop, ada.navigator.ShowModal(ModalViewID::MatchPreviewModal, id));
        // Laid over the preview, so two sheets are open when the button is pressed. A modal count
        // of 0 afterwards shows that both have gone, not just the upper one.
        Await(ada.loop, ada.navigator.ShowModal(ModalViewID::PlayerProfileModal,
                                                PlayerProfileParams(ada.lineup[2]->PlayerInstanceId,
                                                                    TabViewID::PlayerProfile_Development)));
        ada.Press("train");
        WAIT_UNTIL(ada.loop, ada.navigator.GetTopScreenID() == ScreenViewID::IndividualTrainingScreen &&
                                 ada.navigator.GetModalCount() == 0);
        // Starts the second half from a club's page. The opponent's page has to be told from this
        // one, which is why its title is compared below and not merely the kind of screen.
        ada.Visit(ScreenViewID::ClubProfileScreen);
        Await(ada.loop, ada.navigator.ShowModal(ModalViewID::MatchPreviewModal, id));
        auto& sheet = ada.Top<MatchPreviewModalViewModel>(ModalViewID::MatchPreviewModal);
        // The argument is true for the home side. If the user plays at home it is false and opens
        // the away club; if he plays away it is true and opens the home club. Either way it is the
        // opponent.
        sheet.fixturePart()->openClub(ada.fixture->HomeID.Get() != ada.user);
        const QString opponent = ada.fixture->GetClubOppositionID(ada.user);
        WAIT_UNTIL(ada.loop,
                   ada.navigator.GetModalCount() == 0 && ada.navigator.GetTopScreen()->viewModel->property("title") ==
                                                             ada.Get<ClubState>().GetClubByID(opponent)->Name.Get());
    }

    // The overview can't be filled while both requests for earlier matches fail. It has to say so,
    // stay unknown, and fill itself once the notice's button is pressed.
    void howTheyPlayedLastIsFetchedAgain() {
        Season ada;
        // Of both sides, first for the sheet and then for its tab.
        for (int i = 0; i < 4; ++i) ada.server.RefuseNext(500, "busy", "fixtures/prev");
        Await(ada.loop, ada.navigator.ShowModal(ModalViewID::MatchPreviewModal, ada.fixture->ID.Get()));
        auto& overview = ada.Top<MatchPreview_OverviewTabViewModel>(TabViewID::MatchPreview_Overview);
        WAIT_UNTIL(ada.loop, overview.fetchingPart()->failed);
        QVERIFY(!overview.known);
        ada.Press("notice-action");
        WAIT_UNTIL(ada.loop, overview.known);
        // Looks at the opponent's star, on the away side if the user is at home and on the home
        // side otherwise. His name shows that the second fetch reached the other club too.
        const bool atHome = ada.fixture->HomeID.Get() == ada.user;
        QVERIFY(!(atHome ? overview.awayStarPart() : overview.homeStarPart())->name.value().isEmpty());
    }

    void aMatchIsToldBeforeAndAfter() {
        Season ada;
        // No fixture has this ID. The sheet must still open, log the fact and let itself be
        // closed.
        Await(ada.loop, ada.navigator.ShowModal(ModalViewID::MatchPreviewModal, 4711));
        QVERIFY(ada.log.Has("Fixture with ID 4711 does not exist in state."));
        ada.player.Press("close");
        WAIT_UNTIL(ada.loop, ada.navigator.GetModalCount() == 0);

        // One that closes at any moment.
        for (const auto modal : {ModalViewID::MatchPreviewModal, ModalViewID::MatchReportModal})
            for (int frames = 0; frames < 60; frames += 7) {
                // Detached, so the test doesn't wait for the sheet to finish opening. With 0, 7,
                // 14 and so on up to 56 frames, each of the two sheets is closed at nine different
                // stages, the first before a single frame has run. Get() takes the plain number
                // out, because std::any keeps exactly the type it is given.
                ada.navigator.ShowModal(modal, std::any(ada.fixture->ID.Get())).Detach();
                for (int i = 0; i < frames; ++i) ada.loop.Step();
                ada.navigator.CloseAllModals();
            }
        ada.Play();
        Await(ada.loop, ada.navigator.ShowModal(ModalViewID::MatchReportModal, ada.fixture->ID.Get()));
        auto& summary = ada.Top<MatchReport_SummaryTabViewModel>(TabViewID::MatchReport_Summary);
        // The player's name may come later than the report, so both are waited for.
        WAIT_UNTIL(ada.loop, summary.hasBest && !summary.bestPart()->name.value().isEmpty());
        int goals = 0;
        for (const auto& event : summary.events.value()) {
            const auto shown = event.toMap();
            // A goal counts only if its minute is shown as well. The sum must equal both scores
            // together: a 2–1 needs three such events.
            goals += shown["kind"] == "goal" && shown["minute"] != "";
            QVERIFY(shown["who"] != "-");
        }
        QCOMPARE(goals, ada.fixture->HomeScore + ada.fixture->AwayScore);
        // The best man played for one of both, also once he has left.
        const QString best = summary.bestPart()->about;
        // Takes the owner away after the match. The text about him must not change, so it can't
        // depend on whom he belongs to now.
        ada.fixture->Match->MomPlayer->OwnerId = std::nullopt;
        QCOMPARE(summary.bestPart()->about.value(), best);
        // Two answers that the rewards can do without.
        ada.server.RefuseNext(500, "busy", "facilities");
        ada.server.RefuseNext(500, "busy", "Development");
        // The game may still be busy with the match that has just ended; then the first tap is lost.
        WAIT_UNTIL(ada.loop, [&] {
            // The lambda is called anew at each turn of the wait, so the tap is repeated until the
            // tab is open. While a tab is loading no further tap is sent, which keeps taps from
            // piling up.
            const bool open = ada.navigator.GetTopTabID() == TabViewID::MatchReport_Rewards;
            if (!open && !ada.navigator.IsLoadingTab()) ada.player.Press("tab-1");
            return open;
        }());
        auto& rewards = ada.Top<MatchReport_RewardsTabViewModel>(TabViewID::MatchReport_Rewards);
        WAIT_UNTIL(ada.loop, !rewards.total.value().isEmpty());
        const int result = ada.fixture->GetMatchResultForTeam(ada.user);
        // A result of 1 brings 200 points, 0 brings 50 and anything else 10. The total and these
        // points have to be there although two requests were refused.
        QCOMPARE(rewards.experience, result == 1 ? 200 : result == 0 ? 50 : 10);
        // The refused request for development shows up only in its own part of the tab, which can
        // be fetched again by itself.
        WAIT_UNTIL(ada.loop, rewards.developmentPart()->failed);
        ada.Press("notice-action");
        WAIT_UNTIL(ada.loop, !rewards.learned.IsEmpty());
        // Leaving the tab and coming back loads it again, this time without refusals. The view
        // model is looked up anew because the earlier reference belongs to the tab that was left.
        ada.Press("tab-0");
        ada.Top<MatchReport_SummaryTabViewModel>(TabViewID::MatchReport_Summary);
        ada.Press("tab-1");
        auto& again = ada.Top<MatchReport_RewardsTabViewModel>(TabViewID::MatchReport_Rewards);
        // Income has four sources if the user played at home and none if he played away.
        const int sources = ada.fixture->HomeID.Get() == ada.user ? 4 : 0;
        WAIT_UNTIL(ada.loop, !again.total.value().isEmpty() && again.income.shown.value().size() == sources);
        // After a lost connection the report is fetched again, and leaves the reader where he is.
        auto& report = ada.Top<MatchReportModalViewModel>(ModalViewID::MatchReportModal);
        // Runs the same fetch as a reconnection would, while the second tab is open. The selection
        // must not jump back to the first.
        Await(ada.loop, report.fetchingPart()->Run());
        QCOMPARE(report.tabsPart()->CurrentSelectedTab(), TabViewID::MatchReport_Rewards);
    }

    // Checks where the list opens, then how its rows follow their fixtures, and last how a fixture
    // added later finds its place.
    void theSeasonOpensAtTheNextMatch() {
        Season ada;
        // Also at the first one of all, for whoever had looked ahead.
        for (const int played : {0, 0, 9}) {
            // The status has to change before the next fixture is asked for, since a completed one
            // is passed over. Nine rounds move the next match well down the list.
            for (int match = 0; match < played; ++match) {
                ada.fixture->FixtureStatus = FixtureStatus::Completed;
                ada.fixture = ada.Get<IFixtureRepository>().GetClubsNextFixtureFromState(ada.user);
            }
            // Another page in between makes the fixtures page open afresh, which is when it has to
            // find its place.
            ada.Visit(ScreenViewID::FinancesScreen);
            ada.Visit(ScreenViewID::FixtureResultsScreen);
            WAIT_UNTIL(ada.loop, [&] {
                const auto* list = ada.player.Find("fixtures");
                const auto* next = ada.player.Find(QString("fixture-%1").arg(ada.fixture->ID.Get()));
                // The row's top edge in the list's own coordinates, or -1 while either item is
                // missing. The whole row must be visible: in a list 600 high, a row of 80 may
                // start anywhere from 0 to 520.
                const qreal top = list && next ? next->mapToItem(list, QPointF()).y() : -1;
                return top >= 0 && top + next->height() <= list->height();
            }());
            // Scrolls away from the next match. The second round then shows that the old position
            // isn't kept when the page is opened again.
            if (played == 0) ada.player.Find("fixtures")->setProperty("contentY", 900);
        }
        auto& season = *qobject_cast<FixturesScreenViewModel*>(ada.navigator.GetTopScreen()->viewModel);
        // A copy of the list of rows, so the iterator found below stays valid when the list in the
        // view model grows.
        const auto rows = season.fixtures.shown.value();
        QVERIFY(std::ranges::is_sorted(rows, {}, [](auto* row) { return row->subject->DateTime.Get(); }));
        const auto row = std::ranges::find_if(rows, [&](auto* one) { return one->subject == ada.fixture; });
        QVERIFY(row != rows.end());
        QCOMPARE((*row)->phase, "ahead");
        // Before the match the row shows when it starts, in the player's local time.
        QCOMPARE((*row)->text, ada.Get<Clock>().ToLocal(ada.fixture->DateTime).toString("HH:mm"));
        // The same row passes from ahead to running to a result merely because its fixture
        // changes; nothing is fetched and the loop isn't turned.
        ada.fixture->FixtureStatus = FixtureStatus::InProgress;
        QCOMPARE((*row)->phase, "running");
        ada.fixture->HomeScore = 2;
        ada.fixture->FixtureStatus = FixtureStatus::Completed;
        QCOMPARE((*row)->text, "2–0");
        // A completed match can't be the next one, so the page has to have moved on.
        QVERIFY(season.nextId != ada.fixture->ID);

        // A cup's next round is drawn meanwhile, before the next match of the league.
        const QString opponent = ada.fixture->GetClubOppositionID(ada.user);
        const int drawn = 4711;
        // Starts one minute after the match just completed, and so before the league's next one.
        // It enters through the mapper, into the same state that the page watches.
        ada.Get<FixtureDataMapper>().Populate({.ID = drawn,
                                               .Status = 1,
                                               .HomeTeam = ServerTypes::FixtureTeam{0, ada.user},
                                               .AwayTeam = ServerTypes::FixtureTeam{0, opponent},
                                               .CompetitionType = 2,
                                               .DateTime = ada.fixture->DateTime.Get() + 1min});
        QCOMPARE(season.nextId, drawn);
        // Read again, because the copy taken earlier doesn't hold the new fixture.
        const auto now = season.fixtures.shown.value();
        const auto tie = std::ranges::find_if(now, [&](auto* one) { return one->FixtureId() == drawn; });
        QVERIFY(tie != now.end());
        QCOMPARE((*tie)->club.value()["id"], opponent);
        // This match is completed by now, so its row leads to the report and not to the preview.
        season.open(*row);
        WAIT_UNTIL(ada.loop, ada.navigator.GetTopModalID() == ModalViewID::MatchReportModal);
    }

    // Whether it looks right is for people to say.
    void draws() {
        Season ada;
        ada.SetBalance("boost_minor", 100);
        // Starts from an empty stack and waits until the tabs exist and none is loading, so that
        // no picture is taken halfway.
        const auto open = [&](ModalViewID modal, int id) {
            ada.navigator.CloseAllModals();
            Await(ada.loop, ada.navigator.ShowModal(modal, std::any(id)));
            WaitUntil(ada.loop, [&] { return ada.player.Find("tab-1") && !ada.navigator.IsLoadingTab(); });
        };
        // Three players who fall short give the preparation something to show in the first
        // picture.
        ada.lineup[3]->Statuses.Status.Morale = 70;
        ada.lineup[12]->Statuses.Status.Morale = 81;
        ada.lineup[5]->Statuses.Status.Fitness = 40;
        open(ModalViewID::MatchPreviewModal, ada.fixture->ID);
        ada.Save("preview-first");
        ada.Play();
        // Kept, because fixture is about to point to the next match and the report is drawn for
        // this one.
        const int played = ada.fixture->ID;
        ada.fixture = ada.Get<IFixtureRepository>().GetClubsNextFixtureFromState(ada.user);
        open(ModalViewID::MatchPreviewModal, ada.fixture->ID);
        ada.Save("preview");
        // The first tab has been drawn already, so counting starts at tab-1: "best" is tab-1 and
        // "preparation" is tab-3.
        for (int number = 0; const char* tab : {"best", "line-ups", "preparation"}) {
            ada.Press(QString("tab-%1").arg(++number));
            ada.Save(QString("preview-") + tab);
        }
        open(ModalViewID::MatchReportModal, played);
        ada.Save("report");
        for (int number = 0; const char* tab : {"rewards", "figures", "line-ups", "details"}) {
            ada.Press(QString("tab-%1").arg(++number));
            ada.Save(QString("report-") + tab);
        }
        // Draws one match between two other clubs that is still to come. The first that fits is
        // enough.
        for (const auto& other : ada.Get<FixtureState>().GetAllFixtures())
            if (!other->HasClub(ada.user) && !other->HasFinished()) {
                open(ModalViewID::MatchPreviewModal, other->ID);
                ada.Save("others");
                ada.Press("tab-1");
                ada.Save("others-best");
                break;
            }
        ada.navigator.CloseAllModals();
        Await(ada.loop, ada.navigator.ShowScreen(ScreenViewID::FixtureResultsScreen));
        ada.Save("fixtures");
    }
};
TEST_CLASS(MatchdayTest);
#include "MatchdayTest.moc"
