// What the modal that spends boosts on a player is opened with.
#pragma once

#include "enum_names.h"
#include "parameters/ViewData.h"

NAMED_ENUM(ProfileBoostType, int, Condition = 0, Morale = 1, Injuries = 2, Suspension = 3);
// One boost, or as many as it takes.
NAMED_ENUM(ProfileBoostUse, int, Single = 0, Full = 1);

struct BoostModalParams {
    using Opens = Views<UIConstants::ModalViewID::BoostModal>;

    ProfileBoostType BoostType = ProfileBoostType::Condition;
    int PlayerId = 0;
};
