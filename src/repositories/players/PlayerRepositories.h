// The players and their careers.
#pragma once

class Scope;

void RegisterPlayerRepositories(Scope& root);
