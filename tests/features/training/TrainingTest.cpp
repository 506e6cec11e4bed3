/*
 * Takes team and individual training through a day, from the choice of drills to the report and
 * back, in a whole game with a test server. Each test begins with a Morning and then alters the
 * server's world directly to bring about injuries, building work or refusals. The game learns of
 * this only when it reads again, so a test either calls Look or leaves it to the page to find out.
 * What a report says is held against the squad in the game and against players fetched anew.
 */
#include "../GameAtHand.h"
#include "GameClock.h"
#include "IndividualTrainingScreen_DrillsViewModel.h"
#include "IndividualTrainingScreen_ReportViewModel.h"
#include "TeamTrainingScreen_DrillsViewModel.h"
#include "TeamTrainingScreen_ReportViewModel.h"
#include "helpers/PlayerPosition.h"
#include "messages/TickMessages.h"
#include "pictures.h"

using GWDConstants::CurrencyType;
using UIConstants::ModalViewID;
using UIConstants::ScreenViewID;
using UIConstants::TabViewID;
using namespace std::chrono_literals;

namespace {

struct Morning : GameAtHand {
    Morning() {
        Open();
        // The seed makes chance run the same way each time from here on. The update gives
        // everybody at least 5 points to gain: rated 60 with a potential of 62, a player gets 65,
        // while one with 70 keeps it.
        server.Change([](World& world) {
            world.random = RandomSource(7);
            // Some new clubs have no forward who can still learn.
            world.db.Run("UPDATE players SET potential = rating + 5 WHERE potential < rating + 5");
        });
        // The game still holds the potentials from before the update, and Somebody goes by them.
        Look();
    }
    void CloseToast() { navigator.CloseSpecificModal(ModalViewID::ToastModal); }
    void Save(const QString& name) { SavePictures(game.window, "training/" + name); }
    std::vector<std::shared_ptr<Player>> Squad() { return Get<TrainingGround>().Squad(); }
    // The first in the squad who can play there and still has something to learn. If there is
    // nobody, qFatal ends the whole run, not just the test.
    std::shared_ptr<Player> Somebody(Helpers::PlayerPosition place) {
        for (const auto& he : Squad())
            if (Plays(Helpers::PlayerPosition(he->Position.Get()), place) && !he->HasReachedPotential()) return he;
        qFatal("nobody plays there");
    }
    // Puts the finished level on the server, with no building work left to wait for. There is
    // always one place more than the level, so level 3 gives four.
    void BuildPlaces(int level) {
        const QString user = Get<UserState>().GetUserId();
        server.Change([&](World& world) {
            world.db.Run("INSERT OR REPLACE INTO facilities (user, name, level, started, ends) VALUES (?, ?, ?, 0, 0)",
                         user, QString("Training_Capacity"), level);
        });
    }
    // All of them, on the server.
    void Injure(Span howLong) {
        // The game isn't told of it. An empty span ends the injuries at this very moment, which is
        // how a test makes everybody well again.
        const QString user = Get<UserState>().GetUserId();
        server.Change([&](World& world) {
            world.db.Run(
                "UPDATE players SET injury = 21, healthy = ? WHERE club = (SELECT number FROM clubs WHERE id = ?)",
                world.now + howLong, user);
        });
    }
    void Look() { Await(loop, Get<IPlayerRepository>().GetClubsPlayers(Get<UserState>().GetUserId())); }
    // What the chosen drill would add to his rating.
    double Promised(Training_SelectPlayerPanel& panel) {
        // The gains are empty or out of date while the slot is counting, so this waits for them.
        // The first row is the rating, with the old value at 1 and the new one at 2: from 70.0 to
        // 70.4 the drill promises 0.4.
        WaitUntil(loop, [&] { return panel.slot && !panel.slot->counting && !panel.slot->gains.value().isEmpty(); });
        const auto rating = panel.slot->gains.value()[0].toList();
        return rating[2].toDouble() - rating[1].toDouble();
    }
};

}  // namespace

