// The two sources of the tactics editor: the tactics that the club takes into its next matches, and those of the match
// that is being played.
#pragma once

#include "ITacticsHandler.h"
#include "Navigator.h"
#include "clubs/IClubRepository.h"
#include "match/IMatchRepository.h"
#include "messages/ScreenMessages.h"
#include "objectives/IObjectivesRepository.h"
#include "players/IPlayerRepository.h"
#include "players/PlayerState.h"
#include "user/UserState.h"

// What both share: they tell the player of errors in a toast.
class TacticsBackEnd : public ITacticsHandler, public TaskOwner {
public:
    void OnError(const QString& message) override;

protected:
    TacticsBackEnd(Navigator& navigator, ILocalizer& texts, const UserState& user)
        : navigator(navigator), texts(texts), user(user) {}
    bool TellIfInvalid(bool isValid, const QString& reason);

    Navigator& navigator;
    ILocalizer& texts;
    const UserState& user;
};

// Each reads a squad of its own form, whose rules its repository knows.
template <class Repository, class SquadRecord> class TacticsOf : public TacticsBackEnd {
public:
    const Roles& GetRoles() const override { return GetSquad().Roles; }
    QString GetFormation() const override { return GetSquad().Formation; }
    ServerTypes::Tactics GetInstructions() const override { return GetSquad().Tactics; }

    bool CheckPositionsCanSwap(QString& failureReason, int playerAID, int playerBID, TacticsUsage playerATacticsArea,
                               TacticsUsage playerBTacticsArea, bool playerASubbedOff, bool playerBSubbedOff,
                               bool playerASentOff, bool playerBSentOff) override {
        return repository.PositionsCanSwap(failureReason, user.GetUserId(), playerAID, playerBID, playerATacticsArea,
                                           playerBTacticsArea, playerASubbedOff, playerBSubbedOff, playerASentOff,
                                           playerBSentOff);
    }

protected:
    TacticsOf(Navigator& navigator, ILocalizer& texts, const UserState& user, Repository& repository)
        : TacticsBackEnd(navigator, texts, user), repository(repository) {}
    virtual const SquadRecord& GetSquad() const = 0;

    Repository& repository;
};

class GameTacticsHandler : public TacticsOf<IClubRepository, Squad> {
public:
    GameTacticsHandler(Navigator& navigator, ILocalizer& texts, const UserState& user, IClubRepository& repository,
                       const ClubState& clubs, const PlayerState& players, IObjectivesRepository& objectives,
                       const Broker<ForceTutorialNextStep>& nextStep, const Clock& clock)
        : TacticsOf(navigator, texts, user, repository),
          clubs(clubs),
          players(players),
          objectives(objectives),
          nextStep(nextStep),
          clock(clock) {}

    Task<Players> PopulatePlayers() override;
    std::vector<int> GetLineUp() const override;

    Task<> OnLineUpChange(int LineupOutIndex, int playerOutId, int lineupInIndex, int playerInId) override;
    Task<> OnRoleChange(TacticsInstructionRole role, int playerId) override;
    Task<> OnInstructionsChange(TacticsInstructionType type, QString instruction) override;
    Task<> OnFormationChange(int formationID) override;

    void ForceTutorial() override { nextStep.Publish({}); }
    void OnPlayerCardPressed(int playerId) override;
    bool ValidateLineup() override;

private:
    const Squad& GetSquad() const override;  // an empty one until it is loaded
    void CheckNotSaving() const;

    const ClubState& clubs;
    const PlayerState& players;
    IObjectivesRepository& objectives;
    const Broker<ForceTutorialNextStep>& nextStep;
    const Clock& clock;
};

// The players carry the marks of the match: cards, injuries and substitutions follow the man, not his place.
class MatchTacticsHandler : public TacticsOf<IMatchRepository, MatchSquad> {
public:
    MatchTacticsHandler(Navigator& navigator, ILocalizer& texts, const UserState& user, IMatchRepository& repository,
                        MatchState& match, IPlayerRepository& players, const IClubRepository& clubs,
                        IObjectivesRepository& objectives, MainLoop& loop, const Clock& clock);

    Task<Players> PopulatePlayers() override;
    std::vector<int> GetLineUp() const override;

    // A task ends when the server has answered. The repository tells the player of a refusal and takes the change back.
    Task<> OnLineUpChange(int LineupOutIndex, int playerOutId, int lineupInIndex, int playerInId) override;
    Task<> OnRoleChange(TacticsInstructionRole role, int playerId) override;
    Task<> OnInstructionsChange(TacticsInstructionType type, QString instruction) override;
    Task<> OnFormationChange(int formationID) override;

    bool ValidateLineup() override;

    // Changes of place made on this phone in the match that is played now.
    struct Substitution {
        int lineupIndexOff, lineupIndexOn;
        int playerOff, playerOn;
        int events = 0;  // how many the match had had until then
        bool IsFromBench() const {
            return lineupIndexOff <= ClubData::STARTING_LINEUP_INDEX && lineupIndexOn > ClubData::STARTING_LINEUP_INDEX;
        }
    };
    const std::vector<Substitution>& GetSubstitutionsList();

private:
    bool IsHome() const { return match.HomeTeam.clubUid == user.GetUserId(); }
    const MatchSquad& GetSquad() const override { return (IsHome() ? match.HomeTeam : match.AwayTeam).squad; }
    std::shared_ptr<TacticsHandlerPlayer> Find(int playerId) const;
    void Mark(const ServerTypes::Matchevent& event, int number);
    void TriggerSubstitutionInUI(int playerOff, int playerOn);
    Task<std::shared_ptr<TacticsHandlerPlayer>> Describe(std::shared_ptr<MatchLineupPlayer> entry);
    Answer<> Answered();

    MatchStateData& match;
    IPlayerRepository& players;
    const IClubRepository& clubs;
    IObjectivesRepository& objectives;
    MainLoop& loop;
    const Clock& clock;
    Players handlerPlayers;
    std::vector<Substitution> substitutionsCompleted;
    QString thisMatch;
    Subscriptions events, conditions;
};
