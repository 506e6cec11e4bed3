// What fills the states from the server and sends the player's decisions.
#pragma once

class Scope;

void RegisterRepositories(Scope& root);
