// Who the player is for the game server, and whether his phone's games account vouches for him.
#pragma once

#include "Fetching.h"
#include "IAuthenticator.h"
#include "IGameServerSystem.h"
#include "Navigator.h"
#include "SettingsRow.h"

class Settings_AccountViewModel : public SettingsTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(Fetching, fetching)

public:
    Settings_AccountViewModel(BaseTabView& view, ILocalizer& texts, Navigator& navigator, IGameServerSystem& gameServer,
                              IAuthenticator& authenticator);

    Task<> OnShown();

private:
    Task<> Fetch();
    Made Copyable(const QString& key, const QString& value);
    Task<> LinkProvider(std::shared_ptr<SettingsRow> row);
    Task<bool> IsLinked(Session session);

    Navigator& navigator;
    IGameServerSystem& gameServer;
    IAuthenticator& authenticator;
    Fetching fetching;
};
