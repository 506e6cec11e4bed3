// The assistant manager's inbox and the news feed.
#pragma once

class Scope;

void RegisterInboxRepositories(Scope& root);
