// What changes the club only here, until the server is asked again: its inbox, sponsors, grounds and reports.
#pragma once

#include "TSIngameDebugConsole.h"
#include "clubs/IClubRepository.h"
#include "core/IIDCPlugin.h"
#include "facilities/FacilitiesState.h"
#include "inbox/AssistantManagerState.h"
#include "players/PlayerState.h"
#include "training/TrainingGenerator.h"

// Works on the inbox alone, so its messages need no club to be loaded.
class AssistantManagerPlugin : public IIDCPlugin {
public:
    // Static, so that the key can be read from the type without having the plugin.
    static constexpr char key[] = "AssistantManagerPlugin";
    AssistantManagerPlugin(AssistantManagerState& inbox, const Clock& clock) : inbox(inbox.GetData()), clock(clock) {}
    void Register(TSIngameDebugConsole& console) override;

private:
    // It may be const although it adds a message: the plugin holds references, and only what they
    // point to changes. The same goes for the methods of the other plugins here.
    void GenerateMessage() const;

    // Taken once from GetData(), so the state has to keep this very object as long as the plugin
    // lives.
    AssistantManagerStateData& inbox;
    const Clock& clock;
};

class ClubPlugin : public IIDCPlugin {
public:
    static constexpr char key[] = "ClubPlugin";
    ClubPlugin(IClubRepository& clubs, PlayerState& players, FacilitiesState& facilities, const Clock& clock)
        : clubs(clubs), players(players), facilities(facilities), clock(clock) {}
    void Register(TSIngameDebugConsole& console) override;

private:
    void RemoveAllSponsors() const;
    // Takes a step, not a level; the result stays between 0 and the facility's highest level.
    void ChangeLevel(int by) const;
    // Picks the player by chance from the lineup, so a second press may hit another one.
    void AddPlayerSuspension() const;

    IClubRepository& clubs;
    PlayerState& players;
    FacilitiesState& facilities;
    const Clock& clock;
};

class TrainingPlugin : public IIDCPlugin {
public:
    static constexpr char key[] = "TrainingPlugin";
    TrainingPlugin(TrainingState& training, IClubRepository& clubs, const Clock& clock)
        : training(training), clubs(clubs), clock(clock) {}
    void Register(TSIngameDebugConsole& console) override;

private:
    void GenerateReport() const;

    TrainingState& training;
    IClubRepository& clubs;
    const Clock& clock;
};
