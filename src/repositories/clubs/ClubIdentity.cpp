/*
 * Finds out what a club is called, who manages it and how it looks. The answers come from the
 * state if it has them, then from the server, and are made up from the club or its id as a last
 * resort. A club and its manager share one id, so the same text finds both. Most answers are
 * written back to the club, and IsBot decides whether a later call asks for the manager again.
 * GetPrimaryColour alone works without waiting, from what is already loaded.
 */
#include "clubs/ClubRepository.h"

#include "log.h"

// The club, downloaded when the game doesn't know it yet.
Task<IClubRepository::Club> ClubRepository::Find(QString clubId) {
    auto club = clubs.GetClubByID(clubId);
    if (!club) club = co_await Get(clubId);
    co_return club;
}

// A loaded user, or the player himself, needs no request. If the request brings nobody, that alone
// doesn't prove that the club has no manager: isNobody also needs the user's record to say bot.
// That flag is read after the wait, so a change made meanwhile counts.
Task<ClubRepository::Owner> ClubRepository::FindOwner(QString clubId) {
    const auto known = users.GetUserById(clubId, true);
    if (known->Loaded() || clubId == users.GetUserId()) co_return Owner{known};
    const auto user = co_await userRepository.GetUserFromGameServer(clubId);
    co_return Owner{user, !user && known->isBot};
}

// Find can come back empty even after a download. The names can't go on without a club, whereas
// badge and kits are then made from the id.
static void Check(const IClubRepository::Club& club, const QString& clubId) {
    if (!club) throw std::runtime_error("there is no club " + clubId.toStdString());
}

// While its manager can't be asked for, a club has a made-up name, which he replaces as soon as he is found.
Task<QString> ClubRepository::GetName(QString clubId) {
    const auto club = co_await Find(clubId);
    Check(club, clubId);
    if (IsUsersClub(club)) {
        // The player's own account knows it.
        if (club->Name.Get().isEmpty()) co_await userRepository.GetUserFromGameServer(clubId);
        club->SetName(club->Name);
    } else if (!club->IsBot || club->Name.Get().isEmpty()) {
        // Not reached by a bot that has its name, so it costs no request. With no answer and no
        // proof of a bot, a name is made up below but IsBot stays false, and the next call asks
        // again.
        const auto owner = co_await FindOwner(clubId);
        // His account tells the name, which is lost on a game that has met him before his club.
        if (owner.user && club->Name.Get().isEmpty()) co_await userRepository.GetUserFromGameServer(clubId);
        if (owner.user) Log.Debug("Found the manager of " + club->Name + ", club " + clubId);
        // From here on the club counts as a bot, and once it has a name its manager is no longer
        // looked for.
        if (owner.isNobody) club->IsBot = true;
        if (club->Name.Get().isEmpty()) club->SetName(ClubState::GenerateBotName(clubId));
    }
    co_return club->Name;
}

// Turns a failure into a log line and an empty name. Cancelled is no std::exception, so it passes
// through and the task still ends.
Task<QString> ClubRepository::LoadClubName(QString clubId) {
    try {
        co_return co_await GetName(clubId);
    } catch (const std::exception& error) {
        Log.Error(error.what());
    }
    co_return "";
}

Task<QString> ClubRepository::GetManagerName(QString clubId) {
    const auto club = co_await Find(clubId);
    Check(club, clubId);
    // The player's own club is answered from the state as it is. For another manager's club the
    // account is looked up at each call, so a changed name gets through.
    if (!IsUsersClub(club) && (!club->IsBot || club->ManagerName.Get().isEmpty())) {
        const auto owner = co_await FindOwner(clubId);
        if (owner.user) {
            Log.Debug("Found " + owner.user->name + ", who manages club " + clubId);
            club->ManagerName = owner.user->name;
        }
        if (owner.isNobody) club->IsBot = true;
        // Fills a gap only: a name known from before outlives a failed request.
        if (club->ManagerName.Get().isEmpty()) club->ManagerName = ClubState::GenerateBotManagerName(*club);
    }
    co_return club->ManagerName;
}

Task<> ClubRepository::GetBadge(QString userId, BadgeCallback callback) {
    const auto club = co_await Find(userId);
    QString badge = club ? club->BadgeId.Get() : QString();
    // A badge that the club already has is final here; nobody is asked again.
    if (badge.isEmpty()) {
        Owner owner;
        // For a bot or an unknown club the owner stays empty, and the badge is made from the id.
        if (IsUsersClub(club) || (club && !club->IsBot)) owner = co_await FindOwner(userId);
        badge = owner.user ? owner.user->badgeId.Get() : ClubState::GenerateBotBadge(userId);
        // What stands in for a manager who can't be asked for is not kept.
        if (club && (owner.user || owner.isNobody || club->IsBot)) club->BadgeId = badge;
    }
    if (callback) callback(badge);
}