class TrainingTest : public QObject {
    Q_OBJECT

private slots:
    void whoeverGetsWellMeanwhileTrainsAgain() {
        Morning ada;
        ada.Injure(1min);
        ada.Visit(ScreenViewID::TeamTrainingScreen);
        auto& day = ada.Top<TeamTrainingScreen_DrillsViewModel>(TabViewID::TeamTrainingScreen_Drills);
        // The injury must be known and still running before the clock is moved, or its end would
        // prove nothing.
        WAIT_UNTIL(ada.loop, day.injured > 0 && ada.Squad().back()->GetInjuryExpiration() > ada.Get<Clock>().Now());
        // Two minutes go past the one-minute injury. The server's clock moves first because the
        // game's clock takes its lead from it, and the tick is published last, when the new time
        // already holds.
        ada.server.SetClock(ada.Get<Clock>().Now() + 2min);
        ada.Get<GameClock>().Follow(ada.server.Ahead());
        ada.Get<Broker<TickMinuteEvent>>().Publish({});
        WAIT_UNTIL(ada.loop, day.injured == 0);
    }
    // What the report says is true of the squad as well, in the game and on the server.
    void aDayOfTheTeam() {
        Morning ada;
        ada.Visit(ScreenViewID::TrainingOverviewScreen_Options);
        ada.Press("team");
        ada.Press("plan-attack");
        auto& day = ada.Top<TeamTrainingScreen_DrillsViewModel>(TabViewID::TeamTrainingScreen_Drills);
        QCOMPARE(day.rest, 40);
        QCOMPARE(day.tiredness, "−60%");
        QCOMPARE(day.risk, "+6%");
        // 80 is more than there is to give. The third stops at a share of 40, and nothing is left
        // for rest.
        day.move(0, 80);
        QCOMPARE(day.thirds.shown.value()[0]->share, 40);
        QCOMPARE(day.rest, 0);

        // Kept by player id, as the ratings in the squad are overwritten by the training.
        std::map<int, float> before;
        for (const auto& he : ada.Squad()) before[he->PlayerInstanceId] = he->Rating;
        // The first try is refused. The toast must come, the page must stay with the drills, and
        // the running state must end, or no second try would be possible.
        ada.server.RefuseNext(500, "The grass is being cut", "rpc_run_team_training");
        ada.Press("train");
        WAIT_UNTIL(ada.loop, ada.navigator.GetTopModalID() == ModalViewID::ToastModal && !day.isTrainingRunning);
        QCOMPARE(ada.navigator.GetTopTabID(), TabViewID::TeamTrainingScreen_Drills);
        ada.CloseToast();

        // Two calls in a row make one training. If the second counted as well, it would start from
        // ratings already raised, and the report's earlier values wouldn't match those kept above.
        day.train();
        day.train();
        auto& report = ada.Top<TeamTrainingScreen_ReportViewModel>(TabViewID::TeamTrainingScreen_Report);
        QCOMPARE(report.players.shown.value().size(), qsizetype(ada.Squad().size()));
        int trained = 0;
        for (const auto& row : report.players) {
            const auto& he = *row->subject.player;
            QCOMPARE(float(row->after), he.Rating.Get());
            const auto known =
                Await(ada.loop, ada.Get<IPlayerRepository>().GetPlayer(he.PlayerInstanceId, "vanilla", false));
            QCOMPARE(known->Rating.Get(), float(row->after));
            // Who didn't train has a row too. His rating has to agree like the others, but there
            // is no gain to check.
            if (!row->trained) continue;
            ++trained;
            QVERIFY(std::abs(row->before - before[he.PlayerInstanceId]) < 0.001);
            QVERIFY(row->after > row->before && he.GetFitness() < 100);
        }
        QVERIFY(trained > 15);
        // Whoever is sold stays in the report, but gets no boosts any more.
        const auto lineup = ada.Get<TrainingGround>().Lineup();
        // Somebody who still has boosts to lose and isn't in the line-up, since he is sold next.
        const auto reserve = *std::ranges::find_if(report.players, [&](const auto& row) {
            return row->boosts > 0 && !std::ranges::count(lineup, row->subject.player);
        });
        QVERIFY(Await(ada.loop, ada.Get<IClubRepository>().SellPlayer(reserve->subject.player->PlayerInstanceId)));
        QCOMPARE(reserve->boosts, 0);
        WAIT_UNTIL(ada.loop, report.again.value().startsWith("Again in"));

        // Whoever comes back finds the report, and the day as it was shared out.
        ada.CloseToast();
        ada.Visit(ScreenViewID::TrainingOverviewScreen_Options);
        ada.GoBack();
        ada.Top<TeamTrainingScreen_ReportViewModel>(TabViewID::TeamTrainingScreen_Report);
        ada.Press("training-today");
        auto& next = ada.Top<TeamTrainingScreen_DrillsViewModel>(TabViewID::TeamTrainingScreen_Drills);
        // The share that the attack plan gave to this third is still there after the training and
        // the visit elsewhere.
        QCOMPARE(next.thirds.shown.value()[2]->share, 40);
        QVERIFY(!next.isTrainingRunning);

        // Who looks at yesterday's report while they train sees today's as soon as they are back.
        ada.server.Change([](World& world) { world.db.Run("DELETE FROM training"); });
        // A copy, as the state gets a new report while this one is still needed for the
        // comparison.
        const auto yesterday = ada.Get<TrainingState>().GetTeamReport().front();
        next.train();
        ada.Press("training-report");
        ada.Top<TeamTrainingScreen_ReportViewModel>(TabViewID::TeamTrainingScreen_Report);
        WAIT_UNTIL(ada.loop, !next.isTrainingRunning);
        QVERIFY(ada.Get<TrainingState>().GetTeamReport().front() != yesterday);
        // The state has the new report as soon as the training is over. The rows on the open page
        // may follow a little later, so they are waited for.
        WAIT_UNTIL(ada.loop, std::ranges::any_of(report.players, [&](const auto& row) {
                       return row->subject.result == ada.Get<TrainingState>().GetTeamReport().front();
                   }));
    }

