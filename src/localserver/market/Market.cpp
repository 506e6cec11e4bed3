/*
 * Draws, shows and sells offers of footballers without a club, and lets a manager sell one of his
 * own at once. Draw writes the offers of one user and one list to the table offers; OffersTo reads
 * back those that still run, and the three Get functions dress them for the game. Buy takes an
 * offer's id from such a list, collects the price, marks the row as taken and signs the player. A
 * day's list is drawn when somebody asks and finds it empty, while the scouts' list is drawn only
 * when they are sent out.
 */
#include "market/Market.h"

#include "ServerMarket.h"
#include "calls/Answers.h"
#include "calls/LiveOps.h"
#include "calls/News.h"
#include "calls/Notifications.h"
#include "clubs/Careers.h"
#include "clubs/Clubs.h"
#include "clubs/Facilities.h"
#include "clubs/PlayerNames.h"
#include "clubs/Squads.h"
#include "managers/Wallet.h"
#include "world/Periods.h"

#include <numeric>

// A club without a manager gets no notification, but its deal still reaches the news. A player who
// stays unsold is told to the manager alone.
void Tell(World& world, int club, Transfer transfer, const Player& player, qint64 price) {
    const ServerTypes::TransferNotification content{player.id, NameOf(player.dataId).surname, price};
    const char* subject = transfer == Transfer::Bought    ? "Player signed"
                          : transfer == Transfer::NotSold ? "Player not sold"
                                                          : "Player sold";
    const QString manager = ManagerOf(world, club);
    if (!manager.isEmpty()) Notify(world, manager, int(transfer), subject, ToJson(content));
    if (transfer != Transfer::NotSold)
        TellNews(world, ClubId(world, club),
                 transfer == Transfer::Bought ? NewsCategory::PlayerBought : NewsCategory::PlayerSold,
                 {{"playerId", player.id}, {"transferValue", price}});
}

Player Dispensable(Call& call, int id) {
    auto player = OwnPlayer(call, id);
    if (player.onSale) throw Refusal(400, "he is up for auction", "playerId");
    if (IsInLineup(call.world, player)) throw Refusal(400, "he is in the line-up", "playerId");
    // Youngsters come for nothing where a squad is too small, so nobody sells the places that they would take.
    auto others = PlayersOf(call.world, player.club);
    // Those who are up for auction may be gone soon, so they don't count among the rest of the
    // squad. A keeper can go only if two others stay: with one other keeper the count is 1 and he
    // is refused.
    std::erase_if(others, [id](const Player& him) { return him.id == id || him.onSale; });
    const bool isMissed = player.Line() == Line::Keeper && std::ranges::count(others, Line::Keeper, &Player::Line) < 2;
    if (isMissed || int(others.size()) < lineupSize) throw Refusal(400, "the club has too few players", "playerId");
    return player;
}

static Wire::Nothing SellQuickly(Call& call, int playerId) {
    const auto player = Dispensable(call, playerId);
    const int price = int(player.Value() * 0.75);
    Earn(call.world, call.user, "cash", price, "transfersOut");
    Move(call.world, player, 0);
    // This player is the copy from before the move, so his club is still the one that sold him.
    Tell(call.world, player.club, Transfer::QuicklySold, player, price);
    return {};
}
static Wire::Nothing SellOnce(Call& call, const PlayerDeal& wanted) {
    return AnswerOnce(call, QString("sale/%1").arg(wanted.playerId), wanted.requestId,
                      [&] { return SellQuickly(call, wanted.playerId); });
}

namespace {
// What kind of list an offer stands in.
constexpr const char *buyNow = "buyNow", *spotlight = "spotlight", *scouting = "scouting";

struct PlayerOffer {
    QString id;
    int dataId, card;
    qint64 cash, credits;  // both are due
    bool taken;
    Moment ends;
};
struct ListingId {
    QString listingId;
    template <class V> void Fields(V& v) { v("listingId", listingId); }
};
}  // namespace

