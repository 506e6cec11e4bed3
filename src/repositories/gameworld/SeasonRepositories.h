// The club's place in the world: seasons, fixtures, leagues, cups and the live match.
#pragma once

class Scope;

void RegisterSeasonRepositories(Scope& root);
