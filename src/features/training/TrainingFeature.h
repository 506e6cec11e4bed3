// The club's training: the whole team at once, and single players with drills of their own.
#pragma once

class Scope;

void RegisterTraining(Scope& root);
