// All players that the game has met, and the data packs that give them their names and photos.
#pragma once

#include "ServerDataPacks.h"
#include "core/BaseState.h"
#include "fields.h"
#include "main_loop.h"
#include "one_at_a_time.h"
#include "players/Player.h"
#include "players/PlayerDevelopmentDelta.h"  // to copy and write whole players

struct PlayerTeamTrainingResult;
struct PlayerIndividualTrainingResult;

struct PlayerStateData : BaseData {
    ReactiveSerialisableDictionary<int, std::shared_ptr<Player>> Players;  // by PlayerInstanceId

    FIELDS(Saving, Players)
};

// There is one Player for each id, which every view observes: what the server says of him later is merged into it.
class PlayerState : public State<PlayerStateData>, public TaskOwner {
public:
    using Results = std::vector<std::shared_ptr<PlayerTeamTrainingResult>>;
    using IndividualResults = std::vector<std::shared_ptr<PlayerIndividualTrainingResult>>;
    using DataPack = std::unordered_map<int, ServerTypes::HydratedDataPackPlayerdata>;  // by DataPackPlayerId

    PlayerState(const Clock& clock, MainLoop& loop) : clock(clock), loop(loop) {}

    // Empties the players; the data packs stay.
    void ResetData() override { data.Players.Clear(); }

    // Nothing, and a line in the log, for an id that the state doesn't hold.
    std::shared_ptr<Player> GetPlayerByID(int id) const;
    std::vector<std::shared_ptr<Player>> GetAllPlayers() const { return data.Players.Values(); }
    std::vector<std::shared_ptr<Player>> GetPlayersFromUser(const QString& userId) const;

    // Names him from the data packs, then keeps him, or merges him into the one whom the state holds already.
    void AddPlayer(const std::shared_ptr<Player>& player);
    void RemovePlayer(const Player& player) { data.Players.Remove(player.PlayerInstanceId); }
    // Asks the server about players, and once more when a boost or a training has changed them meanwhile: the answer
    // may be from before, and would undo it.
    template <class Ask> std::invoke_result_t<Ask> Fresh(Ask ask) const {
        while (true) {
            const auto turn = asTheyAre;
            auto answer = co_await ask();
            if (turn.IsLatest()) co_return answer;
        }
    }
    void HaveChanged() { asTheyAre = changes.Next(); }
    // Goes to the player whom the first entry names.
    void UpdatePlayerHistory(const PlayerHistory& playerHistory);

    // Ids that the state doesn't hold are left out, as is whom the question doesn't concern: the answers are a set, not
    // a row beside the ids.
    std::vector<float> GetPlayersFitness(const std::vector<int>& playerIds) const;
    std::vector<float> GetPlayersMorales(const std::vector<int>& playerIds) const;
    std::vector<float> GetPlayersInjuries(const std::vector<int>& playerIds) const;  // in begun hours
    std::vector<float> GetPlayersSuspensionsInHours(const std::vector<int>& playerIds) const;

    // What a boost does, once the server has agreed.
    void ResetPlayersFitness(const std::vector<int>& playerIds);
    void ResetPlayersMorale(const std::vector<int>& playerIds);
    void ResetPlayersInjuries(const std::vector<int>& playerIds);
    void ResetPlayersSuspensions(const std::vector<int>& playerIds);

    // Writes into each team result how much the player gained.
    void ApplyTrainingResults(const Results& results);
    void ApplyIndividualTrainingResults(const IndividualResults& results);
    static void ApplyPlayerAttributes(Player& player, const std::shared_ptr<PlayerAttributes>& changes) {
        if (changes) player.Attributes.Add(*changes);
    }

    // The current pack, with the static one for whom it lacks. A player in neither keeps what he has.
    Player& ApplyDataPackData(Player& playerToChange) const;
    // To be called when a pack has changed.
    void ApplyNewDataToCurrentPlayers();
    // Developers' aid: numbered pictures for everyone, counted from the start for this user's players.
    Task<> ApplyDebugImagesToPlayers(QString userId);
    void WipePhotofileNames();

    DataPack PlayerDataPackData, StaticPlayerDataPackData;
    int staticDataPackPlayerCount = 0, currentDataPackPlayerCount = 0;

private:
    void UpdatePlayer(const Player& player);
    std::vector<std::shared_ptr<Player>> Known(const std::vector<int>& playerIds) const;
    std::shared_ptr<Player> GetTrained(int id) const;

    const Clock& clock;
    MainLoop& loop;
    Turns changes;
    Turns::Turn asTheyAre = changes.Next();
};
