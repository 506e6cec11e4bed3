/*
 * Keeps one shared Player for each PlayerInstanceId and changes that object in place when the
 * server, a training, a boost or a data pack brings something new, so whoever holds the pointer
 * sees it. An incoming player is named from the data packs first, then added or merged. Questions
 * and resets for lists of ids go through Known, which drops the ids that aren't held. Training
 * results call HaveChanged before they touch a player, so that an answer still awaited in Fresh is
 * asked for again.
 */
#include "players/PlayerState.h"

#include "helpers/HelperNumbers.h"
#include "log.h"
#include "numbers.h"
#include "training/TrainingResults.h"

using ServerTypes::HydratedDataPackPlayerdata;

std::shared_ptr<Player> PlayerState::GetPlayerByID(int id) const {
    if (const auto* player = data.Players.Find(id)) return *player;
    EngineLog.Info("PlayerState DOES NOT contain player ID: " + QString::number(id));
    return nullptr;
}

std::vector<std::shared_ptr<Player>> PlayerState::GetPlayersFromUser(const QString& userId) const {
    std::vector<std::shared_ptr<Player>> players;
    for (const auto& [id, player] : data.Players)
        if (player->OwnerId.Get() == userId) players.push_back(player);
    return players;
}

// Keeps the order of the ids; an id given twice yields its player twice, and an unknown one is
// passed over without a log line.
std::vector<std::shared_ptr<Player>> PlayerState::Known(const std::vector<int>& playerIds) const {
    std::vector<std::shared_ptr<Player>> players;
    for (const int id : playerIds)
        if (const auto* player = data.Players.Find(id)) players.push_back(*player);
    return players;
}

// When the id is held already, the given object is only read from and the state keeps its own. A
// caller who wants the lasting object has to fetch it by id.
void PlayerState::AddPlayer(const std::shared_ptr<Player>& player) {
    // Has to come before the merge, which takes the names from this object if the known player
    // still lacks them.
    ApplyDataPackData(*player);
    if (data.Players.ContainsKey(player->PlayerInstanceId))
        UpdatePlayer(*player);
    else
        data.Players.Add(player->PlayerInstanceId, player);
}

// What belongs to the first meeting, or has a source of its own, stays: the entry in the data packs, history,
// development, and the dates of retirement and contract once they are known. A new owner brings a new contract, and who
// is still there when his has run out may have another one.
void PlayerState::UpdatePlayer(const Player& player) {
    // The id must be held already, which AddPlayer has checked.
    const auto known = data.Players[player.PlayerInstanceId];
    // Compared before OwnerId is overwritten below; afterwards the two would always be equal and a
    // move would go unnoticed.
    const bool hasMoved = known->OwnerId.Get() != player.OwnerId.Get();
    known->CreatedAt = player.CreatedAt;
    known->UpdatedAt = player.UpdatedAt;
    known->OwnerId = player.OwnerId;
    known->ListedAuction = player.ListedAuction;
    known->Status = player.Status;

    auto& status = known->Statuses.Status;
    const auto& news = player.Statuses.Status;
    status.YellowCard = news.YellowCard;
    status.RedCard = news.RedCard;
    status.Morale = news.Morale;
    status.Fitness = news.Fitness;
    // A list of players tells who is out, but not until when: what other answers told of that holds while he is.
    const auto& injury = news.Injury;
    // Skipped only if both sides say injured and the news has no expiry: then the severity and
    // type stay as well. News that he is fit, or that names an expiry, replaces all four values.
    if (!injury.IsInjured || !status.Injury.IsInjured || injury.Expiry.Get() != noMoment)
        status.Injury.Set(injury.IsInjured, injury.InjurySeverity, injury.InjuryType, injury.Expiry);
    const auto& ban = news.Suspension;
    // The same rule as for the injury, but the creation date is always the one already known,
    // whatever the news says.
    if (!ban.IsSuspended || !status.Suspension.IsSuspended || ban.SuspensionExpiryDateTime.Get() != noMoment)
        status.Suspension.Set(ban.IsSuspended, status.Suspension.SuspensionCreateDateTime,
                              ban.SuspensionExpiryDateTime);

    // News without a contract leaves the known one as it is.
    if (player.Contract) {
        if (!known->Contract) known->Contract.emplace();
        known->Contract->Wage = player.Contract->Wage;
        const Moment end = known->Contract->ContractExpiresAt;
        // Suppose the known contract ends on 1 May and the news says 1 June. 1 May stays until it
        // has passed and the news shows him owned, or until the owner differs. The wage above
        // follows the news each time.
        if (hasMoved || end == noMoment || (player.isOwned() && end < clock.Now()))
            known->Contract->ContractExpiresAt = player.Contract->ContractExpiresAt;
    }
    if (known->RetirementDate.Get() == noMoment) known->RetirementDate = player.RetirementDate;

    known->PlayerDataId = player.PlayerDataId;
    known->PlayerPotential = player.PlayerPotential;
    known->Position = player.Position;
    known->MultiPosition = player.MultiPosition;
    known->Rating = player.Rating;
    known->SkinColour = player.SkinColour;
    known->Value = player.Value;
    known->Weight = player.Weight;
    known->InceptionType = player.InceptionType;
    known->AdvPosition = player.AdvPosition;
    known->Age = player.Age;
    known->CountryID = player.CountryID;
    known->DOB = player.DOB;
    known->FacialHair = player.FacialHair;
    known->Foot = player.Foot;
    known->HairColour = player.HairColour;
    known->Height = player.Height;
    known->Attributes = player.Attributes;

    // Pointers to members let one loop treat the three texts alike. Each is judged by itself: a
    // known surname stays while a missing photo is filled in.
    for (const auto text : {&Player::Forename, &Player::Surname, &Player::PhotoFileName})
        if (((*known).*text).Get().isEmpty()) (*known).*text = player.*text;
}

