// The modals that every feature opens: to confirm, for an error, for a lack of money, and short messages.
#pragma once

class Scope;

void RegisterCommonModals(Scope& root);
