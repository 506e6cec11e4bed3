// A countdown that runs by itself: to the end of an offer, of a season, of an upgrade.
#pragma once

#include "localizer.h"
#include "main_loop.h"
#include "moment.h"
#include "shown.h"

#include <QtQml>

// "2d 3h 4m " or "1h 2m 5s".
QString CountdownText(double seconds, ILocalizer& texts);
// "1w 4d 13:46:40", "01:02:05", and "09:480" with thousandths in the last ten seconds.
QString CountdownDigits(double seconds, ILocalizer& texts);
// "90:05" for an hour and a half, and the same last ten seconds.
QString CountdownMinutes(double seconds, ILocalizer& texts);

// A view model holds one and its page shows it with a CountdownLabel. Time spent in the background counts.
class CountdownTimer : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("held by a view model")
    SHOWN(QString, text)
    SHOWN(QString, digits)
    SHOWN(bool, isLastSeconds)  // the last ten

public:
    CountdownTimer(MainLoop& loop, const Clock& clock, ILocalizer& texts) : loop(loop), clock(clock), texts(texts) {}

    void StartCountdown(Moment end);
    void StartCountdown(double seconds);
    // Moves the end without starting or stopping anything.
    void SetEndTime(Moment end);
    void Pause();
    void Resume();
    // Shows a time without counting it down.
    void SetTimer(double seconds);
    double CountdownRemainingSeconds() const;
    bool IsCountdownActive() const { return ticking != nullptr; }

    bool countsMinutes = false;  // its digits show minutes instead of hours

    // Once, when the time has run out while it was counted. A listener may start the next countdown.
    Events<> OnCountdownFinished;

private:
    void Tick();

    MainLoop& loop;
    const Clock& clock;
    ILocalizer& texts;
    Moment end{}, nextChange{};
    double left = 0;  // while it stands still
    Subscription ticking;
};
