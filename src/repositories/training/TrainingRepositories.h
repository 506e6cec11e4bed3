// The training of the team, and of single players.
#pragma once

class Scope;

void RegisterTrainingRepositories(Scope& root);
