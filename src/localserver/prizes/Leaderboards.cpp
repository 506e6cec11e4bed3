/*
 * Runs the cups in which managers collect points against other people and simulated rivals, and
 * pays by rank when the period is over. An Entry in the table event_entries stores what a person
 * has done. Of the rivals nothing is stored but scores that a developer has set, since Rivals
 * throws the same dice again from the cohort's number each time. Describe puts people and rivals
 * together into a ranked board, on which joining, claiming and the calls for testers rest.
 * RollBoard joins, ScoreInEvent adds points, and PayOut pays once for each entry.
 */
#include "prizes/Leaderboards.h"

#include "calls/LiveOps.h"
#include "managers/Managers.h"
#include "managers/Rewards.h"
#include "world/Periods.h"

using MetaGame::EventLeaderboard;
using MetaGame::LeaderboardScore;

namespace {
struct Event {
    const char *id, *name, *category, *key;
    Every every;
    int rivals, matches;  // how many play against the newcomer, and how often the keenest of them does
    int prize;            // credits of the winner
};
}  // namespace
static constexpr Event events[] = {
    {"leaderboard_1", "Daily Cup", "daily", "events-daily-cup", Every::Day, 15, 8, 40},
    {"leaderboard_2", "Weekly Cup", "weekly", "events-weekly-cup", Every::Week, 15, 30, 200},
    {"leaderboard_debug_new", "Test Cup", "debug", "events-test-cup", Every::Day, 0, 8, 40}};
static constexpr int paidRanks = 5, cohortSize = 16;

namespace {
// A player's place in an event. The cohort is the seed of all that the rivals do.
struct Entry {
    qint64 cohort = 0;
    Moment start{}, joined{}, updated{}, claimed{};
    int rivals = 0;
    qint64 score = 0, plays = 0;
    OrderedMap<QString, qint64> setScores{};  // of rivals, by a developer
};
}  // namespace

static const Event& EventOf(const QString& id) {
    const auto event = std::ranges::find_if(events, [&](const Event& e) { return id == e.id; });
    if (event == std::end(events)) throw Refusal(404, "there is no such event");
    return *event;
}

void CheckEvent(const QString& id) { EventOf(id); }

static std::optional<Entry> Read(Call& call, const Event& event) {
    return call.world.db
        .Value<Entry, qint64, Moment, Moment, Moment, Moment, int, qint64, qint64, OrderedMap<QString, qint64>>(
            "SELECT cohort, start, joined, updated, claimed, rivals, score, plays, set_scores FROM event_entries "
            "WHERE user = ? AND event = ?",
            call.user, event.id);
}
// Replaces the whole row, as there is one for each user and event, so a caller who wants to keep
// anything reads the entry first and changes that.
static void Write(Call& call, const Event& event, const Entry& entry) {
    call.world.db.Run(
        "INSERT OR REPLACE INTO event_entries (user, event, cohort, start, joined, updated, claimed, rivals, "
        "score, plays, set_scores) VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?)",
        call.user, event.id, entry.cohort, entry.start, entry.joined, entry.updated, entry.claimed, entry.rivals,
        entry.score, entry.plays, entry.setScores);
}

// Whoever plays in the player's own division comes first, then the neighbours; as it was when the event began.
static void PreferEquals(Call& call, const QString& player, std::vector<QString>& managers, Moment began) {
    std::map<QString, int> divisions;
    for (const auto& [id, tier] : call.world.db.Rows<QString, int>(
             "SELECT clubs.id, tier FROM clubs JOIN entries ON club = clubs.number JOIN competitions ON "
             "competitions.id = competition WHERE contest = 1 AND season = (SELECT coalesce(min(number), (SELECT "
             "max(number) FROM seasons)) FROM seasons WHERE next > ?)",
             began))
        divisions[id] = tier;
    // The sort is stable, so those equally far away keep the order of the shuffle. For a player of
    // tier 2 the rivals of tier 2 come first, then those of 1 and 3; if his own tier isn't found,
    // the shuffled order stays.
    if (const auto own = divisions.find(player); own != divisions.end())
        std::ranges::stable_sort(managers, {},
                                 [&](const QString& id) { return std::abs(divisions[id] - own->second); });
}

