// The way from one scene to the next: from the tap that asks for it until the new scene is there, nobody can touch the
// page that goes. The loading spinner lies above all else and sees to that.
//
//   const Departure departure(spinner);
#pragma once

#include "shown.h"

#include <QQmlEngine>

// A part of the loading spinner.
class Departures : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by the loading spinner")
    SHOWN(bool, underWay)

public:
    using QObject::QObject;
    static Departures& Of(const QObject& spinner) { return *spinner.findChild<Departures*>(); }

private:
    friend class Departure;
    void Count(int more) { underWay = (count += more) > 0; }
    int count = 0;
};

class Departure {
public:
    explicit Departure(const QObject& spinner) : departures(Departures::Of(spinner)) { departures.Count(1); }
    Departure(const Departure&) = delete;
    ~Departure() { departures.Count(-1); }

private:
    Departures& departures;
};
