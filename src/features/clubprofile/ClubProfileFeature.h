// Any club of the game world on its own page: what it wears, who runs it, how it has done, who plays for it.
#pragma once

class UIRegistry;

void RegisterClubProfile(UIRegistry& registry);
