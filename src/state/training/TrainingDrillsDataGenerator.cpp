/*
 * Builds drills in two shapes from fixed values. GenerateDrills walks the samples table and hands
 * each row to GenerateDrill, which makes a drill with attributes and intensity, and stores it
 * under its type. GenerateTrainingDrills doesn't read that table: it makes a small set of its own,
 * keyed by the type's name. Each call makes new objects, so a caller may change what it gets
 * without touching the table or an earlier result.
 */
#include "training/TrainingDrillsDataGenerator.h"

namespace TrainingDrillsDataGenerator {

namespace {

using enum GWDConstants::PlayerAttributeType;
// Each type stands here once, because GenerateDrills uses it as the key of its dictionary. The
// vectors are filled during static initialisation, so the table must not be read from the
// initialiser of a global in another source file, whose order against this one isn't fixed.
const struct {
    // The order of the three members matters: the rows fill them by position, and the loop in
    // GenerateDrills unpacks them by position too.
    TrainingDrillType type;
    TrainingType category;
    // May be empty, as for WarmUp and Stretching; such a drill affects no attribute.
    std::vector<GWDConstants::PlayerAttributeType> attributes;
} samples[] = {
    {TrainingDrillType::RondoDefensive, TrainingType::Defending, {WorkRate, Tackling, Stamina, Positioning}},
    {TrainingDrillType::VideoAnalysis, TrainingType::Defending, {Concentration, Positioning, Movement}},
    {TrainingDrillType::ManManagement, TrainingType::Defending, {Concentration, Positioning, Movement}},
    {TrainingDrillType::StopTheAttacker, TrainingType::Defending, {Marking, Positioning, Tackling}},
    {TrainingDrillType::DefendingCrosses, TrainingType::Defending, {Positioning, AerialAbility, Concentration}},
    {TrainingDrillType::GK_DefendingCrosses, TrainingType::Defending, {AerialAbility, GK_CommandOfArea, GK_Handling}},
    {TrainingDrillType::OffsideTrap, TrainingType::Defending, {Positioning, Concentration, Marking}},
    {TrainingDrillType::Pressing, TrainingType::Defending, {Aggression, Tackling, WorkRate}},
    {TrainingDrillType::Heading, TrainingType::Defending, {AerialAbility, Aggression, Concentration, Positioning}},
    {TrainingDrillType::GK_OneOnOnes, TrainingType::Defending, {GK_OneOnOnes, GK_ShotStopping, Concentration}},
    {TrainingDrillType::GK_Goalkeeping, TrainingType::Defending, {GK_Handling, GK_Distribution, GK_CommandOfArea}},
    {TrainingDrillType::GK_PenaltyPractice, TrainingType::Defending, {GK_SavingPenalties, Concentration}},
    {TrainingDrillType::ShootingTechnique, TrainingType::Attacking, {WorkRate, Tackling, Stamina, Positioning}},
    {TrainingDrillType::PenaltyPractice, TrainingType::Attacking, {Penalties, Composure}},
    {TrainingDrillType::OneOnOneFinishing, TrainingType::Attacking, {Finishing, Movement, Composure}},
    {TrainingDrillType::SlalomDribble, TrainingType::Attacking, {Dribbling, Creativity, Flair, Control}},
    {TrainingDrillType::CounterAttack, TrainingType::Attacking, {Pace, Movement, Passing, Finishing}},
    {TrainingDrillType::PassAndMoveShooting, TrainingType::Attacking, {Passing, Dribbling, Movement, Finishing}},
    {TrainingDrillType::WingPlay, TrainingType::Attacking, {Dribbling, Crossing, Pace, Control}},
    {TrainingDrillType::SetPiecePractice, TrainingType::Attacking, {FreeKicks, Corners, LongShots, Crossing}},
    {TrainingDrillType::SwitchOfPlay, TrainingType::Attacking, {LongPassing, Creativity, Control}},
    {TrainingDrillType::OverlapPassing, TrainingType::Attacking, {Passing, LongPassing, Creativity, Movement}},
    {TrainingDrillType::RondoAttacking, TrainingType::Attacking, {Passing, Creativity, Movement, Control}},
    {TrainingDrillType::CrossCountry, TrainingType::Physical, {Stamina, Strength}},
    {TrainingDrillType::Sprint, TrainingType::Physical, {Pace, Strength}},
    {TrainingDrillType::LongRun, TrainingType::Physical, {Stamina, WorkRate}},
    {TrainingDrillType::ShuttleRuns, TrainingType::Physical, {Pace, Movement, Stamina, WorkRate}},
    {TrainingDrillType::WarmUp, TrainingType::Physical, {}},
    {TrainingDrillType::Stretching, TrainingType::Physical, {}},
    {TrainingDrillType::Gym, TrainingType::Physical, {Strength}},
    {TrainingDrillType::HurdleJumps, TrainingType::Physical, {Strength, AerialAbility, Pace, Stamina}},
    {TrainingDrillType::CariocaWithLadders, TrainingType::Physical, {Pace, Movement}},
};

}  // namespace

// The type goes into the drill only as its name, in ID; GenerateDrills keeps the type itself as
// the key. The attributes are added to the new drill's own list.
std::shared_ptr<TrainingDrill> GenerateDrill(TrainingDrillType type, TrainingType category,
                                             const std::vector<GWDConstants::PlayerAttributeType>& attributes) {
    auto drill = std::make_shared<TrainingDrill>();
    drill->ID = EnumName(type);
    drill->Category = category;
    drill->AffectedAttributes.AddRange(attributes);
    drill->Intensity = TrainingIntensity{TrainingIntensityType::Low, 1, 1, 1};
    return drill;
}

ReactiveSerialisableDictionary<TrainingDrillType, std::shared_ptr<TrainingDrill>> GenerateDrills() {
    ReactiveSerialisableDictionary<TrainingDrillType, std::shared_ptr<TrainingDrill>> drills;
    for (const auto& [type, category, attributes] : samples)
        drills.Add(type, GenerateDrill(type, category, attributes));
    return drills;
}

// Unlike GenerateDrill, this fills DrillType, which TrainingDrillsState::GetDrillByType compares.
// ID, attributes and intensity keep their defaults.
std::shared_ptr<TrainingDrills> GenerateTrainingDrills() {
    auto set = std::make_shared<TrainingDrills>();
    // The first entry is written as a std::pair because the element type of the list is deduced
    // from it; the bare braces after it couldn't give one. The category comes from here and not
    // from samples, so a search for Physical in this set finds PassAndMoveShooting.
    for (const auto& [type, category] : {std::pair(TrainingDrillType::RondoDefensive, TrainingType::Attacking),
                                         {TrainingDrillType::VideoAnalysis, TrainingType::Defending},
                                         {TrainingDrillType::PassAndMoveShooting, TrainingType::Physical}}) {
        auto drill = std::make_shared<TrainingDrill>();
        drill->DrillType = type;
        drill->Category = category;
        set->Drills.Add(EnumName(type), drill);
    }
    return set;
}

}  // namespace TrainingDrillsDataGenerator
