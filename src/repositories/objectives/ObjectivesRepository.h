#pragma once

#include "objectives/IObjectivesRepository.h"
#include "objectives/ObjectivesService.h"

class ObjectivesRepository : public IObjectivesRepository {
public:
    explicit ObjectivesRepository(IObjectivesService& service) : service(service) {}
    Task<> UpdateObjective(QString id) override { return service.UpdateObjective(id, 1); }
    Task<> UpdateSubObjective(QString objectiveId, QString subId) override {
        return service.UpdateSubObjective(objectiveId, subId, 1);
    }

private:
    IObjectivesService& service;
};
