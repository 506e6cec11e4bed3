/*
 * Turns one server record into values ready to show and merges them into the facility that the
 * state holds for its kind, or into a new one. Populate() checks the record, finds or makes the
 * facility and its part, and lets PopulateSubFacility() write texts, levels and times. The
 * record's name is parsed to a SubFacilityType, which is also the index into the table of text
 * keys. A known facility changes in place, while a new one reaches the state only when the caller
 * puts it there.
 */
#include "facilities/FacilitiesDataMapper.h"

#include "core/lists.h"
#include "numbers.h"

using GWDConstants::FacilityType;
using GWDConstants::SubFacilityType;

namespace {

// From this level on a part counts as finished, even if the server still sends figures for a next
// one.
constexpr int topLevel = 10;

struct Keys {
    const char *name, *description;
};
// In the order of SubFacilityType. Some of what they give is told by other means and has no description.
constexpr Keys keys[] = {
    {"facility-name-attacking-training-ground", "facility-description-attacking-training-ground"},
    {"facility-name-conditioning", "facility-description-conditioning"},
    {"facility-name-defensive-training-ground", "facility-description-defensive-training-ground"},
    {"facility-name-floodlights", ""},
    {"hospitality", "facility-description-hospitality"},
    {"facility-name-injury-prevention", "facility-description-injury-prevention"},
    {"facility-name-injury-treatment", "facility-description-injury-treatment"},
    {"merchandise", "facility-description-merchandise"},
    {"facility-name-midfield-training-ground", "facility-description-midfielder-training-ground"},
    {"facility-name-physcial-training-ground", "facility-description-physical-training-ground"},
    {"facility-name-pitch-drainage", ""},
    {"facility-name-pitch-quality", ""},
    {"facility-name-roof", ""},
    {"facility-name-scouting-assignment", "facility-description-scouting-assignment"},
    {"scouting-criteria", "facility-description-scouting-criteria"},
    {"sponsorship", ""},
    {"facility-name-training-capacity", "facility-description-training-capacity"},
    {"tv-revenue", "facility-description-tv-revenue"},
    {"facility-name-under-soil-heating", ""},
    {"facility-name-stadium-capacity", "facility-description-stadium-capacity"},
};

// Null for NotSet and for a value past the table's end, so a type without a row gets no text
// instead of a read outside the array. A type put into the middle of the enum needs its row at the
// same place, or the later ones show their neighbour's text.
const Keys* KeysOf(SubFacilityType type) {
    const auto at = static_cast<std::size_t>(type);
    return type != SubFacilityType::NotSet && at < std::size(keys) ? &keys[at] : nullptr;
}

// The result is never null: missing properties give a default object, and missing stats an empty
// map.
std::shared_ptr<Properties> Copy(const std::optional<ServerTypes::Properties>& from) {
    auto copy = std::make_shared<Properties>();
    if (from)
        copy->upgradeCostCash = from->upgradeCostCash, copy->stats = from->stats.value_or(OrderedMap<QString, float>());
    return copy;
}

Moment At(double unixSeconds) { return FromUnixSeconds(static_cast<qint64>(unixSeconds)); }

}  // namespace

// A name that the enum lacks becomes NotSet instead of an error, and the part is then filled with
// an empty name key.
SubFacilityType FacilitiesDataMapper::GetSubFacilityTypeFromString(const QString& name) {
    return ParseEnum<SubFacilityType>(name).value_or(SubFacilityType::NotSet);
}

QString FacilitiesDataMapper::GetSubFacilityTranslationKey(SubFacilityType type) {
    const Keys* found = KeysOf(type);
    return found ? found->name : QString();
}

QString FacilitiesDataMapper::GetModifierTranslationKey(const ServerTypes::Facility& from) {
    const Keys* found = KeysOf(GetSubFacilityTypeFromString(from.name));
    return found ? found->description : "";
}

