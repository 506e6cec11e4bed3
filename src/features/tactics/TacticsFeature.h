#pragma once

class Scope;

void RegisterTactics(Scope& root);
