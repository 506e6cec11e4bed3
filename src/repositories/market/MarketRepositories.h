// Auctions, players at a fixed price, the spotlight and the scouts.
#pragma once

class Scope;

void RegisterMarketRepositories(Scope& root);
