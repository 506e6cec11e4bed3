// What the questions of the founding have in common: each has a screen of its own, in the order of their ids.
#pragma once

#include "Founding.h"
#include "Navigator.h"
#include "ViewModels.h"

class FoundingStep : public BaseScreenViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(bool, busy)
    SHOWN_PART(Founding, founding)

public:
    Task<> OnShown();
    Q_INVOKABLE virtual void back();
    Q_INVOKABLE void next();

protected:
    FoundingStep(BaseScreenView& view, Navigator& navigator, Founding& founding)
        : BaseScreenViewModel(view), navigator(navigator), founding(founding) {}

    // Goes on if the answer will do. One run at a time.
    virtual Task<> Next();
    void Go(int steps);

    Navigator& navigator;
    Founding& founding;
};

// The club as it stands, before it is signed for.
class ClubCreationSummaryScreenViewModel : public FoundingStep {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")

public:
    ClubCreationSummaryScreenViewModel(BaseScreenView& view, Navigator& navigator, Founding& founding)
        : FoundingStep(view, navigator, founding) {}
    // Back to a question, counted from 0.
    Q_INVOKABLE void change(int question);
};
