/*
 * Keeps the clubs in data.Clubs by id and answers questions about them and their squads. There are
 * two ways in: plain finds, which are silent when a club is unknown, and Known() and KnownSquad(),
 * which log it. Both hand out shared pointers to the state's own records, so a change made through
 * one is seen by everyone who holds it. A getter answers for an unknown club with null, an empty
 * value or -1, but RemovePlayerFromClub and GetTacticsUsageForPlayer throw.
 */
#include "clubs/ClubState.h"

#include "clubs/ClubDataGenerator.h"
#include "log.h"
#include "progress/SponsorState.h"

using Helpers::TacticsUsage;

// Logs nothing for an unknown id. With createIfNull the id is filed at once, as a club that is no
// bot and has no name or squad yet, and later calls return the same record.
std::shared_ptr<ClubData> ClubState::GetClubByID(const QString& clubId, bool createIfNull) {
    if (const auto* club = data.Clubs.Find(clubId)) return *club;
    if (!createIfNull) return nullptr;
    auto club = CreateEmpty(clubId, false);
    data.Clubs.Add(clubId, club);
    return club;
}

QString ClubState::GetName(const QString& clubId) const {
    const auto* club = data.Clubs.Find(clubId);
    return club ? (*club)->Name.Get() : QString();
}

std::shared_ptr<ClubData> ClubState::CreateEmpty(const QString& clubId, bool isBot) {
    auto club = std::make_shared<ClubData>();
    club->ClubID = clubId;
    club->IsBot = isBot;
    return club;
}

std::shared_ptr<ClubData> ClubState::Known(const QString& clubId) const {
    if (const auto* club = data.Clubs.Find(clubId)) return *club;
    EngineLog.Error("ClubState does not contain club ID: " + clubId);
    return nullptr;
}

std::shared_ptr<Squad> ClubState::KnownSquad(const QString& clubId) const {
    const auto club = Known(clubId);
    if (!club) return nullptr;
    // Logged only for a club that is known, as Known() has already logged the other case. Null is
    // still returned, so callers have to check.
    if (!club->Squad.Get()) EngineLog.Error("The squad is not loaded of club ID: " + clubId);
    return club->Squad;
}

void ClubState::UpdateClubCosmetics(const QString& clubId, const QString& clubName, const QString& managerName,
                                    const QString& badgeId, const QString& homeKitId, const QString& awayKitId) {
    const auto club = GetClubByID(clubId);
    if (!club) return;
    // SetName and not a plain assignment, so that an automatic stadium name follows the new name.
    club->SetName(clubName);
    club->IsBot = false;
    club->ManagerName = managerName;
    club->BadgeId = badgeId;
    club->HomeKitId = homeKitId;
    club->AwayKitId = awayKitId;
}

void ClubState::UpdateAllClubsLeagueID(int leagueId) {
    for (const auto& club : data.Clubs.Values()) club->competitions.DomesticLeague.LeagueID = leagueId;
}

std::vector<int> ClubState::GetFixturesByClubID(const QString& clubId) const {
    const auto* club = data.Clubs.Find(clubId);
    return club ? (*club)->Fixtures.Values() : std::vector<int>();
}
void ClubState::AddFixtureID(const QString& clubId, int fixtureId, Moment kickOff) {
    if (const auto club = GetClubByID(clubId)) club->AddFixture(fixtureId, kickOff);
}
std::vector<Performance::Form> ClubState::GetFormByClubID(const QString& clubId) const {
    const auto* club = data.Clubs.Find(clubId);
    return club ? (*club)->Performance.Forms : std::vector<Performance::Form>();
}

// Null can mean an unknown club or a squad that isn't loaded; unlike KnownSquad() this logs
// neither.
std::shared_ptr<Squad> ClubState::GetSquads(const QString& clubId) const {
    const auto* club = data.Clubs.Find(clubId);
    return club ? (*club)->Squad.Get() : nullptr;
}
void ClubState::SetSquad(const std::shared_ptr<Squad>& squad, const QString& clubId) {
    if (const auto club = Known(clubId)) club->Squad = squad;
}
void ClubState::SetRating(const Squad& squad, const QString& clubId) {
    const auto club = Known(clubId);
    if (!club) return;
    // Skipping a 0 keeps the earlier rating: averages of 71 overall and 0 in attack set the team's
    // to 71 and leave the forwards' as it was.
    const auto set = [](Reactive<float>& rating, float value) {
        if (value != 0) rating = value;
    };
    const auto& average = squad.AvgRating.Get();
    set(club->Statistics.TeamAverageRating, average.overall);
    set(club->Statistics.DefenseAverageRating, average.def);
    set(club->Statistics.MidfieldAverageRating, average.mid);
    set(club->Statistics.ForwardAverageRating, average.att);
}

