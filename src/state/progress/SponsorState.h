// The sponsors that a club can sign, and the levels that open its sponsor slots.
#pragma once

#include "core/BaseState.h"
#include "core/GWDConstants.h"
#include "fields.h"
#include "localizer.h"
#include "moment.h"

struct ClubSponsorData;

enum class SponsorType {
    ConstructionStadium,
    ConstructionTrainingGrounds,
    ConstructionScoutingAndAnalytics,
    ConstructionMedical,
    ConstructionFinancial,
    SportsWear,
    SportsEquipment,
    SportsDrinks,
    MedicalEquipment,
    Pharmaceuticals
};

struct SponsorPayout {
    Reactive<QString> Description;  // the key of its text
    Reactive<int> Progress, Amount;
    Reactive<int> CurrencyType;  // the number of a GWDConstants::CurrencyType

    FIELDS(Description, Progress, Amount, CurrencyType)
};

// The name is the key of its text. Its effects are shares of the usual: 0.1 adds a tenth, 0 changes nothing.
struct SponsorPerk {
    Reactive<QString> Name, Description;
    Reactive<float> ReducedUpgradeTime, ReducedUpgradeCost, DevelopmentRate, FitnessRecovery;

    FIELDS(Name, Description, ReducedUpgradeTime, ReducedUpgradeCost, DevelopmentRate, FitnessRecovery)
};

struct SponsorData {
    Reactive<int> ID;
    Reactive<QString> Name;
    SponsorType Type = SponsorType::ConstructionStadium;
    Reactive<QString> LogoURL, AssetID;
    Reactive<int> SeasonDuration;  // in days
    ReactiveSerialisableCollection<std::shared_ptr<SponsorPayout>> InitialPayout, BonusPayout;
    std::vector<std::shared_ptr<SponsorPerk>> Perks;

    FIELDS(ID, Name, Type, LogoURL, AssetID, SeasonDuration, InitialPayout, BonusPayout, Perks)
};

struct SponsorStateData : BaseData {
    ReactiveSerialisableCollection<int> LevelsToGetSponsor;  // for each slot
    ReactiveSerialisableCollection<std::shared_ptr<SponsorData>> Sponsors;

    FIELDS(Saving, LevelsToGetSponsor, Sponsors)
};

class SponsorState : public State<SponsorStateData> {
public:
    // Starts with the built-in catalogue. No server fills it again, so no launch empties it.
    SponsorState();
    void ResetData() override { data.Sponsors.Clear(); }
    // Nothing when the catalogue has no such sponsor.
    std::shared_ptr<SponsorData> GetSponsorByID(int id) const;
};

// 0 once the deal is over.
int DaysLeft(const ClubSponsorData& deal, const Clock& clock, Moment now);
QString TimeLeftText(int days, ILocalizer& texts);
