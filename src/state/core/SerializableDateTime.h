// A moment in a record that others may observe, and that may be a key: two with the same moment are different keys,
// since maps hold them by pointer.
#pragma once

#include "moment.h"
#include "reactive.h"

struct SerializableDateTime {
    SerializableDateTime(Moment moment = noMoment) : DateTime(moment) {}
    operator Moment() const { return DateTime; }

    Reactive<Moment> DateTime;

    // Travels as text; what is no date reads as one that was never set.
    template <class V>
    void Fields(V& v) {
        QString _dateTime = ToIsoText(DateTime);
        v("_dateTime", _dateTime);
        DateTime = ParseMoment(_dateTime).value_or(noMoment);
    }
};
