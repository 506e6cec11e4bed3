// Who plays: accounts with their names, the devices and platform players that may sign in to them, and their cosmetics.
#pragma once

#include "calls/Calls.h"

void AddAccounts(Calls& calls);

// A new account with all that belongs to it from the start. Gives its id, which is also its club's.
QString NewUser(World& world, const QString& username = {});
