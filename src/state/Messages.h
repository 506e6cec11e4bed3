// One channel for each message that features send to each other.
#pragma once

class Scope;

void RegisterMessages(Scope& root);
