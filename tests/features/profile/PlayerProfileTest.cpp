/*
 * Opens players' profiles in the ways the game does, by ID, with a tab, from a purchase offer or
 * from an auction, and checks what each shows. Deals are then carried through to the end: buying,
 * bidding, claiming, listing again and ending a contract. The game and the server's world are
 * changed separately, so many tests show how a profile catches up with what the game didn't know.
 * ProfileAtHand supplies the players, and each test gets a new one.
 */
#include "AuctionDeals.h"
#include "PlayerProfileModalViewModel.h"
#include "PlayerProfile_StatsTabViewModel.h"
#include "ProfileAtHand.h"
#include "clubs/Clubs.h"
#include "season/Statistics.h"
#include "settings/ApplicationSettingsState.h"

using enum PlayerProfileParams::TransfersMode;
using namespace std::chrono_literals;

// Players' profiles as a manager uses them, above all on the transfer market.
class PlayerProfileTest : public QObject {
    Q_OBJECT

    std::unique_ptr<ProfileAtHand> game;

    // An item that isn't there gives an empty text, so a wait can ask for its words before it
    // exists.
    QString Words(const QString& name, const char* property = "text") {
        const auto* item = game->player.Find(name);
        return item ? item->property(property).toString() : QString();
    }

private slots:
    void init() { game = std::make_unique<ProfileAtHand>(); }
    void cleanup() { game.reset(); }

    void opensForAnybody() {
        const int own = game->Reserve()->PlayerInstanceId, other = game->Stranger();
        // The ban is known to the server alone. Thirty hours, less the moments that pass before it
        // is read, show as "1 d 5 h".
        game->ChangePlayers([own](World& world) {
            world.db.Run("UPDATE players SET banned_at = ?, banned_until = ? WHERE id = ?", world.now, world.now + 30h,
                         own);
        });
        game->Reserve()->Statuses.Status.Suspension.IsSuspended = true;  // all that a list of players tells
        const auto tab = TabViewID::PlayerProfile_Profile;
        // The same player is opened in two ways. A bare ID of one's own player also offers the
        // contract; parameters that name a tab don't. For a stranger neither button is there in
        // either way.
        const struct {
            std::any data;
            bool transfers, contract;
        } cases[] = {{own, true, true},
                     {other, false, false},
                     {PlayerProfileParams(own, tab), true, false},
                     {PlayerProfileParams(other, tab), false, false}};
        for (const auto& [data, transfers, contract] : cases) {
            QVERIFY(game->Opens(data, tab));
            QCOMPARE(game->player.Find("transfers") != nullptr, transfers);
            QCOMPARE(game->player.Find("contract") != nullptr, contract);
            // A boost is for one's own players.
            QVERIFY(!game->player.Find("strip-0") || transfers || Words("strip-0", "action").isEmpty());
            if (transfers) WAIT_UNTIL(game->loop, Words("strip-3", "value") == "1 d 5 h");
            game->Close();
        }
        // Nor is it any longer once he has left.
        QVERIFY(game->Opens(own, tab));
        QVERIFY(!Words("strip-3", "action").isEmpty());
        // Taken out of the squad while his profile is open. The action has to vanish at once,
        // without a fetch or a turn of the loop.
        game->Get<IClubRepository>().GetUsersClub()->RemovePlayer(own);
        QVERIFY(Words("strip-3", "action").isEmpty());
        game->Close();
        // When he was sold, his new manager hadn't come for him yet.
        const auto he = game->Get<PlayerState>().GetPlayerByID(other);
        // The game knows him without a manager. Opening the profile has to bring the owner from
        // the server before it is done.
        he->OwnerId = QString();
        QVERIFY(game->Opens(other, tab));
        QVERIFY(!he->OwnerId.Get().value_or("").isEmpty());
        game->Close();
        // Nobody has told that he plays elsewhere now.
        const auto before = he->OwnerId.Get();
        // Moves him to the club with the highest number other than his own. No news is sent, so
        // the game still holds the old owner.
        game->server.Change([other](World& world) {
            world.db.Run(
                "UPDATE players SET club = (SELECT max(number) FROM clubs WHERE number <> players.club) WHERE id = ?",
                other);
        });
        QVERIFY(game->Opens(other, tab));
        // The profile opens with what is known and corrects the owner afterwards, which is why
        // this has to be waited for.
        WAIT_UNTIL(game->loop, he->OwnerId.Get() != before);
    }

