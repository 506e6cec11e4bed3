// Who plays, and whom the game has met.
#pragma once

#include "core/BaseState.h"
#include "user/User.h"

// What the server may know of the signed-in player beside the account.
namespace UserRecords {

struct Marketing {
    QString userId, advertisingId;
    bool accepted = false;
    int gdprAcceptedDate = 0, gdprRejectedDate = 0;

    FIELDS(userId, advertisingId, accepted, gdprAcceptedDate, gdprRejectedDate)
};
struct Registration {
    QString userId, appVersion, authLoc, authType, deviceOS, deviceType;
    int registrationDate = 0;

    FIELDS(userId, appVersion, authLoc, authType, deviceOS, deviceType, registrationDate)
};
struct Preorder {
    QString userId;
    bool claimed = false, preordered = false;

    FIELDS(userId, claimed, preordered)
};
struct Session {
    QString userId, appVersion, authLoc, authType, deviceOS, deviceType, ipAddress;
    int lastLoginTime = 0;

    FIELDS(userId, appVersion, authLoc, authType, deviceOS, deviceType, ipAddress, lastLoginTime)
};

}  // namespace UserRecords

struct UserData : BaseData {
    std::shared_ptr<::User> User = std::make_shared<::User>();  // the signed-in one; always there
    OrderedMap<QString, std::shared_ptr<::User>> UserList;      // all others, by their ids
    UserRecords::Marketing Marketing;
    UserRecords::Registration Registration;
    UserRecords::Preorder Preorder;
    UserRecords::Session Session;

    // Forgets everything but the sign-in.
    void ClearAllButAuthAndID();
    // Forgets the sign-in as well, though not the user's id.
    void ClearAll();

    FIELDS(Saving, User, UserList, Marketing, Registration, Preorder, Session)
};

class UserState : public State<UserData> {
public:
    // The sign-in survives it.
    void ResetData() override { data.ClearAllButAuthAndID(); }

    std::shared_ptr<User> GetCurrentUser() const { return data.User; }
    QString GetUserId() const { return data.User->userId; }
    bool HasUserId() const { return !GetUserId().isEmpty(); }
    QString GetAuthId() const { return data.User->authID; }
    int GetCurrencyAmount(GWDConstants::CurrencyType currencyType) const {
        return data.User->GetCurrencyAmount(currencyType);
    }

    // The signed-in user or another one; for an unknown id nothing, or a new empty user.
    std::shared_ptr<User> GetUserById(const QString& id, bool createEmptyIfNotFound);
    // Fails when the id is known already.
    std::shared_ptr<User> AddEmptyUser(const QString& id);
    // Stands for the owner of a club who can't be found, in the signed-in user's colours. The state doesn't keep it.
    std::shared_ptr<User> PopulateDudUser() const;

    static std::shared_ptr<User> GetBotUser(const QString& userId, Moment now);
    // The known user of this id, or a bot under it.
    std::shared_ptr<User> GenerateBotUser(const QString& userId, Moment now);
};
