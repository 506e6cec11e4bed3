// A list that the server renews for everybody at once.
#pragma once

#include "CountdownTimer.h"
#include "Fetching.h"

// Counts down to the next list and fetches it when it is due. For as long as a page shows the list, so in the bag of
// its showing.
struct Renewal {
    MainLoop& loop;
    const Clock& clock;
    CountdownTimer& timer;
    Fetching& fetching;
    std::function<Moment()> end;
};
Task<> FollowRenewal(Renewal list);
