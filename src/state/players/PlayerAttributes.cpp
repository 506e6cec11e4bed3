/*
 * Finds a player's attributes by type, by group or all together. Two tables of member pointers
 * turn an enum's value into members of whichever object is asked, and one lookup checks the range
 * for both. Adding changes pairs two lists of attributes by their place.
 */
#include "players/PlayerAttributes.h"

#include <stdexcept>

using A = PlayerAttributes;
using GWDConstants::PlayerAttributeType;

// By PlayerAttributeType, from 1 on.
static constexpr Reactive<float> A::* byType[] = {
    &A::Control,           &A::Crossing,       &A::Dribbling,       &A::Finishing,      &A::LongPassing,
    &A::Longshots,         &A::Marking,        &A::Movement,        &A::Passing,        &A::Tackling,
    &A::AerialAbility,     &A::Pace,           &A::Stamina,         &A::Strength,       &A::WorkRate,
    &A::Aggression,        &A::Composure,      &A::Concentration,   &A::Creativity,     &A::Flair,
    &A::Leadership,        &A::Positioning,    &A::GkCommandOfArea, &A::GkDistribution, &A::GkOneOnOnes,
    &A::GkSavingPenalties, &A::GkShotStopping, &A::GkHandling,      &A::Freekicks,      &A::Corners,
    &A::Penalties};

// By AttributeGroupType. Sums depend on the order of their terms.
static const std::vector<Reactive<float> A::*> groups[] = {
    {&A::AerialAbility, &A::Control, &A::Crossing, &A::Dribbling, &A::Finishing, &A::LongPassing, &A::Longshots,
     &A::Marking, &A::Movement, &A::Passing, &A::Tackling},
    {&A::AerialAbility, &A::GkCommandOfArea, &A::GkDistribution, &A::GkHandling, &A::GkOneOnOnes, &A::GkSavingPenalties,
     &A::GkShotStopping},
    {&A::Corners, &A::Freekicks, &A::Penalties},
    {&A::Pace, &A::Stamina, &A::Strength, &A::WorkRate},
    {&A::Pace, &A::Strength},
    {&A::Aggression, &A::Composure, &A::Concentration, &A::Creativity, &A::Flair, &A::Leadership, &A::Positioning},
    {&A::Aggression, &A::Composure, &A::Concentration, &A::Leadership, &A::Positioning}};

// "first" is the enum value of the table's first entry. The result refers into the table, so the
// table must outlive it, as the static ones here do.
template <class Table, class Type>
static const auto& Entry(const Table& table, Type type, int first) {
    // Signed, so that a value below the first turns negative and is caught: 0 with a first of 1
    // gives -1.
    const auto index = static_cast<qint64>(type) - first;
    if (index < 0 || index >= std::ssize(table))
        throw std::out_of_range("type: " + std::to_string(static_cast<int>(type)));
    return table[index];
}

const Reactive<float>& PlayerAttributes::GetAttributeByType(PlayerAttributeType type) const {
    // Types run from 1, Control, to 31, Penalties. Determination, Volleying, LongThrows and
    // GkPositioning have no entry, so they are reached by name or through All().
    return this->*Entry(byType, type, 1);
}
Reactive<float>& PlayerAttributes::GetAttributeByType(PlayerAttributeType type) {
    return this->*Entry(byType, type, 1);
}

float PlayerAttributes::GetGroupingRating(GWDConstants::AttributeGroupType group, bool includeRemainder) const {
    const auto& attributes = Entry(groups, group, 0);
    float sum = 0;
    for (const auto attribute : attributes) sum += this->*attribute;
    const float mean = sum / static_cast<float>(attributes.size());
    // Cut, not rounded: 81 and 84 have a mean of 82.5, which gives 82 without the remainder.
    return includeRemainder ? mean : std::trunc(mean);
}

std::vector<Reactive<float>*> PlayerAttributes::All() {
    // Fields() calls this with each attribute in turn. The pointers lead into this very object and
    // are good only while it lives.
    struct {
        std::vector<Reactive<float>*> all;
        void operator()(const char*, Reactive<float>& attribute) { all.push_back(&attribute); }
    } fields;
    Fields(fields);
    return fields.all;
}

// Taken by value because All() needs an object it may change. The copy also lets a player's
// attributes be added to themselves.
void PlayerAttributes::Add(PlayerAttributes changes) {
    const auto all = All(), added = changes.All();
    for (std::size_t i = 0; i < all.size(); ++i) *all[i] = *all[i] + *added[i];
}