// Each rival plays a number of matches, spread over the event, and wins more or less often.
static std::vector<LeaderboardScore> Rivals(Call& call, const Event& event, const Entry& entry, Period period,
                                            const QString& player, int count) {
    auto managers = Managers(call.world);
    // The same cohort gives the same order each time, as long as the managers are the same. The
    // list is cut last, so that the nearest divisions fill the places.
    RandomSource(quint64(entry.cohort)).Shuffle(managers);
    PreferEquals(call, player, managers, period.start);
    managers.resize(std::clamp(count, 0, int(managers.size())));
    std::vector<LeaderboardScore> scores;
    for (const auto& id : managers) {
        const auto [username, display] =
            call.world.db.Row<QString, QString>("SELECT username, display_name FROM users WHERE id = ?", id).value();
        LeaderboardScore rival{id, username, display, ToUnixSeconds(period.start), ToUnixSeconds(period.start)};
        RandomSource dice(quint64(entry.cohort + GuidHash(id)));  // of his own: who joins him may change
        const double strength = dice.Real(0.15, 0.65);
        for (int match = dice.Int(1, event.matches + 1); match > 0; --match) {
            // All dice for a match are thrown before one that still lies ahead is skipped, so the
            // throws don't depend on the time of asking, and results once shown stay.
            const Moment over = period.start + Span(qint64(dice.Real() * double((period.end - period.start).count())));
            // With a strength of 0.4 he wins 40 percent, draws 35 percent of the other 60, which
            // makes 21, and loses 39.
            const int points = dice.Chance(strength) ? 3 : dice.Chance(0.35) ? 1 : 0;
            if (over > call.world.now) continue;
            rival.Score += points;
            ++rival.NumScores;
            rival.UpdateTimeSec = std::max(rival.UpdateTimeSec, ToUnixSeconds(over));
        }
        scores.push_back(std::move(rival));
    }
    return scores;
}

static Prize PrizeFor(const Event& event, int rank) {
    // The Weekly Cup has a prize of 200. Rank 1 gets 200 credits, 50 minor boosts and 1,000,000
    // cash; rank 3 gets 66, 16 and 333,333, since whole numbers are divided; from rank 6 on it is
    // 200,000 cash. Ranks have to start at 1, as they are divided by.
    if (rank > paidRanks) return {{{"cash", event.prize * 1000}}};
    return {{{"credits", event.prize / rank},
             {"boost_minor", event.prize / 4 / rank},
             {"cash", event.prize * 5000 / rank}}};
}

// Where people play already, so that friends meet.
static std::optional<qint64> OpenCohort(Call& call, const Event& event, Moment start) {
    // Counts the people of each cohort without the caller, so one with 15 others still has a place
    // for him and one with 16 hasn't. Rivals don't count, as they make room.
    return call.world.db.Value<qint64>(
        "SELECT cohort FROM event_entries WHERE event = ? AND start = ? AND user <> ? GROUP BY cohort "
        "HAVING count(*) < ?",
        event.id, start, call.user, cohortSize);
}

// The first who joined comes first.
static std::vector<LeaderboardScore> PeopleIn(Call& call, const Entry& entry) {
    // Asks by cohort and start and not by event, so that people whose row RollBoard has renamed
    // are still found. Their ranks are 0 until Describe sorts them.
    std::vector<LeaderboardScore> scores;
    for (const auto& [id, name, joined, updated, score, plays] :
         call.world.db.Rows<QString, QString, Moment, Moment, qint64, qint64>(
             "SELECT id, username, joined, updated, score, plays FROM event_entries JOIN users ON id = user "
             "WHERE cohort = ? AND start = ? ORDER BY joined",
             entry.cohort, entry.start))
        scores.push_back({id, name, name, ToUnixSeconds(joined), ToUnixSeconds(updated), 0, score, plays});
    return scores;
}

static int RankOf(const EventLeaderboard& board, const QString& user) {
    // The user must stand on the board, as the search result is used unchecked. Both callers ask
    // only for one who has an entry.
    return int(std::ranges::find(*board.Scores, user, &LeaderboardScore::Id)->Rank);
}

