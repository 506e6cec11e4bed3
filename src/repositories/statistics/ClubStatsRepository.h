#pragma once

#include "clubs/ClubState.h"
#include "statistics/ClubStatsService.h"
#include "statistics/IClubStatsRepository.h"

class ClubStatsDataMapper {
public:
    explicit ClubStatsDataMapper(ClubState& clubs) : clubs(clubs) {}
    // The club's summary with the figures filled in; nothing for an unknown club. Fails without figures.
    ClubSummary* Populate(const std::optional<ServerTypes::ManagerStats>& from, const QString& clubId);

private:
    ClubState& clubs;
};

class ClubStatsRepository : public IClubStatsRepository, public TaskOwner {
public:
    ClubStatsRepository(IClubStatsService& service, ClubState& clubs) : service(service), mapper(clubs) {}
    Task<> GetManagerStats(QString id) override { mapper.Populate(co_await service.GetManagerStats(id), id); }

private:
    IClubStatsService& service;
    ClubStatsDataMapper mapper;
};
