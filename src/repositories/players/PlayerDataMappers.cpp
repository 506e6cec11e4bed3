/*
 * Copies server records of players, seasons, injuries, bans, contracts and development into the
 * game's own types. The injury, ban, contract and development mappers look the player up by id in
 * the shared PlayerState and write into that object, so they change no player whom the state
 * doesn't hold yet. The history mapper touches no state and leaves storing to its caller.
 */
#include "players/PlayerDataMappers.h"

#include "log.h"
#include "players/PlayerConverter.h"

void SetInjury(Injury& injury, bool isInjured, int oneCode, int otherCode, Moment expiry) {
    auto severity = InjurySeverity::None;
    auto type = InjuryTypes::None;
    // The value alone tells what a code is, so (2, 14) and (14, 2) both give severity 2 and type
    // 14. Zero and negative codes are passed over, and a part that neither code names ends as
    // None.
    for (const int code : {oneCode, otherCode})
        if (code > static_cast<int>(InjurySeverity::High))
            type = static_cast<InjuryTypes>(code);
        else if (code > 0)
            severity = static_cast<InjurySeverity>(code);
    injury.Set(isInjured, severity, type, expiry);
}

std::shared_ptr<Player> PlayerDataMapper::Populate(const ServerTypes::Player& from) const {
    auto player = PlayerConverter::Convert(from);
    state.AddPlayer(player);
    return player;
}

PlayerHistory PlayerHistoryDataMapper::Populate(
    const std::vector<ServerTypes::PlayerInstanceClubSeasonStatsDTO>& playerHistory) {
    PlayerHistory history;
    for (const auto& from : playerHistory) {
        auto season = std::make_shared<PlayerHistoryData>();
        // Id takes the player's instance id, not one of the season, so all seasons of one player
        // share it.
        season->Id = from.PlayerInstanceId;
        season->PlayerInstanceId = from.PlayerInstanceId;
        season->GoalsScored = from.GoalsScored;
        season->GamesWon = from.GamesWon;
        season->GamesLost = from.GamesLost;
        season->GamesDrawn = from.GamesDrawn;
        season->Appearances = from.Appearances;
        season->SubAppearances = from.SubAppearances;
        season->Assists = from.Assists;
        season->Mom = from.Mom;
        season->YellowCards = from.YellowCards;
        season->RedCards = from.RedCards;
        // Cuts the fraction instead of rounding: 6.8 becomes 6.
        season->AverageRating = std::trunc(from.AveragePerformance);
        season->ClubId = from.ClubId;
        history.HistoryData.Add(std::move(season));
    }
    return history;
}

std::shared_ptr<Player> InjuriesDataMapper::Populate(const std::vector<ServerTypes::InjuriesMetaData>& injuries,
                                                     int playerID) const {
    auto player = state.GetPlayerByID(playerID);
    if (!player || injuries.empty()) return player;
    const auto& injury = injuries.front();
    SetInjury(player->Statuses.Status.Injury, injury.ExpiresAt >= clock.Now(), injury.InjuryType, injury.InjurySubtype,
              injury.ExpiresAt);
    return player;
}

std::vector<BanMetaData> BansDataMapper::Populate(const std::vector<ServerTypes::BanMetaData>& from,
                                                  int playerID) const {
    std::vector<BanMetaData> bans;
    for (const auto& ban : from) bans.push_back({ban.Id, ban.PlayerInstanceId, ban.CreatedAt, ban.ExpiresAt});
    if (const auto player = state.GetPlayerByID(playerID)) {
        Moment created = noMoment, expiry = noMoment;
        // ranges::min and ranges::max must not be given an empty range. Without bans both moments
        // stay noMoment and overwrite an earlier suspension.
        if (!from.empty()) {
            // Bans are merged into one span: one from day 1 to 3 and another from day 2 to 5
            // suspend from 1 to 5.
            created = std::ranges::min(from, {}, &ServerTypes::BanMetaData::CreatedAt).CreatedAt;
            expiry = std::ranges::max(from, {}, &ServerTypes::BanMetaData::ExpiresAt).ExpiresAt;
        }
        player->Statuses.Status.Suspension.Set(expiry > clock.Now(), created, expiry);
    }
    return bans;
}

Contract* ContractDataMapper::Populate(const ServerTypes::ContractData& from, int playerID) const {
    const auto player = state.GetPlayerByID(playerID);
    if (!player) {
        Log.Error(QString("Player with ID %1 not found.").arg(playerID));
        return nullptr;
    }
    // An existing contract is updated in place. The returned pointer leads into the player's own
    // optional, so it is valid only as long as the player and that contract live.
    if (!player->Contract) player->Contract.emplace();
    auto& contract = *player->Contract;
    contract.Id = from.Id;
    contract.Wage = from.Wages;
    contract.WagesPaid = from.WagesPaid;
    contract.ContractStartedAt = from.ContractStartedAt;
    contract.ContractExpiresAt = from.ContractExpiresAt;
    return &contract;
}

std::vector<std::shared_ptr<PlayerDevelopmentDelta>> PlayerDevelopmentDataMapper::Populate(
    const ServerTypes::PlayerInstanceDevelopmentEventDTO& development, int fixtureID) const {
    std::vector<std::shared_ptr<PlayerDevelopmentDelta>> deltas;
    for (const auto& from : development.Deltas) {
        const auto player = state.GetPlayerByID(from.PlayerInstanceId);
        if (!player) {
            EngineLog.Error(QString("cant find player for development id %1").arg(from.PlayerInstanceId));
            continue;
        }
        auto delta = std::make_shared<PlayerDevelopmentDelta>();
        delta->PlayerID = from.PlayerInstanceId;
        delta->Rating = from.NewRating;
        // The server sends the new rating and the gain: 75 after a gain of 3 means it began at 72.
        delta->InitialRating = from.NewRating - from.RatingIncrease;
        // History and returned list share this one delta, so it is moved only after the history
        // has it.
        player->AddDevelopmentHistory(QString::number(fixtureID), delta);
        deltas.push_back(std::move(delta));
    }
    return deltas;
}
