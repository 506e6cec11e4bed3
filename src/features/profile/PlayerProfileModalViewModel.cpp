/*
 * Opens the profile from a bare id or from full parameters, settles which record of the player to
 * show, and fills the header and the tabs. OnShown fills setupParams and sets fetching going,
 * whose work is Load. Load gets a record from Find, lets AsSigned swap an offered player for the
 * one in the squad, and only then calls ShowHeader and ShowTabs. These steps share setupParams and
 * rewrite parts of it as they learn more, so their order matters. The header hangs on bindings, so
 * it follows later changes without another Load.
 */
#include "PlayerProfileModalViewModel.h"

#include "clubs/ClubData.h"
#include "log.h"
#include "market/AuctionListing.h"
#include "numbers.h"

using UIConstants::TabViewID;
using enum PlayerProfileParams::TransfersMode;

PlayerProfileModalViewModel::PlayerProfileModalViewModel(
    BaseModalView& view, Navigator& navigator, PlayerCardViewModel& card, Looks& looks, const PlayerState& players,
    const SeasonPassState& seasonPasses, IPlayerRepository& playerRepository, IClubRepository& clubs, ILocalizer& texts,
    const Clock& clock, const Broker<UsersClubMatchCompleted>& matchCompleted, const AuctionState& auctions)
    : BaseModalViewModel(view),
      navigator(navigator),
      card(card),
      looks(looks),
      players(players),
      seasonPasses(seasonPasses),
      playerRepository(playerRepository),
      clubs(clubs),
      texts(texts),
      clock(clock),
      matchCompleted(matchCompleted),
      auctions(auctions),
      tabs(view, {{TabViewID::PlayerProfile_Profile, "player-profile-profile", true},
                  {TabViewID::PlayerProfile_Attributes, "attributes", true},
                  {TabViewID::PlayerProfile_Stats, "player-profile-seasons", true},
                  {TabViewID::PlayerProfile_Contracts, "contract", true},
                  {TabViewID::PlayerProfile_Transfers, "transfers", true},
                  {TabViewID::PlayerProfile_Development, "player-profile-development", true}}) {}

Task<> PlayerProfileModalViewModel::OnShown(std::variant<PlayerProfileParams, int> data) {
    if (const int* id = std::get_if<int>(&data)) {
        setupParams = {*id, TabViewID::PlayerProfile_Profile};
        // With only an id, the squad decides the mode: one's own player opens for selling, anybody
        // else's as another manager's.
        setupParams.transfersMode = IsOwned(*id) ? SellPlayer : UserToUser;
        // What an auction has brought the manager he can claim there, and call back whom nobody wanted.
        const auto over = auctions.GetListingsByPlayerId(*id);
        // A listing with something to claim replaces the parameters set just above, so the profile
        // opens on the transfers tab instead of the first one.
        if (over && over->CanClaim) setupParams = PlayerProfileParams_Auction(TabViewID::PlayerProfile_Transfers, over);
    } else {
        setupParams = std::get<PlayerProfileParams>(data);
    }
    // His tabs follow what the state knows of his seasons.
    view.CreateSubscription(matchCompleted, [this](const auto&) {
        // Load sets known as its last step, after setupParams.player has been settled. A match
        // that ends before then asks for nothing, as there may be no player yet to ask about.
        if (known) playerRepository.GetHistory(setupParams.player->PlayerInstanceId).Detach();
    });
    // Nobody waits for it: whoever doesn't want to see the player any more can close his profile at once.
    fetching.again();
    // Nothing is awaited here, and this statement is what makes the function a coroutine that can
    // return a Task.
    co_return;
}

// Without a club nobody is owned, so the answer is false and not an error.
bool PlayerProfileModalViewModel::IsOwned(int playerId) const {
    const auto club = clubs.GetUsersClub();
    return club && club->HasPlayer(playerId);
}

// Whoever is on offer belongs to nobody. Once he has signed he is one of the squad, with a record of his own.
std::shared_ptr<Player> PlayerProfileModalViewModel::AsSigned(const std::shared_ptr<Player>& offered) const {
    // An offer is recognised by its playerDataId; without one the same record comes back at once.
    // Both PlayerDataId and InceptionType must match: a squad member with the same data id but
    // another inception type is passed over. Ids in AllPlayers that the state has no record of are
    // skipped. The header bindings call this too, so they can turn to the squad's record after a
    // signing.
    if (const auto own = clubs.GetUsersClub(); own && setupParams.playerDataId)
        for (const int id : own->AllPlayers)
            if (const auto* he = players.GetData().Players.Find(id);
                he && (*he)->PlayerDataId == offered->PlayerDataId && (*he)->InceptionType == offered->InceptionType)
                return *he;
    return offered;
}

// The null check has to come first, because AsSigned reads the fields of what it is given. A
// missing player ends the load with an exception, before card, header or tabs are touched.
Task<> PlayerProfileModalViewModel::Load() {
    const auto found = co_await Find();
    if (!found) throw std::runtime_error("No Selected Player");
    setupParams.player = AsSigned(found);
    // Another record means that he has signed since the offer was made. The parameters are built
    // anew, so the mode of the offer goes and the profile becomes that of one's own player.
    if (setupParams.player != found) {
        setupParams = {setupParams.player, TabViewID::PlayerProfile_Profile};
        setupParams.transfersMode = SellPlayer;
    }
    card.Initialise(setupParams.player);
    ShowHeader();
    if (tabs.IsDisposed()) ShowTabs();  // whoever reads one stays there when the player is fetched again
    known = true;
}

