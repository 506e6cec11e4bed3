// What all pages of the training have in common: who is there, what puts a player right, and when it goes on.
#pragma once

#include "Looks.h"
#include "Navigator.h"
#include "facilities/FacilitiesRepository.h"
#include "monetisation/MonetisationService.h"
#include "players/IPlayerRepository.h"
#include "training/ITrainingRepository.h"
#include "training/TrainingState.h"
#include "user/UserState.h"

class TrainingGround : public TaskOwner {
public:
    using Players = std::vector<std::shared_ptr<Player>>;

    TrainingGround(ITrainingRepository& trainings, const TrainingState& state,
                   IFacilitiesRepository& facilityRepository, const FacilitiesState& facilities,
                   IPlayerRepository& playerRepository, const PlayerState& players, ClubState& clubs,
                   const UserState& user, const IMonetisationService& monetisation, Navigator& navigator,
                   ILocalizer& texts, MainLoop& loop, const Clock& clock)
        : trainings(trainings),
          state(state),
          facilityRepository(facilityRepository),
          facilities(facilities),
          playerRepository(playerRepository),
          players(players),
          clubs(clubs),
          user(user),
          monetisation(monetisation),
          navigator(navigator),
          texts(texts),
          loop(loop),
          clock(clock) {}

    // The player's own, as the game knows them. Bindings follow.
    Players Squad() const;
    Players Lineup() const { return Known(clubs.GetLineupPlayerIDs(user.GetUserId())); }
    std::shared_ptr<Player> Find(int playerId) const;
    // A report goes on showing whoever has left the club since.
    bool Has(const Player& player) const;

    // How many boosts heal him, or make him fully fit. Who comes away injured has his price once the server has told
    // until when.
    int BoostsFor(const Player& player) const;
    Task<> Boost(std::shared_ptr<Player> player);
    Task<> AskForPlayers();  // who have rested since

    // For as long as a page shows when it goes on, so in the bag of its showing: asks what may still be trained, and
    // again when a new day begins or another place is built.
    Task<> FollowTheDay();
    Task<> AskForTheDay();
    bool KnowsTheDay() const { return Reset() > FromUnixSeconds(0); }
    // "Again in 9 h"; empty while they may train.
    QString TeamAgain() const { return Again(state.GetData().TrainingData.HasTrainedTeam); }
    QString PlayersAgain() const { return Again(state.GetData().TrainingData.HasTrainedIndividual); }

    // The level that gives single players their places, and where it is built.
    int Capacity() const;
    void OpenFacilities() const;
    // The levels of the club's grounds for attack, midfield and defence: "3:1:2".
    Task<QString> Levels();

    // Why they didn't train. The server's words are read only where the game has none in the player's language.
    QString Reason(const std::exception& failure) const;
    Task<> TellFailure(QString reason, QString again);

    void Say(const QString& text) const;
    void SayKey(const char* key) const { Say(texts.LocalizeAsync(key)); }

private:
    Players Known(const std::vector<int>& ids) const;
    std::shared_ptr<SubFacility> Places() const;
    bool ArePlacesDue() const;
    Moment Reset() const { return FromUnixSeconds(state.GetData().TrainingData.NextResetTimestamp); }
    QString Again(bool hasTrained) const;

    ITrainingRepository& trainings;
    const TrainingState& state;
    IFacilitiesRepository& facilityRepository;
    const FacilitiesState& facilities;
    IPlayerRepository& playerRepository;
    const PlayerState& players;
    ClubState& clubs;
    const UserState& user;
    const IMonetisationService& monetisation;
    Navigator& navigator;
    ILocalizer& texts;
    MainLoop& loop;
    const Clock& clock;
    Reactive<Moment> now = noMoment;
};
