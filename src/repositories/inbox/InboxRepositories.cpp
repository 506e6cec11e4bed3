/*
 * Registers the inbox and the news feed in the given scope: the wording, both mappers, both
 * repositories under their interfaces, and the handler for live news.
 */
#include "inbox/InboxRepositories.h"

#include "inbox/AssistantManagerRepository.h"
#include "inbox/NewsFeedHandler.h"
#include "inbox/NewsFeedRepository.h"
#include "scope.h"

void RegisterInboxRepositories(Scope& root) {
    root.Single<AssistantManagerMessageSO>();
    root.Single<AssistantManagerDataMapper>();
    root.Single<AssistantManagerRepository, IAssistantManagerRepository>();
    root.Single<NewsFeedItemDataMapper>();
    root.Single<NewsFeedRepository, INewsFeedRepository>();
    root.Single<NewsFeedHandler>();
}
