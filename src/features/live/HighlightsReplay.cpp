/*
 * Replays a finished match from its report as a series of short moments. SetupHighlights fetches
 * the report, fills in the final statistics, chooses the events and then subscribes Step to the
 * loop's updates. Step either lets Wait run down the current moment or has Play write the next
 * event into the match state; when the events run out, it sets the status to full time. Both work
 * through that shared state, whose status decides which clock Wait moves.
 */
#include "HighlightsReplay.h"

#include "match/MatchDataMappers.h"

using enum ServerTypes::MatchEventCategory;
using Status = MatchStateData::MatchStatus;

static constexpr int momentLength = 5;  // seconds
static constexpr std::size_t mostMissedChances = 5;

static bool IsHighlight(const ServerTypes::Matchevent& event) {
    static constexpr std::array shown{CAT_EVENT_START,          CAT_EVENT_HALFTIME,     CAT_EVENT_GOAL,
                                      CAT_EVENT_SAVED,          CAT_EVENT_BOOKED,       CAT_EVENT_SENTOFF,
                                      CAT_EVENT_OWNGOAL,        CAT_EVENT_PENALTY_GOAL, CAT_EVENT_PENALTY_SAVED,
                                      CAT_EVENT_PENALTY_MISSED1};
    return std::ranges::find(shown, event.cat) != shown.end();
}

Task<> HighlightsReplay::SetupHighlights() {
    const int fixtureId = match.Fixture->ID;
    const auto fixture = co_await fixtures.GetMatchReportData(fixtureId, true);
    if (!fixture || !fixture->Match || !fixture->Match->MatchOverview) throw std::runtime_error("no match report");
    const auto report = fixture->Match->MatchOverview.Get();
    if (report->TeamStats.size() < 2) throw std::runtime_error("the match report lacks the teams' statistics");
    // These are copies, so writing the live figures below leaves the fetched report as it was.
    auto home = report->TeamStats[0], away = report->TeamStats[1];
    for (auto* team : {&home, &away}) {  // what counts is how it ended
        team->pos_live = team->pos;
        team->corners_live = team->corners;
    }
    MatchStatsDataMapper(match).Populate({{}, {{home}, {away}}});
    // Must come before Choose, which draws from it, and before Play, which takes a fraction of a
    // minute from it.
    randomHelper.emplace(fixtureId);
    matchEvents = Choose(report->MatchReport.matchevent);
    moments = int(matchEvents.size());
    match.CountdownSeconds = momentLength;
    next = 0;
    currentHighlightWaitTime = 0;
    // Subscribed last, when events and counters are ready. With the wait at 0, the first update
    // plays the first event straight away.
    playing = loop.Update.Subscribe([this] { Step(); });
}

// Among what counts stand a few chances that came to nothing, at minutes of their own.
std::vector<ServerTypes::Matchevent> HighlightsReplay::Choose(const std::vector<Event>& report) {
    std::vector<Event> chances, picked, chosen;
    for (const auto& event : report) {
        if (event.cat == CAT_EVENT_MISSED1 || event.cat == CAT_EVENT_MISSED2) chances.push_back(event);
        if (IsHighlight(event)) chosen.push_back(event);
    }
    const auto has = [](const std::vector<Event>& events, int minute) {
        return std::ranges::find(events, minute, &Event::Time) != events.end();
    };
    // At most five draws are made, and a drawn chance stays in the list. The same one, or another
    // of its minute, may come up again and is then dropped, so fewer than five can be picked even
    // from a long list.
    for (std::size_t draw = 0; draw < std::min(mostMissedChances, chances.size()); ++draw) {
        const auto chance = randomHelper->list(chances);
        if (!has(picked, chance.Time)) picked.push_back(chance);
    }
    // A highlight takes precedence over a missed chance: with a goal in minute 30, a chance of
    // minute 30 is left out.
    for (const auto& chance : picked)
        if (!has(chosen, chance.Time)) chosen.push_back(chance);
    // Chances were appended at the end and have to be moved to their minutes. Being stable, the
    // sort keeps two highlights of the same minute in the report's order.
    std::ranges::stable_sort(chosen, {}, &Event::Time);
    return chosen;
}

void HighlightsReplay::Step() {
    // Whoever leaves early may have to wait for the next scene, with the match already forgotten.
    if (!match.Initialized || match.CurrentMatchStatus == Status::FullTime) return;
    // An event stays on for its whole wait; the one after it is played on the first update after
    // the wait has reached 0 or less.
    if (currentHighlightWaitTime > 0) return Wait();
    match.IsPaused = false;
    match.StateUpToDate = true;
    if (next < matchEvents.size())
        Play(matchEvents[next++]);
    else
        match.CurrentMatchStatus = Status::FullTime;
}

void HighlightsReplay::Wait() {
    currentHighlightWaitTime -= loop.FrameTime();
    // Rounded up, so 4.2 seconds left show as 5, and 0 appears only when the time is over. A long
    // frame can take the wait below 0, which the lower bound hides.
    const int left = std::max(0, int(std::ceil(currentHighlightWaitTime)));
    const Status status = match.CurrentMatchStatus;
    if (status == Status::CountdownToKickOff)
        match.CountdownSeconds = left;
    else if (status == Status::HalfTime)
        match.HalfTimeCountdown = left;
    else
        match.CurrentMatchTimeInMins += float(loop.FrameTime() / 60);
}

void HighlightsReplay::Play(const Event& event) {
    match.MatchEvents.Add(event);
    // The report knows whole minutes only, so a random part is added. The branch for half-time
    // below overwrites this.
    match.CurrentMatchTimeInMins = float(event.Time) + randomHelper->Float();
    match.LatestHighlightTime = momentLength;
    currentHighlightWaitTime = momentLength;
    // Relies on the order of the enum: this category and all with higher values count as part of
    // the shootout. It is tested first, so no later branch sees them.
    if (event.cat >= CAT_EVENT_PENALTY_GOAL) {
        match.CurrentMatchStatus = Status::PenaltyShootout;
    } else if (event.cat == CAT_EVENT_HALFTIME) {
        match.HalfTimeMaxCountdown = match.HalfTimeCountdown = momentLength;
        match.CurrentMatchStatus = Status::HalfTime;
        // Set to exactly 45, whatever minute the report gives the break.
        match.CurrentMatchTimeInMins = 45;
    } else if (event.cat == CAT_EVENT_START) {
        match.CurrentMatchStatus = Status::CountdownToKickOff;
        match.CountdownSeconds = momentLength;
    } else {
        if (match.CurrentMatchStatus == Status::HalfTime) match.CurrentMatchTimeInMins = 45.1f;
        match.CurrentMatchStatus = Status::InProgress;
    }
}