    // No advert is shown for a training that nobody can take part in.
    void nobodyIsFitForTheDay() {
        Morning ada;
        // More than healing the whole squad costs, so that the price is never what stops it.
        ada.SetBalance("boost_major", 1000);
        ada.Injure(std::chrono::hours(47));
        ada.Look();
        // The report is asked for, but nobody has trained yet, so the page has to come up with the
        // drills.
        ada.Visit(ScreenViewID::TeamTrainingScreen, TabViewID::TeamTrainingScreen_Report);
        auto& day = ada.Top<TeamTrainingScreen_DrillsViewModel>(TabViewID::TeamTrainingScreen_Drills);
        ada.Press("advert");
        WAIT_UNTIL(ada.loop, ada.navigator.GetTopModalID() == ModalViewID::ToastModal);
        QVERIFY(!day.isTrainingRunning);

        // What the server refuses costs nothing and can be tried again.
        ada.CloseToast();
        const int boosts = ada.Balance(CurrencyType::boost_major);
        // With 47 hours to go, healing costs two boosts for each player: 40 for a squad of 20.
        const int price = 2 * int(ada.Squad().size());
        WAIT_UNTIL(ada.loop, day.healing == price);  // once the server has told until when
        // Reading the squad once more must leave the price as it is.
        ada.Look();
        QCOMPARE(day.healing, price);
        ada.server.RefuseNext(500, "busy", "rpc_reset_players_injuries");
        day.heal();
        WAIT_UNTIL(ada.loop, ada.navigator.GetTopModalID() == ModalViewID::ToastModal && !day.isHealing);
        QCOMPARE(ada.Balance(CurrencyType::boost_major), boosts);
        // Asked for twice in a row, the healing has to end as it does after one call, with nobody
        // injured and nothing more to pay.
        day.heal();
        day.heal();
        WAIT_UNTIL(ada.loop, day.injured == 0 && !day.isHealing);
        QCOMPARE(day.healing, 0);
    }