    // Whoever finds nobody can leave, and so can whoever doesn't want to wait.
    void closesAtAnyTime() {
        // No player has this ID. The sheet offers its notice and can still be closed.
        game->Profile(-1);
        WAIT_UNTIL(game->loop, game->player.Find("notice-action"));
        game->player.Press("close");
        WAIT_UNTIL(game->loop, game->navigator.GetModalCount() == 0);

        // Holds the answer back far longer than the player waits, so the sheet is closed while its
        // request is pending.
        game->server.DelayNext(std::chrono::seconds(20), "/players/");
        game->Profile(game->Stranger());
        WAIT_UNTIL(game->loop, game->player.Find("close") && !game->navigator.IsLoadingScreenOrModal());
        game->player.Press("close");
        WAIT_UNTIL(game->loop, game->navigator.GetModalCount() == 0);

        const int id = game->At(3)->PlayerInstanceId;
        // Four tabs, each closed after 1, 4 and 12 frames, make twelve openings that are broken
        // off at different stages.
        for (const auto tab : {TabViewID::PlayerProfile_Profile, TabViewID::PlayerProfile_Stats,
                               TabViewID::PlayerProfile_Development, TabViewID::PlayerProfile_Transfers})
            for (const int frames : {1, 4, 12}) {
                game->Profile(PlayerProfileParams(id, tab));
                for (int i = 0; i < frames; ++i) game->loop.Step();
                game->Close();
            }
    }

