// What the server tells players of its own accord.
#pragma once

#include "calls/Calls.h"

void AddNotifications(Calls& calls);

// Kept for the player's inbox, and told at once to who is connected. A subject that is the key of a text is told in his
// language.
void Notify(World& world, const QString& user, int code, const QString& subject, const json::value& content);
// What a phone shows while the game is closed. On one machine the world is closed with it: the latest that waits is
// told when the game is there again.
void PushToPhone(World& world, const QString& user, const Wire::Push& push, bool waits);
// A word in a stream, for every web socket that listens to the channel. It isn't kept.
void Stream(World& world, const QString& channel, int mode, const json::value& state);
