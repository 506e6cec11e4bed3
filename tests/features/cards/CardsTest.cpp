/*
 * Tests the view models behind cards, boosts, transfers, leaders, events and formations, partly by
 * themselves and partly through the sheets they open in the game's window. A slot starts with a
 * founded club, takes a player from it, sets his state and hands him to a view model from Make.
 * Where the server has a say, the same state is written there through ChangePlayers and then in
 * the game, so that both begin from the same numbers. Purchases and sales then run through real
 * buttons, and the test waits for the player, the wallet or the window to show the result.
 */
#include "BoostModalViewModel.h"
#include "CardsAtHand.h"
#include "EventCarouselCell.h"
#include "Formation.h"
#include "MostValuablePlayersTable.h"
#include "PlayerCardViewModel.h"
#include "ProfileBoosts.h"
#include "TransfersBoosts.h"
#include "economy/InventoryState.h"
#include "random.h"

using UIConstants::ModalViewID;
using namespace std::chrono_literals;

// The slots that only compute read a value straight after setting it; those that need the server
// or a sheet wait on the main loop.
class CardsTest : public QObject {
    Q_OBJECT

    std::unique_ptr<CardsAtHand> game;

    MainLoop& Loop() { return game->loop; }
    QString Text(const char* name) { return game->player.Text(name); }
    bool IsQuiet() { return !game->navigator.IsLoadingScreenOrModal(); }
    // Press the button of one of the strips, as on a player's profile.
    void OpenBoost(ProfileBoosts& boosts, ProfileBoostType type) {
        (*std::next(boosts.strips.begin(), int(type)))->boost();
        // The button can exist while the sheet is still coming in, and a press would be too early
        // then.
        QVERIFY(WaitUntil(Loop(), [&] { return game->player.Find("one-boost") && IsQuiet(); }));
    }
    // The strips stand in the order of the enum, so a type's number is also its place. Whoever
    // changes one order must change the other.
    ProfileBoostComponent& Strip(ProfileBoosts& boosts, ProfileBoostType type) {
        return **std::next(boosts.strips.begin(), int(type));
    }

private slots:
    // The constructor already opens the game and fetches the club with its squad and players, so a
    // slot can use them at once.
    void init() { game = std::make_unique<CardsAtHand>(); }
    void cleanup() { game.reset(); }

    void oneBoostAtATimeUntilHeIsFit() {
        const auto player = game->At(10);
        // The id is copied into the lambda, as the server needs the plain number and not the
        // game's record. The fitness is dated to the server's present.
        game->ChangePlayers([id = player->PlayerInstanceId.Get()](World& world) {
            world.db.Run("UPDATE players SET fitness = 73, tired = ? WHERE id = ?", world.now, id);
        });
        // The game gets the same value directly instead of waiting for the server's list.
        player->Statuses.Status.Fitness = 73;
        game->SetBalance("boost_minor", 3);
        auto& boosts = game->Make<ProfileBoosts>();
        boosts.Setup(player, true);
        auto& strip = Strip(boosts, ProfileBoostType::Condition);
        QCOMPARE(strip.value.value(), QString("73%"));

        OpenBoost(boosts, ProfileBoostType::Condition);
        // What is missing to 100: 100 - 73 = 27.
        QCOMPARE(Text("all-boosts"), QString("+27%"));
        const auto owned = [&] { return game->Balance(GWDConstants::CurrencyType::boost_minor); };
        game->player.Press("one-boost");
        // The wallet tells that the server has answered; the button opens again only later.
        WAIT_UNTIL(Loop(), owned() == 2);
        // The second half of a double click comes after the server's answer, and costs nothing.
        QVERIFY(!game->player.Find("one-boost")->isEnabled());
        WAIT_UNTIL(Loop(), game->player.Find("one-boost")->isEnabled());
        // One boost gives ten points, 73 + 10 = 83, and the balance below shows that no second one
        // was taken.
        QCOMPARE(player->GetFitness(), 83.f);
        QCOMPARE(owned(), 2);
        // The same sheet goes on, and the strip behind it follows.
        game->player.Press("all-boosts");
        // The missing 17 points take two boosts of ten, as many as are left, and fitness stops at
        // 100. With nothing more to mend, the button for all boosts goes away, the one for a
        // single boost is closed, and the strip offers no action.
        WAIT_UNTIL(Loop(), player->GetFitness() == 100 && !game->player.Find("all-boosts"));
        QVERIFY(!game->player.Find("one-boost")->isEnabled());
        QCOMPARE(strip.value.value(), QString("100%"));
        QVERIFY(strip.action.value().isEmpty());
    }

