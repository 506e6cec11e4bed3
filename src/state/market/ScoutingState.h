// The latest scouting report, and the time until which it stands and no new search may start.
#pragma once

#include "core/BaseState.h"
#include "fields.h"

struct ScoutingResult {
    Reactive<QString> ListingID;
    Reactive<int> PlayerDataID;  // by which the data pack names and pictures him
    Reactive<int> InceptionType;
    Reactive<QString> Nationality;
    Reactive<float> Rating, Potential;
    Reactive<int> Position;  // PlayerPosition flags
    Reactive<int> Age, Value;
    Reactive<bool> Purchased;
    Reactive<qint64> PurchasePriceCredits, PurchasePriceCash;

    FIELDS(ListingID, PlayerDataID, InceptionType, Nationality, Rating, Potential, Position, Age, Value, Purchased,
           PurchasePriceCredits, PurchasePriceCash)
};

struct ScoutingStateData : BaseData {
    ReactiveSerialisableCollection<std::shared_ptr<ScoutingResult>> ScoutingResults;  // in the report's order
    ReactiveDictionary<QString, std::shared_ptr<ScoutingResult>> ScoutingDictionary;  // by listing id
    Reactive<Moment> CoolDownTime = noMoment;
    Reactive<bool> CanScout = true, HasScoutedPlayers = false;

    FIELDS(Saving, ScoutingResults, ScoutingDictionary, CoolDownTime, CanScout, HasScoutedPlayers)
};

class ScoutingState : public State<ScoutingStateData> {
public:
    using Results = std::vector<std::shared_ptr<ScoutingResult>>;

    explicit ScoutingState(const Clock& clock) : clock(clock) {}

    void ResetData() override;
    // A new report, told by the map only. SetCoolDown follows.
    void SetPlayers(const Results& results);
    // The end of the cool-down, and the flags that follow from it.
    void SetCoolDown(Moment end);
    // Marks each of the player's offers as signed.
    void BuyPlayer(int playerID);

    bool HasScoutedPlayers() const;  // a report with players stands
    const Results& GetScoutedPlayers() const { return data.ScoutingResults.list(); }
    std::shared_ptr<ScoutingResult> GetScoutedPlayerFromListingID(const QString& listingId) const;
    Moment GetCooldownTime() const { return data.CoolDownTime; }
    Moment GetExpiryTime() const { return std::max(clock.Now(), GetCooldownTime()); }  // to count down to

private:
    const Clock& clock;
};
