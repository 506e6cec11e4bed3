// The yearbook of the club's season.
#pragma once

class Scope;

void RegisterSeasonEnd(Scope& root);
