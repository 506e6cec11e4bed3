#pragma once

class Scope;

void RegisterSeasonEnd(Scope& root);
