/*
 * Changes a club's records and reads its players from two sources: Squad, which has the line-up by
 * slot, and AllPlayers, which has ids without slots. Starters and substitutes are cut from Squad,
 * and the reserves are what AllPlayers has beyond it. While Squad is null, the line-up's lists are
 * empty and all players count as reserves.
 */
#include "clubs/ClubData.h"

#include "log.h"

void ClubData::AddFixture(int fixtureId, Moment kickOff) {
    const auto has = [&](auto& fixture) { return fixture.second == fixtureId; };
    if (std::ranges::none_of(Fixtures, has)) Fixtures.Add(std::make_shared<SerializableDateTime>(kickOff), fixtureId);
}

void ClubData::RemovePlayer(int playerId) {
    const auto squad = Squad.Get();
    if (!squad) return EngineLog.Error("Something is null...");
    if (!squad->IsInLineup(playerId)) AllPlayers.Remove(playerId);
}

QString AutomaticStadiumName(const QString& clubName) { return clubName + "'s Stadium"; }

void ClubData::SetName(const QString& name) {
    // Has to be asked before Name changes, as it compares with the old name: "Foo" with "Foo's
    // Stadium" becomes "Bar" with "Bar's Stadium", while a ground called "Kiln Road" stays.
    const bool isAutomatic = StadiumName.Get().isEmpty() || StadiumName.Get() == AutomaticStadiumName(Name);
    Name = name;
    if (isAutomatic) StadiumName = AutomaticStadiumName(name);
}

// The players of some taken, counted from 0; fewer where the line-up is short.
static std::vector<int> PlayersOf(const std::shared_ptr<Squad>& squad, int first, int last) {
    std::vector<int> ids;
    if (!squad) return ids;
    const auto taken = squad->GetSlots();
    for (int i = first; i <= last && i < std::ssize(taken); ++i) ids.push_back(taken[i]->PlayerInstanceId);
    return ids;
}

std::vector<int> ClubData::GetLineupPlayerIDs() const {
    const auto squad = Squad.Get();
    return squad ? squad->GetLineUpPlayerIDs() : std::vector<int>();
}
std::vector<int> ClubData::GetStartingPlayerIDs() const { return PlayersOf(Squad, 0, STARTING_LINEUP_INDEX); }
std::vector<int> ClubData::GetSubsPlayerIDs() const {
    return PlayersOf(Squad, STARTING_LINEUP_INDEX + 1, SUBS_LINEUP_INDEX);
}
std::vector<int> ClubData::GetReservesPlayerIDs() const {
    const auto squad = Squad.Get();
    std::vector<int> reserves;
    // An id that AllPlayers has twice is listed once, where it first stands.
    for (const int id : AllPlayers)
        if (!(squad && squad->IsInLineup(id)) && !std::ranges::count(reserves, id)) reserves.push_back(id);
    return reserves;
}

void ClubData::ClearValidationCache() {
    if (const auto squad = Squad.Get()) squad->Validation = {};
}
bool ClubData::IsLineupValid() const {
    const auto squad = Squad.Get();
    return squad && squad->Validation.IsLineupValid();
}

std::shared_ptr<ClubData> ClubData::Copy() const {
    auto copy = std::make_shared<ClubData>(*this);
    Separator().Separate(*copy);
    // A default club lends the starting values. ClubID and UserID aren't reset, so handing the
    // copy to ClubState::UpdateClub would replace the original there.
    const ClubData fresh;
    copy->IsBot = fresh.IsBot;
    copy->Hash = fresh.Hash;
    copy->ManagerName = fresh.ManagerName;
    copy->Fixtures = fresh.Fixtures;
    copy->competitions = fresh.competitions;
    copy->SeasonNumber = fresh.SeasonNumber;
    copy->SeasonStatus = fresh.SeasonStatus;
    copy->EndOfSeasonModalFinished = fresh.EndOfSeasonModalFinished;
    copy->ClubSponsors = fresh.ClubSponsors;
    copy->lastLoaded = fresh.lastLoaded;
    return copy;
}
