// Makes a screen ready for a step of the tour, and tidies up after it.
#pragma once

class Navigator;

class TutorialCallback {
public:
    virtual ~TutorialCallback() = default;
    // False while the screen isn't there yet.
    virtual bool OnBegin(Navigator& navigator) const = 0;
    virtual void OnEnd(Navigator& navigator) const = 0;
};

// Brings the weakest players of the squad into view.
class SquadTutorialCallback : public TutorialCallback {
public:
    bool OnBegin(Navigator& navigator) const override;
    void OnEnd(Navigator& navigator) const override;
};

// Lets one man of the bench be carried to the pitch, and nobody else.
class TacticsTutorialCallback : public TutorialCallback {
public:
    bool OnBegin(Navigator& navigator) const override;
    void OnEnd(Navigator& navigator) const override;
};
