/*
 * Signs players in and keeps their accounts. A sign-in looks up the user behind a device id or a
 * platform player, makes one through NewUser if the request allows it, and ends in a new session;
 * the other account calls then work on call.user. The users table joins it all: devices point to
 * it, and a device or player leads to one user at most. Checks throw a Refusal, in the unlink
 * calls even after the write, so a refusal has to take back what its call has written. AddAccounts
 * makes the tables and ties the calls to their addresses.
 */
#include "managers/Accounts.h"

#include "ServerUsers.h"
#include "calls/Sessions.h"
#include "clubs/Clubs.h"
#include "managers/Inventory.h"
#include "managers/Wallet.h"

// A wished name that is empty or taken doesn't fail: the account gets "player-" and the last 12
// characters of its id instead. The username column compares with NOCASE, so with "Ann" there,
// "ann" counts as taken.
QString NewUser(World& world, const QString& username) {
    const QString id = NewId();
    const bool free = !username.isEmpty() && !world.db.Value<int>("SELECT 1 FROM users WHERE username = ?", username);
    world.db.Run(
        "INSERT INTO users (id, username, created, home_kit, away_kit, badge) "
        "VALUES (?, ?, ?, 'kit_default_1', 'kit_default_2', 'badge_default_1')",
        id, free ? username : "player-" + id.right(12), world.now);
    // The user's row has to be there first, since the items refer to it.
    OpenWallet(world, id);
    GrantStartItems(world, id);
    return id;
}

// The games platform's token names its player before the first dot.
static QString PlatformPlayer(const QString& token) {
    // From "abc.def.ghi" this takes "abc". A token without a dot is taken whole; an empty one, or
    // one that starts with a dot, is refused.
    const QString player = token.section('.', 0, 0);
    if (player.isEmpty()) throw Refusal(401, "the games platform doesn't know this token");
    return player;
}

static void CheckDeviceId(const QString& id) {
    // isEmpty() holds for a null id too.
    if (id.isEmpty() || id.size() > 128) throw Refusal(400, "a device id has 1 to 128 characters");
}

// A known device just gets a new session. An unknown one gets an account only if the request sets
// Create, otherwise 404. The new row in devices is what leads the next sign-in back to the same
// account.
static Wire::Session AuthenticateDevice(Call& call, const Wire::AuthenticateDevice& device) {
    CheckDeviceId(device.Id);
    auto user = call.world.db.Value<QString>("SELECT user FROM devices WHERE id = ?", device.Id);
    if (!user) {
        if (!device.Create) throw Refusal(404, "there is no such account");
        user = NewUser(call.world);
        call.world.db.Run("INSERT INTO devices (id, user) VALUES (?, ?)", device.Id, *user);
    }
    return StartSession(call.world, *user);
}

// Works like AuthenticateDevice, but the player is kept in the user's own row. Username is only a
// wish for the moment when the account is made; later sign-ins ignore it.
static Wire::Session AuthenticatePlatform(Call& call, const Wire::AuthenticatePlatform& platform) {
    const QString player = PlatformPlayer(platform.Token);
    auto user = call.world.db.Value<QString>("SELECT id FROM users WHERE platform_id = ?", player);
    if (!user) {
        if (!platform.Create) throw Refusal(404, "there is no such account");
        user = NewUser(call.world, platform.Username);
        call.world.db.Run("UPDATE users SET platform_id = ? WHERE id = ?", player, *user);
    }
    return StartSession(call.world, *user);
}

// The names in the binding follow the order of the SELECT, and the result is filled by position,
// so these have to change together.
static ServerTypes::UserMetaData CosmeticsOf(World& world, const QString& user) {
    const auto row = world.db.Row<QString, QString, QString, QString>(
        "SELECT away_kit, badge, home_kit, club_name FROM users WHERE id = ?", user);
    if (!row) throw Refusal(404, "there is no such user");
    const auto& [awayKit, badge, homeKit, clubName] = *row;
    return {awayKit, badge, homeKit, clubName};
}

