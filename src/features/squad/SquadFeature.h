// The squad's table, its screen and its filters.
#pragma once

class Scope;

void RegisterSquad(Scope& root);
