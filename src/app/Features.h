// All features, each with its screens, modals and tabs.
#pragma once

class Scope;

void RegisterFeatures(Scope& root);
