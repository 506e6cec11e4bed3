// What stands around every screen of the game's scene: the top bar, the main screens' tabs and the left menu.
#pragma once

class Scope;

void RegisterFrame(Scope& scene);
