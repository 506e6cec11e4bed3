// The wizard in which a new manager founds a club.
#pragma once

class Scope;

void RegisterFounding(Scope& root);
