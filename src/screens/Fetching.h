// What a page has to fetch before it can show it: one run at a time, a failure that is logged and can be tried again.
// The page lays a FetchedArea over its content, which shows the waiting rows and the notice.
//
//   SHOWN_PART(Fetching, fetching)
//   ...
//   fetching("The squad", [this] { return squad.Refresh(); })
//   Task<> OnShown() { return fetching.Run(); }
#pragma once

#include "shown.h"
#include "task.h"

#include <QQmlEngine>

class Fetching : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to a view model")
    SHOWN(bool, loading)
    SHOWN(bool, failed)  // the last run has

public:
    // The name is for the log.
    Fetching(const QString& what, std::function<Task<>()> fetch) : what(what), fetch(std::move(fetch)) {}

    // Whoever asks during a run waits for that one. A failure ends here: it is in "failed".
    Task<> Run();
    // Also for what the run itself sets off.
    Q_INVOKABLE void again() {
        if (!loading) Run().Detach();
    }

private:
    Task<> Fetch();

    const QString what;
    const std::function<Task<>()> fetch;
    std::optional<Task<>> running;
    TaskBag tasks;  // last: they end before what they use
};
