// Makes a screen ready for a step of the tour, and tidies up after it.
#pragma once

#include <QList>

class Navigator;
class QQuickItem;

class TutorialCallback {
public:
    virtual ~TutorialCallback() = default;
    // When the step is shown, once.
    virtual void OnCalled(Navigator&) const {}
    // Then again and again, until it says that the screen is ready.
    virtual bool OnBegin(Navigator&) const { return true; }
    virtual void OnEnd(Navigator&) const {}
    // What lies in the light because of it: what the player takes, then where it belongs.
    virtual QList<QQuickItem*> Highlighted(const Navigator&) const { return {}; }
};

// Speaks of the squad's table, on its team sheet.
struct SquadHighlights {
    bool highlightGeneralTableOnBegin = false, highlightWorstPlayersOnBegin = false, highlightColumnRatings = false;
    bool deHighlightGeneralTableOnEnd = false, deHighlightWorstPlayersOnEnd = false, deHighlightColumnRatings = false;
};
class SquadTutorialCallback : public TutorialCallback {
public:
    explicit SquadTutorialCallback(SquadHighlights what) : what(what) {}
    void OnCalled(Navigator& navigator) const override;
    bool OnBegin(Navigator& navigator) const override;
    void OnEnd(Navigator& navigator) const override;

private:
    const SquadHighlights what;
};

// Speaks of the eleven, of one man on the bench, or lets him be carried to the pitch, and nobody else.
struct TacticsHighlights {
    bool highlightPitch = false, highlightNewSigning = false, highlightSwap = false;
};
class TacticsTutorialCallback : public TutorialCallback {
public:
    explicit TacticsTutorialCallback(TacticsHighlights what) : what(what) {}
    bool OnBegin(Navigator& navigator) const override;
    void OnEnd(Navigator& navigator) const override;
    QList<QQuickItem*> Highlighted(const Navigator& navigator) const override;

private:
    const TacticsHighlights what;
};