// Answers in the order of the ids. Unknown ids are left out, so the list may be shorter than the
// query, and an id given twice comes twice. An id that is found costs two queries, which the limit
// of 100 keeps in bounds.
static Wire::Users GetUsers(Call& call, const Wire::UserQuery& query) {
    if (query.Ids.size() > 100) throw Refusal(400, "at most 100 users at a time");
    Wire::Users users;
    for (const auto& id : query.Ids)
        for (const auto& [username, display, language, created] : call.world.db.Rows<QString, QString, QString, Moment>(
                 "SELECT username, display_name, lang_tag, created FROM users WHERE id = ?", id))
            users.List.push_back(
                {id, username, display, language, ToIsoText(created), ToJsonText(CosmeticsOf(call.world, id)), {}});
    return users;
}

static Wire::Account GetAccount(Call& call) {
    Wire::Account account;
    // at(0) throws if the caller's row is gone, because GetUsers then gives an empty list.
    account.User = GetUsers(call, {{call.user}}).List.at(0);
    account.User.PlatformId =
        call.world.db.Value<QString>("SELECT platform_id FROM users WHERE id = ?", call.user).value();
    // The rowid gives the order of linking, so devices can't be made WITHOUT ROWID as users is.
    account.Devices =
        call.world.db.Values<Wire::Device, QString>("SELECT id FROM devices WHERE user = ? ORDER BY rowid", call.user);
    return account;
}

namespace {
// A text that a request may set; null leaves it as it is.
struct TextChange {
    Sql statement;
    QString text;
};
}  // namespace
// Each statement takes the text first and the user's id second. Lengths are checked one by one, so
// earlier texts are already written when a later one is refused. An empty text isn't null: it is
// written and clears the field.
static void ChangeTexts(Call& call, std::initializer_list<TextChange> changes) {
    for (const auto& [statement, text] : changes) {
        if (text.size() > 255) throw Refusal(400, "this text is too long");
        if (!text.isNull()) call.world.db.Run(statement, text, call.user);
    }
}

static void UpdateAccount(Call& call, const Wire::AccountUpdate& update) {
    const QString username = update.Username.simplified();  // blanks don't make it another one
    // simplified() leaves a null name null, so ChangeTexts skips it. A name that is given, such as
    // "  Ann   Lee ", is kept as "Ann Lee".
    if (!update.Username.isNull()) {
        if (username.isEmpty()) throw Refusal(400, "a user needs a name");
        // The user's own row is left out, so that changing "ann" to "Ann" isn't taken for a clash.
        if (call.world.db.Value<int>("SELECT 1 FROM users WHERE username = ? AND id <> ?", username, call.user))
            throw Refusal(409, "Username is already in use.");
    }
    ChangeTexts(call, {{"UPDATE users SET username = ? WHERE id = ?", username},
                       {"UPDATE users SET display_name = ? WHERE id = ?", update.DisplayName},
                       {"UPDATE users SET avatar_url = ? WHERE id = ?", update.AvatarUrl},
                       {"UPDATE users SET lang_tag = ? WHERE id = ?", update.LangTag},
                       {"UPDATE users SET location = ? WHERE id = ?", update.Location},
                       {"UPDATE users SET timezone = ? WHERE id = ?", update.Timezone}});
}

static void DeleteAccount(Call& call) {
    // The club is left while the user's row still exists. The delete then takes along the rows
    // that refer to users with ON DELETE CASCADE, such as devices, terms and items, which SQLite
    // does only with foreign keys switched on.
    LeaveClub(call.world, call.user);
    call.world.db.Run("DELETE FROM users WHERE id = ?", call.user);
}

static void LinkDevice(Call& call, const Wire::DeviceLink& device) {
    CheckDeviceId(device.Id);
    // There are three cases: another user's device is refused, the caller's own is left as it is,
    // so linking twice is no error, and an unknown one is added.
    const auto owner = call.world.db.Value<QString>("SELECT user FROM devices WHERE id = ?", device.Id);
    if (owner && *owner != call.user) throw Refusal(409, "Device ID is already in use.");
    if (!owner) call.world.db.Run("INSERT INTO devices (id, user) VALUES (?, ?)", device.Id, call.user);
}

