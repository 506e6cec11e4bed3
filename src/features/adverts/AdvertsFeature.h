// The adverts of our own, and the panel that they are shown in.
#pragma once

class Scope;

void RegisterAdverts(Scope& root);
