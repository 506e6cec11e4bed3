// A player with a club in the football world of a local server.
#pragma once

#include "SignedIn.h"
#include "clubs/ClubService.h"
#include "fixtures/FixtureService.h"
#include "leagues/GameWorldService.h"
#include "leagues/LeagueService.h"
#include "players/PlayerService.h"

class Manager : public SignedIn {
public:
    // Waits for the answer, so a refusal comes out as an exception and the club exists on return.
    ServerTypes::Club Found(const QString& name) {
        const auto badge = GameServices::Badge::CreateSimple("badge_default_1");
        return Wait(clubs.Register(User(), name, badge, {}, {}, {"The Quay", "#0f5943"})).value();
    }
    // True only for a refusal of the given type or one derived from it. A call that succeeds gives
    // false, and other exceptions pass through to the test.
    template <class Refusal, class T> bool IsRefused(Task<T> call) {
        try {
            Wait(std::move(call));
        } catch (const Refusal&) {
            return true;
        }
        return false;
    }

    // Bound after the SignedIn base is built, which Get needs.
    IClubService& clubs = Get<IClubService>();
    IGameWorldService& world = Get<IGameWorldService>();
    ILeagueService& leagues = Get<ILeagueService>();
    IFixtureService& fixtures = Get<IFixtureService>();
    IPlayerService& players = Get<IPlayerService>();
};
