// Made-up users for development.
#pragma once

#include "user/UserState.h"

namespace UserDataGenerator {

// One of the fixed first names.
QString RandomName();
QString RandomCity();

// The values are fixed; only the object is new.
std::shared_ptr<User> CreateRandomUser();
UserRecords::Marketing CreateRandomMarketing();
UserRecords::Session CreateRandomSession();
UserRecords::Preorder CreateRandomPreorder();
// Signed-in user and records, without other users.
UserData CreateRandomUserData();

}  // namespace UserDataGenerator