// Replaces the whole history and doesn't add to it. An empty one is ignored, so it can't wipe what
// is there, and one for an unknown player is dropped silently.
void PlayerState::UpdatePlayerHistory(const PlayerHistory& playerHistory) {
    if (playerHistory.HistoryData.IsEmpty()) return;
    if (const auto* player = data.Players.Find(playerHistory.HistoryData[0]->PlayerInstanceId))
        (*player)->History = playerHistory;
}

std::vector<float> PlayerState::GetPlayersFitness(const std::vector<int>& playerIds) const {
    std::vector<float> fitness;
    for (const auto& player : Known(playerIds)) fitness.push_back(player->GetFitness());
    return fitness;
}
std::vector<float> PlayerState::GetPlayersMorales(const std::vector<int>& playerIds) const {
    std::vector<float> morales;
    for (const auto& player : Known(playerIds)) morales.push_back(player->GetMorale());
    return morales;
}
std::vector<float> PlayerState::GetPlayersInjuries(const std::vector<int>& playerIds) const {
    std::vector<float> hours;
    // Read once, so that all players are measured from the same moment.
    const Moment now = clock.Now();
    for (const auto& player : Known(playerIds))
        if (player->IsInjured())
            hours.push_back(static_cast<float>(
                HoursLeft(HelperFloats::OnUsualDays(now, player->GetInjuryExpiration(), clock), now)));
    return hours;
}
std::vector<float> PlayerState::GetPlayersSuspensionsInHours(const std::vector<int>& playerIds) const {
    std::vector<float> hours;
    const Moment now = clock.Now();
    // Fractions stay here, unlike for injuries: 90 minutes up to the converted expiry give 1.5,
    // where HoursLeft would give 2.
    for (const auto& player : Known(playerIds))
        if (player->IsSuspended())
            hours.push_back(std::chrono::duration<float, std::ratio<3600>>(
                                HelperFloats::OnUsualDays(now, player->GetSuspensionExpiration(), clock) - now)
                                .count());
    return hours;
}

void PlayerState::ResetPlayersFitness(const std::vector<int>& playerIds) {
    for (const auto& player : Known(playerIds)) player->Statuses.Status.Fitness = 100;
}
void PlayerState::ResetPlayersMorale(const std::vector<int>& playerIds) {
    for (const auto& player : Known(playerIds)) player->Statuses.Status.Morale = 100;
}
void PlayerState::ResetPlayersInjuries(const std::vector<int>& playerIds) {
    // The expiry becomes the present, since noMoment would mean that nobody has told it yet.
    for (const auto& player : Known(playerIds))
        player->Statuses.Status.Injury.Set(false, InjurySeverity::None, InjuryTypes::None, clock.Now());
}
void PlayerState::ResetPlayersSuspensions(const std::vector<int>& playerIds) {
    for (const auto& player : Known(playerIds)) {
        auto& suspension = player->Statuses.Status.Suspension;
        // Keeps the date on which the suspension began; just the flag and the expiry change.
        suspension.Set(false, suspension.SuspensionCreateDateTime, clock.Now());
    }
}

// Differs from GetPlayerByID in logging an error, because the result is lost: both callers skip it
// and go on with the next.
std::shared_ptr<Player> PlayerState::GetTrained(int id) const {
    if (const auto* player = data.Players.Find(id)) return *player;
    EngineLog.Error("Can't apply training results to player with id: " + QString::number(id));
    return nullptr;
}

