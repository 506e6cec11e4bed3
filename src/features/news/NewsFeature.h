// What happens in the league, as the papers have it.
#pragma once

class UIRegistry;

void RegisterNews(UIRegistry& registry);
