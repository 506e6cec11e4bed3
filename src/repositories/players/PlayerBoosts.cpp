/*
 * Spends boosts on players, one at a time or a whole list, and brings their records in line with
 * the result. Four constant Boost records hold what differs between the kinds: currency, service
 * calls and the state's methods. For one player, an Apply method calls Use, which pays and returns
 * his new condition for the method to write down. For a list, a Reset method hands its kind to
 * UseOnAll, which works out the price and resets the records itself. Both ways change the records
 * after payment and end with TellBoosted.
 */
#include "Replies.h"
#include "numbers.h"
#include "players/PlayerRepository.h"

using GWDConstants::CurrencyType;

// What makes players fit, merry, healthy or free to play.
struct PlayerRepository::Boost {
    // Fills the log texts for a single player, as in "Apply morale boost response was null".
    const char* name;
    const char* nameOfAll;  // in the log, when a whole list of players got it
    // Besides being what is paid, it chooses the price formula in UseOnAll.
    CurrencyType currency;
    // For one player. The caller sets the count, and the reply tells how he is afterwards.
    Task<ServerTypes::PlayerStatusUpdate> (IPlayerService::*use)(int playerId, int count);
    // For a list. It brings no condition back, which is why reset below is needed.
    Task<> (IPlayerService::*useOnAll)(std::vector<int> playerIds);
    // The figures from which the price for a list is calculated, read before the boost is used.
    std::vector<float> (PlayerState::*shapes)(const std::vector<int>& playerIds) const;
    // Writes the outcome for a whole list into the state after the service has accepted it.
    void (PlayerState::*reset)(const std::vector<int>& playerIds);

    // UseOnAll recognises fitness by its address, so pass pointers to these objects and not to
    // copies. They live as long as the program, which lets a suspended task keep such a pointer.
    static const Boost fitness, morale, injury, suspension;
};
constexpr PlayerRepository::Boost PlayerRepository::Boost::fitness{"fitness",
                                                                   "Reset players fitness",
                                                                   CurrencyType::boost_minor,
                                                                   &IPlayerService::ApplyFitnessBoost,
                                                                   &IPlayerService::ApplyFitnessBoostPlayers,
                                                                   &PlayerState::GetPlayersFitness,
                                                                   &PlayerState::ResetPlayersFitness};
constexpr PlayerRepository::Boost PlayerRepository::Boost::morale{"morale",
                                                                  "Apply morale boost",
                                                                  CurrencyType::boost_minor,
                                                                  &IPlayerService::ApplyMoraleBoost,
                                                                  &IPlayerService::ApplyMoraleBoostPlayers,
                                                                  &PlayerState::GetPlayersMorales,
                                                                  &PlayerState::ResetPlayersMorale};
// Injuries and suspensions cost major boosts, fitness and morale minor ones.
constexpr PlayerRepository::Boost PlayerRepository::Boost::injury{"injury",
                                                                  "Reset players injuries",
                                                                  CurrencyType::boost_major,
                                                                  &IPlayerService::ApplyInjuryBoost,
                                                                  &IPlayerService::ApplyInjuryBoostPlayers,
                                                                  &PlayerState::GetPlayersInjuries,
                                                                  &PlayerState::ResetPlayersInjuries};
constexpr PlayerRepository::Boost PlayerRepository::Boost::suspension{"suspension",
                                                                      "Reset players suspensions",
                                                                      CurrencyType::boost_major,
                                                                      &IPlayerService::ApplySuspensionBoost,
                                                                      &IPlayerService::ApplySuspensionBoostPlayers,
                                                                      &PlayerState::GetPlayersSuspensionsInHours,
                                                                      &PlayerState::ResetPlayersSuspensions};

// How he is afterwards, or nothing when no boost was used.
Task<PlayerRepository::Condition> PlayerRepository::Use(const Boost* boost, int playerId, int amount) {
    try {
        // The service call is wrapped in a function, so that Pay decides when it is made. All it
        // needs is captured by value, apart from this repository.
        auto reply = co_await Pay<ServerTypes::PlayerStatusUpdate>(
            {boost->currency, amount},
            [this, boost, playerId, amount] { return (service.*boost->use)(playerId, amount); });
        // A reply without a state goes back as nothing, and the Apply method then answers false
        // without touching the player's record.
        if (!reply.State) Log.Error(QString("Apply %1 boost response was null").arg(boost->name));
        state.HaveChanged();
        co_return std::move(reply.State);
    } catch (const std::exception& error) {
        // Being short of boosts is an ordinary outcome and stays out of the log. For the caller it
        // looks like any other failure: nothing comes back.
        if (!IsShortOfMoney(error))
            Log.Error(QString("Apply %1 boost exception caught:%2").arg(boost->name, error.what()));
    }
    co_return std::nullopt;
}

// The boosts are used and paid by now, so a wallet that can't be read must not make it look otherwise.
Task<> PlayerRepository::TellBoosted() {
    // The wallet comes first, so that whoever hears of the boost can find the new balance,
    // provided it could be read.
    co_await LogFailure(economy.RefreshWallet());
    boostApplied.Publish({});
}

