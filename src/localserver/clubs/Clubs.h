// The clubs: those that people manage have their manager's id, all others ids of their own.
#pragma once

#include "calls/Calls.h"

void AddClubs(Calls& calls);

// By which the tables know a club. Refuses with 404 what is no club.
int ClubNumber(World& world, const QString& id);
std::optional<int> FindClub(World& world, const QString& id);
QString ClubId(World& world, int number);
int OwnClub(Call& call);  // refuses with 404 who has none
// The club of this id, if it is the caller's; else a refusal.
int OwnClub(Call& call, const QString& id);

// What a manager calls the club, as it is kept; refuses what is no name.
QString CheckedClubName(const QString& given);

// Who plays the game and manages the club; empty for the clubs of the computer.
QString ManagerOf(World& world, int club);

// A club without a manager.
int AddClub(World& world, const QString& id);
// The club goes on without its manager, under the same id: other games know it by that.
void LeaveClub(World& world, const QString& manager);
