#pragma once

class Scope;

void RegisterEvents(Scope& root);