    void aLongInjuryGetsShorter() {
        const auto player = game->At(10);
        const Moment now = game->Get<Clock>().Now();
        // Takes the moment by value and adds the same 74 hours on both sides, so server and game
        // agree on when he is healthy.
        game->ChangePlayers([now, id = player->PlayerInstanceId.Get()](World& world) {
            world.db.Run("UPDATE players SET injury = 21, healthy = ? WHERE id = ?", now + 74h, id);
        });
        player->Statuses.Status.Injury.Set(true, InjurySeverity::Medium, InjuryTypes::NeckStrain, now + 74h);
        auto& boosts = game->Make<ProfileBoosts>();
        boosts.Setup(player, true);
        OpenBoost(boosts, ProfileBoostType::Injuries);
        game->player.Press("one-boost");
        // 74 hours are three days and two hours; one boost must bring him below three days. The
        // button stays closed for a while after a purchase, so the next press waits for it.
        WAIT_UNTIL(Loop(), Text("status").startsWith("2 d") && game->player.Find("one-boost")->isEnabled());
        game->player.Press("all-boosts");
        // The remaining boosts heal him, and the strip behind the sheet must say the same.
        WAIT_UNTIL(Loop(), Text("status") == "None");
        QCOMPARE(Strip(boosts, ProfileBoostType::Injuries).value.value(), QString("None"));
    }

    // The rows stand at the edges of the steps: 50 still belongs to the lowest one, 50.5 to the
    // next. A value above 100 belongs to none and reads N/A.
    void saysHowAPlayerIs_data() {
        QTest::addColumn<float>("value");
        QTest::addColumn<QString>("morale");
        QTest::newRow("lowest") << 50.f << "Very low";
        QTest::newRow("above it") << 50.5f << "Low";
        QTest::newRow("good") << 88.f << "Good";
        QTest::newRow("full") << 100.f << "Excellent";
        QTest::newRow("beyond") << 100.5f << "N/A";
    }
    void saysHowAPlayerIs() {
        QFETCH(float, value);
        const auto player = game->At(1);
        // Set before Setup, so that the strip reads the value of this row.
        player->Statuses.Status.Morale = value;
        auto& boosts = game->Make<ProfileBoosts>();
        boosts.Setup(player, false);
        auto& strip = Strip(boosts, ProfileBoostType::Morale);
        QTEST(strip.value.value(), "morale");
        QVERIFY(strip.action.value().isEmpty());  // another club's player
    }

    void aQuickSaleAsksOnce() {
        auto& deals = game->Make<TransfersBoosts>();
        // The quick sale is the third of the ways, and click does what its button does.
        const auto sale = [&] { (*std::next(deals.ways.begin(), 2))->click(); };
        // He is in the line-up, so the sale must end in a message and not in a question.
        deals.Initialize(game->At(3));
        sale();
        WAIT_UNTIL(Loop(), Text("toast") == "Take him out of the line-up first");
        // The message has to be gone before the next sale, or its sheet would be counted among
        // those of the second part.
        WAIT_UNTIL(Loop(), game->navigator.GetModalCount() == 0 && IsQuiet());

        const auto player = game->Reserve();
        // Plain numbers taken before the sale; the club's own list changes with it.
        const int id = player->PlayerInstanceId, players = game->club->AllPlayers.Count();
        int sold = 0;
        QString reward;
        // Counts the sales of this player only: the comparison adds one or nothing. A second sale
        // of him would make it two.
        const auto hearing =
            game->Get<Broker<PlayerSoldEvent>>().Subscribe([&](const auto& event) { sold += event.PlayerID == id; });
        const auto paid = game->Get<Broker<RewardsClaimedEvent>>().Subscribe(
            [&](const auto& event) { reward = event.paramsToPass.reward->Currencies.at("cash"); });
        // Three quarters of this are 750,000.75. The button rounds that to 750K, while the reward
        // further down must keep the fraction.
        player->Value = 1'000'001;
        deals.Initialize(player);
        QCOMPARE((*std::next(deals.ways.begin(), 2))->cost.value(), QString("750K"));
        sale();
        WAIT_UNTIL(Loop(), game->player.Find("confirm") && IsQuiet());
        // Nobody is sold while the question is still open.
        QCOMPARE(game->club->AllPlayers.Count(), players);
        game->player.Press("confirm");
        sale();  // the first one is still on its way
        // Waits until the deal is over as well as announced, so that a second sale would have had
        // its chance to show.
        WAIT_UNTIL(Loop(), !deals.busy && sold == 1);
        QCOMPARE(reward, QString("750000.75"));
        QVERIFY(!game->club->HasPlayer(id));
        WAIT_UNTIL(Loop(), game->navigator.GetTopModalID() == ModalViewID::ClaimRewardsModal);
        // The second click must leave no question of its own behind the reward.
        QCOMPARE(game->navigator.GetModalCount(), 1);
    }

