// The season pass, the daily logins and the leaderboards of the events.
#pragma once

class Scope;

void RegisterProgressRepositories(Scope& root);
