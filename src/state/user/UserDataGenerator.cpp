/*
 * Puts together a whole UserData from small makers, one for each record. Only RandomName and
 * RandomCity draw at random; the other makers return the same values at every call.
 */
#include "user/UserDataGenerator.h"

#include "random.h"

namespace UserDataGenerator {

static constexpr const char* firstNames[] = {
    "Abel",  "Ada",  "Alma", "Anton", "Aria",  "Basil", "Bela",  "Cara",  "Cyril", "Dario",  "Delia", "Edda",
    "Edwin", "Elin", "Emil", "Enzo",  "Fay",   "Felix", "Flora", "Greta", "Hanno", "Hedda",  "Hugo",  "Ida",
    "Ilya",  "Iris", "Ivo",  "Jana",  "Jonas", "Kira",  "Lars",  "Lea",   "Leon",  "Lotte",  "Mara",  "Milo",
    "Nadia", "Nils", "Nora", "Oskar", "Petra", "Quinn", "Rosa",  "Silas", "Tilda", "Viktor", "Ada"};
static constexpr const char* cities[] = {"Aldermoor",  "Brackwater", "Cinderholm",  "Dunmarsh",
                                         "Eastfallow", "Fernhaven",  "Graywick",    "Hollowmere",
                                         "Ironbeck",   "Lakenford",  "Mistral Bay", "Thornquay"};

// Makes a new RandomSource for each draw, so no state is shared between calls.
QString RandomName() { return RandomSource().Pick(firstNames); }
QString RandomCity() { return RandomSource().Pick(cities); }

// Two users made here are separate objects with the same userId, so they can't both stand in a
// list that is keyed by it.
std::shared_ptr<User> CreateRandomUser() {
    const auto user = std::make_shared<User>();
    user->userId = QString("1-2-3-4");
    user->authID = QString("3421");
    user->authToken = QString("3105");
    user->name = QString("Name");
    user->email = QString("Email");
    user->nationality = QString("British");
    user->language = QString("English");
    user->locale = QString("en-gb");
    user->acceptedTerms = true;
    return user;
}

// All defaults: nothing accepted, no dates, no texts.
UserRecords::Marketing CreateRandomMarketing() { return {}; }

// Each text is the name of its own field, which shows where a displayed value comes from. userId
// and lastLoginTime keep their defaults.
UserRecords::Session CreateRandomSession() {
    UserRecords::Session session;
    session.appVersion = "appVersion";
    session.deviceOS = "deviceOS";
    session.deviceType = "deviceType";
    session.authLoc = "authLoc";
    session.authType = "authType";
    session.ipAddress = "ipAddress";
    return session;
}

UserRecords::Preorder CreateRandomPreorder() {
    UserRecords::Preorder preorder;
    preorder.claimed = true;
    return preorder;
}

UserData CreateRandomUserData() {
    UserData data;
    // Takes the place of the empty user that UserData makes for itself. UserList and Registration
    // stay as they were made.
    data.User = CreateRandomUser();
    data.Marketing = CreateRandomMarketing();
    data.Session = CreateRandomSession();
    data.Preorder = CreateRandomPreorder();
    return data;
}

}  // namespace UserDataGenerator
