#include "../GameAtHand.h"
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

constexpr int domesticCup = 2, groups = 4;  // as the server counts them

// A manager who plays both cups. What the server would play, the test decides: the club wins by two goals, or on
// penalties.
struct Cups : GameAtHand {
    Cups() {
        Open();
        user = Get<UserState>().GetUserId();
        Get<GlobalSettingsScriptable>().fixtureTickerIntervalMs = 50;
    }
    const Competitions& Entries() { return Get<ClubState>().GetClubByID(user)->competitions; }

    void Qualify() {
        server.Change([&](World& world) { CupWorld::Qualify(world, user); });
        Await(loop, Get<IGameWorldRepository>().InitialiseClub(user));
    }
    void Play(int contest, int round, bool onPenalties = false) {
        Moment kickoff{};
        server.Change([&](World& world) { kickoff = CupWorld::Play(world, user, contest, round, onPenalties); });
        TravelTo(kickoff + 1h);
    }
    void TravelTo(Moment then) {
        server.SetClock(then);
        Get<GameClock>().ahead = then - Clock().Now();
    }
    template <class Tab> Tab& Top(TabViewID id) {
        if (!WaitUntil(loop, [&] { return navigator.GetTopTabID() == id && navigator.GetTopTab()->viewModel; }))
            qFatal("the tab doesn't open");
        return *qobject_cast<Tab*>(navigator.GetTopTab()->viewModel);
    }
    template <class Tab> Tab& Press(const QString& name, TabViewID id) {
        WaitUntil(loop, [&] { return player.Find(name) && !navigator.IsLoadingTab(); });
        player.Press(name);
        return Top<Tab>(id);
    }
    void Save(const QString& name) {
        int calm = 0;
        WaitUntil(loop, [&] { return (calm = Get<LoadingSpinnerViewModel>().visible ? 0 : calm + 1) > 60; });
        for (const QSize size : {QSize(1280, 720), QSize(900, 420)}) SavePicture(game.window, "cups/" + name, size);
    }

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
        QCOMPARE(rounds.size(), 5);
        QCOMPARE(rounds[0]->ties.shown.value().size(), 16);
        for (int round = 1; round <= 5; ++round) {
            QCOMPARE(tab.round, round - 1);
            ada.Play(domesticCup, round, round == 2);
            WAIT_UNTIL(ada.loop, tab.round == std::min(round, 4) && tab.way.value()[round - 1].toMap()["result"].toString().contains("–"));
            if (round < 5) {
                int drawn = 0;
                for (const auto* tie : rounds[round]->ties.shown.value()) drawn += tie->home.value().isValid() && tie->away.value().isValid();
                QCOMPARE(drawn, 16 >> round);
            }
            if (round == 1 || round == 2 || round == 5) ada.Save(QString("ladder-%1").arg(round));
        }
        QVERIFY(tab.way.value()[1].toMap()["result"].toString().startsWith("1–1 ("));
        QCOMPARE(tab.ladderPart()->winner.value(), ada.Get<ClubState>().GetClubByID(ada.user)->Name.Get());

        auto& fixtures = ada.Press<GenericFixturesTabViewModel>("fixtures", TabViewID::GenericFixturesTab);
        ada.Save("fixtures-over");
        auto& leaders = ada.Press<GenericPlayerStatsViewModel>("leaders", TabViewID::GenericPlayerStats);
        ada.Save("leaders-none");
        Q_UNUSED(fixtures)
        Q_UNUSED(leaders)
    }

    void draws() {
        Cups ada;
        ada.Visit(ScreenViewID::ChampionsCupScreen);
        ada.Save("first-season");
        ada.Visit(ScreenViewID::DomesticCupScreen);
        ada.Top<GenericCupLadderViewModel>(TabViewID::GenericCupLadder);
        ada.Save("ladder");
        ada.player.Press("rules");
        ada.Save("rules");
        ada.player.Press("part-1");
        ada.Save("prizes");
        ada.player.Press("close");
        ada.Press<GenericFixturesTabViewModel>("fixtures", TabViewID::GenericFixturesTab);
        ada.Save("fixtures");
        ada.TravelTo(ada.Get<IFixtureRepository>().GetClubsNextFixtureInCompFromState(ada.user, CompetitionType::Cup)->DateTimeUTC.Get() + 2h);
        WAIT_UNTIL(ada.loop, [&] { const auto next = ada.Get<IFixtureRepository>().GetClubsNextFixtureInCompFromState(ada.user, CompetitionType::Cup); return !next || next->DateTime.Get() > ada.Get<GameClock>().Now(); }());
        ada.Press<GenericPlayerStatsViewModel>("leaders", TabViewID::GenericPlayerStats);
        ada.Save("leaders");
        ada.Qualify();
        ada.Visit(ScreenViewID::ChampionsCupScreen);
        ada.Top<ChampionsCup_GroupStagesViewModel>(TabViewID::ChampionsCup_GroupStages);
        ada.Save("groups");
        ada.Play(groups, 2);
        ada.Save("groups-2");
        ada.Press<GenericCupLadderViewModel>("cup-knockout", TabViewID::GenericCupLadder);
        ada.Save("undrawn");
        ada.Play(groups, 3);
        ada.Save("knockout");
    }
};
TEST_CLASS(CupsTest);
#include "CupsTest.moc"
