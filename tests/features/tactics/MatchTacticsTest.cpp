/*
 * Plays a staged match against a test server and checks that the line-up handler and the tactics
 * board keep marks, substitutions, roles and formation in step with it. Every test starts from a
 * fresh game and the user's next fixture, and calls Play, which writes events into that fixture,
 * joins it and lets it run past minute 6. Changes then come from the handler, the board or the
 * match data itself, and the tests look at the players, the line-up and the team to see what
 * became of them.
 */
#include "../GameAtHand.h"
#include "TacticsBackEnds.h"
#include "TacticsComponent.h"
#include "clubs/IClubRepository.h"
#include "fixtures/IFixtureRepository.h"
#include "pictures.h"
#include "season/LiveMatch.h"

#include <QQmlComponent>

using enum ServerTypes::MatchEventCategory;

// The tactics of a match that is being played, in which one of the starters was booked early on.
class MatchTacticsTest : public QObject {
    Q_OBJECT

    std::unique_ptr<GameAtHand> game;
    std::shared_ptr<Fixture> fixture;
    // This and the handler point into services that belong to game. They are set anew in init and
    // are good only until cleanup.
    MatchStateData* match = nullptr;
    MatchTacticsHandler* handler = nullptr;

    // 0 when the user's club plays at home and 1 when it is away. Staged events carry the same
    // number as their first value, so 1 - Side() is the opponent.
    int Side() { return fixture->HomeID.Get() == game->Get<UserState>().GetUserId() ? 0 : 1; }
    const MatchTeamData& Team() { return Side() ? match->AwayTeam : match->HomeTeam; }
    // The events name places in the line-up, not player ids. They have to lie before minute 6, as
    // the tests expect them to have happened when this returns.
    void Play(std::vector<ServerTypes::Matchevent> events) {
        const Moment kickOff = fixture->DateTimeUTC;
        game->server.Change([&, id = fixture->ID.Get()](World& world) {
            // All other fixtures move to a day after this kick-off, so that no other match is due
            // while this one is played.
            world.db.Run("UPDATE fixtures SET kickoff = ? WHERE id <> ?", kickOff + std::chrono::hours(24), id);
            StageMatch(world, id, events);
        });
        // Ten seconds before kick-off, so that the match is joined first and then begins.
        game->server.SetClock(kickOff - std::chrono::seconds(10));
        QVERIFY(Await(game->loop, game->Get<IMatchRepository>().GetAndJoinMatch(MatchStateData::MatchMode::PlayMatch,
                                                                                fixture->ID, false, 0, false)));
        // At this speed the staged minutes are over quickly. Back at 1, the match hardly moves on
        // while a test makes its checks.
        game->server.SetSpeed(100);
        WAIT_UNTIL(game->loop, match->Initialized && match->CurrentMatchTimeInMins > 6);
        game->server.SetSpeed(1);
    }

private slots:
    void init() {
        game = std::make_unique<GameAtHand>();
        game->Open();
        fixture = game->Get<IFixtureRepository>().GetClubsNextFixtureFromState(game->Get<UserState>().GetUserId());
        match = &game->Get<MatchState>().GetData();
        handler = &game->Get<MatchTacticsHandler>();
    }
    void cleanup() { game.reset(); }