// Checks everything before the change, so a throw leaves the club as it was. A squad that was
// found proves that the club exists, which is why club isn't checked for null.
bool ClubState::RemovePlayerFromClub(const QString& clubId, int playerId) {
    const auto squad = GetSquads(clubId);
    if (!squad) throw std::runtime_error("Squad, lineup or all players are null, selling can't continue");
    const auto club = GetClubByID(clubId);
    if (!club->HasPlayer(playerId)) throw std::runtime_error("Attempting to sell a player that is not in AllPlayers");
    // Without this a line-up player would seem sold: ClubData::RemovePlayer leaves him in place
    // without a word, and true would still be returned.
    if (squad->IsInLineup(playerId)) throw std::runtime_error("Attempting to sell a lineup player");
    EngineLog.Info("Sold Player: " + QString::number(playerId) + " from Club: " + clubId);
    club->RemovePlayer(playerId);
    return true;
}

void ClubState::SignSponsor(const QString& clubId, const std::shared_ptr<SponsorData>& offer, int slotId) {
    const auto club = Known(clubId);
    if (!club) return;
    auto sponsor = std::make_shared<ClubSponsorData>();
    sponsor->SlotID = slotId;
    // Without an offer the fields keep their defaults, SponsorID at -1 among them, so HasSponsor()
    // is false.
    if (offer) {
        sponsor->SponsorID = offer->ID;
        sponsor->SponsorDuration = offer->SeasonDuration;
        sponsor->CreatedAt = clock.Now();
    }
    club->ClubSponsors.Set(slotId, sponsor);
}
void ClubState::RemoveSponsor(const QString& clubId, int slotId) {
    EngineLog.Debug("<color=lime>[RemoveSponsor] slotID: " + QString::number(slotId) + " values get reset!</color>");
    // A slot without an entry is left alone, as SignSponsor would make one for it. A slot that has
    // an entry keeps it, only emptied.
    if (const auto club = Known(clubId); club && club->ClubSponsors.ContainsKey(slotId))
        SignSponsor(clubId, nullptr, slotId);
}

std::vector<int> ClubState::GetLineupPlayerIDs(const QString& clubId) const {
    std::vector<int> ids;
    if (const auto squad = GetSquads(clubId))
        for (const auto& slot : squad->GetSlots()) ids.push_back(slot->PlayerInstanceId);
    // Cuts behind slot 15: of 18 ids the first 16 stay. The test keeps resize from padding a short
    // line-up with zeros, so 11 stay 11.
    if (ids.size() > ClubData::SUBS_LINEUP_INDEX) ids.resize(ClubData::SUBS_LINEUP_INDEX + 1);
    return ids;
}
std::vector<int> ClubState::GetPlayerIDs(const QString& clubId) const {
    const auto squad = GetSquads(clubId);
    return squad ? squad->GetLineUpPlayerIDs() : std::vector<int>();
}
std::vector<int> ClubState::GetAllSquadPlayers(const QString& clubId) const {
    const auto* club = data.Clubs.Find(clubId);
    if (!club) return {};
    const auto squad = GetSquads(clubId);
    // A copy, so erasing here leaves the club's AllPlayers whole. Without a squad nobody is
    // erased, and an id listed twice stays twice, unlike in ClubData::GetReservesPlayerIDs.
    auto players = (*club)->AllPlayers.list();
    std::erase_if(players, [&](int id) { return squad && squad->IsInLineup(id); });
    return players;
}

