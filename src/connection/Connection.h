// What the game needs to speak with its game server.
#pragma once

class Scope;

void RegisterConnection(Scope& root);
