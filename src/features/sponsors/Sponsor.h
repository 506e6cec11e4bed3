// One space in the club's programme: closed until the stadium is large enough, then open, then a sponsor's.
#pragma once

#include "FilledSponsor.h"

class Sponsor : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its screen")

public:
    enum Status { Locked, Choose, Filled };
    Q_ENUM(Status)

private:
    SHOWN(Status, status)
    SHOWN(int, level)        // of the stadium that opens it
    SHOWN(bool, canUpgrade)  // the stadium has reached it
    SHOWN(FilledSponsor*, sponsor)
    SHOWN(QString, time)  // that is left of the deal

public:
    explicit Sponsor(int slot) : SlotID(slot) {}

    const int SlotID;
};
