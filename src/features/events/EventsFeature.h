// The timed events, each with its leaderboard.
#pragma once

class Scope;

void RegisterEvents(Scope& root);
