/*
 * Turns the events of a match into two lists for the view: marks with player and text, and the
 * score from a minute on. Starting it draws what has already happened and then follows new events,
 * while a reset of the event list rebuilds both lists from the start. Events that arrive during a
 * highlight wait until it has been seen. Both lists are replaced as a whole, never changed in
 * place.
 */
#include "MatchDayTimeline.h"

#include "EventStamp.h"

using enum ServerTypes::MatchEventCategory;

// Own goals and shoot-outs stand in the score, and chances are too many.
static bool LeavesMark(ServerTypes::MatchEventCategory category) {
    // An ordinary goal passes by its category, since other categories share the "goal" stamp and
    // are kept out by it.
    const QString stamp = StampOf(category);
    return category == CAT_EVENT_GOAL || (!stamp.isEmpty() && stamp != "goal" && stamp != "missed");
}

void MatchDayTimeline::InitializeTimeline() {
    // Without this a second start would subscribe twice and draw each new event double.
    Dispose();
    ClearAndShowEvents();
    disposables += match.MatchEvents.ObserveReset().Subscribe([this] { ClearAndShowEvents(); });
    disposables += match.MatchEvents.ObserveAdd().Subscribe(
        [this](int, const Event& event) { RenderEvent(event, !match.StateUpToDate).Detach(rendering); });
}

void MatchDayTimeline::Dispose() {
    disposables.Clear();
    rendering.Clear();
}

void MatchDayTimeline::ClearAndShowEvents() {
    // Marks still waiting for their highlight go first, or they would be added to a list that
    // already holds them.
    rendering.Clear();
    events = QVariantList();
    stands = QVariantList{QVariantMap{{"minute", 0}, {"home", 0}, {"away", 0}}};
    const auto all = match.MatchEvents.list();
    for (const auto& event : all) RenderEvent(event, true).Detach(rendering);
}

Task<> MatchDayTimeline::RenderEvent(Event event, bool forced) {
    // Old events are forced and appear at once; a new one would otherwise spoil the highlight that
    // is still running.
    if ((board.replay || match.IsPaused) && !forced)
        co_await loop.Delay(std::chrono::duration<double>(match.LatestHighlightTime.Get()));
    if (match.Mode != MatchStateData::MatchMode::WatchHighlights &&
        match.ConnectionStatus != MatchStateData::Connection::Connected)
        co_return;
    // Comes before the check for marks, because an own goal changes the score without leaving one.
    if (MatchBoard::IsGoal(event)) AddStand(event);
    if (!LeavesMark(event.cat)) co_return;
    const QString mark = StampOf(event.cat);
    const auto player = board.PlayerOf(event), other = board.PlayerOf(event, 1);
    const QString more = event.cat == CAT_EVENT_SUBMADE && other
                             ? texts.LocalizeAsync("match-event-change", "player", other->Surname.Get())
                             : texts.LocalizeAsync("match-event-" + mark);
    QVariantList next = events;
    next << QVariantMap{{"minute", event.Time}, {"side", MatchBoard::SideOf(event)},
                        {"kind", mark},         {"who", player ? player->GetShortenedFullName() : QString("-")},
                        {"more", more},         {"face", player ? looks.Face(*player) : QVariantMap()}};
    events = next;
}

void MatchDayTimeline::AddStand(const Event& goal) {
    QVariantList next = stands;
    // Continues from the last score: after 1-0, a goal of side 1 in minute 67 adds 67, 1-1. The
    // first entry, 0-0 in minute 0, makes sure that there is a last one.
    QVariantMap stand = next.last().toMap();
    stand["minute"] = goal.Time;
    QVariant& goals = stand[MatchBoard::SideOf(goal) == 0 ? "home" : "away"];
    goals = goals.toInt() + 1;
    next << stand;
    stands = next;
}
