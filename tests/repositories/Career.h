// A player with everything that the game knows and does, on a local server of his own.
#pragma once

#include "Repositories.h"
#include "SignedIn.h"
#include "clubs/ClubState.h"
#include "clubs/IClubRepository.h"
#include "players/PlayerState.h"
#include "user/UserState.h"

class Career : public SignedIn {
public:
    Career()
        : SignedIn([](Scope& s) {
              RegisterRepositories(s);
              s.Single<Localizer, ILocalizer>();
          }) {
        users.GetCurrentUser()->userId = User();
    }
    std::shared_ptr<ClubData> Found(const QString& name) {
        const auto badge = GameServices::Badge::CreateSimple("badge_default_1");
        return Wait(clubs.RegisterUserAndClub("Ada", name, User(), badge, {}, {}, {"", "#0f5943"}));
    }
    // What a new start of the game leaves: nothing but the account.
    void Restart() {
        Get<ClubState>().ResetData();
        Get<PlayerState>().ResetData();
        users.GetData().ClearAll();
    }

    Canvas canvas{scope};
    UserState& users = Get<UserState>();
    IClubRepository& clubs = Get<IClubRepository>();
};
