/*
 * Checks a single field by putting its text into an otherwise new form and validating the whole
 * form. Callers then pick out their field's failures by its code.
 */
#include "InputValidation.h"

#include "ClubCreationValidator.h"

InputValidation::Results InputValidation::Validate(const QString& errorCode, const QString& input) {
    // Built at the first call and kept, so the rules and the profanity list are set up once.
    static const ClubCreationValidator validator;
    // A new form has an empty managerName, so checking "ClubName" also returns failures for
    // "ManagerName". Results must therefore be filtered by code, not just tested for being empty.
    ClubCreationValidationData form;
    if (errorCode == "ManagerName") form.managerName = input;
    if (errorCode == "ClubName") form.clubName = input;
    if (errorCode == "StadiumName") form.stadiumName = input;
    return validator.Validate(form);
}

bool InputValidation::CheckForError(const Results& results, const QString& errorCode) {
    return std::ranges::count(results, errorCode, &ValidationFailure::ErrorCode);
}

QString InputValidation::GetErrorMessage(const Results& results, const QString& errorCode) {
    const auto failure = std::ranges::find(results, errorCode, &ValidationFailure::ErrorCode);
    return failure == results.end() ? QString() : failure->ErrorMessage;
}