    void aContractIsExtendedWhereItCanBe() {
        auto& deals = game->Make<TransfersBoosts>();
        // The return type is written out to give a reference; otherwise the lambda would try to
        // copy the component.
        const auto contract = [&]() -> TransfersBoostComponent& { return **deals.ways.begin(); };
        // Neither one with a new contract nor one at the end of his career.
        std::shared_ptr<Player> player;
        // One pass keeps the player whose contract ends first, leaving out whoever retires by the
        // clock's In(40). The first who qualifies is taken as he is, since there is nobody yet to
        // compare him with.
        for (const auto& he : game->Get<PlayerState>().GetPlayersFromUser(game->club->ClubID))
            if (!he->IsRetiring(game->Get<Clock>().In(40)) &&
                (!player || he->Contract->ContractExpiresAt.Get() < player->Contract->ContractExpiresAt.Get()))
                player = he;
        // Refuses the preview once, so the first Initialize fails and the second one, with the
        // same player, gets through.
        game->server.RefuseNext(500, "closed", "previewContract");
        deals.Initialize(player);
        WAIT_UNTIL(Loop(), game->log.Has("Couldn't get preview contract"));
        // After a failure the card keeps its cost but has no description and can't be pressed.
        QVERIFY(!contract().interactable && contract().description.value().isEmpty() &&
                !contract().cost.value().isEmpty());

        deals.Initialize(player);
        WAIT_UNTIL(Loop(), contract().interactable);
        // A copy of the moment, as the contract's own field is about to change.
        const Moment before = player->Contract->ContractExpiresAt;
        contract().click();
        WAIT_UNTIL(Loop(), game->player.Find("confirm") && IsQuiet());
        QVERIFY2(Text("message").contains("New expiry date: "), qPrintable(Text("message")));
        game->player.Press("confirm");
        WAIT_UNTIL(Loop(), player->Contract->ContractExpiresAt.Get() > before);
        // A contract that has just been extended can't be extended again straight away.
        QVERIFY(!contract().interactable);
    }

    void aCardNeverShowsTheOneBefore() {
        auto& card = game->Make<PlayerCardViewModel>();
        // Copies: the game may just be reading its own records anew.
        const auto first = std::make_shared<Player>(*game->At(10)), second = std::make_shared<Player>(*game->At(0));
        card.Initialise(first);
        // Comes right after the first player, so whatever the card still follows of him would show
        // up below.
        card.Initialise(second, false);
        QCOMPARE(card.groups.value().size(), 3);
        // The card must no longer listen to the first player: his new rating and fitness leave it
        // at the second one's.
        first->Rating = 99;
        first->Statuses.Status.Fitness = 1;
        QCOMPARE(card.picture.value()["rating"].toFloat(), second->Rating.Get());
        second->Statuses.Status.Fitness = 72.5f;
        // The fraction is dropped, not rounded: 72.5 reads 72.
        QCOMPARE(card.condition.value(), 72.0);

        // A club that the game has never heard of comes later.
        const QString stranger = NewId();
        // The owner's id is known now, but there is no club for it yet, so the face has to do
        // without a badge.
        second->OwnerId = stranger;
        const auto club = [&] { return card.picture.value()["face"].toMap()["club"].toMap(); };
        QVERIFY(!club().contains("badge"));
        auto other = ClubState::CreateEmpty(stranger, true);
        game->Get<ClubState>().AddClub(other);
        // Nobody tells the card about the new club; it has to notice by itself that the state now
        // has one.
        WAIT_UNTIL(Loop(), club().contains("badge") && !club()["name"].toString().isEmpty());
        other->BadgeId = QString("badge_shop_1");
        QCOMPARE(club()["badge"].toMap()["charge"].toString(), QString("tower"));
        // An unknown badge falls back to a shield instead of leaving the place empty.
        other->BadgeId = QString("no such badge");
        QCOMPARE(club()["badge"].toMap()["outline"].toString(), QString("shield"));
    }

