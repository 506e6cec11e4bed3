// The clubs with their squads, names and looks.
#pragma once

class Scope;

void RegisterClubRepositories(Scope& root);
