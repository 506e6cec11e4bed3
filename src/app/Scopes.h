// Who gets which object, and for how long: one scope for the whole run, and one below it for each scene.
#pragma once

class Scope;

// The data folder, the main loop, the server's address and its host are the caller's.
void RegisterGame(Scope& root);
// Once the window's containers are there.
void AddScenes(Scope& root);

void InitialSceneLifetimeScope(Scope& scope);
void NewUserLifetimeScope(Scope& scope);
void GameLifetimeScope(Scope& scope);
void MatchLifetimeScope(Scope& scope);
