/*
 * Loads the kept notifications and hands them to the mapper, which builds the messages in tasks of
 * its own. Get starts from an empty inbox, and Load does the request for both Get and CatchUp.
 */
#include "inbox/AssistantManagerRepository.h"

#include "log.h"

Task<> AssistantManagerRepository::Get() {
    // Taken before the reset, so that an older load still waiting for its answer finds itself
    // overtaken and adds nothing to the new inbox.
    const auto load = loads.Next();
    constructions.Clear();
    state.ResetData();
    remembering = RememberSeen(state.GetData(), preferences, "InboxSeenUntil", user);
    return Load(load);
}

Task<> AssistantManagerRepository::Load(Turns::Turn load) {
    Wire::Notifications kept;
    try {
        kept = co_await service.GetExistingNotifications();
    } catch (const std::exception& failure) {
        Log.Error(QString("The inbox can't be loaded: %1").arg(failure.what()));
        throw;
    }
    if (!load.IsLatest()) co_return;
    if (kept.List.size() > GWDConstants::MaxMessagesCap) kept.List.resize(GWDConstants::MaxMessagesCap);
    for (const auto& n : kept.List)
        mapper.Populate({n.Code, n.Content, n.CreateTime, n.Id, n.Persistent, n.SenderId, n.Subject})
            .Detach(constructions);
    // Set once the messages are under way, not when they are complete.
    state.GetData().initialised = true;
}
