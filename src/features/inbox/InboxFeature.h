// The assistant manager: what she writes, her inbox, and her notes that look in over any page.
#pragma once

class Scope;
class UIRegistry;

void RegisterInbox(UIRegistry& registry);
// She writes while the game's own scene is open, not during a live match.
void RegisterInboxOfGame(Scope& game);
