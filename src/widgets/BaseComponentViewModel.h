// The base of the view models of panels that stand inside a screen or modal, such as a fixture's card.
#pragma once

#include "events.h"
#include "shown.h"
#include "task.h"

#include <QtQml>

// The screen's view model gets it from its own scope, tells it what to show, and then calls OnShow, unless all of it
// is bound. It calls Dispose when the panel goes or is filled anew; after that the panel can be shown again.
class BaseComponentViewModel : public QObject, public TaskOwner {
    Q_OBJECT
    QML_ANONYMOUS

public:
    virtual void OnShow() {}
    virtual void Dispose() { disposables.Clear(); }

    // What this showing listens to. A panel whose bag was disposed can be shown again: it gets a new one.
    Subscriptions disposables;
    template <class Source, class Tell> void CreateSubscription(Source& source, Tell tell) {
        if (disposables.IsDisposed()) disposables = {};
        disposables += source.Subscribe(std::move(tell));
    }
};
