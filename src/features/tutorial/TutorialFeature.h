// The tour for newcomers.
#pragma once

class Scope;

void RegisterTutorial(Scope& root);
// It leads through the game's own scene.
void RegisterTutorialOfGame(Scope& game);