void ClubState::SetPlayerLineUpPosition(const QString& clubId, int lineUpIndex, int playerId) {
    if (const auto squad = KnownSquad(clubId)) squad->SetPlayerAt(lineUpIndex, playerId);
}
// The ids are taken from the caller and not compared with the slots. Swapping player 50 in slot 2
// with player 80 in slot 7 puts 50 in slot 7, then 80 in slot 2. Each step looks up the squad
// anew, so a missing one is logged twice.
void ClubState::SwapPlayersInLineUp(const QString& clubId, int sourceIndex, int sourcePlayerId, int destinationIndex,
                                    int destinationPlayerId) {
    SetPlayerLineUpPosition(clubId, destinationIndex, sourcePlayerId);
    SetPlayerLineUpPosition(clubId, sourceIndex, destinationPlayerId);
}

int ClubState::GetPlayerIdByLineUpIndex(const QString& clubId, int lineUpIndex) const {
    const auto squad = KnownSquad(clubId);
    if (!squad || !squad->HasSlot(lineUpIndex)) return -1;
    int playerId = -1;
    // Goes by the slot's Position, not its place in the list; should two slots share one, the last
    // counts.
    for (const auto& slot : squad->Lineup)
        if (slot->Position == lineUpIndex) playerId = slot->PlayerInstanceId;
    if (playerId == -1) EngineLog.Error("Can't find player for position " + QString::number(lineUpIndex));
    return playerId;
}

int ClubState::GetPlayerAtLineupIndex(const QString& clubId, int lineUpIndex) const {
    const auto squad = KnownSquad(clubId);
    return squad ? squad->GetPlayerAt(lineUpIndex) : -1;
}
int ClubState::GetPlayerLineupIndex(const QString& clubId, int playerId) const {
    const auto squad = KnownSquad(clubId);
    return squad ? squad->GetSlotOf(playerId) : -1;
}

TacticsUsage ClubState::GetTacticsUsageForPlayer(const QString& clubId, int playerId) const {
    const auto* club = data.Clubs.Find(clubId);
    if (!club) throw std::runtime_error("Club " + clubId.toStdString() + " does not exist");
    if (!(*club)->HasPlayer(playerId))
        throw std::runtime_error("Club " + clubId.toStdString() + " does not have player " + std::to_string(playerId));
    // The starters are asked first: places 0 to 10 give LINEUP, 11 to 15 SUB, and anything else
    // SQUAD, also while the squad isn't loaded.
    if (std::ranges::count((*club)->GetStartingPlayerIDs(), playerId)) return TacticsUsage::LINEUP;
    if (std::ranges::count((*club)->GetSubsPlayerIDs(), playerId)) return TacticsUsage::SUB;
    return TacticsUsage::SQUAD;
}
bool ClubState::PlayerNotOnPitch(TacticsUsage usage) {
    return usage == TacticsUsage::SUB || usage == TacticsUsage::SQUAD;
}

QString ClubState::GetFormation(const QString& clubId) const {
    const auto squad = KnownSquad(clubId);
    return squad ? squad->Formation.Get() : QString();
}
void ClubState::SetFormation(const QString& clubId, const QString& formation) {
    if (const auto squad = KnownSquad(clubId)) squad->Formation = formation;
}

int ClubState::GetRolePlayer(const QString& clubId, TacticsInstructionRole role) const {
    const auto squad = KnownSquad(clubId);
    return squad ? squad->GetRolePlayer(role) : -1;
}
void ClubState::SetRole(const QString& clubId, TacticsInstructionRole role, int playerId) {
    if (const auto squad = KnownSquad(clubId)) squad->SetRole(role, playerId);
}
QString ClubState::GetInstruction(const QString& clubId, TacticsInstructionType type) const {
    const auto squad = KnownSquad(clubId);
    return squad ? squad->GetInstruction(type) : QString();
}
void ClubState::SetInstruction(const QString& clubId, TacticsInstructionType type, const QString& instruction) {
    if (const auto squad = KnownSquad(clubId)) squad->SetInstruction(type, instruction);
}

// Replaces the whole dictionary, so the player's own club goes too. The new keys are "0" to "9",
// and pointers handed out earlier keep their clubs alive outside the state.
void ClubState::CreateRandomData10(ClubDataGenerator& generator) { data.Clubs = generator.CreateRandomClubs(10); }
