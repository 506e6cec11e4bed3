// The club's facilities, and the upgrade that may be running.
#pragma once

#include "core/BaseState.h"
#include "facilities/Facility.h"

struct FacilitiesStateData : BaseData {
    ReactiveSerialisableCollection<std::shared_ptr<Facility>> Facilities;

    FIELDS(Saving, Facilities)
};

// Facilities are filed without a word on the list's streams. Bindings follow them.
class FacilitiesState : public State<FacilitiesStateData> {
public:
    struct RunningUpgrade {
        std::shared_ptr<SubFacility> subFacility;
        int index;  // in its facility
    };

    void ResetData() override;

    // The first one of this type, or nothing.
    std::shared_ptr<Facility> GetFacilityByType(GWDConstants::FacilityType type) const;
    std::shared_ptr<SubFacility> GetSubFacilityByType(GWDConstants::FacilityType facilityType,
                                                      GWDConstants::SubFacilityType subFacilityType) const;
    // The same for a page that shows it as soon as it is there: until then nothing is amiss.
    std::shared_ptr<SubFacility> FindSubFacility(GWDConstants::FacilityType facilityType,
                                                 GWDConstants::SubFacilityType subFacilityType) const;
    std::shared_ptr<SubFacility> GetSubFacilityByIndex(int facilityIndex, int subFacilityIndex) const;
    std::optional<RunningUpgrade> CheckForUpgradeInProgress(GWDConstants::FacilityType type) const;
    int GetFacilityLevel(GWDConstants::FacilityType type) const;
    // The seats as a ready-made text with the server's group signs, and as a number.
    QString GetStadiumCapacity() const;
    int GetStadiumCapacityAsInteger() const;

    // Replaces the facility of the same type in its place, or appends it.
    void AddFacility(const std::shared_ptr<Facility>& facility);
    void UpdateFacility(const std::shared_ptr<Facility>& facility) { AddFacility(facility); }

    void PopulateFakeData();
    std::shared_ptr<Facility> AddNewFacility(GWDConstants::FacilityType type);
    void AddSubFacility(GWDConstants::SubFacilityType subType, Facility& facility);
};