    void marksFollowThePlayer() {
        // One booking for each side, at our place 4 and at their place 5. If the side were
        // overlooked, our own player at 5 would be marked too.
        Play({{Side(), 2, {4}, CAT_EVENT_BOOKED}, {1 - Side(), 3, {5}, CAT_EVENT_BOOKED}});
        auto players = Await(game->loop, handler->PopulatePlayers());
        // Eleven starters at 0 to 10 and five substitutes at 11 to 15, so 12 is somebody from the
        // bench.
        QCOMPARE(players.size(), 16u);
        const auto booked = players[4], coming = players[12];
        QVERIFY(booked->IsBooked && !players[5]->IsBooked && !booked->Surname.isEmpty());

        // Whichever of the two was dragged.
        auto change = handler->OnLineUpChange(12, coming->PlayerId, 4, booked->PlayerId);
        // The line-up shows the swap at once, before the change itself has been awaited.
        QCOMPARE(handler->GetLineUp()[4], coming->PlayerId);
        Await(game->loop, change);
        QVERIFY(booked->SubbedOff && coming->SubbedOn);
        QCOMPARE(handler->GetSubstitutionsList().size(), 1u);
        WAIT_UNTIL(game->loop, std::ranges::count(match->MatchEvents.list(), CAT_EVENT_SUBMADE,
                                                  &ServerTypes::Matchevent::cat) == 1);
        // Asked again, the handler gives the same player objects in their new places. The card
        // goes with the player to 12 and doesn't stay behind for the one who stands at 4 now.
        players = Await(game->loop, handler->PopulatePlayers());
        QCOMPARE(players[12], booked);
        QVERIFY(booked->IsBooked && booked->SubbedOff && !booked->SubbedOn);
        QVERIFY(coming->SubbedOn && !coming->SubbedOff && !coming->IsBooked);

        // He can't come back: everything is as before, and nothing counts.
        Await(game->loop, handler->OnLineUpChange(4, coming->PlayerId, 12, booked->PlayerId));
        QCOMPARE(handler->GetLineUp()[4], coming->PlayerId);
        QCOMPARE(handler->GetSubstitutionsList().size(), 1u);
        // One substitution out of five has been used. The attempt to bring him back must not take
        // another.
        QCOMPARE(Team().subsRemaining.Get(), 4);
    }
    // The change is told first, then who stands where, and then everything once more.
    void anotherDeviceChangesTheTeam() {
        Play({{Side(), 2, {4}, CAT_EVENT_BOOKED}});
        const auto players = Await(game->loop, handler->PopulatePlayers());
        // Place 4 goes off and 12 comes on. Both still stand where they were at this moment, so
        // the event fits the line-up only until the swap below.
        match->MatchEvents.Add({Side(), 4, {4, 12}, CAT_EVENT_SUBMADE});
        auto& lineup = (Side() ? match->AwayTeam : match->HomeTeam).squad.Lineup;
        const auto leaving = lineup[4], coming = lineup[12];
        lineup.Set(4, coming);
        lineup.Set(12, leaving);
        // The events are told a second time after the swap. Read against the new line-up, {4, 12}
        // would name the two the wrong way round, so the marks must not turn about.
        const auto told = match->MatchEvents.list();
        match->MatchEvents.Clear();
        for (const auto& event : told) match->MatchEvents.Add(event);
        QVERIFY(players[4]->SubbedOff && !players[4]->SubbedOn);
        QVERIFY(players[12]->SubbedOn && !players[12]->SubbedOff);
    }
    void unknownPlacesAndPlayersStopNothing() {
        Play({{Side(), 2, {4}, CAT_EVENT_BOOKED}});
        // Place 99 is beyond the 16 of the squad, and the injury after it names no place at all.
        match->MatchEvents.Add({Side(), 3, {99}, CAT_EVENT_BOOKED});
        match->MatchEvents.Add({Side(), 3, {}, CAT_EVENT_INJURED});
        // One player's details can't be had either. All 16 must come back nevertheless, with the
        // booking at place 4.
        game->server.RefuseNext(500, "nobody knows him", "/players/");
        const auto players = Await(game->loop, handler->PopulatePlayers());
        QCOMPARE(players.size(), 16u);
        QVERIFY(players[4]->IsBooked);
    }
    void aRefusedChangeLeavesTheRoles() {
        const Squad& squad = *game->Get<IClubRepository>().GetUsersClub()->Squad.Get();
        const int captain = squad.Roles.Captain;
        const auto places = squad.GetLineUpPlayerIDs();
        // The event needs the captain's place, so his id is looked up in the line-up: standing
        // sixth, he gives 5. He has to be in the line-up, or find would give the position after
        // its end.
        Play({{Side(), 2, {int(std::ranges::find(places, captain) - places.begin())}, CAT_EVENT_SENTOFF}});
        const auto tactics = game->game.root->Child()->Make<TacticsComponent>();
        tactics->SetTacticsHandler(*handler, true);
        Await(game->loop, tactics->OnShown());
        auto* his = tactics->Find(captain);
        his->Record().IsSentOff = false;  // only the server knows that he has gone
        // The drop is accepted here because the board sees nothing against it. The refusal comes
        // later, as a toast.
        QVERIFY(tactics->drop(his, tactics->places.value()[13], 13));
        WAIT_UNTIL(game->loop, game->player.Text("toast").contains("sent off"));
        // He is back among the eleven, slots 0 to 10, and still captain: taking a change back must
        // restore the role along with the place.
        QVERIFY(his->slot < 11);
        QCOMPARE(Team().squad.Roles.Captain.Get(), captain);
    }
    void theSameBoard() {
        // Three different marks on three starters, so that one picture shows them all.
        Play({{Side(), 2, {4}, CAT_EVENT_BOOKED},
              {Side(), 3, {6}, CAT_EVENT_SENTOFF},
              {Side(), 4, {8}, CAT_EVENT_INJURED}});
        const auto tactics = game->game.root->Child()->Make<TacticsComponent>();
        tactics->SetTacticsHandler(*handler, true);
        Await(game->loop, tactics->OnShown());
        // The editor stands alone in a small page of its own window and gets its component as a
        // property, without the screen that usually surrounds it.
        TestWindow window;
        window.Show(game->Get<PageEngine>(),
                    "import Goalward.Tactics\nPage { required property TacticsComponent tactics; TacticsEditor { "
                    "anchors.fill: parent; tactics: parent.tactics } }",
                    {{"tactics", QVariant::fromValue(tactics.get())}});
        QVERIFY(!window.Find("tactics-squad"));
        SavePicture(window, "tactics/match");
        // A formation that the server refuses is not shown any longer.
        const int formation = tactics->formation;
        // Id 3 is 3-4-3. The board shows it at once, while the match data has to be waited for.
        tactics->changeFormation(3);
        QCOMPARE(tactics->formation.value(), 3);
        WAIT_UNTIL(game->loop, Team().squad.Formation.Get() == "3-4-3");
        // The impossible formation is first put into the match data and then asked of the server,
        // so that there is something to take back. The first value is true for the home side.
        game->Get<IMatchRepository>().ApplyFormationChangeToState({Side() == 0, "9-9-9"});
        game->Get<IMatchRepository>().RequestFormationChange("9-9-9").Detach();
        WAIT_UNTIL(game->loop, tactics->formation.value() == 3 || tactics->formation.value() == formation);
    }
};
TEST_CLASS(MatchTacticsTest);
#include "MatchTacticsTest.moc"
