/*
 * Translates the server's training replies into the game's records. Results for the team and for
 * single players go through one shared template, so both are filled alike. Drills are matched to
 * the game's types through a fixed table, which also gives the server's ids and the keys of the
 * displayed names. Populate for the drills puts these lookups together with the intensity levels
 * and refills the set that the state holds, but leaves it to the caller to store the returned set.
 */
#include "training/TrainingDataMappers.h"

#include "players/PlayerConverter.h"
#include "players/PlayerDataMappers.h"

using GWDConstants::PlayerAttributeType;

namespace {

// Serves both kinds of result, so the two types must keep these fields in common. InjuryStatus is
// set even for a player who stayed fit: his expiry is the present moment, and readers needn't
// check for null. A real injury ends at the start of its expiry day.
template <class Result> std::shared_ptr<Result> ResultOf(const ServerTypes::TrainingResult& from, const Clock& clock) {
    auto result = std::make_shared<Result>();
    result->PlayerID = from.Id;
    result->Rating = static_cast<float>(from.NewRating);
    result->FitnessReduction = from.FitnessReduction;
    result->Attributes = std::make_shared<PlayerAttributes>(PlayerConverter::Convert(from.Delta));
    result->InjuryStatus = std::make_shared<Injury>();
    if (const auto& injury = from.Injury)
        SetInjury(*result->InjuryStatus, true, injury->InjuryType, injury->InjurySubtype,
                  clock.StartOfDay(injury->InjuryExpiry));
    else
        result->InjuryStatus->Expiry = clock.Now();
    return result;
}

// The one place that ties a type, the server's id and the name key together. Lookups take the
// first match, so types and ids must stay unique. A new drill needs a row here: without it its id
// reads as NotDefined, and asking for the name key of its type throws.
constexpr struct {
    TrainingDrillType type;
    const char *id, *nameKey;
} drills[] = {
    {TrainingDrillType::CariocaWithLadders, "carioca_with_ladders", "training-drill-carioca-with-ladders"},
    {TrainingDrillType::CounterAttack, "counter_attack", "training-drill-counter-attack"},
    {TrainingDrillType::CrossCountry, "cross_country", "training-drill-cross-country"},
    {TrainingDrillType::DefendingCrosses, "defending_crosses", "training-drill-defending-crosses"},
    {TrainingDrillType::GK_Goalkeeping, "goalkeeper_drill", "training-drill-gk-goalkeeping"},
    {TrainingDrillType::Gym, "gym", "training-drill-gym"},
    {TrainingDrillType::Heading, "heading", "training-drill-heading"},
    {TrainingDrillType::HurdleJumps, "hurdle_jumps", "training-drill-hurdle-jumps"},
    {TrainingDrillType::LongRun, "long_run", "training-drill-long-run"},
    {TrainingDrillType::ManManagement, "man_management", "training-drill-man-management"},
    {TrainingDrillType::OffsideTrap, "offside_trap", "training-drill-offside-trap"},
    {TrainingDrillType::OneOnOneFinishing, "one_on_one_finishing", "training-drill-one-on-one-finishing"},
    {TrainingDrillType::GK_OneOnOnes, "one_on_ones_gk", "training-drill-gk-one-on-ones"},
    {TrainingDrillType::OverlapPassing, "overlap_passing", "training-drill-overlap-passing"},
    {TrainingDrillType::PassAndMoveShooting, "pass_and_move_shooting", "training-drill-pass-and-move-shooting"},
    {TrainingDrillType::PenaltyPractice, "penalty_practice", "training-drill-penalty-practice"},
    {TrainingDrillType::GK_PenaltyPractice, "penalty_practice_gk", "training-drill-gk-penalty-practice"},
    {TrainingDrillType::PiggyInTheMiddle, "piggy_in_the_middle", "training-drill-piggy-in-the-middle"},
    {TrainingDrillType::Pressing, "pressing", "training-drill-pressing"},
    {TrainingDrillType::SetPiecePractice, "set_piece_practice", "training-drill-set-piece-practice"},
    {TrainingDrillType::ShootingTechnique, "shooting_technique", "training-drill-shooting-technique"},
    {TrainingDrillType::SlalomDribble, "slalom_dribble", "training-drill-slalom-dribble"},
    {TrainingDrillType::Sprint, "sprint", "training-drill-sprint"},
    {TrainingDrillType::StopTheAttacker, "stop_the_attacker", "training-drill-stop-the-attacker"},
    {TrainingDrillType::SwitchOfPlay, "switch_of_play", "training-drill-switch-of-play"},
    {TrainingDrillType::VideoAnalysis, "video_analysis", "training-drill-video-analysis"},
    {TrainingDrillType::WingPlay, "wing_play", "training-drill-wing-play"},
    {TrainingDrillType::ShuttleRuns, "shuttle_runs", "training-drill-shuttle-runs"},
    {TrainingDrillType::WarmUp, "warm_up", "training-drill-warm-up"},
    {TrainingDrillType::Stretching, "stretching", "training-drill-stretching"},
    // The server doesn't offer these.
    {TrainingDrillType::RondoDefensive, nullptr, "training-drill-rondo-defensive"},
    {TrainingDrillType::RondoAttacking, nullptr, "training-drill-rondo-attacking"},
    {TrainingDrillType::GK_DefendingCrosses, nullptr, "training-drill-gk-defending-crosses"},
    {TrainingDrillType::GK_WarmUp, nullptr, "training-drill-gk-warm-up"},
};

Intensity Copy(const ServerTypes::Intensity& from) {
    return {static_cast<float>(from.FitnessReduction), static_cast<float>(from.InjuryChance),
            static_cast<float>(from.DevelopmentRate), from.RestModifier};
}

// Whatever is neither "low" nor "high" counts as medium, an unknown word included. The figures
// come from the reply's own levels, so a drill carries a copy of them and not just the name of its
// level.
TrainingIntensity IntensityOf(const QString& name, const Intensities& levels) {
    const auto type = name == "low"    ? TrainingIntensityType::Low
                      : name == "high" ? TrainingIntensityType::High
                                       : TrainingIntensityType::Medium;
    const auto& level = type == TrainingIntensityType::Low    ? levels.Low
                        : type == TrainingIntensityType::High ? levels.High
                                                              : levels.Medium;
    return {type, level.FitnessReduction, level.InjuryChance, level.DevelopmentRate};
}

}  // namespace

