// The tabs of a live match.
#pragma once

#include "HighlightsReplay.h"
#include "MatchDayPitchUIComponent.h"
#include "MatchDayTimeline.h"
#include "QuickSubs.h"
#include "TacticsComponent.h"
#include "ViewModels.h"

// Base of the tabs that show the score board; a tab without one derives from BaseTabViewModel
// directly.
class MatchDayTabViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(MatchBoard, board)

protected:
    // Protected, as this class is only there to be derived from.
    MatchDayTabViewModel(BaseTabView& view, MatchBoard& board) : BaseTabViewModel(view), board(board) {}
    // A reference, as are the parts in the tabs below: a tab owns none of them, and they have to
    // outlive it.
    MatchBoard& board;
};

// The tab with the pitch. Before the kick-off it introduces the clubs, then it follows the ball,
// with the quick subs or, in a replay, the list of moments beside it.
class MatchDayScreen_OverviewViewModel : public MatchDayTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(MatchDayTimeline, timeline)
    SHOWN_PART(QuickSubs, quickSubs)
    SHOWN_PART(HighlightsReplay, highlights)
    SHOWN_PART(MatchDayPitchUIComponent, lineUps)
    SHOWN(bool, ahead)         // until the kick-off
    SHOWN(bool, running)       // the ball rolls
    SHOWN(QString, played)     // the move that the commentary speaks of
    SHOWN(bool, badgesShown)   // both clubs have been introduced
    SHOWN(QVariantList, told)  // in a replay: minute, kind and player (who) of all moments so far

public:
    MatchDayScreen_OverviewViewModel(BaseTabView& view, MatchBoard& board, MatchDayTimeline& timeline,
                                     QuickSubs& quickSubs, HighlightsReplay& highlights,
                                     MatchDayPitchUIComponent& lineUps, MatchState& match,
                                     const Broker<MatchDayAnimationEvent>& animations, ILocalizer& texts);

    Task<> OnShown();
    // Called from QML. The first animation of the match sets the same flag, so an introduction
    // that is cut short ends as well.
    Q_INVOKABLE void introduced() { badgesShown = true; }

protected:
    void OnClose() override;

private:
    // Builds the whole list anew from the match's events and changes nothing, which lets it serve
    // as a binding.
    QVariantList Told() const;

    MatchDayTimeline& timeline;
    QuickSubs& quickSubs;
    HighlightsReplay& highlights;
    MatchDayPitchUIComponent& lineUps;
    MatchStateData& match;
    // Subscribed to in OnShown, not in the constructor, so a tab that hasn't been opened doesn't
    // react to clips.
    const Broker<MatchDayAnimationEvent>& animations;
    ILocalizer& texts;
};

// The board of the base is all it shows. QML can read its properties but has no name for the type.
class MatchDayScreen_MatchStatsViewModel : public MatchDayTabViewModel {
    Q_OBJECT
    QML_ANONYMOUS

public:
    MatchDayScreen_MatchStatsViewModel(BaseTabView& view, MatchBoard& board) : MatchDayTabViewModel(view, board) {}
};

class MatchDayScreen_TimelineViewModel : public MatchDayTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(MatchDayTimeline, timeline)

public:
    MatchDayScreen_TimelineViewModel(BaseTabView& view, MatchBoard& board, MatchDayTimeline& timeline)
        : MatchDayTabViewModel(view, board), timeline(timeline) {}

    // Starts the timeline, and OnClose disposes of it again; a closed tab draws no marks.
    Task<> OnShown();

protected:
    void OnClose() override;

private:
    MatchDayTimeline& timeline;
};

class MatchDayScreen_RatingsViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(MatchDayPitchUIComponent, pitch)

public:
    // Takes the data out of the state once and reads the teams from it whenever the tab is shown.
    MatchDayScreen_RatingsViewModel(BaseTabView& view, MatchDayPitchUIComponent& pitch, MatchState& match)
        : BaseTabViewModel(view), pitch(pitch), match(match.GetData()) {}

    Task<> OnShown();

private:
    MatchDayPitchUIComponent& pitch;
    // Const, since this tab only reads the teams.
    const MatchStateData& match;
};

// The editor knows the match: its players bear their cards, injuries and conditions.
class MatchDayScreen_TacticsViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(TacticsComponent, tactics)

public:
    // Hands the match's handler to the editor, so that changes go through the match.
    MatchDayScreen_TacticsViewModel(BaseTabView& view, TacticsComponent& tactics, MatchTacticsHandler& handler);

    // The editor's own task is returned as it is, so whoever awaits the tab waits for the editor.
    Task<> OnShown() { return tactics.OnShown(); }

private:
    TacticsComponent& tactics;
};
