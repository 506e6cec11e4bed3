#pragma once

class Scope;

void RegisterMarketScreens(Scope& root);
