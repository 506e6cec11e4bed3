// A club as the game knows it: the player's own, an opponent's or a computer's.
#pragma once

#include "SeasonStatus.h"
#include "clubs/ClubSummary.h"
#include "clubs/Competitions.h"
#include "clubs/Squad.h"
#include "core/SerializableDateTime.h"
#include "fields.h"
#include "reactive_map.h"

// Average ratings of the squad.
struct Statistics {
    Reactive<float> TeamAverageRating, DefenseAverageRating, MidfieldAverageRating, ForwardAverageRating;

    FIELDS(TeamAverageRating, DefenseAverageRating, MidfieldAverageRating, ForwardAverageRating)
};

// The club's best days. The server sends nothing of it, so it stays at zero; its wins are ClubSummary's to tell.
struct Performance {
    enum class Form { W, L, D };

    int HighestTier = 0, HighestPosition = 0;
    std::vector<Form> Forms;
    int TotalWins = 0, TotalLosses = 0, TotalDraws = 0;

    FIELDS(HighestTier, HighestPosition, Forms, TotalWins, TotalLosses, TotalDraws)
};

// -1 stands for none.
struct ClubSponsorData {
    Reactive<int> SlotID = -1, SponsorID = -1, SeasonsRemaining = -1, SponsorDuration = -1;
    Reactive<Moment> CreatedAt = noMoment;

    bool HasSponsor() const { return SponsorID >= 0; }  // else the space stands empty

    FIELDS(SlotID, SponsorID, SeasonsRemaining, SponsorDuration, CreatedAt)
};

// What a club's ground is called until its manager names it.
QString AutomaticStadiumName(const QString& clubName);

struct ClubData {
    static constexpr int STARTING_LINEUP_INDEX = 10, SUBS_LINEUP_INDEX = 15;  // the last slot of each

    Reactive<bool> IsBot;
    Reactive<QString> ClubID;  // a player's club has his user id
    Reactive<QString> UserID;
    int Hash = 0;  // by which a bot gets its name and colours
    Reactive<QString> Name, ManagerName, StadiumName;
    Reactive<int> StadiumCapacity;
    Reactive<QString> Nationality;
    ReactiveSerialisableDictionary<std::shared_ptr<SerializableDateTime>, int> Fixtures;  // fixture ids by kick-off
    ::Statistics Statistics;
    ::Performance Performance;
    Reactive<QString> BadgeId, HomeKitId, AwayKitId;
    Reactive<std::shared_ptr<::Squad>> Squad;  // nothing until it is loaded
    ReactiveCollection<int> AllPlayers;        // player instance ids, line-up and reserves alike
    Reactive<Moment> CreatedAt = noMoment, UpdatedAt = noMoment;
    Competitions competitions;
    Reactive<int> LeagueClubId, GameworldId, SeasonId, SeasonNumber;
    Reactive<ServerTypes::SeasonStatus> SeasonStatus;
    Reactive<bool> EndOfSeasonModalFinished;
    ReactiveSerialisableDictionary<int, std::shared_ptr<ClubSponsorData>> ClubSponsors;  // by slot
    ::ClubSummary ClubSummary;
    ReactiveSerialisableDictionary<int, std::shared_ptr<::ClubSeasonSummary>> ClubSeasonSummary;  // by season number
    Moment lastLoaded = noMoment;

    // A club in the state counts as loaded.
    bool Loaded() const { return true; }
    bool NotLoaded() const { return false; }
    bool HasClubsSeasonEnded() const { return SeasonStatus == ServerTypes::SeasonStatus::Completed; }
    bool HasUserEndOfSeasonModalFinished() const { return EndOfSeasonModalFinished; }
    void SetUserEndOfSeasonModalFinished(bool finished) { EndOfSeasonModalFinished = finished; }
    bool HasCompetitions() const { return competitions.DomesticLeague.LeagueID > 0; }
    // A fixture that is there already keeps its kick-off.
    void AddFixture(int fixtureId, Moment kickOff);

    bool HasPlayer(int playerId) const { return AllPlayers.Contains(playerId); }
    void AddPlayer(int playerId) { AllPlayers.Add(playerId); }
    void ClearPlayers() { AllPlayers.Clear(); }
    // Only a reserve can go.
    void RemovePlayer(int playerId);

    void SetBadge(const QString& id) { BadgeId = id; }
    void SetHomeKit(const QString& id) { HomeKitId = id; }
    void SetAwayKit(const QString& id) { AwayKitId = id; }
    void SetName(const QString& name);  // the stadium too, unless it has a name of its own
    void SetStadiumName(const QString& name) { StadiumName = name; }

    std::vector<int> GetLineupPlayerIDs() const;
    std::vector<int> GetStartingPlayerIDs() const;  // by slot, like the substitutes
    std::vector<int> GetSubsPlayerIDs() const;
    std::vector<int> GetReservesPlayerIDs() const;
    void ClearValidationCache();
    bool IsLineupValid() const;

    // A club of its own with the same squad, looks and history, but without fixtures, competitions and sponsors.
    std::shared_ptr<ClubData> Copy() const;

    FIELDS(IsBot, ClubID, UserID, Hash, Name, ManagerName, StadiumName, StadiumCapacity, Nationality, Fixtures,
           Statistics, Performance, BadgeId, HomeKitId, AwayKitId, Squad, AllPlayers, CreatedAt, UpdatedAt,
           competitions, LeagueClubId, GameworldId, SeasonId, SeasonNumber, SeasonStatus, EndOfSeasonModalFinished,
           ClubSponsors, ClubSummary, ClubSeasonSummary, lastLoaded)
};
