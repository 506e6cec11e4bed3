// The player's switches and language, his data and account, and the ways to write to those who make the game.
#pragma once

class Scope;

void RegisterSettings(Scope& root);
