// The modals that any screen may open: a question, an error, a passing message, and the offer to buy what is missing.
#pragma once

class Scope;

void RegisterCommon(Scope& root);
