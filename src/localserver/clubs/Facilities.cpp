/*
 * Shows a user's facilities and upgrades them, one at a time. Nothing runs when a building is
 * finished: its row keeps the old level with the start and end, and Read counts the next level as
 * reached once the end has passed. A level must therefore come from Read, not straight from the
 * table. AtLevel works out price, time and effect of a level from the constants, and Describe puts
 * both together for the answers.
 */
#include "clubs/Facilities.h"

#include "ServerFacilities.h"
#include "managers/Wallet.h"

using ServerTypes::Facility;
using ServerTypes::Properties;

// The tables upgradeHours and seats are indexed by level and need topLevel + 1 entries each.
// Raising this alone would make AtLevel read past their ends.
static constexpr int topLevel = 10;
// Minutes that credits buy at a time, their price, and the minutes that a watched advert saves.
static constexpr int unitMinutes = 15, unitCredits = 5, advertMinutes = 15;
static constexpr int upgradeHours[] = {0, 1, 2, 4, 8, 12, 18, 24, 36, 48, 72};  // to reach this level

namespace {
struct FacilityKind {
    const char* name;
    int place;  // FacilityType: stadium 0, training ground 1, financial zone 2, scouting 3, medical facility 4
    const char* description;
    const char* stat;
    // A stat is atNone + eachLevel * level, and eachLevel may be negative: at level 3 the scouting
    // cooldown is 1440 - 120 * 3 = 1080 minutes. The stadium uses neither and takes its value from
    // seats.
    double atNone, eachLevel;
    double price = 40'000;  // of the first level
    // What Read gives for a user who has no row for this facility yet.
    int firstLevel = 0;
};
}  // namespace