Task<bool> PlayerRepository::ApplyFitnessBoost(int playerId, int boostAmount) {
    const auto player = state.GetPlayerByID(playerId);
    // Who is at 100 already is turned away before anything is paid.
    if (!player || player->GetFitness() >= 100) co_return false;
    const auto now = co_await Use(&Boost::fitness, playerId, boostAmount);
    if (!now) co_return false;
    // Rounded to a whole number with halves going to the even side, as the converter does for a
    // downloaded player: 92.5 becomes 92 and 93.5 becomes 94.
    player->Statuses.Status.Fitness = static_cast<float>(RoundHalfEven(now->Fitness));
    // The starting objective moves on by itself; the boost neither waits for it nor depends on its
    // success.
    objectives.UpdateSubObjective("complete_starting_objectives", "increase_player_fitness").Detach();
    co_await TellBoosted();
    co_return true;
}

Task<bool> PlayerRepository::ApplyMoraleBoost(int playerId, int boostAmount) {
    const auto player = state.GetPlayerByID(playerId);
    if (!player) co_return false;
    const auto now = co_await Use(&Boost::morale, playerId, boostAmount);
    if (!now) co_return false;
    // Taken as the reply has it, without the rounding that fitness gets.
    player->Statuses.Status.Morale = now->Morale;
    co_await TellBoosted();
    co_return true;
}

Task<bool> PlayerRepository::ApplyInjuryBoost(int playerId, int boostAmount) {
    const auto player = state.GetPlayerByID(playerId);
    if (!player) co_return false;
    const auto now = co_await Use(&Boost::injury, playerId, boostAmount);
    if (!now) co_return false;
    auto& injury = player->Statuses.Status.Injury;
    // A boost may leave him injured. Then kind and expiry come from the reply, and an expiry that
    // can't be parsed leaves the known one in place. If he is healed, the state clears the injury.
    if (now->IsInjured)
        SetInjury(injury, true, now->InjuryType, now->InjurySubCategory,
                  ParseMoment(now->InjuryExpiry).value_or(injury.Expiry));
    else
        state.ResetPlayersInjuries({playerId});
    co_await TellBoosted();
    co_return true;
}

Task<bool> PlayerRepository::ApplySuspensionBoost(int playerId, int boostAmount) {
    const auto player = state.GetPlayerByID(playerId);
    if (!player) co_return false;
    // The reply only settles whether he is still banned. If he is, his bans are asked for again,
    // and a failure there is just logged because the boost has been used already; if not, the
    // state lifts the suspension.
    const auto now = co_await Use(&Boost::suspension, playerId, boostAmount);
    if (!now) co_return false;
    // The reply doesn't tell how long he is still out.
    if (now->IsBanned)
        co_await LogFailure(GetPlayersBans({playerId}));
    else
        state.ResetPlayersSuspensions({playerId});
    co_await TellBoosted();
    co_return true;
}

Task<> PlayerRepository::UseOnAll(const Boost* boost, std::vector<int> playerIds) {
    // The price rests on the players' condition before the boost, so it has to be worked out ahead
    // of the reset. The currency picks the formula: injury carries boost_major, so its figures go
    // to CalculateFullMajorBoostCost with 24.
    const auto shapes = (state.*boost->shapes)(playerIds);
    const int cost = boost->currency == CurrencyType::boost_minor
                         ? monetisation.CalculateFullMinorBoostCost(shapes, 100, 0.1f)
                         : monetisation.CalculateFullMajorBoostCost(shapes, 24);
    try {
        co_await Pay<void>({boost->currency, cost},
                           [this, boost, playerIds] { return (service.*boost->useOnAll)(playerIds); });
    } catch (const std::exception& error) {
        // Too few boosts end it quietly with the records as they were. Any other failure is logged
        // and passed on, also before a record is changed.
        if (IsShortOfMoney(error)) co_return;
        Log.Error(QString("%1 exception caught:%2").arg(boost->nameOfAll, error.what()));
        throw;
    }
    state.HaveChanged();
    (state.*boost->reset)(playerIds);
    // Only fitness counts towards the starting objective, and a whole list counts as one step.
    if (boost == &Boost::fitness)
        objectives.UpdateSubObjective("complete_starting_objectives", "increase_player_fitness").Detach();
    co_await TellBoosted();
}

// These four aren't coroutines themselves: they pass on the task of UseOnAll, which holds the
// moved ids in its own frame while it is suspended.
Task<> PlayerRepository::ResetPlayersFitness(std::vector<int> ids) { return UseOnAll(&Boost::fitness, std::move(ids)); }
Task<> PlayerRepository::ResetPlayersMorale(std::vector<int> ids) { return UseOnAll(&Boost::morale, std::move(ids)); }
Task<> PlayerRepository::ResetPlayersInjuries(std::vector<int> ids) { return UseOnAll(&Boost::injury, std::move(ids)); }
Task<> PlayerRepository::ResetPlayersSuspensions(std::vector<int> ids) {
    return UseOnAll(&Boost::suspension, std::move(ids));
}
