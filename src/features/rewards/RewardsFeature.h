// What the player earns by coming back.
#pragma once

class UIRegistry;

void RegisterRewards(UIRegistry& registry);