static void LinkPlatform(Call& call, const Wire::PlatformLink& platform) {
    const QString player = PlatformPlayer(platform.Token);
    const auto owner = call.world.db.Value<QString>("SELECT id FROM users WHERE platform_id = ?", player);
    if (owner && *owner != call.user) throw Refusal(409, "This player is already in use.");
    // coalesce lets a missing platform_id count as the player asked for, so the row matches if it
    // has none or has this one already. With "p1" stored, linking "p1" again succeeds, while "p2"
    // matches no row and is refused.
    if (!call.world.db.Run("UPDATE users SET platform_id = ? WHERE id = ? AND coalesce(platform_id, ?) = ?", player,
                           call.user, player, player))
        throw Refusal(409, "This account already has a player.");
}

// An account without any way in would be lost.
static void KeepAWayIn(Call& call) {
    // This has to run after the unlinking, so that it sees what is left. One device or a platform
    // player is enough.
    if (!call.world.db.Value<int>("SELECT 1 FROM devices WHERE user = ? UNION ALL SELECT 1 FROM users WHERE id = ? AND "
                                  "platform_id IS NOT NULL",
                                  call.user, call.user))
        throw Refusal(403, "The last way into an account can't be unlinked.");
}

static void UnlinkDevice(Call& call, const Wire::DeviceLink& device) {
    // Another user's device matches no row either and gets the same answer as an unknown one.
    if (!call.world.db.Run("DELETE FROM devices WHERE id = ? AND user = ?", device.Id, call.user))
        throw Refusal(404, "This device isn't linked.");
    KeepAWayIn(call);
}

static void UnlinkPlatform(Call& call, const Wire::PlatformLink& platform) {
    // The token has to name the player who is linked now; with another one nothing changes and the
    // call is refused.
    if (!call.world.db.Run("UPDATE users SET platform_id = NULL WHERE id = ? AND platform_id = ?", call.user,
                           PlatformPlayer(platform.Token)))
        throw Refusal(404, "This player isn't linked.");
    KeepAWayIn(call);
}

namespace {
struct ById {
    QString userId;
    template <class V> void Fields(V& v) { v("userId", userId); }
};
}  // namespace

// Works for any user, not just the caller; an unknown id ends in the 404 of CosmeticsOf.
static ServerTypes::HydratedUserMetadata GetUserCosmetics(Call& call, const ById& user) {
    return {CosmeticsOf(call.world, user.userId)};
}

// What the request leaves out stays as it is.
static void SetUserCosmetics(Call& call, const ServerTypes::UserMetaData& chosen) {
    // All three items are checked before the first of them is written.
    for (const auto& item : {chosen.homeKitId, chosen.awayKitId, chosen.badgeId})
        if (!item.isNull() && !Owns(call.world, call.user, item)) throw Refusal(403, "this item isn't yours");
    // CheckedClubName gets only a name that was sent. A missing one goes on as null, which
    // ChangeTexts skips.
    ChangeTexts(call, {{"UPDATE users SET home_kit = ? WHERE id = ?", chosen.homeKitId},
                       {"UPDATE users SET away_kit = ? WHERE id = ?", chosen.awayKitId},
                       {"UPDATE users SET badge = ? WHERE id = ?", chosen.badgeId},
                       {"UPDATE users SET club_name = ? WHERE id = ?",
                        chosen.clubName.isNull() ? QString() : CheckedClubName(chosen.clubName)}});
}

// Accounts are made by signing in. This address tells a form what is wrong with it.
static ServerTypes::HydratedUser CheckUser(Call& call, const ServerTypes::User& form) {
    // Faults are gathered instead of thrown one by one, so the form learns of all of them in one
    // answer.
    Refusal::Fields wrong;
    const auto platform = call.world.db.Value<QString>("SELECT platform_id FROM users WHERE id = ?", call.user).value();
    if (form.authId != platform) wrong.push_back({"authId", "this player isn't linked"});
    if (form.name.trimmed().isEmpty()) wrong.push_back({"name", "a user needs a name"});
    if (!wrong.empty()) throw Refusal(400, "the user isn't complete", wrong);
    // Nothing is stored. The form goes back with the caller's id, whatever id it came with.
    auto user = form;
    user.userId = call.user;
    return {user};
}

