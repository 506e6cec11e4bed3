// The live match on its screen, and its highlights afterwards.
#pragma once

class Scope;

void RegisterLive(Scope& root);
// What lasts as long as a match.
void RegisterLiveOfMatch(Scope& match);
