// Everything about one player, from any screen: how he is, what he can do, and whom he plays for next.
#pragma once

class Scope;

void RegisterProfile(Scope& root);
