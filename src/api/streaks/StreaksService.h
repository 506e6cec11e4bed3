// What the player does day after day, and what it pays.
#pragma once

#include "MetaGameSystems.h"

class IStreaksService {
public:
    virtual ~IStreaksService() = default;

    // Raised whenever the underlying system reports a change, so listeners also hear of changes
    // that were not made through this service.
    Events<IStreaksSystem&> streaksSystemChanged;

    virtual Task<std::optional<MetaGame::Streak>> GetStreak(QString id) = 0;
    virtual Task<> ClaimStreak(QString id) = 0;
    virtual Task<> ResetStreak(QString id) = 0;
    virtual Task<> UpdateStreak(QString id) = 0;  // by one
};

class StreaksService : public IStreaksService, public TaskOwner {
public:
    explicit StreaksService(IStreaksSystem& streaks);
    Task<std::optional<MetaGame::Streak>> GetStreak(QString id) override;
    Task<> ClaimStreak(QString id) override;
    Task<> ResetStreak(QString id) override;
    Task<> UpdateStreak(QString id) override;

private:
    // Not owned: the system must outlive this service.
    IStreaksSystem& streaks;
    // Its handler captures this and raises the base's event. Being the last member, it is
    // destroyed first, while that event still exists.
    Subscription changes;
};
