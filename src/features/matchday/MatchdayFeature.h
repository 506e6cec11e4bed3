// Before and after a match: preparation, preview and report, and the calendar of the season.
#pragma once

class Scope;

void RegisterMatchday(Scope& root);
void RegisterMatchdayOfGame(Scope& game);