    void tellsOfHisSeasons() {
        const auto player = game->At(5);
        // Age ties him to his seasons: the one in his history with age 24 is the current one.
        player->Age = 24;
        game->club->SeasonNumber = 5;
        PlayerHistory history;
        // Deliberately out of order, with the current season in the middle. Its 9 goals must be
        // found by age, not by position: the first entry would give 3 and the last 6.
        for (const auto& [age, goals] : {std::pair(22, 3), std::pair(24, 9), std::pair(23, 6)}) {
            const auto season = std::make_shared<PlayerHistoryData>();
            season->Age = age;
            season->GoalsScored = goals;
            // Ratings are kept in tenths of what is shown, so 68 becomes "6.8".
            season->AverageRating = 68;
            history.HistoryData.Add(season);
        }
        player->History = history;
        QVERIFY(game->Opens(PlayerProfileParams(player, TabViewID::PlayerProfile_Profile),
                            TabViewID::PlayerProfile_Profile));
        WAIT_UNTIL(game->loop, game->player.Find("figure-2"));
        QCOMPARE(Words("figure-2", "value"), "9");
        QCOMPARE(Words("figure-4", "value"), "6.8");
        game->player.Press("player-profile-seasons");
        QVERIFY(game->Shows(TabViewID::PlayerProfile_Stats));
        WAIT_UNTIL(game->loop, Words("figure-4", "value") == "6.8");
        // After a lost connection he is fetched again, and his reader stays at this tab.
        auto& profile = *qobject_cast<PlayerProfileModalViewModel*>(game->navigator.GetTopModal()->viewModel);
        // Fetches him again as after a reconnection. The tab that was chosen has to stay.
        Await(game->loop, profile.fetchingPart()->Run());
        QCOMPARE(profile.tabsPart()->CurrentSelectedTab(), TabViewID::PlayerProfile_Stats);
        game->Close();

        // What the game knows of him is older than his last match.
        const auto play = [id = player->PlayerInstanceId.Get()](World& world) {
            // His club is looked up in the server's world, where the match is to be counted.
            const auto club = world.db.Value<int>("SELECT club FROM players WHERE id = ?", id).value();
            const int goals = 2;
            Count(world, {id, club, 1, 5, false, goals, 0, goals, 0, 0, 0, 0, 0, true, 8.1});
        };
        // The server now has a match with 2 goals for season 5, which is the club's current one.
        // Opening the profile has to replace the 9 goals from the local history by these 2.
        game->server.Change(play);
        QVERIFY(game->Opens(PlayerProfileParams(player, TabViewID::PlayerProfile_Profile),
                            TabViewID::PlayerProfile_Profile));
        WAIT_UNTIL(game->loop, Words("figure-2", "value") == "2");
        // And one may end while his profile is open.
        game->server.Change(play);
        // Published by hand, since this is the event on which an open profile fetches the figures
        // again. The same match counted twice makes 2 + 2 = 4 goals.
        game->Get<Broker<UsersClubMatchCompleted>>().Publish({});
        WAIT_UNTIL(game->loop, Words("figure-2", "value") == "4");
        game->Close();

        // The season before he played mostly for somebody else, if never as often in one competition.
        QString former;
        game->server.Change([&, id = player->PlayerInstanceId.Get(), other = game->Stranger()](World& world) {
            const auto clubOf = [&](int who) {
                return world.db.Value<int>("SELECT club FROM players WHERE id = ?", who).value();
            };
            const int before = clubOf(other), now = clubOf(id);
            // Three matches for the other club, one in each of three competitions, against two for
            // the present club in a single one. Per competition the present club leads with 2 to
            // 1; only the sum of 3 to 2 names the right club for that season.
            for (const auto& [club, competition] : {std::pair(before, 2), {before, 3}, {before, 4}, {now, 2}, {now, 2}})
                Count(world, {id, club, competition, 4, false, 1, 0, 0, 0, 0, 0, 0, 0, false, 7.0});
            // The ID can be had only from the server's world, so it is carried out of the lambda
            // for the check below.
            former = ClubId(world, before);
        });
        QVERIFY(
            game->Opens(PlayerProfileParams(player, TabViewID::PlayerProfile_Stats), TabViewID::PlayerProfile_Stats));
        const auto& seasons =
            *qobject_cast<PlayerProfile_StatsTabViewModel*>(game->navigator.GetTopTab()->viewModel)->seasonsPart();
        // Names arrive later than rows. An unknown club or an empty name doesn't count, or two
        // empty texts would pass as equal.
        const auto isFor = [&](int row, const QString& clubId) {
            const auto club = game->Get<ClubState>().GetClubByID(clubId);
            return int(seasons.Collection().size()) > row && club && !club->Name.Get().isEmpty() &&
                   seasons.GetCellData(row, 0).text == club->Name.Get();
        };
        // Row 1 must name the present club and row 2 the one for which he mostly played the season
        // before.
        WAIT_UNTIL(game->loop, isFor(1, game->club->ClubID) && isFor(2, former));
    }

    void followsHisAttributes() {
        const auto player = game->At(5);
        QVERIFY(game->Opens(PlayerProfileParams(player, TabViewID::PlayerProfile_Attributes),
                            TabViewID::PlayerProfile_Attributes));
        // Changed in the game's own player while the tab is open, so the shown value has to follow
        // without a fetch.
        player->Attributes.Pace = 75.5f;
        WAIT_UNTIL(game->loop, Words("attribute-pace", "value") == "75.5");
        game->Close();
        // A player with another set of attributes: handling is shown and corners are left out.
        QVERIFY(game->Opens(PlayerProfileParams(game->At(0), TabViewID::PlayerProfile_Attributes),
                            TabViewID::PlayerProfile_Attributes));
        WAIT_UNTIL(game->loop, game->player.Find("attribute-handling"));
        QVERIFY(!game->player.Find("corners"));
    }

