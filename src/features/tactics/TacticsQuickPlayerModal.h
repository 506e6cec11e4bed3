// A player of the line-up, opened over the pitch: what he needs before kick-off, and the ways to all else about him.
#pragma once

#include "Looks.h"
#include "Navigator.h"
#include "ProfileBoosts.h"
#include "TacticsComponent.h"

class IEconomySystem;

class TacticsQuickPlayerModal : public QObject, public TaskOwner {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to the tactics screen")
    SHOWN(TacticsPlayer*, player)  // nobody while it is closed, or once he has left the club
    SHOWN(QString, title)
    SHOWN(QString, lineupPos)
    SHOWN(QVariantList, ways)  // { icon, name, what he finds there }
    SHOWN(QVariantMap, picture)
    SHOWN_PART(ProfileBoosts, boosts)

public:
    TacticsQuickPlayerModal(TacticsComponent& tactics, ProfileBoosts& boosts, Navigator& navigator, Looks& looks,
                            const PlayerState& players, IPlayerRepository& repository, IEconomySystem& economy,
                            ILocalizer& texts, const Clock& clock);

    Q_INVOKABLE void ShowPlayer(TacticsPlayer* chosen);
    Q_INVOKABLE void GoToNextPlayer() { Step(1); }
    Q_INVOKABLE void GoToPreviousPlayer() { Step(-1); }
    Q_INVOKABLE void Close();
    Q_INVOKABLE void open(int way);

    // After a boost: he, the whole board and the wallet are read anew.
    Task<> UpdatePlayer();

private:
    void Step(int direction);
    QVariantList ShowWays(const Player& his) const;
    QString ContractText(const Player& his) const;
    Task<> FetchAbsence(int playerId);

    TacticsComponent& tactics;
    ProfileBoosts& boosts;
    Navigator& navigator;
    Looks& looks;
    const PlayerState& players;
    IPlayerRepository& repository;
    IEconomySystem& economy;
    ILocalizer& texts;
    const Clock& clock;
    Reactive<int> selected = -1;
};