// By their random ids, so that no place in a list means a bargain. Whom another manager has signed is left out.
static std::vector<PlayerOffer> OffersTo(Call& call, const char* list) {
    auto offers = call.world.db.Values<PlayerOffer, QString, int, int, qint64, qint64, bool, Moment>(
        "SELECT id, data_id, card, cash, credits, taken, ends FROM offers WHERE user = ? AND list = ? AND ends > ? "
        "ORDER BY id",
        call.user, list, call.world.now);
    // An offer that was taken stays although its player isn't free any more, so that the list can
    // show it as taken and Buy can answer a repeated request.
    std::erase_if(offers, [&](const PlayerOffer& one) { return !one.taken && !IsFree(call.world, one.dataId); });
    return offers;
}

static void Clear(Call& call, const char* list) {
    call.world.db.Run("DELETE FROM offers WHERE user = ? AND list = ?", call.user, list);
}

static float LevelOf(Call& call) {
    return std::min(call.world.db.Value<float>("SELECT avg(rating) FROM players WHERE club = ?", OwnClub(call)).value(),
                    highestLevel);
}

// Offers so many footballers who play for nobody and are what is wanted, those first who suit the caller's club.
static void Draw(Call& call, const char* list, int count, Moment ends,
                 const std::function<bool(int dataId, const Footballer&)>& wanted) {
    // The old list has to go first, since isOffered below looks through all of the user's lists
    // and would otherwise pass over whoever stood in this one.
    Clear(call, list);
    // This compares addresses and not letters, so a caller has to pass one of the constants above
    // and not a text of its own.
    const int card = list == spotlight ? specialCard : ordinaryCard;
    std::vector<int> all(footballers);
    std::iota(all.begin(), all.end(), 1);
    call.world.random.Shuffle(all);
    // With an average of 70 the level is 73, and those rated above 67 and below 79 suit the club.
    const float level = LevelOf(call) + 3;
    // Nobody stands in two lists.
    const auto isOffered = [&](int id) {
        return call.world.db.Value<int>("SELECT 1 FROM offers WHERE user = ? AND data_id = ? AND ends > ?", call.user,
                                        id, call.world.now);
    };
    const auto offer = [&](int id, bool suitable) {
        const auto he = FootballerOf(id, card);
        if ((std::abs(he.rating - level) < 6) != suitable || !wanted(id, he) || !IsFree(call.world, id)) return;
        if (isOffered(id)) return;
        // Cash is rounded down to full thousands, and the 1 that is added keeps the credits from
        // being 0. A value of 1,234,567 at 80 percent makes 987,000 in cash and 1 + 6 = 7 credits;
        // the same value for a star makes no cash and 1 + 61 = 62 credits.
        const qint64 value = ValueOf(he.rating, he.potential, he.age);
        const bool star = list == spotlight;  // paid in credits alone
        // A bargain costs more than a quick sale would bring.
        const int percent = list == buyNow && count % 3 == 0 ? call.world.random.Int(78, 93) : 100;
        call.world.db.Run(
            "INSERT INTO offers (id, user, list, data_id, card, cash, credits, ends) VALUES (?, ?, ?, ?, ?, ?, ?, ?)",
            NewId(), call.user, list, id, card, star ? 0 : value * percent / 100'000 * 1000,
            1 + value / (star ? 20'000 : 200'000), ends);
        // Only an offer that was written counts down, so footballers who are passed over don't use
        // up places. The count also deals out the bargains: of twelve they fall on 12, 9, 6 and 3,
        // a third of the list.
        --count;
    };
    for (const bool suitable : {true, false})
        for (std::size_t i = 0; i < all.size() && count > 0; ++i) offer(all[i], suitable);
}

// Players who would do the caller's club good, new ones every day.
static std::vector<PlayerOffer> TodaysOffers(Call& call, const char* list, int count, float better) {
    // Whatever still runs is shown again, taken ones among it. A list from which everything has
    // expired or been left out is drawn anew within the same request.
    if (const auto offers = OffersTo(call, list); !offers.empty()) return offers;
    // With an average of 70, the buy-now list (better is -2) wants ratings between 68 and 78, and
    // the spotlight (better is 5) those between 75 and 85.
    const float level = LevelOf(call);
    Draw(call, list, count, PeriodOf(call.world, Every::Day).end,
         [&](int, const Footballer& he) { return he.rating > level + better && he.rating < level + better + 10; });
    return OffersTo(call, list);
}

