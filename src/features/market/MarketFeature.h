// The transfer market between managers: its notice board, the auctions, and who came and went.
#pragma once

class Scope;

void RegisterMarketScreens(Scope& root);
