/*
 * Runs the auctions in which clubs of people and of the computer buy and sell players. Trade
 * catches up with the time that has passed: rivals bid, auctions that are over get settled, and
 * the market is filled again. The managers' calls put up, bid, cancel and claim on the same rows
 * of auctions and bids. A manager pays when he bids, not when he wins, so a bid that is beaten or
 * void has to be refunded. A row goes from open to settled, then waits until both sides are done,
 * and is deleted a day later.
 */
#include "market/Auctions.h"

#include "MetaGame.h"
#include "ServerMarket.h"
#include "calls/LiveOps.h"
#include "calls/Notifications.h"
#include "clubs/Careers.h"
#include "clubs/Clubs.h"
#include "clubs/PlayerNames.h"
#include "managers/Wallet.h"
#include "market/Market.h"
#include "season/Leagues.h"

using MetaGame::AuctionResult;

// Trade fills the market up to this many open auctions; those that managers put up count as well.
static constexpr int alwaysOnSale = 12;  // of the computer's players

namespace {
// One row of the table auctions. The fields stand in the order of its columns, because Select
// reads SELECT * into them by position: a new column needs the same place here, in Select's list
// of types and in the table.
struct Auction {
    QString id;
    int player, seller;  // his club
    qint64 start;        // the lowest first bid
    // Late bids move ends; planned keeps the first end, from which Latest and the pace of the
    // rivals are reckoned.
    Moment opened, ends, planned;
    int bids, bidder;  // the highest bid's club, 0 before the first
    qint64 price;
    Moment changed, rival;  // when the next rival thinks about a bid
    bool settled;
    // Moment() stands for not yet. Trade deletes the row only once both are set.
    Moment sellerDone, winnerDone;  // who has taken what is theirs, or has cancelled