    // Places that nobody could count aren't places that are still to be built.
    void theTrainingGroundIsOutOfReach() {
        Morning ada;
        const QString user = ada.Get<UserState>().GetUserId();
        ada.server.Change([&](World& world) {
            // Level 0 with an hour of building work ahead: one place now, and a second when the
            // hour is over.
            world.db.Run("INSERT INTO facilities (user, name, level, started, ends) VALUES (?, ?, 0, ?, ?)", user,
                         QString("Training_Capacity"), world.now, world.now + 1h);
        });
        for (int i = 0; i < 2; ++i) ada.server.RefuseNext(500, "fog", "rpc_get_training_data");
        ada.Visit(ScreenViewID::IndividualTrainingScreen);
        auto& day = ada.Top<IndividualTrainingScreen_DrillsViewModel>(TabViewID::IndividualTrainingScreen_Drills);
        // While the numbers can't be had, the page shows a notice with a button to ask again.
        // There are places only once that has worked.
        ada.Press("notice-action");
        WAIT_UNTIL(ada.loop, day.places > 0);
        ada.Press("place-1");
        auto& panel = *day.selectPlayerPanelPart();
        WAIT_UNTIL(ada.loop, panel.isOpen.value());
        // Escape closes the panel alone and leaves the screen behind it open.
        QTest::keyClick(&ada.game.window, Qt::Key_Escape);
        QVERIFY(!panel.isOpen);
        QCOMPARE(ada.navigator.GetTopScreenID(), ScreenViewID::IndividualTrainingScreen);

        // The builders finish while he looks on.
        QCOMPARE(day.places, 1);
        // 61 minutes go past the hour of work, and the server takes over the game's time. No page
        // is opened again, so the one that is open has to notice by itself that the level is 1 and
        // the places are 2.
        ada.Get<GameClock>().Set(ada.Get<Clock>().Now() + 61min);
        ada.server.SetClock(ada.Get<Clock>().Now());
        WAIT_UNTIL(ada.loop, day.places == 2 && day.capacity == 1);
    }