static EventLeaderboard Describe(Call& call, const Event& event) {
    const auto joined = Read(call, event);
    auto period = PeriodOf(call.world, event.every);
    // Who hasn't joined looks at those who play anyway.
    auto entry = joined.value_or(Entry{.start = period.start, .rivals = event.rivals});
    // Without an open cohort the start of the period serves as seed, so that somebody who only
    // looks sees the same rivals each time.
    if (!joined) entry.cohort = OpenCohort(call, event, period.start).value_or(ToUnixSeconds(period.start));
    // The entry may be from a period that is over; its board is shown until the player rolls.
    period = PeriodOf(call.world, event.every, entry.start);

    auto scores = PeopleIn(call, entry);
    // Each after the first takes a rival's place.
    const int rivals = entry.rivals + 1 - std::max(1, int(scores.size()));
    // The first who joined decides whose division the rivals are near to. If it went by the
    // caller, members of one cohort could see different rivals.
    const QString first = scores.empty() ? call.user : scores.front().Id;
    std::ranges::move(Rivals(call, event, entry, period, first, rivals), std::back_inserter(scores));
    for (auto& score : scores)
        if (const auto* set = entry.setScores.Find(score.Id)) score.Score = *set;
    // Of equals the first to get there leads.
    std::ranges::sort(scores, {},
                      [](const LeaderboardScore& s) { return std::tuple(-s.Score, s.UpdateTimeSec, s.Id); });
    for (std::size_t i = 0; i < scores.size(); ++i) scores[i].Rank = qint64(i) + 1;

    EventLeaderboard board;
    board.Id = event.id;
    board.Name = board.Description = event.name;
    board.Category = event.category;
    board.Operator = "incr";
    board.StartTimeSec = ToUnixSeconds(period.start);
    board.EndTimeSec = ToUnixSeconds(period.end);
    board.CurrentTimeSec = ToUnixSeconds(call.world.now);
    board.ClaimTimeSec = ToUnixSeconds(entry.claimed);
    board.Count = qint64(scores.size());
    board.MaxCount = cohortSize;
    // A new start is possible without an entry or once the period is over. A claim needs an entry,
    // the end of its period and no earlier claim.
    board.IsActive = call.world.now < period.end;
    board.CanRoll = !joined || !board.IsActive;
    board.CanClaim = joined && !board.IsActive && entry.claimed == Moment();
    board.CohortId = QString::number(entry.cohort);
    board.BackingId = board.Id;
    board.Scores = std::move(scores);
    auto& tiers = board.RewardTiers.emplace()["0"].List;
    for (int rank = 1; rank <= paidRanks + 1; ++rank)
        tiers.push_back({QString("Rank %1").arg(rank), rank, rank > paidRanks ? int(board.MaxCount) : rank, 0,
                         Offer(PrizeFor(event, rank))});
    board.AdditionalProperties = {{"trans-name-key", event.key}, {"match_points_win", "3"}, {"match_points_draw", "1"}};
    // Who has lost the answer to his claim can still read what he was paid.
    if (entry.claimed != Moment()) board.Reward = Granted(PrizeFor(event, RankOf(board, call.user)));
    return board;
}

// Pays what the player's last event has earned, if that is still due.
static bool PayOut(Call& call, const Event& event) {
    const auto board = Describe(call, event);
    if (!board.CanClaim) return false;
    // CanClaim is true only with an entry, so there is one to read. The claim is written before
    // the prize is given, and the rank comes from the board drawn up before.
    auto entry = Read(call, event).value();
    entry.claimed = call.world.now;
    Write(call, event, entry);
    Give(call.world, call.user, PrizeFor(event, RankOf(board, call.user)));
    return true;
}

static EventLeaderboard GetBoard(Call& call, const MetaGame::ById& board) { return Describe(call, EventOf(board.Id)); }

static EventLeaderboard ClaimBoard(Call& call, const MetaGame::ById& id) {
    const auto& event = EventOf(id.Id);
    if (!PayOut(call, event)) throw Refusal(400, "there is nothing to claim");
    return Describe(call, event);
}

static EventLeaderboard RollBoard(Call& call, const MetaGame::ById& board) {
    const auto& event = EventOf(board.Id);
    if (event.rivals == 0 || !Describe(call, event).CanRoll) ForTesters(call);
    // What is due must be paid now, since the entry is renamed or replaced below and wouldn't be
    // found again.
    PayOut(call, event);
    // The start added to the event's id frees the key (user, event) for the new entry. Only
    // entries of earlier periods are renamed; one of the running period is overwritten.
    const Moment now = call.world.now, start = PeriodOf(call.world, event.every).start;
    // The others of his last cohort may have to be paid yet: he keeps his place among them.
    call.world.db.Run("UPDATE event_entries SET event = event || start WHERE user = ? AND event = ? AND start < ?",
                      call.user, event.id, start);
    const auto cohort = OpenCohort(call, event, start);
    Write(call, event, {cohort.value_or(call.world.random.Int(1, INT_MAX)), start, now, now, {}, event.rivals});
    return Describe(call, event);
}

