// Fills the assistant manager's inbox with what the server has kept for the player.
#pragma once

#include "inbox/AssistantManagerDataMapper.h"
#include "inbox/AssistantManagerService.h"
#include "inbox/IAssistantManagerRepository.h"
#include "one_at_a_time.h"

class AssistantManagerRepository : public IAssistantManagerRepository, public TaskOwner {
public:
    AssistantManagerRepository(IAssistantManagerService& service, AssistantManagerState& state,
                               AssistantManagerDataMapper& mapper)
        : service(service), state(state), mapper(mapper) {}

    Task<> Get() override;

private:
    IAssistantManagerService& service;
    AssistantManagerState& state;
    AssistantManagerDataMapper& mapper;
    Turns loads;
    TaskBag constructions;  // of the latest load
};
