/*
 * Puts view models of a founded club, and of made-up match data, into small QML pages and saves
 * pictures of them. A slot sets up players or figures, makes its view models, shows a page whose
 * required properties receive them, and waits where something comes later. The boost sheets are
 * the exception: they are opened by the navigator in the game's own window and drawn there. The
 * view models are held by the game object, so they outlast the slot's local names while a page
 * still points at them.
 */
#include "CardsAtHand.h"
#include "EventCarouselCell.h"
#include "Formation.h"
#include "MatchDayPitchUIComponent.h"
#include "MostValuablePlayersTable.h"
#include "PlayerCardViewModel.h"
#include "ProfileBoosts.h"
#include "TrainingTileViewModel.h"
#include "TransfersBoosts.h"
#include "parameters/BoostParams.h"
#include "pictures.h"

using UIConstants::ModalViewID;

// Draws the cards and boosts with a real club. Whether it looks right is for people to say.
class CardsPicturesTest : public QObject {
    Q_OBJECT

    std::unique_ptr<CardsAtHand> game;

    // Takes the window for single cards, not the game's.
    void Save(const QString& name) { SavePictures(game->cards, "cards/" + name); }

    // Everything that a boost can mend.
    std::shared_ptr<Player> MakeTrouble() {
        // He belongs to the starting eleven. The changes are made in the game's record alone; the
        // server isn't told.
        const auto player = game->At(10);
        auto& his = player->Statuses.Status;
        his.Fitness = 73.5f;
        his.Morale = 48;
        const Moment now = game->Get<Clock>().Now();
        // The times count from the game's clock. 74 hours are three days and two hours, so days
        // and hours both have something to show.
        his.Injury.Set(true, InjurySeverity::Medium, InjuryTypes::NeckStrain, now + std::chrono::hours(74));
        // Half of it is over: it began two days ago and has two days to go.
        his.Suspension.Set(true, now - std::chrono::hours(48), now + std::chrono::hours(48));
        return player;
    }

private slots:
    void init() { game = std::make_unique<CardsAtHand>(); }

