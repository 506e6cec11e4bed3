/*
 * Connects the tabs of a live match to the parts they show: a tab starts its timeline or draws its
 * teams when it opens, and the two with a timeline drop it when they close. The overview also
 * tells a replay from a match being played. A replay gets a list of its moments, rebuilt from the
 * match's events, while a match being played gets offers of substitutions. OnShown has to run
 * before the timeline has anything to draw.
 */
#include "MatchDayTabs.h"

#include "EventStamp.h"

using Status = MatchStateData::MatchStatus;

MatchDayScreen_OverviewViewModel::MatchDayScreen_OverviewViewModel(BaseTabView& view, MatchBoard& board,
                                                                   MatchDayTimeline& timeline, QuickSubs& quickSubs,
                                                                   HighlightsReplay& highlights,
                                                                   MatchDayPitchUIComponent& lineUps, MatchState& match,
                                                                   const Broker<MatchDayAnimationEvent>& animations,
                                                                   ILocalizer& texts)
    : MatchDayTabViewModel(view, board),
      timeline(timeline),
      quickSubs(quickSubs),
      highlights(highlights),
      lineUps(lineUps),
      match(match.GetData()),
      animations(animations),
      texts(texts) {
    // Bindings are worked out anew when the match values they read change, so nobody has to set
    // these flags. The "this->" is needed because the plain name is the constructor's MatchState
    // parameter, not its data.
    ahead.setBinding(
        [this, &board] { return this->match.CurrentMatchStatus == Status::CountdownToKickOff && !board.replay; });
    running.setBinding(
        [this] { return this->match.CurrentMatchStatus == Status::InProgress && !this->match.IsPaused; });
}

Task<> MatchDayScreen_OverviewViewModel::OnShown() {
    // The tab may open again, and a clip from the last time mustn't count as the current one.
    played = QString();
    timeline.InitializeTimeline();
    lineUps.RenderTeams(match.HomeTeam, match.AwayTeam);
    tabView.CreateSubscription(animations, [this](const MatchDayAnimationEvent& event) {
        badgesShown = true;  // the pitch is for the ball now
        played = event.animationClip;
    });
    // Told reads the events and the status inside the binding, so the list follows both without a
    // subscription of its own.
    if (board.replay)
        told.setBinding([this] { return Told(); });
    else
        quickSubs.Follow();
    co_return;
}

void MatchDayScreen_OverviewViewModel::OnClose() {
    // Both calls only clear what they hold, so they do no harm in a replay, where the quick subs
    // were never started.
    timeline.Dispose();
    quickSubs.Stop();
}

QVariantList MatchDayScreen_OverviewViewModel::Told() const {
    QVariantList all;
    for (const auto& event : match.MatchEvents) {
        using enum ServerTypes::MatchEventCategory;
        const auto player = board.PlayerOf(event);
        // Kick-off and half-time belong to no player, so they get a whistle and a text instead of
        // a surname.
        const bool isBreak = event.cat == CAT_EVENT_START || event.cat == CAT_EVENT_HALFTIME;
        // How a chance ends is told by its highlight.
        const bool isOn = all.size() + 1 == match.MatchEvents.Count() && match.CurrentMatchStatus != Status::FullTime;
        // The newest moment doesn't give its goal away. With five events and four already listed,
        // 4 + 1 == 5 marks the fifth as still on, and a goal there reads "missed" until a sixth
        // event or full time. The sum holds because each event adds exactly one entry.
        const QString stamp = isOn && StampOf(event.cat) == "goal" ? "missed" : StampOf(event.cat);
        const QString name = event.cat == CAT_EVENT_START      ? texts.LocalizeAsync("match-kick-off")
                             : event.cat == CAT_EVENT_HALFTIME ? texts.LocalizeAsync("half-time")
                             : player                          ? player->Surname.Get()
                                                               : QString("-");
        all << QVariantMap{{"minute", event.Time},
                           {"kind", isBreak           ? "whistle"
                                    : stamp.isEmpty() ? "missed"
                                                      : stamp},
                           {"who", name}};
    }
    return all;
}

Task<> MatchDayScreen_TimelineViewModel::OnShown() {
    timeline.InitializeTimeline();
    co_return;
}

void MatchDayScreen_TimelineViewModel::OnClose() { timeline.Dispose(); }

Task<> MatchDayScreen_RatingsViewModel::OnShown() {
    pitch.RenderTeams(match.HomeTeam, match.AwayTeam);
    co_return;
}

MatchDayScreen_TacticsViewModel::MatchDayScreen_TacticsViewModel(BaseTabView& view, TacticsComponent& tactics,
                                                                 MatchTacticsHandler& handler)
    : BaseTabViewModel(view), tactics(tactics) {
    // The handler is in place before OnShown passes on to the editor.
    tactics.SetTacticsHandler(handler, true);
}
