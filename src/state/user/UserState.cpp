/*
 * Clears the user data, and finds or makes users. The signed-in user is held apart from UserList,
 * so a search has to look at both. Users added as empty or generated as bots go into the list,
 * while those from PopulateDudUser and GetBotUser belong to the caller alone.
 */
#include "user/UserState.h"

#include "log.h"

void UserData::ClearAllButAuthAndID() {
    EngineLog.Info("User.ClearAllButAuthAndID() called.");
    // The fields are emptied in place and the User object stays, so whoever holds a pointer to it
    // sees the change.
    for (auto* text : {&User->name, &User->email, &User->nationality, &User->language, &User->locale, &User->createTime,
                       &User->displayName, &User->homeKitId, &User->awayKitId, &User->badgeId})
        *text = QString("");
    User->premiumBattlePassOwner = false;
    // Sets zeros instead of removing the entries, so that GetCurrencyAmount finds each currency
    // and logs no error.
    for (const auto currency : EnumValues<GWDConstants::CurrencyType>()) User->AddCurrency(currency, 0);

    Marketing.advertisingId = QString();
    Marketing.accepted = false;
    for (auto* text : {&Session.appVersion, &Session.deviceOS, &Session.deviceType, &Session.authLoc, &Session.authType,
                       &Session.ipAddress})
        *text = QString();
    Preorder.claimed = false;
    UserList.clear();
}

void UserData::ClearAll() {
    EngineLog.Info("User.ClearAll() called.");
    ClearAllButAuthAndID();
    User->authToken = QString("");
    User->authID = QString("");
}

std::shared_ptr<User> UserState::GetUserById(const QString& id, bool createEmptyIfNotFound) {
    // Without HasUserId, an empty id would match the signed-in user before anybody has signed in.
    if (HasUserId() && GetUserId() == id) return data.User;
    if (const auto* known = data.UserList.Find(id)) return *known;
    return createEmptyIfNotFound ? AddEmptyUser(id) : nullptr;
}

std::shared_ptr<User> UserState::AddEmptyUser(const QString& id) {
    if (data.UserList.contains(id)) throw std::invalid_argument("this user is known already");
    const auto user = std::make_shared<User>();
    user->userId = id;
    data.UserList.Set(id, user);
    return user;
}

std::shared_ptr<User> UserState::PopulateDudUser() const {
    const auto user = std::make_shared<User>();
    user->name = QString("Deleted User");
    // Pointers to members let one loop copy the same fields from one user to the other. The userId
    // isn't among them and stays unset.
    for (const auto field :
         {&User::homeKitId, &User::awayKitId, &User::createTime, &User::badgeId, &User::locale, &User::language})
        (*user).*field = (*data.User).*field;
    return user;
}

std::shared_ptr<User> UserState::GetBotUser(const QString& userId, Moment now) {
    const auto bot = std::make_shared<User>();
    bot->isBot = true;
    // Only a null id is replaced; one that is empty but not null is kept.
    bot->userId = userId.isNull() ? QString("botUserId") : userId;
    bot->displayName = QString("Bot User");
    bot->name = QString("Bot Name");
    bot->language = QString("en");
    bot->acceptedTerms = true;
    bot->createTime = ToIsoText(now);
    return bot;
}

std::shared_ptr<User> UserState::GenerateBotUser(const QString& userId, Moment now) {
    // Must be a reference: an unknown id gets an empty entry here, and the next line fills that
    // entry in the list itself.
    auto& user = data.UserList[userId];
    if (!user) user = GetBotUser(userId, now);
    return user;
}