// All offers of a list share the same end, so the first speaks for all; an empty list has 0.
static qint64 EndOf(const std::vector<PlayerOffer>& offers) {
    return offers.empty() ? 0 : ToUnixSeconds(offers.front().ends);
}

static ServerTypes::BuyNowCollection GetBuyNow(Call& call) {
    const auto offers = TodaysOffers(call, buyNow, 12, -2);
    ServerTypes::BuyNowCollection collection{{}, EndOf(offers)};
    // Of these figures the row holds only the price; rating, potential, age and value are worked
    // out again from the footballer and his card.
    for (const auto& offer : offers) {
        const auto he = FootballerOf(offer.dataId, offer.card);
        collection.listings.Set(
            offer.id, {offer.dataId, offer.card, offer.taken, offer.credits, offer.cash, NameOf(offer.dataId).country,
                       he.position, qint64(he.rating), std::lround(he.potential), he.age,
                       ValueOf(he.rating, he.potential, he.age)});
    }
    return collection;
}

static ServerTypes::SpotlightCollection GetSpotlight(Call& call) {
    const auto offers = TodaysOffers(call, spotlight, 4, 5);
    ServerTypes::SpotlightCollection collection{{}, EndOf(offers)};
    for (const auto& offer : offers) {
        const auto he = FootballerOf(offer.dataId, offer.card);
        const auto name = NameOf(offer.dataId);
        collection.listings.Set(
            offer.id, {offer.dataId, offer.taken, offer.credits, name.forename, name.surname, name.country, he.position,
                       int(he.rating), ValueOf(he.rating, he.potential, he.age), he.potential, he.age, "", offer.card});
    }
    return collection;
}

// The game is told in whole seconds, and sends them again in the very one in which they are back.
static Moment ScoutsReturn(Call& call) {
    // A 1440th of the world's day is one of its minutes, so a stat of 120 gives two hours of a day
    // of 24.
    const Span rest = call.world.day / 1440 * int(FacilityStat(call.world, call.user, "Scouting_Assignment"));
    return std::chrono::floor<std::chrono::seconds>(call.world.now + rest);
}

static ServerTypes::ScoutingReport GetScouting(Call& call) {
    // Who has built for his scouts since they left has them back earlier.
    const Moment back = ScoutsReturn(call);
    // This can only bring the end forward. With the stat unchanged, the new moment is no earlier
    // than the old one as long as time goes on, and no row matches.
    call.world.db.Run("UPDATE offers SET ends = ? WHERE user = ? AND list = ? AND ends > ?", back, call.user,
                      QString(scouting), back);
    const auto offers = OffersTo(call, scouting);
    ServerTypes::ScoutingReport report{{}, EndOf(offers), EndOf(offers)};
    for (const auto& offer : offers) {
        const auto he = FootballerOf(offer.dataId, offer.card);
        report.Results.Set(offer.id, {offer.dataId, offer.card, offer.taken, int(offer.cash), int(offer.credits),
                                      NameOf(offer.dataId).country, he.position, int(he.rating),
                                      int(std::lround(he.potential)), he.age, int(offer.cash)});
    }
    return report;
}

// Scouts who find nobody can go again at once.
static ServerTypes::ScoutingReport SendScouts(Call& call, const ServerTypes::SendScoutsPayload& wanted) {
    // OffersTo also leaves out players who have signed elsewhere, so scouts whose finds are all
    // gone count as back.
    if (!OffersTo(call, scouting).empty()) throw Refusal(400, "the scouts aren't back yet");
    const auto allows = [](const auto& list, const auto& value) {
        return list.empty() || std::ranges::count(list, value);
    };
    Draw(call, scouting, int(FacilityStat(call.world, call.user, "Scouting_Criteria")), ScoutsReturn(call),
         [&](int dataId, const Footballer& he) {
             // A rating of 79.6 counts as 79 and so passes a maximum of 79.
             const auto rating = int(he.rating);  // as it reads
             return he.age >= wanted.MinAge && he.age <= wanted.MaxAge && rating >= wanted.MinRating &&
                    rating <= wanted.MaxRating && allows(wanted.Positions, he.position) &&
                    allows(wanted.Nationalities, NameOf(dataId).country);
         });
    return GetScouting(call);
}