    void aPlayerWithADrillOfHisOwn() {
        Morning ada;
        // Two places: one for the striker, and a second for the goalkeeper further down.
        ada.BuildPlaces(1);
        ada.server.Change([](World& world) { world.db.Run("UPDATE players SET potential = 95"); });
        const auto striker = ada.Somebody(Helpers::PlayerPosition::Fwd);
        // His id goes along with the visit, so the panel comes up with him already chosen.
        ada.Visit(ScreenViewID::IndividualTrainingScreen, striker->PlayerInstanceId.Get());
        auto& day = ada.Top<IndividualTrainingScreen_DrillsViewModel>(TabViewID::IndividualTrainingScreen_Drills);
        auto& panel = *day.selectPlayerPanelPart();
        WAIT_UNTIL(ada.loop, panel.slot != nullptr);
        ada.Press("training-defending");
        ada.Press("heading");
        const double useless = ada.Promised(panel);
        ada.Press("training-attacking");
        ada.Press("one_on_one_finishing");
        // Finishing must do a forward more than twice as much good as heading, which still has to
        // do a little. The value is kept, because his rating has to rise by this much later on.
        const double useful = ada.Promised(panel);
        QVERIFY(useful > 2 * useless && useless > 0);
        ada.Press("assign");
        QVERIFY(!panel.isOpen);

        // Whoever comes back isn't asked for him again.
        ada.Visit(ScreenViewID::FacilitiesOverviewScreen);
        ada.GoBack();
        // First the loading has to be seen to begin, and then to end. Waiting for the end alone
        // could pass before it has started, and the panel might still open afterwards.
        WAIT_UNTIL(ada.loop, day.IsSeen() && day.fetchingPart()->loading);
        WAIT_UNTIL(ada.loop, !day.fetchingPart()->loading);
        QVERIFY(!panel.isOpen);

        // Who is injured stays at home, though only the server knows of it at first.
        ada.Injure(std::chrono::hours(47));
        QVERIFY(!striker->IsInjured());
        // This one gets going, as the game believes him to be well, and comes back with the
        // injury. The next call is stopped by the game itself and isn't running even for a moment.
        day.train();
        WAIT_UNTIL(ada.loop, striker->IsInjured() && !day.isRunning);
        ada.CloseToast();
        day.train();
        QVERIFY(!day.isRunning);
        WAIT_UNTIL(ada.loop, ada.navigator.GetTopModalID() == ModalViewID::ToastModal);
        ada.CloseToast();
        // The injuries end now, and Look tells the game so.
        ada.Injure({});
        ada.Look();

        // Plain copies from before the training, since the player's own values change with it.
        const float rating = striker->Rating, finishing = striker->Attributes.Finishing;
        ada.Press("train");
        day.train();
        auto& report = ada.Top<IndividualTrainingScreen_ReportViewModel>(TabViewID::IndividualTrainingScreen_Report);
        // The rise is what the panel had promised, once and not twice, although the training was
        // both pressed and called.
        QVERIFY(std::abs(striker->Rating - rating - useful) < 0.001);
        // In the report the first row is the finishing he has trained, not the rating as in the
        // panel. The order within the row is the same: old value at 1, new one at 2.
        const auto learned = report.trained.shown.value()[0]->gains.value()[0].toList();
        QCOMPARE(learned[1].toFloat(), finishing);
        QCOMPARE(learned[2].toFloat(), striker->Attributes.Finishing.Get());
        // Noted before the server is asked, so that the worth shown in the game is what gets
        // compared with the server's.
        const int worth = striker->Value;
        const auto known =
            Await(ada.loop, ada.Get<IPlayerRepository>().GetPlayer(striker->PlayerInstanceId, "vanilla", false));
        QCOMPARE(known->Attributes.Finishing.Get(), learned[2].toFloat());
        QCOMPARE(known->Value.Get(), worth);
        QVERIFY(report.again.value().startsWith("Again in"));

        // Whoever looks at the places again finds the report as it was, and may turn to it also after a look elsewhere.
        ada.CloseToast();
        ada.Press("training-today");
        ada.Top<IndividualTrainingScreen_DrillsViewModel>(TabViewID::IndividualTrainingScreen_Drills);
        ada.Press("training-report");
        auto& same = ada.Top<IndividualTrainingScreen_ReportViewModel>(TabViewID::IndividualTrainingScreen_Report);
        // Remembered so that the way back can be seen to lead to this very screen, with its
        // report, and not to a new one.
        auto* const screen = ada.navigator.GetTopScreen();
        const auto& tabs = *qobject_cast<IndividualTrainingScreenViewModel*>(screen->viewModel)->tabsPart();
        ada.Visit(ScreenViewID::FacilitiesOverviewScreen);
        ada.GoBack();
        WAIT_UNTIL(ada.loop, ada.navigator.GetTopScreen() == screen && !ada.navigator.IsLoadingScreenOrModal());
        WAIT_UNTIL(ada.loop, tabs.Find(TabViewID::IndividualTrainingScreen_Report)->interactable);
        QCOMPARE(same.trained.shown.value().size(), 1);
        QCOMPARE(same.trained.shown.value()[0]->gains.value()[0].toList(), learned);

        // Who has joined since is in the squad, and may be up for auction. A goalkeeper is offered other drills, and
        // whoever has a place gets no second one.
        ada.Press("training-today");
        const auto keeper = ada.Somebody(Helpers::PlayerPosition::GK);
        const int id = keeper->PlayerInstanceId;
        auto& players = ada.Get<ClubState>().GetClubByID(ada.Get<UserState>().GetUserId())->AllPlayers;
        // Taken out and put in again, he counts as somebody who has just joined.
        players.Remove(id);
        players.Add(id);
        day.choosePlayer();
        auto& squad = *panel.squadPart()->tablePart();
        WAIT_UNTIL(ada.loop, squad.GetRowByID(QString::number(id)));
        keeper->ListedAuction = true;
        // The press goes by the row's present place in the table, so the row has to be there
        // first.
        squad.pressCell(squad.GetRowDataByID(id)->place, 0);
        QVERIFY(panel.slot.value());
        QCOMPARE(panel.categories.value().first(), "training-goalkeeping");
        // The striker holds place 1, so the goalkeeper gets 2. Choosing the striker again leads
        // back to 1, and assigning him there replaces his drill: one selection remains, not two.
        QCOMPARE(panel.place, 2);
        panel.SelectPlayer(striker->PlayerInstanceId);
        QCOMPARE(panel.place, 1);
        panel.assignDrillTrainingToSlot();
        QCOMPARE(day.trainingSelections.shown.value().size(), 1);
    }

