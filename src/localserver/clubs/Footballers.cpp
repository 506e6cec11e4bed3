/*
 * Works out a footballer from his id alone and stores nothing. The id gives division, group and
 * place in the squad by plain division, and seeds the random sources for the rest, so a changed
 * seed, formula or order of rolls turns everybody into someone else. NeedsOf ties attributes to
 * ratings: AttributesOf rolls a full set, then shifts what the line needs until its mean meets the
 * rating.
 */
#include "clubs/Footballers.h"

#include "random.h"

using ServerTypes::PlayerAttributes;
using A = PlayerAttributes;

namespace {
struct Place {
    int best, also;
};
}  // namespace
// The first eleven of a squad, then those who wait for their turn. Flags from the keeper (1) over the defence (2 to 8)
// and the midfield (16 to 4096) to the attack (8192 to 32768).
static constexpr Place places[squadSize] = {
    {1, 0},     {8, 64},        {4, 0},        {4, 32}, {2, 16},    {512, 4096}, {256, 32},    {256, 2048}, {128, 1024},
    {16384, 0}, {16384, 32768}, {1, 0},        {4, 8},  {8, 4},     {2, 4},      {256, 32},    {32, 256},   {2048, 256},
    {16384, 0}, {8192, 1024},   {32768, 4096}, {4, 2},  {512, 128}, {1, 0},      {16384, 2048}};

// The masks are sums of flags: 14 is 2 to 8, 8176 is 16 to 4096. With several flags set, the line
// furthest back wins.
Line LineOf(int position) {
    if (position & 1) return Line::Keeper;
    if (position & 14) return Line::Defence;
    return position & 8176 ? Line::Midfield : Line::Attack;
}

// Ids start at 1, and places repeat every 25: id 26 is a keeper like id 1.
int PositionOf(int dataId) { return places[(dataId - 1) % squadSize].best; }
int PositionsOf(int dataId) { return PositionOf(dataId) | places[(dataId - 1) % squadSize].also; }

Footballer FootballerOf(int dataId, int card) {
    RandomSource dice(quint64(dataId) * 104729);
    const int index = dataId - 1, place = index % squadSize;
    // Both count from 0: id 501 has index 500, which is group 0 of division 1, the second one.
    const int division = index / (squadSize * groupsOfDivision), group = index / squadSize % groupsOfDivision;
    Footballer he{};
    he.position = PositionOf(dataId);
    he.positions = PositionsOf(dataId);
    he.age = std::clamp(int(dice.Normal(25.5, 4.3)), 17, 36);
    // Clubs range from +2.5 for the first group to -2.5 for the sixteenth; free players all get 1.
    const double club = group < clubsOfDivision ? 2.5 - group / 3.0 : 1;
    he.rating = float(88 - 3 * division + club - (place > 10 ? 4 : 0) - (he.age < 21 ? 3 : 0) + dice.Normal(0, 2));
    he.rating += card == specialCard ? 5 : 0;
    // Nobody of 27 or more has room to grow. The card's bonus is already in the rating, so it
    // lifts the potential as well.
    he.potential = he.rating + float(std::max(0, 27 - he.age) * dice.Real(0.4, 1.6));
    // The rating is clamped first because it is the lower bound for the potential.
    he.rating = std::clamp(he.rating, 40.f, 98.f);
    he.potential = std::clamp(he.potential, he.rating, 99.f);
    he.height = int(dice.Normal(LineOf(he.position) == Line::Keeper ? 190 : 181, 6));
    he.weight = he.height - 103 + dice.Int(-6, 7);
    he.foot = dice.Int(0, 4) ? 1 : 0;
    he.skinColour = dice.Int(0, 5);
    he.hairColour = dice.Int(0, he.age < 33 ? 4 : 5);  // the last one is grey
    he.hairStyle = dice.Int(0, 8);
    he.facialHair = he.age < 23 ? 0 : dice.Int(0, 5);
    return he;
}

const std::vector<float A::*>& NeedsOf(Line line) {
    static const std::vector<float A::*> needs[] = {
        {&A::GkShotStopping, &A::GkHandling, &A::GkPositioning, &A::GkOneOnOnes, &A::GkCommandOfArea,
         &A::GkDistribution, &A::GkSavingPenalties},
        {&A::Tackling, &A::Marking, &A::Positioning, &A::AerialAbility, &A::Strength, &A::Concentration},
        {&A::Passing, &A::Control, &A::Creativity, &A::Stamina, &A::WorkRate, &A::LongPassing},
        {&A::Finishing, &A::Movement, &A::Composure, &A::Pace, &A::Dribbling, &A::Control}};
    // The rows above must stand in the order of the enum Line.
    return needs[int(line)];
}

static float RatingOf(const PlayerAttributes& attributes, Line line) {
    const auto& needs = NeedsOf(line);
    float sum = 0;
    for (const auto need : needs) sum += attributes.*need;
    return sum / float(needs.size());
}

namespace {
// Rolls every attribute in the order of the record.
struct Roll {
    RandomSource dice;
    double middle;
    bool keeper;
    void operator()(const char* name, float& attribute) {
        const bool forKeepers = name[0] == 'G' && name[1] == 'k';
        // Skills of the other trade are weak: a keeper's outfield ones centre 20 lower, an
        // outfield player's goalkeeping on 15.
        const double own = forKeepers == keeper ? middle : keeper ? middle - 20 : 15;
        attribute = float(std::clamp(dice.Normal(own, 6), 1.0, 97.0));
    }
};
}  // namespace

PlayerAttributes AttributesOf(int dataId, Line line, float rating) {
    PlayerAttributes attributes;
    Roll roll{RandomSource(quint64(dataId) * 15485863), rating - 6.0, line == Line::Keeper};
    attributes.Fields(roll);
    // If 80 is wanted and the needed ones average 73.5, each gains 6.5. One that is capped at 100
    // leaves the mean a little short.
    const float missing = rating - RatingOf(attributes, line);
    for (const auto need : NeedsOf(line)) attributes.*need = std::min(attributes.*need + missing, 100.f);
    return attributes;
}

int ValueOf(float rating, float potential, int age) {
    const double youth = age < 25 ? 1 + (potential - rating) * 0.04 : 1 - std::clamp((age - 29) * 0.1, 0.0, 0.8);
    // At rating 60 a man of 27 is worth 400000 and one of 34 half of that. Cutting to int before
    // the last factor keeps values in whole thousands.
    return int(400 * std::pow(1.16, rating - 60) * youth) * 1000;
}

int WageOf(int value) { return std::max(value / 1000, 100); }
