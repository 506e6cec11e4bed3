// Checks one name while it is being typed. The code is the field's: "ManagerName", "ClubName" or "StadiumName".
#pragma once

#include "Validation.h"

class InputValidation {
public:
    using Results = std::vector<ValidationFailure>;

    // The failures of all fields; those that aren't asked for keep what a new form has.
    static Results Validate(const QString& errorCode, const QString& input);
    static bool CheckForError(const Results& results, const QString& errorCode);
    // The key of the text for the first failure of the field; empty without one.
    static QString GetErrorMessage(const Results& results, const QString& errorCode);
};
