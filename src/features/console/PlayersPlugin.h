// The life of a squad, without waiting for it: age, contracts, careers.
#pragma once

#include "LoadingSpinner.h"
#include "Navigator.h"
#include "TSIngameDebugConsole.h"
#include "clubs/ClubData.h"
#include "clubs/IClubRepository.h"
#include "core/IIDCPlugin.h"
#include "datapacks/IDataPackRepository.h"
#include "messages/ClubMessages.h"
#include "players/IPlayerRepository.h"
#include "players/PlayerState.h"
#include "settings/ApplicationSettingsState.h"

class PlayersPlugin : public IIDCPlugin {
public:
    static constexpr char key[] = "PlayersPlugin";

    PlayersPlugin(Navigator& navigator, IClubRepository& clubs, PlayerState& players,
                  ApplicationSettingsState& switches, IPlayerRepository& careers,
                  const Broker<UpdateSquadEvent>& updateSquad, GlobalSettingsScriptable& settings,
                  IDataPackRepository& dataPacks, LoadingSpinnerViewModel& spinner, const Clock& clock)
        : navigator(navigator),
          clubs(clubs),
          players(players),
          switches(switches.GetData()),
          careers(careers),
          updateSquad(updateSquad),
          settings(settings),
          dataPacks(dataPacks),
          spinner(spinner),
          clock(clock) {}

    void Register(TSIngameDebugConsole& console) override;

private:
    using Group = std::vector<int> (ClubData::*)() const;
    enum class End { Expire, Retire };
    QString ClubId() const;
    void AskToEnd(Group group, End end) const;  // the first of the group whose time isn't over
    void EndNow(int playerId, End end) const;
    void List(const char* title, const IPlayerRepository::Players& gone) const;
    void ResolveRetiredPlayers() const;
    void ShowDebugPlayerImages(bool show) const;

    Navigator& navigator;
    IClubRepository& clubs;
    PlayerState& players;
    ApplicationSettingsStateData& switches;
    IPlayerRepository& careers;
    const Broker<UpdateSquadEvent>& updateSquad;
    GlobalSettingsScriptable& settings;
    IDataPackRepository& dataPacks;
    LoadingSpinnerViewModel& spinner;
    const Clock& clock;
};
