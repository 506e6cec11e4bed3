// The player's objectives.
#pragma once

class Scope;

void RegisterObjectivesRepositories(Scope& root);
