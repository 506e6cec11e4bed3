// The club's own pages: what waits today, the club at a glance, and its money.
#pragma once

class UIRegistry;

void RegisterHome(UIRegistry& registry);
