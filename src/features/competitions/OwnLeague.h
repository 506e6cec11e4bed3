// The league of the player's club, told the same way on every page. Bindings follow it.
#pragma once

#include "clubs/ClubState.h"
#include "fixtures/FixtureState.h"
#include "leagues/LeagueState.h"
#include "localizer.h"
#include "user/UserState.h"

class OwnLeague {
public:
    OwnLeague(const UserState& user, ClubState& clubs, LeagueState& leagues, const FixtureState& fixtures,
              ILocalizer& texts)
        : user(user), clubs(clubs), leagues(leagues), fixtures(fixtures), texts(texts) {}

    std::shared_ptr<ClubData> Club() const { return clubs.GetClubByID(user.GetUserId()); }
    int Id() const;        // 0 while the club plays in none
    int Division() const;  // 1 at the top
    std::vector<std::shared_ptr<LeagueStandingData>> Table() const;
    std::shared_ptr<LeagueStandingData> Standing() const;  // of the club; nothing until the table is there
    int Matches() const;                                   // that each club plays in a season
    QString PlayedText() const;                            // "14 of 15 played"
    QString DivisionText(int division) const { return texts.LocalizeAsync(titleKey, "leagueNumber", division); }

    // The divisions with their prizes, and what holds in all of them. Nobody sends them: the first who asks has them
    // drawn up.
    const DivisionMetaData& Pyramid();

    // Whether the match has ended with which the table changes next. None is left after the season.
    std::function<bool()> NextResult() const;

private:
    static constexpr auto titleKey = "competition-overview-league-title";

    const UserState& user;
    ClubState& clubs;
    LeagueState& leagues;
    const FixtureState& fixtures;
    ILocalizer& texts;
};
