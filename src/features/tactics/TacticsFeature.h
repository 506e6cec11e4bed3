// The tactics editor, for the club's next matches and for the one that is being played.
#pragma once

class Scope;

void RegisterTactics(Scope& root);
