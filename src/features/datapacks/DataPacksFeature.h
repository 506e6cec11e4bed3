// The modals in which players choose and share data packs.
#pragma once

class Scope;

void RegisterDataPacks(Scope& root);
