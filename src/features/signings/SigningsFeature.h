// Players whom a club signs at a fixed price: from the buy-now list, out of the spotlight, and through its scouts.
#pragma once

class Scope;

void RegisterSignings(Scope& root);
