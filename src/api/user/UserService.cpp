/*
 * Turns requests about the player's account, name and kits into calls on the shared rpc object,
 * and the server's answers into plain values for the caller. A ServerError goes no further than
 * the methods that catch it: SaveUsername and SetUserCosmetics return its message as text,
 * GetUserCosmetics returns nothing. The remaining calls leave refusals to the wrappers LogRefusal
 * and EmptyIfRefused. Nothing is kept between calls, so they may come in any order.
 */
#include "user/UserService.h"

#include "Replies.h"

#include <QCoreApplication>
#include <QSysInfo>

using ServerTypes::HydratedUserMetadata;

#if defined(Q_OS_ANDROID) || defined(Q_OS_IOS)
// Chosen when the program is built, not by looking at the device it runs on.
static constexpr char deviceType[] = "Handheld";
#else
static constexpr char deviceType[] = "Desktop";
#endif

Task<std::optional<QString>> UserService::SaveUsername(QString userId, QString username, QString displayName,
                                                       QString avatarUrl, QString langTag, QString location,
                                                       QString timezone) {
    // The id is only a guard: the call below doesn't carry it.
    if (userId.isEmpty()) co_return std::nullopt;
    try {
        co_return co_await rpc.UpdateUsersAsync(username, displayName, avatarUrl, langTag, location, timezone);
    } catch (const ServerError& error) {
        co_return error.Message();
    }
}

Task<std::optional<Wire::Users>> UserService::GetUserFromGameServer(QString id) {
    // An empty id is the caller's mistake here. In a coroutine the exception goes into the task,
    // not straight to whoever calls this.
    if (id.isEmpty()) throw std::invalid_argument("no user has an empty id");
    co_return co_await GetUsersFromGameServer({id});
}

Task<std::optional<Wire::Users>> UserService::GetUsersFromGameServer(std::vector<QString> ids) {
    // No coroutine is needed to pass a task on. The ids aren't checked here, not even for being
    // empty.
    return LogRefusal(rpc.GetUsersAsync(std::move(ids)));
}

Task<QString> UserService::SetUserCosmetics(QString homeKitId, QString awayKitId, QString badgeKitId) {
    EngineLog.Debug(QString("<color=lime>SetUserCosmetics homeKitId=%1, awayKitId=%2, badgeKitId=%3</color>")
                        .arg(homeKitId, awayKitId, badgeKitId));
    // Only ids that were given become entries. With "h1", "" and "b2" the server gets homeKitId
    // "h1" and badgeId "b2", and no awayKitId at all. Three empty ids still send a call, with no
    // entries. The key for the badge is "badgeId", unlike the parameter's name.
    OrderedMap<QString, QString> chosen;
    if (!homeKitId.isEmpty()) chosen.Set("homeKitId", homeKitId);
    if (!awayKitId.isEmpty()) chosen.Set("awayKitId", awayKitId);
    if (!badgeKitId.isEmpty()) chosen.Set("badgeId", badgeKitId);
    try {
        const auto reply = co_await rpc.RpcAsync("rpc_set_user_cosmetics", ToJsonText(chosen));
        // Only whether there is a reply counts; what it says isn't read.
        co_return reply ? "success" : "the game server can't be reached";
    } catch (const ServerError& error) {
        co_return error.Message();
    }
}

Task<std::optional<HydratedUserMetadata>> UserService::GetUserCosmetics(QString userId) {
    try {
        // The co_await has to stay inside the try: if the task were returned unawaited, its
        // ServerError would surface in the caller, past this catch.
        co_return co_await ReadIfAny<HydratedUserMetadata>(
            rpc.RpcAsync("rpc_get_user_cosmetics", Payload("userId", userId)));
    } catch (const ServerError&) {
        co_return std::nullopt;
    }
}

Task<> UserService::SaveTermsAndConditions(bool acceptedTerms, QString advertisingId, bool marketingAccepted) {
    // Designated initialisers must follow the order in which TermsPayload declares its fields.
    const ServerTypes::TermsPayload terms{.appVersion = QCoreApplication::applicationVersion(),
                                          .marketingAccepted = marketingAccepted,
                                          .deviceOS = QSysInfo::prettyProductName(),
                                          .deviceType = deviceType,
                                          .acceptedTerms = acceptedTerms,
                                          .advertisingId = advertisingId};
    return WithoutResult(EmptyIfRefused(rpc.RpcAsync("rpc_save_terms_and_conditions", ToJsonText(terms))));
}
