// All states of the game, and the messages and settings that go with them.
#pragma once

class Scope;

void RegisterState(Scope& root);