    void draws() {
        const auto player = game->At(10);
        player->Statuses.Status.Fitness = 73;
        // Two view models serve four cards, so the sizes can be compared with the same content.
        auto &first = game->Make<PlayerCardViewModel>(), &second = game->Make<PlayerCardViewModel>();
        first.Initialise(player);
        second.Initialise(game->At(0));
        game->Show(R"(Page {
            required property PlayerCardViewModel first
            required property PlayerCardViewModel second
            Row { x: 32; y: 32; spacing: 20
                PlayerCardView { viewModel: first }
                PlayerCardView { viewModel: second }
                PlayerCardView { viewModel: first; size: "small" }
                PlayerCardView { viewModel: second; size: "mini" }
            }
        })",
                   {{"first", QVariant::fromValue(&first)}, {"second", QVariant::fromValue(&second)}});
        // The club's badge comes later than the player, and without it the card isn't complete.
        WaitUntil(game->loop, [&] { return first.picture.value()["face"].toMap()["club"].toMap().contains("badge"); });
        Save("card");
    }

    void drawsBoosts() {
        const auto player = MakeTrouble();
        auto& boosts = game->Make<ProfileBoosts>();
        // With true the strips offer their action, as for the club's own player.
        boosts.Setup(player, true);
        auto& deals = game->Make<TransfersBoosts>();
        deals.Initialize(player);
        game->Show(R"(Page {
            required property ProfileBoosts boosts
            required property TransfersBoosts deals
            Card { x: 32; y: 32; width: 460; height: 330; ProfileBoostStrips { anchors { fill: parent; margins: 16 } viewModel: boosts } }
            Card { x: 512; y: 32; width: 736; height: 420; TransfersBoostCards { anchors { fill: parent; margins: 16 } viewModel: deals } }
        })",
                   {{"boosts", QVariant::fromValue(&boosts)}, {"deals", QVariant::fromValue(&deals)}});
        // The description of the first way, the contract, is filled in only after the server has
        // answered.
        WaitUntil(game->loop, [&] { return !(*deals.ways.begin())->description.value().isEmpty(); });
        Save("boosts");
    }

    void drawsBoostModals() {
        const auto player = MakeTrouble();
        // Gives the sheets a number of boosts to show that doesn't depend on what a new club owns.
        game->SetBalance("boost_minor", 17);
        for (const auto type : EnumValues<ProfileBoostType>()) {
            const BoostModalParams params{type, player->PlayerInstanceId};
            Await(game->loop, game->navigator.ShowModal(ModalViewID::BoostModal, params));
            SavePictures(game->game.window, "cards/boost-" + EnumName(type));
            game->navigator.CloseAllModals();
            // The next sheet must not open over one that is still closing, or its picture would
            // show both.
            WAIT_UNTIL(game->loop, game->navigator.GetModalCount() == 0);
        }
    }

    void drawsPitches() {
        auto& formation = game->Make<Formation>();
        formation.Create(game->club->ClubID);
        game->Show(
            "Page { required property Formation team\nFormationView { anchors { fill: parent; margins: 20 } viewModel: "
            "team } }",
            {{"team", QVariant::fromValue(&formation)}});
        // The formation fetches its club first and has no men to draw before that.
        WaitUntil(game->loop, [&] { return !formation.fetchingPart()->loading; });
        Save("formation");
        MatchTeamData teams[2];
        for (auto& team : teams) {
            team.clubUid = game->club->ClubID;
            // The address tells the first team from the second, so the two halves of the pitch get
            // different formations.
            team.squad.Formation = &team == teams ? "4-2-3-1" : "4-4-2";
            // Eleven starters and three substitutes, for both teams from the same club.
            for (int slot = 0; slot < 14; ++slot) {
                auto man = std::make_shared<MatchLineupPlayer>();
                man->PlayerInstanceId = game->At(slot)->PlayerInstanceId;
                man->Position = slot;
                // Ratings climb from 5.44 in the first slot to 8.74 in the twelfth, to show low
                // and high ones side by side; the last two men have none.
                man->Rating = slot < 12 ? 5.44f + 0.3f * float(slot) : 0;
                // From 100 down to 22 for the fourteenth man.
                man->Condition = float(100 - 6 * slot);
                team.squad.Lineup.Add(man);
            }
        }
        auto& pitch = game->Make<MatchDayPitchUIComponent>();
        pitch.RenderTeams(teams[0], teams[1]);
        game->Show(
            "Page { required property MatchDayPitchUIComponent pitch\nMatchDayPitchView { anchors { fill: parent; "
            "margins: 20 } viewModel: pitch } }",
            {{"pitch", QVariant::fromValue(&pitch)}});
        Save("match-day");
    }

    void drawsLeadersAndEvents() {
        auto statistics = std::make_shared<CompetitionStatistics>();
        for (int place = 0; place < 5; ++place) {
            const int id = game->At(place)->PlayerInstanceId;
            // Goals rise from 0 to 4 in the order of adding, so the best scorer is added last.
            statistics->AddGoalScorerStat(CompetitionStatistic::CreateStatistic(id, float(place)));
            // Three players with equal assists, which leaves two of the five rows empty.
            if (place < 3) statistics->AddAssistStat(CompetitionStatistic::CreateStatistic(id, 3));
            // No player has the number -1, so the third rating belongs to somebody unknown.
            statistics->AddRatingStat(
                CompetitionStatistic::CreateStatistic(place == 2 ? -1 : id, 7.5f + 0.1f * float(place)));
        }
        auto& leaders = game->Make<MostValuablePlayersTable>();
        // The statistics are filled before the table gets them.
        leaders.SetStats(statistics);
        game->Show(
            "Page { required property MostValuablePlayersTable leaders\nLeadersView { anchors { fill: parent; margins: "
            "20 } viewModel: leaders } }",
            {{"leaders", QVariant::fromValue(&leaders)}});
        Save("leaders");

        auto& event = game->Make<EventCarouselCell>();
        event.Refresh("leaderboard_1");
        auto& training = game->Make<TrainingTileViewModel>();
        // The small pieces go on one page. The single leader is the front row of the goals table
        // made above, so that table has to be filled first.
        game->Show(R"(Page {
            required property EventCarouselCell event
            required property TrainingTileViewModel training
            required property MVPCell first
            EventView { x: 32; y: 32; width: 300; height: 280; viewModel: event }
            TrainingTile { x: 32; y: 340; viewModel: training }
            LeaderView { x: 360; y: 340; width: 400; what: "Goals"; viewModel: first }
        })",
                   {{"event", QVariant::fromValue(&event)},
                    {"training", QVariant::fromValue(&training)},
                    {"first", QVariant::fromValue(leaders.goals.shown.value().front())}});
        // The event is loaded after Refresh has returned, and its title is empty until then.
        WaitUntil(game->loop, [&] { return !event.title.value().isEmpty(); });
        Save("pieces");
    }
};
TEST_CLASS(CardsPicturesTest);
#include "CardsPicturesTest.moc"
