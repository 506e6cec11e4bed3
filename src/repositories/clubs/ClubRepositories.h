#pragma once

class Scope;

void RegisterClubRepositories(Scope& root);