// What every kind of training changes.
template <class Result> static void Train(Player& player, const Result& result, Moment now) {
    player.Rating = result.Rating;
    auto& status = player.Statuses.Status;
    // Held between 0 and 100 before it is rounded: 5 less a reduction of 8 gives 0, not -3.
    status.Fitness =
        static_cast<float>(RoundHalfEven(std::clamp(status.Fitness - result.FitnessReduction, 0.f, 100.f)));
    // A result without InjuryStatus puts a default Injury in place of the player's own; it doesn't
    // leave the old one standing.
    const Injury injury = result.InjuryStatus ? *result.InjuryStatus : Injury();
    const Moment expiry = injury.Expiry;
    // A missing expiry is stored as the present, so that it doesn't read as one still to be told.
    status.Injury.Set(injury.IsInjured, injury.InjurySeverity, injury.InjuryType, expiry == noMoment ? now : expiry);
}

void PlayerState::ApplyTrainingResults(const Results& results) {
    // Comes before the first change, so that an answer asked for earlier can't be merged over the
    // new values. It counts as a change even if no result finds its player.
    HaveChanged();
    for (const auto& result : results) {
        const auto player = GetTrained(result->PlayerID);
        if (!player) continue;
        // Has to be read before Train overwrites the rating: from 61.5 to 62.25 the increase is
        // 0.75.
        const float before = player->Rating;
        Train(*player, *result, clock.Now());
        result->RatingIncrease = result->Rating - before;
        ApplyPlayerAttributes(*player, result->Attributes);
    }
}

// Takes the same path as team training, except that no rating increase is written back into the
// result.
void PlayerState::ApplyIndividualTrainingResults(const IndividualResults& results) {
    HaveChanged();
    for (const auto& result : results) {
        const auto player = GetTrained(result->PlayerID);
        if (!player) continue;
        Train(*player, *result, clock.Now());
        ApplyPlayerAttributes(*player, result->Attributes);
    }
}

// False when the pack doesn't know him.
static bool NameFrom(const PlayerState::DataPack& pack, Player& player) {
    // A hit overwrites all three texts, even with empty ones from the pack; a miss leaves the
    // player untouched.
    const auto entry = pack.find(player.DataPackPlayerId);
    if (entry == pack.end()) return false;
    player.PhotoFileName = entry->second.ImageURL;
    player.Forename = entry->second.Forename;
    player.Surname = entry->second.Surname;
    return true;
}

Player& PlayerState::ApplyDataPackData(Player& player) const {
    // The order matters: || stops at the first pack that knows him, so the static pack can't
    // overwrite names from the current one.
    const bool known = NameFrom(PlayerDataPackData, player) || NameFrom(StaticPlayerDataPackData, player);
    if (!known && !PlayerDataPackData.empty())  // at the start the club's players come before the first pack
        EngineLog.Warn("player data id not found in pack  " + QString::number(player.DataPackPlayerId) + "  " +
                       player.Surname.Get());
    return player;
}

// Stricter in its log than ApplyDataPackData: a player whom the current pack lacks is reported
// even if the static pack has him, and one in neither gives two warnings.
void PlayerState::ApplyNewDataToCurrentPlayers() {
    const auto missing = [](const char* pack, const Player& player) {
        EngineLog.Warn(QString("player data id not found in %1 pack %2 player %3")
                           .arg(pack, QString::number(player.DataPackPlayerId), player.Surname.Get()));
    };
    for (const auto& player : GetAllPlayers()) {
        if (NameFrom(PlayerDataPackData, *player)) continue;
        missing("current", *player);
        if (!NameFrom(StaticPlayerDataPackData, *player)) missing("STATIC", *player);
    }
}

Task<> PlayerState::ApplyDebugImagesToPlayers(QString userId) {
    const auto photo = [](int index) { return "GWD_" + QString::number((index + 1) % 22 + 1); };  // 2 to 22, then 1
    // Gives every entry the same picture first, GWD_2, so that entries without a player have one
    // too. The loop below then numbers those that belong to players.
    for (DataPack* pack : {&StaticPlayerDataPackData, &PlayerDataPackData})
        for (auto& [id, entry] : *pack) entry.ImageURL = photo(0);
    int index = 0;
    for (const auto& player : GetAllPlayers()) {
        player->PhotoFileName = photo(index++);
        // The packs get the number as well, so that a later ApplyNewDataToCurrentPlayers brings
        // the same picture back. If two players share an entry, the later one's number stays in
        // it.
        for (DataPack* pack : {&StaticPlayerDataPackData, &PlayerDataPackData})
            if (const auto entry = pack->find(player->DataPackPlayerId); entry != pack->end())
                entry->second.ImageURL = player->PhotoFileName;
    }
    // Runs last because it overwrites the numbers given above for this user's players. The packs
    // keep the earlier numbers.
    index = 0;
    for (const auto& player : GetPlayersFromUser(userId)) player->PhotoFileName = photo(index++);
    // All pictures are set by now; the wait only holds back the end of the task.
    co_await loop.EndOfFrame();
}

// The packs keep their ImageURL, so ApplyNewDataToCurrentPlayers restores the photos of the
// players they know.
void PlayerState::WipePhotofileNames() {
    for (const auto& player : GetAllPlayers()) player->PhotoFileName = "";
}
