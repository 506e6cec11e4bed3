// The club's facilities: what they give, and their upgrades.
#pragma once

class UIRegistry;

void RegisterFacilities(UIRegistry& registry);