bool ScoreInEvent(Call& call, const QString& id, int points, Moment began) {
    const auto& event = EventOf(id);
    auto entry = Read(call, event);
    // A match counts by its beginning: one that starts before the end and finishes after it still
    // brings points, as long as the prize hasn't been claimed. False means that nothing was
    // counted.
    if (!entry || entry->claimed != Moment() || began >= PeriodOf(call.world, event.every, entry->start).end)
        return false;
    entry->score += points;
    ++entry->plays;
    entry->updated = call.world.now;
    Write(call, event, *entry);
    return true;
}

// The server keeps the score of live matches itself.
static EventLeaderboard UpdateBoard(Call& call, const MetaGame::LeaderboardUpdate& update) {
    ForTesters(call);
    if (update.Score < 0 || update.Score > 100) throw Refusal(400, "a score lies between 0 and 100");
    const auto& event = EventOf(update.Id);
    if (!ScoreInEvent(call, update.Id, int(update.Score), call.world.now)) throw Refusal(400, "you don't take part");
    return Describe(call, event);
}

// Testers needn't join first.
static Entry RunningForTesters(Call& call, const Event& event) {
    ForTesters(call);
    // After this there is a running entry: either it was there or RollBoard has made it.
    if (Describe(call, event).CanRoll) RollBoard(call, {event.id});
    return Read(call, event).value();
}

static EventLeaderboard DebugFill(Call& call, const MetaGame::LeaderboardFill& fill) {
    const auto& event = EventOf(fill.Id);
    auto entry = RunningForTesters(call, event);
    // The target includes the player, and rivals are only added: from 0 rivals a target of 10
    // gives 9, while 3 afterwards leaves it at 9 and 20 gives 15.
    entry.rivals = std::clamp(fill.TargetCount, entry.rivals + 1, cohortSize) - 1;
    Write(call, event, entry);
    return Describe(call, event);
}

static EventLeaderboard DebugScores(Call& call, const MetaGame::LeaderboardScores& scores) {
    const auto& event = EventOf(scores.Id);
    auto entry = RunningForTesters(call, event);
    // Max can't fall below Min: 50 and 20 become 50 and 50.
    const int low = int(std::clamp<qint64>(scores.Min, 0, 100)), high = int(std::clamp<qint64>(scores.Max, low, 100));
    const auto before = Describe(call, event);
    // The scores of all others go into the caller's own entry, so only his board shows them, and
    // matches to come don't change them.
    for (const auto& score : *before.Scores) {
        const int set = call.world.random.Int(low, high + 1);
        if (score.Id == call.user)
            entry.score = set;
        else
            entry.setScores.Set(score.Id, set);
    }
    Write(call, event, entry);
    return Describe(call, event);
}

void AddLeaderboards(Calls& calls) {
    calls.Table(
        "CREATE TABLE IF NOT EXISTS event_entries (user TEXT NOT NULL REFERENCES users (id) ON DELETE CASCADE, "
        "event TEXT NOT NULL, cohort INTEGER NOT NULL, start INTEGER NOT NULL, joined INTEGER NOT NULL, "
        "updated INTEGER NOT NULL, claimed INTEGER NOT NULL, rivals INTEGER NOT NULL, score INTEGER NOT NULL, "
        "plays INTEGER NOT NULL, set_scores TEXT NOT NULL, PRIMARY KEY (user, event)) WITHOUT ROWID");
    calls.Add("POST /meta/leaderboards/get", GetBoard);
    calls.Add("POST /meta/leaderboards/claim", ClaimBoard);
    calls.Add("POST /meta/leaderboards/roll", RollBoard);
    calls.Add("POST /meta/leaderboards/update", UpdateBoard);
    calls.Add("POST /meta/leaderboards/debug_fill", DebugFill);
    calls.Add("POST /meta/leaderboards/debug_scores", DebugScores);
}
