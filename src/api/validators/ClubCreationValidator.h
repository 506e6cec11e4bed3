// What the names of a club, its manager and its stadium must be like. Each message is the key of a text.
#pragma once

#include "Validation.h"

struct ClubCreationValidationData : BaseValidationData {
    QString clubName = "Default FC", managerName = "", stadiumName = "Default Stadium";
    QString badgeSpriteRef, homeKitSpriteRef, awayKitSpriteRef, stadiumSpriteRef;  // not checked
};

// Failures carry the code "ManagerName", "ClubName" or "StadiumName".
class ClubCreationValidator : public BaseValidator<ClubCreationValidationData> {
public:
    ClubCreationValidator();

private:
    static const char* const base64Json;
};