    // Whether it looks right is for people to say.
    void draws() {
        Morning ada;
        ada.SetBalance("boost_minor", 100);
        ada.SetBalance("boost_major", 10);
        ada.Visit(ScreenViewID::TrainingOverviewScreen_Options);
        ada.Save("options");
        ada.Press("team");
        auto& day = ada.Top<TeamTrainingScreen_DrillsViewModel>(TabViewID::TeamTrainingScreen_Drills);
        ada.Save("team-new");
        const auto squad = ada.Squad();
        // Three tired players and an injured one give the page something to mark. They are changed
        // in the game only, which is enough for a picture.
        for (const int tired : {3, 8, 12}) squad[tired]->Statuses.Status.Fitness = 64;
        squad[5]->Statuses.Status.Injury.Set(true, InjurySeverity::Low, InjuryTypes::MinorCut,
                                             ada.Get<Clock>().Now() + std::chrono::hours(40));
        day.choose(2);
        ada.Save("team");
        day.clear();
        ada.Save("team-clear");
        // The day was just cleared, so a plan is chosen again before the training.
        day.choose(0);
        day.train();
        // Saved right after the start, while the training is still under way. Waiting for the
        // report first would be too late.
        ada.Save("team-running");
        ada.Top<TeamTrainingScreen_ReportViewModel>(TabViewID::TeamTrainingScreen_Report);
        ada.CloseToast();
        ada.Save("team-report");
        ada.Press("training-today");
        ada.Top<TeamTrainingScreen_DrillsViewModel>(TabViewID::TeamTrainingScreen_Drills);
        ada.Save("team-done");
        ada.CloseToast();

        ada.BuildPlaces(3);
        ada.Visit(ScreenViewID::IndividualTrainingScreen);
        auto& places = ada.Top<IndividualTrainingScreen_DrillsViewModel>(TabViewID::IndividualTrainingScreen_Drills);
        // Level 3 gives four places. The page must know of them before the picture is taken.
        WAIT_UNTIL(ada.loop, places.places == 4);
        ada.Save("single-new");
        auto& panel = *places.selectPlayerPanelPart();
        for (const auto place :
             {Helpers::PlayerPosition::Fwd, Helpers::PlayerPosition::GK, Helpers::PlayerPosition::Def}) {
            // Places count from 1, so with two drills assigned the next one pressed is place-3.
            ada.Press("place-" + QString::number(places.trainingSelections.shown.value().size() + 1));
            WAIT_UNTIL(ada.loop, panel.isOpen && panel.squadPart()->tablePart()->IsInit());
            if (place == Helpers::PlayerPosition::Fwd) ada.Save("picker-squad");
            panel.SelectPlayer(ada.Somebody(place)->PlayerInstanceId);
            // Called for its waiting alone: afterwards the gains are counted, and the picture
            // shows them.
            ada.Promised(panel);
            if (place == Helpers::PlayerPosition::Fwd) ada.Save("picker");
            ada.Press("assign");
        }
        // The third selection was assigned last, so its counting is the one to wait for.
        WAIT_UNTIL(ada.loop, !places.trainingSelections.shown.value()[2]->counting);
        ada.Save("single");
        places.train();
        ada.Save("single-running");
        ada.Top<IndividualTrainingScreen_ReportViewModel>(TabViewID::IndividualTrainingScreen_Report);
        ada.CloseToast();
        ada.Save("single-report");
    }
};
TEST_CLASS(TrainingTest);
#include "TrainingTest.moc"