    void anUnknownLeaderLeavesHisRowEmpty() {
        const auto statistics = std::make_shared<CompetitionStatistics>();
        auto& table = game->Make<MostValuablePlayersTable>();
        // Empty statistics are allowed and mean that there are no leaders.
        table.SetStats(statistics);
        QVERIFY(!table.hasLeaders);
        int place = 0;
        // Nobody has the number 987654. The whole-number division gives two players 8.5 and the
        // third 7.5: place / 2 is 0, 0 and 1.
        for (const int id : {game->At(1)->PlayerInstanceId.Get(), 987654, game->At(2)->PlayerInstanceId.Get()})
            statistics->AddRatingStat(CompetitionStatistic::CreateStatistic(id, 8.5f - float(place++ / 2)));
        table.SetStats(statistics);
        QVERIFY(table.hasLeaders);
        QStringList names, amounts;
        // The table has five rows however few leaders there are; those without one stay empty.
        for (const auto& cell : table.ratings) {
            names << cell->name.value();
            amounts << cell->amount.value();
        }
        QCOMPARE(names, QStringList({game->At(1)->Surname, "", game->At(2)->Surname, "", ""}));
        // Halves go to the even number, so 8.5 and 7.5 both read 8. The exact amount keeps the
        // difference.
        QCOMPARE(amounts, QStringList({"8", "", "8", "", ""}));
        QCOMPARE((*table.ratings.begin())->exactAmount.value(), QString("8.5"));
        // The unknown leader has no name or amount, yet he keeps his rank, so the one after him
        // doesn't move up.
        QCOMPARE((*std::next(table.ratings.begin()))->rank.value(), QString("2nd"));
    }

    void anEventSaysWhatThereIsToDo() {
        auto& cell = game->Make<EventCarouselCell>();
        cell.Refresh("leaderboard_1");
        // The user has no score on this board yet, so he is asked to join.
        WAIT_UNTIL(Loop(), cell.status.value() == "Join");
        const auto board = game->Get<EventLeaderboardsState>().GetLeaderboardById("leaderboard_1");
        EventLeaderboardScore mine;
        mine.id = game->Get<UserState>().GetUserId();
        // A score under the user's id means that he takes part. While the board is active there is
        // then nothing for him to do, and the status is empty.
        board->scores.Add(mine);
        board->isActive = true;
        QCOMPARE(cell.status.value(), QString());
        board->isActive = false;
        QCOMPARE(cell.status.value(), QString("Enter again"));
        // A reward to claim goes before entering again, though the board is still inactive.
        board->canClaim = true;
        QCOMPARE(cell.status.value(), QString("Claim"));
        // An end at second 0 is long past.
        board->endTimeSec = 0;
        QCOMPARE(cell.timer.value(), QString("Ended"));
        // The same cell goes on to an event that can't be found, and says so in place of the
        // description.
        cell.Refresh("no such event");
        WAIT_UNTIL(Loop(), cell.description.value() == "Failed to load event no such event");

        auto& texts = game->Get<ILocalizer>();
        // Nine days are one week and two days; the rest follows as hours, minutes and seconds.
        QCOMPARE(EventCarouselCell::FormatTime(24h * 9 + 3h + 4min + 5s, texts), QString("1w 2d 3:04:05"));
        // Short times are filled up with spaces in front, which belong to the result, as in the
        // line below.
        QCOMPARE(EventCarouselCell::FormatTime(5h + 6min + 7s, texts), QString("  5:06:07"));
        // Exactly 72 hours make three full days with nothing left over, not two days and 24 hours.
        QCOMPARE(EventCarouselCell::FormatTime(72h, texts), QString(" 3d 0:00:00"));
    }

