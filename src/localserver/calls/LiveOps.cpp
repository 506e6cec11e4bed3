/*
 * Answers the game's questions about flags and lets other code set them. A value is looked for
 * first in the table, then in the world's clock, then among the defaults below, so a row in the
 * table hides the rest. The feature switches share one flag, a JSON object that is read, changed
 * and written back whole.
 */
#include "calls/LiveOps.h"

static const OrderedMap<QString, QString> usual{
    {"FeaturesEnabled",
     R"({"Auctions":true,"Events":true,"MaintenanceMode":false,"Tutorial":true,"DataPacks":true,"DevConsoleEnabled":false,)"
     R"("DevConsoleStartOpen":false,"DevConsoleDebugButtons":false,"DebugTabsEnabled":false,"FeedbackButtonEnabled":true})"},
    {"FeatureUIConfig",
     R"({"clubOverviewOfferProductID":"bundle_physio","clubOverviewEventIDs":["leaderboard_2","leaderboard_1"]})"},
    {"MinAppVersion",
     R"({"dev":{},"staging":{},"prod":{"Android":"0.1","iOS":"0.1","AndroidStore":"https://goalward.example/android",)"
     R"("iOSStore":"https://goalward.example/ios"}})"},
    {"MonetisationMinorBoostIncrease", "0.1"},
    {"MonetisationMajorBoostIncrease", "24"}};

void SetFlag(World& world, const QString& name, const QString& value) {
    world.db.Run("INSERT OR REPLACE INTO flags (name, value) VALUES (?, ?)", name, value);
}

static constexpr char features[] = "FeaturesEnabled", testers[] = "DebugTabsEnabled";

static std::optional<QString> FlagOf(World& world, const QString& name) {
    if (auto set = world.db.Value<QString>("SELECT value FROM flags WHERE name = ?", name)) return set;
    // The length of the world's day, not the time of day: 24 hours give "86400".
    if (name == "SecondsOfDay") return QString::number(std::chrono::floor<std::chrono::seconds>(world.day).count());
    if (name == "MillisecondsNow") return QString::number(world.now.time_since_epoch().count());
    const auto* value = usual.Find(name);
    if (!value) return std::nullopt;
    if (name != features) return *value;
    // Only the default follows the length of the day: with a day of one hour the three switches
    // below are on, with 24 hours they are off.
    auto all = ParseJson(value->toUtf8());
    // Who shortens the days wants to try things out.
    for (const char* name : {testers, "DevConsoleEnabled", "DevConsoleDebugButtons"})
        all.as_object()[name] = world.day < std::chrono::hours(24);
    return QString(JsonText(all));
}

// Stores the whole object, computed switches included: from then on those stay as they were at
// this moment, even if the day changes its length.
void SetFeature(World& world, const QString& name, bool on) {
    auto all = ParseJson(FlagOf(world, features)->toUtf8());
    all.as_object()[name.toStdString()] = on;
    SetFlag(world, features, QString(JsonText(all)));
}

bool IsOpenToTesters(World& world) {
    const auto all = ParseJson(FlagOf(world, features)->toUtf8());
    // A stored object may lack the switch, which then counts as off, like any value but a JSON
    // true.
    const auto* flag = all.as_object().if_contains(testers);
    return flag && *flag == true;
}

void ForTesters(const Call& call) {
    if (!IsOpenToTesters(call.world)) throw Refusal(403, "this is for testers");
}

static Wire::Flags GetFlags(Call& call, const Wire::FlagQuery& query) {
    Wire::Flags flags;
    // A name without a value is left out of the answer and doesn't make the call fail.
    for (const auto& name : query.Names)
        if (const auto value = FlagOf(call.world, name)) flags.List.push_back({name, *value});
    return flags;
}

// No flag depends on what the game tells of its player, so nothing of it is kept.
static void TakeProperties(Call&, const Wire::Properties&) {}

void AddLiveOps(Calls& calls) {
    calls.Table("CREATE TABLE IF NOT EXISTS flags (name TEXT PRIMARY KEY, value TEXT NOT NULL)");
    calls.Add("POST /liveops/flags", GetFlags);
    calls.Add("POST /liveops/authenticate", TakeProperties);
    calls.Add("POST /liveops/properties", TakeProperties);
}
