// The deals with the club's sponsors. No server knows of them: this device remembers them for each club, and ends those
// whose days are over.
#pragma once

#include "clubs/ClubState.h"
#include "main_loop.h"
#include "preferences.h"
#include "progress/SponsorState.h"
#include "user/UserState.h"

class SignedSponsors : public TaskOwner {
public:
    SignedSponsors(Preferences& preferences, const UserState& user, ClubState& clubs, const SponsorState& sponsors,
                   MainLoop& loop, const Clock& clock)
        : preferences(preferences), user(user), clubs(clubs), sponsors(sponsors), loop(loop), clock(clock) {}

    void Start() { Follow().Detach(); }
    void Dispose() {
        writing.reset();
        StopTasks();
    }

private:
    Task<> Follow();
    void Remember(std::shared_ptr<ClubData> own);
    void EndWhatIsOver();

    Preferences& preferences;
    const UserState& user;
    ClubState& clubs;
    const SponsorState& sponsors;
    MainLoop& loop;
    const Clock& clock;
    std::shared_ptr<ClubData> club;
    Reactive<QString> deals;  // of this club, as they are kept
    Subscription writing;
};
