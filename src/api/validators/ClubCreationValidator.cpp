/*
 * Sets up the rules for the three names that a new club needs. The constructor hands over the
 * profanity list, then adds one kind of rule after another for all names. Failures are reported in
 * the order of the rules, so a search for the first one of a field finds the most basic: a single
 * blank breaks both the "empty" and the "minimum" rule, and "empty" comes first.
 */
#include "ClubCreationValidator.h"

#include "RuleExtensions.h"

ClubCreationValidator::ClubCreationValidator() {
    RuleExtensions::InitializeProfanityList(base64Json);

    using Data = ClubCreationValidationData;
    // One row for each name, so that a limit or text key is changed in one place.
    const struct {
        QString Data::* field;
        const char* name;
        int longest;
        const char* profanity;
    } names[] = {{&Data::managerName, "ManagerName", 15, "club-creation-validation-manager-profanity"},
                 {&Data::clubName, "ClubName", 15, "club-creation-validation-club-profanity"},
                 {&Data::stadiumName, "StadiumName", 25, "error"}};
    const auto forEachName = [&](auto check) {
        for (const auto& name : names) RuleFor(name.field, name.name, check(name));
    };
    // Keeps the code "NotNull". A null name breaks the next rule too, which reports under the
    // field's name.
    forEachName([](auto&) { return NotNull(); });
    forEachName([](auto& name) { return NotEmpty().Reports(name.name, "club-creation-validation-empty"); });
    forEachName([](auto& name) { return MinimumLength(3).Reports(name.name, "club-creation-validation-minimum"); });
    forEachName(
        [](auto& name) { return MaximumLength(name.longest).Reports(name.name, "club-creation-validation-maximum"); });
    forEachName([](auto& name) {
        return RuleExtensions::SpecialCharacterCheck().Reports(name.name, "club-creation-validation-special");
    });
    forEachName([](auto& name) { return RuleExtensions::ProfanityCheck().Reports(name.name, name.profanity); });
}