// For who wants to see what a request carries.
static json::value Echo(Call& call) {
    return {{"query", call.query.toString(QUrl::FullyDecoded).toStdString()}, {"body", call.body.toStdString()}};
}

static void SaveTerms(Call& call, const ServerTypes::TermsPayload& terms) {
    // The user is the primary key, so a new answer replaces the last one and no history is kept.
    call.world.db.Run(
        "INSERT OR REPLACE INTO terms (user, time, accepted, marketing, app_version, device_os, device_type, "
        "advertising_id) VALUES (?, ?, ?, ?, ?, ?, ?, ?)",
        call.user, call.world.now, terms.acceptedTerms, terms.marketingAccepted, terms.appVersion, terms.deviceOS,
        terms.deviceType, terms.advertisingId);
}

void AddAccounts(Calls& calls) {
    // platform_id is UNIQUE but may be NULL, and SQLite lets any number of rows hold NULL there,
    // so accounts that only use devices don't clash.
    calls.Table(
        "CREATE TABLE IF NOT EXISTS users (id TEXT PRIMARY KEY, username TEXT NOT NULL UNIQUE COLLATE NOCASE, "
        "created INTEGER NOT NULL, platform_id TEXT UNIQUE, display_name TEXT NOT NULL DEFAULT '', "
        "avatar_url TEXT NOT NULL DEFAULT '', lang_tag TEXT NOT NULL DEFAULT 'en', location TEXT NOT NULL DEFAULT '', "
        "timezone TEXT NOT NULL DEFAULT '', home_kit TEXT NOT NULL DEFAULT '', away_kit TEXT NOT NULL DEFAULT '', "
        "badge TEXT NOT NULL DEFAULT '', club_name TEXT NOT NULL DEFAULT '') WITHOUT ROWID");
    // The device id is the key, so a device opens one account, while an account may have many
    // devices.
    calls.Table(
        "CREATE TABLE IF NOT EXISTS devices (id TEXT PRIMARY KEY, user TEXT NOT NULL REFERENCES users (id) "
        "ON DELETE CASCADE)");
    calls.Table(
        "CREATE TABLE IF NOT EXISTS terms (user TEXT PRIMARY KEY REFERENCES users (id) ON DELETE CASCADE, "
        "time INTEGER, accepted INTEGER, marketing INTEGER, app_version TEXT, device_os TEXT, device_type TEXT, "
        "advertising_id TEXT)");
    // These two can't ask for a session, since they are what starts one.
    calls.Add("POST /account/authenticate/device", AuthenticateDevice, Door::ServerKey);
    calls.Add("POST /account/authenticate/platform", AuthenticatePlatform, Door::ServerKey);
    calls.Add("GET /account", GetAccount);
    calls.Add("PUT /account", UpdateAccount);
    calls.Add("DELETE /account", DeleteAccount);
    calls.Add("POST /account/link/device", LinkDevice);
    calls.Add("POST /account/link/platform", LinkPlatform);
    calls.Add("POST /account/unlink/device", UnlinkDevice);
    calls.Add("POST /account/unlink/platform", UnlinkPlatform);
    calls.Add("POST /users", GetUsers);
    calls.Add("POST /api/users", CheckUser, Door::Rest);
    for (const char* echo : {"GET /echo", "POST /echo", "PUT /echo", "PATCH /echo", "DELETE /echo"})
        calls.Add(echo, Echo, Door::Open);
    calls.Add("POST /rpc/rpc_get_user_cosmetics", GetUserCosmetics);
    calls.Add("POST /rpc/rpc_set_user_cosmetics", SetUserCosmetics);
    calls.Add("POST /rpc/rpc_save_terms_and_conditions", SaveTerms);
}