Task<> ClubRepository::GetKits(QString userId, KitsCallback callback) {
    const auto club = co_await Find(userId);
    Owner owner;
    // Unlike the badge, stored kits don't spare the question: they are worked out anew at each
    // call. So made-up kits may be stored below, since the manager's replace them once he is
    // found.
    if (IsUsersClub(club) || (club && !club->IsBot)) owner = co_await FindOwner(userId);
    auto [home, away] = club ? ClubState::GenerateBotKits(*club) : ClubState::GenerateBotKits(userId);
    if (owner.user) {
        home = owner.user->homeKitId;
        away = owner.user->awayKitId;
    }
    if (club) {
        club->HomeKitId = home;
        club->AwayKitId = away;
    }
    if (callback) callback({home, away});
}

QColor ClubRepository::GetPrimaryColour(const QString& clubID, bool isHome) {
    // Green at home and blue away, for whatever can't be found below; an empty id gives green for
    // both.
    const QColor green("#50A837"), usual = isHome ? green : QColor(Qt::blue);
    if (clubID.isEmpty()) {
        EngineLog.Warn("ClubID is null. Using default colour (green).");
        return green;
    }
    const auto club = clubs.GetClubByID(clubID);
    if (!club) {
        EngineLog.Warn("Club is null. Using default colour (green).");
        return usual;
    }
    // The kit is read from the user's record, not from the club's own kit ids.
    const auto owner = users.GetUserById(club->ClubID, true);
    const QString kit = isHome ? owner->homeKitId : owner->awayKitId;
    if (kit.isEmpty()) {
        EngineLog.Warn(isHome ? "HomeKitId is null. Using default colour (green)."
                              : "AwayKitId is null. Using default colour (grey).");
        return usual;
    }
    // An unknown item and an item without a colour end alike, in the usual colour.
    const auto item = inventory.GetItemFromFullInventoryById(kit);
    const QString colour = item ? item->primaryColour.Get() : QString();
    return colour.isEmpty() ? usual : Helpers::HexToColour(colour);
}

Task<> ClubRepository::GetBulkClubs(std::vector<QString> clubIds, QString /*botTeamName*/) {
    // Otherwise an id given twice would be asked for twice in the same request.
    clubIds = RemoveDuplicates(clubIds);
    Log.Info(QString("GetClubs() [%1]").arg(clubIds.size()) + QStringList(clubIds.begin(), clubIds.end()).join(", "));
    std::vector<QString> missing;
    for (const auto& id : clubIds) {
        const bool known = clubs.HasClub(id);
        Log.Debug("#1#GameWorldRepository.GetClubs() - Club with ID " + id +
                  (known ? " found in local state." : " NOT found in local state, download..."));
        if (!known) missing.push_back(id);
    }
    // After a lost request nobody knows whose clubs they are: they are asked for again when somebody needs them.
    if (missing.empty() || !co_await GetClubs(missing)) co_return;
    // Looks at the state again after the download. Of A and B, with A known, only B was asked for;
    // if it is still missing, it is stored as an empty bot club and counts as known next time.
    for (const auto& id : clubIds) {
        const bool known = clubs.HasClub(id);
        Log.Debug(
            "#2#GameWorldRepository.GetClubs() - Club with ID " + id +
            (known ? " found on server." : " not found on server, create bot team from existing team in local state."));
        if (!known) clubs.AddClub(ClubState::CreateEmpty(id, true));
    }
}

std::vector<QString> ClubRepository::RemoveDuplicates(const std::vector<QString>& myList) const {
    // The first of equal ids stays, and the order is kept.
    QStringList texts(myList.begin(), myList.end());
    texts.removeDuplicates();
    return {texts.begin(), texts.end()};
}

void ClubRepository::CreateBotTeamFromUsersClub(const QString& clubId, const QString& botTeamName) {
    const auto club = GetUsersClub();
    if (!club) return Log.Error("Club not found.");
    // Works on a copy, because the new id and name would otherwise land on the player's own club.
    const auto copy = club->Copy();
    copy->ClubID = clubId;
    copy->Name = botTeamName;
    clubs.AddClub(copy);
}