    void buysAPlayer() {
        // Plenty of both currencies, so the purchase can't fail for want of money.
        game->SetBalance("cash", 900'000'000);
        game->SetBalance("credits", 10'000);
        const auto offers = Await(game->loop, game->Get<IBuyNowRepository>().GetPlayers(game->club->ClubID));
        const auto& offer = offers->front();
        const int players = game->club->AllPlayers.Count();
        // Built once and used again after the purchase, when the same offer has to lead to another
        // view of him.
        const auto params = PlayerProfileParams_BuyNow(offer->ListingID, offer->PlayerDataId, offer->InceptionType);
        QVERIFY(game->Opens(params, TabViewID::PlayerProfile_Transfers));
        WAIT_UNTIL(game->loop, game->player.Find("buy-player"));
        const auto* profile = game->navigator.GetTopModal()->viewModel;
        QCOMPARE(profile->property("clubName"), "Free agent");
        game->player.Press("buy-player");
        // The listing, the squad, the button and the club's name are waited for one by one,
        // because they needn't change in the same turn of the loop.
        WAIT_UNTIL(game->loop, offer->Status == BuyNowStatus::Owned);
        WAIT_UNTIL(game->loop, game->club->AllPlayers.Count() == players + 1);
        WAIT_UNTIL(game->loop, !game->player.Find("buy-player")->isEnabled());
        WAIT_UNTIL(game->loop, profile->property("clubName") == game->club->Name.Get());
        game->Close();
        // The parameters still speak of an offer, but he belongs to the club now. The profile
        // therefore opens at its first tab and has a contract to show.
        QVERIFY(game->Opens(params, TabViewID::PlayerProfile_Profile));  // as one of the squad
        QVERIFY(game->player.Find("contract"));
    }

    void hearsThatAPlayerDoesNotSign() {
        const auto offers = Await(game->loop, game->Get<IBuyNowRepository>().GetPlayers(game->club->ClubID));
        const auto& offer = offers->front();
        QVERIFY(game->Opens(PlayerProfileParams_BuyNow(offer->ListingID, offer->PlayerDataId, offer->InceptionType),
                            TabViewID::PlayerProfile_Transfers));
        WAIT_UNTIL(game->loop, game->player.Find("buy-player"));
        // The offer disappears on the server only. The game still shows the button, and the
        // purchase is turned down when it is pressed.
        game->server.Change(
            [id = offer->ListingID.Get()](World& world) { world.db.Run("DELETE FROM offers WHERE id = ?", id); });
        game->player.Press("buy-player");
        WAIT_UNTIL(game->loop, game->navigator.GetTopModalID() == ModalViewID::ToastModal);
        // Besides the toast, the sheet itself has to change: the button gives way to the notice
        // that he has gone, and the listing leaves the state.
        WAIT_UNTIL(game->loop, game->player.Find("gone") && !game->player.Find("buy-player"));
        QVERIFY(!game->Get<BuyNowState>().GetListingByID(offer->ListingID));
    }

    // Bids whenever it may until the auction is over, then claims the player. Rivals bid on the
    // server as the clock moves on, so each round has to bring both sides level before the next.
    void winsAnAuction() {
        game->SetBalance("cash", 900'000'000);
        const auto listing = game->Auction();
        const QString id = listing->ListingID;
        QVERIFY(game->Opens(PlayerProfileParams_Auction(TabViewID::PlayerProfile_Transfers, listing),
                            TabViewID::PlayerProfile_Transfers));
        // Who looks at his seasons meanwhile is told.
        const auto isTold = [&](const QString& title) {
            return std::ranges::any_of(game->Get<AssistantManagerState>().GetData().Messages,
                                       [&](const auto& note) { return note->Title.Get() == title; });
        };
        // Away from the tab with the bids, a message about this auction must become a note. On
        // that tab itself none may appear, which the end of the test checks.
        game->player.Press("player-profile-seasons");
        QVERIFY(game->Shows(TabViewID::PlayerProfile_Stats));
        game->server.SendNotification(game->Get<UserState>().GetUserId(), 202, "Meanwhile",
                                      "{\"listingId\":\"" + id.toUtf8() + "\",\"bid\":{\"bidValue\":1200000}}");
        WAIT_UNTIL(game->loop, isTold("Meanwhile"));
        game->player.Press("transfers");
        QVERIFY(game->Shows(TabViewID::PlayerProfile_Transfers));
        while (!listing->HasEnded) {
            if (listing->CanBid) {
                // Taken before the press, so that any longer history shows that a bid has come in.
                const int bids = listing->BidHistory.Count();
                // True while a bid is on its way. The wait below presses the button and yields
                // false by the comma operator, so it goes on until the press has had an effect.
                const auto sends = [&] { return game->Get<AuctionDeals>().IsBusy(*listing); };
                // Who has just been outbid sees the new price first.
                WAIT_UNTIL(game->loop, sends() || listing->BidHistory.Count() > bids ||
                                           (game->player.Find("bid") && (game->player.Press("bid"), false)));
                // The answer and the end of the request may come apart; going on earlier could
                // meet a busy listing.
                WAIT_UNTIL(game->loop, listing->BidHistory.Count() > bids && !sends());
                // Rows count from 0 and stop at 3. With no bid before, the new one makes bid-0
                // appear; with five before, bid-3 is still the last row.
                WAIT_UNTIL(game->loop, game->player.Find("bid-" + QString::number(std::min(bids, 3))));
            }
            game->Pass(20);
            int bids = 0;
            bool over = false;
            // Reads what really happened, the number of bids and whether the auction is settled,
            // without changing anything.
            game->server.Change([&](World& world) {
                std::tie(bids, over) =
                    world.db.Row<int, bool>("SELECT bids, settled FROM auctions WHERE id = ?", id).value();
            });
            // The listing's version is its number of bids as text. With 4 bids on the server the
            // game has caught up at "4" and can bid against the right price.
            WAIT_UNTIL(game->loop, listing->Version.Get() == QString::number(bids));
            // Once it is settled the bids are fetched again, which brings the end of the auction
            // into the listing and so ends the loop.
            if (over) Await(game->loop, game->Get<IAuctionsRepository>().ListBidsAsync(50));
        }
        WAIT_UNTIL(game->loop, game->player.Find("claim"));
        game->Close();
        // With the player's ID alone the profile has to find the auction by itself and still offer
        // the claim.
        QVERIFY(game->Opens(listing->PlayerId(), TabViewID::PlayerProfile_Transfers));  // as the news of it does
        WAIT_UNTIL(game->loop, game->player.Find("claim"));
        game->player.Press("claim");
        WAIT_UNTIL(game->loop, game->club->HasPlayer(listing->PlayerId()));
        WAIT_UNTIL(game->loop, game->log.Has("{ goldValue = 0 }"));  // auctions take cash alone
        // No note has covered the button for the next bid.
        QVERIFY(!isTold(game->Get<ILocalizer>().LocalizeAsync("assistant-manager-outbid-title")));
    }

    // His old club gets its money, though he has retired since.
    void claimsTheMoneyForSomebodyWhoRetired() {
        // An auction of somebody else is turned round: its seller becomes the highest bidder and
        // the user's club the seller. Ended and ready to be claimed, it looks like a sale that has
        // just gone through. All this is set before the profile opens.
        const auto listing = game->Auction();
        const auto bid = std::make_shared<Bid>();
        bid->UserId = listing->UserId;
        listing->UserId = game->club->ClubID.Get();
        listing->CurrentBid = bid;
        listing->BidHistory.Add(bid);
        listing->HasEnded = listing->CanClaim = true;
        const auto tab = TabViewID::PlayerProfile_Transfers;
        QVERIFY(game->Opens(PlayerProfileParams_Auction(tab, listing), tab));
        // He retires while the profile is open. The notice of it has to appear beside the claim
        // and not in its place.
        game->Get<PlayerState>().GetPlayerByID(listing->PlayerId())->RetirementDate = game->Get<Clock>().Now();
        WAIT_UNTIL(game->loop, game->player.Find("retirement") && game->player.Find("claim"));
    }

    // Nobody wants him, so he is listed again; then the manager thinks better of it.
    void takesAPlayerBack() {
        const auto player = game->Reserve();
        auto& auctions = game->Get<IAuctionsRepository>();
        const auto& state = game->Get<AuctionState>();
        Await(game->loop, auctions.RpcCreate(player->PlayerInstanceId, 1000, "short"));
        // Changed on the server after the listing was accepted, so that the auction runs out
        // without a buyer.
        game->server.Change([id = player->PlayerInstanceId.Get()](World& world) {
            world.db.Run("UPDATE auctions SET start = 2000000000 WHERE player = ?", id);
        });
        // Three hours take the clock past the end of a short auction. The game learns of it only
        // through the fetch that follows.
        game->Pass(3 * 3600);
        Await(game->loop, auctions.ListCreatedAsync(50));
        // Looks up the first created auction at each call, so after listing him again it opens the
        // new one. There has to be one in the list.
        const auto open = [&] {
            return game->Opens(
                PlayerProfileParams_Auction(TabViewID::PlayerProfile_Transfers, state.GetCreatedAuctions().front()),
                TabViewID::PlayerProfile_Transfers);
        };
        QVERIFY(game->Opens(player->PlayerInstanceId.Get(), TabViewID::PlayerProfile_Transfers));  // as the news does
        WAIT_UNTIL(game->loop, game->player.Find("relist") && game->player.Find("claim"));
        // Refuses the first claim. He must stay listed, since the rest of the test lists him once
        // more.
        game->server.RefuseNext(500, "closed", "claim_created");
        game->player.Press("claim");
        WAIT_UNTIL(game->loop, game->navigator.GetTopModalID() == ModalViewID::ToastModal);  // it didn't work
        WAIT_UNTIL(game->loop, game->navigator.GetModalCount() == 0);
        QVERIFY(open());
        // A copy of the old ID. Listing again makes a new auction with another ID, and the list
        // may be empty in between, so that is checked before the first entry is read.
        const QString old = state.GetCreatedAuctions().front()->ListingID;
        game->player.Press("relist");
        WAIT_UNTIL(game->loop,
                   !state.GetCreatedAuctions().empty() && state.GetCreatedAuctions().front()->ListingID.Get() != old);
        WAIT_UNTIL(game->loop, player->ListedAuction);
        QVERIFY(open());
        WAIT_UNTIL(game->loop, game->player.Find("cancel-auction"));
        game->player.Press("cancel-auction");
        // Both sides of the link have to be cleared: the auction in the list and the mark on the
        // player.
        WAIT_UNTIL(game->loop, state.GetCreatedAuctions().empty() && !player->ListedAuction);
    }

    // The offer is one number shown in three groups of three digits, each with its own buttons.
    void composesAnOffer() {
        QVERIFY(game->Opens(PlayerProfileParams(game->Stranger(), TabViewID::PlayerProfile_Transfers),
                            TabViewID::PlayerProfile_Transfers));
        WAIT_UNTIL(game->loop, game->player.Find("less-2"));
        // At zero there is nothing to take away, so the group stays at "000" and doesn't go below.
        game->player.Press("less-2");
        QCOMPARE(Words("digits-2"), "000");
        game->player.Press("more-0");
        game->player.Press("more-1");
        // One million and one thousand less one hundred: 1,001,000 - 100 = 1,000,900. The last
        // group borrows from the middle one, which falls from 001 to 000.
        game->player.Press("less-2");
        QCOMPARE(Words("digits-0") + Words("digits-1") + Words("digits-2"), "001000900");
        game->player.Press("make-offer");
        QVERIFY(game->log.Has("Make bid button pressed"));
    }

    // Two switches are needed, a feature of the server and a setting of the game. With the first
    // alone the button stays away.
    void letsTestersEndAContract() {
        const auto player = game->Reserve();
        // Set before the profile is opened, while the setting further down takes effect on the
        // open tab.
        game->server.SetFeature("DebugTabsEnabled", true);
        QVERIFY(game->Opens(player->PlayerInstanceId.Get(), TabViewID::PlayerProfile_Profile));
        game->player.Press("transfers");
        QVERIFY(game->Shows(TabViewID::PlayerProfile_Transfers));
        QVERIFY(!game->player.Find("expire"));
        game->Get<ApplicationSettingsState>().GetData().ShowPlayerExpireRetireDebugButtons = true;
        WAIT_UNTIL(game->loop, game->player.Find("expire"));
        game->player.Press("expire");
        WAIT_UNTIL(game->loop, game->player.Find("confirm"));
        game->player.Press("confirm");
        WAIT_UNTIL(game->loop, game->player.Find("gone"));
        // Only the question has closed. The profile stays open and tells that he has gone.
        QCOMPARE(game->navigator.GetTopModalID(), ModalViewID::PlayerProfileModal);
        const auto& squad = game->Get<IClubRepository>().GetUsersClub()->AllPlayers;
        WAIT_UNTIL(game->loop, !squad.Contains(player->PlayerInstanceId.Get()));
    }
};
TEST_CLASS(PlayerProfileTest);
#include "PlayerProfileTest.moc"
