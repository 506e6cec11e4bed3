// What the club can buy, and the season pass.
#pragma once

class Scope;

void RegisterShop(Scope& root);
