// The squad's table, its screen and its filters.
#pragma once

class UIRegistry;

void RegisterSquad(UIRegistry& registry);
