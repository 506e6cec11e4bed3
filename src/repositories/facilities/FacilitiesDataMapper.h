// Turns the server's record of one sub-facility into the facility that it belongs to.
#pragma once

#include "ServerFacilities.h"
#include "facilities/FacilitiesState.h"

class FacilitiesDataMapper {
public:
    explicit FacilitiesDataMapper(FacilitiesState& state) : state(state) {}

    // The facility with its sub-facility filled in, or nothing for one that the game doesn't show. Fails where the
    // record lacks its kind or its figures.
    std::shared_ptr<Facility> Populate(const ServerTypes::Facility& from);

    static GWDConstants::SubFacilityType GetSubFacilityTypeFromString(const QString& name);
    static QString GetSubFacilityTranslationKey(GWDConstants::SubFacilityType type);
    static QString GetModifierTranslationKey(const ServerTypes::Facility& from);
    // What the facility gives at one level, as the player reads it: "+5.0%".
    static QString GetModifierValue(const ServerTypes::Properties& at);

private:
    void PopulateSubFacility(const ServerTypes::Facility& from, SubFacility& to) const;

    FacilitiesState& state;
};