    void aFormationShowsTheClubAskedForLast() {
        auto& formation = game->Make<Formation>();
        // This request can't find a club and may end after the next one has begun. Its failure
        // mustn't show on the formation of the club asked for last.
        formation.Create("nobody");
        formation.Create(game->club->ClubID);
        WAIT_UNTIL(Loop(), !formation.fetchingPart()->loading);
        QVERIFY(!formation.fetchingPart()->failed);
        QCOMPARE(formation.formationName.value(), game->club->Squad->Formation.Get());
        auto& pitch = *formation.pitchPart();
        // Held through the changes below, so the checks also tell that the man on the pitch is
        // updated and not replaced by another one.
        const auto keeper = *pitch.men.begin();
        QCOMPARE(keeper->name.value(), game->At(0)->GetShortenedFullNameWithLimit(10));
        QCOMPARE(float(keeper->rating), game->At(0)->Rating.Get());  // as everywhere
        // The keeper stands in the row of his own goal, at column 3.
        QCOMPARE(QPoint(keeper->column, keeper->row), QPoint(3, 0));
        game->At(0)->Rating = 74.6f;
        pitch.additionalStats = true;
        // 74.6 is cut to 74, not rounded to 75.
        QVERIFY(keeper->stats.value().startsWith("74-"));  // as on his card
        game->club->Squad->Formation = QString("no such formation");
        // An unknown formation still puts eleven men on the pitch.
        QCOMPARE(pitch.men.shown.value().size(), 11);
        pitch.HighlightPlayer(4);
        // Only the man with the given index lights up; the keeper, index 0, stands for those who
        // don't.
        QVERIFY((*std::next(pitch.men.begin(), 4))->highlighted && !keeper->highlighted);

        // Whoever has another name looks different, and every club has two shirts.
        QSet<QString> badges;
        const auto bot = std::make_shared<ClubData>();
        bot->IsBot = true;
        bot->ClubID = bot->Name = bot->HomeKitId = QString("bot");
        game->Get<ClubState>().AddClub(bot);
        // The club's own field is the counter, so the record in the game's state has the new hash
        // in each round.
        for (bot->Hash = 0; bot->Hash < 50; ++bot->Hash) {
            bot->BadgeId = ClubState::GenerateBotBadge("bot", bot->Hash);
            const auto home = game->Get<Looks>().Club("bot"), away = game->Get<Looks>().Club("bot", false);
            // The badge is a map, which the set can't hold as it is, so its text stands for it.
            // Two equal badges would count once and make the total below fall short of 50.
            badges += QDebug::toString(home["badge"]);
            QVERIFY(home["first"] != away["first"]);
        }
        QCOMPARE(badges.size(), 50);
        // Guests change where only their home shirts can be told from the hosts'. To many, red and green are one.
        const auto dress = [&](const char* id, const char* home, const char* away) {
            // Adds a club whose id is also its name, with one badge for all of them, so that only
            // the kits make a difference.
            const auto club = std::make_shared<ClubData>();
            club->ClubID = club->Name = QString(id);
            club->BadgeId = QString("badge_default_1");
            club->HomeKitId = QString(home);
            club->AwayKitId = QString(away);
            game->Get<ClubState>().AddClub(club);
        };
        dress("green", "kit_default_1", "kit_default_2");
        // This guest and the next have the same home kit, so their answers can differ only because
        // of their away kits.
        dress("white and red", "kit_default_4", "kit_default_3");
        dress("white and amber", "kit_default_4", "kit_default_5");
        QCOMPARE(game->Get<Looks>().Guest("white and red", "green")["kit"].toString(), QString("band"));
        QCOMPARE(game->Get<Looks>().Guest("white and amber", "green")["kit"].toString(), QString("halves"));

        Player player;
        player.MultiPosition = 36;
        player.Position = 32;
        // 36 is 32 + 4, one bit for each position he can play, which gives two places. They come
        // in rising order, so 32, his own position, is the second and the only best one.
        const auto places = EligiblePositions(game->Get<Looks>(), player);
        QCOMPARE(places.size(), 2);
        QCOMPARE(places[1].toMap()["name"].toString(), QString("DMC"));
        QVERIFY(places[1].toMap()["best"].toBool() && !places[0].toMap()["best"].toBool());
    }
};
TEST_CLASS(CardsTest);
#include "CardsTest.moc"
