// Who the player is for the game server, and whether his phone's games account vouches for him.
#pragma once

#include "IAuthenticator.h"
#include "IGameServerSystem.h"
#include "Navigator.h"
#include "SettingsRow.h"

class Settings_AccountViewModel : public SettingsTabViewModel {
    Q_OBJECT

public:
    Settings_AccountViewModel(BaseTabView& view, ILocalizer& texts, Navigator& navigator, IGameServerSystem& gameServer,
                              IAuthenticator& authenticator);

    Task<> OnCreated();

private:
    Made Copyable(const QString& key, const QString& value);
    Task<> LinkProvider(std::shared_ptr<SettingsRow> row);

    Navigator& navigator;
    IGameServerSystem& gameServer;
    IAuthenticator& authenticator;
};
