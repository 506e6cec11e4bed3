// Players and clubs as every screen shows them, and what their managers do with them on their cards.
#pragma once

class Scope;

void RegisterCards(Scope& root);
