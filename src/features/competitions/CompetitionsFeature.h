#pragma once

class Scope;

void RegisterCompetitions(Scope& root);
