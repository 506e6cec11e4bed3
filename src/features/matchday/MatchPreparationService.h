// What keeps the player's line-up from being ready for its next match, and the boosts that put it right.
#pragma once

#include "IMatchPreparationService.h"
#include "clubs/ClubState.h"
#include "economy/Paying.h"
#include "enum_names.h"
#include "localizer.h"
#include "monetisation/MonetisationService.h"
#include "players/IPlayerRepository.h"
#include "players/PlayerState.h"
#include "user/UserState.h"

NAMED_ENUM(MatchPreparationTaskType, int, Formation, Injuries, Suspensions, Morale, MatchFitness);

// One check of the line-up, substitutes included. Its rules are in the service.
struct MatchPreparationTask {
    struct Rules;
    const Rules& rules;
    const MatchPreparationTaskType type;
    const GWDConstants::CurrencyType currency;  // of the boosts that repair it
    Reactive<bool> busy{false};
};

// Bindings that ask about a task follow the line-up and its players.
class MatchPreparationService : public IMatchPreparationService, public TaskOwner {
public:
    MatchPreparationService(ClubState& clubs, const PlayerState& players, const UserState& user,
                            IPlayerRepository& repository, const IMonetisationService& monetisation, PackOffers& offers,
                            ILocalizer& texts)
        : clubs(clubs),
          players(players),
          user(user),
          repository(repository),
          monetisation(monetisation),
          offers(offers),
          texts(texts) {}

    // Once the club and its players are known.
    void CreateMatchPreparationTasks();
    const std::vector<std::shared_ptr<MatchPreparationTask>>& Tasks() const { return tasks.value(); }

    std::vector<std::shared_ptr<Player>> Concerned(const MatchPreparationTask& task) const;
    QString Description(const MatchPreparationTask& task) const;
    int Cost(const MatchPreparationTask& task) const;
    // How much of the line-up is affected, or how fit it is; from 0 to 1.
    double Progress(const MatchPreparationTask& task) const;
    // False when the server refused. Whoever has too few boosts is offered more first.
    Task<bool> Repair(std::shared_ptr<MatchPreparationTask> task);

    // The share of checks that are passed. Whoever listens hears of every change.
    float PreparationLevel() const;
    float CalculatePreparationLevel() override;
    QString GetPreparationLevelLabel(float level) override;

private:
    std::vector<int> Lineup() const { return clubs.GetLineupPlayerIDs(user.GetUserId()); }

    ClubState& clubs;
    const PlayerState& players;
    const UserState& user;
    IPlayerRepository& repository;
    const IMonetisationService& monetisation;
    PackOffers& offers;
    ILocalizer& texts;
    Reactive<std::vector<std::shared_ptr<MatchPreparationTask>>> tasks;
    float preparationLevel = 0;  // that was told last
    Reactive<float> currentLevel;
    Subscription following;
};