static Player Buy(Call& call, const char* list, const ListingId& wanted) {
    const int club = OwnClub(call);
    // Only the caller's own running offers of this list are searched, so an id from another list
    // or another user, or one that has expired, gives a 404.
    const auto offers = OffersTo(call, list);
    const auto offer = std::ranges::find(offers, wanted.listingId, &PlayerOffer::id);
    if (offer == offers.end()) throw Refusal(404, "this offer is over", "listingId");
    // Whoever never got the answer asks again, and has paid for him already.
    if (offer->taken)
        for (const auto& player : PlayersOf(call.world, club))
            if (player.dataId == offer->dataId) return player;
    if (offer->taken) throw Refusal(400, "he has signed", "listingId");
    Pay(call.world, call.user, "cash", offer->cash, "transfersIn");
    Pay(call.world, call.user, "credits", offer->credits);
    call.world.db.Run("UPDATE offers SET taken = 1 WHERE id = ?", offer->id);
    const auto player = PlayerById(call.world, Sign(call.world, offer->dataId, offer->card, club));
    // Whoever is paid in credits alone is known by his value.
    Tell(call.world, club, Transfer::Bought, player, offer->cash ? offer->cash : player.Value());
    return player;
}

static ServerTypes::PurchasedPlayer Receipt(const Player& player) {
    return {player.id, player.Value(), player.dataId, player.card};
}
static ServerTypes::PurchasedPlayer PurchaseOffer(Call& call, const ListingId& wanted) {
    return Receipt(Buy(call, buyNow, wanted));
}
static ServerTypes::PurchasedPlayer PurchaseScouted(Call& call, const ListingId& wanted) {
    return Receipt(Buy(call, scouting, wanted));
}
static ServerTypes::Player PurchaseStar(Call& call, const ListingId& wanted) {
    return Describe(call.world, Buy(call, spotlight, wanted));
}

void AddMarket(Calls& calls) {
    // An offer goes when its user is deleted. Expired rows stay until the next Clear of their
    // list, and OffersTo hides them meanwhile.
    calls.Table(
        "CREATE TABLE IF NOT EXISTS offers (id TEXT NOT NULL UNIQUE, user TEXT NOT NULL REFERENCES users (id) "
        "ON DELETE CASCADE, list TEXT NOT NULL, data_id INTEGER NOT NULL, card INTEGER NOT NULL, "
        "cash INTEGER NOT NULL, credits INTEGER NOT NULL, taken INTEGER NOT NULL DEFAULT 0, ends INTEGER NOT NULL)");
    calls.Table("CREATE INDEX IF NOT EXISTS offers_to ON offers (user, list)");
    calls.Add("POST /rpc/rpc_get_buy_now_collection", GetBuyNow);
    // Clear takes away the taken offers too, and GetBuyNow then finds nothing and draws up to
    // twelve new ones. The plus sign turns the lambda into a plain function pointer, like the
    // named functions beside it.
    calls.Add(
        "POST /rpc/rpc_reset_buy_now_collection", +[](Call& call) { return Clear(call, buyNow), GetBuyNow(call); });
    calls.Add("POST /rpc/rpc_purchase_buy_now_listing", PurchaseOffer);
    calls.Add("POST /rpc/rpc_get_user_spotlight", GetSpotlight);
    calls.Add(
        "POST /rpc/debug_force_refresh_user_spotlight", +[](Call& call) {
            ForTesters(call);
            Clear(call, spotlight);
            return GetSpotlight(call);
        });
    calls.Add("POST /rpc/rpc_purchase_spotlight_player", PurchaseStar);
    calls.Add("POST /rpc/rpc_send_scouts", SendScouts);
    calls.Add("POST /rpc/rpc_get_scouting", GetScouting);
    calls.Add("POST /rpc/rpc_purchase_scouted_player", PurchaseScouted);
    calls.Add("POST /rpc/debug_reset_scouting", +[](Call& call) { Clear(call, scouting); });
    calls.Add("POST /rpc/rpc_quick_sell_player", SellOnce);
}