TrainingState::Report TeamTrainingResultDataMapper::Populate(const ServerTypes::RunTrainingResponse& response) const {
    TrainingState::Report results;
    for (const auto& from : response.TrainingResults)
        results.push_back(ResultOf<PlayerTeamTrainingResult>(from, clock));
    return results;
}

std::vector<std::shared_ptr<PlayerIndividualTrainingResult>> IndividualTrainingResultDataMapper::Populate(
    const ServerTypes::RunTrainingResponse& response) const {
    std::vector<std::shared_ptr<PlayerIndividualTrainingResult>> results;
    for (const auto& from : response.TrainingResults)
        results.push_back(ResultOf<PlayerIndividualTrainingResult>(from, clock));
    return results;
}

// Accepts a displayed form as well as the id: "Cross Country" becomes "cross_country" before the
// search. Rows without an id are passed over, which keeps an empty name from matching one of them.
// An unknown name gives NotDefined.
TrainingDrillType TrainingDrillsDataMapper::ConvertNameToDrillType(const QString& name) {
    const QString id = name.toLower().replace(' ', '_');
    const auto* found = std::ranges::find_if(drills, [&](const auto& drill) { return drill.id && id == drill.id; });
    return found == std::end(drills) ? TrainingDrillType::NotDefined : found->type;
}

// A type without a row and a row without an id both give "Not Defined". Read back through
// ConvertNameToDrillType, that text becomes "not_defined", matches no row and gives NotDefined
// again.
QString TrainingDrillsDataMapper::ConvertDrillTypeToName(TrainingDrillType type) {
    const auto* found = std::ranges::find(drills, type, [](const auto& drill) { return drill.type; });
    return found == std::end(drills) || !found->id ? "Not Defined" : found->id;
}

// NotDefined gets an empty key instead of an error, so that Populate can take in a drill that the
// table doesn't know. Another type without a row throws.
QString TrainingDrillsDataMapper::GetDrillNameKey(TrainingDrillType type) {
    if (type == TrainingDrillType::NotDefined) return {};
    const auto* found = std::ranges::find(drills, type, [](const auto& drill) { return drill.type; });
    if (found == std::end(drills)) throw std::out_of_range("there is no such drill");
    return found->nameKey;
}

// The server's spelling differs from the enumerators' in capitals and in the goalkeepers' prefix:
// a name such as "GkReflexes" is looked up as "GK_Reflexes". What still doesn't parse gives
// NotDefined.
PlayerAttributeType TrainingDrillsDataMapper::ConvertAttributeNameToType(const QString& name) {
    if (name == "Longshots") return PlayerAttributeType::LongShots;
    if (name == "Freekicks") return PlayerAttributeType::FreeKicks;
    return ParseEnum<PlayerAttributeType>(name.startsWith("Gk") ? "GK_" + name.mid(2) : name)
        .value_or(PlayerAttributeType::NotDefined);
}

// Builds the whole catalogue before it touches the set in the state, so a reply that throws on the
// way leaves the known drills as they were.
std::shared_ptr<TrainingDrills> TrainingDrillsDataMapper::Populate(
    const ServerTypes::TrainingGetDrillsResponse& response) const {
    if (!response.Intensities) throw std::runtime_error("the drills lack their intensities");
    const auto& from = *response.Intensities;
    // Filled by position: High, Low, Medium must follow the order in which Intensities declares
    // them, or the levels change places without an error.
    const Intensities levels{Copy(from.High), Copy(from.Low), Copy(from.Medium)};

    OrderedMap<QString, std::shared_ptr<TrainingDrill>> catalogue;
    for (const auto& [id, offered] : response.Drills) {
        auto drill = std::make_shared<TrainingDrill>();
        drill->ID = id;
        drill->DrillType = ConvertNameToDrillType(id);
        drill->NameKey = GetDrillNameKey(drill->DrillType);
        drill->Intensity = IntensityOf(offered.Intensity, levels);
        // An attribute that the game doesn't know is left out; the drill itself stays.
        for (const auto& name : offered.AffectedAttributes)
            if (const auto type = ConvertAttributeNameToType(name); type != PlayerAttributeType::NotDefined)
                drill->AffectedAttributes.Add(type);
        // The server's number becomes the enumerator of the same value, so the values of
        // TrainingType can't be renumbered on the game's side alone.
        drill->Category = static_cast<TrainingType>(offered.Category);
        drill->Goalkeeper = offered.Goalkeeper;
        catalogue.Set(id, std::move(drill));
    }

    // The known set is refilled rather than replaced, so whoever holds it gets the new values. Its
    // drills are exchanged as a whole: one that the server no longer offers disappears.
    auto set = state.GetTrainingDrills();
    if (!set) set = std::make_shared<TrainingDrills>();
    set->Intensities = levels;
    set->BaseInjuryChange = static_cast<float>(response.BaseInjuryChance);
    set->BaseFitnessReduction = static_cast<float>(response.BaseFitnessReduction);
    set->Drills = ReactiveSerialisableDictionary(std::move(catalogue));
    return set;
}
