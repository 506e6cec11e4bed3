/*
 * Opens players' profiles in one state after another and saves a picture of each under "profile/".
 * Both tests lean on Draw, which opens a profile, waits for the expected tab, saves it and closes
 * all modals again, so that the next one starts from none. The first test varies the player and
 * the tab. The second takes a single auction listing through its possible ends by changing it in
 * place, so each of its pictures builds on the changes before it.
 */
#include "ProfileAtHand.h"
#include "pictures.h"

// Draws a player's profile with all its tabs. Whether it looks right is for people to say.
class ProfilePicturesTest : public QObject {
    Q_OBJECT

    std::unique_ptr<ProfileAtHand> game;

    void Save(const QString& name) { SavePictures(game->game.window, "profile/" + name); }
    void Draw(const QString& name, std::any data, TabViewID tab) {
        // A failed check returns from Draw alone, before saving and closing; the calling test
        // carries on with its next line.
        QVERIFY(game->Opens(std::move(data), tab));
        Save(name);
        game->Close();
    }

private slots:
    void draws() {
        game = std::make_unique<ProfileAtHand>();
        game->SetBalance("cash", 24'100'000);
        const auto star = game->At(10), keeper = game->At(0), reserve = game->Reserve();
        star->Statuses.Status.Fitness = 73;
        keeper->Forename = "Bartholomäus";
        keeper->Surname = "Oosterveen-Fenstermacher";
        // Retired as of this moment, which the picture "retired" further down builds on.
        keeper->RetirementDate = game->Get<Clock>().Now();
        const int id = star->PlayerInstanceId;
        // The type is spelled out because nested braces alone give the loop nothing to deduce.
        // Each tab is used twice: as the one asked for and as the one to wait for.
        for (const auto& [name, tab] : std::initializer_list<std::pair<const char*, TabViewID>>{
                 {"profile", TabViewID::PlayerProfile_Profile},
                 {"attributes", TabViewID::PlayerProfile_Attributes},
                 {"seasons", TabViewID::PlayerProfile_Stats},
                 {"development", TabViewID::PlayerProfile_Development},
                 {"transfers", TabViewID::PlayerProfile_Transfers}})
            Draw(name, PlayerProfileParams(id, tab), tab);
        auto contract = PlayerProfileParams(id, TabViewID::PlayerProfile_Contracts);
        contract.transfersMode = PlayerProfileParams::TransfersMode::SellPlayer;
        Draw("contract", contract, TabViewID::PlayerProfile_Contracts);
        Draw("keeper", PlayerProfileParams(keeper, TabViewID::PlayerProfile_Attributes),
             TabViewID::PlayerProfile_Attributes);
        Draw("retired", PlayerProfileParams(keeper, TabViewID::PlayerProfile_Transfers),
             TabViewID::PlayerProfile_Transfers);
        // A bare id names no tab, so this also checks that the profile tab is the one that opens.
        Draw("stranger", game->Stranger(), TabViewID::PlayerProfile_Profile);
        Draw("offer", PlayerProfileParams(game->Stranger(), TabViewID::PlayerProfile_Transfers),
             TabViewID::PlayerProfile_Transfers);
        // No player has this id, so there is no tab to wait for as Draw does; the notice's button
        // tells that the picture can be taken.
        game->Profile(-1);
        WaitUntil(game->loop, [&] { return game->player.Find("notice-action"); });
        Save("missing");
        game->Close();
    }
    void drawsTheMarket() {
        game = std::make_unique<ProfileAtHand>();
        game->SetBalance("cash", 24'100'000);
        const auto tab = TabViewID::PlayerProfile_Transfers;
        const auto offers = Await(game->loop, game->Get<IBuyNowRepository>().GetPlayers(game->club->ClubID));
        const auto& offer = offers->front();
        Draw("buy", PlayerProfileParams_BuyNow(offer->ListingID, offer->PlayerDataId, offer->InceptionType), tab);

        const auto listing = game->Auction();
        Draw("auction", PlayerProfileParams_Auction(tab, listing), tab);
        // The same bid becomes the current one and joins the history, so the two can't disagree.
        // The flags beside it are left to the caller.
        const auto add = [&](const QString& user, int cash) {
            auto bid = std::make_shared<Bid>();
            bid->UserId = user;
            bid->BidAmountCash = cash;
            listing->CurrentBid = bid;
            listing->BidHistory.Add(bid);
        };
        QStringList rivals;
        game->server.Change([&](World& world) {
            // Skips four clubs and takes up to three; rivals[1] below needs a sixth club in the
            // table.
            for (const auto& [id] : world.db.Rows<QString>("SELECT id FROM clubs LIMIT 3 OFFSET 4")) rivals << id;
        });
        add(rivals[0], 11'000'000);
        // 11.4 million tops the rival's 11 million, so the player's club leads and has no need to
        // bid.
        add(game->club->ClubID, 11'400'000);
        listing->CanBid = false;
        Draw("leading", PlayerProfileParams_Auction(tab, listing), tab);
        add(rivals[1], 12'600'000);
        listing->CanBid = true;
        Draw("outbid", PlayerProfileParams_Auction(tab, listing), tab);
        // Ends with the rival's 12.6 million still on top of the club's 11.4 million.
        listing->HasEnded = true;
        Draw("lost", PlayerProfileParams_Auction(tab, listing), tab);
        add(game->club->ClubID, 12'900'000);
        listing->CanClaim = true;
        Draw("won", PlayerProfileParams_Auction(tab, listing), tab);
        // From here on the club is the seller, and the top bid must be a rival's. HasEnded and
        // CanClaim stay true from the picture before.
        listing->UserId = game->club->ClubID.Get();
        add(rivals[1], 13'600'000);
        Draw("sold", PlayerProfileParams_Auction(tab, listing), tab);
        // History and current bid go together, or the listing would still show a buyer.
        listing->BidHistory.Clear();
        listing->CurrentBid = nullptr;
        Draw("unsold", PlayerProfileParams_Auction(tab, listing), tab);
        // Back to a running auction without bids, the one state here that can be cancelled.
        listing->HasEnded = listing->CanClaim = false;
        listing->CanCancel = true;
        Draw("own", PlayerProfileParams_Auction(tab, listing), tab);
    }
};
TEST_CLASS(ProfilePicturesTest);
#include "ProfilePicturesTest.moc"