// The record of the state is the one that changes with the game. One of whom it knows too little is asked for.
Task<std::shared_ptr<Player>> PlayerProfileModalViewModel::Find() {
    // The mode is read before anything is awaited, and both kinds of offer are treated alike
    // further down.
    const bool isOffer = setupParams.transfersMode == BuyNow || setupParams.transfersMode == Auction;
    if (setupParams.transfersMode == BuyNow) {
        const auto offered =
            co_await playerRepository.GetPlayerTemplate(setupParams.playerDataId, setupParams.inceptionType);
        if (!offered) co_return nullptr;
        // A fixed-price offer is named by its template, so the id is only known now. It is stored
        // because ShowTabs later asks with it whether the player is owned.
        setupParams.playerID = offered->PlayerInstanceId;
    }
    const int id = setupParams.playerID;
    // For an offer the player in the parameters is passed over, and the state is asked by id
    // instead.
    auto player = isOffer ? nullptr : setupParams.player;
    if (!player) player = players.GetPlayerByID(id);
    // Whoever belonged to nobody may have signed since.
    const bool isComplete =
        player && !player->OwnerId.Get().value_or("").isEmpty() && player->GetContractEnd() != noMoment;
    if (isComplete && !IsOwned(id)) looks.AskFor(id);  // others buy and sell unheard
    // An offer, or a player with a playerDataId, is good enough as the state has him, even without
    // owner or contract end. Others must be complete or are fetched.
    if (player && (isOffer || isComplete || setupParams.playerDataId)) co_return player;
    // Ids start at 1, so zero or less can't be asked for. The null makes Load fail.
    if (id <= 0) {
        Log.Error("setup failed - cant be parse as params or string");
        co_return nullptr;
    }
    const auto fetched = co_await playerRepository.GetPlayer(id, "vanilla", false);
    const auto held = players.GetPlayerByID(id);
    // The state is asked again because it may have received him during the wait. Its record comes
    // first, then the fetched one, then the incomplete one from before; null is left only if all
    // three are missing.
    co_return held ? held : fetched ? fetched : player;
}

// Each binding holds the player by value, so the record lives as long as the binding does. Club,
// club name and contract go through AsSigned and so change when he signs; the other facts stay
// with the record loaded.
void PlayerProfileModalViewModel::ShowHeader() {
    const auto player = setupParams.player;
    name.setBinding([player] { return player->GetFullName(); });
    club.setBinding([this, player] { return looks.Club(AsSigned(player)->OwnerId.Get().value_or("")); });
    clubName.setBinding([this, player] {
        return AsSigned(player)->OwnerId.Get().value_or("").isEmpty() ? texts.LocalizeAsync("free-agent")
                                                                      : club.value()["name"].toString();
    });
    age.setBinding([this, player] { return texts.LocalizeAsync("age-amount", "AgeNumber", player->Age.Get()); });
    height.setBinding([this, player] { return texts.LocalizeAsync("height-cm", "HeightInCMs", player->Height.Get()); });
    weight.setBinding([this, player] { return texts.LocalizeAsync("weight-kg", "WeightInKG", player->Weight.Get()); });
    contract.setBinding([this, player] {
        const Moment end = AsSigned(player)->GetContractEnd();
        return end == noMoment ? texts.LocalizeAsync("player-profile-no-contract")
                               : Culture().toString(clock.ToLocal(end), QLocale::ShortFormat);
    });
    retirement.setBinding([this, player] {
        const Moment now = clock.Now();
        // Retired is tested first, so a player who has already stopped isn't announced as about to
        // stop.
        return player->IsRetired(now)                               ? texts.LocalizeAsync("player-profile-retired")
               : player->IsRetiring(seasonPasses.SeasonsEnd(clock)) ? texts.LocalizeAsync("player-profile-retiring")
                                                                    : QString();
    });
    marks.setBinding([this, listing = setupParams.auctionsListing] {
        QStringList shown = card.picture.value()["marks"].toStringList();
        if (!listing) return shown;
        // The listing has the last word on the gavel. The card's own is taken out first, so an
        // open auction shows exactly one and an ended auction none, whatever the card said.
        shown.removeAll("gavel");
        if (!listing->HasEnded) shown << "gavel";
        return shown;
    });
}

void PlayerProfileModalViewModel::ShowTabs() {
    // A reference, so that settling the mode below also changes setupParams, which the tabs are
    // given.
    auto& mode = setupParams.transfersMode;
    const bool isOffer = mode == BuyNow || mode == Auction, isOwned = IsOwned(setupParams.playerID);
    tabs.SetTabActive(TabViewID::PlayerProfile_Contracts, mode == SellPlayer);
    tabs.SetTabActive(TabViewID::PlayerProfile_Transfers, isOffer || isOwned);
    if (mode == None) mode = isOwned ? SellPlayer : UserToUser;
    tabs.Initialize(
        [this](TabViewID id, TabbedScreenController::Action appearance, const std::any&) {
            // The parameters are copied when a tab is shown, not when the callback is made, so a
            // tab opened after another Load gets the newer player.
            navigator.ShowTab(tabs.container, id, std::any(setupParams), std::move(appearance));
        },
        navigator, false);
    const auto wanted = setupParams.tabToSelect;
    tabs.SelectTab(wanted == TabViewID::None ? TabViewID::PlayerProfile_Profile : wanted);
}
