/*
 * Keeps the club's facilities in one list and looks them up by type or by position. Most queries
 * go through GetFacilityByType, which warns when a facility is missing; FindSubFacility searches
 * the same list silently. Server data comes in through AddFacility, which keeps one entry per
 * type. The sample data is instead appended piece by piece, a facility first and then its
 * sub-facilities.
 */
#include "facilities/FacilitiesState.h"

#include "core/lists.h"
#include "log.h"

using GWDConstants::FacilityType;
using GWDConstants::SubFacilityType;

void FacilitiesState::ResetData() { data.Facilities.Clear(); }

std::shared_ptr<Facility> FacilitiesState::GetFacilityByType(FacilityType type) const {
    const auto found = lists::FirstWith(data.Facilities, &Facility::FacilityType, type);
    // NotSet stands for no choice, so missing it is no cause for a warning.
    if (!found && type != FacilityType::NotSet) EngineLog.Warn("Can't find facility of type: " + EnumName(type));
    return found;
}

// Either step may warn: the first for the facility, the second for the sub-facility. Without a
// facility the second isn't tried.
std::shared_ptr<SubFacility> FacilitiesState::GetSubFacilityByType(FacilityType facilityType,
                                                                   SubFacilityType subFacilityType) const {
    const auto facility = GetFacilityByType(facilityType);
    return facility ? facility->GetSubFacilityByType(subFacilityType) : nullptr;
}

std::shared_ptr<SubFacility> FacilitiesState::FindSubFacility(FacilityType facilityType,
                                                              SubFacilityType subFacilityType) const {
    const auto facility = lists::FirstWith(data.Facilities, &Facility::FacilityType, facilityType);
    return facility ? lists::FirstWith(facility->SubFacilities, &SubFacility::SubFacilityType, subFacilityType)
                    : nullptr;
}

std::shared_ptr<SubFacility> FacilitiesState::GetSubFacilityByIndex(int facilityIndex, int subFacilityIndex) const {
    const auto at = [](const auto& list, int index) {
        using Entry = typename std::remove_cvref_t<decltype(list)>::value_type;
        // An index outside the list gives an empty pointer instead of reading past the end, so
        // callers may probe positions freely.
        return index >= 0 && index < list.Count() ? list[index] : Entry();
    };
    const auto facility = at(data.Facilities, facilityIndex);
    return facility ? at(facility->SubFacilities, subFacilityIndex) : nullptr;
}

std::optional<FacilitiesState::RunningUpgrade> FacilitiesState::CheckForUpgradeInProgress(FacilityType type) const {
    const auto facility = GetFacilityByType(type);
    if (!facility) return std::nullopt;
    for (int i = 0; i < facility->SubFacilities.Count(); ++i) {
        const auto subFacility = facility->SubFacilities[i];
        // A sub-facility at its highest level is passed over even if its building flag is still
        // set. Only the first running upgrade is reported, with its position in the list.
        if (!subFacility->IsMaxLevel && subFacility->BuildingInProgress) return RunningUpgrade{subFacility, i};
    }
    return std::nullopt;
}

int FacilitiesState::GetFacilityLevel(FacilityType type) const {
    const auto facility = GetFacilityByType(type);
    // A missing facility and one at level 0 look the same to the caller; only the warning in the
    // log tells them apart.
    return facility ? facility->Level.Get() : 0;
}

QString FacilitiesState::GetStadiumCapacity() const {
    const auto seats = FindSubFacility(FacilityType::Stadium, SubFacilityType::Stadium_Capacity);
    return seats ? seats->ModifierCurrentValue.Get() : QString();
}

int FacilitiesState::GetStadiumCapacityAsInteger() const {
    QString digits;  // the group sign may be a comma, a point, a blank or an apostrophe
    // Keeps the digits and drops every other sign: "45,000" and "45.000" both give 45000. The text
    // must hold a whole number, since "1.5" would become 15. digitValue turns digits of other
    // scripts into plain ones. Without a capacity the text is empty and toInt gives 0.
    for (const QChar sign : GetStadiumCapacity())
        if (sign.isDigit()) digits += QString::number(sign.digitValue());
    return digits.toInt();
}

void FacilitiesState::AddFacility(const std::shared_ptr<Facility>& facility) {
    // Called only for its warning, so the result is dropped. It has to run before the filing,
    // after which the type would always be found.
    GetFacilityByType(facility->FacilityType);  // tells of a new one
    lists::ReplaceOrAppend(data.Facilities, &Facility::FacilityType, facility);
}

void FacilitiesState::PopulateFakeData() {
    using enum SubFacilityType;
    // The stadium has no Stadium_Capacity here, so with this sample the capacity is an empty text
    // and 0 as a number.
    static const std::vector<std::pair<FacilityType, std::vector<SubFacilityType>>> sample = {
        {FacilityType::Stadium, {Conditioning, Floodlights, Injury_Prevention, Pitch_Drainage, Hospitality, Roof}},
        {FacilityType::TrainingGround,
         {Attacking_Training_Ground, Defensive_Training_Ground, Midfield_Training_Ground, Physical_Training_Ground,
          Pitch_Quality, Under_Soil_Heating}},
        {FacilityType::MedicalFacility,
         {Injury_Treatment, Merchandise, TV_Revenue, Sponsorship, Training_Capacity, Conditioning}},
        {FacilityType::FinancialZone,
         {Sponsorship, TV_Revenue, Training_Capacity, Conditioning, Merchandise, TV_Revenue}},
        {FacilityType::Scouting,
         {Scouting_Assignment, Scouting_Criteria, Sponsorship, Training_Capacity, Conditioning, Merchandise}},
    };
    // AddNewFacility doesn't look for an existing entry, so without this a second call would
    // double every facility.
    data.Facilities.Edit([](auto& list) { list.clear(); });
    for (const auto& [type, subTypes] : sample) {
        const auto facility = AddNewFacility(type);
        // A type listed twice, such as TV_Revenue in the financial zone, makes two entries.
        // Lookups by type reach the first, GetSubFacilityByIndex reaches both.
        for (const SubFacilityType subType : subTypes) AddSubFacility(subType, *facility);
    }
}

// Appends even when the type is already there, and lookups then go on finding the older one. The
// returned pointer shares the listed facility, so sub-facilities added through it show up in the
// state.
std::shared_ptr<Facility> FacilitiesState::AddNewFacility(FacilityType type) {
    EngineLog.Info("<color=lime>AddNewFacility</color>");
    const auto facility = std::make_shared<Facility>();
    facility->ID = facility->Name = EnumName(type);
    facility->FacilityType = type;
    facility->Description = "Your Clubs " + EnumName(type);
    // Two separate objects, so that changing the upgraded figures leaves the current ones alone.
    facility->UpgradedProperties = std::make_shared<Properties>();
    facility->CurrentProperties = std::make_shared<Properties>();
    data.Facilities.Edit([&](auto& list) { list.push_back(facility); });
    return facility;
}

void FacilitiesState::AddSubFacility(SubFacilityType subType, Facility& facility) {
    const auto subFacility = std::make_shared<SubFacility>();
    subFacility->ID = subFacility->NameKey = EnumName(subType);
    for (auto* text :
         {&subFacility->ModifierNameKey, &subFacility->ModifierCurrentValue, &subFacility->ModifierUpgradedValue})
        *text = QString("TODO");
    // Sets the levels, the next level and the building state, and leaves the id, texts and type to
    // this method.
    subFacility->GenerateFakeData();
    subFacility->SubFacilityType = subType;
    facility.SubFacilities.Edit([&](auto& list) { list.push_back(subFacility); });
}
