// Sessions: who holds a valid token is let in as its user. The store knows only what the tokens' hashes are.
#pragma once

#include "Calls.h"
#include "Wire.h"

void AddSessions(Calls& calls);

Wire::Session StartSession(World& world, const QString& user);
// The user's id; refuses with 401 what is unknown or over.
QString WhoseSession(World& world, const QByteArray& token);
// Who has neither signed in nor renewed a session for two of them.
bool IsAway(World& world, const QString& user);
// Ends them before their time. Refresh tokens live on.
void EndSessions(World& world);
