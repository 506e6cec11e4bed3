// What a returned connection and a tapped notification ask of the player's club.
#pragma once

#include "IClubActions.h"
#include "Navigator.h"
#include "clubs/ClubService.h"
#include "clubs/ClubState.h"
#include "fixtures/FixtureState.h"
#include "user/UserState.h"

class ClubActions : public IClubActions, public TaskOwner {
public:
    ClubActions(IClubService& service, ClubState& clubs, FixtureState& fixtures, const UserState& user,
                Navigator& navigator, ILocalizer& texts)
        : service(service), clubs(clubs), fixtures(fixtures), user(user), navigator(navigator), texts(texts) {}

    Task<> ReloadUsersClub() override;
    Task<QString> LoadClubName(QString clubId) override;
    std::optional<int> NextFixture() override;
    // There is no match to watch yet: the player is told so.
    Task<bool> JoinMatch(int fixtureId) override;

private:
    IClubService& service;
    ClubState& clubs;
    FixtureState& fixtures;
    const UserState& user;
    Navigator& navigator;
    ILocalizer& texts;
};