    // A twentieth more, in whole thousands and at least one of them: after 10,000 comes 11,000,
    // after 50,000 comes 52,000, after 1,000,000 comes 1,050,000.
    qint64 Next() const { return bidder ? price + std::max<qint64>(price / 20'000, 1) * 1000 : start; }
    // Changes with each bid, so PlaceBid can tell when a bid was made on an outdated view.
    QString Version() const { return QString::number(bids); }
};
}  // namespace

static qint64 Seconds(Span span) { return std::chrono::duration_cast<std::chrono::seconds>(span).count(); }
static QString Channel(const QString& auction) { return "auction/" + auction; }

template <class... Values> static std::vector<Auction> Select(World& world, Sql sql, const Values&... values) {
    return world.db.Values<Auction, QString, int, int, qint64, Moment, Moment, Moment, int, int, qint64, Moment, Moment,
                           bool, Moment, Moment>(sql, values...);
}

static Auction Find(World& world, const QString& id) {
    const auto found = Select(world, "SELECT * FROM auctions WHERE id = ?", id);
    if (found.empty()) throw Refusal(404, "there is no such auction", "id");
    return found.front();
}

// The 1440th part of the world's day, but at least a second. A manager's auction takes sixty of them.
static Span Minute(const World& world) { return std::max<Span>(world.day / 1440, std::chrono::seconds(1)); }

// However many bid at the last moment.
static Moment Latest(const World& world, const Auction& auction) { return auction.planned + 10 * Minute(world); }

// In whole seconds, as the game is told: when its countdown is over, the auction is.
static Moment After(const World& world, Span time) {
    return std::chrono::floor<std::chrono::seconds>(world.now + time);
}

// Rivals think just as often in a long auction as in a short one. Else all would have reached their limits long before
// a manager looks, and nobody would answer his bid.
static Span Thinking(World& world, Span auction) { return auction * world.random.Int(1, 12) / 60; }

// Marks the player as on sale and reads the new row back, so that the columns left to their
// defaults are filled in. In an auction of 60 minutes the first rival thinks about it after 1 to
// 12 of them.
static Auction Open(World& world, const Player& player, qint64 start, int minutes) {
    const QString id = NewId();
    const Moment ends = After(world, Minute(world) * minutes);
    world.db.Run("UPDATE players SET on_sale = 1 WHERE id = ?", player.id);
    world.db.Run(
        "INSERT INTO auctions (id, player, seller, start, opened, ends, planned, changed, rival) "
        "VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?)",
        id, player.id, player.club, start, world.now, ends, ends, world.now,
        world.now + Thinking(world, ends - world.now));
    return Find(world, id);
}

// Gives who had bid, unless it was the computer.
static QString Refund(World& world, const Auction& auction) {
    // The club must still have its manager, or nothing is paid back. The auction must still hold
    // the bidder, price and time of the bid that is returned.
    const QString loser = ManagerOf(world, auction.bidder);
    if (loser.isEmpty()) return loser;
    // Into the books of the day on which he bid: another day's spending would fall below nothing.
    const Moment now = std::exchange(world.now, auction.changed);
    // A negative payment adds the price to the balance, and it passes Pay's check because no
    // balance is below 0. A bid booked as 52,000 is joined by -52,000 at the same moment, so the
    // two cancel out in the books.
    Pay(world, loser, "cash", -auction.price, "transfersIn");
    world.now = now;
    return loser;
}

static OrderedMap<QString, QString> Cash(qint64 amount) { return {{"cash", QString::number(amount)}}; }

// Whoever bids has paid already.
static void Outbid(World& world, Auction& auction, int club, qint64 amount) {
    // This comes first, while the auction still holds the old bid.
    const QString beaten = Refund(world, auction);
    auction.bidder = club;
    auction.price = amount;
    auction.changed = world.now;
    ++auction.bids;
    // A bid at the last moment leaves the others time for an answer.
    auction.ends = std::clamp(After(world, Minute(world)), auction.ends, Latest(world, auction));
    // With a minute of 60 seconds, a bid made 20 seconds before the end has moved it on by 40
    // seconds here; one made with five minutes left has changed nothing. The end never goes back,
    // nor beyond Latest.
    world.db.Run("UPDATE auctions SET bids = ?, bidder = ?, price = ?, changed = ?, ends = ? WHERE id = ?",
                 auction.bids, club, amount, world.now, auction.ends, auction.id);
    world.db.Run("INSERT INTO bids (auction, club, amount, time) VALUES (?, ?, ?, ?)", auction.id, club, amount,
                 world.now);

    const auto text = [](Moment time) { return QString::number(ToUnixSeconds(time)); };
    const QString bidder = ClubId(world, club);
    // The extension that is still to be had, in seconds: 0 once ends has reached Latest.
    const QString left = QString::number(Seconds(Latest(world, auction) - auction.ends));
    Stream(world, Channel(auction.id), 50,
           ToJson(StreamType::StreamAuctionData{auction.id, auction.Version(),
                                                StreamType::AuctionBid{bidder, {{Cash(amount)}}, text(world.now)},
                                                StreamType::AuctionBidAmount{Cash(auction.Next())}, left,
                                                text(world.now), text(auction.ends), text(world.now)}));
    const ServerTypes::AuctionNotification news{auction.id, {{bidder, amount, ToUnixSeconds(world.now)}}};
    // Only people are notified, so a seller without a manager is passed over. The beaten one is
    // whoever Refund has just paid.
    if (const QString seller = ManagerOf(world, auction.seller); !seller.isEmpty())
        Notify(world, seller, 201, "assistant-manager-bid-title", ToJson(news));
    if (!beaten.isEmpty()) Notify(world, beaten, 202, "assistant-manager-outbid-title", ToJson(news));
}

// The hammer falls. What the computer's clubs are due they take at once; people come for it.
static void Settle(World& world, Auction& auction) {
    const auto player = PlayerById(world, auction.player);
    // The highest bid is void in this case: it is paid back, and with bidder 0 the auction ends
    // like one that nobody bid in.
    if (player.club != auction.seller) {  // he has left meanwhile
        Refund(world, auction);
        auction.bidder = 0;
    }
    const bool patient = !ManagerOf(world, auction.seller).isEmpty();
    const QString winner = ManagerOf(world, auction.bidder);
    // A side held by the computer is done at once. One held by a person stays open, at Moment(),
    // until ClaimCreated or ClaimBid. Without a bidder there is no winner to wait for, so that
    // side is done too.
    world.db.Run("UPDATE auctions SET settled = 1, bidder = ?, seller_done = ?, winner_done = ? WHERE id = ?",
                 auction.bidder, patient ? Moment() : world.now, winner.isEmpty() ? world.now : Moment(), auction.id);
    if (!auction.bidder) {
        Tell(world, auction.seller, Transfer::NotSold, player, auction.start);
        // A manager's unsold player stays marked as on sale until he is called back.
        if (!patient) world.db.Run("UPDATE players SET on_sale = 0 WHERE id = ?", player.id);
        return;
    }
    Tell(world, auction.seller, Transfer::Sold, player, auction.price);
    Tell(world, auction.bidder, Transfer::Bought, player, auction.price);
    // A player bought by a person waits in club 0 until ClaimBid moves him to his new club.
    Move(world, player, winner.isEmpty() ? auction.bidder : 0);
    if (winner.isEmpty()) return;
    world.db.Run("UPDATE players SET on_sale = 1 WHERE id = ?", player.id);  // until his new manager comes
    const ServerTypes::AuctionBid bid{winner, auction.price, ToUnixSeconds(auction.changed)};
    Notify(world, winner, 204, "assistant-manager-auction-won-title",
           ToJson(ServerTypes::AuctionNotification{auction.id, bid}));
}

// A club of the computer from the seller's league, but not the one that leads: whoever is shortest of such players.
static int Rival(World& world, const Auction& auction) {
    // Clubs are compared by how many of their players share his remainder of data_id by squadSize;
    // the fewest wins, and chance breaks ties. Leaving out the present bidder keeps a club from
    // outbidding itself. The final value() relies on at least one club being left over.
    return world.db
        .Value<int>(
            "SELECT club FROM entries WHERE competition = ? AND club NOT IN (?, ?) AND club NOT IN "
            "(SELECT number FROM managed) ORDER BY (SELECT count(*) FROM players WHERE players.club = entries.club "
            "AND data_id % ? = ?), random() LIMIT 1",
            LeagueOf(world, auction.seller).id, auction.seller, auction.bidder, squadSize,
            PlayerById(world, auction.player).dataId % squadSize)
        .value();
}

// Closes what a club's manager still has open in the market. Running bids are paid back, but their
// rows keep the club as bidder for PassOnBids to hand on; players won but not yet fetched move in.
// It has to run while the club still has its manager, as Refund finds him through the club, and
// before PassOnBids, after which the club is no longer found as bidder. Run twice without
// PassOnBids in between, it would pay the running bids back twice.
void TakeBackBids(World& world, int club) {
    for (const auto& auction : Select(world, "SELECT * FROM auctions WHERE bidder = ? AND NOT winner_done", club)) {
        if (!auction.settled) {
            Refund(world, auction);
            continue;
        }
        Move(world, PlayerById(world, auction.player), club);
        world.db.Run("UPDATE auctions SET winner_done = ? WHERE id = ?", world.now, auction.id);
    }
    // Whom he hasn't called back would be on sale for ever, and never retire.
    world.db.Run(
        "UPDATE players SET on_sale = 0 WHERE club = ? AND id IN "
        "(SELECT player FROM auctions WHERE settled AND NOT bidder AND NOT seller_done)",
        club);
    world.db.Run("UPDATE auctions SET seller_done = ? WHERE seller = ? AND settled AND NOT seller_done", world.now,
                 club);
}
// In each auction one rival takes over all of the club's bids, and the lead as well if the club
// has it; where another club is ahead, only the history changes. No money moves here, so refunds
// are up to TakeBackBids.
void PassOnBids(World& world, int club) {
    for (const auto& auction :
         Select(world, "SELECT * FROM auctions WHERE bidder = ? OR id IN (SELECT auction FROM bids WHERE club = ?)",
                club, club)) {
        const int rival = Rival(world, auction);
        world.db.Run("UPDATE auctions SET bidder = ? WHERE id = ? AND bidder = ?", rival, auction.id, club);
        world.db.Run("UPDATE bids SET club = ? WHERE auction = ? AND club = ?", rival, auction.id, club);
    }
}

// Rivals bid now and then, up to what the player is worth to them; not everybody is worth a bid to anyone. Most of that
// is up to him: whom nobody wanted in one auction can't be sold dear in the next.
static void LetRivalsBid(World& world, Auction& auction) {
    const Moment now = world.now;
    const auto player = PlayerById(world, auction.player);
    // The rivals' limit as a share of his value, from 0.45 to 1.18: up to 0.49 of it comes from
    // the player and up to 0.24 from the auction. Hashes instead of dice give the same share each
    // time this auction is looked at. At 0.80, a player worth 1,000,000 draws bids up to 800,000.
    const double eager = 0.45 + double(qHash(player.id) % 50 + qHash(auction.id) % 25) / 100;
    // Plays through the moments since the last run at which a rival was due. The end is read anew
    // in each round, as Outbid may have moved it. world.now follows along, so that bids carry the
    // time at which they were due and not the time of catching up.
    while (auction.rival < std::min(now, auction.ends)) {
        world.now = auction.rival;
        if (double(auction.Next()) <= player.Value() * eager && world.random.Chance(0.6))
            Outbid(world, auction, Rival(world, auction), auction.Next());
        auction.rival += Thinking(world, auction.planned - auction.opened);
    }
    world.now = now;
    // This is the first moment not played yet. If it weren't saved, the next run would play the
    // same ones again.
    world.db.Run("UPDATE auctions SET rival = ? WHERE id = ?", auction.rival, auction.id);
}

// Somebody who could play for the people's clubs, from a club that can do without him.
static bool PutUpAnother(World& world) {
    // The average rating of the players in the people's clubs, or 70 if there are none, up to
    // highestLevel. At a level of 70 the search below takes ratings from 66 to 78.
    const auto level = std::min(
        world.db.Value<float>("SELECT coalesce(avg(rating), 70) FROM players JOIN managed ON number = club").value(),
        highestLevel);
    // He must be fit, not banned and more than a season away from retiring, and his club needs at
    // least 19 players. Club 0 is left out, since the players there have been bought and wait to
    // be fetched.
    const auto player = world.db.Value<int>(
        "SELECT id FROM players WHERE rating BETWEEN ? AND ? AND NOT on_sale AND healthy < ? AND banned_until < ? "
        "AND retires > ? AND club IN (SELECT club FROM players WHERE club AND club NOT IN "
        "(SELECT number FROM managed) GROUP BY club HAVING count(*) > 18) ORDER BY random() LIMIT 1",
        level - 4, level + 8, world.now, world.now, world.now + SeasonLength(world));
    if (!player) return false;
    const auto him = PlayerById(world, *player);
    static constexpr int needed[] = {2, 6, 6, 3};
    const auto inHisLine = [&](const Player& other) { return other.Line() == him.Line(); };
    // He is among those counted, so the needed number remains when he goes: with seven in a line
    // that needs six he may be sold, with six he may not.
    if (std::ranges::count_if(PlayersOf(world, him.club), inHisLine) <= needed[int(him.Line())]) return false;
    // A quick sale brings less than the lowest bid, which is four fifths of his value, up to the next thousand.
    Open(world, him, (him.Value() / 1000 * 4 + 4) / 5 * 1000,
         world.random.Chance(0.4) ? world.random.Int(20, 60) : world.random.Int(60, 900));
    return true;
}

static void Trade(World& world) {
    if (!CurrentSeason(world)) return;
    const Moment now = world.now;
    // Takes the auctions whose end or next rival is due. The end is checked again after the
    // rivals, because a bid may have put it off beyond now.
    for (auto& auction : Select(world, "SELECT * FROM auctions WHERE NOT settled AND min(ends, rival) <= ?", now)) {
        LetRivalsBid(world, auction);
        if (auction.ends > now) continue;
        // It is settled as of its end, so the times written don't depend on when Trade happens to
        // run. Afterwards the clock is put back for the next auction.
        world.now = auction.ends;
        Settle(world, auction);
        world.now = now;
    }
    // Nobody can call back a player who has left the club since.
    world.db.Run(
        "UPDATE auctions SET seller_done = ? WHERE settled AND NOT bidder AND NOT seller_done AND seller <> "
        "(SELECT club FROM players WHERE players.id = player)",
        now);
    // The game learns of those that are over before they are forgotten, also when it has to ask again.
    world.db.Run(
        "DELETE FROM auctions WHERE settled AND seller_done AND winner_done AND max(seller_done, winner_done) < ?",
        now - world.day);
    // Each try adds 0 or 1 to this count. The limit of 24 tries keeps the loop from running on
    // when no club can spare anybody.
    int open = world.db.Value<int>("SELECT count(*) FROM auctions WHERE NOT settled").value();
    // Not every club can spare the one who comes to mind.
    for (int tries = 2 * alwaysOnSale; open < alwaysOnSale && tries > 0; --tries) open += PutUpAnother(world);
}

static MetaGame::Auction Describe(Call& call, const Auction& auction) {
    World& world = call.world;
    const auto player = PlayerById(world, auction.player);
    const auto name = NameOf(player.dataId);
    // A caller without a club gets 0, and so does the bidder of an auction without bids. Without
    // the tests of own below, he would be shown as ahead there.
    const int own = FindClub(world, call.user).value_or(0);
    const bool over = auction.settled, mine = own && own == auction.seller, ahead = own && own == auction.bidder;
    const auto bid = [](const QString& club, qint64 amount, Moment time) {
        return MetaGame::Bid{club, {Cash(amount)}, ToUnixSeconds(time)};
    };

    MetaGame::Auction all;
    all.Id = auction.id;
    all.UserId = ClubId(world, auction.seller);
    all.Version = auction.Version();
    auto& item = all.Reward.Items.emplace_back();
    item.Id = "player";
    item.InstanceId = QString::number(player.id);
    item.Name = name.forename + " " + name.surname;
    item.NumericProperties = {{"playerInstanceId", player.id}};
    if (auction.bidder) all.Bid = bid(ClubId(world, auction.bidder), auction.price, auction.changed);
    all.BidNext = {Cash(auction.Next())};
    for (const auto& [club, amount, time] :
         world.db.Rows<QString, qint64, Moment>("SELECT clubs.id, amount, time FROM bids JOIN clubs ON number = club "
                                                "WHERE auction = ? ORDER BY bids.rowid",
                                                auction.id))
        all.BidHistory.push_back(bid(club, amount, time));
    // With a minute of 60 seconds, an auction planned for 3600 seconds and extended by 40 has a
    // duration of 3640, 40 added, at most 600 to add and 560 remaining.
    all.DurationSec = Seconds(auction.ends - auction.opened);
    all.OriginalDurationSec = Seconds(auction.planned - auction.opened);
    all.ExtensionAddedSec = Seconds(auction.ends - auction.planned);
    all.ExtensionThresholdSec = all.ExtensionSec = Seconds(Minute(world));
    all.ExtensionMaxSec = Seconds(Latest(world, auction) - auction.planned);
    all.ExtensionRemainingSec = Seconds(Latest(world, auction) - auction.ends);
    all.CreateTimeSec = all.StartTimeSec = ToUnixSeconds(auction.opened);
    all.UpdateTimeSec = ToUnixSeconds(auction.changed);
    all.EndTimeSec = ToUnixSeconds(auction.ends);
    all.OriginalEndTimeSec = ToUnixSeconds(auction.planned);
    all.CurrentTimeSec = ToUnixSeconds(world.now);
    all.OwnerClaimSec = ToUnixSeconds(auction.sellerDone);
    all.WinnerClaimSec = ToUnixSeconds(auction.winnerDone);
    all.HasStarted = true;
    all.HasEnded = over;
    // These three follow the conditions in PlaceBid, Cancel and the two claims, and have to change
    // together with them. A seller can also claim when nobody has bid: that calls his player back.
    all.CanBid = !over && !mine && !ahead;
    all.CanClaim = over && ((mine && all.OwnerClaimSec == 0) || (ahead && all.WinnerClaimSec == 0));
    all.CanCancel = !over && mine && !auction.bidder;
    return all;
}

static MetaGame::Auctions DescribeAll(Call& call, const std::vector<Auction>& auctions) {
    MetaGame::Auctions all;
    for (const auto& auction : auctions) all.List.push_back(Describe(call, auction));
    return all;
}

// An answer holds 1 to 100 auctions, whatever is asked for: 0 becomes 1 and 500 becomes 100.
static int Limit(const MetaGame::AuctionQuery& query) { return std::clamp(query.Limit, 1, 100); }

static MetaGame::Auctions ListAuctions(Call& call, const MetaGame::AuctionQuery& query) {
    // Those that end soonest come first. A caller without a club is given 0, which is no seller's
    // club, so nothing is held back from him.
    return DescribeAll(
        call, Select(call.world, "SELECT * FROM auctions WHERE NOT settled AND seller <> ? ORDER BY ends LIMIT ?",
                     FindClub(call.world, call.user).value_or(0), Limit(query)));
}
static MetaGame::Auctions ListCreated(Call& call, const MetaGame::AuctionQuery& query) {
    return DescribeAll(call, Select(call.world, "SELECT * FROM auctions WHERE seller = ? ORDER BY ends DESC LIMIT ?",
                                    OwnClub(call), Limit(query)));
}
static MetaGame::Auctions ListBids(Call& call, const MetaGame::AuctionQuery& query) {
    return DescribeAll(call, Select(call.world,
                                    "SELECT * FROM auctions WHERE id IN (SELECT auction FROM bids WHERE club = ?) "
                                    "ORDER BY ends DESC LIMIT ?",
                                    OwnClub(call), Limit(query)));
}

static MetaGame::Auction PutUp(Call& call, const ServerTypes::ListPlayerPayload& wanted) {
    const auto player = Dispensable(call, wanted.PlayerId);
    const Moment now = call.world.now;
    if (wanted.TemplateId != "short") throw Refusal(400, "there is no such kind of auction", "templateId");
    if (wanted.StartingValue < 1) throw Refusal(400, "the price is too low", "startingValue");
    // The start may lie up to a tenth above his value: 1,100,000 for a player worth 1,000,000.
    if (wanted.StartingValue > player.Value() * 1.1) throw Refusal(400, "nobody would begin so high", "startingValue");
    // More than a season must be left before he retires, just as PutUpAnother demands of the
    // computer's players.
    if (!player.CanPlay(now) || player.retires <= now + SeasonLength(call.world))
        throw Refusal(400, "nobody would buy him now", "playerId");
    // Who asks for it has his answer, so no notification tells him again.
    return Describe(call, Open(call.world, player, wanted.StartingValue, 60));
}

static MetaGame::Auction Create(Call& call, const MetaGame::AuctionCreate& wanted) {
    if (wanted.InstanceIds.size() != 1) throw Refusal(400, "an auction is about one player", "instance_ids");
    const int id = wanted.InstanceIds.front().toInt();
    // No price is taken from the call: the auction starts at nine tenths of his value, which is
    // within PutUp's upper limit. All other checks are left to PutUp.
    return PutUp(call, {wanted.TemplateId, id, int(OwnPlayer(call, id).Value() * 0.9)});
}

static MetaGame::Auction PlaceBid(Call& call, const QString& id, const QString& version, qint64 amount) {
    auto auction = Find(call.world, id);
    const int own = OwnClub(call);
    if (auction.settled) throw Refusal(400, "the auction is over", "id");
    if (auction.seller == own || auction.bidder == own) throw Refusal(400, "you can't bid against yourself", "id");
    // Somebody else has bid since the caller looked: who saw two bids sends version 2, which no
    // longer matches after the third.
    if (version != auction.Version()) throw Refusal(409, "auction version mismatch", "version");
    if (amount < auction.Next()) throw Refusal(400, "the bid is too low", "currencies");
    // The last thing that can refuse the bid, and it takes the money only if the balance covers
    // it. It has to come before Outbid, which expects a bid that is paid for and refunds the one
    // before.
    Pay(call.world, call.user, "cash", amount, "transfersIn");
    Outbid(call.world, auction, own, amount);
    // The answer comes soon.
    const Moment answer = call.world.now + Minute(call.world) / 4 * call.world.random.Int(1, 8);
    // The answer is due in a quarter of a minute to two minutes. It can only bring the next rival
    // forward, never put him off, and he may still decide against a bid.
    call.world.db.Run("UPDATE auctions SET rival = min(rival, ?) WHERE id = ?", answer, id);
    return Describe(call, auction);
}
static MetaGame::Auction Bid(Call& call, const MetaGame::AuctionBid& bid) {
    // A bid without cash counts as 0, and PlaceBid's check of the amount decides about it.
    const auto cash = bid.Currencies.find("cash");
    return PlaceBid(call, bid.Id, bid.Version, cash == bid.Currencies.end() ? 0 : cash->second);
}

// The role is the side on which the caller's club must stand, seller or bidder. A beaten bidder is
// refused as well, because the row keeps only the highest one.
static Auction Own(Call& call, const QString& id, int Auction::* role) {
    const auto auction = Find(call.world, id);
    if (auction.*role != OwnClub(call)) throw Refusal(403, "this auction isn't yours", "id");
    return auction;
}

// Ends an auction that has no buyer, be it cancelled early or unsold at its end. Both sides are
// marked as done, so nothing is left to claim and Trade can delete the row a day later.
static AuctionResult Recall(Call& call, const Auction& auction) {
    call.world.db.Run("UPDATE players SET on_sale = 0 WHERE id = ?", auction.player);
    call.world.db.Run("UPDATE auctions SET settled = 1, seller_done = ?, winner_done = ? WHERE id = ?", call.world.now,
                      call.world.now, auction.id);
    return {Describe(call, Find(call.world, auction.id))};
}

static AuctionResult Cancel(Call& call, const MetaGame::ById& wanted) {
    const auto auction = Own(call, wanted.Id, &Auction::seller);
    // A single bid is enough to bind the seller.
    if (auction.settled || auction.bidder) throw Refusal(400, "it is too late to cancel", "id");
    return Recall(call, auction);
}

static AuctionResult ClaimCreated(Call& call, const MetaGame::ById& wanted) {
    const auto auction = Own(call, wanted.Id, &Auction::seller);
    if (!auction.settled || auction.sellerDone != Moment()) throw Refusal(400, "there is nothing to claim", "id");
    if (!auction.bidder) return Recall(call, auction);
    // A manager who sells gets his money only here, not when the auction is settled. The
    // seller_done written next is what stops a second payment.
    Earn(call.world, call.user, "cash", auction.price, "transfersOut");
    call.world.db.Run("UPDATE auctions SET seller_done = ? WHERE id = ?", call.world.now, auction.id);
    return {Describe(call, Find(call.world, auction.id))};
}

static AuctionResult ClaimBid(Call& call, const MetaGame::ById& wanted) {
    const auto auction = Own(call, wanted.Id, &Auction::bidder);
    if (!auction.settled || auction.winnerDone != Moment()) throw Refusal(400, "there is nothing to claim", "id");
    // He comes from club 0, where Settle has left him. Nothing is paid here, because the price was
    // taken when the bid was made.
    Move(call.world, PlayerById(call.world, auction.player), auction.bidder);
    call.world.db.Run("UPDATE auctions SET winner_done = ? WHERE id = ?", call.world.now, auction.id);
    return {Describe(call, Find(call.world, auction.id))};
}

// Gives the present state of the auctions and makes the caller listen to the channels on which
// Outbid streams later bids.
static MetaGame::Auctions Follow(Call& call, const MetaGame::ByIds& wanted) {
    MetaGame::Auctions all;
    for (const auto& id : wanted.Ids) {
        const auto found = Select(call.world, "SELECT * FROM auctions WHERE id = ?", id);
        if (found.empty()) continue;  // it is long over
        all.List.push_back(Describe(call, found.front()));
        call.Listen(Channel(id));
    }
    return all;
}

namespace {
struct Quantity {
    int quantity = 0;
    template <class V> void Fields(V& v) { v("quantity", quantity); }
};
}  // namespace

static void PutUpMore(Call& call, const Quantity& wanted) {
    ForTesters(call);
    // A negative quantity puts up nobody. Fewer than asked for may appear, since a try that finds
    // no suitable player isn't repeated.
    for (int i = 0; i < std::min(wanted.quantity, 50); ++i) PutUpAnother(call.world);
}

static MetaGame::Auction GetListing(Call& call, const ServerTypes::PlaceBidPayLoad& wanted) {
    return Describe(call, Find(call.world, wanted.ListingID));
}
static void BidOnListing(Call& call, const ServerTypes::PlaceBidPayLoad& wanted) {
    // No version is taken from the call. The present one is filled in, so an outdated bid is only
    // noticed if its amount is too low by now.
    PlaceBid(call, wanted.ListingID, Find(call.world, wanted.ListingID).Version(), wanted.BidValue);
}

static std::vector<QString> GetBidders(Call& call) {
    // Names each club once that has bid in any open auction, also if it has been beaten since.
    return call.world.db.Values<QString>(
        "SELECT DISTINCT clubs.id FROM auctions JOIN bids ON auction = auctions.id JOIN clubs ON number = club "
        "WHERE NOT settled");
}

void AddAuctions(Calls& calls) {
    // IF NOT EXISTS leaves a table that is already there as it is, so a column changed here
    // doesn't reach an existing database.
    calls.Table(
        "CREATE TABLE IF NOT EXISTS auctions (id TEXT PRIMARY KEY, player INTEGER NOT NULL, seller INTEGER NOT NULL, "
        "start INTEGER NOT NULL, opened INTEGER NOT NULL, ends INTEGER NOT NULL, planned INTEGER NOT NULL, "
        "bids INTEGER NOT NULL DEFAULT 0, bidder INTEGER NOT NULL DEFAULT 0, price INTEGER NOT NULL DEFAULT 0, "
        "changed INTEGER NOT NULL, rival INTEGER NOT NULL, settled INTEGER NOT NULL DEFAULT 0, "
        "seller_done INTEGER NOT NULL DEFAULT 0, winner_done INTEGER NOT NULL DEFAULT 0)");
    calls.Table(
        "CREATE TABLE IF NOT EXISTS bids (auction TEXT NOT NULL REFERENCES auctions (id) ON DELETE CASCADE, "
        "club INTEGER NOT NULL, amount INTEGER NOT NULL, time INTEGER NOT NULL)");
    calls.Table("CREATE INDEX IF NOT EXISTS bids_on ON bids (auction)");
    calls.InTime(Trade);
    calls.Add("POST /meta/auctions/list", ListAuctions);
    calls.Add("POST /meta/auctions/created", ListCreated);
    calls.Add("POST /meta/auctions/bids", ListBids);
    calls.Add("POST /meta/auctions/create", Create);
    calls.Add("POST /meta/auctions/bid", Bid);
    calls.Add("POST /meta/auctions/cancel", Cancel);
    calls.Add("POST /meta/auctions/claim_created", ClaimCreated);
    calls.Add("POST /meta/auctions/claim_bid", ClaimBid);
    calls.Add("POST /rpc/auctions/follow", Follow);
    calls.Add("POST /rpc/list_player_for_auction", PutUp);
    calls.Add("POST /rpc/rpc_place_bid", BidOnListing);
    calls.Add("POST /rpc/rpc_get_listing", GetListing);
    calls.Add("POST /rpc/rpc_get_auction_room_presences", GetBidders);
    calls.Add("POST /rpc/rpc_create_num_system_listings", PutUpMore);
    // Expired auctions are settled before any call is answered.
    calls.Add("POST /rpc/rpc_handle_auction_expiries", +[](Call&) {});
}
