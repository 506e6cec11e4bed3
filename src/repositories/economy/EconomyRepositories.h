// The shop, the wallet and what the player owns.
#pragma once

class Scope;

void RegisterEconomyRepositories(Scope& root);