// Each percentage or count overwrites the text, so the last one in the map's order wins, while the
// scouting cooldown returns at once. A value of 0.05 becomes "+5.0%", and 90 minutes are divided
// to 1.5 hours. Missing stats give "x", an empty map gives an empty text.
QString FacilitiesDataMapper::GetModifierValue(const ServerTypes::Properties& at) {
    if (!at.stats) return "x";
    QString text;
    for (const auto& [key, value] : *at.stats) {
        if (key == "ScoutingCooldownMinutes") return ShortText(value / 60, 1);
        if (key == "StadiumCapacity" || key == "TrainingSlots" || key == "ScoutingNumberResults") {
            text = GroupedText(value);
            continue;
        }
        // The server writes these three with a blank at their end.
        const bool less =
            key == "InjuryDurationMultiplier " || key == "InjuryChanceMultiplier " || key == "FitnessRecoveryRate ";
        text = (less ? "-" : "+") + FixedText(value * 100.0, 1) + "%";
    }
    return text;
}

std::shared_ptr<Facility> FacilitiesDataMapper::Populate(const ServerTypes::Facility& from) {
    // Checked before anything is changed, since PopulateSubFacility() dereferences the current
    // figures without asking.
    if (!from.metadata || !from.currentProperties)
        throw std::runtime_error("the facility's record lacks its kind or its figures");
    const auto type = static_cast<FacilityType>(from.metadata->type);
    auto facility = state.GetFacilityByType(type);
    if (!facility) {
        facility = std::make_shared<Facility>();
        facility->ID = facility->Name = EnumName(type);
        facility->Level = from.level;
        facility->FacilityType = type;
        facility->UpgradedProperties = Copy(from.upgradedProperties);
        facility->CurrentProperties = Copy(from.currentProperties);
    }
    const auto subType = GetSubFacilityTypeFromString(from.name);
    auto subFacility = lists::FirstWith(facility->SubFacilities, &SubFacility::SubFacilityType, subType);
    if (!subFacility) subFacility = std::make_shared<SubFacility>();
    PopulateSubFacility(from, *subFacility);
    // These parts are turned away before they are attached to the facility, so callers have to
    // expect null.
    if ((type == FacilityType::Stadium && subType != SubFacilityType::Stadium_Capacity) ||
        (type == FacilityType::FinancialZone && subType == SubFacilityType::Sponsorship))
        return nullptr;
    facility->AddOrUpdateSubFacility(std::move(subFacility));
    // Asks all the parts, because a finished one must not clear the flag while another is still
    // being built. The part therefore has to be in the list first.
    facility->IsUpgrading =
        std::ranges::any_of(facility->SubFacilities, [](const auto& s) { return s->BuildingInProgress.Get(); });
    return facility;
}

void FacilitiesDataMapper::PopulateSubFacility(const ServerTypes::Facility& from, SubFacility& to) const {
    to.SubFacilityType = GetSubFacilityTypeFromString(from.name);
    to.ID = from.name;
    to.NameKey = GetSubFacilityTranslationKey(to.SubFacilityType);
    to.ModifierNameKey = GetModifierTranslationKey(from);
    to.ModifierCurrentValue = GetModifierValue(*from.currentProperties);
    to.CurrentLevel = from.level;
    to.InstantUpgradeCost = from.instantUpgradeCost;

    const auto& next = from.upgradedProperties;
    // Without figures for a next level nothing is being built, whatever isUpgrading says. With
    // them, level 9 isn't the last and level 10 is, though NextLevel is filled in both cases, with
    // 10 and 11.
    to.IsMaxLevel = !next || from.level >= topLevel;
    to.BuildingInProgress = next && from.isUpgrading;
    to.ModifierUpgradedValue = next ? GetModifierValue(*next) : "";
    to.UpgradeStartedTime = to.BuildingStartTime = next ? At(from.upgradeStartedTimestamp) : noMoment;
    to.UpgradeCompleteTime = to.BuildingEndTime = next ? At(from.upgradeCompleteTimestamp) : noMoment;
    // The part may be one that is already shown, so the next level of an earlier record has to go.
    if (!next) {
        to.NextLevel = nullptr;
        return;
    }
    auto level = std::make_shared<FacilityLevel>();
    level->LevelNumber = from.level + 1;
    level->UpgradeTimeHours = next->upgradeTimeMins / 60;
    level->UpgradeCost = static_cast<int>(next->upgradeCostCash);
    to.NextLevel = std::move(level);
}
