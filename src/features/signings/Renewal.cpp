#include "Renewal.h"

using namespace std::chrono_literals;

static constexpr auto renewalPause = 10s;  // before a list that should be new is asked for again

Task<> FollowRenewal(Renewal list) {
    struct Rest {  // once nobody looks at it any more
        CountdownTimer& timer;
        ~Rest() { timer.Pause(); }
    } const rest{list.timer};
    Moment next{};
    while (true) {
        const Moment end = list.end(), now = list.clock.Now();
        if (end > now) {
            list.timer.StartCountdown(end);
        } else if (now >= next) {
            next = now + renewalPause;
            co_await list.fetching.Run();
            continue;
        }
        co_await list.loop.Delay(1s);
    }
}
