/*
 * Builds the game's player records from what the server sends. A full player gets owner, status,
 * contract, card and attributes; one from a match gets little more than position, rating and
 * condition. Each conversion makes a new record and leaves the state alone. An unknown status text
 * throws, and ConvertPlayers lets that end the whole list.
 */
#include "players/PlayerConverter.h"

#include "numbers.h"

namespace PlayerConverter {

namespace {

// Case doesn't matter: "listed" becomes LISTED and gives TransferListed. Text that matches no
// entry throws, empty text included.
PlayerAvailability StatusOf(const QString& text) {
    static const std::pair<const char*, PlayerAvailability> statuses[] = {
        {"ACTIVE", PlayerAvailability::Active},
        {"PLAYING", PlayerAvailability::Playing},
        {"RETIRED", PlayerAvailability::Retired},
        {"LISTED", PlayerAvailability::TransferListed}};
    for (const auto& [name, status] : statuses)
        if (text.toUpper() == name) return status;
    throw std::out_of_range("a player can't be \"" + text.toStdString() + "\"");
}

// Halves go to the even neighbour: 72.5 gives 72 and 73.5 gives 74.
float Whole(float value) { return static_cast<float>(RoundHalfEven(value)); }

}  // namespace

PlayerAttributes Convert(ServerTypes::PlayerAttributes attributes) {
    PlayerAttributes to;
    // Pointers to the attributes inside the new record, so writing through them fills it.
    const auto all = to.All();
    // Both records name the same attributes in the same order.
    struct {
        std::vector<Reactive<float>*>::const_iterator next;
        // The name is ignored and position alone decides: the first value goes through the first
        // pointer, the second through the second. An attribute added to one record only would
        // shift the rest or run past the end.
        void operator()(const char*, float value) { **next++ = value; }
    } copy{all.begin()};
    attributes.Fields(copy);
    return to;
}

std::shared_ptr<Player> Convert(const ServerTypes::Player& from) {
    auto player = std::make_shared<Player>();
    player->PlayerInstanceId = from.PlayerInstanceId;
    player->CreatedAt = from.CreatedAt;
    player->UpdatedAt = from.UpdatedAt;
    // No owner on the server means no value here, rather than an owner with an empty id.
    if (!from.OwnerId.isEmpty()) player->OwnerId = from.OwnerId;
    player->Status = StatusOf(from.Status);
    player->ListedAuction = from.ListedAuction;

    auto& status = player->Statuses.Status;
    status.Morale = Whole(from.Morale);
    status.Fitness = Whole(from.Fitness);
    // Only the flags are known from this source; kind and expiry of an injury or the length of a
    // ban aren't set here.
    status.Injury.IsInjured = from.IsInjured;
    status.Suspension.IsSuspended = from.IsBanned;

    // A full player thus always has a contract, unlike one from a match.
    auto& contract = player->Contract.emplace();
    contract.Wage = from.Wage;
    contract.ContractExpiresAt = from.ContractExpiresAt;
    player->FitnessFullRecovery = from.FitnessRecoveryStartedAt;
    player->RetirementDate = from.RetiresAt;

    // Copies the fields that players on offer have too. Potential, attributes and date of birth
    // are set separately below.
    CopyCard(from, *player);
    player->PlayerPotential = from.PlayerPotential;
    player->Attributes = Convert(from.Attributes);
    player->DOB = from.DateOfBirth;
    return player;
}

std::shared_ptr<Player> Convert(const ServerTypes::MatchPlayer& from) {
    auto player = std::make_shared<Player>();
    player->PlayerInstanceId = from.Id;
    player->Position = from.Position;
    player->Rating = from.Rating;
    auto& status = player->Statuses.Status;
    // Morale and fitness keep their fractions here, without the rounding a full player gets.
    status.Morale = static_cast<float>(from.Morale);
    status.Fitness = from.Fitness;
    status.Injury.IsInjured = from.IsInjured;
    status.Suspension.IsSuspended = from.IsBanned;
    return player;
}

std::vector<std::shared_ptr<Player>> ConvertPlayers(const std::vector<ServerTypes::Player>& from, int maxCount) {
    // All places start as null and only the first maxCount are filled. Three players with maxCount
    // 2 give two records and a null; with -1 they give three nulls; with 4 the checked access
    // throws at index 3.
    std::vector<std::shared_ptr<Player>> players(from.size());
    for (int i = 0; i < maxCount; ++i) players.at(i) = Convert(from.at(i));
    return players;
}

}  // namespace PlayerConverter
