/*
 * Writes cup results straight into the server's tables, so that a test knows who wins. Qualify
 * gives a club another's entries and group matches, and Play then settles matches in the order of
 * their kick-offs, letting the cup advance after each.
 */
#include "CupWorld.h"

#include "clubs/Clubs.h"
#include "season/Leagues.h"

void CupWorld::Qualify(World& world, const QString& club) {
    const int own = ClubNumber(world, club);
    const int group = world.db.Value<int>("SELECT id FROM competitions WHERE contest = 4 AND tier = 3").value();
    // The lowest club number in the group with tier 3 makes way, so the choice is the same in each
    // run.
    const int other = world.db.Value<int>("SELECT min(club) FROM entries WHERE competition = ?", group).value();
    world.db.Run(
        "UPDATE entries SET club = ? WHERE club = ? AND competition IN "
        "(SELECT id FROM competitions WHERE contest IN (3, 4))",
        own, other);
    world.db.Run("UPDATE fixtures SET home = ? WHERE home = ? AND contest = 4", own, other);
    world.db.Run("UPDATE fixtures SET away = ? WHERE away = ? AND contest = 4", own, other);
}

Moment CupWorld::Play(World& world, const QString& club, int contest, int round, bool onPenalties) {
    const int own = ClubNumber(world, club);
    // The round needs fixtures with a kick-off already, as the value is used unchecked.
    const auto kickoff =
        world.db.Value<Moment>("SELECT max(kickoff) FROM fixtures WHERE contest = ? AND round = ?", contest, round);
    // Goes by time and not by contest: whatever is unplayed up to that kick-off is settled too,
    // league matches included.
    for (const auto& [id] : world.db.Rows<int>(
             "SELECT id FROM fixtures WHERE NOT played AND kickoff <= ? ORDER BY kickoff, id", *kickoff)) {
        const auto match = FixturesByIds(world, {id})[0];
        // The hosts' lead: 1 gives 2–0, and -1, when the club is away, gives 0–2. On penalties it
        // is 1–1 with 5–4 or 4–5.
        const int lead = match.away == own ? -1 : 1;
        const bool level = onPenalties && (match.home == own || match.away == own);
        world.db.Run(
            "UPDATE fixtures SET played = 1, home_goals = ?, away_goals = ?, home_penalties = ?, away_penalties = ? "
            "WHERE id = ?",
            level ? 1 : 1 + lead, level ? 1 : 1 - lead, level ? 4 + (lead > 0) : 0, level ? 4 + (lead < 0) : 0, id);
        // Read again, because the copy above was made before the goals were written.
        Advance(world, FixturesByIds(world, {id})[0]);
    }
    return *kickoff;
}