// The game puts a minus before the stats whose names end in a blank.
static const FacilityKind kinds[] = {
    {"Stadium_Capacity", 0, "Seats for your supporters", "StadiumCapacity", 0, 0, 120'000, 1},
    {"Pitch_Quality", 0, "A better surface for passing sides", "PitchQuality", 0, 0.05},
    {"Pitch_Drainage", 0, "Fewer games in the mud", "PitchDrainage", 0, 0.05},
    {"Under_Soil_Heating", 0, "A green pitch in January", "PitchHeating", 0, 0.05},
    {"Floodlights", 0, "More visitors in the evening", "EveningAttendance", 0, 0.03},
    {"Roof", 0, "More visitors in the rain", "RainAttendance", 0, 0.03},
    {"Attacking_Training_Ground", 1, "Better training for attackers", "AttackingDevelopment", 0, 0.05},
    {"Midfield_Training_Ground", 1, "Better training for midfielders", "MidfieldDevelopment", 0, 0.05},
    {"Defensive_Training_Ground", 1, "Better training for defenders", "DefensiveDevelopment", 0, 0.05},
    {"Physical_Training_Ground", 1, "Better physical training", "PhysicalDevelopment", 0, 0.05},
    {"Training_Capacity", 1, "Players who can train on their own", "TrainingSlots", 1, 1, 60'000},
    {"Merchandise", 2, "More income from the fan shop", "MerchandiseRevenue", 0, 0.1},
    {"Hospitality", 2, "More income from food and drink", "HospitalityRevenue", 0, 0.1},
    {"TV_Revenue", 2, "More income from broadcasts", "TVRevenue", 0, 0.1},
    {"Sponsorship", 2, "More income from sponsors", "SponsorshipRevenue", 0, 0.1},
    {"Scouting_Assignment", 3, "Less time between two searches", "ScoutingCooldownMinutes", 1440, -120},
    {"Scouting_Criteria", 3, "More players found by each search", "ScoutingNumberResults", 2, 1},
    {"Injury_Treatment", 4, "Shorter injuries", "InjuryDurationMultiplier ", 0, 0.05},
    {"Injury_Prevention", 4, "Fewer injuries", "InjuryChanceMultiplier ", 0, 0.05},
    {"Conditioning", 4, "Quicker recovery after a match", "FitnessRecoveryRate ", 0, 0.05},
};
static constexpr int seats[] = {1000, 3000, 7500, 14500, 23500, 31500, 42000, 63000, 87000, 99500, 127500};

static const FacilityKind& KindOf(const QString& name) {
    const auto kind = std::ranges::find_if(kinds, [&](const FacilityKind& k) { return name == k.name; });
    if (kind == std::end(kinds)) throw Refusal(404, "there is no such facility");
    return *kind;
}

// An hour of building is a 24th of world.day, so the times follow the length of the world's day.
static Span BuildingTime(const World& world, int level) { return world.day / 24 * upgradeHours[level]; }

// Price and minutes are those of the step up to this level, the stat is what the level gives. The
// price grows with the level to the power of 2.4 and is rounded to 10,000: 40,000 for level 1
// makes 40,000 * 5.278 = 211,121 for level 2, so 210,000. Level 0 costs nothing.
static Properties AtLevel(const World& world, const FacilityKind& kind, int level) {
    const bool stadium = kind.stat == std::string_view("StadiumCapacity");
    return {
        float(std::round(kind.price * std::pow(level, 2.4) / 10'000) * 10'000),
        int(std::chrono::ceil<std::chrono::minutes>(BuildingTime(world, level)).count()),
        OrderedMap<QString, float>{{kind.stat, float(stadium ? seats[level] : kind.atNone + kind.eachLevel * level)}}};
}

namespace {
struct Upgrade {
    // Still the old level while an upgrade is running.
    int level;
    Moment started{}, ends{};  // both 0 while nothing is being built
    bool IsRunning() const { return ends != Moment(); }
};
}  // namespace

// Rounds up twice, to minutes and then to units of 15. With 60 minutes left it is 4 units, 20
// credits; one second more makes 61 minutes, 5 units and 25 credits. Wants a running upgrade, as
// ends is 0 otherwise.
static int CreditsToFinish(const World& world, const Upgrade& upgrade) {
    const Span left = upgrade.ends - world.now;
    const auto units = std::chrono::ceil<std::chrono::minutes>(left).count() / double(unitMinutes);
    return static_cast<int>(std::ceil(units)) * unitCredits;
}

static Upgrade Read(World& world, const QString& user, const FacilityKind& kind) {
    const auto row = world.db.Row<int, Moment, Moment>(
        "SELECT level, started, ends FROM facilities WHERE user = ? AND name = ?", user, kind.name);
    if (!row) return {kind.firstLevel};
    const auto& [level, started, ends] = *row;
    // Only the result changes here. The row keeps the old level until the next Write stores the
    // one that Read gave.
    if (ends != Moment() && ends <= world.now) return {level + 1};  // finished meanwhile
    return {level, started, ends};
}

// User and name are the primary key, so this replaces the one row there is. An upgrade given with
// a level alone has both times 0 and ends the building.
static void Write(World& world, const QString& user, const FacilityKind& kind, const Upgrade& upgrade) {
    world.db.Run("INSERT OR REPLACE INTO facilities (user, name, level, started, ends) VALUES (?, ?, ?, ?, ?)", user,
                 kind.name, upgrade.level, upgrade.started, upgrade.ends);
}

// Wants the name of the facility, not of its stat; an unknown one is refused with 404. AtLevel
// puts exactly one stat into the map, so the first is the right one.
double FacilityStat(World& world, const QString& user, const char* name) {
    const auto& kind = KindOf(name);
    return AtLevel(world, kind, Read(world, user, kind).level).stats->begin()->second;
}

static Facility Describe(Call& call, const FacilityKind& kind) {
    const auto now = Read(call.world, call.user, kind);
    Facility facility;
    facility.name = kind.name;
    facility.level = now.level;
    facility.metadata = {kind.place, kind.description};
    facility.currentProperties = AtLevel(call.world, kind, now.level);
    // The highest level has no next one, for which the tables have no entry either.
    if (now.level < topLevel) facility.upgradedProperties = AtLevel(call.world, kind, now.level + 1);
    if (now.IsRunning()) {
        facility.isUpgrading = true;
        facility.upgradeStartedTimestamp = ToUnixSeconds(now.started);
        facility.upgradeCompleteTimestamp = ToUnixSeconds(now.ends);
        facility.instantUpgradeCost = CreditsToFinish(call.world, now);
    }
    return facility;
}

namespace {
struct Named {
    QString facilityName;
    template <class V> void Fields(V& v) { v("facilityName", facilityName); }
};
}  // namespace

static OrderedMap<QString, Facility> GetFacility(Call& call, const Named& named) {
    return {{named.facilityName, Describe(call, KindOf(named.facilityName))}};
}

static OrderedMap<QString, Facility> GetFacilities(Call& call) {
    OrderedMap<QString, Facility> facilities;
    for (const auto& kind : kinds) facilities.Set(kind.name, Describe(call, kind));
    return facilities;
}

static ServerTypes::FacilityLevelData GetFacilitiesData(Call& call) {
    ServerTypes::FacilityLevelData data;
    for (const auto& kind : kinds) {
        auto& levels = data.Levels[kind.name];
        // Includes level 0 and the highest, so that the position in the list is the level.
        for (int level = 0; level <= topLevel; ++level) levels.push_back(AtLevel(call.world, kind, level));
        data.MetaData.Set(kind.name, {kind.place, kind.description});
    }
    data.CompleteFacilityUnitTime = unitMinutes;
    data.CompleteFacilityUnitCreditCost = unitCredits;
    data.SkipFacilityConstructionUnitTime = advertMinutes;
    return data;
}

static Facility StartUpgrade(Call& call, const Named& named) {
    const auto& kind = KindOf(named.facilityName);
    const auto now = Read(call.world, call.user, kind);
    if (now.IsRunning()) return Describe(call, kind);  // asked for twice, paid for once
    if (now.level >= topLevel) throw Refusal(400, "this facility is at its highest level");
    // Looks at all facilities of the user. An upgrade that is over but still stands in its row has
    // an end that isn't after now, and blocks nothing.
    if (call.world.db.Value<int>("SELECT 1 FROM facilities WHERE user = ? AND ends > ?", call.user, call.world.now))
        throw Refusal(400, "another upgrade is running");
    const auto next = AtLevel(call.world, kind, now.level + 1);
    // Comes before Write, so that a refusal thrown here leaves no upgrade behind.
    Pay(call.world, call.user, "cash", qint64(next.upgradeCostCash), "facilities");
    // In whole seconds, as the game is told: when its countdown is over, the upgrade is.
    const Moment started = FromUnixSeconds(ToUnixSeconds(call.world.now));
    // The current level is stored, not the next: Read adds the one when the time is up.
    Write(call.world, call.user, kind,
          {now.level, started,
           std::chrono::ceil<std::chrono::seconds>(started + BuildingTime(call.world, now.level + 1))});
    return Describe(call, kind);
}

// Both may come when the upgrade has just ended; then nothing is left to do or to pay.
static Facility ShortenUpgrade(Call& call, const Named& named) {
    const auto& kind = KindOf(named.facilityName);
    auto now = Read(call.world, call.user, kind);
    if (now.IsRunning()) {
        // The work counts as begun earlier, so that its bar shows what has been saved.
        now.started -= std::chrono::minutes(advertMinutes);
        // Start and end move together, so the length stays: 30 minutes into 120 become 45 of 120.
        // With 10 minutes left the end falls 5 minutes into the past, and Describe already shows
        // the next level.
        now.ends -= std::chrono::minutes(advertMinutes);
        Write(call.world, call.user, kind, now);
    }
    return Describe(call, kind);
}

static Facility FinishUpgrade(Call& call, const Named& named) {
    const auto& kind = KindOf(named.facilityName);
    const auto now = Read(call.world, call.user, kind);
    if (now.IsRunning()) {
        // Read has just found the end to be after now, so at least one unit is paid.
        Pay(call.world, call.user, "credits", CreditsToFinish(call.world, now));
        Write(call.world, call.user, kind, {now.level + 1});
    }
    return Describe(call, kind);
}

void AddFacilities(Calls& calls) {
    // A row first appears with an upgrade. It refers to its facility by the name in kinds: after a
    // renaming there, Read would find no row and start from firstLevel again. SQLite deletes the
    // rows along with their user only while foreign keys are switched on.
    calls.Table(
        "CREATE TABLE IF NOT EXISTS facilities (user TEXT NOT NULL REFERENCES users (id) ON DELETE CASCADE, "
        "name TEXT NOT NULL, level INTEGER NOT NULL, started INTEGER NOT NULL, ends INTEGER NOT NULL, "
        "PRIMARY KEY (user, name)) WITHOUT ROWID");
    calls.Add("POST /rpc/rpc_get_facility", GetFacility);
    calls.Add("POST /rpc/rpc_get_facilities", GetFacilities);
    calls.Add("POST /rpc/rpc_get_facilities_data", GetFacilitiesData);
    calls.Add("POST /rpc/rpc_upgrade_facility", StartUpgrade);
    calls.Add("POST /rpc/rpc_reduce_facility_upgrade_time", ShortenUpgrade);
    calls.Add("POST /rpc/rpc_complete_facility_upgrade_time", FinishUpgrade);
}
