// Sessions: who holds a valid token is let in as its user. The store knows only what the tokens' hashes are.
#pragma once

#include "Wire.h"
#include "calls/Calls.h"

void AddSessions(Calls& calls);

Wire::Session StartSession(World& world, const QString& user);
// The user's id; refuses with 401 what is unknown or over.
QString WhoseSession(World& world, const QByteArray& token);
// Who hasn't called for two of the world's days.
bool IsAway(World& world, const QString& user);
// Ends them before their time. Refresh tokens live on.
void EndSessions(World& world);
