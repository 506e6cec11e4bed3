// One service for each feature of the game server.
#pragma once

class Scope;

void RegisterServices(Scope& root);
