// Ends the player's account, on the server first, and leads to a new beginning. It outlives the settings that ask for
// it.
#pragma once

#include "IGameServerSystem.h"
#include "LoadingSpinner.h"
#include "Navigator.h"
#include "application/ApplicationService.h"
#include "clubs/IClubRepository.h"
#include "localizer.h"
#include "preferences.h"

class AccountDeletion : public TaskOwner {
public:
    AccountDeletion(IClubRepository& clubs, IGameServerSystem& gameServer, IApplicationService& application,
                    Preferences& preferences, Navigator& navigator, LoadingSpinnerViewModel& spinner, ILocalizer& texts)
        : clubs(clubs),
          gameServer(gameServer),
          application(application),
          preferences(preferences),
          navigator(navigator),
          spinner(spinner),
          texts(texts) {}

    Task<> DeleteData();

private:
    Task<> Delete();

    IClubRepository& clubs;
    IGameServerSystem& gameServer;
    IApplicationService& application;
    Preferences& preferences;
    Navigator& navigator;
    LoadingSpinnerViewModel& spinner;
    ILocalizer& texts;
    Reactive<bool> deleting;
};
