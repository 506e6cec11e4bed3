/*
 * Turns what the game wants to do with clubs and squads into requests to the REST API; only the
 * club's name goes through a remote call to the game server. The helpers at the top check ids and
 * build paths, and the reply helpers decide what an empty answer means: a failure where the caller
 * can't do without it, otherwise an empty result. Changes to single parts of a squad all run
 * through PatchSquad, while Save puts the whole squad.
 */
#include "clubs/ClubService.h"

#include "Replies.h"
#include "RestReplies.h"

using namespace ServerTypes;

// The methods that call this are coroutines, so the failure comes out of their task when it is
// awaited, before any request is made.
static void Require(bool provided, const char* name) {
    if (!provided) throw std::invalid_argument(std::string(name) + " not provided.");
}
// The id is encoded, so one with a slash can't change the path: "a/b" gives "/clubs/a%2Fb".
static QString PathOf(const QString& clubId) { return "/clubs/" + PathSegment(clubId); }
// The version goes in front of the club's path: for "C1" this is "/v2/clubs/C1/squad".
static QString SquadPathOf(const QString& clubId) { return "/v2" + PathOf(clubId) + "/squad"; }
static QString ClubsPathOf(const QString& userId) { return "/users/" + PathSegment(userId) + "/clubs"; }

Task<std::optional<Club>> ClubService::GetClubByID(QString clubId) {
    Require(!clubId.isEmpty(), "clubId");
    co_return co_await PartOf(http.Get<HydratedClub>(PathOf(clubId)), &HydratedClub::Club);
}

Task<std::vector<Club>> ClubService::GetBulkClubs(std::vector<QString> clubIds) {
    Require(!clubIds.empty(), "clubIds");
    // An empty reply gives an empty list here, unlike in GetUsersClubs, which fails.
    co_return co_await PartOf(http.Post<BulkClubs>("/bulkClubs/", {{"clubIds", ToJson(clubIds)}}), &BulkClubs::Clubs);
}

Task<std::vector<HydratedClub>> ClubService::GetUsersClubs(QString userId) {
    Require(!userId.isEmpty(), "userId");
    // Without an answer nobody knows that he has none.
    co_return (co_await Needed(DataOf(http.Get<HydratedClubs>(ClubsPathOf(userId))))).Clubs;
}

Task<std::optional<Club>> ClubService::Register(QString userID, QString name, GameServices::Badge badge,
                                                GameServices::Kit homeKit, GameServices::Kit awayKit, Stadium stadium) {
    const json::object club{{"name", ToJson(name)},
                            {"badge", ToJson(badge)},
                            {"homeKit", ToJson(homeKit)},
                            {"awayKit", ToJson(awayKit)},
                            {"stadium", ToJson(stadium)}};
    return PartOf(http.Post<HydratedClub>(ClubsPathOf(userID), club), &HydratedClub::Club);
}

// The server wants the club's id under this name.
Task<SquadV2> ClubService::InitialiseSquad(QString clubId) {
    Require(!clubId.isEmpty(), "clubId");
    co_return co_await Needed(DataOf(http.Post<SquadV2>("/v2/squads", {{"userId", ToJson(clubId)}})));
}

Task<SquadV2> ClubService::GetSquad(QString clubId, bool hydrated) {
    Require(!clubId.isEmpty(), "clubId");
    const QString path = SquadPathOf(clubId) + (hydrated ? "/hydrated" : "");
    // The path without the suffix is also the one that Save and PatchSquad write to.
    co_return co_await Needed(DataOf(http.Get<SquadV2>(path)), "Failed to get squad.");
}

Task<SquadV2Base> ClubService::Save(QString clubId, SquadV2Base squad) {
    // No reply at all is a failure. A reply without data counts as stored, and the caller gets
    // back the squad that was passed in.
    const auto reply = co_await Needed(http.Put<SquadV2Base>(SquadPathOf(clubId), squad));
    co_return reply.Data.value_or(squad);
}

Task<> ClubService::SaveName(QString clubName) {
    // No club id is sent with the name. Read makes a lost connection fail, so that the name isn't
    // taken for saved.
    return WithoutResult(Read<QByteArray>(rpc.RpcAsync("rpc_set_user_cosmetics", Payload("clubName", clubName))));
}

Task<> ClubService::SaveStadium(QString clubId, Stadium stadium) {
    return WithoutResult(http.Patch<AnyReply>(PathOf(clubId), {{"stadium", ToJson(stadium)}}));
}

Task<> ClubService::DeleteUsersClubs(QString userId) {
    Require(!userId.isEmpty(), "userId");
    co_await http.Delete<AnyReply>(ClubsPathOf(userId));
    Log.Info("All users clubs deleted via API, and locally.");
}

Task<> ClubService::Delete(QString clubId) {
    Require(!clubId.isEmpty(), "clubId");
    co_await http.Delete<AnyReply>(PathOf(clubId));
    Log.Info("Club deleted via API, and locally.");
}

Task<> ClubService::Reset(QString path, QString clubId) {
    Require(!clubId.isEmpty(), "clubId");
    // The path names only the action and the club travels in the body: ResetAllBans for "C1" posts
    // {"clubId":"C1"} to "/resetBans".
    co_await http.Post<AnyReply>(path, {{"clubId", ToJson(clubId)}});
}

Task<std::optional<ClubSummary>> ClubService::GetPerformanceSummary(QString clubId) {
    Require(!clubId.isEmpty(), "clubId");
    // None when the reply holds no data, so the caller has to expect a club without a summary.
    co_return co_await DataOf(http.Get<ClubSummary>(PathOf(clubId) + "/performanceSummary"));
}

// The server asks for the season's number under this name.
Task<std::optional<ClubSeasonSummary>> ClubService::GetClubsSeasonSummary(QString clubId, int seasonNumber) {
    Require(!clubId.isEmpty(), "clubId");
    const HttpQuery query{{"seasonId", QString::number(seasonNumber)}};
    co_return co_await DataOf(http.Get<ClubSeasonSummary>(PathOf(clubId) + "/stats", query));
}

Task<> ClubService::PatchSquad(const QString& clubId, const char* key, const json::value& value) {
    // The body holds this one key, so a new formation doesn't send the lineup, roles or tactics
    // along. The reply's content is dropped, but a request that fails still reaches the caller
    // through the task.
    return WithoutResult(http.Patch<AnyReply>(SquadPathOf(clubId), {{key, value}}));
}

Task<> ClubService::SaveLineUp(QString clubId, std::vector<LineupPlayer> lineup) {
    return PatchSquad(clubId, "lineup", ToJson(lineup));
}

Task<> ClubService::SaveFormation(QString clubId, QString formation) {
    return PatchSquad(clubId, "formation", ToJson(formation));
}

Task<> ClubService::SaveRole(QString clubId, QString role, int playerId) {
    // A single role goes out as a list of one, because the server gets "roles" as a list either
    // way.
    return SaveMultipleRole(clubId, {{role, playerId}});
}

Task<> ClubService::SaveMultipleRole(QString clubId, std::vector<RolePatch> rolesToPatch) {
    return PatchSquad(clubId, "roles", ToJson(rolesToPatch));
}

Task<> ClubService::SaveInstruction(QString clubId, OrderedMap<QString, json::value> tactics) {
    return PatchSquad(clubId, "tactics", ToJson(tactics));
}
