// The root scope: every object that lives as long as the game.
#pragma once

class Scope;

// The data folder, the main loop and the server's address are the caller's.
void RegisterGame(Scope& root);
