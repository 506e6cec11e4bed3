// What there is to do today, this week and this season, and what it pays.
#pragma once

class UIRegistry;

void RegisterObjectives(UIRegistry& registry);
