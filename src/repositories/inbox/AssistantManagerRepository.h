// Fills the assistant manager's inbox with what the server has kept for the player.
#pragma once

#include "inbox/AssistantManagerDataMapper.h"
#include "inbox/AssistantManagerService.h"
#include "inbox/IAssistantManagerRepository.h"
#include "inbox/SeenMessages.h"
#include "one_at_a_time.h"

class AssistantManagerRepository : public IAssistantManagerRepository, public TaskOwner {
public:
    AssistantManagerRepository(IAssistantManagerService& service, AssistantManagerState& state,
                               AssistantManagerDataMapper& mapper, Preferences& preferences, const UserState& user)
        : service(service), state(state), mapper(mapper), preferences(preferences), user(user) {}

    Task<> Get() override;
    // Before the first successful load there is nothing to add to, so it does a full Get.
    // Afterwards it loads without a reset: messages and running constructions stay, but an earlier
    // load still waiting for the server is overtaken.
    Task<> CatchUp() override { return state.GetData().initialised ? Load(loads.Next()) : Get(); }
    // Covers messages under construction, not the request itself: while Get still waits for the
    // server the bag is empty and this is false.
    bool IsAwaitingMessages() const override { return !constructions.IsEmpty(); }

private:
    Task<> Load(Turns::Turn load);

    IAssistantManagerService& service;
    AssistantManagerState& state;
    AssistantManagerDataMapper& mapper;
    Preferences& preferences;
    const UserState& user;
    // Has to be kept for as long as the reading position is to be saved; each Get replaces it.
    Subscription remembering;
    Turns loads;
    TaskBag constructions;  // of the latest load
};
