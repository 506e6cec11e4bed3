/*
 * Builds the attribute groups of a player, each with a title, a rating and a bar for each
 * attribute. GroupsOf picks the types that suit him, and the constructor looks its type up in a
 * fixed table of text keys and pointers to members. The bars read their values through those
 * pointers, so an attribute is added to a group with a line in the table.
 */
#include "AttributeGroupViewModel.h"

namespace {

using Type = AttributeGroupViewModel::Type;

struct Group {
    const char* title;
    // Pointers to members and not values, so one group serves whichever player it is applied to.
    std::vector<std::pair<const char*, Reactive<float> PlayerAttributes::*>> attributes;
};

const Group& Of(Type type) {
    using A = PlayerAttributes;
    // Built at the first call and kept from then on, so callers may hold on to the reference they
    // get. The lines of a group are in the order of its bars, while the order of the groups comes
    // from GroupsOf. One key can stand for two members: attribute-positioning reads Positioning
    // for an outfield player and GkPositioning for a keeper.
    static const std::map<Type, Group> groups{
        {Type::TechnicalOutfield,
         {"tactics-technical",
          {{"attribute-aerial-ability", &A::AerialAbility},
           {"attribute-control", &A::Control},
           {"attribute-crossing", &A::Crossing},
           {"attribute-dribbling", &A::Dribbling},
           {"attribute-finishing", &A::Finishing},
           {"attribute-long-passing", &A::LongPassing},
           {"attribute-long-shots", &A::Longshots},
           {"attribute-marking", &A::Marking},
           {"attribute-movement", &A::Movement},
           {"attribute-passing", &A::Passing},
           {"attribute-tackling", &A::Tackling}}}},
        {Type::TechnicalGk,
         {"tactics-technical",
          {{"attribute-aerial-ability", &A::AerialAbility},
           {"attribute-command-of-area", &A::GkCommandOfArea},
           {"attribute-distribution", &A::GkDistribution},
           {"attribute-handling", &A::GkHandling},
           {"attribute-one-on-ones", &A::GkOneOnOnes},
           {"attribute-saving-penalties", &A::GkSavingPenalties},
           {"attribute-shot-stopping", &A::GkShotStopping}}}},
        {Type::SetPieces,
         {"tactics-set-pieces",
          {{"corners", &A::Corners}, {"attribute-free-kicks", &A::Freekicks}, {"attribute-penalties", &A::Penalties}}}},
        {Type::PhysicalOutfield,
         {"tactics-physical",
          {{"attribute-pace", &A::Pace},
           {"attribute-stamina", &A::Stamina},
           {"attribute-strength", &A::Strength},
           {"attribute-work-rate", &A::WorkRate}}}},
        {Type::PhysicalGk, {"tactics-physical", {{"attribute-pace", &A::Pace}, {"attribute-strength", &A::Strength}}}},
        {Type::MentalOutfield,
         {"tactics-mental",
          {{"attribute-aggression", &A::Aggression},
           {"attribute-composure", &A::Composure},
           {"attribute-concentration", &A::Concentration},
           {"attribute-creativity", &A::Creativity},
           {"attribute-flair", &A::Flair},
           {"attribute-leadership", &A::Leadership},
           {"attribute-positioning", &A::Positioning}}}},
        {Type::MentalGk,
         {"tactics-mental",
          {{"attribute-aggression", &A::Aggression},
           {"attribute-composure", &A::Composure},
           {"attribute-concentration", &A::Concentration},
           {"attribute-leadership", &A::Leadership},
           {"attribute-positioning", &A::GkPositioning}}}}};
    // Throws std::out_of_range for a type that has no entry above.
    return groups.at(type);
}

}  // namespace

std::vector<Type> AttributeGroupViewModel::GroupsOf(const Player& player) {
    // A keeper gets three groups, without set pieces; the others get four.
    if (player.IsGK()) return {Type::TechnicalGk, Type::PhysicalGk, Type::MentalGk};
    return {Type::TechnicalOutfield, Type::SetPieces, Type::PhysicalOutfield, Type::MentalOutfield};
}

AttributeGroupViewModel::AttributeGroupViewModel(ILocalizer& texts, Type type, std::shared_ptr<Player> player) {
    const auto& group = Of(type);
    // The group lives in the static table, so the binding may refer to it after the constructor
    // has returned.
    title.setBinding([&texts, &group] { return texts.LocalizeAsync(group.title); });
    // Worked out once, here, while the bars below follow the player through their bindings.
    rating = player->GetAttributeGroupingRating(type, false);
    std::vector<std::shared_ptr<AttributeProgressBarComponent>> bars;
    for (const auto& [key, attribute] : group.attributes) {
        const auto bar = std::make_shared<AttributeProgressBarComponent>(key);
        bar->name.setBinding([&texts, key] { return texts.LocalizeAsync(key); });
        // The binding shares ownership of the player, so he stays alive as long as the bar can
        // read him.
        bar->value.setBinding([player, attribute] { return double((*player).Attributes.*attribute); });
        bars.push_back(bar);
    }
    attributes.Show(std::move(bars));
}
