// Where the club plays: the hub of its competitions, its league, and all divisions.
#pragma once

class Scope;

void RegisterCompetitions(Scope& root);
